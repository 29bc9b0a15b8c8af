namespace Fernreach.Server.Modes.Pvp;

/// <summary>A live match has been settled for this player, in any mode.</summary>
public sealed record MatchSettled(Match Match, Seat Seat) : GameEvent;
