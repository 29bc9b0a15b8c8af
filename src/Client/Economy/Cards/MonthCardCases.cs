/*
 * Handles month-card messages outside the card windows: MonthCardProc announces purchases and
 * stores claimed gifts and open perks in JxMonthCardDataMgr, while OnMainScreen passes the gift
 * message to the city screen. Message 7135 is dealt with in both methods, so a change to its
 * content concerns both.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>The messages about month cards, heard whichever window is open.</summary>
internal static class MonthCardCases
{
    private const int MonthCardKinds = 3;

    [CasesOf<JxAppManager>]
    private static void MonthCardProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // The first matching case wins, so the next one for the same message sees only a
            // goodsId outside 0 to 2. The text key counts from 1: goodsId 1 asks for
            // CHARGING_MONTH_CARD_TIP_2.
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105
                when msg.Ok && msg.Read<BugMonthCardCS>().goodsId is >= 0 and < MonthCardKinds and var card:
                Attention.AfterPayment(() =>
                    JxQueryWindow.Tell("MONTH_CARD_TITLE", Localization.Get("CHARGING_MONTH_CARD_TIP_" + (card + 1)))
                );
                break;
            // The buyer of a pass goes on in the window that sold it, so a passing line is enough.
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105
                when msg.Ok
                    && (MonthCardType)msg.Read<BugMonthCardSC>().monthCardType
                        is MonthCardType.PassImpeded
                            or MonthCardType.ToEnjoy:
                Attention.InPassing(() => JxPopupWindow.ShowText("CHARGING_MONTH_CARD_TIP_1"));
                break;
            case ProtocolId.E_MONTH_CARDGIFT_INFO_7135 when msg.Accept(out GetMonthCardGiftInfoSC gifts):
                JxMonthCardDataMgr.Instance.SetGiftBtnShow(gifts.receivedGiftIds);
                break;
            // The list replaces the former one whole, so a perk missing from the message counts as
            // closed.
            case ProtocolId.E_MONTH_CARD_FUNCTION_7154
                when msg.Accept(out Protocol.Economy.MonthCardFunction functions):
                JxMonthCardDataMgr.Instance.SetFunctionOpenList(functions.functionIds);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MONTH_CARDGIFT_INFO_7135 when msg.Accept(out GetMonthCardGiftInfoSC gifts):
                city.OnMonthCardGifts(gifts);
                break;
        }
    }
}
