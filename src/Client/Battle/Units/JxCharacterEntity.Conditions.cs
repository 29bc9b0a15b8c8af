/*
 * Decides, before a move is carried out, whether its own conditions allow it. PreHandleSpeSkill
 * first asks IsPointless, which tests the units and the field as they stand, and only then
 * TryBegin, which draws luck and may change a characteristic, an element or the move in use. A
 * move refused by IsPointless therefore does not reach those changes. The verdict goes back
 * through the ref parameters message and ok.
 */
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Units;

// The conditions that single moves set on their own use.
public partial class JxCharacterEntity
{
    /// <summary>The species that are rooted in the ground and cannot be lifted.</summary>
    private static readonly int[] RootedSpecies = [170100057, 170100058];

    /// <summary>Refuses a move whose conditions are not met, and lets a copying move become its copy.</summary>
    public void PreHandleSpeSkill(JxSkillInfo? skill, ref string message, ref bool ok)
    {
        // Only the first target is examined, even when the move has several. With no move or no
        // target, message stays as the caller passed it.
        if (skill == null || m_targetList is not [var target, ..])
        {
            ok = false;
            return;
        }

        // ok is written only to refuse, so the caller must set it to true beforehand. With a
        // default HP of 100 and no substitute standing, Substitute is refused at 25 HP; at 26 it
        // goes on to TryBegin, whose default case lets it through.
        if (IsPointless(skill, target) || !TryBegin(skill, target))
            (ok, message) = (false, FailureText(skill));
        else if (skill.Id == Rest && m_playerEntity.IsOursideExistCharacteristic(Characteristic.SweetVeil))
            (ok, message) = (false, TipText("BATTLE_DLG_245", skill.m_name));

        // CurrentMove is tested instead of skill, because TryBegin may have handed the use over to
        // a called move.
        if (CurrentMove.Has(MoveMode.E_FORCE_ESCAPE) && target.IsHaveNotInFieldBuffer())
        {
            (ok, message) = (false, BattleTips.Text("BATTLE_DLG_017"));
            // Unlike the refusals above, this one costs the move its PP.
            CurrentMove.ConsumePP(this, m_targetList);
        }
    }

    /// <summary>The conditions that can be read off the battle as it stands.</summary>
    private bool IsPointless(JxSkillInfo skill, JxCharacterEntity target) =>
        skill.Id switch
        {
            Absorb
            or MegaDrain
            or LeechLife
            or GigaDrain
            or DrainPunch
            or HornLeech
            or ParabolicCharge
            or DrainingKiss
            or OblivionWing => Has(BuffType.HealBlock),
            Rest => Has(BuffType.HealBlock)
                || Field.IsFindBuffer(GetBattleIndex(), JxFieldBufferType.JxFieldBuffer_Uproar),
            Fissure => target.m_cardInfo.level > m_cardInfo.level,
            Teleport => Has(BuffType.PartiallyTrapped) || Has(BuffType.Ingrain),
            DreamEater or Nightmare => !target.Has(BuffType.Sleep),
            Snore or SleepTalk => !Has(BuffType.Sleep),
            Substitute => IsHaveSubstitute() || GetCurrHp() <= GetDefaultHp() / 4,
            Conversion2 => target.LastUsedMove is null || target.TypeResistingLastMove() == JxRBElementType.E_NONE,
            Spite => target.LastUsedMove is not { } last
                || JxGameEntityUtils.HandleNoPropertySkill(last)
                || target.GetSkillInfoById((int)last)?.m_currPPVal == 0,
            BellyDrum => GetCurrHp() <= GetDefaultHp() / 2 || AttackLevel >= m_maxLevelValue,
            Foresight or MiracleEye => target.Has(BuffType.Foresight) || target.Has(BuffType.MiracleEye),
            Sandstorm => CannotBring(BattleWeatherType.BWSandstorm),
            SunnyDay => CannotBring(BattleWeatherType.BWIntenseSunlight),
            Hail => CannotBring(BattleWeatherType.BWHail),
            FakeOut or MatBlock => !IsFirstBattleTurn(),
            Stockpile => m_stockpileCount >= m_maxStockpileCount,
            SpitUp or Swallow => m_stockpileCount == 0,
            FocusPunch => FirstInjuryOfTurn?.InjuryValue > 0,
            Endeavor => target.GetCurrHp() <= GetCurrHp(),
            SuckerPunch => target.m_playerEntity.m_hadDoThisAction
                || target.m_currUseSkillInfo is null or { IsStatus: true },
            LastResort => m_activeSkillInfoList.Count <= 1
                || m_activeSkillInfoList.Any(move => move.Id != LastResort && !IsInUsedSkillList(move.m_id)),
            MagnetRise => Has(Characteristic.Levitate)
                || Field.IsExistBuffer(JxFieldBufferType.JxFieldBuffer_Gravity)
                || Has(BuffType.Fly)
                || Has(BuffType.SmackDown)
                || Has(BuffType.Ingrain),
            Captivate => GetGender() == target.GetGender() || GetGender() == 0 || target.GetGender() == 0,
            Belch => !m_cardInfo.equipments.Any(item =>
                JxItemDataMgr.SharedInstance.GetLocalItemInfo(item.itemId)?.m_type == (int)ItemType.E_FRUIT
            ),
            Telekinesis => target.m_localCharacter.IsOf(RootedSpecies),
            Entrainment => GetCharacteristicId()
                is Characteristic.Illusion
                    or Characteristic.Trace
                    or Characteristic.FlowerGift
                    or Characteristic.Imposter
                    or Characteristic.PowerofAlchemy
                    or Characteristic.Receiver
                    or Characteristic.Disguise
                    or Characteristic.PowerConstruct,
            ReflectType => m_element1 >= 0 && m_element2 >= 0,
            PainSplit => target.IsHaveSubstitute(),
            Encore => target.LastUsedMove is not { } last
                || target.Has(BuffType.Encore)
                || skill.IsZMove
                || JxSkillInfo.SkillLoseBySkillEncore(last),
            Powder => target.IsContainElementType(JxRBElementType.E_GRASS) || target.Has(Characteristic.Overcoat),
            VenomDrench => !target.Has(BuffType.Poison),
            _ => false,
        };

