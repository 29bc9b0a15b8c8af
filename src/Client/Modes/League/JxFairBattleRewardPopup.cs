/*
 * Shows either the daily tasks or the grades, each row copied from m_rewardItem. SetData, a tap on
 * a tab and the UpdateRewardShowPanel event all lead to UpdatePanel, which rebuilds the open tab
 * from what the manager holds at that moment. Claims are sent by the rows themselves.
 */
namespace Fernreach.Client.Modes.League;

public sealed class WP_AthleticsLeagueRewardPopupData : WindowPopupModeBase
{
    public override string v_PrefabPath => "AthleticsLeague/AthleticsLeagueRewardPopup";
}

/// <summary>The league's daily tasks and grade rewards.</summary>
public sealed class JxFairBattleRewardPopup : WindowPopupBase
{
    [Bound]
    private ScrollView m_scrollView = null!;

    [Bound]
    private Grid m_dailyGrid = null!,
        m_rankGrid = null!;

    [Bound]
    private SceneObject m_rewardItem = null!,
        m_dailyRedPoint = null!,
        m_rankRedPoint = null!;

    /// <summary>
    /// Starts as DailyRewards, the enum's first value, so the popup opens on the tasks.
    /// </summary>
    private TabType m_curType;

    public enum TabType
    {
        DailyRewards,
        RankRewards,
    }

    private static JxFairBattleMgr League => JxFairBattleMgr.GetInstance();

    public override void SetData(WindowPopupModeBase data) => UpdatePanel();

    protected override void OnCreate() =>
        this.WhileAlive.Add<JxFairBattleMgr.FairBattleEventType>(JxMacro.FairBattleEvent, HandelEvent);

    private void HandelEvent(JxFairBattleMgr.FairBattleEventType type)
    {
        if (type == JxFairBattleMgr.FairBattleEventType.UpdateRewardShowPanel)
            UpdatePanel();
    }

    private void OnClickTabBtn(TabType tab)
    {
        m_curType = tab;
        UpdatePanel();
        // Only a tap on a tab scrolls back; a redraw on an event does not reset the position.
        m_scrollView.ResetPosition();
    }

    private void UpdatePanel()
    {
        bool isDaily = m_curType == TabType.DailyRewards;
        (m_dailyGrid.Object.IsActive, m_rankGrid.Object.IsActive) = (isDaily, !isDaily);
        // Both dots are set whichever tab is open, so the other tab can show that something waits
        // there.
        m_dailyRedPoint.SetActive(DotTable.IsLit(Dot.LeagueTasks));
        m_rankRedPoint.SetActive(DotTable.IsLit(Dot.LeagueGrades));
        var grid = isDaily ? m_dailyGrid : m_rankGrid;
        // The old rows must go first, or each update would add another set below them.
        grid.Object.DestroyChildren();
        if (isDaily)
            UpdateDailyReward();
        else
            UpdateRankReward();
        grid.Arrange();
    }

    private void UpdateDailyReward() =>
        League
            .GetDailyRewardsList()
            .ForEach(task => m_dailyGrid.AddCopy<FairBattleTaskRewardItem>(m_rewardItem).F_Init(task));

    private void UpdateRankReward()
    {
        // Ranks run from 1 to the number of grades in the table. A rank that the manager has no
        // entry for passes null and is shown as not reached: with five grades and entries for 1
        // and 2, the rows 3 to 5 get null.
        for (int rank = 1; rank <= League.GetMaxRankNum(); rank++)
            m_rankGrid
                .AddCopy<FairBattleTaskRewardItem>(m_rewardItem)
                .F_Init(rank, League.GetRankRewardList().Find(state => state.k == rank));
    }
}
