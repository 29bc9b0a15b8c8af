/*
 * Sets up a contest shop through its messages, title and currency, and unpacks its list. The
 * inherited code does the counting down, clearing and arranging.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The shop that takes the Skyglitter of wild creatures.</summary>
public class WildShopPanel() : ContestShopPanel("TwelveStartShopItem")
{
    protected override TimedShopSetup Setup { get; } =
        new(
            TimedShop.Wild,
            CurShopType.E_SHOP_LIFE,
            ProtocolId.E_GET_TWELVESTARTSHOP_1271,
            ProtocolId.E_REFRESH_MSG_1272,
            ProtocolId.E_BUY_STARTITEM_MSG_1273,
            "REFRESH_EXPEND_CRYSTAL",
            "NG_Shop_04",
            JxMacro.CST_SHOW_STAR_CLASTIC_CURRENCY
        );

    /// <summary>These rows buy by themselves.</summary>
    protected override StockedShopRow? BoughtRow => JxTwelveStartShopItem.m_selectItem;

    /// <summary>
    /// Called once the reply has been accepted and the old rows destroyed, so it neither checks nor
    /// clears again.
    /// </summary>
    protected override void ReadList(RspMsgCntx msg)
    {
        var list = msg.Read<ZodiacShopSC>();
        ReceiveItem(list.itmes, list.refreshTimes, list.remainingRefreshTime);
    }
}