    /// <summary>The moves whose attempt draws, or already changes something.</summary>
    private bool TryBegin(JxSkillInfo skill, JxCharacterEntity target)
    {
        switch (skill.Id)
        {
            // The protecting moves share one rate, so switching between them does not restore it.
            case var id when IsProtection(id):
                if (m_isLastAttacker || !JxGameUtils.ProbabilityHappend(m_LastProtectBufferRate))
                    return false;
                // Halved on success only: from a rate of 1, successes in a row leave 0.5, then
                // 0.25. A failed attempt leaves the rate as it was.
                m_LastProtectBufferRate *= 0.5f;
                return true;
            // The pattern needs two entries or more and passes over the last, so before is the
            // last but one. If that was a protecting move or Endure, the chance is one half, or
            // certain when that use had failed. Otherwise the default case applies and Endure
            // succeeds.
            case Endure
                when m_historySkillList is [.., var before, _]
                    && (IsProtection((SkillId)before.UseSkillId) || before.UseSkillId == (int)Endure):
                return JxGameUtils.ProbabilityHappend(before.IsFaild ? 1 : 0.5f);
            case Entrainment:
                // Goes from the user to the target, which is why IsPointless checks the user's
                // characteristic against the barred ones.
                target.SetCurrCharacteristicId(GetCharacteristicId());
                return true;
            case ReflectType:
                ChangeElement1(target.GetElement1());
                return true;
            // This move, SleepTalk and MeFirst succeed by making another move the current one,
            // while Mimic only changes the move list.
            case MirrorMove:
                return MirrorLastMove(skill, target);
            case SleepTalk:
                return TalkInSleep(skill);
            case MeFirst:
                return PreemptMove(skill, target);
            case Mimic:
                return MimicLastMove(target);
            default:
                return true;
        }
    }

    /// <summary>A type that resists the unit's last move; null when that move is unknown.</summary>
    public JxRBElementType? TypeResistingLastMove() =>
        LastUsedMove is { } last && JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)last) is { } move
            ? JxGameUtils.FindTypeOppressive(move.Element)
            : null;

    /// <summary>
    /// Null when nothing was recorded for the current turn. The comparison with 0 for FocusPunch is
    /// then false, so an unhurt unit may go on.
    /// </summary>
    protected Injury? FirstInjuryOfTurn => m_injuryList.Find(injury => injury.Round == JxBattleDataMgr.m_staTurnCount);

    private static bool IsProtection(SkillId move) => move is Protect or Detect or KingShield or SpikyShield;

    /// <summary>
    /// Special weather blocks each weather move that asks here, not only the one that would bring
    /// the same weather.
    /// </summary>
    private bool CannotBring(BattleWeatherType weather) => Weather == weather || WeatherMgr.IsSpecialWeather(Weather);
}
