namespace Fernreach.Client.Economy.Shops;

/// <summary>A row of the honour shop.</summary>
public class JxHonorShopItem : TimedShopRow
{
    protected override CurShopType Shop => CurShopType.E_SHOP_PVP;

    protected override object PurchaseRequest => new ArenaShopBuyItemCS { itemId = Offer.itemId };
}
