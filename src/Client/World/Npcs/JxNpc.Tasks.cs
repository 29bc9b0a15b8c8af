/*
 * Leads a talk from the click to its end and picks the lines for it. A click puts the NPC into its
 * dialog state and opens a sole task at once, while several wait for a choice that arrives as a
 * message. The current task and its model are set together in OnHandleTaskFlowsheet and cleared
 * together in AfterTaskDialog. A battle listens for its own end, and BattleOver decides between
 * task lines and going home.
 */
namespace Fernreach.Client.World.Npcs;

// The talks, tasks and battles, whose steps the scene that carries the NPC calls.
public partial class JxNpc
{
    private List<TaskData> m_TaskDataList = [];
    private BusListeners? _battle;

    /// <summary>The lines chosen for the current talk, for the scene to show.</summary>
    public List<string> m_CurrentDialog { get; private set; } = [];
    public TaskData? m_CurrentTaskData { get; set; }
    public JxTaskModel? m_CurrentTaskModel { get; set; }

    /// <summary>
    /// Null unless CheckTaskComponent agrees; the var pattern matches anything, so even a null task
    /// is passed on to that check.
    /// </summary>
    private static TaskData? ReadyMainTask =>
        JxTaskController.GetInstance().GetCurrentMainTask() is var task
        && JxTaskItem.CheckTaskComponent(task, isCheck: true)
            ? task
            : null;

    [Unused]
    public void HanldeBlockEvent()
    {
        JxNoticesWindow.GetInstance()?.CloseNitoceWindow();
        m_BlockTrigger?.Enabled = false;
        TargetInteraction();
    }

    [Unused]
    public void OnHandleBattle()
    {
        // A listener left from an earlier battle would make BattleOver run twice.
        _battle?.Clear();
        _battle = this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, BattleOver);
        if (this is JxPlayerNpc opponent && JxChampionLoadMgr.instance is { mChampionTarget: { } target } tower)
            JxBattleManager.OnChampionBattle(opponent.index, tower.cardList, target);
        else
            JxBattleManager.OnNpcBattle(LocalNpcData);
    }

    [Unused]
    public void OnHandleVisitNpc()
    {
        if (ReadyMainTask is { } task)
            JxTaskController.GetInstance().CompleteTask(task);
    }

    [Unused]
    public void OnHandleSubmitPet()
    {
        if (ReadyMainTask is { } task)
            JxTaskSubmitWindow.Create(task.targetId, task.target, task.id);
    }

    [Unused]
    public void CreateRewardPanel()
    {
        JxLockScreenWindow.Hide();
        if (JxItemDataMgr.SharedInstance.GetDropInfo(m_CurrentTaskModel?.questDrop ?? 0) is { } drop)
            JxTaskRewardWindow.Create(drop.m_dropInfoList, AfterTaskDialog);
    }

    [Unused]
    public void PlayerBackToBasePos()
    {
        // Without a row the comparison with null is false, and only the task window opens.
        if (JxPlayer.sharedInstance.GetAp() < LocalNpcData?.m_apCost)
            JxCurrencyController.GetInstance().ShowBuyApWindow();
        JxTaskController.GetInstance().Open(TaskWindowOpenType.DAILT);
    }

    /// <summary>
    /// These are heard only while enabled, unlike the task dispatch, which OnCreate hooks up for
    /// the NPC's whole life.
    /// </summary>
    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnClickNpc)
            .AddReplies(NetworkProc)
            .Add(JxMacro.CST_AFTER_TASK_DIALOG, AfterTaskDialog)
            .Add<TaskData>(JxMacro.CST_CLICK_TASK_DESC_ITEM, OnHandleTaskFlowsheet);

    /// <summary>
    /// A chat id of 0 stands for the row's m_normalChatId.
    /// </summary>
    private void Choose(int chatId) =>
        m_CurrentDialog = JxStoryChatDataMgr.SharedInstance.GetDialogContent(
            chatId != 0 ? chatId : LocalNpcData?.m_normalChatId ?? 0
        );

    private void OnClickNpc(SceneObject? touched)
    {
        if (touched == Object)
            TargetInteraction();
    }

    private void TargetInteraction()
    {
        OnHandleDialog();
        Choose(0);
        // With no task, or with two or more, the normal lines stand until CST_CLICK_TASK_DESC_ITEM
        // brings one.
        if (m_TaskDataList is [var only])
            OnHandleTaskFlowsheet(only);
    }

    private void OnHandleTaskFlowsheet(TaskData task)
    {
        if (JxTaskModel.Of(task) is not { } model)
            return;
        (m_CurrentTaskData, m_CurrentTaskModel) = (task, model);
        var isRunning = task.State != TaskState.TASK_STATE_NOTRECEIVE;
        // A received Visit task with questDialogMiddle 12 shows chat 12; a battle task, or one not
        // yet received, falls back to the normal lines.
        Choose(isRunning && !model.IsBattle ? model.questDialogMiddle : 0);
        if (isRunning && model.conditionType == TaskConditions.Visit)
            JxSceneDataMgr.SendVisitNpcMessage(NpcId);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Without a current task the reply is not about a talk of this NPC.
        if (m_CurrentTaskData == null)
            return;
        if (msg.msgType == ProtocolId.E_VisitNPCCS_2010)
            msg.Accept();
        else if (msg.msgType == ProtocolId.E_COMPLETE_TASK_8002 && msg.Ok)
            AfterTaskDialog();
    }

    private void AfterTaskDialog()
    {
        // Has to be read before the model is cleared below.
        if (m_CurrentTaskModel is { questDialogAfter: 0 })
            Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
        (m_CurrentTaskData, m_CurrentTaskModel) = (null, null);
    }

    private void BattleOver()
    {
        _battle?.Clear();
        // A loss sends the NPC home. A win in a battle task only picks lines, and any other win
        // sends home just an NPC who does not stroll.
        if (!JxBattleDataMgr.SharedInstance.m_battleIsWin)
            BackBasePos();
        else if (m_CurrentTaskModel is { IsBattle: true } model)
            Choose(model.questDialogBefore);
        else
        {
            (this as JxPlayerNpc)?.isCarnet = true;
            if (!_route.Strolls)
                BackBasePos();
        }
    }

    private void OnHandleDisPatchTask(int targetId, TaskData task)
    {
        if (targetId == NpcId)
            JxSceneNpcInfo.Merge(m_TaskDataList, task);
    }
}
