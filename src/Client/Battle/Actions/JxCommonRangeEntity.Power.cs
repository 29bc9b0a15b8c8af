/*
 * Turns the user's state, the target, the weather and the characteristics into the final numbers
 * of a move. PowerByUser only returns a power, while AdjustToTarget, ArrangeStrikes and
 * ApplyCharacteristics write into the move they are given, so that must be the copy made for this
 * use. Their factors build on the power already there, and running one twice on the same copy
 * would apply its bonus twice. JxBullet.Info.SetInfo copies power, type and hit rate into each
 * projectile, so changes made after that call do not reach it.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Actions;

// The power, accuracy, type and number of strikes of one use of a move.
public sealed partial class JxCommonRangeEntity
{
    /// <summary>
    /// Inclusive: a power of exactly 60 still qualifies.
    /// </summary>
    private const float TechnicianMaxPower = 60;
    /// <summary>
    /// Replaces the move's power rather than scaling it.
    /// </summary>
    private const float FetteredShurikenPower = 25;

    /// <summary>The characteristics that give normal moves another type, and a fifth more power.</summary>
    private static readonly Dictionary<Characteristic, (JxRBElementType Type, string Tip)> Skins = new()
    {
        [Characteristic.Refrigerate] = (E_ICE, "BATTLE_DLG_244"),
        [Characteristic.Pixilate] = (E_FAIRY, "BATTLE_DLG_235"),
        [Characteristic.Aerilate] = (E_FLYING, "BATTLE_DLG_236"),
        [Characteristic.Galvanize] = (E_ELECTRIC, "BATTLE_DLG_268"),
        [Characteristic.LavaSkin] = (E_FIRE, "BATTLE_DLG_291"),
    };

    /// <summary>
    /// Moves without a matching case, or whose condition fails, keep the given power. Rollout at 30
    /// after two successful uses and a DefenseCurl gives 30 * 2^3 = 240. FuryCutter at 40 after two
    /// successes in a row gives 160, its cap. EchoedVoice at 40 gives 40 on the first use, 80 on
    /// the second and 200 from the fifth on.
    /// </summary>
    private float PowerByUser(SkillId move, float power) =>
        move switch
        {
            Flail or Reversal => JxGameUtils.GetPowerByLeftHp((int)GetCurrHp(), (int)GetDefaultHp()),
            Rollout => Math.Clamp(
                Doubled(power, RolloutStreak() + (IsInUsedSkillList((int)DefenseCurl) ? 1 : 0)),
                0,
                960
            ),
            FuryCutter => Math.Clamp(
                Doubled(
                    power,
                    EarlierUses().TakeWhile(use => use is { UseSkillId: (int)FuryCutter, IsFaild: false }).Count()
                ),
                0,
                160
            ),
            Magnitude => JxGameUtils.GetMagnitudeSkillPower(),
            BeatUp => power * Store.GetLeftEntityListByCampNoExcp(this).Count,
            SpitUp => power * m_stockpileCount,
            Eruption or WaterSpout => power * HpPercent,
            TrumpCard => CurrentMove.m_currPPVal switch
            {
                >= 4 => 40,
                3 => 50,
                2 => 60,
                1 => 80,
                0 => 200,
                _ => power,
            },
            EchoedVoice => Math.Min(power + 40 * m_echoedVoiceCount - 40, 200),
            StoredPower when RaisedStages(this, StageStatus.Ordinary) is > 0 and var raised => Math.Min(
                power + 20 * raised,
                860
            ),
            Facade when Has(BuffType.Burn) || Has(BuffType.Poison) || Has(BuffType.Paralysis) => power * 2,
            WeatherBall when WeatherMgr.Instance.IsAffectWeatherBall() => power * 2,
            Acrobatics when m_cardInfo.equipments.Count == 0 => power * 2,
            Retaliate when m_playerEntity.IsLastTurnExistDeathEntityOurSide() => power * 2,
            FusionFlare when JxBattleDataMgr.IsLastTurnUsedSkillIdSucc(FusionBolt, this) => power * 2,
            FusionBolt when JxBattleDataMgr.IsLastTurnUsedSkillIdSucc(FusionFlare, this) => power * 2,
            _ => power,
        };

    /// <summary>
    /// Changes the move in place, so a copy that has been adjusted to one target carries that
    /// target's bonus with it.
    /// </summary>
    private void AdjustToTarget(JxSkillInfo move, JxCharacterEntity target)
    {
        var power = move.m_skillPower;
        // Some cases scale the incoming power and others discard it: HeavySlam at three times the
        // target's weight is 80 whatever came in. Punishment is 60 against a target without raised
        // stages, and with a base of 60 and two raised stages it is 100. ElectroBall asks for a
        // target speed above 0 first, which keeps the division from meeting a zero.
        move.m_skillPower = move.Id switch
        {
            SmellingSalts when target.Has(BuffType.Paralysis) => power * 2,
            Hex when target.HasMajorStatus => power * 2,
            Venoshock when target.Has(BuffType.Poison) => power * 2,
            Steamroller when target.Has(BuffType.Minimize) => power * 2,
            Revenge
            or Avalanche
                when FirstInjuryOfTurn is { InjuryValue: > 0 } injury && injury.CardId == target.m_cardInfo.id => power
                * 2,
            KnockOff
                when !target.Has(BuffType.KnockOff)
                    && (target.GetBerryItemInfo() != null || target.IsExistEquipmentItem(true)) => power * 1.5f,
            WringOut or CrushGrip => target.GetHpLeftPercent() * 120 + 1,
            Punishment => RaisedStages(target, StageStatus.Stats) is > 0 and var raised
                ? Math.Min(power + 20 * raised, 200)
                : 60,
            HeavySlam or HeatCrash => (GetWeight(target) / target.GetWeight(this)) switch
            {
                >= 5 => 120,
                >= 4 => 100,
                >= 3 => 80,
                >= 2 => 60,
                > 0 => 40,
                _ => power,
            },
            ElectroBall when target.GetSpeed() > 0 => (GetSpeed() / target.GetSpeed()) switch
            {
                >= 4 => 150,
                3 => 120,
                2 => 80,
                1 => 60,
                _ => power,
            },
            _ => power,
        };
        // Replaces the move's own rate. SetInfo later multiplies it by the user's accuracy, so
        // Hurricane's 0.5 in the sun is not yet the final chance.
        move.m_hitRate = move.Id switch
        {
            Steamroller when target.Has(BuffType.Minimize) => JxBattleDataMgr.CST_MUST_BE_HITTED_HIT_RATE,
            Hurricane when Weather.IsRain() => JxBattleDataMgr.CST_MUST_BE_HITTED_HIT_RATE,
            Hurricane when Weather.IsSun() => 0.5f,
            _ => move.m_hitRate,
        };
    }

    /// <summary>Repeats the projectile of a move that strikes several times, and builds up one that rolls on.</summary>
    /// <returns>Whether the user's characteristic still shapes the move.</returns>
    private bool ArrangeStrikes(JxSkillInfo move)
    {
        if (!move.Has(MoveMode.E_COMBO_ATK))
        {
            // IceBall doubles with each turn of its status: at a turn count of 1 the power is
            // unchanged, and at 3 a power of 30 becomes 120.
            if (move.Has(MoveMode.E_TURN_BY_TURN_ATK) && FindBuffer(BuffType.ContinuousSkill) is { Move: IceBall } roll)
                move.m_skillPower = Doubled(move.m_skillPower, roll.m_turnCount - 1);
            return true;
        }
        // These two keep their projectile list as it stands, and false tells the caller to leave
        // the characteristic out.
        if (move.Id is Bonemerang or ExtremeSpeed)
            return false;
        // Without a projectile row there is nothing to repeat.
        if (move.m_bulletList is not [var row, ..])
            return true;

        var strikes = DrawStrikes(move);
        if (move.Id == WaterShuriken && Has(Characteristic.TransformFetter))
        {
            TipAlone("BATTLE_DLG_296");
            (move.m_skillPower, strikes) = (FetteredShurikenPower, 3);
        }
        // Only the first row survives, held in a variable before the list is emptied; further rows
        // are dropped.
        move.m_bulletList.Clear();
        for (var strike = 1; strike <= strikes; strike++)
        {
            // Each strike needs its own clone, because TripleKick scales them differently: a row
            // of 10 gives 10, 20 and 30. SetInfo reads the power from the row for that move only,
            // and from the move for others.
            var copy = JxGameUtils.BulletClone(row);
            if (move.Id == TripleKick)
                copy.m_skillPower *= strike;
            move.m_bulletList.Add(copy);
        }
        return true;
    }

    private int DrawStrikes(JxSkillInfo move)
    {
        // Fixed counts come before SkillLink, so DoubleKick strikes twice even for a user that has
        // it.
        switch (move.Id)
        {
            case DoubleKick or Twineedle or DoubleHit or DualChop or GearGrind:
                return 2;
            case TripleKick:
                return 3;
            case ThunderStorm:
                return JxGameUtils.GetAttackNumber();
        }
        if (Has(Characteristic.SkillLink))
        {
            TipAlone("BATTLE_DLG_111");
            return 5;
        }
        // The move's first two mode arguments bound the draw. If either rounds to less than 1, the
        // general draw is used instead.
        var (fewest, most) = (Maths.RoundToInt(move.ModeArgument(0)), Maths.RoundToInt(move.ModeArgument(1)));
        return fewest < 1 || most < 1 ? JxGameUtils.GetAttackNumber() : JxGameUtils.RandomRange(fewest, most);
    }

    private void ApplyCharacteristics(JxSkillInfo move)
    {
        // Tested before the auras and the switch below raise the power. A fairy move of 50 becomes
        // 75 here; after a 1.33 aura it would stand at 66.5 and miss the limit. A power of 0 is
        // left out, so no tip appears for it.
        if (move.m_skillPower is > 0 and <= TechnicianMaxPower && Has(Characteristic.Technician))
            Empower(move, 1.5f, "BATTLE_DLG_117");
        // A move has one element, so at most one of these two calls has an effect.
        ApplyAura(move, E_FAIRY, Characteristic.FairyAura, "BATTLE_DLG_250");
        ApplyAura(move, E_DARK, Characteristic.DarkAura, "BATTLE_DLG_249");

        switch (GetCharacteristicId())
        {
            // Only the first matching case runs. A characteristic that is not in Skins, or a move
            // that is not normal, falls through to the cases below.
            case var own when move.Element == E_NORMAL && Skins.TryGetValue(own, out var skin):
                move.Element = skin.Type;
                Empower(move, 1.2f, skin.Tip);
                break;
            case Characteristic.Analytic when Store.GetCharacterQList().Count <= 1:
                Empower(move, 2, "BATTLE_DLG_211");
                break;
            case Characteristic.SandForce
                when Weather == BattleWeatherType.BWSandstorm && move.Element is E_ROCK or E_GROUND or E_STEEL:
                Empower(move, 1.3f, "BATTLE_DLG_218");
                // Drops the fraction: 75 * 1.3 = 97.5 becomes 97.
                move.m_skillPower = (int)move.m_skillPower;
                break;
            case Characteristic.StrongJaw when JxSkillInfo.IsBiteType(move.Id):
                Empower(move, 1.5f, "BATTLE_DLG_238");
                break;
            case Characteristic.MegaLauncher when JxSkillInfo.IsPulseType(move.Id):
                Empower(move, 1.5f, "BATTLE_DLG_237");
                break;
            case Characteristic.ToughClaw when move.Has(MoveMode.E_MEELEE_ATK):
                Empower(move, 1.3f, "BATTLE_DLG_234");
                break;
            case Characteristic.Steelworker when move.Element == E_STEEL:
                Empower(move, 1.5f, "BATTLE_DLG_262");
                break;
            case Characteristic.ParentalBond
                when JxCharacteristicMgr.IsTriggerParentalBond(this) && move.m_bulletList is [var row, ..]:
                move.m_bulletList.Add(JxGameUtils.BulletClone(row));
                Tip("BATTLE_DLG_252");
                break;
            case Characteristic.SlushRush when Weather == BattleWeatherType.BWHail:
                // Changes the unit, not the move. Starting from the default speed keeps repeated
                // uses from compounding: 80 becomes 160 each time.
                SetSpeed(2 * GetDefaultSpeed());
                TipAlone("BATTLE_DLG_264");
                break;
            case Characteristic.LongReach when move.Has(MoveMode.E_MEELEE_ATK):
                // JxBullet.IsMeeleeAttack reads this same mode from its move, so the projectiles
                // of this move no longer count as contact.
                move.m_modeList.Remove((int)MoveMode.E_MEELEE_ATK);
                TipAlone("BATTLE_DLG_265");
                break;
            case Characteristic.LiquidVoice when move.Has(MoveMode.E_SOUND):
                move.Element = E_WATER;
                TipAlone("BATTLE_DLG_266");
                break;
            case Characteristic.Triage when JxSkillInfo.IsFirstAid(move.Id):
                // Only announced here; the move itself is not changed.
                TipAlone("BATTLE_DLG_267");
                break;
        }
    }

    /// <summary>An aura anywhere on the field strengthens its type, or weakens it while something breaks auras.</summary>
    private void ApplyAura(JxSkillInfo move, JxRBElementType type, Characteristic aura, string tipKey)
    {
        // The aura may belong to any unit on the field, not just the user. A matching move of 60
        // goes to about 80, or to about 40 while auras are broken.
        if (move.Element != type || !Store.IsCurrExistCharacteristic(aura))
            return;
        if (Store.IsCurrExistCharacteristic(Characteristic.AuraBreak))
            Empower(move, 0.67f, "BATTLE_DLG_251");
        else
            Empower(move, 1.33f, tipKey);
    }

    private void Empower(JxSkillInfo move, float factor, string tipKey)
    {
        // The factor applies to status moves too; they only go without the tip.
        move.m_skillPower *= factor;
        if (!move.IsStatus)
            Tip(tipKey);
    }

    /// <summary>The unit's uses of moves before the present one, newest first.</summary>
    private IEnumerable<UsedSkill> EarlierUses() => UsedSkillList.SkipLast(1).Reverse();

    /// <summary>
    /// Counts successful uses back from the present one, up to the first failure and no further
    /// than the status has lasted. A turn count of 3 looks at two earlier uses at most, and a first
    /// turn at none.
    /// </summary>
    private int RolloutStreak() =>
        FindBuffer(BuffType.ContinuousSkill) is { } roll
            ? EarlierUses().Take(roll.m_turnCount - 1).TakeWhile(use => !use.IsFaild).Count()
            : 0;

    /// <summary>
    /// Multiplies by two to the power of times, so 0 returns the power unchanged.
    /// </summary>
    private static float Doubled(float power, int times) => MathF.ScaleB(power, times);

    /// <summary>
    /// Lowered stages count as 0 and do not offset raised ones: +2 and -1 give 2.
    /// </summary>
    private static int RaisedStages(JxCharacterEntity unit, IEnumerable<StageStatus> stages) =>
        stages.Sum(stage => Math.Max(stage.Get(unit), 0));
}
