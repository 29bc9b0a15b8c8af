namespace Fernreach.Tables.Creatures;

/// <summary>What may hold a creature. If several do, the first is the one that the player is told.</summary>
public enum CreatureDuty
{
    Locked,

    /// <summary>It is in a shared nest, with an egg or still without a partner.</summary>
    Nest,
    Group,
    Mission,

    /// <summary>It is entered for a live match, or fights in one.</summary>
    Match,

    /// <summary>Last, because a chooser may offer to take a creature off its teams if nothing else holds it.</summary>
    Team,

    /// <summary>Nobody else is on the adventure team.</summary>
    LastOfTeam,
}
