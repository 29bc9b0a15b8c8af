namespace Fernreach.Client.Items.Equipment;

/// <summary>A held item with its grade: a cell of the workshop's list, or an icon on one of its panels.</summary>
public class JxBelongItem : JxUIItemBaseSlot
{
    [Bound]
    public Label LbAdd = null!;

    [Bound]
    public SceneObject SpWearFlag = null!;

    /// <summary>Only a cell of the list can be selected.</summary>
    private bool isSingleItem;
    private BelongItemType m_curItemType;

    /// <summary>A grade as it follows a name; nothing for a plain item.</summary>
    public static string GradeText(JxLocalItemEquipEffect? effect) =>
        effect is { m_strengtheningGrade: > 0 } ? $"+{effect.m_strengtheningGrade}" : "";

    public int GetItemIndex() => m_slotIndex;

    public void Init(BelongItemType type, int index, ItemMsg stack)
    {
        (isSingleItem, m_curItemType, m_slotIndex, Object.Name) = (true, type, index, SlotName(stack.itemId));
        ShowShopItemNum(stack, type == BelongItemType.E_RESOLVE_TYPE);
        JxRegnRun.ShowGrade(LbAdd, stack.itemId);
        SpWearFlag.SetActive(type == BelongItemType.E_INTENSIFY_TYPE);
    }

    public void CreateForIntensify(int id)
    {
        ShowShopItemNum(new() { itemId = id }, false);
        JxRegnRun.ShowGrade(LbAdd, id);
    }

    protected override void ClickHandler()
    {
        if (isSingleItem)
            Messenger.Broadcast(JxMacro.E_BELONGING_ITEM_SELECT, m_curItemType, this);
    }
}
