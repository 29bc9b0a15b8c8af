namespace Fernreach.Tables.Growth;

/// <summary>What evolving takes; at the top of a line, what unlocks the mega form.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterEvolutionCond : Extensible
{
    [ProtoMember(1)]
    public int m_evolutionCondId { get; set; }

    [ProtoMember(2)]
    public int m_needLv { get; set; }

    [ProtoMember(3)]
    public List<ExpendItem> m_expendItemList { get; } = [];

    [ProtoMember(4)]
    public int m_needAwakeLv { get; set; }

    [ProtoMember(5)]
    public int m_needStar { get; set; }

    /// <summary>Quality needed.</summary>
    [ProtoMember(6)]
    public int m_needBreakLv { get; set; }

    /// <summary>An item stack that evolving consumes.</summary>
    [ProtoContract]
    public sealed partial class ExpendItem : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}

/// <summary>One awakening step.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterAwakeCondition : Extensible
{
    [ProtoMember(1)]
    public int m_awakeConditionId { get; set; }

    /// <summary>The level that the step starts from.</summary>
    [ProtoMember(2)]
    public int m_awakeLevel { get; set; }

    [ProtoMember(3)]
    public int m_petRank { get; set; }

    [ProtoMember(4)]
    public int m_needLv { get; set; }

    [ProtoMember(5)]
    public List<ExpendItem> m_expendItemList { get; } = [];

    [ProtoMember(6)]
    public int m_needStars { get; set; }

    /// <summary>Least star of a creature offered as material.</summary>
    [ProtoMember(7)]
    public int m_consumePetStars { get; set; }

    [ProtoMember(8)]
    public int m_needExp { get; set; }

    /// <summary>An item stack that the step consumes; id 0 is skipped.</summary>
    [ProtoContract]
    public sealed partial class ExpendItem : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_itemAmount { get; set; }
    }
}

/// <summary>Awakening experience that a consumed creature gives, by its own awakening level.</summary>
[ProtoContract]
public sealed partial class JxLocalAwakenExpList : Extensible
{
    [ProtoMember(1)]
    public int m_awakenExpId { get; set; }

    [ProtoMember(2)]
    public int m_awakenExp_0 { get; set; }

    [ProtoMember(3)]
    public int m_awakenExp_1 { get; set; }

    [ProtoMember(4)]
    public int m_awakenExp_2 { get; set; }

    [ProtoMember(5)]
    public int m_awakenExp_3 { get; set; }

    [ProtoMember(6)]
    public int m_awakenExp_4 { get; set; }

    [ProtoMember(7)]
    public int m_awakenExp_5 { get; set; }

    [ProtoMember(8)]
    public int m_awakenExp_6 { get; set; }

    [ProtoMember(9)]
    public int m_awakenExp_7 { get; set; }
}

/// <summary>A mark on the awakening bar.</summary>
[ProtoContract]
public sealed partial class JxLocalAwakenStageList : Extensible
{
    /// <summary>Species rank.</summary>
    [ProtoMember(1)]
    public int m_nextStage { get; set; }

    [ProtoMember(2)]
    public int m_awakenLv { get; set; }

    /// <summary>Position on the bar, 0 to 1.</summary>
    [ProtoMember(3)]
    public float m_awakenPercentage { get; set; }

    [ProtoMember(4)]
    public float m_awakenAblity { get; set; }
}

/// <summary>Values by awakening level for one species rank.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterAwakeAblityList : Extensible
{
    [ProtoMember(1)]
    public int m_petRank { get; set; }

    [ProtoMember(2)]
    public List<AwakenAblityList> m_awakenAblityList { get; } = [];

    /// <summary>The value of one awakening level.</summary>
    [ProtoContract]
    public sealed partial class AwakenAblityList : Extensible
    {
        [ProtoMember(1)]
        public float m_awakenAblity { get; set; }
    }
}
