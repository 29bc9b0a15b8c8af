namespace Fernreach.Client.Economy.Auction;

/// <summary>The player's item lots and sellable stacks.</summary>
public class JxAuctionItemSellPanel : SalePanel<ItemMsg>
{
    private readonly List<JxAuctionItemSellItem> mItemSellItemList = [];
    private List<ItemMsg> mItemList = [];

    protected override AuctionType Market => AuctionType.Item;
    protected override string CountKey => "AUCTION_TIPS_3";
    protected override IReadOnlyList<LotRow> Rows => mItemSellItemList;
    protected override List<ItemMsg> Goods => mItemList;
    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    /// <summary>Follows the backpack, if something that can be traded has changed in it.</summary>
    public void UpdateItem(List<ItemMsg> itemList)
    {
        if (itemList.Exists(stack => Store.GetLocalItemInfo(stack.itemId) is { m_isBinding: false }))
            ReadGoods();
    }

    protected override void ReadStore(string keyword) => mItemList = Store.GetSelItemMsg(keyword);

    protected override void AddRow(AuctionItem lot) =>
        mItemSellItemList.Add(JxAuctionItemSellItem.Create(ItemGrid.Object, lot));

    protected override void AddSlot(ItemMsg goods, int index) =>
        JxUIBackpackSlot.Create(
            goods,
            index,
            MyItemGrid.Object,
            (stack, item) => JxAuctionUpWindow.Create(stack, OnUpSuccess, item),
            false
        );

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        if (msg is { msgType: ProtocolId.E_UPDATE_BACKPACK_7002, Ok: true })
            UpdateItem(msg.Read<UpdataItemMsgSC>().itemList);
    }

    /// <summary>A whole stack leaves the strip at once. What is left of any other comes with the backpack's update.</summary>
    private void OnUpSuccess(int itemId, int count)
    {
        mItemList.RemoveAll(stack => stack.itemId == itemId && stack.itemCount <= count);
        ShowGoods();
    }
}
