/*
 * Exchanges trait stones and shards at the rates in each stone's trait row. Both handlers go
 * through TraitOf, which refuses an item that is not a trait stone before anything is charged.
 */
namespace Fernreach.Server.Items.Stones;

/// <summary>Breaking trait stones into shards, and making them from shards and gold.</summary>
public sealed class StoneCutting : Feature
{
    private int Shard => Tables.Items.m_itemList.First(item => item.Kind == ItemType.E_CHARACTERISTIC_PIECE).m_id;

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9507)]
    private DecomposeFeatureSC Break(DecomposeFeatureCS request)
    {
        var trait = TraitOf(request.stoneItemId);
        // A count of zero or less must stop here, before it reaches the charge and the grant.
        Require(request.num > 0, "Choose how many to break.");
        Get<Inventory>().Charge(request.stoneItemId, request.num);
        // The cast widens the product before it can overflow. Breaking 3 stones worth 20 shards
        // each gives 60.
        Get<Inventory>().Grant(Shard, (long)request.num * trait.m_decomposeNumber);
        return new();
    }

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9508)]
    private void Make(SyntheticFeaturnCS request)
    {
        var (inventory, stone) = (Get<Inventory>(), request.stoneItemId);
        inventory.Charge(Shard, TraitOf(stone).m_SynthesisNumber);
        inventory.Charge(
            ItemId.E_GOLD,
            Tables.Items.m_forgingList.First(row => row.m_equipmentId == stone).m_forgingNeedGold
        );
        inventory.GrantIfRoom(stone, 1);
    }

    private JxRbAbilityData TraitOf(int stoneId) =>
        Tables.Property.TraitOfStone(stoneId) ?? throw new Refusal("That is not a trait stone.");
}
