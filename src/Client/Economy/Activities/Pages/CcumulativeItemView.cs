/*
 * Draws one step of the top-up total with its rewards and a claim button, whose press requests the
 * award for that step.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class CcumulativeItemUI(SceneObject row)
{
    public Label CcumulativeRechargeRMB { get; } = row.Child<Label>("lb_ccumulative");
    public Grid RewardNode { get; } = row.Child<Grid>("node_right");
    public Button RewardGetButton { get; } = row.Child<Button>("btn_get");
}

/// <summary>A step of the top-up total.</summary>
public sealed class CcumulativeItemView : ViewManager
{
    /// <summary>
    /// Read from viewBase, which must be set before SetViewData runs, as this class does not store
    /// its argument.
    /// </summary>
    private CcumualtiveItem Item => (CcumualtiveItem)viewBase;
    private int MyCumulative => Item.MyCumulativeRMB;

    public override void SetViewData(ViewBase data)
    {
        CcumulativeItemUI cumulativeUI = new(Object);
        cumulativeUI.CcumulativeRechargeRMB.Text = Localization.Format(
            "ACTIVITY_TITLE_945",
            Item.RewardRequireRechargeRMB
        );
        cumulativeUI.RewardNode.ShowRewards(Item.Dropinfos?.rewardItems ?? []);
        // The total is tested first, so a step that is not reached is unmet whatever its award
        // state says. With a requirement of 100, a total of 99 is unmet, and 100 is ready unless
        // already claimed.
        var (state, textKey) =
            MyCumulative < Item.RewardRequireRechargeRMB ? (ClaimState.Unmet, "NO_REACH")
            : Item.RewardState == AwardState.Claimed ? (ClaimState.Claimed, "HAD_RECEIVED")
            : (ClaimState.Ready, "NG_ACTIVITYCEN_GET");
        cumulativeUI.RewardGetButton.OnClick(OnReqGetCumulativeRewardSend);
        ShowClaim(cumulativeUI.RewardGetButton, state, textKey);
    }

    private void OnReqGetCumulativeRewardSend() => ActivityClaims.RequestAward(Item.ActivityId, Item.Index);
}
