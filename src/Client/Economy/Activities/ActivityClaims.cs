using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Economy.Activities;

/// <summary>The claims of one window: at most one is in flight, and its reply is booked in the stored state.</summary>
/// <param name="changed">Called when a claim has been booked.</param>
public sealed class ActivityClaims(Action changed)
{
    public int ActivityId { get; private set; }

    /// <summary>The tier as it was sent, from 1.</summary>
    public int ActivityIdNum { get; private set; }
    public ClaimButton? ActivityIdGetButton { get; private set; }
    public bool m_bCanGetRward => ActivityId == 0;

    private int _tier;

    private static JxActivityIngMgr Records => JxUISystem.Instance.m_JxActivityIngMgr;

    public static void RequestStates() => HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ACTIVITYING_MSG_6506);

    public static void RequestAward(int activityId, int awardIndex) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_RECHARGE_ACTIVITYING_MSG_6505,
            new GetActivityAwardCS { activityId = activityId, awardIndex = awardIndex }
        );

    public static void RequestExchange(int activityId, int awardIndex) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_RECHARGE_RECHARGERANK_MSG_7160,
            new IntegrationExchangeCS { activityId = activityId, awardIndex = awardIndex }
        );

    /// <summary>Presents the creatures that a reward has brought, if that is what the message tells of.</summary>
    public static void ShowNewCreatures(RspMsgCntx msg)
    {
        if (msg.msgType == E_GET_CHARACTER_LIST_1401 && msg.Accept(out GetCardsSC gained) && gained.isAdd)
            gained.cards.ForEach(card => JxGetCharacterWindow.Create(card, null, null, null));
    }

    public static void ConfirmExchange(Callback exchange)
    {
        if (Preferences.GetInt(JxPerferKeys.IsCheckNo) != 0)
            exchange();
        else
            JxQueryWindow.ShowQueryWindow(
                Localization.Get("JxDRAGONCORRIDOR_TITLE_6"),
                Localization.Get("ACTIVITY_EXCHANGE_TIP"),
                Localization.Get("CONFIRM"),
                Localization.Get("CANCEL"),
                Localization.Get("NEXT_TIME_NO_MORE"),
                exchange,
                null,
                CheckNoLongerDisplay,
                true,
                false
            );
    }

    public static void CheckNoLongerDisplay(bool isDisplay) =>
        Preferences.SetInt(JxPerferKeys.IsCheckNo, isDisplay ? 1 : 0);

    public void OnClickGetRewardButton(ClaimButton button)
    {
        if (!m_bCanGetRward)
            return;
        switch (button.State)
        {
            case ClaimState.Ready:
                // Which meal is served is the server's decision.
                Send(button, button.Activity.XnlDate_2 == ActivityKind.Meals ? 1 : button.Tier + 1);
                break;
            case ClaimState.NeedsPass:
                JxUISystem.Instance.m_isTopMonthCards = true;
                JxUISystem.Instance.ShowUI("JxShop");
                break;
            default:
                JxPopupWindow.ShowText(Excuse(button));
                break;
        }
    }

    public void Send(ClaimButton button, int awardIndex)
    {
        (ActivityIdGetButton, _tier) = (button, button.Tier);
        (ActivityId, ActivityIdNum) = (button.Activity.XnlDate_1, awardIndex);
        if (button.Activity.IsPointsExchange)
            RequestExchange(ActivityId, ActivityIdNum);
        else
            RequestAward(ActivityId, ActivityIdNum);
    }

    public void Hear(RspMsgCntx msg)
    {
        ShowNewCreatures(msg);
        if (msg.msgType is not (E_RECHARGE_ACTIVITYING_MSG_6505 or E_RECHARGE_RECHARGERANK_MSG_7160))
            return;
        if (msg.Accept())
            Book(msg);
        Forget();
        JxUISystem.Instance.MarkActivities();
        changed();
    }

    public void Forget()
    {
        (ActivityId, ActivityIdNum, ActivityIdGetButton) = (0, 0, null);
        JxUIDataMgr.Instance.m_awlyersActivity = JxUIDataMgr.Instance.m_awlyersNum = 0;
    }

    private static string Excuse(ClaimButton button) =>
        button.State switch
        {
            ClaimState.Claimed => "ACTIVITY_TITLE_14",
            ClaimState.UsedUp => "ACTIVE_HAVE_NO_TIMES",
            ClaimState.Closed => "ACTIVITY_TITLE_19",
            ClaimState.OutOfHours => "ACTIVE_CANT_GET",
            _ when button.Activity.IsExchange => "ACTIVITY_CANNOT_PAY",
            _ => "ACTIVITY_TITLE_15",
        };

    /// <summary>A reply that no button of this window asked for belongs to the loop's panel, which leaves a note.</summary>
    private void Book(RspMsgCntx reply)
    {
        var (id, tier) = m_bCanGetRward
            ? (JxUIDataMgr.Instance.m_awlyersActivity, JxUIDataMgr.Instance.m_awlyersNum - 1)
            : (ActivityId, _tier);
        if (Records.RecordOf(id) is not { } activity || Records.StateOf(id) is not { } state)
            return;
        state.NoteClaim(activity, tier);
        if (reply.msgType == E_RECHARGE_RECHARGERANK_MSG_7160)
            state.XnlDate_4 = reply.Read<IntegrationExchangeSC>().integration;
    }
}
