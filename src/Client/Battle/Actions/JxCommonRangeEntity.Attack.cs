/*
 * Runs one use of a move from wind-up to the end of the unit's action, as a routine spread over
 * frames. DoActiveSkillAttack copies the chosen move, lets PreRealAttack decide whether it strikes
 * now, presents it, settles its PP and launches the projectiles. After that the action ends in one
 * of two ways: a dead target or the last projectile leads through ASBulletDestroyCallBack to
 * ASAttackFinished, and otherwise the routine calls EndAction itself. Both halves share
 * m_currSkillClone, which must be set before anything is launched.
 */
namespace Fernreach.Client.Battle.Actions;

public sealed partial class JxCommonRangeEntity
{
    private const float WindUpSeconds = 0.7f;
    private const float WindUpBeforeTurning = 0.5f;

    // The trial bonuses that change a move's power.
    private const int TrialPlayerPower = 7;
    /// <summary>
    /// An id compared with the trial's bonus list, not a percentage; the amount is the m_buffValue
    /// that ApplyTrialBonus looks up.
    /// </summary>
    private const int TrialEnemyPowerPercent = 14;

    private static readonly Dictionary<SkillId, string> ChargeTips = new()
    {
        [SkillId.SkullBash] = "BATTLE_DLG_10006",
        [SkillId.SolarBeam] = "BATTLE_DLG_10007",
        [SkillId.RazorWind] = "BATTLE_DLG_10028",
        [SkillId.Fly] = "BATTLE_DLG_10025",
        [SkillId.Dig] = "BATTLE_DLG_10024",
        [SkillId.SkyAttack] = "BATTLE_DLG_10026",
        [SkillId.Dive] = "BATTLE_DLG_10036",
    };

    public IEnumerator DoActiveSkillAttack()
    {
        if (Store.IsMultyPvp() && Targets is [var only])
        {
            yield return Wait.Seconds(WindUpBeforeTurning);
            yield return Face(only);
        }
        else
            yield return Wait.Seconds(WindUpSeconds);
        // Checked after the wind-up but before the copy and the payment, so a use abandoned here
        // costs no PP.
        if (!KeepsMove())
            yield break;

        SetEmoji(EmojiType.E_ANGER);
        var chosen = CurrentMove;
        // Changes to power, type and statuses go to this copy, while PP and the free-use flag stay
        // on the chosen move, which outlives the use.
        var move = m_currSkillClone = CopyForThisUse(chosen);
        var clip = move.m_animName;
        // Read before PreRealAttack, which ends the charge on release. Read later, a release would
        // look like a strike that needed no charge, and would be paid for a second time.
        var wasCharged = HaveEnegryChargeBuffer();
        var isAttack = PreRealAttack(ref clip, move);
        Present(move, clip, isAttack);

        // A move of two turns is paid for when it is charged, or when it strikes without having had to charge.
        if (chosen.NoComsumePPValue)
            chosen.NoComsumePPValue = false;
        else if (!chosen.Has(MoveMode.E_FOCUS_ENERGY_ATK) || HaveEnegryChargeBuffer() || (isAttack && !wasCharged))
            chosen.ConsumePP(this, m_targetList);

        var isTargetDead = false;
        var lastProjectile = isAttack ? DoBulletProc(out isTargetDead) : null;
        yield return FinishClip();
        if (!isAttack)
            SkillShowTips(move);
        if (IsActing)
            ResetEmoji();

        // Otherwise the last projectile ends the action.
        if (isTargetDead)
            ASBulletDestroyCallBack(null);
        else if (lastProjectile == null)
        {
            // A charging turn, or an attack that launched nothing, has no projectile to call back,
            // so the action is closed here.
            yield return null;
            EndAction(move);
        }
    }

