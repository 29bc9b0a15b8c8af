/*
 * Takes in the server's messages about shops, recharging and VIP packages for three receivers: the
 * app, the main screen and the UI system. Each handler switches on the message type, and a guard
 * on the case must pass before its body runs. One message may serve several handlers: 1221 stores
 * the trader's time in Store and announces him from OnMainScreen, while 7100 fills the crystal
 * mall's store in one and the UI system's models in another. The results land in shared managers,
 * which windows read later.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The messages about the shops and payments, heard whichever window is open.</summary>
internal static class ShopCases
{
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RISKER_SHOP_MSG_1121 when msg.Accept(out AdventurerShopSC shop):
                // Held in the shared manager, so the offers can be read by a window that opens
                // after the message.
                JxRiskerShopDataMgr.SharedInstance.SetServerData(shop);
                break;
            case ProtocolId.E_MYSTICAL_SHOP_OPEN_MSG_1221
                when msg.Accept(out GetBlackMarketStateSC market) && market.remaining >= 1:
                JxMysticalShopData.GetInstance().GetMysticalRemainTime(market.remaining);
                // The main screen is looked up inside the callback, so it is the one that exists
                // when the callback runs. If there is none by then, the call is skipped.
                Attention.AfterBattle(() => JxCityMainUICtrl.GetInstance()?.CountDownMysticalShopTime());
                break;
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                JxCrystalMallDataMgr.SharedInstance.SetAllInfo(mall);
                break;
            case ProtocolId.E_RECHARGE_DIAMOND_MSG_7101 when msg.Accept(out PrepaidSC payment):
                OnRecharged(payment);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_DIAMOND_MSG_7101 when msg.Accept():
                city.OnPaid();
                break;
            // Only crystals bring the message above.
            case ProtocolId.E_CHARGING_NOTIFY_1804 when msg.Ok:
                city.OnPaid();
                break;
            case ProtocolId.E_MYSTICAL_SHOP_OPEN_MSG_1221 when msg.Accept():
                // Only the method is handed over here. It reads the stored seconds when it runs,
                // so it depends on Store having taken the same message first.
                Attention.InPassing(TellOfTrader);
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SHOP_VIP_PACKAGE_6303 when msg.Accept(out VipAwardSC awards):
                // Written by VIP id: a level in the reply replaces its old entry, and a level that
                // the reply leaves out keeps its own.
                awards.vipReward.ForEach(reward => Hub.m_VipReward[reward.vipId] = reward);
                break;
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                StoreMall(system, mall);
                break;
            case ProtocolId.E_RECHARGE_Vip_MSG_7401 when msg.Accept(out GetVipInfoSC vip):
                (system.m_Vip.vipLv, system.m_Vip.vipRate, system.m_Vip.vipNeedCrystal) = (
                    vip.vipLv,
                    vip.vipRate,
                    vip.vipNeedCrystal
                );
                break;
            case ProtocolId.E_SHOP_VIP_BUYPACKAGE_7402 when msg.Accept(out BuyVipGiftSC gifts):
                // StoreMall fills this same model from message 7100, so the later of the two
                // replies decides which gifts are listed.
                JxUISystem.Refill(Hub.m_MallVipGiftModel, gifts.vipGift);
                break;
        }
    }

    private static void TellOfTrader()
    {
        // The visit may have ended before this runs; with 0 seconds left nothing is announced.
        if (JxMysticalShopData.GetInstance().SecondsLeft > 0)
            JxPopupWindow.ShowText("MYSTICAL_ARRIVED");
    }

    private static void OnRecharged(PrepaidSC payment)
    {
        JxPlayer.sharedInstance.SetVipInfo(payment);
        // VIP standing is updated for every accepted payment, but one without crystals ends here:
        // 0 crystals bring neither the message nor the two reports below, 60 bring them all.
        if (payment.crystal < 1)
            return;
        Attention.AfterPayment(() =>
            JxQueryWindow.Tell("CRYSTAL_MALL", Localization.Format("CHARGING_SUCC_TIP_2", payment.crystal))
        );
        JxStatisticsSdk.PayFinish(1, "获得水晶:" + payment.crystal);
        JxSdkMgr.OnPurchaseSuccSubmit(payment.crystal);
    }

    private static void StoreMall(JxUISystem system, MallInfoSC mall)
    {
        HttpMgr.HttpCmdRequest(ProtocolId.E_EGG_FRIEND_251028, new GetSceneVisiblePlayersCS());
        // An empty page list leaves the earlier pages in place. The lists below have no such check
        // and are refilled even from an empty one.
        if (mall.pageList.Count > 0)
            JxUISystem.Refill(system.m_ShopShowDate, mall.pageList);
        JxUISystem.Refill(system.m_ShopClickDate, mall.expendList);
        JxUISystem.Refill(Hub.m_LotteryShowModel, mall.lotteryShow);
        JxUISystem.Refill(Hub.m_ShowItemListModel, mall.showItemList);
        JxUISystem.Refill(Hub.m_MallVipGiftModel, mall.vipGift);
        (Hub.vipOpenLv, system.m_MouthDay, system.m_VipMouthDay) = (mall.vipOpenLv, mall.monthcard, mall.vipmonthcard);
    }
}
