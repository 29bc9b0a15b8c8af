namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop that takes Arena Vouchers: a tab of the shop window, or a window of its own.</summary>
public class JxHonorShopWindow() : ContestShopPanel("HonorItem")
{
    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Honour,
            CurShopType.E_SHOP_PVP,
            ProtocolId.E_GET_HONOR_SHOP_MSG_1608,
            ProtocolId.E_REFRESH_SHOP_MSG_1609,
            ProtocolId.E_BUY_ITEM_MSG_1610,
            "REFRESH_EXPEND_HONOR",
            "NG_Shop_03",
            JxMacro.CST_SHOW_PVP_CURRENCY
        );

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_HONORSHOP, "HonorShopWindow");

    protected override void ReadList(RspMsgCntx msg)
    {
        var list = msg.Read<ArenaShopSC>();
        ReceiveItem(list.itmes, list.refreshTimes, list.remainingRefreshTime);
    }
}
