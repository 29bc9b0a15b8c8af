namespace Fernreach.Tables.Accounts;

/// <summary>A mount.</summary>
[ProtoContract]
public sealed partial class JxMountInfo : Extensible
{
    [ProtoMember(1)]
    public int m_mountId { get; set; }

    /// <summary>Listed when above 0.</summary>
    [ProtoMember(2)]
    public int m_isOpen { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_mountName { get; set; } = "";

    [ProtoMember(4)]
    public int m_petId { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_mountResource { get; set; } = "";

    [ProtoMember(6)]
    public int m_mountCondition { get; set; }

    /// <summary>Its upgrade ladder.</summary>
    [ProtoMember(7)]
    public int m_mountAttributeId { get; set; }

    /// <summary>Speed factor while riding.</summary>
    [ProtoMember(8)]
    public float m_moveArgs { get; set; }

    [ProtoMember(9)]
    public float m_mountNameHigh { get; set; }
}

/// <summary>How a mount is unlocked.</summary>
[ProtoContract]
public sealed partial class JxMountConditionInfo : Extensible, IUnlockCondition
{
    [ProtoMember(1)]
    public int m_unlockConditionId { get; set; }

    /// <summary>1 items, 2 purchase, 3 task, 4 area, 5 handbook count, 6 wins.</summary>
    [ProtoMember(2)]
    public int m_conditionType { get; set; }

    /// <summary>The id or number that kinds 2 to 6 ask for.</summary>
    [ProtoMember(3)]
    public int m_specialCost { get; set; }

    [ProtoMember(4)]
    public int m_item1Cost { get; set; }

    [ProtoMember(5)]
    public int m_item1Number { get; set; }

    [ProtoMember(6)]
    public int m_item2Cost { get; set; }

    [ProtoMember(7)]
    public int m_item2Number { get; set; }
}

/// <summary>One level of a mount's ladder. The bonuses of all levels reached add up.</summary>
[ProtoContract]
public sealed partial class JxMountAttributeInfo : Extensible
{
    [ProtoMember(1)]
    public int m_attributeId { get; set; }

    [ProtoMember(2)]
    public int m_mountLevel { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_mountLevelText { get; set; } = "";

    [ProtoMember(4)]
    public int m_Item1Id { get; set; }

    [ProtoMember(5)]
    public int m_Item1Amount { get; set; }

    [ProtoMember(6)]
    public int m_Item2Id { get; set; }

    [ProtoMember(7)]
    public int m_Item2Amount { get; set; }

    [ProtoMember(8)]
    public int m_Item3Id { get; set; }

    [ProtoMember(9)]
    public int m_Item3Amount { get; set; }

    [ProtoMember(10)]
    public int m_isTop { get; set; }

    [ProtoMember(11)]
    public int m_isFixation { get; set; }

    /// <summary>Stat 1 to 6, or 7 for move power.</summary>
    [ProtoMember(12)]
    public int m_attributeType { get; set; }

    [ProtoMember(13)]
    public int m_effectType { get; set; }

    [ProtoMember(14)]
    public float m_attributeValue { get; set; }

    [ProtoMember(15), DefaultValue("")]
    public string m_attributeDes { get; set; } = "";

    /// <summary>Selects the level-colour row.</summary>
    [ProtoMember(16)]
    public int m_stage { get; set; }
}

/// <summary>How the levels of a stage are drawn.</summary>
[ProtoContract]
public sealed partial class JxLocalMountLevelColor : Extensible
{
    /// <summary>The stage.</summary>
    [ProtoMember(1)]
    public int m_mountTop { get; set; }

    [ProtoMember(2)]
    public int m_nodeCount { get; set; }

    /// <summary>Node of each level, from 1, separated by ",".</summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_nodeDisplay { get; set; } = "";

    /// <summary>Sprite of a lit node.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_starColor { get; set; } = "";
}
