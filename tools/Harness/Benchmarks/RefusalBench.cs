/*
 * Measures how much the memory of a separate server process grows over 100,000 requests that
 * should be turned down. Growth prepares a data folder with one account, starts the server on it,
 * and reads its memory after a warm-up and again after the measured load. Send spreads the
 * requests over parallel senders and picks one of six kinds for each.
 */
using System.Diagnostics;
using System.Net;

namespace Fernreach.Harness.Benchmarks;

/// <summary>What a server keeps of requests that it has refused. None of them needs an account.</summary>
public sealed class RefusalBench
{
    private const int Requests = 100_000;

    /// <summary>Until the server's own code and heap have their size.</summary>
    private const int WarmUp = 50_000;
    private const int Senders = 16;
    private const double Megabyte = 1 << 20;

    /// <param name="devTools">The assembly that <c>./dev</c> runs.</param>
    public static IEnumerable<(string Name, double Value)> Growth(string devTools)
    {
        var folder = Directory.CreateTempSubdirectory("fernreach-bench");
        // This server must be closed before the process below opens the same folder. It leaves
        // behind an account whose name the guesses can hit.
        using (var here = ServerProcess.OpenHere(folder.FullName))
            here.Dispatcher.Run(call => call.Get<LoginServer>().CreateAccount("Guessed", Game.Password));
        using (var server = new ServerProcess(devTools, folder.FullName))
        {
            Send(server.Url, WarmUp);
            var before = server.MemoryBytes;
            Send(server.Url, Requests);
            yield return ("refused_growth_mb", (server.MemoryBytes - before) / Megabyte);
        }
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The number seeds the request, so its content does not depend on which sender gets it, and
    /// the warm-up sends the same requests as the first half of the measured load. Wait passes a
    /// failed request on to the caller.
    /// </summary>
    private static void Send(string url, int count) =>
        Parallel
            .ForAsync(0, count, new ParallelOptions { MaxDegreeOfParallelism = Senders }, async (number, _) =>
                await Send(url, new Random(number))
            )
            .Wait();

    private static async Task Send(string url, Random random)
    {
        const string stranger = RequestFrame.PlaceholderSessionId;
        var secret = $"{random.NextInt64():x32}";
        switch (random.Next(6))
        {
            case 0:
                await Refused(
                    stranger,
                    ProtocolId.E_LOGIN_GAME_SERVER_1001,
                    new LoginCS { account = secret, srvId = 1 }
                );
                break;
            case 1:
                await Refused(stranger, (ProtocolId)random.Next(1_000_000, int.MaxValue), 0);
                break;
            case 2:
                // About half of the guesses name the existing account, so that a wrong password is
                // tried there as well.
                var guess = new LoginWCS
                {
                    account = random.Next(2) == 0 ? secret[..9] : "Guessed",
                    password = "guess",
                };
                await Refused(stranger, ProtocolId.E_LOGIN_LOGIN_SERVER_10002, guess);
                break;
            case 3:
                // Text where a number belongs.
                await Refused(
                    stranger,
                    ProtocolId.E_CREATE_PLAYER_1002,
                    new RegisterCS { account = secret, password = secret }
                );
                break;
            case 4:
                await WirePlayer.Post(url, secret, ProtocolId.E_HEART_BEAT_1000, 0);
                break;
            default:
                // It says that it is longer than it is.
                var noise = new byte[random.Next(1, byte.MaxValue)];
                random.NextBytes(noise);
                // Must come after NextBytes, which would overwrite it. The array has at most 254
                // bytes, fewer than the 255 written here.
                noise[0] = byte.MaxValue;
                if (await WirePlayer.PostBytes(url, noise) != HttpStatusCode.BadRequest)
                    throw new JourneyException("Noise was taken for a request.");
                break;
        }

        // A reply can hold several frames, and a single one with code 0 counts as acceptance and
        // stops the benchmark.
        async Task Refused(string session, ProtocolId id, object message)
        {
            if ((await WirePlayer.Post(url, session, id, message)).Exists(frame => frame.Code == 0))
                throw new JourneyException($"{id} was not refused.");
        }
    }
}
