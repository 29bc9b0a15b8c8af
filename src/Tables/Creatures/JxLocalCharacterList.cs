/*
 * Gathers the species rows and the rules that the other parts of this class look up by id, level
 * or star. Those queries scan the lists afresh on each call and keep no index. Find takes the
 * first match and FindLast the last, so row order is part of the data and sorting a list can
 * change results.
 */
namespace Fernreach.Tables.Creatures;

/// <summary>Root of the species table: species, enemies and every growth rule.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterList : Extensible
{
    /// <summary>The forms of one line are adjacent, first form first.</summary>
    [ProtoMember(1)]
    public List<JxLocalCharacterInfo> m_characterList { get; } = [];

    /// <summary>
    /// AddExp stops at a level whose need is missing or not above 0. With a need of 100, a bar at
    /// 80 that gains 50 moves up one level and keeps 30.
    /// </summary>
    [ProtoMember(2)]
    public List<JxLocalCharacterLvExp> m_lvExpList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalEnemyInfo> m_enemyList { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalCharacterUpgradeCond> m_upgradeCondList { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalCharacterImproveCond> m_improveCondList { get; } = [];

    /// <summary>
    /// The steps inside a row go by position: StarStep reads index star - 1, so star 1 uses the
    /// first, and a star past the end gives null.
    /// </summary>
    [ProtoMember(6)]
    public List<JxLocalCharacterStarCond> m_starCondList { get; } = [];

    [ProtoMember(7)]
    public List<JxLocalAbilityInfo> m_abilityList { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalCharacterRewardInfo> m_rewardList { get; } = [];

    [ProtoMember(9)]
    public List<JxLocalCharacterStarUpgradeCntx> m_starUpgradeCntxList { get; } = [];

    [ProtoMember(10)]
    public List<JxLocalCharacterStarUpgradeAbility> m_starUpgradeAbilityList { get; } = [];

    [ProtoMember(11)]
    public List<JxLocalPersonality> m_personalityList { get; } = [];

    [ProtoMember(12)]
    public List<JxLocalCharacterEvolutionCond> m_characterEvolutionList { get; } = [];

    [ProtoMember(13)]
    public List<JxLocalCharacterUpgradeAblityList> m_upgradeAblityList { get; } = [];

    /// <summary>
    /// Must run from the lowest stage to the highest: ResetStage takes the last row as the top and
    /// otherwise answers with a position plus 1. ResetTier needs m_resetTimes ascending too: with
    /// 1, 5 and 10, the seventh reset is priced by the row of 5.
    /// </summary>
    [ProtoMember(14)]
    public List<JxLocalCharacterResetInfo> m_characterResetList { get; } = [];

    /// <summary>
    /// LatestMoves reverses this order without sorting, so a group's rows must ascend by level.
    /// With moves at 1, 5, 9, 14 and 20, a level 15 creature knows those of 14, 9, 5 and 1.
    /// </summary>
    [ProtoMember(15)]
    public List<JxLocalCharacterGrowSkillInfo> m_characterGrowSkillList { get; } = [];

    [ProtoMember(16)]
    public List<JxLocalCharacterStudySkillInfo> m_characterStudySkillList { get; } = [];

    [ProtoMember(17)]
    public List<JxLocalRbStaticExchangeConfig> m_staticExchangeConfigList { get; } = [];

    [ProtoMember(18)]
    public List<JxLocalRbStaticExchange> m_staticExchangeList { get; } = [];

    [ProtoMember(19)]
    public List<JxLocalCharacterAwakeCondition> m_characterAwakeList { get; } = [];

    [ProtoMember(20)]
    public List<JxLocalCharacterAwakeAblityList> m_awakeAblityList { get; } = [];

    [ProtoMember(21)]
    public List<JxLocalScaleController> m_scaleControlList { get; } = [];

    [ProtoMember(22)]
    public List<JxLocalAwakenExpList> m_awakenExpList { get; } = [];

    /// <summary>
    /// Nodes of one stage and level must ascend by percentage, and their bonuses don't add up: with
    /// nodes at 0.25, 0.5 and 0.75, a bar filled to 0.6 earns only that of 0.5.
    /// </summary>
    [ProtoMember(23)]
    public List<JxLocalAwakenStageList> m_awakenStageList { get; } = [];

    [ProtoMember(24)]
    public List<JxLocalRbZCrystalSlotInfo> m_zCrystalSlotList { get; } = [];

    [ProtoMember(25)]
    public List<LocalStarLevelCostInfo> m_starLvCostList { get; } = [];

    [ProtoMember(26)]
    public List<LocalStarConditionInfo> m_starConditionList { get; } = [];

    [ProtoMember(27)]
    public List<LocalStarContentInfo> m_starContentList { get; } = [];

    [ProtoMember(28)]
    public List<LocalStarLvUnlockInfo> m_starLvUnLockList { get; } = [];

    [ProtoMember(29)]
    public List<LocalStarLvAbilityInfo> m_starLvAbilityList { get; } = [];

    [ProtoMember(30)]
    public List<JxLocalPetCharacterClear> m_petCharacterClearList { get; } = [];

    [ProtoMember(31)]
    public List<JxLocalPetCharacterItemCost> m_petCharacterItemCostList { get; } = [];

    [ProtoMember(32)]
    public List<JxLocalPetCharacterRbCost> m_PetCharacterRbCostList { get; } = [];

    [ProtoMember(33)]
    public List<JxLocalInscenseAutoPrice> m_InscenseAutoPriceList { get; } = [];

    /// <summary>
    /// The one member here that is a single message and not a list, so it is null when the data has
    /// none.
    /// </summary>
    [ProtoMember(34)]
    public JxLocalMegaEvoCntx? m_megaEvoCntx { get; set; }

    [ProtoMember(35)]
    public List<JxLocalCharacterHatchInfo> m_characterHatchList { get; } = [];

    /// <summary>
    /// CharacteristicsOf matches a row's m_petId with the species' m_characteristic, not with its
    /// m_id.
    /// </summary>
    [ProtoMember(36)]
    public List<JxLocalAdditionalweight> m_additionalweightList { get; } = [];

    [ProtoMember(37)]
    public List<JxLocalSpeGuideInfo> m_speGuideInfoList { get; } = [];
}
