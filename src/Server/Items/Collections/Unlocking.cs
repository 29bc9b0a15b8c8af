namespace Fernreach.Server.Items.Collections;

/// <summary>What a mount or a skin asks for.</summary>
/// <param name="Asked">The goods, task, area or number that the kind refers to.</param>
public sealed record UnlockTerms(UnlockKind Kind, int Asked, params ItemMsg[] Costs)
{
    public bool IsSoldAs(int goodsId) => Kind == UnlockKind.Purchase && Asked == goodsId;

    public bool IsReachedBy(SpeciesDiscovered discovered) => Kind == UnlockKind.Handbook && Asked == discovered.Count;
}

/// <summary>The unlock conditions that mounts and skins share.</summary>
public sealed class Unlocking : Feature
{
    public static UnlockTerms Terms(IUnlockCondition row)
    {
        ItemMsg[] costs =
        [
            Inventory.Stack(row.m_item1Cost, row.m_item1Number),
            Inventory.Stack(row.m_item2Cost, row.m_item2Number),
        ];
        return new((UnlockKind)row.m_conditionType, row.m_specialCost, [.. costs.Where(cost => cost.itemId != 0)]);
    }

    /// <summary>What is sold for money is never met: it is delivered with its order.</summary>
    public bool IsMet(UnlockTerms terms) =>
        terms.Kind switch
        {
            UnlockKind.Free => true,
            UnlockKind.Items => terms.Costs.All(cost => Get<Inventory>().Count(cost.itemId) >= cost.itemCount),
            UnlockKind.Task => Get<TaskLog>().State.Finished.Contains(terms.Asked),
            UnlockKind.Area => Get<Whereabouts>().State.Visited.Contains(terms.Asked),
            UnlockKind.Handbook => Get<Profile>().SpeciesFound >= terms.Asked,
            UnlockKind.PvpWins => Get<Profile>().State.PvpWins >= terms.Asked,
            _ => false,
        };

    /// <summary>Whether it is the player's for the asking, which is news. What could be paid for is none.</summary>
    public bool IsEarned(UnlockTerms terms) => terms.Kind != UnlockKind.Items && IsMet(terms);

    public void Fulfil(UnlockTerms terms)
    {
        if (terms.Kind == UnlockKind.Items)
            Get<Inventory>().Charge(terms.Costs);
        else
            Require(IsMet(terms), "You have not met the condition yet.");
    }
}
