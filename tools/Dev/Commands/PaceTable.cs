/*
 * Plays the story with practised and with careless players and lays the results out as a table.
 * Lines is an iterator: nothing is played until its first line is asked for, and then all runs
 * finish before that line appears. Figures sums up one run or a group of them, and TrainerTable
 * adds the lines for each trainer. The first tries of the practised runs are also kept in a file
 * for TrainerTrials.
 */
namespace Fernreach.Dev.Commands;

/// <summary>How long the story takes practised players, and how even its battles are.</summary>
internal static class PaceTable
{
    /// <summary>
    /// For each of the two kinds, so twenty runs are played when no number is given.
    /// </summary>
    private const int Teams = 10;

    /// <summary>Each client compiles its own code, and most of its time is the processor's.</summary>
    private const int AtOnce = 5;

    /// <summary>
    /// The heading and Figures follow the milestones by themselves, but the "wanted" row is written
    /// by hand with one column for each, and has to change with them.
    /// </summary>
    private static readonly int[] Milestones = [10, 15, 20],
        PotionLevels = [12, 20];

    /// <param name="players">How many of each kind play; with a number, each one also tells what happens.</param>
    public static IEnumerable<string> Lines(int? players)
    {
        int count = players ?? Teams;
        // The first half is practised, the second careless. With a count of 10, indexes 3 and 13
        // both play as number 4 but are told as 4 and 14. Each task writes only its own slot, so
        // no lock is needed.
        var all = new PaceRun[2 * count];
        Parallel.For(0, all.Length, new() { MaxDegreeOfParallelism = AtOnce }, index =>
            all[index] = PaceRun.Play(1 + index % count, isCareless: index >= count, line => Tell(1 + index, line))
        );
        PaceRun[] runs = all[..count],
            careless = all[count..];
        // Done before the first line is yielded, so the teams are kept even if the caller stops
        // reading early.
        new TrainerTrials(Repository.TeamsOfPace).Keep(runs.SelectMany(run => run.FirstTries));

        yield return $"{"minutes to", -12}{string.Concat(Milestones.Select(level => $"{$"Lv.{level}", 7}"))}{"the end", 9}   foes beside the team   trainers lost";
        foreach (var run in runs)
            yield return $"{Figures("", [run])}   Lv.{run.Level} {run.Team}{run.Stuck}";
        yield return Figures("the middle", runs);
        yield return Figures("careless", careless);
        foreach (int level in PotionLevels)
        {
            var potions = runs.Select(run => run.PotionsAt(level)).ToList();
            yield return $"potions to Lv.{level}: {potions.Average(count => count.Given):0} drops' worth given, {potions.Average(count => count.Unused):0.0} unused, at most {potions.Max(count => count.Unused)}";
        }
        yield return $"{"wanted", -12}{"25-30", 7}{"60-75", 7}{"120", 7}{"180+", 9}   {"-2 to  2", -20}   1 in 10 to 15, no one 3 times";
        yield return "";
        foreach (
            var line in TrainerTable.Lines(
                from run in all
                from battle in run.FirstTries
                select new TrainerTable.Bout(
                    battle.Npc,
                    battle.Trainer,
                    battle.Keeper,
                    run.IsCareless,
                    battle.IsWon,
                    battle.Turns
                )
            )
        )
            yield return line;

        // Goes to the error stream, which keeps the table on standard output whole. Runs overlap,
        // so their lines mix, and the number in front tells whose each one is.
        void Tell(int player, string line)
        {
            if (players != null)
                Console.Error.WriteLine($"{player, 2}{line}");
        }
    }

    /// <summary>Of several players: the median of their minutes, and all their battles.</summary>
    private static string Figures(string name, PaceRun[] runs)
    {
        var battles = runs.SelectMany(run => run.Battles).ToList();
        // The sign is turned to show the foes as seen from the team: a lead of 3 becomes -3.
        // Without battles a single 0 stands in, as Min, Max and Average would throw on an empty
        // list.
        var leads = battles.Select(battle => -battle.Lead).DefaultIfEmpty().ToList();
        // Defeats are grouped within each run. A trainer who beats one player twice and another
        // once gives 2 and 1, so 3 defeats in all and "one 2 times".
        var defeats = runs.SelectMany(run =>
                run.Battles.Where(battle => battle.Standing == 0).GroupBy(battle => battle.Npc)
            )
            .Select(npc => npc.Count())
            .DefaultIfEmpty()
            .ToList();
        var minutes = Milestones.Select(level => $"{Middle(run => run.MinutesAt(level)), 7:0}");
        return $"{name, -12}{string.Concat(minutes)}{Middle(run => run.Minutes), 9:0}"
            + $"   {leads.Min(), 3} to {leads.Max(), 2}, {leads.Average(), 4:0.0}       {defeats.Sum(), 2} of {battles.Count}, one {defeats.Max()} times";

        double Middle(Func<PaceRun, double> figure)
        {
            // Averages the two middle values: indexes 4 and 5 of ten runs, or index 2 twice of
            // five. At least one run is needed, or the index falls outside the array.
            double[] sorted = [.. runs.Select(figure).Order()];
            return (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;
        }
    }
}
