/*
 * Fills an item slot and its labels from a lot or from a plain stack, the lot being turned into a
 * stack first.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>Describes the items of a lot.</summary>
public class JxBidItemPanel : Component
{
    [Bound]
    public JxUIItemBaseSlot ItemSlot = null!;

    [Bound]
    public Label ItemNameLabel = null!;

    [Bound]
    public Label ItemDescLabel = null!;

    [Bound]
    public Label ItemCountLabel = null!;

    public void Show(AuctionItem itemInfo)
    {
        Show(itemInfo.Stack());
        // The quantity has its own label here, so the slot's figure is hidden after the shared
        // Show has filled the slot.
        ItemSlot.HideAmountLabel(true);
        ItemCountLabel.Text = Localization.Format("AUCTION_QUANTITY", itemInfo.num);
    }

    public void Show(ItemMsg msg)
    {
        Object.SetActive(true);
        ItemSlot.Create(msg);
        var item = ItemSlot.m_itemData?.m_localItem;
        (ItemNameLabel.Text, ItemDescLabel.Text) = (item?.m_name, item?.m_desc);
    }
}
