namespace Fernreach.Client.World.Npcs;

// Talking to the player, and what a talk leads to.
public partial class JxNpcControllerBase
{
    /// <summary>The lock that covers the wait for a talk; the talk lifts it.</summary>
    protected const float TalkLockSeconds = 30;

    private const float ShortLockSeconds = 5;
    private const int FreeHealing = 1;

    /// <summary>The conditions about which the NPC has a word to say while the task is under way.</summary>
    // csharpier-ignore
    private static readonly HashSet<string> TalkConditions = TaskConditions.Numbered(
        2, 6, 7, 8, 9, 10, 11, 13, 14, 15, 16, 19, 21, 22, 23, 28, 29,
        34, 35, 36, 38, 39, 40, 42, 43, 44, 46, 47, 51, 55, 56, 57, 58);

    protected TaskData? m_taskData;
    protected JxTaskModel? m_taskModel;

    private BusListeners? _visit;
    private BusListeners? _talk;
    private BusListeners? _choice;
    private BusListeners? _battle;

    /// <summary>The talk leads into a battle, and so is not over when its panel closes.</summary>
    public bool isEnterBattle { get; protected set; }

    public void VisitNpc()
    {
        _visit?.Clear();
        _visit = this.WhileEnabled.AddReplies(LocalNetWorkProc);
        JxSceneDataMgr.SendVisitNpcMessage(GetNpcId());
    }

