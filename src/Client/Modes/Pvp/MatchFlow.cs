using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Pvp;

/// <summary>
/// Takes a lobby from the search to the battle and back: the search panel, the login at the fight server, the versus
/// show, the launch and every failure on the way. A lobby includes the template "MatchFlow" and sets the hooks it needs.
/// </summary>
public sealed class MatchFlow : Component
{
    private const int Withdrawn = 1;
    private const float VersusSeconds = 3,
        LockSeconds = 5.3f,
        CancelPatience = 10;

    /// <summary>The last one follows a match: lobbies may lie on top of each other, and there is only one link.</summary>
    private static readonly List<MatchFlow> Living = [];

    [Bound]
    private SceneObject m_searchSet = null!,
        m_vsEffectPreb = null!;

    [Bound]
    private Label m_matchCountDownLabel = null!;

    [Bound]
    private List<SceneObject> LightObj = [];

    private PVPGetBattleSC? m_currBattleInfo;
    private int m_timeCount;

    /// <summary>The lamp that lights next.</summary>
    private int m_FlickerNum;
    private bool _isLinked,
        _isLaunched;

    /// <summary>Starts the battle once the versus show is over. By default it is a duel with a score at stake.</summary>
    public Action<PVPGetBattleSC> Launch { get; set; } =
        battle => JxInstanceItem.GoBattle(battle, isPrivatePvp: false, isFairBattle: false);

    /// <summary>The teams are known and the versus show begins.</summary>
    public Action<PVPGetBattleSC>? Matched { get; set; }

    /// <summary>The lobby is idle again, after a battle or after a search that came to nothing.</summary>
    public Action? Ended { get; set; }

    /// <summary>Without the show, the battle starts as soon as the teams are known.</summary>
    public bool ShowsVersus { get; set; } = true;

    public bool IsSearching => m_searchSet.IsActive;

    /// <summary>The request whose refusal ends the search.</summary>
    private ProtocolId RequestId { get; set; } = E_REAL_PVP_MATCH_1901;
    private bool IsInCharge => Living.LastOrDefault() == this;

    /// <summary>The first player of a battle who is not the one at this client.</summary>
    public static PVPPlayer? OpponentIn(PVPGetBattleSC battle) =>
        battle
            .teams.SelectMany(team => team.players)
            .FirstOrDefault(player => player.playerId != JxPlayer.sharedInstance.GetId());

