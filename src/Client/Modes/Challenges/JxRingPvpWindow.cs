/*
 * Runs the room in which two players get ready for battles in a ring. A press of a button goes
 * through DoEventReq to the server, and the reply returns through NetworkProc to SetReady, which
 * updates the player's buttons or the opponent's flag. Changes end in ShowStatus, which redraws
 * both sides and decides whether the countdown runs. Beware of opposite senses: the inherited
 * m_isPreparing is true while the player is not ready, but m_SelfIsPreparing and
 * m_OpponentIsPreparing are true for readiness.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Challenges;

/// <summary>The room of a ring. It has no time limit until one of the two is ready.</summary>
public sealed class JxRingPvpWindow : DuelRoom
{
    private const float CST_COUNT_DOWN_VAL = 30;

    [Bound]
    private Label m_SelfStatusLabel = null!,
        m_OpponentStatusLabel = null!,
        m_RingNumberLabel = null!,
        m_RingNameLabel = null!,
        countDownLabel = null!;

    [Bound]
    private SceneObject _unread = null!;

    private int m_RingId;

    /// <summary>These two are true for somebody who is ready: the player as last requested, the opponent as last told.</summary>
    private bool m_SelfIsPreparing,
        m_OpponentIsPreparing;
    private PVPPlayer? _opponent;

    /// <summary>The wait after withdrawing readiness, and when it began.</summary>
    private float m_PrepareCountDown;
    /// <summary>
    /// Null until the player first withdraws readiness, which StartCooling takes to mean that there
    /// is no wait to show.
    /// </summary>
    private float? m_prepareLastRealTime;

    /// <summary>The team as it was when the last battle ended.</summary>
    private string? m_StartTeam;

    /// <summary>
    /// The limit presses only a player who is not ready while the opponent is. If the last change
    /// was 12 seconds ago, 18 are left; in all other states there is no limit.
    /// </summary>
    protected override float? TimeLeft =>
        m_OpponentIsPreparing && m_isPreparing ? CST_COUNT_DOWN_VAL - (Clock.RealTime - m_lastRealTime) : null;

    private static string? TeamText => Teams.GetRealPvpTeamInfo().PackData().info;

    /// <param name="pvpInfo">Null while the ring has no challenger.</param>
    public static SceneObject? Create(PVPPlayer? pvpInfo, string roomName, int ringNumber, bool isReady)
    {
        var window = JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_RING_PVP);
        window?.Require<JxRingPvpWindow>().Show(Teams.GetRealPvpTeamCardList(), ringNumber, pvpInfo, roomName, isReady);
        return window;
    }

    public void Show(List<Card> ourCardList, int ringNumber, PVPPlayer? pvpInfo, string ringName, bool isReady)
    {
        CreatePlayer(ourCardList);
        m_RingId = ringNumber;
        m_RingNameLabel.Text = Localization.Format("ARENA_NAME", ringName);
        m_RingNumberLabel.Text = Localization.Format("ARENA_NUMBER", ringNumber);
        ShowOpponent(pvpInfo, isReady);
    }

    public void OpenChatWindow()
    {
        _unread.SetActive(false);
        if (_opponent is { } opponent)
            JxChatPanel.TalkTo(PlayerViews.SummaryOf(opponent));
        else
            JxChatPanel.Create();
    }

    public override void DoCancelPrepareEvent()
    {
        DoEventReq(false);
        // The wait counts from the request to withdraw, not from the server's reply.
        m_prepareLastRealTime = Clock.RealTime;
        StartCooling();
    }

    protected override void GetReady() => DoEventReq(true);

    protected override void Quit()
    {
        if (!IsOver)
            JxInteractionDataMgr.SendQuitRingMessage();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_PrepareCountDown = JxUtils.ParseFloat(Localization.Get("COUNT_DOWN_TIME"));
        // Listens for as long as the room lives, so the unread mark also follows messages that
        // come while the room is disabled.
        this.WhileAlive.Add<List<ChatMsg>>(JxMacro.E_DUP_PRI_CHAT, _ =>
            _unread.SetActive(JxChattingDataMgr.SharedInstance.IsPrivateChatHaveRed)
        );
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // The wait is measured from a stored time, so this picks it up where it stands: of a 10
        // second wait, a room that was away for 4 shows the last 6.
        StartCooling();
        ShowStatus();
    }

    protected override void OpenScene(PVPGetBattleSC battle)
    {
        base.OpenScene(battle);
        // CloseScene relies on this. If m_SelfIsPreparing is still true there, no battle opened
        // and the opponent's flag is dropped; if it is false, a readiness that arrived during the
        // battle is kept.
        m_SelfIsPreparing = m_OpponentIsPreparing = false;
    }

    protected override void CloseScene()
    {
        // An opponent who is back sooner may be ready again already. Only a match that never began leaves stale news.
        m_OpponentIsPreparing &= !m_SelfIsPreparing;
        (m_StartTeam, m_SelfIsPreparing) = (TeamText, false);
        // By now the opponent's flag has been worked out from m_SelfIsPreparing before that was
        // cleared, and the stored team lets the next request report only a later change.
        base.CloseScene();
        ShowStatus();
    }

    /// <summary>
    /// Nothing is passed to run at zero. The room ends when E_RING_READY_STATUS_5259 arrives with a
    /// ringId of 0, which leads to HandleOverTime.
    /// </summary>
    protected override IEnumerator StartCountDown() => Countdown.Run(m_lastRealTime, CST_COUNT_DOWN_VAL, ShowTimeLeft);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // The reply to the player's own quitting changes nothing here. When the other side
            // leaves, the room stays open with an empty place.
            case E_QUIT_RING_5253 when msg.Accept(out QuitRingSC left) && !IsOwn(left.playerId):
                if (_opponent is { } opponent)
                    JxPopupWindow.ShowText("RING_OPPONENT_LEFT", opponent.name);
                ShowOpponent(null, false);
                break;
            case E_RING_PLAYER_ENTER_5257 when msg.Accept(out RingFightMsg entered):
                ShowOpponent(entered.pvpInfo, entered.opStatus);
                break;
            case E_RING_READY_STATUS_5259 when msg.Ok:
                var status = msg.Read<RingFightReadyStatus>();
                if (status.ringId == 0)
                    HandleOverTime();
                else
                    SetReady(status.playerId, status.status == (int)ReplyType.Ready);
                break;
            // DoEventReq has already set the flag to what was asked, so a refusal puts it back to
            // what the buttons show: after a refused request to get ready, m_isPreparing is still
            // true and the flag returns to false. This case must stand before the next, which
            // takes the replies that were accepted.
            case E_RING_READY_5260 when !msg.Accept():
                m_SelfIsPreparing = !m_isPreparing;
                break;
            case E_RING_READY_5260:
                var answer = msg.Read<ReadyToRingSC>();
                // The flag is checked rather than m_isPreparing, so a player whose own request is
                // still on its way is not urged to get ready.
                if (answer.ready && !IsOwn(answer.playerId) && !m_SelfIsPreparing)
                    JxPopupWindow.ShowText("PLAYER_READY", (int)CST_COUNT_DOWN_VAL);
                SetReady(answer.playerId, answer.ready);
                break;
        }
    }

    /// <summary>
    /// An id of 0 counts as the player too, so a message carrying it never touches the opponent's
    /// side.
    /// </summary>
    private static bool IsOwn(int playerId) => playerId == 0 || playerId == JxPlayer.sharedInstance.GetId();

    private static string StatusText(bool isReady) => Localization.Get(isReady ? "RING_READY" : "RING_PREPARE");

    private void HandleOverTime() => EndWith(IsOwnAbsence ? "RING_OWN_ABSENCE" : "RING_TIME_OVER");

    private void DoEventReq(bool ready)
    {
        // Until a battle has ended m_StartTeam is null, so any team text counts as changed.
        // Afterwards the team is reported as changed only if it differs from the one stored in
        // CloseScene.
        HttpMgr.HttpCmdWaitingRequest(
            E_RING_READY_5260,
            new ReadyToRingCS
            {
                ringId = m_RingId,
                ready = ready,
                updateFormaiton = TeamText != m_StartTeam,
            }
        );
        m_SelfIsPreparing = ready;
    }

    private void SetReady(int playerId, bool isReady)
    {
        // ActivePrepareBtn takes the opposite of readiness: true offers the button to get ready.
        if (IsOwn(playerId))
            ActivePrepareBtn(!isReady);
        else
            m_OpponentIsPreparing = isReady;
        // Any news of readiness, from either side, starts the thirty seconds afresh. It must be
        // set before ShowStatus, which may start the countdown from it.
        m_lastRealTime = Clock.RealTime;
        ShowStatus();
    }

    private void ShowOpponent(PVPPlayer? opponent, bool isReady)
    {
        (_opponent, m_OpponentIsPreparing, m_lastRealTime) = (opponent, isReady, Clock.RealTime);
        if (opponent != null)
            InitPvpInfo(opponent);
        else
        {
            m_opponentDataSet.ShowNobody();
            m_opponentInfoLabel.Text = "";
        }
        ShowStatus();
    }

    private void ShowStatus()
    {
        m_SelfStatusLabel.Text = StatusText(!m_isPreparing);
        m_OpponentStatusLabel.Text = _opponent != null ? StatusText(m_OpponentIsPreparing) : "";
        // Stopped on every redraw, so that two countdowns never run together and none outlasts its
        // reason. It starts again below only if the opponent is ready and the player is not; the
        // state text is left empty for a ready opponent.
        StopRoutine(StartCountDown);
        ShowState(
            _opponent == null ? Localization.Get("PVP_WAIT")
            : m_OpponentIsPreparing ? ""
            : Localization.Get(m_isPreparing ? "PREPARING_PHASE" : "RING_WAIT")
        );
        if (m_OpponentIsPreparing && m_isPreparing)
            StartRoutine(StartCountDown);
    }

    private void StartCooling()
    {
        if (m_prepareLastRealTime == null)
            return;
        SetCooling(true);
        // A second withdrawal or a return to the room replaces the running wait instead of adding
        // another that would unlock the button too early.
        StopRoutine(PrepareCountDown);
        StartRoutine(PrepareCountDown);
    }

    private IEnumerator PrepareCountDown() =>
        Countdown.Run(
            m_prepareLastRealTime!.Value,
            m_PrepareCountDown,
            left => countDownLabel.Text = Localization.Format("COOLING_TIME", left / 60, left % 60),
            () => SetCooling(false)
        );

    private void SetCooling(bool isCooling)
    {
        m_prepareBtn.Interactable = !isCooling;
        countDownLabel.SetActive(isCooling);
    }
}
