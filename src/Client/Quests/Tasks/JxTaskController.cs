using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Quests.Tasks;

/// <summary>The store of the player's tasks, which handles the task messages and owns the task window.</summary>
public sealed partial class JxTaskController : JxController<JxTaskWindow, JxTaskController, TaskWindowOpenType>
{
    private const int NoListYet = -2;

    public readonly JxTaskList taskList = new();

    private int taskIndex;
    private Callback? m_acquireCallback;

    /// <summary>What the hand-ins of one press have paid so far, and how many are still to be answered.</summary>
    private readonly List<ItemMsg> _paid = [];
    private int _unanswered;

    /// <summary>The creatures that leave the store if the last hand-in succeeds.</summary>
    private List<long> _handedOver = [];
    private readonly BusListeners _listeners = new();

    /// <summary>The story has come far enough for <see cref="SignInNotices"/>.</summary>
    public bool IsHasAdShow { get; set; }

    /// <summary>The calendar has been seen to, and the notices may follow it.</summary>
    public bool IsAdvertising { get; set; }

    /// <summary>A task's reward is on show; tutorials wait for it.</summary>
    public bool IsActiveTaskPanel { get; set; }
    public int DayTaskCount { get; private set; }
    public int AchCount { get; private set; }
    public int AchIndex { get; private set; }

    /// <summary>The player's level when the last task was handed in.</summary>
    public int TaskBeforeLastLv { get; private set; }

    /// <summary>The last task to be handed in was the story's last.</summary>
    public bool IsStoryAtItsEnd { get; private set; }
    public int rewardTaskDoneCount { get; set; }
    public int refreshCount { get; set; }
    public int catchTaskDoneCount { get; set; }
    public int catchTaskRefreshCount { get; set; }

    /// <summary>The main task after which travel by the map is free.</summary>
    public int CanTransmitTaskId { get; private set; } = NoListYet;

