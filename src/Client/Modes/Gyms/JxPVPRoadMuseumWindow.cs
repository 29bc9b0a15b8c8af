/*
 * Keeps the halls window in step with the server while it is enabled. OnEnable subscribes, asks
 * for the player's standing and shows what is already cached; LocalNetworkProc then passes each
 * successful reply to the method that displays it. InitInfo is the centre: it stores the standing
 * in m_Gyminfo, picks the hall to show, restarts the clock and starts or stops the repeated
 * ranking request. The clock, the own hall and the checks before a match all read m_Gyminfo, so it
 * has to be replaced before they run.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Gyms;

/// <summary>The element halls: who leads in each, the player's own standing and team, and the way into a match.</summary>
public sealed partial class JxPVPRoadMuseumWindow : JxUIWindow
{
    private const int CST_COUNT_DOWN_VAL = 3600;
    /// <summary>
    /// A remainingTime of -1 means the contest has ended, 0 that it is running, and a positive
    /// value is the number of seconds until it opens.
    /// </summary>
    private const int ContestOver = -1;
    private const int ShortestRefresh = 3,
        UsualRefresh = 10;

    private static JxPVPRoadMuseumWindow? mInstance;

    [Bound]
    private MatchFlow m_flow = null!;

    [Bound]
    private Label m_ownHallLabel = null!,
        m_scoreLabel = null!,
        m_rankLabel = null!,
        m_titleLabel = null!,
        m_clockLabel = null!;

    [Bound]
    private Sprite m_badge = null!;

    /// <summary>
    /// Null until the first standing arrives. StartCountDown lowers remainingTime in this same
    /// object, so the value changes between replies.
    /// </summary>
    private GetGymInfo? m_Gyminfo;
    private bool m_IsOpen,
        _isRefreshing;

    private static JxPVPRoadMuseumDataMgr Halls => JxPVPRoadMuseumDataMgr.GetInstance();

    /// <summary>
    /// Looked up afresh at each read, so it follows m_Gyminfo at once. Null means that the player
    /// has no hall, and callers have to handle that.
    /// </summary>
    private JxLocalRoadMuseum? OwnHall => Halls.GetRoadMuseumInfoById(m_Gyminfo?.gymId ?? 0);

    [Unused]
    public static JxPVPRoadMuseumWindow? GetSingleton() => mInstance.OrNull();

    public static void Create()
    {
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            JxUIWindowMgr
                .CreateWindow(JxWindowID.E_WINDOW_ID_PVP_ROAD_MUSEUM_WINDOW)
                ?.Require<JxPVPRoadMuseumWindow>()
                .Show();
    }

    protected override void OnCreate()
    {
        mInstance = this;
        // This window has no side for an opponent.
        m_flow.ShowsVersus = false;
        Halls.LoadLocalData();
    }

    protected override void OnEnable()
    {
        // Subscribing comes before the request below, so that its reply finds a listener.
        this.WhileEnabled.AddReplies(LocalNetworkProc)
            .Add<string>(JxMacro.CAST_GOGAME_MUSEUM_FORMATION, UpdateSelfFormation);
        HttpMgr.HttpCmdWaitingRequest(E_GET_ROAD_MUSEUM_INFO_1721);
        UpdataFromation();
        // A cached ranking fills the window at once, and the request after it brings a newer one
        // without making the player wait. On a first opening m_CurrentShowId is still 0, so both
        // steps are skipped and InitInfo chooses the hall later.
        if (Halls.GetRankingInfo(m_CurrentShowId) is { } cached)
            ShowRankingInfo(cached, m_CurrentShowId);
        if (m_CurrentShowId != 0)
            HallViews.AskForRanking(m_CurrentShowId, isAwaited: false);
    }

    /// <summary>
    /// The repeated request would otherwise go on behind a hidden window. The standing asked for in
    /// OnEnable starts it again if the contest is running.
    /// </summary>
    protected override void OnDisable() => StopRefreshing();

    protected override void OnDestroy()
    {
        JxObjectPoolMgr.GetInstance().ClearPool(JxObjectPoolMgr.ObjectPoolType.Character);
        JxObjectPoolMgr.GetInstance().ClearPool(JxObjectPoolMgr.ObjectPoolType.Pet);
    }

    private void LocalNetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_GET_ROAD_MUSEUM_INFO_1721 when msg.Ok:
                InitInfo(msg.Read<GetGymInfo>());
                break;
            case E_GET_ROAD_MUSEUM_RANKING_INFO_1723 when msg.Ok:
                UpdateRankingInfo(msg.Read<GymRankingsSC>());
                break;
            case E_GET_FORMATIONS_1501 when msg.Ok:
                FollowSavedTeam();
                break;
            case E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC seen) && seen.playerInfo is { } player:
                ShowPlayer(player);
                break;
        }
    }

    private void InitInfo(GetGymInfo status)
    {
        // A new week may call the player to another hall, which is then the one on show.
        bool follows = m_CurrentShowId == 0 || (m_CurrentShowId == m_Gyminfo?.gymId && status.gymId != m_CurrentShowId);
        // The test above needs the previous hall, so it has to come before this assignment. With
        // hall 3 on show and 3 as the old own hall, a status for hall 5 moves the view to 5; had
        // the player been looking at hall 4, the view would stay there.
        m_Gyminfo = status;
        m_badge.SpriteName = OwnHall == null ? "" : $"{status.gymId}";
        m_ownHallLabel.Text = OwnHall?.m_RoadMuseumName ?? Localization.Get("NONE");
        m_titleLabel.Text = HallViews.TitleName(status.titleId);
        ShowStanding(OwnHall == null ? 0 : status.score, status.ranking);
        // A player without a hall is shown the first hall in the list, and an empty list leaves
        // the choice as it was.
        if (follows && (OwnHall ?? Halls.GetAllRoadMuseum().FirstOrDefault()) is { } first)
            Choose(first);

        // The old routine holds the previous status object. Left running, it would write its own
        // time to the clock label in turn with the new one.
        StopRoutine(StartCountDown);
        StartRoutine(StartCountDown);
        // Rankings are polled only while the contest is running. The flag keeps a second standing
        // from scheduling the call again, so a running poll also keeps the interval it began with.
        if (status.remainingTime != 0)
            StopRefreshing();
        else if (!_isRefreshing)
        {
            _isRefreshing = true;
            // Intervals under 3 seconds, including 0, become 10: a value of 2 gives 10, while 3
            // stays 3.
            int interval =
                status.refreshRankingsInterval < ShortestRefresh ? UsualRefresh : status.refreshRankingsInterval;
            CallRepeating(SendRefreshRanking, interval, interval);
        }
    }

    private void ShowStanding(int score, int ranking) =>
        (m_scoreLabel.Text, m_rankLabel.Text) = ($"{score}", PvpViews.PlaceText(ranking));

    private IEnumerator StartCountDown()
    {
        // Holding the object in a local ties this routine to one status, even if m_Gyminfo is
        // replaced while it waits.
        var status = m_Gyminfo!;
        for (; status.remainingTime > 0; status.remainingTime--)
        {
            // With 3725 seconds left, hours is 1 and rest is 125, which gives 1, 2 and 5 for
            // hours, minutes and seconds.
            var (hours, rest) = Math.DivRem(status.remainingTime, CST_COUNT_DOWN_VAL);
            m_clockLabel.Text = Localization.Format("NG_PROPERTY_GAMETIME", hours, rest / 60, rest % 60);
            yield return Wait.Seconds(1);
        }
        // The loop ends at 0 after a full count, or is skipped for a status that starts at 0 or
        // below. Only 0 opens the contest; a negative value shows it as over.
        m_IsOpen |= status.remainingTime == 0;
        m_clockLabel.Text = Localization.Get(status.remainingTime == 0 ? "BEING_RACE" : "CONTEST_OVER");
    }

    /// <summary>
    /// Asks about the player's own hall, which may differ from the one on show.
    /// </summary>
    private void SendRefreshRanking()
    {
        if (OwnHall is { } hall)
            HallViews.AskForRanking(hall.m_RoadMuseumId, isAwaited: false);
    }

    private void StopRefreshing()
    {
        _isRefreshing = false;
        CancelCall(SendRefreshRanking);
    }

    private void OnClickJoinBattle()
    {
        // The arms are tried in order and the first that applies names the message, so a player
        // without a hall hears of that before anything about time or team. TrueForAll accepts an
        // empty list, which is why an empty team has an arm of its own.
        string? obstacle =
            OwnHall is not { } hall ? "NO_MATCH"
            : m_Gyminfo!.remainingTime == ContestOver ? "CONTEST_OVER"
            : !m_IsOpen ? "NO_START"
            : cardList.Count == 0 ? "ACTIVITY_TITLE_320"
            : !cardList.TrueForAll(card => IsAdmitted(card, hall)) ? $"Museum_{hall.m_RoadMuseumId}"
            : null;
        if (obstacle != null)
        {
            JxPopupWindow.ShowText(obstacle);
            return;
        }
        // The match is for the player's own hall, whichever they were looking at.
        Choose(OwnHall!);
        m_flow.SearchInHall(cardList);
    }

    /// <summary>
    /// A card whose cardId has no local character is refused, as there is no species to test
    /// against the hall.
    /// </summary>
    private static bool IsAdmitted(Card card, JxLocalRoadMuseum hall) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(card.cardId) is { } species && hall.Admits(species);

    private void OnClickReward() => JxPVPRewardWindow.Create(m_CurrentShowId);

    private void OnClickMoreRank() =>
        WindowPopupBase.F_Create<JxRoadMuseumChartWindow>(new WP_PropertyGynRankDig { gymId = m_CurrentShowId });

    private void OnClickDes() => JxCommonRulePanel.Show("NG_PROPERTY_RULEONE");

    private void OnCloseWindow()
    {
        // A search still under way is cancelled before the window goes, so that no match is found
        // for a player who has left.
        if (m_flow.IsSearching)
            m_flow.DoCancelMatchEvent();
        CloseThisWindow();
    }
}
