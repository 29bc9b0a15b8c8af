/*
 * Gives MarketPanel its item rows. AddRow lengthens the list only for lots beyond the rows already
 * made, which are filled again.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>The item market.</summary>
public class JxAuctionItemPanel : MarketPanel
{
    private readonly List<JxAuctionGoodsItem> mGoodsItemList = [];

    protected override AuctionType Market => AuctionType.Item;
    protected override IReadOnlyList<LotRow> Rows => mGoodsItemList;

    protected override void AddRow(AuctionItem lot) =>
        mGoodsItemList.Add(JxAuctionGoodsItem.Create(ItemGrid.Object, lot));
}
