using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Runs <see cref="KillTrial"/>s, each from a first start.</summary>
public sealed class KillCommand : IDevCommand
{
    /// <summary>In seconds: enough for a battle to end now and then, so that the story moves on.</summary>
    private const float LongestPlay = 100;

    private static readonly KillMoment[] Early = Enum.GetValues<KillMoment>()[..(int)KillMoment.Playing];
    private static readonly KillMoment[] Late = [KillMoment.WritingDatabase, KillMoment.Playing, KillMoment.Settled];

    public Command Describe()
    {
        var seed = new Option<int>("--seed") { DefaultValueFactory = _ => 1 };
        var folders = new Option<int>("--folders")
        {
            Description = "How many first starts.",
            DefaultValueFactory = _ => 3,
        };
        var kills = new Option<int>("--kills")
        {
            Description = "How many kills on each folder.",
            DefaultValueFactory = _ => 20,
        };
        var command = new Command("kill", "Kill the running game at random moments; fail if anything is lost")
        {
            seed,
            folders,
            kills,
        };
        command.SetAction(line => Run(new(line.GetValue(seed)), line.GetValue(folders), line.GetValue(kills)));
        return command;
    }

    private static int Run(Random random, int folders, int kills)
    {
        try
        {
            for (var folder = 0; folder < folders; folder++)
            {
                var trial = new KillTrial(random.Next(), LongestPlay);
                foreach (var moment in Early.Concat(random.GetItems(Late, kills)).Take(kills))
                    Console.WriteLine($"{moment}: killed during {trial.KillAt(moment)}");
                trial.Conclude();
                Console.WriteLine($"Nothing lost in {kills} kills. Kept {trial.Attained}.");
            }
            return 0;
        }
        catch (JourneyException failure)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }
}
