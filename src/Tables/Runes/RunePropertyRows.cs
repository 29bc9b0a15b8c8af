/*
 * Two flat records of stat numbers, with no logic, that protobuf-net reads and writes. In the
 * first, base values have even field numbers from 2 to 26, and the increment of each has the next
 * odd number, so m_hpValue is 2 and m_hpIncValue is 3. The second has no increments. The numbers
 * identify the data on the wire, so a property may be moved in the source, but its number and type
 * must stay.
 */
namespace Fernreach.Tables.Runes;

/// <summary>Stat bonuses of a single rune and their increments.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneSingleProperty : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_hpValue { get; set; }

    [ProtoMember(3)]
    public int m_hpIncValue { get; set; }

    /// <summary>
    /// A float, where the flat pair above is int. The two have different wire types, so changing
    /// one to the other makes stored data unreadable under this number.
    /// </summary>
    [ProtoMember(4)]
    public float m_hpPercent { get; set; }

    [ProtoMember(5)]
    public float m_hpIncPercent { get; set; }

    [ProtoMember(6)]
    public int m_phyDmgValue { get; set; }

    [ProtoMember(7)]
    public int m_phyDmgIncValue { get; set; }

    [ProtoMember(8)]
    public float m_phyDmgPercent { get; set; }

    [ProtoMember(9)]
    public float m_phyDmgIncPercent { get; set; }

    [ProtoMember(10)]
    public int m_magDmgValue { get; set; }

    [ProtoMember(11)]
    public int m_magDmgIncValue { get; set; }

    [ProtoMember(12)]
    public float m_magDmgPercent { get; set; }

    [ProtoMember(13)]
    public float m_magDmgIncPercent { get; set; }

    [ProtoMember(14)]
    public int m_phyDefValue { get; set; }

    [ProtoMember(15)]
    public int m_phyDefIncValue { get; set; }

    [ProtoMember(16)]
    public float m_phyDefPercent { get; set; }

    [ProtoMember(17)]
    public float m_phyDefIncPercent { get; set; }

    [ProtoMember(18)]
    public int m_magDefValue { get; set; }

    [ProtoMember(19)]
    public int m_magDefIncValue { get; set; }

    [ProtoMember(20)]
    public float m_magDefPercent { get; set; }

    [ProtoMember(21)]
    public float m_magDefIncPercent { get; set; }

    /// <summary>
    /// From here on a stat has one pair instead of two, with no percent members.
    /// </summary>
    [ProtoMember(22)]
    public float m_criticalValue { get; set; }

    [ProtoMember(23)]
    public float m_criticalIncValue { get; set; }

    [ProtoMember(24)]
    public float m_dodgeValue { get; set; }

    [ProtoMember(25)]
    public float m_dodgeIncValue { get; set; }

    [ProtoMember(26)]
    public int m_speedValue { get; set; }

    [ProtoMember(27)]
    public int m_speedIncValue { get; set; }
}

/// <summary>Stat bonuses of a rune set.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneSetProperty : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_hpValue { get; set; }

    /// <summary>
    /// An int here but a float in JxLocalRuneSingleProperty, so copying a percent from there needs
    /// a cast that drops the fraction.
    /// </summary>
    [ProtoMember(3)]
    public int m_hpPercent { get; set; }

    [ProtoMember(4)]
    public int m_phyDmgValue { get; set; }

    [ProtoMember(5)]
    public int m_phyDmgPercent { get; set; }

    [ProtoMember(6)]
    public int m_magDmgValue { get; set; }

    [ProtoMember(7)]
    public int m_magDmgPercent { get; set; }

    [ProtoMember(8)]
    public int m_phyDefValue { get; set; }

    [ProtoMember(9)]
    public int m_phyDefPercent { get; set; }

    [ProtoMember(10)]
    public int m_magDefValue { get; set; }

    [ProtoMember(11)]
    public int m_magDefPercent { get; set; }

    [ProtoMember(12)]
    public int m_speedValue { get; set; }

    /// <summary>
    /// Dodge precedes critical here, the reverse of the single rune's record. Match the two records
    /// by name, not by position or number.
    /// </summary>
    [ProtoMember(13)]
    public float m_dodgeValue { get; set; }

    [ProtoMember(14)]
    public float m_criticalValue { get; set; }

    [ProtoMember(15)]
    public float m_criticalDmgValue { get; set; }

    [ProtoMember(16)]
    public float m_blockValue { get; set; }

    [ProtoMember(17)]
    public float m_penetrationValue { get; set; }

    [ProtoMember(18)]
    public float m_weaknessAtkValue { get; set; }
}
