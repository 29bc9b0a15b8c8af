/*
 * Holds the table rows for trainer equipment: the pieces, the strengthening levels and the suits,
 * each in its own list on JxElfCenterInfo. The rows only carry data and check nothing, so a number
 * missing from the data reads as 0 and a missing text as an empty string.
 */
namespace Fernreach.Tables.Centre;

/// <summary>A piece of trainer equipment.</summary>
[ProtoContract]
public sealed partial class JxEquipmentSysData : Extensible
{
    [ProtoMember(1)]
    public int m_equipmentId { get; set; }

    [ProtoMember(2)]
    public int m_equipmentPosition { get; set; }

    [ProtoMember(3)]
    public int m_equipmentType { get; set; }

    [ProtoMember(4)]
    public int m_baseEquipmentAttribute { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_upAttribute { get; set; } = "";

    [ProtoMember(6)]
    public int m_equipmentMax { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string m_equipmentDescribe { get; set; } = "";
}

/// <summary>A strengthening level of trainer equipment.</summary>
[ProtoContract]
public sealed partial class JxEquipmentStrengData : Extensible
{
    [ProtoMember(1)]
    public int m_equipmentStrengthenLv { get; set; }

    /// <summary>
    /// Kept as raw text, as is m_strengthenNeedNum; nothing is parsed on load, so code that turns
    /// either into numbers must cope with an empty string.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_strengthenNeed { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_strengthenNeedNum { get; set; } = "";

    [ProtoMember(4)]
    public int m_equipmentTop { get; set; }
}

/// <summary>A suit of trainer equipment.</summary>
[ProtoContract]
public sealed partial class JxEquipmentSuitData : Extensible
{
    [ProtoMember(1)]
    public int m_equipmentSuitId { get; set; }

    [ProtoMember(2)]
    public int m_crystalCost { get; set; }

    [ProtoMember(3)]
    public int m_priceCost { get; set; }

    [ProtoMember(4)]
    public int m_vipCondition { get; set; }
}
