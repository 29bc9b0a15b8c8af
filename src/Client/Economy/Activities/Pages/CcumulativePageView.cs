namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class CcumulativePageUI(SceneObject page) : RowPageUI(page)
{
    public Label CcumulativeRechargeRMB { get; } = page.Child<Label>("lb_hasnum");
}

/// <summary>The steps of the top-up total.</summary>
public sealed class CcumulativePageView : ActivityPageView
{
    private CcumulativePageUI ccumulative => field ??= new(Object);

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnCumulativePageResponse);
        OnReqCumulativeStateSend();
    }

    private static void OnReqCumulativeStateSend() => ActivityClaims.RequestStates();

    private void OnCumulativePageResponse(RspMsgCntx msg) =>
        Route(msg, OnReqCumulativeStateReceive, OnReqCumulativeRewardReceive);

    private void OnReqCumulativeStateReceive(RspMsgCntx msg) => DrawFromStates(msg, ViewUpdateMyCumulative);

    private void OnReqCumulativeRewardReceive(RspMsgCntx msg) => DrawAfterClaim(msg, ViewUpdateMyCumulative);

    private void ViewUpdateMyCumulative(ActivityStateClass cumulativeState)
    {
        int total = cumulativeState.progress;
        ccumulative.CcumulativeRechargeRMB.Text = Localization.Format(
            "REDAY_CONT_SHUIJING",
            JxStringUtils.GetRealCurrencyVal(total)
        );
        ShowRows<CcumulativeItemView>(
            ccumulative.Rows,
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
