/*
 * Tells what kind an item is by the Kind of its row, and filters the table or the held stacks by
 * it. Overloads that take an id look the row up with GetLocalItemInfo and leave the decision to
 * the overload for a row. Many tests pass the row through Expected, which logs an error for a
 * missing one; the others treat it silently as no match. The list getters draw either on the
 * table, which covers items the player lacks, or on m_pbItemList, which has the player's stacks.
 */
namespace Fernreach.Client.Items.Store;

// Which kind an item is, and the lists by kind.
public partial class JxItemDataMgr
{
    [Unused]
    public bool IsCurrency(int id) => IsCurrency(GetLocalItemInfo(id));

    /// <summary>
    /// A missing row logs an error through Expected and then answers false, because the null kind
    /// matches no pattern.
    /// </summary>
    public bool IsCurrency(JxLocalItemInfo? item) => Expected(item)?.Kind is ItemType.E_CURRENCY;

    [Unused]
    public bool IsSpriteBall(int id) => IsSpriteBall(GetLocalItemInfo(id));

    public bool IsSpriteBall(JxLocalItemInfo? item) => Expected(item)?.Kind is ItemType.E_PETBALL;

    [Unused]
    public bool IsStudyBoxItem(int id) => IsStudyBoxItem(GetLocalItemInfo(id));

    /// <summary>
    /// Skips Expected, so a missing row is simply false and leaves no log entry.
    /// </summary>
    public bool IsStudyBoxItem(JxLocalItemInfo? item) => item?.Kind is ItemType.E_STUDY_MACHINE;

    [Unused]
    public bool IsBattleExpendItem(int id) => IsBattleExpendItem(GetLocalItemInfo(id));

    public bool IsBattleExpendItem(JxLocalItemInfo? item) => item?.Kind is ItemType.E_BATTLE_EXPEND;

    [Unused]
    public bool IsExpendItem(int id) => IsExpendItem(GetLocalItemInfo(id));

    /// <summary>
    /// Includes the battle kind and fruit, so an item that passes IsBattleExpendItem or IsFruitItem
    /// passes here as well.
    /// </summary>
    public bool IsExpendItem(JxLocalItemInfo? item) =>
        Expected(item)?.Kind
            is ItemType.E_BATTLE_EXPEND
                or ItemType.E_DEVELOP_EXPEND
                or ItemType.E_EXP_POTION
                or ItemType.E_FRUIT;

    [Unused]
    public bool IsMaterialType(int id) => IsMaterialType(GetLocalItemInfo(id));

    /// <summary>
    /// E_MATERIAL is not among these kinds; IsMaterial tests for that one, so no item passes both.
    /// </summary>
    public bool IsMaterialType(JxLocalItemInfo? item) =>
        Expected(item)?.Kind
            is ItemType.E_HORM
                or ItemType.E_JIANGROPE
                or ItemType.E_GUILDPROPS
                or ItemType.E_CHARACTERISTIC_STONE
                or ItemType.E_ORG_STONE
                or ItemType.E_CHARACTERISTIC_PIECE
                or ItemType.E_FLASHSTAMP
                or ItemType.E_POTENTIALBOOK
                or ItemType.E_KEY;

    public bool IsFruitItem(int id) => IsFruitItem(GetLocalItemInfo(id));

    public bool IsFruitItem(JxLocalItemInfo? item) => item?.Kind is ItemType.E_FRUIT;

    [Unused]
    public bool IsEquipment(int id) => IsEquipment(GetLocalItemInfo(id));

    [Unused]
    public bool IsEquipment(JxLocalItemInfo? item) => Expected(item)?.Kind is ItemType.E_EQUIPMENT;

    [Unused]
    public bool IsMaterial(int id) => IsMaterial(GetLocalItemInfo(id));

    [Unused]
    public bool IsMaterial(JxLocalItemInfo? item) => Expected(item)?.Kind is ItemType.E_MATERIAL;

    public bool IsHatchItem(int id) => IsHatchItem(GetLocalItemInfo(id));

    public bool IsHatchItem(JxLocalItemInfo? item) => item?.Kind is ItemType.E_HATCH_EQUIPMENT;

    [Unused]
    public bool IsPlan(int id) => IsPlan(GetLocalItemInfo(id));

    [Unused]
    public bool IsPlan(JxLocalItemInfo? item) => Expected(item)?.Kind is ItemType.E_PLAN;

    /// <summary>
    /// Pieces of such equipment share its kind but answer false, because the row test also requires
    /// m_isPiece to be false.
    /// </summary>
    public bool IsTakeType(int id) => IsTakeType(GetLocalItemInfo(id));

