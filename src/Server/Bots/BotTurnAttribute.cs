namespace Fernreach.Server.Bots;

/// <summary>
/// Marks a method of a <see cref="Feature"/> that bots run now and then: one bot, drawn anew each time, in every realm
/// where somebody is online. A turn is a transaction of its own, which a <see cref="Refusal"/> quietly undoes.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BotTurnAttribute : Attribute
{
    /// <summary>The mean wait before a realm's first turn and between its turns. Each is within a half of it.</summary>
    public required int EverySeconds { get; init; }
}
