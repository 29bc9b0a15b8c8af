namespace Fernreach.Tables.Creatures;

/// <summary>One creature form. Every stage of a line, mega form and flash variant has a row of its own.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_modelName { get; set; } = "";

    /// <summary>An <see cref="AttrType"/>.</summary>
    [ProtoMember(4)]
    public int m_type { get; set; }

    /// <summary>A <see cref="CreatureQuality"/>.</summary>
    [ProtoMember(5)]
    public int m_quality { get; set; }

    [ProtoMember(6)]
    public int m_attrReference { get; set; }

    [ProtoMember(7)]
    public int m_normalSkillReference { get; set; }

    [ProtoMember(8)]
    public int m_superSkillReference { get; set; }

    /// <summary>Above 0 when the species takes part in a combined move.</summary>
    [ProtoMember(9)]
    public int m_combinationSkillReference { get; set; }

    [ProtoMember(10)]
    public List<int> m_passiveSkillList { get; } = [];

    [ProtoMember(11)]
    public int m_upgradeCond { get; set; }

    [ProtoMember(12)]
    public int m_starCond { get; set; }

    [ProtoMember(13)]
    public int m_improvementCond { get; set; }

    /// <summary>The form this one evolves into; 0 ends the line.</summary>
    [ProtoMember(14)]
    public int m_superiorId { get; set; }

    /// <summary>Improvement experience given as material, by the material's improvement level.</summary>
    [ProtoMember(15)]
    public List<int> m_provideExpList { get; } = [];

    [ProtoMember(16)]
    public int m_attackType { get; set; }

    [ProtoMember(17)]
    public JxLocalAbilityInfo? m_abilityInfo { get; set; }

    [ProtoMember(18)]
    public bool m_isInHandBook { get; set; }

    [ProtoMember(19), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>Forms that share it count as one creature for summoning.</summary>
    [ProtoMember(20)]
    public int m_cid { get; set; }

    [ProtoMember(21)]
    public float m_uiModelScale { get; set; }

    [ProtoMember(22)]
    public float m_cityModelScale { get; set; }

    [ProtoMember(23)]
    public int m_salvageDropId { get; set; }

    /// <summary>Comma-separated ways to obtain it: 0 evolution, 1 grass, 5 hatching.</summary>
    [ProtoMember(24), DefaultValue("")]
    public string m_activityGetWay { get; set; } = "";

    [ProtoMember(25)]
    public int m_starUpgradeId { get; set; }

    /// <summary>A <see cref="MainAttrType"/>.</summary>
    [ProtoMember(26)]
    public int m_mainAttrType { get; set; }

    [ProtoMember(27)]
    public int m_summonItemId { get; set; }

    [ProtoMember(28)]
    public int m_summonItemCount { get; set; }

    [ProtoMember(29)]
    public int m_summonStar { get; set; }

    /// <summary>A <see cref="PetRare"/>.</summary>
    [ProtoMember(30)]
    public int m_rare { get; set; }

    /// <summary>Group of the moves unlocked by level.</summary>
    [ProtoMember(31)]
    public int m_growSkillReference { get; set; }

    /// <summary>Group of the moves that machines teach.</summary>
    [ProtoMember(32)]
    public int m_studySkillReference { get; set; }

    [ProtoMember(33)]
    public int m_elementType1 { get; set; }

    /// <summary>-1 for a single element, since 0 is an element.</summary>
    [ProtoMember(34)]
    public int m_elementType2 { get; set; }

    /// <summary>Key of its pool of <see cref="JxLocalAdditionalweight"/> rows; 0 for none.</summary>
    [ProtoMember(35)]
    public int m_characteristic { get; set; }

    [ProtoMember(36)]
    public int m_evolutionCond { get; set; }

    [ProtoMember(37)]
    public int m_isFlash { get; set; }

    /// <summary>Handbook number.</summary>
    [ProtoMember(38)]
    public int m_petIndexId { get; set; }

    [ProtoMember(39)]
    public float m_height { get; set; }

    [ProtoMember(40)]
    public float m_weight { get; set; }

    /// <summary>1 to 3 along a line, 3 being final; 4 and above are mega forms.</summary>
    [ProtoMember(41)]
    public int m_petRank { get; set; }

    /// <summary>Areas where it lives.</summary>
    [ProtoMember(42)]
    public List<int> m_AttributeAreaIdList { get; } = [];

    [ProtoMember(43)]
    public float m_environmentScale { get; set; }

    [ProtoMember(44)]
    public int m_isInPetindex { get; set; }

    [ProtoMember(45)]
    public int m_ReleaseDropId { get; set; }

    /// <summary>1 normal, 2 far, 3 custom.</summary>
    [ProtoMember(46)]
    public int m_battleCameraMode { get; set; }

    [ProtoMember(47)]
    public bool m_isNullSex { get; set; }

    [ProtoMember(48)]
    public float m_uiModelScale1 { get; set; }

    [ProtoMember(49)]
    public float m_uiModelScale2 { get; set; }

    /// <summary>Scale in the evolution chooser.</summary>
    [ProtoMember(50)]
    public float m_uiModelScale3 { get; set; }

    [ProtoMember(51)]
    public float m_uiModelScale4 { get; set; }

    [ProtoMember(52)]
    public float m_fly { get; set; }

    [ProtoMember(53)]
    public int m_awakeCondition { get; set; }

    [ProtoMember(54)]
    public int m_catchLimit { get; set; }

    /// <summary>Item id of its fragments.</summary>
    [ProtoMember(55)]
    public int m_synthesisPropId { get; set; }

    [ProtoMember(56)]
    public int m_synthesisPropNumber { get; set; }

    [ProtoMember(57)]
    public int m_maxCountPerWeek { get; set; }

    [ProtoMember(58)]
    public int m_petUIScaleController { get; set; }

    /// <summary>Custom camera as "x;y;z;pitch;yaw;roll".</summary>
    [ProtoMember(59), DefaultValue("")]
    public string m_battleCameraArgs { get; set; } = "";

    /// <summary>Height of the name plate in the world.</summary>
    [ProtoMember(60)]
    public float m_petNameHigh { get; set; }

    /// <summary>Number of its cry.</summary>
    [ProtoMember(61)]
    public int m_petVoice { get; set; }

    /// <summary>Unknown later forms to show as placeholders.</summary>
    [ProtoMember(62)]
    public int m_nextPetShow { get; set; }

    [ProtoMember(63)]
    public int m_belongGrassId { get; set; }

    /// <summary>The form that a branch or mega form comes from.</summary>
    [ProtoMember(64)]
    public int m_prePetId { get; set; }

    /// <summary>1 attack, 2 defence, 3 special attack, 4 speed.</summary>
    [ProtoMember(65)]
    public int m_typeClassification { get; set; }

    [ProtoMember(66)]
    public int m_exclusiveSkill { get; set; }

    [ProtoMember(67)]
    public int m_exclusiveAbility { get; set; }

    /// <summary>Series: awakening accepts only material of the same one.</summary>
    [ProtoMember(68)]
    public int m_serise { get; set; }

    [ProtoMember(69)]
    public int m_awakenExpListId { get; set; }

    /// <summary>Nature ids separated by ";".</summary>
    [ProtoMember(70), DefaultValue("")]
    public string m_recommendPersonality { get; set; } = "";

    /// <summary>Move ids separated by ";".</summary>
    [ProtoMember(71), DefaultValue("")]
    public string m_recommendSkill { get; set; } = "";

    [ProtoMember(72)]
    public int m_route { get; set; }

    [ProtoMember(73)]
    public int m_zSkillId { get; set; }

    [ProtoMember(74)]
    public float m_bossPetNameHigh { get; set; }

    [ProtoMember(75)]
    public int m_legendQuestList { get; set; }

    [ProtoMember(76)]
    public int m_sendSkillList { get; set; }

    [ProtoMember(77)]
    public int m_megaCostId { get; set; }

    [ProtoMember(78)]
    public int m_megaImproveId { get; set; }

    [ProtoMember(79)]
    public int m_hatchId { get; set; }

    /// <summary>Stat whose effort value defeating it raises.</summary>
    [ProtoMember(80)]
    public int m_killEndeavorType { get; set; }

    [ProtoMember(81)]
    public int m_killEndeavorNum { get; set; }

    /// <summary>Model of the substitute set.</summary>
    [ProtoMember(82), DefaultValue("")]
    public string m_fakeModleRes { get; set; } = "";

    [ProtoMember(83), DefaultValue("")]
    public string m_fakeName { get; set; } = "";
}
