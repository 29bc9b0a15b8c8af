/*
 * Turns the table row of a two-creature move into its profile row. SetCsDataInfo writes the
 * identity first, then the effect, damage and targets, and last the status rows of the move and of
 * its projectiles. Values that the tables don't decide keep what the profile already holds, so its
 * status rows and projectiles must be prepared beforehand. The upgrade for the skill level is
 * optional; without it no bonus is added.
 */
using Slot = Fernreach.Tables.Moves.JxLocalBuffContext.Buff;

namespace Fernreach.Client.Battle.Profiles;

// Moves that two creatures make together. No creature has one yet.
[Unused]
public partial class JxSkillInfo
{
    /// <summary>How many of a combined move's first statuses act on its user.</summary>
    public const int CST_MAX_SELF_BUFF_AMOUNT = 2;

    /// <summary>Fills the row of a move that two creatures make together.</summary>
    public static void SetCsDataInfo(JxCharacterProfSkillInfo profSkill, JxLocalActiveSkillInfo localSkill, int skillLv)
    {
        var upgrade = JxSkillDataMgr.SharedInstance.GetCombineSkillUpgradeInfo(skillLv);
        SetIdentity(profSkill, localSkill, localSkill.m_skillEffType);
        // Comes after SetIdentity because both write m_eEffectType, and the HP feedback has to win
        // over the physical or special class.
        SetCombinedEffect(profSkill, localSkill, upgrade);
        profSkill.m_damagePercent = localSkill.m_value;
        profSkill.m_extraDamage = upgrade?.m_damageBonus ?? profSkill.m_extraDamage;
        SetCombinedTargets(profSkill, localSkill);

        var slots = localSkill.m_buffContext?.m_buffList ?? [];
        // Places are counted before empty slots are dropped, so an empty slot still uses up one of
        // the user's two. From A, empty, C, D the user gets A, while C and D are shared.
        var own = slots.Take(CST_MAX_SELF_BUFF_AMOUNT).Where(IsFilled).ToList();
        var shared = slots.Skip(CST_MAX_SELF_BUFF_AMOUNT).Where(IsFilled).ToList();
        foreach (var (row, slot) in profSkill.m_buffInfoList.Zip(own.Concat(shared)))
        {
            FillUpgraded(row, slot);
            row.m_targetType = (int)(own.Contains(slot) ? TargetType.E_TO_MYSELF : TargetType.E_TO_OURSELVES);
        }

        // The user's life steal goes ahead of the shared statuses so that it takes a projectile's
        // first row. With life steal, C and D for two rows, D is left out, since Zip stops at the
        // shorter list.
        var carried = own.Where(slot => slot.m_info!.m_buffType == (int)BuffType.E_LIFE_STEAL).Take(1).Concat(shared);
        foreach (var (row, slot) in profSkill.m_bulletList.SelectMany(bullet => bullet.m_buffInfoList.Zip(carried)))
        {
            FillUpgraded(row, slot);
            PutInProjectile(row);
        }

        void FillUpgraded(JxCharacterProfBuffInfo row, Slot slot)
        {
            Fill(row, slot);
            // Fill has just overwritten both numbers, so filling the same row again doesn't add
            // the bonus twice.
            row.m_buffValue += upgrade?.m_buffValueBonus ?? 0;
            row.m_hitRate += upgrade?.m_buffHitRateBonus ?? 0;
        }
    }

    private static void SetCombinedEffect(
        JxCharacterProfSkillInfo profSkill,
        JxLocalActiveSkillInfo row,
        JxLocalCombineSkillUpgradeInfo? upgrade
    )
    {
        const int leavesHp = 0,
            costsHp = 1,
            restoresHp = 2;
        const int aimsAtSelf = 13,
            healsByBody = 6;
        // A code that matches no case, such as costsHp with another targeting code, keeps the
        // effect type from SetIdentity.
        switch (row.m_hpFeedback)
        {
            case restoresHp:
                profSkill.m_eEffectType = (int)EffectType.E_HEALING;
                if (profSkill.m_healing is not { } healing)
                    break;
                healing.m_healingPercent = row.m_value;
                healing.m_extraHealingHp = upgrade?.m_damageBonus ?? healing.m_extraHealingHp;
                healing.m_isMagicalAtkPercent = row.m_skillEffType != healsByBody;
                break;
            case costsHp when row.m_priority == aimsAtSelf:
                profSkill.m_useLifeToBuff = row.m_hpPercent;
                profSkill.m_eEffectType = (int)EffectType.E_BUFF;
                break;
            case leavesHp:
                profSkill.m_eEffectType = (int)(row.m_targetType != 0 ? EffectType.E_DEBUFF : EffectType.E_BUFF);
                break;
        }
    }

    /// <summary>Turns the table's targeting code and number of targets into a targeting rule.</summary>
    private static void SetCombinedTargets(JxCharacterProfSkillInfo profSkill, JxLocalActiveSkillInfo row)
    {
        const int oneByOne = 12;
        if (row.m_priority == oneByOne)
            profSkill.m_eAttackType = (int)AttackType.E_RANGE_RAND_ONE_BY_ONE;
        // The first match wins, so narrow pairs stand above wide ones: code 4 with one target
        // gives E_BACK_RAND, with any other number E_BACK_ALL. Pairs that aren't listed, such as
        // (3, 2), keep the profile's priority.
        profSkill.m_attackPriority = (int)(
            (row.m_priority, row.m_targetAmount) switch
            {
                (1, _) => AttackPriority.E_FRONT,
                (3, 1) => AttackPriority.E_FRONT_RAND,
                (3, 3) or (9, _) => AttackPriority.E_FRONT_ALL,
                (2, _) or (4, 1) => AttackPriority.E_BACK_RAND,
                (4 or 10, _) => AttackPriority.E_BACK_ALL,
                (6, _) => AttackPriority.E_LESS_LIFE,
                (7, _) => AttackPriority.E_MOST_LIFE,
                (5 or 11 or oneByOne, 1) => AttackPriority.E_ALL_RAND,
                (5 or 11 or oneByOne, 2) => AttackPriority.E_ALL_RAND_TWO,
                (5 or 11 or oneByOne, 3) => AttackPriority.E_ALL_RAND_THREE,
                (8 or oneByOne, _) => AttackPriority.E_ALLS,
                (13, _) => AttackPriority.E_SELF,
                _ => (AttackPriority)profSkill.m_attackPriority,
            }
        );
    }
}
