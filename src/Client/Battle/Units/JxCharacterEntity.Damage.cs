/*
 * Turns the damage a projectile carries into HP lost by the unit or its substitute. DecCurrHp
 * applies its steps in a fixed order: softening at full HP, move and field rules with protection,
 * recoil, terrain, and then either the substitute or the unit. Only the second way goes through
 * AfterTraits and LoseHp, so the adjustments made there are left out when a substitute takes the
 * hit. Most steps cut fractions, hence a change of order can change the result.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>Takes a projectile's damage off the unit or its substitute. Fainting is left to the caller.</summary>
    /// <returns>The damage dealt.</returns>
    public float DecCurrHp(JxBullet bullet)
    {
        var info = bullet.GetInfo();
        var (attacker, skill) = (info.m_owner!, info.m_bulletSkillInfo);
        // Read before any loss, as the Berserk check at the end needs the HP from before the hit.
        long hpBefore = GetCurrHp();
        int damage = Maths.RoundToInt(info.m_finalDamage);
        if (damage > 0 && SoftensAtFullHp(attacker) is { } tip)
        {
            // Halves the unrounded value and cuts the fraction: 25.6 becomes 12, although it had
            // been rounded to 26 above.
            damage = (int)(info.m_finalDamage * 0.5f);
            Tip(tip);
        }
        if (!string.IsNullOrEmpty(info.m_tipStr))
            JxGameUtils.ShowBattleTips(info.m_tipStr, null);
        if (skill != null)
            damage = AfterMoveRules(bullet, skill, damage);
        // The recoil is a quarter of the damage at this point, 12 for 50, before terrain,
        // substitute or remaining HP reduce it. A blocked hit costs nothing.
        if (info.m_skillId == (int)SkillId.WildCharge)
            attacker.AddCurrHp(-(damage / 4));
        if (skill?.Element == JxRBElementType.E_DRAGON && IsUnder(JxFieldBuffer_MistyTerrain))
            damage = Half(damage);

        damage = IsCoveredBySubstitute(attacker, skill)
            ? HitSubstitute(damage)
            : LoseHp(attacker, skill, AfterTraits(attacker, skill, damage));
        if (attacker.m_isInChaos && attacker.Has(Characteristic.Berserk))
            attacker.SetDamageedLowerHalfHP(hpBefore, attacker.GetCurrHp(), IndirectDamageType.E_ConfusionType);
        return damage;
    }

    /// <summary>
    /// Protection is asked last, so it brings even fixed damage down to 0.
    /// </summary>
    private int AfterMoveRules(JxBullet bullet, JxSkillInfo skill, int damage)
    {
        if (JxGameEntityUtils.HandleSpeSkillHit(bullet, this, out int fixedDamage))
            damage = fixedDamage;
        JxGameEntityUtils.HandleFieldBufferForDamage(bullet, this, ref damage);
        if (!IsProtectedFrom(skill))
            return damage;
        skill.HandleContinusSkillFaild();
        TipAlone("BATTLE_DLG_043");
        return 0;
    }

    /// <summary>
    /// While m_isUseKingShield is set, status moves get through the protection.
    /// </summary>
    private bool IsProtectedFrom(JxSkillInfo skill) =>
        Has(BuffType.Protect)
        && !JxSkillInfo.IsNotProtectByProtectSkill(skill.Id)
        && !(m_isUseKingShield && skill.IsStatus);

    private bool IsCoveredBySubstitute(JxCharacterEntity attacker, JxSkillInfo? skill) =>
        IsHiddenFrom(attacker)
        && (skill == null || !(JxSkillInfo.IsCanIgnoreSubstitute(skill.Id) || skill.Has(MoveMode.E_SOUND)));

    private bool IsHiddenFrom(JxCharacterEntity attacker) =>
        IsHaveSubstitute() && !attacker.Has(Characteristic.Infiltrator);

    private int HitSubstitute(int damage)
    {
        Tip("BATTLE_DLG_044");
        // A hit of 30 on a substitute with 20 HP counts as 20; the surplus does not reach the
        // unit.
        damage = Math.Min(damage, m_substituteHp);
        m_substituteHp -= damage;
        return damage;
    }

    /// <summary>What the characteristics of both units and the target's item make of the damage.</summary>
    private int AfterTraits(JxCharacterEntity attacker, JxSkillInfo? skill, int damage)
    {
        if (JxCharacteristicMgr.IsTriggerParentalBond(attacker))
            damage = attacker.CountTwinBlow(skill, damage);
        if (damage <= 0)
            return damage;
        // At most one of these two applies: when Stakeout doubles the damage, Water Bubble is not
        // asked.
        if (m_playerEntity.m_isChangeCurrTurn && attacker.Has(Characteristic.Stakeout))
        {
            damage *= 2;
            Tip("BATTLE_DLG_258");
        }
        else if (skill?.Element == JxRBElementType.E_FIRE && Has(Characteristic.WaterBubble))
        {
            damage = Half(damage);
            Tip("BATTLE_DLG_259");
        }
        damage = (int)EquipmentDamageSub(damage, attacker, this);
        if (
            Has(Characteristic.LavaShield)
            && skill?.Element is JxRBElementType.E_WATER or JxRBElementType.E_GROUND or JxRBElementType.E_FIGHTING
        )
        {
            damage = Half(damage);
            TipAlone("BATTLE_DLG_289");
        }
        else if (Has(Characteristic.LavaFlood) && skill?.Has(MoveMode.E_MEELEE_ATK) == true)
        {
            AddBufferDynamic(BuffType.IncreasePhysicalDefLv, UntilRemoved, attacker, rate: 0.1f, value: 2);
            TipAlone("BATTLE_DLG_290");
        }
        return damage;
    }

    /// <summary>Of two blows the second is a quarter of the first, unless the move's damage is fixed.</summary>
    private int CountTwinBlow(JxSkillInfo? skill, int damage)
    {
        // The first blow is stored before the traits in AfterTraits change it, and the second is
        // derived from it: 80 gives 20. Later blows, or a second after a first of 0, keep their
        // own damage.
        if (++m_isParentalBondHitCount == 1)
            m_firstParentalBondDamage = damage;
        if (m_isParentalBondHitCount != 2 || m_firstParentalBondDamage <= 0)
            return damage;
        return skill?.Has(MoveMode.E_STATIC_DMG_ATK) == true
            ? m_firstParentalBondDamage
            : (int)(m_firstParentalBondDamage * 0.25f);
    }

    private int LoseHp(JxCharacterEntity attacker, JxSkillInfo? skill, int damage)
    {
        int hp = (int)GetCurrHp();
        // With 40 HP left, a hit of 100 counts as 40, or as 39 if the unit holds out with 1 HP.
        // StandsFirm is asked only when SurvivesLethalBlow says no, so at most one of their tips
        // is shown.
        if (damage >= hp)
            damage = hp > 0 && (SurvivesLethalBlow(skill) || StandsFirm(attacker, skill)) ? hp - 1 : hp;
        SetCurrHp(hp - damage, updateview: true, checkDead: false);
        return damage;
    }

    private bool SurvivesLethalBlow(JxSkillInfo? skill)
    {
        if (skill?.Id is SkillId.FalseSwipe or SkillId.HoldBack)
            return true;
        // A holder of the band relies on its luck alone.
        if (!Holds(EquipmentType.E_FOCUS_BAND))
            return Has(BuffType.Endure);
        // Reached only for a blow that would take all HP, so lighter hits do not draw on the
        // band's luck.
        if (!RollToSurvive())
            return false;
        Tip("BATTLE_DLG_10033");
        return true;
    }

    private bool StandsFirm(JxCharacterEntity attacker, JxSkillInfo? skill)
    {
        bool isIgnored =
            JxCharacteristicMgr.IsIgnoreBeHitterCharacteristic(attacker)
            || (skill != null && JxSkillInfo.IsIgnoreBeHitterCharacteristic(skill.Id));
        // IsAtFullHp still describes the unit before the blow, because LoseHp writes the HP only
        // afterwards.
        if (isIgnored || !Has(Characteristic.Sturdy) || !IsAtFullHp)
            return false;
        Tip("BATTLE_DLG_090");
        return true;
    }
}
