namespace Fernreach.Harness.Soaking;

/// <summary>One battle of a soak run.</summary>
/// <param name="Script">The player's move for each turn. Without one, both sides choose freely and fight to the end.</param>
/// <param name="Subject">A move that the trial is in vain without, or 0.</param>
public sealed record SoakTrial(string Name, Card[] Team, Card[] Foes, int[] Script, int[] FoeScript, int Subject = 0)
{
    /// <summary>The same for a trial whichever others are run with it.</summary>
    public int Seed => SeedOf(Name);

    public static int SeedOf(string name) => name.Aggregate(17, (hash, letter) => (hash * 31 + letter) & int.MaxValue);
}
