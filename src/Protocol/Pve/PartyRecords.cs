namespace Fernreach.Protocol.Pve;

/// <summary>A member of a party, or a candidate.</summary>
[ProtoContract]
public sealed class TeamPlayer : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? icon { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? model { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int vip { get; set; }

    /// <summary>Combat power.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int fight { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int pet { get; set; }

    /// <summary>Dungeon runs taken part in.</summary>
    [ProtoMember(9)]
    public int challenge { get; set; }

    /// <summary>Runs left early.</summary>
    [ProtoMember(10)]
    public int escape { get; set; }
}

/// <summary>A party.</summary>
[ProtoContract]
public sealed class TeamInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>The captain.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int masterId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int mapId { get; set; }

    /// <summary>The dungeon that it is bound for.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int checkPointId { get; set; }

    /// <summary>Lowest level that may join.</summary>
    [ProtoMember(5)]
    public int levelLimit { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string introduce { get; set; } = "";

    [ProtoMember(7)]
    public List<TeamPlayer> players { get; } = [];

    /// <summary>The party is on its way, and members follow the captain.</summary>
    [ProtoMember(8, IsRequired = true)]
    public bool start { get; set; }

    /// <summary>1 for a two-against-two team.</summary>
    [ProtoMember(9)]
    public int type { get; set; }

    /// <summary>Difficulty, 1 to 3.</summary>
    [ProtoMember(10, IsRequired = true)]
    public int diff { get; set; }
}

/// <summary>A player who can be invited.</summary>
[ProtoContract]
public sealed class TeamInviteInfo : Extensible
{
    [ProtoMember(1)]
    public TeamPlayer? player { get; set; }

    /// <summary>Already invited.</summary>
    [ProtoMember(2)]
    public bool invite { get; set; }
}

/// <summary>A party that is looking for members.</summary>
[ProtoContract]
public sealed class TeamWaitingInfo : Extensible
{
    [ProtoMember(1)]
    public TeamInfo? info { get; set; }

    /// <summary>The player has already applied.</summary>
    [ProtoMember(2)]
    public bool apply { get; set; }
}

/// <summary>The player's current party, if any.</summary>
[ProtoContract]
public sealed class TeamInfoSC : Extensible
{
    [ProtoMember(1)]
    public TeamInfo? info { get; set; }
}
