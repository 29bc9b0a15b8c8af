/*
 * Configures a contest shop with the medal shop's protocol ids, texts and currency message. When a
 * list arrives, ReadList unpacks it as PvpShopSC and hands the offers, refresh count and remaining
 * time to the inherited ReceiveItem.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop that takes Duel Medals.</summary>
public class JxRealPvpShopPanel() : ContestShopPanel("RealPvpItem")
{
    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Medal,
            CurShopType.E_SHOP_GROUP,
            ProtocolId.E_GET_REAL_PVP_SHOP_1612,
            ProtocolId.E_REFRESH_SHOP_MSG_1613,
            ProtocolId.E_BUY_ITEM_MSG_1614,
            "REFRESH_EXPEND_REAL_PVP_MEDAL",
            "NG_Shop_05",
            JxMacro.CAST_SHOW_REAL_PVP_SHOP
        );

    protected override void ReadList(RspMsgCntx msg)
    {
        var list = msg.Read<PvpShopSC>();
        ReceiveItem(list.itmes, list.refreshTimes, list.remainingRefreshTime);
    }
}
