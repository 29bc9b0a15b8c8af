/*
 * Answers questions about how a creature can grow: evolution, awakening, quality, stars, resets of
 * its values, natures and breeding. Methods that take a species number look the species up first,
 * then let Table or one of the held row lists find the matching step, so those lists must be
 * filled before anything is asked. Nothing here assigns to a creature or a list. A missing species
 * or row is not logged here but shows in the result as null, -1, 0, false or an empty list or
 * text, depending on the method, so a caller has to know which one it gets.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>Stars from this one on have the same number of nodes.</summary>
    private const int FirstFullStar = 4;

    [Unused]
    public int GetEvolutionConditionId(int petId) => GetLocalCharacter(petId)?.m_evolutionCond ?? -1;

    /// <summary>
    /// Gives -1 both for an unknown species and for one without an evolution row, so test for that
    /// before comparing levels: any level is above -1.
    /// </summary>
    public int GetEvolutionNeedLv(int petId) => GetEvolutionCond(GetLocalCharacter(petId))?.m_needLv ?? -1;

    /// <summary>
    /// Falls back to 0 here, not to -1 as the needed level does, so a missing row looks the same as
    /// a row that asks for no awakening.
    /// </summary>
    [Unused]
    public int GetEvolutionNeedAwakeLv(int cardId) => GetEvolutionCond(GetLocalCharacter(cardId))?.m_needAwakeLv ?? 0;

    public List<JxLocalCharacterEvolutionCond.ExpendItem>? GetEvolutionExpendItemList(int petId) =>
        GetEvolutionCond(GetLocalCharacter(petId))?.m_expendItemList;

    /// <summary>
    /// Lets null through, so that callers can pass the result of a failed species lookup straight
    /// in.
    /// </summary>
    public JxLocalCharacterEvolutionCond? GetEvolutionCond(JxLocalCharacterInfo? localInfo) =>
        localInfo == null ? null : Table.EvolutionOf(localInfo);

    /// <summary>Tests the creature only, not the items.</summary>
    public bool CanEvolution(Card card, JxLocalCharacterInfo? localInfo) =>
        GetEvolutionCond(localInfo)?.IsMetBy(card) ?? false;

    [Unused]
    public JxLocalCharacterAwakeCondition? GetLocalAwakeContion(int awakeId, int awakeLv) =>
        m_characterAwakeCondList.Find(row => row.m_awakeConditionId == awakeId && row.m_awakeLevel == awakeLv);

    /// <summary>Words the form that the creature must have for its next awakening.</summary>
    [Unused]
    public string? GetAwakeCondition(Card card) =>
        SpeciesOf(card) is { } species && Table.AwakeningStep(species, card.awakenLevel) is { } step
            ? JxLocalization.Get($"AWAKENCONTION_{step.m_petRank}")
            : null;

    public int GetCardMaxAwakeLv(int petRank) => JxLocalCharacterInfo.MaxAwakeningLevel(petRank);

    /// <summary>
    /// The awakening level is used directly as a zero-based index into the list of the species'
    /// rank, so level 0 reads the first entry. An unknown species, a missing rank or a level past
    /// the end gives 0.
    /// </summary>
    [Unused]
    public float GetAwakeAblity(Card card) =>
        m_awakeAblityList
            .Find(row => row.m_petRank == SpeciesOf(card)?.m_petRank)
            ?.m_awakenAblityList.ElementAtOrDefault(card.awakenLevel)
            ?.m_awakenAblity
        ?? 0;

    public List<JxLocalAwakenStageList> GetListByLv(int stage, int awakeLv) =>
        m_awakenStageList.FindAll(row => row.m_nextStage == stage && row.m_awakenLv == awakeLv);

    [Unused]
    public JxLocalAwakenExpList? GetBeEatExp(int id) => m_awakenExpList.Find(row => row.m_awakenExpId == id);

    [Unused]
    public int GetCharacterUpgradeId(int petId) => GetLocalCharacter(petId)?.m_upgradeCond ?? -1;

    /// <summary>
    /// Goes by species and quality level, while GetLocalCharacterEquipList goes by the condition's
    /// own id; the two numbers are not interchangeable.
    /// </summary>
    public List<JxLocalCharacterUpgradeCond.ExpendItem>? GetCharacterUpgradeExpendList(int petId, int qualityLv) =>
        QualityStep(petId, qualityLv)?.m_itemList;

    public int GetCharacterUpgradeLv(int petId, int qualityLv) => QualityStep(petId, qualityLv)?.m_needLv ?? -1;

    public JxLocalCharacterUpgradeCond? GetCharacterUpgradeCond(int upgradeId) =>
        m_characterUpgradeCondList.Find(row => row.m_conditionId == upgradeId);

    public List<JxLocalCharacterUpgradeCond.Equipment>? GetLocalCharacterEquipList(int upgradeId) =>
        GetCharacterUpgradeCond(upgradeId)?.m_equipmentList;

    public JxLocalCharacterUpgradeAblityList? GetUpgardeAblity(int quality) =>
        m_upgradeAblityList.Find(row => row.m_qualityLv == quality);

    [Unused]
    public int GetCharacterUpgradeStarId(int petId) => GetLocalCharacter(petId)?.m_starCond ?? -1;

    [Unused]
    public JxLocalCharacterStarCond? GetStarCondition(int condId) =>
        m_characterStarCondList.Find(row => row.m_conditionId == condId);

    [Unused]
    public JxLocalCharacterStarUpgradeCntx? GetStarUpgradeCntx(int upgradeId) =>
        m_starUpgradeCntxList.Find(row => row.m_upgradeId == upgradeId);

    public JxLocalCharacterStarUpgradeAbility? GetStarUpgardeAbility(int abilityId) =>
        m_starUpgradeAbilityList.Find(row => row.m_id == abilityId);

    [Unused]
    public static LocalStarContentInfo? GetLocalStarContentInfo(Card card) => GetLocalStarContentInfo(card, card.star);

    [Unused]
    public static LocalStarContentInfo? GetLocalStarContentInfo(Card card, int currStar) =>
        SpeciesOf(card) is { } species ? SharedInstance.Table.StarBoard(species, currStar) : null;

    /// <summary>
    /// The text holds one node count per star, separated by commas. Star 2 reads index 1; star 4
    /// and those above it share index 3, because the star is capped at FirstFullStar before 1 is
    /// taken off. Stars outside the allowed range give 0.
    /// </summary>
    [Unused]
    public int GetCurrStarMaxNode(int star) =>
        star is < 1 or > CST_MAX_STAR_LV
            ? 0
            : JxUtils.ParseInt(
                JxLocalization.Get("STAR_NODE_MAX").Split(',').ElementAtOrDefault(Math.Min(star, FirstFullStar) - 1)
            );

    /// <summary>
    /// True when a single node is missing: with 5 nodes to a star, only at starNode 4, not at 5.
    /// </summary>
    [Unused]
    public bool IsNextStarNodeMax(Card card) => GetCurrStarMaxNode(card.star) == card.starNode + 1;

    /// <summary>The price of a creature's n-th reset of its individual values.</summary>
    public List<JxLocalCharacterResetInfo.ResetItem>? GetResetItemList(int resetTimes) =>
        Table.ResetTier(resetTimes)?.m_resetItemList;

    /// <summary>The row for exactly this count; from the last row's count on, the last row.</summary>
    [Unused]
    public JxLocalCharacterResetInfo? GetResetItemListInfo(int resetTimes) =>
        GetMaxStageResetInfo() is { } last && resetTimes >= last.m_resetTimes
            ? last
            : m_characterResetList.Find(row => row.m_resetTimes == resetTimes);

    /// <summary>
    /// Looks for the stage, not for the number of resets that GetResetItemListInfo compares.
    /// </summary>
    public JxLocalCharacterResetInfo? GetCharacterResetInfo(int stage) =>
        m_characterResetList.Find(row => row.m_resetStage == stage);

    /// <summary>
    /// Takes the last row as it stands, without comparing stages. GetResetItemListInfo relies on
    /// that row having the highest reset count, so the list must stay in rising order.
    /// </summary>
    public JxLocalCharacterResetInfo? GetMaxStageResetInfo() => m_characterResetList.LastOrDefault();

    public int GetResetAblityValueStage(List<int> ablityList) => Table.ResetStage(ablityList);

    /// <summary>
    /// An empty list passes.
    /// </summary>
    [Unused]
    public bool IsListAllBigNum(List<int> list, int num) => list.TrueForAll(value => value >= num);

    public JxLocalPersonality? GetPersonalityInfo(int id) => m_personalityList.Find(row => row.m_personalityId == id);

    public List<JxCharacterItemData> GetCharacterItemList(Card cardInfo) =>
        GetCharacterItemListById(cardInfo.personalityId);

    /// <summary>The stats that a nature changes.</summary>
    public List<JxCharacterItemData> GetCharacterItemListById(int personalityId)
    {
        if (GetPersonalityInfo(personalityId) is not { } nature)
            return [];
        // The order fixes the names: index + 1 becomes the number in the PERSON_ key, so m_hp is 1
        // and m_speed is 6. A factor moved here would appear under another stat's name.
        float[] factors =
        [
            nature.m_hp,
            nature.m_phyDmg,
            nature.m_phyDef,
            nature.m_specialDmg,
            nature.m_specialDef,
            nature.m_speed,
        ];
        // A factor of 1 changes nothing and is left out, but only after the lines are numbered;
        // filtering first would shift the names of all later stats.
        return
        [
            .. factors
                .Select((factor, index) => new JxCharacterItemData(StatName(index + 1), factor))
                .Where(line => line.m_num != 1),
        ];
    }

    /// <summary>Words the effort points that defeating a species gives.</summary>
    public string GetPetKillEndeavorInfo(int cardID) =>
        GetLocalCharacter(cardID) is { } species
            ? Localization.Format("KillEndeavorInfo", species.m_killEndeavorNum, StatName(species.m_killEndeavorType))
            : "";

    public JxLocalCharacterHatchInfo? GetLocalHatchInfo(int cardId) =>
        GetLocalCharacter(cardId) is { } species ? Table.BreedingOf(species) : null;

    /// <summary>
    /// An unknown species or a missing breeding row counts as not breedable, since null never
    /// equals 1.
    /// </summary>
    public bool IsCharacterHatch(int cardId) => GetLocalHatchInfo(cardId)?.m_isHatch == 1;

    /// <summary>Whether the species breeds with every egg group.</summary>
    public bool IsHatchPlasm(int cardId) => GetLocalHatchInfo(cardId)?.m_isPlasm == 1;

    public List<int> GetEggGroupList(int cardId) => GetLocalHatchInfo(cardId)?.EggGroups() ?? [];

    /// <summary>
    /// False if either species lacks a breeding row, even when both numbers are the same.
    /// </summary>
    public bool IsSameEggGroup(int cardId1, int cardId2) =>
        GetLocalHatchInfo(cardId2) is { } other && GetLocalHatchInfo(cardId1)?.SharesEggGroup(other) == true;

    /// <summary>The next expansion of the egg store; null at the top and below the first tier.</summary>
    [Unused]
    public JxLocalHatchStoreData? GetLocalHatchStoreData(int currPackNum)
    {
        var tiers = SettingCharacterDataMgr.GetInstance().GetHatchStoreDataList();
        // Finds the first tier larger than the current size, which needs tiers in rising order.
        // With tiers of 10, 20 and 30, a size of 10 gives the tier of 20; a size of 30 gives index
        // -1 and a size of 5 gives index 0, and both of these end as null.
        var next = tiers.FindIndex(tier => currPackNum < tier.m_storeContent);
        return next > 0 ? tiers[next] : null;
    }

    /// <summary>
    /// Stat numbers start at 1. Natures and effort points share these keys, so m_killEndeavorType
    /// must count the stats in the same order as the factors of a nature.
    /// </summary>
    private static string StatName(int type) => JxLocalization.Get($"PERSON_{type}");

    /// <summary>
    /// The common lookup behind the price and the needed level of a quality step, so both always
    /// speak of the same row.
    /// </summary>
    private JxLocalCharacterUpgradeCond? QualityStep(int petId, int quality) =>
        GetLocalCharacter(petId) is { } species ? Table.QualityStep(species, quality) : null;
}
