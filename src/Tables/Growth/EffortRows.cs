namespace Fernreach.Tables.Growth;

/// <summary>Root of the effort-value table.</summary>
[ProtoContract]
public sealed partial class JxLocalEffortValueInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxEffortValue> m_EffortValueInfo { get; } = [];

    [ProtoMember(2)]
    public List<JxEffortValueReset> m_EffortValueResetInfo { get; } = [];

    [ProtoMember(3)]
    public List<JxEffortValueGain> m_EffortValueGainInfo { get; } = [];
}

/// <summary>One tier of one stat. A stat's tiers ascend in file order.</summary>
[ProtoContract]
public sealed partial class JxEffortValue : Extensible
{
    [ProtoMember(1)]
    public int m_BaseStatId { get; set; }

    [ProtoMember(2)]
    public int m_NextStatId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_BaseStatName { get; set; } = "";

    [ProtoMember(4)]
    public JxEffortValueUnlockCondition? m_UnlockCondition { get; set; }

    /// <summary>The training item.</summary>
    [ProtoMember(5)]
    public int m_BaseStatCostItem { get; set; }

    [ProtoMember(6)]
    public int m_BaseStatCost { get; set; }

    /// <summary>Cumulative ceiling in effort points, inclusive.</summary>
    [ProtoMember(7)]
    public int m_BaseStatMaxCount { get; set; }

    /// <summary>A <see cref="PBCardAblityType"/>.</summary>
    [ProtoMember(8)]
    public int m_BaseStatType { get; set; }

    /// <summary>Stat points per effort point.</summary>
    [ProtoMember(9)]
    public float m_abilityTransform { get; set; }

    [ProtoMember(10)]
    public int m_BaseStatStage { get; set; }
}

/// <summary>What opens a tier.</summary>
[ProtoContract]
public sealed partial class JxEffortValueUnlockCondition : Extensible
{
    [ProtoMember(1)]
    public int m_UnLockConditionId { get; set; }

    [ProtoMember(2)]
    public List<JxCostItem> m_CostItemList { get; } = [];

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class JxCostItem : Extensible
    {
        [ProtoMember(1)]
        public int m_CostItemId { get; set; }

        [ProtoMember(2)]
        public int m_CostItemCount { get; set; }
    }
}

/// <summary>Price of resetting a creature's effort values.</summary>
[ProtoContract]
public sealed partial class JxEffortValueReset : Extensible
{
    [ProtoMember(1)]
    public int m_ResetItemId { get; set; }

    [ProtoMember(2)]
    public int m_ResetItemCount { get; set; }
}

/// <summary>Which elements yield a kind of training item.</summary>
[ProtoContract]
public sealed partial class JxEffortValueGain : Extensible
{
    [ProtoMember(1)]
    public int m_DropType { get; set; }

    [ProtoMember(2)]
    public List<string> m_TargetElement { get; } = [];
}
