namespace Fernreach.Server.Modes.Pvp;

/// <summary>A player, or a party that stays on one team, waiting for a match. The first of them asked for it.</summary>
internal sealed record Search(Type Mode, int Pool, Entrant[] Party, DateTimeOffset Began)
{
    public DateTimeOffset Began { get; set; } = Began;

    /// <summary>The last tick of the one who asked. Ticks end when a client has fallen silent.</summary>
    public DateTimeOffset LastTick { get; set; } = Began;

    public bool Includes(int playerId) =>
        Array.Exists(Party, member => member.PlayerId == playerId && !member.IsSimulated);
}
