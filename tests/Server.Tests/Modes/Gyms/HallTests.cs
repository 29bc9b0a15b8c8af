/*
 * Checks the weekly hall mode by sending a client's requests to a test server and by editing that
 * server's state directly. xUnit builds the class anew for each test, so each one starts with a
 * fresh server on which Ann has just joined. Weeks pass only through PassWeek, and Status and
 * Standing then read what the server reports for the round that has begun.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Gyms;

public sealed class HallTests : IDisposable
{
    private const int Tinkit = 170100032;

    private readonly TestServer _host = new();
    private readonly TestClient _ann;

    public HallTests() => _ann = _host.Join(PreparedSave.WellStocked, "Ann");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_creature_of_another_element_is_refused_and_an_unranked_player_stands_last()
    {
        _host.WithBots();
        int hall = Status().gymId;
        // The hall's formation is replaced by a single creature, so the refusal below can only
        // concern that one.
        _host.Server.Edit(_ann.PlayerId, player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_ROAD_MUSEUM_PVP, [player.Get<Roster>().Grant(Tinkit, 20).id])
        );

        Assert.Contains("may not enter", _ann.Refused(E_ROAD_MUSEUM_MATCH_1722, new GymRequestMatchCS()));
        var list = _ann.Ask<GymRankingsSC>(
            E_GET_ROAD_MUSEUM_RANKING_INFO_1723,
            new GymRankingsCS { gymId = hall }
        ).itmes;
        // Places run from 1 without gaps and the last entry has 0. With four entries the expected
        // sequence is 1, 2, 3, 0, and the 0 belongs to Ann, who has not fought yet.
        Assert.Equal([.. Enumerable.Range(1, list.Count - 1), 0], list.Select(entry => entry.ranking));
        Assert.Equal(_ann.PlayerId, list[^1].pinfo!.id);
    }

    [Fact]
    public void A_week_pays_once_and_its_title_lasts_for_the_next()
    {
        int hall = Status().gymId;
        // The standing is written straight into the table for the current round, so no match has
        // to be fought to earn the 150 points.
        _host.Server.Dispatcher.Run(call =>
            call.Rows<HallStanding>()
                .Add(
                    new()
                    {
                        Round = Round.At(call.Now).Number,
                        RealmId = call.GetPlayer(_ann.PlayerId).RealmId,
                        HallId = hall,
                        PlayerId = _ann.PlayerId,
                        Score = 150,
                    }
                )
        );
        Assert.Equal((1, 150, 0), Standing());

        PassWeek();
        // The new round starts again at 100 points without a place, while first place in the old
        // one leaves the title, numbered hall + 10.
        Assert.Equal((0, 100, hall + 10), Standing());

        // Nothing was won in the second week, so the title lapses and the letters still number
        // one.
        PassWeek();
        Assert.Equal((0, 100, 0), Standing());
        Assert.Single(_host.Server.Edit(_ann.PlayerId, player => player.Get<Mailbox>().All), letter =>
            letter.Title.EndsWith("Hall: weekly reward")
        );
    }

    [Fact]
    public void Creatures_that_stay_at_home_with_a_group_call_nobody_to_their_hall()
    {
        const int Kilnail = 170100004,
            EmberHall = 501;
        // Guards the last assertion, which would prove nothing if Ann had belonged to this hall
        // from the start.
        Assert.NotEqual(EmberHall, Status().gymId);
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            var atHome = Enumerable.Range(0, 6).Select(_ => player.Get<Roster>().Grant(Kilnail, 90).id);
            player.Get<CreatureGroups>().State.Groups[0] = new() { Members = [.. atHome] };
        });
        PassWeek();
        Assert.NotEqual(EmberHall, Status().gymId);
    }

    private GetGymInfo Status() => _ann.Ask<GetGymInfo>(E_GET_ROAD_MUSEUM_INFO_1721);

    private (int Place, int Score, int Title) Standing() =>
        Status() is var status ? (status.ranking, status.score, status.titleId) : default;

    /// <summary>
    /// Moves the clock by exactly one round. The restart ends the session, so Ann has to log in
    /// again before she can ask for anything.
    /// </summary>
    private void PassWeek()
    {
        _host.Now += TimeSpan.FromDays(Round.Days);
        _host.Restart();
        _ann.LogIn("Ann", TestServer.Password);
    }
}
