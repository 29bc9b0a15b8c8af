/*
 * Adds the rewards and a state-dependent button to the row that the base class fills. A click on
 * that button leads to TaskActions.GoTo.
 */
namespace Fernreach.Client.Quests.Panels;

/// <summary>A daily task's row, with its rewards and a button that shows its state.</summary>
public sealed class JxDayTaskItem : JxTaskItem
{
    private const float RewardScale = 0.7f;

    [Bound]
    private Grid m_awardGrid = null!;

    protected override void ChangeContext()
    {
        base.ChangeContext();
        m_awardGrid.ShowDrop(m_model.questDrop, RewardScale);
        // Comes after ShowDrop, so that the greying reaches the icons just placed in the grid.
        if (m_data.State == TaskState.TASK_STATE_LOCK)
            JxCommon.SetAllSpriteGray(m_awardGrid.Object);
        // A running task with a target of 0 doesn't count as claimable, even if it is reached; it
        // gets the look for jump or no jump.
        var state = m_data.State switch
        {
            TaskState.TASK_STATE_COMPLETE => JxTaskBtn.btnState_ok,
            TaskState.TASK_STATE_RUN when m_data.target > 0 && m_data.IsReached => JxTaskBtn.btnState_canGet,
            _ => JxTaskController.ChechJump(m_model) ? JxTaskBtn.btnState_normat : JxTaskBtn.btnState_nojump,
        };
        JxTaskBtn.setBtnActive(m_taskBtn!.Object, state);
        // Locked and completed tasks stay unusable, whichever look was chosen above.
        JxTaskBtn.SetUsable(
            m_taskBtn.Object,
            m_data.State == TaskState.TASK_STATE_RUN && state != JxTaskBtn.btnState_nojump
        );
    }

    private void OnClickGo() => TaskActions.GoTo(m_data);
}