    public override bool Open(TaskWindowOpenType openType)
    {
        if (!CheckTabIsOpen(openType))
            return false;
        _view = view ?? JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_TASK, "TaskWindow") as JxTaskWindow;
        view?.SetView(openType);
        return true;
    }

    public override bool Close()
    {
        if (view == null)
            return true;
        _view = null;
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_TASK);
        return true;
    }

    public override bool ResetView()
    {
        view?.SetView(TaskWindowOpenType.NONE);
        return view != null;
    }

    public void ClearDatas()
    {
        taskList.ClearAll();
        IsHasAdShow = false;
    }

    public void SendUpdataTaskList()
    {
        ClearDatas();
        HttpMgr.HttpCmdWaitingRequest(E_GET_TASKLIST_8001, new GetTaskListCS());
    }

    public void SendAcquireTaskMessage(int taskId, Callback? callBack, bool isAcquire)
    {
        m_acquireCallback = callBack;
        HttpMgr.HttpCmdWaitingRequest(E_REQUIRE_TASK_8010, new AcquireTaskCS { taskId = taskId, acquire = isAcquire });
    }

    /// <param name="usingIds">The creatures that are handed over.</param>
    public void CompleteTask(TaskData taskData, IEnumerable<long>? usingIds = null) =>
        HandIn(taskData, usingIds ?? [], []);

    /// <summary>Hands in a task, and with it all of its kind that are done and that nobody has to be visited for.</summary>
    public void CompleteAllLike(TaskData taskData) =>
        HandIn(
            taskData,
            [],
            taskList
                .FindAllOfType(taskData.Kind)
                .FindAll(task =>
                    task.id != taskData.id
                    && task is { State: TaskState.TASK_STATE_RUN, IsReached: true }
                    && JxTaskModel.Of(task) is { completeNpc: 0 } model
                    && !RewardsCreature(model)
                )
        );

    /// <summary>Shows everything that one press has won together, once the last answer is there.</summary>
    public void ShowPay(CompleteTaskSC? paid)
    {
        foreach (var item in paid?.award ?? [])
            if (_paid.Find(known => known.itemId == item.itemId) is { } stack)
                stack.itemCount += item.itemCount;
            else
                _paid.Add(new() { itemId = item.itemId, itemCount = item.itemCount });
        if (--_unanswered > 0 || (paid == null && _paid.Count == 0))
            return;
        var pay = new WP_TaskRewardShowData { v_DropItemList = [.. _paid], EndsStory = IsStoryAtItsEnd };
        _paid.Clear();
        if (pay.EndsStory)
            JxDramaWindow.CreateDramaWindow(Reveal);
        else
            Reveal();

        void Reveal() => WindowPopupBase.F_Create<JxUITaskRewardShow>(pay);
    }

    public void GetTaskAward() => HttpMgr.HttpCmdWaitingRequest(E_GET_AWARD_TOTLALTASK_8004);

    public void GetAchAward() => HttpMgr.HttpCmdWaitingRequest(E_GET_AWARD_TOTLALACH_8005);

    /// <param name="indenId">The bounty to accept, or 0 to give the accepted one up.</param>
    public void SendRenounceOrAcceptTask(long indenId) =>
        HttpMgr.HttpCmdWaitingRequest(E_RENOUNCE_REWARD_TASK_8006, new AcquireOptionalTaskCS { index = indenId });

    public void CompleteRewardTask() => HttpMgr.HttpCmdWaitingRequest(E_FINISH_REWARD_TASK_8007);

    public void SendQuickFinishTask() => HttpMgr.HttpCmdWaitingRequest(E_QUICK_FINISH_TASK_8009);

    protected override void OnCreate()
    {
        _listeners.AddReplies(NetworkProc);
        OnSuccess<GetTaskListSC>(E_GET_TASKLIST_8001, list => OnTaskUpdate(list, isWhole: true));
        OnSuccess<GetTaskListSC>(E_UPDATE_TASKLIST_8003, list => OnTaskUpdate(list, isWhole: false));
        processor.AddEvent<CompleteTaskSC>(E_COMPLETE_TASK_8002, OnCompleteTesk);
        OnSuccess<GetTaskTotalAwardSC>(E_GET_AWARD_TOTLALTASK_8004, OnGetTaskAward);
        OnSuccess<GetAchTotalAwardSC>(E_GET_AWARD_TOTLALACH_8005, OnGetAchAward);
        OnSuccess<CompleteOptionalTaskSC>(E_FINISH_REWARD_TASK_8007, OnGetRewardAward);
        OnSuccess<CompleteOptionalTaskSC>(E_QUICK_FINISH_TASK_8009, OnGetRewardAward);
        OnSuccess<AcquireTaskCS>(E_REQUIRE_TASK_8010, OnRequireTask);
        OnSuccess<CatchTaskSubmitCardSC>(E_TASK_COMMINT_PET_8012, OnCommitPetTask);
        // These bring their news in a task update, and are heard only so that a refusal is shown.
        processor.AddEvent<AcquireOptionalTaskCS>(E_RENOUNCE_REWARD_TASK_8006, (message, _) => message.Ok);
        processor.AddEvent<RefreshCatchTaskCS>(E_REFRESH_TASK_8011, (message, _) => message.Ok);
        processor.AddEvent<GetTaskListCS>(E_REFRESH_REWARD_TASK_8008, (message, _) => message.Ok);
    }

    protected override void OnRemove() => _listeners.Clear();

    private void HandIn(TaskData taskData, IEnumerable<long> usingIds, List<TaskData> others)
    {
        Log.Info(
            $"Handing in the task \"{JxTaskModel.Of(taskData)?.questName}\" ({taskData.taskId}), entry {taskData.id}."
        );
        Messenger.Broadcast(JxMacro.CST_CLICK_CITY_TASK_ITEM, 0L);
        TaskBeforeLastLv = JxPlayer.sharedInstance.GetLv();
        IsStoryAtItsEnd = taskData.Kind == TaskKind.TASK_TYPE_MAIN && JxTaskModel.Of(taskData) is { nextQuestId: 0 };
        var request = new CompleteTaskCS { id = taskData.id };
        request.usingIds.AddRange(usingIds);
        _handedOver = request.usingIds;
        if (RewardsCreature(JxTaskModel.Of(taskData)))
        {
            processor.RemoveEvent(E_GET_CHARACTER_LIST_1401);
            processor.AddEvent<GetCardsSC>(E_GET_CHARACTER_LIST_1401, GetCardAward);
        }
        _paid.Clear();
        _unanswered = 1 + others.Count;
        HttpMgr.HttpCmdWaitingRequest(E_COMPLETE_TASK_8002, request);
        foreach (var task in others)
            HttpMgr.HttpCmdWaitingRequest(E_COMPLETE_TASK_8002, new CompleteTaskCS { id = task.id });
    }

    private static bool RewardsCreature(JxTaskModel? model)
    {
        var items = JxItemDataMgr.SharedInstance;
        return model != null
            && items.GetDropInfo(model.questDrop) is { } drop
            && drop.m_dropInfoList.Exists(entry => items.IsCard(entry.m_itemId));
    }

    private void OnSuccess<T>(ProtocolId id, Action<T> handle)
        where T : class, new() => processor.AddEvent<T>(id, (_, reply) =>
        {
            if (reply != null)
                handle(reply);
            return reply != null;
        });

    private void OnTaskUpdate(GetTaskListSC list, bool isWhole)
    {
        if (isWhole)
            ClearDatas();
        list.taskList.ForEach(Merge);
        // Midnight takes tasks away whose banner still waits for the player to be free.
        if (isWhole)
            JxTaskFinishTips.SharedInstance?.KeepOnly(model =>
                list.taskList.Exists(task =>
                    task is { State: TaskState.TASK_STATE_RUN, IsReached: true } && task.taskId == model.questId
                )
            );
        // A player with no main task left is past the one that the adverts wait for.
        IsHasAdShow |= isWhole && !list.taskList.Exists(task => task.Kind == TaskKind.TASK_TYPE_MAIN);
        JxTaskCityShowPanel.ShowTaskPanel();
        F_SetPickUpTaskEff();
        taskList.Sort();
        if (list.taskList.Exists(task => task.Kind == TaskKind.TASK_TYPE_MAIN))
            JxMainPlayerController.SharedInstance?.EnterScenesHere();

        (DayTaskCount, taskIndex, AchCount, AchIndex) = (list.taskCount, list.taskIndex, list.achCount, list.achIndex);
        (rewardTaskDoneCount, refreshCount) = (list.optionalCount, list.optionalRefreshCount);
        (catchTaskDoneCount, catchTaskRefreshCount) = (list.catchCount, list.catchRefreshCount);
        if (list.taskList.Exists(task => task.Kind == TaskKind.TASK_TYPE_REWARD))
            Messenger.Broadcast(JxMacro.CST_UPDATE_REWARD_TASK);
        JxServerTime.getInstance().SetServerTime(list.serverTime);
        Messenger.Broadcast(JxMacro.CST_UPDATE_ACH_INFO);
        ResetView();
        if (CanTransmitTaskId == NoListYet)
            CanTransmitTaskId = JxUtils.ParseInt(
                JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.TeleportTask)?.m_nums
            );
        ChecShowRedPoint();
    }

    private void Merge(TaskData task)
    {
        if (task.Kind == TaskKind.TASK_TYPE_MAIN && task.taskId > JxUserDataMgr.SharedInstance.GetBillboardCondQestId())
            IsHasAdShow = true;
        AnnounceIfDone(task);
        if (task.State == TaskState.TASK_STATE_COMPLETE && task.LeavesWhenFinished)
            taskList.RemoveOfId(task.id);
        else
            taskList.AddOrReplace(task);
        if (JxTaskModel.Of(task)?.completeNpc is { } npcId && JxSceneMgr.Instance?.GetSceneNpcInfo(npcId) != null)
            Messenger.Broadcast(JxMacro.CST_DISPATCH_TASK, npcId, task);
    }

    /// <summary>The banner tells what has just been done, unless it is handed in before the player is free. Feats come in dozens, and have their dot.</summary>
    private void AnnounceIfDone(TaskData task)
    {
        if (JxTaskFinishTips.SharedInstance is not { } banner || JxTaskModel.Of(task) is not { } model)
            return;
        if (task.State != TaskState.TASK_STATE_RUN)
            banner.RemoveTask(model);
        else if (
            task is { IsReached: true, Kind: not TaskKind.TASK_TYPE_ACH }
            && taskList.FindOfId(task.id) is { IsReached: false }
        )
            banner.ShowTips(model);
    }

    private bool OnCompleteTesk(RspMsgCntx message, CompleteTaskSC? _)
    {
        if (message.Ok)
            _handedOver.ForEach(JxCharacterDataMgr.SharedInstance.RemovePbCard);
        else
            processor.RemoveEvent(E_GET_CHARACTER_LIST_1401);
        // The application shows both the reward and a refusal.
        return true;
    }

    private bool GetCardAward(RspMsgCntx message, GetCardsSC? list)
    {
        // The task's experience may change others before, and those come in a list of their own.
        if (list is not { isAdd: true, cards: [var card, ..] })
            return message.Ok;
        processor.RemoveEvent(E_GET_CHARACTER_LIST_1401);
        JxGetCharacterWindow.Create(card, card.name ?? "", null, null);
        return true;
    }

    private void OnGetTaskAward(GetTaskTotalAwardSC reply)
    {
        DayTaskCount = reply.taskCount;
        JxPopupWindow.ShowText("TASK_TIP_01");
        Messenger.Broadcast(JxMacro.E_DAY_TOTAL_REWARD);
    }

    private void OnGetAchAward(GetAchTotalAwardSC reply)
    {
        (AchCount, AchIndex) = (reply.achCount, reply.achIndex);
        ResetView();
        JxPopupWindow.ShowText("TASK_TIP_02");
        Messenger.Broadcast(JxMacro.CST_UODATE_ACH_REWARD_INFO);
    }

    private static void OnGetRewardAward(CompleteOptionalTaskSC _) => JxLockScreenWindow.Hide();

    private void OnRequireTask(AcquireTaskCS _)
    {
        var accepted = m_acquireCallback;
        m_acquireCallback = null;
        accepted?.Invoke();
    }

    private static void OnCommitPetTask(CatchTaskSubmitCardSC reply) =>
        reply.cardIds.ForEach(JxCharacterDataMgr.SharedInstance.RemovePbCard);

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ClearDatas();
}
