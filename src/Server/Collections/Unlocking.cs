namespace Fernreach.Server.Collections;

/// <summary>What a mount or a skin asks for.</summary>
/// <param name="Asked">The goods, task, area or number that the kind refers to.</param>
public sealed record UnlockTerms(UnlockKind Kind, int Asked, params ItemMsg[] Costs);

/// <summary>The unlock conditions that mounts and skins share.</summary>
public sealed class Unlocking : Feature
{
    public static UnlockTerms Terms(int kind, int asked, params (int Id, int Need)[] costs) =>
        new(
            (UnlockKind)kind,
            asked,
            [.. costs.Where(cost => cost.Id != 0).Select(cost => Inventory.Stack(cost.Id, cost.Need))]
        );

    /// <summary>What is sold for money is never met: it is delivered with its order.</summary>
    public bool IsMet(UnlockTerms terms) =>
        terms.Kind switch
        {
            UnlockKind.Free => true,
            UnlockKind.Items => terms.Costs.All(cost => Get<Inventory>().Count(cost.itemId) >= cost.itemCount),
            UnlockKind.Task => Get<TaskLog>().State.Finished.Contains(terms.Asked),
            UnlockKind.Area => Get<Whereabouts>().State.Visited.Contains(terms.Asked),
            UnlockKind.Handbook => Get<Profile>().State.SpeciesOwned.Count >= terms.Asked,
            UnlockKind.PvpWins => Get<Profile>().State.PvpWins >= terms.Asked,
            _ => false,
        };

    public void Fulfil(UnlockTerms terms)
    {
        if (terms.Kind == UnlockKind.Items)
            Get<Inventory>().Charge(terms.Costs);
        else
            Require(IsMet(terms), "You have not met the condition yet.");
    }
}
