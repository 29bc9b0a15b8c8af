/*
 * Checks the ladders and the arena: who may enter, how scores become grades, which team a ranking
 * shows, and when tries and rewards are counted. Requests go through Ann's client, while Edit
 * reaches into her server-side state to set up what would take many battles. Challenge prepares an
 * arena request without starting the battle, and Pass carries the server over to a later day. Each
 * test has a server of its own, as xUnit creates the class once per test.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Ladders;

public sealed class LadderTests : IDisposable
{
    private const int Umbrax = 170100150;

    private readonly TestServer _host = new();
    private readonly TestClient _ann;

    public LadderTests() => _ann = _host.Join(PreparedSave.WellStocked, "Ann");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_banned_creature_an_empty_team_and_a_search_without_tries_are_refused()
    {
        // The list is filled inside the first edit and used again in the second. At first it is
        // set only as the PVE team, so the standard ladder finds no team of its own.
        List<long> team = [];
        Edit(player =>
        {
            team.Add(player.Get<Roster>().Grant(Umbrax, 40).id);
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, team);
        });
        Assert.Contains("at least one", _ann.Refused(E_REAL_PVP_MATCH_1901, Request(LadderMatch.Standard)));
        // Both ladders now have the same team. That rules out the empty-team refusal, leaving the
        // barred species to stop the standard request and the spent tries to stop the ranked one.
        Edit(player =>
        {
            player.Get<Formations>().Set(TeamType.E_TYPE_STANDARD, team);
            player.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, team);
            // The ten used tries count only together with today's date. Once a day has passed, the
            // same record gives ten remaining tries again.
            var record = player.Get<RankedLadder>().State;
            (record.TriesUsed, record.LastFought) = (10, DateOnly.FromDateTime(_host.Now.DateTime));
        });
        Assert.Contains("barred", _ann.Refused(E_REAL_PVP_MATCH_1901, Request(LadderMatch.Standard)));
        Assert.Contains("no matches left", _ann.Refused(E_REAL_PVP_MATCH_1901, Request(LadderMatch.Ranked)));

        Pass(days: 1);
        Assert.Equal(10, _ann.Ask<PVPBattleSC>(E_REAL_PVP_GET_INFO_1911).remainingChallengeTimes);
    }

    /// <summary>
    /// The rows sit on the edges of the grades. At 1100 the ranked and standard ladders already
    /// give grade 2 while the fair one still gives 1 and follows at 1101. At 2400 the ranked ladder
    /// stops at 7, where the others reach 8.
    /// </summary>
    [Theory]
    [InlineData(1099, 1, 1, 1)]
    [InlineData(1100, 2, 2, 1)]
    [InlineData(1101, 2, 2, 2)]
    [InlineData(2400, 7, 8, 8)]
    public void Grades_follow_the_score_and_the_top_ranked_one_needs_a_place(
        int score,
        int ranked,
        int standard,
        int fair
    )
    {
        Edit(player =>
            player.Get<RankedLadder>().State.Score =
                player.Get<StandardLadder>().State.Score =
                player.Get<FairLadder>().State.Score =
                    score
        );

        Assert.Equal(ranked, _ann.Ask<PVPBattleSC>(E_REAL_PVP_GET_INFO_1911).level);
        Assert.Equal(standard, _ann.Ask<StandardBattleSC>(E_STABDARD_PVP_GET_INFO_1941).level);
        Assert.Equal(fair, _ann.Ask<FairBattleSC>(E_FAIR_PVP_GET_INFO_1931).level);
    }

    [Fact]
    public void A_fair_team_is_levelled_out_and_the_creatures_stay_as_they_are()
    {
        Edit(player =>
        {
            // The creature gets a bonus to its health and no health left, so that levelling has
            // something to remove and something to restore.
            var card = player.Get<Roster>().Grant(Umbrax, 12);
            (card.hpAddValue, card.hp) = (500, 0);
            player.Get<Formations>().Set(TeamType.E_TYPE_FAIT, [card.id]);

            var entry = player.Get<FairLadder>().Enter();

            // The entry holds one card at level 50, without the bonus and with health again. The
            // next assertion reads the roster's own card, which would show if Enter had changed it
            // in place.
            Assert.True(entry is { talents: [], defCards: [{ level: 50, hpAddValue: 0, hp: > 0 }] });
            Assert.Equal((12, 0), (card.level, card.hp));
        });
    }

    [Fact]
    public void Every_ranking_shows_the_team_that_fights_on_its_ladder()
    {
        // The two teams hold different creatures, so a ranking that showed the wrong formation
        // would return the wrong ids.
        var (pair, guard) = (new List<long>(), new List<long>());
        Edit(player =>
        {
            pair.Add(player.Get<Roster>().Grant(Umbrax, 40).id);
            guard.Add(player.Get<Roster>().Grant(Umbrax, 41).id);
            player.Get<Formations>().Set(TeamType.E_TYPE_TEAM_PVP, pair);
            player.Get<Formations>().Set(TeamType.E_TYPE_PVP, guard);
        });
        Assert.Equal(pair, TeamIn(RankingPanelEnum.CurServerDouble));
        Assert.Equal(guard, TeamIn(RankingPanelEnum.VirualBattle));

        List<long> TeamIn(RankingPanelEnum ranking) =>
            _ann.Ask<HPSeeOtherPlayerInfoSC>(
                    E_PLAYER_INFO_8100,
                    new SeeOtherPlayerInfoCS { playerId = _ann.PlayerId, rankingsType = (int)ranking }
                )
                .playerInfo!.defCards.ConvertAll(card => card.id);
    }

    [Fact]
    public void An_arena_battle_counts_once_and_only_against_a_rival_on_offer()
    {
        // No battle has been started yet, so there is nothing to report.
        _ann.Refused(E_RECHARGE_ARENAS_MSG_1604, new EndChallengeCS { isWin = true });
        var challenge = Challenge();
        // The fighters are valid here. Only the target is wrong, since Ann is not among the rivals
        // offered to her.
        _ann.Refused(
            E_RECHARGE_ARENAS_MSG_1603,
            new StartChallengeCS { targetId = _ann.PlayerId, fights = { challenge.fights[0] } }
        );

        _ann.Send(E_RECHARGE_ARENAS_MSG_1603, challenge);
        int score = _ann.Ask<EndChallengeSC>(E_RECHARGE_ARENAS_MSG_1604, new EndChallengeCS { isWin = true }).score;
        // The first report has closed the battle, so the same win cannot be counted twice.
        _ann.Refused(E_RECHARGE_ARENAS_MSG_1604, new EndChallengeCS { isWin = true });
        Assert.Contains("resting", _ann.Refused(E_RECHARGE_ARENAS_MSG_1603, Challenge()));

        // The first of a day that is cut short neither counts nor calls for a rest.
        _ann.Send(E_RECHARGE_ARENAS_MSG_1611);
        // The win above leaves 9 of 10 tries. The first battle cut short by reloading the player
        // data is pardoned and keeps 9, and the second costs a try and leaves 8.
        foreach (int triesLeft in (int[])[9, 8])
        {
            _ann.Send(E_RECHARGE_ARENAS_MSG_1603, Challenge());
            _ann.Send(E_READ_PLAYER_ALL_DATA_1005);
            Assert.Equal(triesLeft, _ann.Ask<ArenaInfoSC>(E_RECHARGE_ARENAS_MSG_1601).remainingChallengeTimes);
        }

        var records = _ann.Ask<BattleRecordsSC>(
            E_RECHARGE_ARENAS_MSG_1605,
            new GetBattleRecordsCS { type = 1 }
        ).records;
        // The records run from newest to oldest: the second interrupted battle as a loss, then the
        // win. The pardoned one leaves no record.
        Assert.Equal([false, true], records.Select(record => record.isAttackerWin));
        // Ann starts at 1000, so the win has to lift her above that and the later loss has to
        // lower her again.
        Assert.True(score > 1000 && records[0].score < score);
    }

    [Fact]
    public void A_day_and_a_month_of_fighting_are_each_rewarded_once()
    {
        _ann.Send(E_RECHARGE_ARENAS_MSG_1603, Challenge());
        // A report without isWin is a loss, which is enough to earn the daily reward.
        _ann.Send(E_RECHARGE_ARENAS_MSG_1604, new EndChallengeCS());
        Assert.Empty(Rewards());

        // Two days pass, but only the first of them closes a day with a battle, so one letter is
        // expected.
        Pass(days: 1);
        Pass(days: 1);
        Assert.Equal(["Arena: daily reward"], Rewards());

        // The month turns within these days. The monthly letter comes first because the mailbox
        // lists the newest first, and the idle days add no daily one.
        Pass(days: 24);
        Pass(days: 1);
        Assert.Equal(["Arena: monthly reward", "Arena: daily reward"], Rewards());
    }

    private static PVPRequestMatchCS Request(LadderMatch ladder) => new() { type = (int)ladder };

    private void Edit(Action<Player> change) => _host.Server.Edit(_ann.PlayerId, change);

    /// <summary>
    /// Returns a request against the first rival on offer, led by the first creature of Ann's
    /// formation. Bots are added first so that there are rivals to draw. The caller decides whether
    /// to send it or to expect a refusal.
    /// </summary>
    private StartChallengeCS Challenge()
    {
        _host.WithBots();
        _ann.Send(E_RECHARGE_ARENAS_MSG_1601);
        var rivals = _ann.Ask<ChallengeTargetsSC>(E_RECHARGE_ARENAS_MSG_1602, new GetChallengeTargetsCS()).targets;
        Assert.Equal(ArenaLadder.RivalCount, rivals.Count);
        long lead = _host.Server.Edit(_ann.PlayerId, player => player.Get<Formations>().Members()[0].id);
        return new() { targetId = rivals[0].id, fights = { new() { cardId = lead } } };
    }

    private List<string> Rewards() =>
        _host.Server.Edit(_ann.PlayerId, player =>
            player.Get<Mailbox>().All.Select(letter => letter.Title).Where(title => title.StartsWith("Arena")).ToList()
        );

    /// <summary>
    /// The clock moves while the old session still exists, then the server restarts and Ann logs in
    /// on the new day. The tick comes last, so what it delivers is in the mailbox when Rewards
    /// reads it.
    /// </summary>
    private void Pass(int days)
    {
        _host.Now += TimeSpan.FromDays(days);
        _host.Restart();
        _ann.LogIn("Ann", TestServer.Password);
        _ann.Send(E_HEART_BEAT_1000);
        _host.Server.Dispatcher.Tick();
    }
}
