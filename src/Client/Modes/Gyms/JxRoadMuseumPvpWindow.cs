/*
 * Runs a lobby where the player's side stands opposite an opponent found for a hall match. Create
 * opens the window and Show fills it from the given team and standing; later replies and formation
 * broadcasts refresh the player's side. MatchFlow drives the rest: DoStartMatchEvent starts the
 * search, Matched brings in the opponent, and Ended returns the window to its idle state through
 * CloseScene.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>A lobby for hall matches in the layout of the ladders'.</summary>
public sealed class JxRoadMuseumPvpWindow : JxUIWindow
{
    [Bound]
    private MatchFlow m_flow = null!;

    [Bound]
    private LobbySide m_selfDataSet = null!,
        m_opponentDataSet = null!;

    [Bound]
    private Label m_pvpOpenLabel = null!;

    [Bound]
    private SceneObject m_startMatchBtn = null!;

    /// <summary>
    /// Starts as an empty object, so that a reply or a match arriving before Show has values to
    /// read instead of null.
    /// </summary>
    private GetGymInfo m_GymInfo = new();
    private JxLocalRoadMuseum? m_LocalRoadMuseumInfo;

    private static JxTeamsData Teams => JxTeamsData.SharedInstance;

    public static SceneObject? Create(GetGymInfo gyminfo) => Create(Teams.GetRoadMuseumPvpTeamCardList(), gyminfo);

    public static SceneObject? Create(List<Card> ourCardList, GetGymInfo gyminfo)
    {
        var window = JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ROAD_MUSEUM_PVP);
        // CreateWindow may give null; the window is then not filled and the caller receives that
        // null.
        window?.Require<JxRoadMuseumPvpWindow>().Show(ourCardList, gyminfo);
        return window;
    }

    public void Show(List<Card> ourCardList, GetGymInfo gyminfo)
    {
        m_GymInfo = gyminfo;
        // The hall is looked up again on a later Show only while none has been found.
        m_LocalRoadMuseumInfo ??= JxPVPRoadMuseumDataMgr.GetInstance().GetRoadMuseumInfoById(gyminfo.gymId);
        m_pvpOpenLabel.Text = Localization.Format("PVP_TIME", gyminfo.timeRule);
        m_selfDataSet.ShowHero(JxPlayer.sharedInstance.GetName(), JxPlayer.sharedInstance.m_avatarName);
        m_selfDataSet.ShowTeam(ourCardList);
        UpdatePlayerSelfDataInfos();
        // Puts the window into its idle state, with the start button visible and nobody on the
        // other side.
        CloseScene();
    }

    protected override void OnCreate()
    {
        // Listening lasts as long as the window lives, so changes to the team or standing also
        // arrive while it is hidden. The two MatchFlow callbacks are assigned, not added, and so
        // replace any set before.
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<string>(JxMacro.CAST_GOGAME_MUSEUM_FORMATION, UpdateSelfFormation)
            .Add(JxMacro.CST_UPDATE_TEAM_FORMATION, ShowOwnTeam);
        (m_flow.Matched, m_flow.Ended) = (ShowOpponent, CloseScene);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Failed replies are dropped as well, which leaves the last good standing on screen.
        if (msg is not { msgType: ProtocolId.E_GET_ROAD_MUSEUM_INFO_1721, Ok: true })
            return;
        m_GymInfo = msg.Read<GetGymInfo>();
        UpdatePlayerSelfDataInfos();
    }

    private void UpdatePlayerSelfDataInfos() =>
        SetDataInfos(m_selfDataSet, m_GymInfo.score, m_GymInfo.ranking, m_GymInfo.winTimes);

    private void SetDataInfos(LobbySide side, int score, int rank, int winTime)
    {
        // Halls have no grades: the level is passed as 0, and the number of wins takes the place
        // where ladder lobbies put the name of the grade.
        side.ShowStanding(score, rank, 0, Localization.Format("HALLS_WINS", winTime));
        // Both sides get the badge of the hall in m_GymInfo, as the two players meet in the same
        // hall. An unknown hall clears the badge.
        side.ShowBadge(m_LocalRoadMuseumInfo == null ? "" : $"{m_GymInfo.gymId}");
    }

    private void ShowOpponent(PVPGetBattleSC battle)
    {
        // The button goes before the opponent is looked up, so it is hidden even if the battle
        // names none. CloseScene brings it back.
        m_startMatchBtn.SetActive(false);
        if (MatchFlow.OpponentIn(battle) is not { } opponent)
            return;
        m_opponentDataSet.ShowPlayer(opponent, "");
        SetDataInfos(m_opponentDataSet, opponent.score, opponent.ranking, opponent.pvpWinStreak);
    }

    private void CloseScene()
    {
        m_startMatchBtn.SetActive(true);
        m_opponentDataSet.ShowNobody();
    }

    private void DoStartMatchEvent()
    {
        // The team is read at the moment of the press, so a change made since Show counts. An
        // empty team gets a message instead of a search.
        if (Teams.GetRoadMuseumPvpTeamCardList() is { Count: > 0 } team)
            m_flow.SearchInHall(team);
        else
            JxPopupWindow.ShowText("REAL_PVP_NO_FORMATION");
    }

    /// <summary>
    /// The first entry of the hall's m_Element selects the formation. A missing hall, or one with
    /// no entries, falls back to the general hall formation.
    /// </summary>
    private void OpenChangeFormationWindow() =>
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            m_LocalRoadMuseumInfo?.m_Element is [var element, ..]
                ? JxPVPRoadMuseumDataMgr.GetFormationtype(element)
                : Formationtype.FORMATION_PVP_ROAD_MUSEUM
        );

    private void UpdateSelfFormation(string text)
    {
        // Rearrange has to come first, because ShowOwnTeam reads the team again from the same
        // data.
        Teams.Rearrange(Teams.GetRoadMuseumPvpTeamInfo(), FormationText.Members(text));
        ShowOwnTeam();
    }

    private void ShowOwnTeam() => m_selfDataSet.ShowTeam(Teams.GetRoadMuseumPvpTeamCardList());

    private void RuleListen() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(
            Localization.Get("JxLIGHTTEMPLE_TITLE_26"),
            Localization.Get("ROAD_MUSEUM_QUEST")
        );

    private void RewardListen() => JxPVPRewardWindow.Create(m_GymInfo.gymId);

    private void CloseWindow() => CloseThisWindow();
}
