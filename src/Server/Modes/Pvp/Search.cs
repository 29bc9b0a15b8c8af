namespace Fernreach.Server.Modes.Pvp;

/// <summary>A player, or a party that stays on one team, waiting for a match. The first of them asked for it.</summary>
internal sealed class Search(Type mode, int pool, Entrant[] party, DateTimeOffset now) : LiveState
{
    public Type Mode => mode;
    public int Pool => pool;
    public Entrant[] Party => party;

    public DateTimeOffset Began
    {
        get;
        set => field = Changed(value);
    } = now;

    /// <summary>The last tick of the one who asked. Ticks end when a client has fallen silent.</summary>
    public DateTimeOffset LastTick
    {
        get;
        set => field = Changed(value);
    } = now;

    public bool Includes(int playerId) =>
        Array.Exists(party, member => member.PlayerId == playerId && !member.IsSimulated);
}
