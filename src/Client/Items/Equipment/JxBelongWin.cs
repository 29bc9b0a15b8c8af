/*
 * Runs the workshop's three tabs over one shared grid of cells. A tab's click reads its list and
 * broadcasts E_BELONGING_SELECT; SelectBelongAction then shows the matching panel and the grid,
 * and CreateCell draws the entries. Selecting a cell broadcasts E_BELONGING_ITEM_SELECT, which
 * brings its entry to the panel through ShowCurSelectItem. When the stores change, Refresh reads
 * the list again and looks for the chosen entry by its id. The current tab and the selected index
 * are static state in JxBelongSeleBtn and JxBelongItem.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>The workshop, which breaks held items down, raises their grade and puts them together.</summary>
[ResearchTab(40, "WORKSHOP_TITLE", "JxBelongWin")]
public class JxBelongWin : JxUIResearchBase
{
    private const int Columns = 4;
    private const int Rows = 5;
    private const int CellWidth = 108;
    private const int CellHeight = 100;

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

    [Bound]
    public JxBelongSeleBtn ResolveBtn = null!;

    [Bound]
    public JxBelongSeleBtn IntensifyBtn = null!;

    [Bound]
    public JxBelongSeleBtn CompoundBtn = null!;

    private CellGrid m_endlessView = null!;

    /// <summary>The first cell of a tab selects itself when it is drawn.</summary>
    private bool m_isStartSelect = true;

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;
    /// <summary>
    /// Until a tab has been clicked there is no current one, and ResolveBtn stands in.
    /// </summary>
    private JxBelongSeleBtn Tab => JxBelongSeleBtn.CurSelectItem ?? ResolveBtn;

    protected override void OnCreate()
    {
        m_endlessView = new(m_listArea, Columns, Rows, CellWidth, CellHeight, CreateCell);
        // Filled once here, because ReadList leaves the compound tab's list as it is.
        CompoundBtn.CompountInit(Store.GetEquipmentDecomposeList());
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add<BelongItemType>(JxMacro.E_BELONGING_SELECT, SelectBelongAction)
            .Add<BelongItemType, JxBelongItem>(JxMacro.E_BELONGING_ITEM_SELECT, ShowCurSelectItem)
            .Add<JxLocalItemInfo>(JxMacro.CST_BACKPACK_CHEST_ITEM_SHOW, JxChestPanel.ShowChestsOf);
        CallLater(ShowTab, 0);
        this.DrawFromStores(Refresh);
    }

    /// <summary>Whoever comes back from another page or window finds what they had chosen.</summary>
    private void ShowTab()
    {
        // With no current tab, Tab already answers ResolveBtn, but only this click makes it
        // current and has it drawn; if it is current, the click returns at once.
        if (Tab != IntensifyBtn && Tab != CompoundBtn)
            ResolveBtn.CurItemClick();
    }

    private void SelectBelongAction(BelongItemType type)
    {
        ResolvePanel.SetActive(type == BelongItemType.E_RESOLVE_TYPE);
        IntensifyPanel.SetActive(type == BelongItemType.E_INTENSIFY_TYPE);
        CompoundPanel.SetActive(type == BelongItemType.E_COMPOUNT_TYPE);
        // The old selection goes and the flag is raised before the grid is shown, since cells read
        // both as they are made; otherwise a cell could mark itself by the last tab's index.
        ClearSelection();
        m_isStartSelect = true;
        m_endlessView.Show(Tab.Count);
    }

    private void ClearSelection()
    {
        JxBelongItem.SetNullSelect();
        NullTip1.SetActive(Tab == IntensifyBtn && Tab.Count == 0);
        NullTip2.SetActive(Tab == ResolveBtn && Tab.Count == 0);
        ResolvePanel.SetNullTip();
        IntensifyPanel.SetNullTip();
    }

    /// <summary>
    /// The entry asked for is there because a cell takes its type and its data from the same tab,
    /// whose other two lists are empty.
    /// </summary>
    private void ShowCurSelectItem(BelongItemType type, JxBelongItem cell)
    {
        if (type == BelongItemType.E_RESOLVE_TYPE)
            ResolvePanel.Init(cell.GetCurMsgData()!);
        else if (type == BelongItemType.E_INTENSIFY_TYPE)
            IntensifyPanel.Init(cell.GetCurIntersifyData()!);
        else
            CompoundPanel.Init(cell.GetEquipmentData()!);
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var cell = ItemModel.ShowCopy(row);
        cell.Init(Tab.Type, index);
        if (index == 0 && m_isStartSelect)
        {
            // Lowered so that cell 0, made again when it scrolls back into view, does not take the
            // selection from another.
            m_isStartSelect = false;
            cell.Select();
        }
        return cell.Object;
    }

    /// <summary>What is chosen stays chosen, until it is used up or held by nobody.</summary>
    private void Refresh()
    {
        if (JxBelongSeleBtn.CurSelectItem is not { } tab)
            return;
        tab.ReadList();
        if (m_isStartSelect)
        {
            // The list was empty.
            if (tab.Count > 0)
                SelectBelongAction(tab.Type);
            return;
        }
        if (tab == ResolveBtn && ResolvePanel.GetData() is { } stack)
            Choose(tab.ResolveList, entry => entry.itemId == stack.itemId, ResolvePanel.Init);
        else if (tab == IntensifyBtn && IntensifyPanel.GetData() is { } worn)
            Choose(tab.IntensifyList, entry => entry.BelongPet.id == worn.BelongPet.id, IntensifyPanel.Init);
        else if (tab == CompoundBtn)
            CompoundPanel.Refresh();
        m_endlessView.Redraw(tab.Count);

        void Choose<T>(List<T> list, Predicate<T> isChosen, Action<T> show)
        {
            // ReadList has replaced the list, so the chosen entry may stand elsewhere: if an
            // earlier stack was used up, index 3 becomes 2, and the redraw marks cell 2.
            int index = list.FindIndex(isChosen);
            if (index < 0)
            {
                ClearSelection();
                // An empty list raises the flag, so that its next first entry selects itself;
                // while others remain, nothing is selected until the player picks.
                m_isStartSelect = list.Count == 0;
                return;
            }
            JxBelongItem.ChooseAt(index);
            show(list[index]);
        }
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Accept is asked only for a reply of the matching type, and the effect follows only when
        // it says yes.
        switch (msg.msgType)
        {
            case ProtocolId.E_BELONGING_COMPOUND_251120 when msg.Accept():
                Flash(CompoundSuccessEff);
                JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_EQUIPMENT_FORGING);
                break;
            case ProtocolId.E_BELONGING_STRENGTHEN_251121 when msg.Accept():
                Flash(EquipStrengEff);
                JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_STRENGTHEN);
                JxPopupWindow.ShowText("BE_INTENSIFY_SUCCESS");
                break;
            case ProtocolId.E_BELONGING_RESOLVE_251119 when msg.Accept():
                ResolvePanel.m_count.Set(1);
                break;
        }
    }

    private void Flash(SceneObject effect)
    {
        effect.SetActive(true);
        CallLater(() => effect.SetActive(false), EffectSeconds);
    }
}
