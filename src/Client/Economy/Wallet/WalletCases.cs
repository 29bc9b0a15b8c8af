/*
 * Handles two server replies in static methods, which CasesOf ties to the application manager and
 * the main screen. Store keeps the recovery time of vigour, and OnMainScreen has both purchase
 * prices refreshed after a VIP reply.
 */
namespace Fernreach.Client.Economy.Wallet;

/// <summary>The messages about vigour and what it costs, heard whichever window is open.</summary>
internal static class WalletCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // A refused reply matches no case, so the stored time stays.
            case ProtocolId.E_GET_TIRED_DATA_9102 when msg.Accept(out RecoverFatigueSC fatigue):
                JxGetTiredData.GetInstance().SetTiredRemainTime(fatigue.remainingRecoverTime);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_Vip_MSG_7401 when msg.Accept():
                JxCityMainUICtrl.SetResp(JxCityMainUICtrl.Refresh.EnergyPrice);
                JxCityMainUICtrl.SetResp(JxCityMainUICtrl.Refresh.FatiguePrice);
                break;
        }
    }
}
