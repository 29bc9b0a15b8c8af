/*
 * Carries the dispatch tables as protobuf-net messages under one root, JxSendInfo. Rows point at
 * each other by plain integer ids, and the root's lookups scan a list and take the first match, so
 * a later row with the same id is ignored. A mission's requirements are matched against the team's
 * skills, whose effects then feed the chance, the minutes and the double reward. The member
 * numbers are the wire format, so stored values stop reaching a property whose number changes.
 */
namespace Fernreach.Tables.Quests;

/// <summary>The rows of the dispatch missions.</summary>
[ProtoContract]
public sealed partial class JxSendInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxSendData> m_SendList { get; } = [];

    [ProtoMember(2)]
    public List<JxSendRequirementData> m_SendRequirementList { get; } = [];

    [ProtoMember(3)]
    public List<JxSendSkillListData> m_SendSkillList { get; } = [];

    /// <summary>
    /// SkillsOf returns a creature's skill ids in the order of these rows.
    /// </summary>
    [ProtoMember(4)]
    public List<JxSendSkillData> m_SendSkill { get; } = [];

    [ProtoMember(5)]
    public List<JxSendForceCoefficienData> m_SendForceList { get; } = [];
}

/// <summary>A dispatch mission.</summary>
[ProtoContract]
public sealed partial class JxSendData : Extensible
{
    [ProtoMember(1)]
    public int m_sendId { get; set; }

    /// <summary>1 standing, anything else limited in time.</summary>
    [ProtoMember(2)]
    public int m_sendType { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_sendName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_sendIcon { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_appearTime { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_renewTime { get; set; } = "";

    [ProtoMember(7)]
    public int m_existTime { get; set; }

    /// <summary>Duration in minutes.</summary>
    [ProtoMember(8)]
    public int m_endTime { get; set; }

    /// <summary>Multiplied by the coefficient of the player's level.</summary>
    [ProtoMember(9)]
    public int m_recommendPower { get; set; }

    [ProtoMember(10)]
    public int m_basicDrop { get; set; }

    [ProtoMember(11)]
    public int m_besidesDrop { get; set; }

    /// <summary>
    /// Outlook takes this and the next three as skill ids: it keeps those that the team brings and
    /// looks them up in m_SendSkill, so an id that stands here twice counts once.
    /// </summary>
    [ProtoMember(12)]
    public int m_requirementId1 { get; set; }

    [ProtoMember(13)]
    public int m_requirementId2 { get; set; }

    [ProtoMember(14)]
    public int m_requirementId3 { get; set; }

    [ProtoMember(15)]
    public int m_requirementId4 { get; set; }
}

/// <summary>A dispatch skill.</summary>
[ProtoContract]
public sealed partial class JxSendSkillData : Extensible
{
    [ProtoMember(1)]
    public int m_sendSkill { get; set; }

    /// <summary>1 adds success chance, 2 shortens the mission, 3 adds to the double reward.</summary>
    [ProtoMember(3)]
    public int m_effectType { get; set; }

    /// <summary>
    /// Percentage points, summed over the met requirements. With power 600 of 1000 asked, 15 gives
    /// a chance of 0.75; 25 on a mission of 90 minutes takes off 22 and leaves 68. Shortening cuts
    /// each value to a whole number before the sum, the double reward only after it.
    /// </summary>
    [ProtoMember(4)]
    public float m_effectParameter { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_sendSkillIcon { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string m_sendSkillDescribe { get; set; } = "";

    /// <summary>Granted by 1 rarity, 2 element, 3 gender, 4 species, 5 move; m_type_n holds the value.</summary>
    [ProtoMember(8)]
    public int m_additionTypee { get; set; }

    [ProtoMember(9)]
    public int m_type_1 { get; set; }

    [ProtoMember(10)]
    public int m_type_2 { get; set; }

    [ProtoMember(11)]
    public int m_type_3 { get; set; }

    [ProtoMember(12), DefaultValue("")]
    public string m_type_4 { get; set; } = "";

    /// <summary>
    /// One number shared with the card's moves is enough to grant the skill.
    /// </summary>
    [ProtoMember(13), DefaultValue("")]
    public string m_type_5 { get; set; } = "";
}

/// <summary>The power coefficient of a player level.</summary>
[ProtoContract]
public sealed partial class JxSendForceCoefficienData : Extensible
{
    [ProtoMember(1)]
    public int m_playerLv { get; set; }

    /// <summary>
    /// RewardAt divides this by the value at level 10 and holds the result at 1 or more: 2 there
    /// and 5 here turn 100 gold into 250.
    /// </summary>
    [ProtoMember(2)]
    public float m_recommendForce { get; set; }
}

/// <summary>A requirement of a mission.</summary>
[ProtoContract]
public sealed partial class JxSendRequirementData : Extensible
{
    [ProtoMember(1)]
    public int m_requirementId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_requirementIcon { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_requirementName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_ResearchNumberLimit { get; set; } = "";
}

/// <summary>A set of dispatch skills.</summary>
[ProtoContract]
public sealed partial class JxSendSkillListData : Extensible
{
    [ProtoMember(1)]
    public int m_sendSkillList { get; set; }

    [ProtoMember(2)]
    public int m_sendSkill1 { get; set; }

    [ProtoMember(3)]
    public int m_sendSkill2 { get; set; }

    [ProtoMember(4)]
    public int m_sendSkill3 { get; set; }
}
