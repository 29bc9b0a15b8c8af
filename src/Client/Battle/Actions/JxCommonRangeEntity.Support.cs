/*
 * Runs a status move or a healing move as a coroutine, started by ActiveSkillStateEnter. Both
 * routines pause, check with KeepsMove that the unit can still act, apply the move, wait for its
 * clip and finish in EndAction, which returns a unit that is still acting to idle. The move and
 * its targets are read after the check and kept in locals through the later waits.
 */
namespace Fernreach.Client.Battle.Actions;

// Status moves and healing moves, which launch nothing.
public sealed partial class JxCommonRangeEntity
{
    private const float SupportPause = 1;
    private const float SacrificedShare = 0.1f;
    private const float SacrificeTextSeconds = 1.2f;

    public IEnumerator DoActiveSkillBuff()
    {
        yield return Wait.Seconds(SupportPause);
        // KeepsMove has already put a unit that lost its move back to idle, so leaving here does
        // not hold up the turn.
        if (!KeepsMove())
            yield break;

        var (move, targets) = (CurrentMove, Targets);
        PlaySkillAnimation(move.m_animName);
        ActiveActiveSkillEffects();
        Pay(move, targets);
        PlaySound(move.m_inActionSoundInfo);
        // HandleSpeSkill rewrites the power of what it is given, so it gets a copy; ApplySupport
        // below works from the move itself.
        HandleSpeSkill(m_currSkillClone = move.SkillRealClone());
        ApplySupport(move, targets);

        yield return FinishClip();
        yield return Wait.Seconds(SupportPause);
        EndAction(move);
    }

    public IEnumerator DoActiveSkillHealing()
    {
        yield return Wait.Seconds(SupportPause);
        if (!KeepsMove())
            yield break;

        var (move, targets) = (CurrentMove, Targets);
        var healing = JxHealing.Create(move.m_healing ?? new(), this, SkillType.E_SUPER_SKILL);
        PlaySkillAnimation(move.m_animName);
        if (Has(BuffType.HealBlock))
        {
            Pay(move, targets);
            Tip("BATTLE_TIP_0029");
        }
        else
        {
            ActiveActiveSkillEffects();
            PlaySound(move.m_inActionSoundInfo);
            GiveStatuses(move, this);
            yield return Wait.Seconds(healing.m_delay);
            // The unit may faint during the delay; then there is neither healing nor payment,
            // since Pay is called inside Heal.
            if (IsActing)
                Heal(move, targets, healing);
        }

        yield return FinishClip();
        yield return Wait.Seconds(healing.m_delayToDestroy > 0 ? healing.m_delayToDestroy : SupportPause);
        EndAction(move);
    }

    /// <summary>A move that another one has called costs only the caller's use.</summary>
    private void Pay(JxSkillInfo move, List<JxCharacterEntity> targets)
    {
        // The flag exempts a single use: it is cleared here, and the next use costs PP.
        if (move.NoComsumePPValue)
            move.NoComsumePPValue = false;
        else
            move.ConsumePP(this, targets);
    }

    private void ApplySupport(JxSkillInfo move, List<JxCharacterEntity> targets)
    {
        // The cases that return replace the giving of the move's own statuses; Aromatherapy breaks
        // out and goes on to give them, like a move without a case.
        switch (move.Id)
        {
            case SkillId.Acupressure:
                if (targets is [var target, ..])
                    RaiseRandomStage(target);
                return;
            case SkillId.PsychoShift:
                ShiftMajorStatus(targets);
                return;
            case SkillId.PowerTrick:
                m_isPowerTrick = !m_isPowerTrick;
                return;
            case SkillId.Aromatherapy:
                BattleTips.Show("BATTLE_DLG_053");
                m_playerEntity.Team.ToList().ForEach(unit => unit.RemoveAllExcBuffer());
                break;
        }
        targets.ForEach(unit => GiveStatuses(move, unit));
    }

    private void GiveStatuses(JxSkillInfo move, JxCharacterEntity target)
    {
        // The roll is written into the move's own list, so a fresh one is made for each target
        // just before the list is handed over.
        RollStatuses(move.m_buffInfoList);
        target.AddBufferList(move.m_buffInfoList, this, 0);
    }

    private void RaiseRandomStage(JxCharacterEntity target)
    {
        var candidates = StageStatus.Ordinary.Where(stage => stage.Get(this) < m_maxLevelValue).ToList();
        if (target.IsHaveSubstitute())
            target.TipAlone("BATTLE_DLG_116");
        else if (candidates.Count == 0)
            BattleTips.Show("BATTLE_TIP_0031");
        else
            target.Receive(candidates[JxGameUtils.RandomRange(0, candidates.Count - 1)].Raise, this, 2);
    }

    private void ShiftMajorStatus(List<JxCharacterEntity> targets)
    {
        var isShifted = false;
        // Every eligible target is tried, as |= does not stop at the first success. One taker is
        // enough to cure the user; with no status to pass on, or no taker, only the tip appears.
        if (HaveExceptionBuffer() is { } status)
            foreach (
                var target in targets.Where(target => !target.HasMajorStatus && !target.Has(Characteristic.Synchronize))
            )
                isShifted |= target.Receive(status.Type, this) != null;
        if (isShifted)
            RemoveAllExcBuffer();
        else
            BattleTips.Show("BATTLE_TIP_0033");
    }

    private void Heal(JxSkillInfo move, List<JxCharacterEntity> targets, JxHealing healing)
    {
        if (move.m_eAttackType == (int)AttackType.E_HEALING_ONE_FOR_ALL)
        {
            // The amount returned is sent in full to each target below, not divided among them.
            healing.m_healingHp = DecCurrHpByPercent(SacrificedShare);
            JxFloatingText.CreateFloatingText(
                Object.Parent,
                $"[ff0000]-{Maths.RoundToInt(healing.m_healingHp)}[-]",
                GetFloatingTextPos(),
                SacrificeTextSeconds
            );
        }
        else
        {
            Pay(move, targets);
            healing.m_healingHp = HealedAmount(move.Id, GetDefaultHp());
            if (move.Id == SkillId.Roost && IsContainElementType(JxRBElementType.E_FLYING))
                Receive(BuffType.Roost, this, turns: 1);
        }
        foreach (var target in targets)
            EntityMessageManager.SendMsg(0, target.GetId(), (int)JxBattleMsgID.E_BT_HEALING_ONCE, healing);
    }

    /// <summary>
    /// With 300 maximum HP, the first group gives 150. Synthesis, MorningSun and Moonlight give 150
    /// without weather, 200 in sun, 0 in strong winds and 75 in other weather. A move not named
    /// gives 0.
    /// </summary>
    private float HealedAmount(SkillId move, float maxHp) =>
        move switch
        {
            SkillId.Recover
            or SkillId.SoftBoiled
            or SkillId.MilkDrink
            or SkillId.SlackOff
            or SkillId.SafariSweet
            or SkillId.Roost => maxHp * 0.5f,
            SkillId.Synthesis or SkillId.MorningSun or SkillId.Moonlight => Weather switch
            {
                BattleWeatherType.BWNONE => maxHp * 0.5f,
                BattleWeatherType.BWStrongWinds => 0,
                var weather => weather.IsSun() ? 2 * maxHp / 3 : maxHp * 0.25f,
            },
            _ => 0,
        };
}
