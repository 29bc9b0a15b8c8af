/*
 * Holds the stats of one piece of equipment as a protobuf message, which JxLocalItemInfo embeds in
 * m_equipmentProperty. It is plain data without logic: fields 2 to 16 are base values, 17 to 25
 * are gains for some of them, and 26 to 31 alternate a base value with its gain. The ProtoMember
 * numbers are the file format, so a property can be renamed freely, but a number must keep its
 * meaning and type or existing tables are misread.
 */
namespace Fernreach.Tables.Items;

/// <summary>The stats of a piece of equipment. An upgrade rate is the gain per improvement level.</summary>
[ProtoContract]
public sealed partial class JxLocalEquipmentInfo : Extensible
{
    [ProtoMember(1)]
    public int m_propertyId { get; set; }

    [ProtoMember(2)]
    public int m_strength { get; set; }

    [ProtoMember(3)]
    public int m_intelligence { get; set; }

    [ProtoMember(4)]
    public int m_vitality { get; set; }

    [ProtoMember(5)]
    public int m_dexterity { get; set; }

    [ProtoMember(6)]
    public int m_agility { get; set; }

    [ProtoMember(7)]
    public int m_physicalDamage { get; set; }

    [ProtoMember(8)]
    public int m_magicalDamage { get; set; }

    [ProtoMember(9)]
    public int m_physicalDefence { get; set; }

    [ProtoMember(10)]
    public int m_magicalDefence { get; set; }

    [ProtoMember(11)]
    public float m_criticalRate { get; set; }

    [ProtoMember(12)]
    public float m_criticalDamage { get; set; }

    [ProtoMember(13)]
    public int m_speed { get; set; }

    /// <summary>
    /// Has no upgrade rate among the gains below, and neither do the attributes in fields 2 to 6.
    /// </summary>
    [ProtoMember(14)]
    public float m_hitRate { get; set; }

    [ProtoMember(15)]
    public float m_dodge { get; set; }

    [ProtoMember(16)]
    public int m_hp { get; set; }

    /// <summary>
    /// Gains are fractional while m_hp is an int, so a total kept as an int needs a rounding step.
    /// </summary>
    [ProtoMember(17)]
    public float m_hpUpgradeRate { get; set; }

    [ProtoMember(18)]
    public float m_physicalDmgUpgradeRate { get; set; }

    [ProtoMember(19)]
    public float m_magicalDmgUpgradeRate { get; set; }

    [ProtoMember(20)]
    public float m_physicalDefUpgradeRate { get; set; }

    [ProtoMember(21)]
    public float m_magicalDefUpgradeRate { get; set; }

    [ProtoMember(22)]
    public float m_criticalUpgradeRate { get; set; }

    [ProtoMember(23)]
    public float m_criticalDmgUpgradeRate { get; set; }

    [ProtoMember(24)]
    public float m_speedUpgradeRate { get; set; }

    [ProtoMember(25)]
    public float m_dodgeUpgradeRate { get; set; }

    [ProtoMember(26)]
    public float m_weaknessAtkRate { get; set; }

    [ProtoMember(27)]
    public float m_weaknessAtkUpgradeRate { get; set; }

    [ProtoMember(28)]
    public float m_blockRate { get; set; }

    [ProtoMember(29)]
    public float m_blockUpgradeRate { get; set; }

    [ProtoMember(30)]
    public float m_penetrationRate { get; set; }

    [ProtoMember(31)]
    public float m_penetrationUpgradeRate { get; set; }
}
