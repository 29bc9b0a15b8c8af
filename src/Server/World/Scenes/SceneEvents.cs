namespace Fernreach.Server.World.Scenes;

/// <summary>The player has gone to another area, or to another spot of the same one.</summary>
public sealed record AreaEntered(int AreaId) : GameEvent;

/// <summary>The player has told a creature to walk behind them.</summary>
public sealed record FollowerChosen(Card Card) : GameEvent;

/// <summary>The player asks to go to an area that is open to them. A feature that forbids it answers with a <see cref="Refusal"/>.</summary>
public sealed record AreaRequested(JxLocalRBAreaInfo Area) : GameEvent
{
    /// <summary>What the player is told who has to stay for the moment. Unlike a refusal it undoes nothing.</summary>
    public string? Delay { get; set; }
}

/// <summary>The client has built its map.</summary>
public sealed record MapBuilt : GameEvent;

/// <summary>The others who stand in the player's area. A mode removes those whom it keeps out of sight.</summary>
public sealed record NeighboursFound(int AreaId, List<Spot> Spots) : GameEvent;

/// <summary>The scene message has just been pushed: the moment for whatever else belongs to the area.</summary>
public sealed record SceneSent(int AreaId) : GameEvent;

/// <summary>The player is being described to a scene. Features add their mount, badge, follower or skin.</summary>
public sealed record PlayerShown(PlayerSceneInfo Info) : GameEvent;

public sealed record PickUpTaken(int PickUpId) : GameEvent;

public sealed record BarrierOpened(int BarrierId) : GameEvent;

/// <summary>Asks the features that keep them for the facts on which an unlock condition rests.</summary>
public sealed record ConditionTested(JxLocalUnLockCondition Condition) : GameEvent
{
    /// <summary>Stays null when the player has no main task, which opens everything.</summary>
    public int? MainTaskId { get; set; }

    /// <summary>Whether the player has bought the goods that the condition names.</summary>
    public bool IsBought { get; set; }
}

/// <summary>Another hour has struck, or the weather has changed somewhere.</summary>
public sealed record SkiesChanged : GameEvent;
