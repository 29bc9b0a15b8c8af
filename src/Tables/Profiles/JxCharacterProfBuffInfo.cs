namespace Fernreach.Tables.Profiles;

/// <summary>A status of a move or hit. Its values are filled from the move's slots on loading.</summary>
[ProtoContract]
public partial class JxCharacterProfBuffInfo : Extensible
{
    /// <summary>Reapplying the same kind and id restarts the status.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_buffType { get; set; }

    [ProtoMember(3)]
    public float m_buffValue { get; set; }

    [ProtoMember(4)]
    public float m_delay { get; set; }

    /// <summary>The roll of the current use; the status holds when m_hitRate is at least this.</summary>
    [ProtoMember(5)]
    public float m_rate { get; set; }

    [ProtoMember(6)]
    public int m_durationTurn { get; set; }

    [ProtoMember(7)]
    public bool m_isPhysical { get; set; }

    [ProtoMember(8)]
    public JxCharacterProfEffectInfo? m_effectStart { get; set; }

    [ProtoMember(9)]
    public List<JxCharacterProfEffectInfo> m_effectInList { get; } = [];

    [ProtoMember(10)]
    public JxCharacterProfEffectInfo? m_effectOut { get; set; }

    [ProtoMember(11)]
    public float m_hitRate { get; set; }

    /// <summary>A <see cref="TargetType"/>.</summary>
    [ProtoMember(12)]
    public int m_targetType { get; set; }

    /// <summary>An <see cref="AddType"/>.</summary>
    [ProtoMember(13)]
    public int m_addType { get; set; }

    [ProtoMember(14)]
    public bool m_isPassive { get; set; }

    /// <summary>A <see cref="BuffProperty"/>.</summary>
    [ProtoMember(15)]
    public int m_buffProperty { get; set; }

    [ProtoMember(16)]
    public float m_specialArgs { get; set; }

    [ProtoMember(17)]
    public int m_actionType { get; set; }

    [ProtoMember(18)]
    public int m_maxDurationTurn { get; set; }

    [ProtoMember(19)]
    public bool m_isAutoClearAfterBattle { get; set; }

    [ProtoMember(20)]
    public int m_skillId { get; set; }
}

/// <summary>A visual effect of a unit or a status.</summary>
[ProtoContract]
public partial class JxCharacterProfEffectInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_path { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_boneName { get; set; } = "";

    [ProtoMember(3)]
    public bool m_needFlip { get; set; }

    [ProtoMember(4)]
    public int m_flipType { get; set; }

    [ProtoMember(5)]
    public bool m_useDefaultRotate { get; set; }

    [ProtoMember(6)]
    public int m_skillType { get; set; }

    /// <summary>A material added to the model while the status lasts.</summary>
    [ProtoMember(7)]
    public bool m_isMat { get; set; }

    [ProtoMember(8)]
    public float m_delay { get; set; }

    /// <summary>0 start, 1 lasting, anything else end.</summary>
    [ProtoMember(9)]
    public int m_inBuffType { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string m_position { get; set; } = "";

    [ProtoMember(11)]
    public bool m_noParent { get; set; }

    /// <summary>1 raises it by the unit's height, 2 by half of that.</summary>
    [ProtoMember(12)]
    public int m_anchor { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string m_anchorOffset { get; set; } = "";

    /// <summary>Shown on the preparing turn.</summary>
    [ProtoMember(14)]
    public bool m_isPreEffect { get; set; }

    [ProtoMember(15)]
    public int m_belongSkillId { get; set; }

    [ProtoMember(16)]
    public List<JxCharacterEffectPositionInfo> m_positionList { get; } = [];
}