    /// <summary>A held item that a creature can wear.</summary>
    public bool IsTakeType(JxLocalItemInfo? item) =>
        Expected(item) is { Kind: ItemType.E_BATTLE_EQUIPMENT, m_isPiece: false };

    /// <summary>
    /// Covers both the ordinary and the dynamic chest kind.
    /// </summary>
    public bool IsTreasure(JxLocalItemInfo? item) =>
        Expected(item)?.Kind is ItemType.E_CHEST or ItemType.E_DYNAMIC_CHEST;

    /// <summary>How many the player has, in the bag or, of a creature, on the team and in the storage.</summary>
    public int CountOwned(JxLocalItemInfo item) =>
        item.Kind == ItemType.E_CARD
            ? JxCharacterDataMgr.SharedInstance.GetPbCharacterAmount(item.m_iconName)
            : GetBackpackItemAmount(item.m_id);

    public bool IsCard(int id) => Expected(id)?.Kind is ItemType.E_CARD;

    [Unused]
    public bool IsEffortValueItem(int id) => Expected(id)?.Kind is ItemType.E_EFFORT_VALUE;

    /// <summary>
    /// Searches only the table's own list, so an id that is not in it answers false without a log
    /// entry.
    /// </summary>
    [Unused]
    public bool IsTradeItem(int id) => Table.m_itemList.Exists(row => row.m_id == id && row.Kind == ItemType.E_TRADE);

    [Unused]
    public bool IsLightCrystal(int id) => GetLocalItemInfo(id)?.Kind is ItemType.E_LIGHT_CRYSTAL;

    [Unused]
    public bool IsOtherItem(int id) => IsOtherItem(GetLocalItemInfo(id));

    /// <summary>
    /// The null check comes first, so a missing row is false before the tests that would log an
    /// error are reached.
    /// </summary>
    [Unused]
    public bool IsOtherItem(JxLocalItemInfo? item) =>
        item != null && !(IsStudyBoxItem(item) || IsSpriteBall(item) || IsExpendItem(item) || IsMaterialType(item));

    [Unused]
    public bool IsOthers(int id) => IsOthers(GetLocalItemInfo(id));

    /// <summary>
    /// The closing pattern does two jobs: it shuts out the two piece kinds and turns a missing row
    /// into false.
    /// </summary>
    [Unused]
    public bool IsOthers(JxLocalItemInfo? item) =>
        !(IsEquipment(item) || IsPlan(item) || IsMaterial(item) || IsCurrency(item))
        && item is { Kind: not (ItemType.E_CHARACTER_PIECE or ItemType.E_PLAN_PIECE) };

    /// <summary>
    /// An id without a row fails all three tests and so answers true, unlike in IsOthers.
    /// </summary>
    [Unused]
    public bool IsExtractOther(int id) => !(IsPlan(id) || IsMaterial(id) || IsCurrency(id));

    /// <summary>A medicine that refills one move of the player's choice.</summary>
    public bool IsRecoverAssignSkillItem(int id) =>
        GetLocalItemInfo(id)?.m_medicineEffectInfo?.m_ppCoverType == (int)PPRecoverType.E_ONE_SKILL;

    [Unused]
    public bool IsForgingPlan(int type) => (ItemType)type is ItemType.E_PLAN;

    /// <summary>
    /// Expects the number of an ItemType, not an item id.
    /// </summary>
    public bool CheckIfCanUse(int type) =>
        CheckIfCARDUse(type)
        || (ItemType)type is ItemType.E_CHEST or ItemType.E_CONSUMABLE_ITEM or ItemType.E_DYNAMIC_CHEST;

    /// <summary>
    /// The two card kinds alone; CheckIfCanUse accepts these and adds the chests and consumables.
    /// </summary>
    public bool CheckIfCARDUse(int type) =>
        (ItemType)type is ItemType.E_EXPERIENCE_CARD_SVIP or ItemType.E_EXPERIENCE_CARD_VIP;

    /// <summary>Whether a species may hold an item that is meant for these; none means all.</summary>
    public bool IsExclusiveEquip(List<int> speciesIds, int speciesId) =>
        speciesIds.Count == 0 || speciesIds.Contains(speciesId);

    [Unused]
    public static List<ItemMsg> GetItemMsgByType(ItemType type) =>
        SharedInstance.m_pbItemList.FindAll(held => SharedInstance.TableRow(held.itemId)?.Kind == type);

