namespace Fernreach.Protocol.Economy;

/// <summary>Asks for the zodiac records (1261).</summary>
[ProtoContract]
public sealed class GetZodiacInfoCS : Extensible;

/// <summary>The zodiac records (1261).</summary>
[ProtoContract]
public sealed class ZodiacInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Sign> signs { get; } = [];
}

/// <summary>The player's record in one zodiac sign.</summary>
[ProtoContract]
public sealed class Sign : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int zodiacId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int clearanceTimes { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int difficultyLevel { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int curPos { get; set; }

    [ProtoMember(5)]
    public List<int> receivedRewards { get; } = [];

    [ProtoMember(6, IsRequired = true)]
    public int finishedPercent { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int resetTimes { get; set; }

    [ProtoMember(8)]
    public List<int> attackTimes { get; } = [];
}

/// <summary>Claims the reward of one difficulty of a sign (1262).</summary>
[ProtoContract]
public sealed class ReceiveDiffLvRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int zodiacId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int diffLv { get; set; }
}

/// <summary>Answers <c>ReceiveDiffLvRewardCS</c> (1262).</summary>
[ProtoContract]
public sealed class ReceiveDiffLvRewardSC : Extensible;

/// <summary>Resets a sign (1263).</summary>
[ProtoContract]
public sealed class ResetSignCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int zodiacId { get; set; }
}

/// <summary>Answers <c>ResetSignCS</c> (1263).</summary>
[ProtoContract]
public sealed class ResetSignSC : Extensible;
