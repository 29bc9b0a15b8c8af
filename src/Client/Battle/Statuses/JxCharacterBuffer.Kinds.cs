using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Statuses;

public partial class JxCharacterBuffer
{
    /// <summary>The order in which a drawn index names the stages.</summary>
    private static readonly StageStatus[] DrawnStages =
    [
        StageStatus.Attack,
        StageStatus.Defence,
        StageStatus.SpecialAttack,
        StageStatus.SpecialDefence,
        StageStatus.Accuracy,
        StageStatus.Speed,
        StageStatus.Evasion,
    ];

    /// <summary>The major statuses, of which a unit holds one at most and keeps it after the battle.</summary>
    public static bool IsExceptionBuffer(BuffType type) => type is >= Burn and <= Sleep;

    [Unused]
    public static bool IsExceptionBufferNotSleep(BuffType type) => IsExceptionBuffer(type) && type != Sleep;

    public static bool IsSuperExceptionBuffer(BuffType type) => IsExceptionBuffer(type) || type == Confused;

    public static bool IsFateBuff(BuffType type) =>
        type is >= FATE_FIGHT_ADD_HP_ROUND and <= FATE_FIGHT_AVOID_FAIRY_ATTACK;

    public static bool IsReduceAbilityBuffer(BuffType type) =>
        type is >= DecreasePhysicalAtkLv and <= DecreaseHitRateLv and not DecreaseHitHeartLv;

    [Unused]
    public static bool IsDescreaseAbilityLvBuffer(BuffType type) => IsReduceAbilityBuffer(type);

    public static bool IsIncreaseAbilityLvBuffer(BuffType type) =>
        type is >= IncreasePhysicalAtkLv and <= IncreaseHitRateLv and not IncreaseHitHeartLv;

    public static bool IsAbilityLvBuffer(BuffType type) =>
        IsReduceAbilityBuffer(type) || IsIncreaseAbilityLvBuffer(type);

    /// <summary>The percentage effects that raise a value.</summary>
    public static bool IsCommonBuff(BuffType type) =>
        type
            is (>= E_INCREASE_PHYSICAL_ATTACK and <= E_INCREASE_HIT_RATE and not E_INCREASE_HIT_HEART_RATE)
                or (>= E_INCREASE_CRITICAL_CHANCE and <= E_INCREASE_HP);

    /// <summary>The percentage effects that lower a value.</summary>
    public static bool IsCommonDebuff(BuffType type) =>
        type
            is (>= E_REDUCE_PHYSICAL_ATTACK and <= E_REDUCE_HIT_RATE and not E_REDUCE_HIT_HEART_RATE)
                or (>= E_REDUCE_CRITICAL_CHANCE and <= E_REDUCE_HP);

    public static bool IsDebuff(BuffType type) =>
        IsCommonDebuff(type)
        || type is E_FIRE_BURN or E_IN_FROZEN or E_IN_NUMB or E_IN_SLEEP or E_IN_CHAOS or E_IN_SILENCE or E_IN_STUN;

    /// <summary>What a successor can take over as it is. Relay hands on more, some of it by rules of its own.</summary>
    [Unused]
    public static bool CanPassToNextPlayerByBatonPass(BuffType type) =>
        type
            is Confused
                or Curse
                or GastroAcid
                or HealBlock
                or MindReader
                or LeechSeed
                or PerishSong
                or Embargo
                or FocusEnergy
                or Ingrain
                or AquaRing
                or MagnetRise
                or PowerTrick;

    public static bool IsNeedToShow(BuffType type) => StatusKinds.Of(type).HasBadge;

    /// <summary>The kinds that lie on a side or on the whole field, whoever receives them.</summary>
    public static bool IsFieldEffect(BuffType type) =>
        type is QuickGuard or CraftyShield or Mist or (>= Reflect and <= StealthRock) or MatBlock or StickyWeb;

    /// <summary>The status that carries one ability of a passive move.</summary>
    [Unused]
    public static BuffType GetPassiveBuffType(int abilityType) =>
        abilityType switch
        {
            1 => E_INCREASE_PHYSICAL_ATTACK,
            2 => E_INCREASE_MAGICAL_ATTACK,
            3 or 4 => E_INCREASE_PHYSICAL_DEFEND,
            5 => E_INCREASE_HIT_RATE,
            6 => E_INCREASE_DODGE_CHANCE,
            7 => E_INCREASE_SPEED,
            8 => E_INCREASE_CRITICAL_CHANCE,
            9 => E_INCREASE_CRITICAL_DAMAGE,
            10 => E_INCREASE_HP,
            _ => E_MAX,
        };

    public static BuffType GetIncAbilityLvBuffTypeByIndex(int index) => DrawnStage(index)?.Raise ?? E_MAX;

    public static BuffType GetDecAbilityLvBuffTypeByIndex(int index) => DrawnStage(index)?.Lower ?? E_MAX;

    public static string GetBuffName(BuffType buffType) => JxLocalization.Get($"BUFF_TYPE_{(int)buffType}");

    private static StageStatus? DrawnStage(int index)
    {
        var stage = DrawnStages.ElementAtOrDefault(index);
        if (stage == null)
            JxStringUtils.LogError($"There is no stage {index} to be drawn.");
        return stage;
    }
}
