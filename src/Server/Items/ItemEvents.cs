namespace Fernreach.Server.Items;

/// <summary>
/// The player has been given something. The inventory does not keep experience, creature cards or runes: the features
/// that do take them over from this event.
/// </summary>
public sealed record ItemGained(JxLocalItemInfo Item, int Count) : GameEvent;

/// <summary>The player has paid with, used up or sold something.</summary>
public sealed record ItemSpent(JxLocalItemInfo Item, int Count) : GameEvent;

/// <summary>Items have gone to their own purpose, whichever request it was: drunk, opened or studied.</summary>
public sealed record ItemUsedUp(JxLocalItemInfo Item, int Count) : GameEvent;

/// <summary>
/// The player uses items from the backpack, on a creature if <paramref name="CardId"/> is not 0. The feature that knows
/// their effect applies it and sets <see cref="HasWorked"/>, or refuses. The items are already paid.
/// </summary>
public sealed record ItemUsed(JxLocalItemInfo Item, int Count, long CardId, int SkillId) : GameEvent
{
    public bool HasWorked { get; set; }
}
