namespace Fernreach.Protocol.Pvp;

/// <summary>The players of one camp.</summary>
[ProtoContract]
public sealed class PVPTeam : Extensible
{
    [ProtoMember(1)]
    public List<PVPPlayer> players { get; } = [];
}

/// <summary>One player of a real-time battle.</summary>
[ProtoContract]
public sealed class PVPPlayer : Extensible
{
    [ProtoMember(1)]
    public int serverId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(4)]
    public int level { get; set; }

    [ProtoMember(5)]
    public int vipLevel { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    [ProtoMember(7)]
    public int iconFrame { get; set; }

    [ProtoMember(8)]
    public int fightingCapacity { get; set; }

    [ProtoMember(9)]
    public int score { get; set; }

    /// <summary>The creatures, in the order in which they fight.</summary>
    [ProtoMember(12)]
    public List<Card> defCards { get; } = [];

    /// <summary>Names both the avatar model and the portrait sprite.</summary>
    [ProtoMember(13), DefaultValue("")]
    public string modelName { get; set; } = "";

    [ProtoMember(14)]
    public int ranking { get; set; }

    /// <summary>The ladder grade.</summary>
    [ProtoMember(15)]
    public int pvpLevel { get; set; }

    [ProtoMember(16)]
    public int pvpWinStreak { get; set; }

    [ProtoMember(17)]
    public int worldRanking { get; set; }

    [ProtoMember(18)]
    public int pvpType { get; set; }

    [ProtoMember(19), DefaultValue("")]
    public string serverUrl { get; set; } = "";

    /// <summary>The side, by which actions name the player.</summary>
    [ProtoMember(31)]
    public int battleIndex { get; set; }

    [ProtoMember(32)]
    public int teamId { get; set; }

    [ProtoMember(33)]
    public List<Talent> talents { get; } = [];
}

/// <summary>One side's action in a round.</summary>
[ProtoContract]
public sealed class PVPAction : Extensible
{
    /// <summary>A <c>JxBattleActionType</c>.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int actionBattleIndex { get; set; }

    [ProtoMember(3)]
    public int skillId { get; set; }

    [ProtoMember(4)]
    public int targetBattleIndex { get; set; }

    [ProtoMember(5)]
    public List<int> targetBattleIndexes { get; } = [];

    /// <summary>The creature to switch in.</summary>
    [ProtoMember(6)]
    public long cardId { get; set; }

    [ProtoMember(7)]
    public bool isMega { get; set; }
}

/// <summary>A creature as the sender sees it, so that the server can compare the clients.</summary>
[ProtoContract]
public sealed class PVPRoundState : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public int level { get; set; }

    [ProtoMember(3)]
    public int hp { get; set; }

    /// <summary>The item that it holds.</summary>
    [ProtoMember(4)]
    public int itemId_pos1 { get; set; }

    /// <summary>It is its side's creature on the field, which the commands do not tell after a forced switch.</summary>
    [ProtoMember(5)]
    public bool isOnField { get; set; }
}

/// <summary>A creature that was knocked out, and by whom.</summary>
[ProtoContract]
public sealed class PVPRoundKilled : Extensible
{
    [ProtoMember(1)]
    public int killerBattleIndex { get; set; }

    [ProtoMember(2)]
    public int targetBattleIndex { get; set; }

    [ProtoMember(3)]
    public int targetCardId { get; set; }
}

/// <summary>One side's place during a royal battle.</summary>
[ProtoContract]
public sealed class PVPBattleScoreRank : Extensible
{
    [ProtoMember(1)]
    public int battleIndex { get; set; }

    [ProtoMember(2)]
    public int ranking { get; set; }

    [ProtoMember(3)]
    public int score { get; set; }
}
