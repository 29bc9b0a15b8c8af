/*
 * Takes in gift messages outside the gift windows: Store keeps the hero and first-payment state,
 * and OnMainScreen passes sign-in, first-payment and daily-pack news to SignInNotices or the city
 * screen. Message 7108 goes both into JxFirstRechargeData and to the city, each from its own
 * method.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>The messages about gifts, heard whichever window is open.</summary>
internal static class GiftCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GETHERO_STATE_MSG_6508 when msg.Accept(out HeroGetStateSC hero):
                UpdateHeroReward(hero);
                break;
            case ProtocolId.E_FIRST_PAY_MSG_7108 when msg.Accept(out FristPayEventSC firstPay):
                JxFirstRechargeData.GetInstance().SetFirstPay(firstPay);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_REGN_MSG_6301 when msg.Accept(out GetLoginCountSC signIn):
                SignInNotices.HearOfCalendar(signIn);
                break;
            // Success alone matters here; the body is not read.
            case ProtocolId.E_RECHARGE_REGN_MSG_6302 when msg.Ok:
                SignInNotices.HearOfClaim();
                break;
            case ProtocolId.E_FIRST_PAY_MSG_7108 when msg.Accept(out FristPayEventSC firstPay):
                city.OnFirstPay(firstPay);
                break;
            case ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112 when msg.Ok:
                city.OnDailyGifts(msg.Read<DdGiftPackSC>(), msg.IsAnswer);
                break;
        }
    }

    private static void UpdateHeroReward(HeroGetStateSC state)
    {
        var hero = JxGetHeroData.GetInstance();
        (hero.m_getHeroRemainTime, hero.m_id) = (state.playerGetTime, state.id);
        // Without time left, the stamp of the last positive answer stays, though the remaining
        // time and the id are overwritten.
        if (state.playerGetTime > 0)
            hero.m_getHerolastTime = Clock.RealTime;
        // The call is skipped when there is no such button at present; the fields above are set
        // all the same.
        JxCityRewardBtn.Instance.OrNull()?.SetTime(hero.m_getHeroRemainTime, Clock.RealTime, state.id);
    }
}
