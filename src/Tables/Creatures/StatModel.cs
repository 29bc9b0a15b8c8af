using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Tables.Creatures;

/// <summary>
/// Stats and combat power. Client and server must agree to the point, so everything is single precision and the order
/// of the operations matters.
/// </summary>
public static class StatModel
{
    /// <summary>The game-data row that holds the weights of combat power.</summary>
    public const int PowerWeightsId = 4;

    /// <summary>The first entry for a stat in a list of individual or effort values; 0 without one.</summary>
    public static int ValueOf(List<Ability> values, PBCardAblityType stat) =>
        values.Find(entry => entry.type == (int)stat)?.value ?? 0;

    /// <summary>A creature's own base values replace those of its species entirely, if it has any.</summary>
    public static JxLocalAbilityInfo BaseOf(Card card, JxLocalAbilityInfo? species) =>
        card.ability.Count == 0
            ? species ?? new()
            : JxLocalAbilityInfo.Of(stat => card.ability.FindLast(entry => entry.type == (int)stat)?.value ?? 0);

    public static int BaseTotal(Card card, JxLocalAbilityInfo? species) =>
        card.ability.Sum(entry => entry.value) is not 0 and var own ? own : species?.Total ?? 0;

    /// <param name="bases">Usually <see cref="BaseOf"/>; a mega form brings its own.</param>
    /// <param name="nature">Null is neutral.</param>
    public static JxCharacterAbility Compute(
        Card card,
        int level,
        JxLocalAbilityInfo? bases,
        JxLocalPersonality? nature
    )
    {
        var health = Factor(card.abilityFix?.totalHpFix);
        var attack = Factor(card.abilityFix?.totalDamageFix);
        var defence = Factor(card.abilityFix?.totalDefenceFix);
        return new()
        {
            m_hp = Stat(E_HP, nature?.m_hp, health * Factor(card.hpMaxAdd), card.hpAddValue),
            m_physicalDmg = Stat(
                E_PHYDMG,
                nature?.m_phyDmg,
                attack * Factor(card.physicalDamageAdd),
                card.physicalDamageAddValue
            ),
            m_physicalDef = Stat(
                E_PHYDEF,
                nature?.m_phyDef,
                defence * Factor(card.physicalDefenceAdd),
                card.physicalDefenceAddValue
            ),
            m_magicalDmg = Stat(
                E_SPECIAL_DMG,
                nature?.m_specialDmg,
                attack * Factor(card.specialDamageAdd),
                card.specialDamageAddValue
            ),
            m_magicalDef = Stat(
                E_SPECIAL_DEF,
                nature?.m_specialDef,
                defence * Factor(card.specialDefenceAdd),
                card.specialDefenceAddValue
            ),
            m_speed = Stat(E_SPEED, nature?.m_speed, Factor(card.speedAdd), card.speedAddValue),
            m_lv = level,
            m_starLv = card.star,
            m_qualityLv = card.quality == 0 ? 1 : card.quality,
        };

        int Stat(PBCardAblityType stat, float? natureFactor, float multiplier, int addend)
        {
            float value = ValueOf(card.individualAbility, stat) + 2 * (bases?.ValueOf(stat) ?? 0);
            value = value * level * 0.01f + ValueOf(card.hardAbility, stat);
            value = stat == E_HP ? value + 10 + level : value + 5;
            return (int)(multiplier * (value * (natureFactor ?? 1)) + addend);
        }
    }

    public static int Power(JxCharacterAbility stats, JxGameDataValue weights) =>
        (int)(
            weights.m_number1 * stats.m_hp
            + weights.m_number2 * stats.m_physicalDmg
            + weights.m_number2 * stats.m_magicalDmg
            + weights.m_number3 * stats.m_physicalDef
            + weights.m_number3 * stats.m_magicalDef
            + weights.m_number4 * stats.m_speed
        );

    /// <summary>A value that grows by the same amount with every level after the first.</summary>
    public static float Linear(float first, float increase, int level) => (level - 1) * increase + first;

    /// <summary>The stats of an owned creature as it stands.</summary>
    public static JxCharacterAbility StatsOf(this GameTables tables, Card card) =>
        Compute(
            card,
            card.level,
            BaseOf(card, tables.Species(card.cardId)?.m_abilityInfo),
            tables.Nature(card.personalityId)
        );

    public static int PowerOf(this GameTables tables, Card card) =>
        Power(tables.StatsOf(card), tables.UserData.m_gameDataValueList.First(row => row.m_id == PowerWeightsId));

    /// <summary>The power of a foe's team as the enemy table has it.</summary>
    public static int PowerOf(this GameTables tables, JxLocalNpcPet team) =>
        team
            .m_pet.ConvertAll(id => tables.Pets.m_enemyList.First(enemy => enemy.m_id == id))
            .Sum(enemy =>
                tables.PowerOf(
                    new Card
                    {
                        cardId = enemy.m_petId,
                        level = enemy.m_lv,
                        star = enemy.m_starLv,
                        quality = enemy.m_quality,
                    }
                )
            );

    /// <summary>The server leaves a multiplier that it does not use at 0.</summary>
    private static float Factor(float? value) => value > 0 ? value.Value : 1;
}
