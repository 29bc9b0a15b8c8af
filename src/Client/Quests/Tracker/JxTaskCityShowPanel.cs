namespace Fernreach.Client.Quests.Tracker;

/// <summary>The task tracker of the main screen.</summary>
public sealed class JxTaskCityShowPanel : Component
{
    [Bound]
    private Grid taskGrid = null!;

    public static JxTaskCityShowPanel? ShareInstance
    {
        get => field.OrNull();
        private set;
    }

    public static void ShowTaskPanel() => ShareInstance?.Show();

    /// <summary>A task of an area that is done has a row of its own if the others leave it none.</summary>
    public void Show()
    {
        var tasks = JxTaskController.GetInstance().GetCityShowAllTask();
        if (JxTaskController.GetInstance().GetDoneAreaTask() is { } done && !tasks.Contains(done))
            tasks.Add(done);
        ShowTaskInfo(tasks);
    }

    public void ShowTaskInfo(List<TaskData>? tasks) => JxTaskItem.FillGrid(taskGrid, "CityTaskItem", tasks ?? []);

    [Unused]
    public void DelayReset()
    {
        Object.SetActive(false);
        Object.SetActive(true);
    }

    protected override void OnCreate() => ShareInstance = this;
}
