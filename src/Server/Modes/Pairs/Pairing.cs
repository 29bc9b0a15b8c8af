using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Pairs;

/// <summary>
/// The room in which two players meet for battles of pairs. It exists from the first invitation on, and outlasts a
/// restart of the server.
/// </summary>
public sealed partial class Pairing : Feature
{
    private static readonly TimeSpan BotThinks = TimeSpan.FromSeconds(1);

    private List<PairRoom> Rooms => Call.Shared<PairRooms>().All;

    /// <summary>Asked at every tick, by players most of whom have none.</summary>
    private PairRoom? Room => Call.LookAtShared<PairRooms>().All.Exists(IsOwn) ? Rooms.Find(IsOwn) : null;

    /// <summary>After a battle both are shown the room anew, with both scores settled, and the mate has to get ready again.</summary>
    public void Regather()
    {
        if (Room is { } room)
            Show(room);
    }

    private bool IsOwn(PairRoom room) => room.MemberIds().Contains(Player.Id);

    [Handles(E_TEAM_PVP_CLOSE_PANEL_251045)]
    private Team2PExitSC Exit()
    {
        Leave();
        Get<Matchmaking>().LeaveUnbegun<PairLadder>();
        return new() { id = Player.Id };
    }

    [Handles(E_TEAM_PVP_KICK_251046)]
    private Team2PKickOffSC Kick(Team2PKickOffCS request)
    {
        var room = Room;
        Require(room?.CaptainId == Player.Id && room.MateId == request.id, "That player is not your partner.");
        RequireIdle();
        (room.MateId, room.IsMateReady) = (null, false);
        var kicked = new Team2PKickOffSC { id = request.id };
        Call.GetPlayer(request.id).Push(E_TEAM_PVP_KICK_251046, kicked);
        return kicked;
    }

    [Handles(E_TEAM_PVP_PREPARE_251047)]
    private Team2PReadySC Prepare(Team2PReadyCS request)
    {
        var room = Room;
        Require(room?.MateId == Player.Id, "You are nobody's partner.");
        RequireIdle();
        if (request.ready)
            Get<PairLadder>().Enter();
        return SetReady(room, request.ready);
    }

    [Handles(E_TEAM_PVP_MATCH_251051)]
    private void Search(PVPRequestMultiMatchCS request)
    {
        var room = Room;
        Require(request.type == (int)ManySidedMatch.Pairs, "There is no such contest.");
        Require(room?.CaptainId == Player.Id && room.MateId != null, "Invite a partner first.");
        Require(room.IsMateReady, "Your partner is not ready.");
        var mate = Call.GetPlayer(room.MateId.Value);
        Get<Matchmaking>().Search<PairLadder>(mate);
        mate.Push(E_TEAM_PVP_MATCH_251051);
    }

    [Listens]
    private void ShowTeam(TeamChanged changed)
    {
        if (changed.Type != TeamType.E_TYPE_TEAM_PVP || Room is not { MateId: not null } room)
            return;
        var members = MembersOf(room);
        foreach (var info in members.Select(member => member.Get<PairLadder>().Describe(members[0])))
        {
            var team = new Team2PSyncFormation { playerId = info.id };
            team.formation.AddRange(info.formation);
            members.Find(member => member.Id != info.id)!.Push(E_TEAM_PVP_UPDATE_FORMATION_251052, team);
        }
    }

    /// <summary>Whether a room can search depends on the matches that both have left.</summary>
    [Renewed]
    private void ShowTries()
    {
        if (Room is not { } room)
            return;
        var members = MembersOf(room);
        var own = new Team2PInfoSC { info = Get<PairLadder>().Describe(members[0]) };
        members.ForEach(member => member.Push(E_TEAM_PVP_SEND_MYSELF_INFO_251041, own));
    }

    /// <summary>Lets simulated players answer, and lets go of a partner whose client is gone.</summary>
    [Listens]
    private void Watch(TimePassed _)
    {
        if (Player.IsBot || Room is not { } room)
            return;
        var partner = MembersOf(room).Find(member => member != Player);
        if (partner is { IsBot: false } && IsMissed(partner))
        {
            partner.Get<Pairing>().Leave();
            // A client that was only cut off still shows the room when it is back.
            partner.Push(E_TEAM_PVP_CLOSE_PANEL_251045, new Team2PExitSC { id = partner.Id });
        }
        else if (Now < room.BotActsAt)
            return;
        else if (partner is { IsBot: true } && !room.IsMateReady)
            SetReady(room, true);
        else if (partner == null && room.Invited.Select(Call.GetPlayer).FirstOrDefault(guest => guest.IsBot) is { } bot)
            Admit(room, bot);
    }

    /// <summary>Whoever waits in the room need not wait long for somebody who has quit in the battle. In a battle there is no hurry.</summary>
    private bool IsMissed(Player partner) =>
        Get<Matchmaking>().Seat == null ? partner.Get<FriendlyDuels>().HasGone : Call.HasGone(partner.Id);

    /// <summary>A client that starts afresh is in no room.</summary>
    [AtLogin(LoginPhase.Clock)]
    private void Leave()
    {
        if (Room is not { } room)
            return;
        Get<Matchmaking>().Withdraw();
        WithdrawInvitations(room);
        if (MembersOf(room).Find(member => member != Player) is not { IsBot: false } partner)
        {
            Rooms.Remove(room);
            return;
        }
        (room.CaptainId, room.MateId, room.IsMateReady) = (partner.Id, null, false);
        partner.Push(E_TEAM_PVP_CLOSE_PANEL_251045, new Team2PExitSC { id = Player.Id });
    }

    private Team2PReadySC SetReady(PairRoom room, bool isReady)
    {
        room.IsMateReady = isReady;
        var notice = new Team2PReadySC { id = room.MateId!.Value, ready = isReady };
        Call.GetPlayer(room.CaptainId).Push(E_TEAM_PVP_PREPARE_251047, notice);
        return notice;
    }

    private void Show(PairRoom room)
    {
        (room.IsMateReady, room.BotActsAt) = (false, Now + BotThinks);
        var members = MembersOf(room);
        var message = new Team2PJoinSC { playerId = room.CaptainId };
        message.mate.AddRange(members.Select(member => member.Get<PairLadder>().Describe(members[0])));
        members.ForEach(member => member.Push(E_TEAM_PVP_JOIN_SUCC_251044, message));
    }

    private List<Player> MembersOf(PairRoom room) => [.. room.MemberIds().Select(Call.GetPlayer)];

    private void RequireIdle() =>
        Require(!Get<Matchmaking>().IsBusy, "Not while you are waiting for a match, or in one.");
}
