/*
 * Works out stats, base totals and power by handing a creature's record, its base values and its
 * nature to StatModel. The overloads of GetCharacterAbility lead into one another: an owned id is
 * turned into its record, the record into its species, and the species or enemy row into base
 * values for the first overload. GetPetPowerNum then weighs the stats into a single number. Other
 * methods read individual and effort values from ability lists or look up former base stats. No
 * result is cached here, so each call computes again.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>A creature's stats at any level. Awakening counts only through the record's multipliers.</summary>
    /// <param name="useCardAbility">Lets the creature's own base values, if it has any, replace the given ones.</param>
    public static JxCharacterAbility GetCharacterAbility(
        Card card,
        int cardLevel,
        JxLocalAbilityInfo? localAbilityInfo,
        bool isGetNextAwake = false,
        bool useCardAbility = true,
        float awake = 0
    ) =>
        StatModel.Compute(
            card,
            cardLevel,
            useCardAbility ? CombinBaseAbilityInfo(card, localAbilityInfo) : localAbilityInfo,
            SharedInstance.GetPersonalityInfo(card.personalityId)
        );

    /// <summary>
    /// Takes the level from the record. A null species passes null base values on, and
    /// CombinBaseAbilityInfo then has only the creature's own values to work with.
    /// </summary>
    public static JxCharacterAbility GetCharacterAbility(Card card, JxLocalCharacterInfo? localCharacter) =>
        GetCharacterAbility(card, card.level, localCharacter?.m_abilityInfo);

    /// <summary>
    /// For records built from an enemy row, whose base values may differ from those of the species
    /// that the record names in cardId.
    /// </summary>
    public static JxCharacterAbility GetCharacterAbility(Card card, JxLocalEnemyInfo? localEnemy) =>
        GetCharacterAbility(card, card.level, localEnemy?.m_abilityInfo);

    public static JxCharacterAbility GetCharacterAbility(Card card) => GetCharacterAbility(card, SpeciesOf(card));

    /// <summary>All stats are 0 for a creature that the player does not own.</summary>
    [Unused]
    public static JxCharacterAbility GetCharacterAbility(long serId) =>
        SharedInstance.GetPbCharacter(serId) is { } card ? GetCharacterAbility(card) : new();

    /// <param name="isNpc">The record was built from an enemy row and carries that row's id.</param>
    public int GetPetPowerNum(Card? card, bool isNpc = false)
    {
        // GetCombatPowerValue arrives here with null for an id that the player does not own.
        // GetPbCharacter has logged that miss already, so the log then holds two errors.
        if (card == null)
        {
            Log.Error("Nothing was given to reckon the strength of.");
            return 0;
        }
        // With isNpc the record's id is looked up among the enemy rows, which suits a wave enemy,
        // since CreateCardInfo gives it the id of its row. For an owned creature the flag must
        // stay false: its id is no enemy id, and the base values come from its species.
        var stats = isNpc ? GetCharacterAbility(card, GetLocalEnemyInfo((int)card.id)) : GetCharacterAbility(card);
        // Without the row of weights nothing can be rated, and the power is 0.
        return JxUserDataMgr.SharedInstance.GetGameDataValueInfo(StatModel.PowerWeightsId) is { } weights
            ? StatModel.Power(stats, weights)
            : 0;
    }

    public static int GetCombatPowerValue(long serId) =>
        SharedInstance.GetPetPowerNum(SharedInstance.GetPbCharacter(serId));

    /// <summary>Always 0: power is not rated from stats that a battle may have changed.</summary>
    [Unused]
    public static int GetCombatPowerValue(JxCharacterAbility ability, Card card) => 0;

    public static JxLocalAbilityInfo CombinBaseAbilityInfo(Card card, JxLocalAbilityInfo? localAbilityInfo) =>
        StatModel.BaseOf(card, localAbilityInfo);

    /// <summary>An individual value.</summary>
    public int GetPbCardAblity(Card card, PBCardAblityType type) => GetPersonalAbilityVal(card.individualAbility, type);

    /// <summary>An effort value.</summary>
    [Unused]
    public int GetPbCardHardAbility(Card card, PBCardAblityType type) => GetPersonalAbilityVal(card.hardAbility, type);

    public static int GetPersonalAbilityVal(List<Ability> values, PBCardAblityType type) =>
        StatModel.ValueOf(values, type);

    /// <summary>
    /// Builds the set by asking ValueOf for the stats one by one. GetPersonalAbilityList goes the
    /// other way, and CardOf sends an enemy's values through both.
    /// </summary>
    public static JxLocalAbilityInfo GetPersonalAbility(List<Ability> values) =>
        JxLocalAbilityInfo.Of(stat => StatModel.ValueOf(values, stat));

    public static List<Ability> GetPersonalAbilityList(JxLocalAbilityInfo info) => info.ToList();

    /// <summary>
    /// A value of 15 with a ratio of 100 gives 1.15. The ratio must not be 0: a float division by 0
    /// throws nothing but yields infinity or NaN.
    /// </summary>
    [Unused]
    public float GetPbCardRealPersonalVal(Card card, PBCardAblityType type, float dataRatio) =>
        GetPbCardAblity(card, type) / dataRatio + 1;

    [Unused]
    public static int GetAbilityByHardValue(int effortValue, int type) =>
        JxEffortValue.BonusOf(JxEffortValueDataMgr.GetInstance().GetEffortValueInfoByType(type), effortValue);

    public int GetLocalAbilityTotal(Card card) => StatModel.BaseTotal(card, SpeciesOf(card)?.m_abilityInfo);

    public int GetLocalCharacterAbilityTotal(JxLocalCharacterInfo localInfo) => localInfo.m_abilityInfo?.Total ?? 0;

    /// <summary>The base stats that a species had before they were rebalanced.</summary>
    public JxAbilityOldtData? GetOldLocalAbility(int cardId) => FormerBaseStats(cardId).FirstOrDefault();

    /// <summary>
    /// Adds up the last matching row, whereas GetOldLocalAbility returns the first, so the two can
    /// differ when several rows share an id. Without a row the total is 0.
    /// </summary>
    [Unused]
    public int GetOldLocalAbilityTotal(Card card) =>
        FormerBaseStats(card.cardId).LastOrDefault() is { } row
            ? row.m_hp
                + row.m_physicalDamage
                + row.m_physicalDefence
                + row.m_specialDamage
                + row.m_specialDefence
                + row.m_speed
            : 0;

    /// <summary>
    /// The cast cuts the fraction off instead of rounding, so 45.9 becomes 45. The float overload
    /// keeps it.
    /// </summary>
    [Unused]
    public static int GetCardAbilityValue(int baseValue, float increaseRate, int cardLv) =>
        (int)StatModel.Linear(baseValue, increaseRate, cardLv);

    [Unused]
    public static float GetCardAbilityValue(float baseValue, float increaseRate, int cardLv) =>
        StatModel.Linear(baseValue, increaseRate, cardLv);

    /// <summary>
    /// A fraction, not a percentage: 30 of 120 hit points give 0.25. The cast keeps the division
    /// from being done in whole numbers. The maximum is worked out for the creature's present
    /// level.
    /// </summary>
    public static float GetCurrCardHpPercent(Card card, JxLocalCharacterInfo? localCharacter) =>
        (float)card.hp / GetCharacterAbility(card, localCharacter).m_hp;

    private IEnumerable<JxAbilityOldtData> FormerBaseStats(int cardId)
    {
        // The old rows are keyed by the id of the base values, not by that of the species, so the
        // current table is asked first. An unknown species, or one without base values, leaves
        // null here, which matches no row.
        var baseId = GetLocalCharacter(cardId)?.m_abilityInfo?.m_id;
        return JxUIDataMgr.Instance.m_JxPropertyInfo.m_AbilityOldtDataList.Where(row => row.m_petAbilityId == baseId);
    }
}
