/*
 * Draws the task cards for common tasks, bounties and achievements on top of JxTaskItemBase. Each
 * ResetView lets the base fill in name, target and reward, then picks its own buttons and pictures
 * from the task's state and table row. A common card can also be an empty place, and its page sets
 * its icon and button text after binding, through SetIcon and SetBtnLabel. Clicks end in
 * TaskActions or the task controller, and the cards change no task themselves.
 */
namespace Fernreach.Client.Quests.Journal;

/// <summary>The card of a main, side or daily task, or an empty place for one.</summary>
public sealed class JxCommonTaskItem : JxTaskItemBase
{
    [Bound]
    private SceneObject ContentGo = null!;

    [Bound]
    private SceneObject EmptyGo = null!;

    [Bound]
    private Label TaskDescLabel = null!;

    [Bound]
    private Sprite IconSprite = null!;

    /// <summary>
    /// ContentGo tells whether the current binding has a task, because a card turned into an empty
    /// place still holds the previous one in mTaskData. The null test covers a card that was empty
    /// from the start.
    /// </summary>
    private bool HasTask => ContentGo.IsActive && mTaskData != null;

    public override bool Init(TaskData? data)
    {
        ContentGo.SetActive(data != null);
        EmptyGo.SetActive(data == null);
        // Null skips the base and counts as success, so the page keeps the empty place visible. A
        // task without a table row still gives false and the card is hidden or destroyed.
        return data == null || base.Init(data);
    }

    public void SetIcon(bool isShow) => IconSprite.SetActive(isShow && HasTask);

    /// <param name="btnLabel">What the button says while the task is still to be done.</param>
    public void SetBtnLabel(string btnLabel)
    {
        if (!HasTask)
            return;
        // Only the reward of a task that names nobody is paid here; for any other the button leads to its giver.
        var paysHere = mTaskInfo.completeNpc == 0 && JxTaskController.CheckTaskComponent(mTaskData, isCheck: true);
        // The order decides: a completed task says so first, then a reward that is paid here, then
        // the page's own label. A finished task with completeNpc 12 therefore keeps btnLabel until
        // its state is complete.
        GoBtn.Text =
            mTaskData.State == TaskState.TASK_STATE_COMPLETE ? Localization.Get("TASK_FINISH_TXT")
            : paysHere ? Localization.Get("TXT_GET_AWARD")
            : btnLabel;
        GoBtn.ShowWay(!paysHere && mTaskData.State != TaskState.TASK_STATE_NOTRECEIVE);
    }

    protected override void ResetView()
    {
        base.ResetView();
        TaskDescLabel.Text = mTaskInfo.questDescription;
        IconSprite.SpriteName = $"task_type_{mTaskData.type}";
        SetBtnSprite();
    }

    protected override void OnHandleTask()
    {
        // A locked task gets only a hint and doesn't reach TaskActions.GoTo.
        if (mTaskData.State == TaskState.TASK_STATE_LOCK)
            JxPopupWindow.ShowText("TASK_NEED_TIPS");
        else
            base.OnHandleTask();
    }

    private void SetBtnSprite() => GoBtn.ShowReady(mTaskData.State != TaskState.TASK_STATE_COMPLETE);
}

/// <summary>The card of a bounty.</summary>
public sealed class JxRewardTaskItem : JxTaskItemBase
{
    [Bound]
    private Sprite AcceptBtn = null!;

    [Bound]
    private SceneObject GetRewardBtn = null!;

    [Bound]
    private SceneObject FinshNowBtn = null!;

    [Bound]
    private SceneObject CancelBtn = null!;

    [Bound]
    private SceneObject AlreadyFinishBtn = null!;

    [Bound]
    private Grid StarGrid = null!;

    [Bound]
    private Label _description = null!;

    protected override void ResetView()
    {
        base.ResetView();
        _description.Text = mTaskInfo.questDescription;
        StarGrid.ShowTaskStars(mTaskInfo.questQuality);
        // The state picks the group of buttons: accept for a task not received, the finished mark
        // for a complete or locked one. A running bounty shows either the reward button or, while
        // isDone is false, the three for quick finish, cancel and go.
        var isTaken = mTaskData.State == TaskState.TASK_STATE_RUN;
        var isDone = JxTaskController.CheckTaskComponent(mTaskData, isCheck: true);
        AcceptBtn.SetActive(mTaskData.State == TaskState.TASK_STATE_NOTRECEIVE);
        AcceptBtn.Grey = !JxTaskController.GetInstance().HasBountyLeftToday;
        GetRewardBtn.SetActive(isTaken && isDone);
        FinshNowBtn.IsActive = CancelBtn.IsActive = GoBtn.Object.IsActive = isTaken && !isDone;
        AlreadyFinishBtn.SetActive(mTaskData.State is TaskState.TASK_STATE_COMPLETE or TaskState.TASK_STATE_LOCK);
    }

    private void OnHandleAcceptTask() => TaskActions.AcceptBounty(mTaskData, mTaskInfo);

    private void OnHandleGetReward() => JxTaskController.GetInstance().CompleteRewardTask();

    private void OnHandleQuickTask() => TaskActions.QuickFinishBounty(mTaskInfo);

    private void OnHandleCancleTask() => TaskActions.RenounceBounty(mTaskInfo);
}

/// <summary>The card of an achievement.</summary>
public sealed class JxAchTaskItem : JxTaskItemBase
{
    [Bound]
    private Label AchPointLabel = null!;

    [Bound]
    private SceneObject NotAchBtn = null!;

    [Bound]
    private SceneObject _claimedMark = null!;

    [Bound]
    private Sprite _picture = null!;

    protected override void ResetView()
    {
        base.ResetView();
        _picture.SpriteName = PictureOf(mTaskInfo.conditionType);
        AchPointLabel.Text = TaskDisplay.Points(mTaskInfo);
        var isClaimed = mTaskData.State == TaskState.TASK_STATE_COMPLETE;
        // A reached achievement shows the button until it is claimed, then the mark in its place.
        GoBtn.SetActive(mTaskData.IsReached && !isClaimed);
        NotAchBtn.SetActive(!mTaskData.IsReached);
        _claimedMark.SetActive(isClaimed);
    }

    /// <summary>
    /// Claims the reward in place of the base's walk, so GoBtn leads nowhere on this card.
    /// </summary>
    protected override void OnHandleTask() => TaskActions.ClaimAchievement(mTaskData, mTaskInfo);

    /// <summary>
    /// A condition without an arm gets the trophy, so a new one needs a line here only if it has a
    /// picture of its own.
    /// </summary>
    private static string PictureOf(string condition) =>
        condition switch
        {
            TaskConditions.CatchWild => "icon_orb",
            TaskConditions.DefeatWild => "icon_paw",
            TaskConditions.WinStage => "icon_swords",
            TaskConditions.FindPickUp => "icon_search",
            TaskConditions.HealTeam => "icon_heart",
            TaskConditions.FinishBounty => "icon_target",
            TaskConditions.Evolve => "icon_sparkle",
            TaskConditions.SpeciesOwned => "icon_book",
            TaskConditions.PlayerLevel => "icon_person",
            TaskConditions.CreatureLevel => "icon_upgrade",
            _ => "icon_trophy",
        };
}
