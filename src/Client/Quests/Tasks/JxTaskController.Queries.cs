/*
 * Answers questions about the tasks in taskList: which of a kind are running or waiting, which can
 * be collected, and whether a reward is due. Running and GetUnFinshTaskList do the filtering by
 * kind and state that many of the other queries build on. CheckTaskFinishCount turns the answers
 * into a number for each tab, and ChecShowRedPoint broadcasts the state of the dots.
 */
namespace Fernreach.Client.Quests.Tasks;

public sealed partial class JxTaskController
{
    /// <summary>Running tasks by how near they are to done, then the waiting ones, newest first, then the finished.</summary>
    public static readonly Comparer<TaskData> SortTaskList = By(task =>
        task.State switch
        {
            TaskState.TASK_STATE_RUN => (0, -Ratio(task), task.id),
            TaskState.TASK_STATE_COMPLETE => (2, 0, -task.id),
            _ => (1, 0, -task.id),
        }
    );

    /// <summary>Unfinished tasks by how near they are to done, then the finished; oldest first among equals.</summary>
    public static readonly Comparer<TaskData> NewSortTaskList = By(task =>
        task.State == TaskState.TASK_STATE_COMPLETE ? (1, 0, task.id) : (0, -Ratio(task), task.id)
    );

    /// <summary>
    /// Null when there is no rung at AchIndex, which the callers must allow for.
    /// </summary>
    private JxAchievementQuestConfigModel? NextRung => JxAchievementQuestConfig.GetInstance().Get(AchIndex);

    /// <param name="isCheck">Counts a plain visit as done.</param>
    public static bool CheckTaskComponent(TaskData? data, bool isCheck) =>
        data != null && (data.IsReached || (isCheck && JxTaskModel.Of(data) is { IsPlainVisit: true }));

    [Unused]
    public static JxTaskModel? GetCurrentMainTaskModel() => JxTaskModel.Of(GetInstance().GetCurrentMainTask());

    /// <summary>
    /// A required count below 1 never qualifies; without that test, a blank config row would offer
    /// the gift at 0 tasks done.
    /// </summary>
    public static bool CheckDayCanGet() =>
        JxDailyQuestConfig.GetInstance().dailyQuestTotalCount is >= 1 and var needed
        && GetInstance().DayTaskCount >= needed;

    /// <summary>
    /// With no rung left the comparison is against null, which is false.
    /// </summary>
    public static bool CheckAchCanGet() => GetInstance().AchCount >= GetInstance().NextRung?.achievementPoint;

    /// <summary>
    /// Also finds a main task that is still waiting to be accepted, unlike GetCurrentMainTask,
    /// which wants a running one.
    /// </summary>
    public TaskData? GetMainTask() => GetUnFinshTaskList(TaskKind.TASK_TYPE_MAIN).FirstOrDefault();

    public TaskData? GetCurrentMainTask() => Running(TaskKind.TASK_TYPE_MAIN).FirstOrDefault();

    public TaskData? GetTaskDataById(long id) => taskList.FindOfId(id);

    public List<TaskData> GetTaskDataByType(TaskKind type) => [.. taskList.FindAllOfType(type).Order(SortTaskList)];

    public List<TaskData> GetDayTaskList() =>
        [.. taskList.FindAllOfType(TaskKind.TASK_TYPE_DAY).Order(NewSortTaskList)];

    /// <summary>
    /// A task without a model has no NPC to compare and is left out.
    /// </summary>
    public List<TaskData> GetTaskDataByNpc(int npcId) =>
        taskList.FindAll(task =>
            task.State != TaskState.TASK_STATE_COMPLETE && JxTaskModel.Of(task)?.completeNpc == npcId
        );

    public List<TaskData> GetNotReceivedTask() =>
        GetUnFinshTaskList(TaskKind.TASK_TYPE_SIDE).FindAll(task => task.State != TaskState.TASK_STATE_RUN);

    public List<TaskData> GetReceivedTask() => Running(TaskKind.TASK_TYPE_SIDE);

    public List<TaskData> GetRewardTasList() => taskList.FindAllOfType(TaskKind.TASK_TYPE_REWARD);

    [Unused]
    public List<TaskData> GetReceivedRewardTaskList() => Running(TaskKind.TASK_TYPE_REWARD);

