namespace Fernreach.Client.Items.Store;

/// <summary>The item tables, the player's stacks and the server's chests. It only merges what the server sends.</summary>
public partial class JxItemDataMgr
{
    private static readonly HashSet<ItemId> WalletIds =
    [
        ItemId.E_GOLD,
        ItemId.E_CRYSTAL,
        ItemId.E_PLAYER_EXP,
        ItemId.E_CHARACTER_EXP,
        ItemId.E_PVP_BOOK,
        ItemId.E_FRINDSHIP,
        ItemId.E_GUILD_CERT,
        ItemId.E_STAR_CLASTIC,
        ItemId.E_CITY_ORE,
        ItemId.E_ACTION_POWER,
        ItemId.E_PVP_TICKET,
        ItemId.E_BATTLE_BUGLE,
        ItemId.E_LOST_KEY,
        ItemId.E_ACHIVEMENT,
    ];

    private static JxItemDataMgr? m_self;

    private readonly List<ItemMsg> m_pbItemList = [];
    private readonly List<Chest2> m_dynamicChestList = [];

    public static JxItemDataMgr SharedInstance => m_self ??= new JxItemDataMgr();

    /// <summary>The item table as last loaded.</summary>
    public JxLocalItemList Table { get; set; } = new();

    public static bool IsBackpackItem(int id) => !WalletIds.Contains((ItemId)id);

    public void LoadLocalItemsData() => LoadLocalItemInfo();

    public void LoadLocalItemInfo() => Table = JxFileUtils.ReadPbFile(TableFiles.Items);

    /// <summary>Swaps in the alternative texts, if the platform asks for them.</summary>
    public void ChangeNameToFake()
    {
        if (!JxPlatformDataMgr.SharedInstance.IsFakeModel())
            return;
        foreach (var item in Table.m_itemList)
        {
            (item.m_name, item.m_desc) = (item.m_nameFake, item.m_descFake);
            item.m_equipEffectInfo?.m_describe = item.m_equipEffectInfo.m_describeFake;
        }
    }

    /// <summary>Forgets the account's stacks and chests.</summary>
    public void ClearPbItemList()
    {
        m_pbItemList.Clear();
        m_dynamicChestList.Clear();
    }

    /// <summary>Adds signed changes to the stacks and announces them.</summary>
    public void UpdatePbItemList(IEnumerable<ItemMsg> itemList)
    {
        List<ItemMsg> changed = [];
        var walletChanged = false;
        foreach (var entry in itemList)
        {
            if (!IsBackpackItem(entry.itemId))
                walletChanged = true;
            // Runes and creatures have stores of their own.
            else if (GetLocalItemInfo(entry.itemId)?.Kind is not (ItemType.E_RUNE or ItemType.E_CARD))
                changed.Add(UpdatePbItem(entry) ?? Keep(entry));
        }
        if (!walletChanged && changed.Count == 0)
            return;
        Messenger.Broadcast(JxMacro.CST_BACKPACK_ITEMS_UPDATE);
        Messenger.Broadcast(JxMacro.CST_ITEM_UPDATE, changed);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        Messenger.Broadcast(JxMacro.CST_BACKPACK_CHEST_UPDATE_ITEM);
    }

    /// <returns>The held stack, even if this used it up; null if the item is not held.</returns>
    public ItemMsg? UpdatePbItem(ItemMsg item)
    {
        var held = GetPbItemInfo(item.itemId);
        if (held != null && (held.itemCount += item.itemCount) < 1)
            RemovePbItem(held);
        return held;
    }

    [Unused]
    public bool CheckIfContainPbItem(ItemMsg item) => CheckIfContainPbItem(item.itemId);

    public bool CheckIfContainPbItem(int id) => GetPbItemInfo(id) != null;

    [Unused]
    public void RemovePbItem(int itemId) => RemovePbItem(GetPbItemInfo(itemId));

    public void RemovePbItem(ItemMsg? item) => m_pbItemList.RemoveAll(held => held == item);

    public List<ItemMsg> GetPbItemList() => m_pbItemList;

    [Unused]
    public List<ItemMsg> GetBackpackList() => m_pbItemList;

    public ItemMsg? GetPbItemInfo(int itemId) => m_pbItemList.Find(held => held.itemId == itemId);

    /// <summary>The held stack of an item, or a new one of none.</summary>
    public ItemMsg StackOrEmpty(int itemId) => GetPbItemInfo(itemId) ?? new() { itemId = itemId };

    public int GetBackpackItemAmount(int id) => GetPbItemInfo(id)?.itemCount ?? 0;

    public bool IsBackpackItemExist(int id) => GetBackpackItemAmount(id) > 0;

    public bool IsBackPackHaveItem() =>
        m_pbItemList.Exists(held => GetLocalItemInfo(held.itemId) is { Kind: not ItemType.E_CURRENCY });

    /// <summary>The stacks that the backpack shows and counts against its capacity.</summary>
    public List<ItemMsg> GetListedStacks() =>
        m_pbItemList.FindAll(held =>
            held.itemCount > 0 && GetLocalItemInfo(held.itemId) is { Kind: not ItemType.E_CURRENCY }
        );

    /// <summary>The stacks that may be auctioned and whose name contains the keyword.</summary>
    public List<ItemMsg> GetSelItemMsg(string keyword) =>
        m_pbItemList.FindAll(held =>
            held.itemCount != 0
            && GetLocalItemInfo(held.itemId) is { m_isBinding: false, Kind: not ItemType.E_DYNAMIC_CHEST } item
            && item.m_name.Contains(keyword, StringComparison.OrdinalIgnoreCase)
        );

    /// <summary>A chest that is already known keeps its price and the way it is opened.</summary>
    public void UpdateDynamicChestList(ChestListSC msg)
    {
        foreach (var chest in msg.chest)
        {
            if (GetDynamicChestInfo(chest.id) is not { } known)
            {
                m_dynamicChestList.Add(chest);
                continue;
            }
            (known.chestQuality, known.description) = (chest.chestQuality, chest.description);
            (known.icon, known.name) = (chest.icon, chest.name);
            known.dropItem.Clear();
            known.dropItem.AddRange(chest.dropItem);
        }
    }

    [Unused]
    public bool CheckIfContainDynamicChest(Chest2 chest) => GetDynamicChestInfo(chest.id) != null;

    public Chest2? GetDynamicChestInfo(int chestId) => m_dynamicChestList.Find(chest => chest.id == chestId);

    /// <summary>An item's table row, or else a row made up from the server's chest of that id.</summary>
    public JxLocalItemInfo? GetLocalItemInfo(int id)
    {
        if (TableRow(id) is { } row)
            return row;
        if (GetDynamicChestInfo(id) is { } chest)
            return new()
            {
                m_id = id,
                m_type = (int)ItemType.E_DYNAMIC_CHEST,
                m_name = chest.name ?? "",
                m_desc = chest.description ?? "",
                m_qulity = chest.chestQuality,
                m_iconName = chest.icon,
                m_sellPrice = chest.chestPrice,
            };
        Log.Error($"There is no item {id}.");
        return null;
    }

    private JxLocalItemInfo? TableRow(int id) => Table.m_itemList.Find(row => row.m_id == id);

    private ItemMsg Keep(ItemMsg stack)
    {
        m_pbItemList.Add(stack);
        return stack;
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearPbItemList();
}
