using System.Collections.Concurrent;
using System.CommandLine;
using System.Diagnostics;
using System.Text.Json;

namespace Fernreach.Dev.Gallery;

/// <summary>
/// Shares out what a command plays among several processes. Clients of one process would wait for each other: for the garbage of
/// all, and for a lock that the runtime holds while it loads code.
/// </summary>
public static class Shares
{
    /// <summary>Of how many entries: fewer are not worth the start of a process, and after more it has grown large.</summary>
    private const int Smallest = 3,
        Largest = 12;

    private static readonly JsonSerializerOptions WithTuples = new() { IncludeFields = true };

    /// <summary>Such as 2/5, for a process that plays every fifth entry from the second on and prints what comes of each as JSON.</summary>
    public static Option<string?> Share { get; } = new("--share") { Hidden = true, Recursive = true };

    public static Option<int> Clients { get; } =
        new("--clients")
        {
            Description = "How many play at once, each in a process of its own",
            DefaultValueFactory = _ => Environment.ProcessorCount,
        };

    /// <param name="play">Plays some entries one after the other.</param>
    /// <param name="report">Tells of the results of all of them, and returns the exit code.</param>
    public static int Play<TEntry, T>(
        ParseResult command,
        List<TEntry> entries,
        Func<IEnumerable<TEntry>, IEnumerable<T>> play,
        Func<IEnumerable<T>, int> report
    )
    {
        if (command.GetValue(Share)?.Split('/') is [var number, var count])
        {
            _ = Task.Run(EndWithParent);
            foreach (var result in play(entries.Where((_, i) => i % int.Parse(count) == int.Parse(number) - 1)))
                Console.WriteLine(JsonSerializer.Serialize(result, WithTuples));
            return 0;
        }
        int clients = command.GetValue(Clients),
            size = Math.Clamp(entries.Count / clients, Smallest, Largest);
        return report(
            entries.Count > size ? InProcesses<T>((entries.Count + size - 1) / size, clients) : play(entries)
        );
    }

    /// <summary>The first process says nothing, but its end closes the line.</summary>
    private static void EndWithParent()
    {
        Console.In.Read();
        Environment.Exit(1);
    }

    private static IEnumerable<T> InProcesses<T>(int count, int atOnce)
    {
        using var results = new BlockingCollection<T>();
        var crashes = new ConcurrentQueue<string>();
        var processes = Task.Run(() =>
        {
            try
            {
                var shares = Partitioner.Create(Enumerable.Range(1, count), EnumerablePartitionerOptions.NoBuffering);
                Parallel.ForEach(shares, new() { MaxDegreeOfParallelism = atOnce }, Start);
            }
            finally
            {
                results.CompleteAdding();
            }
        });
        foreach (var result in results.GetConsumingEnumerable())
            yield return result;
        processes.Wait();
        if (!crashes.IsEmpty)
            throw new JourneyException(string.Join('\n', crashes));

        void Start(int number)
        {
            string[] arguments = [.. Environment.GetCommandLineArgs(), Share.Name, $"{number}/{count}"];
            using var process = Process.Start(
                new ProcessStartInfo("dotnet", arguments)
                {
                    RedirectStandardInput = true,
                    RedirectStandardOutput = true,
                }
            )!;
            int played = 0;
            for (; process.StandardOutput.ReadLine() is { } line; played++)
                results.Add(JsonSerializer.Deserialize<T>(line, WithTuples)!);
            process.WaitForExit();
            if (process.ExitCode != 0)
                crashes.Enqueue($"Share {number}/{count} ended with code {process.ExitCode} after {played} entries.");
        }
    }
}
