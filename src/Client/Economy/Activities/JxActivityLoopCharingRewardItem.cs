/*
 * Shows one step of the top-up loop and sends its claim. Show stores which step it is, and from
 * then on UpdateBtnState turns the number of waiting awards and the reached flag into the button's
 * look and its action. New states come from the 6503 reply while the row is enabled, and from the
 * store when it is enabled again.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>One step of the top-up loop.</summary>
public sealed class JxActivityLoopCharingRewardItem : Component
{
    [Bound]
    public Button m_receiveBtn = null!;

    [Bound]
    public Grid m_slotsGrid = null!;

    [Bound]
    public Label m_titleLabel = null!;

    private int m_index,
        m_activityId,
        m_curNeed;

    /// <summary>The step has been reached at least once.</summary>
    private bool m_isFift;

    public void Show(int activityId, int index, DropItems dropItem, ActivityState stateInfo, int needAmount)
    {
        (m_activityId, m_index, m_curNeed) = (activityId, index, needAmount);
        m_titleLabel.Text = Localization.Format("ACTIVITY_TITLE_13", needAmount);
        m_slotsGrid.ShowRewards(dropItem.rewardItems);
        UpdateBtnState(stateInfo);
    }

    /// <summary>
    /// A waiting award comes before all else: a count of 2 gives Ready whatever isFit says. With 0
    /// the step is Claimed if it was reached and Unmet if not, and a press only explains that.
    /// </summary>
    public void UpdateBtnState(int count, bool isFit)
    {
        var (state, textKey) =
            count > 0 ? (ClaimState.Ready, "RECEIVE_REWARD")
            : isFit ? (ClaimState.Claimed, "HAD_RECEIVED")
            : (ClaimState.Unmet, "NO_REACH");
        ClaimButton.Dress(m_receiveBtn, state, textKey);
        m_receiveBtn.OnClick(
            count > 0
                ? OnReceiveBtnEvent
                : () => JxPopupWindow.ShowText(isFit ? "ACTIVITY_TITLE_14" : "ACTIVITY_TITLE_15")
        );
    }

    protected override void OnEnable()
    {
        // Until Show has run, m_activityId is 0 and there is no step to look up.
        this.WhileEnabled.AddReplies(NetworkProc);
        // What was earned while it was hidden.
        if (m_activityId != 0 && JxLocalActivityDataMgr.Instance().GetActivityState(m_activityId) is { } state)
            UpdateBtnState(state);
    }

    private void UpdateBtnState(ActivityState state)
    {
        // What an earlier turn has paid can be earned again in this one.
        m_isFift = state.ext >= m_curNeed;
        // A list too short for this step yields 0, which means nothing to claim.
        UpdateBtnState(state.awardState.ElementAtOrDefault(m_index), m_isFift);
    }

    /// <summary>
    /// The server counts steps from 1 and m_index from 0, so the first step is requested as 1.
    /// </summary>
    private void OnReceiveBtnEvent()
    {
        (JxUIDataMgr.Instance.m_awlyersActivity, JxUIDataMgr.Instance.m_awlyersNum) = (m_activityId, m_index + 1);
        ActivityClaims.RequestAward(m_activityId, m_index + 1);
    }

    private void NetworkProc(RspMsgCntx msgCntx)
    {
        // The reply may be about another activity, so its id is compared before the button
        // changes.
        if (
            msgCntx is { msgType: ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503, Ok: true }
            && msgCntx.Read<UpdateActivityStateSC>().activityState is { } state
            && state.activityId == m_activityId
        )
            UpdateBtnState(state);
    }
}
