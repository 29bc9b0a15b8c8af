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

    protected override void OnEnable() => Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);

    protected override void OnDisable() => Messenger.RemoveListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);

    private static void Recharge() => JxUISystem.Instance.GoToShop(ref JxUISystem.Instance.m_isTopDiamond);

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_BUY_TIRED_INFO_9104 && msg.Accept(out BugFatigueSC bought))
            m_leaveTime = bought.remainingBuyTimes;
        if (msg.msgType != ProtocolId.E_GET_TIRED_INFO_9103 || !_hasAsked)
            return;
        _hasAsked = false;
        if (!msg.Accept(out GetBuyFatigueInfoSC price))
            return;
        (m_leaveTime, m_needCrystal, m_sellingTiredNum) = (
            price.remainingBuyTimes,
            price.needCrystal,
            price.addFatigue
        );
        Offer();
    }

    private void Offer()
    {
        if (m_leaveTime > 0)
            JxQueryWindow.ShowQueryWindow(
                Localization.Get("TIRED_BUY_TITLE"),
                Localization.Format("NEED_CRYSTAL_BUY_TIRED", m_needCrystal, m_sellingTiredNum, m_leaveTime),
                Localization.Get("BUY"),
                null,
                () => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_TIRED_INFO_9104),
                null
            );
        else if (JxPlayer.sharedInstance.GetVipLv() >= JxVipLocalDataMgr.GetInstance().GetMaxVipLv())
            JxPopupWindow.ShowText("AP_BUY_NO_BUY_TIME");
        else
            JxQueryWindow.Ask(Localization.Get("TIRED_BUY_RECHARGE_TIP"), Recharge);
    }
}
