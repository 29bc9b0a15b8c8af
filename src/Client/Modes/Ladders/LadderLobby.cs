/*
 * Runs the common part of a ladder lobby, with the team, grades, times and rules supplied by the
 * subclass. Open creates the window and calls Show, which fills the player's side from stored
 * data; OnCreate subscribes and requests the standing, and NetworkProc refreshes the display when
 * it arrives. Standings are read from Season under the ladder given to the constructor, and may be
 * null until a reply has been stored. A match starts in DoStartMatchEvent, and the MatchFlow
 * events hide and restore the start button.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>What the lobbies of the three ladders share: the player's side, the opening times and the way into a match.</summary>
public abstract class LadderLobby(LadderMatch matchType, PvpRewardType ladder, ProtocolId standingId) : JxUIWindow
{
    [Bound]
    protected MatchFlow m_flow = null!;

    [Bound]
    protected LobbySide m_selfSide = null!;

    [Bound]
    private SceneObject m_startMatchBtn = null!;

    [Bound]
    private Grid m_RewardGrid = null!;

    [Bound]
    private Label m_challengeLeftLabel = null!,
        m_TimeInfo = null!,
        m_TimeInfo1 = null!;

    /// <summary>
    /// Lets the notice about opening hours appear at most once. The first successful standing reply
    /// clears it, and so does the first time the window is disabled.
    /// </summary>
    private bool m_isFirstEnter = true;

    protected static JxRealPvpDataMgr Season => JxRealPvpDataMgr.SharedInstance;
    protected static JxTeamsData Teams => JxTeamsData.SharedInstance;

    protected abstract JxTeamsData.TeamInfo Team { get; }
    protected abstract List<JxLocalRealPvpDataInfo> Grades { get; }
    protected abstract IReadOnlyList<string> OpeningTimes { get; }
    protected abstract string RulesKey { get; }

    public void Show(List<Card>? ourCardList)
    {
        m_selfSide.ShowHero(JxPlayer.sharedInstance.GetName(), JxPlayer.sharedInstance.m_avatarName);
        UpdateSlotsList(ourCardList ?? Team.GetCardList());
        UpdatePlayerSelfDataInfos();
    }

    public void DoStartMatchEvent()
    {
        // Without a standing the number of challenges left is unknown, so the press does nothing.
        if (Season.StandingOn(ladder) is not { } standing)
            return;
        if (standing.remainingChallengeTimes < 1)
            JxPopupWindow.ShowText("PLUNDER_NUM_NOT_ENOUGH");
        else
            m_flow.Search((int)matchType, Team.GetCardList());
    }

    public void CloseWindow()
    {
        // Otherwise an opponent would wait for a player who is no longer there.
        if (m_flow.IsSearching)
            m_flow.DoCancelMatchEvent();
        CloseThisWindow();
    }

    public void RuleListen() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_6"), Localization.Get(RulesKey));

    public void OnClickGradingAwardPanel() =>
        WindowPopupBase.F_Create<JxPvpRewardWindow>(
            new WP_PvpRewardData { m_dataInfoList = Grades, m_rewardType = ladder }
        );

    protected static SceneObject? Open(JxWindowID id, string template, List<Card>? ourCardList)
    {
        // A null window passes through the cast and both calls below, and the caller gets null. A
        // window of another type would make the cast throw.
        var lobby = (LadderLobby?)JxUIWindowMgr.CreateWindow(id, template);
        lobby?.Show(ourCardList);
        return lobby?.Object;
    }

    /// <summary>
    /// A level missing from the grades gives an empty name instead of an error.
    /// </summary>
    protected string NameOf(int level) => Grades.Find(row => row.m_lv == level)?.m_name ?? "";

    protected virtual void UpdateSlotsList(List<Card> team) => m_selfSide.ShowTeam(team);

    protected override void OnCreate()
    {
        // Subscribed before the request at the end, so the reply is heard. The broadcast goes
        // through the virtual method, which lets a subclass change the cards before they are
        // shown.
        this.WhileAlive.AddReplies(NetworkProc)
            .Add(JxMacro.CST_UPDATE_TEAM_FORMATION, () => UpdateSlotsList(Team.GetCardList()));
        // Both handlers are added, not assigned, so that subclasses can put their own beside them.
        m_flow.Matched += _ => m_startMatchBtn.SetActive(false);
        m_flow.Ended += () => m_startMatchBtn.SetActive(true);
        GetTimeInfo();
        HttpMgr.HttpCmdWaitingRequest(standingId);
    }

    protected override void OnDisable() => m_isFirstEnter = false;

    protected virtual void NetworkProc(RspMsgCntx msg)
    {
        // Each lobby reacts to the standing of its own ladder only, and a failed reply keeps the
        // old values and the first-entry flag.
        if (msg.msgType != standingId || !msg.Ok)
            return;
        UpdatePlayerSelfDataInfos();
        // The pattern also requires a standing to exist, so a null one shows no notice.
        if (m_isFirstEnter && Season.StandingOn(ladder) is { isSettlementTime: false })
            JxQueryWindow.Tell("ACTIVE_OUT_OF_HOURS", Localization.Get("PVP_OUT_OF_HOURS"));
        m_isFirstEnter = false;
    }

    private void UpdatePlayerSelfDataInfos()
    {
        // Called from Show as well, possibly before any standing is stored; the labels then stay
        // as they are until the reply comes.
        if (Season.StandingOn(ladder) is not { } standing)
            return;
        m_selfSide.ShowStanding(standing.score, standing.ranking, standing.level, NameOf(standing.level));
        SetGradingRewardInfo(standing.level);
        m_challengeLeftLabel.Text = $"{Localization.Get("ACTIVITY_TITLE_146")} {standing.remainingChallengeTimes}";
    }

    /// <summary>
    /// An unknown level gives drop id 0 in place of a missing row.
    /// </summary>
    private void SetGradingRewardInfo(int level) =>
        m_RewardGrid.ShowDrop(Grades.Find(row => row.m_lv == level)?.m_dailyDropId ?? 0);

    /// <summary>
    /// There are two labels for any number of times: a single time leaves the second label empty,
    /// and a third is not shown.
    /// </summary>
    private void GetTimeInfo() =>
        (m_TimeInfo.Text, m_TimeInfo1.Text) = (
            OpeningTimes.ElementAtOrDefault(0) ?? "",
            OpeningTimes.ElementAtOrDefault(1) ?? ""
        );
}
