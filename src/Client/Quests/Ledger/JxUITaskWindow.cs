/*
 * Coordinates the strip, the list and the details, which don't call one another's instances. Both
 * a click on a tab and F_SetModel from outside lead through OnClickTabBtn to SetModel, which gets
 * the tab's tasks, decides which one is selected and passes the result to the three parts. The
 * choice depends on what the parts showed before, so it is made before they are updated. F_Clear
 * ends the screen.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>The tabbed task screen: a tab strip, a list and the details of the chosen task.</summary>
public sealed class JxUITaskWindow : LedgerControl
{
    private readonly JxUITaskList m_TaskListControl;
    private readonly JxUITaskInfo m_TaskInfoControl;
    private readonly JxUITaskTab m_TaskTabControl;
    private enTaskTab m_CurrentTab = enTaskTab.COM_TASK_TAB;

    public JxUITaskWindow(SceneObject root, Action close)
        : base(root)
    {
        m_TaskListControl = new(At("TaskList"));
        m_TaskInfoControl = new(At("ShowAttrPanel"));
        m_TaskTabControl = new(At("BtnList"), OnClickTabBtn);
        At("BG/CloseButton").OnClick(close);
    }

    /// <param name="tab">The common tab, or none, redraws the tab that is shown.</param>
    public void F_SetModel(enTaskTab tab)
    {
        // Relies on the order of the enum: values up to the common tab leave m_CurrentTab as it
        // is.
        if (tab > enTaskTab.COM_TASK_TAB)
            m_CurrentTab = tab;
        OnClickTabBtn(m_CurrentTab);
    }

    public void F_Clear()
    {
        // The parts are cleared before the root is destroyed; the list and the strip drop their
        // bus listeners here.
        m_TaskInfoControl.F_Clear();
        m_TaskListControl.F_Clear();
        m_TaskTabControl.F_Clear();
        m_SelfObj.Destroy();
    }

    private static List<TaskData> GetTaskDataList(enTaskTab tab)
    {
        // Returns early, so area tasks keep the order they are delivered in, unlike the sorted
        // tabs below. Without a world task that has a table row, the list is empty.
        if (tab == enTaskTab.AREA_TASK_TAB)
            return JxTaskModel.Of(Tasks.GetWorldTask().FirstOrDefault()) is { } world
                ? Tasks.GetAreaTaskByAreaId(world.questBlockId)
                : [];
        List<TaskData> tasks = tab switch
        {
            enTaskTab.DAY_TASK_TAB => Tasks.GetDayTaskList().FindAll(Tasks.CheckTaskIsOpen),
            enTaskTab.REWARD_TASK_TAB => Tasks.GetRewardTasList(),
            enTaskTab.ACH_TASK_TAB => Tasks.GetTaskDataByType(TaskKind.TASK_TYPE_ACH),
            enTaskTab.PET_CATCH_TAB => Tasks.GetTaskDataByType(TaskKind.TASK_TYPE_CATCH),
            _ =>
            [
                .. Tasks.GetUnFinshTaskList(TaskKind.TASK_TYPE_MAIN).Take(1),
                .. Tasks.GetReceivedTask(),
                .. Tasks.GetNotReceivedTask(),
            ],
        };
        // Sorts the joined list as a whole, so in the common tab the sequence main, received, not
        // received is only the input order.
        return [.. tasks.Order(JxTaskController.NewSortTaskList)];
    }

    private void OnClickTabBtn(enTaskTab tab) => SetModel(tab, GetTaskDataList(tab));

    private void SetModel(enTaskTab tab, List<TaskData> tasks)
    {
        // A redraw stays with the chosen task, which progress may have moved up the list, or else with its place.
        var kept = tasks.Find(task =>
            task.id == m_TaskInfoControl.ShownId && task.State != TaskState.TASK_STATE_COMPLETE
        ) ?? tasks.ElementAtOrDefault(m_TaskListControl.F_GetCurrentSelectIndex());
        // After a click on another tab, m_CurrentTab still names the old one, so the first task is
        // selected. On a redraw, a shown task that is now complete gives way to the one at the
        // same index; with index 4 in a list of four there is none, and the first is taken. An
        // empty list selects null.
        var selected = (tab == m_CurrentTab ? kept : null) ?? tasks.FirstOrDefault();
        m_TaskListControl.F_SetModel(tab, tasks, selected);
        m_TaskInfoControl.F_ShowTask(selected);
        m_TaskTabControl.F_SetTab(tab);
        Tasks.ChecShowRedPoint();
        // Comes last because the comparison above needs the previous tab.
        m_CurrentTab = tab;
    }
}