    public List<TaskData> GetWorldTask() => Running(TaskKind.TASK_TYPE_WORLD);

    [Unused]
    public List<List<TaskData>> GetAreaTaskDataList() =>
        [
            .. GetTaskDataByType(TaskKind.TASK_TYPE_AREA)
                .GroupBy(AreaOf)
                .Where(area => area.Key != null)
                .Select(area => area.ToList()),
        ];

    public List<TaskData> GetAreaTaskByAreaId(int areaId) =>
        GetTaskDataByType(TaskKind.TASK_TYPE_AREA).FindAll(task => AreaOf(task) == areaId);

    /// <summary>The running tasks of the current area, if a world task has sent the player here.</summary>
    public List<TaskData> GetAreaTaskByWorldTask()
    {
        var here = JxSceneDataMgr.currentSceneId;
        return GetWorldTask().Exists(task => AreaOf(task) == here)
            ? GetAreaTaskByAreaId(here).FindAll(task => task.State == TaskState.TASK_STATE_RUN)
            : [];
    }

    /// <summary>
    /// A reward task that has not been received is only on offer and is left out.
    /// IsAcceptRewardTask relies on this to find the accepted one.
    /// </summary>
    public List<TaskData> GetUnFinshTaskList(TaskKind taskType) =>
        taskList.FindAll(task =>
            task.Kind == taskType
            && task.State != TaskState.TASK_STATE_COMPLETE
            && task is not { Kind: TaskKind.TASK_TYPE_REWARD, State: TaskState.TASK_STATE_NOTRECEIVE }
        );

    /// <summary>
    /// The test applied here is the one of JxTaskItem, not the method of the same name in this
    /// class.
    /// </summary>
    public List<TaskData> GetCanFinishTaskList(TaskKind taskType, bool isCheck) =>
        Running(taskType).FindAll(task => JxTaskItem.CheckTaskComponent(task, isCheck));

    [Unused]
    public bool IsContainsTask(TaskKind taskType) => taskList.FindAllOfType(taskType).Count > 0;

    [Unused]
    public bool IsCompleteTask(int taskId) => CheckTaskComponent(taskList.FindOfTaskId(taskId), isCheck: true);

    /// <summary>
    /// False for a task that is not in the store, as null equals no state.
    /// </summary>
    public bool isCompleted(int taskId) => taskList.FindOfTaskId(taskId)?.State == TaskState.TASK_STATE_COMPLETE;

    /// <summary>Also true of a side task that follows a finished story task and has left the store, as it does when handed in.</summary>
    public bool IsHandedIn(int taskId) =>
        taskList.FindOfTaskId(taskId) != null
            ? isCompleted(taskId)
            : JxTaskDataMgr.SharedInstance.GetTaskItemInfo(taskId) is { preQuestId: > 0 } row
                && CheckFinishMainTask(row.preQuestId);

    /// <summary>
    /// Main task ids are taken to rise along the story. With 120 running, 119 counts as finished
    /// and 120 does not; with no main task running, every id does.
    /// </summary>
    public bool CheckMainTaskFinish(int taskId) => GetCurrentMainTask() is not { } main || taskId < main.taskId;

    /// <summary>
    /// Differs from CheckMainTaskFinish while the main task waits to be accepted: if 120 is
    /// waiting, 130 is not finished here, but is there, because nothing is running.
    /// </summary>
    public bool CheckFinishMainTask(int taskid) => GetMainTask() is not { } main || taskid < main.taskId;

    [Unused]
    public bool IsShowBackCityBtn() => CheckTaskComponent(GetCurrentMainTask(), isCheck: true);

    public TaskData? IsAcceptRewardTask() => GetUnFinshTaskList(TaskKind.TASK_TYPE_REWARD).FirstOrDefault();

    public bool HasBountyLeftToday => rewardTaskDoneCount < JxTaskDataMgr.SharedInstance.GetRewardFinishCount();

    /// <summary>Tells the player if not.</summary>
    public bool CanAcceptRewardTask()
    {
        if (HasBountyLeftToday)
            return true;
        JxPopupWindow.ShowText("TASK_ALL_FINISH_TIPS");
        return false;
    }

    public int GetDayCumulateReward() => JxDailyQuestConfig.GetInstance().DropAt(taskIndex);

