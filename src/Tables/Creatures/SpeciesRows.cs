namespace Fernreach.Tables.Creatures;

/// <summary>Experience needed to leave a creature level.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterLvExp : Extensible
{
    [ProtoMember(1)]
    public int m_lv { get; set; }

    [ProtoMember(2)]
    public int m_needExp { get; set; }
}

/// <summary>A nature: six stat factors, 1 being neutral. A factor left out reads as 0.</summary>
[ProtoContract]
public sealed partial class JxLocalPersonality : Extensible
{
    [ProtoMember(1)]
    public int m_personalityId { get; set; }

    [ProtoMember(2)]
    public float m_hp { get; set; }

    [ProtoMember(3)]
    public float m_phyDmg { get; set; }

    [ProtoMember(4)]
    public float m_phyDef { get; set; }

    [ProtoMember(5)]
    public float m_specialDmg { get; set; }

    [ProtoMember(6)]
    public float m_specialDef { get; set; }

    [ProtoMember(7)]
    public float m_speed { get; set; }
}

/// <summary>A move unlocked by level. Rows of a group ascend in level.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterGrowSkillInfo : Extensible
{
    [ProtoMember(1)]
    public int m_growSkillId { get; set; }

    [ProtoMember(2)]
    public int m_skillId { get; set; }

    [ProtoMember(3)]
    public int m_demandLevel { get; set; }
}

/// <summary>A move that a group of species can learn from a machine.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterStudySkillInfo : Extensible
{
    [ProtoMember(1)]
    public int m_studySkillId { get; set; }

    [ProtoMember(2)]
    public int m_skillId { get; set; }

    [ProtoMember(3)]
    public int m_demandLevel { get; set; }
}

/// <summary>One characteristic of a species' pool.</summary>
[ProtoContract]
public sealed partial class JxLocalAdditionalweight : Extensible
{
    /// <summary>Pool key, as named by the species' m_characteristic.</summary>
    [ProtoMember(1)]
    public int m_petId { get; set; }

    [ProtoMember(2)]
    public int m_characteristicId { get; set; }

    [ProtoMember(3)]
    public int m_weight { get; set; }

    [ProtoMember(4)]
    public int m_additionalWeight { get; set; }
}

/// <summary>Model scales by kind of screen; 0 stands for 1.</summary>
[ProtoContract]
public sealed partial class JxLocalScaleController : Extensible
{
    [ProtoMember(1)]
    public int m_scaleControllerId { get; set; }

    [ProtoMember(2)]
    public float m_scalePetSynthesis { get; set; }

    [ProtoMember(3)]
    public float m_scalePetReset { get; set; }

    [ProtoMember(4)]
    public float m_scalePetRelease { get; set; }

    [ProtoMember(5)]
    public float m_scalePetAttribute { get; set; }

    [ProtoMember(6)]
    public float m_scalePetEvolution { get; set; }

    [ProtoMember(7)]
    public float m_scaleGashaponShop { get; set; }

    [ProtoMember(8)]
    public float m_scaleRankingList { get; set; }

    [ProtoMember(9)]
    public float scaleRoadMuseum { get; set; }

    [ProtoMember(10)]
    public float m_scaleMainInterface { get; set; }

    [ProtoMember(11)]
    public float m_scaleInstance { get; set; }
}

/// <summary>Breeding rules of a species.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterHatchInfo : Extensible
{
    [ProtoMember(1)]
    public int m_hatchId { get; set; }

    /// <summary>1 when it may be a parent.</summary>
    [ProtoMember(2)]
    public int m_isHatch { get; set; }

    /// <summary>1 when it may pair with the wildcard parent.</summary>
    [ProtoMember(3)]
    public int m_isPlasm { get; set; }

    /// <summary>0 never matches.</summary>
    [ProtoMember(4)]
    public int m_eggGroups1 { get; set; }

    [ProtoMember(5)]
    public int m_eggGroups2 { get; set; }
}

/// <summary>Price of catching everything found at once. Lists hold six entries, by rarity.</summary>
[ProtoContract]
public sealed partial class JxLocalInscenseAutoPrice : Extensible
{
    /// <summary>The windows use the first row of kind 2.</summary>
    [ProtoMember(1)]
    public int m_incenseAutoType { get; set; }

    [ProtoMember(2)]
    public List<int> m_RareBallId { get; } = [];

    /// <summary>Crystals per creature.</summary>
    [ProtoMember(3)]
    public List<int> m_RareCost { get; } = [];

    [ProtoMember(4)]
    public List<int> m_ballConsumeAmountList { get; } = [];
}

/// <summary>The pages of a picture guide.</summary>
[ProtoContract]
public sealed partial class JxLocalSpeGuideInfo : Extensible
{
    /// <summary>A <see cref="SpeGuideType"/>.</summary>
    [ProtoMember(1)]
    public int m_functionType { get; set; }

    [ProtoMember(2)]
    public int m_guideNum { get; set; }

    [ProtoMember(3)]
    public List<string> m_stepResList { get; } = [];
}
