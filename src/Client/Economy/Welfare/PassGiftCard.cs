/*
 * Draws one pass's card from its activity record, the claim state and the days left. Show can be
 * repeated, since it sets each part again.
 */
namespace Fernreach.Client.Economy.Welfare;

/// <summary>One pass's daily gift in the welfare window.</summary>
public sealed record PassGiftCard(
    SceneObject Panel,
    SceneObject Unlisted,
    Grid Rewards,
    Label Days,
    SceneObject Buy,
    ClaimButton Claim,
    SceneObject Claimed
)
{
    public void Show(int activityId, int days)
    {
        var records = JxUISystem.Instance.m_JxActivityIngMgr;
        var activity = records.RecordOf(activityId);
        (Panel.IsActive, Unlisted.IsActive) = (activity != null, activity == null);
        if (activity == null)
            return;
        Panel.Child<Label>("Intro").Text = activity.XnlDate_12;
        // Zero or fewer days leave the label blank.
        Days.Text = days > 0 ? Localization.Format("SHOP_TITLE_15", days) : "";
        Rewards.ShowRewards(PvpViews.GoodsOf(activity.XnlDate_15));
        var state = records.StateOf(activityId);
        // Without a state the stage is null and equals none of the three, so the buy button, the
        // claim button and the claimed mark all stay hidden.
        var stage = state?.StateOf(activity, 0);
        (Buy.IsActive, Claimed.IsActive) = (stage == ClaimState.NeedsPass, stage == ClaimState.Claimed);
        Claim.SetActive(stage == ClaimState.Ready);
        if (state != null)
            Claim.Show(activity, state, 0);
    }
}
