namespace Fernreach.Protocol.BackOffice;

/// <summary>Asks for the list of operator commands.</summary>
[ProtoContract]
public sealed class GetGMCmdTextWCS : Extensible;

/// <summary>The list of operator commands.</summary>
[ProtoContract]
public sealed class GetGMCmdTextWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? cmdText { get; set; }
}

/// <summary>Runs an operator command.</summary>
[ProtoContract]
public sealed class SendGMCmdWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? cmd { get; set; }
}

/// <summary>The command's answer.</summary>
[ProtoContract]
public sealed class SendGMCmdWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? retMsg { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int code { get; set; }
}

/// <summary>Asks for a hot swap. It has no reply.</summary>
[ProtoContract]
public sealed class SendHotSwapWCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string str { get; set; } = "";
}

/// <summary>Asks a server for its id and version.</summary>
[ProtoContract]
public sealed class GetServerInfoWCS : Extensible;

/// <summary>A server's id and version.</summary>
[ProtoContract]
public sealed class GetServerInfoWSC : Extensible
{
    [ProtoMember(1)]
    public int serverId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string version { get; set; } = "";
}

/// <summary>Stops a server after a countdown.</summary>
[ProtoContract]
public sealed class ServerStopWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int count_down { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string msg { get; set; } = "";
}

/// <summary>Answers <c>ServerStopWCS</c>.</summary>
[ProtoContract]
public sealed class ServerStopWSC : Extensible;

/// <summary>Asks for a day's statistics.</summary>
[ProtoContract]
public sealed class StatisticsWCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string mode { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string dayStr { get; set; } = "";
}

/// <summary>The statistics, by platform.</summary>
[ProtoContract]
public sealed class StatisticsWSC : Extensible
{
    [ProtoMember(1)]
    public List<PlatformInfo> info { get; } = [];
}

/// <summary>One platform's figures; keys and values pair up by position.</summary>
[ProtoContract]
public sealed class PlatformInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? platform { get; set; }

    [ProtoMember(2)]
    public List<string> keys { get; } = [];

    [ProtoMember(3)]
    public List<int> values { get; } = [];
}

/// <summary>Relays a web request.</summary>
[ProtoContract]
public sealed class WebRequestWCS : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string requestBody { get; set; } = "";
}

/// <summary>Relays its response.</summary>
[ProtoContract]
public sealed class WebRequestWSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string responseBody { get; set; } = "";
}

/// <summary>Asks for the comments on a species.</summary>
[ProtoContract]
public sealed class GetCardCommInfosWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }
}

/// <summary>The comments on a species.</summary>
[ProtoContract]
public sealed class GetCardCommInfosWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<WComInfo> comInfos { get; } = [];
}

/// <summary>One comment, as in <c>CommentInfo</c>.</summary>
[ProtoContract]
public sealed class WComInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int targetPlayerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? describe { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int carryId { get; set; }

    [ProtoMember(6)]
    public List<int> skills { get; } = [];

    [ProtoMember(8, IsRequired = true)]
    public long time { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public string? targetPlayerName { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public string? iconUrl { get; set; }
}

/// <summary>Deletes a comment.</summary>
[ProtoContract]
public sealed class DeleteCardCommInfoWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int cardId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public long id { get; set; }
}

/// <summary>Answers <c>DeleteCardCommInfoWCS</c>.</summary>
[ProtoContract]
public sealed class DeleteCardCommInfoWSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int code { get; set; }
}
