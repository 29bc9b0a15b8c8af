/*
 * Gives access to further lists of the loaded Table and finds single rows in the star tables by
 * id. The list properties read through Table at each access, so they follow when LoadCharacterInfo
 * puts a new object there, while a list that a caller kept from before still holds the old rows.
 * The lookups scan from the front: the first row with the id wins, and null means that none has
 * it. The queries for awakening and star bonuses read no table and give fixed answers.
 */
namespace Fernreach.Client.Creatures.Store;

// The older tables of stars, whose bonuses now come node by node, and those that only the shared rules read.
[Unused]
public partial class JxCharacterDataMgr
{
    public List<JxLocalCharacterRewardInfo> m_rewardInfoList => Table.m_rewardList;
    public List<JxLocalCharacterEvolutionCond> m_characterEvolutionList => Table.m_characterEvolutionList;
    public List<JxLocalScaleController> m_scaleControllerList => Table.m_scaleControlList;
    public List<JxLocalCharacterHatchInfo> m_localHatchInfoList => Table.m_characterHatchList;
    public List<LocalStarConditionInfo> m_localStarConditionList => Table.m_starConditionList;
    public List<LocalStarContentInfo> m_localStarContentList => Table.m_starContentList;
    public List<LocalStarLvUnlockInfo> m_localStarLvUnLockList => Table.m_starLvUnLockList;
    public List<LocalStarLevelCostInfo> m_localStarLvCostList => Table.m_starLvCostList;
    public List<LocalStarLvAbilityInfo> m_localStarLvAbilityList => Table.m_starLvAbilityList;
    public List<JxLocalPetCharacterClear> m_PetCharacterClearList => Table.m_petCharacterClearList;
    public List<JxLocalPetCharacterItemCost> m_PetCharacterItemCostList => Table.m_petCharacterItemCostList;
    public List<JxLocalPetCharacterRbCost> m_PetCharacterRbCostList => Table.m_PetCharacterRbCostList;

    /// <summary>
    /// Passes the table's list on without copying it, so a caller that sorts it or removes rows
    /// changes what later readers see. The three pet character getters at the end of the class do
    /// the same.
    /// </summary>
    public List<JxLocalCharacterRewardInfo> GetLotteryList() => m_rewardInfoList;

    /// <summary>Always 0: what awakening adds arrives in the record's multipliers.</summary>
    public float GetStageAddData(Card card, bool isGetNextAwake) => 0;

    /// <summary>Always null: stars give their bonuses node by node.</summary>
    public JxLocalCharacterStarUpgradeAbility? GetStarUpgradeAbility(int upgradeId, int starLv) => null;

    /// <summary>
    /// Asks for the level after the given one, so a creature at star level 2 queries level 3. The
    /// answer is still null, as GetStarUpgradeAbility ignores both arguments.
    /// </summary>
    public JxLocalCharacterStarUpgradeAbility? GetStarNextLvUpAbility(int upgradeId, int currStarLv) =>
        GetStarUpgradeAbility(upgradeId, currStarLv + 1);

    public LocalStarConditionInfo? GetStarConditionInfo(int id) =>
        m_localStarConditionList.Find(row => row.mStarConditionId == id);

    public LocalStarContentInfo? GetStarContentInfo(int id) =>
        m_localStarContentList.Find(row => row.mStarContentId == id);

    public LocalStarLevelCostInfo? GetStarLvCostInfo(int id) => m_localStarLvCostList.Find(row => row.mLvCostId == id);

    public LocalStarLvUnlockInfo? GetStarLvUnlockInfo(int id) =>
        m_localStarLvUnLockList.Find(row => row.mLvUnlockId == id);

    public LocalStarLvAbilityInfo? GetStarLvAbilityInfo(int id) =>
        m_localStarLvAbilityList.Find(row => row.mStarLvAbilityId == id);

    public List<JxLocalPetCharacterClear> GetLocalPetCharacterClearList() => m_PetCharacterClearList;

    public List<JxLocalPetCharacterItemCost> GetLocalPetCharacterItemCost() => m_PetCharacterItemCostList;

    public List<JxLocalPetCharacterRbCost> GetLocalPetCharacterRbCost() => m_PetCharacterRbCostList;
}
