/*
 * Shows one grand reward with its progress and button, and sends the claim for it. The count in
 * CurData is both the number of claimed tasks that the reward needs and the index that names it in
 * the request. A press in any state but ready explains itself in a popup.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>One grand reward: so many claimed tasks earn it.</summary>
public sealed class JxSevenRewardTaskItem : Component
{
    [Bound]
    public Label LbName = null!,
        LbProgress = null!;

    [Bound]
    public Button LinQuBtn = null!;

    [Bound]
    public Grid RewardGrid = null!;

    public TargetActivityReward CurData { get; private set; } = new();

    /// <summary>
    /// Above 0 while the grand rewards are still shut; without a window it counts as 0.
    /// </summary>
    private static int Wait => JxSevenTargetWin.instance?.LeaveGetGiftTime ?? 0;

    /// <param name="isReNew">Keeps the icons.</param>
    public void Init(TargetActivityReward data, int progress, bool isReNew)
    {
        CurData = data;
        if (!isReNew)
            RewardGrid.ShowRewards(data.item?.rewardItems ?? []);
        LbName.Text = Localization.Format("SevenTargetWin_desc1", data.count);
        // The progress stops at the need: 12 claimed tasks for a reward that needs 10 read
        // (10/10).
        LbProgress.Text = $"({Math.Min(progress, data.count)}/{data.count})";
        // A wait makes the button read as unmet whatever the state says, so the row has to be
        // drawn again when the wait ends. JxSevenTargetWin.LeaveGiftTimeGo sees to that.
        var (state, textKey) = (Wait > 0 ? AwardState.Unmet : data.state) switch
        {
            AwardState.Ready => (ClaimState.Ready, "RECEIVE_REWARD"),
            AwardState.Claimed => (ClaimState.Claimed, "NG_ACTIVITYCEN_GOT"),
            _ => (ClaimState.Unmet, "NO_REACH"),
        };
        ClaimButton.Dress(LinQuBtn, state, textKey);
    }

    private void OnClaim()
    {
        if (CurData.state == AwardState.Ready)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_SEVEN_TARGET_END_GIFT_251102,
                new TargetActivityGetRewardCS { index = CurData.count }
            );
        else if (CurData.state != AwardState.Unmet)
            JxPopupWindow.ShowText("SEVEN_NONE_REWARD");
        else if (Wait > 0)
            JxPopupWindow.ShowPopupWindow(Countdown.InDays("SEVEN_OUT_OFF_ITME", Wait));
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_15");
    }
}
