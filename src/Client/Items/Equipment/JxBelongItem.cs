namespace Fernreach.Client.Items.Equipment;

/// <summary>A held item with its grade: a cell of the workshop's list, or an icon on one of its panels.</summary>
public class JxBelongItem : JxUIItemBaseSlot
{
    private const int NoSelection = -1;

    [Bound]
    public Label LbAdd = null!;

    [Bound]
    public SceneObject SpWearFlag = null!;

    private static JxBelongItem? CurSelectItem;

    /// <summary>Kept apart from the cell, which is made anew whenever it scrolls into view.</summary>
    private static int SelectIndex = NoSelection;

    /// <summary>Only a cell of the list can be selected.</summary>
    private bool isSingleItem;
    private BelongItemType m_curItemType;
    private int m_curIndex;
    private ItemMsg? m_resolveData;
    private IntersifyData? m_intersifyData;
    private JxLocalEquipmentDecompose? m_equipmentData;

    /// <summary>A grade as it follows a name; nothing for a plain item.</summary>
    public static string GradeText(JxLocalItemEquipEffect? effect) =>
        effect is { m_strengtheningGrade: > 0 } ? $"+{effect.m_strengtheningGrade}" : "";

    public static void SetNullSelect() => (CurSelectItem, SelectIndex) = (null, NoSelection);

    /// <summary>The entry that is selected stands elsewhere in the list that is drawn next.</summary>
    public static void ChooseAt(int index) => SelectIndex = index;

    [Unused]
    public int GetItemIndex() => m_curIndex;

    public ItemMsg? GetCurMsgData() => m_resolveData;

    public IntersifyData? GetCurIntersifyData() => m_intersifyData;

    public JxLocalEquipmentDecompose? GetEquipmentData() => m_equipmentData;

    /// <summary>Shows an entry of the current tab's list.</summary>
    public void Init(BelongItemType type, int index)
    {
        var tab = JxBelongSeleBtn.CurSelectItem!;
        (isSingleItem, m_curItemType, m_curIndex) = (true, type, index);
        m_resolveData = tab.ResolveList.ElementAtOrDefault(index);
        m_intersifyData = tab.IntensifyList.ElementAtOrDefault(index);
        m_equipmentData = tab.CompountList.ElementAtOrDefault(index);
        int itemId = m_resolveData?.itemId ?? m_intersifyData?.CurEquipment.itemId ?? m_equipmentData!.m_synthesisId;
        Object.Name = SlotName(itemId);
        ShowShopItemNum(m_resolveData ?? new() { itemId = itemId }, m_resolveData != null);
        JxRegnRun.ShowGrade(LbAdd, itemId);
        SpWearFlag.SetActive(m_intersifyData != null);
        if (index == SelectIndex)
            Mark();
    }

    public void CreateForIntensify(int id)
    {
        CreateForResolve(id);
        JxRegnRun.ShowGrade(LbAdd, id);
    }

    public void CreateForResolve(int id) => ShowShopItemNum(new() { itemId = id }, false);

    public void Select()
    {
        Mark();
        Messenger.Broadcast(JxMacro.E_BELONGING_ITEM_SELECT, m_curItemType, this);
    }

    protected override void ClickHandler()
    {
        if (isSingleItem && CurSelectItem != this)
            Select();
    }

    private void Mark()
    {
        CurSelectItem.OrNull()?.F_SetSelectState(false);
        (CurSelectItem, SelectIndex) = (this, m_curIndex);
        F_SetSelectState(true);
    }
}
