/*
 * Exchanges stages between two units and renews the statuses that mark them. The public methods
 * only choose the stages; SwapStages does the work, reading both sides before it writes either.
 * They share one signature, so ChangeStats can pass them as delegates for PowerSwap, GuardSwap and
 * HeartSwap.
 */
namespace Fernreach.Client.Battle.Actions;

// The moves that exchange stages between two units.
public sealed partial class JxCommonRangeEntity
{
    public static void SwapPowerLevel(JxCharacterEntity source, JxCharacterEntity destination) =>
        SwapStages(source, destination, StageStatus.Attack, StageStatus.SpecialAttack);

    public static void SwapDefendLevel(JxCharacterEntity source, JxCharacterEntity destination) =>
        SwapStages(source, destination, StageStatus.Defence, StageStatus.SpecialDefence);

    public static void SwapSpeedAbilityLevel(JxCharacterEntity source, JxCharacterEntity destination) =>
        SwapStages(source, destination, StageStatus.Speed);

    public static void SwapAccuracyAbilityLevel(JxCharacterEntity source, JxCharacterEntity destination) =>
        SwapStages(source, destination, StageStatus.Accuracy);

    public static void SwapDodgeAbilityLevel(JxCharacterEntity source, JxCharacterEntity destination) =>
        SwapStages(source, destination, StageStatus.Evasion);

    public static void SwapAllAbilityLevel(JxCharacterEntity source, JxCharacterEntity destination)
    {
        // Built from the single swaps, so the marker rule holds for each call: the source drops
        // its old markers for the four attack and defence stages, but not for Speed, Accuracy and
        // Evasion.
        SwapPowerLevel(source, destination);
        SwapDefendLevel(source, destination);
        SwapSpeedAbilityLevel(source, destination);
        SwapAccuracyAbilityLevel(source, destination);
        SwapDodgeAbilityLevel(source, destination);
    }

    /// <summary>
    /// Exchanges stages and renews the statuses that mark them, which announces the change. The source drops its old
    /// markers only when a pair of stages changes hands.
    /// </summary>
    private static void SwapStages(JxCharacterEntity source, JxCharacterEntity destination, params StageStatus[] stages)
    {
        // Saved first because the next line overwrites the destination. With the source at +2 and
        // the destination at -1, the destination ends at +2 and the source at -1.
        var returned = Array.ConvertAll(stages, stage => stage.Get(destination));
        TakeOver(destination, Array.ConvertAll(stages, stage => stage.Get(source)), dropsMarkers: true);
        TakeOver(source, returned, dropsMarkers: stages.Length > 1);

        void TakeOver(JxCharacterEntity unit, int[] values, bool dropsMarkers)
        {
            foreach (var (stage, value) in stages.Zip(values))
            {
                // Reads the old stage, so it must run before the reset to zero.
                if (dropsMarkers && stage.Get(unit) != 0)
                {
                    unit.RemoveBuffer(stage.Raise);
                    unit.RemoveBuffer(stage.Lower);
                }
                // What is announced counts from nothing, like the stage that takes the old one's place.
                stage.Set(unit, 0);
                if (value != 0)
                    unit.AddBufferDynamic(
                        value > 0 ? stage.Raise : stage.Lower,
                        UntilRemoved,
                        unit,
                        1,
                        value,
                        ignoreFullMetalBody: true
                    );
                // Sets the exact value after the status is added, whatever adding it did to the
                // stage.
                stage.Set(unit, value);
            }
        }
    }
}
