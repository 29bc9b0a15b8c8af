/*
 * Tests the rankings and the likes that ranked players receive. Scores are recorded directly on
 * the server through Standings, while likes and lists go through client requests as in play. A
 * like depends on the liked player's place in the named ranking and on the day, so the tests
 * record a score first and move the host's clock for the next day.
 */
using static Fernreach.Tables.Social.RankingPanelEnum;

namespace Fernreach.Server.Tests.Social.Rankings;

public sealed class StandingsTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_ranked_player_is_liked_once_a_day_by_each_other_player()
    {
        const ProtocolId Like = ProtocolId.E_RECHARGE_ARENAS_MSG_1626;
        var (tamsin, odo) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        var like = new FallInLoveWithCS { playerId = odo.PlayerId, rankType = (int)Hatch };
        Assert.Contains("not in this ranking", tamsin.Refused(Like, like));

        // Any recorded score puts Odo into the ranking, and from here on the refusals have other
        // reasons.
        _host.Server.Edit(odo.PlayerId, player => player.Get<Standings>().Record(Hatch, 1));
        Assert.Contains("yourself", odo.Refused(Like, like));
        tamsin.Send(Like, like);
        Assert.Contains("today", tamsin.Refused(Like, like));
        // A full day later the same player may like again, so the limit is by day and not for
        // good.
        _host.Now += TimeSpan.FromDays(1);
        tamsin.Send(Like, like);

        var profile = tamsin.Ask<HPSeeOtherPlayerInfoSC>(
            ProtocolId.E_PLAYER_INFO_8100,
            new SeeOtherPlayerInfoCS { playerId = odo.PlayerId }
        );
        // Only the two likes that went through count. The three refused ones left no trace.
        Assert.Equal(2, profile.playerInfo!.loveNum);
    }

    [Fact]
    public void Whoever_the_league_ranks_can_be_liked_there()
    {
        var (tamsin, odo) = (_host.Join(PreparedSave.FirstRoute), _host.Join(PreparedSave.FirstRoute, "Odo"));
        _host.Server.Edit(odo.PlayerId, player => player.Get<Standings>().Record(League, 1));

        // The window has the league's list under this number.
        tamsin.Send(
            ProtocolId.E_RECHARGE_ARENAS_MSG_1626,
            new FallInLoveWithCS { playerId = odo.PlayerId, rankType = (int)FairBattle }
        );

        // Recorded under League but liked under FairBattle, the like still reaches Odo, so the two
        // numbers must lead to the same standings.
        Assert.Equal(1, _host.Server.Edit(odo.PlayerId, player => player.Get<Likes>().State.Received));
    }

    /// <summary>
    /// Tamsin and Odo both end with 5, but Odo had it first and leads. Wren, with 9, is in realm 1
    /// and appears only in the second list, where she moves both down by one: Odo from 1 to 2,
    /// Tamsin from 2 to 3.
    /// </summary>
    [Theory]
    [InlineData(Hatch, "2 Tamsin, 1 Odo, 2 Tamsin")]
    [InlineData(WorldServerLeague, "3 Tamsin, 1 Wren, 2 Odo, 3 Tamsin")]
    public void A_list_starts_with_ones_own_entry_and_the_earlier_of_two_equals_leads(
        RankingPanelEnum type,
        string expected
    )
    {
        var tamsin = _host.Join(PreparedSave.FirstRoute);
        // Without a score, one's own entry is still there, with rank 0, and is the whole list.
        Assert.Equal("0 Tamsin", Listed());

        Record(tamsin.PlayerId, 3);
        Record(_host.Join(PreparedSave.FirstRoute, "Odo").PlayerId, 5);
        // Raises Tamsin from 3 to 5 after Odo reached 5, so her earlier score of 3 must not win
        // her the tie.
        Record(tamsin.PlayerId, 5);
        Record(_host.Server.Prepare(PreparedSave.FirstRoute, "Wren", TestServer.Password, realm: 1), 9);
        Assert.Equal(expected, Listed());

        void Record(int playerId, int score) =>
            _host.Server.Edit(playerId, player => player.Get<Standings>().Record(type, score));

        string Listed() =>
            string.Join(
                ", ",
                tamsin
                    .Ask<RankingsSC>(ProtocolId.E_RECHARGE_ARENAS_MSG_1607)
                    .typeItems.Single(list => list.type == (int)type)
                    .rankingItems.Select(entry => $"{entry.ranking} {entry.pinfo!.name}")
            );
    }
}
