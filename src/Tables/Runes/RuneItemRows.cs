namespace Fernreach.Tables.Runes;

/// <summary>A rune described on its own. No table holds it.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneSingleInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3)]
    public int m_iconId { get; set; }

    [ProtoMember(4)]
    public int m_rare { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(6)]
    public int m_position { get; set; }

    [ProtoMember(7)]
    public int m_imprCondition { get; set; }

    [ProtoMember(8)]
    public int m_baseProperty { get; set; }

    [ProtoMember(9)]
    public List<int> m_extAttrNumList { get; } = [];

    [ProtoMember(10)]
    public int m_salvageDropId { get; set; }
}

/// <summary>A set of runes and its bonuses.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneSetInfo : Extensible
{
    [ProtoMember(1)]
    public List<int> m_idList { get; } = [];

    [ProtoMember(2)]
    public List<Info> m_infoList { get; } = [];

    /// <summary>A set bonus and the pieces it needs.</summary>
    [ProtoContract]
    public sealed partial class Info : Extensible
    {
        [ProtoMember(1)]
        public int propertyId { get; set; }

        [ProtoMember(2)]
        public int needAmount { get; set; }
    }
}

/// <summary>Cost and chance of one improvement step.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneImprInfo : Extensible
{
    [ProtoMember(1)]
    public int m_rare { get; set; }

    [ProtoMember(2)]
    public int m_lv { get; set; }

    [ProtoMember(3)]
    public List<CostInfo> m_costInfoList { get; } = [];

    [ProtoMember(4)]
    public float succRate { get; set; }

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class CostInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}

/// <summary>Cost of one property reroll.</summary>
[ProtoContract]
public sealed partial class JxLocalRunePropRerollInfo : Extensible
{
    [ProtoMember(1)]
    public int m_timeCount { get; set; }

    [ProtoMember(2)]
    public int m_rare { get; set; }

    [ProtoMember(3)]
    public List<CostInfo> m_costList { get; } = [];

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class CostInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}

/// <summary>Improvement level that a quality upgrade needs.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneQualityUpgradeCond : Extensible
{
    [ProtoMember(1)]
    public int m_quality { get; set; }

    [ProtoMember(2)]
    public int m_needImprLv { get; set; }
}

/// <summary>The condition for locking a property. It defines no fields and keeps those it reads.</summary>
[ProtoContract]
public sealed partial class JxLocalRuneRerollLockCond : Extensible;
