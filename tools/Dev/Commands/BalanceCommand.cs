using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Shows how hard the game's fixed opponents are.</summary>
public sealed class BalanceCommand : IDevCommand
{
    public Command Describe()
    {
        var words = new Argument<string[]>("words")
        {
            Description = "Only opponents with one of these in their name: stage, king, boss, gold, dungeon, Ember ...",
        };
        var command = new Command(
            "balance",
            "Show from which level on a sensible team beats each trainer, boss and king"
        )
        {
            words,
        };
        command.SetAction(result =>
        {
            var chosen = result.GetValue(words) ?? [];
            var foes = FixedFoe
                .All(GameTables.Load(Installation.PackagedFolder))
                .Where(foe => chosen.Length == 0 || chosen.Any(foe.Name.Contains));
            foreach (var line in BalanceRun.Report(foes))
                Console.WriteLine(line);
            return 0;
        });
        return command;
    }
}
