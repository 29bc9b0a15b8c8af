/*
 * Draws one exchange, with its price on the left and its rewards on the right, and asks for
 * confirmation before it requests the award.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class DropItemUI(SceneObject row)
{
    public Grid RewardLeft { get; } = row.Child<Grid>("node_left");
    public Grid RewardRight { get; } = row.Child<Grid>("node_right");
    public Button RechargeButton { get; } = row.Child<Button>("btn_dropCharge");
    public Label RechageCounts { get; } = row.Child<Label>("lb_chargeNum");
}

/// <summary>An exchange of items.</summary>
public sealed class DropItemView : ViewManager
{
    private DropItem Item => (DropItem)viewBase;

    public override void SetViewData(ViewBase data)
    {
        DropItemUI dropItemUI = new(Object);
        // Kept as a list because it is used twice, for the grid and for the check of what the
        // player holds.
        var costs = TierRow.CostOf(Item.RequireStr).ToList();
        dropItemUI.RewardRight.ShowRewards(Item.Dropinfos?.rewardItems ?? []);
        dropItemUI.RewardLeft.ShowRewards(costs);
        dropItemUI.RechargeButton.OnClick(OnClickItem);
        // The last argument is true only if the player holds enough of every cost item; one short
        // item is enough to make it false.
        ShowExchange(
            dropItemUI.RechargeButton,
            dropItemUI.RechageCounts,
            Item.RemainChargeCount,
            Item.MaxChargeCount,
            costs.TrueForAll(cost => JxUIDataMgr.Instance.GetPbItemNum(cost.itemId) >= cost.itemCount)
        );
    }

    /// <summary>
    /// The price text is parsed again at the press, and the request is sent only through the
    /// callback given to ConfirmExchange.
    /// </summary>
    private void OnClickItem() =>
        ActivityClaims.ConfirmExchange(
            ActivityClaims.NamesOf(TierRow.CostOf(Item.RequireStr)),
            Item.Dropinfos?.rewardItems ?? [],
            OnReqGetRewardSend
        );

    private void OnReqGetRewardSend() => ActivityClaims.RequestAward(Item.ActivityId, Item.Index);
}
