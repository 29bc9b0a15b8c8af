/*
 * Switches one window between the journal, with its tabbed pages, and a ledger that is made on
 * demand for catch tasks. SetView selects a tab, and OnHandleClickTab then hides the other pages
 * and shows the chosen one. mCurrentShow remembers that page, and _ledger is null while the
 * journal is up, which tells a NONE redraw what to refresh. Tab ids start at 1 and have to match
 * both the order of mPanelList and the values of TaskWindowOpenType.
 */
namespace Fernreach.Client.Quests.Journal;

/// <summary>The window with all of the player's tasks: five pages of cards, and a way to the catch requests.</summary>
public sealed class JxTaskWindow : JxUIWindow
{
    private const int TabSpacing = 66;
    private static readonly Vector3 TabsPosition = new(-544, 234, 0);
    private static readonly Vector4 TabsClip = new(28, -192, 252, 488);

    /// <summary>In the order of their tabs.</summary>
    [Bound]
    private List<JxTaskWindowPanelBase> mPanelList = [];

    [Bound]
    private SceneObject EmptyTips = null!;

    [Bound]
    private SceneObject _journal = null!;

    private JxPageTabController mPageController = null!;
    private JxTaskWindowPanelBase? mCurrentShow;
    private JxUITaskWindow? _ledger;

    /// <param name="openType">NONE redraws what is shown.</param>
    public void SetView(TaskWindowOpenType openType)
    {
        RefurbishRedPoint();
        if (openType != TaskWindowOpenType.NONE)
            ShowJournal(openType);
        else if (_ledger != null)
            this.KeepPlaces(() => _ledger.F_SetModel(default));
        else if (mCurrentShow != null)
            this.KeepPlaces(() => ShowPage(mCurrentShow));
    }

    /// <summary>Turns to the tabbed screen, the only one that lists catch tasks.</summary>
    public void ShowCatchTasks()
    {
        _journal.SetActive(false);
        // Made on the first call and reused until ShowJournal clears and drops it.
        _ledger ??= new JxUITaskWindow(ResourceMgr.CreateUiPrefab("TaskLedger")!.AttachTo(Object), OnCloseWindow);
        _ledger.F_SetModel(enTaskTab.PET_CATCH_TAB);
    }

    protected override void OnCreate()
    {
        var tabs = Enumerable
            .Range(1, mPanelList.Count)
            .Select(id => new PageTabInfo
            {
                Id = id,
                IconName = $"TASK_TAB_{id}",
                TabName = Localization.Get($"TASK_TAB_{id}"),
            });
        mPageController = JxPageTabController.Create(
            "PageTabItem",
            _journal,
            TabsPosition,
            TabSpacing,
            TabsClip,
            [.. tabs],
            OnHandleClickTab,
            Axes.Vertical
        )!;
        mPageController.SetTabStyle(true, true, false);
        // All of them fit, so nothing may move them, not even a redrawn page that keeps its lists in place.
        mPageController.TabPanel.Require<ScrollView>().Enabled = false;
    }

    protected override void OnDestroy() => _ledger?.F_Clear();

    private void ShowJournal(TaskWindowOpenType tab)
    {
        // F_Clear has to come before the reference is dropped, since the window has no other way
        // to reach the ledger. A ledger left here would also catch the next NONE redraw.
        _ledger?.F_Clear();
        _ledger = null;
        _journal.SetActive(true);
        mPageController.SetTab((int)tab, true);
    }

    private void OnCloseWindow()
    {
        if (JxTaskController.GetInstance().view == this)
            JxTaskController.GetInstance().Close();
        else
            CloseThisWindow();
    }

    private void OnHandleClickTab(JxPageTabItem item)
    {
        // Ids count from 1 and the list from 0, so tab 3 shows mPanelList[2].
        HideOtherPanel(mPanelList[item.TabId - 1]);
        ShowPage(mPanelList[item.TabId - 1]);
        mPageController.Set(item);
    }

    private void HideOtherPanel(JxTaskWindowPanelBase panel)
    {
        mCurrentShow = panel;
        foreach (var other in mPanelList.Where(other => other != panel))
            other.Hide();
    }

    private void ShowPage(JxTaskWindowPanelBase page)
    {
        // An empty page is hidden again so that only the tip remains. It stays mCurrentShow, so a
        // later redraw calls Show once more and brings it back when it has something to list.
        EmptyTips.IsActive = !page.Show();
        if (EmptyTips.IsActive)
            page.Hide();
        // The page at index 2 asks for the opening level of type 3. A player exactly at that level
        // gets the plain empty text, as the comparison below is strict.
        var needed = JxTaskController.OpeningLevel((TaskWindowOpenType)(mPanelList.IndexOf(page) + 1));
        EmptyTips.Child<Label>("Label").Text =
            JxPlayer.sharedInstance.GetLv() < needed
                ? Localization.Format("Task_OpenLevel_Tip", needed)
                : Localization.Get("TASK_PAGE_EMPTY");
    }

    private void RefurbishRedPoint() =>
        mPageController.TabList.ForEach(tab =>
            tab.SetReadPoint(DotTable.HasFinishedTask((TaskWindowOpenType)tab.TabId))
        );
}
