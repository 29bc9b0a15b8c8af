/*
 * Shows one task in detail and turns button clicks into actions on it. F_ShowTask is called with
 * the chosen task, also through the bus event of a clicked list item, and stores the task and its
 * table row in m_data and m_model. SetBtn and SetState then draw from these fields, and the click
 * handlers act on them later, so a click concerns the task that was drawn last. F_Clear ends the
 * bus subscription and has to be called when the panel is given up.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>The chosen task of the tabbed task screen, with the buttons that act on it.</summary>
public sealed class JxUITaskInfo : LedgerControl
{
    private const float RewardScale = 0.85f;
    private const string Top = "AttrPanel/Anchor-Top";
    private const string Buttons = "AttrPanel/Anchor-Bottom/Btns";

    private readonly BusListeners _listeners = new();
    private readonly RewardControl m_RewardControl;
    private JxUICharacterBaseSlot? m_CardSlot;
    private TaskData m_data = null!;
    private JxTaskModel m_model = null!;

    public JxUITaskInfo(SceneObject root)
        : base(root)
    {
        m_RewardControl = new(At("AttrPanel/Anchor-Center/DescPanel/DragPanel"));
        At($"{Buttons}/SellButton").OnClick(OnClickGoTo);
        At($"{Buttons}/GetUpButton").OnClick(OnClickGetUp);
        At($"{Buttons}/QuickButton").OnClick(OnClickQuickFinishBtn);
        At($"{Buttons}/CatchButton").OnClick(OnClickCatch);
        _listeners.Add<TaskData?>(JxMacro.E_ONCLICK_TASKLIST_ITEM, F_ShowTask);
    }

    /// <summary>
    /// m_data is null until a first task with a table row is shown, which gives 0. An emptied panel
    /// still reports the last task, since SetNull leaves the fields alone.
    /// </summary>
    public long ShownId => m_data?.id ?? 0;

    private bool IsComplete => JxTaskItem.CheckTaskComponent(m_data, isCheck: true);

    public void F_Clear() => _listeners.Clear();

    public void F_ShowTask(TaskData? task)
    {
        // A daily task that isn't open yet is handled like one without a table row: both empty the
        // panel.
        var model =
            task is { Kind: TaskKind.TASK_TYPE_DAY } && !Tasks.CheckTaskIsOpen(task) ? null : JxTaskModel.Of(task);
        if (model == null)
        {
            SetNull();
            return;
        }
        // SetNull may have hidden the panel for the previous choice. The fields on the next line
        // have to be set before SetBtn and SetState, which read them.
        At("AttrPanel").SetActive(true);
        (m_data, m_model) = (task!, model);
        At<Label>($"{Top}/Title").Text = model.questName;
        At<Label>($"{Top}/DescLabel").Text = TaskDisplay.Target(m_data, model);
        At<Label>($"{Top}/Story").Text = model.questDescription;
        m_RewardControl.F_SetModel(model.questDrop);
        SetBtn();
        SetState();
    }

    private void SetNull()
    {
        m_RewardControl.ClearGridItem();
        At("AttrPanel").SetActive(false);
    }

    private void SetBtn()
    {
        var isRunning = m_data.State == TaskState.TASK_STATE_RUN;
        // The arms are tried from the top, so a running catch task with its goal reached offers
        // the reward and only an unreached one gets the catch text. The state also comes before
        // the kind: a locked bounty reads as locked, not as one to accept.
        var (key, isWay) = (m_data.State, m_data.Kind) switch
        {
            (TaskState.TASK_STATE_RUN, _) when m_data.IsReached => ("TASK_GO_REWARD", false),
            (TaskState.TASK_STATE_RUN, TaskKind.TASK_TYPE_CATCH) => ("TASK_CATCH_BUTTON_TIPS02", false),
            (TaskState.TASK_STATE_RUN, _) => ("ACTIVITY_TITLE_456", true),
            (TaskState.TASK_STATE_COMPLETE, _) => ("JxDRAGONCORRIDOR_TITLE_29", false),
            (TaskState.TASK_STATE_LOCK, _) => ("JxDRAGONCORRIDOR_TITLE_45", false),
            (_, TaskKind.TASK_TYPE_REWARD) => ("NG_Task_Title_1", false),
            _ => ("TASK_GO", true),
        };
        var main = At<Button>($"{Buttons}/SellButton");
        main.Text = Localization.Get(key);
        // A complete or locked task keeps the button for its text, but it can't be pressed.
        main.Interactable = isRunning || m_data.State == TaskState.TASK_STATE_NOTRECEIVE;
        main.ShowWay(isWay);
        // An achievement has nowhere to go, so its button appears only once the goal is reached.
        main.SetActive(m_data.Kind != TaskKind.TASK_TYPE_ACH || m_data.IsReached);
        // Giving up and quick finish are offered only while a bounty is running and short of its
        // goal. Once it is reached, the main button pays the reward instead.
        var isUnfinishedBounty = isRunning && m_data.Kind == TaskKind.TASK_TYPE_REWARD && !m_data.IsReached;
        At($"{Buttons}/GetUpButton").SetActive(isUnfinishedBounty);
        At($"{Buttons}/QuickButton").SetActive(isUnfinishedBounty);
        At($"{Buttons}/CatchButton").SetActive(isRunning && m_data.Kind == TaskKind.TASK_TYPE_CATCH);
    }

    private void SetState()
    {
        var isCatch = m_data.Kind == TaskKind.TASK_TYPE_CATCH;
        // The area block with the species takes the place of the title for a catch task. Both are
        // set each time because the previous task may have been of another kind.
        At($"{Top}/Area").SetActive(isCatch);
        At($"{Top}/Title").SetActive(!isCatch);
        if (!isCatch)
            return;
        SetCard(m_model.conditionArgs);
        // A grass id without a checkpoint gives an empty name, which also wipes the area of the
        // task shown before.
        At<Label>($"{Top}/Area/areaLab").Text = JxSceneDataMgr
            .SharedInstance.GetCheckPointInfoByGrassId(m_model.conditionArgs2)
            ?.m_areaName
            ?? "";
    }

    private void SetCard(int cardId) => ShowSpecies(ref m_CardSlot, cardId, At($"{Top}/Area/Species"));

    /// <summary>Only a running or offered task has a button that can be pressed.</summary>
    private void OnClickGoTo()
    {
        switch (m_data.Kind)
        {
            // The guard holds for both kinds. An unfinished catch task falls to the next case and
            // opens the selection window, while an unfinished daily task ends in the default and
            // is walked to.
            case TaskKind.TASK_TYPE_DAY or TaskKind.TASK_TYPE_CATCH when IsComplete:
                Tasks.CompleteAllLike(m_data);
                break;
            case TaskKind.TASK_TYPE_CATCH:
                WindowPopupBase.F_Create<JxUITaskSelectWindow>(new WP_CatchTaskData { m_Data = m_data });
                break;
            case TaskKind.TASK_TYPE_ACH:
                OnClickACHReward();
                break;
            case TaskKind.TASK_TYPE_REWARD:
                OnHandleReward();
                break;
            default:
                OnHandleGoTask();
                break;
        }
    }

    private void OnClickACHReward() => TaskActions.ClaimAchievement(m_data, m_model);

    private void OnHandleReward()
    {
        // An offered bounty is accepted first, whatever its progress. After that a reached one is
        // paid, and an unreached one leads to its goal.
        if (m_data.State == TaskState.TASK_STATE_NOTRECEIVE)
            TaskActions.AcceptBounty(m_data, m_model);
        else if (m_data.IsReached)
            Tasks.CompleteRewardTask();
        else
            OnHandleGoTask();
    }

    private void OnHandleGoTask()
    {
        // Whoever is warned clicks again.
        if (HurtTeam.StopsTask(m_data))
            return;
        // A walk closes the screen by itself. For a jump it must go first, since the jump may open it on another page.
        if (!IsComplete && JxTaskController.HasJumpTarget(m_model))
            Tasks.Close();
        TaskActions.GoTo(m_data);
    }

    private void OnClickGetUp() => TaskActions.RenounceBounty(m_model);

    private void OnClickQuickFinishBtn() => TaskActions.QuickFinishBounty(m_model);

    private void OnClickCatch()
    {
        // A finished task is reported before the daily limit is looked at, so a player who has
        // used up the limit still learns that this one is done.
        if (IsComplete)
            JxPopupWindow.ShowText("REWARD_TASK_FINISH");
        else if (Tasks.catchTaskDoneCount >= TaskActions.DailyCatchLimit)
            JxPopupWindow.ShowText("PHY_POWER_GET_COMPLETE");
        else
            OnHandleGoTask();
    }

    private sealed class RewardControl(SceneObject root) : LedgerControl(root)
    {
        public void F_SetModel(int dropId) => At<Grid>("Grid").ShowDrop(dropId, RewardScale);

        /// <summary>
        /// Needed when the panel is emptied, so that the last task's reward doesn't linger in the
        /// grid.
        /// </summary>
        public void ClearGridItem() => At("Grid").DestroyChildren();
    }
}
