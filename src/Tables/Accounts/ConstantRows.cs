namespace Fernreach.Tables.Accounts;

/// <summary>A tuning value. Both texts hold a number or a ";"-separated list, by type.</summary>
[ProtoContract]
public sealed partial class JxLocalTypeValueInfo : Extensible
{
    [ProtoMember(1)]
    public int m_type { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_ids { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_nums { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_desc { get; set; } = "";
}

/// <summary>Upper bounds of the distance bands in which nearby creatures are listed.</summary>
[ProtoContract]
public sealed partial class JxAppearDisInfo : Extensible
{
    [ProtoMember(1)]
    public float m_mostNearDistance { get; set; }

    [ProtoMember(2)]
    public float m_moreNearDistance { get; set; }

    [ProtoMember(3)]
    public float m_nearDistance { get; set; }

    [ProtoMember(4)]
    public float m_middleDistance { get; set; }

    [ProtoMember(5)]
    public float m_farDistance { get; set; }

    [ProtoMember(6)]
    public float m_farMaxDistance { get; set; }
}

/// <summary>The phrases of a kind of battle.</summary>
[ProtoContract]
public sealed partial class JxFightChatTypeInfo : Extensible
{
    /// <summary>1 one against one, 2 royal, 3 teams, 4 two-player dungeon.</summary>
    [ProtoMember(1)]
    public int m_fightchatType { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_describe { get; set; } = "";

    /// <summary>Phrase ids separated by ",".</summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_fightchatContent { get; set; } = "";
}

/// <summary>A battle chat phrase.</summary>
[ProtoContract]
public sealed partial class JxFightChatIdInfo : Extensible
{
    [ProtoMember(1)]
    public int m_fightchatId { get; set; }

    [ProtoMember(2)]
    public int m_fightchatEmoji { get; set; }

    /// <summary>Text of its button.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_fightchatOpen { get; set; } = "";

    /// <summary>Text of its bubble.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_fightchatContent { get; set; } = "";
}

/// <summary>Awakening experience factors of a rarity.</summary>
[ProtoContract]
public sealed partial class JxAwakenExpSys : Extensible
{
    [ProtoMember(1)]
    public int m_petRankShow { get; set; }

    [ProtoMember(2)]
    public float m_coefficientAddition_1 { get; set; }

    [ProtoMember(3)]
    public float m_coefficientAddition_2 { get; set; }

    [ProtoMember(4)]
    public float m_coefficientAddition_3 { get; set; }

    [ProtoMember(5)]
    public float m_coefficientAddition_4 { get; set; }

    [ProtoMember(6)]
    public float m_coefficientAddition_5 { get; set; }

    [ProtoMember(7)]
    public float m_coefficientAddition_6 { get; set; }

    [ProtoMember(8)]
    public float m_coefficientAddition_7 { get; set; }

    [ProtoMember(9)]
    public float m_coefficientAddition_8 { get; set; }
}

/// <summary>The task text of an invitation reward.</summary>
[ProtoContract]
public sealed partial class JxInviteRewardItems : Extensible
{
    [ProtoMember(1)]
    public int m_questId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_missionDetails { get; set; } = "";
}

/// <summary>The text of a handicap in trainer battles.</summary>
[ProtoContract]
public sealed partial class JxNpcBattleDebuffInfo : Extensible
{
    [ProtoMember(1)]
    public int m_buffID { get; set; }

    [ProtoMember(2)]
    public int m_buffName { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_buffDescribe { get; set; } = "";
}
