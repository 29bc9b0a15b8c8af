/*
 * Describes the guild's fruit tree and its creature research as protobuf-net rows without
 * behaviour. The classes hold no references to one another; where rows belong together they share
 * a plain number, and the reading code has to match them up. A number that is absent from the data
 * stays 0, which matters for m_researchEffect: a missing factor reads as 0, not as a neutral 1.
 */
namespace Fernreach.Tables.Guilds;

/// <summary>Terms of watering and fertilising the fruit tree.</summary>
[ProtoContract]
public sealed partial class JxFruitTreeData : Extensible
{
    [ProtoMember(1)]
    public int m_waterNumer { get; set; }

    [ProtoMember(2)]
    public int m_fertilizerNumber { get; set; }

    /// <summary>
    /// Watering and fertilising have parallel terms, but their tags are not adjacent: prop id, prop
    /// number and time reduction sit at 3, 4 and 9 for water, and at 6, 7 and 10 for fertiliser.
    /// </summary>
    [ProtoMember(3)]
    public int m_waterPropId { get; set; }

    [ProtoMember(4)]
    public int m_waterPropNumber { get; set; }

    [ProtoMember(5)]
    public int m_waterContribution { get; set; }

    [ProtoMember(6)]
    public int m_fertilizerPropId { get; set; }

    [ProtoMember(7)]
    public int m_fertilizerPropNumber { get; set; }

    /// <summary>
    /// Takes the place in the fertiliser group that m_waterContribution has in the water group,
    /// right after the prop id and number: tag 8 against tag 5.
    /// </summary>
    [ProtoMember(8)]
    public int m_fertilizerFertilizer { get; set; }

    [ProtoMember(9)]
    public int m_waterReduceTime { get; set; }

    [ProtoMember(10)]
    public int m_fertilizerReduceTime { get; set; }
}

/// <summary>A research level.</summary>
[ProtoContract]
public sealed partial class JxPetResarchData : Extensible
{
    [ProtoMember(1)]
    public int m_researchGrade { get; set; }

    [ProtoMember(2)]
    public int m_researchGradeExp { get; set; }
}

/// <summary>A guild research.</summary>
[ProtoContract]
public sealed partial class JxPResarchScienceData : Extensible
{
    [ProtoMember(1)]
    public int m_researchId { get; set; }

    /// <summary>
    /// DefaultValue and the initialiser must stay equal. A value equal to DefaultValue is not
    /// written, and on reading the property then keeps what the initialiser gave it; if the two
    /// differed, the text would change in a round trip.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_researchName { get; set; } = "";

    [ProtoMember(3)]
    public int m_researchIconId { get; set; }

    /// <summary>Slot 1 to 7.</summary>
    [ProtoMember(4)]
    public int m_effectType { get; set; }

    /// <summary>A factor.</summary>
    [ProtoMember(5)]
    public float m_researchEffect { get; set; }

    [ProtoMember(6)]
    public int m_unlockCondition { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string m_researchDescribe { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string m_unlockResearchDes { get; set; } = "";

    /// <summary>
    /// Matches m_researchTypeId in JxResearchAttributeData, where the element is kept. Several
    /// researches can carry the same type, so going from a type back to a research may give more
    /// than one row.
    /// </summary>
    [ProtoMember(9)]
    public int m_researchTypeId { get; set; }
}

/// <summary>What researching a creature of a rarity yields.</summary>
[ProtoContract]
public sealed partial class JxResearchSysData : Extensible
{
    /// <summary>
    /// The key of the row. Both yields below hang on rarity alone, so two species of the same
    /// rarity get the same numbers from it.
    /// </summary>
    [ProtoMember(1)]
    public int m_petRarity { get; set; }

    [ProtoMember(2)]
    public int m_getContributionDegree { get; set; }

    [ProtoMember(3)]
    public int m_getPetExp { get; set; }
}

/// <summary>Items that clearing a creature takes.</summary>
[ProtoContract]
public sealed partial class JxPetClearData : Extensible
{
    [ProtoMember(1)]
    public int m_petClearId { get; set; }

    /// <summary>
    /// First of two pairs of prop id and number, at tags 2 and 3; the second uses 4 and 5. A pair
    /// the data leaves out reads as id 0 with number 0.
    /// </summary>
    [ProtoMember(2)]
    public int m_characterClearPropId { get; set; }

    [ProtoMember(3)]
    public int m_characterClearPropNumber { get; set; }

    [ProtoMember(4)]
    public int m_characterClearPropId_2 { get; set; }

    [ProtoMember(5)]
    public int m_characterClearPropNumber_2 { get; set; }
}

/// <summary>The element of a research type.</summary>
[ProtoContract]
public sealed partial class JxResearchAttributeData : Extensible
{
    [ProtoMember(1)]
    public int m_researchTypeId { get; set; }

    [ProtoMember(2)]
    public int m_petAttribute { get; set; }
}
