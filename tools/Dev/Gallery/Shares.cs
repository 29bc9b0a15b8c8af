using System.Collections.Concurrent;
using System.CommandLine;
using System.Diagnostics;
using System.Text.Json;

namespace Fernreach.Dev.Gallery;

/// <summary>
/// Has the entries that a command plays shared out among processes, as many at once as there are cores. Clients of one process
/// wait for each other: for the garbage of all, and for a lock that the runtime holds while it loads code.
/// </summary>
public static class Shares
{
    /// <summary>So many entries are worth the start of a process.</summary>
    private const int Size = 12;

    private static readonly JsonSerializerOptions WithTuples = new() { IncludeFields = true };

    /// <summary>Such as 2/5, for a process that plays every fifth entry from the second on and prints what comes of each as JSON.</summary>
    public static Option<string?> Option { get; } = new("--share") { Hidden = true, Recursive = true };

    /// <param name="play">Plays some entries one after the other.</param>
    /// <param name="report">Tells of the results of all of them, and returns the exit code.</param>
    public static int Play<T>(
        ParseResult command,
        List<GalleryEntry> entries,
        Func<IEnumerable<GalleryEntry>, IEnumerable<T>> play,
        Func<IEnumerable<T>, int> report
    )
    {
        if (command.GetValue(Option)?.Split('/') is [var number, var count])
        {
            foreach (var result in play(entries.Where((_, i) => i % int.Parse(count) == int.Parse(number) - 1)))
                Console.WriteLine(JsonSerializer.Serialize(result, WithTuples));
            return 0;
        }
        return report(entries.Count > Size ? InProcesses<T>((entries.Count + Size - 1) / Size) : play(entries));
    }

    private static IEnumerable<T> InProcesses<T>(int count)
    {
        using var results = new BlockingCollection<T>();
        var crashes = new ConcurrentQueue<string>();
        var processes = Task.Run(() =>
        {
            var shares = Partitioner.Create(Enumerable.Range(1, count), EnumerablePartitionerOptions.NoBuffering);
            Parallel.ForEach(shares, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, Start);
            results.CompleteAdding();
        });
        foreach (var result in results.GetConsumingEnumerable())
            yield return result;
        processes.Wait();
        if (!crashes.IsEmpty)
            throw new JourneyException(string.Join('\n', crashes));

        void Start(int number)
        {
            string[] arguments = [.. Environment.GetCommandLineArgs(), Option.Name, $"{number}/{count}"];
            using var process = Process.Start(
                new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true }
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
