/*
 * Measures groups of figures one after another and prints each figure as a name and a number. The
 * table of groups ties a name to a function and to the figures it yields; Describe takes the
 * accepted words from it, and Run walks it in its order. Only the start-up group is measured in
 * this class: it times launches of the published game and of a bare window, and divides the
 * medians.
 */
using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Prints the figures that docs/performance.md explains.</summary>
public sealed class BenchCommand : IDevCommand
{
    /// <summary>The argument that makes this program the bare window which the start is compared with.</summary>
    public const string Bare = "bare-window";

    /// <summary>
    /// Without the first launch five times remain, and index (6 - 1) / 2 = 2 of the sorted ones is
    /// the third, their true median. An even number here would keep that so; an odd one would leave
    /// no single middle.
    /// </summary>
    private const int Launches = 6;

    /// <summary>
    /// The names in each list must match those that the function yields, because Run decides by the
    /// list whether to measure at all and then filters the yielded names. A figure missing from its
    /// list cannot be asked for alone, as the argument would refuse it.
    /// </summary>
    private static readonly Group[] Groups =
    [
        new("starting", Starting, ["start_ratio"]),
        new("drawing", Bench.Drawing, ["town_fps", "battle_fps", "rss_mb", "draw_ratio"]),
        new("royal", Bench.Royal, ["royal_fps"]),
        new("logic", Bench.Logic, ["update_ms_p50", "update_ms_p99", "alloc_bytes_per_frame"]),
        new("storage", Bench.Storage, ["storage_ratio"]),
        new("endurance", Bench.Endurance, ["headless_speed", "heap_growth_mb"]),
        new("server", ServerBench.Replies, ["server_p50_ms", "server_p99_ms"]),
        new("crowd", ServerBench.CrowdedReplies, ["server_crowded_p99_ms"]),
        new("refusals", () => RefusalBench.Growth(typeof(BenchCommand).Assembly.Location), ["refused_growth_mb"]),
        new("market", MarketBench.Pages, ["market_ratio"]),
        new("windows", WindowBench.Opening, ["window_open_ms_max"]),
    ];

    public Command Describe()
    {
        string[] names = [.. Groups.SelectMany(group => group.Figures.Prepend(group.Name))];
        var only = new Argument<string[]>("names")
        {
            Description = $"Only these groups or figures: {string.Join(", ", names)}",
            HelpName = "name",
        };
        only.AcceptOnlyFromAmong(names);
        var command = new Command("bench", "Measure start-up, frames, windows, memory and the server") { only };
        command.SetAction(result => Run(result.GetValue(only) ?? []));
        return command;
    }

    private static void Run(string[] only)
    {
        Game.UnloadsClients = false;
        VirtualScreen.Start();
        foreach (var group in Groups)
        {
            // A group's name prints all its figures. A figure's name, such as "town_fps", still
            // has the whole "drawing" group measured, but only that line is printed.
            bool isWhole = only.Length == 0 || only.Contains(group.Name);
            if (!isWhole && !group.Figures.Any(only.Contains))
                continue;
            foreach (var (name, value) in group.Measure().Where(figure => isWhole || only.Contains(figure.Name)))
                Console.WriteLine($"{name} {value:0.##}");
        }
    }

    private static IEnumerable<(string, double)> Starting()
    {
        var data = Directory.CreateTempSubdirectory("fernreach-bench");
        var executable = Repository.Publish(Path.Combine(data.FullName, "game"));
        var game = Typical(() =>
        {
            // The clock stops when this function returns, so it has to wait until the sign-in
            // button is there; otherwise only the creation of the process would be timed.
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
            // Blocks until the bare window's process writes its first line or closes its output,
            // which is where its launch counts as finished.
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
                // The elapsed time is read before the using disposes what was launched, so closing
                // it is not part of the figure.
                return clock.Elapsed;
            })
            .ToList()
            .Skip(1)
            .Order()
            .ElementAt((Launches - 1) / 2);

    private sealed record Group(string Name, Func<IEnumerable<(string Name, double Value)>> Measure, string[] Figures);
}
