/*
 * Opens shops, purchase windows and announcements, mostly by calling their own create methods
 * inside the client. Tiers and Rows instead lay row prefabs out by hand, one for each state, on
 * the page from EmptyPage. Other galleries borrow that page too, so a change to it shows in their
 * pictures.
 */
namespace Fernreach.Dev.Gallery.Economy.Shops;

/// <summary>The wallet, the shops and the announcements of a new level.</summary>
public static class ShopsGallery
{
    [Shown]
    public static void Supplies() => JxRiskerShopWindow.SetCreate();

    [Shown]
    public static void Materials() => JxRiskerShopWindow.CreateMaterialShop();

    [Shown]
    public static void Wild() => JxRiskerShopWindow.CreateFsShop();

    /// <summary>
    /// Buys one offer and leaves four seconds for the purchase to play out.
    /// </summary>
    [Shown]
    public static void Honour(Game game) =>
        game.Run(JxRiskerShopWindow.CreateArenaShop).Click("Offers/Slot", 1).Click("ShowAttrPanel/Buy").Pass(4);

    [Shown]
    public static void HonourAlone() => JxHonorShopWindow.Create();

    [Shown]
    public static void Medals() => JxRiskerShopWindow.CreateRealPvpShop();

    [Shown]
    public static void Vip(Game game) => game.Run(Supplies).Click("VipTab");

    [Shown]
    public static void Bundles() => JxGiftBagMallMgr.Creat();

    /// <summary>
    /// Moves to the next page and buys there; the wait for Bought makes sure that the six seconds
    /// start only after the purchase.
    /// </summary>
    [Shown(OwnDeeds = ["JxMysticgGiftSan/Show/hasBuyBtn"])]
    public static void LastBundles(Game game) =>
        game.Run(Bundles)
            .Click("JxGiftBagMall/Next")
            .Click("Buy for $20")
            .Click("Pay nothing")
            .WaitFor("Bought")
            .Pass(6);

    /// <summary>The rows that activity pages and the rebate wheel are made of.</summary>
    [Shown(IsInert = true)]
    public static void Tiers()
    {
        var page = EmptyPage();
        // One pass for each button state, with line running from 0 to 2.
        foreach (
            var (line, state) in new[]
            {
                UIRewardItemMode.enBtnState.HaveGet,
                UIRewardItemMode.enBtnState.CanGet,
                UIRewardItemMode.enBtnState.DontGet,
            }.Index()
        )
        {
            var row = ResourceMgr.CreateUiPrefab("UIRewardItem")!.AttachTo(page);
            // Puts the rows at 150, 42 and -66.
            row.LocalPosition = new(0, 150 - 108 * line, 0);
            // The numbers vary with the line so that the rows differ: titles of 100, 200 and 400
            // crystals, and two, three and four items. Only the middle row has an exchange price.
            UIRewardItemMode tier = new()
            {
                v_State = state,
                v_Title = $"Spend {100 << line} crystals",
                v_ItemList =
                [
                    .. JxRiskerShopDataMgr
                        .SharedInstance.GetSErverData()!
                        .itmes.Take(2 + line)
                        .Select(offer => offer.Stock()),
                ],
                v_IsNeedExchange = line == 1,
                v_ExchangeContent = "Costs 200 points",
            };
            new UIRewardItem(row, null).F_SetMode(tier, line);
            var spins = ResourceMgr.CreateUiPrefab<JxRechargeShopItem>("JxRechargeShopItem", page);
            // Side by side below the rows, at x -320, 0 and 320.
            spins.Object.LocalPosition = new(320 * (line - 1), -190, 0);
            spins.Show(new() { recharge = 10 * (line + 1), num = line });
            // Only the middle one is switched on, so both looks of the toggle are in the picture.
            spins.Object.Require<Toggle>().Value = line == 1;
        }
    }

    /// <summary>A window with nothing in it, for pieces that have no window of their own.</summary>
    public static SceneObject EmptyPage()
    {
        // A real window is opened for its root and camera; GetInstance has nothing to return until
        // this has run.
        JxRiskerShopWindow.SetCreate();
        var window = JxRiskerShopWindow.GetInstance()!.Object;
        // Children with a camera stay active, because without one nothing put on the page would be
        // drawn.
        JxUtils.ActiveGameObjects(window.Children.Where(child => child.Get<Camera>() == null), false);
        return BlankScreen.Behind(window);
    }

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
        // The panel is given only the goods' id, so the entry must already be in the list for it
        // to be found.
        JxCrystalMallDataMgr.SharedInstance.GetAllInfo()!.pageList.Add(map);
        WindowPopupBase.F_Create<JxBuyMapPanel>(new WP_BuyMapData { v_commodityID = map.mallGoodsId });
    }

    [Shown]
    public static void Offer(Game game) => game.Run(JxRiskerShopWindow.CreateMaterialShop).Click("Buy");

    /// <summary>Each form of row with stock: at full price, reduced and sold out.</summary>
    [Shown(IsInert = true)]
    public static void Rows()
    {
        var page = EmptyPage();
        // One item serves for all rows, so that they differ only in template, stock and price.
        int itemId = JxRiskerShopDataMgr.SharedInstance.GetSErverData()!.itmes[0].itemId;
        // Three templates across and three offers down make nine rows.
        foreach (var (column, template) in new[] { "ShopItem", "TwelveStartShopItem", "RiskerShopItem" }.Index())
        foreach (var (line, (stock, price)) in new[] { (5, 1000), (5, 700), (0, 1000) }.Index())
        {
            var row = ResourceMgr.CreateUiPrefab<StockedShopRow>(template, page);
            // Centred on the page: columns at -390, 0 and 390, lines at 142, 0 and -142.
            row.Object.LocalPosition = new(390 * (column - 1), 142 * (1 - line), 0);
            // The full price stays at 1000, so a discountPrice of 1000 is no reduction and 700 is
            // one; a num of 0 is sold out.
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
        // Looks the window up among the scene's roots and switches it on; First throws if Create
        // has made none.
        Scene.Roots.First(root => root.Get<JxFunctionOpenWindow>() != null).SetActive(true);
    }
}
