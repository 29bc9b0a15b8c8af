/*
 * Applies the special rule of a signature move to damage that has already been worked out. Apply
 * picks the rule by the move's first mode and returns the damage to deal; on the way it may change
 * the HP of the user or of both units and show the change above them. Modes with a formula of
 * their own are handled in its switch, while the paired ones get their amount from Bonus and their
 * use from Heals. Some modes draw from the battle's shared generator, so the choice of mode and
 * the number of draws must be the same on every client.
 */
using static Fernreach.Tables.Moves.MoveMode;

namespace Fernreach.Client.Battle.Rules;

/// <summary>The extra rule of a signature move, named by its first mode: more damage, healing, or an exchange of HP.</summary>
internal static class ZMoveModes
{
    public static float Apply(JxAttackCntx hit, float damage)
    {
        var (user, target, move) = (hit.m_attackerEntity, hit.m_targetEntity, hit.m_attackSkillInfo);
        // Only the first mode counts. An empty list gives the mode with the value 0.
        var mode = (MoveMode)move.m_modeList.FirstOrDefault();
        // The meaning of the three arguments changes with the mode: a rate, a threshold, a divisor
        // or one end of a range.
        var (first, second, third) = (move.ModeArgument(0), move.ModeArgument(1), move.ModeArgument(2));
        switch (mode)
        {
            case E_ENEMY_LOSSLIFE_ATK:
                // The cast drops the fraction: a rate of 0.25 on 99 lost HP adds 24, not 24.75.
                return damage + (int)(first * (target.GetDefaultHp() - target.GetCurrHp()));
            case E_ENEMY_CURRENTLIFE_ATK:
                return damage + (int)(first * target.GetCurrHp());
            case E_LAST_HURT_ATK:
                // A target without a recorded injury adds nothing.
                return damage + (target.InjuryList.LastOrDefault()?.InjuryValue ?? 0);
            case E_LAST_CAUSEHARM_ATK:
                return damage + user.m_reActDamages;
            case E_ENEMYGRADE_ATK:
                // With arguments 5 and 2, a target of level 50 takes double damage and one of
                // level 51 the usual amount.
                return IsLevelMultiple(target, first) ? damage * Maths.RoundToInt(second) : damage;
            case E_HURTWAVE_ATK:
                return damage * DrawShare(first, second);
            case E_ENEMY_MAXLIFE_HURTWAVE_ATK:
                return damage + DrawShare(first, second) * target.GetDefaultHp();
            case E_ENEMY_CURRENTLIFE_HURTWAVE_ATK:
                return damage + DrawShare(first, second) * target.GetCurrHp();
            case E_BOTHLIFE_ATK:
                // Both shares are read before either unit changes, or the target would receive the
                // user's new share. With arguments 1 and 0.1, a user at 20% and a target at 80%
                // end at 80% and 30% of their own maximum.
                var (userShare, targetShare) = (user.HpPercent, target.HpPercent);
                MoveHpTo(user, (long)(targetShare * first * user.GetDefaultHp()));
                MoveHpTo(target, (long)(Math.Min(userShare + second, 1) * target.GetDefaultHp()));
                return damage;
            case E_ENEMYGRADE_RECAVERY:
                Heal(user, damage * (IsLevelMultiple(target, second) ? third : first));
                return damage;
            case E_ENEMYLIFE_KILL_ATK:
                // This must precede the healing, which is a share of the final damage. With a
                // threshold of 0.2, a target at 30 of 200 HP takes exactly 30, and a rate of 0.5
                // then heals the user by 15.
                if (target.HpPercent < second)
                    damage = target.GetCurrHp();
                Heal(user, damage * first);
                return damage;
        }

        // Null means that the mode is not a paired one, or that the user has no lead in level or
        // base total.
        if (Bonus(mode, user, target, damage, first) is not { } bonus)
            return damage;
        if (!Heals(mode))
            return damage + bonus;
        Heal(user, bonus);
        return damage;
    }

