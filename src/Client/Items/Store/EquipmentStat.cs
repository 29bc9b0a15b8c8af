/*
 * Turns the fields of an equipment row into stats, each with a localization key, a base value and
 * the amount that one improvement level adds. All and Improvable build their lists from the same
 * private helpers, so a stat's key and rate are set once although the two orders differ. Gain and
 * Describe then need only the stat and a level: At computes the value at that level and Shown
 * converts it for display. No state is kept here.
 */
namespace Fernreach.Client.Items.Store;

/// <summary>One stat of a piece of equipment, as the windows word it. A rate is shown as a percentage.</summary>
public sealed record EquipmentStat(
    string Key,
    float Value,
    float UpgradeRate = 0,
    bool IsRate = false,
    bool HasBonusText = true
)
{
    /// <summary>
    /// Rates are stored as fractions and multiplied by this for display, so 0.125 is shown as 12.5.
    /// </summary>
    private const int Percent = 100;
    private const int ShownDecimals = 3;

    /// <summary>
    /// Growth is linear and starts at level 1; a lower level gives the bare base. A base of 100
    /// with a rate of 5 is 115 at level 3.
    /// </summary>
    public static float ValueAt(float baseValue, int lv, float upgradeRate) =>
        lv < 1 ? baseValue : lv * upgradeRate + baseValue;

    /// <summary>Every stat, in the order of an item's description.</summary>
    public static EquipmentStat[] All(JxLocalEquipmentInfo info) =>
        [
            new("STR_AFFIX", info.m_strength),
            new("DEX_AFFIX", info.m_dexterity),
            new("INT_AFFIX", info.m_intelligence),
            new("VIT_AFFIX", info.m_vitality),
            new("AGI_AFFIX", info.m_agility),
            .. Combat(info),
            Speed(info),
            .. Criticals(info),
            new("HIT_RATE_AFFIX", info.m_hitRate, IsRate: true),
            Dodge(info),
            Health(info),
            .. Specials(info),
        ];

    /// <summary>The stats that improving raises, in the order of the improvement text.</summary>
    [Unused]
    public static EquipmentStat[] Improvable(JxLocalEquipmentInfo info) =>
        [Health(info), .. Combat(info), .. Criticals(info), Speed(info), Dodge(info), .. Specials(info)];

    /// <summary>What the stat gains between two improvement levels, as it is shown.</summary>
    public float Gain(int fromLv, int toLv) => Shown(At(toLv) - At(fromLv));

    /// <summary>The base value, and beside it what improving has added.</summary>
    public string Describe(int lv) =>
        Gain(0, lv) is not 0 and var bonus
            ? Localization.Format(HasBonusText ? $"{Key}_1" : Key, Shown(Value), bonus)
            : Localization.Format(Key, Shown(Value));

    private static EquipmentStat Health(JxLocalEquipmentInfo info) => new("HP_AFFIX", info.m_hp, info.m_hpUpgradeRate);

    private static EquipmentStat Speed(JxLocalEquipmentInfo info) =>
        new("SPEED_AFFIX", info.m_speed, info.m_speedUpgradeRate);

    private static EquipmentStat Dodge(JxLocalEquipmentInfo info) =>
        new("DODGE_AFFIX", info.m_dodge, info.m_dodgeUpgradeRate, IsRate: true);

    private static EquipmentStat[] Combat(JxLocalEquipmentInfo info) =>
        [
            new("PHYSICAL_DMG_AFFIX", info.m_physicalDamage, info.m_physicalDmgUpgradeRate),
            new("MAGICAL_DMG_AFFIX", info.m_magicalDamage, info.m_magicalDmgUpgradeRate),
            new("PHYSICAL_DEF_AFFIX", info.m_physicalDefence, info.m_physicalDefUpgradeRate),
            new("MAGICAL_DEF_AFFIX", info.m_magicalDefence, info.m_magicalDefUpgradeRate),
        ];

    private static EquipmentStat[] Criticals(JxLocalEquipmentInfo info) =>
        [
            new("CRITICAL_RATE_AFFIX", info.m_criticalRate, info.m_criticalUpgradeRate, IsRate: true),
            new("CRITICAL_DMG_AFFIX", info.m_criticalDamage, info.m_criticalDmgUpgradeRate, IsRate: true),
        ];

    /// <summary>
    /// Without bonus text, Describe formats the plain key instead of the one ending in _1, still
    /// passing the bonus as second argument.
    /// </summary>
    private static EquipmentStat[] Specials(JxLocalEquipmentInfo info) =>
        [
            new("WEAKNESS_ATK_AFFIX", info.m_weaknessAtkRate, info.m_weaknessAtkUpgradeRate, IsRate: true),
            new("BLOCK_AFFIX", info.m_blockRate, info.m_blockUpgradeRate, IsRate: true, HasBonusText: false),
            new(
                "PENETRATION_AFFIX",
                info.m_penetrationRate,
                info.m_penetrationUpgradeRate,
                IsRate: true,
                HasBonusText: false
            ),
        ];

    /// <summary>
    /// Stats that are not rates drop their fraction at each level, before Gain subtracts. Base 10
    /// with rate 0.4 is 10.8 at level 2 and 11.2 at level 3, cut to 10 and 11, so that step gains
    /// 1.
    /// </summary>
    private float At(int lv) => IsRate ? ValueAt(Value, lv, UpgradeRate) : (int)ValueAt(Value, lv, UpgradeRate);

    /// <summary>
    /// Only rates are scaled and rounded; other amounts were already cut to whole numbers by At, or
    /// are the base value as given.
    /// </summary>
    private float Shown(float amount) => IsRate ? MathF.Round(amount * Percent, ShownDecimals) : amount;
}
