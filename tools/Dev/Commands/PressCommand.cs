/*
 * Turns the press command into a sweep over gallery windows and a process exit code. Describe
 * declares the arguments and hands Shares.Play three things: the chosen entries, a function that
 * runs ButtonSweep on them, and Report, which reads the results. Report prints the windows that
 * have idle buttons, then totals, and its return value tells success from failure.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class PressCommand : IDevCommand
{
    public Command Describe()
    {
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var refused = new Option<bool>("--refused")
        {
            Description = "Refuse what they ask of the server, and list those that then ask no more",
        };
        var held = new Option<bool>("--held")
        {
            Description = "Hold and right-click everything, and list what that uses, sends or decides",
        };
        var command = new Command(
            "press",
            "Press every button of the gallery's windows, and list those that do nothing"
        )
        {
            names,
            refused,
            held,
            Shares.Clients,
        };
        // The trial is picked in order, so --refused wins when --held is given too, and Press is
        // left when neither is.
        command.SetAction(result =>
            Shares.Play(
                result,
                GalleryEntry.SignedIn(result.GetValue(names) ?? []),
                entries =>
                    ButtonSweep.Run(
                        entries,
                        result.GetValue(refused) ? ButtonSweep.Trial.Refuse
                            : result.GetValue(held) ? ButtonSweep.Trial.Hold
                            : ButtonSweep.Trial.Press
                    ),
                Report
            )
        );
        return command;
    }

    /// <summary>
    /// Returns 0 only when no window lists an idle button. Results of (A, 5, none) and (B, 3, one)
    /// print B with its button, then 8 buttons in 2 windows with 1 failure, and return 1.
    /// </summary>
    private static int Report(IEnumerable<(string Entry, int Pressed, string[] Idle)> results)
    {
        int windows = 0,
            buttons = 0,
            failures = 0;
        foreach (var (name, pressed, idle) in results)
        {
            (windows, buttons, failures) = (windows + 1, buttons + pressed, failures + idle.Length);
            if (idle.Length > 0)
                Console.WriteLine(string.Join("\n  ", [name, .. idle]));
        }
        Console.WriteLine(
            $"{buttons} buttons in {windows} windows: {(failures == 0 ? "every one answers." : $"{failures} do nothing or fail.")}"
        );
        return failures == 0 ? 0 : 1;
    }
}
