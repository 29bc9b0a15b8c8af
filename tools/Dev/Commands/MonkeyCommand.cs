using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Lets a <see cref="Monkey"/> loose on a prepared save.</summary>
public sealed class MonkeyCommand : IDevCommand
{
    private const int MostRestarts = 20;

    public Command Describe()
    {
        var seed = new Option<int>("--seed") { DefaultValueFactory = _ => 1 };
        var steps = new Option<int>("--steps") { DefaultValueFactory = _ => 1000 };
        var save = new Option<PreparedSave>("--save") { DefaultValueFactory = _ => PreparedSave.WellStocked };
        var command = new Command(
            "monkey",
            "Tap whatever can be tapped; fail on an exception, missing content or a dead end"
        )
        {
            seed,
            steps,
            save,
        };
        command.SetAction(result => Run(result.GetValue(save), result.GetValue(seed), result.GetValue(steps)));
        return command;
    }

    private static int Run(PreparedSave save, int seed, int steps)
    {
        using var game = Game.Start(save);
        var monkey = new Monkey(game, seed);
        var faults = new HashSet<string>();
        var restarts = 0;
        for (var step = 1; step <= steps && restarts < MostRestarts; step++)
        {
            try
            {
                monkey.Step();
            }
            catch (JourneyException fault)
            {
                var headline = fault.Message.Split('\n')[0];
                if (faults.Add(headline))
                    Console.WriteLine($"FAULT at step {step}: {fault.Message}\n\nLast steps:\n{monkey.Trail}\n");
                restarts++;
                monkey.ComeBack();
            }
        }
        Console.WriteLine($"{monkey.Reach} different things tapped, {faults.Count} faults.");
        return faults.Count == 0 ? 0 : 1;
    }
}
