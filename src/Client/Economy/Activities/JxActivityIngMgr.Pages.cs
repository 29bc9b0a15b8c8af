/*
 * Fills the activity centre's page for the selected entry and turns presses and server replies
 * into requests or redraws. SetActivityShow empties the page first, then picks one body: the
 * top-up loop's panel, a go-to button, the meals or the tiers. Presses on claim buttons go through
 * OnClickExchange to ActivityClaims, which gets Redraw as its callback. Replies form a chain: 6502
 * drops the selection and asks for the states, and 6506 then rebuilds the entries or only redraws
 * them.
 */
namespace Fernreach.Client.Economy.Activities;

// Builds the selected activity's page, and answers its buttons and the server.
public partial class JxActivityIngMgr
{
    private JxActivityLoopChargingPanel? m_loopChargingPanel;

    /// <summary>The fund that is on show.</summary>
    private ActivityIngXml_1? m_jijinData;

    /// <summary>
    /// Made on first use, because it needs this object's Redraw, and then kept from one opening of
    /// the window to the next. ClearDictionaryDate makes it forget.
    /// </summary>
    private ActivityClaims Claims => field ??= new(Redraw);

    /// <summary>
    /// Usable only between Init and Close, as m_JxActivityIng is null outside that span.
    /// </summary>
    private ActivityPage Page => m_JxActivityIng!.m_ActivityIngObj;

    private static void OnClickRankBtn() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ARENACHART);

    private static void OnClickRankBtn1() => JxRankingPanel.Open(RankingPanelEnum.PetCollect);

    private void InitShowDate()
    {
        m_loopChargingPanel.OrNull()?.Object.Destroy();
        m_loopChargingPanel = null;
        Page.Clear();
    }

    /// <param name="Style">The activity's class.</param>
    /// <param name="Style1">Its position within the class.</param>
    private void SetActivityShow(int Style, int Style1)
    {
        InitShowDate();
        // Class and position together pick the record. Without a match the page stays empty.
        if (
            m_ActivityIngXml_1.Values.FirstOrDefault(one => one.XnlDate_18 == Style && one.XnlDate_3 == Style1)
            is not { } activity
        )
            return;
        Page.Begin(activity, OnClickExchange);
        // The buy button is bound once for all pages, so this field decides whether a press on it
        // buys anything: null makes OnClickBuyJiJin do nothing.
        m_jijinData = activity.IsFund ? activity : null;
        Page.m_rankBtn.OnClick(activity.XnlDate_15 == ActivityKind.RankedBySpecies ? OnClickRankBtn1 : OnClickRankBtn);
        // A top-up loop gets its own panel only in class 0. In another class it falls through to
        // the tests below, like any other activity.
        if (activity.XnlDate_2 == ActivityKind.TopUpLoop && Style == 0)
        {
            Page.m_banner.Show(
                activity.XnlDate_5,
                activity.XnlDate_4,
                Localization.Get("ACTIVITY_TITLE_951"),
                activity.Period
            );
            m_loopChargingPanel = JxActivityLoopChargingPanel.Create(Page.m_body);
        }
        else if (activity.XnlDate_19 == ActivityIngXml_1.GoToPage)
        {
            Page.ShowGoTo();
            Page.m_goToBtn.OnClick(GoToHandler(activity.XnlDate_2));
        }
        else if (activity.XnlDate_2 == ActivityKind.Meals)
            Page.ShowMeals();
        else
            Page.ShowTiers();
    }

    private Action GoToHandler(int type) =>
        type switch
        {
            ActivityKind.GoToLair => OnClickGoToDrag,
            ActivityKind.GoToStars => OnClickGoToStar,
            ActivityKind.GoToContest => OnClickGoToContest,
            ActivityKind.GoToVip => OnClickGoToVip,
            _ => OnClickGoToShop,
        };

    private void OnClickGoToDrag() => GoToAdventure(ref UI.m_bEnterDragon);

    private void OnClickGoToStar() => GoToAdventure(ref UI.m_bEnterStar);

    private void OnClickGoToContest() => GoToAdventure(ref UI.m_bEnterGet);

    /// <summary>
    /// The ref lets one method set whichever of the three flags belongs to the button. The flag is
    /// set last, so it still has its old value while ShowUI runs.
    /// </summary>
    private void GoToAdventure(ref bool cameFromHere)
    {
        CloseActivityIngUI();
        UI.ShowUI("JxEnterWinPVE");
        cameFromHere = true;
    }

    private void OnClickGoToShop()
    {
        CloseActivityIngUI();
        UI.GoToShopDiamond();
    }

    /// <summary>
    /// Goes the way of the shop button, but with the flag set first, so that it is already true
    /// when the shop opens.
    /// </summary>
    private void OnClickGoToVip()
    {
        UI.m_bEnterShopVip = true;
        OnClickGoToShop();
    }

    /// <summary>An exchange that can be made is asked about first; any other press goes straight on.</summary>
    private void OnClickExchange(ClaimButton obj)
    {
        // The price in the question is a number of points from XnlDate_17 or the names of items
        // from XnlDate_21, both read at the button's tier. The claim itself is only passed along
        // as a callback.
        if (obj is { State: ClaimState.Ready, Activity: { IsExchange: true } activity })
            ActivityClaims.ConfirmExchange(
                activity.IsPointsExchange
                    ? Localization.Format("ACTIVE_JIFEN_REWARD", Amounts.Grouped(activity.XnlDate_17[obj.Tier]))
                    : ActivityClaims.NamesOf(TierRow.CostOf(activity.XnlDate_21[obj.Tier])),
                activity.XnlDate_16[obj.Tier]?.rewardItems ?? [],
                () => Claims.OnClickGetRewardButton(obj)
            );
        else
            Claims.OnClickGetRewardButton(obj);
    }

    private void OnClickBuyJiJin()
    {
        if (m_jijinData is { } fund)
            ActivityClaims.BuyFund(fund);
    }

    /// <summary>The UI system has stored the lists and states by now, and shown their errors.</summary>
    private void OnActivityIngResp(RspMsgCntx msgCntx)
    {
        Claims.Hear(msgCntx);
        switch (msgCntx.msgType)
        {
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502 when msgCntx.Ok:
                // The entries may be those of a round that is over.
                m_curClickSelectItem = null;
                ActivityClaims.RequestStates();
                break;
            // With no entry selected, as after 6502 or a fresh opening, the lists are built anew
            // and the former activity is found again by name. Otherwise the entries stay, and only
            // the page and the dots are redrawn.
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506 when msgCntx.Ok:
                if (m_curClickSelectItem == null)
                    m_JxActivityIng!.KeepPlaces(SetActivityList);
                Redraw();
                break;
            // This reply draws nothing itself: it asks for the states, and their arrival as 6506
            // does the drawing.
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6509 when msgCntx.Accept():
                ActivityClaims.RequestStates();
                break;
        }
    }
}
