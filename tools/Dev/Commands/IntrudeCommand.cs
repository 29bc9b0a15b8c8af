/*
 * Sweeps the chosen situations with the chosen events and reports those in which the player is
 * disturbed. Shares.Play receives the situations, the sweep to run on some of them, and Report,
 * which prints and counts the faults. One faulty situation is enough for exit code 1.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class IntrudeCommand : IDevCommand
{
    public Command Describe()
    {
        var names = new Argument<string[]>("name")
        {
            Description = "Areas or features of the gallery, or situations; all when left out",
        };
        // Several words may follow one --event, so a situation's name written straight after them
        // would be read as one more event.
        var events = new Option<string[]>("--event")
        {
            Description = "Part of the name of what happens; everything when left out",
            AllowMultipleArgumentsPerToken = true,
        };
        var command = new Command("intrude", "Let letters, friends, midnight and the like come while a player is busy")
        {
            names,
            events,
            Shares.Clients,
        };
        command.SetAction(result =>
            Shares.Play(
                result,
                Situation.Find(result.GetValue(names) ?? []),
                some => IntrusionSweep.Run([.. some], result.GetValue(events) ?? []),
                Report
            )
        );
        return command;
    }

    private static int Report(IEnumerable<(string Situation, string[] Faults)> situations)
    {
        int seen = 0,
            wrong = 0;
        foreach (var (situation, faults) in situations)
        {
            seen++;
            // A quiet situation is counted but not printed, so 12 situations of which 2 have
            // faults give two blocks and a sum that names both numbers.
            if (faults.Length == 0)
                continue;
            wrong++;
            Console.WriteLine(string.Join("\n  ", [situation, .. faults]));
        }
        Console.WriteLine(
            $"{seen} situations: {(wrong == 0 ? "nobody is disturbed." : $"in {wrong} the player loses or meets something.")}"
        );
        return wrong == 0 ? 0 : 1;
    }
}
