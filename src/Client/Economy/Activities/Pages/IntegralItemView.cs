namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class IntegralItemUI(SceneObject row) : RewardRowUI(row);

/// <summary>An exchange of points.</summary>
public sealed class IntegralItemView : ViewManager
{
    public override void SetViewData(ViewBase data)
    {
        var (item, integralItemUI) = ((IntegralItem)data, new IntegralItemUI(Object));
        int price = item.RewardRequireIntegral;
        integralItemUI.Show(Localization.Format("{0}积分兑换", price), item.Dropinfos);
        integralItemUI.RewardGetButton.OnClick(() =>
            JxQueryWindow.AskUnder("JxDRAGONCORRIDOR_TITLE_6", Localization.Format("ACTIVITY_SCROE_TIP", price), () =>
                ActivityClaims.RequestExchange(item.ActivityId, item.Index)
            )
        );
        integralItemUI.ShowExchange(
            item.RechargeTimeLimit - item.HasRechargeTime,
            item.RechargeTimeLimit,
            item.MyIntegral >= price
        );
    }
}
