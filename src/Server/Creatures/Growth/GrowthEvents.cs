namespace Fernreach.Server.Creatures.Growth;

public sealed record CreatureAwakened(Card Card) : GameEvent;

public sealed record CreatureQualityRaised(Card Card) : GameEvent;

public sealed record CreatureStarRaised(Card Card) : GameEvent;

/// <summary>A creature has eaten improvement materials, whether or not its level rose.</summary>
public sealed record CreatureImproved(Card Card, int OldLevel) : GameEvent;
