namespace Fernreach.Tables.Profiles;

/// <summary>One hit of a move. Offsets and sizes are "x,y,z" texts; times are seconds.</summary>
[ProtoContract]
public partial class JxCharacterProfBulletInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public float m_speed { get; set; }

    [ProtoMember(3)]
    public float m_damage { get; set; }

    [ProtoMember(4)]
    public float m_hitRate { get; set; }

    [ProtoMember(5)]
    public float m_buffHitRate { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_offsetPos { get; set; } = "";

    [ProtoMember(7)]
    public bool m_isPhysical { get; set; }

    [ProtoMember(8), DefaultValue("")]
    public string m_hitEffPath { get; set; } = "";

    [ProtoMember(9)]
    public bool m_hitEffNeedFlip { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string m_hitEffOffset { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";

    [ProtoMember(12)]
    public float m_delay { get; set; }

    /// <summary>Wait before the flight.</summary>
    [ProtoMember(13)]
    public float m_generateTime { get; set; }

    /// <summary>The hit deals no damage.</summary>
    [ProtoMember(14)]
    public bool m_isEffectOnly { get; set; }

    [ProtoMember(15)]
    public bool m_isParabolaMove { get; set; }

    [ProtoMember(16)]
    public bool m_isHitFoot { get; set; }

    [ProtoMember(17)]
    public float m_hitEffDelayDestroy { get; set; }

    [ProtoMember(18)]
    public int m_elementType { get; set; }

    /// <summary>One row for each status slot that travels with the hit.</summary>
    [ProtoMember(19)]
    public List<JxCharacterProfBuffInfo> m_buffInfoList { get; } = [];

    /// <summary>The flying effect; empty strikes at once.</summary>
    [ProtoMember(20), DefaultValue("")]
    public string m_prefabPath { get; set; } = "";

    /// <summary>For the enemy side: 1 mirrors the effect, anything else turns it around.</summary>
    [ProtoMember(21)]
    public int m_prefabFlipType { get; set; }

    [ProtoMember(22)]
    public float m_prefabOffsetX { get; set; }

    [ProtoMember(23)]
    public float m_prefabDelayDestroy { get; set; }

    /// <summary>Appears at the target and strikes after m_hitDelay.</summary>
    [ProtoMember(24)]
    public bool m_isGenAtTarget { get; set; }

    [ProtoMember(25)]
    public float m_hitDelay { get; set; }

    [ProtoMember(26)]
    public bool m_isLookAtTarget { get; set; }

    [ProtoMember(27)]
    public float m_criticalRate { get; set; }

    [ProtoMember(28)]
    public bool m_ingoreDodgeChance { get; set; }

    [ProtoMember(29)]
    public JxCharacterProfSoundInfo? m_hitSoundInfo { get; set; }

    [ProtoMember(30)]
    public bool m_isShake { get; set; }

    [ProtoMember(31)]
    public float m_shakeDelay { get; set; }

    [ProtoMember(32)]
    public float m_shakeTime { get; set; }

    /// <summary>Amplitude per axis.</summary>
    [ProtoMember(33), DefaultValue("")]
    public string m_shakePos { get; set; } = "";

    [ProtoMember(34)]
    public float m_skillPower { get; set; }

    [ProtoMember(35)]
    public bool m_isMeeleeAtk { get; set; }

    [ProtoMember(36)]
    public int m_skillId { get; set; }

    [ProtoMember(37)]
    public List<JxCharacterEffectPositionInfo> m_offsetPosList { get; } = [];
}
