namespace Fernreach.Client.Ui.Tabs;

/// <summary>A scrolling bar of tabs, of which one is selected.</summary>
public sealed class JxPageTabController : Component
{
    private const string TemplateName = "PageTabController";

    [Bound]
    public Panel TabPanel = null!;

    /// <summary>Holds the tabs and their distances; the controller places them itself.</summary>
    [Bound]
    public Grid ItemGrid = null!;

    private readonly List<JxPageTabItem> mPageTabList = [];
    private string mPrefabName = "";

    public int Count => mPageTabList.Count;
    public List<JxPageTabItem> TabList => mPageTabList;

    /// <param name="prefabName">The template of one tab.</param>
    /// <param name="itemSpace">The distance between the tabs of a vertical bar.</param>
    /// <param name="viewSize">The clip region: centre x, centre y, width and height. The first tab lies at the origin.</param>
    public static JxPageTabController? Create(
        string prefabName,
        SceneObject parent,
        Vector3 position,
        int itemSpace,
        Vector4 viewSize,
        List<PageTabInfo>? tabs,
        Callback<JxPageTabItem>? clickCallback,
        Axes movement
    )
    {
        var bar = ResourceMgr.CreateUiPrefab(TemplateName)?.AttachTo(parent).Require<JxPageTabController>();
        bar?.Object.LocalPosition = position;
        bar?.Init(prefabName, tabs, clickCallback, itemSpace, viewSize, movement);
        return bar;
    }

    public void Init(
        string prefabName,
        List<PageTabInfo>? tabs,
        Callback<JxPageTabItem>? clickCallback,
        int itemSpace,
        Vector4 viewSize,
        Axes movement
    )
    {
        (ItemGrid.CellHeight, TabPanel.ClipRegion, mPrefabName) = (itemSpace, viewSize, prefabName);
        if (tabs is not { Count: > 0 })
            return;
        ItemGrid.Axis = TabPanel.Require<ScrollView>().Movement = movement;
        foreach (var (index, info) in tabs.Index())
            AddTab(info, clickCallback, PlaceOf(index, movement));
    }

    /// <summary>Shows other records on the existing tabs, always from top to bottom.</summary>
    public void ResetTab(List<PageTabInfo> tabs, Callback<JxPageTabItem>? clickCallback)
    {
        foreach (var (index, tab) in mPageTabList.Index())
        {
            tab.SetActive(index < tabs.Count);
            if (index >= tabs.Count)
                continue;
            tab.Object.LocalPosition = PlaceOf(index, Axes.Vertical);
            tab.Init(tabs[index], clickCallback);
        }
        for (var index = Count; index < tabs.Count; index++)
            AddTab(tabs[index], clickCallback, PlaceOf(index, Axes.Vertical));
        ResetGrid();
    }

    /// <summary>Selects a tab without calling back.</summary>
    public void Set(JxPageTabItem? tab) => mPageTabList.ForEach(other => other.SetState(other == tab));

    public void SetTab(int id, bool isClick) => SetTabIndex(mPageTabList.FindIndex(tab => tab.TabId == id), isClick);

    public void SetTabIndex(int index, bool isClick)
    {
        if (mPageTabList.ElementAtOrDefault(index) is not { } tab)
            return;
        if (isClick)
            tab.Click();
        Set(tab);
    }

    /// <summary>The id of the selected tab, or 0.</summary>
    public int GetSelectId() => mPageTabList.Find(tab => tab.IsSelect)?.TabId ?? 0;

    public void SetTabStyle(bool isHideBg, bool isChangeLabelColor, bool isChangeIconColor) =>
        mPageTabList.ForEach(tab => tab.SetTabStyle(isHideBg, isChangeLabelColor, isChangeIconColor));

    public void ResetGrid() => TabPanel.ScrollToOrigin();

    protected override void OnCreate() => ItemGrid.Enabled = false;

    private Vector3 PlaceOf(int index, Axes axis) =>
        index
        * (axis == Axes.Vertical ? new Vector3(0, -ItemGrid.CellHeight, 0) : new Vector3(ItemGrid.CellWidth, 0, 0));

    private void AddTab(PageTabInfo info, Callback<JxPageTabItem>? clickCallback, Vector3 position)
    {
        if (JxPageTabItem.Create(mPrefabName, ItemGrid.Object, info, clickCallback) is not { } tab)
            return;
        tab.Object.LocalPosition = position;
        mPageTabList.Add(tab);
    }
}
