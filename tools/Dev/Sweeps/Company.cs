using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>Two players without clients, beside the one who is watched: a friend, who may also lead their party, and a stranger.</summary>
internal sealed class Company
{
    /// <summary>Somebody who is silent for longer counts as gone.</summary>
    private const float LongestSilence = 10;

    private const int Meadows = 110700001;
    private readonly Game _game;
    private readonly WirePlayer _friend,
        _stranger;

    public Company(Game game)
    {
        _game = game;
        _friend = WirePlayer.Enter(game.Server, PreparedSave.WellStocked, "Odo");
        _stranger = WirePlayer.Enter(game.Server, PreparedSave.WellStocked, "Brannoch");
        var (friendId, playerId) = (_friend.Id, game.PlayerId);
        Ask(_friend, E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = playerId });
        game.Run(() => HttpMgr.HttpCmdRequest(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = friendId }))
            .Settle();
    }

    /// <summary>Whether the friend is still heard from.</summary>
    public bool IsFriendThere { get; set; } = true;

    /// <summary>Lets time pass for everybody, and the player's client hear what waits for it.</summary>
    public void Wait(float seconds)
    {
        for (; seconds > 0; seconds -= LongestSilence)
        {
            if (IsFriendThere)
                Ask(_friend, E_GET_FORMATIONS_1501, 0);
            Ask(_stranger, E_GET_FORMATIONS_1501, 0);
            _game.Run(() => HttpMgr.HttpCmdRequest(E_GET_FORMATIONS_1501)).Pass(Math.Min(seconds, LongestSilence));
        }
    }

    /// <returns>Whether the server has done it.</returns>
    public bool FriendAsks(ProtocolId id, object? request = null) => Ask(_friend, id, request ?? 0);

    /// <inheritdoc cref="FriendAsks"/>
    public bool StrangerAsks(ProtocolId id, object request) => Ask(_stranger, id, request);

    /// <summary>Makes the friend the leader of a party that has been on a run, with the player as the mate.</summary>
    public void FormParty()
    {
        var (friendId, playerId) = (_friend.Id, _game.PlayerId);
        _game.Server.Dispatcher.Run(call =>
        {
            var (leader, mate) = (call.GetPlayer(friendId).Get<Parties>(), call.GetPlayer(playerId).Get<Parties>());
            var party = leader.Own;
            if (party == null)
            {
                party = leader.Found(new() { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy });
                party.MateId = playerId;
                party.HasSetOut = true;
                mate.State.PartyId = party.Id;
                leader.ShowToMembers();
            }
            return party.Id;
        });
        Wait(1);
    }

    /// <summary>Goes to the meadows, or to the town if the friend is there already.</summary>
    public bool LeaderTravels()
    {
        var friendId = _friend.Id;
        int goal = _game.Server.Dispatcher.Run(call =>
            call.GetPlayer(friendId).Get<Whereabouts>().AreaId == Meadows ? WorldIds.FirstArea : Meadows
        );
        var place = _game.Server.Options.Tables.Area(goal)!.m_checkPointTransferPos;
        return Ask(
            _friend,
            E_EnterSceneCS_2005,
            new EnterSceneCS
            {
                sceneId = goal,
                checkPointId = goal,
                x = place?.x ?? 0,
                z = place?.z ?? 0,
            }
        );
    }

    private bool Ask(WirePlayer player, ProtocolId id, object request) =>
        _game
            .Server.Dispatcher.Answer(new(player.Session, id, CmdSerializer.Serialize(request)), _game.Server.Url)
            .Result.FindLast(frame => frame.Id == id)
            is not { Code: not 0 };
}
