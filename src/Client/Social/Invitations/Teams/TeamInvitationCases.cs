/*
 * Compares each new list of party invitations with the one before and tells of the first that is
 * new and the first that has gone. Parties are matched by id alone, and one without players is not
 * told of, because its first player supplies the name.
 */
namespace Fernreach.Client.Social.Invitations.Teams;

/// <summary>Tells of an invitation when it comes, and when it goes, whichever window is open.</summary>
internal static class TeamInvitationCases
{
    private static List<TeamInfo> s_known = [];

    [CasesOf<JxAppManager>]
    private static void Tell(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_TEAM_BE_INVITE_LIST_251020 || !msg.Ok)
            return;
        var teams = msg.Read<TeamInvitedListSC>().info;
        if (
            JxBeInviteWin.GetCurInstance() == null
            && teams.Find(team => !Holds(s_known, team)) is { players: [var host, ..] } fresh
        )
            Tidings.Tell("INVITE_NEWS", host.name, JxBeInviteItem.GoalOf(fresh));
        // What goes by the player's own answer is no news.
        if (!IsAnswered(msg) && s_known.Find(team => !Holds(teams, team)) is { players: [var former, ..] } ended)
            Tidings.Tell("INVITE_ENDED", former.name, JxBeInviteItem.GoalOf(ended));
        // This must follow both comparisons; stored earlier, the new list would be compared with
        // itself and nothing would ever differ.
        s_known = teams;
    }

    private static bool IsAnswered(RspMsgCntx msg) =>
        msg.Cause
            is ProtocolId.E_TEAM_RECEIVE_INVITE_251021
                or ProtocolId.E_TEAM_REFUSE_INVITE_251025
                or ProtocolId.E_TEAM_APPLY_JOIN_251024;

    private static bool Holds(List<TeamInfo> teams, TeamInfo wanted) => teams.Exists(team => team.id == wanted.id);

    /// <summary>
    /// Otherwise the next player's first list would be compared with the invitations of the player
    /// before.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => s_known = [];
}
