/*
 * Runs what happens to a unit at the start and end of each turn: held items, its characteristic,
 * healing and the clearing of flags that last one turn. TurnStart and TurnEnd are the entry
 * points, and the private methods are their steps. The order matters, because a step can cost HP
 * and the next ones ask again whether the unit lives, and because flags gathered during the turn
 * are read before TurnEnd clears them.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const float Eighth = 0.125f;
    private const float Sixteenth = 0.0625f;
    private const float GrassyTerrainHeal = 0.06f;

    /// <summary>A copied speed boost waits until the battle's turn counter has reached this.</summary>
    private const int TracedSpeedBoostTurn = 3;
    private const int MaxMoodRedraws = 1000;

    private bool CanHeal => !Has(BuffType.HealBlock);

    public bool IsFirstBattleTurn() => m_battleTurnCount == 2;

    /// <summary>
    /// True when none of the three flags was set this turn. Berserk asks this from TurnEnd, which
    /// clears them only as its last act.
    /// </summary>
    public bool IsTriggerBerserk() => !m_isLeechSeed && !m_isWeather && !m_isConfusion;

    public void TurnStart(int turnCount)
    {
        mCurrTurnAddEqDodgeBuff = false;
        m_battleTurnCount++;
        // Needs m_isFirstAppear as it was, so the flag is cleared only afterwards.
        JxCharacteristicMgr.TurnStartCharacteristicProc(turnCount, m_isFirstAppear, this);
        m_isFirstAppear = false;
        UseItemAtTurnStart();
    }

    public void TurnEnd(int turnCount)
    {
        // Cleared here too, for a unit that came in after TurnStart had run.
        m_isAssuranceEffective = m_isFirstAppear = false;
        m_battleTurnEndCount++;
        if (!IsDead() && !IsAtFullHp && CanHeal && HeldEffect is { Type: EquipmentType.E_EAT_LEFT_OVERS } snack)
        {
            int amount = HpShare(snack.Argument(0));
            TipAlone("BATTLE_DLG_10031", amount);
            AddCurrHp(amount);
        }
        // The life check is repeated from here on, as DrySkin in the sun or SolarPower can take
        // the unit's last HP.
        if (!IsDead())
            UseCharacteristicAtTurnEnd();
        if (!IsDead() && CanHeal && Has(BuffType.AquaRing))
            AddCurrHp(HpShare(Sixteenth));
        m_isUseKingShield = m_isUseSpikyShield = false;
        Battle.EndOneTurnEffects();
        if (!IsDead() && HeldEffect is { Type: EquipmentType.E_SUCK_HP_TURN_BY_TURN } leech)
            DrainFoes(leech.Argument(0));
        m_isParentalBondFirstCanHit = false;
        m_isParentalBondHitCount = m_firstParentalBondDamage = 0;
        DoGrassyTerrainBuff();
        m_playerEntity.m_isChangeCurrTurn = false;
        // Has to stay behind UseCharacteristicAtTurnEnd, where Berserk reads these flags.
        m_isLeechSeed = m_isWeather = m_isConfusion = false;
    }

    public void DoGrassyTerrainBuff()
    {
        // The terrain must reach the unit and the unit must stand on the ground, so a flying one
        // normally gets nothing.
        if (!IsUnder(JxFieldBuffer_GrassyTerrain) || !IsInGround() || IsInDeadState)
            return;
        // With a default HP of 200 this heals 12.
        float amount = GetDefaultHp() * GrassyTerrainHeal;
        AddCurrHp(amount);
        TipAlone("BATTLE_DLG_BUFFER_30", amount);
    }

    private void UseItemAtTurnStart()
    {
        // One effect is held at a time, so at most one case runs; when a guard fails, nothing
        // happens.
        switch (HeldEffect)
        {
            case { Type: EquipmentType.E_ADD_AB_LV_TURN_BY_TURN } effect when Triggers(effect):
                RandomFiveAbilityLv(isInc: true);
                break;
            case { Type: EquipmentType.E_POWER_DICE } effect when Triggers(effect):
                Tip("BATTLE_DLG_EQ_0021_2");
                RandomFiveAbilityLv(isInc: true);
                break;
            case { Type: EquipmentType.E_ADD_ATK_SATK_IN_TURN_START } when !mHaveAddedUnlimitEqBuff:
                // Makes this a one-time gain: later turn starts find the flag set and skip the
                // case.
                mHaveAddedUnlimitEqBuff = true;
                TakeOwnItemStatus(checkInvalidEq: true, type => type == BuffType.EQ_ADD_ATK_SATK_VAL_LIMIT);
                break;
        }
    }

    private void UseCharacteristicAtTurnEnd()
    {
        switch (GetCharacteristicId())
        {
            case Characteristic.SpeedBoost when SpeedLevel < m_maxLevelValue:
                // A unit with its own SpeedBoost gains from the first turn on; one that traced it
                // gets nothing while the counter is at 1 or 2.
                if (!m_isCharacteristicTraced || JxBattleDataMgr.m_staTurnCount >= TracedSpeedBoostTurn)
                    Receive(BuffType.IncreaseSpeedLv, this, 1);
                break;
            case Characteristic.RainDish when IsInRain && CanHeal:
                ChangeHpByShare(Sixteenth, "BATTLE_DLG_086");
                break;
            // Works on a 0.3 chance, whereas Hydration below cures without a roll as long as it
            // rains.
            case Characteristic.ShedSkin when HasMajorStatus && JxGameUtils.ProbabilityHappend(0.3f):
                RemoveAllExcBuffer();
                break;
            case Characteristic.DrySkin when IsInRain && CanHeal:
                ChangeHpByShare(Eighth, "BATTLE_DLG_107");
                break;
            // Separate from the rain case, because losing HP does not depend on CanHeal.
            case Characteristic.DrySkin when IsInSun:
                ChangeHpByShare(-Eighth, "BATTLE_DLG_108");
                break;
            case Characteristic.Hydration when IsInRain && HasMajorStatus:
                TipAlone("BATTLE_DLG_112");
                RemoveAllExcBuffer();
                break;
            case Characteristic.SolarPower when IsInSun:
                ChangeHpByShare(-Eighth, "BATTLE_DLG_113");
                break;
            case Characteristic.IceBody when IsInHail:
                ChangeHpByShare(Sixteenth, "BATTLE_DLG_125");
                break;
            // Sun is tested before the roll, so in sunlight the berries come back for certain,
            // otherwise half the time. Nothing happens unless berries were used.
            case Characteristic.Harvest
                when m_autoUseBerries != null && BerriesHaveUsed && (IsInSun || JxGameUtils.ProbabilityHappend(0.5f)):
                TipAlone("BATTLE_DLG_206");
                ProduceBerries();
                break;
            case Characteristic.Moody:
                SwingMood();
                break;
            // Strictly below half: with a default HP of 200, 99 sets it off and 100 does not.
            case Characteristic.Berserk when IsTriggerBerserk() && GetDefaultHp() * 0.5f > GetCurrHp():
                Receive(BuffType.IncreaseSpecialAtkLv, this, 1);
                TipAlone("BATTLE_DLG_263");
                break;
            case Characteristic.FrozenZone:
                TipAlone("BATTLE_DLG_291");
                Receive(
                    JxGameUtils.ProbabilityHappend(0.5f)
                        ? BuffType.IncreasePhysicalAtkLv
                        : BuffType.IncreaseSpecialAtkLv,
                    this,
                    1
                );
                break;
        }
    }

    /// <summary>
    /// A negative fraction costs HP, which is how the sun cases use it.
    /// </summary>
    private void ChangeHpByShare(float fraction, string tip)
    {
        AddCurrHp(HpShare(fraction));
        TipAlone(tip);
    }

    /// <summary>Raises one of the seven stats sharply and lowers another.</summary>
    private void SwingMood()
    {
        TipAlone("BATTLE_DLG_207");
        int raised = JxGameUtils.RandomRange(0, 6);
        int lowered = JxGameUtils.RandomRange(0, 6);
        // Redraws until the two stats differ. The cap guarantees an end even if the generator
        // keeps giving the same index.
        for (int redraws = 0; lowered == raised && redraws < MaxMoodRedraws; redraws++)
            lowered = JxGameUtils.RandomRange(0, 6);
        // Two stages up and one down, so the swing is a net gain.
        Receive(JxCharacterBuffer.GetIncAbilityLvBuffTypeByIndex(raised), this, 2);
        Receive(JxCharacterBuffer.GetDecAbilityLvBuffTypeByIndex(lowered), this, -1);
    }

    private void DrainFoes(float fraction)
    {
        foreach (var foe in Battle.GetFightingEnemyList(GetBattleIndex(), false))
        {
            // Fixed before the foe is hit, so the holder gains this full amount from each foe,
            // even one with less HP left.
            int amount = foe.HpShare(fraction);
            // DecCurrHp is given the loss as a negative number, while AddCurrHp takes the gain as
            // a positive one.
            foe.DecCurrHp(-amount);
            AddCurrHp(amount);
        }
    }
}