    public void RecoverCharacter() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_RECOVER_1422, new CardResumeCS { costType = FreeHealing });

    /// <summary>Counts the NPC's battle as settled without fighting it.</summary>
    public virtual void FastSkillNpc() => isEnterBattle = false;

    /// <summary>The lines of a conversation, or of another when the first is not given.</summary>
    protected static List<string> Chat(int chatId, int fallbackId = 0) =>
        JxStoryChatDataMgr.SharedInstance.GetDialogContent(chatId != 0 ? chatId : fallbackId);

    /// <summary>Shows lines and then closes the panel.</summary>
    protected void Say(List<string> lines, Callback? finished = null) =>
        JxTopDialog.ShowDialog(lines, this, finished, true);

    /// <summary>Shows lines and then the panel of the current task.</summary>
    protected void Discuss(int chatId) =>
        JxTopDialog.ShowDialog(Chat(chatId, m_localNpcInfo.m_normalChatId), this, m_taskData, null, false);

    /// <param name="excuse">What the NPC says when the player is in no state to battle.</param>
    protected bool CheckBattleCondition(out List<string> excuse)
    {
        excuse =
            JxPlayer.sharedInstance.GetAp() < m_localNpcInfo.m_apCost ? [Localization.Get("Dialog_ApCondition")]
            : !JxTeamsData.IsPveFormationUsable() ? [JxTeamsData.RemarkOnHealth("Dialog_PetCondition")]
            : [];
        return excuse.Count == 0;
    }

    protected void FacePlayer()
    {
        SwitchState(CharacterState.DIALOG);
        // Whoever was sought out may be spoken to from just outside their talk area.
        BringPlateForward();
        if (MainPlayer is not { } player)
            return;
        player.LookAtTarget(NpcGo);
        LookAtTarget(player.Object);
    }

    protected virtual void OnVisitNpc()
    {
        if (JxSceneDataMgr.CheckAreaTypeIfPetCenter() && GetNpcType() == NpcType.NpcType_Nurse)
            MainPlayer?.HandleCharacterCentre();
        else
            TargetInteraction();
    }

    /// <summary>Chooses what to talk about.</summary>
    protected virtual void FinishCameraRecover()
    {
        var pending = m_taskDataList.FindAll(task =>
            task.State is TaskState.TASK_STATE_RUN or TaskState.TASK_STATE_NOTRECEIVE
        );
        if (pending is [])
            SmallTalk();
        else if (pending is [var only])
            OnHandleTaskFlowsheet(only);
        else
        {
            _choice = this.WhileAlive.Add<TaskData>(JxMacro.CST_CLICK_TASK_DESC_ITEM, OnHandleDescItem);
            JxTopDialog.ShowTaskListDialog(Chat(m_localNpcInfo.m_normalChatId), this, pending, false);
        }
    }

    protected virtual void OnHandleBattle()
    {
        JxLockScreenWindow.Create(ShortLockSeconds);
        AwaitBattleEnd();
        if (!JxBattleManager.OnNpcBattle(m_localNpcInfo))
            OnBattleRefused();
    }

    protected virtual void BattleOver() => EndBattle();

    /// <summary>Ends the talk that was to lead into a battle.</summary>
    protected virtual void OnBattleRefused()
    {
        EndBattle();
        JxLockScreenWindow.Hide();
        JxTopDialog.SharedInstance?.CloseDialogWindow();
    }

    protected virtual void OnHandleDialogFinish(bool isStart)
    {
        if (isStart || isEnterBattle)
            return;
        (m_taskData, m_taskModel) = (null, null);
        SwitchState(_route.m_TargetCruisePoint != null ? CharacterState.CRUISE : CharacterState.IDLE);
        // Whatever else there was to talk about.
        if (GetNpcType() == NpcType.NpcType_Nurse && JxTeamsData.HasPartner)
            RecoverCharacter();
    }

    protected override void DialogStateEnter()
    {
        base.DialogStateEnter();
        ParkAgent();
        _talk = this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, OnHandleDialogFinish);
    }

    protected override void DialogStateExit()
    {
        _talk?.Clear();
        _choice?.Clear();
    }

    protected override void OnChatacterEnable() =>
        this.WhileEnabled.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnClickNpc).AddReplies(NetworkProc);

    /// <summary>Has <see cref="BattleOver"/> called when the battle has closed.</summary>
    protected void AwaitBattleEnd()
    {
        _battle?.Clear();
        _battle = this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, BattleOver);
    }

    private static void HideMainScreen()
    {
        Messenger.Broadcast(JxMacro.E_HIDE_CITY_LAST_CHAT, true);
        Messenger.Broadcast(JxMacro.CST_CITY_HIDE_CAMERA, true);
    }

    private void EndBattle()
    {
        _battle?.Clear();
        isEnterBattle = false;
    }

    private void OnClickNpc(SceneObject? touched)
    {
        if (touched == NpcGo && !CheckState(CharacterState.DIALOG))
            VisitNpc();
    }

    private void LocalNetWorkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_VisitNPCCS_2010)
            return;
        _visit?.Clear();
        if (!msg.Accept())
            JxLockScreenWindow.Hide();
        else if (Attention.BattleIsOpen)
            Attention.AfterBattle(ReceiveLater);
        else
            OnVisitNpc();
    }

    /// <summary>The map may have changed since, and the NPC be gone.</summary>
    private void ReceiveLater()
    {
        if (IsActiveAndEnabled)
            OnVisitNpc();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // The task store and the battle manager show the refusals.
        if (msg.msgType == ProtocolId.E_COMPLETE_TASK_8002 && msg.Ok && m_taskModel != null)
            AfterTaskDialog(m_taskModel);
        else if (msg.msgType == ProtocolId.E_START_BATTLE_1202 && !msg.Ok && isEnterBattle)
            OnBattleRefused();
    }

    private void TargetInteraction()
    {
        if (CheckState(CharacterState.DIALOG))
            return;
        JxLockScreenWindow.Create(TalkLockSeconds);
        FacePlayer();
        // Before the talk, because one without lines ends at once and brings the main screen back.
        HideMainScreen();
        FinishCameraRecover();
    }

    private void SmallTalk() =>
        Say(
            GetNpcType() == NpcType.NpcType_Nurse && !JxTeamsData.HasPartner
                ? [Localization.Get("ROSTER_NO_CREATURE")]
                : Chat(m_localNpcInfo.m_normalChatId),
            OnDialogFinish
        );

    private void OnHandleDescItem(TaskData task)
    {
        _choice?.Clear();
        OnHandleTaskFlowsheet(task);
    }

    private void OnHandleTaskFlowsheet(TaskData task)
    {
        (m_taskData, m_taskModel) = (task, JxTaskModel.Of(task));
        if (m_taskModel is not { } model)
            SmallTalk();
        else if (task.State == TaskState.TASK_STATE_NOTRECEIVE)
            Discuss(model.questDialogBegin);
        else if (JxTaskItem.CheckTaskComponent(task, isCheck: true))
            Discuss(model.questDialogBefore);
        else if (model.IsBattle)
            Challenge(model);
        // A nurse who waits for news still heals, or a lost battle could not be fought again.
        else if (TalkConditions.Contains(model.conditionType) && GetNpcType() != NpcType.NpcType_Nurse)
            Discuss(model.questDialogMiddle);
        else if (model.conditionType == TaskConditions.ChooseStarter)
            Say(Chat(m_localNpcInfo.m_normalChatId), DoPlayerSelectPet);
        else
            SmallTalk();
    }

    private void Challenge(JxTaskModel model)
    {
        isEnterBattle = JxTeamsData.IsPveFormationUsable();
        if (isEnterBattle)
            Say(Chat(model.questDialogMiddle, m_localNpcInfo.m_battleChatId), OnHandleBattle);
        else
            Say([JxTeamsData.RemarkOnHealth("RECOVER_PET_TIPS")]);
    }

    /// <summary>Somebody who has just offered something says from which level on, or does it.</summary>
    private void OnDialogFinish()
    {
        if (GetFuncType() == 0)
            return;
        if (JxUIDataMgr.Instance.GetActivityOpenLv(GetFuncType()))
            JxUIDataMgr.Instance.OpenUI((OpenUIStyle)GetFuncType());
        else if (Destinations.Find((GameSystem)GetFuncType()) is { } offer)
            JxPopupWindow.ShowText("FUNCTION_OPEN", offer.Name, offer.Level);
    }

    private void DoPlayerSelectPet()
    {
        JxLockScreenWindow.Create(ShortLockSeconds);
        StartRoutine(OpenStarterChoice);
    }

    private IEnumerator OpenStarterChoice()
    {
        var curtain = ScreenTransition.Close();
        yield return Wait.Seconds(1.1f);
        JxLockScreenWindow.Hide();
        JxPetSelectWindow.Create();
        curtain?.Destroy(0.1f);
    }

    /// <summary>Without parting words the panel closes at once.</summary>
    private void AfterTaskDialog(JxTaskModel model)
    {
        (m_taskData, m_taskModel) = (null, null);
        Say(Chat(model.questDialogAfter));
    }
}
