/*
 * Shows the player's top-up total and a row for each step of it. Enabling the page subscribes and
 * then requests the states. Both state lists and claim replies end in ViewUpdateMyCumulative, the
 * first with the new state and the second with the one held in ModelActivityState.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class CcumulativePageUI(SceneObject page)
{
    public Grid CcumulativeScrollView { get; } = page.Child<Grid>("ccum_scroll/Grid");
    public Label CcumulativeRechargeRMB { get; } = page.Child<Label>("lb_hasnum");
}

/// <summary>The steps of the top-up total.</summary>
public sealed class CcumulativePageView : ActivityPageView
{
    private CcumulativePageUI ccumulative => field ??= new(Object);

    protected override void OnEnable()
    {
        Log.Info("The page of total payments is shown.");
        this.WhileEnabled.AddReplies(OnCumulativePageResponse);
        OnReqCumulativeStateSend();
    }

    private static void OnReqCumulativeStateSend() => ActivityClaims.RequestStates();

    private void OnCumulativePageResponse(RspMsgCntx msg) =>
        Route(msg, OnReqCumulativeStateReceive, OnReqCumulativeRewardReceive);

    private void OnReqCumulativeStateReceive(RspMsgCntx msg)
    {
        Log.Info("The page of total payments has news.");
        DrawFromStates(msg, ViewUpdateMyCumulative);
    }

    /// <summary>
    /// The held state may still be from before the claim; the request set off by DrawAfterClaim
    /// brings the new one.
    /// </summary>
    private void OnReqCumulativeRewardReceive(RspMsgCntx msg) => DrawAfterClaim(msg, ViewUpdateMyCumulative);

    private void ViewUpdateMyCumulative(ActivityStateClass cumulativeState)
    {
        int total = cumulativeState.progress;
        ccumulative.CcumulativeRechargeRMB.Text = Localization.Format(
            "ACTIVITY_TITLE_945",
            JxStringUtils.GetRealCurrencyVal(total)
        );
        // The rows compare the raw total, not the converted value in the heading. The array
        // position counts from 0 and the requested index from 1, so step 0 is claimed as 1.
        ShowRows<CcumulativeItemView>(
            ccumulative.CcumulativeScrollView,
            Model.Steps.Select(step => new CcumualtiveItem(
                Model.rewardRequire[step],
                total,
                Model.rewardDrops[step],
                activityId,
                step + 1,
                cumulativeState.awardState[step]
            ))
        );
    }
}
