namespace Fernreach.Harness.Soaking;

/// <summary>One battle of a soak run.</summary>
/// <param name="Script">The player's move for each turn. Without one, both sides choose freely and fight to the end.</param>
/// <param name="Subject">A move that the trial is in vain without, or 0.</param>
/// <param name="IsByHand">The player's side is given commands, in place of auto-play.</param>
/// <param name="IsWild">The foes are wild creatures, which choose by simpler rules than a rival's.</param>
public sealed record SoakTrial(
    string Name,
    Card[] Team,
    Card[] Foes,
    int[] Script,
    int[] FoeScript,
    int Subject = 0,
    bool IsByHand = false,
    bool IsWild = false
)
{
    /// <summary>The same for a trial whichever others are run with it.</summary>
    public int Seed => SeedOf(Name);

    /// <summary>The teams for a battle of four. Each further one has a creature of both, so that no two are alike.</summary>
    public Card[][] FourTeams()
    {
        const int IdsApart = 1_000_050;
        return [Team, Foes, Copy([Foes[^1], .. Team[..^1]]), Copy([Team[^1], .. Foes[..^1]])];

        static Card[] Copy(Card[] team) => Array.ConvertAll(team, card =>
            {
                var copy = CmdSerializer.Deserialize<Card>(CmdSerializer.Serialize(card));
                copy.id += IdsApart;
                // Only a leading creature is granted its mega form.
                copy.megaCardId = 0;
                return copy;
            });
    }

    public static int SeedOf(string name) => name.Aggregate(17, (hash, letter) => (hash * 31 + letter) & int.MaxValue);
}
