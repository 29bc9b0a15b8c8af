namespace Fernreach.Server.Bots;

/// <summary>
/// Raised on each bot once in every run of the server, when its realm is complete, and again after each of its outings.
/// The moment to make sure of whatever a feature wants bots to have. Each listener runs in a transaction of its own.
/// </summary>
public sealed record BotReady : GameEvent;
