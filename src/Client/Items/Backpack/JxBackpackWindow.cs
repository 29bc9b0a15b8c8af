namespace Fernreach.Client.Items.Backpack;

/// <summary>The player's stacks, one tab per kind, beside the panel that tells about the selected one.</summary>
public class JxBackpackWindow : JxUIWindow
{
    private const int Columns = 5;
    private const int CellSize = 100;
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

    private JxEndlessScrollView? m_endlessView;
    private ILookup<BackPackType, ItemMsg> m_tabs = null!;
    private List<ItemMsg> PresentList = [];
    private BackPackType PresentPanelType;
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

    public bool IsRefreshing => IsCallPending(Refresh);

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    private int CellCount => Math.Max(PresentList.Count, LeastCells);

    public static JxBackpackWindow? GetInstance() => m_self;

    public static void Create()
    {
        var window = ResourceMgr.CreateUiPrefab("BackpackWindow");
        if (!JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_BACKPACK, window))
            window.OrNull()?.Destroy();
    }

    public void ShowItemAttr(JxUIItemBaseSlot slot)
    {
        PresentSlotCSId = slot.GetItemSerId();
        m_showAttrPanel.ShowItemAttr(slot);
    }

    public void ShowAllEquipments() => ShowTab(BackPackType.petBallType);

    public void ShowAllItem() => ShowTab(BackPackType.AdalineType);

    public void ShowAllPlans() => ShowTab(BackPackType.ConsumableType);

    public void ShowAllMaterials() => ShowTab(BackPackType.MaterialsType);

    public void ShowTreasure() => ShowTab(BackPackType.TreasureType);

    public void ShowAllOthers() => ShowTab(BackPackType.RestType);

    public void UnmberOnclick() => JxFunctionUpperLimitWindow.Create(UpperLimitType.SingleItem);

    public void ComputerUnmberOnclick() => JxFunctionUpperLimitWindow.Create(UpperLimitType.Bag);

    public void CloseWindow() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_BACKPACK);

    /// <summary>Waits a moment, so that a burst of changes is drawn once.</summary>
    public void UpdateAllItems()
    {
        CancelCall(Refresh);
        CallLater(Refresh, RefreshDelay);
    }

    protected override void OnStart()
    {
        m_self = this;
        JxGoldComponent.Create(Object, new(538, 324, 0), hideAddBtn: false);
        Bind(m_equipmentToggle, ShowAllEquipments);
        Bind(m_allItemToggle, ShowAllItem);
        Bind(m_planToggle, ShowAllPlans);
        Bind(m_materialToggle, ShowAllMaterials);
        Bind(m_TreasureToggle, ShowTreasure);
        Bind(m_otherToggle, ShowAllOthers);
        UpdateAllItemList();
        ShowAllEquipments();
        GoToFilledTab();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<JxUIItemBaseSlot>(JxMacro.CST_BACKPACK_SHOW_ITEM, ShowItemAttr);
        this.WhileEnabled.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, UpdateAllItems);
        if (m_endlessView != null)
            UpdateAllItems();
    }

    protected override void OnDestroy()
    {
        if (m_self != this)
            return;
        m_self = null;
    }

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

    private void Bind(Toggle toggle, Action showTab) =>
        toggle.Changed += _ =>
        {
            if (toggle.Value && IsActiveAndEnabled)
                showTab();
        };

    private void UpdateAllItemList()
    {
        Store.GetPbItemList().Sort((a, b) => b.itemId.CompareTo(a.itemId));
        m_tabs = Store.GetListedStacks().ToLookup(TabOf);
        PresentList = [.. m_tabs[PresentPanelType]];
    }

    private void ShowTab(BackPackType tab)
    {
        (PresentPanelType, PresentList) = (tab, [.. m_tabs[tab]]);
        // An empty tab empties the panel too: its buttons must not sell or use what is in another tab.
        Select(PresentList.FirstOrDefault());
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
        var stack = PresentList.ElementAtOrDefault(cellIndex);
        var slot = JxUIBackpackSlot.Create(stack, cellIndex, row);
        slot.Object.LocalPosition = position;
        slot.Require<HitBox>().Enabled = stack != null;
        slot.SetSelectSprite(stack?.itemId == PresentSlotCSId);
        return slot.Object;
    }

    /// <summary>Leaves an empty tab for the first one that holds anything; false if none does.</summary>
    private bool GoToFilledTab()
    {
        if (PresentList.Count == 0 && Array.Find(FallbackTabs, tab => m_tabs[tab].Any()) is var tab && tab != default)
            ToggleOf(tab).Value = true;
        return PresentList.Count > 0;
    }

    private Toggle ToggleOf(BackPackType tab) =>
        tab switch
        {
            BackPackType.petBallType => m_equipmentToggle,
            BackPackType.AdalineType => m_allItemToggle,
            BackPackType.ConsumableType => m_planToggle,
            BackPackType.MaterialsType => m_materialToggle,
            BackPackType.TreasureType => m_TreasureToggle,
            _ => m_otherToggle,
        };

    private void Select(ItemMsg? stack)
    {
        m_dataSlot.m_itemData = stack == null ? null : JxUIItemBaseItem.Of(stack);
        ShowItemAttr(m_dataSlot);
    }

    private void Refresh()
    {
        UpdateAllItemList();
        int selected = PresentSlotCSId;
        Select(Store.GetPbItemInfo(selected) ?? PresentList.FirstOrDefault());
        m_endlessView?.Refresh(CellCount, -1, false);
        // A tab that was empty before stays in view. One that has just lost its last item does not.
        if (selected > 0 && !GoToFilledTab())
            CloseWindow();
    }
}
