namespace Fernreach.Tables.Moves;

/// <summary>Cost of raising a move from one level. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxLocalSkillUpgradeCondInfo : Extensible
{
    [ProtoMember(1)]
    public int m_lv { get; set; }

    /// <summary>The material, then the gold.</summary>
    [ProtoMember(2)]
    public List<CostItemInfo> m_costItemList { get; } = [];

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class CostItemInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemCount { get; set; }
    }
}

/// <summary>Growth per level of a family of moves.</summary>
[ProtoContract]
public sealed partial class JxLocalSkillUpgradeValue : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_extraValue { get; set; }

    [ProtoMember(3)]
    public List<BuffValue> m_buffValueList { get; } = [];

    /// <summary>Growth of the status slot at the same position.</summary>
    [ProtoContract]
    public sealed partial class BuffValue : Extensible
    {
        [ProtoMember(1)]
        public float m_rate { get; set; }

        [ProtoMember(2)]
        public float m_value { get; set; }
    }
}

/// <summary>One grade of a signature move. Grades ascend from 1 without gaps.</summary>
[ProtoContract]
public sealed partial class JxLocalZMoveInfo : Extensible
{
    [ProtoMember(1)]
    public int m_skillId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_skillName { get; set; } = "";

    [ProtoMember(3)]
    public int m_skillGrade { get; set; }

    [ProtoMember(4)]
    public int m_power { get; set; }

    [ProtoMember(5)]
    public int m_pp { get; set; }

    [ProtoMember(6)]
    public float m_hitRate { get; set; }

    /// <summary>Statuses on offer at a choice grade.</summary>
    [ProtoMember(7)]
    public List<int> m_buff { get; } = [];

    [ProtoMember(8), DefaultValue("")]
    public string m_specialDesc { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string m_interfaceDesc { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string m_skillDesc { get; set; } = "";

    /// <summary>Price of reaching the grade.</summary>
    [ProtoMember(11)]
    public List<CostMet> m_costMetList { get; } = [];

    /// <summary>A choice grade.</summary>
    [ProtoMember(12)]
    public bool m_isNode { get; set; }

    /// <summary>Price of changing the choice.</summary>
    [ProtoMember(13)]
    public List<CostMet> m_buffMetList { get; } = [];
}

/// <summary>An item stack of a signature move's price; id 0 is ignored.</summary>
[ProtoContract]
public sealed partial class CostMet : Extensible
{
    [ProtoMember(1)]
    public int m_costId { get; set; }

    [ProtoMember(2)]
    public int m_costNum { get; set; }
}