    /// <summary>Chooses the clip, shows the effects and gives the user the move's own statuses.</summary>
    /// <returns>Whether the move strikes now, rather than charging, storing or setting up a delayed hit.</returns>
    public bool PreRealAttack(ref string animName, JxSkillInfo skill)
    {
        // True for a move of the charging kind, whether or not the user has charged yet;
        // IsReadyToRelease answers the latter.
        var isCharged = skill.Has(MoveMode.E_FOCUS_ENERGY_ATK);
        if (isCharged && skill.Id is SkillId.DoomDesire or SkillId.FutureSight)
        {
            SetUpDelayedHit(skill);
            // Paid for here because the caller, given false for such a move, pays only if the
            // charge status is present.
            CurrentMove.ConsumePP(this, m_targetList);
            return false;
        }
        if (isCharged && IsReadyToRelease(skill))
        {
            ActiveActiveSkillEffects();
            EndCharging();
            return true;
        }
        if (!isCharged && skill.Id != SkillId.Bide)
        {
            ActiveActiveSkillEffects();
            if (!SkillNeedAddBufferToSelf(skill))
                return true;
            WeatherMgr.Instance.WeatherAffectToSelfBuffer(skill, this);
            AddBufferList(skill.m_buffInfoList, this, 0);
            return true;
        }

        var bide = isCharged ? null : FindBuffer(BuffType.Bide);
        // Bide stores through the turn after m_oldTurn and releases later: with m_oldTurn 3, turn
        // 4 still stores and turn 5 strikes.
        if (bide != null && bide.m_oldTurn + 1 != JxBattleDataMgr.m_staTurnCount)
        {
            ActiveActiveSkillEffects();
            // The newest injury of the second storing turn decides the target, then that of the
            // first. If neither has an attacker, the target list stays as it was.
            var provocation = InjuryList.FindLast(injury => injury.Round == bide.m_oldTurn + 1)
                ?? InjuryList.FindLast(injury => injury.Round == bide.m_oldTurn);
            if (provocation?.m_attacker is { } attacker)
                SetTargetList([attacker]);
            return true;
        }

        // A move without a charging clip keeps the clip the caller passed in.
        if (skill.m_preAnimName != "")
            animName = skill.m_preAnimName;
        // Statuses are added only when a charge or a Bide begins; a Bide that is already running
        // just shows its tip.
        ActiveActiveSkillEffects(isPreEffect: true);
        if (bide != null)
            Tip("BATTLE_DLG_10027");
        else
            AddBufferList(skill.m_buffInfoList, this, 0);
        return false;
    }

    /// <summary>Says what the unit is charging.</summary>
    public void SkillShowTips(JxSkillInfo skill)
    {
        if (ChargeTips.TryGetValue(skill.Id, out var key))
            Tip(key);
    }

    /// <summary>Ends the attack once its last projectile is gone.</summary>
    public void ASBulletDestroyCallBack(JxBullet? bullet)
    {
        // The attack routine may still be waiting for its clip. The routine started next repeats
        // that wait and the emoji reset, so stopping this one loses nothing.
        StopRoutine(DoActiveSkillAttack);
        StartRoutine(ASAttackFinished(bullet?.GetInfo()));
    }

    private IEnumerator ASAttackFinished(JxBullet.Info? lastHit)
    {
        var move = m_currSkillClone!;
        // Waits until the battle is calm, so that Memento's user loses its HP only then.
        while (!BattlePace.IsCalm)
            yield return null;
        if (move.Id == SkillId.Memento)
            SetCurrHp(0, true, true);
        yield return FinishClip();
        if (IsActing)
            ResetEmoji();
        // A null lastHit, as passed when the target was already dead, never causes a switch;
        // neither does a miss or a user that has just fallen to Memento.
        if (lastHit is { m_isMiss: false } && !IsDead() && !Store.IsRealPvp() && LeavingAfter(lastHit) is { } leaving)
            JxBattleDataMgr.AutoChangeCharacterBySkill(leaving.m_eCamp, leaving);
        EndAction(move);
    }

    /// <summary>The unit that a switching move takes off the field. A parting shot that was turned back takes its target.</summary>
    private JxCharacterEntity? LeavingAfter(JxBullet.Info hit) =>
        (SkillId)hit.m_skillId switch
        {
            SkillId.PartingShot when hit.m_targetEntity == this || hit.m_orgTargetEntity.Has(BuffType.MagicCoat) =>
                hit.m_orgTargetEntity,
            SkillId.U_turn or SkillId.VoltSwitch or SkillId.PartingShot => this,
            _ => null,
        };

