namespace Fernreach.Client.Quests.Tasks;

/// <summary>A row that stands for one task.</summary>
public class JxTaskItem : Component
{
    [Bound]
    public Label m_TaskName = null!;

    public Button? m_taskBtn;
    public SceneObject? m_redPoint;

    protected TaskData m_data = null!;
    protected JxTaskModel m_model = null!;

    public TaskData? data => m_data;

    [Unused]
    public JxTaskModel? model => m_model;

    /// <summary>The section that holds the row, if one does.</summary>
    [Unused]
    public JxTaskListView? taskList => Object.Parent?.GetInParents<JxTaskListView>();

    protected static JxTaskController Tasks => JxTaskController.GetInstance();

    /// <summary>Makes a row from a template; null when the task has no table row.</summary>
    public static JxTaskItem? Create(string path, TaskData? task, SceneObject parent)
    {
        var row = ResourceMgr.CreateUiPrefab<JxTaskItem>(path, parent);
        if (row.InitWith(task))
            return row;
        row.Object.Destroy();
        return null;
    }

    /// <summary>Binds the grid's rows to the tasks in order, making further rows and hiding those left over.</summary>
    public static void FillGrid(Grid grid, string path, List<TaskData> tasks)
    {
        var rows = JxCommon.GetChildAllCompement<JxTaskItem>(grid.Object);
        foreach (var (index, row) in rows.Index())
            row.Object.SetActive(row.InitWith(tasks.ElementAtOrDefault(index)));
        foreach (var task in tasks.Skip(rows.Count))
            Create(path, task, grid.Object);
        grid.Arrange();
    }

    /// <summary>Whether the task is the main task that the main screen shows.</summary>
    public static bool CheckIsInCurrentTask(int taskId) =>
        (JxCityTaskWindow.getInstance()?.MainTask?.data ?? Tasks.GetMainTask())?.taskId == taskId;

    public static bool CheckRedPoint(TaskData? data) =>
        data?.State == TaskState.TASK_STATE_RUN && CheckTaskComponent(data, isCheck: true);

    /// <summary>Whether a task can be handed in. With <paramref name="isCheck"/> a plain visit to a known NPC can.</summary>
    public static bool CheckTaskComponent(TaskData? data, bool isCheck) =>
        data != null
        && (
            data.IsReached
            || (
                isCheck
                && JxTaskModel.Of(data) is { IsPlainVisit: true } model
                && JxSceneDataMgr.SharedInstance.GetNpcInfo(model.conditionArgs) != null
            )
        );

    public long GetId() => data?.id ?? 0;

    /// <returns>False when the task or its row is missing.</returns>
    public virtual bool InitWith(TaskData? data)
    {
        if (JxTaskModel.Of(data) is not { } model)
            return false;
        (m_data, m_model) = (data!, model);
        return ResetView();
    }

    public virtual bool ResetView()
    {
        if (data == null)
            return false;
        ChangeContext();
        return true;
    }

    protected override void OnCreate() => Object.OnClick(OnClickItem);

    protected virtual void ActiveRedPoint(bool isActive) => m_redPoint?.SetActive(isActive);

    protected virtual void ChangeContext()
    {
        m_TaskName.Text = CheckTaskComponent(m_data, isCheck: true)
            ? $"{m_model.questName} ({Localization.Get("TXT_FINISH")})"
            : m_model.questName;
        ActiveRedPoint(CheckRedPoint(m_data));
    }

    /// <summary>A plain row only informs.</summary>
    protected virtual void OnClickItem() { }
}
