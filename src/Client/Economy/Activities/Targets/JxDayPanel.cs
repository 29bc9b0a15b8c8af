/*
 * Shows the tasks of one day as a tab for each label and a row for each task of the chosen tab.
 * Init groups the tasks, builds the tabs and clicks the first; the click comes back as a
 * broadcast, on which ShowCurTagItems builds the rows. UpdateData puts news into the tabs' lists
 * and the rows on show without building either again.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>The tasks of one day, in a tab for each label.</summary>
public sealed class JxDayPanel : Component
{
    [Bound]
    public SceneObject TagItem = null!,
        TaskItem = null!;

    [Bound]
    public Grid TagItemGrid = null!,
        TaskItemGrid = null!;

    [Bound]
    public ScrollView ScrollView = null!;

    private readonly List<JxSevenTagItem> m_curTagList = [];
    private readonly List<JxSevenTaskItem> m_curTaskList = [];

    /// <summary>Puts the updated tasks in the places of their older selves.</summary>
    public static void Replace(List<TaskData> tasks, TargetActivityTaskUpdateSC update)
    {
        // A task that the update doesn't name stays as it is. The list itself is changed, so
        // whoever shares it sees the new tasks.
        for (int i = 0; i < tasks.Count; i++)
            tasks[i] = update.tasks.Find(task => task.id == tasks[i].id) ?? tasks[i];
    }

    public void Init(TargetActivityTask data)
    {
        m_curTagList.Clear();
        TagItemGrid.Object.DestroyChildren();
        // A task that the table lacks has no label, and nothing to say.
        foreach (
            var tasks in data.tasks.GroupBy(task =>
                JxTaskDataMgr.SharedInstance.GetTaskItemInfo(task.taskId)?.questLabel
            )
        )
        {
            if (tasks.Key is not { } label)
                continue;
            m_curTagList.Add(TagItemGrid.AddRow(TagItem, $"Day{label}").Require<JxSevenTagItem>());
            // The tab gets a list of its own, so a change to the day's list doesn't reach it;
            // UpdateData has to run Replace on each tab as well.
            m_curTagList[^1].Init([.. tasks], label);
        }
        m_curTagList.FirstOrDefault()?.CurItemClick();
    }

    /// <summary>Rows keep their places until their tab is shown again.</summary>
    public void UpdateData(TargetActivityTaskUpdateSC upData)
    {
        foreach (var tag in m_curTagList)
        {
            Replace(tag.GetCurData, upData);
            tag.SetRedPoint();
        }
        // A task of another tab has no row here; Find then gives null and the task is passed over.
        foreach (var task in upData.tasks)
            m_curTaskList.Find(row => row.CurData.id == task.id)?.Init(task, true);
    }

    protected override void OnCreate() =>
        this.WhileAlive.Add<JxSevenTagItem>(JxMacro.E_SEVEN_TARGET_TAG_SELECT, ShowCurTagItems);

    private void ShowCurTagItems(JxSevenTagItem data)
    {
        m_curTaskList.Clear();
        TaskItemGrid.Object.DestroyChildren();
        // False sorts before true, so the tasks ready to claim come first, then those not reached,
        // and the claimed ones last.
        foreach (
            var task in data.GetCurData.OrderBy(task => (task.State == TaskState.TASK_STATE_COMPLETE, !task.IsReached))
        )
        {
            m_curTaskList.Add(TaskItemGrid.AddRow(TaskItem, $"task{m_curTaskList.Count}").Require<JxSevenTaskItem>());
            m_curTaskList[^1].Init(task, false);
        }
        TaskItemGrid.Arrange();
        ScrollView.ResetPosition();
    }
}
