/*
 * Describes how a move looks and sounds in battle, as protobuf messages that a JxCharacterProfile
 * holds in m_skillInfoList. A skill row leads to its hits in m_bulletList, and the statuses are
 * split by receiver: those that travel with a hit sit in that hit's own list, those for the user
 * in m_buffInfoList here. Rule values such as accuracy and power come from the move table on
 * loading, so a lasting change to them belongs in that table. Healing, sounds and the cut-in
 * picture are optional messages.
 */
namespace Fernreach.Tables.Profiles;

/// <summary>How one move is staged. Its rule values are replaced from the move table on loading.</summary>
[ProtoContract]
public partial class JxCharacterProfSkillInfo : Extensible
{
    /// <summary>
    /// Equals the m_id of the JxLocalActiveSkillInfo row with the rules; the two are paired by this
    /// number alone, so change both together.
    /// </summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>A <see cref="SkillType"/>.</summary>
    [ProtoMember(3)]
    public int m_eSkillType { get; set; }

    /// <summary>An <see cref="EffectType"/>.</summary>
    [ProtoMember(4)]
    public int m_eEffectType { get; set; }

    /// <summary>An <see cref="AttackType"/>.</summary>
    [ProtoMember(5)]
    public int m_eAttackType { get; set; }

    [ProtoMember(6)]
    public float m_cd { get; set; }

    [ProtoMember(7)]
    public float m_damagePercent { get; set; }

    /// <summary>
    /// Null when the data has no healing part, so check it before reading the amounts or delays
    /// inside.
    /// </summary>
    [ProtoMember(8)]
    public JxCharacterProfHealingInfo? m_healing { get; set; }

    [ProtoMember(9)]
    public float m_furyPercent { get; set; }

    [ProtoMember(10)]
    public float m_targetOffset { get; set; }

    [ProtoMember(11), DefaultValue("")]
    public string m_prefabName { get; set; } = "";

    [ProtoMember(12)]
    public int m_csCharacterIndex { get; set; }

    [ProtoMember(13)]
    public float m_trigRate { get; set; }

    [ProtoMember(14)]
    public int m_maxBuffTarget { get; set; }

    /// <summary>An <see cref="AttackPriority"/>.</summary>
    [ProtoMember(15)]
    public int m_attackPriority { get; set; }

    /// <summary>One projectile per row and target.</summary>
    [ProtoMember(16)]
    public List<JxCharacterProfBulletInfo> m_bulletList { get; } = [];

    /// <summary>One row for each status slot that goes to the user.</summary>
    [ProtoMember(17)]
    public List<JxCharacterProfBuffInfo> m_buffInfoList { get; } = [];

    [ProtoMember(18)]
    public bool m_isPhysicalAtk { get; set; }

    [ProtoMember(19)]
    public float m_useLifeToBuff { get; set; }

    /// <summary>
    /// Null when the row names no such sound, as with m_inActionSoundInfo and
    /// m_cskillIllustrationInfo.
    /// </summary>
    [ProtoMember(20)]
    public JxCharacterProfSoundInfo? m_preActionSoundInfo { get; set; }

    [ProtoMember(21)]
    public JxCharacterProfSoundInfo? m_inActionSoundInfo { get; set; }

    [ProtoMember(22)]
    public JxCSkillIllustrationInfo? m_cskillIllustrationInfo { get; set; }

    [ProtoMember(23), DefaultValue("")]
    public string m_qteAnim { get; set; } = "";

    [ProtoMember(24)]
    public int m_extraDamage { get; set; }

    [ProtoMember(25)]
    public int m_maxPPVal { get; set; }

    /// <summary>
    /// Effects for the preparing turn share this list with the others and are told apart by
    /// m_isPreEffect.
    /// </summary>
    [ProtoMember(26)]
    public List<JxCharacterProfEffectInfo> m_effectInfoList { get; } = [];

    [ProtoMember(27), DefaultValue("")]
    public string m_animName { get; set; } = "";

    [ProtoMember(28)]
    public int m_elementType { get; set; }

    [ProtoMember(29)]
    public int m_classType { get; set; }

    [ProtoMember(30)]
    public int m_skillPriority { get; set; }

    /// <summary>
    /// On the move table's scale, where 1 is certain. StrengthFor counts a rate of 0 there as 1, so
    /// zero must not be taken for a sure miss.
    /// </summary>
    [ProtoMember(31)]
    public float m_hitRate { get; set; }

    [ProtoMember(32)]
    public float m_skillPower { get; set; }

    [ProtoMember(33)]
    public List<int> m_modeList { get; } = [];

    /// <summary>
    /// Read by position, so inserting or removing an entry changes the meaning of those after it.
    /// </summary>
    [ProtoMember(34)]
    public List<float> m_modeArgsList { get; } = [];

    [ProtoMember(35), DefaultValue("")]
    public string m_preAnimName { get; set; } = "";

    [ProtoMember(36)]
    public int m_scaleCoefficient { get; set; }

    /// <summary>
    /// Follows the move row's SkillType1, not the SkillType of m_eSkillType, so the same number
    /// means different things in the two: 1 here is E_Z_SKILL.
    /// </summary>
    [ProtoMember(37)]
    public int m_skillType { get; set; }

    /// <summary>Seconds that the big-move backdrop stays.</summary>
    [ProtoMember(38)]
    public float m_blackTime { get; set; }

    [ProtoMember(39)]
    public float m_blackDelay { get; set; }

    [ProtoMember(40)]
    public int m_skillCameraType { get; set; }
}

/// <summary>How a healing move is staged.</summary>
[ProtoContract]
public partial class JxCharacterProfHealingInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_effectPath { get; set; } = "";

    /// <summary>Written by the battle at each use.</summary>
    [ProtoMember(2)]
    public float m_healingHp { get; set; }

    [ProtoMember(3)]
    public float m_healingPercent { get; set; }

    [ProtoMember(4)]
    public float m_delay { get; set; }

    [ProtoMember(5)]
    public float m_delayToDestroy { get; set; }

    [ProtoMember(6)]
    public float m_delayToShowText { get; set; }

    [ProtoMember(7)]
    public float m_delayToIdle { get; set; }

    [ProtoMember(8)]
    public bool m_isMagicalAtkPercent { get; set; }

    [ProtoMember(9)]
    public int m_extraHealingHp { get; set; }
}

/// <summary>A sound of the "base" package and its delay.</summary>
[ProtoContract]
public sealed partial class JxCharacterProfSoundInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>
    /// Empty rather than null when the data has no path, so test for emptiness.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_path { get; set; } = "";

    [ProtoMember(3)]
    public float m_delay { get; set; }

    [ProtoMember(4)]
    public bool m_isPreAction { get; set; }
}
