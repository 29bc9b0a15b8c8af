namespace Fernreach.Server.Items.Runes;

public sealed partial class RuneBag
{
    /// <summary>
    /// For each slot it takes the best rune of each suit, tries all their combinations, and starts again from the best of these until
    /// nothing gets better. So no single exchange improves what it finds, and it never finds less than what is worn.
    /// </summary>
    private List<Rune> BestFor(Card card)
    {
        GatheringBonuses bare = new(CmdSerializer.Copy(card));
        bare.Card.runes.Clear();
        Player.Raise(bare);
        var slots = card
            .runes.Concat(State.Unworn)
            .DistinctBy(rune => (rune.runeId, rune.runeLevel))
            .GroupBy(SlotOf, (_, runes) => runes.GroupBy(rune => KindOf(rune).m_suitType).ToList())
            .ToList();

        var (best, next) = (card.runes, BestNear(card.runes));
        while (Worth(next).CompareTo(Worth(best)) > 0)
            (best, next) = (next, BestNear(next));
        return best;

        List<Rune> BestNear(List<Rune> set) =>
            slots
                .Select(suits => suits.ConvertAll(runes => runes.MaxBy(rune => Worth(Exchange(set, rune)))!))
                .Aggregate(
                    (IEnumerable<List<Rune>>)
                        [
                            [],
                        ],
                    (sets, runes) => sets.SelectMany(chosen => runes.Select(rune => (List<Rune>)[.. chosen, rune]))
                )
                .MaxBy(Worth)
            ?? [];

        // Combat power leaves the power of moves out.
        (int Power, float MovePower, int Worn) Worth(List<Rune> set)
        {
            var trial = bare with { };
            Add(Table.BonusesOf(set), trial);
            trial.WriteToCard();
            return (Tables.PowerOf(trial.Card), MathF.Round(trial.MovePowerShare, 3), set.Count(card.runes.Contains));
        }
    }

    private List<Rune> Exchange(List<Rune> set, Rune rune) =>
        [.. set.Where(worn => SlotOf(worn) != SlotOf(rune)), rune];
}
