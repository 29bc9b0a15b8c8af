/*
 * Names the shops of the buy popup and gives the title, price and currency picture for each. The
 * extension methods take the shop as their key, so the popup needs no cases of its own.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The shops that share the buy popup.</summary>
public enum CurShopType
{
    E_SHOP_FRIEND,
    E_SHOP_VIP,
    E_SHOP_PVP,
    E_SHOP_LIFE,
    E_SHOP_GROUP,
    E_SHOP_GULIDGX,
    E_SHOP_MYSTICAL,
    E_SHOP_BLACKMAN,
    E_SHOP_MATERIAL,
}

/// <summary>What sets the shops apart.</summary>
public static class CurShopTypes
{
    /// <summary>
    /// Indexed by the enum's value, so both lists must keep the same order and length: E_SHOP_LIFE
    /// is 3 and finds WILD_SHOP.
    /// </summary>
    private static readonly string[] TitleKeys =
    [
        "RISKER_SHOP",
        "VIP_SHOP",
        "HONOR_SHOP",
        "WILD_SHOP",
        "REAL_PVP_SHOP",
        "ACTIVITY_TITLE_866",
        "MYSTICAL_SHOP",
        "CHAMPION_MYSTICAL_TITLE",
        "MATERIAL_SHOP_TITLE",
    ];

    public static string Title(this CurShopType shop) => Localization.Get(TitleKeys[(int)shop]);

    /// <summary>The material shop gives no discounts.</summary>
    public static int PriceOf(this CurShopType shop, ShopItem offer) =>
        shop == CurShopType.E_SHOP_MATERIAL ? offer.price : offer.discountPrice;

    /// <summary>
    /// Four shops have a fixed currency picture; the rest take it from the offer itself.
    /// </summary>
    public static string CurrencyOf(this CurShopType shop, ShopItem offer) =>
        shop switch
        {
            CurShopType.E_SHOP_PVP => "pvp_Icon",
            CurShopType.E_SHOP_LIFE => "common_icon_gad",
            CurShopType.E_SHOP_GROUP => "real_pvp_ele",
            CurShopType.E_SHOP_GULIDGX => "gulid_gx",
            _ => offer.CurrencySprite(),
        };
}
