/*
 * Works out attack, defence and speed from the stored values each time they are asked for, without
 * storing the result. Stages, held items, characteristics, statuses and weather each change the
 * value in turn, and the cuts in between make the order part of the result. The public getters
 * choose which private calculation to run: Power Trick swaps physical attack and defence and is
 * looked at first, and Wonder Room swaps the two defences. The SetDefault methods write the
 * default and the current value, the others only the current one, which the calculations start
 * from.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;
using static Fernreach.Tables.Items.EquipmentIncAbilityType;

namespace Fernreach.Client.Battle.Units;

// Every product is single-precision and is cut to a whole number where shown: all clients must get the same values.
public partial class JxCharacterEntity
{
    public void SetDefaultPhysicalDamage(int value) => m_defaultPhysicalDamage = m_currPhysicalDamage = value;

    public void SetCurrPhysicalDamage(int value) => m_currPhysicalDamage = value;

    public int GetDefaultPhysicalDamage() => m_defaultPhysicalDamage;

    public void SetDefaultMagicalDamage(int value) => m_defaultMagicalDamage = m_currMagicalDamage = value;

    [Unused]
    public void SetCurrMagicalDamage(int value) => m_currMagicalDamage = value;

    public int GetDefaultMagicalDamage() => m_defaultMagicalDamage;

    public void SetDefaultPhysicalDefend(int value) => m_defaultPhysicalDefend = m_currPhysicalDefend = value;

    [Unused]
    public void SetCurrPhysicalDefend(int value) => m_currPhysicalDefend = value;

    [Unused]
    public int GetDefaultPhysicalDefend() => m_defaultPhysicalDefend;

    public void SetDefaultMagicalDefend(int value) => m_defaultMagicalDefend = m_currMagicalDefend = value;

    [Unused]
    public void SetCurrMagicalDefend(int value) => m_currMagicalDefend = value;

    [Unused]
    public int GetDefaultMagicalDefend() => m_defaultMagicalDefend;

    public void SetDafaultSpeed(int value) => m_defaultSpeed = m_speed = value;

    public void SetSpeed(int value) => m_speed = value;

    public int GetDefaultSpeed() => m_defaultSpeed;

    /// <param name="isHitVitalpart">For a critical hit, which passes over the stages that would weaken it.</param>
    public int GetCurrPhysicalDamage(bool isHitVitalpart = false, bool isIgnoreAbilityLv = false) =>
        m_isPowerTrick
            ? PhysicalDefence(isHitVitalpart, isIgnoreAbilityLv)
            : PhysicalAttack(isHitVitalpart, isIgnoreAbilityLv);

    /// <summary>
    /// Here the characteristic and the item statuses come before the stages, whereas the physical
    /// attack takes its stages first.
    /// </summary>
    public int GetCurrMagicalDamage(bool isHitVitalpart = false, bool isIgnoreAbilityLv = false)
    {
        int attack = m_currMagicalDamage;
        bool isBoosted = GetCharacteristicId() switch
        {
            Characteristic.SolarPower or Characteristic.FlowerGift => IsInSun,
            Characteristic.FlareBoost => Has(BuffType.Burn),
            _ => false,
        };
        if (isBoosted)
            attack = HalfAgain(attack);
        attack = WithItemStatuses(attack, E_INC_MAGICAL_ATK);
        // A critical hit counts a lowered stage as 0 but keeps a raised one: -2 becomes 0, and +1
        // stays. The held item's stages and factor are left out.
        if (isHitVitalpart)
            return (int)JxGameUtils.StatsValueFix(attack, isIgnoreAbilityLv ? 0 : Math.Max(SpecAttackLevel, 0));
        // The characteristic and item-status bonuses are already in the value; only the stages and
        // the item factor are skipped.
        if (isIgnoreAbilityLv)
            return attack;
        // The fraction left by the stages is kept until the item factor is in. With 101.9 and a
        // factor of 1.5 this gives 152, where the physical attack, which cuts in between, would
        // give 151.
        return (int)(Staged(attack, SpecAttackLevel, E_INC_MAGICAL_ATK) * ItemFactor(E_INC_MAGICAL_ATK));
    }

    public int GetCurrDamage(bool isPhysical, bool isHitVitalpart = false, bool isIgnoreAbilityLv = false) =>
        isPhysical
            ? GetCurrPhysicalDamage(isHitVitalpart, isIgnoreAbilityLv)
            : GetCurrMagicalDamage(isHitVitalpart, isIgnoreAbilityLv);

    /// <summary>Never below 1, because damage is divided by it.</summary>
    public int GetCurrPhysicalDefend(bool isHitVitalpart = false, bool isIgnoreAbilityLv = false) =>
        Math.Max(
            1,
            m_isPowerTrick ? PhysicalAttack(isHitVitalpart, isIgnoreAbilityLv)
                : IsAnywhere(JxFieldBuffer_WonderRoom) ? MagicalDefence(isHitVitalpart, isIgnoreAbilityLv)
                : PhysicalDefence(isHitVitalpart, isIgnoreAbilityLv)
        );

    /// <inheritdoc cref="GetCurrPhysicalDefend"/>
    public int GetCurrMagicalDefend(bool isHitVitalpart = false, bool isIgnoreAbilityLv = false) =>
        Math.Max(
            1,
            IsAnywhere(JxFieldBuffer_WonderRoom)
                ? PhysicalDefence(isHitVitalpart, isIgnoreAbilityLv)
                : MagicalDefence(isHitVitalpart, isIgnoreAbilityLv)
        );

    public int GetSpeed()
    {
        // The held item's stages and the unit's own are added up and cut to a whole stage first.
        int speed = (int)JxGameUtils.StatsValueFix(m_speed, (int)(GetEquipmentAbilityIncLv(E_INC_SPEED) + SpeedLevel));
        var characteristic = GetCharacteristicId();
        bool isInItsElement = characteristic switch
        {
            Characteristic.SwiftSwim => IsInRain,
            Characteristic.Chlorophyll => IsInSun,
            Characteristic.SandRush => IsInSandstorm,
            Characteristic.SurgeSurfer => IsUnder(JxFieldBuffer_ElectricTerrain),
            _ => false,
        };
        // This doubling and Tailwind's build on each other: a speed of 100 with both becomes 400.
        if (isInItsElement)
            speed *= 2;
        if (IsUnder(JxFieldBuffer_Tailwind))
            speed *= 2;
        speed = (int)(ItemFactor(E_INC_SPEED) * speed);
        // Quick Feet with a major status also escapes the halving by paralysis: a paralysed unit
        // at 101 gets 151, where another would get 50.
        if (characteristic == Characteristic.QuickFeet && HasMajorStatus)
            speed = HalfAgain(speed);
        else if (Has(BuffType.Paralysis))
            speed = Half(speed);
        return WithItemStatuses(speed, E_INC_SPEED);
    }

    /// <summary>
    /// The fraction is dropped, not rounded: 75 becomes 112.
    /// </summary>
    private static int HalfAgain(int value) => (int)(value * 1.5f);

    private static int Half(int value) => (int)(value * 0.5f);

    /// <summary>
    /// Ignoring the stages takes precedence over a critical hit, and it leaves out the held item's
    /// stages and factor too.
    /// </summary>
    private int PhysicalAttack(bool isCritical, bool ignoreStages)
    {
        int attack =
            ignoreStages ? m_currPhysicalDamage
            : isCritical ? (int)JxGameUtils.StatsValueFix(m_currPhysicalDamage, Math.Max(AttackLevel, 0))
            : (int)(
                (int)Staged(m_currPhysicalDamage, AttackLevel, E_INC_PHYSICAL_ATK) * ItemFactor(E_INC_PHYSICAL_ATK)
            );
        var characteristic = GetCharacteristicId();
        // At most one case applies. A characteristic whose condition fails, such as Guts without a
        // major status, leaves the value alone.
        attack = characteristic switch
        {
            Characteristic.HugePower or Characteristic.PurePower => attack * 2,
            Characteristic.Guts when HasMajorStatus => HalfAgain(attack),
            Characteristic.FlowerGift when IsInSun => HalfAgain(attack),
            Characteristic.Hustle => HalfAgain(attack),
            Characteristic.ToxicBoost when Has(BuffType.Poison) => HalfAgain(attack),
            _ => attack,
        };
        // Burn halves the attack unless the unit has Guts or is using Facade. With no current move
        // the halving applies.
        if (Has(BuffType.Burn) && characteristic != Characteristic.Guts && m_currSkillClone?.Id != SkillId.Facade)
            attack = Half(attack);
        return WithItemStatuses(attack, E_INC_PHYSICAL_ATK);
    }

    private int PhysicalDefence(bool isCritical, bool ignoreStages)
    {
        int defence = ignoreStages
            ? m_currPhysicalDefend
            : StagedDefence(m_currPhysicalDefend, DefenseLevel, E_INC_PHYSICAL_DEF, isCritical);
        // Marvel Scale works on the staged value, before the item statuses, and so also when
        // stages are ignored.
        return WithItemStatuses(
            Has(Characteristic.MarvelScale) && HasMajorStatus ? HalfAgain(defence) : defence,
            E_INC_PHYSICAL_DEF
        );
    }

    private int MagicalDefence(bool isCritical, bool ignoreStages)
    {
        int defence = ignoreStages
            ? m_currMagicalDefend
            : StagedDefence(m_currMagicalDefend, SpecDefenseLevel, E_INC_MAGICAL_DEF, isCritical);
        return WithItemStatuses(IsRockType() && IsInSandstorm ? HalfAgain(defence) : defence, E_INC_MAGICAL_DEF);
    }

    /// <summary>
    /// The mirror of the attack rule: a critical hit passes over raised defence but keeps lowered
    /// defence, so +2 counts as 0 and -1 stays. The held item counts only for other hits.
    /// </summary>
    private int StagedDefence(int value, int stage, EquipmentIncAbilityType stat, bool isCritical) =>
        (int)(
            isCritical
                ? JxGameUtils.StatsValueFix(value, Math.Min(stage, 0))
                : Staged(value, stage, stat) * ItemFactor(stat)
        );

    /// <summary>
    /// The item's stages are added after the unit's own were clamped, so the sum can go past the
    /// limits of a single stage.
    /// </summary>
    private float Staged(int value, int stage, EquipmentIncAbilityType stat) =>
        JxGameUtils.StatsValueFix(value, GetEquipmentAbilityIncLv(stat) + stage);

    private float ItemFactor(EquipmentIncAbilityType stat) => 1 + GetEquipmentAbilityIncPercent(stat);

    /// <summary>
    /// The bonus is a share, so 0.5 turns 101 into 151. Zero or less leaves the value as it is.
    /// </summary>
    private int WithItemStatuses(int value, EquipmentIncAbilityType stat) =>
        GetEqupmentBuffAddAbVal(stat) is > 0 and var bonus ? (int)((bonus + 1) * value) : value;
}
