/*
 * Leads each button to the exchange window, the recharge shop or an explanation. For action points
 * and fatigue the remaining purchases are checked before the window opens, and its confirmation
 * then calls BuyApReq or BuySpReq. When none are left, OfferHigherVip points to the shop instead.
 */
namespace Fernreach.Client.Economy.Wallet;

// What the bar's buttons sell.
public partial class JxCurrencyController
{
    private const int TicketShardId = 100210046;
    private const string ShopName = "JxShop";

    public static void GotoRechargeWindow()
    {
        if (JxUISystem.Instance.MayOpenShop())
            ConfirmBuyCry();
    }

    /// <summary>
    /// Opens the shop without asking MayOpenShop; callers that need that check go through
    /// GotoRechargeWindow.
    /// </summary>
    public static void ConfirmBuyCry()
    {
        // Set before ShowUI, so the shop finds the flag when it opens.
        JxUISystem.Instance.m_isTopDiamond = true;
        JxUISystem.Instance.ShowUI(ShopName);
    }

    /// <summary>Today's purchases are used up; a higher VIP level would bring more.</summary>
    public static void OfferHigherVip(string questionKey)
    {
        // At the highest level no recharge could add purchases, so the player gets a plain notice
        // and no question.
        if (JxVipLocalDataMgr.GetInstance().IsHighest(Player.GetVipLv()))
            JxPopupWindow.ShowText("AP_BUY_NO_BUY_TIME");
        else
            JxQueryWindow.Ask("DO_VISIT_SHOP", Localization.Get(questionKey), GotoRechargeWindow);
    }

    public static void BuyApReq() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_PHYSICAL_MSG_7103);

    public static void BuySpReq() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_TIRED_INFO_9104);

    [Unused]
    public static void ConfirmBuyOre() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_ORE_MSG_1163);

    public void ShowBuyApWindow()
    {
        if (m_actionPowerCntx.m_leftBuyTime > 0)
            JxBuyGoldWindow._Create(JxBuyGoldWindow.BuyType.Power, BuyApReq);
        else
            OfferHigherVip("AP_BUY_RECHARGE_TIP");
    }

    public void ShowBuySpWindow()
    {
        if (m_tiredCntx.v_remindBuyTimes > 0)
            JxBuyGoldWindow._Create(JxBuyGoldWindow.BuyType.Tired, BuySpReq);
        else
            OfferHigherVip("TIRED_BUY_RECHARGE_TIP");
    }

    /// <summary>
    /// Opens even with no gold purchases left; the window checks that on confirmation.
    /// </summary>
    private void OnClickAddGold() => JxBuyGoldWindow._Create();

    private void OnClickAddCrystal() => GotoRechargeWindow();

    private void OnClickPointsHelp() => JxQueryWindow.Tell("TEMPLE_TITLE", Localization.Get("ACTIVITY_TITLE_694"));

    private void OnClickAddTicket() =>
        JxShowItemInfoWindow.Create(
            new ItemMsg { itemId = TicketShardId, itemCount = JxUIDataMgr.Instance.GetPbItemNum(TicketShardId) }
        );
}
