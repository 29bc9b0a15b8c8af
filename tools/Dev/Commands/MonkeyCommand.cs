/*
 * Has a monkey take random steps in a signed-in game and collects the faults it meets. The game
 * comes from an SQL dump or from a prepared save, and the seed goes to the monkey. After each
 * JourneyException the monkey comes back and goes on, until the steps or the restarts are used up.
 * The exit code is 1 if there was a fault.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Lets a <see cref="Monkey"/> loose on a prepared save or a kept one.</summary>
public sealed class MonkeyCommand : IDevCommand
{
    /// <summary>
    /// Repeats count as well, so a single fault met twenty times ends the run early and is still
    /// summed up as one.
    /// </summary>
    private const int MostRestarts = 20;

    public Command Describe()
    {
        var seed = new Option<int>("--seed") { DefaultValueFactory = _ => 1 };
        var steps = new Option<int>("--steps") { DefaultValueFactory = _ => 1000 };
        var save = new Option<PreparedSave>("--save") { DefaultValueFactory = _ => PreparedSave.WellStocked };
        var dump = new Option<FileInfo>("--dump") { Description = "An SQL dump of a save to play instead" };
        var bots = new Option<bool>("--bots") { Description = "Have the simulated players about" };
        var command = new Command(
            "monkey",
            "Tap whatever can be tapped; fail on an exception, missing content or a dead end"
        )
        {
            seed,
            steps,
            save,
            dump,
            bots,
        };
        command.SetAction(result =>
        {
            // A dump takes precedence over --save. It is played with the teams it holds, as
            // FieldTeams is applied to a prepared save only.
            using var game = result.GetValue(dump) is { } file
                ? Game.OnDatabase(File.ReadAllText(file.FullName))
                : new Game().Prepare(result.GetValue(save), FieldTeams);
            if (result.GetValue(bots))
                game.WithBots();
            return Run(game.Boot().SignIn(), result.GetValue(seed), result.GetValue(steps));
        });
        return command;
    }

    /// <summary>Battles of four ask for a team of their own, and random taps hardly ever pick one that is admitted.</summary>
    private static void FieldTeams(Player player)
    {
        var teams = player.Get<Formations>();
        // The members are copied to a list before the first Set, so all three kinds of battle get
        // the same cards. A save with fewer than three members gives a shorter team.
        List<long> three = [.. teams.Members().Take(3).Select(card => card.id)];
        foreach (var type in new[] { TeamType.E_TYPE_RoYAL, TeamType.E_TYPE_RoYAL_SD, TeamType.E_TYPE_TEAM_PVP })
            teams.Set(type, three);
    }

    private static int Run(Game game, int seed, int steps)
    {
        var monkey = new Monkey(game, seed);
        var faults = new HashSet<string>();
        var restarts = 0;
        for (var step = 1; step <= steps && restarts < MostRestarts; step++)
        {
            try
            {
                // Only a JourneyException counts as a fault to go on from; anything else ends the
                // whole run.
                monkey.Step();
            }
            catch (JourneyException fault)
            {
                // Faults are told apart by their first line alone. Two messages that begin with
                // the same line but differ below it are one fault, and only the first is printed
                // with its trail.
                var headline = fault.Message.Split('\n')[0];
                if (faults.Add(headline))
                    Console.WriteLine($"FAULT at step {step}: {fault.Message}\n\nLast steps:\n{monkey.Trail}\n");
                restarts++;
                // Stands outside the try, so if coming back fails too, the exception ends the
                // command instead of counting as another fault.
                monkey.ComeBack();
            }
        }
        Console.WriteLine($"{monkey.Reach}\n{faults.Count} faults.");
        return faults.Count == 0 ? 0 : 1;
    }
}
