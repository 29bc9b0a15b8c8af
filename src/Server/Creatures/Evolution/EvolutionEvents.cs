namespace Fernreach.Server.Creatures.Evolution;

public sealed record CreatureEvolved(Card Card, int OldSpeciesId) : GameEvent;

public sealed record MegaFormUnlocked(Card Card) : GameEvent;

/// <summary>A mega form has been fed, whether or not its level rose.</summary>
public sealed record MegaFormFed(Card Card, MegaEvolveInfo Form) : GameEvent;
