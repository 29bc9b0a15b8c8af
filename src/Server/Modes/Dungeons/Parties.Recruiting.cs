/*
 * Fills the vacant second place of a party, either by a player applying and the captain admitting
 * them, or by the captain inviting and the friend accepting. Both routes end in Join, which checks
 * the room again, seats the mate and settles the party's other applications and invitations. The
 * pending requests are kept on the party itself, in Applicants and Invited. Each method acts for
 * the Player of its own instance, so a captain seats somebody else by calling that player's
 * Parties. Meanwhile a deadline that renews itself clears out applicants who have gone, and
 * dissolves a gathering party whose leader has.
 */
namespace Fernreach.Server.Modes.Dungeons;

/// <summary>It is time to see whether the leader of a party that gathers, and those who have applied to it, are still there.</summary>
[Stored("party-watched")]
public sealed record PartyWatched(long PartyId) : Deadline;

// Filling the second place, by invitation or by application. The relay of a fight carries no HP, so a bot cannot take it.
public sealed partial class Parties
{
    private const string Full = "That party is full.";
    private const int SecondsBetweenLooks = 10;

    /// <summary>
    /// A lone player in the dungeon also has no mate, so HasSetOut is what keeps that party out.
    /// The result is a separate list, which callers can walk while they change the parties in it.
    /// </summary>
    private List<Party> Gathering
    {
        get
        {
            var realmId = Player.RealmId;
            return Rows.Where(party => party.RealmId == realmId && party.MateId == 0)
                .ToList()
                .FindAll(party => !party.HasSetOut);
        }
    }

    [Handles(ProtocolId.E_TEAM_APPLY_LIST_251014)]
    private TeamWaitingListSC ListParties(TeamWaitingListCS _)
    {
        var (list, online) = (new TeamWaitingListSC { diff = OpenDifficulty }, Call.OnlineIds);
        list.infos.AddRange(
            from party in Gathering
            where !party.IsSecret && party.CaptainId != Player.Id && online.Contains(party.CaptainId)
            select new TeamWaitingInfo { info = Describe(party), apply = party.Applicants.Contains(Player.Id) }
        );
        return list;
    }

    [Handles(ProtocolId.E_TEAM_APPLY_JOIN_251024)]
    private TeamApplySC Apply(TeamApplyCS request)
    {
        var party = Rows.Find(request.id);
        // An unknown id gives null, which fails the pattern too. A secret party refuses even those
        // it has invited here; they get in by answering the invitation.
        Require(party is { IsSecret: false } && party.RealmId == Player.RealmId, "That party is gone.");
        RequireRoom(party);
        var captain = Call.GetPlayer(party.CaptainId);
        Require(!captain.Get<Blocks>().Has(Player.Id), "That party is not taking applications.");
        // The captain has already asked for this player, so the application counts as acceptance
        // and nobody has to admit them.
        if (party.Invited.Contains(Player.Id))
        {
            Join(party);
            return new() { id = request.id };
        }
        // Leaves the player waiting at one party only. Applying twice to the same party removes
        // the old entry before adding the new one, so no id is listed twice.
        WithdrawApplications();
        party.Applicants.Add(Player.Id);
        ShowApplicants(party);
        return new() { id = request.id };
    }

    [Handles(ProtocolId.E_TEAM_APPLYFOR_LIST_251015)]
    private TeamApplyListSC ListApplicants() => ApplicantsOf(Led());

    [Handles(ProtocolId.E_TEAM_APPLY_AGREEN_251016)]
    private void Admit(AgreeApplyCS request)
    {
        var party = Led();
        Require(
            party.Applicants.Contains(request.id) && Call.OnlineIds.Contains(request.id),
            "That player is no longer waiting."
        );
        // Runs on the applicant's own instance, so the check for an existing party looks at the
        // applicant and not at the captain.
        Call.GetPlayer(request.id).Get<Parties>().Join(party);
    }

    [Handles(ProtocolId.E_TEAM_REFUSE_APPLY_251026)]
    private RefuseApplySC Refuse(RefuseApplyCS request)
    {
        TurnDown(Led(), request.id);
        return new() { id = request.id };
    }

    [Handles(ProtocolId.E_TEAM_INVITE_PLAYER_LIST_251017)]
    private TeamInvitePlayerListSC ListFriends()
    {
        var (party, list) = (Led(), new TeamInvitePlayerListSC());
        list.friendInfos.AddRange(
            from friend in Get<Friendships>().Ids.Select(Call.GetPlayer)
            where CanCome(friend) && friend.Get<Parties>().Own == null
            select new TeamInviteInfo { player = DescribePlayer(friend.Id), invite = party.Invited.Contains(friend.Id) }
        );
        return list;
    }

    [Handles(ProtocolId.E_TEAM_INVITE_SOME_ONE_251018)]
    private TeamInviteSC Invite(TeamInviteCS request)
    {
        var (party, friend) = (Led(), Call.GetPlayer(request.id));
        Require(CanCome(friend), "You can invite only friends who are online.");
        friend.Get<Parties>().RequireRoom(party);
        // Two who have asked each other need no answer.
        if (party.Applicants.Contains(friend.Id))
        {
            friend.Get<Parties>().Join(party);
            return new() { id = friend.Id };
        }
        // A repeated invitation adds no second entry, but is announced again.
        if (!party.Invited.Contains(friend.Id))
            party.Invited.Add(friend.Id);
        friend.Get<TeamInvitations>().Announce();
        return new() { id = friend.Id };
    }

