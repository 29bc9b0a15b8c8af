/*
 * Applies the immediate rules of a move to the copy made for the current use, and to its target,
 * the field and its user. HandleSpeSkill is the way in: DoBulletProc calls it before it settles a
 * hit, and DoActiveSkillBuff before it gives the move's statuses. It sets the power, acts on the
 * first target, then on the field and the user, and ends by driving the target out or arranging
 * the strikes. The stockpile counters outlive a single use: Stockpile fills them, SpitUp and
 * Swallow empty them through ReleaseStockpile.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Actions;

// What single moves do at the moment they are used, before any projectile flies.
public sealed partial class JxCommonRangeEntity
{
    private const float AncientPowerChance = 0.1f;
    private const float ShedWeight = 100;
    private const float LeastWeight = 0.1f;

    private static readonly Dictionary<SkillId, BattleWeatherType> WeatherMoves = new()
    {
        [RainDance] = BattleWeatherType.BWRain,
        [Sandstorm] = BattleWeatherType.BWSandstorm,
        [SunnyDay] = BattleWeatherType.BWIntenseSunlight,
        [Hail] = BattleWeatherType.BWHail,
    };

    /// <summary>Applies the rules of the move, and of the characteristics that shape it, to the copy made for this use.</summary>
    public void HandleSpeSkill(JxSkillInfo skill)
    {
        // Targets builds a new list at each call, so this one still names the units aimed at if a
        // later step empties m_targetList.
        var targets = Targets;
        var target = targets.FirstOrDefault();
        skill.m_skillPower = PowerByUser(skill.Id, skill.m_skillPower);
        if (target != null)
        {
            AdjustToTarget(skill, target);
            ActOnTarget(skill.Id, target);
        }
        ActOnField(skill.Id, targets);
        ActOnUser(skill.Id);
        // The doubling comes after PowerByUser and so multiplies its result: 50 becomes 100. The
        // Charge status is only read here.
        if (Has(BuffType.Charge) && skill.Element == JxRBElementType.E_ELECTRIC)
            skill.m_skillPower *= 2;

        // A move that both hurts and drives out takes the ArrangeStrikes path. On either path,
        // false keeps ApplyCharacteristics from touching the move.
        var drivesOut = skill.Has(MoveMode.E_FORCE_ESCAPE) && !JxSkillInfo.IsHurtAndEscapeSkill(skill.Id);
        if (drivesOut ? DriveOut(skill, targets) : ArrangeStrikes(skill))
            ApplyCharacteristics(skill);
    }

    private void ActOnUser(SkillId move)
    {
        // No move stands in more than one of these four switches, so at most one of them acts and
        // their order is free.
        ChangeOwnHp(move);
        UseStockpile(move);
        ChangeOwnStages(move);
        ChangeOwnForm(move);
    }

    private void ChangeOwnHp(SkillId move)
    {
        var maxHp = GetDefaultHp();
        switch (move)
        {
            case SelfDestruct or Explosion:
                SetCurrHp(0, false, true);
                break;
            case CureHeart:
                this.ChangeHpByShare(0.6f);
                break;
            case ShadowSpread:
                this.ChangeHpByShare(0.5f);
                break;
            case Rest:
                AddCurrHp(maxHp);
                foreach (
                    var status in (BuffType[])[BuffType.Burn, BuffType.Freeze, BuffType.Paralysis, BuffType.Poison]
                )
                    RemoveBuffer(status);
                break;
        }
    }

    private void UseStockpile(SkillId move)
    {
        var maxHp = GetDefaultHp();
        switch (move)
        {
            case Stockpile when m_stockpileCount < m_maxStockpileCount:
                m_stockpileCount++;
                // Counts only the layers that find the stage below its maximum, because
                // ReleaseStockpile takes this number back. A layer added with Defence already at
                // the maximum records 0. The stage itself is not changed here.
                m_stockpileDefence += DefenseLevel < m_maxLevelValue ? 1 : 0;
                m_stockpileSpecDefense += SpecDefenseLevel < m_maxLevelValue ? 1 : 0;
                break;
            case SpitUp:
                ReleaseStockpile();
                break;
            // The healing is worked out before ReleaseStockpile sets the count to zero. With 200
            // maximum HP, one, two or three layers give 50, 100 or 200, and none gives 0.
            case Swallow:
                AddCurrHp(
                    m_stockpileCount switch
                    {
                        3 => maxHp,
                        2 => maxHp / 2,
                        1 => maxHp / 4,
                        _ => 0,
                    }
                );
                ReleaseStockpile();
                break;
        }
    }

    private void ChangeOwnStages(SkillId move)
    {
        var maxHp = GetDefaultHp();
        switch (move)
        {
            // The guarded case must stand before the plain one, which takes any user. Only a
            // Ghost-type pays HP, and only its Curse keeps its projectiles in DoBulletProc.
            case Curse when IsContainElementType(JxRBElementType.E_GHOST):
                AddCurrHp(-(maxHp / 2));
                break;
            case Curse:
                this.ChangeStage(BuffType.DecreaseSpeedLv, -1);
                Raise(1, [StageStatus.Attack, StageStatus.Defence]);
                break;
            case BellyDrum:
                AddCurrHp(-(maxHp / 2));
                AttackLevel = m_maxLevelValue;
                Tip("BATTLE_DLG_10034");
                break;
            case AncientPower when JxGameUtils.ProbabilityHappend(AncientPowerChance):
                Raise(1, StageStatus.Stats);
                break;
            case Geomancy:
                Raise(2, [StageStatus.SpecialAttack, StageStatus.SpecialDefence, StageStatus.Speed]);
                break;
        }
    }

    private void ChangeOwnForm(SkillId move)
    {
        var maxHp = GetDefaultHp();
        switch (move)
        {
            // A weight of 250 becomes 150, while 60 or 100 becomes 0.1. A unit already at 0.1
            // fails the guard and keeps its weight.
            case Autotomize when m_weight > LeastWeight:
                SetWeight(m_weight > ShedWeight ? m_weight - ShedWeight : LeastWeight);
                break;
            case Conversion when m_activeSkillInfoList.Count > 0:
                ChangeElement1(m_activeSkillInfoList[JxGameUtils.Random(m_activeSkillInfoList.Count)].Element);
                break;
            case Substitute:
                CreateNewAvatar(DollModel, 0, false);
                // The cast binds before the division, so the quarter is a whole number, rounded
                // down: 203 gives 50. The user then pays exactly this amount.
                SubstituteHp = (int)maxHp / 4;
                AddCurrHp(-SubstituteHp);
                break;
            case KingShield:
                m_isUseKingShield = true;
                break;
            case SpikyShield:
                m_isUseSpikyShield = true;
                break;
        }
    }

    private void ActOnField(SkillId move, List<JxCharacterEntity> targets)
    {
        var field = JxFieldBufferMgr.Instance;
        if (WeatherMoves.TryGetValue(move, out var weather))
            WeatherMgr.Instance.ChangeToWeather(weather, true, WeatherMgr.UsualTurns);
        switch (move)
        {
            case Haze:
                Store.GetFightingEntityList().ForEach(unit => unit.ResetAbility());
                break;
            case HealBell:
                Store.GetLeftEntityListBySide(this).ForEach(unit => unit.RemoveAllExcBuffer());
                break;
            case Uproar:
                Store.GetFightingEntityList().ForEach(unit => unit.RemoveBuffer(BuffType.Sleep));
                break;
            case AfterYou:
                Store.m_isUseAfterYouCount++;
                break;
            case IonDeluge when !Has(Characteristic.Refrigerate):
                Store.m_isUseIonDeluge = true;
                Messenger.Broadcast(JxMacro.E_Skill_IonDeluge_Change, true);
                break;
            case BrickBreak:
                // The screens come down before DoBulletProc settles the damage, so this same
                // attack no longer meets them.
                foreach (var target in targets)
                {
                    field.RemoveFieldBuffer(target.GetBattleIndex(), JxFieldBuffer_LightScreen);
                    field.RemoveFieldBuffer(target.GetBattleIndex(), JxFieldBuffer_Reflect);
                }
                break;
            case Defog:
                WeatherMgr.Instance.ClearWeather(BattleWeatherType.BWFog);
                List<JxFieldBufferType> blownAway =
                [
                    JxFieldBuffer_Mist,
                    JxFieldBuffer_LightScreen,
                    JxFieldBuffer_Reflect,
                    JxFieldBuffer_Safeguard,
                    .. JxFieldBufferMgr.Hazards,
                ];
                blownAway.ForEach(field.ClearBufferAllSide);
                break;
        }
    }

    /// <returns>Whether the user's characteristic still shapes the move.</returns>
    private bool DriveOut(JxSkillInfo move, List<JxCharacterEntity> targets)
    {
        // A failed attempt still returns true, so the characteristics are applied; false comes
        // only from SuctionCups and boss immunity below. The pattern also supplies the first
        // target, on which the later checks rely.
        if (
            targets is not [var target, ..]
            || target.Has(BuffType.Ingrain)
            || (move.Has(MoveMode.E_SOUND) && target.Has(Characteristic.Soundproof))
        )
            return ComesToNothing();
        if (targets.Find(unit => unit.Has(Characteristic.SuctionCups)) is { } anchored)
        {
            anchored.TipAlone("BATTLE_DLG_089");
            return false;
        }
        if (Store.IsMultyPvp())
        {
            if (!target.IsDead() && !target.Has(BuffType.MagicCoat))
                Messenger.Broadcast(JxMacro.E_REAL_PVP_FORCE_CHANGE_RB, target);
            return ComesToNothing();
        }
        if (m_eCamp == CampType.E_PLAYER && target.IsBossImmuneTo(move.Id))
        {
            target.TipAlone("BATTLE_TIP_0034", move.m_name);
            return false;
        }
        var opposite = m_eCamp == CampType.E_PLAYER ? CampType.E_ENEMY : CampType.E_PLAYER;
        // ComesToNothing returns true, so the result is true either way; the second half only
        // shows the tip when no change was made or there is no manager.
        return JxBattleEntityManager.GetInstance()?.ForceToChangeRB(opposite, move.Id) == true || ComesToNothing();

        static bool ComesToNothing()
        {
            BattleTips.Show("BATTLE_DLG_030");
            return true;
        }
    }

    private void Raise(int amount, IEnumerable<StageStatus> stages)
    {
        foreach (var stage in stages)
            this.ChangeStage(stage.Raise, amount);
    }

    private void ReleaseStockpile()
    {
        // Takes back only the stages that UseStockpile recorded, then clears the records so that a
        // second release changes nothing.
        DefenseLevel -= m_stockpileDefence;
        SpecDefenseLevel -= m_stockpileSpecDefense;
        m_stockpileCount = m_stockpileDefence = m_stockpileSpecDefense = 0;
    }
}
