namespace Fernreach.Protocol.BackOffice;

/// <summary>Asks for a page of the blacklist.</summary>
[ProtoContract]
public sealed class GetBlacklistListWCS : Extensible
{
    [ProtoMember(1)]
    public int start { get; set; }

    [ProtoMember(2)]
    public int count { get; set; }

    /// <summary>Also asks for the total.</summary>
    [ProtoMember(3)]
    public bool getmaxcount { get; set; }
}

/// <summary>A page of the blacklist.</summary>
[ProtoContract]
public sealed class GetBlacklistListWSC : Extensible
{
    [ProtoMember(1)]
    public List<PlayerInfo> playerList { get; } = [];

    [ProtoMember(2)]
    public int maxcount { get; set; }
}

/// <summary>Puts a player on the blacklist or takes one off.</summary>
[ProtoContract]
public sealed class SetBlacklistWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int enable { get; set; }
}

/// <summary>Answers <c>SetBlacklistWCS</c>.</summary>
[ProtoContract]
public sealed class SetBlacklistWSC : Extensible;

/// <summary>Bans a player or lifts the ban.</summary>
[ProtoContract]
public sealed class BannedPlayerWCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool enable { get; set; }
}

/// <summary>Answers <c>BannedPlayerWCS</c>.</summary>
[ProtoContract]
public sealed class BannedPlayerWSC : Extensible;

/// <summary>Asks for a page of the banned accounts.</summary>
[ProtoContract]
public sealed class BannedListWCS : Extensible
{
    [ProtoMember(1)]
    public int start { get; set; }

    [ProtoMember(2)]
    public int count { get; set; }

    [ProtoMember(3)]
    public bool getmaxcount { get; set; }
}

/// <summary>A page of the banned accounts.</summary>
[ProtoContract]
public sealed class BannedListWSC : Extensible
{
    [ProtoMember(1)]
    public List<AccountInfo> accountList { get; } = [];

    [ProtoMember(2)]
    public int maxcount { get; set; }
}
