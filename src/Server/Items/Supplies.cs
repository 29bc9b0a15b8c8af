/*
 * Grants item drops when a player is created and when a prepared save is set up. The well-stocked
 * save also gets 60 of each suitable item, after its bag has been made large enough.
 */
namespace Fernreach.Server.Items;

/// <summary>What a new player sets out with, and the items of the prepared saves.</summary>
public sealed class Supplies : Feature
{
    private const int StartingDrop = 300100001;
    private const int FirstRouteDrop = 300100002;
    private const int WellStockedDrop = 300100003;
    private const int Plenty = 60;
    private const int SpareKinds = 10;

    [Listens]
    private void Equip(PlayerCreated _) => Get<Inventory>().GrantDrop(StartingDrop);

    [Prepares(PreparedSave.FirstRoute, Phase = LoginPhase.Items)]
    private void PackForTheRoad() => Get<Inventory>().GrantDrop(FirstRouteDrop);

    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Items)]
    private void StockUp()
    {
        var (inventory, capacities) = (Get<Inventory>(), Get<Capacities>());
        inventory.GrantDrop(WellStockedDrop);
        var kinds = Tables.Items.m_itemList.FindAll(item =>
            item is { TakesRoom: true, Kind: not ItemType.E_TASK_PROP }
            && item.m_equipEffectInfo is not { m_strengtheningGrade: > 0 }
        );
        // Counts one place for each kind and goes on until more than 10 are left over: 200 kinds
        // need a limit of at least 211. It ends only because each Raise lifts the limit.
        while (capacities.Of(UpperLimitType.Bag) <= kinds.Count + SpareKinds)
            capacities.Raise(UpperLimitType.Bag);
        kinds.ForEach(item => inventory.Grant(item.m_id, Plenty));
    }
}
