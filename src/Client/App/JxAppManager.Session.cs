namespace Fernreach.Client.App;

// The global listener, the messages of the session itself, and the timed jobs that they start.
public partial class JxAppManager
{
    private const float HeartBeatPeriod = 10f;
    private const int ShortestChatPoll = 3;

    /// <summary>The last server time in milliseconds (0 for none), and the real time at which it came.</summary>
    private long m_lastServerTimeTicks;
    private float m_lastRealTimeSinceStartUp;
    private bool m_isShutDownStart;
    private int m_shutDownCountDown;

    /// <summary>What <see cref="TellInWindows"/> has yet to say.</summary>
    private static string? s_serverNews;

    /// <summary>The player has left this session for another realm.</summary>
    private bool _hasChosenRealm;

    /// <summary>
    /// The answer is the whole state. What an answer to the last session has still brought to the login screen would be
    /// counted on top of it.
    /// </summary>
    public static void Send1005Msg()
    {
        JxItemDataMgr.SharedInstance.ClearPbItemList();
        JxCharacterDataMgr.SharedInstance.ClearServerData();
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_READ_PLAYER_ALL_DATA_1005);
    }

    public void PreSendHeartBeat(long lastServerTime)
    {
        if (lastServerTime > 0)
            (m_lastServerTimeTicks, m_lastRealTimeSinceStartUp) = (lastServerTime, Clock.RealTime);
        CancelCall(SendHeartBeat);
        CallRepeating(SendHeartBeat, HeartBeatPeriod, HeartBeatPeriod);
    }

    /// <summary>Tells the game server that the client is alive, and what time it believes it is.</summary>
    public void SendHeartBeat()
    {
        if (!m_staHadLogined || Scene.Name == LoginSceneName)
            return;
        var beat = new HeartBeatCS();
        if (m_lastServerTimeTicks > 0)
            beat.serverSyncTimestamp =
                m_lastServerTimeTicks + (long)((Clock.RealTime - m_lastRealTimeSinceStartUp) * 1000f);
        HttpMgr.HttpCmdRequest(ProtocolId.E_HEART_BEAT_1000, beat);
    }

    /// <summary>
    /// Says in passing, to somebody who has a window open, how it stands with the server. Only the latest is still true when it can be read.
    /// </summary>
    public static void TellInWindows(string text)
    {
        s_serverNews = text;
        if (JxPopupWindow.IsOverWindow && !Attention.BattleIsOpen)
            Attention.InPassing(() =>
            {
                if (s_serverNews != text)
                    return;
                s_serverNews = null;
                JxPopupWindow.ShowPopupWindow(text);
            });
    }

    private static void ApplySwitches(List<int> switchedOff)
    {
        JxFunctionOpenDataMgr.m_unopenBtnList = switchedOff;
        if (!JxPlatformDataMgr.SharedInstance.IsResSwitchBySDK())
            SetForApCheck(!JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_NOT_APPLE_REVIEW));
    }

    /// <summary>Applies a server message to the stores before any window sees it.</summary>
    private void GlobalNetworkProc(RspMsgCntx msgCntx)
    {
        SystemModeProc(msgCntx);
        PlayerDataProc(msgCntx);
        GuildWarProc(msgCntx);
        MessageCases<JxAppManager>.Run(this, msgCntx);
        StoreChanges.Note(msgCntx.msgType);
    }

    private void SystemModeProc(RspMsgCntx msg)
    {
        OnSessionMessage(msg);
        OnStartUpMessage(msg);
    }

    private void OnSessionMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SESSION_EXPIRED_101 when msg.Ok:
                EndSession(_hasChosenRealm ? "REALM_ASKS_LOGIN" : "SESSION_EXPIRED");
                break;
            // A session belongs to one realm.
            case ProtocolId.E_CHANGE_OR_EXIT_GS_1009:
                _hasChosenRealm = msg.Ok;
                break;
            case ProtocolId.E_HEART_BEAT_1000 when !msg.Ok:
                EndSession("SPEED_UP_TIPS");
                break;
            case ProtocolId.E_CREATE_PLAYER_1002 when msg is { Ok: false, Error.code: ErrSC.NeedsLogin }:
                EndSession("SESSION_EXPIRED");
                break;
            case ProtocolId.E_CREATE_PLAYER_1002 when msg.Accept():
                BeginSession();
                break;
            case ProtocolId.E_READ_PLAYER_ALL_DATA_1005 when msg.Ok:
                (isFirstEnterGame, PlayerLoginTime) = (true, Clock.RealTime);
                HttpMgr.HttpCmdRequest(
                    ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100,
                    new MallInfoCS { goodIdPlatform = JxPlatformDataMgr.SharedInstance.GetGoodIdPlatform() },
                    true
                );
                JxExternalResDownloadDataMgr.SharedInstance.CheckVerReq();
                break;
            case ProtocolId.E_SYNC_SERVER_TIME_1007 when msg.Ok:
                var time = msg.Read<SyncServerTimeSC>();
                (m_lastServerTimeTicks, m_lastRealTimeSinceStartUp) = (time.serverSyncTimestamp, Clock.RealTime);
                JxServerTime.getInstance().Zone = TimeSpan.FromMinutes(time.zoneMinutes);
                break;
            case ProtocolId.E_SERVER_SHUT_DOWN_9201 when msg.Ok && !m_isShutDownStart:
                (m_isShutDownStart, m_shutDownCountDown) = (true, msg.Read<ServerStopSC>().count_down);
                StartRoutine(StartServerCountDown);
                break;
        }
    }

    private void OnStartUpMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_LOGIN_LOGIN_SERVER_10002 when msg.Ok:
                var login = msg.Read<LoginWSC>();
                HttpMgr.m_allServeCmdUrl = login.allServerChatAdress;
                ApplySwitches(login.shieldSys);
                break;
            case ProtocolId.E_GET_SERVER_FUNC_SWITCH_10009:
                m_isCheckingFunctionSwitch = false;
                if (msg.Accept(out CheckShieldSysWSC switches))
                    ApplySwitches(switches.shieldSys);
                EnterLoginScene();
                break;
            case ProtocolId.E_CHECK_EXTERNAL_VERSION_16002 when msg.Accept(out VersionSmallWSC extras):
                JxExternalResDownloadDataMgr.SharedInstance.ProcessData(extras);
                break;
            case ProtocolId.E_DEVICE_ACTIVE_21000 when msg.Accept():
                Preferences.SetInt(JxPerferKeys.DeviceActive, 1);
                break;
        }
    }

    private void BeginSession()
    {
        (m_staHadLogined, _hasChosenRealm) = (true, false);
        PreSendHeartBeat(0);
        CancelCall(PreSendAllServeMsg);
        if (JxUtils.ParseInt(Localization.Get("TQF_ALL_CHAT_REPEAT_TIEM")) is >= ShortestChatPoll and var period)
            CallRepeating(PreSendAllServeMsg, 1f, period);
    }

    private void EndSession(string reasonKey)
    {
        StopSending();
        JxQueryWindow.Tell("SESSION_ENDED", Localization.Get(reasonKey), GobackToLoginWindowAndLogoutSDK);
    }

    private void StopSending()
    {
        m_staHadLogined = false;
        CancelCall(SendHeartBeat);
        CancelCall(PreSendAllServeMsg);
    }

    private void PreSendAllServeMsg()
    {
        if (m_staHadLogined && int.TryParse(Localization.Get("TQF_ALL_CHAT_UPDOWN_MAX_RECORD"), out var maxCount))
            HttpMgr.HttpAllServeCmdRequest(
                ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010,
                new SendWordChatCS
                {
                    srvId = JxLoginWindow.m_currSelectedServerInfo?.srvId ?? 0,
                    playerId = JxPlayer.sharedInstance.GetId(),
                    lastRead = JxChattingDataMgr.LastReadForServe,
                    maxCount = maxCount,
                }
            );
    }

    /// <summary>In real seconds, as a battle may run faster.</summary>
    private IEnumerator StartServerCountDown()
    {
        StopSending();
        while (m_shutDownCountDown > 0)
        {
            JxComeUpTipsWindow.AddTipContent(Localization.Format("SERVER_SHUT_DOWN_TIP", m_shutDownCountDown--));
            yield return Wait.RealSeconds(1);
        }
        if (JxBattleManager.IsInBattleScene() && !JxBattleDataMgr.SharedInstance.IsRealPvp())
        {
            // It needs nobody else, and its report waits for the server as in any outage.
            m_isShutDownStart = false;
            BeginSession();
            yield break;
        }
        GobackToLoginWindow();
        StartRoutine(TellOfClosing);
    }

    /// <summary>Whoever looked away during the countdown finds only the login window.</summary>
    private static IEnumerator TellOfClosing()
    {
        while (Scene.Name != LoginSceneName || AsyncLoadingScene.mStaIsLoadingNow)
            yield return null;
        JxQueryWindow.Tell("SERVER_CLOSED", Localization.Get("SERVER_HAS_CLOSED"));
    }

    private void StopServerCountDown()
    {
        m_isShutDownStart = false;
        StopRoutine(StartServerCountDown);
    }
}
