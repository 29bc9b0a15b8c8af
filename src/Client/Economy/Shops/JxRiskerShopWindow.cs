/*
 * Hosts the shop tabs, opens the window on a chosen tab, and sends the adventurer shop's renewals
 * and confirmed purchases. The static openers create the window first and then switch a toggle on
 * the instance that OnCreate stores in m_self. For a purchase, JxRiskerShopItem fills in the
 * offer's number and price, ConfirmItemListen checks the gold and sends the request, and
 * NetworkProc marks the pending row on success. It also broadcasts that held amounts have changed.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The shops under one set of tabs. Its own page is the adventurer shop.</summary>
public partial class JxRiskerShopWindow : JxUIWindow
{
    private static JxRiskerShopWindow? m_self;

    [Bound]
    public JxRiskerShopPanel m_riskerShopPanel = null!;

    [Bound]
    public SceneObject m_vipEnterBtn = null!;

    [Bound]
    public Toggle m_arenaToggle = null!;

    [Bound]
    public Toggle m_wildToggle = null!;

    [Bound]
    public Toggle m_realPvpToggle = null!;

    [Bound]
    public Toggle m_materialToggle = null!;

    /// <summary>The offer that awaits confirmation, and its price.</summary>
    public int m_buyItemId;
    public int m_costGoldNum;

    public static JxRiskerShopWindow? GetInstance() => m_self;

    public static void SetCreate() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_RISKERSHOP, "RiskerShopWindow");

    public static void CreateArenaShop() => CreateOn(window => window.m_arenaToggle);

    public static void CreateFsShop() => CreateOn(window => window.m_wildToggle);

    /// <summary>There is no guild shop, so this opens the first tab.</summary>
    [Unused]
    public static void CreateGxShopShop() => SetCreate();

    public static void CreateLmShop() => CreateRealPvpShop();

    public static void CreateRealPvpShop() => CreateOn(window => window.m_realPvpToggle);

    public static void CreateMaterialShop() => CreateOn(window => window.m_materialToggle);

    /// <summary>Opens the tab of the shop that sells an item, in the supply shop with that item chosen.</summary>
    public static void CreateFor(JxLocalItemInfo? item)
    {
        var drops = JxItemDataMgr.SharedInstance.Table.m_dropList;
        // The null test must come first, since IsSold reads the item's id. The shops are then
        // tried in a fixed order, and the medal shop at the end also takes an item found on none
        // of the shelves.
        if (item == null || IsSold(ShopShelf.All))
        {
            SetCreate();
            // Can be set once SetCreate has made the window. The panel reads it when a list
            // arrives, and prefers an earlier choice that is still on sale.
            m_self?.m_riskerShopPanel.WantedItem = item?.m_id ?? 0;
        }
        else if (IsSold(TimedShop.Material.Shelves))
            CreateMaterialShop();
        else if (IsSold(TimedShop.Honour.Shelves))
            CreateArenaShop();
        else if (IsSold(TimedShop.Wild.Shelves))
            CreateFsShop();
        else
            CreateRealPvpShop();

        // The answer comes from the drop table and not from a list sent by the server, so an item
        // can count as sold here and still be missing from the present stock.
        bool IsSold(IEnumerable<ShopShelf> shelves) =>
            drops.Exists(drop =>
                shelves.Any(shelf => shelf.DropId == drop.m_dropId)
                && drop.m_dropInfoList.Exists(ware => ware.m_itemId == item.m_id)
            );
    }

    [Unused]
    public static void BuyVipJumpShop() => JxCurrencyController.ConfirmBuyCry();

    public static void ExpendCrystalRefresh() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123);

    [Unused]
    public void ShowRealPvpShop() => m_realPvpToggle.Value = true;

    [Unused]
    public void ShowMaterialShop() => m_materialToggle.Value = true;

    private void ShowVipShopBtn() => m_vipEnterBtn.SetActive(JxPlayer.sharedInstance.GetVipLv() > 0);

    public void CloseRiskerShopListen()
    {
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BUILDING_MENU_CLOSE);
        Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, false);
        CloseThisWindow();
    }

    public void ConfirmItemListen()
    {
        // Relies on the row having stored price and number beforehand. If the gold does not
        // suffice, no request is sent.
        if (JxItemDataMgr.IsCostGoldEnough(m_costGoldNum))
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_RISKER_ITEM_MSG_1122, new BuyItemCS { id = m_buyItemId });
    }

    protected override void OnCreate()
    {
        m_self = this;
        this.DrawFromStores(ShowVipShopBtn);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BUILDING_MENU_OPEN);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    protected override void OnDestroy()
    {
        // A newer window may have taken over m_self before this one is destroyed, and its
        // reference must not be cleared.
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    /// <summary>The template says which page a tab shows.</summary>
    private static void CreateOn(Func<JxRiskerShopWindow, Toggle> tabOf)
    {
        // Creation comes first because OnCreate sets m_self; if there is still no window
        // afterwards, no tab is switched.
        SetCreate();
        if (m_self != null)
            tabOf(m_self).Value = true;
    }

    private static void BuyItemListen()
    {
        // JxRiskerShopPanel buys with the same message but sets no pending row, so its purchases
        // mark nothing here.
        JxRiskerShopItem.m_staCurrSelectedItem.OrNull()?.MarkSoldOut();
        JxRiskerShopItem.m_staCurrSelectedItem = null;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // The renewal reply is accepted without using any content from it; the panel draws the
        // offers from the list message.
        if (msg.msgType == ProtocolId.E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123)
            msg.Accept();
        else if (msg.msgType == ProtocolId.E_BUY_RISKER_ITEM_MSG_1122 && msg.Accept())
        {
            BuyItemListen();
            Messenger.Broadcast(JxMacro.CST_UPDATE_HAVE_NUM);
        }
    }
}
