namespace Fernreach.Protocol.Login;

/// <summary>Asks which functions are switched off (10009).</summary>
[ProtoContract]
public sealed class CheckShieldSysWCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string version { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string subPlatform { get; set; } = "";
}

/// <summary>The functions that are switched off (10009).</summary>
[ProtoContract]
public sealed class CheckShieldSysWSC : Extensible
{
    /// <summary>Function types. Type 6 in the list turns the store-review mode on.</summary>
    [ProtoMember(1)]
    public List<int> shieldSys { get; } = [];
}

/// <summary>Registers the device, once per installation (21000).</summary>
[ProtoContract]
public sealed class RegisterDeviceWCS : Extensible
{
    /// <summary>Description of the device.</summary>
    [ProtoMember(1, IsRequired = true)]
    public string? sys { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? platform { get; set; }

    /// <summary>Local time, in ticks of 100 ns since the year 1.</summary>
    [ProtoMember(3, IsRequired = true)]
    public long regTime { get; set; }

    /// <summary>Lower-case hexadecimal MD5 of <c>sys</c>, <c>regTime</c> and the registration salt, joined.</summary>
    [ProtoMember(4, IsRequired = true)]
    public string? md5 { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string subPlatform { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string games { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string adPlatform { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string adSubPlatform { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string adVersion { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string idfa { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string imei { get; set; } = "";
}

/// <summary>Answers <c>RegisterDeviceWCS</c>; only the code byte counts.</summary>
[ProtoContract]
public sealed class RegisterDeviceWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int state { get; set; }
}

/// <summary>Asks whether the application and its resources are current (16001).</summary>
[ProtoContract]
public sealed class VersionWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? version { get; set; }

    /// <summary>The installed resource version, in decimal.</summary>
    [ProtoMember(2, IsRequired = true)]
    public string? resversion { get; set; }

    /// <summary>Channel id.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string platform { get; set; } = "";

    /// <summary>Name of the operating system.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string resplatform { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string locale { get; set; } = "";
}

/// <summary>What there is to update (16001).</summary>
[ProtoContract]
public sealed class VersionWSC : Extensible
{
    /// <summary>The current release. A client of another version must update before it goes on.</summary>
    [ProtoMember(1)]
    public VersionItem? ver { get; set; }

    /// <summary>Resource updates, in the order in which to apply them.</summary>
    [ProtoMember(2)]
    public List<VersionItem> res { get; } = [];
}

/// <summary>Asks for the extra resources that a small package lacks (16002).</summary>
[ProtoContract]
public sealed class VersionSmallWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? version { get; set; }

    /// <summary>The installed version of the extra resources, in decimal.</summary>
    [ProtoMember(2, IsRequired = true)]
    public string? resversion { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string platform { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string resplatform { get; set; } = "";
}

/// <summary>The extra resources to download, in order (16002).</summary>
[ProtoContract]
public sealed class VersionSmallWSC : Extensible
{
    [ProtoMember(1)]
    public List<VersionItem> res { get; } = [];
}

/// <summary>One release or resource update.</summary>
[ProtoContract]
public sealed class VersionItem : Extensible
{
    /// <summary>A version text; for resources, a decimal number.</summary>
    [ProtoMember(1, IsRequired = true)]
    public string? version { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string url { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string notice { get; set; } = "";
}
