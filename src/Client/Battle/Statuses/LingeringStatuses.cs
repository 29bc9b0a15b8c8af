namespace Fernreach.Client.Battle.Statuses;

/// <summary>A bind that squeezes its owner every turn.</summary>
public sealed class JxPartiallyTrappedBuffer : JxResidualBuffer
{
    public override void SetDuration() =>
        m_durationTurn = Move is SkillId.MagmaStorm or SkillId.Infestation
            ? JxGameUtils.RandomRange(4, 5)
            : JxGameUtils.RandomRange(5, 6);

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (!m_owner.IsDead())
            Hurt(OneIn(8), "BATTLE_DLG_BUFFER_10");
    }

    public override void DoBufferDestroyAction() => AnnounceEnd("BATTLE_DLG_BUFFER_13");
}

/// <summary>A curse, which takes a quarter every turn.</summary>
public sealed class JxCurseBuffer : JxResidualBuffer
{
    public override void DoBufferStartAction() => m_owner.Tip("BATTLE_DLG_BUFFER_18");

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead())
            return;
        DelayNextTurn();
        Haunt(OneIn(4), "BATTLE_DLG_BUFFER_17");
    }

    public override void DoBufferDestroyAction() => AnnounceEnd("BATTLE_DLG_BUFFER_19");
}

/// <summary>A nightmare, which takes a quarter every turn that its owner sleeps.</summary>
public sealed class JxNightmareBuffer : JxResidualBuffer
{
    public override void DoBufferStartAction() => m_owner.Tip("BATTLE_DLG_BUFFER_15");

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead() || !m_owner.Has(BuffType.Sleep))
            return;
        DelayNextTurn();
        Haunt(OneIn(4), "BATTLE_DLG_BUFFER_14");
    }

    public override void DoBufferDestroyAction() => AnnounceEnd("BATTLE_DLG_BUFFER_16");
}

/// <summary>A seed that drains its owner for whoever stands in its sower's place.</summary>
public sealed class JxLeechSeedBuffer : JxResidualBuffer
{
    private const float BigRootFactor = 1.3f;

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead() || IsGuarded())
            return;
        m_owner.Tip("BATTLE_DLG_BUFFER_01");
        var drained = OneIn(8);
        if (m_creator != null && !m_creator.Has(BuffType.HealBlock) && !m_creator.IsDead())
            m_creator.AddCurrHp(drained * (m_creator.IsEquipBigRoot() ? BigRootFactor : 1));

        if (drained >= m_owner.GetCurrHp())
            m_owner.SetCurrHp(0, true, true);
        else
        {
            m_owner.WearDown(drained, IndirectDamageType.E_LeechSeedType);
            OfferBerry();
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        this.WhileEnabled.Add<JxCharacterEntity>(JxMacro.BATTLE_SHOW_CHARACTER, PassToSuccessor);
    }

    private void PassToSuccessor(JxCharacterEntity arrival)
    {
        if (m_creator != null && m_creator.IsDead() && arrival.m_playerEntity == m_creator.m_playerEntity)
            m_creator = arrival;
    }
}

/// <summary>Drowsiness that ends in sleep.</summary>
public sealed class JxYawnBuffer : JxCharacterBuffer
{
    public override void DoBufferActionRoundEnd(int curround)
    {
        if (IsDue && !m_owner.HasMajorStatus)
            m_owner.Receive(BuffType.Sleep, m_creator);
    }
}

/// <summary>A countdown at whose end its owner faints.</summary>
public sealed class JxPerishSongBuffer : JxCharacterBuffer
{
    public override void DoBufferStartAction() => m_owner.Tip("BATTLE_DLG_BUFFER_20");

    public override void DoBufferActionRoundEnd(int curround)
    {
        DelayNextTurn();
        if (IsDue)
            m_owner.SetCurrHp(0, true, true);
        else
            m_owner.Tip("BATTLE_DLG_BUFFER_21", m_durationTurn - m_turnCount);
    }
}

/// <summary>Roots that heal a little every turn.</summary>
public sealed class JxIngrainBuffer : JxCharacterBuffer
{
    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead() || m_owner.GetCurrHp() == m_owner.GetDefaultHp() || m_owner.Has(BuffType.HealBlock))
            return;
        m_owner.Tip("BATTLE_DLG_BUFFER_25");
        m_owner.AddCurrHp(m_owner.GetDefaultHp() / 16);
    }

    /// <summary>Roots go down unseen and unannounced.</summary>
    protected override void OnStart() { }
}

/// <summary>A wish, which heals when it ends.</summary>
public sealed class JxWishBuffer : JxCharacterBuffer
{
    /// <summary>Cleared when the wish has passed to another unit.</summary>
    public bool IsAddHp { private get; set; } = true;

    public override void DoBufferDestroyAction()
    {
        if (!IsAddHp || m_owner.IsDead())
            return;
        m_owner.AddCurrHp(m_buffValue);
        m_owner.TipAlone("BATTLE_DLG_BUFFER_9002", m_buffValue);
    }
}

/// <summary>The kind that marks a fainted creature; it does nothing in battle.</summary>
public sealed class JxDeadBuffer : JxCharacterBuffer;
