namespace Fernreach.Server.Handling;

/// <summary>Something that happened to a player. Features declare their own kinds and raise them with <see cref="Player.Raise"/>.</summary>
public abstract record GameEvent;

/// <summary>Raised on the server at each start, once all that fell due while it was off has been settled.</summary>
public sealed record ServerStarted : GameEvent;

/// <summary>Raised on the server when the players are told that it is about to close.</summary>
public sealed record ServerClosing : GameEvent;

/// <summary>The moment for starting gifts.</summary>
public sealed record PlayerCreated : GameEvent;

/// <summary>Raised at most once a second, and with hundreds of players more seldom, while the player is online, and before their login data is put together.</summary>
public sealed record TimePassed : GameEvent;

/// <summary>The first <see cref="TimePassed"/> of a calendar day, the player's first day included.</summary>
/// <param name="LastSeen">The last day before on which the player was online.</param>
public sealed record NewDay(DateOnly LastSeen) : GameEvent;
