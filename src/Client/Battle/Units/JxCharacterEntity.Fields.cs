namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    public const int m_maxStockpileCount = 3;
    public const int m_maxLevelValue = 6;
    public const int m_minLevelValue = -6;

    // Who the unit is. The records and the side are given before the unit is first shown.
    public JxEntityBattleState m_battleState;
    public int m_lv;
    public Card m_cardInfo = null!;

    /// <summary>The creature as it was when the battle began.</summary>
    public Card m_oldCardInfo = null!;
    public JxLocalCharacterInfo m_localCharacter = null!;
    public JxLocalEnemyInfo? m_localEnemyInfo;
    public JxLocalCharacterStarUpgradeAbility? m_starAblity;
    public JxLocalCharacterUpgradeAblityList? m_qualityAblity;
    public string m_iconName = "";
    public JxBattlePlayerEntity m_playerEntity = null!;
    public CampType m_eCamp;
    public Direction m_eDirection = Direction.E_RIGHT;

    /// <summary>The unit's place on its side; 1 and 2 are the front row.</summary>
    public int m_standPos;

    /// <summary>The trainer's name; empty for a wild creature.</summary>
    public string m_mastersName = "";
    private string _characterName = "";

    // Stats.
    public int m_defaultPhysicalDamage;
    public int m_currPhysicalDamage;
    public int m_defaultMagicalDamage;
    public int m_currMagicalDamage;
    public int m_defaultPhysicalDefend;
    public int m_currPhysicalDefend;
    public int m_defaultMagicalDefend;
    public int m_currMagicalDefend;
    public int m_speed;
    public int m_defaultSpeed;
    public float m_fireElementCoe = 1;
    public float m_weight;

    // Rates, in hundredths.
    public int m_hitRate;

    // Stages.
    public int m_accuracyLevelValue;
    public int m_evasionLevelValue;
    public int m_attackLevelValue;
    public int m_defenseLevelValue;
    public int m_speAttackLevelValue;
    public int m_speDefenseLevelValue;
    public int m_vitalLevelValue;
    public int m_speedLevelValue;

    // HP and damage. Stored HP carries a small offset; read it through the getters.
    public double m_defaultHp;
    public double m_defaultHpLimit;
    public double m_currHp;
    public float m_hpLeftPercent = 1;
    public int m_substituteHp;
    public bool m_haveTrigMagicKettle;
    public bool m_isLeechSeed;
    public bool m_isWeather;
    public bool m_isConfusion;
    public readonly List<Injury> m_injuryList = [];

    /// <summary>All the damage that the unit has dealt.</summary>
    public int m_damageStatistics;

    /// <summary>The damage of the unit's last hit.</summary>
    public int m_reActDamages;
    public JxBattleHudText? CurHudText;

    // Statuses.
    public readonly List<JxCharacterBuffer> m_buffList = [];
    public bool m_isInTaunt;
    public bool m_isInChaos;
    public bool m_isInvinsible;
    public bool m_isSkipThisTurn;
    public SceneObject? m_commonBuffEff;
    public SceneObject? m_commonDebuffEff;

    /// <summary>The chance that protecting again succeeds.</summary>
    public float m_LastProtectBufferRate = 1;
    public bool m_isUseKingShield;
    public bool m_isUseSpikyShield;

    /// <summary>The unit has been damaged this turn.</summary>
    public bool m_isAssuranceEffective;

    // Elements and characteristic.
    public JxRBElementType m_element1 = JxRBElementType.E_NONE;
    public JxRBElementType m_element2 = JxRBElementType.E_NONE;
    public JxRBElementType m_element3 = JxRBElementType.E_NONE;
    public JxRBElementType m_defaultElement1 = JxRBElementType.E_NONE;
    public JxRBElementType m_defaultElement2 = JxRBElementType.E_NONE;
    public Characteristic m_defaultCharacteristicId;
    public Characteristic m_currCharacteristicId;
    public bool m_isCharacteristicTraced;
    public bool m_isPowerTrick;
    public bool m_isNewAvatarByIllusion;
    public bool m_isParentalBondFirstCanHit;
    public int m_isParentalBondHitCount;
    public int m_firstParentalBondDamage;

    // Moves and actions.
    public JxSkillInfo m_normalAttackInfo = new();
    public JxSkillInfo m_criticalAttackInfo = new();
    public JxSkillInfo? m_normalSkillInfo;
    public JxSkillInfo? m_superSkillInfo;
    public readonly List<JxSkillInfo> m_combinationSkillInfoList = [];
    public readonly List<JxSkillInfo> m_passiveSkillInfoList = [];
    public List<JxSkillInfo> m_activeSkillInfoList = [];

    /// <summary>The unit's own moves, to which it returns after copying others.</summary>
    public readonly List<JxSkillInfo> m_defaultSkillInfoList = [];

    /// <summary>The last-resort move and the self-hit of confusion.</summary>
    public readonly List<JxSkillInfo> m_specialSkillInfoList = [];
    public JxSkillInfo? m_zSkillInfo;
    public JxCharacterEntity? m_fetterEntity;
    public bool m_isCombineSkillReady;
    public JxSkillInfo? m_currUseSkillInfo;
    public ClassType m_currUseSkillType = ClassType.E_MAX;

    /// <summary>The working copy of the move being carried out.</summary>
    public JxSkillInfo? m_currSkillClone;

    [Unused]
    public bool m_isInOrder;
    public bool m_isSuperSkillInOrder;
    public int m_currAutoUseSkillIndex;
    public readonly List<UsedSkill> m_historySkillList = [];
    public JxBattleActionType m_battleActionType;
    public JxCharacterEntity? m_changeRbTargetEntity;
    public List<JxCharacterEntity>? m_targetList;
    public readonly List<JxCharacterEntity> m_attackerList = [];
    public bool m_isLastAttacker;
    public bool m_isPursuited;
    public int m_stockpileCount;
    public int m_stockpileDefence;
    public int m_stockpileSpecDefense;
    public int m_echoedVoiceCount;
    public long m_bulletGuid;
    public long m_behitBulletGuid;
    public bool m_behitMiss;
    public bool m_haveReleasedGravityUp;
    public float m_gravityUpDmg;
    public int m_gravityUpTurnCount;
    public int m_battleTurnCount = 1;
    public int m_battleTurnEndCount = 1;
    public bool m_isFirstAppear;

    /// <summary>How often the unit has entered the field.</summary>
    public int m_appearTime;
    public bool m_appearByBatonPass;

    // Held item and berry.
    public JxLocalItemInfo? m_equipmentItemInfo;
    public readonly List<float> m_equipmentSpeArgs = [];
    public JxLocalItemInfo? m_autoUseBerries;
    public bool BerriesHaveUsed;

    /// <summary>The status that the cure-all berry last stopped.</summary>
    public BuffType m_cureType;
    public bool mHaveAddedUnlimitEqBuff;
    public bool mCurrTurnAddEqDodgeBuff;

    // Mega evolution.
    public bool m_isMega;
    public MegaEvolveInfo? m_megaEvoInfo;
    public float m_megaSkillPowerOce;
    public ItemMsg? m_megaStoneItem;
    public JxLocalCharacterInfo? m_megaCharInfo;
    public JxLocalMegaEvoCntx.CostInfo? m_megaCostInfo;

    // Capture.
    public CatchPetSC? m_catchRbInfo;
    public PetBallId m_currCatchBallId;
    public bool m_isCatchedProcFinished;

    // What is seen and heard.
    public StateMachine<JxCharacterEntity> m_stateMachine = null!;
    public float m_width = 1;
    public float m_height = 2;
    public SceneObject? m_shadow;
    public ClipPlayer? m_animation;
    public ModelRenderer[] m_SMRendererArr = [];

    /// <summary>The model in use: the unit's own, the one it has turned into, or its substitute doll.</summary>
    public SceneObject m_avatar = null!;
    public SceneObject m_RealAvatar = null!;
    public SceneObject? m_SubstituteAvatar;
    public SceneObject? m_TransformAvater;
    public SceneObject? m_boot;
    public SceneObject m_effectRoot = null!;
    public SceneObject m_buffEffectRoot = null!;
    public float m_effRotationY;
    public Vector3 m_prepareCombatPos;
    public float m_defaultAvatarRotationY;
    public readonly List<JxEffectProperty> m_activeSkillEffectList = [];
    public readonly List<JxCharacterProfEffectInfo> m_effectInfoList = [];
    public readonly List<SceneObject> m_defaultEffectList = [];
    public string m_beHittedSoundEff = "";
    public string m_deadSoundEff = "";
    public SceneObject? m_appearEff;
    public List<JxCharacterEmojiInfo> m_emojiList = [];

    [Unused]
    public JxMoveTowards.Finished? m_onMoveFinished;
}
