namespace Fernreach.Server.Creatures;

/// <summary>A creature has joined the player: caught, given, bought or hatched.</summary>
public sealed record CreatureObtained(Card Card) : GameEvent;

public sealed record CreatureLevelled(Card Card, int OldLevel) : GameEvent;

/// <summary>A creature has left the player.</summary>
public sealed record CreatureRemoved(Card Card) : GameEvent;

/// <summary>
/// Raised before a creature is used up or given away. A feature in which it is busy answers with a
/// <see cref="Refusal"/>.
/// </summary>
public sealed record CreatureClaimed(Card Card) : GameEvent;
