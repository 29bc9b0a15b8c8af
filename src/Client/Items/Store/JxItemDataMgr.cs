namespace Fernreach.Client.Items.Store;

/// <summary>The item tables and the player's items.</summary>
public partial class JxItemDataMgr
{
    private static JxItemDataMgr? m_self;

    public static JxItemDataMgr SharedInstance => m_self ??= new JxItemDataMgr();

    public JxLocalItemDrop? GetDropInfo(int dropId) => Pending.Feature<JxLocalItemDrop?>(null);

    public ItemMsg? GetPbItemInfo(int itemId) => Pending.Feature<ItemMsg?>(null);

    public JxLocalItemInfo? GetLocalItemInfo(int id) => Pending.Feature<JxLocalItemInfo?>(null);

    public JxLocalItemInfo? GetCardLocalItemInfo(int cardId) => Pending.Feature<JxLocalItemInfo?>(null);

    public JxLocalEquipmentForging? GetEquipmentForgingInfo(int propertyId) =>
        Pending.Feature<JxLocalEquipmentForging?>(null);

    public static List<JxLocalItemInfo> GetLocalItemByType(int type) => Pending.Feature<List<JxLocalItemInfo>>([]);

    public static bool CheckIfCanBeForged(int id) => Pending.Feature(false);

    public void LoadLocalItemsData() => Pending.Feature();

    public void ChangeNameToFake() => Pending.Feature();

    public void ClearPbItemList() => Pending.Feature();

    public void UpdatePbItemList(List<ItemMsg> itemList) => Pending.Feature();

    public void UpdateDynamicChestList(ChestListSC chests) => Pending.Feature();

    public string GetItemNameByQuality(int itemId) => Pending.Feature("");
}
