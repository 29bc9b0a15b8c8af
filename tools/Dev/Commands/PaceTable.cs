namespace Fernreach.Dev.Commands;

/// <summary>How long the story takes practised players, and how even its battles are.</summary>
internal static class PaceTable
{
    private const int Teams = 10;

    /// <summary>Each client compiles its own code, and most of its time is the processor's.</summary>
    private const int AtOnce = 5;

    private static readonly int[] Milestones = [10, 15, 20];

    /// <param name="players">How many play; with a number, each one also tells what happens.</param>
    public static IEnumerable<string> Lines(int? players)
    {
        var runs = new PaceRun[players ?? Teams];
        Parallel.For(0, runs.Length, new() { MaxDegreeOfParallelism = AtOnce }, index =>
            runs[index] = PaceRun.Play(luck: 1 + index, tell: line => Tell(1 + index, line))
        );

        yield return $"{"minutes to", -12}{string.Concat(Milestones.Select(level => $"{$"Lv.{level}", 7}"))}{"the end", 9}   foes beside the team   trainers lost";
        foreach (var run in runs)
        {
            var leads = run.Battles.Select(battle => -battle.Lead).DefaultIfEmpty().ToList();
            int lost = run.Battles.Count(battle => battle.Standing == 0);
            int worst = run
                .Battles.Where(battle => battle.Standing == 0)
                .GroupBy(battle => battle.Npc)
                .Select(group => group.Count())
                .DefaultIfEmpty()
                .Max();
            yield return $"{"", -12}{string.Concat(Milestones.Select(level => $"{run.MinutesAt(level), 7:0}"))}{run.Minutes, 9:0}"
                + $"   {leads.Min(), 3} to {leads.Max(), 2}, {leads.Average(), 4:0.0}       {lost, 2} of {run.Battles.Count}, one {worst} times   Lv.{run.Level} {run.Team}{run.Stuck}";
        }

        void Tell(int player, string line)
        {
            if (players != null)
                Console.Error.WriteLine($"{player, 2}{line}");
        }
    }
}
