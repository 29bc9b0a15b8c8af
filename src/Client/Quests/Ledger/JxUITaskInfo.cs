namespace Fernreach.Client.Quests.Ledger;

/// <summary>The chosen task of the tabbed task screen, with the buttons that act on it.</summary>
public sealed class JxUITaskInfo : LedgerControl
{
    private const float RewardScale = 0.85f;
    private const string Top = "AttrPanel/Anchor-Top";
    private const string Buttons = "AttrPanel/Anchor-Bottom/Btns";

    private readonly BusListeners _listeners = new();
    private JxUICharacterBaseSlot? m_CardSlot;
    private TaskData m_data = null!;
    private JxTaskModel m_model = null!;

    public JxUITaskInfo(SceneObject root)
        : base(root)
    {
        At($"{Buttons}/SellButton").OnClick(OnClickGoTo);
        At($"{Buttons}/GetUpButton").OnClick(() => TaskActions.RenounceBounty(m_model));
        At($"{Buttons}/QuickButton").OnClick(() => TaskActions.QuickFinishBounty(m_model));
        At($"{Buttons}/CatchButton").OnClick(OnClickCatch);
        _listeners.Add<TaskData?>(JxMacro.E_ONCLICK_TASKLIST_ITEM, F_ShowTask);
    }

    public long ShownId => m_data?.id ?? 0;

    private bool IsComplete => JxTaskItem.CheckTaskComponent(m_data, isCheck: true);

    public void F_Clear() => _listeners.Clear();

    public void F_ShowTask(TaskData? task)
    {
        var model =
            task is { Kind: TaskKind.TASK_TYPE_DAY } && !Tasks.CheckTaskIsOpen(task) ? null : JxTaskModel.Of(task);
        At("AttrPanel").SetActive(model != null);
        if (model == null)
            return;
        (m_data, m_model) = (task!, model);
        At<Label>($"{Top}/Title").Text = model.questName;
        At<Label>($"{Top}/DescLabel").Text = TaskDisplay.Target(m_data, model);
        At<Label>($"{Top}/Story").Text = model.questDescription;
        At<Grid>("AttrPanel/Anchor-Center/DescPanel/DragPanel/Grid").ShowDrop(model.questDrop, RewardScale);
        SetBtn();
        SetState();
    }

    private void SetBtn()
    {
        var isRunning = m_data.State == TaskState.TASK_STATE_RUN;
        var (key, sprite) = (m_data.State, m_data.Kind) switch
        {
            (TaskState.TASK_STATE_RUN, _) when m_data.IsReached => ("TASK_GO_REWARD", "btn_bg_yellow4"),
            (TaskState.TASK_STATE_RUN, TaskKind.TASK_TYPE_CATCH) => ("TASK_CATCH_BUTTON_TIPS02", "NG_BottomBlue"),
            (TaskState.TASK_STATE_RUN, _) => ("ACTIVITY_TITLE_456", "NG_BottomBlue"),
            (TaskState.TASK_STATE_COMPLETE, _) => ("JxDRAGONCORRIDOR_TITLE_29", "NG_BottomGrey"),
            (TaskState.TASK_STATE_LOCK, _) => ("JxDRAGONCORRIDOR_TITLE_45", "NG_BottomGrey"),
            (_, TaskKind.TASK_TYPE_REWARD) => ("NG_Task_Title_1", "NG_BottomBlue"),
            _ => ("TASK_GO", "NG_BottomBlue"),
        };
        var main = At<Button>($"{Buttons}/SellButton");
        (main.Text, main.NormalSprite) = (Localization.Get(key), sprite);
        main.Interactable = isRunning || m_data.State == TaskState.TASK_STATE_NOTRECEIVE;
        main.SetActive(m_data.Kind != TaskKind.TASK_TYPE_ACH || m_data.IsReached);
        At($"{Buttons}/GetUpButton").SetActive(isRunning && m_data.Kind == TaskKind.TASK_TYPE_REWARD);
        At($"{Buttons}/QuickButton")
            .SetActive(isRunning && m_data.Kind == TaskKind.TASK_TYPE_REWARD && !m_data.IsReached);
        At($"{Buttons}/CatchButton").SetActive(isRunning && m_data.Kind == TaskKind.TASK_TYPE_CATCH);
        At<Grid>(Buttons).Arrange();
    }

    private void SetState()
    {
        var isCatch = m_data.Kind == TaskKind.TASK_TYPE_CATCH;
        At($"{Top}/Area").SetActive(isCatch);
        At($"{Top}/Title").SetActive(!isCatch);
        if (!isCatch)
            return;
        ShowSpecies(ref m_CardSlot, m_model.conditionArgs, At($"{Top}/Area/Species"));
        At<Label>($"{Top}/Area/areaLab").Text = JxSceneDataMgr
            .SharedInstance.GetCheckPointInfoByGrassId(m_model.conditionArgs2)
            ?.m_areaName
            ?? "";
    }

    /// <summary>Only a running or offered task has a button that can be pressed.</summary>
    private void OnClickGoTo()
    {
        switch (m_data.Kind)
        {
            case TaskKind.TASK_TYPE_DAY or TaskKind.TASK_TYPE_CATCH when IsComplete:
                Tasks.CompleteTask(m_data);
                break;
            case TaskKind.TASK_TYPE_CATCH:
                WindowPopupBase.F_Create<JxUITaskSelectWindow>(new WP_CatchTaskData { m_Data = m_data });
                break;
            case TaskKind.TASK_TYPE_ACH:
                TaskActions.ClaimAchievement(m_data, m_model);
                break;
            case TaskKind.TASK_TYPE_REWARD when m_data.State == TaskState.TASK_STATE_NOTRECEIVE:
                TaskActions.AcceptBounty(m_data, m_model);
                break;
            case TaskKind.TASK_TYPE_REWARD when m_data.IsReached:
                Tasks.CompleteRewardTask();
                break;
            default:
                TaskActions.GoTo(m_data);
                break;
        }
    }

    private void OnClickCatch()
    {
        if (IsComplete)
            JxPopupWindow.ShowText("REWARD_TASK_FINISH");
        else if (Tasks.catchTaskDoneCount >= TaskActions.DailyCatchLimit)
            JxPopupWindow.ShowText("PHY_POWER_GET_COMPLETE");
        else
            TaskActions.GoTo(m_data);
    }
}
