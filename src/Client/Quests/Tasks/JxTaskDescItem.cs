/*
 * Fills a JxTaskItem row with the task's name, status and type icon, and answers a click by
 * broadcasting the task to whoever listens.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>A row of the list of a person's tasks.</summary>
public sealed class JxTaskDescItem : JxTaskItem
{
    [Bound]
    private Sprite m_taskType = null!;

    protected override void OnClickItem() => Messenger.Broadcast(JxMacro.CST_CLICK_TASK_DESC_ITEM, m_data);

    protected override void ChangeContext()
    {
        // Acceptance is tested first, so a plain visit not yet accepted is not shown as finished.
        var status =
            m_data.State == TaskState.TASK_STATE_NOTRECEIVE ? "TASK_TAB_2"
            : CheckTaskComponent(m_data, isCheck: true) ? "TXT_FINISH"
            : "TASK_UN_FINISH";
        m_TaskName.Text = $"{m_model.questName} ({Localization.Get(status)})";
        m_taskType.SpriteName = $"task_type_{m_model.questType}";
    }
}
