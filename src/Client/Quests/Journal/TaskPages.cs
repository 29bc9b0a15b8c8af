/*
 * Supplies the pages of the task window with their tasks and with what they draw around the cards.
 * The base page calls Listed to bind the cards and then has UpdateInfo drawn from the stores, so
 * UpdateInfo can rely on bound cards. CumulativeTaskPage adds the bar, gift and claim button that
 * the daily and achievement pages share, and leaves them to name the reward and the claim. The
 * bounty page adds its counts and the price of a refresh.
 */
namespace Fernreach.Client.Quests.Journal;

/// <summary>The main task and the accepted side tasks.</summary>
public sealed class JxTaskWindow_CurrentPanel : JxTaskWindowPanelBase
{
    private const int LeastCards = 3;

    protected override IEnumerable<TaskData?> Listed()
    {
        // A new list, so that inserting the main task leaves the controller's own list alone.
        List<TaskData?> tasks = [.. Tasks.GetReceivedTask()];
        if (Tasks.GetMainTask() is { } main)
            tasks.Insert(0, main);
        // Fills the page up to three cards with nulls, which become empty places. One main and one
        // side task give 3 - 2 = 1 null; with four tasks Max turns -1 into 0, as an array can't
        // have a negative length.
        return tasks.Concat(new TaskData?[Math.Max(0, LeastCards - tasks.Count)]);
    }

    protected override void UpdateInfo()
    {
        foreach (var card in CommonCards)
        {
            // Empty places are among these cards too; SetIcon hides the icon there and SetBtnLabel
            // returns early.
            card.SetIcon(true);
            card.SetBtnLabel(Localization.Get("TASK_LABEL_1"));
        }
    }
}

/// <summary>The side tasks that wait to be accepted.</summary>
public sealed class JxTaskWindow_ConnectedPanel : JxTaskWindowPanelBase
{
    protected override IEnumerable<TaskData?> Listed() => Tasks.GetNotReceivedTask();

    protected override void UpdateInfo()
    {
        foreach (var card in CommonCards)
            card.SetBtnLabel(Localization.Get("TASK_REWARD_RECEIVE"));
    }
}

/// <summary>A page with a cumulative reward below its cards.</summary>
public abstract class CumulativeTaskPage : JxTaskWindowPanelBase
{
    private const float RewardScale = 0.8f;

    [Bound]
    private Label DailyCountLabel = null!;

    [Bound]
    private Slider _bar = null!;

    [Bound]
    private Grid RewardGrid = null!;

    [Bound]
    private Button GetRewardBtn = null!;

    [Bound]
    private SceneObject RedPoint = null!;

    /// <summary>The gift that was drawn last, by its drop.</summary>
    private int? _offered;

    protected abstract CumulativeReward Reward { get; }

    protected abstract void OnHandleGetReawrd();

    protected override void OnCreate() => GetRewardBtn.OnClick(OnHandleGetReawrd);

    protected override void UpdateInfo()
    {
        // Read once, so that the count, the bar, the gift and the button are drawn from one and
        // the same reward.
        var reward = Reward;
        (DailyCountLabel.Text, _bar.Value) = (reward.CountText, reward.Fraction);
        RewardGrid.ShowDrop(reward.DropId, RewardScale);
        // CanClaim is asked first. Otherwise a Total of 0 means that nothing is left to earn, and
        // any other total that the goal isn't reached yet.
        GetRewardBtn.ShowClaim(
            reward.CanClaim,
            reward.CanClaim ? "TXT_GET_AWARD"
                : reward.Total == 0 ? "JxDRAGONCORRIDOR_TITLE_29"
                : "TASK_UNENABLE"
        );
        RedPoint.SetActive(reward.CanClaim);
        // The next gift comes under the same button.
        if (_offered != null && _offered != reward.DropId)
            GetRewardBtn.Require<HitBox>().Rest();
        // Stored only after the comparison above, which needs the earlier gift. The first draw
        // finds null and so doesn't rest the button.
        _offered = reward.DropId;
    }
}

/// <summary>The day's tasks.</summary>
public sealed class JxTaskWindow_DailyPanel : CumulativeTaskPage
{
    protected override CumulativeReward Reward => CumulativeReward.Daily;

    protected override IEnumerable<TaskData?> Listed() => Tasks.GetDayTaskList();

    protected override void OnHandleGetReawrd() => Tasks.GetTaskAward();

    protected override void UpdateInfo()
    {
        base.UpdateInfo();
        foreach (var card in CommonCards)
            card.SetBtnLabel(Localization.Get("TASK_LABEL_1"));
    }
}

/// <summary>The achievements.</summary>
public sealed class JxTaskWindow_AchTaskPanel : CumulativeTaskPage
{
    protected override CumulativeReward Reward => CumulativeReward.Achievement;

    protected override string GetResName() => "AchTaskItem";

    protected override IEnumerable<TaskData?> Listed() => Tasks.GetTaskDataByType(TaskKind.TASK_TYPE_ACH);

    protected override void OnHandleGetReawrd() => Tasks.GetAchAward();
}

/// <summary>The bounties on offer, and the price of new ones.</summary>
public sealed class JxTaskWindow_RewardTaskPanel : JxTaskWindowPanelBase
{
    [Bound]
    private Label TaskCountLabel = null!;

    [Bound]
    private Label RefirshCostLabel = null!;

    [Bound]
    private Label FreeTimeLabel = null!;

    [Bound]
    private SceneObject FreeGo = null!;

    [Bound]
    private SceneObject CostGo = null!;

    protected override string GetResName() => "RewardTaskItem";

    protected override IEnumerable<TaskData?> Listed() => Tasks.GetRewardTasList();

    protected override void UpdateInfo()
    {
        var (free, price) = (TaskActions.FreeRefreshesLeft, TaskActions.RefirshCost);
        TaskCountLabel.Text = Localization.Format(
            "COUNT_TIPS",
            Tasks.rewardTaskDoneCount,
            JxTaskDataMgr.SharedInstance.GetRewardFinishCount()
        );
        FreeTimeLabel.Text = Localization.Format("COUNT_TIPS", free, JxVipLocalDataMgr.GetInstance().GetFreeCount());
        RefirshCostLabel.Text = $"{price}";
        // The two are never on together. With 2 free refreshes only FreeGo shows; with 0 free and
        // a price of 50 only CostGo does; with 0 free and a negative price both stay off.
        FreeGo.SetActive(free > 0);
        CostGo.SetActive(free <= 0 && price >= 0);
    }

    private void OnRefirshTask() => TaskActions.RefreshBounties();
}
