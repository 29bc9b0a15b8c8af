namespace Fernreach.Tables.Quests;

/// <summary>The research quests of a legendary creature.</summary>
[ProtoContract]
public sealed partial class JxLegendQuestListInfo : Extensible
{
    [ProtoMember(1)]
    public int m_questListId { get; set; }

    [ProtoMember(2)]
    public List<int> m_questIdList { get; } = [];
}

/// <summary>A research quest.</summary>
[ProtoContract]
public sealed partial class JxLegendQuestInfos : Extensible
{
    [ProtoMember(1)]
    public int m_legendQuestId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_unlockConditionDescriber { get; set; } = "";

    [ProtoMember(3)]
    public int m_unlockConditionType { get; set; }

    /// <summary>The level at which the creature takes it on. Below 1 for any.</summary>
    [ProtoMember(4)]
    public int m_unlockConditionArgs { get; set; }

    [ProtoMember(5)]
    public int m_questQuality { get; set; }

    [ProtoMember(6)]
    public int m_questIcon { get; set; }

    [ProtoMember(7)]
    public int m_questId { get; set; }

    [ProtoMember(8)]
    public int m_dropId { get; set; }

    [ProtoMember(9)]
    public int m_specialFunctionUnlock { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string m_questName { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string m_finishConditionDescriber { get; set; } = "";

    /// <summary>How often the deed has to be done.</summary>
    [ProtoMember(12)]
    public int m_finishConditionArgs { get; set; }

    /// <summary>Only the server needs to know it, so its number and the next are out of the way of the others.</summary>
    [ProtoMember(100)]
    public LegendDeed Deed { get; set; }

    /// <summary>What the deed is about: places or elements.</summary>
    [ProtoMember(101)]
    public List<int> DeedArgs { get; } = [];
}

/// <summary>A special function that a research quest unlocks.</summary>
[ProtoContract]
public sealed partial class JxFunctionUnlock : Extensible
{
    [ProtoMember(1)]
    public int m_functionID { get; set; }

    /// <summary>A <see cref="LegendFunction"/>.</summary>
    [ProtoMember(2)]
    public int m_functionType { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_functionDescriber { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_unlockDescriber { get; set; } = "";

    [ProtoMember(5)]
    public int m_speArgs_1 { get; set; }
}