    private JxSkillInfo CopyForThisUse(JxSkillInfo chosen)
    {
        var move = chosen.SkillRealClone();
        if (move.Id is SkillId.OminousWind or SkillId.SilverWind)
        {
            // One roll is written to all statuses of these two moves, so they do not get separate
            // chances.
            var sharedRoll = JxGameUtils.RollStatus();
            move.m_buffInfoList.ForEach(status => status.m_rate = sharedRoll);
        }
        else
            RollStatuses(move.m_buffInfoList);

        if (Store.m_currInstanceInfo is { m_type: JxInstanceType.E_TYPE_MYTHICAL } trial)
            trial.v_animalTrailBuffIDList.ForEach(bonus => ApplyTrialBonus(move, bonus));
        if (Has(BuffType.Electrify))
            move.Element = JxRBElementType.E_ELECTRIC;
        // The flag goes on the chosen move, not the copy, because DoActiveSkillAttack reads it
        // there and clears it after one free use.
        if (JxSkillInfo.IsContinuousSkill(move.Id) && Has(BuffType.ContinuousSkill))
            chosen.NoComsumePPValue = true;
        // Counts uses in a row, starting at 1; any other move resets it to 0. PowerByUser turns it
        // into power.
        m_echoedVoiceCount = move.Id == SkillId.EchoedVoice ? m_echoedVoiceCount + 1 : 0;
        return move;
    }

    private void ApplyTrialBonus(JxSkillInfo move, int bonus)
    {
        // A bonus without a table row counts as 0 and changes nothing. A value of 20 multiplies an
        // enemy's power by 1.2, or adds 20 to a player's, depending on the bonus.
        float value = JxLocalDataMgr.Instance.F_GetAnimalTrailBuffInfo(bonus)?.m_buffValue ?? 0;
        if (bonus == TrialEnemyPowerPercent && m_eCamp == CampType.E_ENEMY)
            move.m_skillPower *= value / 100 + 1;
        else if (bonus == TrialPlayerPower && m_eCamp == CampType.E_PLAYER)
            move.m_skillPower += value;
    }

    private bool IsReadyToRelease(JxSkillInfo move) =>
        HaveEnegryChargeBuffer()
        || WeatherMgr.Instance.WeatherAffectFocusEnegrySkill(move)
        || (
            move.Id is SkillId.SolarBeam or SkillId.SolarBlade && Weather == BattleWeatherType.BWExtremelyHarshSunlight
        );

    private void Present(JxSkillInfo move, string clip, bool isAttack)
    {
        PlaySound(isAttack ? move.m_inActionSoundInfo : move.m_preActionSoundInfo);
        Messenger.Broadcast(
            JxMacro.E_Battle_StartSkillCameraControl,
            m_eCamp == CampType.E_PLAYER ? 1 : 2,
            move.m_skillCameraType
        );
        // The dash below needs an attack with contact, exactly one target and at least one
        // projectile row; the last row's hit delay times it.
        PlaySkillAnimation(clip);
        if (
            isAttack
            && move.Has(MoveMode.E_MEELEE_ATK)
            && Targets is [var target]
            && move.m_bulletList is [.., var last]
        )
            m_avatar.Get<StagePresence>()?.Dash(target.Object, last.m_hitDelay);
        if (move.m_blackTime > 0)
            Messenger.Broadcast(JxMacro.CST_BATTLE_BIG_SKILL_SHOW, move.m_blackDelay, move.m_blackTime);
    }

    /// <summary>Where more than two sides fight, a unit turns to the one it attacks.</summary>
    private IEnumerator Face(JxCharacterEntity target)
    {
        // No iterator itself: the effect root turns as soon as this is called, and only the
        // model's turn is left to the returned routine.
        var yaw = JxRealPvpDataMgr.GetRoyalPvpRotateY(GetDefaultAvatarRotationY(), target.GetDefaultAvatarRotationY());
        if (Store.IsRoyalPvp())
            SetEffectRootRotation(yaw);
        else
            SetTeamPvpEffRootRotation(
                JxRealPvpDataMgr.GetTeamPvpEffRotate(
                    m_playerEntity.m_posIndex,
                    target.m_playerEntity.m_posIndex,
                    m_effRotationY
                )
            );
        return TurnModelTo(yaw);
    }
}
