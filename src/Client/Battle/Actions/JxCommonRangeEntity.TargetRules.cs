/*
 * Applies what a move does to its target, and sometimes to the user in return, as soon as it is
 * used. HandleSpeSkill calls ActOnTarget with the first target only, after AdjustToTarget and
 * before the effects on the field and the user. ActOnTarget passes the move through three
 * switches, for HP, stats and traits; a move has its cases in at most one of them, and other moves
 * pass without effect.
 */
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Actions;

// What single moves do to their target at the moment they are used.
public sealed partial class JxCommonRangeEntity
{
    private void ActOnTarget(SkillId move, JxCharacterEntity target)
    {
        ChangeTargetHp(move, target);
        ChangeStats(move, target);
        ChangeTraits(move, target);
    }

    private void ChangeTargetHp(SkillId move, JxCharacterEntity target)
    {
        switch (move)
        {
            case PainSplit:
                // Worked out once, before either unit changes: 30 and 90 HP give 60 to both.
                var shared = (target.GetCurrHp() + GetCurrHp()) / 2;
                SetCurrHp(shared, true, true);
                target.SetCurrHp(shared, true, true);
                break;
            // The order of the three cases decides: the target's HealBlock comes first, then the
            // user's MegaLauncher. With 200 maximum HP, the amount is 150 with MegaLauncher and
            // 100 without.
            case HealPulse when target.Has(BuffType.HealBlock):
                BattleTips.Show("BATTLE_DLG_041");
                break;
            case HealPulse when Has(Characteristic.MegaLauncher):
                target.AddCurrHp(target.GetDefaultHp() * 3 / 4);
                Tip("BATTLE_DLG_237");
                break;
            case HealPulse:
                target.AddCurrHp(target.GetDefaultHp() / 2);
                break;
        }
    }

    private void ChangeStats(SkillId move, JxCharacterEntity target)
    {
        switch (move)
        {
            case PsychUp:
                SetAblityByOtherPlayer(target);
                break;
            case PowerSwap:
                Exchange(SwapPowerLevel, "BATTLE_DLG_133");
                break;
            case GuardSwap:
                Exchange(SwapDefendLevel, "BATTLE_DLG_134");
                break;
            case HeartSwap:
                Exchange(SwapAllAbilityLevel, "BATTLE_DLG_135");
                break;
            // Averages the default values, not the current ones, and stores the result in both
            // units: 100 and 60 give 80. PowerSplit does the same for damage.
            case GuardSplit:
                m_currPhysicalDefend = target.m_currPhysicalDefend =
                    (m_defaultPhysicalDefend + target.m_defaultPhysicalDefend) / 2;
                m_currMagicalDefend = target.m_currMagicalDefend =
                    (m_defaultMagicalDefend + target.m_defaultMagicalDefend) / 2;
                break;
            case PowerSplit:
                m_currPhysicalDamage = target.m_currPhysicalDamage =
                    (m_defaultPhysicalDamage + target.m_defaultPhysicalDamage) / 2;
                m_currMagicalDamage = target.m_currMagicalDamage =
                    (m_defaultMagicalDamage + target.m_defaultMagicalDamage) / 2;
                break;
            case ClearSmog when !target.IsHaveSubstitute():
                target.ResetAblityLv();
                break;
            case TopsyTurvy:
                // Only the sign turns: +3 becomes -3, and 0 stays 0.
                foreach (var stage in StageStatus.Ordinary)
                    stage.Set(target, -stage.Get(target));
                break;
            case FoulPlay:
                // The user takes over the target's physical damage before DoBulletProc settles the
                // hits.
                SetCurrPhysicalDamage(target.GetCurrPhysicalDamage());
                break;
        }

        void Exchange(Action<JxCharacterEntity, JxCharacterEntity> swap, string tipKey)
        {
            swap(this, target);
            Tip(tipKey, target.NameInTexts);
        }
    }

    private void ChangeTraits(SkillId move, JxCharacterEntity target)
    {
        switch (move)
        {
            // Without a resisting type the result is null, the case does not match and the user
            // keeps its type.
            case Conversion2 when target.TypeResistingLastMove() is { } resisting:
                ChangeElement1(resisting);
                break;
            case Soak when !target.IsHaveSubstitute():
                // The other two slots are emptied as well, or the target would keep an old type
                // beside Water.
                target.ChangeElement1(JxRBElementType.E_WATER);
                target.ChangeElement2(JxRBElementType.E_NONE);
                target.ChangeElement3(JxRBElementType.E_NONE);
                break;
            case TrickorTreat:
                GraftType(target, JxRBElementType.E_GHOST);
                break;
            case ForestCurse:
                GraftType(target, JxRBElementType.E_GRASS);
                break;
            case WorrySeed:
                target.SetCurrCharacteristicId(Characteristic.Insomnia);
                target.TipAlone("BATTLE_DLG_098");
                break;
            case SimpleBeam:
                target.SetCurrCharacteristicId(Characteristic.Simple);
                target.Tip("BATTLE_DLG_138");
                break;
            case SmackDown or ThousandArrows:
                // One of the two statuses is chosen per use: SmackDown takes MagnetRise, and
                // ThousandArrows takes Telekinesis only when there is no MagnetRise.
                target.RemoveBuffer(
                    move == SmackDown || target.Has(BuffType.MagnetRise) ? BuffType.MagnetRise : BuffType.Telekinesis
                );
                target.RemoveBuffer(BuffType.Fly);
                break;
            case Transform:
                CreateNewAvatar(target.ModleName, target.m_localCharacter.m_isFlash, false);
                SetPropertyByTransform(target);
                // Announced after the properties have been taken over, so that listeners find the
                // new ones.
                Messenger.Broadcast<JxCharacterEntity>(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, this);
                Messenger.Broadcast<JxCharacterEntity, bool>(JxMacro.CST_BATTLE_SHOW_HP_BAR, this, true);
                break;
        }
    }

    private static void GraftType(JxCharacterEntity target, JxRBElementType type)
    {
        // Only the second slot is written, and a type already there is replaced: Fire and Poison
        // grafted with Ghost become Fire and Ghost. Nothing happens when the first slot is empty
        // and the second is filled.
        if (target.IsContainElementType(type))
            BattleTips.Show("BATTLE_DLG_030");
        else if (target.GetElement2() == JxRBElementType.E_NONE || target.GetElement1() != JxRBElementType.E_NONE)
            target.ChangeElement2(type);
    }
}
