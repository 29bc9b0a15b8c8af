/*
 * Turns server messages about the party into changes of the shared party state and into windows or
 * notices. Store keeps the party's data, Part handles its ending, SetOut the proposal, the entry
 * and the fight, and StandAtGate the door before entering. Three marks on Team link one message to
 * a later one: IsAsked and AskedAt for an open proposal, Gate for an open door. Most of what the
 * player sees is handed to Attention as an action that may run later, so such actions look at the
 * state again when it could have changed meanwhile.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The messages about the party and its way into the dungeon, heard whichever window is open.</summary>
internal static class PartyCases
{
    private static JxTeamDataMgr Team => JxTeamDataMgr.Instance;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_INFO_251012 when msg.Accept(out TeamInfoSC team):
                // True only for a party that has started and holds exactly one player. One player
                // who is still gathering, two who have started, or no info at all give false.
                JxDupMgr.IsSingleMode = team.info is { start: true, players.Count: 1 };
                // The partner is read before SetData stores the new party, in which only one
                // player is left. The action keeps hold of the leaver, so the name does not depend
                // on Team when the notice is shown.
                if (JxDupMgr.IsSingleMode && Team.Partner is { } leaver)
                    Attention.InPassing(() => JxPopupWindow.ShowText("DUP_MATE_HOME", leaver.name));
                Team.SetData(team);
                break;
            case ProtocolId.E_TEAM_MEMBER_READY_251058 when msg.Accept(out TeamMateReadySC mate):
                Team.SetMateReady(mate.confirm);
                break;
            case ProtocolId.E_TEAM_APPLYFOR_LIST_251015 when msg.Accept(out TeamApplyListSC applicants):
                Team.SetApplicants(applicants.players);
                break;
            case ProtocolId.E_GetScenePosInfoCS_2004 or ProtocolId.E_GetScenePlayerInfoCS_2002:
                Team.UpdateFollow();
                break;
            // Refused by the server, or by the guest later on. A pair's captain hears of a guest's refusal in the same way.
            case ProtocolId.E_TEAM_INVITE_SOME_ONE_251018:
                msg.Accept();
                break;
            case ProtocolId.E_TEAM_BE_INVITE_251019 when msg.Accept(out TeamHasInvitedSC invitation):
                JxCityMainUICtrl.m_isHaveTeamInvite = invitation.hasInvited;
                JxCityMainUICtrl.GetInstance()?.ShowTeamInviteFlag();
                break;
        }
    }

    [CasesOf<JxAppManager>]
    private static void Part(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept stands first in the condition, so it runs for a captain too; only the
            // dismissal is kept for the other member.
            case ProtocolId.E_TEAM_KICK_OFF_251022 when msg.Accept() && !Team.IsCaptain:
                JxTeamInfoPanel.Dismiss("TEAM_KICKED_TIP");
                break;
            case ProtocolId.E_TEAM_DISSOLVE_251023 when msg.Accept(out TeamOverCS ending):
                Messenger.Broadcast(JxMacro.E_TEAM_CLOSE_ADVENWIN);
                // Drops an open proposal, so that a question HearProposal has put off opens no
                // window for a party that has ended.
                Team.IsAsked = false;
                // An escape outranks the rest, even when the message answers the player's own
                // request. Without it, an answer confirms the player's own leaving, and a message
                // that came unasked dismisses the panel.
                if (ending.escape)
                    TellParting();
                else if (msg.IsAnswer)
                    Team.ConfirmLeaving();
                else
                    JxTeamInfoPanel.Dismiss("TEAM_OWN_ABSENCE");
                break;
        }
    }

    /// <summary>A party that is still gathering lives on without its mate; any other ends.</summary>
    private static void TellParting()
    {
        // The pattern also fails when there is no party or no partner. A captain in that position,
        // or one whose party has started, passes the second test as well and ends at the last
        // branch.
        if (Team is { IsCaptain: true, Party.start: false, Partner: { } mate })
            Attention.InPassing(() => JxPopupWindow.ShowText("TEAM_MATE_LEFT_TIP", mate.name));
        else if (!Team.IsCaptain && JxSceneDataMgr.SharedInstance.NextArea is { } area)
            JxTeamInfoPanel.Dismiss("TEAM_CAPTAIN_EXIT_AWAY", area.m_areaName);
        else
            JxTeamInfoPanel.Dismiss(Team.IsCaptain ? "TEAM_MATE_EXIT_TIP" : "TEAM_CAPTAIN_EXIT_TIP");
    }

    [CasesOf<JxAppManager>]
    private static void SetOut(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DUP_SINGLE_ENTER_251122 or ProtocolId.E_DUP_ENTER_251035 when msg.Accept():
                Attention.AfterBattle(Enter);
                break;
            case ProtocolId.E_TEAM_OPEN_ADVEN_251029 when msg.Accept():
                // An answer means that this player made the proposal and gets the confirming
                // window at once. Anybody else is being asked, perhaps in the middle of something.
                if (msg.IsAnswer)
                    JxAdvenConfirmWin.CreateWin();
                else
                    HearProposal();
                break;
            case ProtocolId.E_TEAM_ADVEN_OPERATE_251030:
                // Cleared before Accept is tried, so the question ends and its window closes even
                // if the message is not accepted.
                Team.IsAsked = false;
                Messenger.Broadcast(JxMacro.E_TEAM_CLOSE_ADVENWIN);
                if (!msg.Accept(out TeamConfirmSC answer))
                    break;
                // Consent leads to entering, whoever gave it. A refusal is told only when its id
                // is the partner's; the player's own refusal passes without a notice.
                if (answer.confirm)
                    Attention.AfterBattle(Enter);
                else if (Team.Partner is { } other && answer.id == other.id)
                    TellOfRefusal(other.name);
                break;
            // The instance is tested before Accept, so while a JxDupMgr exists this case does not
            // accept the message. GoAhead runs only if neither a gate nor a confirming window is
            // there; the notice is shown in both cases.
            case ProtocolId.E_DUP_CHANGE_FORMATION_251063
                when JxDupMgr.instance == null && msg.Accept(out DoubleZoneStatusBroadcastCS mate) && mate.status:
                if (Team.Gate == null && Scene.Find<JxAdvenConfirmWin>() == null)
                    Team.GoAhead();
                Attention.InPassing(() => JxPopupWindow.ShowText("TEAM_MATE_BUSY", Team.Partner?.name));
                break;
            case ProtocolId.E_DUP_BATTLE_251036 when msg.Accept(out DoubleZoneChallengeSC challenge):
                // The captain may challenge while the mate is still loading the map, or reading the last result.
                Attention.OnArrival(() => Fight(challenge));
                break;
        }
    }

    [CasesOf<JxAppManager>]
    private static void StandAtGate(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DUP_READLY_ENTER_251032 when msg.Accept(out DoubleZoneEnterReadySC gate):
                Team.Gate = gate;
                if (Team.IsCaptain)
                    Attention.AfterBattle(JxDupEntSeleWin.Create);
                else
                {
                    if (!Attention.IsPlayerFree)
                        KeepWaiting();
                    // The function names what still stands in the way, and null means that nothing
                    // does. A captain, by contrast, waits only for the end of a battle.
                    Attention.Run(WhatKeepsFromGate, JxDupEntSeleWin.Create);
                }
                break;
            case ProtocolId.E_DUP_COMFIRM_CANCEL_251034 when msg.Accept(out DoubleZoneEnterConfirmSC answer):
                // An answer that is neither Ready nor NotReady closes the gate altogether, while
                // these two leave it open.
                if (answer.confirm is not (JxDupEntSeleWin.Ready or JxDupEntSeleWin.NotReady))
                    Team.Gate = null;
                // The captain's own answer must not change the mate's mark. Without a party
                // masterId is null, which differs from any id, so the mark is then set as well.
                // Every value but Ready marks the mate as not ready.
                if (answer.id != Team.Party?.masterId)
                    Team.SetMateReady(answer.confirm == JxDupEntSeleWin.Ready);
                break;
        }
    }

    /// <summary>A mate who was left behind on the last map comes to the door by way of a new map, on which the party must be known again.</summary>
    private static string? WhatKeepsFromGate() =>
        !Attention.IsPlayerFree ? "what the player is busy with"
        : Team.TeamInfoSC == null ? "the news of the party"
        : null;

    /// <summary>A mate who is busy is asked afterwards, if the captain has the patience, who is told.</summary>
    private static void HearProposal()
    {
        (Team.IsAsked, Team.AskedAt) = (true, Clock.RealTime);
        if (!Attention.IsPlayerFree)
            KeepWaiting();
        // IsAsked is tested again when the action runs, because an answer or the end of the party
        // may have cleared it. The window gets the time at which the proposal came, not the time
        // at which it opens.
        Attention.WhenFree(() =>
        {
            if (Team.IsAsked)
                JxAdvenConfirmWin.CreateWin(Team.AskedAt);
        });
    }

    /// <summary>Tells the captain why no answer comes, and the mate that one is waited for.</summary>
    private static void KeepWaiting()
    {
        Team.TellBusy();
        // The notice may run later than TellBusy, so it is left out if the player has become free
        // by then.
        Attention.InPassing(() =>
        {
            if (!Attention.IsPlayerFree)
                JxPopupWindow.ShowText("TEAM_WAITS_FOR_YOU", Team.Partner?.name);
        });
    }

    private static void TellOfRefusal(string? name)
    {
        // Chosen now and not within the action, so the wording fits the role the player had when
        // the refusal came.
        var key = Team.IsCaptain ? "TEAM_ADVEN_REFUSED" : "TEAM_ADVEN_WITHDRAWN";
        Attention.InPassing(() => JxPopupWindow.ShowText(key, name));
    }

    /// <summary>
    /// Both ways in, the direct one and the agreed proposal, end here. A gate window that is found
    /// after the broadcast leads through by itself; otherwise the move to the dungeon area is
    /// requested. Gate is cleared last, so it is still set while GoThrough runs.
    /// </summary>
    private static void Enter()
    {
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        if (Scene.Find<JxDupEntSeleWin>() is { } gate)
            gate.GoThrough();
        else
            JxSceneDataMgr.SendTransmitMessage(DungeonViews.Area);
        Team.Gate = null;
    }

    private static void Fight(DoubleZoneChallengeSC challenge)
    {
        // Set before the battle starts, and from the challenge itself: one player gives true, two
        // give false. This replaces what Store derived from the party.
        JxDupMgr.IsSingleMode = challenge.players.Count == 1;
        JxInstanceItem.GoTeamPVEBattle(challenge, JxSceneDataMgr.SharedInstance.GetNpcInfo(challenge.id));
    }
}
