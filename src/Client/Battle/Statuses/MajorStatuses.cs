/*
 * Gives burn, freeze, paralysis, poison and sleep their battle rules by overriding the hooks of
 * JxCharacterBuffer. Before a move, freeze, paralysis and sleep either let it through or return
 * what Forbid gives, handing it the tips text to fill. At the end of a turn, burn and poison do
 * harm through Hurt, which may offer a berry, while sleep under Bad Dreams does it through Haunt,
 * which offers none; both stop at Magic Guard. Freeze rolls for its thaw at that same point. The
 * rows in StatusKinds tie these classes to their BuffType.
 */
namespace Fernreach.Client.Battle.Statuses;

/// <summary>A burn, which hurts every turn.</summary>
public sealed class JxBurnBuffer : JxResidualBuffer
{
    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead())
            return;
        DelayNextTurn();
        var isHeatproof = m_owner.Has(Characteristic.Heatproof);
        if (isHeatproof)
            m_owner.Tip("BATTLE_DLG_104");
        // OneIn divides whole numbers: an owner with 200 maximum HP loses 25, or 12 with Heatproof
        // (200 / 16 = 12.5).
        Hurt(OneIn(isHeatproof ? 16 : 8), "BATTLE_DLG_BUFFER_04");
    }

    public override void DoBufferDestroyAction() => AnnounceEnd("BATTLE_DLG_BUFFER_30");
}

/// <summary>Ice that stops nearly every move until it thaws.</summary>
public sealed class JxFreezeBuffer : JxCharacterBuffer
{
    private const float ThawChance = 0.25f;

    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        skill.Id is SkillId.FlameWheel or SkillId.SacredFire || Forbid("BATTLE_TIP_0011", ref tips);

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (JxGameUtils.ProbabilityHappend(ThawChance))
            m_owner.RemoveBuffer(BuffType.Freeze);
    }

    public override void DoBufferDestroyAction()
    {
        DelayNextTurn();
        AnnounceEnd("BATTLE_DLG_BUFFER_09");
    }
}

/// <summary>Paralysis, which now and then costs an action.</summary>
public sealed class JxParalysisBuffer : JxCharacterBuffer
{
    private const float StopChance = 0.25f;

    /// <summary>
    /// The roll comes first, so Forbid runs, and tips is touched, only in the quarter of cases that
    /// cost the action.
    /// </summary>
    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        !JxGameUtils.ProbabilityHappend(StopChance) || Forbid("BATTLE_TIP_005", ref tips);
}

/// <summary>Poison, which hurts every turn; the toxic kind hurts more each time.</summary>
public sealed class JxPoisonBuffer : JxResidualBuffer
{
    private const int MaxToxicRatio = 15;

    public bool m_isToxic;

    /// <summary>The sixteenths of maximum HP that toxic poison takes next.</summary>
    public int m_toxicRatio = 1;

    public void ResetToxic() => m_toxicRatio = 1;

    public override void DoBufferStartAction()
    {
        // Any other move leaves both fields as they are, which on a new status means plain poison.
        if (Move == SkillId.Toxic)
            (m_isToxic, m_toxicRatio) = (true, 1);
    }

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (m_owner.IsDead())
            return;
        // Kept as a float and not rounded down, unlike OneIn. With 200 maximum HP, plain poison
        // takes 25, while toxic poison takes 12.5, then 25, then 37.5, up to 187.5 at ratio 15.
        var damage = (m_isToxic ? m_toxicRatio * 0.0625f : 0.125f) * m_owner.GetDefaultHp();
        // Raised only after the damage is worked out, so the first turn takes one sixteenth. It
        // climbs even on turns when Poison Heal or Magic Guard spares the owner.
        if (m_isToxic && m_toxicRatio < MaxToxicRatio)
            m_toxicRatio++;
        DelayNextTurn();
        if (m_owner.Has(Characteristic.PoisonHeal))
        {
            m_owner.Tip("BATTLE_DLG_110");
            m_owner.AddCurrHp(OneIn(8));
        }
        else
            Hurt(damage, "BATTLE_DLG_BUFFER_02");
    }

    public override void DoBufferDestroyAction()
    {
        DelayNextTurn();
        AnnounceEnd("BATTLE_DLG_BUFFER_12");
    }
}

/// <summary>Sleep, which stops all but a few moves for some turns.</summary>
public sealed class JxSleepBuffer : JxResidualBuffer
{
    public override void SetDuration()
    {
        m_durationTurn = Move == SkillId.Rest ? 3 : JxGameUtils.RandomRange(3, 5);
        // Has to follow the choice above, since it halves Rest's fixed length as well as a random
        // one.
        if (m_owner.Has(Characteristic.EarlyBird))
            m_durationTurn /= 2;
    }

    public override void DoBufferStartAction() => m_owner.Tip("BATTLE_DLG_BUFFER_08");

    /// <summary>
    /// Psycho Shift passes only when another move has started it; Snore and Sleep Talk pass however
    /// they were started.
    /// </summary>
    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        skill is { Id: SkillId.Snore or SkillId.SleepTalk } or { Id: SkillId.PsychoShift, StartByOtherSKill: true }
        || Forbid("BATTLE_TIP_0010", ref tips);

    public override void DoBufferActionRoundEnd(int curround)
    {
        if (
            JxBattleDataMgr.SharedInstance.IsCurrOpponentExistCharacteristic(
                Characteristic.BadDreams,
                m_owner.GetBattleIndex()
            )
        )
            Haunt(OneIn(8), "BATTLE_DLG_BUFFER_26");
    }

    public override void DoBufferDestroyAction()
    {
        DelayNextTurn();
        // This BadDreams is the status whose rules are JxNightmareBuffer, not the characteristic
        // tested at the end of the turn. It acts only on a sleeper, so it is removed along with
        // the sleep.
        m_owner.RemoveBuffer(BuffType.BadDreams);
        AnnounceEnd("BATTLE_DLG_BUFFER_05");
    }
}
