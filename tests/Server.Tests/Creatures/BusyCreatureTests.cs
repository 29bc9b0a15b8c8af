/*
 * Checks that a creature tied up in one feature is turned down by the others, that a battle's
 * reward is lost once a fighter has been spent, and that a creature back from a nest rejoins only
 * the team it left. Each case gets its own server and a client with two Dormo, a male and a female
 * on no team. Request turns a Use into the message that starts it; Do sends a message and demands
 * success, while ExpectRefusals sends those that are not allowed and demands a refusal. Edit
 * bypasses the client and reaches into the player's state on the server.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures;

/// <summary>Where the features meet: a creature that one of them holds is refused by the others.</summary>
public sealed class BusyCreatureTests : IDisposable
{
    private const int Dormo = 170100012,
        DormosGroup = 660,
        DormosOtherGroup = 661;

    private readonly TestServer _host = new();
    private readonly TestClient _client;
    private readonly long _creature;
    private readonly long _mate;

    public BusyCreatureTests()
    {
        _client = _host.Join(PreparedSave.WellStocked).EnterAuction();
        (_creature, _mate) = (Give(SexType.E_MALE), Give(SexType.E_FEMALE));
    }

    /// <summary>
    /// ExpectRefusals walks through all these values, so a new one is tried after each first use at
    /// once. It needs its own arm in Request, whose default arm sends a team change.
    /// </summary>
    public enum Use
    {
        Release,
        Auction,
        Breeding,
        Exchange,
        Material,
        Nest,
        Group,
        Mission,
        Team,
    }

    public void Dispose() => _host.Dispose();

    /// <summary>A mission borrows its creatures without taking them off their teams.</summary>
    [Theory]
    [InlineData(Use.Auction, "no longer with you")]
    [InlineData(Use.Nest, "in a nest")]
    [InlineData(Use.Group, "in a group")]
    [InlineData(Use.Mission, "mission", Use.Team)]
    public void A_creature_in_one_use_is_refused_for_a_second(Use first, string reason, params Use[] allowed)
    {
        // The first use itself is tried again as well: after Use.Auction all nine requests must be
        // refused with the same reason, after Use.Mission eight, as Use.Team is left out.
        Do(Request(first));
        ExpectRefusals(reason, allowed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_creature_entered_for_a_match_is_held_even_off_its_team(bool isSearching)
    {
        int rival = _host.Join(PreparedSave.WellStocked, "Odo").PlayerId;
        Do(Request(Use.Team));
        _host.Server.Dispatcher.Run(call =>
        {
            var (own, other) = (call.GetPlayer(_client.PlayerId), call.GetPlayer(rival));
            own.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, [_creature]);
            other.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, [other.Get<Roster>().Grant(Dormo, 20).id]);
            if (isSearching)
                own.Get<Matchmaking>().Search<RankedLadder>();
            else
                own.Get<Matchmaking>().Start<RankedLadder>(own, other);
        });
        // Off its team, the creature can be held only by the search or the match, which is what
        // the refusals must name.
        LeaveTeams();
        ExpectRefusals("for a match", Use.Team);
    }

    [Theory]
    [InlineData(Use.Release)]
    [InlineData(Use.Auction)]
    [InlineData(Use.Breeding)]
    [InlineData(Use.Nest)]
    public void A_battle_pays_nothing_once_a_fighter_has_been_spent(Use use)
    {
        Do(Request(Use.Team));
        // Leaving the team does not by itself cost the reward. This is the control for the second
        // fight, which differs only in the creature being spent.
        Assert.NotEmpty(Fight(meanwhile: LeaveTeams).reward);

        Do(Request(Use.Team));
        var result = Fight(() =>
        {
            LeaveTeams();
            Do(Request(use));
        });
        Assert.Empty(result.reward);

        PassLevelSC Fight(Action meanwhile)
        {
            Edit(player =>
            {
                player.Get<BattleReports>().Begin(new(), []);
                // One gold is put in by hand, so an empty reward in the answer means that it was
                // withheld and not that nothing was won.
                player.Get<BattleReports>().State.Open!.Reward.Add(Inventory.Stack(ItemId.E_GOLD, 1));
                return 0;
            });
            meanwhile();
            return _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_creature_comes_home_only_into_the_team_that_it_has_left(bool choosesAnother)
    {
        Do(Request(Use.Team));
        Do(Request(Use.Nest));
        // Read after the creature has gone to the nest, the leader stands alone or is joined by
        // the mate. Expected at the end is [leader, creature] if the team was left as it was, and
        // [leader, mate] if the player chose another.
        long[] team = [Leader(), .. choosesAnother ? [_mate] : Array.Empty<long>()];
        if (choosesAnother)
            Do(
                (
                    E_UPDATE_FORMATION_1502,
                    new UpdateFormationCS
                    {
                        formations =
                        {
                            new() { type = (int)TeamType.E_TYPE_PVE, info = FormationText.Write(team) },
                        },
                    }
                )
            );
        long nest = _client.Ask<GetMyHatchInfoSC>(E_PET_HATCH_GET_HATCHINFO_1483).myHatchCards[0].hatchId;
        Do((E_PET_HATCH_CANCEL_1476, new CancelHatchCardCS { hatchId = nest }));
        Assert.Equal(
            choosesAnother ? team : [.. team, _creature],
            Edit(player => player.Get<Formations>().Members().ConvertAll(card => card.id))
        );
    }

    private void ExpectRefusals(string reason, params Use[] allowed) =>
        Assert.All(Enum.GetValues<Use>().Except(allowed), use =>
        {
            var (id, message) = Request(use);
            Assert.Contains(reason, _client.Refused(id, message));
        });

    private (ProtocolId Id, object Message) Request(Use use) =>
        use switch
        {
            Use.Release => (E_RECHARGE_LIGHTTEMPLE_MSG_1406, new CardDecomposeCS { usingCardIds = { _creature } }),
            Use.Auction => (
                E_AUCTION_SELL_5000012,
                new AuctionSellCS
                {
                    cId = _creature,
                    curPrice = 30000,
                    oncePrice = 60000,
                    time = 12,
                }
            ),
            Use.Breeding => (E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = _creature, femaleId = _mate }),
            Use.Exchange => (E_PET_EXCHANGE_220031, new TalentPetExchangeCS { usingCardPIds = { _creature } }),
            Use.Material => (
                E_CHARACTER_IMPROVE_1403,
                new CardStrengthenCS { cardId = _mate, usingCardIds = { _creature } }
            ),
            Use.Nest => (E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = _creature }),
            Use.Group => (E_FETTERS_MSG_1742, new UpdateGroupCS { groupId = FreeGroup(), info = $"{_creature},0" }),
            Use.Mission => (
                E_SEND_TASK_251145,
                new startSendTaskCS { sendTaskId = OpenMission(), cardIdList = { _creature } }
            ),
            _ => (
                E_UPDATE_FORMATION_1502,
                new UpdateFormationCS
                {
                    formations =
                    {
                        new() { type = (int)TeamType.E_TYPE_PVE, info = $"{Leader()},{_creature}" },
                    },
                }
            ),
        };

    /// <summary>
    /// A creature that is already in group 660 asks for 661, so the refusal concerns its membership
    /// and not a repeat of the same group.
    /// </summary>
    private int FreeGroup() =>
        Edit(player => player.Get<CreatureGroups>().IsMember(_creature)) ? DormosOtherGroup : DormosGroup;

    private int OpenMission() =>
        _client
            .Ask<requestSendTaskInfoSC>(E_SEND_TASK_251144)
            .sendTaskInfos.First(mission => mission.state == (int)DispatchState.Open)
            .sendTaskId;

    private long Leader() => Edit(player => player.Get<Formations>().Members()[0].id);

    private void LeaveTeams() => Do((E_DOWN_FORMATION_1503, new EasyShuttleOfExitFormationCS { petId = _creature }));

    /// <summary>
    /// A frame with a code other than 0 is read as an error, and its text goes into the failed
    /// assertion, which then shows the server's reason.
    /// </summary>
    private void Do((ProtocolId Id, object Message) request) =>
        Assert.Empty(
            from frame in _client.Send(request.Id, request.Message)
            where frame.Code != 0
            select CmdSerializer.Deserialize<ErrSC>(frame.Body).msg
        );

    private long Give(SexType sex) =>
        Edit(player =>
        {
            var card = player.Get<Roster>().Grant(Dormo, level: 20);
            card.gender = (int)sex;
            // Grant can put a newcomer on the adventure team if there is room; it is taken off so
            // that each test decides about teams itself.
            player.Get<Formations>().Withdraw(card.id);
            return card.id;
        });

    private T Edit<T>(Func<Player, T> edit) => _host.Server.Edit(_client.PlayerId, edit);
}