    /// <summary>The remaining modes come in pairs: one adds this amount to the damage, the other heals the user by it.</summary>
    private static float? Bonus(
        MoveMode mode,
        JxCharacterEntity user,
        JxCharacterEntity target,
        float damage,
        float rate
    ) =>
        mode switch
        {
            E_SELF_LOSSLIFE_ATK or E_SELF_LOSSLIFE_RECAVERY => damage * (1 - user.HpPercent) * rate,
            E_GRADE_ATK or E_GRADE_RECAVERY when user.m_cardInfo.level - target.m_cardInfo.level is > 0 and var lead =>
                damage * lead * rate,
            E_ENEMY_DEADPET_ATK or E_ENEMY_DEADPET_RECAVERY => damage * Fainted(target) * rate,
            E_SELF_DEADPET_ATK or E_SELF_DEADPET_RECAVERY => damage * Fainted(user) * rate,
            E_BOTH_DEADPET_ATK or E_BOTH_DEADPET_RECAVERY => damage * (Fainted(user) + Fainted(target)) * rate,
            E_RACENUM_ATK or E_RACENUM_RECAVERY when BaseTotal(user) - BaseTotal(target) is > 0 and var lead => damage
                * lead
                * rate,
            E_SELF_COMBATROUNDS_ATK or E_SELF_COMBATROUNDS_RECAVERY => damage * rate * (user.m_battleTurnCount - 1),
            E_ENEMY_COMBATROUNDS_ATK or E_ENEMY_COMBATROUNDS_RECAVERY => damage * rate * target.m_battleTurnCount,
            E_BOTH_COMBATROUNDS_ATK or E_BOTH_COMBATROUNDS_RECAVERY => damage
                * rate
                * (JxBattleDataMgr.m_staTurnCount - 1),
            _ => null,
        };

    /// <summary>
    /// A healing mode that Bonus knows but this list lacks would add its amount to the damage
    /// instead.
    /// </summary>
    private static bool Heals(MoveMode mode) =>
        mode
            is E_SELF_LOSSLIFE_RECAVERY
                or E_GRADE_RECAVERY
                or E_ENEMY_DEADPET_RECAVERY
                or E_SELF_DEADPET_RECAVERY
                or E_BOTH_DEADPET_RECAVERY
                or E_RACENUM_RECAVERY
                or E_SELF_COMBATROUNDS_RECAVERY
                or E_ENEMY_COMBATROUNDS_RECAVERY
                or E_BOTH_COMBATROUNDS_RECAVERY;

    private static int Fainted(JxCharacterEntity unit) => unit.m_playerEntity.GetDeathEntitys().Count;

    private static int BaseTotal(JxCharacterEntity unit) =>
        JxCharacterDataMgr.SharedInstance.GetLocalAbilityTotal(unit.m_cardInfo);

    /// <summary>
    /// A number that rounds to 0 matches no level, which also keeps the remainder from dividing by
    /// zero.
    /// </summary>
    private static bool IsLevelMultiple(JxCharacterEntity unit, float number) =>
        Maths.RoundToInt(number) is not 0 and var divisor && unit.m_cardInfo.level % divisor == 0;

    /// <summary>
    /// Draws once, in whole hundredths with both ends included: 0.85 and 1.15 give one of 31 values
    /// from 0.85 to 1.15. The lowest must not exceed the highest.
    /// </summary>
    private static float DrawShare(float lowest, float highest) =>
        JxGameUtils.RandomRange(Maths.RoundToInt(lowest * 100), Maths.RoundToInt(highest * 100)) / 100f;

    private static void Heal(JxCharacterEntity unit, float amount)
    {
        var points = Maths.RoundToInt(amount);
        unit.SetCurrHp(unit.GetCurrHp() + points, true, true);
        ShowChange(unit, points, isGain: true);
    }

    private static void MoveHpTo(JxCharacterEntity unit, long hp)
    {
        // Shown before the HP is set, because the change is measured from the old value: 50 to 120
        // shows +70.
        ShowChange(unit, hp - unit.GetCurrHp(), isGain: hp > unit.GetCurrHp());
        unit.SetCurrHp(hp, true, true);
    }

    /// <summary>
    /// A loss brings its own minus sign, so only a gain gets one added. A unit without a HUD text
    /// shows nothing.
    /// </summary>
    private static void ShowChange(JxCharacterEntity unit, long change, bool isGain) =>
        unit.CurHudText?.ShowCurText(
            isGain ? $"+{change}" : $"{change}",
            0,
            isGain ? BattleFontType.F_GREEN_FONT : BattleFontType.F_RED_FONT
        );
}
