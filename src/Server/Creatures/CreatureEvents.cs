namespace Fernreach.Server.Creatures;

/// <summary>A creature has joined the player: caught, given, bought or hatched.</summary>
public sealed record CreatureObtained(Card Card) : GameEvent;

/// <summary>Something that all creatures profit from has changed, such as a mount's level.</summary>
public sealed record AllStrengthened : GameEvent;

public sealed record CreatureLevelled(Card Card, int OldLevel) : GameEvent;

/// <summary>A creature has been used up or given away, and is about to leave the player.</summary>
public sealed record CreatureClaimed(Card Card) : GameEvent;

/// <summary>A creature has gone into a shared nest, from which it will come back.</summary>
public sealed record CreatureLent(Card Card) : GameEvent;

/// <summary>A creature has left the player.</summary>
public sealed record CreatureRemoved(Card Card) : GameEvent;
