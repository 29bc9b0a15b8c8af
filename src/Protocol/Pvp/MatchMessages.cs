namespace Fernreach.Protocol.Pvp;

/// <summary>Searches for a real-time match (1901).</summary>
[ProtoContract]
public sealed class PVPRequestMatchCS : Extensible
{
    /// <summary>0 ladder, 2 royal, 4 second royal mode, 5 fair, 6 standard.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Searches for a two-against-two match, as type 6 (251051).</summary>
[ProtoContract]
public sealed class PVPRequestMultiMatchCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }
}

/// <summary>The state of the search (1901, 1903).</summary>
[ProtoContract]
public sealed class PVPCancelRequestMatchSC : Extensible
{
    /// <summary>1 when it has been withdrawn.</summary>
    [ProtoMember(1)]
    public int state { get; set; }
}

/// <summary>Where the match is fought (1902).</summary>
[ProtoContract]
public sealed class PVPMatchResultSC : Extensible
{
    /// <summary>0 matched, 1 failed.</summary>
    [ProtoMember(1)]
    public int code { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string host { get; set; } = "";

    [ProtoMember(3)]
    public int port { get; set; }

    /// <summary>To present in <c>PVPLoginCS</c>.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string token { get; set; } = "";

    /// <summary>Seeds the battle's random numbers on every client.</summary>
    [ProtoMember(5)]
    public long randomSeed { get; set; }
}

/// <summary>The player's standing on the real-time ladder (1911).</summary>
[ProtoContract]
public sealed class PVPBattleSC : Extensible, ILadderStanding
{
    [ProtoMember(1)]
    public int ranking { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    /// <summary>The grade.</summary>
    [ProtoMember(3)]
    public int level { get; set; }

    [ProtoMember(4)]
    public int winRate { get; set; }

    [ProtoMember(5)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(6)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(7)]
    public int winTimes { get; set; }

    /// <summary>Matches count now.</summary>
    [ProtoMember(8)]
    public bool isSettlementTime { get; set; }
}

/// <summary>The player's standing in the royal mode (1921), laid out like <c>PVPBattleSC</c>.</summary>
[ProtoContract]
public sealed class RoyalBattleSC : Extensible, ILadderStanding
{
    [ProtoMember(1)]
    public int ranking { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    [ProtoMember(3)]
    public int level { get; set; }

    [ProtoMember(4)]
    public int winRate { get; set; }

    [ProtoMember(5)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(6)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(7)]
    public int winTimes { get; set; }

    [ProtoMember(8)]
    public bool isSettlementTime { get; set; }
}

/// <summary>The player's standing on the fair ladder (1931), laid out like <c>PVPBattleSC</c>.</summary>
[ProtoContract]
public sealed class FairBattleSC : Extensible, ILadderStanding
{
    [ProtoMember(1)]
    public int ranking { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    [ProtoMember(3)]
    public int level { get; set; }

    [ProtoMember(4)]
    public int winRate { get; set; }

    [ProtoMember(5)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(6)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(7)]
    public int winTimes { get; set; }

    [ProtoMember(8)]
    public bool isSettlementTime { get; set; }
}

/// <summary>The player's standing on the standard ladder (1941), laid out like <c>PVPBattleSC</c>.</summary>
[ProtoContract]
public sealed class StandardBattleSC : Extensible, ILadderStanding
{
    [ProtoMember(1)]
    public int ranking { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    [ProtoMember(3)]
    public int level { get; set; }

    [ProtoMember(4)]
    public int winRate { get; set; }

    [ProtoMember(5)]
    public int totalChallengeTimes { get; set; }

    [ProtoMember(6)]
    public int remainingChallengeTimes { get; set; }

    [ProtoMember(7)]
    public int winTimes { get; set; }

    [ProtoMember(8)]
    public bool isSettlementTime { get; set; }
}

/// <summary>The seconds to wait before matching again (251048).</summary>
[ProtoContract]
public sealed class RoyalLimitTimeSC : Extensible
{
    [ProtoMember(1)]
    public int time { get; set; }
}

/// <summary>A fight could not go on; the text is shown as it stands.</summary>
[ProtoContract]
public sealed class FightError : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string content { get; set; } = "";
}

/// <summary>A notice about a fight; the text is shown as it stands.</summary>
[ProtoContract]
public sealed class FightAlterSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string content { get; set; } = "";
}
