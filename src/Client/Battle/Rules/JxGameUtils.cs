namespace Fernreach.Client.Battle.Rules;

/// <summary>
/// The draws and small formulas of battles. Clients of a real-time battle replay it from one seed, so no rule may add,
/// drop or reorder a draw.
/// </summary>
public static partial class JxGameUtils
{
    public const float m_AccEvFixedValue = 3;
    public const float m_StatsFixedVaule = 2;
    public const int MaxCriticalStage = 3;
    private const float MaxStage = 6;

    private static JxGameRandom m_gameRandom = new(0);

    public static void CreateGameRandom(long seed)
    {
        Log.Info($"The battle's chance comes from the seed {seed}.");
        m_gameRandom = new JxGameRandom(seed);
    }

    /// <summary>The generator's state, by which clients can tell that they are still in step.</summary>
    public static long F_GetRandomSeed() => m_gameRandom.v_seed;

    public static int Random(int bound) => m_gameRandom.Random(bound);

    /// <summary>Both ends are included.</summary>
    public static int RandomRange(int min, int max) => min + Random(max - min + 1);

    /// <summary>A value in steps of 0.01; both ends are included.</summary>
    public static float RandomRange(float min, float max) => RandomRange((int)(min * 100f), (int)(max * 100f)) / 100f;

    /// <summary>Draws once, even when the outcome is certain.</summary>
    public static bool ProbabilityHappend(float probability) => (Random(100) + 1) / 100f <= probability;

    /// <summary>The roll that a status's chance must reach for the status to apply.</summary>
    public static float RollStatus() => RandomRange(0, 100) * 0.01f;

    public static float Accuracy(float Accuracyvalue, float Evasion) =>
        StageFactor(Accuracyvalue - Evasion, m_AccEvFixedValue);

    public static float StatsValueFix(float stats, float level) => stats * StageFactor(level, m_StatsFixedVaule);

    public static bool IsHitVitalpart(int level) =>
        level switch
        {
            <= 0 => Random(16) == 0,
            1 => Random(8) == 0,
            2 => Random(2) == 0,
            _ => true,
        };

    /// <summary>How often a move of two to five strikes hits.</summary>
    public static int GetAttackNumber() =>
        Random(12) switch
        {
            < 4 => 2,
            < 8 => 3,
            < 10 => 4,
            _ => 5,
        };

    public static int GetPowerByLeftHp(int currenthp, int maxhp) =>
        maxhp == 0
            ? 0
            : (currenthp * 64L / maxhp) switch
            {
                <= 1 => 200,
                <= 5 => 150,
                <= 12 => 100,
                <= 21 => 80,
                <= 42 => 40,
                _ => 20,
            };

    public static int GetMagnitudeSkillPower() =>
        Random(100) switch
        {
            < 5 => 10,
            < 15 => 30,
            < 35 => 50,
            < 65 => 70,
            < 85 => 90,
            _ => 150,
        };

    /// <summary>The first type immune to an attacking type, else the last that resists it, else none.</summary>
    public static JxRBElementType FindTypeOppressive(JxRBElementType type)
    {
        var found = JxRBElementType.E_NONE;
        for (var defender = JxRBElementType.E_NORMAL; defender <= JxRBElementType.E_FAIRY; defender++)
        {
            var factor = JxRBElementCntx.GetFactor(type, defender);
            if (factor == 0)
                return defender;
            if (factor < 1)
                found = defender;
        }
        return found;
    }

    /// <summary>Queues a line for the battle's message box.</summary>
    public static void ShowBattleTips(string tips, JxCharacterEntity? entity = null) =>
        Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_DIALOG, tips, entity);

    private static float StageFactor(float stage, float unit)
    {
        stage = Math.Clamp(stage, -MaxStage, MaxStage);
        return stage >= 0 ? (unit + stage) / unit : unit / (unit - stage);
    }
}
