/*
 * Draws the player's league standing from what the league manager holds, and answers the buttons
 * beside it. F_Init asks the server for league data, then fills labels, badge and stars; the red
 * dot is refreshed apart from that. The matching button starts nothing itself: it checks the
 * conditions and announces the wish through JxFairBattleMgr.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>The player's grade and stars, and the league's buttons.</summary>
public sealed class JxFairBattle_LeftPart : Component
{
    [Bound]
    private Label m_openTiemLb = null!,
        m_residueTimeLb = null!,
        m_starNum = null!;

    [Bound]
    private LeagueBadge m_curRanking = null!;

    [Bound]
    private Grid m_startGroup = null!;

    [Bound]
    private SceneObject m_startItem = null!,
        m_rewardRedpoint = null!;

    private static JxFairBattleMgr League => JxFairBattleMgr.GetInstance();

    public void F_Init()
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_FairBattle_253002);
        // Without league data nothing is drawn; with data but no entry for the rank, the opening
        // time and the matches left are still shown.
        if (League.GetFairFightSCData() is not { } info)
            return;
        m_openTiemLb.Text = Localization.Format("AthleticsLeague_Tips4", League.GetOpenTimeDesc());
        m_residueTimeLb.Text = $"{info.matchNum}";
        if (League.GetRankInfo(info.rank) is not { } grade)
            return;
        m_curRanking.Show(info.rank);

        // The top grade has one lit star and a count such as "X12". Below it, m_needStar 5 with 3
        // stars gives Star0 to Star2 lit and Star3 and Star4 dark.
        bool isTop = info.rank == League.GetMaxRankNum();
        m_startGroup.Object.DestroyChildren();
        for (int i = 0; i < (isTop ? 1 : grade.m_needStar); i++)
            m_startGroup.AddRow(m_startItem, $"Star{i}").Child("Show").SetActive(isTop || i < info.stars);
        m_startGroup.Arrange();
        (m_starNum.Object.IsActive, m_starNum.Text) = (isTop, $"X{info.stars}");
    }

    public void F_RefreshRedPoint() => m_rewardRedpoint.SetActive(DotTable.IsLit(Dot.LeaguePrizes));

    private static void OnClickTipsBtn() => JxCommonRulePanel.Show("AthleticsLeague_Tips3");

    private static void OnClickShowRewardBtn() =>
        WindowPopupBase.F_Create<JxFairBattleRewardPopup>(new WP_AthleticsLeagueRewardPopupData());

    private static void OnClickRankingBtn() => JxRankingPanel.Open(RankingPanelEnum.FairBattle);

    private static void OnClickMatchingBtn()
    {
        // The first condition that applies picks the message. The pattern fails for missing data
        // as well as for a closed league, so the later branches can rely on info.
        if (League.GetFairFightSCData() is not { isOpen: true } info)
            JxQueryWindow.Tell("LEAGUE_NAME", Localization.Get("LEAGUE_CLOSED"));
        else if (info.matchNum <= 0)
            JxQueryWindow.Tell("LEAGUE_NAME", Localization.Get("DEP_TREATURE_TIP1"));
        else if (League.GetTeamCardList().Count == 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_320");
        else
            JxFairBattleMgr.Announce(JxFairBattleMgr.FairBattleEventType.StarMatching);
    }
}
