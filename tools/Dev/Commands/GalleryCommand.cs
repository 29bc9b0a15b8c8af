using System.Collections.Concurrent;
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Takes a picture of every window and reports texts that are hard to read.</summary>
public sealed class GalleryCommand : IDevCommand
{
    private const int ClientsAtOnce = 6;

    public Command Describe()
    {
        var folder = new Argument<string>("dir") { Description = "Where the pictures go" };
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var width = new Option<int>("--width") { DefaultValueFactory = _ => Screen.DesignWidth };
        var height = new Option<int>("--height") { DefaultValueFactory = _ => Screen.DesignHeight };
        var command = new Command("gallery", "Write a picture of each window; report texts that are hard to read")
        {
            folder,
            names,
            width,
            height,
        };
        command.SetAction(result =>
            Show(
                result.GetRequiredValue(folder),
                result.GetValue(names) ?? [],
                result.GetValue(width),
                result.GetValue(height)
            )
        );
        return command;
    }

    private static int Show(string folder, string[] names, int width, int height)
    {
        var entries = GalleryEntry.All();
        if (names.FirstOrDefault(name => !entries.Exists(entry => entry.IsCalled(name))) is { } unknown)
        {
            Console.Error.WriteLine(
                $"There is no entry \"{unknown}\". There are: {string.Join(' ', entries.Select(entry => entry.Name))}"
            );
            return 1;
        }
        if (names.Length > 0)
            entries.RemoveAll(entry => !names.Any(entry.IsCalled));

        int failures = 0;
        var queue = Partitioner.Create(entries, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(queue, new() { MaxDegreeOfParallelism = ClientsAtOnce }, entry =>
        {
            try
            {
                VirtualScreen.Start();
                string[] problems = entry.Take(folder, width, height);
                Console.WriteLine(string.Join("\n  ", [Path.Combine(folder, entry.Name + ".png"), .. problems]));
                // What overlaps may be meant, such as a tip over the world. Nobody means a text that cannot be read.
                if (problems.Any(Legibility.IsIllegible))
                    Interlocked.Increment(ref failures);
            }
            catch (Exception error)
            {
                Interlocked.Increment(ref failures);
                Console.Error.WriteLine($"{entry.Name} FAILED: {(error is JourneyException ? error.Message : error)}");
            }
        });
        if (names.Length == 0 && WindowsBut(entries.SelectMany(entry => entry.Windows)).ToList() is [_, ..] unseen)
        {
            failures++;
            Console.Error.WriteLine($"No picture shows {string.Join(", ", unseen)}. Each window needs an entry.");
        }
        return failures == 0 ? 0 : 1;
    }

    /// <summary>A template may have several names, of which one is enough.</summary>
    private static IEnumerable<string> WindowsBut(IEnumerable<string> shown)
    {
        WidgetAssets.EnsureTexts();
        return Templates
            .Paths.Select(path => Templates.Find(path)!)
            .Where(template =>
                template.Prototype.Get<WindowFrame>() != null && template.Prototype.Get<IQuestion>() == null
            )
            .GroupBy(template => template.Markup.Source, template => template.Prototype.Name)
            .Where(names => !names.Intersect(shown).Any())
            .Select(names => names.First())
            .Order();
    }
}