    /// <summary>
    /// Returns rows whether or not the player has the item. GetExpPotionList and GetBattleEquipList
    /// build on it, so they list the table's items and not the contents of the bag.
    /// </summary>
    public static List<JxLocalItemInfo> GetLocalItemByType(ItemType type) =>
        SharedInstance.Table.m_itemList.FindAll(row => row.Kind == type);

    /// <summary>Unlike <see cref="GetItemMsgByType"/>, this knows the server's chests too.</summary>
    public List<ItemMsg> GetItemByType(ItemType type) =>
        m_pbItemList.FindAll(held => GetLocalItemInfo(held.itemId)?.Kind == type);

    public List<JxLocalItemInfo> GetExpPotionList() => GetLocalItemByType(ItemType.E_EXP_POTION);

    /// <summary>The held items that a species may wear.</summary>
    public List<JxLocalItemInfo> GetBattleEquipList(int petCommCardId) =>
        GetLocalItemByType(ItemType.E_BATTLE_EQUIPMENT)
            .FindAll(row =>
                row.m_equipEffectInfo is { } effect && IsExclusiveEquip(effect.m_requirePetIdList, petCommCardId)
            );

    [Unused]
    public List<ItemMsg> GetBackpackLightCrystalList() => GetItemByType(ItemType.E_LIGHT_CRYSTAL);

    [Unused]
    public Dictionary<ItemMsg, JxLocalItemInfo> GetBackpackLightCrystalDict() =>
        WithRows(GetBackpackLightCrystalList());

    [Unused]
    public List<ItemMsg> GetTradeItemList() => m_pbItemList.FindAll(held => IsTradeItem(held.itemId));

    /// <summary>
    /// Looks each stack up through Expected, so a held item without a row logs an error and is left
    /// out.
    /// </summary>
    [Unused]
    public Dictionary<ItemMsg, JxLocalItemInfo> GetTradeItemDict() =>
        WithRows(m_pbItemList.FindAll(held => Expected(held.itemId)?.Kind == ItemType.E_TRADE));

    [Unused]
    public List<ItemMsg> GetItemByEffortValueType() => m_pbItemList.FindAll(held => IsEffortValueItem(held.itemId));

    /// <summary>
    /// Two conditions must hold: the row is a currency, and the effort data names it as a cost.
    /// </summary>
    [Unused]
    public List<JxLocalItemInfo> GetEffortValueLocalInfo() =>
        GetLocalItemByType(ItemType.E_CURRENCY)
            .FindAll(row => JxEffortValueDataMgr.GetInstance().IsContainsCostItemId(row.m_id));

    /// <summary>A stack for every item that effort training costs, held or not; the table's last comes first.</summary>
    [Unused]
    public List<ItemMsg> GetEffortValueItemMsg()
    {
        // StackOrEmpty supplies an entry for items that are not held, so the list has as many
        // stacks as there are rows.
        var stacks = GetEffortValueLocalInfo().ConvertAll(row => StackOrEmpty(row.m_id));
        // Moves the last stack to the front and keeps the rest in order: A, B, C becomes C, A, B.
        // Lists of none or one stay as they are.
        return [.. stacks.TakeLast(1), .. stacks.SkipLast(1)];
    }

    /// <summary>
    /// Gives 0 both for an item that is not held and for one that effort training does not cost.
    /// </summary>
    [Unused]
    public int GetBackEffortValueById(int id) =>
        GetEffortValueItemMsg().Find(stack => stack.itemId == id)?.itemCount ?? 0;

    /// <summary>
    /// Returns its argument unchanged, null included; it only adds the log entry, so callers must
    /// still handle null.
    /// </summary>
    private static JxLocalItemInfo? Expected(JxLocalItemInfo? item, int? id = null)
    {
        if (item == null)
            Log.Error($"There is no item {id} whose kind could be told.");
        return item;
    }

    /// <summary>
    /// Passes the id along so that the error can name it, which a test given only a row cannot do.
    /// </summary>
    private JxLocalItemInfo? Expected(int id) => Expected(GetLocalItemInfo(id), id);

    /// <summary>
    /// The null-forgiving mark relies on the callers: both pass stacks already filtered by the kind
    /// of the row that GetLocalItemInfo found. A list that was not filtered so could put null rows
    /// into the dictionary.
    /// </summary>
    private Dictionary<ItemMsg, JxLocalItemInfo> WithRows(List<ItemMsg> stacks) =>
        stacks.ToDictionary(stack => stack, stack => GetLocalItemInfo(stack.itemId)!);
}
