namespace Fernreach.Protocol.Pve;

/// <summary>The unlocked chapters and levels, the latter in order of progress (1201).</summary>
[ProtoContract]
public sealed class GetChaptersSC : Extensible
{
    [ProtoMember(1)]
    public List<Chapter> chapters { get; } = [];

    [ProtoMember(2)]
    public List<Level> levels { get; } = [];
}

/// <summary>A story chapter and which of its three star chests have been taken.</summary>
[ProtoContract]
public sealed class Chapter : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public bool receivedReward1 { get; set; }

    [ProtoMember(3)]
    public bool receivedReward2 { get; set; }

    [ProtoMember(4)]
    public bool receivedReward3 { get; set; }
}

/// <summary>The player's record at one story level.</summary>
[ProtoContract]
public sealed class Level : Extensible
{
    /// <summary>The NPC that stands for the level.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>Best result, 0 to 3.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int star { get; set; }

    [ProtoMember(3)]
    public bool passed { get; set; }

    /// <summary>Challenges made in the current period.</summary>
    [ProtoMember(4)]
    public int attackTimes { get; set; }

    [ProtoMember(5)]
    public int boughtTimes { get; set; }

    /// <summary>Seconds until it can be challenged again.</summary>
    [ProtoMember(6)]
    public int remainingRefreshTime { get; set; }
}

/// <summary>Buys more challenges of a level (1204).</summary>
[ProtoContract]
public sealed class BuyLevelAttackTimesCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int levelId { get; set; }
}

/// <summary>Starts the battle of a level (1202).</summary>
[ProtoContract]
public sealed class StartLevelCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int levelId { get; set; }

    [ProtoMember(2)]
    public int difficultyLevel { get; set; }

    [ProtoMember(3)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>The go-ahead for a level (1202).</summary>
[ProtoContract]
public sealed class StartLevelSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];

    [ProtoMember(2)]
    public List<Enemy> enemy { get; } = [];

    /// <summary>When not empty, replaces the NPC's own creatures.</summary>
    [ProtoMember(3)]
    public List<int> enemyId { get; } = [];
}

/// <summary>Sweeps one level several times, or every won level of a check point once (1213).</summary>
[ProtoContract]
public sealed class StartWipeCS : Extensible
{
    [ProtoMember(1)]
    public int levelId { get; set; }

    /// <summary>Number of runs.</summary>
    [ProtoMember(2)]
    public int n { get; set; }

    [ProtoMember(3)]
    public int checkPointId { get; set; }
}

/// <summary>The results of a sweep, one per run (1213).</summary>
[ProtoContract]
public sealed class StartWipeSC : Extensible
{
    [ProtoMember(1)]
    public List<WipeResult> wipeResults { get; } = [];

    /// <summary>The experience summary.</summary>
    [ProtoMember(2)]
    public PassLevelSC? passLevelSc { get; set; }
}

/// <summary>What one run of a sweep gave.</summary>
[ProtoContract]
public sealed class WipeResult : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>How many sweeps have been used (1212).</summary>
[ProtoContract]
public sealed class WipeInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int wipeTimes { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingWipeCDTime { get; set; }
}

/// <summary>Claims a star chest of a chapter (1211).</summary>
[ProtoContract]
public sealed class ReceiveChapterRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int chapterId { get; set; }

    /// <summary>1, 2 or 3.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int step { get; set; }
}

/// <summary>The contents of the chest (1211).</summary>
[ProtoContract]
public sealed class ReceiveChapterRewardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}
