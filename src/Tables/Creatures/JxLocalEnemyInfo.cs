namespace Fernreach.Tables.Creatures;

/// <summary>An opposing creature as the player meets it.</summary>
[ProtoContract]
public sealed partial class JxLocalEnemyInfo : Extensible
{
    /// <summary>The search for a species' homes goes by it.</summary>
    public const int WildType = 2;

    /// <summary>Also the instance id of the creature built from this row.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3)]
    public int m_lv { get; set; }

    /// <summary>Sprite of its icon in formation views.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_modelName { get; set; } = "";

    /// <summary><see cref="WildType"/> for whatever lives in the grass, and for others the role of their species.</summary>
    [ProtoMember(5)]
    public int m_type { get; set; }

    [ProtoMember(6)]
    public int m_quality { get; set; }

    [ProtoMember(7)]
    public int m_attrReference { get; set; }

    [ProtoMember(8)]
    public int m_normalSkillReference { get; set; }

    [ProtoMember(9)]
    public int m_superSkillReference { get; set; }

    [ProtoMember(10)]
    public int m_combinationSkillReference { get; set; }

    [ProtoMember(11)]
    public List<int> m_passiveSkillList { get; } = [];

    [ProtoMember(12), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(13)]
    public int m_attackType { get; set; }

    [ProtoMember(14)]
    public JxLocalAbilityInfo? m_abilityInfo { get; set; }

    [ProtoMember(15)]
    public int m_starLv { get; set; }

    [ProtoMember(16), DefaultValue("")]
    public string m_iconName { get; set; } = "";

    /// <summary>Species id.</summary>
    [ProtoMember(17)]
    public int m_petId { get; set; }

    [ProtoMember(18)]
    public int m_characteristic { get; set; }

    /// <summary>Moves in slot order; empty takes the species' latest four.</summary>
    [ProtoMember(19)]
    public List<int> m_skillIdList { get; } = [];

    [ProtoMember(20)]
    public int m_exp { get; set; }

    [ProtoMember(21)]
    public float m_awakenAblity { get; set; }

    [ProtoMember(22)]
    public int m_individual { get; set; }

    [ProtoMember(23)]
    public int m_megaId { get; set; }

    /// <summary>Turns that must pass before it may mega evolve.</summary>
    [ProtoMember(24)]
    public int m_megaStartTurn { get; set; }

    [ProtoMember(25)]
    public int m_megaLv { get; set; }

    /// <summary><see cref="BuffType"/> values that do not take hold in trainer battles.</summary>
    [ProtoMember(26)]
    public List<int> m_immuneDebuffIdList { get; } = [];
}
