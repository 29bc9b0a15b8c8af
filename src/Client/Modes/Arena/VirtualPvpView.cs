/*
 * Runs the arena window from server replies. Enabling it draws the stored team, asks for the
 * standing and the rivals, and listens for replies while it stays enabled; OnVirtualPvPResponse
 * passes each accepted one to its handler. The standing lives in one object shared with the
 * personality store, and a routine counts its two timers down in place. The cells of the rival
 * list read that same object through GetSingleton, so they see the current rest and tries.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Arena;

/// <summary>The arena's window: the player's standing and team, and the rivals on offer.</summary>
public sealed class VirtualPvpView : JxUIWindow
{
    /// <summary>
    /// Set in OnCreate; the rival cells reach the standing through it.
    /// </summary>
    private static VirtualPvpView? m_self;

    private VirtualPvpUI virtualPvpUI => field ??= Object.Require<VirtualPvpUI>();

    private List<RivalItemData> mRivalItemData = [];
    /// <summary>
    /// Makes the next OnEnable ask for new rivals instead of the present list. It is cleared when a
    /// list arrives, not when one is requested, so a request that fails leaves the refresh still
    /// due.
    /// </summary>
    private bool _bIsBattleOver;

    /// <summary>Null until the server has sent it.</summary>
    public MyPvpData? myPvpData { get; private set; }

    public static VirtualPvpView? GetSingleton() => m_self.OrNull();

    public void OnBattleOverSet() => _bIsBattleOver = true;

    public void OnPvpRankBtnClick() => JxRankingPanel.Open(RankingPanelEnum.VirualBattle);

    public void OnBattaleRecordBtnClick() => WindowPopupBase.F_Create<VirtualRecordDig>(new WP_VirtualRecordData());

    public void OnPlayRulesBtnClick() => WindowPopupBase.F_Create<VirtualRuleDig>(new WP_VirtualRuleData());

    /// <summary>
    /// Before the standing has arrived, an empty one is passed, so the reward popup can open at
    /// once.
    /// </summary>
    public void OnSeeRewardBtnClick() =>
        WindowPopupBase.F_Create<VirtualRewardDig>(
            new WP_VirtulaRewardData { v_myPvpData = myPvpData ?? new(), v_type = enEnterWinStyle.DZZX }
        );

    public void OnShopBtnClick() => JxRiskerShopWindow.CreateArenaShop();

    public void OnRefreshRivallistBtnClick() => OnReqSendRivalList(true);

    public void OnTeamChangeBtnClick() =>
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_PVP
        );

    public void OnCloseWindowBtnClick() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_VIRTUAL_PVP);

    protected override void OnCreate() => m_self = this;

    /// <summary>
    /// The team comes from local data and is drawn without waiting, while the standing and the
    /// rivals are filled in by their replies.
    /// </summary>
    protected override void OnEnable()
    {
        ViewMyCardTeamUpdate();
        OnReqSendMyPvpInfo();
        OnReqSendRivalList(_bIsBattleOver);
        this.WhileEnabled.AddReplies(OnVirtualPvPResponse);
        StartRoutine(ShowNotes);
    }

    /// <summary>
    /// Undoes the broadcast of ShowNotes, so the notes are on the bar only while the arena is
    /// enabled.
    /// </summary>
    protected override void OnDisable() => Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, false);

    /// <summary>A frame late, because a shop that closes over the arena takes the notes off the bar as it goes.</summary>
    private IEnumerator ShowNotes()
    {
        yield return null;
        Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, true);
    }

    private static void OnReqSendMyPvpInfo() => HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ARENAS_MSG_1601);

    private static void OnReqSendRivalList(bool bIsRefresh) =>
        HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ARENAS_MSG_1602, new GetChallengeTargetsCS { isRefresh = bIsRefresh });

    /// <summary>
    /// A guard runs only once its message type has matched, so Accept is not called here for other
    /// messages. A reply that is not accepted matches no case and leaves the window as it was.
    /// </summary>
    private void OnVirtualPvPResponse(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_GET_FORMATIONS_1501 when msg.Accept(out GetFormationsSC teams):
                OnReceiveChangeTeam(teams);
                break;
            case E_RECHARGE_ARENAS_MSG_1601 when msg.Accept(out ArenaInfoSC info):
                OnReceiveMyPvpInfo(info);
                break;
            case E_RECHARGE_ARENAS_MSG_1602 when msg.Accept(out ChallengeTargetsSC rivals):
                OnReceiveRivalListInfo(rivals);
                break;
            case E_RECHARGE_ARENAS_MSG_1604 when msg.Accept():
                OnReceiveEndBattle();
                break;
            case E_RECHARGE_ARENAS_MSG_1611 when msg.Accept():
                OnReceiveRestartTime();
                break;
        }
    }

    /// <summary>The store has taken the reply already.</summary>
    private void OnReceiveChangeTeam(GetFormationsSC teams)
    {
        // A reply without an arena team cannot change what is shown here, so the redraw is
        // skipped.
        if (teams.formations.Exists(team => team.type == (int)TeamType.E_TYPE_PVP))
            ViewMyCardTeamUpdate();
    }

    private void OnReceiveMyPvpInfo(ArenaInfoSC info)
    {
        // Both places hold the same object, so what the countdown writes is also seen through the
        // store. JxBattleResultArenaPanel reads the store's copy as the standing before a battle.
        myPvpData = JxPersonalityDataMgr.SharedInstance.m_PvpData = new(info);
        viewInfoUpdate(myPvpData);
        RestartCountdowns();
    }

    private void OnReceiveRivalListInfo(ChallengeTargetsSC rivals)
    {
        mRivalItemData = rivals.targets.ConvertAll(target => new RivalItemData(target));
        ViewRivalListUpdata();
        _bIsBattleOver = false;
    }

    /// <summary>
    /// A battle changes the score and the tries as well as the rivals, so both are requested again,
    /// the rivals as a new list.
    /// </summary>
    private static void OnReceiveEndBattle()
    {
        OnReqSendMyPvpInfo();
        OnReqSendRivalList(true);
    }

    private void OnReceiveRestartTime()
    {
        // The rest is ended locally without asking for the standing again; restarting the
        // countdown redraws the label at once.
        myPvpData?.MRemainChallengeTime = 0;
        RestartCountdowns();
    }

    private void viewInfoUpdate(MyPvpData standing)
    {
        virtualPvpUI.m_rankLabel.Text = PvpViews.PlaceText(standing.MMyRank);
        virtualPvpUI.m_scoreLabel.Text = $"{standing.MPvpScore}";
        virtualPvpUI.m_challengesLabel.Text = $"{standing.MRemainChallengeCount}/{standing.MTotalChallengeCount}";
        // Grades count from 1 and the sprites are looked up from 0, so grade 3 asks for index 2.
        virtualPvpUI.m_gradeSprite.SpriteName = JxPersonalityDataMgr.SharedInstance.GetLevelSpriteName(
            standing.MMyPvpLevel - 1
        );
        virtualPvpUI.m_gradeLabel.Text = JxUIDataMgr.Instance.GetArenaName(false);
    }

    private void RestartCountdowns()
    {
        // The running routine must stop first. Two at once would each take the elapsed seconds off
        // the same standing, and the timers would run at double speed.
        StopRoutine(TimeDispatcher);
        StartRoutine(TimeDispatcher);
    }

    private IEnumerator TimeDispatcher()
    {
        // Time is measured against the real clock and not by counting waits, so a late wake-up
        // still takes off the seconds that passed.
        float countedAt = Clock.RealTime;
        while (myPvpData is { } standing)
        {
            // The rest is written back, not just displayed, because RivalItemView checks it when a
            // challenge is pressed. Max keeps it from going below zero.
            int seconds = Countdown.Tick(ref countedAt),
                rest = standing.MRemainChallengeTime = Math.Max(standing.MRemainChallengeTime - seconds, 0);
            standing.MRankRemainRefreshTime = Math.Max(standing.MRankRemainRefreshTime - seconds, 0);
            virtualPvpUI.m_refreshTimeLabel.Text = Countdown.Format(standing.MRankRemainRefreshTime);
            // Minutes are not carried into hours: 125 seconds show as "02:05" and 3700 as "61:40".
            virtualPvpUI.m_coolDownLabel.Text = $"{rest / 60:D2}:{rest % 60:D2}";
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Both the cards and the power are read from the team store, so it must hold the new team
    /// before this is called.
    /// </summary>
    private void ViewMyCardTeamUpdate()
    {
        var teams = JxTeamsData.SharedInstance;
        HandleNewCardTeam(teams.GetPVPTeamCaraList());
        virtualPvpUI.m_powerLabel.Text = $"{teams.GetTeamsCombatPower(TeamType.E_TYPE_PVP)}";
    }

    private void HandleNewCardTeam(List<Card> team) => virtualPvpUI.m_teamGrid.ShowTeam(team);

    private void ViewRivalListUpdata()
    {
        var grid = virtualPvpUI.m_rivalGrid;
        virtualPvpUI.m_noRivals.SetActive(mRivalItemData.Count == 0);
        // A new list replaces the old one entirely, so the former cells go first, and the grid is
        // arranged once after the last cell is added.
        grid.Object.DestroyChildren();
        foreach (var rival in mRivalItemData)
            ResourceMgr.CreateUiPrefab<RivalItemView>("VirtualPvp/Item/Rivalitem", grid.Object).SetUIData(rival);
        grid.Arrange();
    }
}
