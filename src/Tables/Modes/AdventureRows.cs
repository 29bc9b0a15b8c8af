namespace Fernreach.Tables.Modes;

/// <summary>A node of the challenge map. The nodes of a region are adjacent.</summary>
[ProtoContract]
public sealed partial class JxLocalCoorDinatesInfo : Extensible
{
    /// <summary>Region id.</summary>
    [ProtoMember(1)]
    public int m_Id { get; set; }

    [ProtoMember(2)]
    public int m_NodeId { get; set; }

    /// <summary>How many following nodes it is joined to.</summary>
    [ProtoMember(3)]
    public int m_Branch { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_Position { get; set; } = "";

    [ProtoMember(5)]
    public int m_NodeAttributeId { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_AreaName { get; set; } = "";
}

/// <summary>One level of a node.</summary>
[ProtoContract]
public sealed partial class JxLocalNodeInfo : Extensible
{
    [ProtoMember(1)]
    public int m_NodeAttributeId { get; set; }

    [ProtoMember(2)]
    public int m_Lv { get; set; }

    /// <summary>Stars.</summary>
    [ProtoMember(3)]
    public int m_Cost { get; set; }

    [ProtoMember(4)]
    public int m_NodeAttributeAddId { get; set; }
}

/// <summary>The bonus of a node level.</summary>
[ProtoContract]
public sealed partial class JxLocalAttributeInfo : Extensible
{
    [ProtoMember(1)]
    public int m_NodeAttributeAddId { get; set; }

    [ProtoMember(2)]
    public int m_PetType { get; set; }

    /// <summary>Stat 1 to 5.</summary>
    [ProtoMember(3)]
    public int m_Type { get; set; }

    [ProtoMember(4)]
    public int m_IsPercent { get; set; }

    [ProtoMember(5)]
    public int m_AttributeValue { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_Desc { get; set; } = "";
}

/// <summary>A reward for handbook progress.</summary>
[ProtoContract]
public sealed partial class JxLocalBookRewardInfo : Extensible
{
    [ProtoMember(1)]
    public int m_petBookProgress { get; set; }

    [ProtoMember(2)]
    public int m_petBookReward { get; set; }
}

/// <summary>A difficulty of the gold or experience zone.</summary>
[ProtoContract]
public sealed partial class JxLocalRewardInstanceInfo : Extensible
{
    [ProtoMember(1)]
    public int diffLevel { get; set; }

    [ProtoMember(2)]
    public int enemyId { get; set; }

    [ProtoMember(3)]
    public int rewardSum { get; set; }

    /// <summary>Per round: gold is lost, experience is gained.</summary>
    [ProtoMember(4)]
    public int rewardFixed { get; set; }

    /// <summary>Drop id.</summary>
    [ProtoMember(5)]
    public int fixRewards { get; set; }

    [ProtoMember(6)]
    public int lvUnlock { get; set; }

    /// <summary>1 gold, 2 experience.</summary>
    [ProtoMember(7)]
    public int sysType { get; set; }
}

/// <summary>A move barred against a zone's boss.</summary>
[ProtoContract]
public sealed partial class JxGlodExpLimitSkillData : Extensible
{
    [ProtoMember(1)]
    public int m_EnemyId { get; set; }

    [ProtoMember(2)]
    public int m_LimitSkillId { get; set; }
}

/// <summary>Root of the trial bonus table.</summary>
[ProtoContract]
public sealed partial class JxAnimalTrailBuffInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxAnimalTrailBuffData> m_buffList { get; } = [];
}

/// <summary>A bonus in trial battles.</summary>
[ProtoContract]
public sealed partial class JxAnimalTrailBuffData : Extensible
{
    /// <summary>1 to 7 add to the player's stats and power; 8 to 14 raise the enemy's by a percentage.</summary>
    [ProtoMember(1)]
    public int m_buffId { get; set; }

    [ProtoMember(2)]
    public int m_buffIcon { get; set; }

    [ProtoMember(3)]
    public int m_buffEffectType { get; set; }

    [ProtoMember(4)]
    public int m_buffType { get; set; }

    [ProtoMember(5)]
    public int m_buffValueType { get; set; }

    [ProtoMember(6)]
    public int m_buffValue { get; set; }

    [ProtoMember(7), DefaultValue("")]
    public string m_buffDesc { get; set; } = "";
}
