/*
 * Gathers the numbers that DamageFormula multiplies for one projectile and one target. Create is
 * the way in: it takes the attack, adjusts the power by move and by unit, sets the same-type
 * bonus, scales power and attack by bonds, and reads the defence last. The order matters, because
 * later steps read or scale in place what earlier ones stored. Building a context is not a pure
 * calculation: it can show lines, write the projectile's power back and remove sleep from the
 * target.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;

namespace Fernreach.Client.Battle.Rules;

/// <summary>Everything that the damage formula needs to know about one projectile and its target.</summary>
public sealed class JxAttackCntx
{
    private const float CriticalFactor = 1.5f;
    private const float PinchHpShare = 0.33f;
    private const float GyroBallMaxPower = 150;
    private const float BrineFullPower = 150;

    // The kinds of bond bonus that count in battle.
    private const int BondPower = 13;
    private const int BondDamageTaken = 14;
    private const int BondDamageDealt = 15;

    public int m_attackerLv;

    /// <summary>The attacking stat.</summary>
    public float m_damage;
    public float m_skillPower;
    public float m_targetDef;

    /// <summary>The bonus for a move of the attacker's own type.</summary>
    public float m_stab;
    public required JxSkillInfo m_attackSkillInfo;
    public required JxCharacterEntity m_attackerEntity;
    public required JxCharacterEntity m_targetEntity;
    public bool m_haveForeSightBuffer;
    public float m_criticalFactor = 1;
    /// <summary>
    /// Create leaves this at 1; the formula multiplies it into the modifier beside the same-type
    /// bonus and the critical factor.
    /// </summary>
    public float m_otherFactor = 1;
    public bool m_isPursuit;

    private JxCharacterEntity Attacker => m_attackerEntity;
    private JxCharacterEntity Target => m_targetEntity;
    private JxRBElementType Element => m_attackSkillInfo.Element;

    /// <summary>Call once per projectile and target: it may change the projectile's power and wake the target.</summary>
    public static JxAttackCntx Create(JxBullet.Info bulletInfo, JxCharacterEntity targetEntity)
    {
        var context = new JxAttackCntx
        {
            m_attackerLv = bulletInfo.m_owner.GetLv(),
            m_attackSkillInfo = bulletInfo.m_bulletSkillInfo,
            m_attackerEntity = bulletInfo.m_owner,
            m_targetEntity = targetEntity,
            m_criticalFactor = bulletInfo.m_isHitVitalpart ? CriticalFactor : 1,
        };
        context.m_damage = context.AttackOf(bulletInfo);
        var defenceFactor = context.PeltFactor();
        // This writes the result into bulletInfo, so it has to come before the next line, which
        // reads it there. A repeated call would scale the power again: Payback turns 50 into 100,
        // then 200.
        context.AdjustPowerByMove(bulletInfo);
        context.m_skillPower = context.PowerFactor() * bulletInfo.m_skillPower;
        context.m_stab = context.SameTypeBonus();
        // Scales m_skillPower and m_damage in place, so both must have been set by now; an
        // assignment after this line would drop the bonds.
        context.ApplyBonds();
        context.m_targetDef = context.DefenceAgainst(bulletInfo, defenceFactor);
        context.m_haveForeSightBuffer = targetEntity.Has(BuffType.Foresight);
        context.m_isPursuit = targetEntity.GetIsPursuited();
        return context;
    }

    private static bool FieldHas(JxFieldBufferType effect) => JxFieldBufferMgr.Instance.IsExistBuffer(effect);

    /// <summary>
    /// Starts from the projectile's damage times the equipment's factor for the element, then
    /// multiplies in each rule that applies. The rules stack: a fire move of 100 against a
    /// Heatproof target under Water Sport goes to 50, then 25.
    /// </summary>
    private float AttackOf(JxBullet.Info bullet)
    {
        var attack = bullet.m_damage * Attacker.GetEquipmentElementInc(Element);
        if (Element == E_FIRE)
        {
            if (Target.IsUnder(JxFieldBufferType.JxFieldBuffer_WaterSport))
                attack *= 0.5f;
            if (Target.Has(Characteristic.Heatproof, Attacker))
            {
                attack *= 0.5f;
                // A status move is halved as well; only the line is withheld.
                if (!m_attackSkillInfo.IsStatus)
                    Target.TipAlone("BATTLE_DLG_104");
            }
            if (Target.Has(Characteristic.DrySkin, Attacker))
                attack *= 1.25f;
            // Absorbs sets this to 1.5 when FlashFire takes in a fire move, so the bearer's later
            // fire attacks grow by half.
            attack *= Attacker.FireElementCoe;
        }
        if (Element == E_ELECTRIC && Target.IsUnder(JxFieldBufferType.JxFieldBuffer_MudSport))
            attack *= 0.5f;
        if (bullet.m_isHitVitalpart && Attacker.Has(Characteristic.Sniper, Target))
            attack *= 1.5f;
        return attack;
    }

    /// <summary>
    /// The result only counts when DefenceAgainst picks the physical defence; the magical branch
    /// ignores it.
    /// </summary>
    private float PeltFactor()
    {
        if (!Target.Has(Characteristic.GrassPelt, Attacker) || !FieldHas(JxFieldBufferType.JxFieldBuffer_GrassyTerrain))
            return 1;
        if (!m_attackSkillInfo.IsStatus)
            Attacker.TipAlone("BATTLE_DLG_246");
        return 1.5f;
    }

    /// <summary>
    /// Moves that no arm matches keep their power. Gyro Ball replaces it with 25 times the ratio of
    /// target speed to attacker speed: 200 against 50 gives 100, while 400 against 50 would give
    /// 200 and is capped at 150. Raising the divisor to at least 1 prevents a division by zero.
    /// Brine needs less than half the HP, so exactly half changes nothing.
    /// </summary>
    private void AdjustPowerByMove(JxBullet.Info bullet) =>
        bullet.m_skillPower = (SkillId)bullet.m_skillId switch
        {
            SkillId.Earthquake
            or SkillId.Magnitude
            or SkillId.Bulldoze when FieldHas(JxFieldBufferType.JxFieldBuffer_GrassyTerrain) => bullet.m_skillPower
                * 0.5f,
            SkillId.GyroBall => Math.Min(Target.GetSpeed() * 25f / Math.Max(Attacker.GetSpeed(), 1), GyroBallMaxPower),
            SkillId.Brine when Target.GetHpLeftPercent() < 0.5f => BrineFullPower,
            SkillId.Payback when Target.m_playerEntity.m_hadDoThisAction => bullet.m_skillPower * 2,
            SkillId.Assurance when Target.IsAssuranceEffectived() => bullet.m_skillPower * 2,
            _ => bullet.m_skillPower,
        };

    private float PowerFactor()
    {
        var trained = Attacker.m_cardInfo.skillStrengthAdd;
        // A trained value of zero or less counts as 1, so that it cannot wipe out the power. The
        // mega bonus is added, not multiplied: 1.2 and 0.1 give 1.3.
        var factor = (trained > 0 ? trained : 1) + Attacker.GetMegaEvoSkillPowerOce();
        // The guard on HP covers all four pairs of characteristic and element, not just the last,
        // and includes a share of exactly 0.33.
        factor *= (Attacker.GetCharacteristicId(Target), Element) switch
        {

            (Characteristic.Overgrow, E_GRASS)
            or
            (Characteristic.Blaze, E_FIRE)
            or
            (Characteristic.Torrent, E_WATER)
            or (Characteristic.Swarm, E_BUG) when Attacker.GetHpLeftPercent() <= PinchHpShare => 1.5f,
            (Characteristic.Reckless, _) when m_attackSkillInfo.Has(MoveMode.E_THORNS) => 1.2f,
            _ => 1,
        };
        // The pattern takes both elements together, so ThickFat is required for ice as well as for
        // fire.
        if (Element is E_ICE or E_FIRE && Target.Has(Characteristic.ThickFat, Attacker))
            factor *= 0.5f;
        // The sleep is removed while the context is being built, so a second context for the same
        // target would find it awake and miss the doubling.
        if (m_attackSkillInfo.Id == SkillId.Wake_UpSlap && Target.Has(BuffType.Sleep))
        {
            Target.RemoveBuffer(BuffType.Sleep);
            factor *= 2;
        }
        if (
            Element == E_ELECTRIC
            && FieldHas(JxFieldBufferType.JxFieldBuffer_ElectricTerrain)
            && Attacker.IsInGround(Attacker)
        )
            factor *= 1.5f;
        return factor;
    }

    /// <summary>
    /// A move outside the attacker's types gets 1, unless Galvanize is triggered or a steel
    /// attacker bears AssimilationMetal. Adaptability gives 2; KeennessMetal gives 2.2 for steel
    /// moves only and the usual 1.5 for the rest.
    /// </summary>
    private float SameTypeBonus()
    {
        if (!Attacker.Is(Element) && !JxCharacteristicMgr.IsTriggerGalvanize(Attacker))
            return Attacker.Has(Characteristic.AssimilationMetal) && Attacker.Is(E_STEEL) ? 1.5f : 1;
        return Attacker.GetCharacteristicId() switch
        {
            Characteristic.Adaptability => 2,
            Characteristic.KeennessMetal when Element == E_STEEL => 2.2f,
            _ => 1.5f,
        };
    }

    /// <summary>
    /// Power is matched on the move's element, damage dealt on the target's elements, and damage
    /// taken on the attacker's. The last comes from the target's own bonds yet scales the attack,
    /// so 0.9 turns 100 into 90. A missing bond, or a first match of zero or less, counts as 1.
    /// </summary>
    private void ApplyBonds()
    {
        m_skillPower *= BondOf(Attacker, BondPower, Element);
        m_damage *= BondOf(Attacker, BondDamageDealt, Target.GetElement1(), Target.GetElement2());
        m_damage *= BondOf(Target, BondDamageTaken, Attacker.GetElement1(), Attacker.GetElement2());
    }

    /// <summary>Only the first matching bond counts.</summary>
    private static float BondOf(JxCharacterEntity unit, int kind, params JxRBElementType[] elements) =>
        unit.m_cardInfo.fettersbattleAttributeAdd.Find(bond =>
            bond.type == kind && (bond.petElement == (int)E_ALL || elements.Contains((JxRBElementType)bond.petElement))
        )
            is { value: > 0 } found
            ? found.value
            : 1;

    /// <summary>
    /// Three moves are measured against the physical defence even when the projectile is not
    /// physical. The critical hit and ignoresStages are handed to the getter, which works out the
    /// value.
    /// </summary>
    private float DefenceAgainst(JxBullet.Info bullet, float physicalFactor)
    {
        var move = (SkillId)bullet.m_skillId;
        var ignoresStages = move is SkillId.ChipAway or SkillId.SacredSword || Attacker.Has(Characteristic.Unaware);
        return bullet.m_isPhysical || move is SkillId.Psyshock or SkillId.Psystrike or SkillId.SecretSword
            ? physicalFactor * Target.GetCurrPhysicalDefend(bullet.m_isHitVitalpart, ignoresStages)
            : Target.GetCurrMagicalDefend(bullet.m_isHitVitalpart, ignoresStages);
    }
}
