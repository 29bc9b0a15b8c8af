/*
 * Draws one reward that is bought with points, and asks the player before it requests the
 * exchange.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class IntegralItemUI(SceneObject row)
{
    public Label NeedIntegral { get; } = row.Child<Label>("lb_intrgral");
    public Grid RewardNode { get; } = row.Child<Grid>("node_right");
    public Button ChargeButton { get; } = row.Child<Button>("btn_Charge");
    public Label ChargeLabelRemainCount { get; } = row.Child<Label>("lb_chargeNum");
}

/// <summary>An exchange of points.</summary>
public sealed class IntegralItemView : ViewManager
{
    /// <summary>The price.</summary>
    private int RewardRequireIntergral;

    public override void SetViewData(ViewBase data)
    {
        var (item, integralItemUI) = ((IntegralItem)data, new IntegralItemUI(Object));
        RewardRequireIntergral = item.RewardRequireIntegral;
        integralItemUI.NeedIntegral.Text = Localization.Format("{0}积分兑换", Amounts.Grouped(RewardRequireIntergral));
        integralItemUI.RewardNode.ShowRewards(item.Dropinfos?.rewardItems ?? []);
        // The question names the price and the rewards, and the request is its callback. It goes
        // through RequestExchange, while exchanges of items use RequestAward.
        integralItemUI.ChargeButton.OnClick(() =>
            JxQueryWindow.Ask(
                "ITEM_EXCHANGE",
                Localization.Format(
                    "ACTIVITY_SCROE_TIP",
                    Amounts.Grouped(RewardRequireIntergral),
                    ActivityClaims.NamesOf(item.Dropinfos?.rewardItems ?? [])
                ),
                () => ActivityClaims.RequestExchange(item.ActivityId, item.Index)
            )
        );
        // With a limit of 5 and 2 made, 3 remain. A balance equal to the price is enough: 300
        // points buy a reward of 300.
        ShowExchange(
            integralItemUI.ChargeButton,
            integralItemUI.ChargeLabelRemainCount,
            item.RechargeTimeLimit - item.HasRechargeTime,
            item.RechargeTimeLimit,
            item.MyIntegral >= RewardRequireIntergral
        );
    }
}
