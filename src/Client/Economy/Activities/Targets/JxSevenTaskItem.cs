namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>One task of the seven-day goals.</summary>
public sealed class JxSevenTaskItem : Component
{
    private static readonly HashSet<string> WithoutAWay = TaskConditions.Numbered(
        7,
        19,
        20,
        21,
        22,
        23,
        24,
        25,
        59,
        60,
        61,
        65
    );

    [Bound]
    public Label LbName = null!,
        LbProgress = null!;

    /// <summary>Go, claim, and the one that says why neither is offered.</summary>
    [Bound]
    public Button GoBtn = null!,
        LinQuBtn = null!,
        ReadyLinQuBtn = null!;

    [Bound]
    public Grid RewardGrid = null!;

    public TaskData CurData { get; private set; } = new();

    private bool IsClaimed => CurData.State == TaskState.TASK_STATE_COMPLETE;

    public static bool CheckTaskComplete(TaskData? data) => data?.IsReached == true;

    /// <summary>Whether there is nowhere to go for such a task.</summary>
    public static bool CheckIsUnGetType(string conditionType) => WithoutAWay.Contains(conditionType);

    /// <param name="isReNew">Keeps the icons.</param>
    public void Init(TaskData data, bool isReNew)
    {
        CurData = data;
        if (JxTaskModel.Of(data) is not { } model)
            return;
        if (!isReNew)
            RewardGrid.ShowRewards(data.item?.rewardItems ?? []);
        (LbName.Text, LbProgress.Text) = (model.questTarget, $"({data.progress}/{data.target})");
        var shown =
            IsClaimed ? ReadyLinQuBtn
            : CheckTaskComplete(data) ? LinQuBtn
            : CheckIsUnGetType(model.conditionType) ? ReadyLinQuBtn
            : GoBtn;
        foreach (var button in (Button[])[GoBtn, LinQuBtn, ReadyLinQuBtn])
            button.SetActive(button == shown);
        ClaimButton.Dress(
            ReadyLinQuBtn,
            IsClaimed ? ClaimState.Claimed : ClaimState.Unmet,
            IsClaimed ? "HAD_RECEIVED" : "NO_REACH"
        );
    }

    /// <summary>A task that has no place to walk to opens its window, or gives its hint, instead.</summary>
    private void OnGo()
    {
        if (HurtTeam.StopsTask(CurData))
            return;
        if (JxMainPlayerController.SharedInstance?.TaskPathFinding(CurData) == true)
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_SEVEN_TARGET);
    }

    /// <summary>One press takes all that is ready on this day.</summary>
    private void OnClaim()
    {
        var day = JxSevenDayItem.CurSelectItem.OrNull()?.GetCurData.tasks ?? [];
        foreach (long id in day.FindAll(JxSevenTargetWin.IsClaimable).Select(task => task.id).Union([CurData.id]))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_SEVEN_TARGET_GET_REWARD_251103,
                new TargetActivityGetTaskRewardCS { taskId = id }
            );
    }

    private void OnExplain() => JxPopupWindow.ShowText(IsClaimed ? "ACTIVITY_TITLE_14" : "CONDITION_NOT_ARRIVE");
}
