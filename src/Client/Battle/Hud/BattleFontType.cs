namespace Fernreach.Client.Battle.Hud;

/// <summary>The fonts of a unit's floating text.</summary>
public enum BattleFontType
{
    F_GREEN_FONT = 1,
    F_RED_FONT = 2,
    F_OTHER_FONT = 3,
}
