/*
 * Shows the player's points and a row for each reward they can buy. Follow subscribes, routes the
 * replies and requests the states, so the page supplies only the drawing.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class IntegralPageUI(SceneObject page)
{
    public Grid IntegralScrollView { get; } = page.Child<Grid>("inter_scorll/Grid");
    public Label MyIntegral { get; } = page.Child<Label>("lb_hasnum");
}

/// <summary>Rewards for points.</summary>
public sealed class IntegralPageView : ActivityPageView
{
    private IntegralPageUI integralPage => field ??= new(Object);

    protected override void OnEnable()
    {
        Log.Info("The page of spending points is shown.");
        Follow(ViewUpdateMyIntegral);
    }

    private void ViewUpdateMyIntegral(ActivityStateClass integralState)
    {
        integralPage.MyIntegral.Text = Localization.Format("ACTIVE_CAN_USE_JIFEN", Amounts.Grouped(integralState.ext));
        // The balance in ext is shared by all rows, while the limit and the count made belong to
        // the step; ClaimsOf gives 0 for either when its list is too short.
        ShowRows<IntegralItemView>(
            integralPage.IntegralScrollView,
            from step in Model.Steps
            let claims = integralState.ClaimsOf(step)
            select new IntegralItem(
                Model.rewardRequire[step],
                Model.rewardDrops[step],
                claims.Limit,
                claims.Made,
                integralState.ext,
                activityId,
                step + 1
            )
        );
    }
}
