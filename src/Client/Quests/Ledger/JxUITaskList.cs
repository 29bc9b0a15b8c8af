namespace Fernreach.Client.Quests.Ledger;

/// <summary>The list of the tabbed task screen, with the counter or progress bar of its tab below it.</summary>
public sealed class JxUITaskList : LedgerControl
{
    private const int RowHeight = 92;
    private const int CatchRowHeight = 112;

    private readonly List<LedgerRow> m_TaskList = [];
    private readonly List<LedgerRow> m_CatchTaskList = [];
    private readonly BusListeners _listeners = new();
    private readonly Grid m_TaskGrid;
    private readonly Progress m_ProgressDay;
    private readonly Progress m_ProgressAhc;
    private int m_CurrentIndex;
    private enTaskTab m_CurrentTab;

    public JxUITaskList(SceneObject root)
        : base(root)
    {
        m_TaskGrid = At<Grid>("Content/Grid");
        m_ProgressDay = new(At("Progress_Day"), Tasks.GetTaskAward);
        m_ProgressAhc = new(At("Progress_Ahc"), Tasks.GetAchAward);
        At("Reward/Button").OnClick(TaskActions.RefreshBounties);
        At("CatchTask/RuleButton").OnClick(OnClickCatchRule);
        _listeners.Add<TaskData?>(JxMacro.E_ONCLICK_TASKLIST_ITEM, OnClickTask);
    }

    private IEnumerable<LedgerRow> Rows => m_TaskList.Concat(m_CatchTaskList);

    public int F_GetCurrentSelectIndex() => m_CurrentIndex;

    public void F_SetModel(enTaskTab tab, List<TaskData> tasks, TaskData? selected)
    {
        var isCatch = tab == enTaskTab.PET_CATCH_TAB;
        foreach (var row in Rows)
            row.F_SetNull();
        foreach (var task in tasks)
            FreeRow(isCatch).F_SetModel(task);
        OnClickTask(selected);
        At("Empty").SetActive(tasks.Count == 0);
        ShowFooter(tab);
        m_TaskGrid.CellHeight = isCatch ? CatchRowHeight : RowHeight;
        m_TaskGrid.Arrange();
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

    private static void OnClickCatchRule() =>
        JxQueryWindow.ShowCanDragWindow(null, Localization.Get("TASK_CATCH_RULE"), null, null, null, null, true);

    private LedgerRow FreeRow(bool isCatch)
    {
        var pool = isCatch ? m_CatchTaskList : m_TaskList;
        if (pool.Find(row => row.F_IsNull) is { } free)
            return free;
        var copy = At(isCatch ? "Content/TaskCatchItem" : "Content/TaskItem").Instantiate(m_TaskGrid.Object);
        pool.Add(isCatch ? new JxUICatchTaskItem(copy) : new JxUITaskItem(copy));
        return pool[^1];
    }

    private void ShowFooter(enTaskTab tab)
    {
        var (daily, points) = (CumulativeReward.Daily, CumulativeReward.Achievement);
        m_ProgressDay.F_SetProgress(
            tab == enTaskTab.DAY_TASK_TAB,
            daily,
            Localization.Format("TASK_TASK_AWARD_TEXT", daily.Count, daily.Total)
        );
        m_ProgressAhc.F_SetProgress(tab == enTaskTab.ACH_TASK_TAB, points, points.PointsText);
        var (bounties, catches) = (JxTaskDataMgr.SharedInstance.GetRewardFinishCount(), TaskActions.DailyCatchLimit);
        At("Reward").SetActive(tab == enTaskTab.REWARD_TASK_TAB);
        At<Label>("Reward/Title").Text = Localization.Format(
            "NG_Task_Title_0",
            bounties - Tasks.rewardTaskDoneCount,
            bounties
        );
        At("CatchTask").SetActive(tab == enTaskTab.PET_CATCH_TAB);
        At<Label>("CatchTask/Count").Text = Localization.Format(
            "TASK_CATCH_COUNT_TIPS",
            catches - Tasks.catchTaskDoneCount,
            catches
        );
    }

    private void OnClickTask(TaskData? task)
    {
        foreach (var (index, row) in m_TaskList.Index().Concat(m_CatchTaskList.Index()))
        {
            var isChosen = task != null && row.F_GetData()?.id == task.id;
            row.F_SetSelect(isChosen);
            if (isChosen)
                m_CurrentIndex = index;
        }
    }

    /// <summary>The bar towards a cumulative reward, whose end node previews and claims it.</summary>
    private sealed class Progress : LedgerControl
    {
        private readonly Callback _claim;
        private CumulativeReward m_CurrentData;

        public Progress(SceneObject root, Callback claim)
            : base(root)
        {
            _claim = claim;
            At("Node_1/Sprite").OnClick(Preview);
        }

        public void F_SetProgress(bool isVisible, CumulativeReward data, string caption)
        {
            m_CurrentData = data;
            m_SelfObj.SetActive(isVisible);
            At<Slider>("Progress").Value = data.Fraction;
            At<Label>("Label").Text = caption;
            At<Label>("Node_0/Label").Text = $"{data.Count}";
            At<Label>("Node_1/Label").Text = $"{data.Total}";
            At("Node_1").SetActive(data.Total > 0);
            At("Node_1/Sprite/RedDot").SetActive(data.CanClaim);
        }

        private void Preview() =>
            WindowPopupBase.F_Create<JxUITaskShowRewardPanel>(
                new WP_TaskRewardPanelData
                {
                    isGet = m_CurrentData.CanClaim,
                    rewardList = TaskDisplay.Stacks(
                        JxItemDataMgr.SharedInstance.GetDropInfo(m_CurrentData.DropId)?.m_dropInfoList ?? []
                    ),
                    callBack = _claim,
                }
            );
    }
}
