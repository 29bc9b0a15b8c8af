namespace Fernreach.Server.Quests.Tasks;

public sealed class TaskLogState() : SavedState("tasklog")
{
    public List<TaskData> Tasks { get; set; } = [];

    /// <summary>The table ids of all tasks that have ever been handed in.</summary>
    public HashSet<int> Finished { get; set; } = [];
    public long LastId { get; set; }

    /// <summary>The eight counters that every task list carries.</summary>
    public GetTaskListSC Counters { get; set; } = new();
}

/// <summary>A task has been handed in and paid.</summary>
public sealed record TaskFinished(TaskData Task, JxLocalTaskInfo Row) : GameEvent;

public sealed record TaskStarted(TaskData Task) : GameEvent;

/// <summary>The player has done something that tasks can ask for, for the features that keep tasks of their own.</summary>
public sealed record DeedDone(string Condition, int Amount) : GameEvent;

/// <summary>
/// The player's tasks. The story, side, world, area and achievement tasks follow from the table: each comes once its
/// predecessor is finished. The kinds that recur are dealt by their own features, with <see cref="Give"/>.
/// </summary>
public sealed partial class TaskLog : Feature<TaskLogState>
{
    private readonly List<TaskData> _changed = [];
    private bool _countersChanged;

    public TaskData? MainTask => State.Tasks.Find(task => task.Kind == TaskKind.TASK_TYPE_MAIN);

    public GetTaskListSC Counters => State.Counters;

    public List<TaskData> OfKind(TaskKind kind) => State.Tasks.FindAll(task => task.Kind == kind);

    public TaskData Held(long id) =>
        State.Tasks.Find(task => task.id == id) ?? throw new Refusal("That task is no longer yours.");

    public JxLocalTaskInfo RowOf(TaskData task) =>
        Tables.Task(task.taskId) ?? throw new Refusal("There is no such task.");

    /// <summary>Marks a task to be pushed when the request ends.</summary>
    public TaskData Edit(TaskData task)
    {
        if (!_changed.Contains(task))
            _changed.Add(task);
        return task;
    }

    public GetTaskListSC EditCounters()
    {
        _countersChanged = true;
        return State.Counters;
    }

    public TaskData Give(JxLocalTaskInfo row, TaskState state = TaskState.TASK_STATE_RUN)
    {
        var task = new TaskData
        {
            id = ++State.LastId,
            type = row.questType,
            taskId = row.questId,
            state = (int)state,
            target = Math.Max(1, row.conditionArgsNum),
            targetId = row.questType == (int)TaskKind.TASK_TYPE_SIDE ? row.completeNpc : row.conditionArgs,
        };
        State.Tasks.Add(task);
        Measure(task);
        return Edit(task);
    }

    /// <summary>Takes tasks away. An update cannot tell the client so: follow with <see cref="SendAll"/>.</summary>
    public void Remove(Predicate<TaskData> match)
    {
        State.Tasks.RemoveAll(match);
        _changed.RemoveAll(match);
    }

    /// <summary>Finishes a task whatever its progress, and gives its reward.</summary>
    public List<ItemMsg> Finish(TaskData task)
    {
        var row = RowOf(task);
        Edit(task).State = TaskState.TASK_STATE_COMPLETE;
        task.progress = task.target;
        State.Finished.Add(task.taskId);
        if (task.LeavesWhenFinished)
            State.Tasks.Remove(task);
        State.Counters.achCount += row.questAchivementPoint;

        var award = row.questDrop == 0 ? [] : Get<Inventory>().GrantDrop(row.questDrop);
        Player.Raise(new TaskFinished(task, row));
        Unfold();
        return award;
    }

    /// <summary>Puts the story at a task, as if those before it had been done, without their rewards.</summary>
    public void SkipStoryTo(int taskId)
    {
        Remove(task => task.Kind == TaskKind.TASK_TYPE_MAIN);
        State.Finished.ExceptWith(Story.Select(row => row.questId));
        State.Finished.UnionWith(Story.Select(row => row.questId).Where(id => id < taskId));
        Unfold();
    }

    public IEnumerable<JxLocalTaskInfo> Story =>
        Tables.Tasks.m_taskList.Where(row => row.questType == (int)TaskKind.TASK_TYPE_MAIN).OrderBy(row => row.questId);

    /// <summary>The story only goes on: a task that was written into a part which the player has behind them is not made up for.</summary>
    private JxLocalTaskInfo? NextOfStory
    {
        get
        {
            int last = Story.LastOrDefault(row => State.Finished.Contains(row.questId))?.questId ?? 0;
            return Story.FirstOrDefault(row => row.questId > last);
        }
    }

