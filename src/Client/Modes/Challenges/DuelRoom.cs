namespace Fernreach.Client.Modes.Challenges;

/// <summary>What the rooms of a challenge and of a ring share: two sides, the ready buttons, the battle and the way out.</summary>
public abstract class DuelRoom : JxUIWindow
{
    [Bound]
    protected LobbySide m_opponentDataSet = null!;

    [Bound]
    protected Label m_opponentInfoLabel = null!;

    [Bound]
    protected Button m_prepareBtn = null!;

    /// <summary>The player is not ready.</summary>
    protected bool m_isPreparing = true;
    protected float m_lastRealTime;

    [Bound]
    private LobbySide m_selfDataSet = null!;

    [Bound]
    private MatchFlow m_flow = null!;

    [Bound]
    private Label m_selfInfoLabel = null!,
        m_countDownLabel = null!;

    [Bound]
    private SceneObject m_stateCard = null!,
        m_cancelPrepareBtn = null!,
        m_lockBtnsCollider = null!;

    private bool _isShown;

    /// <summary>Why the room is over, kept until the player can be told.</summary>
    private string? _farewellKey;

    protected static JxTeamsData Teams => JxTeamsData.SharedInstance;
    protected static JxRealPvpDataMgr Season => JxRealPvpDataMgr.SharedInstance;

    protected bool IsOver => _farewellKey != null;

    /// <summary>From the versus show until the battle has been left.</summary>
    protected bool IsFighting { get; private set; }

    /// <summary>The seconds that the player has left to get ready; null while there is no limit.</summary>
    protected abstract float? TimeLeft { get; }

    /// <summary>The room has ended because this client was out of reach. In a battle it takes less than elsewhere.</summary>
    protected bool IsOwnAbsence => HttpMgr.WasAway || (IsFighting && HttpMgr.HadOutage);

    public void CloseWindow() => CloseThisWindow();

    public void OpenChangeFormationWindow()
    {
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_PVP2
        );
        // The page covers the room, whose time goes on.
        if (Scene.Find<JxEnterGameUIWindow>() is { } page)
            page.Follow(() => TitleAbove(JxUIDataMgr.Instance.m_GoGameTitleName), title => page.m_title.Text = title);
    }

    public void DoPrepareFinEvent()
    {
        if (Teams.GetRealPvpTeamCardList().Count == 0)
            JxPopupWindow.ShowText("REAL_PVP_NO_FORMATION");
        else
            GetReady();
    }

    public abstract void DoCancelPrepareEvent();

    public void ActivePrepareBtn(bool active)
    {
        m_isPreparing = active;
        m_prepareBtn.SetActive(active);
        m_cancelPrepareBtn.IsActive = m_lockBtnsCollider.IsActive = !active;
    }

    protected abstract void GetReady();

    /// <summary>Tells the server that the player has left.</summary>
    protected abstract void Quit();

    protected abstract IEnumerator StartCountDown();

    protected abstract void NetworkProc(RspMsgCntx msg);

    protected override void OnCreate()
    {
        m_lastRealTime = Clock.RealTime;
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<string>(JxMacro.CAST_GOGAME_FORMATION, UpdateSelfFormation)
            .Add(JxMacro.CST_UPDATE_TEAM_FORMATION, ShowOwnTeam);
        m_flow.Launch = battle => JxInstanceItem.GoBattle(battle, isPrivatePvp: true, isFairBattle: false);
        (m_flow.Matched, m_flow.Ended) = (OpenScene, CloseScene);
        // However the window goes, the other player must not be left waiting.
        Closed += () =>
        {
            if (JxAppManager.m_staHadLogined)
                Quit();
        };
    }

    protected override void OnEnable()
    {
        _isShown = true;
        SayFarewell();
    }

    protected override void OnDisable() => _isShown = false;

    protected virtual void OpenScene(PVPGetBattleSC battle)
    {
        IsFighting = true;
        StopRoutine(StartCountDown);
        ShowState("");
        JxQueryWindow.HideWindowProc();
        ActivePrepareBtn(true);
        m_prepareBtn.SetActive(false);
        if (MatchFlow.OpponentIn(battle) is { } opponent)
            InitPvpInfo(opponent);
    }

    protected virtual void CloseScene()
    {
        IsFighting = false;
        ActivePrepareBtn(true);
        m_opponentDataSet.ShowTeam([]);
        SayFarewell();
    }

    /// <summary>Ends the room with a notice. A battle, or a window on top of the room, is not interrupted for it.</summary>
    protected void EndWith(string? key)
    {
        _farewellKey = key;
        SayFarewell();
    }

    protected void RestartCountDown()
    {
        StopRoutine(StartCountDown);
        StartRoutine(StartCountDown);
    }

    protected void ShowTimeLeft(int left) => ShowState(TimeText(left));

    /// <summary>What the room waits for, between the two sides.</summary>
    protected void ShowState(string text)
    {
        m_countDownLabel.Text = text;
        m_stateCard.SetActive(text != "");
    }

    protected void CreatePlayer(List<Card> ourCardList)
    {
        m_selfDataSet.ShowHero(JxPlayer.sharedInstance.GetName(), JxPlayer.sharedInstance.m_avatarName);
        m_selfDataSet.ShowTeam(ourCardList);
        UpdatePlayerSelfDataInfos();
    }

    protected void InitPvpInfo(PVPPlayer pvpInfo)
    {
        m_opponentDataSet.ShowHero(pvpInfo.name, pvpInfo.modelName);
        m_opponentDataSet.ShowTeam(pvpInfo.defCards);
        string server = JxLoginWindow.GetSeverNameById(pvpInfo.serverId);
        SetDataInfos(pvpInfo.score, server, pvpInfo.ranking, pvpInfo.pvpWinStreak, pvpInfo.pvpLevel, isSelf: false);
    }

    private static string TimeText(int left) => Localization.Format("REAL_PVP_PREPARE_CD", left / 60, left % 60);

    private string TitleAbove(string title) =>
        _farewellKey != null ? Localization.Get(_farewellKey)
        : TimeLeft is not { } left ? title
        : left < 0 ? Localization.Get("REAL_PVP_OP_TIME_OUT")
        : $"{title} · {TimeText((int)left)}";

    private void UpdatePlayerSelfDataInfos()
    {
        if (Season.GetInfos() is not { } own)
            return;
        string server = JxLoginWindow.m_currSelectedServerInfo?.srvName ?? "";
        SetDataInfos(own.score, server, own.ranking, own.winTimes, own.level, isSelf: true);
    }

    private void SetDataInfos(int score, string serverName, int rank, int winTime, int level, bool isSelf)
    {
        var (side, label) = isSelf ? (m_selfDataSet, m_selfInfoLabel) : (m_opponentDataSet, m_opponentInfoLabel);
        side.ShowStanding(score, rank, level, Season.GetName(level));
        label.Text = Localization.Format("MY_SCORE_INFOS", serverName, score, rank, winTime);
    }

    private void UpdateSelfFormation(string text)
    {
        Teams.Rearrange(Teams.GetRealPvpTeamInfo(), FormationText.Members(text));
        ShowOwnTeam();
    }

    private void ShowOwnTeam() => m_selfDataSet.ShowTeam(Teams.GetRealPvpTeamCardList());

    private void SayFarewell()
    {
        if (_farewellKey == null || !_isShown || IsFighting)
            return;
        JxQueryWindow.Tell("CHALLENGE_OFF", Localization.Get(_farewellKey), CloseWindow);
    }
}
