namespace Fernreach.Protocol.Economy;

/// <summary>The stage activity (251116).</summary>
[ProtoContract]
public sealed class StageActivityInfoSC : Extensible
{
    [ProtoMember(1)]
    public bool isRank { get; set; }

    /// <summary>The player's progress, out of <c>totalNum</c>.</summary>
    [ProtoMember(2)]
    public int curPro { get; set; }

    [ProtoMember(3)]
    public int totalNum { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string photoName { get; set; } = "";

    /// <summary>Seconds.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int leftTime { get; set; }

    [ProtoMember(6)]
    public List<StageAcItemInfo> activitys { get; } = [];

    [ProtoMember(7)]
    public List<StageRankItemInfo> rankItems { get; } = [];

    /// <summary>The player's own row.</summary>
    [ProtoMember(8)]
    public StageRankItemInfo? oweRank { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string activityDesc { get; set; } = "";
}

/// <summary>One target point of the progress bar.</summary>
[ProtoContract]
public sealed class StageAcItemInfo : Extensible
{
    [ProtoMember(1)]
    public List<StageItemInfo> staItems { get; } = [];

    [ProtoMember(2)]
    public int targetNum { get; set; }
}

/// <summary>One reward of a target point.</summary>
[ProtoContract]
public sealed class StageItemInfo : Extensible
{
    /// <summary>1 to 3.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string itemTitle { get; set; } = "";

    /// <summary>0 claimed, 1 claimable, otherwise not reached.</summary>
    [ProtoMember(3)]
    public int isCanGet { get; set; }

    [ProtoMember(4)]
    public List<ItemMsg> rewards { get; } = [];
}

/// <summary>One row of the ranking.</summary>
[ProtoContract]
public sealed class StageRankItemInfo : Extensible
{
    [ProtoMember(1)]
    public int rank { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string name { get; set; } = "";

    /// <summary>The score.</summary>
    [ProtoMember(3)]
    public int outPut { get; set; }
}

/// <summary>Claims a reward of a target point, counted from 0 (251117).</summary>
[ProtoContract]
public sealed class GetStageRewardCS : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }

    [ProtoMember(2)]
    public int type { get; set; }
}

/// <summary>The claimed reward in its new state (251117).</summary>
[ProtoContract]
public sealed class GetStageRewardSC : Extensible
{
    [ProtoMember(1)]
    public StageItemInfo? updateInfo { get; set; }
}

/// <summary>The seven-day targets (251101).</summary>
[ProtoContract]
public sealed class TargetActivityInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<TargetActivityTask> tasks { get; } = [];

    /// <summary>Seconds.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int remainTime { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public TargetActivityTopRewardInfo? topRewardInfo { get; set; }

    /// <summary>The current day, from 1.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int date { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public string? title { get; set; }
}

/// <summary>The tasks of one day.</summary>
[ProtoContract]
public sealed class TargetActivityTask : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int day { get; set; }

    [ProtoMember(2)]
    public List<TaskData> tasks { get; } = [];
}

/// <summary>The ladder of grand rewards.</summary>
[ProtoContract]
public sealed class TargetActivityTopRewardInfo : Extensible
{
    [ProtoMember(1)]
    public List<TargetActivityReward> rewards { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public string? desc { get; set; }

    /// <summary>Species of the grand prize; 0 for none.</summary>
    [ProtoMember(3)]
    public int petId { get; set; }

    /// <summary>Tasks finished.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int currentCount { get; set; }

    /// <summary>Seconds until grand rewards can be claimed.</summary>
    [ProtoMember(5)]
    public int rewardRemainTime { get; set; }
}

/// <summary>One grand reward.</summary>
[ProtoContract]
public sealed class TargetActivityReward : Extensible
{
    /// <summary>The finished tasks that it takes, which also name it.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int count { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public DropItems? item { get; set; }

    /// <summary>0 not reached, 1 claimable, 2 claimed, 3 greyed out.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int state { get; set; }
}

/// <summary>Asks for the targets (251101), or claims a grand reward (251102).</summary>
[ProtoContract]
public sealed class TargetActivityGetRewardCS : Extensible
{
    /// <summary>The reward's <c>count</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }
}

/// <summary>The grand rewards after a claim (251102).</summary>
[ProtoContract]
public sealed class TargetActivityGetRewardSC : Extensible
{
    [ProtoMember(3)]
    public List<TargetActivityReward> rewards { get; } = [];
}

/// <summary>Claims a finished task, named by its instance id (251103).</summary>
[ProtoContract]
public sealed class TargetActivityGetTaskRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long taskId { get; set; }
}

/// <summary>The counters after a task was claimed (251103).</summary>
[ProtoContract]
public sealed class TargetActivityGetTaskRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int currentCount { get; set; }

    [ProtoMember(2)]
    public List<TargetActivityReward> rewards { get; } = [];
}

/// <summary>Tasks that have changed (251105).</summary>
[ProtoContract]
public sealed class TargetActivityTaskUpdateSC : Extensible
{
    [ProtoMember(1)]
    public List<TaskData> tasks { get; } = [];
}

/// <summary>The red dot of the seven-day targets (251106) or of the stage activity (251118).</summary>
[ProtoContract]
public sealed class TargetActivityRedPointSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool show { get; set; }
}
