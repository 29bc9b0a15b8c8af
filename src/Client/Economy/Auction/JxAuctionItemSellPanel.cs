namespace Fernreach.Client.Economy.Auction;

/// <summary>The player's item lots and sellable stacks.</summary>
public class JxAuctionItemSellPanel : SalePanel<ItemMsg>
{
    protected override AuctionType Market => AuctionType.Item;

    protected override string CountKey => "AUCTION_TIPS_3";

    protected override List<ItemMsg> Sellable(string keyword) => JxItemDataMgr.SharedInstance.GetSelItemMsg(keyword);

    // The strip follows the backpack's update, which comes with the sale.
    protected override void AddSlot(ItemMsg goods, int index) =>
        JxUIBackpackSlot.Create(
            goods,
            index,
            MyItemGrid.Object,
            (stack, item) => JxAuctionUpWindow.Create(stack, null, item),
            false
        );
}
