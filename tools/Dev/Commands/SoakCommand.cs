/*
 * Builds a list of battle trials, runs them and reports the failures through the exit code. Soak
 * takes the fixed trials from SoakRun.Plan, adds random ones by seed and filters them all by name.
 * Without --live they go to SoakRun, and with it to LiveSoakRun.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Uses every move, characteristic and held item in headless battles.</summary>
public sealed class SoakCommand : IDevCommand
{
    private const int DefaultBattles = 40;

    public Command Describe()
    {
        var words = new Argument<string[]>("words")
        {
            Description = "Only trials with one of these in their name, such as item or Thunder",
        };
        var battles = new Option<int>("--battles")
        {
            Description = "How many random battles",
            DefaultValueFactory = _ => DefaultBattles,
        };
        var seed = new Option<int>("--seed")
        {
            Description = "The seed of the first random battle",
            DefaultValueFactory = _ => 1,
        };
        var live = new Option<LiveSoak?>("--live")
        {
            Description = "Play live battles: two or four clients that must stay in step, or one against a bot",
        };
        var command = new Command("soak", "Try every move, characteristic and held item, then play random battles")
        {
            words,
            battles,
            seed,
            live,
        };
        command.SetAction(result =>
            Soak(result.GetValue(words) ?? [], result.GetValue(seed), result.GetValue(battles), result.GetValue(live))
        );
        return command;
    }

    private static int Soak(string[] words, int firstSeed, int battles, LiveSoak? live)
    {
        var plan = SoakRun.Plan();
        // Live runs leave out the sweep and use random duels instead of random battles. Seeds are
        // consecutive: --seed 5 --battles 3 plays 5, 6 and 7, so a single failing seed can be
        // repeated with --battles 1. The name filter is case-sensitive, and one matching word is
        // enough.
        var trials = (live is null ? plan.Everything().Concat(plan.Sweep()) : plan.Everything())
            .Concat(
                Enumerable
                    .Range(firstSeed, battles)
                    .Select(seed => live is null ? plan.RandomBattle(seed) : plan.RandomDuel(seed))
            )
            .Where(trial => words.Length == 0 || words.Any(trial.Name.Contains))
            .ToList();
        int failed = 0;
        foreach (var failure in live is { } kind ? LiveSoakRun.Failures(trials, kind) : SoakRun.Failures(trials))
        {
            Console.WriteLine($"FAILED {failure}\n");
            failed++;
        }
        // The subtraction relies on a trial yielding at most one failure.
        Console.WriteLine($"{trials.Count - failed} of {trials.Count} trials passed.");
        // An empty list counts as failure, so that a mistyped word does not pass for a successful
        // run.
        return failed == 0 && trials.Count > 0 ? 0 : 1;
    }
}
