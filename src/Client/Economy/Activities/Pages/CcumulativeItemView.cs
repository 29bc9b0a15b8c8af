namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class CcumulativeItemUI(SceneObject row) : RewardRowUI(row);

/// <summary>A step of the top-up total.</summary>
public sealed class CcumulativeItemView : ViewManager
{
    private CcumualtiveItem Item => (CcumualtiveItem)viewBase;

    public override void SetViewData(ViewBase data)
    {
        CcumulativeItemUI cumulativeUI = new(Object);
        cumulativeUI.Show(Localization.Format("VIP_Activity_2", Item.RewardRequireRechargeRMB), Item.Dropinfos);
        var (state, textKey) =
            Item.MyCumulativeRMB < Item.RewardRequireRechargeRMB ? (ClaimState.Unmet, "NO_REACH")
            : Item.RewardState == AwardState.Claimed ? (ClaimState.Claimed, "HAD_RECEIVED")
            : (ClaimState.Ready, "RECEIVE_REWARD");
        cumulativeUI.RewardGetButton.OnClick(OnReqGetCumulativeRewardSend);
        ShowClaim(cumulativeUI.RewardGetButton, state, textKey);
    }

    private void OnReqGetCumulativeRewardSend() => ActivityClaims.RequestAward(Item.ActivityId, Item.Index);
}
