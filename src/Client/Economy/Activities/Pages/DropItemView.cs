namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class DropItemUI(SceneObject row) : RewardRowUI(row)
{
    /// <summary>What is to be handed in.</summary>
    public Grid RewardLeft { get; } = row.Child<Grid>("Costs");
}

/// <summary>An exchange of items.</summary>
public sealed class DropItemView : ViewManager
{
    private DropItem Item => (DropItem)viewBase;

    public override void SetViewData(ViewBase data)
    {
        DropItemUI dropItemUI = new(Object);
        var costs = TierRow.CostOf(Item.RequireStr).ToList();
        dropItemUI.Show("", Item.Dropinfos);
        dropItemUI.RewardLeft.ShowRewards(costs);
        dropItemUI.RewardGetButton.OnClick(OnClickItem);
        dropItemUI.ShowExchange(
            Item.RemainChargeCount,
            Item.MaxChargeCount,
            costs.TrueForAll(cost => JxUIDataMgr.Instance.GetPbItemNum(cost.itemId) >= cost.itemCount)
        );
    }

    private void OnClickItem() => ActivityClaims.ConfirmExchange(OnReqGetRewardSend);

    private void OnReqGetRewardSend() => ActivityClaims.RequestAward(Item.ActivityId, Item.Index);
}
