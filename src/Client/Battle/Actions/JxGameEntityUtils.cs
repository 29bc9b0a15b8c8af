/*
 * Decides what particular moves, screens and terrains change when a projectile reaches a unit.
 * HandleSpeSkillHit tells whether a move sets its own damage, and gets the amount from
 * SpecStaticDamage or from the damage stored by Bide. The other handlers weaken a hit, refuse a
 * status or carry out a move's side effects. They share no state of their own: they read and
 * change the units, their moves and the field effects held by JxFieldBufferMgr, so some calls have
 * lasting results and must be made once per hit.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Actions;

/// <summary>The rules of single moves and field effects that apply when a hit or a status reaches a unit.</summary>
public static partial class JxGameEntityUtils
{
    private const int SpitePPLoss = 4;

    private static JxFieldBufferMgr Field => JxFieldBufferMgr.Instance;

    /// <summary>The damage of a move that ignores the formula.</summary>
    public static int SpecStaticDamage(JxSkillInfo skill, JxCharacterEntity targetEntity)
    {
        // Without an owner there is neither a level nor an injury list to work from, so the damage
        // is 0.
        if (skill.Owner is not { } owner)
            return 0;
        var isImmune = JxRBElementCntx.FactorAgainst(targetEntity, skill.Element) == 0;
        var level = owner.m_cardInfo.level;
        // Only the owner's latest injury counts, and only if it carries the target's card id. A
        // later blow from a different card therefore leaves nothing to pay back.
        var provocation =
            owner.InjuryList.LastOrDefault() is { } last && last.CardId == targetEntity.m_cardInfo.id ? last : null;
        // The order of the arms matters: those above the immunity check ignore the target's
        // element, while those below it give 0 against an immune one. A level 50 user with a
        // coefficient of 1 deals 50 with SeismicToss, and 25 with Psywave on a roll of 5.
        // SuperFang takes 50 from a target at 100, and still 1 from a target at 1.
        return skill.Id switch
        {
            SkillId.DragonRage or SkillId.SonicBoom or SkillId.BeastBurst => (int)skill.ModeArgument(0),
            SkillId.SuperFang => (int)(targetEntity.GetCurrHp() == 1 ? 1 : targetEntity.GetCurrHp() / 2),
            SkillId.MetalBurst => (int)((provocation?.InjuryValue ?? 0) * 1.5f),
            _ when isImmune => 0,
            SkillId.SeismicToss or SkillId.NightShade => level * skill.m_scaleCoefficient,
            SkillId.Psywave => (int)(JxGameUtils.RandomRange(5, 15) / 10f * level * skill.m_scaleCoefficient),
            SkillId.Counter when provocation?.Type == (int)ClassType.E_PHYSICAL => PayBack(
                owner,
                targetEntity,
                (int)provocation.InjuryValue
            ),
            SkillId.MirrorCoat when provocation?.Type == (int)ClassType.E_SPECIAL => PayBack(
                owner,
                targetEntity,
                (int)provocation.InjuryValue
            ),
            _ => 0,
        };
    }

    /// <returns>Whether the move settles this hit's damage itself.</returns>
    public static bool HandleSpeSkillHit(JxBullet bullet, JxCharacterEntity entity, out int damage)
    {
        var (attacker, move) = (bullet.GetOwnerEntity(), bullet.GetSkillInfo());
        // Null leaves the damage to the caller, whereas 0 is a settled result, such as that of an
        // immune target. The static damage mode is tested first and so wins over the ids below it.
        // Endeavor brings the target down to the user's HP: 80 against 30 gives 50, and a target
        // that is already lower loses nothing.
        int? settled = move.Id switch
        {
            _ when move.Has(MoveMode.E_STATIC_DMG_ATK) => SpecStaticDamage(move, entity),
            SkillId.Bide => ReleaseStoredDamage(attacker, entity),
            SkillId.Endeavor => (int)Math.Max(entity.GetCurrHp() - attacker.GetCurrHp(), 0),
            _ => null,
        };
        damage = settled ?? 0;
        return settled.HasValue;
    }

    /// <summary>Weakens a hit by the screen that stands against its class of move.</summary>
    public static void HandleFieldBufferForDamage(JxBullet bullet, JxCharacterEntity entity, ref int realDamage)
    {
        var side = entity.GetBattleIndex();
        // The screen is looked up on the side of the unit that is hit. A critical hit passes
        // Reflect, but that test is made for physical moves only; moves of other classes than
        // these two meet no screen.
        var isScreened = bullet.GetSkillInfo().Class switch
        {
            ClassType.E_SPECIAL => Field.IsFindBuffer(side, JxFieldBuffer_LightScreen),
            ClassType.E_PHYSICAL => Field.IsFindBuffer(side, JxFieldBuffer_Reflect)
                && !bullet.GetInfo().m_isHitVitalpart,
            _ => false,
        };
        if (!isScreened || bullet.GetOwnerEntityCharacteristic() == Characteristic.Infiltrator)
            return;
        // A screen that covers two or more fighting units takes a third off instead of half: 90
        // becomes 60 for a pair and 45 for a single unit.
        var isShared = JxBattleDataMgr.SharedInstance.GetFightingOurList(side).Count >= 2;
        realDamage = Maths.RoundToInt(isShared ? realDamage * 2 / 3f : realDamage * 0.5f);
    }

    /// <returns>Whether a field effect keeps an opponent's status off the target.</returns>
    public static bool HandleFieldBufferForSelf(
        JxCharacterProfBuffInfo info,
        JxCharacterEntity? creater,
        JxCharacterEntity targetEntity
    ) =>
        creater != null
        && creater.GetBattleIndex() != targetEntity.GetBattleIndex()
        && JxCharacterBuffer.IsSuperExceptionBuffer(info.Type)
        && (
            Field.IsFindBuffer(targetEntity.GetBattleIndex(), JxFieldBuffer_Safeguard)
            || (targetEntity.IsUnder(JxFieldBuffer_MistyTerrain) && targetEntity.IsInGround())
        );

    /// <returns>Whether a status that the unit holds rules the new one out.</returns>
    public static bool IsBufferImmuneBuffer(JxCharacterEntity owner, JxCharacterProfBuffInfo info, out string outTip)
    {
        // The tip has text only when the status is refused, so callers should look at the result
        // before they show it.
        var isImmune = info.Type == BuffType.IncreaseDodgeLv && owner.Has(BuffType.MiracleEye);
        outTip = isImmune ? BattleTips.Text("BATTLE_DLG_BUFFER_27") : "";
        return isImmune;
    }

    /// <summary>What some moves do to the unit they hit, besides damage.</summary>
    /// <param name="needAddBuff">Whether the projectile's statuses still apply.</param>
    public static void BeHittedSpeSkillProc(JxBullet bullet, JxCharacterEntity targetEntity, out bool needAddBuff)
    {
        var (attacker, target, move) = (bullet.GetOwnerEntity(), targetEntity, bullet.GetSkillInfo());
        needAddBuff = true;
        // Goes with every hit that gets here, whichever move it was.
        target.RemoveBuffer(BuffType.MindReader);
        switch (move.Id)
        {
            // Needs a last move that the target still knows; otherwise nothing is lost. PP stops
            // at 0, so a move with 3 left goes to 0 and not to -1.
            case SkillId.Spite
                when target.LastUsedMove is { } last && target.GetSkillInfoById((int)last) is { } resented:
                resented.m_currPPVal = Math.Max(resented.m_currPPVal - SpitePPLoss, 0);
                Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_PP, target.GetId());
                break;
            case SkillId.Attract when !AreOfOppositeGender(attacker, target):
                needAddBuff = false;
                attacker.TipAlone("BATTLE_TIP_0018", move.m_name);
                break;
            case SkillId.Flatter:
                // Once the target's attack level is at its maximum, the projectile's statuses are
                // held back as well.
                needAddBuff = target.AttackLevel < JxCharacterEntity.m_maxLevelValue;
                break;
            case SkillId.SmellingSalts:
                target.RemoveBuffer(BuffType.Paralysis);
                needAddBuff = false;
                break;
            // Against an opponent this also does what the next case does, so both Protect and
            // CraftyShield go. Used on an ally, it matches no case and changes nothing.
            case SkillId.Feint when attacker.IsOpponentOf(target):
                target.RemoveBuffer(BuffType.Protect);
                goto case SkillId.ShadowForce;
            case SkillId.ShadowForce:
            case SkillId.PhantomForce:
                Field.RemoveFieldBuffer(target.GetBattleIndex(), JxFieldBuffer_CraftyShield);
                break;
            case SkillId.Pluck
            or SkillId.BugBite
            or SkillId.Incinerate when !target.BerriesHaveUsed && target.GetBerryItemInfo() is { } berry:
                target.BerriesHaveUsed = true;
                // The target's berry is already marked as used at this point, even if Embargo
                // keeps the attacker from eating it or it has no medicine effect. The mark also
                // stops a second hit from taking it again.
                if (!attacker.Has(BuffType.Embargo) && berry.m_medicineEffectInfo is { } effect)
                    EatStolen(attacker, effect);
                break;
        }
    }

    /// <summary>Whether the move is one of the two that have no type and never miss.</summary>
    public static bool HandleNoPropertySkill(SkillId skillid) => skillid is SkillId.Struggle or SkillId.NoPropertySkill;

    /// <returns>True when the move may be used: there is no gravity, or the move keeps to the ground.</returns>
    public static bool IsUseSkillFailInGravity(JxSkillInfo skillInfo) =>
        !Field.IsExistBuffer(JxFieldBuffer_Gravity)
        || skillInfo.Id
            is not (
                SkillId.Fly
                or SkillId.JumpKick
                or SkillId.HighJumpKick
                or SkillId.Bounce
                or SkillId.MagnetRise
                or SkillId.SkyDrop
                or SkillId.Telekinesis
            );

    /// <summary>
    /// All three conditions must hold, and only the target's first element is compared with ghost.
    /// </summary>
    [Unused]
    public static bool IsElementCalcForesightDebuff(JxRBElementType skillElement, JxCharacterEntity targetEntity) =>
        skillElement is JxRBElementType.E_NORMAL or JxRBElementType.E_FIGHTING
        && targetEntity.GetElement1() == JxRBElementType.E_GHOST
        && targetEntity.Has(BuffType.Foresight);

    /// <summary>The critical stage of the unit's attack.</summary>
    public static int GetHitVitalpartLevel(JxCharacterEntity entity, JxSkillInfo? useSkillInfo)
    {
        // The stage is a sum that is capped at the end. Equipment rates lose their fractions one
        // by one before they are added, so two rates of 0.5 give 0 and not 1. FocusEnergy and
        // SuperLuck alone make 3 before the cap.
        var level =
            (int)entity.GetEquipmentAbilityIncLv(EquipmentIncAbilityType.E_INC_HIT_HEART_RATE) + entity.VitalLevel;
        if (useSkillInfo != null)
            level += (int)entity.GetEquipmentSkillHitHeartRate(useSkillInfo.Element);
        // This asks about the unit's current move, not about the argument, so it counts even when
        // useSkillInfo is null.
        if (entity.GetCurrUseSkillInfo()?.IsHitVitalpartSkill() == true)
            level++;
        if (entity.Has(BuffType.FocusEnergy))
            level += 2;
        if (entity.Has(Characteristic.SuperLuck))
            level++;
        return Math.Min(level, JxGameUtils.MaxCriticalStage);
    }

    /// <summary>
    /// A unit without a gender is opposite to nobody, which makes Attract fail on it and for it.
    /// </summary>
    public static bool AreOfOppositeGender(JxCharacterEntity one, JxCharacterEntity other) =>
        !one.IsNullSex() && !other.IsNullSex() && one.GetGender() != other.GetGender();

    /// <summary>Twice what was suffered, and what the held item adds to that.</summary>
    private static int PayBack(JxCharacterEntity user, JxCharacterEntity target, int suffered) =>
        (int)(2 * suffered + JxCharacterEntity.EquipmentDamageAdd(2 * suffered, user, target));

    /// <summary>
    /// Adds up what the user suffered in the turn when Bide began and in the next one, then pays it
    /// back through PayBack. Without the Bide status the result is 0.
    /// </summary>
    private static int ReleaseStoredDamage(JxCharacterEntity user, JxCharacterEntity target)
    {
        if (user.FindBuffer(BuffType.Bide)?.m_oldTurn is not { } firstTurn)
            return 0;
        var suffered = user
            .InjuryList.Where(injury => injury.Round == firstTurn)
            .Sum(injury => (int)injury.InjuryValue);

        // In the second turn, only the later blow of a double hit is remembered.
        var later = user.InjuryList.FindAll(injury => injury.Round == firstTurn + 1);
        // Walking backwards meets the later blow of a pair first, and the extra step skips the
        // earlier one. Two DoubleHit injuries of 10 and 12 thus add 12 here, while the sum for the
        // first turn above counts both.
        for (var i = later.Count - 1; i >= 0; i--)
        {
            suffered += (int)later[i].InjuryValue;
            if (i > 0 && later[i].SkillId == (int)SkillId.DoubleHit && later[i - 1].SkillId == (int)SkillId.DoubleHit)
                i--;
        }
        // The status goes as the damage is released, so another call for the same move finds none
        // and returns 0.
        user.RemoveBuffer(BuffType.Bide);
        return PayBack(user, target, suffered);
    }

    /// <summary>
    /// Applies the berry's effect to the thief and not to the unit that held it. Effect ids that
    /// are not listed do nothing.
    /// </summary>
    private static void EatStolen(JxCharacterEntity thief, JxLocalItemMedicineEffect berry)
    {
        switch ((BerriesType)berry.m_effectId)
        {
            case BerriesType.BERRIES_AddHp:
                thief.AddCurrHp(berry.m_hpCoverVal);
                break;
            case BerriesType.BERRIES_CureParalysis:
                thief.RemoveBuffer(BuffType.Paralysis);
                break;
            case BerriesType.BERRIES_CureBurn:
                thief.RemoveBuffer(BuffType.Burn);
                break;
            case BerriesType.BERRIES_CureFreeze:
                thief.RemoveBuffer(BuffType.Freeze);
                break;
            case BerriesType.BERRIES_CurePoision:
                thief.RemoveBuffer(BuffType.Poison);
                break;
            case BerriesType.BERRIES_CureSleep:
                thief.RemoveBuffer(BuffType.Sleep);
                break;
            case BerriesType.BERRIES_CureEverything:
                thief.RemoveAllExcBuffer();
                break;
        }
    }
}
