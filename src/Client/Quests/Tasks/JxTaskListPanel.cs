/*
 * Fills a grid with one row per task and hides itself once a task row is clicked or the panel is
 * closed. Create builds the prefab, places it and calls ShowInfo, which keeps the list and hands
 * Draw to DrawFromStores.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>Lists the tasks that a person can talk about.</summary>
public sealed class JxTaskListPanel : Component
{
    [Bound]
    private Grid m_taskListGrid = null!;

    [Bound]
    private JxTaskDescItem m_rowTemplate = null!;

    private List<TaskData> _tasks = [];

    public static JxTaskListPanel Create(List<TaskData> taskDataList, SceneObject parent, Vector3 showPos)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxTaskListPanel>("TaskListPanel", parent);
        panel.Object.LocalPosition = showPos;
        panel.ShowInfo(taskDataList);
        return panel;
    }

    public void ShowInfo(List<TaskData> taskDataList)
    {
        _tasks = taskDataList;
        Object.SetActive(true);
        // The list must be stored before this call, because Draw takes no argument and reads
        // _tasks.
        this.DrawFromStores(Draw);
    }

    protected override void OnCreate() =>
        this.WhileAlive.Add<TaskData>(JxMacro.CST_CLICK_TASK_DESC_ITEM, OnHandleDescItem);

    private void Draw()
    {
        // Rows of an earlier draw go first, or each redraw would add to them.
        m_taskListGrid.Object.DestroyChildren();
        foreach (var task in _tasks)
        {
            var row = m_rowTemplate.Instantiate(m_taskListGrid.Object);
            // The controller's current record wins over the one passed in, which may be older.
            // InitWith's result decides whether the row is visible.
            row.Object.SetActive(row.InitWith(JxTaskController.GetInstance().GetTaskDataById(task.id) ?? task));
        }
        m_taskListGrid.Arrange();
    }

    private void OnHandleDescItem(TaskData task) => Object.SetActive(false);

    private void OnClickClose()
    {
        JxTopDialog.SharedInstance?.CloseDialogWindow();
        Object.SetActive(false);
    }
}
