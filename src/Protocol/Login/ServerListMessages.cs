namespace Fernreach.Protocol.Login;

/// <summary>Asks for the list of game servers again (10001).</summary>
[ProtoContract]
public sealed class ServerListWCS : Extensible
{
    [ProtoMember(1)]
    public long accountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? platform { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string version { get; set; } = "";
}

/// <summary>The game servers (10001).</summary>
[ProtoContract]
public sealed class ServerListWSC : Extensible
{
    [ProtoMember(1)]
    public List<ServerItem> srvList { get; } = [];

    [ProtoMember(2)]
    public List<ServerSection> sectionList { get; } = [];
}

/// <summary>One game server.</summary>
[ProtoContract]
public sealed class ServerItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int srvId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? srvName { get; set; }

    /// <summary>Where every request of a session on this server goes.</summary>
    [ProtoMember(3, IsRequired = true)]
    public string? srvUrl { get; set; }

    /// <summary>A <c>ServerSection.sectionId</c>.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int section { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public bool recommend { get; set; }

    /// <summary>1 to 4, shown as the text "SERVER_STATE_" and the number; 2 is maintenance.</summary>
    [ProtoMember(6)]
    public int state { get; set; }

    /// <summary>The account's player on this server.</summary>
    [ProtoMember(7)]
    public PlayerInfo? playerInfo { get; set; }

    /// <summary>Shown in place of logging in during maintenance.</summary>
    [ProtoMember(8), DefaultValue("")]
    public string maintainText { get; set; } = "";

    /// <summary>The server runs the second version of the game.</summary>
    [ProtoMember(9)]
    public bool isDeluxe { get; set; }
}

/// <summary>A group of game servers.</summary>
[ProtoContract]
public sealed class ServerSection : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sectionId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3)]
    public int state { get; set; }

    [ProtoMember(4)]
    public bool recommend { get; set; }
}
