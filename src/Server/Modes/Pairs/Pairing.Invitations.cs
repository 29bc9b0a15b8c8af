/*
 * Carries an invitation to a room for two from the offer to the answer. Inviting opens a room if
 * the captain has none and notes the guest in its Invited set, which the other steps read. A guest
 * finds those rooms when invitations are asked for, and answers by room id. Accepting goes through
 * Admit, which fills the mate's place, withdraws the remaining invitations and shows the room.
 * Simulated guests are admitted by Watch instead, once BotActsAt has passed.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Pairs;

// A captain may invite any friend who is online, and any simulated player.
public sealed partial class Pairing
{
    private const int BotsOffered = 5;
    private const int PairTeam = 1;

    [Handles(E_TEAM_PVP_SEND_INVITE_LIST_251042)]
    private Team2PInviteListSC Candidates()
    {
        // False sorts before true, so persons come ahead of simulated friends. A simulated friend
        // whom the population also offers is listed once, in the earlier place.
        var friends = Get<Friendships>().Ids.Select(Call.GetPlayer).Where(CanCome).OrderBy(friend => friend.IsBot);
        var list = new Team2PInviteListSC();
        foreach (
            var player in friends
                .Concat(Call.Get<Population>().Like(Player, BotsOffered))
                .DistinctBy(player => player.Id)
        )
        {
            var info = player.Get<PairLadder>().Describe(Player);
            list.infos.Add(
                new()
                {
                    id = info.id,
                    name = info.name,
                    icon = player.Get<PublicProfile>().Brief().iconUrl!,
                    level = info.level,
                    score = info.score,
                    dailyTimes = info.remainingChallengeTimes,
                    invite = Room?.Invited.Contains(info.id) == true,
                }
            );
        }
        return list;
    }

    [Handles(E_TEAM_PVP_INVITE_FRIEND_251043)]
    private void Invite(Team2PInviteCS request)
    {
        Get<Levels>().RequireOpen(SystemType.E_TEAM_PVP);
        // Holds without a room too, so a first invitation passes.
        Require(Room?.MateId == null, "You have a partner already.");
        // An id that is no friend's is looked up among the realm's simulated players only, so a
        // stranger's gives null and is refused below.
        var guest = Get<Friendships>().IsFriend(request.id)
            ? Call.GetPlayer(request.id)
            : Call.Get<Population>().In(Player.RealmId).FirstOrDefault(bot => bot.Id == request.id);
        Require(guest != null && CanCome(guest), "That player cannot come just now.");

        // Opened only after the checks, so a refused invitation leaves no empty room behind.
        var room = Room ?? Call.Shared<PairRooms>().Open(Player.Id);
        room.Invited.Add(guest.Id);
        // Each invitation restarts the wait for the whole room: after invitations at 0 and 0.6
        // seconds, no simulated guest joins before 1.6.
        room.BotActsAt = Now + BotThinks;
        guest.Get<TeamInvitations>().Announce();
    }

    [Listens]
    private void Offer(InvitationsAsked asked)
    {
        foreach (var room in Rooms.Where(room => room.Invited.Contains(Player.Id)))
        {
            var captain = Call.GetPlayer(room.CaptainId);
            var profile = captain.Get<Profile>().State;
            var team = new TeamInfo
            {
                id = room.Id,
                masterId = captain.Id,
                type = PairTeam,
            };
            team.players.Add(
                new()
                {
                    id = captain.Id,
                    name = captain.Name,
                    level = profile.Level,
                    icon = captain.Get<PublicProfile>().Brief().iconUrl!,
                    model = profile.ModelName,
                }
            );
            asked.Teams.Add(team);
        }
    }

    [Listens]
    private void Answer(InvitationAnswered answer)
    {
        // Fails for other kinds of team and for invitations withdrawn meanwhile; IsKnown is then
        // left alone.
        if (Rooms.Find(room => room.Id == answer.TeamId && room.Invited.Contains(Player.Id)) is not { } room)
            return;
        answer.IsKnown = true;
        var captain = Call.GetPlayer(room.CaptainId);
        if (answer.IsAccepted)
        {
            RequireIdle();
            Require(Call.OnlineIds.Contains(captain.Id), $"{captain.Name} is no longer online.");
            // The guest may have a room of their own. Leaving must come first, as Room finds just
            // one room per player.
            Leave();
            Admit(room, Player);
            return;
        }
        room.Invited.Remove(Player.Id);
        captain.Push(E_TEAM_PVP_SEND_INVITE_LIST_251042, captain.Get<Pairing>().Candidates());
    }

    /// <summary>Nobody is kept waiting by an invitation from somebody who has gone.</summary>
    [Listens]
    private void ForgetAbsentHosts(TimePassed _)
    {
        // Takes one absent host a tick. Leave empties that room's invitations, so the next tick
        // finds another.
        if (
            Call.LookAtShared<PairRooms>()
                .All.Find(room => room.Invited.Contains(Player.Id) && Call.HasGone(room.CaptainId))
            is not { } left
        )
            return;
        var host = Call.GetPlayer(left.CaptainId);
        host.Get<Pairing>().Leave();
        host.Push(E_TEAM_PVP_SEND_INVITE_LIST_251042, host.Get<Pairing>().Candidates());
    }

    /// <summary>
    /// A guest who has a room but no partner yet can still come.
    /// </summary>
    private bool CanCome(Player guest) =>
        guest.IsBot
        || (
            Get<TeamInvitations>().MayAsk(guest)
            && guest.Get<Profile>().State.Level >= Get<Levels>().OpeningLevel(SystemType.E_TEAM_PVP)
            && guest.Get<Pairing>().Room?.MateId == null
        );

    private void Admit(PairRoom room, Player mate)
    {
        room.MateId = mate.Id;
        WithdrawInvitations(room);
        Show(room);
    }

    private void WithdrawInvitations(PairRoom room)
    {
        foreach (var guest in room.Invited.Select(Call.GetPlayer))
            guest.Get<TeamInvitations>().Announce();
        // Emptied last, since the loop reads from it whom to tell.
        room.Invited.Clear();
    }
}
