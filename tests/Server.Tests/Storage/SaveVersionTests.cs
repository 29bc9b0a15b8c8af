/*
 * Tests what happens when a save is older, newer or damaged. Most tests change the database behind
 * the server's back with Execute, restart, and compare what is stored or what the client is told.
 * An older state is upgraded, an unreadable one keeps only its own player out, and a save that the
 * server as a whole cannot use stops the start. In the failing cases the stored data must stay as
 * it was.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Storage;

public sealed class SaveVersionTests : IDisposable
{
    /// <summary>A species that the tables lack.</summary>
    private const int Gone = 179999999;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public SaveVersionTests() => _client = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_older_state_is_upgraded_step_by_step_and_stored_in_the_present_version()
    {
        Execute("""INSERT INTO states VALUES (0, 'diary', 1, '{"Note":"rain"}')""");

        Assert.Equal(["rain"], _host.Server.Dispatcher.Run(call => call.Shared<Diary>().Lines));
        // Reading the state was enough to store it again, now as version 3.
        Assert.Contains("""diary 3 {"Lines":["rain"]}""", States());
    }

    [Theory]
    [InlineData("json = replace(json, 'Counts', 'Amounts') WHERE name = 'inventory'", "Amounts")]
    [InlineData("json = replace(json, 'personalityId', 'nature') WHERE name = 'roster'", "nature")]
    [InlineData("json = substr(json, 1, length(json) / 2) WHERE name = 'roster'", "damaged")]
    [InlineData("json = json_set(json, '$.Cards[0]', 'oops') WHERE name = 'roster'", "damaged member at $.Cards[0]")]
    [InlineData("json = json_set(json, '$.Cards', 'oops') WHERE name = 'roster'", "damaged member at $.Cards")]
    [InlineData("json = json_set(json, '$.SetAside[0]', null) WHERE name = 'roster'", "damaged")]
    [InlineData("version = 99 WHERE name = 'stable'", "newer version")]
    public void A_player_whose_state_cannot_be_read_is_told_so_and_loses_nothing(string change, string reason)
    {
        // A creature of a missing species would be set aside on loading. It is there so that the
        // comparison below also shows that no such change is stored for a player who cannot be
        // read.
        _host.Server.Edit(_client.PlayerId, player => player.Get<Roster>().State.Cards[0].cardId = Gone);
        Execute($"UPDATE states SET {change}");
        var before = States();
        _host.Now += TimeSpan.FromDays(1);
        _host.Restart();

        // The first login still succeeds and gives the code for the second, which is where the
        // saved game is read and the reason told.
        var login = _client.Ask<LoginWSC>(
            E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = "Tamsin", password = TestServer.Password }
        );
        var told = _client.Refused(E_LOGIN_GAME_SERVER_1001, new LoginCS { account = login.code, srvId = 1 });

        Assert.Contains("cannot read the saved game", told);
        Assert.Contains(reason, told);
        Assert.Equal(before, States());
        _host.Errors.Clear();
        // The damage concerns one player, so another can still join.
        _host.Join(PreparedSave.FirstRoute, "Odo");
    }

    [Theory]
    [InlineData("PRAGMA user_version = 999", "newer version")]
    [InlineData("UPDATE states SET name = 'menagerie' WHERE name = 'roster'", "menagerie")]
    [InlineData("CREATE TABLE list_comets (id)", "comets")]
    [InlineData("INSERT INTO deadlines VALUES (NULL, 0, 0, 'eclipse', '{}')", "eclipse")]
    public void A_save_from_another_version_stops_the_server_and_is_left_untouched(string change, string reason)
    {
        Execute(change);
        // The server is closed first, so that the file is complete and the bytes can be compared
        // after the failed start.
        _host.Server.Dispose();
        var path = Path.Combine(_host.Server.Options.DataFolder, "server.db");
        var before = File.ReadAllBytes(path);

        Assert.Contains(reason, Assert.Throws<IOException>(_host.Restart).Message);
        Assert.Equal(before, File.ReadAllBytes(path));
    }

    [Fact]
    public void Damage_anywhere_in_the_save_stops_the_server_with_a_reason_or_is_not_met()
    {
        _host.Server.Dispose();
        var sound = File.ReadAllBytes(_host.Database);
        // The fixed seed gives the same damage on every run, so a failure can be repeated.
        Random random = new(1);
        for (var trial = 0; trial < 60; trial++)
        {
            var damaged = sound.ToArray();
            // Overwrites 1 to 4095 bytes at a random place. The start is kept 4096 bytes from the
            // end, so the span always fits.
            random.NextBytes(damaged.AsSpan(random.Next(damaged.Length - 4096), random.Next(1, 4096)));
            // The first trial uses an empty file instead, which must not lead to any logged error.
            File.WriteAllBytes(_host.Database, trial == 0 ? [] : damaged);
            // Two outcomes are allowed: an IOException that says what to do or that the file was
            // left alone, or a start that did not meet the damage. A server that did start is
            // closed before the next trial writes the file.
            if (Record.Exception(_host.Restart) is { } error)
                Assert.Matches(
                    "The saved games in .*(Put a copy|has left it as it is)",
                    Assert.IsType<IOException>(error).Message
                );
            else
                _host.Server.Dispose();
            Assert.True(trial > 0 || _host.Errors.Count == 0);
        }
        _host.Errors.Clear();
    }

    [Fact]
    public void Creatures_of_a_species_that_has_gone_are_kept_aside_until_it_returns()
    {
        var team = _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Formations>().Members().ConvertAll(card => card.id)
        );
        var owned = Cards().Count;
        // The whole team loses its species, so the formation has nobody left from before.
        ChangeSpecies(state => state.Cards.FindAll(card => team.Contains(card.id)), Gone);

        // Cards asks for all player data, and the formations read next come with that reply, so
        // this has to run first.
        Assert.Equal(owned - team.Count, Cards().Count);
        var standIn = FormationText.Members(
            _client.Received<GetFormationsSC>(E_GET_FORMATIONS_1501).formations[0].info
        );
        // An emptied formation gets one creature that was not in the team.
        Assert.DoesNotContain(Assert.Single(standIn), team);

        // Gives those set aside a species that the tables have, and after the restart all are
        // owned again.
        ChangeSpecies(state => state.SetAside, 170100004);
        Assert.Equal(owned, Cards().Count);
    }

    private void ChangeSpecies(Func<RosterState, List<Card>> pick, int speciesId)
    {
        _host.Server.Edit(_client.PlayerId, player =>
            pick(player.Get<Roster>().State).ForEach(card => card.cardId = speciesId)
        );
        // Creatures are sorted into kept and set aside when the state is loaded, so the change
        // shows only after a restart.
        _host.Restart();
    }

    private List<Card> Cards()
    {
        _client.Send(E_READ_PLAYER_ALL_DATA_1005);
        return _client.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards;
    }

    private void Execute(string sql) => _host.Server.Dispatcher.Run(call => call.Database.Execute(sql));

    /// <summary>
    /// Leaves out the server's clock, which may change between two readings, and sorts the rest so
    /// that two lists can be compared.
    /// </summary>
    private List<string> States() =>
        _host.Server.Dispatcher.Run(call =>
            call.Database.Query(
                "SELECT name || ' ' || version || ' ' || json FROM states WHERE name <> 'server-clock' ORDER BY owner, name",
                row => row.GetString(0)
            )
        );
}