    [Listens]
    private void AddInvitations(InvitationsAsked asked) =>
        asked.Teams.AddRange(Gathering.Where(party => party.Invited.Contains(Player.Id)).Select(Describe));

    [Listens]
    private void Answer(InvitationAnswered answer)
    {
        // Removing the id both tests for the invitation and uses it up, so a second answer finds
        // nothing. An id that matches no party or invitation here leaves the answer unmarked.
        if (Rows.Find(answer.TeamId) is not { } party || !party.Invited.Remove(Player.Id))
            return;
        (answer.IsKnown, answer.IsDungeonParty) = (true, true);
        // After a refusal the captain is sent the friend list afresh, in which this player no
        // longer shows as invited.
        if (answer.IsAccepted)
            Join(party);
        else if (Call.GetPlayer(party.CaptainId) is var captain)
            captain.Push(ProtocolId.E_TEAM_INVITE_PLAYER_LIST_251017, captain.Get<Parties>().ListFriends());
    }

    /// <summary>A party belongs to one realm.</summary>
    private bool CanCome(Player friend) =>
        !friend.IsBot && friend.RealmId == Player.RealmId && Get<TeamInvitations>().MayAsk(friend);

    private void RequireRoom(Party party)
    {
        Require(party is { MateId: 0, HasSetOut: false }, Full);
        // Player is not the sender when a captain admits or invites somebody, so the message then
        // names the player who is taken.
        Require(Own == null, Player == Call.Sender ? "Leave your party first." : $"{Player.Name} is in another party.");
        RequireFit(party);
    }

    private void Join(Party party)
    {
        RequireRoom(party);
        Enrol(party);
        // Must come before ForgetInvitations: with a mate the party drops out of Gathering, so
        // AddInvitations no longer offers it while the ids are still in Invited.
        party.MateId = Player.Id;
        ForgetInvitations(party);
        // TurnDown removes from Applicants, so the loop needs a copy; changing a list during its
        // own ForEach throws.
        party.Applicants.ToList().ForEach(applicant => TurnDown(party, applicant));
        ShowToMembers();
    }

    private void TurnDown(Party party, int applicantId)
    {
        // Only somebody still on the list is told, so an unknown or repeated id does nothing.
        if (party.Applicants.Remove(applicantId))
            Call.GetPlayer(applicantId)
                .Push(ProtocolId.E_TEAM_REFUSE_APPLY_251026, new RefuseApplySC { id = applicantId });
    }

    /// <summary>Neither takes the other on, or waits to be taken on.</summary>
    [Listens]
    private void Part(PlayerBlocked blocked)
    {
        foreach (var party in Gathering)
        {
            // If player 7 blocks 9, this gives 9 in the party that 7 leads, 7 in the party that 9
            // leads, and 0 elsewhere, which matches no applicant.
            int applicantId =
                party.CaptainId == Player.Id ? blocked.PlayerId
                : party.CaptainId == blocked.PlayerId ? Player.Id
                : 0;
            if (!party.Applicants.Contains(applicantId))
                continue;
            TurnDown(party, applicantId);
            ShowApplicants(party);
        }
    }

    /// <summary>By the clock, as there is nothing to catch up with for the time in which the server was off.</summary>
    private void Watch(Party party) =>
        Player.Deadlines.Set(
            new PartyWatched(party.Id),
            Call.Options.Clock.GetLocalNow().AddSeconds(SecondsBetweenLooks)
        );

    /// <summary>Whoever has applied to a leader who has gone, or was invited by one, would wait in vain.</summary>
    [Listens]
    private void EndIfLeft(PartyWatched due)
    {
        // A party that no longer exists is not watched again, which ends the chain of deadlines.
        if (Rows.Find(due.PartyId) is not { } party)
            return;
        var gone = party.Applicants.FindAll(Call.HasGone);
        gone.ForEach(applicant => TurnDown(party, applicant));
        if (gone.Count > 0)
            ShowApplicants(party);
        // A party that is full or has set out is spared even if its leader has gone, and stays
        // under watch.
        if (party is { MateId: 0, HasSetOut: false } && Call.HasGone(Player.Id))
        {
            Push(ProtocolId.E_TEAM_DISSOLVE_251023, new TeamOverCS());
            Dissolve(party);
        }
        else
            Watch(party);
    }

    private void WithdrawApplications()
    {
        // The filter itself removes the application. It runs lazily, one party at a time, so each
        // captain is shown a list from which the player is already gone.
        foreach (var party in Gathering.Where(party => party.Applicants.Remove(Player.Id)))
            ShowApplicants(party);
    }

    private void ForgetInvitations(Party party)
    {
        party.Invited.ForEach(id => Call.GetPlayer(id).Get<TeamInvitations>().Announce());
        party.Invited.Clear();
    }

    private void ShowApplicants(Party party) =>
        Call.GetPlayer(party.CaptainId).Push(ProtocolId.E_TEAM_APPLYFOR_LIST_251015, ApplicantsOf(party));

    private TeamApplyListSC ApplicantsOf(Party party)
    {
        var list = new TeamApplyListSC();
        list.players.AddRange(party.Applicants.Select(DescribePlayer));
        return list;
    }
}
