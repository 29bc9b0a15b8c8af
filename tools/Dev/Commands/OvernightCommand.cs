/*
 * Keeps windows open over the end of a week and reports where they differ from newly opened ones.
 * Shares.Play receives the signed-in gallery entries, the CalendarSweep to run on them, and
 * Report. Differences are printed as the windows come in; what was left out and the totals follow
 * once all are there. A difference in one window is enough for exit code 1.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class OvernightCommand : IDevCommand
{
    /// <summary>A window that has gone differs in everything.</summary>
    private const int MostShown = 12;

    public Command Describe()
    {
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var hidden = new Option<bool>("--hidden") { Description = "Let another window hide them meanwhile" };
        var command = new Command(
            "overnight",
            "Keep windows open over the end of a week, and compare them with new ones"
        )
        {
            names,
            hidden,
            Shares.Clients,
        };
        command.SetAction(result =>
            Shares.Play(
                result,
                GalleryEntry.SignedIn(result.GetValue(names) ?? []),
                entries => CalendarSweep.Run(entries, result.GetValue(hidden)),
                Report
            )
        );
        return command;
    }

    private static int Report(IEnumerable<Overnight> windows)
    {
        // Kept because the sums below go over the windows several times, while the incoming
        // sequence is read only once.
        List<Overnight> seen = [];
        foreach (var window in windows)
        {
            seen.Add(window);
            // The heading gives the full number even if the list is cut: a window with 30
            // differences shows 30 and then the first 12.
            if (window.Differences.Length > 0)
                Console.WriteLine(
                    string.Join(
                        "\n  ",
                        [$"{window.Entry}: {window.Differences.Length}", .. window.Differences.Take(MostShown)]
                    )
                );
        }

        // Windows with the same reason share one line, so a reason that holds for many entries is
        // printed once.
        foreach (var alike in seen.Where(window => window.LeftOut != "").GroupBy(window => window.LeftOut))
            Console.WriteLine($"Left out, as {alike.Key}: {string.Join(", ", alike.Select(window => window.Entry))}");
        int compared = seen.Count(window => window.LeftOut == ""),
            wrong = seen.Count(window => window.Differences.Length > 0);
        Console.WriteLine(
            $"{compared} windows over midnight: {(wrong == 0 ? "each shows what a new one shows." : $"{wrong} do not show what a new one shows.")}"
        );
        return wrong == 0 ? 0 : 1;
    }
}
