/*
 * Ties each stage of a unit to the status that raises it, the status that lowers it and the
 * delegates that read and write it, so that code can work on a stage without naming its property.
 * Of leads from a status to its stage, whose Get and Set then act on the unit passed in. The
 * instances are shared and hold nothing about a unit. Set stores the number as given, so the
 * caller has to keep it in range.
 */
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Statuses;

/// <summary>One of a unit's stages, with the two kinds of status that move it.</summary>
public sealed record StageStatus(
    BuffType Raise,
    BuffType Lower,
    Func<JxCharacterEntity, int> Get,
    Action<JxCharacterEntity, int> Set
)
{
    /// <summary>
    /// Static fields are initialised in the order they are written, so the single stages must stay
    /// above Stats and Ordinary; a list placed higher would be filled with nulls.
    /// </summary>
    public static readonly StageStatus Attack = new(
        IncreasePhysicalAtkLv,
        DecreasePhysicalAtkLv,
        unit => unit.AttackLevel,
        (unit, stage) => unit.AttackLevel = stage
    );
    public static readonly StageStatus Defence = new(
        IncreasePhysicalDefLv,
        DecreasePhysicalDefLv,
        unit => unit.DefenseLevel,
        (unit, stage) => unit.DefenseLevel = stage
    );
    public static readonly StageStatus SpecialAttack = new(
        IncreaseSpecialAtkLv,
        DecreaseSpecialAtkLv,
        unit => unit.SpecAttackLevel,
        (unit, stage) => unit.SpecAttackLevel = stage
    );
    public static readonly StageStatus SpecialDefence = new(
        IncreaseSpecialDefLv,
        DecreaseSpecialDefLv,
        unit => unit.SpecDefenseLevel,
        (unit, stage) => unit.SpecDefenseLevel = stage
    );
    public static readonly StageStatus Speed = new(
        IncreaseSpeedLv,
        DecreaseSpeedLv,
        unit => unit.SpeedLevel,
        (unit, stage) => unit.SpeedLevel = stage
    );
    public static readonly StageStatus Accuracy = new(
        IncreaseHitRateLv,
        DecreaseHitRateLv,
        unit => unit.AccuracyLevelValue,
        (unit, stage) => unit.AccuracyLevelValue = stage
    );
    public static readonly StageStatus Evasion = new(
        IncreaseDodgeLv,
        DecreaseDodgeLv,
        unit => unit.EvasionLevelValue,
        (unit, stage) => unit.EvasionLevelValue = stage
    );
    public static readonly StageStatus Critical = new(
        IncreaseHitHeartLv,
        DecreaseHitHeartLv,
        unit => unit.VitalLevel,
        (unit, stage) => unit.VitalLevel = stage
    );

    /// <summary>The stages of the five stats.</summary>
    public static readonly IReadOnlyList<StageStatus> Stats = [Attack, Defence, SpecialAttack, SpecialDefence, Speed];

    /// <summary>The stages that run from -6 to 6: all but the critical one.</summary>
    public static readonly IReadOnlyList<StageStatus> Ordinary = [.. Stats, Accuracy, Evasion];

    /// <summary>
    /// Critical is appended because Ordinary leaves it out. IncreaseSpeedLv and DecreaseSpeedLv
    /// both lead to Speed, while a status that moves no stage, such as Burn, gives null.
    /// </summary>
    public static StageStatus? Of(BuffType status) =>
        Ordinary.Append(Critical).FirstOrDefault(stage => stage.Raise == status || stage.Lower == status);
}
