/*
 * Answers clicks in the room of pairs by opening windows or sending requests. Handlers with
 * conditions put them to Refuses first, which shows one popup and stops them. A click on ready,
 * kick or match does not change the room by itself: that happens when the server's message reaches
 * Apply. Only the player's own team is shown straight away, by ShowOwnTeam and
 * UpdateSelfFormation.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Pairs;

public sealed partial class JxUITeamPvpWindow
{
    private static void RankListen() => JxRankingPanel.Open(RankingPanelEnum.CurServerDouble);

    private static void RuleListen() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_6"), Localization.Get("TEAM_PVP17"));

    private static void RewardListen() => JxUITeamPvpRewardWindow.Create();

    private static void CloseBtnListen() => HttpMgr.HttpCmdWaitingRequest(E_TEAM_PVP_CLOSE_PANEL_251045);

    private static void InviteBtnListen() => HttpMgr.HttpCmdWaitingRequest(E_TEAM_PVP_SEND_INVITE_LIST_251042);

    private static void CancelPreparListen() => SendReady(false);

    private static void SendReady(bool ready) =>
        HttpMgr.HttpCmdWaitingRequest(E_TEAM_PVP_PREPARE_251047, new Team2PReadyCS { ready = ready });

    /// <summary>Shows the first of the reasons that holds; false if none does.</summary>
    private static bool Refuses(params (bool Holds, string Key)[] reasons)
    {
        // The order of the arguments is their priority. If no reason holds, FirstOrDefault gives
        // the default tuple, whose Key is null.
        string? key = reasons.FirstOrDefault(reason => reason.Holds).Key;
        if (key is not null)
            JxPopupWindow.ShowText(key);
        return key is not null;
    }

    private static void OpenTeamEditor(bool isOwnCard)
    {
        if (!Refuses((!isOwnCard, "TEAM_PVP4")))
            JxUIDataMgr.Instance.OpenGoGameUI(
                GoGameStyle.GOGAME_DEFEND,
                GoGameOpenStyle.GOGAMEOPEN_YES,
                Formationtype.FORMATION_PVP_TEAM_PVP,
                Localization.Get("ACTIVITY_TITLE_152")
            );
    }

    /// <summary>
    /// The left card is the captain's and the right one the mate's, so whose card is whose depends
    /// on IsCaptain alone.
    /// </summary>
    private void OwnerAdjustListen() => OpenTeamEditor(IsCaptain);

    private void AdjustListen() => OpenTeamEditor(!IsCaptain);

    private void KickListen()
    {
        // A captain without a mate passes the check, but the pattern then fails and nothing is
        // sent.
        if (!Refuses((!IsCaptain, "TEAM_PVP6")) && m_mateTeamInfo is { } mate)
            HttpMgr.HttpCmdWaitingRequest(E_TEAM_PVP_KICK_251046, new Team2PKickOffCS { id = mate.id });
    }

    private void MatchListen()
    {
        // Without a mate the second reason holds, since SetOppositeInfo has reset the right item's
        // ready mark.
        bool isRefused = Refuses(
            (!IsCaptain, "NG_TWOPVP_WARNING_01"),
            (!rightItem.IsPrepare, "TEAM_PVP9"),
            (leftItem.IsNonemateFormation, "TEAM_PVP18"),
            (m_captainRemainMatchTimes < 1, "TEAM_PVP10"),
            (m_mateRemainMatchTimes < 1, "TEAM_PVP11")
        );
        if (!isRefused)
            HttpMgr.HttpCmdWaitingRequest(
                E_TEAM_PVP_MATCH_251051,
                new PVPRequestMultiMatchCS { type = (int)ManySidedMatch.Pairs }
            );
    }

    private void CancelMatchListen()
    {
        if (!Refuses((!IsCaptain, "TEAM_PVP12")))
            m_flow.DoCancelMatchEvent();
    }

    private void PrepareListen()
    {
        if (!Refuses((rightItem.IsNonemateFormation, "TEAM_PVP18")))
            SendReady(true);
    }

    private void ShowOwnTeam() => SetFormation(OwnId, JxUIDataMgr.Instance.F_GetTeamPVP().GetCards());

    private void UpdateSelfFormation(string team)
    {
        JxTeamsData.SaveModeTeam(TeamType.E_TYPE_TEAM_PVP, team);
        // OfType drops members for whom no card is found, so fewer cards may be shown than the
        // text names.
        SetFormation(
            OwnId,
            [.. FormationText.Members(team).Select(JxCharacterDataMgr.SharedInstance.GetPbCard).OfType<Card>()]
        );
    }
}
