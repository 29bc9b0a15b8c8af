/*
 * Describes groups that a player fills with owned creatures, split over rows that refer to each
 * other by id. A group row leads to its species through m_setId, to its opening rule through
 * m_groupUnlockCondition, and, for each of four levels, to a bonus row and a condition row.
 * JxPropertyInfo holds each kind in a separate list, and nothing here checks that an id has a row,
 * so a lookup can come back empty.
 */
namespace Fernreach.Tables.Centre;

/// <summary>A group to fill with owned creatures, with a bonus and a condition per level.</summary>
[ProtoContract]
public sealed partial class JxRbGroupData : Extensible
{
    [ProtoMember(1)]
    public int m_groupId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_groupName { get; set; } = "";

    /// <summary>
    /// Matches m_unlockConditionId of a JxRbGroupUnlockCondData row; it is an id, not a player
    /// level.
    /// </summary>
    [ProtoMember(3)]
    public int m_groupUnlockCondition { get; set; }

    [ProtoMember(4)]
    public int m_setId { get; set; }

    /// <summary>
    /// Id of the JxRbGroupAbilityData row for level 1, paired with m_abilityCondition_1. Levels run
    /// in order up to the first 0, so bonuses of 11, 12, 0, 14 give two levels and the fourth is
    /// not reached.
    /// </summary>
    [ProtoMember(5)]
    public int m_abilityIncrease_1 { get; set; }

    /// <summary>
    /// Id of the JxRbGroupAbilityCondData row that states what the members need for level 1.
    /// </summary>
    [ProtoMember(6)]
    public int m_abilityCondition_1 { get; set; }

    /// <summary>The first bonus that is 0 ends the levels.</summary>
    [ProtoMember(7)]
    public int m_abilityIncrease_2 { get; set; }

    [ProtoMember(8)]
    public int m_abilityCondition_2 { get; set; }

    [ProtoMember(9)]
    public int m_abilityIncrease_3 { get; set; }

    [ProtoMember(10)]
    public int m_abilityCondition_3 { get; set; }

    [ProtoMember(11)]
    public int m_abilityIncrease_4 { get; set; }

    [ProtoMember(12)]
    public int m_abilityCondition_4 { get; set; }

    /// <summary>Tab: 1 special, 2 attack, 3 defence.</summary>
    [ProtoMember(13)]
    public int m_rbGroupType { get; set; }

    [ProtoMember(14)]
    public int m_elementEffect { get; set; }
}

/// <summary>The species of a group.</summary>
[ProtoContract]
public sealed partial class JxRbGroupSetData : Extensible
{
    [ProtoMember(1)]
    public int m_setId { get; set; }

    [ProtoMember(2)]
    public int m_setNum { get; set; }

    [ProtoMember(3)]
    public int m_rbId_1 { get; set; }

    [ProtoMember(4)]
    public int m_rbId_2 { get; set; }

    [ProtoMember(5)]
    public int m_rbId_3 { get; set; }

    [ProtoMember(6)]
    public int m_rbId_4 { get; set; }

    [ProtoMember(7)]
    public int m_rbId_5 { get; set; }
}

/// <summary>When a group opens.</summary>
[ProtoContract]
public sealed partial class JxRbGroupUnlockCondData : Extensible
{
    [ProtoMember(1)]
    public int m_unlockConditionId { get; set; }

    /// <summary>1 player level, 2 a count, 3 a task.</summary>
    [ProtoMember(2)]
    public int m_conditionType_1 { get; set; }

    /// <summary>
    /// Its meaning follows m_conditionType_1: a player level for 1, a count for 2, a task for 3.
    /// The same number therefore means nothing without the type beside it.
    /// </summary>
    [ProtoMember(3)]
    public int m_conditionArgs_1 { get; set; }

    [ProtoMember(4)]
    public int m_conditionType_2 { get; set; }

    [ProtoMember(5)]
    public int m_conditionArgs_2 { get; set; }

    [ProtoMember(6)]
    public int m_conditionType_3 { get; set; }

    [ProtoMember(7)]
    public int m_conditionArgs_3 { get; set; }
}

/// <summary>The bonus of a group level, in up to six slots.</summary>
[ProtoContract]
public sealed partial class JxRbGroupAbilityData : Extensible
{
    [ProtoMember(1)]
    public int m_groupIncreaseId { get; set; }

    /// <summary>1 HP, 2 speed, 3 attack, 4 special attack, 5 defence, 6 special defence; 0 ends the slots.</summary>
    [ProtoMember(2)]
    public int m_groupIType_1 { get; set; }

    [ProtoMember(3)]
    public int m_groupISpeArgs_1 { get; set; }

    /// <summary>A fraction.</summary>
    [ProtoMember(4)]
    public float m_increasePercent_1 { get; set; }

    /// <summary>
    /// Uses the codes listed for slot 1, which are not those of PBCardAblityType: 2 is speed here
    /// but E_PHYDMG there, so a direct cast would raise the wrong stat.
    /// </summary>
    [ProtoMember(5)]
    public int m_groupIType_2 { get; set; }

    [ProtoMember(6)]
    public int m_groupISpeArgs_2 { get; set; }

    [ProtoMember(7)]
    public float m_increasePercent_2 { get; set; }

    /// <summary>
    /// Slots must be filled without gaps, because a 0 ends them: types 3, 5, 0, 1 apply attack and
    /// defence, and the HP slot is ignored.
    /// </summary>
    [ProtoMember(8)]
    public int m_groupIType_3 { get; set; }

    [ProtoMember(9)]
    public int m_groupISpeArgs_3 { get; set; }

    [ProtoMember(10)]
    public float m_increasePercent_3 { get; set; }

    [ProtoMember(11)]
    public int m_groupIType_4 { get; set; }

    [ProtoMember(12)]
    public int m_groupISpeArgs_4 { get; set; }

    /// <summary>
    /// A fraction as in slot 1, despite its name: 0.05 stands for 5 per cent, so it must not be
    /// divided by 100 again.
    /// </summary>
    [ProtoMember(13)]
    public float m_increasePercent_4 { get; set; }

    [ProtoMember(14)]
    public int m_groupIType_5 { get; set; }

    [ProtoMember(15)]
    public int m_groupISpeArgs_5 { get; set; }

    [ProtoMember(16)]
    public float m_increasePercent_5 { get; set; }

    [ProtoMember(17)]
    public int m_groupIType_6 { get; set; }

    [ProtoMember(18)]
    public int m_groupISpeArgs_6 { get; set; }

    [ProtoMember(19)]
    public float m_increasePercent_6 { get; set; }
}

/// <summary>What every member needs for a group level.</summary>
[ProtoContract]
public sealed partial class JxRbGroupAbilityCondData : Extensible
{
    [ProtoMember(1)]
    public int m_abilityCondtionId { get; set; }

    [ProtoMember(2)]
    public int m_qualityNeed { get; set; }

    [ProtoMember(3)]
    public int m_starNeed { get; set; }
}
