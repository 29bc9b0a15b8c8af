namespace Fernreach.Client.Battle.Statuses;

/// <summary>
/// One status held by a unit. It hears the turn events from the moment it is attached, takes effect on its first frame
/// and says farewell at the end of the frame in which it is removed. A kind with no class of its own acts only through
/// the rules that look for it.
/// </summary>
public partial class JxCharacterBuffer : Component
{
    private const float TextDelay = 0.5f;

    /// <summary>The turns it has seen, counting the one in which it was attached.</summary>
    public int m_turnCount = 1;
    public int m_durationTurn;

    /// <summary>The battle's turn counter when it last started.</summary>
    public int m_oldTurn;

    /// <summary>The value in force, which the owner's characteristic may have changed.</summary>
    public float m_buffValue;
    public JxCharacterEntity m_owner = null!;
    public JxCharacterEntity? m_creator;

    /// <summary>The stored hit of a delayed attack.</summary>
    public JxBullet.Info? m_bulletInfo;
    public Info m_info = new();
    public int m_incHpLimitVal;
    public int m_propertyValue;
    public int m_buffLv;

    /// <summary>How far the owner's stage has really moved: at its limit, not at all.</summary>
    private int _stageChange;

    public BuffType Type => m_info.Type;

    /// <summary>The move that caused it.</summary>
    public SkillId Move => (SkillId)m_info.m_skillId;

    [Unused]
    public bool BufferActive { get; set; } = true;

    /// <summary>It has begun, and the player has yet to be told.</summary>
    public bool HasNews => IsCallPending(ShowBuffText);

    protected bool IsDue => m_turnCount >= m_durationTurn;

    public Info GetInfo() => m_info;

    public void SetInfo(JxCharacterEntity owner, Info info, JxCharacterEntity? creator)
    {
        BattlePace.Stir();
        (m_owner, m_creator, m_info) = (owner, creator, Info.Create(info));
        SetDuration();
        if (Type == BuffType.E_DOT && creator != null)
            m_info.m_buffValue *= creator.GetCurrDamage(m_info.m_isPhysical);
        if (Type is BuffType.E_INCREASE_HP or BuffType.E_REDUCE_HP)
        {
            m_incHpLimitVal =
                (int)(m_info.m_buffValue * owner.GetDefaultHpLimit()) * (Type == BuffType.E_REDUCE_HP ? -1 : 1);
            owner.UpdateHpLimit(m_incHpLimitVal);
        }
        m_buffValue = ValueInForce();
        SetProperty(Type, (int)m_buffValue);
        ShowBuffHudText(Type);
    }

    /// <summary>Starts the status, or starts it again with a new record. Its turn count runs on.</summary>
    public void RestartBuff(Info? info = null, JxCharacterEntity? creator = null)
    {
        m_startBuffTurnPercent = JxBattleTurnMgr.m_staCurrTurnPercent;
        if (info != null)
            SetInfo(m_owner, info, creator);
        DoBufferStartAction();
        m_buffLv += (int)m_info.m_buffValue;
        ShowStartEffect();
        CancelCall(ShowBuffText);
        CallLater(ShowBuffText, TextDelay);
        m_oldTurn = m_elapsedTurn = JxBattleDataMgr.m_staTurnCount;
        m_absorbsDamage = ShieldAmount();
    }

    /// <summary>Changes the stage that a kind of status names. The change outlasts the status.</summary>
    public void SetProperty(BuffType buffType, int value)
    {
        m_propertyValue += value;
        if (StageStatus.Of(buffType) is not { } stage)
            return;
        int before = stage.Get(m_owner);
        stage.Set(m_owner, before + value);
        _stageChange = stage.Get(m_owner) - before;
    }

    public int GetLeftTurnCount() => m_durationTurn - m_turnCount;

    public void SetExistTurnCount(int turnCount) => m_turnCount = turnCount;

    public void TurnStart(int curround)
    {
        m_turnCount++;
        DoBufferActionRoundStart(curround);
    }

    public void TurnEnd(int curround)
    {
        // The turn may end before the status has been announced, and its harm should not be read of first.
        if (HasNews)
        {
            CancelCall(ShowBuffText);
            ShowBuffText();
        }
        DoBufferActionRoundEnd(curround);
        if (IsDue)
            Finished();
    }

