/*
 * Asks the server for the fatigue price on a click and offers the purchase when the answer
 * arrives. Price answers reach NetworkProc whoever asked for them, and _hasAsked tells which one
 * may open the offer. Offer works with the numbers that NetworkProc has stored. A confirmed
 * purchase goes back to the server, whose answer brings the new count of remaining purchases.
 */
namespace Fernreach.Client.World.City;

/// <summary>Sells fatigue for crystals, at the price that the server names.</summary>
public sealed class JxAddTiredBtn : Component
{
    private int m_leaveTime,
        m_needCrystal,
        m_sellingTiredNum;

    // The price is also fetched when the VIP level arrives, which must not open the offer.
    private bool _hasAsked;

    protected override void OnStart() =>
        this.OnClick(() =>
        {
            _hasAsked = true;
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_TIRED_INFO_9103);
        });

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private static void Recharge() => JxUISystem.Instance.GoToShop(ref JxUISystem.Instance.m_isTopDiamond);

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_BUY_TIRED_INFO_9104 && msg.Accept(out BugFatigueSC bought))
            m_leaveTime = bought.remainingBuyTimes;
        if (msg.msgType != ProtocolId.E_GET_TIRED_INFO_9103)
            return;
        // The flag is spent before the answer is checked, so a refused request cannot make a
        // later, unasked price open the offer.
        bool opensOffer = _hasAsked;
        _hasAsked = false;
        if (!(opensOffer ? msg.Accept() : msg.Ok))
            return;
        var price = msg.Read<GetBuyFatigueInfoSC>();
        (m_leaveTime, m_needCrystal, m_sellingTiredNum) = (
            price.remainingBuyTimes,
            price.needCrystal,
            price.addFatigue
        );
        if (opensOffer)
            Offer();
    }

    private void Offer()
    {
        if (m_leaveTime > 0)
        {
            JxQueryWindow.ShowQueryWindow(
                Localization.Get("TIRED_BUY_TITLE"),
                Question(m_needCrystal),
                Localization.Get("BUY"),
                null,
                () => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_TIRED_INFO_9104),
                null
            );
            // Both callbacks read the fields when they are called, so they give what the latest
            // answer stored. With 2 purchases left and a price of 50 the first gives 50; with 0
            // left it gives null.
            JxQueryWindow.KeepPriceTrue(() => m_leaveTime > 0 ? m_needCrystal : null, Question);
        }
        else if (JxVipLocalDataMgr.GetInstance().GetVipPrivilegeInfo(JxPlayer.sharedInstance.GetVipLv() + 1) == null)
            JxPopupWindow.ShowText("AP_BUY_NO_BUY_TIME");
        else
            JxQueryWindow.Ask("DO_VISIT_SHOP", Localization.Get("TIRED_BUY_RECHARGE_TIP"), Recharge);

        string Question(int price) =>
            Localization.Format("NEED_CRYSTAL_BUY_TIRED", price, m_sellingTiredNum, m_leaveTime);
    }
}
