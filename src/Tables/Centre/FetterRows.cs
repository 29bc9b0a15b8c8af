/*
 * Defines fetters and their levels as plain data rows that protobuf-net fills. A fetter row names
 * its species, and the level rows that share its m_fettersId carry the condition and effect of
 * each level. Rows are matched on the wire by member number, not by property name, so a number
 * must keep its meaning while existing data is read.
 */
namespace Fernreach.Tables.Centre;

/// <summary>A fetter: a set of up to five species.</summary>
[ProtoContract]
public sealed partial class JxPetBookFettersData : Extensible
{
    /// <summary>The series it belongs to.</summary>
    [ProtoMember(1)]
    public int m_petBookFettersId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_petBookFettersName { get; set; } = "";

    [ProtoMember(3)]
    public int m_fettersId { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_fettersName { get; set; } = "";

    /// <summary>
    /// The set holds up to five species, so a slot left out of the data reads 0 and a loop over the
    /// five must skip it.
    /// </summary>
    [ProtoMember(5)]
    public int m_fettersPet_1 { get; set; }

    [ProtoMember(6)]
    public int m_fettersPet_2 { get; set; }

    [ProtoMember(7)]
    public int m_fettersPet_3 { get; set; }

    [ProtoMember(8)]
    public int m_fettersPet_4 { get; set; }

    [ProtoMember(9)]
    public int m_fettersPet_5 { get; set; }

    [ProtoMember(10)]
    public int m_uclockLv { get; set; }

    [ProtoMember(11)]
    public int m_uclockVipLv { get; set; }

    [ProtoMember(12)]
    public int m_picId { get; set; }
}

/// <summary>One level of a fetter.</summary>
[ProtoContract]
public sealed partial class JxPetBookFettersSysData : Extensible
{
    [ProtoMember(1)]
    public int m_fettersId { get; set; }

    /// <summary>
    /// Needed with m_fettersId to pick one row, since a fetter with three levels has three rows
    /// under the same id.
    /// </summary>
    [ProtoMember(2)]
    public int m_fettersLv { get; set; }

    /// <summary>Condition: 1 quality, 2 star, 3 level, 4 fixed.</summary>
    [ProtoMember(3)]
    public int m_fettersType { get; set; }

    [ProtoMember(4)]
    public int m_fettersNumber { get; set; }

    [ProtoMember(5)]
    public int m_fettersEffectType { get; set; }

    /// <summary>Above 0 the effect is an amount, otherwise a factor.</summary>
    [ProtoMember(6)]
    public int m_fettersEffectCondition { get; set; }

    [ProtoMember(7)]
    public int m_petElement { get; set; }

    /// <summary>
    /// Read together with m_fettersEffectCondition: 50 beside a condition of 1 is an amount of 50,
    /// while 0.1 beside 0 is a factor.
    /// </summary>
    [ProtoMember(8)]
    public float m_fettersEffectNumber { get; set; }
}
