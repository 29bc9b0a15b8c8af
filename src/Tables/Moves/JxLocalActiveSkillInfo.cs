namespace Fernreach.Tables.Moves;

/// <summary>The rules of one move. Its presentation is the profile row of the same id.</summary>
[ProtoContract]
public sealed partial class JxLocalActiveSkillInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>"{0}" stands for m_value, "{1}" to "{4}" for the values of the status slots.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(4)]
    public int m_iconId { get; set; }

    [ProtoMember(5)]
    public float m_preCd { get; set; }

    [ProtoMember(6)]
    public float m_cd { get; set; }

    /// <summary>Combined moves only, as are the next four: 2 heals, 1 spends HP, 0 changes statuses.</summary>
    [ProtoMember(7)]
    public int m_hpFeedback { get; set; }

    [ProtoMember(8)]
    public int m_priority { get; set; }

    [ProtoMember(9)]
    public int m_targetType { get; set; }

    [ProtoMember(10)]
    public int m_targetAmount { get; set; }

    [ProtoMember(11)]
    public int m_skillEffType { get; set; }

    [ProtoMember(12)]
    public float m_value { get; set; }

    [ProtoMember(13)]
    public float m_hpPercent { get; set; }

    [ProtoMember(14)]
    public JxLocalBuffContext? m_buffContext { get; set; }

    [ProtoMember(15)]
    public int m_comboTimesArgs { get; set; }

    [ProtoMember(16)]
    public int m_targetTypeFlag { get; set; }

    [ProtoMember(17)]
    public int m_skillUpgradeId { get; set; }

    /// <summary>Item id of the machine that teaches it; below 1 for none.</summary>
    [ProtoMember(18)]
    public int m_studyMachine { get; set; }

    /// <summary>A <see cref="ClassType"/>.</summary>
    [ProtoMember(19)]
    public int m_classType { get; set; }

    /// <summary><see cref="MoveMode"/> values.</summary>
    [ProtoMember(20)]
    public List<int> m_modeList { get; } = [];

    /// <summary>Arguments of the modes, by position.</summary>
    [ProtoMember(21)]
    public List<float> m_modeArgsList { get; } = [];

    [ProtoMember(22)]
    public int m_elementType { get; set; }

    [ProtoMember(23)]
    public float m_power { get; set; }

    /// <summary>Accuracy; 1 is certain.</summary>
    [ProtoMember(24)]
    public float m_hitRate { get; set; }

    /// <summary>Higher acts earlier.</summary>
    [ProtoMember(25)]
    public int m_skillPriority { get; set; }

    [ProtoMember(26)]
    public int m_ppVal { get; set; }

    [ProtoMember(27)]
    public int m_recoveryCost { get; set; }

    /// <summary>Factor on the user's level, for fixed damage.</summary>
    [ProtoMember(28)]
    public int m_scaleCoefficient { get; set; }

    /// <summary>Clip of a preparing turn.</summary>
    [ProtoMember(29), DefaultValue("")]
    public string m_preAnimName { get; set; } = "";

    [ProtoMember(30), DefaultValue("")]
    public string m_animName { get; set; } = "";

    /// <summary>1 one opponent, 2 self, 3 all opponents, 4 own side, 5 everyone, 6 anyone.</summary>
    [ProtoMember(31)]
    public int m_skillTargetType { get; set; }

    /// <summary>A <see cref="SkillType1"/>.</summary>
    [ProtoMember(32)]
    public int m_skillType { get; set; }

    /// <summary>Species ids separated by ";".</summary>
    [ProtoMember(33), DefaultValue("")]
    public string m_recommandPets { get; set; } = "";

    [ProtoMember(34)]
    public int m_skillCameraType { get; set; }
}
