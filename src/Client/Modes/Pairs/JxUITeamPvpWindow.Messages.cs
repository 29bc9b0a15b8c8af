/*
 * NetworkProc hands messages to Apply at once, but during a battle it holds back those that change
 * the room until the battle is over. A found match runs through ShowOpponents, PlayInterlude and
 * StartTeamPvpBattle, with the battle kept in m_teamPvpBattleSC. CloseBattleSceneEvent ends it and
 * rebuilds the room from m_teamPvpUIInfo if a record is there. Departures and kicks end in SeeOff,
 * while SetMatchState keeps the versus panel and the buttons in step with the search.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Pairs;

// What the server says of the room, and the way into a battle and back. The match flow sees to the fight link.
public sealed partial class JxUITeamPvpWindow
{
    [Bound]
    private MatchFlow m_flow = null!;

    /// <summary>How often the room was sent whole during a battle, which makes earlier news of it void.</summary>
    private int _renewals;
    private PVPGetBattleSC? m_teamPvpBattleSC;
    private bool _isInvited,
        m_isTeamPvpBattle,
        _wasAway,
        _hasLeft;

    public void StartTeamPvpBattle()
    {
        // The link may have been lost during the interlude.
        if (m_teamPvpBattleSC is null)
            return;
        m_isTeamPvpBattle = true;
        // Cleared at the start, so that whatever CloseBattleSceneEvent finds here was stored after
        // the battle began.
        JxRealPvpDataMgr.SharedInstance.m_teamPvpUIInfo = null;
        JxInstanceItem.GoTeamPvpBattle(m_teamPvpBattleSC);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Captured now and compared in ApplyLate. If a kick arrives at count 2 and the whole room
        // is sent afterwards, the count is 3 when the battle ends and the kick is dropped.
        int known = _renewals;
        // In a battle it takes less to be given up than elsewhere.
        if (msg.msgType == E_TEAM_PVP_CLOSE_PANEL_251045)
            _wasAway = !msg.IsAnswer && (HttpMgr.WasAway || HttpMgr.HadOutage);
        // During a battle only departures, kicks, ready notices and team changes are kept for
        // later. A join is merely counted, and other types are dropped here.
        if (!m_isTeamPvpBattle)
            Apply(msg);
        else if (msg.msgType == E_TEAM_PVP_JOIN_SUCC_251044)
            _renewals++;
        else if (
            msg.msgType
            is >= E_TEAM_PVP_CLOSE_PANEL_251045
                and <= E_TEAM_PVP_PREPARE_251047
                or E_TEAM_PVP_UPDATE_FORMATION_251052
        )
            Attention.AfterBattle(() => ApplyLate(msg, known));
    }

    private void ApplyLate(RspMsgCntx msg, int renewals)
    {
        // The window may have been closed by the time the battle is over.
        if (!IsDoomed && renewals == _renewals)
            Apply(msg);
    }

    private void Apply(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_TEAM_PVP_SEND_INVITE_LIST_251042 when msg.Accept(out Team2PInviteListSC list):
                OpenInvitePanel(list, isRenewal: !msg.IsAnswer);
                break;
            case E_TEAM_PVP_INVITE_FRIEND_251043 when msg.Accept():
                JxUIInviteFriendItem.m_inviteFriendItem?.SetInviteActive(false);
                break;
            // The main screen's button is out of sight, and two friends may well look for each other here.
            case E_TEAM_BE_INVITE_251019 when msg.Accept(out TeamHasInvitedSC invitation):
                _isInvited = invitation.hasInvited;
                Attention.Run(WhatHidesRoom, AnswerInvitation);
                break;
            case E_TEAM_PVP_SEND_MYSELF_INFO_251041 when msg.Ok && msg.Read<Team2PInfoSC>().info is { } member:
                RenewTries(member);
                break;
            case E_TEAM_PVP_JOIN_SUCC_251044 when msg.Ok:
                InitTeammate(msg.Read<Team2PJoinSC>());
                break;
            case E_TEAM_PVP_CLOSE_PANEL_251045:
                // A close message that is not accepted counts as the player's own leaving, so the
                // window shuts in that case too.
                SeeOff(msg.Accept(out Team2PExitSC exit) ? exit.id : OwnId);
                break;
            case E_TEAM_PVP_KICK_251046 when msg.Accept(out Team2PKickOffSC kicked):
                KickMate(kicked.id);
                break;
            // Without a mate the id is compared with null, so the notice is ignored.
            case E_TEAM_PVP_PREPARE_251047 when msg.Accept(out Team2PReadySC notice) && notice.id == m_mateTeamInfo?.id:
                rightItem.SetPrepareState(notice.ready);
                // Besides choosing the button, this takes down the versus panel and forgets a
                // battle already found.
                SetMatchState(isCancel: true);
                break;
            case E_TEAM_PVP_MATCH_251051:
                SetMatchState(isCancel: !msg.Accept());
                break;
            // The player's own team is skipped, as it is shown locally when it is edited.
            case E_TEAM_PVP_UPDATE_FORMATION_251052
                when msg.Accept(out Team2PSyncFormation team) && team.playerId != OwnId:
                SetFormation(team.playerId, team.formation);
                break;
        }
    }

    /// <summary>The room itself covers the world, so the player is asked as soon as nothing lies over it.</summary>
    private string? WhatHidesRoom() =>
        IsDoomed || !_isInvited ? null
        : Attention.BattleIsOpen ? "a battle"
        : !Object.IsActiveInHierarchy ? "another window"
        : Attention.WhatCoversWindow();

    private void AnswerInvitation()
    {
        // Time may pass between the invitation and this call, in which it can lapse or a mate can
        // join, so the conditions are checked again.
        if (!IsDoomed && _isInvited && m_mateTeamInfo is null && JxBeInviteWin.GetCurInstance() is null)
            JxBeInviteWin.CreateWin();
    }

    private void KickMate(int mateId)
    {
        if (mateId == OwnId)
            JxPopupWindow.ShowText("TEAM_PVP7");
        // For the one who was kicked this closes the window; for the one who stays it names the
        // leaver and frees the place.
        SeeOff(mateId);
    }

    private void SeeOff(int leaverId)
    {
        if (leaverId == OwnId)
        {
            // Must be set before the window closes, or OnDestroy would send the server a close
            // request for a room already left.
            _hasLeft = true;
            if (_wasAway)
                JxPopupWindow.ShowText("PAIRS_OWN_ABSENCE");
            JxUIWindowMgr.CloseWindow(Id);
            return;
        }
        // The name is looked up before the room is rebuilt below, which replaces the records of
        // captain and mate.
        if (new[] { m_captainTeamInfo, m_mateTeamInfo }.FirstOrDefault(member => member?.id == leaverId) is { } leaver)
            JxPopupWindow.ShowText("PAIRS_LEFT", leaver.name);
        // If the captain goes, the mate takes over the left side. An id that belongs to neither
        // changes nothing.
        if (leaverId == m_captainTeamInfo.id && m_mateTeamInfo is { } mate)
            ChangeCaptain(mate);
        else if (leaverId == m_mateTeamInfo?.id)
            SetMateUnInviteState();
    }

    /// <summary>However a search or a battle has ended, the versus panel goes.</summary>
    private void SetMatchState(bool isCancel)
    {
        // StartTeamPvpBattle checks only this field, so clearing it keeps an interlude that is
        // still playing from launching a battle that was called off.
        if (isCancel)
            m_teamPvpBattleSC = null;
        m_preparePanel.SetActive(!isCancel);
        leftItem.SetAvatar(isCancel);
        rightItem.SetAvatar(isCancel);
        if (!isCancel)
            OpenPrepare();
        // The right item is the mate's, so for a player who is not the captain its ready mark is
        // their own.
        ChangeMatchBtnState(
            !isCancel ? BTNSTATE.E_CANCELMATCH
            : IsCaptain ? BTNSTATE.E_MATCH
            : rightItem.IsPrepare ? BTNSTATE.E_CANCELPREPARE
            : BTNSTATE.E_PREPARE
        );
    }

    private void OpenPrepare()
    {
        // OfType skips a missing mate. The captain takes slot 0 and the mate slot 1.
        foreach (var (slot, member) in new[] { m_captainTeamInfo, m_mateTeamInfo }.OfType<Team2PInfo>().Index())
            m_preparePanel.SetData(slot, member.name, member.score, member.model);
    }

    private void ShowOpponents(PVPGetBattleSC battle)
    {
        m_teamPvpBattleSC = battle;
        m_cancelMatchBtn.SetActive(false);
        var opponents = battle.teams[0].players;
        // Opponents come after the own pair: two of them take slots 2 and 3.
        foreach (var (index, player) in opponents.Index())
            m_preparePanel.SetData(opponents.Count + index, player.name, player.score, player.modelName);
    }

    private void PlayInterlude(PVPGetBattleSC battle)
    {
        m_teamPvpBattleSC = battle;
        // True sorts before false and ties keep their order, so the player's team comes first and
        // the player leads it. For teams (1, 2) and (3, 4) with the player as 4, the result is 4,
        // 3, 1, 2.
        JxTeamPVPInterludeUIRoot.Create(
            [
                .. battle
                    .teams.OrderByDescending(team => team.players.Exists(player => player.playerId == OwnId))
                    .SelectMany(team => team.players.OrderByDescending(player => player.playerId == OwnId)),
            ],
            StartTeamPvpBattle
        );
    }

    private void CloseBattleSceneEvent()
    {
        // The event is also heard when no battle of pairs was started from here, and then the room
        // stays untouched.
        if (!m_isTeamPvpBattle)
            return;
        m_isTeamPvpBattle = false;
        if (JxRealPvpDataMgr.SharedInstance.m_teamPvpUIInfo is { } room)
            InitTeammate(room);
    }
}
