/*
 * Shows one login day's rewards and a button in one of three states, which the owner picks by
 * calling GetReward, NoReward or SetRed.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>One login day of the tabbed window.</summary>
public sealed class DayItem : Component
{
    [Bound]
    public Label m_dayLabel = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public Button m_rewardBtn = null!;

    public int activityId { get; set; }

    /// <summary>From 1.</summary>
    public int dayIndex { get; set; }

    public void SetRewardItem(List<ItemMsg> rewardDrops) => m_grid.ShowRewards(rewardDrops);

    public void GetReward() => ViewManager.ShowClaim(m_rewardBtn, ClaimState.Claimed, "HAD_RECEIVED");

    public void NoReward() => ViewManager.ShowClaim(m_rewardBtn, ClaimState.Unmet, "NO_REACH");

    /// <summary>
    /// False means unmet, not claimed, so calling this after GetReward would overwrite the claimed
    /// look.
    /// </summary>
    public void SetRed(bool isVal)
    {
        if (isVal)
            ViewManager.ShowClaim(m_rewardBtn, ClaimState.Ready, "RECEIVE_REWARD");
        else
            NoReward();
    }

    protected override void OnCreate() => m_rewardBtn.OnClick(OnRewardClick);

    /// <summary>
    /// Both values are read at the press, so they may be set after OnCreate.
    /// </summary>
    private void OnRewardClick() => ActivityClaims.RequestAward(activityId, dayIndex);
}
