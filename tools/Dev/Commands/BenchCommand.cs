using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Prints the figures that docs/performance.md explains.</summary>
public sealed class BenchCommand : IDevCommand
{
    private const string Bare = "bare-window";
    private const int Launches = 5;

    private static readonly Dictionary<string, Func<IEnumerable<(string Name, double Value)>>> Groups = new()
    {
        ["starting"] = Starting,
        ["drawing"] = Bench.Drawing,
        ["logic"] = Bench.Logic,
        ["opening"] = Bench.Opening,
        ["endurance"] = Bench.Endurance,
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
        if (only is [Bare])
        {
            BareLibrary.ShowWindow();
            Console.WriteLine("ready");
            return;
        }
        VirtualScreen.Start();
        foreach (var (_, measure) in Groups.Where(group => only.Length == 0 || only.Contains(group.Key)))
        foreach (var (name, value) in measure())
            Console.WriteLine($"{name} {value:0.##}");
    }

    private static IEnumerable<(string, double)> Starting()
    {
        var executable = Repository.Publish();
        var data = Directory.CreateTempSubdirectory("fernreach-bench");
        var game = Fastest(() =>
        {
            var started = new GameProcess(executable, data.FullName);
            started.WaitFor("LoginPanel/ConfirmBtn");
            return started;
        });
        var bare = Fastest(() =>
        {
            var self = typeof(BenchCommand).Assembly.Location;
            var started = Process.Start(
                new ProcessStartInfo("dotnet", [self, "bench", Bare]) { RedirectStandardOutput = true }
            )!;
            started.StandardOutput.ReadLine();
            return started;
        });
        data.Delete(recursive: true);
        yield return ("start_ratio", game / bare);
    }

    /// <summary>The first launch unpacks and fills caches, and is not counted.</summary>
    private static TimeSpan Fastest(Func<IDisposable> launch) =>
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
            .Min();
}
