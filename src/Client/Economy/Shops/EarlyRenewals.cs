namespace Fernreach.Client.Economy.Shops;

/// <summary>New offers before their time, for a price that rises with each of the day.</summary>
public static class EarlyRenewals
{
    private const int HighestVipLevel = 15;

    private static int VipLevel => JxPlayer.sharedInstance.GetVipLv();

    private static JxVipLocalDataMgr VipTable => JxVipLocalDataMgr.GetInstance();

    /// <param name="allowance">The privilege that limits them.</param>
    public static int Left(VipTypePermission allowance, int used) =>
        VipTable.RefreshNum(VipTable.VipPrivilegeId(VipLevel), allowance) - used;

    /// <summary>Names the price of the next one, or says why there is none left.</summary>
    /// <param name="price">The column that prices them.</param>
    /// <param name="used">How many the day has seen; null once other offers have come by themselves.</param>
    /// <param name="questionKey">The question, which takes the price.</param>
    public static void Offer(
        CurShopType shop,
        VipTypePermission allowance,
        VipTypePermission price,
        Func<int?> used,
        string questionKey,
        Callback renew
    )
    {
        if (Price() is { } now)
        {
            Ask(shop, "SHOP_RENEW", Question(now), renew);
            JxQueryWindow.KeepPriceTrue(Price, Question);
        }
        else if (VipLevel < HighestVipLevel)
            OfferVipLevel(shop, "PLEASE_PAY_VIP", VipLevel + 1);
        else
            JxPopupWindow.ShowText("RISKER_UPGRADE_NOT_ENOUGH");

        int? Price() =>
            used() is { } count && Left(allowance, count) > 0 ? VipTable.VipExpendPrice(count + 1, price) : null;
        string Question(int next) => Localization.Format(questionKey, next);
    }

    /// <summary>Asks whether to visit the Crystal Shop, where the VIP level is raised.</summary>
    public static void OfferVipLevel(CurShopType shop, string questionKey, int level) =>
        Ask(shop, "DO_VISIT_SHOP", Localization.Format(questionKey, level), TimedShopPanel.BuyVipJumpShop);

    private static void Ask(CurShopType shop, string deedKey, string question, Callback confirmed) =>
        JxQueryWindow.ShowQueryWindow(shop.Title(), question, Localization.Get(deedKey), null, confirmed, null);
}
