/*
 * Decides where the creature screens show a red dot and keeps track of the species that can be
 * summoned. The check for the button joins the summon check with the checks of each creature,
 * which are worked out anew at each call from the held records, the tables, the backpack and the
 * wallet. The summon tracking keeps state: ProcessCharacterSummonList collects ids in
 * m_canSummonList, and its first run only sets a baseline, so that later finds raise
 * m_staHaveNewSummonCharacter. ClearServerData makes the next run a baseline again.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>Set when a species has become summonable since the login.</summary>
    public static bool m_staHaveNewSummonCharacter;

    /// <summary>
    /// Row ids of species already noted as summonable. An id stays when its cost is no longer
    /// covered, so a species that drops out and comes back is not announced twice.
    /// </summary>
    private readonly List<int> m_canSummonList = [];
    private bool m_isFirstCheckSummonCharacter = true;

    /// <summary>
    /// Without any creature the answer is false, even if one could be summoned. The creatures are
    /// checked one by one only when no summon is possible.
    /// </summary>
    public bool CheckIfHeroesBtnNeedShowRedPoint() =>
        m_pbCharacterList.Count > 0
        && (CheckIfCharacterCanSummon() || m_pbCharacterList.Exists(CheckIfCharacterNeedShowRedPonit));

    public bool CheckIfCharacterNeedShowRedPonit(Card cardInfo) =>
        CheckIfHaveEquipmentToUse(cardInfo)
        || CheckIfCanTransfer(cardInfo)
        || CheckIfCanStarUp(cardInfo)
        || CheckIfHaveEquipmentToSynthesis(cardInfo)
        || CheckIfCharacterSkillCanUpgrade(cardInfo);

    /// <summary>Bonds never show a dot.</summary>
    [Unused]
    public bool CheckIfFetterNeedShowRedPoint() => false;

    /// <summary>Stars never show a dot.</summary>
    public bool CheckIfCanStarUp(Card card) => false;

    [Unused]
    public bool CheckIfCanStarUp(JxLocalCharacterInfo? species, Card card) => CheckIfCanStarUp(card);

    [Unused]
    public bool CheckIfCanStarUp(Card card, JxLocalCharacterStarCond? condition) => CheckIfCanStarUp(card);

    public bool CheckIfHaveEquipmentToUse(Card card) => CheckIfHaveEquipmentToUse(SpeciesOf(card), card);

    /// <summary>
    /// An amount of 0 asks only for a backpack entry: without one the count is null, and 0 &lt;=
    /// null is false. An item that has no table row fails in the same way, since no level is &gt;=
    /// null.
    /// </summary>
    public bool CheckIfHaveEquipmentToUse(JxLocalCharacterInfo? species, Card card) =>
        MissingEquipment(species, card)
            .Any(id => Holds(id, 0) && card.level >= JxItemDataMgr.SharedInstance.GetLocalItemInfo(id)?.m_requireLv);

    public bool CheckIfHaveEquipmentToSynthesis(Card card) => CheckIfHaveEquipmentToSynthesis(SpeciesOf(card), card);

    public bool CheckIfHaveEquipmentToSynthesis(JxLocalCharacterInfo? species, Card card) =>
        MissingEquipment(species, card).Any(JxItemDataMgr.CheckIfCanBeForged);

    public bool CheckIfCanTransfer(Card card) => CheckIfCanTransfer(SpeciesOf(card), card);

    /// <summary>Whether the creature meets every condition to change its quality.</summary>
    public bool CheckIfCanTransfer(JxLocalCharacterInfo? species, Card card)
    {
        // Also covers a null species. Exactly six worn items are needed, so a creature with five
        // is turned down before any condition is looked up.
        if (species is not { m_superiorId: > 0 } || card.equipments.Count != CST_MAX_EQUIPMENT_AMOUNT)
            return false;
        if (GetCharacterUpgradeCond(species.m_upgradeCond) is not { } need)
        {
            Log.Error($"There are no conditions for the promotion of {species.m_name}.");
            return false;
        }
        // The first entry sets the level for all worn items, and an empty list sets 0. With a
        // first level of 5, items strengthened to 5, 5, 5, 5, 5 and 4 fail.
        var gearLevel = need.m_equipmentList.FirstOrDefault()?.m_level ?? 0;
        return card.level >= need.m_needLv
            && card.strengthenLevel >= need.m_needImproveLv
            && card.equipments.TrueForAll(worn => worn.strengthenLevel >= gearLevel);
    }

    /// <summary>
    /// One move that passes is enough. Its costs are read by position, the item first and the gold
    /// second, and entries after these are not checked. A missing row or a list with fewer than two
    /// entries does not match the pattern, so that move does not count.
    /// </summary>
    public bool CheckIfCharacterSkillCanUpgrade(Card card) =>
        card.skills.Exists(skill =>
            skill.level < card.level
            && JxSkillDataMgr.SharedInstance.GetSkillUpgradeCondInfo(skill.level)?.m_costItemList
                is [var item, var gold, ..]
            && JxPlayer.sharedInstance.GetGold() >= gold.m_itemCount
            && Holds(item.m_itemId, item.m_itemCount)
        );

    /// <summary>Whether the player owns a creature of any species with this class id.</summary>
    public bool IsCharacterExist(int characterKey) =>
        m_pbCharacterList.Exists(card => SpeciesOf(card)?.m_cid == characterKey);

    public bool CheckIfCharacterCanSummon() => SummonableSpecies().Any();

    /// <summary>
    /// Looks among the noted row ids, not among owned creatures, so the answer is as old as the
    /// last ProcessCharacterSummonList. IsCharacterExist takes a class id instead.
    /// </summary>
    public bool IsSummonCharacterExist(int cardId) => m_canSummonList.Contains(cardId);

    /// <summary>Notes the species that have become summonable. Runs after every change to the backpack.</summary>
    public void ProcessCharacterSummonList()
    {
        // The filter is lazy and tests each row just before its turn, so an id that occurs twice
        // in the table is added once.
        foreach (var species in SummonableSpecies().Where(row => !IsSummonCharacterExist(row.m_id)))
        {
            m_canSummonList.Add(species.m_id);
            m_staHaveNewSummonCharacter |= !m_isFirstCheckSummonCharacter;
        }
        // Has to come after the loop: cleared before it, everything found at the login would count
        // as new.
        m_isFirstCheckSummonCharacter = false;
    }

    /// <summary>Whether the backpack, or for gold the wallet, covers a cost.</summary>
    internal static bool Holds(int itemId, int amount) =>
        amount
        <= (
            itemId == (int)ItemId.E_GOLD
                ? JxPlayer.sharedInstance.GetGold()
                : JxItemDataMgr.SharedInstance.GetPbItemInfo(itemId)?.itemCount
        );

    /// <summary>
    /// Ownership is compared by class id, so one owned species of a class rules out all the others
    /// of that class.
    /// </summary>
    private IEnumerable<JxLocalCharacterInfo> SummonableSpecies() =>
        m_localCharacterList.Where(row =>
            row.m_summonItemId > 0 && Holds(row.m_summonItemId, row.m_summonItemCount) && !IsCharacterExist(row.m_cid)
        );

    /// <summary>The items of the quality set that are not worn in their own slot.</summary>
    private IEnumerable<int> MissingEquipment(JxLocalCharacterInfo? species, Card card)
    {
        // Slots count from 1 in the order of the set, so the entry at index 0 must be worn at pos
        // 1; the right item in another slot still counts as missing. An entry whose id is 0 or
        // less can't match and is always returned. A null species or a missing set gives an empty
        // result.
        var set = species == null ? null : GetLocalCharacterEquipList(species.m_upgradeCond);
        return (set ?? [])
            .Select(entry => entry.m_id)
            .Where(
                (id, index) => !card.equipments.Exists(worn => id > 0 && worn.itemId == id && worn.pos == index + 1)
            );
    }
}
