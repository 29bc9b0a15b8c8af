namespace Fernreach.Tables.Centre;

/// <summary>A skill that the player raises.</summary>
[ProtoContract]
public sealed partial class JxLocalPlayerSkillSysData : Extensible
{
    [ProtoMember(1)]
    public int m_playerSkillId { get; set; }

    /// <summary>Page: 1 basic, 2 moves, 3 bound to a species.</summary>
    [ProtoMember(2)]
    public int m_skillLabel { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_playerSkillName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_playerSkillDescribe { get; set; } = "";

    [ProtoMember(5)]
    public int m_playerSkillMax { get; set; }

    [ProtoMember(6)]
    public int m_playerSkillIcon { get; set; }

    /// <summary>Prerequisite; below 1 for none.</summary>
    [ProtoMember(7)]
    public int m_frontSkillId { get; set; }

    [ProtoMember(8)]
    public int m_frontSkillLv { get; set; }

    /// <summary>Column and row on the basic page.</summary>
    [ProtoMember(9)]
    public List<int> m_skillPosArray { get; } = [];

    [ProtoMember(10)]
    public int m_bandPetId { get; set; }
}

/// <summary>One level of a player skill.</summary>
[ProtoContract]
public sealed partial class JxLocalPlayerSkillData : Extensible
{
    [ProtoMember(1)]
    public int m_playerSkillId { get; set; }

    [ProtoMember(2)]
    public int m_playerSkillLv { get; set; }

    [ProtoMember(3)]
    public int m_isReplace { get; set; }

    /// <summary>7 scales the power of an element's moves, 8 the damage of the bound species.</summary>
    [ProtoMember(4)]
    public int m_playerSkillEffectType { get; set; }

    /// <summary>The element, for kind 7.</summary>
    [ProtoMember(5)]
    public int m_playerSkillType { get; set; }

    [ProtoMember(6)]
    public float m_playerSkillEffect { get; set; }

    [ProtoMember(7)]
    public List<JxLocalPlayerSkillCostItem> m_costItemList { get; } = [];

    [ProtoMember(8), DefaultValue("")]
    public string m_updataDescribe { get; set; } = "";
}

/// <summary>An item stack that a level costs.</summary>
[ProtoContract]
public sealed partial class JxLocalPlayerSkillCostItem : Extensible
{
    [ProtoMember(1)]
    public int m_itemId { get; set; }

    [ProtoMember(2)]
    public int m_itemNum { get; set; }
}

/// <summary>The older form of a player skill's level.</summary>
[ProtoContract]
public sealed partial class JxPlayerSkillData : Extensible
{
    [ProtoMember(1)]
    public int m_playerSkillId { get; set; }

    [ProtoMember(2)]
    public int m_playerSkillLv { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_consumePropId { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_consumePropNum { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_updataDescribe { get; set; } = "";
}

/// <summary>The older form of a player skill.</summary>
[ProtoContract]
public sealed partial class JxPlayerSkillSysData : Extensible
{
    [ProtoMember(1)]
    public int m_playerSkillId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_playerSkillName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_playerSkillDescribe { get; set; } = "";

    [ProtoMember(4)]
    public int m_playerSkillMax { get; set; }

    [ProtoMember(5)]
    public int m_playerSkillIcon { get; set; }

    [ProtoMember(6)]
    public int m_SkillUnlockLv { get; set; }

    [ProtoMember(7)]
    public int m_frontSkillId { get; set; }

    [ProtoMember(8)]
    public int m_frontSkillLv { get; set; }

    [ProtoMember(9)]
    public int m_skillPosition_X { get; set; }

    [ProtoMember(10)]
    public int m_skillPosition_Y { get; set; }
}

/// <summary>A grade of a key.</summary>
[ProtoContract]
public sealed partial class JxKeyUpgradeData : Extensible
{
    [ProtoMember(1)]
    public int m_keyGrade { get; set; }

    [ProtoMember(2)]
    public int m_itemId_1 { get; set; }

    [ProtoMember(3)]
    public int m_itemNum_1 { get; set; }

    [ProtoMember(4)]
    public int m_maxGrade { get; set; }

    [ProtoMember(5)]
    public int m_keyId { get; set; }
}
