namespace Fernreach.Client.Battle.Profiles;

/// <summary>A move as a unit holds and uses it: its profile row, its PP and its owner.</summary>
public partial class JxSkillInfo : JxCharacterProfSkillInfo
{
    public int m_currPPVal;
    public JxLocalZMoveInfo? m_curLocalZMoveInfo;

    /// <summary>Another move called or copied this one.</summary>
    public bool StartByOtherSKill;

    private JxCharacterEntity? m_owner;

    public bool CopyByMetronome { get; set; }

    /// <summary>The next attack with this record is free.</summary>
    public bool NoComsumePPValue { get; set; }

    /// <summary>Giving a signature move to a unit sets its power, PP, accuracy and statuses by the creature's grade.</summary>
    public JxCharacterEntity? Owner
    {
        get => m_owner;
        set
        {
            (m_owner, m_curLocalZMoveInfo) = (value, null);
            if (IsZMove && value?.m_cardInfo is { } card)
                TakeGrade(card);
        }
    }

    public SkillId Id => (SkillId)m_id;
    public ClassType Class => (ClassType)m_classType;
    public bool IsStatus => Class == ClassType.E_STATUS;
    public bool IsZMove => m_skillType == (int)SkillType1.E_Z_SKILL;

    public JxRBElementType Element
    {
        get => (JxRBElementType)m_elementType;
        set => m_elementType = (int)value;
    }

    /// <summary>A move with full PP that shares the source's projectile and status rows.</summary>
    public static JxSkillInfo Create(JxCharacterProfSkillInfo profSkill)
    {
        var skill = profSkill.CopyTo(new JxSkillInfo { m_currPPVal = profSkill.m_maxPPVal });
        skill.m_bulletList.AddRange(profSkill.m_bulletList);
        skill.m_buffInfoList.AddRange(profSkill.m_buffInfoList);
        return skill;
    }

    /// <summary>What its projectiles give to those whom they hit.</summary>
    public IEnumerable<JxCharacterProfBuffInfo> CarriedStatuses =>
        m_bulletList.SelectMany(bullet => bullet.m_buffInfoList);

    /// <summary>It does the same harm to everybody whom it harms at all, whatever their elements.</summary>
    public bool IsFixed => Has(MoveMode.E_ONE_HIT_KILL) || Has(MoveMode.E_STATIC_DMG_ATK);

    /// <summary>Whether the move's type matters to its target, and so is worth marking on its button.</summary>
    public static bool IsNeedToCalcStab(JxSkillInfo skill) =>
        !skill.IsStatus
        || skill.Id
            is SkillId.ThunderWave
                or SkillId.PoisonPowder
                or SkillId.StunSpore
                or SkillId.Toxic
                or SkillId.PoisonGas;

    public JxSkillInfo Clone() => Create(this);

    /// <summary>A copy with projectile and status rows of its own, which one use may change freely. It has no priority.</summary>
    public JxSkillInfo SkillRealClone()
    {
        var skill = this.CopyTo(new JxSkillInfo { m_currPPVal = m_maxPPVal });
        skill.m_skillPriority = 0;
        skill.m_bulletList.AddRange(m_bulletList.Select(JxGameUtils.BulletClone));
        skill.m_buffInfoList.AddRange(m_buffInfoList.Select(JxGameUtils.BufferClone));
        return skill;
    }

    public bool Has(MoveMode mode) => m_modeList.Contains((int)mode);

    /// <summary>One of the numbers that go with the move's modes; 0 when the table gives none.</summary>
    public float ModeArgument(int index) => m_modeArgsList.ElementAtOrDefault(index);

    [Unused]
    public bool IsPhysicalAttack() => m_isPhysicalAtk;

    [Unused]
    public bool IsNormalAttack() => m_id == 0;

    public bool IsCanBeUsed() => m_currPPVal > 0;

    public bool IsHitVitalpartSkill() => Has(MoveMode.E_EASY_HIT_HEART);

    public void ConsumePP(JxCharacterEntity user, List<JxCharacterEntity>? targetList)
    {
        if (!IsCanBeUsed())
            return;
        var isPressed =
            targetList?.Any(target => target != null && target != user && target.Has(Characteristic.Pressure)) == true;
        m_currPPVal = Math.Max(0, m_currPPVal - (isPressed ? 2 : 1));
        Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_PP, user.GetId());
    }

    /// <summary>Sets the move's power for one target.</summary>
    /// <param name="defaultSkillPower">The power before any target was considered.</param>
    public void TargetAffectSkill(JxCharacterEntity target, float defaultSkillPower, JxCharacterEntity attacker)
    {
        var user = m_owner ?? attacker;
        m_skillPower = defaultSkillPower;
        if (Id is SkillId.LowKick or SkillId.GrassKnot)
            m_skillPower = PowerByWeight(target.GetWeight(attacker));
        if (IsCrushSkill() && target.Has(BuffType.Minimize))
            m_skillPower = 2 * defaultSkillPower;
        if (
            user.IsUnder(JxFieldBufferType.JxFieldBuffer_GrassyTerrain)
            && (user.GetCurrUseSkillInfo() ?? this).Element == JxRBElementType.E_GRASS
        )
            m_skillPower += 0.5f * defaultSkillPower;

        m_skillPower = user.GetCharacteristicId() switch
        {
            Characteristic.SheerForce when m_bulletList.Any(bullet => bullet.m_buffInfoList.Count > 0) => 1.3f
                * defaultSkillPower,
            Characteristic.IronFist when IsPunchType(Id) => 1.2f * defaultSkillPower,
            Characteristic.Rivalry
                when !target.Has(Characteristic.Rivalry) && user.GetGender() != 0 && target.GetGender() != 0 => (
                user.GetGender() == target.GetGender() ? 1.25f : 0.75f
            ) * defaultSkillPower,
            _ => m_skillPower,
        };
    }

    /// <summary>Breaks off a move of several turns that missed or failed.</summary>
    public void HandleContinusSkillFaild()
    {
        if (
            Has(MoveMode.E_TURN_BY_TURN_ATK)
            && m_owner?.FindBuffer(BuffType.ContinuousSkill) is { Move: not SkillId.Rollout } run
            && run.m_turnCount < run.m_durationTurn
        )
            m_owner.RemoveBuffer(BuffType.ContinuousSkill);
    }

    /// <summary>Weights are given to one decimal; one that falls between two bands counts as the lightest.</summary>
    private static float PowerByWeight(float weight) =>
        weight switch
        {
            >= 10 and <= 24.9f => 40,
            >= 25 and <= 49.9f => 60,
            >= 50 and <= 99.9f => 80,
            >= 100 and <= 199.9f => 100,
            >= 200 => 120,
            _ => 20,
        };

    private void TakeGrade(Card card)
    {
        m_curLocalZMoveInfo = JxSkillDataMgr.SharedInstance.GetZSkillInfo(m_id, card.zSkillGrade, card);
        if (m_curLocalZMoveInfo is not { } grade)
        {
            return;
        }
        m_skillPower = grade.m_power;
        m_currPPVal = m_maxPPVal = grade.m_pp;
        m_hitRate = grade.m_hitRate;
        SetZSkillBuff(card.zSkillBuffIds);
    }
}
