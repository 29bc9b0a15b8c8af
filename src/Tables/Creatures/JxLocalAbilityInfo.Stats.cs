using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Tables.Creatures;

public partial class JxLocalAbilityInfo
{
    /// <summary>The six base values, in the order in which windows list them.</summary>
    public int[] Six() => [m_hp, m_physicalDmg, m_physicalDef, m_magicalDmg, m_magicalDef, m_speed];

    /// <summary>The sum of the six base values.</summary>
    public int Total => m_hp + m_physicalDmg + m_physicalDef + m_magicalDmg + m_magicalDef + m_speed;

    /// <summary>A block that holds six values and nothing else.</summary>
    public static JxLocalAbilityInfo Of(Func<PBCardAblityType, int> value) =>
        new()
        {
            m_hp = value(E_HP),
            m_physicalDmg = value(E_PHYDMG),
            m_physicalDef = value(E_PHYDEF),
            m_magicalDmg = value(E_SPECIAL_DMG),
            m_magicalDef = value(E_SPECIAL_DEF),
            m_speed = value(E_SPEED),
        };

    public int ValueOf(PBCardAblityType stat) =>
        stat switch
        {
            E_HP => m_hp,
            E_PHYDMG => m_physicalDmg,
            E_PHYDEF => m_physicalDef,
            E_SPECIAL_DMG => m_magicalDmg,
            E_SPECIAL_DEF => m_magicalDef,
            E_SPEED => m_speed,
            _ => 0,
        };

    /// <summary>How far a creature's own base value may be raised.</summary>
    public int CapOf(PBCardAblityType stat) =>
        stat switch
        {
            E_HP => m_hpLimit,
            E_PHYDMG => m_physicalDamageLimit,
            E_PHYDEF => m_physicalDefenceLimit,
            E_SPECIAL_DMG => m_specialDamageLimit,
            E_SPECIAL_DEF => m_specialDefenceLimit,
            E_SPEED => m_speedLimit,
            _ => 0,
        };

    /// <summary>The six values in the form that a creature record carries.</summary>
    public List<Ability> ToList() =>
        [.. Enum.GetValues<PBCardAblityType>().Select(stat => new Ability { type = (int)stat, value = ValueOf(stat) })];
}
