namespace Fernreach.Protocol.Login;

/// <summary>Logs an account in at the login server (10002).</summary>
[ProtoContract]
public sealed class LoginWCS : Extensible, IDeviceReport
{
    /// <summary>As typed; for quick play, the device's hardware address.</summary>
    [ProtoMember(1), DefaultValue("")]
    public string account { get; set; } = "";

    /// <summary>The channel's authentication text, a query string that begins "pt=".</summary>
    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string password { get; set; } = "";

    /// <summary>Channel name.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string platform { get; set; } = "";

    /// <summary>Quick play, without a password.</summary>
    [ProtoMember(5)]
    public bool rapid { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string systemInfo { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string version { get; set; } = "";

    /// <summary>Channel id.</summary>
    [ProtoMember(8), DefaultValue("")]
    public string subPlatform { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string locale { get; set; } = "";

    /// <summary>Name of the operating system.</summary>
    [ProtoMember(10), DefaultValue("")]
    public string games { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string adPlatform { get; set; } = "";

    [ProtoMember(12), DefaultValue("")]
    public string adSubPlatform { get; set; } = "";

    [ProtoMember(13), DefaultValue("")]
    public string adVersion { get; set; } = "";

    /// <summary>Advertising id.</summary>
    [ProtoMember(14), DefaultValue("")]
    public string idfa { get; set; } = "";

    /// <summary>Device id.</summary>
    [ProtoMember(15), DefaultValue("")]
    public string imei { get; set; } = "";
}

/// <summary>The logged-in account and the servers it may join (10002).</summary>
[ProtoContract]
public sealed class LoginWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long accountId { get; set; }

    /// <summary>The ticket to present to a game server as <c>LoginCS.account</c>.</summary>
    [ProtoMember(2, IsRequired = true)]
    public string? code { get; set; }

    /// <summary>The server played last; 0 for none.</summary>
    [ProtoMember(3)]
    public int prevSrvId { get; set; }

    [ProtoMember(4)]
    public List<ServerItem> srvList { get; } = [];

    [ProtoMember(5)]
    public List<ServerSection> sectionList { get; } = [];

    [ProtoMember(6), DefaultValue("")]
    public string notice { get; set; } = "";

    [ProtoMember(7, IsRequired = true)]
    public string? accountName { get; set; }

    /// <summary>The channel's access token.</summary>
    [ProtoMember(8), DefaultValue("")]
    public string ext { get; set; } = "";

    [ProtoMember(9)]
    public int theme { get; set; }

    /// <summary>How to reach customer service.</summary>
    [ProtoMember(10), DefaultValue("")]
    public string csIndo { get; set; } = "";

    /// <summary>Functions that are switched off, as in <c>CheckShieldSysWSC</c>.</summary>
    [ProtoMember(11)]
    public List<int> shieldSys { get; } = [];

    /// <summary>Pictures of the notice, named without ".png".</summary>
    [ProtoMember(12)]
    public List<string> noticeImgs { get; } = [];

    /// <summary>Address of the cross-server chat.</summary>
    [ProtoMember(13), DefaultValue("")]
    public string allServerChatAdress { get; set; } = "";

    [ProtoMember(14)]
    public long phoneNum { get; set; }

    [ProtoMember(15)]
    public bool isOldAccount { get; set; }

    [ProtoMember(16)]
    public bool isAuthentication { get; set; }

    [ProtoMember(17)]
    public bool isNoTime { get; set; }

    [ProtoMember(18)]
    public bool isMinor { get; set; }

    [ProtoMember(20)]
    public bool isRegister { get; set; }
}

/// <summary>Registers an account (10007). The channel and device fields are those of <c>LoginWCS</c>.</summary>
[ProtoContract]
public sealed class RegisterCS : Extensible, IDeviceReport
{
    [ProtoMember(1, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string platform { get; set; } = "";

    [ProtoMember(3, IsRequired = true)]
    public string? password { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string version { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string subPlatform { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string games { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string adPlatform { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string adSubPlatform { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string adVersion { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string idfa { get; set; } = "";

    [ProtoMember(12), DefaultValue("")]
    public string imei { get; set; } = "";
}

/// <summary>Answers <c>RegisterCS</c>; only the code byte counts.</summary>
[ProtoContract]
public sealed class RegisterSC : Extensible;

/// <summary>Asks the login server to make up an account (10010).</summary>
[ProtoContract]
public sealed class AutoRegisterWCS : Extensible, IDeviceReport
{
    [ProtoMember(1, IsRequired = true)]
    public string? platform { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string version { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string subPlatform { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string games { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string adPlatform { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string adSubPlatform { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string adVersion { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string idfa { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string imei { get; set; } = "";
}

/// <summary>The account that was made up (10010).</summary>
[ProtoContract]
public sealed class AutoRegisterWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? password { get; set; }
}
