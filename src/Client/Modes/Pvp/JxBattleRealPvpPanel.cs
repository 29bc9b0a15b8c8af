namespace Fernreach.Client.Modes.Pvp;

/// <summary>
/// The time that a live battle allows for a choice, and then what is left of it for the others. It runs on real time,
/// whatever the speed of the battle.
/// </summary>
public sealed class JxBattleRealPvpPanel : Component
{
    private const int DuelSeconds = 10;
    private const int ManySidesSeconds = 15;

    /// <summary>An answer that comes this soon is not worth showing a wait for. Replays end further apart than choices do.</summary>
    private const float WaitUnseen = 0.3f,
        ReplayWaitUnseen = 4;

    [Bound]
    public SceneObject m_selfWaitingSet = null!;

    [Bound]
    public SceneObject m_opponentWaitingSet = null!;

    [Bound]
    public Label m_selfRedTimeLabel = null!;

    [Bound]
    public Label m_selfYellowTimeLabel = null!;

    [Bound]
    public Label m_selfRemainLabel = null!;

    [Bound]
    public Label m_opponentRedTimeLabel = null!;

    [Bound]
    public Label m_oppositeRemainLabel = null!;

    private int CST_MAX_COUNT_DOWN = DuelSeconds;
    private int m_countDown;
    private float m_lastRealTime;
    private bool _isWaitForChoice;

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public void TurnEndProcess(int turnCount) => m_countDown = CST_MAX_COUNT_DOWN;

    public void HideCountDown()
    {
        StopRoutine(UpdateSelfCountDown);
        StopRoutine(DoOpponentWaitingProc);
        JxUtils.ActiveGameObjects([m_selfWaitingSet, m_opponentWaitingSet], false);
        _isWaitForChoice = false;
    }

    public void ShowSelfWaitingWindow(bool isShow)
    {
        if (!isShow)
        {
            ShowOpponentWaitingWindow(true);
            return;
        }
        HideCountDown();
        m_lastRealTime = Clock.RealTime;
        m_selfRedTimeLabel.Text = "";
        m_selfWaitingSet.SetActive(true);
        StartRoutine(UpdateSelfCountDown);
    }

    public void ShowOpponentWaitingWindow(bool isShow)
    {
        // After a replay nobody has time to choose, and only somebody who is gone keeps the others waiting.
        // The wait for a choice may be announced twice.
        bool isForChoice = m_countDown > 0 && (_isWaitForChoice || m_selfWaitingSet.IsActive);
        HideCountDown();
        if (!isShow)
            return;
        _isWaitForChoice = isForChoice;
        StartRoutine(DoOpponentWaitingProc);
    }

    protected override void OnCreate()
    {
        if (!Store.IsRealPvp())
            return;
        CST_MAX_COUNT_DOWN = Store.IsMultyPvp() ? ManySidesSeconds : DuelSeconds;
        this.WhileAlive.Add<bool>(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, ShowSelfWaitingWindow)
            .Add<bool>(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, ShowOpponentWaitingWindow)
            .Add(JxMacro.RTP_HIDE_COUNT_DOWN, HideCountDown)
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEndProcess);
    }

    /// <summary>
    /// Whoever is waited for beyond their time does not answer, and the server will soon go on without them. If that is silent
    /// too, it is the player who has been cut off.
    /// </summary>
    private static string OverdueText()
    {
        if (HttpMgr.IsServerSilent)
            return BattleTips.Text("BATTLE_NO_SERVER");
        string key =
            Store.IsTeamPve() ? "BATTLE_NO_ANSWER_DUNGEON"
            : Store.IsMultyPvp() ? "BATTLE_NO_ANSWER_MANY"
            : "BATTLE_NO_ANSWER";
        return BattleTips.Text(key, string.Join(", ", OthersWhoChoose()));
    }

    /// <summary>With more than two sides it names the people among them. Whoever is cut off waits for none of them.</summary>
    private static string WaitText(int seconds) =>
        HttpMgr.IsServerSilent ? BattleTips.Text("BATTLE_NO_SERVER")
        : Store.IsMultyPvp() && string.Join(", ", OthersWhoChoose()) is [_, ..] names
            ? BattleTips.Text("BATTLE_WAIT_FOR", names, seconds)
        : BattleTips.Text("BATTLE_RESULT_TIPS10", seconds);

    /// <summary>Simulated players and the foes of the dungeon keep nobody waiting.</summary>
    private static IEnumerable<string> OthersWhoChoose() =>
        from side in Store.GetPlayerEntityList()
        where side != Store.GetSelfPlayerEntity() && (!Store.IsMultyPvp() || side.m_currEntityList.Count > 0)
        where !Store.IsTeamPve() || side.m_campType == CampType.E_PLAYER
        where !SimulatedPlayers.IsNameOfOne(side.m_playerName)
        select side.m_playerName;

    private int SecondsLeftOf(int budget) => Math.Max(0, (int)(budget - (Clock.RealTime - m_lastRealTime)));

    private IEnumerator UpdateSelfCountDown()
    {
        for (int budget = CST_MAX_COUNT_DOWN; (m_countDown = SecondsLeftOf(budget)) > 0; )
        {
            m_selfYellowTimeLabel.Text = $"{m_countDown}";
            m_selfRemainLabel.Text = BattleTips.Text("BATTLE_RESULT_TIPS9", m_countDown);
            yield return null;

            // The count stands still while the player's creature changes its form.
            while (Store.m_isMegaEvoThisTurn && !Store.m_isSelfMegaEvoAnimFin)
            {
                yield return null;
                (budget, m_lastRealTime) = (m_countDown, Clock.RealTime);
            }
        }
        (m_selfYellowTimeLabel.Text, m_selfRedTimeLabel.Text) = ("", "0");
        m_selfRemainLabel.Text = BattleTips.Text("BATTLE_RESULT_TIPS9", 0);
        Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
    }

    private IEnumerator DoOpponentWaitingProc()
    {
        yield return Wait.Seconds(_isWaitForChoice ? WaitUnseen : ReplayWaitUnseen);
        m_opponentRedTimeLabel.Text = "";
        m_opponentWaitingSet.SetActive(true);
        if (_isWaitForChoice)
        {
            while ((m_countDown = SecondsLeftOf(CST_MAX_COUNT_DOWN)) > 0)
            {
                m_oppositeRemainLabel.Text = WaitText(m_countDown);
                yield return null;
            }
            m_opponentRedTimeLabel.Text = "0";
            m_oppositeRemainLabel.Text = WaitText(0);
            if (Store.IsMultyPvp())
                Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
            yield return Wait.Seconds(ReplayWaitUnseen);
        }
        while (true)
        {
            m_oppositeRemainLabel.Text = OverdueText();
            yield return Wait.Seconds(WaitUnseen);
        }
    }
}
