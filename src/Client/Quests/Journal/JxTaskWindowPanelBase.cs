namespace Fernreach.Client.Quests.Journal;

/// <summary>A page of the task window: a row of cards, which are made once and bound again.</summary>
public abstract class JxTaskWindowPanelBase : Component
{
    private readonly List<JxTaskItemBase> mTaskItemList = [];

    [Bound]
    private ScrollView ViewPanel = null!;

    [Bound]
    private Grid TaskGrid = null!;

    protected static JxTaskController Tasks => JxTaskController.GetInstance();
    protected IEnumerable<JxCommonTaskItem> CommonCards => mTaskItemList.OfType<JxCommonTaskItem>();

    /// <returns>False when the page has nothing to list.</returns>
    public bool Show()
    {
        Object.SetActive(true);
        var tasks = Listed().ToList();
        CreateItem(tasks);
        ViewPanel.ResetPosition();
        this.DrawFromStores(UpdateInfo);
        return tasks.Count > 0;
    }

    public void Hide() => Object.SetActive(false);

    protected virtual string GetResName() => "CommonTaskItem";

    /// <summary>The page's tasks; null stands for an empty card.</summary>
    protected abstract IEnumerable<TaskData?> Listed();

    /// <summary>Draws what the page adds to its bound cards.</summary>
    protected abstract void UpdateInfo();

    private void CreateItem(List<TaskData?> taskDataList)
    {
        foreach (var (index, card) in mTaskItemList.Index())
            card.Object.SetActive(index < taskDataList.Count && card.Init(taskDataList[index]));
        foreach (var task in taskDataList.Skip(mTaskItemList.Count).ToList())
            if (JxTaskItemBase.Create(GetResName(), TaskGrid.Object, task) is { } card)
                mTaskItemList.Add(card);
        TaskGrid.Arrange();
    }
}
