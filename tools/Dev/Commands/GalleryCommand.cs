/*
 * Takes a picture of each chosen gallery entry and reports what is wrong with it. Names are
 * checked first, then Shares.Play receives the entries, a function that takes the pictures of some
 * of them, and Report, which judges the results. A run without names also has to show every window
 * that WindowsBut looks for, so a new window without an entry makes it fail.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Takes a picture of every window and reports texts that are hard to read.</summary>
public sealed class GalleryCommand : IDevCommand
{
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
            Shares.Clients,
        };
        command.SetAction(result =>
        {
            string[] chosen = result.GetValue(names) ?? [];
            var entries = GalleryEntry.All();
            // One unknown name stops the command before a picture is taken, so a misspelt name
            // cannot pass unnoticed beside a right one.
            if (chosen.FirstOrDefault(name => !entries.Exists(entry => entry.IsCalled(name))) is { } unknown)
            {
                Console.Error.WriteLine(
                    $"There is no entry \"{unknown}\". There are: {string.Join(' ', entries.Select(entry => entry.Name))}"
                );
                return 1;
            }
            // An entry stays if one of the names fits it, and without names all stay.
            if (chosen.Length > 0)
                entries.RemoveAll(entry => !chosen.Any(entry.IsCalled));
            string pictures = result.GetRequiredValue(folder);
            return Shares.Play(
                result,
                entries,
                some => some.Select(entry => entry.Take(pictures, result.GetValue(width), result.GetValue(height))),
                taken => Report(taken, pictures, showsAll: chosen.Length == 0)
            );
        });
        return command;
    }

    /// <summary>
    /// Returns 1 for a picture with a fault, for a problem that Legibility calls illegible, or for
    /// a window left unseen in a full run. Other problems are printed but do not fail the command.
    /// </summary>
    private static int Report(IEnumerable<GalleryPicture> pictures, string folder, bool showsAll)
    {
        int failures = 0;
        HashSet<string> windows = [];
        foreach (var picture in pictures)
        {
            // Done before the fault is looked at, so the windows listed by a failed picture count
            // as shown and are not reported again below.
            windows.UnionWith(picture.Windows);
            if (picture.Fault != "")
                Console.Error.WriteLine($"{picture.Entry} FAILED: {picture.Fault}");
            else
                Console.WriteLine(
                    string.Join("\n  ", [Path.Combine(folder, picture.Entry + ".png"), .. picture.Problems])
                );
            // What overlaps may be meant, such as a tip over the world. Nobody means a text that cannot be read.
            if (picture.Fault != "" || picture.Problems.Any(Legibility.IsIllegible))
                failures++;
        }
        // A run with chosen names is bound to miss windows, so the search is made only when all
        // are shown. The pattern matches a list with at least one name.
        if (showsAll && WindowsBut(windows).ToList() is [_, ..] unseen)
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
        // Keeps templates that have a WindowFrame and are no IQuestion, and groups them by their
        // markup's source. If A and B share one source, a picture of B covers both; if neither is
        // shown, only the first name, A, is reported.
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
