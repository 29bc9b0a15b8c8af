/*
 * Shows an item lot that the player is selling. Init fills the common parts, then the slot, and
 * may run again with another lot.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>One of the player's own item lots.</summary>
public class JxAuctionItemSellItem : LotRow
{
    [Bound]
    public JxUIItemBaseSlot ItemSlot = null!;

    public static JxAuctionItemSellItem Create(SceneObject parent, AuctionItem info) =>
        Create<JxAuctionItemSellItem>("AuctionItemSellItem", parent, info);

    public override void Init(AuctionItem info)
    {
        base.Init(info);
        ShowItem(ItemSlot);
    }
}
