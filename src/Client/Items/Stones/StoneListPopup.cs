/*
 * Keeps a list, its selection and the description in step for the popups that derive from it. A
 * subclass passes its stones to SetBackPack, which sorts them, fills the grid and selects one; a
 * click on a cell takes the same path through OnClickStone. A selection ends in
 * UpdateItemInfoPanel, where the subclass fills the description. The selection is held as an item
 * id, so it outlasts a new list of messages.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>A list of trait stones beside the description of the selected one.</summary>
public abstract class StoneListPopup : ListeningPopup
{
    private const int Columns = 4;
    private const int Rows = 3;
    private const int CellWidth = 112;
    private const int CellHeight = 136;

    [Bound]
    public UIItemInfoControl m_InfoControl = null!;

    [Bound]
    public SceneObject m_EndLessParent = null!;

    [Bound]
    public JxUIItemBaseSlot m_cellModel = null!;

    private List<ItemMsg> m_AllItems = [];
    private CellGrid? m_endLess;

    /// <summary>The item id of the selected stone.</summary>
    private int m_ShowItem;

    protected static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    public override void F_Close()
    {
        base.F_Close();
        Messenger.Broadcast(JxMacro.NG_Character_Update);
    }

    /// <summary>Fills the description.</summary>
    protected abstract void UpdateItemInfoPanel(ItemMsg? stone);

    /// <summary>Lists stones by rising quality. The selection stays while its stone is listed, else goes to the first.</summary>
    protected void SetBackPack(IEnumerable<ItemMsg> stones)
    {
        // Items that the store does not know have a null quality and sort first; equal ones keep
        // their order.
        m_AllItems = [.. stones.OrderBy(stone => Store.GetLocalItemInfo(stone.itemId)?.m_qulity)];
        // FindIndex gives -1 for a stone that is no longer listed, which Max turns into 0, the
        // first stone. An empty list also gives 0, and ElementAtOrDefault then clears the
        // selection with null.
        var selected = Math.Max(m_AllItems.FindIndex(stone => stone.itemId == m_ShowItem), 0);
        // The grid is made once and CreateCell reads m_AllItems, so that field is replaced before
        // Show.
        m_endLess ??= new(m_EndLessParent, Columns, Rows, CellWidth, CellHeight, CreateCell);
        m_endLess.Show(m_AllItems.Count, selected);
        OnClickStone(m_AllItems.ElementAtOrDefault(selected));
    }

    protected void ShowSelected() => UpdateItemInfoPanel(m_AllItems.Find(stone => stone.itemId == m_ShowItem));

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var stone = m_AllItems[index];
        var cell = m_cellModel.ShowCopy(row, JxUIItemBaseSlot.SlotName(stone.itemId));
        cell.Create(stone);
        cell.Object.Child<Label>("ItemName").Text = StoneNames.Shorten(Store.GetItemName(stone.itemId) ?? "");
        // A cell sets its own mark, since one created after the click is missed by the loop in
        // OnClickStone.
        cell.F_SetSelectState(stone.itemId == m_ShowItem);
        cell.m_OnClickCallBack = _ => OnClickStone(stone);
        return cell.Object;
    }

    private void OnClickStone(ItemMsg? stone)
    {
        m_ShowItem = stone?.itemId ?? 0;
        // Hidden cells are included, or one could come back with an old mark.
        foreach (var cell in m_EndLessParent.GetAllInChildren<JxUIItemBaseSlot>(includeInactive: true))
            cell.F_SetSelectState(cell.GetItemSerId() == m_ShowItem);
        ShowSelected();
    }
}
