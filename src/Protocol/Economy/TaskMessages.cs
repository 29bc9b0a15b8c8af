namespace Fernreach.Protocol.Economy;

/// <summary>One task of the player.</summary>
[ProtoContract]
public sealed class TaskData : Extensible
{
    /// <summary>Instance id, by which most requests name the task.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>1 main, 2 daily, 3 achievement, 4 reward, 5 guild, 6 side, 7 world, 8 area, 12 catch.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int type { get; set; }

    /// <summary>Id in the task table.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int taskId { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int progress { get; set; }

    /// <summary>0 running, 1 done and rewarded, 2 locked, 3 not yet accepted.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int state { get; set; }

    /// <summary>The progress at which it can be completed.</summary>
    [ProtoMember(6, IsRequired = true)]
    public int target { get; set; }

    /// <summary>The NPC to visit or the species to hand in.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int targetId { get; set; }

    [ProtoMember(9)]
    public bool isnew { get; set; }

    /// <summary>The reward, for tasks that do not take it from the task table.</summary>
    [ProtoMember(10)]
    public DropItems? item { get; set; }
}

/// <summary>Asks for all tasks (8001).</summary>
[ProtoContract]
public sealed class GetTaskListCS : Extensible
{
    [ProtoMember(1)]
    public int readType { get; set; }
}

/// <summary>All tasks (8001) or those that changed (8003), with the counters.</summary>
[ProtoContract]
public sealed class GetTaskListSC : Extensible
{
    [ProtoMember(1)]
    public List<TaskData> taskList { get; } = [];

    /// <summary>Daily tasks done.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int taskCount { get; set; }

    /// <summary>Stage of the daily total reward.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int taskIndex { get; set; }

    /// <summary>Achievement points.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int achCount { get; set; }

    /// <summary>Index of the current achievement total reward.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int achIndex { get; set; }

    /// <summary>Unix milliseconds; 0 leaves the client's clock as it is.</summary>
    [ProtoMember(6)]
    public long serverTime { get; set; }

    /// <summary>Reward tasks done.</summary>
    [ProtoMember(7)]
    public int optionalCount { get; set; }

    /// <summary>Refreshes of the reward tasks used.</summary>
    [ProtoMember(8)]
    public int optionalRefreshCount { get; set; }

    [ProtoMember(9)]
    public int catchCount { get; set; }

    [ProtoMember(10)]
    public int catchRefreshCount { get; set; }
}

/// <summary>The daily total reward has been claimed (8004).</summary>
[ProtoContract]
public sealed class GetTaskTotalAwardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int taskCount { get; set; }
}

/// <summary>An achievement total reward has been claimed (8005).</summary>
[ProtoContract]
public sealed class GetAchTotalAwardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int achCount { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int achIndex { get; set; }
}

/// <summary>Accepts a task (8010).</summary>
[ProtoContract]
public sealed class AcquireTaskCS : Extensible
{
    /// <summary>The table id, not the instance id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int taskId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool acquire { get; set; }
}

/// <summary>Accepts a reward task (8006).</summary>
[ProtoContract]
public sealed class AcquireOptionalTaskCS : Extensible
{
    /// <summary>Its instance id; 0 gives the accepted one up.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long index { get; set; }
}

/// <summary>Completes a task (8002).</summary>
[ProtoContract]
public sealed class CompleteTaskCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    [ProtoMember(2)]
    public List<long> usingIds { get; } = [];
}

/// <summary>The reward of a completed task (8002).</summary>
[ProtoContract]
public sealed class CompleteTaskSC : Extensible
{
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}

/// <summary>A reward task has been finished (8007, 8009).</summary>
[ProtoContract]
public sealed class CompleteOptionalTaskSC : Extensible
{
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];
}

/// <summary>Replaces a catch task, named by its instance id (8011).</summary>
[ProtoContract]
public sealed class RefreshCatchTaskCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long taskId { get; set; }
}

/// <summary>Hands creatures in for a catch task, named by its instance id (8012).</summary>
[ProtoContract]
public sealed class CatchTaskSubmitCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long taskId { get; set; }

    [ProtoMember(2)]
    public List<long> cardIds { get; } = [];
}

/// <summary>The creatures that were taken (8012).</summary>
[ProtoContract]
public sealed class CatchTaskSubmitCardSC : Extensible
{
    [ProtoMember(1)]
    public List<long> cardIds { get; } = [];
}
