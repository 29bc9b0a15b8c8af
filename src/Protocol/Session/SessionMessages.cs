namespace Fernreach.Protocol.Session;

/// <summary>Opens a session on a game server (1001).</summary>
[ProtoContract]
public sealed class LoginCS : Extensible
{
    /// <summary>The ticket from the login server, <c>LoginWSC.code</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";

    [ProtoMember(3)]
    public int srvId { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string locale { get; set; } = "";
}

/// <summary>The opened session (1001).</summary>
[ProtoContract]
public sealed class LoginSC : Extensible
{
    /// <summary>
    /// 1: no player on this server yet; 2: the player is still being created; else an existing player.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int userState { get; set; }

    /// <summary>Carried by every later request; the scramble key is derived from it.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string sessionId { get; set; } = "";
}

/// <summary>Renews a session (1004).</summary>
[ProtoContract]
public sealed class ReloginCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? account { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";

    [ProtoMember(3)]
    public int srvId { get; set; }
}

/// <summary>The renewed session (1004), read like <c>LoginSC</c>.</summary>
[ProtoContract]
public sealed class ReloginSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int userState { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string sessionId { get; set; } = "";
}

/// <summary>Creates the account's player on this server (1002).</summary>
[ProtoContract]
public sealed class CreatePlayerCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(2)]
    public int gender { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string modelName { get; set; } = "";

    [ProtoMember(10)]
    public float x { get; set; }

    [ProtoMember(11)]
    public float y { get; set; }

    [ProtoMember(12)]
    public float dir { get; set; }
}

/// <summary>
/// The player's summary (1002). It answers <c>CreatePlayerCS</c> and follows the login of an existing player.
/// </summary>
[ProtoContract]
public sealed class PlayerSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int crystal { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int gold { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int actionPower { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public string? iconId { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int iconFrameId { get; set; }

    [ProtoMember(10)]
    public long createTime { get; set; }

    /// <summary>Name of the player's guild.</summary>
    [ProtoMember(11), DefaultValue("")]
    public string allianceName { get; set; } = "";
}

/// <summary>Chooses the first creature (1006).</summary>
[ProtoContract]
public sealed class SelectRoleCS : Extensible
{
    /// <summary>Holds exactly one id.</summary>
    [ProtoMember(1)]
    public List<int> selectedFormationIds { get; } = [];
}

/// <summary>The request for all of the player's data (1005). The client sends a bare 0 in its place.</summary>
[ProtoContract]
public sealed class LoadGameDataCS : Extensible;

/// <summary>Leaves this server for another (1009).</summary>
[ProtoContract]
public sealed class ExitCS : Extensible
{
    [ProtoMember(1)]
    public int targetServerId { get; set; }
}

/// <summary>Keeps the session alive (1000). An error reply means that the client's clock runs too fast.</summary>
[ProtoContract]
public sealed class HeartBeatCS : Extensible
{
    /// <summary>
    /// The client's estimate of the server clock, in milliseconds; 0 until it has been told the time.
    /// </summary>
    [ProtoMember(1)]
    public long serverSyncTimestamp { get; set; }
}

/// <summary>The server clock (1007).</summary>
[ProtoContract]
public sealed class SyncServerTimeSC : Extensible
{
    /// <summary>Milliseconds.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long serverSyncTimestamp { get; set; }

    /// <summary>How far the clock by which the server's days begin is ahead of UTC.</summary>
    [ProtoMember(2)]
    public int zoneMinutes { get; set; }
}

/// <summary>Announces a shutdown (9201).</summary>
[ProtoContract]
public sealed class ServerStopSC : Extensible
{
    /// <summary>Seconds left.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int count_down { get; set; }
}

/// <summary>Registers the device's key for push notifications (1003).</summary>
[ProtoContract]
public sealed class UpChannelIdCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? channelId { get; set; }
}

/// <summary>The kinds of red dot that are lit (22004).</summary>
[ProtoContract]
public sealed class CommonRedPointSC : Extensible
{
    [ProtoMember(1)]
    public List<int> typeList { get; } = [];
}

/// <summary>A text for a message box. It has no id.</summary>
[ProtoContract]
public sealed class OpenMessageBoxSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>Reports an account's channel privileges. It has no id.</summary>
[ProtoContract]
public sealed class PrivilegeInfoCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long account { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string privilegeIds { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>Answers <c>PrivilegeInfoCS</c>.</summary>
[ProtoContract]
public sealed class PrivilegeInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int privilegeInfoState { get; set; }
}
