namespace Fernreach.Client.Creatures.Details;

/// <summary>One of the six stats as a list shows it.</summary>
/// <param name="Kind">Its number among the kinds of main stat that a species may have.</param>
public sealed record StatLine(string Key, string Icon, int Kind, Func<JxCharacterAbility, int> Of)
{
    /// <summary>The number that follows the stats where runes add to the moves' power.</summary>
    private const int MovePower = 7;

    /// <summary>In the order in which they are listed: each attack before the defences.</summary>
    public static readonly StatLine[] All =
    [
        new("HP_EX", "NG_Icon_1", 1, stats => stats.m_hp),
        new("PHYSICAL_DMG_EX", "NG_Icon_2", 2, stats => stats.m_physicalDmg),
        new("MAGICAL_DMG_EX", "NG_Icon_4", 3, stats => stats.m_magicalDmg),
        new("PHYSICAL_DEF_EX", "NG_Icon_3", 4, stats => stats.m_physicalDef),
        new("MAGICAL_DEF_EX", "NG_Icon_5", 5, stats => stats.m_magicalDef),
        new("SPEED_EX", "NG_Icon_6", 6, stats => stats.m_speed),
    ];

    /// <summary>The picture of a stat by its <see cref="PBCardAblityType"/>, or of the moves' power; empty for what is neither.</summary>
    public static string IconOf(int stat) => stat is >= 1 and <= MovePower ? $"NG_Icon_{stat}" : "";

    /// <summary>The six rates that follow the stats on a full sheet.</summary>
    public static readonly (string Key, Func<JxCharacterAbility, float> Of)[] Rates =
    [
        ("CRITICAL_RATE_EX", stats => stats.m_criticalRate),
        ("CRITICAL_DMG_EX", stats => stats.m_criticalDmg),
        ("PENETRATION_EX", stats => stats.m_penetration),
        ("BLOCK_EX", stats => stats.m_block),
        ("WEAKNESS_ATK_EX", stats => stats.m_weaknessAtkRate),
        ("DODGE_EX", stats => stats.m_dodge),
    ];
}
