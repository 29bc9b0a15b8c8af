namespace Fernreach.Client.Modes.League.Adjustment;

/// <summary>The member that the adjustment window shows.</summary>
public sealed class JxPetAdjustmentWindow_PetInfo : LentCreatureSheet;
