namespace Fernreach.Client.Modes.Challenges;

/// <summary>The room of an accepted challenge. Both have a minute to get ready, before each battle.</summary>
public sealed class JxPrivatePvpWindow : DuelRoom
{
    private const float CST_COUNT_DOWN_VAL = 60;

    private FriendFightMsg m_privatePvpMsgInfo = new();
    private bool m_isFirstEnter = true;
    private bool _hasOtherLeft,
        _isOtherReady;

    protected override float? TimeLeft => CST_COUNT_DOWN_VAL - (Clock.RealTime - m_lastRealTime);

    public static SceneObject? Create(FriendFightMsg fightMsg)
    {
        var window = JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_PRIVATE_PVP);
        window?.Require<JxPrivatePvpWindow>().Show(Teams.GetRealPvpTeamCardList(), fightMsg);
        return window;
    }

    public void Show(List<Card> ourCardList, FriendFightMsg fightMsg)
    {
        m_privatePvpMsgInfo = fightMsg;
        CreatePlayer(ourCardList);
        InitPvpInfo(fightMsg.pvpInfo!);
    }

    public override void DoCancelPrepareEvent()
    {
        ActivePrepareBtn(true);
        DoEventReq(ReplyType.CancelReady);
    }

    protected override void GetReady()
    {
        ActivePrepareBtn(false);
        DoEventReq(ReplyType.Ready);
    }

    protected override void Quit() => DoEventReq(ReplyType.QuitFight);

    protected override void OnEnable()
    {
        base.OnEnable();
        // After a battle the room may appear before it hears that the battle is over, and the new minute has yet to begin.
        if (m_isPreparing && !IsOver && !IsFighting)
            RestartCountDown();
    }

    protected override void OpenScene(PVPGetBattleSC battle)
    {
        base.OpenScene(battle);
        _isOtherReady = false;
        // The match may have come just after the time ran out.
        if (!_hasOtherLeft)
            EndWith(null);
    }

    protected override void CloseScene()
    {
        base.CloseScene();
        m_lastRealTime = Clock.RealTime;
        if (!IsOver)
            RestartCountDown();
    }

    /// <summary>Nobody can get ready while the server is away, so that takes nothing off the minute.</summary>
    protected override IEnumerator StartCountDown()
    {
        for (float now = Clock.RealTime; CST_COUNT_DOWN_VAL - (now - m_lastRealTime) is >= 0 and var left; )
        {
            ShowWait((int)left);
            yield return null;
            float passed = Clock.RealTime - now;
            now += passed;
            if (HttpMgr.IsServerSilent)
                m_lastRealTime += passed;
        }
        EndWith("REAL_PVP_OP_TIME_OUT");
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (IsOver)
            return;
        switch (msg.msgType)
        {
            case ProtocolId.E_REAL_PVP_GET_INFO_1911 when msg.Ok && m_isFirstEnter:
                m_isFirstEnter = false;
                if (Season.GetInfos() is { isSettlementTime: false })
                    JxQueryWindow.Tell("ACTIVE_OUT_OF_HOURS", Localization.Get("PVP_OUT_OF_HOURS"));
                break;
            case ProtocolId.E_FRIEND_FIGHT_STATES_5231 when msg.Ok:
                msg.Read<FriendFightStatusSC>()
                    .askMsg.FindAll(fight => fight.indexId == m_privatePvpMsgInfo.indexId)
                    .ForEach(fight => FollowOther((ReplyType)fight.status));
                break;
            case ProtocolId.E_FRIEND_FIGHT_REPLY_5232 when !msg.Ok:
                ActivePrepareBtn(true);
                break;
        }
    }

    private void FollowOther(ReplyType state)
    {
        switch (state)
        {
            case ReplyType.Ready or ReplyType.CancelReady:
                _isOtherReady = state == ReplyType.Ready;
                break;
            case ReplyType.QuitFight:
                EndWithOther(IsOwnAbsence ? "CHALLENGE_OWN_ABSENCE" : "REAL_PVP_OP_QUIT");
                break;
            // The challenger took it back just as it was accepted, and needs no telling.
            case ReplyType.Cancel when JxInteractionDataMgr.IsAttacker(m_privatePvpMsgInfo.attackeId):
                CloseWindow();
                break;
            case ReplyType.Cancel:
                EndWithOther("INVITE_WITHDRAWN");
                break;
        }
    }

    private void EndWithOther(string key)
    {
        _hasOtherLeft = true;
        StopRoutine(StartCountDown);
        EndWith(key);
    }

    /// <summary>Whoever is ready is told for whom the room waits.</summary>
    private void ShowWait(int left)
    {
        if (m_isPreparing && !_isOtherReady)
            ShowTimeLeft(left);
        else
            ShowState(
                Localization.Format(m_isPreparing ? "CHALLENGE_WAITED_FOR" : "CHALLENGE_WAIT", left / 60, left % 60)
            );
    }

    private void DoEventReq(ReplyType state) => JxInteractionDataMgr.Answer(m_privatePvpMsgInfo, state);
}
