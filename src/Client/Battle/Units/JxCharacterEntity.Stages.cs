/*
 * Keeps the unit's eight battle stages and the ways to reset, copy and raise them. Each setter
 * limits what it is given, so a caller may add to a stage without checking the range first. The
 * stat getters read the attack, defence and speed stages whenever they work out a value, so a
 * change counts from the next reading. Random and Beast Boost changes go through Receive as
 * statuses instead of writing a stage directly.
 */
namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const int MaxVitalLevel = 3;

    public int AccuracyLevelValue
    {
        get => m_accuracyLevelValue;
        set => m_accuracyLevelValue = ClampStage(value);
    }
    public int EvasionLevelValue
    {
        get => m_evasionLevelValue;
        set => m_evasionLevelValue = ClampStage(value);
    }
    public int AttackLevel
    {
        get => m_attackLevelValue;
        set => m_attackLevelValue = ClampStage(value);
    }
    public int DefenseLevel
    {
        get => m_defenseLevelValue;
        set => m_defenseLevelValue = ClampStage(value);
    }
    public int SpecAttackLevel
    {
        get => m_speAttackLevelValue;
        set => m_speAttackLevelValue = ClampStage(value);
    }
    public int SpecDefenseLevel
    {
        get => m_speDefenseLevelValue;
        set => m_speDefenseLevelValue = ClampStage(value);
    }
    public int SpeedLevel
    {
        get => m_speedLevelValue;
        set => m_speedLevelValue = ClampStage(value);
    }

    /// <summary>The critical-hit stage.</summary>
    public int VitalLevel
    {
        get => m_vitalLevelValue;
        // Unlike the other stages this one cannot go negative: -1 is stored as 0, and 5 as 3.
        set => m_vitalLevelValue = Math.Clamp(value, 0, MaxVitalLevel);
    }

    /// <summary>Clears the eight stages.</summary>
    public void ResetAbility()
    {
        AttackLevel = DefenseLevel = SpecAttackLevel = SpecDefenseLevel = SpeedLevel = 0;
        AccuracyLevelValue = EvasionLevelValue = VitalLevel = 0;
    }

    /// <summary>Clears the stages and what was stockpiled.</summary>
    public void ResetAblityLv()
    {
        ResetAbility();
        // ResetAbility on its own leaves these three counts standing.
        m_stockpileCount = m_stockpileDefence = m_stockpileSpecDefense = 0;
    }

    /// <summary>
    /// Copies all eight stages, but the stockpile stays the unit's own.
    /// </summary>
    public void SetAblityByOtherPlayer(JxCharacterEntity otherplayer)
    {
        CopyStatStages(otherplayer);
        AccuracyLevelValue = otherplayer.AccuracyLevelValue;
        EvasionLevelValue = otherplayer.EvasionLevelValue;
        VitalLevel = otherplayer.VitalLevel;
    }

    /// <summary>Moves one of the five stats, drawn at random, by a stage.</summary>
    public void RandomFiveAbilityLv(bool isInc)
    {
        var first = isInc ? BuffType.IncreasePhysicalAtkLv : BuffType.DecreasePhysicalAtkLv;
        // The draw is added to the first type's number, so the five raising types, and likewise
        // the five lowering ones, must stay next to each other in BuffType.
        Receive(first + JxGameUtils.RandomRange(0, 4), this, isInc ? 1 : -1);
    }

    /// <summary>The best stat at the battle's start: 1 attack, 2 defence, 3 and 4 their special kinds, 5 speed.</summary>
    public int FindMaxAbility()
    {
        // Zero stands for no result, and AddAbilityByBeastBoost ignores it.
        if (JxCharacterDataMgr.GetCharacterAbility(m_oldCardInfo, m_localCharacter) is not { } ability)
            return 0;
        int[] stats =
        [
            ability.m_physicalDmg,
            ability.m_physicalDef,
            ability.m_magicalDmg,
            ability.m_magicalDef,
            ability.m_speed,
        ];
        // The first of equal stats wins, so 70, 90, 90, 60, 50 gives 2, for defence.
        return Array.IndexOf(stats, stats.Max()) + 1;
    }

    /// <param name="abilityFlag">A stat as numbered by <see cref="FindMaxAbility"/>.</param>
    public static void AddAbilityByBeastBoost(JxCharacterEntity entity, int abilityFlag)
    {
        // Flag 3 is two places after physical attack, so the types must keep the order in which
        // FindMaxAbility lists the stats.
        if (abilityFlag is >= 1 and <= 5)
            entity.Receive(BuffType.IncreasePhysicalAtkLv + (abilityFlag - 1), entity, 1);
    }

    private static int ClampStage(int stage) => Math.Clamp(stage, m_minLevelValue, m_maxLevelValue);

    /// <summary>
    /// Accuracy, evasion and the critical stage are left to the caller.
    /// </summary>
    private void CopyStatStages(JxCharacterEntity other)
    {
        AttackLevel = other.AttackLevel;
        DefenseLevel = other.DefenseLevel;
        SpecAttackLevel = other.SpecAttackLevel;
        SpecDefenseLevel = other.SpecDefenseLevel;
        SpeedLevel = other.SpeedLevel;
    }
}
