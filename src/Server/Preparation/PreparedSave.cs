namespace Fernreach.Server.Preparation;

/// <summary>Points in a player's career from which journeys and the gallery start. Each includes those before it.</summary>
public enum PreparedSave
{
    /// <summary>A character that has just been created.</summary>
    NewPlayer,

    /// <summary>A starter, a few orbs and potions, and no tutorial in the way.</summary>
    FirstRoute,

    /// <summary>A high level, a full team, plenty of everything and every function open.</summary>
    WellStocked,
}
