using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Prints the figures that docs/performance.md explains.</summary>
public sealed class BenchCommand : IDevCommand
{
    /// <summary>The argument that makes this program the bare window which the start is compared with.</summary>
    public const string Bare = "bare-window";

    private const int Launches = 6;

    private static readonly Dictionary<string, Func<IEnumerable<(string Name, double Value)>>> Groups = new()
    {
        ["starting"] = Starting,
        ["drawing"] = Bench.Drawing,
        ["logic"] = Bench.Logic,
        ["storage"] = Bench.Storage,
        ["endurance"] = Bench.Endurance,
        ["windows"] = WindowBench.Opening,
    };

    public Command Describe()
    {
        var only = new Argument<string[]>("groups") { Description = "Only these: " + string.Join(", ", Groups.Keys) };
        var command = new Command("bench", "Measure start-up, frames, windows and memory") { only };
        command.SetAction(result => Run(result.GetValue(only) ?? []));
        return command;
    }

    private static void Run(string[] only)
    {
        Game.UnloadsClients = false;
        VirtualScreen.Start();
        foreach (var (_, measure) in Groups.Where(group => only.Length == 0 || only.Contains(group.Key)))
        foreach (var (name, value) in measure())
            Console.WriteLine($"{name} {value:0.##}");
    }

    private static IEnumerable<(string, double)> Starting()
    {
        var executable = Repository.Publish();
        var data = Directory.CreateTempSubdirectory("fernreach-bench");
        var game = Typical(() =>
        {
            var started = new GameProcess(executable, data.FullName);
            started.WaitFor("LoginPanel/ConfirmBtn");
            return started;
        });
        var bare = Typical(() =>
        {
            var self = typeof(BenchCommand).Assembly.Location;
            var started = Process.Start(
                new ProcessStartInfo("dotnet", [self, Bare]) { RedirectStandardOutput = true }
            )!;
            started.StandardOutput.ReadLine();
            return started;
        });
        data.Delete(recursive: true);
        yield return ("start_ratio", game / bare);
    }

    /// <summary>The median. The first launch unpacks and fills caches, and is not counted.</summary>
    private static TimeSpan Typical(Func<IDisposable> launch) =>
        Enumerable
            .Range(0, Launches)
            .Select(_ =>
            {
                var clock = Stopwatch.StartNew();
                using var started = launch();
                return clock.Elapsed;
            })
            .ToList()
            .Skip(1)
            .Order()
            .ElementAt((Launches - 1) / 2);
}
