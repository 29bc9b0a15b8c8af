/*
 * Lets the characteristics of both units answer a projectile at three moments: before its damage,
 * when it carries only statuses, and after its damage. DoBeHitCharacteristicProc leads the first
 * through Absorbs, ReactToHit, ReactToContact and, if nothing absorbed the hit, FollowThrough.
 * These steps show lines, change HP and stages and give statuses as they go, so each must run once
 * per hit. Many also draw random numbers, and since clients must make the same draws, the order of
 * tests is part of the rules.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Battle.Rules;

public static partial class JxCharacteristicMgr
{
    /// <summary>
    /// Shared by PoisonTouch on the attacker's side and by the contact characteristics of the unit
    /// that is hit, apart from those with their own draw or none.
    /// </summary>
    private const float ContactChance = 0.3f;

    /// <summary>Lets both units' characteristics answer a damaging projectile, before its damage is taken.</summary>
    /// <returns>Whether the hit is absorbed.</returns>
    public static bool DoBeHitCharacteristicProc(JxBullet bullet, JxCharacterEntity owner)
    {
        var hit = bullet.GetInfo();
        var (attacker, move) = (hit.m_owner, hit.m_bulletSkillInfo);
        // Leaves before anything else is asked, so the attacker's own follow-up is skipped along
        // with the target's answers.
        if (IsUserExistMoldBreakerType(attacker) || JxSkillInfo.IsIgnoreBeHitterCharacteristic(move.Id))
            return false;
        if (move.IsStatus && attacker.Has(Prankster) && owner.Is(E_DARK))
            return Stops(owner, "BATTLE_DLG_040");

        var characteristic = FacedBy(attacker, owner);
        // The reactions below run even after an absorbed hit. They do not clash, because no
        // characteristic with an arm in Absorbs has a case in ReactToHit or ReactToContact; keep
        // that in mind when adding one.
        var isAbsorbed = Absorbs(characteristic, hit, owner);
        if (!move.IsStatus)
            ReactToHit(characteristic, hit, owner);
        if (bullet.IsMeeleeAttack())
            ReactToContact(characteristic, attacker, owner);

        // The compound assignment evaluates its right side even when the hit is already absorbed,
        // and it can only turn the result to true, never back.
        isAbsorbed |=
            JxSkillInfo.IsLimittheirType(move.Id) && SideHas(owner, AromaVeil) && Stops(owner, "BATTLE_DLG_223");
        // The draw stands last, so a number is used up only on contact by a bearer of PoisonTouch.
        // Moving it forward would change the count of draws.
        if (bullet.IsMeeleeAttack() && attacker.Has(PoisonTouch) && ContactTakes())
        {
            attacker.Tip("BATTLE_DLG_209");
            owner.Receive(BuffType.Poison, attacker);
        }
        if (!isAbsorbed)
            FollowThrough(hit, owner);
        return isAbsorbed;
    }

    /// <returns>Whether the statuses of a projectile without damage are blocked.</returns>
    public static bool DoDebuffHitCharacteristicProc(JxBullet bullet, JxCharacterEntity owner) =>
        owner.GetCharacteristicId() is (Overcoat or MotorDrive or Soundproof) and var characteristic
        && Absorbs(characteristic, bullet.GetInfo(), owner);

    /// <summary>Lets the unit's characteristic answer damage that it has taken. It never undoes the hit.</summary>
    public static bool DoBeHurtCharacteristicProc(JxBullet bullet, JxCharacterEntity owner, float finalDamage)
    {
        var attacker = bullet.GetOwnerEntity();
        switch (FacedBy(attacker, owner))
        {
            // Needs contact, a bearer that this hit has brought down, and no Damp in play; so it
            // relies on the damage having been taken already. The attacker then loses a quarter
            // share of HP.
            case Aftermath
                when bullet.IsMeeleeAttack() && owner.IsDead() && !Store.IsCurrExistCharacteristic(Damp, null):
                owner.Tip("BATTLE_DLG_119");
                attacker.ChangeHpByShare(-0.25f);
                break;
            // Takes off the avatar that Disguise put on when the unit entered.
            case Illusion:
                owner.RecoverAvatarForIllusion();
                break;
            case ThousandMegaThunder when TableChanceTakes(ThousandMegaThunder):
                owner.TipAlone("BATTLE_DLG_292");
                attacker.Receive(BuffType.Paralysis, owner, 1);
                break;
            // If the table holds no share, the case does not match and no line appears. With a
            // share of 0.25, damage of 200 costs the attacker 50.
            case BraveShield when finalDamage > 0 && Argument(BraveShield, 0) is { } share:
                owner.TipAlone("BATTLE_DLG_299");
                attacker.AddCurrHp(-(share * finalDamage));
                break;
        }
        return false;
    }

    /// <summary>
    /// An attacker with ThousandMegaThunder makes the owner count as having NONE, which matches no
    /// case in the switches that use this result. Rules that ask the owner or its side directly,
    /// such as AromaVeil, still apply.
    /// </summary>
    private static Characteristic FacedBy(JxCharacterEntity attacker, JxCharacterEntity owner) =>
        attacker.Has(ThousandMegaThunder) ? NONE : owner.GetCharacteristicId();

    /// <summary>
    /// Picks the arm for the one characteristic given and carries out its effect at once, so asking
    /// twice would heal or boost twice.
    /// </summary>
    private static bool Absorbs(Characteristic characteristic, JxBullet.Info hit, JxCharacterEntity owner)
    {
        var move = hit.m_bulletSkillInfo;
        // Some arms go by the element of the projectile and others by that of the move. VoltAbsorb
        // follows the first and Lightningrod the second, so the two values are not interchangeable
        // here.
        var struckWith = (JxRBElementType)hit.m_elementType;
        // WonderGuard stops a factor of exactly 1 as well, so only a hit above 1 gets through, or
        // a move without an element.
        return characteristic switch
        {
            Sturdy when move.Has(MoveMode.E_ONE_HIT_KILL) => Stops(owner, "BATTLE_DLG_055"),
            Soundproof when move.Has(MoveMode.E_SOUND) => Stops(owner, "BATTLE_DLG_065"),
            Overcoat when JxSkillInfo.IsPowderType(move.Id) => Stops(owner, "BATTLE_DLG_208"),
            Bulletproof when JxSkillInfo.IsBallorBombType(move.Id) => Stops(owner, "BATTLE_DLG_242"),
            WonderGuard
                when move.Element != E_NOT_ELEMENT
                    && JxRBElementCntx.GetElementFactor(move.Element, owner.GetElement1(), owner.GetElement2()) <= 1 =>
                Stops(owner, "BATTLE_DLG_058"),
            // Spikes are strewn on the ground, whoever hovers over it.
            Levitate
                when move
                    is { Element: E_GROUND, Id: not (SkillId.ThousandArrows or SkillId.SandAttack or SkillId.Spikes) }
                    && !owner.IsInGround(null) => Stops(owner, "BATTLE_DLG_059"),
            FlashFire when move.Element == E_FIRE && !owner.IsHaveSubstitute() => Kindles(),
            VoltAbsorb when struckWith == E_ELECTRIC => Drinks(BattleTips.Text("BATTLE_DLG_1010")),
            WaterAbsorb when struckWith == E_WATER => Drinks(BattleTips.Text("BATTLE_DLG_1011")),
            DrySkin when struckWith == E_WATER => Drinks(owner.TipText("BATTLE_DLG_106")),
            Lightningrod when move.Element == E_ELECTRIC => Feeds("BATTLE_DLG_062", BuffType.IncreaseSpecialAtkLv),
            MotorDrive when struckWith == E_ELECTRIC => Feeds("BATTLE_DLG_100", BuffType.IncreaseSpeedLv),
            StormDrain when struckWith == E_WATER => Feeds("BATTLE_DLG_124", BuffType.IncreaseSpecialAtkLv),
            SapSipper when move.Element == E_GRASS && hit.m_isFirstOne => Feeds(
                "BATTLE_DLG_217",
                BuffType.IncreasePhysicalAtkLv
            ),
            _ => false,
        };

        bool Kindles()
        {
            // The factor is set and not multiplied, so a second fire move leaves it at 1.5.
            // AttackOf reads it when the owner attacks with fire.
            owner.FireElementCoe = 1.5f;
            return Stops(owner, "BATTLE_DLG_063");
        }

        bool Drinks(string tip)
        {
            // HealBlock prevents only the healing; the hit is absorbed and announced all the same.
            if (!owner.Has(BuffType.HealBlock))
                owner.ChangeHpByShare(0.25f);
            JxGameUtils.ShowBattleTips(tip);
            return true;
        }

        // Gives true whatever becomes of the stage, so the hit is absorbed even if the stage
        // cannot rise further.
        bool Feeds(string tipKey, BuffType stage)
        {
            Boost(owner, tipKey, stage);
            return true;
        }
    }

    private static void ReactToHit(Characteristic characteristic, JxBullet.Info hit, JxCharacterEntity owner)
    {
        var move = hit.m_bulletSkillInfo;
        switch (characteristic, move.Element)
        {
            // Only the first element is compared and replaced, so a second hit of the same type
            // changes nothing. Moves without power are left out.
            case (ColorChange, >= E_NORMAL and <= E_MAX)
                when owner.GetElement1() != move.Element && move.m_skillPower > 0:
                owner.Tip("BATTLE_DLG_092");
                owner.ChangeElement1(move.Element);
                break;
            // The rest is the distance to the highest stage, and all of it is gained at once: if
            // the maximum were 6, a level of 2 would gain 4. At the maximum the rest is 0, so the
            // case fails and no line is shown.
            case (AngerPoint, _)
                when hit.m_isHitVitalpart && JxCharacterEntity.m_maxLevelValue - owner.AttackLevel is > 0 and var rest:
                Boost(owner, "BATTLE_DLG_102", BuffType.IncreasePhysicalAtkLv, rest);
                break;
            // Boost lowers the defence by one stage and shows the line; the speed then rises by
            // two through ChangeStage, without a line of its own.
            case (WeakArmor, _) when move.Class == ClassType.E_PHYSICAL:
                Boost(owner, "BATTLE_DLG_205", BuffType.DecreasePhysicalDefLv, -1);
                owner.ChangeStage(BuffType.IncreaseSpeedLv, 2);
                break;
            case (Justified, E_DARK):
                Boost(owner, "BATTLE_DLG_214", BuffType.IncreasePhysicalAtkLv);
                break;
            case (Rattled, E_DARK or E_GHOST or E_BUG):
                Boost(owner, "BATTLE_DLG_215", BuffType.IncreaseSpeedLv);
                break;
            case (Stamina, _) when !hit.m_owner.Has(BuffType.Confused):
                Boost(owner, "BATTLE_DLG_253", BuffType.IncreasePhysicalDefLv);
                break;
            case (WaterCompaction, E_WATER):
                Boost(owner, "BATTLE_DLG_255", BuffType.IncreasePhysicalDefLv, 2);
                break;
            case (WaterBubble, E_WATER):
                move.m_skillPower *= 2;
                owner.Tip("BATTLE_DLG_261");
                break;
        }
    }

    private static void ReactToContact(
        Characteristic characteristic,
        JxCharacterEntity attacker,
        JxCharacterEntity owner
    )
    {
        // Where a case has both a condition and a draw, the draw comes last, so that no number is
        // used when the condition fails. Gooey and RoughSkin do not draw at all.
        switch (characteristic)
        {
            case Static when ContactTakes():
                attacker.Receive(BuffType.Paralysis, owner);
                break;
            case FlameBody when ContactTakes():
                attacker.Receive(BuffType.Burn, owner);
                break;
            case PoisonPoint when !owner.IsHaveSubstitute() && ContactTakes():
                attacker.Receive(BuffType.Poison, owner);
                break;
            case CuteCharm when JxGameEntityUtils.AreOfOppositeGender(attacker, owner) && ContactTakes():
                attacker.Receive(BuffType.Attract, owner);
                break;
            case CursedBody when ContactTakes():
                owner.Tip("BATTLE_DLG_204");
                attacker.Receive(BuffType.Disable, owner, turns: 4);
                break;
            // One call to DrawSpore settles both whether something happens and what; null makes
            // the case fail silently. Sleep is limited to 3 turns, while paralysis and poison stay
            // until removed.
            case EffectSpore when DrawSpore() is { } status:
                owner.Tip("BATTLE_DLG_060");
                attacker.Receive(status, owner, turns: status == BuffType.Sleep ? 3 : JxCharacterEntity.UntilRemoved);
                break;
            case RoughSkin when !owner.IsHaveSubstitute():
                owner.Tip("BATTLE_DLG_064");
                attacker.ChangeHpByShare(-0.125f);
                // Marks the attacker as hurt by this, which is what AdjustPowerByMove asks about
                // before it doubles the power of Assurance.
                attacker.SetAssuranceEffective(true);
                break;
            case Gooey:
                attacker.Receive(BuffType.DecreaseSpeedLv, owner, -1);
                owner.TipAlone("BATTLE_DLG_247", attacker.NameInTexts);
                break;
        }
    }

    /// <summary>What the attacker's own characteristic adds to a hit that was not absorbed.</summary>
    private static void FollowThrough(JxBullet.Info hit, JxCharacterEntity target)
    {
        var attacker = hit.m_owner;
        // Both cases test what costs no draw first: FrozenZone wants damage above zero, SteelPunch
        // a punching move. Their chances come from the characteristic's table entry, and a missing
        // entry counts as no chance.
        switch (attacker.GetCharacteristicId(target))
        {
            case FrozenZone when hit.m_finalDamage > 0 && TableChanceTakes(FrozenZone):
                attacker.TipAlone("BATTLE_DLG_290", target.NameInTexts);
                target.Receive(BuffType.DecreaseSpeedLv, attacker, -1);
                break;
            case SteelPunch when JxSkillInfo.IsPunchType(hit.m_bulletSkillInfo.Id) && TableChanceTakes(SteelPunch):
                target.Receive(BuffType.Flinch, attacker, 1, turns: 1);
                break;
        }
    }

    /// <summary>
    /// Each draw happens only if the one before failed, so the real chances are smaller than the
    /// later numbers suggest: 11% paralysis, 0.89 × 0.10 or 8.9% poison, and 0.89 × 0.90 × 0.09 or
    /// about 7.2% sleep. That leaves about 72.9% for nothing. One to three numbers are drawn.
    /// </summary>
    private static BuffType? DrawSpore() =>
        JxGameUtils.ProbabilityHappend(0.11f) ? BuffType.Paralysis
        : JxGameUtils.ProbabilityHappend(0.10f) ? BuffType.Poison
        : JxGameUtils.ProbabilityHappend(0.09f) ? BuffType.Sleep
        : null;

    /// <summary>
    /// Makes a fresh draw at each call, so a result needed twice has to be kept by the caller.
    /// </summary>
    private static bool ContactTakes() => JxGameUtils.ProbabilityHappend(ContactChance);

    /// <summary>Draws the chance that is a characteristic's second number.</summary>
    private static bool TableChanceTakes(Characteristic characteristic) =>
        Argument(characteristic, 1) is { } chance && JxGameUtils.ProbabilityHappend(chance);
}
