/*
 * SetData takes the grades and the kind of ladder from its input, adds a daily and a monthly row
 * for each grade, and then shows the player's own standing. That standing is looked up by the kind
 * of ladder and passed through SetInfo to SetGradingRewardInfo, which finds the grade in
 * dataInfoList. SetData must therefore run before the other public methods can show a grade's name
 * and reward.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>
/// Decides whose standing StandingOn returns. The rows come from m_dataInfoList alone, so the
/// caller must pass a list and a type that belong together.
/// </summary>
public enum PvpRewardType
{
    RealPvp,
    FairPvp,
    StandardPvp,
}

/// <summary>The inputs of <see cref="JxPvpRewardWindow"/>.</summary>
public sealed class WP_PvpRewardData : WindowPopupModeBase
{
    public List<JxLocalRealPvpDataInfo> m_dataInfoList = [];
    public PvpRewardType m_rewardType;

    public override string v_PrefabPath => "JxPvpRewardView";
}

/// <summary>What each grade of a ladder earns by the day and by the month, beside the player's own.</summary>
public sealed class JxPvpRewardWindow : WindowPopupBase
{
    [Bound]
    private SceneObject m_rewardItem = null!;

    [Bound]
    private Label m_myScore = null!,
        m_myRank = null!,
        m_gradingLabel = null!;

    [Bound]
    private Sprite m_gradingIcon = null!;

    [Bound]
    private Grid m_dayGrid = null!,
        m_monthGrid = null!,
        m_myRewardGrid = null!;

    private List<JxLocalRealPvpDataInfo> dataInfoList = [];
    private PvpRewardType m_rewardType;

    public override void SetData(WindowPopupModeBase data)
    {
        var ladder = (WP_PvpRewardData)data;
        (dataInfoList, m_rewardType) = (ladder.m_dataInfoList, ladder.m_rewardType);
        foreach (var grade in dataInfoList.Select(LadderGrade.Of))
        {
            // Both grids clone the same template; only the drop handed over makes a row daily or
            // monthly.
            new GradingAwardItem(m_dayGrid.AddRow(m_rewardItem, $"Day{grade.Level}")).SetItemInfo(
                grade,
                grade.DailyDrop
            );
            new GradingAwardItem(m_monthGrid.AddRow(m_rewardItem, $"Month{grade.Level}")).SetItemInfo(
                grade,
                grade.MonthlyDrop
            );
        }
        m_dayGrid.Arrange();
        m_monthGrid.Arrange();
        UpdatePlayerSelfDataInfos();
    }

    public void UpdatePlayerSelfDataInfos()
    {
        // Without a standing on this ladder, the player's score, rank, badge and reward are left
        // untouched.
        if (JxRealPvpDataMgr.SharedInstance.StandingOn(m_rewardType) is { } own)
            SetInfo(own.score, own.ranking, own.level);
    }

    public void SetInfo(int score, int rank, int level)
    {
        m_myScore.Text = Localization.Format("YOUR_SCORE", score);
        m_myRank.Text = Localization.Format("YOUR_RANK", PvpViews.PlaceText(rank));
        SetGradingRewardInfo(level);
    }

    public void SetGradingRewardInfo(int level)
    {
        m_gradingIcon.SpriteName = PvpViews.BadgeOf(level);
        // For a level that is not in the list only the badge changes; the name and the reward stay
        // as they were.
        if (dataInfoList.Find(row => row.m_lv == level) is not { } grade)
            return;
        m_gradingLabel.Text = grade.m_name;
        // The player's own reward is the daily one; the monthly drop appears only in the month
        // grid.
        m_myRewardGrid.ShowDrop(grade.m_dailyDropId);
    }
}
