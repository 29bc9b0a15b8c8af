namespace Fernreach.Tables.Growth;

/// <summary>One quality step. The first row of an id also lists the equipment slots.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterUpgradeCond : Extensible
{
    [ProtoMember(1)]
    public int m_conditionId { get; set; }

    [ProtoMember(2)]
    public int m_needLv { get; set; }

    [ProtoMember(3)]
    public int m_needImproveLv { get; set; }

    /// <summary>Entry k is the slot at position k + 1.</summary>
    [ProtoMember(4)]
    public List<Equipment> m_equipmentList { get; } = [];

    [ProtoMember(5)]
    public float m_strIncPercent { get; set; }

    [ProtoMember(6)]
    public float m_intIncPercent { get; set; }

    [ProtoMember(7)]
    public float m_vitIncPercent { get; set; }

    [ProtoMember(8)]
    public float m_agiIncPercent { get; set; }

    [ProtoMember(9)]
    public float m_dexIncPercent { get; set; }

    /// <summary>The quality that the step starts from.</summary>
    [ProtoMember(10)]
    public int m_qualityLv { get; set; }

    [ProtoMember(11)]
    public List<ExpendItem> m_itemList { get; } = [];

    /// <summary>The piece that belongs in a slot, and the level it must reach.</summary>
    [ProtoContract]
    public sealed partial class Equipment : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_level { get; set; }
    }

    /// <summary>An item stack that the step consumes.</summary>
    [ProtoContract]
    public sealed partial class ExpendItem : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}

/// <summary>An improvement curve.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterImproveCond : Extensible
{
    [ProtoMember(1)]
    public int m_conditionId { get; set; }

    /// <summary>Five entries: entry k leads from level k to k + 1.</summary>
    [ProtoMember(2)]
    public List<int> m_needExpList { get; } = [];

    [ProtoMember(3)]
    public float m_hpIncRate { get; set; }

    [ProtoMember(4)]
    public float m_physicalDmgIncRate { get; set; }

    [ProtoMember(5)]
    public float m_magicalDmgIncRate { get; set; }

    [ProtoMember(6)]
    public float m_physicalDefIncRate { get; set; }

    [ProtoMember(7)]
    public float m_magicalDefIncRate { get; set; }

    [ProtoMember(8)]
    public float m_speedIncRate { get; set; }

    [ProtoMember(9)]
    public float m_criticalIncRate { get; set; }

    [ProtoMember(10)]
    public float m_criticalDmgIncRate { get; set; }

    [ProtoMember(11)]
    public float m_dodgeIncRate { get; set; }

    [ProtoMember(12)]
    public float m_blockIncRate { get; set; }

    [ProtoMember(13)]
    public float m_penetrationIncRate { get; set; }

    [ProtoMember(14)]
    public float m_weaknessIncRate { get; set; }
}

/// <summary>Stat values of a quality level.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterUpgradeAblityList : Extensible
{
    [ProtoMember(1)]
    public int m_qualityLv { get; set; }

    [ProtoMember(2)]
    public float m_hp { get; set; }

    [ProtoMember(3)]
    public float m_phyDmg { get; set; }

    [ProtoMember(4)]
    public float m_phyDef { get; set; }

    [ProtoMember(5)]
    public float m_specialDmg { get; set; }

    [ProtoMember(6)]
    public float m_specialDef { get; set; }

    [ProtoMember(7)]
    public float m_speed { get; set; }
}

/// <summary>A stage of the individual-value reset. Rows stand in stage order.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterResetInfo : Extensible
{
    /// <summary>The row prices resets from this count on.</summary>
    [ProtoMember(1)]
    public int m_resetTimes { get; set; }

    [ProtoMember(2)]
    public List<ResetItem> m_resetItemList { get; } = [];

    /// <summary>Entry n - 1 is added when n values are locked; likewise the other two lock lists.</summary>
    [ProtoMember(3)]
    public List<ResetItem> m_lockItemList { get; } = [];

    [ProtoMember(4)]
    public int m_resetStage { get; set; }

    [ProtoMember(5)]
    public int m_resetMin { get; set; }

    [ProtoMember(6)]
    public int m_resetMax { get; set; }

    [ProtoMember(7)]
    public float m_resetRatio { get; set; }

    [ProtoMember(8)]
    public List<ResetItem> m_lockItemList2 { get; } = [];

    [ProtoMember(9)]
    public List<ResetItem> m_lockItemList3 { get; } = [];

    /// <summary>An item stack of a reset's price.</summary>
    [ProtoContract]
    public sealed partial class ResetItem : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}