    [AtLogin(LoginPhase.Progress)]
    public void SendAll() => Push(ProtocolId.E_GET_TASKLIST_8001, List());

    public override void Flush()
    {
        if (_changed.Count > 0 || _countersChanged)
            Push(ProtocolId.E_UPDATE_TASKLIST_8003, Describe(_changed));
    }

    [Handles(ProtocolId.E_GET_TASKLIST_8001)]
    private GetTaskListSC List()
    {
        Remove(task => Tables.Task(task.taskId) == null);
        Unfold();
        return Describe(State.Tasks);
    }

    [Handles(ProtocolId.E_COMPLETE_TASK_8002)]
    private CompleteTaskSC Complete(CompleteTaskCS request)
    {
        var task = Held(request.id);
        Require(task.State != TaskState.TASK_STATE_COMPLETE, "You have already had this reward.");
        Require(task.Kind != TaskKind.TASK_TYPE_REWARD, "That task is handed in elsewhere.");
        TakeCreatures(task, request.usingIds);
        // A visit is done by being there to hand it in.
        var isVisit = RowOf(task) is { conditionType: TaskConditions.Visit, questBlockId: 0 };
        Require(task.State == TaskState.TASK_STATE_RUN && (task.IsReached || isVisit), "That task is not done yet.");
        // The reply presents the reward.
        Get<Inventory>().IsSilent = true;
        var reply = new CompleteTaskSC();
        reply.award.AddRange(Finish(task));
        return reply;
    }

    [Handles(ProtocolId.E_REQUIRE_TASK_8010)]
    private AcquireTaskCS Accept(AcquireTaskCS request)
    {
        var task = State.Tasks.Find(task => task.taskId == request.taskId && task.Kind != TaskKind.TASK_TYPE_REWARD);
        Require(task?.State == TaskState.TASK_STATE_NOTRECEIVE, "That task is not on offer.");
        if (request.acquire)
            Start(task!);
        return request;
    }

    [Handles(ProtocolId.E_GET_AWARD_TOTLALACH_8005)]
    private GetAchTotalAwardSC ClaimAchievementReward()
    {
        var counters = EditCounters();
        var rung = Tables.Tasks.m_achievementList.ElementAtOrDefault(counters.achIndex++);
        Require(rung != null && counters.achCount >= rung.achievementPoint, "You need more feat points.");
        Get<Inventory>().GrantDrop(rung.achivementSpeDrop);
        return new() { achCount = counters.achCount, achIndex = counters.achIndex };
    }

    [Listens]
    private void TellStoryProgress(ConditionTested facts) => facts.MainTaskId = MainTask?.taskId;

    [Listens]
    private void Begin(PlayerCreated _) => Unfold();

    public void Start(TaskData task)
    {
        Edit(task).State = TaskState.TASK_STATE_RUN;
        Measure(task);
        Player.Raise(new TaskStarted(task));
    }

    /// <summary>Gives the tasks whose turn has come, and opens those that waited for the player's level.</summary>
    private void Unfold()
    {
        if (MainTask == null && NextOfStory is { } next)
            Give(next, TaskState.TASK_STATE_LOCK);
        foreach (var row in Tables.Tasks.m_taskList.Where(IsDue))
            Give(row, TaskState.TASK_STATE_LOCK);
        OpenLocked();
    }

    private void OpenLocked()
    {
        var level = Get<Profile>().State.Level;
        foreach (var task in State.Tasks.FindAll(task => task.State == TaskState.TASK_STATE_LOCK))
        {
            if (Tables.Task(task.taskId) is not { } row || row.questNeedLv > level)
                continue;
            if (task.Kind == TaskKind.TASK_TYPE_SIDE)
                Edit(task).State = TaskState.TASK_STATE_NOTRECEIVE;
            else
                Start(task);
        }
    }

    private bool IsDue(JxLocalTaskInfo row) =>
        (TaskKind)row.questType
            is TaskKind.TASK_TYPE_SIDE
                or TaskKind.TASK_TYPE_WORLD
                or TaskKind.TASK_TYPE_AREA
                or TaskKind.TASK_TYPE_ACH
        && (row.preQuestId == 0 || State.Finished.Contains(row.preQuestId))
        && !State.Finished.Contains(row.questId)
        && !State.Tasks.Exists(task => task.taskId == row.questId);

    private GetTaskListSC Describe(List<TaskData> tasks)
    {
        var list = CmdSerializer.Copy(State.Counters);
        list.serverTime = Now.ToUnixTimeMilliseconds();
        list.taskList.AddRange(tasks);
        _changed.Clear();
        _countersChanged = false;
        return list;
    }
}
