/*
 * Spends a player's items for gold or for an effect. A use takes the items first, then raises
 * ItemUsed; a listener such as Unpack does the effect and sets HasWorked, or the use is refused.
 * Cards gained go to the roster.
 */
namespace Fernreach.Server.Items.Backpack;

/// <summary>Using and selling what is in the backpack.</summary>
public sealed class Backpack : Feature
{
    private Inventory Inventory => Get<Inventory>();

    [Handles(ProtocolId.E_UPDATE_BACKPACK_7002)]
    private UpdataItemMsgSC UseOne(OpenItemMsgCS request)
    {
        // A count of 0 means one here; in a batch it is refused.
        Use(request.itemId, request.itemCount == 0 ? 1 : request.itemCount, request.cardPId, request.skillId);
        return Inventory.TakeUpdate();
    }

    [Handles(ProtocolId.E_BATCH_USING_ITEM_7007)]
    private void UseSeveral(OpenItemBatchCS request) =>
        request.openItems.ForEach(use => Use(use.itemId, use.itemCount));

    [Handles(ProtocolId.E_SELL_ITEM_7003)]
    private void Sell(SellItemCS request)
    {
        var item = Inventory.Row(request.itemId);
        Require(item.TakesRoom && item.m_sellPrice > 0, "Nobody will buy that.");
        Require(request.itemCount > 0, "Choose how many to sell.");
        Inventory.Charge(item.m_id, request.itemCount);
        // Widened before multiplying: 50,000 pieces at 50,000 each exceed an int.
        Inventory.Grant(ItemId.E_GOLD, (long)item.m_sellPrice * request.itemCount);
    }

    private void Use(int itemId, int count, long cardId = 0, int skillId = 0)
    {
        Require(count > 0, "Choose how many to use.");
        Inventory.UseUp(itemId, count);
        ItemUsed use = new(Inventory.Row(itemId), count, cardId, skillId);
        Player.Raise(use);
        // The items are already used up here, so a refusal has to undo that.
        Require(use.HasWorked, "That cannot be used here.");
    }

    [Listens]
    private void Unpack(ItemUsed use)
    {
        // HasWorked stays untouched, so another listener can still claim the item.
        if (use.Item.Kind is not (ItemType.E_CHEST or ItemType.E_CONSUMABLE_ITEM) || use.Item.m_packageReference <= 0)
            return;
        foreach (var stack in Inventory.Roll(use.Item.m_packageReference, use.Count))
            Inventory.GrantIfRoom(stack.itemId, stack.itemCount);
        use.HasWorked = true;
    }

    [Listens]
    private void RedeemCards(ItemGained gain)
    {
        // Three cards make three grants; any other kind ends the loop at once.
        for (var i = 0; gain.Item.Kind == ItemType.E_CARD && i < gain.Count; i++)
            Get<Roster>().Grant(gain.Item.m_characterId, level: 1);
    }
}
