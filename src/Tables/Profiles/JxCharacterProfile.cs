namespace Fernreach.Tables.Profiles;

/// <summary>Root of a battle profile: how units stage their moves.</summary>
[ProtoContract]
public partial class JxCharacterProfile : Extensible
{
    /// <summary>Units are only built for "QZ_Common_Range".</summary>
    [ProtoMember(1), DefaultValue("")]
    public string m_scriptName { get; set; } = "";

    [ProtoMember(2)]
    public int m_id { get; set; }

    [ProtoMember(3)]
    public float m_hitRate { get; set; }

    [ProtoMember(4)]
    public float m_normalAttackAT { get; set; }

    [ProtoMember(5)]
    public float m_normalSkillPreAT { get; set; }

    [ProtoMember(6)]
    public float m_normalSkillAT { get; set; }

    [ProtoMember(7)]
    public float m_superSkillPreAT { get; set; }

    [ProtoMember(8)]
    public float m_superSkillAT { get; set; }

    [ProtoMember(9)]
    public float m_combinationSkillPreAT { get; set; }

    [ProtoMember(10)]
    public float m_combinationSkillAT { get; set; }

    /// <summary>Body size as "width,height".</summary>
    [ProtoMember(11), DefaultValue("")]
    public string m_height { get; set; } = "";

    [ProtoMember(12), DefaultValue("")]
    public string m_element1 { get; set; } = "";

    [ProtoMember(13), DefaultValue("")]
    public string m_element2 { get; set; } = "";

    [ProtoMember(14)]
    public List<JxCharacterProfSkillInfo> m_skillInfoList { get; } = [];

    [ProtoMember(15)]
    public List<JxCharacterProfEffectInfo> m_effectInfoList { get; } = [];

    [ProtoMember(16), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>One row per <see cref="EmojiType"/>, by position.</summary>
    [ProtoMember(17)]
    public List<JxCharacterEmojiInfo> emojiList { get; } = [];
}

/// <summary>A face: "u,v" texture offsets of eyes and mouth.</summary>
[ProtoContract]
public sealed partial class JxCharacterEmojiInfo : Extensible
{
    [ProtoMember(1)]
    public int m_type { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_eyeUV { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_mouthUV { get; set; } = "";
}

/// <summary>An offset that replaces a row's own for one model, unless it is zero.</summary>
[ProtoContract]
public sealed partial class JxCharacterEffectPositionInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_characterName { get; set; } = "";

    [ProtoMember(2)]
    public PbVector3? m_position { get; set; }
}

/// <summary>The cut-in picture of a move.</summary>
[ProtoContract]
public sealed partial class JxCSkillIllustrationInfo : Extensible
{
    [ProtoMember(1)]
    public int m_portraitIndex { get; set; }

    [ProtoMember(2)]
    public int m_moveTargetOffsetX { get; set; }

    [ProtoMember(3)]
    public int m_layerDepth { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_bgEffPath { get; set; } = "";
}
