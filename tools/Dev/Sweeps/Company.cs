using static Fernreach.Harness.BreedingSteps;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Players without clients, beside the one who is watched: a friend, who may also lead their party, a stranger, and an acquaintance, who
/// becomes a friend later on.
/// </summary>
public sealed partial class Company
{
    /// <summary>Somebody who is silent for longer counts as gone.</summary>
    private const float LongestSilence = 10;

    private const int Meadows = 110700001;
    private const int StarOrb = 100200003;
    private readonly Game _game;
    private readonly WirePlayer _friend,
        _stranger,
        _acquaintance;

    public Company(Game game)
    {
        _game = game;
        _friend = WirePlayer.Enter(game.Server, PreparedSave.WellStocked, "Odo");
        _stranger = WirePlayer.Enter(game.Server, PreparedSave.WellStocked, "Brannoch");
        _acquaintance = WirePlayer.Enter(game.Server, PreparedSave.WellStocked, "Wren");
        var (friendId, strangerId, acquaintanceId) = (_friend.Id, _stranger.Id, _acquaintance.Id);
        game.Server.Dispatcher.Run(call =>
        {
            var teams = call.GetPlayer(strangerId).Get<Formations>();
            teams.Set(TeamType.E_TYPE_REAL_PVP, [.. teams.Members().Select(card => card.id)]);
            return true;
        });
        Ask(_friend, E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = game.PlayerId });
        game.Run(() => HttpMgr.HttpCmdRequest(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = friendId }))
            .Settle();
        game.Run(() =>
                HttpMgr.HttpCmdRequest(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = acquaintanceId })
            )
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
            Ask(_acquaintance, E_GET_FORMATIONS_1501, 0);
            _game.Run(() => HttpMgr.HttpCmdRequest(E_GET_FORMATIONS_1501)).Pass(Math.Min(seconds, LongestSilence));
        }
    }

    /// <returns>Whether the server has done it.</returns>
    public bool FriendAsks(ProtocolId id, object? request = null) => Ask(_friend, id, request ?? 0);

    /// <returns>Whether the server has done it. Who has been blocked is told the same, and the player nothing.</returns>
    public bool StrangerAsks(ProtocolId id, object request)
    {
        int strangerId = _stranger.Id;
        return Ask(_stranger, id, request)
            && !_game.Server.Edit(_game.PlayerId, player => player.Get<Blocks>().Has(strangerId));
    }

    /// <summary>The acquaintance accepts the player's request. A beginner cannot have made one.</summary>
    public bool Befriend()
    {
        var (playerId, otherId) = (_game.PlayerId, _acquaintance.Id);
        return Ask(_acquaintance, E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = playerId })
            && _game.Server.Dispatcher.Run(call => call.GetPlayer(playerId).Get<Friendships>().IsFriend(otherId));
    }

    /// <summary>The new friend founds a party of their own, and would like the player to come.</summary>
    public bool InviteToParty()
    {
        Ask(
            _acquaintance,
            E_TEAM_CREATE_251013,
            new TeamCreateCS { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy }
        );
        return Ask(_acquaintance, E_TEAM_INVITE_SOME_ONE_251018, new TeamInviteCS { id = _game.PlayerId });
    }

    /// <summary>The friend is one no more.</summary>
    public bool Unfriend() => Ask(_friend, E_DELETE_FRIEND_MSG_5208, new RemoveFriendCS { friendId = _game.PlayerId });

    /// <summary>The friend buys something that the player sells.</summary>
    public bool BuyLot()
    {
        var (buyerId, playerId) = (_friend.Id, _game.PlayerId);
        return _game.Server.Dispatcher.Run(call =>
            call.GetPlayer(buyerId)
                .Get<Trading>()
                .Bid(call.Rows<Lot>().Find(call.GetPlayer(playerId).PutUp(StarOrb, 1, 300, 900))!, 900)
        );
    }

    /// <summary>The stranger bids more than the player for something that the friend sells.</summary>
    public bool Outbid()
    {
        var (sellerId, playerId, strangerId) = (_friend.Id, _game.PlayerId, _stranger.Id);
        return _game.Server.Dispatcher.Run(call =>
        {
            var lot = call.Rows<Lot>().Find(call.GetPlayer(sellerId).PutUp(StarOrb, 2, 900, 5000))!;
            return call.GetPlayer(playerId).Get<Trading>().Bid(lot, 1000)
                && call.GetPlayer(strangerId).Get<Trading>().Bid(lot, 2000);
        });
    }

    /// <summary>The stranger applies to a nest in which the player has offered a creature some time ago.</summary>
    public bool ApplyToNest()
    {
        var (playerId, strangerId) = (_game.PlayerId, _stranger.Id);
        var (entry, suited) = _game.Server.Dispatcher.Run(call =>
        {
            var (host, guest) = (call.GetPlayer(playerId), call.GetPlayer(strangerId));
            // A beginner has not heard of the nests yet.
            if (
                !host.Get<SharedHatching>().HasFreeRoom
                || host.Get<Profile>().State.Level < host.Get<SharedHatching>().LowestLevel
            )
                return (0, 0);
            // It is none of the creatures that the player's lists show, or these would change with it.
            var parent = new HatchAttribute
            {
                cardId = Tuftle,
                playerName = host.Name,
                gender = Male,
                level = 20,
            };
            var (nests, nest) = (
                call.Get<Nests>(),
                new Nest
                {
                    RealmId = host.RealmId,
                    HostId = playerId,
                    Host = parent,
                }
            );
            nests.All.Add(nest);
            nests.EndAt(nest, _game.Sandbox.Time.GetUtcNow().AddHours(1));
            nests.Shares.Add(
                new()
                {
                    NestId = nest.Id,
                    PlayerId = playerId,
                    Parent = parent,
                }
            );
            guest.Get<Inventory>().Grant(ItemId.E_HATCH_QUAN, 1);
            return (nest.Id, guest.Parent(Tuftle, Female).id);
        });
        return entry != 0
            && StrangerAsks(E_PET_HATCH_APPLICATION_1472, new ApplyHatchCS { cardId = suited, hatchId = entry });
    }

    /// <summary>The egg of the player and the stranger is ready.</summary>
    public bool HatchEgg()
    {
        int playerId = _game.PlayerId;
        return ApplyToNest()
            && _game.Server.Dispatcher.Run(call =>
            {
                var nests = call.Get<Nests>();
                var nest = nests.All.Where(nest => nest.HostId == playerId).ToList()[^1];
                foreach (var share in nests.SharesIn(nest))
                    share.Child = call.GetPlayer(share.PlayerId).Get<Roster>().Roll(Tuftle, level: 1);
                nests.Finish(nest);
                return true;
            });
    }

    /// <summary>Makes the friend the leader of a party that has been on a run, with the player as the mate.</summary>
    /// <returns>False if the player could not be in it: no mate is in the tower, or in another's party.</returns>
    public bool FormParty()
    {
        if (_game.Read(() => JxTeamDataMgr.Instance is { IsCaptain: true }))
            return false;
        var (friendId, playerId) = (_friend.Id, _game.PlayerId);
        bool isMate = _game.Server.Dispatcher.Run(call =>
        {
            var (leader, player) = (call.GetPlayer(friendId).Get<Parties>(), call.GetPlayer(playerId));
            var mate = player.Get<Parties>();
            if (mate.Own != null || IsInTower(player))
                return mate.Own is { } own && own.CaptainId == friendId;
            var party = leader.Found(new() { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy });
            party.MateId = playerId;
            party.HasSetOut = true;
            mate.State.PartyId = party.Id;
            leader.ShowToMembers();
            return true;
        });
        if (isMate)
            Wait(1);
        return isMate;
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

    /// <summary>Stands at the dungeon's door, as the server sees it.</summary>
    public bool LeaderReachesDoor()
    {
        var friendId = _friend.Id;
        return _game.Server.Dispatcher.Run(call =>
        {
            var (here, runs) = (
                call.GetPlayer(friendId).Get<Whereabouts>(),
                call.GetPlayer(friendId).Get<DungeonRuns>()
            );
            int area = here.AreaId;
            here.MoveTo(DungeonSteps.Lanternwood);
            runs.MeetAtGate();
            here.MoveTo(area);
            return true;
        });
    }

    public bool IsWithLeader()
    {
        var (friendId, playerId) = (_friend.Id, _game.PlayerId);
        int area = _game.Server.Dispatcher.Run(call => call.GetPlayer(friendId).Get<Whereabouts>().AreaId);
        return area == _game.Read(() => JxSceneDataMgr.currentSceneId);
    }

    private bool IsInTower(Player player) =>
        _game.Server.Options.Tables.Area(player.Get<Whereabouts>().AreaId)?.m_areaType
        == (int)AreaType.SceneType_Champion;

    private bool Ask(WirePlayer player, ProtocolId id, object request) =>
        _game
            .Server.Dispatcher.Answer(new(player.Session, id, CmdSerializer.Serialize(request)), _game.Server.Url)
            .Result.Frames.FindLast(frame => frame.Id == id)
            is not { Code: not 0 };
}
