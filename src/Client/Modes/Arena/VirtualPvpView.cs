using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Arena;

/// <summary>The arena's window: the player's standing and team, and the rivals on offer.</summary>
public sealed class VirtualPvpView : JxUIWindow
{
    private static VirtualPvpView? m_self;

    [Bound]
    private Label m_rankLabel = null!,
        m_scoreLabel = null!,
        m_gradeLabel = null!,
        m_challengesLabel = null!,
        m_coolDownLabel = null!,
        m_refreshTimeLabel = null!,
        m_powerLabel = null!;

    [Bound]
    private Sprite m_gradeSprite = null!;

    [Bound]
    private Grid m_teamGrid = null!,
        m_rivalGrid = null!;

    [Bound]
    private SceneObject m_noRivals = null!;

    private bool _bIsBattleOver;

    /// <summary>Null until the server has sent it.</summary>
    public MyPvpData? myPvpData { get; private set; }

    public static VirtualPvpView? GetSingleton() => m_self.OrNull();

    public void OnBattleOverSet() => _bIsBattleOver = true;

    public void OnPvpRankBtnClick() => JxRankingPanel.Open(RankingPanelEnum.VirualBattle);

    public void OnBattaleRecordBtnClick() => WindowPopupBase.F_Create<VirtualRecordDig>(new WP_VirtualRecordData());

    public void OnPlayRulesBtnClick() => WindowPopupBase.F_Create<VirtualRuleDig>(new WP_VirtualRuleData());

    public void OnSeeRewardBtnClick() =>
        WindowPopupBase.F_Create<VirtualRewardDig>(
            new WP_VirtulaRewardData { v_myPvpData = myPvpData ?? new(), v_type = enEnterWinStyle.DZZX }
        );

    public void OnShopBtnClick() => JxRiskerShopWindow.CreateRealPvpShop();

    public void OnRefreshRivallistBtnClick() => OnReqSendRivalList(true);

    public void OnTeamChangeBtnClick() =>
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_PVP
        );

    public void OnCloseWindowBtnClick() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_VIRTUAL_PVP);

    protected override void OnCreate() => m_self = this;

    protected override void OnEnable()
    {
        OnReqSendMyPvpInfo();
        OnReqSendRivalList(_bIsBattleOver);
        this.WhileEnabled.AddReplies(OnVirtualPvPResponse);
        Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, true);
    }

    protected override void OnStart() => ViewMyCardTeamUpdate();

    protected override void OnDisable() => Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, false);

    private static void OnReqSendMyPvpInfo() => HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ARENAS_MSG_1601);

    private static void OnReqSendRivalList(bool bIsRefresh) =>
        HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ARENAS_MSG_1602, new GetChallengeTargetsCS { isRefresh = bIsRefresh });

    private void OnVirtualPvPResponse(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_GET_FORMATIONS_1501 when msg.Accept():
                ViewMyCardTeamUpdate();
                break;
            case E_RECHARGE_ARENAS_MSG_1601 when msg.Accept(out ArenaInfoSC info):
                OnReceiveMyPvpInfo(new(info));
                break;
            case E_RECHARGE_ARENAS_MSG_1602 when msg.Accept(out ChallengeTargetsSC rivals):
                ViewRivalListUpdata(rivals.targets);
                break;
            case E_RECHARGE_ARENAS_MSG_1604 when msg.Accept():
                OnReqSendMyPvpInfo();
                OnReqSendRivalList(true);
                break;
            case E_RECHARGE_ARENAS_MSG_1611 when msg.Accept():
                myPvpData?.MRemainChallengeTime = 0;
                break;
        }
    }

    private void OnReceiveMyPvpInfo(MyPvpData standing)
    {
        var profile = JxPersonalityDataMgr.SharedInstance;
        myPvpData = profile.m_PvpData = standing;
        (m_rankLabel.Text, m_scoreLabel.Text) = (PvpViews.PlaceText(standing.MMyRank), $"{standing.MPvpScore}");
        m_challengesLabel.Text = $"{standing.MRemainChallengeCount}/{standing.MTotalChallengeCount}";
        m_gradeSprite.SpriteName = profile.GetLevelSpriteName(standing.MMyPvpLevel - 1);
        m_gradeLabel.Text = JxUIDataMgr.Instance.GetArenaName(false);
        StopRoutine(TimeDispatcher);
        StartRoutine(TimeDispatcher);
    }

    private IEnumerator TimeDispatcher()
    {
        while (myPvpData is { } standing)
        {
            int rest = standing.MRemainChallengeTime = Math.Max(standing.MRemainChallengeTime - 1, 0);
            standing.MRankRemainRefreshTime = Math.Max(standing.MRankRemainRefreshTime - 1, 0);
            m_refreshTimeLabel.Text = Countdown.Format(standing.MRankRemainRefreshTime);
            m_coolDownLabel.Text = $"{rest / 60:D2}:{rest % 60:D2}";
            yield return Wait.Seconds(1);
        }
    }

    private void ViewMyCardTeamUpdate()
    {
        var teams = JxTeamsData.SharedInstance;
        m_teamGrid.ShowTeam(teams.GetPVPTeamCaraList());
        m_powerLabel.Text = $"{teams.GetTeamsCombatPower(TeamType.E_TYPE_PVP)}";
    }

    private void ViewRivalListUpdata(List<ChallengeTarget> rivals)
    {
        _bIsBattleOver = false;
        m_noRivals.SetActive(rivals.Count == 0);
        m_rivalGrid.Object.DestroyChildren();
        foreach (var rival in rivals)
            ResourceMgr.CreateUiPrefab<RivalItemView>("VirtualPvp/Item/Rivalitem", m_rivalGrid.Object).SetUIData(rival);
        m_rivalGrid.Arrange();
    }
}
