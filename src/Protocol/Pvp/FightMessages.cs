namespace Fernreach.Protocol.Pvp;

/// <summary>Logs in at the fight server (10001).</summary>
[ProtoContract]
public sealed class PVPLoginCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? token { get; set; }
}

/// <summary>The outcome of that login; 0 is success (10001).</summary>
[ProtoContract]
public sealed class PVPLoginSC : Extensible
{
    [ProtoMember(1)]
    public int state { get; set; }
}

/// <summary>Who takes part (10011).</summary>
[ProtoContract]
public sealed class PVPGetBattleSC : Extensible
{
    [ProtoMember(1)]
    public List<PVPTeam> teams { get; } = [];

    /// <summary>The score that each final place gains, best first.</summary>
    [ProtoMember(2)]
    public List<int> dmScores { get; } = [];
}

/// <summary>Every player is ready and the battle starts (10012).</summary>
[ProtoContract]
public sealed class PVPReadySC : Extensible;

/// <summary>The player's action for the round, with the state that it was chosen in (10013).</summary>
[ProtoContract]
public sealed class PVPActionCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int skillId { get; set; }

    [ProtoMember(3)]
    public int targetBattleIndex { get; set; }

    [ProtoMember(4)]
    public List<int> targetBattleIndexes { get; } = [];

    [ProtoMember(5)]
    public long cardId { get; set; }

    [ProtoMember(6)]
    public List<PVPRoundKilled> killed { get; } = [];

    [ProtoMember(7)]
    public List<PVPRoundState> selfState { get; } = [];

    [ProtoMember(8)]
    public List<PVPRoundState> targetState { get; } = [];

    [ProtoMember(9)]
    public bool isMega { get; set; }

    [ProtoMember(10)]
    public int level { get; set; }

    [ProtoMember(11)]
    public bool isDead { get; set; }
}

/// <summary>All actions of one round (10014).</summary>
[ProtoContract]
public sealed class PVPRoundActionsSC : Extensible
{
    [ProtoMember(1)]
    public List<PVPAction> actions { get; } = [];

    /// <summary>The sides whose players have left.</summary>
    [ProtoMember(2)]
    public List<int> indexes { get; } = [];
}

/// <summary>Reports the end of the battle (10021).</summary>
[ProtoContract]
public sealed class PVPBattleEndCS : Extensible
{
    [ProtoMember(1)]
    public bool isErr { get; set; }

    /// <summary>1 won, 2 lost.</summary>
    [ProtoMember(2)]
    public int result { get; set; }
}

/// <summary>The sides whose players have left (10022).</summary>
[ProtoContract]
public sealed class PVPOfflineSC : Extensible
{
    [ProtoMember(1)]
    public List<int> battleIndexes { get; } = [];
}

/// <summary>Sends a quick emote (10023).</summary>
[ProtoContract]
public sealed class PVPChatCS : Extensible
{
    /// <summary>The emote.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    /// <summary>The sender's side.</summary>
    [ProtoMember(2)]
    public int index { get; set; }
}

/// <summary>A side's quick emote (10023).</summary>
[ProtoContract]
public sealed class PVPChatSC : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public int index { get; set; }
}

/// <summary>The places during a royal battle (10031).</summary>
[ProtoContract]
public sealed class PVPBattleScoreRankingsSC : Extensible
{
    [ProtoMember(1)]
    public List<PVPBattleScoreRank> rankings { get; } = [];
}
