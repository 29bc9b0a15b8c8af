namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop for players with a VIP level.</summary>
public class JxVipShopWindow : TimedShopPanel
{
    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Vip,
            CurShopType.E_SHOP_VIP,
            ProtocolId.E_VIP_SHOP_MSG_1231,
            ProtocolId.E_UPDATE_VIP_SHOP_1233,
            ProtocolId.E_BUY_VIP_ITEM_1232,
            "REFRESH_EXPEND_CRYSTAL",
            "NG_Shop_07"
        );

    /// <summary>The server charges nothing for renewing a list whose time is up.</summary>
    protected override ProtocolId ExpiryRequest => Setup.Renewal;

    protected override (List<ShopItem>, int, int) ReadList(RspMsgCntx msg)
    {
        var list = msg.Read<VipShopSC>();
        return (list.itmes, list.refreshTimes, list.remainingTime);
    }

    protected override void AddRow(ShopItem offer) =>
        ResourceMgr.CreateUiPrefab<JxVipShopItem>("VipShopItem", m_grid.Object).SetInfo(offer);
}
