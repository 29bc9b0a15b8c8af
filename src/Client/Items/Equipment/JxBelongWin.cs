namespace Fernreach.Client.Items.Equipment;

/// <summary>The workshop, which breaks held items down, raises their grade and puts them together.</summary>
[ResearchTab(40, "WORKSHOP_TITLE", "JxBelongWin")]
public class JxBelongWin : JxUIResearchBase
{
    private const int Columns = 4;
    private const int Rows = 5;
    private const int CellWidth = 108;
    private const int CellHeight = 100;
    private const int NoSelection = -1;

    /// <summary>Lets the stores take in the updates that follow a reply.</summary>
    private const float SettleDelay = 0.1f;
    private const float EffectSeconds = 0.5f;

    [Bound]
    public JxResolvePanel ResolvePanel = null!;

    [Bound]
    public JxIntensifyPanel IntensifyPanel = null!;

    [Bound]
    public JxCompoundPanel CompoundPanel = null!;

    [Bound]
    public SceneObject NullTip1 = null!;

    [Bound]
    public SceneObject NullTip2 = null!;

    [Bound]
    public SceneObject CompoundSuccessEff = null!;

    [Bound]
    public SceneObject EquipStrengEff = null!;

    [Bound]
    public JxBelongItem ItemModel = null!;

    [Bound]
    public SceneObject m_listArea = null!;
    public List<JxBelongSeleBtn> m_tabs = [];

    private BelongItemType _tab = BelongItemType.E_RESOLVE_TYPE;
    private List<Entry> _entries = [];
    private int SelectIndex = NoSelection;
    private CellGrid m_endlessView = null!;

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    protected override void OnCreate() =>
        m_endlessView = new(m_listArea, Columns, Rows, CellWidth, CellHeight, CreateCell);

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add<BelongItemType>(JxMacro.E_BELONGING_SELECT, SelectBelongAction)
            .Add<BelongItemType, JxBelongItem>(JxMacro.E_BELONGING_ITEM_SELECT, (_, cell) =>
                ShowCurSelectItem(cell.GetItemIndex())
            )
            .Add<JxLocalItemInfo>(JxMacro.CST_BACKPACK_CHEST_ITEM_SHOW, JxChestPanel.ShowChestsOf);
        // Items may have come, gone or changed hands while the page was hidden.
        CallLater(() => SelectBelongAction(_tab), 0);
    }

    private IEnumerable<Entry> ListEntries() =>
        _tab switch
        {
            BelongItemType.E_RESOLVE_TYPE => Store
                .GetItemByType(ItemType.E_BATTLE_EQUIPMENT)
                .Select(stack => new Entry(stack, () => ResolvePanel.Init(stack))),
            BelongItemType.E_INTENSIFY_TYPE => JxCharacterDataMgr
                .SharedInstance.GetAllEquipment()
                .Select(worn => new Entry(new() { itemId = worn.CurEquipment.itemId }, () =>
                    IntensifyPanel.Init(worn)
                )),
            _ => Store
                .GetEquipmentDecomposeList()
                .Select(recipe => new Entry(new() { itemId = recipe.m_synthesisId }, () => CompoundPanel.Init(recipe))),
        };

    private void SelectBelongAction(BelongItemType type)
    {
        _tab = type;
        m_tabs.ForEach(tab => tab.SelectObj.SetActive(tab.Type == type));
        ResolvePanel.SetActive(type == BelongItemType.E_RESOLVE_TYPE);
        IntensifyPanel.SetActive(type == BelongItemType.E_INTENSIFY_TYPE);
        CompoundPanel.SetActive(type == BelongItemType.E_COMPOUNT_TYPE);
        _entries = [.. ListEntries()];
        m_endlessView.Show(_entries.Count);
        ShowCurSelectItem(0);
    }

    /// <summary>Reads the list anew where it stands. An entry that has gone takes the selection with it.</summary>
    private void Reload()
    {
        var oldCount = _entries.Count;
        _entries = [.. ListEntries()];
        if (_entries.Count == oldCount)
            m_endlessView.Redraw(oldCount);
        else
            m_endlessView.Show(_entries.Count, m_endlessView.TopLine * Columns);
        ShowCurSelectItem(_entries.Count == oldCount ? SelectIndex : NoSelection);
    }

    private void ShowCurSelectItem(int index)
    {
        SelectIndex = index;
        foreach (var cell in m_listArea.GetAllInChildren<JxBelongItem>(includeInactive: true))
            cell.F_SetSelectState(cell.GetItemIndex() == index);
        NullTip1.SetActive(_entries.Count == 0 && _tab == BelongItemType.E_INTENSIFY_TYPE);
        NullTip2.SetActive(_entries.Count == 0 && _tab == BelongItemType.E_RESOLVE_TYPE);
        ResolvePanel.SetNullTip();
        IntensifyPanel.SetNullTip();
        _entries.ElementAtOrDefault(index)?.ShowOnPanel();
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var cell = ItemModel.ShowCopy(row);
        cell.Init(_tab, index, _entries[index].Stack);
        cell.F_SetSelectState(index == SelectIndex);
        return cell.Object;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_BELONGING_COMPOUND_251120 when msg.Accept():
                Flash(CompoundSuccessEff);
                break;
            case ProtocolId.E_BELONGING_STRENGTHEN_251121 when msg.Accept():
                Flash(EquipStrengEff);
                JxPopupWindow.ShowText("BE_INTENSIFY_SUCCESS");
                CallLater(Reload, SettleDelay);
                break;
            case ProtocolId.E_BELONGING_RESOLVE_251119 when msg.Accept():
                CallLater(Reload, SettleDelay);
                break;
        }
    }

    private void Flash(SceneObject effect)
    {
        effect.SetActive(true);
        CallLater(() => effect.SetActive(false), EffectSeconds);
    }

    /// <summary>A cell of the list, and how the tab's panel is filled from it.</summary>
    private sealed record Entry(ItemMsg Stack, Action ShowOnPanel);
}
