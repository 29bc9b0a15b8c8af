/*
 * Tests battles of four players, who is placed where, and the ladder rewards that follow. Open
 * seats Ann, Bob, Cid and Dee so that _players, _links and the match's Seats share one order.
 * EndTurn then reports whole teams as wiped out, and NextStep reads which sides the server names
 * as out. Sides are named by battle index, which counts from 1, so index 1 is Seats[0]. The reward
 * test needs no battle and writes the ladder record directly.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Royal;

public sealed class RoyalTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly List<TestFighter> _links = [];
    private readonly List<TestClient> _players = [];

    public void Dispose()
    {
        _links.ForEach(link => link.Dispose());
        _host.Dispose();
    }

    [Theory]
    [InlineData(PreparedSave.FirstRoute, 1, 0, "opens at level")]
    [InlineData(PreparedSave.WellStocked, 2, 0, "exactly three")]
    [InlineData(PreparedSave.WellStocked, 3, 10, "no matches left")]
    public void A_search_is_refused_with_its_reason(PreparedSave save, int teamSize, int triesUsed, string reason)
    {
        var client = Join("Ann", save, teamSize);
        _host.Server.Edit(client.PlayerId, player =>
        {
            // LastFought is set to today so that the used tries belong to the current day.
            var record = player.Get<SdRoyal>().State;
            (record.TriesUsed, record.LastFought) = (triesUsed, DateOnly.FromDateTime(_host.Now.DateTime));
        });
        var request = new PVPRequestMatchCS { type = (int)ManySidedMatch.RoyalSD };
        Assert.Contains(reason, client.Refused(E_REAL_PVP_MATCH_1901, request));
    }

    [Fact]
    public void Those_who_fall_together_are_placed_by_their_seats_even_if_one_does_not_wait_for_the_others()
    {
        var match = Open();
        // Each link lists its own side first, whatever its seat, so sides are told apart by
        // battleIndex and not by position.
        Assert.All(_links, link => Assert.Same(link.Own, link.Sides[0]));

        // Sync makes sure that the server has this command before the link closes. The first
        // player therefore falls with the third in this step although he does not stay for its
        // end.
        EndTurn(_links[0], 1, 3).Sync();
        _links[0].Dispose();
        SpinWait.SpinUntil(() => match.Seats[0].HasLeft, TimeSpan.FromSeconds(30));
        _links[1..].ForEach(link => EndTurn(link, 1, 3));
        Assert.Equal([1, 3], NextStep(_links[1]).indexes);
        // Reads the first step off the fourth link too, or the next read there would return it in
        // place of the second.
        NextStep(_links[3]);

        // The last two leave nobody standing.
        EndTurn(_links[1], 2, 4);
        Assert.Equal([2, 4], NextStep(EndTurn(_links[3], 2, 4)).indexes);
        _links[3].Sync();

        // Indexes 1 and 3 fall first and share places 3 and 4; 2 and 4 fall last and share 1 and
        // 2. Within each pair the lower seat gets the better place.
        Assert.Equal([3, 1, 4, 2], match.Seats.Select(seat => seat.Place));
        // In order of place the scores are 1030, 1010, 995 and 985.
        Assert.Equal(
            [995, 1030, 985, 1010],
            _players.Select(client => client.Ask<RoyalBattleSC>(E_REAL_PVP_GET_ROYAL_SD_INFO_1922).score)
        );
        // The first player left only after his team had fallen, so no desertion is held against
        // him.
        Assert.False(_host.Server.Edit(_players[0].PlayerId, player => player.Get<Desertion>().TellWait()));
    }

    [Fact]
    public void Whoever_falls_in_the_round_in_which_another_gives_up_is_third()
    {
        var match = Open();
        _links[3].Dispose();
        // The departure must be known before the others end their turn, so that it falls into the
        // same round as the wipe-out of index 2.
        SpinWait.SpinUntil(() => match.Seats[3].HasLeft, TimeSpan.FromSeconds(30));

        _links[..3].ForEach(link => EndTurn(link, 2));
        Assert.Equal([2, 4], NextStep(_links[0]).indexes);

        // The leaver ranks below the one who fell in the same round. Place 0 marks the two who are
        // still fighting.
        Assert.Equal([0, 3, 0, 4], match.Seats.Select(seat => seat.Place));
    }

    [Fact]
    public void A_leaver_is_announced_once_and_only_with_a_turn_end()
    {
        var match = Open();
        _links[3].Dispose();
        SpinWait.SpinUntil(() => match.Seats[3].HasLeft, TimeSpan.FromSeconds(30));

        JxBattleActionType[] steps =
        [
            JxBattleActionType.USE_SKILL,
            JxBattleActionType.TURN_END,
            JxBattleActionType.TURN_END,
        ];
        var announced = steps.Select(type =>
        {
            _links[..3].ForEach(link => link.Command(new() { type = (int)type }));
            // Reads the step from the three remaining links, so that none lags behind in the next
            // one, and counts the sides named to the first.
            return _links[..3].ConvertAll(NextStep)[0].indexes.Count;
        });
        Assert.Equal([0, 1, 0], announced.ToList());
    }

    [Theory]
    [InlineData(ManySidedBattle.Royal)]
    [InlineData(ManySidedBattle.RoyalSD)]
    [InlineData(ManySidedBattle.Pairs)]
    public void A_day_and_a_month_of_battles_earn_the_rewards_of_the_grade_once(ManySidedBattle kind)
    {
        const int FrondScore = 1200;
        var ann = Join("Ann");
        _host.Server.Edit(ann.PlayerId, player =>
        {
            LadderRecord record = kind switch
            {
                ManySidedBattle.Royal => player.Get<PlainRoyal>().State,
                ManySidedBattle.RoyalSD => player.Get<SdRoyal>().State,
                _ => player.Get<PairLadder>().State,
            };
            (record.Score, record.LastFought) = (FrondScore, DateOnly.FromDateTime(_host.Now.DateTime));
            record.IsDailyDue = record.IsMonthlyDue = true;
        });

        // The counts add up over the days. The first day brings the daily letter and the second
        // none, as no battle has been fought since. The month's letter has come after 25 more
        // days, and one further day adds nothing.
        Assert.Equal([1, 1, 2, 2], new[] { 1, 1, 25, 1 }.Select(LettersAfter).ToList());

        int LettersAfter(int days)
        {
            _host.Now += TimeSpan.FromDays(days);
            ann.LogIn("Ann", TestServer.Password);
            ann.Send(E_HEART_BEAT_1000);
            _host.Server.Dispatcher.Tick();
            return _host.Server.Edit(ann.PlayerId, player =>
                player.Get<Mailbox>().All.Count(letter => letter.Body.Contains("grade Frond") && letter.HasGift)
            );
        }
    }

    private static PVPRoundActionsSC NextStep(TestFighter link) =>
        link.Next<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014);

    private static TestFighter EndTurn(TestFighter link, params int[] wipedOut) =>
        link.Command(new() { type = (int)JxBattleActionType.TURN_END }, card =>
            link.Sides.Exists(side => wipedOut.Contains(side.battleIndex) && side.defCards.Contains(card)) ? 0 : 10
        );

    private TestClient Join(string name, PreparedSave save = PreparedSave.WellStocked, int teamSize = 3)
    {
        _players.Add(_host.Join(save, name));
        _host.Server.Edit(_players[^1].PlayerId, player =>
        {
            var teams = player.Get<Formations>();
            teams.Set(TeamType.E_TYPE_RoYAL_SD, [.. teams.Members().Take(teamSize).Select(card => card.id)]);
        });
        return _players[^1];
    }

    /// <summary>Seats four people, in the order of the links.</summary>
    private Match Open()
    {
        Array.ForEach(["Ann", "Bob", "Cid", "Dee"], name => Join(name));
        var match = _host.Server.Dispatcher.Run(call =>
        {
            var players = _players.ConvertAll(client => call.GetPlayer(client.PlayerId));
            // Starting the match directly instead of by searches fixes the seats in the order of
            // _players.
            return players[0].Get<Matchmaking>().Start<SdRoyal>([.. players]);
        });
        foreach (var client in _players)
            _links.Add(new TestFighter(FightServerTests.Invitation(client)).Join(client.PlayerId));
        _links.ForEach(link => link.Next<PVPReadySC>(E_REAL_PVP_READY_TO_PLAY_10012));
        return match;
    }
}
