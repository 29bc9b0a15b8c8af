/*
 * Runs a server in this process and gathers the waits of a crowd that asks for positions and moves
 * at a steady pace, while guessers try passwords without pause. The static Measure methods set up
 * folder, crowd and accounts, then start one ServerBench, whose clock and bag of waits are shared
 * by the concurrent loops of Repeat and Guess. The loops stop by that clock, and the callers
 * reduce the waits to percentiles.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Fernreach.Harness.Benchmarks;

/// <summary>How long the players of a crowded town wait for a reply, over HTTP and in real time, while others guess passwords.</summary>
public sealed class ServerBench
{
    private const int Few = 250,
        Many = 1000;
    private const int Guessers = 16;

    /// <summary>Enough that the guessers are not all made to wait before the end, which would spare the server the hashing.</summary>
    private const int GuessedAccounts = 100;

    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(8);
    /// <summary>
    /// Static fields are initialised in the order they are written, so WarmUp has to stand above
    /// this one. The sum is 23 seconds, of which the last 15 count.
    /// </summary>
    private static readonly TimeSpan Length = WarmUp + TimeSpan.FromSeconds(15);

    private readonly ConcurrentBag<double> _waits = [];
    /// <summary>
    /// Starts with the object, so the accounts must be made before it is constructed, or they would
    /// use up the warm-up.
    /// </summary>
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly string _url;

    private ServerBench(string url) => _url = url;

    public static IEnumerable<(string Name, double Value)> Replies()
    {
        var waits = Measure(Few);
        yield return ("server_p50_ms", Bench.Percentile(waits, 50));
        yield return ("server_p99_ms", Bench.Percentile(waits, 99));
    }

    public static IEnumerable<(string Name, double Value)> CrowdedReplies()
    {
        yield return ("server_crowded_p99_ms", Bench.Percentile(Measure(Many), 99));
    }

    private static double[] Measure(int players)
    {
        var folder = Directory.CreateTempSubdirectory("fernreach-bench");
        var waits = Measure(
            players,
            new() { DataFolder = folder.FullName, Tables = GameTables.Load(Installation.PackagedFolder) }
        );
        folder.Delete(recursive: true);
        return waits;
    }

    private static double[] Measure(int players, ServerOptions options)
    {
        // Sessions outlive a restart, so the crowd can sign in where passwords are cheap.
        Crowd crowd;
        // Has to be disposed before the second server starts on the same folder.
        using (var quick = StandInServer.Start(options with { PasswordHashRounds = 1, TicksByItself = false }))
        {
            var arrival = quick.Dispatcher.Tables.Area(WorldIds.FirstArea)!.m_checkPointTransferPos!;
            crowd = new(quick, players, new(arrival.x, 0, arrival.z));
        }
        using var server = StandInServer.Start(options);
        // These accounts are made under the full options, not with the single hash round above, so
        // a guess costs the server the regular hashing.
        for (var number = 0; number < GuessedAccounts; number++)
            server.Dispatcher.Run(call => call.Get<LoginServer>().CreateAccount($"Guessed{number}", Game.Password));

        var bench = new ServerBench(server.Url);
        // Each session runs two loops, so 1000 players send about 833 position requests and 1000
        // moves a second, as long as replies keep up.
        Task.WaitAll([
            .. crowd.Sessions.Select(session =>
                bench.Repeat(session, 1.2, ProtocolId.E_GetScenePosInfoCS_2004, () => new GetScenePosInfoCS())
            ),
            .. crowd.Sessions.Select(session =>
                bench.Repeat(session, 1, ProtocolId.E_MoveCS_2003, () => crowd.Step(Random.Shared))
            ),
            .. Enumerable.Range(0, Guessers).Select(_ => bench.Guess()),
        ]);
        return [.. bench._waits];
    }

    private async Task Repeat(string session, double seconds, ProtocolId id, Func<object> message)
    {
        // A random start within one period spreads the sessions out; otherwise they would send in
        // bursts.
        await Task.Delay(TimeSpan.FromSeconds(seconds * Random.Shared.NextDouble()));
        using var pace = new PeriodicTimer(TimeSpan.FromSeconds(seconds));
        // Ticks missed during a slow reply merge into one, so a loop has one request under way at
        // most.
        while (await pace.WaitForNextTickAsync() && _clock.Elapsed < Length)
        {
            var sent = _clock.Elapsed;
            // The reply may carry other frames too, so the one that answers this request is looked
            // for by its id.
            if (
                !(await WirePlayer.Post(_url, session, id, message())).Exists(frame =>
                    frame.Id == id && frame.Code == 0
                )
            )
                throw new JourneyException($"{id} was refused.");
            // The moment of sending decides, so a request begun during the warm-up is left out
            // even if its reply comes later.
            if (sent > WarmUp)
                _waits.Add((_clock.Elapsed - sent).TotalMilliseconds);
        }
    }

    private async Task Guess()
    {
        while (_clock.Elapsed < Length)
        {
            var guess = new LoginWCS { account = $"Guessed{Random.Shared.Next(GuessedAccounts)}", password = "guess" };
            await WirePlayer.Post(
                _url,
                RequestFrame.PlaceholderSessionId,
                ProtocolId.E_LOGIN_LOGIN_SERVER_10002,
                guess
            );
        }
    }
}
