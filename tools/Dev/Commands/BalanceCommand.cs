/*
 * Chooses one report by the words given and prints it to the console. The list patterns are tried
 * from top to bottom, and a mode that matches prints its lines and returns 0. Words that match no
 * mode are taken as parts of opponents' names, and the foes they pick go to BalanceRun.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Shows how hard the game's fixed opponents are.</summary>
public sealed class BalanceCommand : IDevCommand
{
    private const string Prizes = "prizes",
        Pace = "pace",
        Trainers = "trainers",
        Needs = "needs",
        Levels = "levels";

    public Command Describe()
    {
        var words = new Argument<string[]>("words")
        {
            Description =
                "Only opponents with one of these in their name: stage, king, boss, gold, dungeon, Ember ... \"prizes\" only lists what each pays, \"pace\" plays the story with ten teams (a number after it plays that many, and tells all), \"trainers\" fights those of the story, or only those named after it, with the teams that the last \"pace\" met them with, \"needs\" prints what power each daily boss asks for, \"levels\" lists what each level brings and how long it takes",
        };
        var command = new Command(
            "balance",
            "Show what each mode pays by the hour, and from which level on a sensible team beats its opponents"
        )
        {
            words,
        };
        command.SetAction(result =>
        {
            var chosen = result.GetValue(words) ?? [];
            var tables = GameTables.Load(Installation.PackagedFolder);
            // Two cases share this table: without words it comes first and the report on all foes
            // follows, while "prizes" alone ends right after it.
            foreach (var line in chosen is [] or [Prizes] ? new PrizeTable(tables).Lines() : [])
                Console.WriteLine(line);
            if (chosen is [Prizes])
                return 0;
            if (chosen is [Levels])
            {
                foreach (var line in new LevelTable(tables).Lines())
                    Console.WriteLine(line);
                return 0;
            }
            // Further words are allowed here, so "pace 3" hands on 3, and "pace" alone hands on
            // null, for which PaceTable uses its own number of teams. int.Parse throws if the
            // second word is no whole number.
            if (chosen is [Pace, ..])
            {
                foreach (var line in PaceTable.Lines(chosen.Length > 1 ? int.Parse(chosen[1]) : null))
                    Console.WriteLine(line);
                return 0;
            }
            if (chosen is [Trainers, .. var names])
            {
                foreach (var line in new TrainerTrials(Repository.TeamsOfPace).Report(names))
                    Console.WriteLine(line);
                return 0;
            }
            if (chosen is [Needs])
            {
                foreach (var line in BossNeedsRun.Report())
                    Console.WriteLine(line);
                return 0;
            }
            // One matching word is enough, so "king boss" keeps the foes of both kinds. The
            // comparison heeds upper and lower case.
            var foes = FixedFoe.All(tables).Where(foe => chosen.Length == 0 || chosen.Any(foe.Name.Contains));
            foreach (var line in BalanceRun.Report(foes))
                Console.WriteLine(line);
            return 0;
        });
        return command;
    }
}
