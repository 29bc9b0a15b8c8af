/*
 * Fills an achievement's row with its texts, rewards, progress and claim button. ChangeContext
 * writes all of these from the task and its table row, and a click on the button passes both to
 * TaskActions.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>An achievement's row in the <see cref="JxAchShowPanel"/>.</summary>
public sealed class JxAchItem : JxTaskItem
{
    private const float RewardScale = 0.9f;

    [Bound]
    private Label m_AchDesLabel = null!;

    [Bound]
    private Grid m_RewardGrid = null!;

    [Bound]
    private Label m_AchPointLabel = null!;

    [Bound]
    private Button m_RewardBtn = null!;

    [Bound]
    private Label m_SliderLabel = null!;

    protected override void OnCreate() => m_RewardBtn.OnClick(OnClickReward);

    /// <summary>
    /// Writes the task name itself, as it doesn't call the base version.
    /// </summary>
    protected override void ChangeContext()
    {
        (m_TaskName.Text, m_AchDesLabel.Text, m_AchPointLabel.Text) = (
            m_model.questName,
            m_model.questTarget,
            TaskDisplay.Points(m_model)
        );
        m_RewardGrid.ShowDrop(m_model.questDrop, RewardScale);
        m_SliderLabel.Text = TaskDisplay.Tally(m_data.progress, m_model.conditionArgsNum, m_data.IsReached);
        var canClaim = CheckRedPoint(m_data);
        // A claimable task is tested first, then a completed one; what remains is shown as
        // unfinished. The same flag drives the button and the red point, so the two agree.
        m_RewardBtn.ShowClaim(
            canClaim,
            canClaim ? "JxDRAGONCORRIDOR_TITLE_26"
                : m_data.State == TaskState.TASK_STATE_COMPLETE ? "JxDRAGONCORRIDOR_TITLE_29"
                : "UN_FINISH"
        );
        ActiveRedPoint(canClaim);
    }

    private void OnClickReward() => TaskActions.ClaimAchievement(m_data, m_model);
}
