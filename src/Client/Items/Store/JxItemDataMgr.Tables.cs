/*
 * Finds rows in the item tables by id, species, quality or skill. Each search runs through a list
 * from the start and returns the first match, so duplicate keys hide later rows and the cost grows
 * with the table. Most lookups answer null when nothing matches, and those that return a number
 * use -1 or 0. The list getters hand out the table's lists without copying them here, so callers
 * should treat them as read-only.
 */
namespace Fernreach.Client.Items.Store;

// Lookups in the item table.
public partial class JxItemDataMgr
{
    public List<JxLocalItemInfo> GetLocalItemList() => Table.m_itemList;

    public List<JxLocalItemEquipEffect> GetEquipmentEffectList() => Table.m_itemEquipEffectList;

    public JxLocalItemEquipEffect? GetEquipmentEffect(int itemId) =>
        Table.m_itemEquipEffectList.Find(row => row.m_itemId == itemId);

    public List<JxLocalEquipmentDecompose> GetEquipmentDecomposeList() => Table.m_equipmentDecomposeList;

    [Unused]
    public List<JxLocalDisintegrateInfo> GetDisintegrateList() => Table.m_DisintegrateList;

    public List<JxLocalStudyMachineInfo> GetStudyMachineList() => Table.m_StudyMachineList;

    public List<JxLocalHatchInfo> GetLocalHatchInfoList() => Table.m_HatchInfoList;

    public List<JxLocalHatchUnLockInfo> GetLocalHatchUnlockInfoList() => Table.m_HatchUnlockInfoList;

    public List<JxLocalCompositionInfo> GetLocalCompositonList() => Table.m_CompositionList;

    [Unused]
    public List<JxLocalEquipmentForging> GetEquipmentForgingList() => Table.m_forgingList;

    [Unused]
    public List<JxItemRewardInfo> GetItemRewardList() => Table.m_itemRewardList;

    /// <summary>The item that pictures a species.</summary>
    public JxLocalItemInfo? GetCardLocalItemInfo(int cardId) => Table.m_itemList.Find(row => row.m_iconName == cardId);

    /// <summary>
    /// Matches m_characterId, while GetCardLocalItemInfo matches m_iconName, so the two may pick
    /// different rows for one species. Gives -1 when no row matches.
    /// </summary>
    [Unused]
    public int GetLocalItemIdByCardId(int cardId) =>
        Table.m_itemList.Find(row => row.m_characterId == cardId)?.m_id ?? -1;

    /// <summary>
    /// The way back from item to species; -1 stands for an unknown item.
    /// </summary>
    public int GetCharacterPetId(int id) => TableRow(id)?.m_characterId ?? -1;

    public JxLocalItemDrop? GetDropInfo(int dropId) => Table.m_dropList.Find(row => row.m_dropId == dropId);

    /// <summary>The rows of a drop's items; null for an unknown or empty drop.</summary>
    [Unused]
    public List<JxLocalItemInfo?>? GetDropItemList(int dropId) =>
        GetDropInfo(dropId)?.m_dropInfoList is [_, ..] entries
            ? entries.ConvertAll(entry => GetLocalItemInfo(entry.m_itemId))
            : null;

    /// <summary>
    /// A missing reward is logged as an error and still returned as null, so the caller has to
    /// check.
    /// </summary>
    public JxItemRewardInfo? GetLocalLotteryInfo(int id)
    {
        var reward = Table.m_itemRewardList.Find(row => row.m_orderId == id);
        if (reward == null)
            Log.Error($"There is no item reward {id}.");
        return reward;
    }

    /// <summary>
    /// Acts as a filter: the id comes back if it is a plan, otherwise 0.
    /// </summary>
    [Unused]
    public int GetPlanFromItemReward(int id) => IsPlan(id) ? id : 0;

    [Unused]
    public int GetOtherFromItemReward(int id) => IsExtractOther(id) ? id : 0;

    public JxLocalDisintegrateInfo? GetOneDisintegraInfoById(int petId) =>
        Table.m_DisintegrateList.Find(row => row.m_petID == petId);

    public JxLocalMachineProgressInfo? GetMachineProgressInfoList(int quality) =>
        Table.m_MachineProgressInfo.Find(row => row.technicalMachineQuality == quality);

    public JxLocalStudyMachineInfo? GetOneStudyMachineInfo(int skillId) =>
        Table.m_StudyMachineList.Find(row => row.skillId == skillId);

    /// <summary>
    /// A missing formula is logged only as information, and the caller gets null.
    /// </summary>
    public JxLocalCompositionInfo? GetOneItemCompositionInfo(int itemId)
    {
        var formula = Table.m_CompositionList.Find(row => row.itemId == itemId);
        if (formula == null)
            Log.Info($"There is no formula for item {itemId}.");
        return formula;
    }

    /// <summary>Crystals that skip one minute of a species' hatching.</summary>
    public int GetHatchPriceByRare(int cardId)
    {
        // An unknown species leaves this null, which matches no row's quality, so the price below
        // becomes 0.
        var rare = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId)?.m_rare;
        return Table.m_HatchInfoList.Find(row => row.m_quality == rare)?.CrystalsPerMinute ?? 0;
    }
}
