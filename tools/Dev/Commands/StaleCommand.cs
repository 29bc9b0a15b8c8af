/*
 * Checks whether open windows keep up with changes to what they show, by passing the chosen
 * gallery entries to ChangeSweep. Shares.Play receives the entries, the sweep and Report, which
 * prints the windows that kept something old and sets the exit code.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class StaleCommand : IDevCommand
{
    /// <summary>A window that has gone differs in everything.</summary>
    private const int MostShown = 12;

    public Command Describe()
    {
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var pictures = new Option<string?>("--pictures")
        {
            Description = "A folder for pictures of each window before, after and anew, with the log",
        };
        var command = new Command(
            "stale",
            "Let items, creatures, friends and the like change under open windows, and compare them with new ones"
        )
        {
            names,
            Shares.Clients,
            pictures,
        };
        command.SetAction(result =>
            Shares.Play(
                result,
                GalleryEntry.SignedIn(result.GetValue(names) ?? []),
                some => ChangeSweep.Run(some, result.GetValue(pictures)),
                Report
            )
        );
        return command;
    }

    /// <summary>
    /// A window is wrong when its list of kept differences is not empty. One wrong window is enough
    /// to return 1, however many differences it has.
    /// </summary>
    private static int Report(IEnumerable<(string Entry, string[] Kept)> windows)
    {
        int seen = 0,
            wrong = 0;
        foreach (var (entry, kept) in windows)
        {
            seen++;
            if (kept.Length == 0)
                continue;
            wrong++;
            // The heading carries the full count and the list is cut: 14 differences print as 14,
            // followed by the first 12.
            Console.WriteLine(string.Join("\n  ", [$"{entry}: {kept.Length}", .. kept.Take(MostShown)]));
        }
        Console.WriteLine(
            $"{seen} windows: {(wrong == 0 ? "each shows what a new one shows." : $"{wrong} do not show what a new one shows.")}"
        );
        return wrong == 0 ? 0 : 1;
    }
}
