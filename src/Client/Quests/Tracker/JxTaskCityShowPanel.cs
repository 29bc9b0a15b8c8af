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

    public void Show() => ShowTaskInfo(JxTaskController.GetInstance().GetCityShowAllTask());

    public void ShowTaskInfo(List<TaskData>? tasks) => JxTaskItem.FillGrid(taskGrid, "CityTaskItem", tasks ?? []);

    public void DelayReset()
    {
        Object.SetActive(false);
        Object.SetActive(true);
    }

    protected override void OnCreate() => ShareInstance = this;
}
