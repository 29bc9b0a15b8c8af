/*
 * Sorts the player's stacks into six tabs, draws the current tab as a scrolling grid and hands the
 * selected stack to JxItemAttrShowPanel. OnStart fills m_tabs and then shows the first tab, which
 * builds the grid; later tab changes and refreshes replace PresentList and have the same grid
 * redrawn through DrawCell. A selection arrives as a slot, either by message or through the hidden
 * m_dataSlot, and ShowItemAttr notes its item id. Changes in the store go through UpdateAllItems,
 * which puts Refresh off for a moment.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>The player's stacks, one tab per kind, beside the panel that tells about the selected one.</summary>
public class JxBackpackWindow : JxUIWindow
{
    private const int Columns = 5;
    private const int CellSize = 100;
    /// <summary>
    /// A tab with fewer than 25 stacks is filled up with blank cells to five rows of five.
    /// </summary>
    private const int LeastCells = Columns * Columns;
    private const float RefreshDelay = 0.1f;

    /// <summary>Where the selection goes when its own tab is empty.</summary>
    private static readonly BackPackType[] FallbackTabs =
    [
        BackPackType.petBallType,
        BackPackType.ConsumableType,
        BackPackType.AdalineType,
        BackPackType.MaterialsType,
        BackPackType.RestType,
        BackPackType.TreasureType,
    ];

    private static JxBackpackWindow? m_self;

    [Bound]
    public Toggle m_equipmentToggle = null!;

    [Bound]
    public Toggle m_allItemToggle = null!;

    [Bound]
    public Toggle m_planToggle = null!;

    [Bound]
    public Toggle m_materialToggle = null!;

    [Bound]
    public Toggle m_TreasureToggle = null!;

    [Bound]
    public Toggle m_otherToggle = null!;

    [Bound]
    public JxItemAttrShowPanel m_showAttrPanel = null!;

    /// <summary>A hidden slot that carries a stack which has no cell in view.</summary>
    [Bound]
    public JxUIBackpackSlot m_dataSlot = null!;

    /// <summary>
    /// Null until the first ShowTab has built the grid; OnEnable and Refresh rely on that.
    /// </summary>
    private JxEndlessScrollView? m_endlessView;
    /// <summary>
    /// A snapshot of the store, as old as the last UpdateAllItemList. A tab without stacks yields
    /// an empty sequence, so no caller has to test for a missing key.
    /// </summary>
    private ILookup<BackPackType, ItemMsg> m_tabs = null!;
    private List<ItemMsg> PresentList = [];
    private BackPackType PresentPanelType;
    /// <summary>
    /// The item id of the selected stack, or -1 before the first selection. DrawCell marks the cell
    /// whose stack has this id.
    /// </summary>
    private int PresentSlotCSId = -1;

    /// <summary>The tabs.</summary>
    public enum BackPackType
    {
        None,
        petBallType,
        AdalineType,
        ConsumableType,
        MaterialsType,
        TreasureType,
        RestType,
    }

    /// <summary>
    /// True from a change in the store until the delayed Refresh runs. The side panel asks for it
    /// before it unbinds its buttons, because Refresh is what binds them again.
    /// </summary>
    public bool IsRefreshing => IsCallPending(Refresh);

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    private int CellCount => Math.Max(PresentList.Count, LeastCells);

    public static JxBackpackWindow? GetInstance() => m_self;

    public static void Create()
    {
        var window = ResourceMgr.CreateUiPrefab("BackpackWindow");
        // If the manager refuses the window, the object just created is destroyed, or it would
        // stay behind without an owner.
        if (!JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_BACKPACK, window))
            window.OrNull()?.Destroy();
    }

    public void ShowItemAttr(JxUIItemBaseSlot slot)
    {
        PresentSlotCSId = slot.GetItemSerId();
        m_showAttrPanel.ShowItemAttr(slot);
    }

    public void ShowAllEquipments() => ShowTab(BackPackType.petBallType);

    [Unused]
    public void ShowAllItem() => ShowTab(BackPackType.AdalineType);

    [Unused]
    public void ShowAllPlans() => ShowTab(BackPackType.ConsumableType);

    [Unused]
    public void ShowAllMaterials() => ShowTab(BackPackType.MaterialsType);

    [Unused]
    public void ShowTreasure() => ShowTab(BackPackType.TreasureType);

    [Unused]
    public void ShowAllOthers() => ShowTab(BackPackType.RestType);

    public void UnmberOnclick() => JxFunctionUpperLimitWindow.Create(UpperLimitType.SingleItem);

    public void ComputerUnmberOnclick() => JxFunctionUpperLimitWindow.Create(UpperLimitType.Bag);

    public void CloseWindow() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_BACKPACK);

    public void ShowChestOpenPanel(JxLocalItemInfo info) => JxChestPanel.ShowChestsOf(info);

    /// <summary>Waits a moment, so that a burst of changes is drawn once.</summary>
    public void UpdateAllItems()
    {
        // Each change starts the wait anew: changes at 0, 0.05 and 0.1 seconds lead to a single
        // refresh at 0.2.
        CancelCall(Refresh);
        CallLater(Refresh, RefreshDelay);
    }

    protected override void OnStart()
    {
        m_self = this;
        JxGoldComponent.Create(Object, new(538, 324, 0), hideAddBtn: false);
        Bind(m_equipmentToggle, BackPackType.petBallType);
        Bind(m_allItemToggle, BackPackType.AdalineType);
        Bind(m_planToggle, BackPackType.ConsumableType);
        Bind(m_materialToggle, BackPackType.MaterialsType);
        Bind(m_TreasureToggle, BackPackType.TreasureType);
        Bind(m_otherToggle, BackPackType.RestType);
        // Has to come before the first tab is shown, since ShowTab reads m_tabs, which is null
        // until here.
        UpdateAllItemList();
        ShowAllEquipments();
        // If the first tab is empty, the panel starts with the first stack found in FallbackTabs
        // order, while the grid stays on the first tab.
        if (PresentList.Count == 0)
            Select(FirstStack());
        this.WhileAlive.Add<JxLocalItemInfo>(JxMacro.CST_BACKPACK_CHEST_ITEM_SHOW, ShowChestOpenPanel);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<JxUIItemBaseSlot>(JxMacro.CST_BACKPACK_SHOW_ITEM, ShowItemAttr);
        this.WhileEnabled.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, UpdateAllItems);
        // Without a grid, OnStart has yet to fill the window. On a later enabling this catches up
        // with changes that went unheard while the window was disabled.
        if (m_endlessView != null)
            UpdateAllItems();
    }

    protected override void OnDestroy()
    {
        // A newer window may already have put itself into m_self, and the end of an older one must
        // not erase it.
        if (m_self != this)
            return;
        m_self = null;
    }

    /// <summary>
    /// The first test that holds decides, so the order matters for an item that would pass several.
    /// What passes none lands in RestType, and None is never returned.
    /// </summary>
    private static BackPackType TabOf(ItemMsg stack) =>
        Store.GetLocalItemInfo(stack.itemId) switch
        {
            var item when Store.IsSpriteBall(item) => BackPackType.petBallType,
            var item when Store.IsStudyBoxItem(item) => BackPackType.AdalineType,
            var item when Store.IsExpendItem(item) => BackPackType.ConsumableType,
            var item when Store.IsMaterialType(item) => BackPackType.MaterialsType,
            var item when Store.IsTreasure(item) => BackPackType.TreasureType,
            _ => BackPackType.RestType,
        };

    /// <summary>The first tab tells that it is on after the window has opened, which chooses nothing.</summary>
    private void Bind(Toggle toggle, BackPackType tab) =>
        toggle.Changed += _ =>
        {
            // The toggle that goes off reports a change too and is ignored here, as is the tab
            // already shown, whose selection would otherwise jump back to its first stack.
            if (toggle.Value && IsActiveAndEnabled && tab != PresentPanelType)
                ShowTab(tab);
        };

    private void UpdateAllItemList()
    {
        // Orders by item id from high to low, before the stacks are read. ToLookup keeps the order
        // it is given within each tab.
        Store.GetPbItemList().Sort((a, b) => b.itemId.CompareTo(a.itemId));
        m_tabs = Store.GetListedStacks().ToLookup(TabOf);
        PresentList = [.. m_tabs[PresentPanelType]];
    }

    private void ShowTab(BackPackType tab)
    {
        (PresentPanelType, PresentList) = (tab, [.. m_tabs[tab]]);
        // An empty tab empties the panel too: its buttons must not sell or use what is in another tab.
        Select(PresentList.FirstOrDefault());
        // Both ways of drawing read PresentList and PresentSlotCSId through DrawCell, so these are
        // set beforehand.
        if (m_endlessView != null)
        {
            m_endlessView.Refresh(CellCount, 0, true);
            return;
        }
        JxEndlessScrollView.Info grid = new()
        {
            m_maxSubItem = CellCount,
            m_maxColShow = Columns,
            m_maxRowShow = Columns,
            m_itemHeight = CellSize,
            m_subItemWidth = CellSize,
            m_clipRegion = new(-16, 6, 530, 520),
            m_uiPanelDepth = 4,
            m_onSubItemUpate = DrawCell,
        };
        m_endlessView = JxEndlessScrollView
            .Create(grid, Object, new(-117, -24, 0), Vector3.One)
            .Require<JxEndlessScrollView>();
    }

    private SceneObject DrawCell(SceneObject row, int wrapIndex, int realIndex, int cellIndex, Vector3 position)
    {
        // An index past the list gives null: with 3 stacks in 25 cells, indexes 3 to 24 are drawn
        // blank and their hit box is turned off.
        var stack = PresentList.ElementAtOrDefault(cellIndex);
        var slot = JxUIBackpackSlot.Create(stack, cellIndex, row);
        slot.Object.LocalPosition = position;
        slot.Require<HitBox>().Enabled = stack != null;
        // For a blank cell the left side is null, which equals no id, so it is not marked even
        // while nothing is selected.
        slot.SetSelectSprite(stack?.itemId == PresentSlotCSId);
        return slot.Object;
    }

    /// <summary>
    /// Looks in the current tab first and then in the six tabs in turn. As TabOf puts each stack
    /// into one of those six, null means that no listed stack is left.
    /// </summary>
    private ItemMsg? FirstStack() => PresentList.Concat(FallbackTabs.SelectMany(tab => m_tabs[tab])).FirstOrDefault();

    private void Select(ItemMsg? stack)
    {
        m_dataSlot.m_itemData = stack == null ? null : JxUIItemBaseItem.Of(stack);
        ShowItemAttr(m_dataSlot);
    }

    private void Refresh()
    {
        UpdateAllItemList();
        // Saved because Select overwrites PresentSlotCSId through ShowItemAttr, and the
        // comparisons below need the id from before.
        int selected = PresentSlotCSId;
        // What was chosen and is used up makes room for the next stack of its tab. One of another tab would be sold by mistake.
        Select(Store.GetPbItemInfo(selected) ?? PresentList.FirstOrDefault());
        if (PresentSlotCSId != selected)
            m_showAttrPanel.RestButtons();
        m_endlessView?.Refresh(CellCount, -1, false);
        // Closes the window once the last stack is gone, but only if an item was selected before;
        // a backpack that was empty from the start stays open.
        if (selected > 0 && FirstStack() == null)
            CloseWindow();
    }
}
