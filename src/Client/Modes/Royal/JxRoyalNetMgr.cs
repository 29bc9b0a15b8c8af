/*
 * Turns the replies about a free-for-all into broadcasts for the lobby and the battle, and opens
 * the link to the fight server. OnCreate ties each message id to a handler or a relay. A match
 * result with code 0 launches the link, a good login then asks for the teams, and their arrival is
 * relayed. Failures of login or link meet in Abandon, which closes the link and hands
 * TryConnectFightServer to the message window.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Royal;

/// <summary>Serves a free-for-all from the search to the result. It lives on the lobby, also while that is hidden.</summary>
public sealed class JxRoyalNetMgr : ManySidedNetMgr
{
    /// <summary>
    /// Equal numbers for different fields: Withdrawn is compared with a cancel reply's state,
    /// NoMatch with a match result's code.
    /// </summary>
    private const int Withdrawn = 1,
        NoMatch = 1;
    private const float CancelPatience = 10;

    private static JxRoyalNetMgr? m_Instance;

    /// <summary>
    /// Token of the last accepted match result, kept so that a repeat of it does not launch the
    /// link twice.
    /// </summary>
    private string m_Token = "";
    private bool _isMatched;

    public static JxRoyalNetMgr? Instance => m_Instance.OrNull();

    public static void OnCloseMatchTimeOutTips() => Messenger.Broadcast(JxMacro.E_CLOSE_MATCH_TIMEOUT);

    /// <summary>A lost link is not made again: the battle, if one is open, and the search end.</summary>
    public static void TryConnectFightServer()
    {
        // The scene is closed only if a battle is open, but the exit from the match is broadcast
        // in either case.
        if (JxBattleManager.IsInBattleScene())
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
        Messenger.Broadcast(JxMacro.E_REAL_PVP_EXIT_MATCH);
    }

    protected override void OnCreate()
    {
        m_Instance = this;
        base.OnCreate();
        Handle(E_REAL_PVP_MATCH_1901, OnMatchRequested);
        Handle(E_REAL_PVP_MATCH_RESULT_1902, OnMatchResult);
        Handle(E_REAL_PVP_CANCEL_MATCH_1903, OnMatchCancelled);
        Handle(E_REAL_PVP_BATTLE_RESULT_1905, OnBattleResult);
        Handle(E_REAL_PVP_LOGIN_SERVER_10001, OnLogin);
        Handle(E_REAL_PVP_ACTION_REQ_10013, msg => msg.Accept());
        Handle(E_TCL_LC_ERROR_444444, _ => Abandon(Localization.Get("SERVER_DISCONNECTED")));
        Relay<PVPBattleSC>(E_REAL_PVP_GET_INFO_1911, JxMacro.E_REAL_PVP_GET_INFO_1911);
        Relay<PVPGetBattleSC>(E_REAL_PVP_TEAMS_INFO_10011, JxMacro.E_REAL_PVP_TEAMS_INFO_10011);
        Relay<PVPBattleEndCS>(E_REAL_PVP_BATTLE_END_10021, JxMacro.E_REAL_PVP_BATTLE_END_10021);
        Relay<PVPOfflineSC>(E_REAL_PVP_OFFLINE_10022, JxMacro.E_REAL_PVP_OFFLINE_10022);
        Relay<PVPBattleScoreRankingsSC>(E_REAL_PVP_RANKING_10031, JxMacro.E_REAL_PVP_RANKING_10031);
    }

    private void OnMatchRequested(MsgNode msg)
    {
        // Cleared before the reply is checked, so that a match from an earlier search does not
        // suppress the waiting window in OnMatchCancelled.
        _isMatched = false;
        if (!msg.Accept())
            Messenger.Broadcast(JxMacro.E_REAL_PVP_EXIT_MATCH);
    }

    /// <summary>Too late to withdraw: the match is on its way, or has come a moment before.</summary>
    private void OnMatchCancelled(MsgNode msg)
    {
        if (!msg.Accept(out PVPCancelRequestMatchSC cancel))
            return;
        if (cancel.state == Withdrawn)
            Messenger.Broadcast(JxMacro.E_REAL_PVP_EXIT_MATCH);
        else if (!_isMatched)
            JxWaitingWindow.ShowWaitingWindow(CancelPatience);
    }

    /// <summary>An error, which tells of a void match, is shown by the battle screen.</summary>
    private static void OnBattleResult(MsgNode msg)
    {
        // Done for errors too: once a result is here, the message that Abandon raised about the
        // lost link is out of date.
        JxQueryWindow.Withdraw(TryConnectFightServer);
        // Other many-sided battles share this id, so only the two Royal types are passed on. The
        // body is read only after msg.Ok holds.
        if (
            msg.Ok
            && msg.Read<PVPBattleResult2>() is var result
            && (ManySidedBattle)result.battleType is ManySidedBattle.Royal or ManySidedBattle.RoyalSD
        )
            Messenger.Broadcast(JxMacro.E_REAL_PVP_BATTLE_RESULT_1905, result);
    }

    private static void OnLogin(MsgNode msg)
    {
        // A reply can be Ok and still carry a refusal in its state; anything but 0 is abandoned
        // like an error.
        if (msg.Ok && msg.Read<PVPLoginSC>().state == 0)
            F_SendTcpMsg(E_REAL_PVP_TEAMS_INFO_10011, 0);
        else
            Abandon(msg.ReasonOr(Localization.Get("REAL_PVP_LOGIN_FAILED")));
    }

    private static void Abandon(string reason)
    {
        TcpLcMgr.CloseNetwork();
        JxUIRoyalBeforeFight.Cancel();
        JxLockScreenWindow.Hide();
        string titleKey = Attention.BattleIsOpen ? "CONNECTION_LOST" : "MATCH_OFF";
        JxQueryWindow.Tell(titleKey, reason, TryConnectFightServer);
    }

    private void OnMatchResult(MsgNode msg)
    {
        if (!msg.Accept(out PVPMatchResultSC match))
            return;
        JxWaitingWindow.HideWaitingWindow();
        // Set before the token check, so a repeated result still counts as matched.
        _isMatched = match.code == 0;
        if (match.code == NoMatch)
            JxQueryWindow.Tell("MATCH_OFF", Localization.Get("MATCH_FAILED"), OnCloseMatchTimeOutTips);
        if (match.token == m_Token)
            return;
        m_Token = match.token;
        if (match.code == 0)
            TcpLcMgr.LuanchTcpLC(match.host, match.port, match.token);
    }
}
