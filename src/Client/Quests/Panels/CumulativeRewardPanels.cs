/*
 * Draws a reward, its lock and its claim button from a CumulativeReward. The two concrete panels
 * build that value in InitView, write their own counters and leave the rest to ResetView; a click
 * goes through OnBtnClick to the task controller. The daily panel also counts down to the server's
 * midnight and asks for a new task list when the day turns.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>A small panel with a cumulative reward, grey and locked until it is earned.</summary>
public abstract class CumulativeRewardPanel : Component
{
    private const int IconSpacing = 95;
    private const float IconScale = 0.8f;

    [Bound]
    private Button m_getAwardBtn = null!;

    [Bound]
    private SceneObject m_awardGrid = null!;

    [Bound]
    private SceneObject m_lockPanel = null!;

    [Bound]
    private SceneObject _redPoint = null!;

    protected abstract void OnBtnClick();

    protected override void OnCreate() => m_getAwardBtn.OnClick(OnBtnClick);

    protected void ResetView(CumulativeReward reward)
    {
        // InitView can run repeatedly, and without this the old icons would stay under the new
        // ones.
        m_awardGrid.DestroyChildren();
        var view = JxCommon.CreateAwardView(reward.DropId, IconSpacing).AttachTo(m_awardGrid);
        view.LocalScale = new Vector3(IconScale);
        // Greying needs no undo, because the view is built anew on each call.
        if (!reward.CanClaim)
            JxCommon.SetAllSpriteGray(view);
        m_lockPanel.SetActive(!reward.CanClaim);
        _redPoint.SetActive(reward.CanClaim);
        JxTaskBtn.setBtnActive(
            m_getAwardBtn.Object,
            reward.CanClaim ? JxTaskBtn.btnState_canGet : JxTaskBtn.btnState_normat
        );
        JxTaskBtn.SetUsable(m_getAwardBtn.Object, reward.CanClaim);
    }
}

/// <summary>The reward for many daily tasks, with the time until the next day's tasks.</summary>
public sealed class JxTaskPanel : CumulativeRewardPanel
{
    [Bound]
    private Label m_tastAwardCount = null!;

    [Bound]
    private Label m_taskTimeText = null!;

    /// <summary>
    /// Seconds left at the previous update. 0 means that there was none yet, which keeps the first
    /// update from looking like a new day.
    /// </summary>
    private int prevTime;

    [Unused]
    public static bool CheckDayCanGet(int taskCount) =>
        new CumulativeReward(taskCount, CumulativeReward.DailyTotal, 0).CanClaim;

    /// <summary>
    /// The count decides whether the reward is earned, while the index only picks which drop is
    /// shown.
    /// </summary>
    public void InitView(int taskCount, int taskIndex)
    {
        var reward = new CumulativeReward(
            taskCount,
            CumulativeReward.DailyTotal,
            JxDailyQuestConfig.GetInstance().DropAt(taskIndex)
        );
        m_tastAwardCount.Text = reward.CountText;
        ResetView(reward);
    }

    protected override void OnBtnClick() => JxTaskController.GetInstance().GetTaskAward();

    protected override void OnUpdate() => RefreshTime();

    private void RefreshTime()
    {
        var now = JxServerTime.getInstance().GetServerDateTime();
        // Measured on the server's clock and cut to whole seconds, so it reaches 0 within the last
        // second of the day.
        var left = (int)(now.Date.AddDays(1) - now).TotalSeconds;
        // Every reply sets the clock, which may put it back a little; only midnight adds hours.
        if (prevTime != 0 && left > prevTime + TimeSpan.SecondsPerHour)
            JxTaskController.GetInstance().SendUpdataTaskList();
        // At least 1, so that a real 0 just before midnight isn't mistaken for the missing first
        // value and the new day is still noticed.
        prevTime = Math.Max(left, 1);
        m_taskTimeText.Text = Countdown.Format(left);
    }
}

/// <summary>The next reward for achievement points.</summary>
public sealed class JxAchPanel : CumulativeRewardPanel
{
    [Bound]
    private Label m_achCountLabel = null!;

    [Bound]
    private Label m_needCountLabel = null!;

    [Unused]
    public static bool CheckAchCanGet(int achCount, int achIndex) =>
        CumulativeReward.OfRung(achCount, achIndex).CanClaim;

    /// <summary>
    /// OfRung supplies count, total and drop together, so the numbers shown and the claim state
    /// come from the same rung.
    /// </summary>
    public void InitView(int achCount, int achIndex)
    {
        var reward = CumulativeReward.OfRung(achCount, achIndex);
        (m_achCountLabel.Text, m_needCountLabel.Text) = ($"{reward.Count}", $"{reward.Total}");
        ResetView(reward);
    }

    protected override void OnBtnClick() => JxTaskController.GetInstance().GetAchAward();
}
