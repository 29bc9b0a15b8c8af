/*
 * Fills one grid from two pools of rows, one for ordinary tasks and one for catch tasks, and sets
 * the footer to match the tab. F_SetModel hides the rows of both pools, takes rows back for the
 * new tasks, marks the selected one and then lays out the grid. A click on a row arrives as a bus
 * message at OnClickTask, which moves the highlight and notes the row's place. F_Clear destroys
 * the rows and drops the bus listener, so it has to be called when the screen goes away.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>The list of the tabbed task screen, with the counter or progress bar of its tab below it.</summary>
public sealed partial class JxUITaskList : LedgerControl
{
    private const int RowHeight = 92;
    private const int CatchRowHeight = 112;

    private readonly List<LedgerRow> m_TaskList = [];
    private readonly List<LedgerRow> m_CatchTaskList = [];
    private readonly BusListeners _listeners = new();
    private readonly Grid m_TaskGrid;
    private readonly ProgressDay m_ProgressDay;
    private readonly ProgressAhc m_ProgressAhc;
    /// <summary>
    /// Place of the chosen row within its own pool. It keeps its last value when no row is chosen,
    /// so the window can select the task that now stands in the same place.
    /// </summary>
    private int m_CurrentIndex;
    private enTaskTab m_CurrentTab;

    public JxUITaskList(SceneObject root)
        : base(root)
    {
        m_TaskGrid = At<Grid>("Content/Grid");
        m_ProgressDay = new(At("Progress_Day"));
        m_ProgressAhc = new(At("Progress_Ahc"));
        At("Reward/Button").OnClick(TaskActions.RefreshBounties);
        At("CatchTask/RuleButton").OnClick(OnClickCatchRule);
        _listeners.Add<TaskData?>(JxMacro.E_ONCLICK_TASKLIST_ITEM, OnClickTask);
    }

    private IEnumerable<LedgerRow> Rows => m_TaskList.Concat(m_CatchTaskList);

    public int F_GetCurrentSelectIndex() => m_CurrentIndex;

    public void F_SetModel(enTaskTab tab, List<TaskData> tasks, TaskData? selected)
    {
        var isCatch = tab == enTaskTab.PET_CATCH_TAB;
        // Has to come before the fill: FreeRow hands out hidden rows only, so rows left visible
        // would stay in the grid beside the new ones.
        ClearTaskItem();
        tasks.ForEach(isCatch ? SetCatchTaskModel : SetTaskModel);
        OnClickTask(selected);
        At("Empty").SetActive(tasks.Count == 0);
        At<Label>("Empty").Text = JxUITaskTab.MissingLevel(tab) is > 0 and var missing
            ? Localization.Format("Task_OpenLevel_Tip", missing)
            : Localization.Get("TASK_PAGE_EMPTY");
        ShowFooter(tab);
        m_TaskGrid.CellHeight = isCatch ? CatchRowHeight : RowHeight;
        m_TaskGrid.Arrange();
        // A redraw of the same tab keeps the player's scroll position.
        if (tab != m_CurrentTab)
            At<ScrollView>("Content").ResetPosition();
        m_CurrentTab = tab;
    }

    public void F_Clear()
    {
        foreach (var row in Rows)
            row.F_Clear();
        m_TaskList.Clear();
        m_CatchTaskList.Clear();
        _listeners.Clear();
    }

    private static void OnClickCatchRule() => JxCommonRulePanel.Show("TASK_CATCH_RULE");

    private void ClearTaskItem()
    {
        foreach (var row in Rows)
            row.F_SetNull();
    }

    private void SetTaskModel(TaskData task) =>
        FreeRow(m_TaskList, "Content/TaskItem", copy => new JxUITaskItem(copy)).F_SetModel(task);

    private void SetCatchTaskModel(TaskData task) =>
        FreeRow(m_CatchTaskList, "Content/TaskCatchItem", copy => new JxUICatchTaskItem(copy)).F_SetModel(task);

    /// <summary>
    /// Takes the first hidden row, or copies the template when none is left. The row is claimed
    /// only when F_SetModel shows it, so a task without a table row leaves its row free for the
    /// next task. With five rows in the pool and three tasks, the first three are shown and two
    /// stay hidden.
    /// </summary>
    private LedgerRow FreeRow(List<LedgerRow> pool, string template, Func<SceneObject, LedgerRow> make)
    {
        if (pool.Find(row => row.F_IsNull) is { } free)
            return free;
        pool.Add(make(At(template).Instantiate(m_TaskGrid.Object)));
        return pool[^1];
    }

    private void ShowFooter(enTaskTab tab)
    {
        var (daily, points) = (CumulativeReward.Daily, CumulativeReward.Achievement);
        m_ProgressDay.F_SetProgress(new(tab == enTaskTab.DAY_TASK_TAB, daily.Count, daily.Total));
        m_ProgressAhc.F_SetProgress(new(tab == enTaskTab.ACH_TASK_TAB, points.Count, points.Total));
        var (bounties, catches) = (JxTaskDataMgr.SharedInstance.GetRewardFinishCount(), TaskActions.DailyCatchLimit);
        At("Reward").SetActive(tab == enTaskTab.REWARD_TASK_TAB);
        // Shows what is left out of the limit: 3 done of 10 gives 7 and 10.
        At<Label>("Reward/Title").Text = Localization.Format(
            "NG_Task_Title_0",
            bounties - Tasks.rewardTaskDoneCount,
            bounties
        );
        // What the area's tasks are for.
        At("WorldTask").SetActive(tab == enTaskTab.AREA_TASK_TAB && JxUITaskTab.MissingLevel(tab) == 0);
        At<JxWorldTaskPanel>("WorldTask").UpdateInfo(Tasks.GetWorldTask());
        At("CatchTask").SetActive(tab == enTaskTab.PET_CATCH_TAB);
        At<Label>("CatchTask/Count").Text = Localization.Format(
            "TASK_CATCH_COUNT_TIPS",
            catches - Tasks.catchTaskDoneCount,
            catches
        );
    }

    private void OnClickTask(TaskData? task)
    {
        // The index starts at 0 again for the second pool. That is unambiguous because a fill uses
        // just one of the pools, and hidden rows hold no task that could match.
        foreach (var (index, row) in m_TaskList.Index().Concat(m_CatchTaskList.Index()))
        {
            var isChosen = task != null && row.F_GetData()?.id == task.id;
            row.F_SetSelect(isChosen);
            if (isChosen)
                m_CurrentIndex = index;
        }
    }
}
