/*
 * Lists the formulas of the local tables and shows which ones the player knows and can pay for.
 * OnCreate builds the full list once, with each formula locked. Each time the page is enabled it
 * asks the server for the known formulas, and the reply leads to Draw, which works out the states,
 * applies the current predicate and redraws the grid. Search and filter replace that predicate and
 * go through Draw as well.
 */
namespace Fernreach.Client.Items.Forging;

/// <summary>The page of formulas: those still to be found, those that are known and those that can be made now.</summary>
[ResearchTab(50, "FORMULAS_TITLE", "JxMaterialCompound")]
public class JxMaterialCompound : JxUIResearchBase
{
    private const int Columns = 8;
    private const int Rows = 4;
    private const int CellSize = 125;
    private const int AnyAbility = 0;

    /// <summary>For what raises no stat.</summary>
    private const int OtherAbility = (int)EquipmentIncAbilityType.E_MAX;
    private const int AnyElement = (int)JxRBElementType.E_ALL;

    [Bound]
    public TextInput ResearchInputLabel = null!;

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public SceneObject m_nullTips = null!;

    /// <summary>The formulas that are known, by the item that they make.</summary>
    private List<int> m_PBcompoundItemInfo = [];
    /// <summary>
    /// Draw rewrites the states of these objects in place, and the filtered list below holds the
    /// same objects.
    /// </summary>
    private List<CompoundItemInfo> m_AllEquipItemInfo = [];

    /// <summary>The search or the filter, and what it leaves.</summary>
    private Predicate<CompoundItemInfo> _isListed = _ => true;
    /// <summary>
    /// CreateCell looks cells up here by index, so this list must be replaced before the grid is
    /// redrawn.
    /// </summary>
    private List<CompoundItemInfo> m_CurrentEquipItemInfo = [];
    private CellGrid? _cells;

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    /// <summary>Whether an item's formula can be paid now.</summary>
    /// <param name="showTips">Tells the player of the first shortage.</param>
    public static bool CanCompound(int ItemId, bool showTips)
    {
        if (Store.GetOneItemCompositionInfo(ItemId) is not { } formula)
            return false;
        // A material id of 0 or less is an empty place in the recipe and counts as met. The cost
        // item is checked once the materials suffice, so when both are short the tip is about the
        // materials.
        if (
            formula.materials.TrueForAll(need =>
                need.m_materialId <= 0 || Store.GetBackpackItemAmount(need.m_materialId) >= need.m_materialNum
            )
        )
            return JxLearningMachinePanel.CostItemIsEnough(formula.costItemId, formula.costNum, showTips);
        if (showTips)
            JxPopupWindow.ShowText("MATERIAL_NUM_INSUFFICIENT");
        return false;
    }

    /// <summary>Formulas may have been found while the page was hidden, so it asks each time.</summary>
    protected override void OnEnable()
    {
        // The handler is added before the request goes out, so that the reply finds it.
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add<JxLocalItemInfo>(JxMacro.CST_BACKPACK_CHEST_ITEM_SHOW, JxChestPanel.ShowChestsOf);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MATERIALCOMPOUND_GETDATA_260000);
    }

    /// <summary>
    /// OfType drops formulas whose item has no local row. The sort is stable, so items of equal
    /// quality keep their table order.
    /// </summary>
    protected override void OnCreate() =>
        m_AllEquipItemInfo = [
            .. Store
                .GetLocalCompositonList()
                .Select(formula => Store.GetLocalItemInfo(formula.itemId))
                .OfType<JxLocalItemInfo>()
                .OrderBy(item => item.m_qulity)
                .Select(Describe),
        ];

    /// <summary>
    /// An item with no abilities, or an empty list of them, gets OtherAbility, so that the filter
    /// can still find it. An empty element list stays empty and matches AnyElement alone.
    /// </summary>
    private static CompoundItemInfo Describe(JxLocalItemInfo item) =>
        new()
        {
            itemId = item.m_id,
            localItemInfo = item,
            elementType = item.m_equipEffectInfo?.m_elementType ?? [],
            abilityType = item.m_equipEffectInfo?.m_abilityIncTypes is [_, ..] raised ? raised : [OtherAbility],
            m_CompoundState = CompoundItemInfo.CompoundState.Lock,
        };

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MATERIALCOMPOUND_GETDATA_260000 when msg.Accept(out FormulaListInfoSC known):
                m_PBcompoundItemInfo = known.infos.ConvertAll(formula => formula.id);
                this.DrawFromStores(Draw);
                break;
            case ProtocolId.E_MATERIALCOMPOUND_260001 when msg.Accept(out FormulaComposeSC made):
                WindowPopupBase.F_Create<JxGainItemWindow>(new WP_jxGainItemWindowData { ItemId = made.id });
                break;
            // Nothing is read from this message itself; the whole list is asked for again, and
            // that reply redraws the page.
            case ProtocolId.E_MATERIALCOMPOUND_DEBLOCKING_260002:
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MATERIALCOMPOUND_GETDATA_260000);
                break;
        }
    }

    private void Draw()
    {
        // Being unknown comes before being payable: a formula whose materials are all held stays
        // Lock until the server lists it. Tips are off, because this runs for the whole list.
        foreach (var formula in m_AllEquipItemInfo)
            formula.m_CompoundState =
                !m_PBcompoundItemInfo.Contains(formula.itemId) ? CompoundItemInfo.CompoundState.Lock
                : CanCompound(formula.itemId, false) ? CompoundItemInfo.CompoundState.CanComponund
                : CompoundItemInfo.CompoundState.UnLock;
        m_CurrentEquipItemInfo = m_AllEquipItemInfo.FindAll(_isListed);
        m_nullTips.SetActive(m_CurrentEquipItemInfo.Count == 0);
        _cells ??= new(m_listArea, Columns, Rows, CellSize, CellSize, CreateCell);
        _cells.Redraw(m_CurrentEquipItemInfo.Count);
    }

    private void MaterialItemCycleList(Predicate<CompoundItemInfo> isListed)
    {
        // Stored before Draw, which applies it, and kept for redraws after later replies. Search
        // and filter don't combine: filtering after a search drops the search.
        _isListed = isListed;
        Draw();
        _cells?.Show(m_CurrentEquipItemInfo.Count);
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var cell = JxOneMaterialItem.Create(row, Vector3.Zero, Vector3.One);
        cell.SetDate(m_CurrentEquipItemInfo[index]);
        cell.Object.Name = JxUIItemBaseSlot.SlotName(m_CurrentEquipItemInfo[index].itemId);
        return cell.Object;
    }

    /// <summary>
    /// The match is case-sensitive, and the input is read whenever the predicate runs, redraws
    /// included.
    /// </summary>
    private void Search() =>
        MaterialItemCycleList(formula =>
            formula.localItemInfo.m_name.Contains(ResearchInputLabel.Text, StringComparison.Ordinal)
        );

    private void OnClickFilter() =>
        WindowPopupBase.F_Create<JxMaterialsSearchPanel>(new WP_CompoundMaterialData { callback = Filter });

    /// <summary>
    /// Both tests must pass. Ability 3 with AnyElement lists what raises ability 3, whatever its
    /// element.
    /// </summary>
    private void Filter(int ability, int element) =>
        MaterialItemCycleList(formula =>
            (ability == AnyAbility || formula.abilityType.Contains(ability))
            && (element == AnyElement || formula.elementType.Contains(element))
        );

    private void OnClickRule() => JxCommonRulePanel.Show("NG_Materials_Compound_Rule");
}
