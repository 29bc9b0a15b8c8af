/*
 * Tests that trouble with the disk does not lose or falsify anything. The first test holds the
 * database from a second connection, sees that requests are turned away, then lets go and checks
 * that the same request and the overdue deadline are both carried out. The second has a log writer
 * that throws.
 */
using System.Net;
using Microsoft.Data.Sqlite;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Storage;

public sealed class OutageTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void While_another_program_holds_the_database_all_is_refused_and_goes_on_afterwards()
    {
        var client = _host.WithBots().Join(PreparedSave.WellStocked);
        _host.Server.Edit(client.PlayerId, player => player.Deadlines.Set(new Bell("late"), _host.Now.AddSeconds(1)));
        // Without pooling, disposing of the connection closes it for good and frees the file.
        using (var other = new SqliteConnection($"Data Source={_host.Database};Pooling=False"))
        {
            other.Open();
            // Takes the write lock at once, without any statement, and holds it to the end of the
            // block.
            using var hold = other.BeginTransaction();
            _host.Now += TimeSpan.FromSeconds(2);
            _host.Server.Dispatcher.Tick();
            // Not an error reply, which would count as the answer: the client is to ask again.
            foreach (var id in new[] { E_HEART_BEAT_1000, E_GET_SERVER_FUNC_SWITCH_10009 })
                Assert.Equal(
                    HttpStatusCode.ServiceUnavailable,
                    Assert.Throws<HttpRequestException>(() => client.Send(id, key: "beat")).StatusCode
                );
        }
        // A Tick and two requests failed, but the outage is logged only once.
        Assert.Contains("another program holds", Assert.Single(_host.Errors));
        _host.Errors.Clear();

        // This waits in real time, unlike the other delays here, which only move the host's clock.
        Thread.Sleep(1000);
        _host.Server.Dispatcher.Tick();
        // The same key as before now gets a real answer, so the failure was not stored as the
        // reply to it.
        Assert.Contains(client.Send(E_HEART_BEAT_1000, key: "beat"), frame =>
            frame is { Id: E_HEART_BEAT_1000, Code: 0 }
        );
        Assert.Equal(["late"], _host.Server.Edit(client.PlayerId, player => player.Get<Doorbell>().State.Lines));
    }

    [Fact]
    public void A_log_that_cannot_be_written_harms_nobody()
    {
        ServerOptions options = new()
        {
            DataFolder = "",
            Tables = _host.Server.Options.Tables,
            LogError = _ => throw new IOException("No space left on device"),
        };
        // The test passes if this returns: the exception of the given writer must not reach the
        // caller.
        options.LogError("The tick failed.");
    }
}
