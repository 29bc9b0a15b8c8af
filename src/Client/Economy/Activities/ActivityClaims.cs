/*
 * Sends one window's reward claims and books the granted ones in the shared activity records. A
 * press enters at OnClickGetRewardButton, which sends a ready tier through Send and otherwise
 * explains or leads elsewhere. The window must pass its messages to Hear, which books the reply,
 * forgets the claim, has the window redrawn and may send the next ready tier. An ActivityId of 0
 * stands for no claim in flight, and the whole sequence rests on that.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Economy.Activities;

/// <summary>The claims of one window: at most one is in flight, and its reply is booked in the stored state.</summary>
/// <param name="changed">Called when a claim has been booked.</param>
public sealed class ActivityClaims(Action changed)
{
    /// <summary>
    /// The values of SetResp's id; any other id sends nothing.
    /// </summary>
    private const int StatesRequest = 2,
        AwardRequest = 3;

    /// <summary>The creatures that the window has presented since it opened.</summary>
    public HashSet<long> m_DicCard { get; } = [];

    public int ActivityId { get; private set; }

    /// <summary>The tier as it was sent, from 1.</summary>
    public int ActivityIdNum { get; private set; }
    /// <summary>
    /// Send and ClaimNext close this gate by setting ActivityId, and Forget opens it again. It
    /// relies on 0 not being a real activity's id.
    /// </summary>
    public bool m_bCanGetRward => ActivityId == 0;

    /// <summary>
    /// The pressed tier, from 0, as the state's arrays count it. It cannot be derived from
    /// ActivityIdNum: the third meal is sent as 1, but 2 is kept here so that the right meal gets
    /// booked.
    /// </summary>
    private int _tier;

    private static JxActivityIngMgr Records => JxUISystem.Instance.m_JxActivityIngMgr;

    /// <summary>Asks for the states, or for tier <paramref name="date_2"/> of activity <paramref name="date_1"/>.</summary>
    public static void SetResp(int id, int date_1, int date_2)
    {
        if (id == StatesRequest)
            HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ACTIVITYING_MSG_6506);
        else if (id == AwardRequest)
            HttpMgr.HttpCmdWaitingRequest(
                E_RECHARGE_ACTIVITYING_MSG_6505,
                new GetActivityAwardCS { activityId = date_1, awardIndex = date_2 }
            );
    }

    public static void RequestStates() => SetResp(StatesRequest, 0, 0);

    /// <summary>
    /// Notes no claim, so the gate stays open. Book then takes the activity and tier from the note
    /// in JxUIDataMgr.
    /// </summary>
    public static void RequestAward(int activityId, int awardIndex) => SetResp(AwardRequest, activityId, awardIndex);

    public static void RequestExchange(int activityId, int awardIndex) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_RECHARGE_RECHARGERANK_MSG_7160,
            new IntegrationExchangeCS { activityId = activityId, awardIndex = awardIndex }
        );

    /// <summary>Presents the creatures that a reward has brought, if that is what the message tells of.</summary>
    public static void ShowNewCreatures(RspMsgCntx msg) => ShowNewCreatures(msg, []);

    /// <param name="price">What is given, as the question names it.</param>
    public static void ConfirmExchange(string price, IEnumerable<ItemMsg> goods, Callback exchange)
    {
        // Any value but 0 means that the player has asked not to be questioned again, so the
        // exchange runs at once. The window's tick box writes the same key through
        // CheckNoLongerDisplay.
        if (Preferences.GetInt(JxPerferKeys.IsCheckNo) != 0)
            exchange();
        else
            JxQueryWindow.ShowQueryWindow(
                Localization.Get("ITEM_EXCHANGE"),
                Localization.Format("ACTIVITY_EXCHANGE_TIP", price, NamesOf(goods)),
                Localization.Get("ITEM_EXCHANGE"),
                Localization.Get("CANCEL"),
                Localization.Get("NEXT_TIME_NO_MORE"),
                exchange,
                null,
                CheckNoLongerDisplay,
                true,
                false
            );
    }

    /// <summary>Stacks as a question names them: "Tonic x5, Reed Orb".</summary>
    public static string NamesOf(IEnumerable<ItemMsg> stacks) =>
        string.Join(
            ", ",
            from stack in stacks
            let name = JxItemDataMgr.SharedInstance.GetItemName(stack.itemId)
            select stack.itemCount > 1 ? Localization.Format("GOODS_AND_COUNT", name, stack.itemCount) : name
        );

    public static void CheckNoLongerDisplay(bool isDisplay) =>
        Preferences.SetInt(JxPerferKeys.IsCheckNo, isDisplay ? 1 : 0);

    public void OnClickGetRewardButton(ClaimButton button)
    {
        // A press during a claim is dropped without a word. Otherwise it would overwrite the ids
        // that the awaited reply is booked under.
        if (!m_bCanGetRward)
            return;
        switch (button.State)
        {
            case ClaimState.Ready:
                // Which meal is served is the server's decision.
                Send(button, button.Activity.XnlDate_2 == ActivityKind.Meals ? 1 : button.Tier + 1);
                break;
            case ClaimState.NeedsPass:
                JxUISystem.Instance.GoToShopPass(
                    button.Activity.XnlDate_2 == ActivityKind.PassGift
                        ? MonthCardType.PassImpeded
                        : MonthCardType.ToEnjoy
                );
                break;
            case ClaimState.NeedsVip:
                TellVipLevel(button.Activity);
                break;
            case ClaimState.InLounge:
                JxCityMainActivity.OpenVipCentre();
                break;
            default:
                JxPopupWindow.ShowText(Excuse(button));
                break;
        }
    }

    public static void BuyFund(ActivityIngXml_1 fund)
    {
        if (fund.IsLocked)
            TellVipLevel(fund);
        else
            JxSdkMgr.GetOrderId(fund.goodsId, fund.goodsPrice, fund.goodsName, false);
    }

    private static void TellVipLevel(ActivityIngXml_1 activity) =>
        JxPopupWindow.ShowText("ACTIVITY_NEEDS_VIP", activity.UnlockVipLevel);

    /// <summary>
    /// Notes the claim before asking, because the reply is matched to these fields. Only the two
    /// points exchanges use message 7160; an item exchange goes out as an ordinary award.
    /// </summary>
    public void Send(ClaimButton button, int awardIndex)
    {
        (_tier, ActivityId, ActivityIdNum) = (button.Tier, button.Activity.XnlDate_1, awardIndex);
        if (button.Activity.IsPointsExchange)
            RequestExchange(ActivityId, ActivityIdNum);
        else
            RequestAward(ActivityId, ActivityIdNum);
    }

    public void Hear(RspMsgCntx msg)
    {
        // Comes before the type test, since new creatures arrive in a message of their own that
        // the test turns away.
        ShowNewCreatures(msg, m_DicCard);
        if (msg.msgType is not (E_RECHARGE_ACTIVITYING_MSG_6505 or E_RECHARGE_RECHARGERANK_MSG_7160))
            return;
        // Kept aside because Forget sets ActivityId to 0 before ClaimNext needs it.
        int claimed = ActivityId;
        bool isGranted = msg.Accept();
        if (isGranted)
            Book(msg);
        // Must follow Book, which reads the ids, and precede ClaimNext, whose new claim it would
        // wipe out. It runs for a refused reply too, or the window could claim nothing more.
        Forget();
        StoreChanges.Note();
        changed();
        if (isGranted)
            ClaimNext(claimed);
    }

    /// <summary>One press takes all that an activity has ready. What is paid for, and what is served, is asked for singly.</summary>
    private void ClaimNext(int activityId)
    {
        if (
            Records.RecordOf(activityId) is not { IsExchange: false, XnlDate_2: not ActivityKind.Meals } activity
            || Records.StateOf(activityId) is not { } state
        )
            return;
        // Takes the lowest ready tier: with tier 0 claimed and tiers 1 and 2 ready, it finds 1 and
        // sends 2. Book has already lowered or closed the granted tier, so the chain ends when
        // none is ready. In a type that counts its rewards, a tier with 2 waiting is asked for
        // twice.
        int tier = Array.FindIndex([.. Enumerable.Range(0, state.XmlDate.Length)], each =>
            state.StateOf(activity, each) == ClaimState.Ready
        );
        if (tier < 0)
            return;
        (_tier, ActivityId, ActivityIdNum) = (tier, activityId, tier + 1);
        RequestAward(ActivityId, ActivityIdNum);
    }

    /// <summary>
    /// Clears the loop panel's note along with the window's own claim, so that neither is booked
    /// again with a later reply.
    /// </summary>
    public void Forget()
    {
        (ActivityId, ActivityIdNum) = (0, 0);
        JxUIDataMgr.Instance.m_awlyersActivity = JxUIDataMgr.Instance.m_awlyersNum = 0;
    }

    /// <summary>
    /// Add fails for an id already in the set, so a creature that is sent twice opens one window.
    /// The public overload passes a fresh set and so filters repeats only within one message.
    /// </summary>
    private static void ShowNewCreatures(RspMsgCntx msg, HashSet<long> presented)
    {
        if (msg.msgType != E_GET_CHARACTER_LIST_1401 || !msg.Accept(out GetCardsSC gained) || !gained.isAdd)
            return;
        foreach (var card in gained.cards.Where(card => presented.Add(card.id)))
            JxGetCharacterWindow.Create(card, null, null, null);
    }

    /// <summary>
    /// The order of the arms matters. A claimed exchange misses the first arm and is told that no
    /// times are left, and an exchange that matches none of the named states is told that it cannot
    /// be paid.
    /// </summary>
    private static string Excuse(ClaimButton button) =>
        button.State switch
        {
            ClaimState.Claimed when !button.Activity.IsExchange => "ACTIVITY_TITLE_14",
            ClaimState.Claimed or ClaimState.UsedUp => "ACTIVE_HAVE_NO_TIMES",
            ClaimState.Closed => "ACTIVITY_TITLE_19",
            ClaimState.OutOfHours => "ACTIVE_CANT_GET",
            ClaimState.Unbought => "ACTIVITY_BUY_FUND_FIRST",
            _ when button.Activity.IsExchange => "ACTIVITY_CANNOT_PAY",
            _ => "ACTIVITY_TITLE_15",
        };

    /// <summary>A reply that no button of this window asked for belongs to the loop's panel, which leaves a note.</summary>
    private void Book(RspMsgCntx reply)
    {
        // The panel's note counts from 1, so a noted 3 is booked as tier 2, while _tier counts
        // from 0 already.
        var (id, tier) = m_bCanGetRward
            ? (JxUIDataMgr.Instance.m_awlyersActivity, JxUIDataMgr.Instance.m_awlyersNum - 1)
            : (ActivityId, _tier);
        if (Records.RecordOf(id) is not { } activity || Records.StateOf(id) is not { } state)
            return;
        state.NoteClaim(activity, tier);
        // NoteClaim counts only the times used in a points exchange. The balance comes from the
        // reply, and StateOf compares it with each tier's price, so tiers now too dear stop being
        // ready at the next redraw.
        if (reply.msgType == E_RECHARGE_RECHARGERANK_MSG_7160)
            state.XnlDate_4 = reply.Read<IntegrationExchangeSC>().integration;
    }
}
