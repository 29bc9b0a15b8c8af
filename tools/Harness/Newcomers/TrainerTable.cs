namespace Fernreach.Harness.Newcomers;

/// <summary>Compares how players who think and players who do not fare against trainers whom they meet for the first time.</summary>
public static class TrainerTable
{
    /// <summary>The highest level of the player in each band.</summary>
    private static readonly int[] Bands = [8, 12, 20, 100];

    public sealed record Bout(int Npc, string Trainer, int Keeper, bool IsCareless, bool IsWon, int Turns);

    /// <summary>Yields a line for each trainer, in the order in which they are met, and then one for each kind of player.</summary>
    public static IEnumerable<string> Lines(IEnumerable<Bout> bouts)
    {
        var all = bouts.ToList();
        yield return $"{"first try", -26}{"level", 5}{"thinks", 9}{"turns", 7}{"careless", 11}{"turns", 7}";
        foreach (var trainer in all.GroupBy(bout => bout.Npc).OrderBy(bouts => bouts.Average(bout => bout.Keeper)))
        {
            var careless = trainer.ToLookup(bout => bout.IsCareless);
            yield return $"{trainer.First().Trainer, -16}{trainer.Key, 10}{trainer.Average(bout => bout.Keeper), 5:0}"
                + $"{Share(careless[false]), 9}{Turns(careless[false]), 7:0.0}{Share(careless[true]), 11}{Turns(careless[true]), 7:0.0}";
        }
        yield return "";
        yield return $"{"trainers beaten", -26}{"to 8", 11}{"9 to 12", 11}{"13 to 20", 11}{"from 21", 11}{"turns", 12}";
        foreach (var player in all.GroupBy(bout => bout.IsCareless))
        {
            var shares = Bands.Select(
                (band, index) =>
                    Share(player.Where(bout => bout.Keeper <= band && bout.Keeper > (index > 0 ? Bands[index - 1] : 0)))
            );
            int[] turns = [.. player.Select(bout => bout.Turns).Order()];
            yield return $"{(player.Key ? "careless" : "thinks"), -26}{string.Concat(shares.Select(share => $"{share, 11}"))}"
                + $"{turns[turns.Length / 10], 6} to {turns[^(1 + turns.Length / 10)], 2}";
        }
    }

    private static string Share(IEnumerable<Bout> bouts) => $"{bouts.Count(bout => bout.IsWon)} of {bouts.Count()}";

    private static double Turns(IEnumerable<Bout> bouts) => bouts.Select(bout => bout.Turns).DefaultIfEmpty().Average();
}
