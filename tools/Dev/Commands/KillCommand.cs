/*
 * Kills the game again and again and fails as soon as a trial throws a JourneyException. Three
 * parts follow each other: kill trials on fresh folders, kills during each kind of deal, and
 * requests sent again after the server went down. All draw from one seeded Random, so the same
 * options make the same choices.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Runs <see cref="KillTrial"/>s, each from a first start, and then a <see cref="DealTrial"/>.</summary>
public sealed class KillCommand : IDevCommand
{
    /// <summary>In seconds: enough for a battle to end now and then, so that the story moves on.</summary>
    private const float LongestPlay = 100;

    /// <summary>
    /// Takes the values below Playing by using its number as a length, which holds only while the
    /// enum counts up from 0 without gaps. A moment inserted before Playing joins this list by
    /// itself.
    /// </summary>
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
        var deals = new Option<int>("--deals")
        {
            Description =
                "How many kills during each kind of deal: a trade, a summons, a hatching, a dungeon run and a duel.",
            DefaultValueFactory = _ => 3,
        };
        var retries = new Option<int>("--retries")
        {
            Description = "How many requests are sent again after the server has been killed or stopped.",
            DefaultValueFactory = _ => 1000,
        };
        var command = new Command("kill", "Kill the running game at random moments; fail if anything is lost")
        {
            seed,
            folders,
            kills,
            deals,
            retries,
        };
        command.SetAction(line =>
            Run(
                new(line.GetValue(seed)),
                line.GetValue(folders),
                line.GetValue(kills),
                line.GetValue(deals),
                line.GetValue(retries)
            )
        );
        return command;
    }

    /// <summary>
    /// The order of the draws from this Random matters: one more draw, or another number of kills,
    /// changes the seeds of all that comes after it.
    /// </summary>
    private static int Run(Random random, int folders, int kills, int deals, int retries)
    {
        try
        {
            for (var folder = 0; folder < folders; folder++)
            {
                var trial = new KillTrial(random.Next(), LongestPlay);
                // The early moments come first, once each and in order, and random late ones fill
                // the rest, with repeats possible. Take cuts the surplus, so a small number of
                // kills may not reach all early moments.
                foreach (var moment in Early.Concat(random.GetItems(Late, kills)).Take(kills))
                    Console.WriteLine($"{moment}: killed during {trial.KillAt(moment)}");
                // Comes before the success line, which is therefore printed only if the trial's
                // conclusion does not throw.
                trial.Conclude();
                Console.WriteLine($"Nothing lost in {kills} kills. Kept {trial.Attained}.");
            }
            // One trial serves all deals, so each kill meets what the ones before it left behind.
            // With 3 deals there are three kills for each kind.
            using var dealings = new DealTrial(random.Next());
            foreach (var deal in Deal.All)
                for (var kill = 0; kill < deals; kill++)
                    Console.WriteLine(
                        $"Killed during a {deal.Name}, which was {(dealings.KillDuring(deal) ? "" : "not ")}done."
                    );
            // Zero leaves this part out entirely.
            if (retries > 0)
                Retry(random.Next(), retries);
            return 0;
        }
        catch (JourneyException failure)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    private static void Retry(int seed, int retries)
    {
        using var trial = new RetryTrial(typeof(KillCommand).Assembly.Location, seed);
        var (sent, answered) = (0, 0);
        // Rounds alternate between killing and stopping, beginning with a kill. A round is never
        // cut short, so the total may exceed what was asked for: rounds of 300 with 1000 wanted
        // end at 1200.
        for (var isKill = true; sent < retries; isKill = !isKill)
        {
            var round = trial.Run(isKill);
            (sent, answered) = (sent + round.Sent, answered + round.Answered);
        }
        trial.Conclude();
        Console.WriteLine($"Sent {sent} requests again, of which {answered} had been answered. Each was done once.");
    }
}
