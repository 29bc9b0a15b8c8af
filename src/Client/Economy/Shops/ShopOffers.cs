namespace Fernreach.Client.Economy.Shops;

/// <summary>How every shop presents an offer.</summary>
public static class ShopOffers
{
    private const int Percent = 100;

    public static string CurrencySprite(this ShopItem offer) =>
        offer.pType == (int)PriceType.Gold ? "common_icon_gold" : "common_icon_crystal";

    public static JxLocalItemInfo? Item(this ShopItem offer) =>
        JxItemDataMgr.SharedInstance.GetLocalItemInfo(offer.itemId);

    /// <summary>The goods and their number, as a question names them.</summary>
    public static string GoodsText(this ShopItem offer, int count)
    {
        var name = offer.Item()?.m_name ?? "";
        return count > 1 ? Localization.Format("GOODS_AND_COUNT", name, count) : name;
    }

    /// <summary>Asks whether to buy an offer, which is bought whole.</summary>
    public static void AskToBuy(this ShopItem offer, Callback buy, Callback? cancelled = null) =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("BUY_ITEM"),
            Localization.Format(
                offer.pType == (int)PriceType.Gold ? "ASK_YES_NO_BUY" : "ASK_BUY_FOR_CRYSTALS",
                offer.GoodsText(offer.num),
                offer.discountPrice
            ),
            Localization.Get("SHOP_BUY"),
            null,
            buy,
            cancelled
        );

    public static ItemMsg Stock(this ShopItem offer) => new() { itemId = offer.itemId, itemCount = offer.num };

    /// <summary>An offer is bought whole, so once or not at all.</summary>
    public static string LimitText(this ShopItem offer) =>
        Localization.Format("ACTIVITY_TITLE_651", offer.num > 0 ? 1 : 0);

    /// <summary>Shows the badge of a reduced offer, with the whole percent that it saves.</summary>
    public static void ShowDiscount(this ShopItem offer, SceneObject badge)
    {
        badge.SetActive(offer.price > 0 && offer.discountPrice < offer.price);
        if (badge.IsActive)
            badge.Child<Label>("Label").Text = Localization.Format(
                "SHOP_DISCOUNT",
                (long)(offer.price - offer.discountPrice) * Percent / offer.price
            );
    }

    /// <summary>Sends a purchase, unless the offer is sold out.</summary>
    public static void Buy(bool isSoldOut, ProtocolId id, object request)
    {
        if (isSoldOut)
            JxPopupWindow.ShowText("BUY_OVER");
        else
            HttpMgr.HttpCmdWaitingRequest(id, request);
    }

    [Unused]
    public static string SetPriceBg(int quality) =>
        quality switch
        {
            2 => "green",
            3 => "blue",
            4 => "purple",
            5 => "orange",
            6 => "red",
            _ => "white",
        };
}

/// <summary>A row of a shop, to which its item slot hands its clicks.</summary>
public interface IShopRow
{
    void BeClick();
}