    public void CharacterDead(JxCharacterEntity entity)
    {
        if (Type == BuffType.MeanLook && entity == m_creator)
            m_owner.RemoveBuffer(BuffType.MeanLook);
    }

    public void Finished()
    {
        RemoveBuffEffects();
        m_owner.BuffFinished(Type, m_info.m_id);
        Destroy();
    }

    /// <summary>Asked before each action of the owner.</summary>
    /// <param name="tips">Set to the reason when the action is lost.</param>
    /// <returns>Whether the owner may act.</returns>
    public virtual bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) => Type != BuffType.Stiff;

    /// <summary>Runs when the owner starts a move.</summary>
    public virtual bool DoBufferActionSkilling(int skillId) => true;

    public virtual void DoBufferActionRoundStart(int curround) { }

    public virtual void DoBufferActionRoundEnd(int curround) { }

    /// <summary>Runs when a projectile has damaged the owner.</summary>
    public virtual void DoBufferActionBeHited(JxBullet bullet) { }

    /// <summary>Runs at the start and at every restart.</summary>
    public virtual void DoBufferStartAction() { }

    public virtual void DoBufferDestroyAction() { }

    public virtual void SetDuration() => m_durationTurn = m_info.m_durationTurn;

    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<int>(JxMacro.CST_BATTLE_TURN_START, TurnStart)
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEnd)
            .Add<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, CharacterDead);

    protected override void OnStart()
    {
        BattlePace.Stir();
        RestartBuff();
        StartRoutine(ShowInEffect);
        if (IsExceptionBuffer(Type))
            m_owner.SetEmoji(EmojiType.E_SAD);
    }

    protected override void OnDestroy()
    {
        // When the whole battle is torn down there is nobody left to tell.
        if (m_owner == null || m_owner.Object.IsDoomed || Object.IsDoomed)
            return;
        BattlePace.Stir();
        DoBufferDestroyAction();
        Messenger.Broadcast(JxMacro.CST_BATTLE_CLEAR_SPE_EXC_DEBUFF, m_owner, Type);
    }

    /// <summary>Holds the next turn back, so that what the status did can be seen.</summary>
    protected static void DelayNextTurn() => JxBattleDataMgr.SharedInstance.SetDelayStartNextRound(true);

    /// <summary>Takes the owner's action away.</summary>
    protected bool Forbid(string tipKey, ref string tips)
    {
        tips = m_owner.TipText(tipKey);
        return false;
    }

    /// <summary>Says that the status is over, unless it is over because the owner fainted.</summary>
    protected void AnnounceEnd(string tipKey)
    {
        if (!m_owner.IsDead())
            m_owner.Tip(tipKey);
    }

    private float ValueInForce()
    {
        if (Type == BuffType.Wish)
            return (m_creator ?? m_owner).GetDefaultHp() / 2;
        switch (IsAbilityLvBuffer(Type) ? m_owner.GetCharacteristicId(m_creator) : Characteristic.NONE)
        {
            case Characteristic.Contrary:
                m_owner.TipAlone("BATTLE_DLG_201");
                return -m_info.m_buffValue;
            case Characteristic.Simple:
                m_owner.TipAlone("BATTLE_DLG_105");
                return 2 * m_info.m_buffValue;
            default:
                return m_info.m_buffValue;
        }
    }

    /// <summary>A status's own copy of its profile row.</summary>
    public class Info : JxCharacterProfBuffInfo
    {
        private const int EndlessTurns = 99999999;

        public static Info Create(JxCharacterProfBuffInfo row)
        {
            var info = row.CopyTo(new Info());
            if (info.m_durationTurn is -1 or -2)
                info.m_durationTurn = EndlessTurns;
            return info;
        }

        public Info Clone() => Create(this);

        [Unused]
        public bool IsHpLimitAbsorbsShieldBuff() => this.Type == BuffType.E_HP_LIMIT_ABSORBS_SHIELD;

        [Unused]
        public bool IsPhysicalAtkAbsorbsShieldBuff() => this.Type == BuffType.E_PHYSICAL_ABSORBS_SHIELD;

        [Unused]
        public bool IsMagicalAtkAbsorbsShieldBuff() => this.Type == BuffType.E_MAGICAL_ABSORBS_SHIELD;
    }
}
