/*
 * Shows an item lot in the market. The list calls Init again to put another lot into a kept row.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>A lot of the item market.</summary>
public class JxAuctionGoodsItem : LotRow
{
    [Bound]
    public JxUIItemBaseSlot ItemSlot = null!;

    public static JxAuctionGoodsItem Create(SceneObject parent, AuctionItem info) =>
        Create<JxAuctionGoodsItem>("AuctionGoodsItem", parent, info);

    public override void Init(AuctionItem info)
    {
        base.Init(info);
        ShowItem(ItemSlot);
    }
}
