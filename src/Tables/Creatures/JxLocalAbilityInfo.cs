/*
 * Carries the numbers from which finished stats are worked out; the other part of the class reads
 * them by stat. Six, Total and ValueOf use the six base values alone, while
 * JxCharacterAbility.SetData also feeds each base and its gain through StatModel.Linear at the
 * enemy's level. A block built by Of fills only the six bases, so its gains, ratings and caps stay
 * 0.
 */
namespace Fernreach.Tables.Creatures;

/// <summary>
/// A stat block: base values, their growth per level, and caps. Only the six base values enter stats.
/// </summary>
[ProtoContract]
public sealed partial class JxLocalAbilityInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_hp { get; set; }

    /// <summary>
    /// The gain is a float although the base is an int: SetData cuts the fraction off only after
    /// the level has been applied, so small gains can add up over levels.
    /// </summary>
    [ProtoMember(3)]
    public float m_hpInc { get; set; }

    [ProtoMember(4)]
    public int m_physicalDmg { get; set; }

    [ProtoMember(5)]
    public float m_physicalDmgInc { get; set; }

    [ProtoMember(6)]
    public int m_magicalDmg { get; set; }

    [ProtoMember(7)]
    public float m_magicalDmgInc { get; set; }

    [ProtoMember(8)]
    public int m_physicalDef { get; set; }

    [ProtoMember(9)]
    public float m_physicalDefInc { get; set; }

    [ProtoMember(10)]
    public int m_magicalDef { get; set; }

    [ProtoMember(11)]
    public float m_magicalDefInc { get; set; }

    /// <summary>
    /// SetData keeps the ratings from here on as floats, without the cut to int that the six stats
    /// get.
    /// </summary>
    [ProtoMember(12)]
    public float m_criticalRate { get; set; }

    [ProtoMember(13)]
    public float m_criticalRateInc { get; set; }

    [ProtoMember(14)]
    public float m_criticalDmg { get; set; }

    [ProtoMember(15)]
    public float m_criticalDmgInc { get; set; }

    [ProtoMember(16)]
    public float m_dodge { get; set; }

    [ProtoMember(17)]
    public float m_dodgeInc { get; set; }

    [ProtoMember(18)]
    public int m_speed { get; set; }

    [ProtoMember(19)]
    public float m_speedInc { get; set; }

    [ProtoMember(20)]
    public float m_weaknessAtk { get; set; }

    [ProtoMember(21)]
    public float m_weaknessAtkInc { get; set; }

    [ProtoMember(22)]
    public float m_block { get; set; }

    [ProtoMember(23)]
    public float m_blockInc { get; set; }

    [ProtoMember(24)]
    public float m_penetration { get; set; }

    [ProtoMember(25)]
    public float m_penetrationInc { get; set; }

    [ProtoMember(26)]
    public int m_hpLimit { get; set; }

    [ProtoMember(27)]
    public int m_physicalDamageLimit { get; set; }

    [ProtoMember(28)]
    public int m_physicalDefenceLimit { get; set; }

    /// <summary>
    /// "Special" here is "magical" above: CapOf returns this for E_SPECIAL_DMG, the stat whose
    /// value is m_magicalDmg.
    /// </summary>
    [ProtoMember(29)]
    public int m_specialDamageLimit { get; set; }

    [ProtoMember(30)]
    public int m_specialDefenceLimit { get; set; }

    [ProtoMember(31)]
    public int m_speedLimit { get; set; }
}
