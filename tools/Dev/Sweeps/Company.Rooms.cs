using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

// The stranger is the opponent in the rooms of rings and challenges, and the friend the partner in those of pairs.
public sealed partial class Company
{
    /// <summary>The stranger opens a ring, for the player to enter.</summary>
    public void OpenRing() => Ask(_stranger, E_CREATE_RING_5252, new SetupRingCS { levelLimitMax = 100 });

    /// <summary>The stranger would like a friendly battle with the player.</summary>
    public void Challenge() => Ask(_stranger, E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = _game.PlayerId });

    /// <returns>False if the player is in no room for two.</returns>
    public bool OpponentGetsReady() =>
        MeetInRing(out int ringId)
            ? Ask(_stranger, E_RING_READY_5260, new ReadyToRingCS { ringId = ringId, ready = true })
            : AnswerInRoom(ReplyType.Ready);

    /// <inheritdoc cref="OpponentGetsReady"/>
    public bool OpponentLeaves() =>
        MeetInRing(out _) ? Ask(_stranger, E_QUIT_RING_5253, 0) : AnswerInRoom(ReplyType.QuitFight);

    /// <summary>The player's invitation to Pair Duels, which the friend accepts.</summary>
    public void JoinPair()
    {
        var (friendId, playerId) = (_friend.Id, _game.PlayerId);
        int roomId = _game.Server.Dispatcher.Run(call =>
        {
            var room = call.Shared<PairRooms>().Open(playerId);
            room.Invited.Add(friendId);
            return room.Id;
        });
        Ask(_friend, E_TEAM_RECEIVE_INVITE_251021, new TeamAcceptInvitedCS { id = roomId });
    }

    /// <summary>Whether the player is in a room of Pair Duels with the friend.</summary>
    public bool IsPaired()
    {
        int[] pair = [_friend.Id, _game.PlayerId];
        return _game.Server.Dispatcher.Run(call =>
            call.LookAtShared<PairRooms>().All.Exists(room => !pair.Except(room.MemberIds()).Any())
        );
    }

    public bool PartnerChangesTeam()
    {
        var friendId = _friend.Id;
        return IsPaired()
            && _game.Server.Dispatcher.Run(call =>
            {
                var teams = call.GetPlayer(friendId).Get<Formations>();
                teams.Set(TeamType.E_TYPE_TEAM_PVP, [teams.Members()[^1].id]);
                return true;
            });
    }

    /// <summary>Whether the player is in a ring with the stranger, who comes into theirs if it is empty.</summary>
    private bool MeetInRing(out int ringId)
    {
        ringId = RingOf(_game.PlayerId);
        if (ringId == 0)
            return false;
        if (RingOf(_stranger.Id) != ringId)
            Ask(_stranger, E_CHALLENGE_RING_5254, new ChallengeRingCS { ringId = ringId });
        return RingOf(_stranger.Id) == ringId;
    }

    private int RingOf(int playerId) =>
        _game.Server.Dispatcher.Run(call =>
            call.GetPlayer(playerId).Get<Rings>() is { IsInOne: true } rings ? (int)rings.State.RingId : 0
        );

    private bool AnswerInRoom(ReplyType answer)
    {
        var strangerId = _stranger.Id;
        int challenge = _game.Server.Dispatcher.Run(call =>
            (int)call.GetPlayer(strangerId).Get<FriendChallenges>().State.ChallengeId
        );
        return challenge != 0
            && Ask(
                _stranger,
                E_FRIEND_FIGHT_REPLY_5232,
                new FriendFightReplyCS { indexId = challenge, replyType = (int)answer }
            );
    }
}
