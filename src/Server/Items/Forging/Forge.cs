/*
 * Makes a number of one item at once, charging gold, ore and materials for all of them before
 * granting the result.
 */
namespace Fernreach.Server.Items.Forging;

/// <summary>Forges items from materials, gold and ore.</summary>
public sealed class Forge : Feature
{
    [Handles(ProtocolId.E_FORGING_EQUIPMENT_1141)]
    private void Make(StartForgingCS request)
    {
        // An item without a recipe, or with a recipe that lists no materials, is refused alike.
        if (
            Tables.Items.m_forgingList.Find(row => row.m_equipmentId == request.itemId)
            is not { m_matItemList.Count: > 0 } recipe
        )
            throw new Refusal("That cannot be forged.");
        Require(request.num > 0, "Choose how many to make.");
        // times is 64-bit so that the prices below are multiplied without 32-bit overflow.
        var (inventory, times) = (Get<Inventory>(), (long)request.num);
        inventory.Charge(ItemId.E_GOLD, times * recipe.m_forgingNeedGold);
        inventory.Charge(ItemId.E_CITY_ORE, times * recipe.m_forgingNeedOrc);
        recipe.m_matItemList.ForEach(need => inventory.Charge(need.m_id, times * need.m_amount));
        inventory.GrantIfRoom(recipe.m_equipmentId, times);
    }
}