    /// <summary>Searches with the common match request.</summary>
    public void Search(int matchType, IEnumerable<Card> team)
    {
        var request = new PVPRequestMatchCS { type = matchType };
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(team));
        Search(E_REAL_PVP_MATCH_1901, request);
    }

    /// <summary>Searches with a request of the mode's own. A room needs neither: a match is followed whenever one comes.</summary>
    public void Search(ProtocolId id, object? request = null)
    {
        RequestId = id;
        Living.Remove(this);
        Living.Add(this);
        ActiveSearchPanel(true);
        HttpMgr.HttpCmdWaitingRequest(id, request);
    }

    public void DoCancelMatchEvent() => HttpMgr.HttpCmdWaitingRequest(E_REAL_PVP_CANCEL_MATCH_1903);

    public void ActiveSearchPanel(bool isActive)
    {
        CancelCall(ProcTimeCount);
        m_searchSet.SetActive(isActive);
        m_timeCount = m_FlickerNum = 0;
        LightObj.ForEach(lamp => lamp.SetActive(false));
        ShowTimeCount();
        if (isActive)
            CallRepeating(ProcTimeCount, 1, 1);
    }

    protected override void OnCreate()
    {
        Living.Add(this);
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, TcpLcNetworkProc)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, CloseScene);
    }

    protected override void OnDestroy()
    {
        Living.Remove(this);
        if (_isLinked && !_isLaunched)
            TcpLcMgr.CloseNetwork();
    }

    private void ProcTimeCount()
    {
        m_timeCount++;
        ShowTimeCount();
        LightButton();
    }

    private void ShowTimeCount() =>
        m_matchCountDownLabel.Text = Localization.Format("MATCH_TIME_COUNT", m_timeCount / 60, m_timeCount % 60);

    private void LightButton()
    {
        foreach (var (index, lamp) in LightObj.Index())
            lamp.SetActive(index == m_FlickerNum);
        m_FlickerNum = (m_FlickerNum + 1) % LightObj.Count;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (!IsInCharge)
            return;
        switch (msg.msgType)
        {
            case E_REAL_PVP_CANCEL_MATCH_1903 when msg.Accept(out PVPCancelRequestMatchSC cancel):
                if (cancel.state == Withdrawn)
                    ReturnToIdle();
                else if (!_isLinked)
                    JxWaitingWindow.ShowWaitingWindow(CancelPatience);
                break;
            case E_REAL_PVP_MATCH_RESULT_1902 when msg.Accept(out PVPMatchResultSC match):
                JxWaitingWindow.HideWaitingWindow();
                _isLinked = match.code == 0;
                if (_isLinked)
                    TcpLcMgr.LuanchTcpLC(match.host, match.port, match.token);
                else
                    Fail(Localization.Get("MATCH_FAILED"));
                break;
            case E_REAL_PVP_BATTLE_RESULT_1904 or E_REAL_PVP_BATTLE_RESULT_1905:
                // It says more than that the link was lost, and what becomes of the link does not matter any more.
                JxQueryWindow.Withdraw(ServerDisconnectedProc);
                if (_isLaunched)
                    TcpLcMgr.CloseNetwork();
                break;
            case var id when id == RequestId && !msg.Accept():
                ReturnToIdle();
                break;
        }
    }

    private void TcpLcNetworkProc(MsgNode msg)
    {
        if (!_isLinked)
            return;
        switch (msg.msgType)
        {
            case E_REAL_PVP_LOGIN_SERVER_10001 when msg.Ok:
                TcpLcMgr.SendCmdWaitingRequest(E_REAL_PVP_TEAMS_INFO_10011);
                break;
            case E_REAL_PVP_LOGIN_SERVER_10001:
                Fail(msg.ReasonOr(Localization.Get("REAL_PVP_LOGIN_FAILED")));
                break;
            case E_REAL_PVP_TEAMS_INFO_10011 when msg.Accept(out PVPGetBattleSC battle):
                ShowOpponentInfoAndStartBattle(battle);
                break;
            case E_REAL_PVP_ACTION_REQ_10013:
                msg.Accept();
                break;
            case E_TCL_LC_ERROR_444444 when _isLaunched:
                JxQueryWindow.Tell("CONNECTION_LOST", Localization.Get("SERVER_DISCONNECTED"), ServerDisconnectedProc);
                break;
            case E_TCL_LC_ERROR_444444:
                Fail(Localization.Get("SERVER_DISCONNECTED"));
                break;
        }
    }

    private void ShowOpponentInfoAndStartBattle(PVPGetBattleSC battle)
    {
        m_currBattleInfo = battle;
        ActiveSearchPanel(false);
        m_vsEffectPreb.SetActive(ShowsVersus);
        if (ShowsVersus)
            JxLockScreenWindow.Create(LockSeconds);
        Matched?.Invoke(battle);
        // Not a routine, which would die if another window covered the lobby meanwhile.
        CallLater(StartBattle, ShowsVersus ? VersusSeconds : 0);
    }

    private void StartBattle()
    {
        EndVersus();
        JxRealPvpDataMgr.SharedInstance.m_medal = JxPlayer.sharedInstance.GetRealPvpMedal();
        _isLaunched = true;
        Launch(m_currBattleInfo!);
    }

    private void EndVersus()
    {
        CancelCall(StartBattle);
        if (m_vsEffectPreb.IsActive)
            JxLockScreenWindow.Hide();
        m_vsEffectPreb.SetActive(false);
    }

    private void ServerDisconnectedProc()
    {
        if (_isLaunched)
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
    }

    private void CloseScene()
    {
        if (_isLaunched)
            ReturnToIdle();
    }

    private void Fail(string reason)
    {
        ReturnToIdle();
        JxQueryWindow.Tell("MATCH_OFF", reason);
    }

    private void ReturnToIdle()
    {
        if (_isLinked)
            TcpLcMgr.CloseNetwork();
        _isLinked = _isLaunched = false;
        EndVersus();
        ActiveSearchPanel(false);
        Ended?.Invoke();
    }
}
