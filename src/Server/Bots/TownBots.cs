namespace Fernreach.Server.Bots;

/// <summary>The ids of the bots that stand in a town, where players see them as they see each other. Kept in memory.</summary>
internal sealed class TownBots : HashSet<int>;