    public bool CanGetRewardAchTask() => GetCanFinishTaskList(TaskKind.TASK_TYPE_ACH, isCheck: true).Count > 0;

    public bool CheckAchRedPoint() => CheckAchCanGet() || CanGetRewardAchTask();

    [Unused]
    public bool CanGetAchCumulateReward()
    {
        // Writes the limited index back, so this query can change AchIndex. At the position past
        // the last rung NextRung is null and the answer is false.
        AchIndex = Math.Min(AchIndex, JxAchievementQuestConfig.GetInstance().maxIndex);
        return NextRung is { achievementPoint: not 0 } && CheckAchCanGet();
    }

    public void ChecShowRedPoint()
    {
        var points = new Dictionary<enTaskTab, bool>
        {
            [enTaskTab.ACH_TASK_TAB] = DotTable.HasFinishedTask(TaskWindowOpenType.ACHIEVEMENT),
            [enTaskTab.DAY_TASK_TAB] = DotTable.HasFinishedTask(TaskWindowOpenType.DAILT),
            [enTaskTab.COM_TASK_TAB] = DotTable.HasFinishedTask(TaskWindowOpenType.CURRENT),
            [enTaskTab.REWARD_TASK_TAB] = DotTable.HasFinishedTask(TaskWindowOpenType.REWARD),
        };
        // The first message carries a single state for the tasks as a whole, the second one state
        // for each tab.
        Messenger.Broadcast(JxMacro.CST_SHOW_TASK_RED_POINT, DotTable.IsLit(Dot.Tasks));
        Messenger.Broadcast(JxMacro.E_UPDATE_TASK_RED_POINT, points);
    }

    /// <summary>How many things wait to be collected on a tab.</summary>
    public int CheckTaskFinishCount(TaskWindowOpenType tab)
    {
        // A tab whose function is still closed counts nothing, whatever is ready; a tab without a
        // function skips this test.
        if (FunctionOf(tab) is { } function && !JxPersonalityDataMgr.SharedInstance.CheckSystemOpen(function))
            return 0;
        // Main tasks are counted without plain visits, the other kinds with them. A cumulative
        // reward is not added on top: 3 ready daily tasks and the day's gift give 3, and the gift
        // alone gives 1.
        return tab switch
        {
            TaskWindowOpenType.CURRENT => GetCanFinishTaskList(TaskKind.TASK_TYPE_MAIN, isCheck: false).Count
                + Ready(TaskKind.TASK_TYPE_SIDE),
            TaskWindowOpenType.DAILT => Math.Max(Ready(TaskKind.TASK_TYPE_DAY), CheckDayCanGet() ? 1 : 0),
            TaskWindowOpenType.REWARD => Ready(TaskKind.TASK_TYPE_REWARD),
            TaskWindowOpenType.ACHIEVEMENT => Math.Max(Ready(TaskKind.TASK_TYPE_ACH), CheckAchCanGet() ? 1 : 0),
            _ => 0,
        };

        int Ready(TaskKind kind) => GetCanFinishTaskList(kind, isCheck: true).Count;
    }

    /// <summary>
    /// Keys compare part by part, smallest first: group, then ratio, then id. The ratio is negated
    /// to put the nearest to done in front: task 7 at 3 of 4 has (0, -0.75, 7) and precedes task 2
    /// at 1 of 4 with (0, -0.25, 2).
    /// </summary>
    private static Comparer<TaskData> By(Func<TaskData, (int, float, long)> key) =>
        Comparer<TaskData>.Create((x, y) => key(x).CompareTo(key(y)));

    /// <summary>
    /// The cast keeps 3 of 4 from becoming 0 in whole-number division, and a target of 0 counts as
    /// no progress instead of being divided by.
    /// </summary>
    private static float Ratio(TaskData task) => task.target > 0 ? (float)task.progress / task.target : 0;

    /// <summary>
    /// Null for a task without a model, which then matches no area id.
    /// </summary>
    private static int? AreaOf(TaskData task) => JxTaskModel.Of(task)?.questBlockId;

    private List<TaskData> Running(TaskKind kind) =>
        taskList.FindAll(task => task.Kind == kind && task.State == TaskState.TASK_STATE_RUN);
}
