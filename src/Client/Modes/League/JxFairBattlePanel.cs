/*
 * Starts a visit when it is created and ends it when it is destroyed. It opens the manager, asks
 * for the league's info, and passes the manager's events on to its parts. The info reply raises
 * InitMainPanel, which fills all three parts; narrower events redraw only the part concerned, and
 * StarMatching starts the search with the current team.
 */
using static Fernreach.Client.Modes.League.JxFairBattleMgr;

namespace Fernreach.Client.Modes.League;

/// <summary>The league's screen. A visit to the league lasts as long as it does.</summary>
public sealed class JxFairBattlePanel : JxUIWindow
{
    [Bound]
    private JxFairBattle_LeftPart m_leftPart = null!;

    [Bound]
    private JxFairBattle_RightPart m_rightPart = null!;

    [Bound]
    private JxFairBattle_TeamPart m_teamPart = null!;

    [Bound]
    private JxFairBattle_GradeUpgrade m_gradeUpgrade = null!;

    [Bound]
    private MatchFlow m_flow = null!;

    public void CloseWindow() => CloseThisWindow();

    protected override void OnCreate()
    {
        m_flow.ShowsVersus = false;
        m_flow.Launch = battle =>
            JxInstanceItem.GoBattle(
                battle,
                isPrivatePvp: false,
                isFairBattle: true,
                Localization.Get("LEAGUE_STAR_WON")
            );
        // The manager and this window both listen before the request goes out, so that the reply
        // finds them ready.
        JxFairBattleMgr.GetInstance().Init();
        this.WhileAlive.Add<FairBattleEventType>(JxMacro.FairBattleEvent, HandelEvent)
            .Add<int, int>(JxMacro.E_FairBattleRankChange, ShowRankChange);
        HttpMgr.HttpCmdRequest(ProtocolId.E_FairBattle_253001, needNetWait: true);
    }

    protected override void OnDestroy()
    {
        // A search that is still running is cancelled, as this screen, which would launch its
        // battle, is going away.
        if (m_flow.IsSearching)
            HttpMgr.HttpCmdRequest(ProtocolId.E_REAL_PVP_CANCEL_MATCH_1903);
        JxFairBattleMgr.GetInstance().Close();
    }

    private void HandelEvent(FairBattleEventType type)
    {
        switch (type)
        {
            // Comes with each accepted info reply, not just the first, so the parts must cope with
            // being filled again.
            case FairBattleEventType.InitMainPanel:
                m_leftPart.F_Init();
                m_rightPart.F_CreateCardList();
                m_teamPart.F_Init();
                break;
            case FairBattleEventType.UpdateRightPanel:
                m_rightPart.F_CreateCardList();
                break;
            case FairBattleEventType.UpdateTeam:
                m_teamPart.F_CreateTeamCardList(0);
                break;
            case FairBattleEventType.UpdateRewardShowPanel:
                m_leftPart.F_RefreshRedPoint();
                break;
            case FairBattleEventType.StarMatching:
                // The cards go in order of their places, without the empty ones.
                m_flow.Search((int)LadderMatch.Fair, JxFairBattleMgr.GetInstance().GetTeamCardListFormCard());
                break;
        }
    }

    private void ShowRankChange(int lastRank, int curRank) => m_gradeUpgrade.F_SetData(lastRank, curRank);
}
