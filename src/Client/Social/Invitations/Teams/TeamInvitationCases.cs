namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>Tells of an invitation when it comes, whichever window is open.</summary>
internal static class TeamInvitationCases
{
    private static HashSet<int> s_known = [];

    [CasesOf<JxAppManager>]
    private static void Tell(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_TEAM_BE_INVITE_LIST_251020 || !msg.Ok)
            return;
        var teams = msg.Read<TeamInvitedListSC>().info;
        if (
            JxBeInviteWin.GetCurInstance() == null
            && teams.Find(team => !s_known.Contains(team.id)) is { players: [var host, ..] } fresh
        )
            Tidings.Tell("INVITE_NEWS", host.name, JxBeInviteItem.GoalOf(fresh));
        s_known = [.. teams.Select(team => team.id)];
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => s_known = [];
}
