namespace Fernreach.Server.Social.Invitations;

/// <summary>Each mode adds its teams whose invitation the player may still accept.</summary>
public sealed record InvitationsAsked(List<TeamInfo> Teams) : GameEvent;

/// <summary>The player has answered a team. The mode that owns the id acts, and says so.</summary>
public sealed record InvitationAnswered(int TeamId, bool IsAccepted) : GameEvent
{
    public bool IsKnown { get; set; }
    public bool IsDungeonParty { get; set; }
}

/// <summary>
/// The one list of invitations that a player has from dungeon parties and pairs, and the rules that both share. A mode
/// adds what it asks of its members, and offers guests by the same test by which it lets them be invited.
/// </summary>
public sealed class TeamInvitations : Feature
{
    private bool _isStale;

    /// <summary>Whether this player may ask somebody along just now. Whoever is blocked is no friend.</summary>
    public bool MayAsk(Player guest) =>
        Get<Friendships>().IsFriend(guest.Id) && (guest.IsBot || Call.OnlineIds.Contains(guest.Id));

    /// <summary>Tells the client, as the request ends, which invitations wait: their window may be open.</summary>
    public void Announce() => _isStale = true;

    public override void Flush()
    {
        if (!_isStale)
            return;
        _isStale = false;
        Push(ProtocolId.E_TEAM_BE_INVITE_LIST_251020, List());
    }

    /// <summary>Also when there is none: the client may still have the mark of another account.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void Remind() => _isStale = true;

    [Handles(ProtocolId.E_TEAM_BE_INVITE_LIST_251020)]
    private TeamInvitedListSC List()
    {
        var list = new TeamInvitedListSC();
        list.info.AddRange(Gather());
        Push(ProtocolId.E_TEAM_BE_INVITE_251019, new TeamHasInvitedSC { hasInvited = list.info.Count > 0 });
        return list;
    }

    [Handles(ProtocolId.E_TEAM_RECEIVE_INVITE_251021)]
    private TeamAcceptInvitedSC Accept(TeamAcceptInvitedCS request)
    {
        var answer = Answer(request.id, isAccepted: true);
        Require(answer.IsKnown, "That invitation no longer stands.");
        return new() { doubleZone = answer.IsDungeonParty };
    }

    [Handles(ProtocolId.E_TEAM_REFUSE_INVITE_251025)]
    private RefuseInviteSC Refuse(RefuseInviteCS request)
    {
        var team = Gather().Find(team => team.id == request.teamId);
        Answer(request.teamId, isAccepted: false);
        if (team != null)
            Call.GetPlayer(team.masterId)
                .PushError(ProtocolId.E_TEAM_INVITE_SOME_ONE_251018, $"{Player.Name} cannot come along just now.");
        return new() { teamId = request.teamId };
    }

    /// <summary>Neither can join the other any more.</summary>
    [Listens]
    private void Withdraw(PlayerBlocked blocked)
    {
        RefuseAllOf(blocked.PlayerId);
        Call.GetPlayer(blocked.PlayerId).Get<TeamInvitations>().RefuseAllOf(Player.Id);
    }

    private void RefuseAllOf(int hostId)
    {
        foreach (var team in Gather().Where(team => team.masterId == hostId))
            Answer(team.id, isAccepted: false);
    }

    private InvitationAnswered Answer(int teamId, bool isAccepted)
    {
        var answer = new InvitationAnswered(teamId, isAccepted);
        Player.Raise(answer);
        Announce();
        return answer;
    }

    private List<TeamInfo> Gather()
    {
        var asked = new InvitationsAsked([]);
        Player.Raise(asked);
        return asked.Teams;
    }
}
