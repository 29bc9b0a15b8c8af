namespace Fernreach.Client.Items.Equipment;

/// <summary>The tabs of the workshop.</summary>
public enum BelongItemType
{
    E_RESOLVE_TYPE = 1,
    E_INTENSIFY_TYPE,
    E_COMPOUNT_TYPE,
    E_MAX,
}

/// <summary>One tab of the workshop, with the list that it shows. Only the list of its own kind is ever filled.</summary>
public class JxBelongSeleBtn : Component, IClickHandler
{
    public BelongItemType Type;

    [Bound]
    public SceneObject SelectObj = null!;

    private static JxBelongSeleBtn? _current;

    public static JxBelongSeleBtn? CurSelectItem => _current.OrNull();

    public List<ItemMsg> ResolveList { get; private set; } = [];
    public List<IntersifyData> IntensifyList { get; private set; } = [];
    public List<JxLocalEquipmentDecompose> CompountList { get; private set; } = [];
    public int Count => ResolveList.Count + IntensifyList.Count + CompountList.Count;

    public void ResolveInit(List<ItemMsg> list) => (ResolveList, IntensifyList, CompountList) = (list, [], []);

    public void IntensifyInit(List<IntersifyData> list) => (ResolveList, IntensifyList, CompountList) = ([], list, []);

    public void CompountInit(List<JxLocalEquipmentDecompose> list) =>
        (ResolveList, IntensifyList, CompountList) = ([], [], list);

    /// <summary>Replaces the stack of that item, or removes it.</summary>
    [Unused]
    public void UpdataResolveData(ItemMsg mg, bool isDelete)
    {
        int index = ResolveList.FindIndex(stack => stack.itemId == mg.itemId);
        if (index >= 0 && isDelete)
            ResolveList.RemoveAt(index);
        else if (index >= 0)
            ResolveList[index] = mg;
    }

    /// <returns>The entry of that creature, which now holds the item; null if it has none.</returns>
    [Unused]
    public IntersifyData? UpdateIntensifyData(long id, Protocol.Creatures.Equipment equipDate)
    {
        var entry = IntensifyList.Find(worn => worn.BelongPet.id == id);
        entry?.CurEquipment = equipDate;
        return entry;
    }

    public void ReadList()
    {
        if (Type == BelongItemType.E_RESOLVE_TYPE)
            ResolveInit([.. JxItemDataMgr.SharedInstance.GetItemByType(ItemType.E_BATTLE_EQUIPMENT)]);
        else if (Type == BelongItemType.E_INTENSIFY_TYPE)
            IntensifyInit(JxCharacterDataMgr.SharedInstance.GetAllEquipment());
    }

    /// <summary>Reads the list anew and has the tab shown.</summary>
    public void UpdateByChangePage()
    {
        ReadList();
        Messenger.Broadcast(JxMacro.E_BELONGING_SELECT, Type);
    }

    public void CurItemClick()
    {
        if (CurSelectItem == this)
            return;
        CurSelectItem?.SelectObj.SetActive(false);
        (_current = this).SelectObj.SetActive(true);
        UpdateByChangePage();
    }

    public void OnClick() => CurItemClick();
}
