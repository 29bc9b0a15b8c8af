namespace Fernreach.Dev.Gallery.Economy.Shops;

/// <summary>The wallet, the shops and the announcements of a new level.</summary>
public static class ShopsGallery
{
    [Shown]
    public static void Supplies() => JxRiskerShopWindow.SetCreate();

    [Shown]
    public static void Mall() => JxCurrencyController.GotoRechargeWindow();

    [Shown]
    public static void BuyGold() => JxBuyGoldWindow._Create();

    [Shown]
    public static void BuyEnergy() => JxCurrencyController.GetInstance().ShowBuyApWindow();

    [Shown]
    public static void BuyMap()
    {
        MallPageModel map = new()
        {
            mallGoodsId = 1,
            costCount = 2,
            bgPic = "mall_map",
            dropId = 300600020,
        };
        JxCrystalMallDataMgr.SharedInstance.GetAllInfo()!.pageList.Add(map);
        WindowPopupBase.F_Create<JxBuyMapPanel>(new WP_BuyMapData { v_commodityID = map.mallGoodsId });
    }

    [Shown]
    public static void Offer()
    {
        JxRiskerShopWindow.SetCreate();
        var row = JxShopItems.Create(
            new(JxRiskerShopDataMgr.SharedInstance.GetSErverData()!.itmes[2], null),
            JxRiskerShopWindow.GetInstance()!.Object
        );
        row.BeClick();
        row.SetActive(false);
    }

    /// <summary>Each form of row with stock: at full price, reduced and sold out.</summary>
    [Shown]
    public static void Rows()
    {
        JxRiskerShopWindow.SetCreate();
        var window = JxRiskerShopWindow.GetInstance()!;
        window.m_riskerShopPanel.SetActive(false);
        int itemId = JxRiskerShopDataMgr.SharedInstance.GetSErverData()!.itmes[0].itemId;
        foreach (var (column, template) in new[] { "ShopItem", "TwelveStartShopItem", "RiskerShopItem" }.Index())
        foreach (var (line, (stock, price)) in new[] { (5, 1000), (5, 700), (0, 1000) }.Index())
        {
            var row = ResourceMgr.CreateUiPrefab<StockedShopRow>(template, window.Object);
            row.Object.LocalPosition = new(390 * (column - 1), 130 * (1 - line), 0);
            row.SetInfo(
                new()
                {
                    itemId = itemId,
                    num = stock,
                    pType = (int)PriceType.Gold,
                    price = 1000,
                    discountPrice = price,
                }
            );
        }
    }

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void LevelUp() =>
        ResourceMgr.CreateUiPrefab<JxUserAccountUpgradeWindow>("UserAccountUpgradeWindow", null).Show();

    [Shown(Seconds = 1.5f)]
    public static void FunctionOpened()
    {
        JxFunctionOpenWindow.Create((int)SystemType.E_DAYTASK);
        Scene.Roots.First(root => root.Get<JxFunctionOpenWindow>() != null).SetActive(true);
    }
}
