namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the medal shop.</summary>
public class JxRealPvpShopItem : TimedShopRow
{
    protected override CurShopType Shop => CurShopType.E_SHOP_GROUP;

    protected override object PurchaseRequest => new PvpShopBuyItemCS { itemId = Offer.itemId };
}
