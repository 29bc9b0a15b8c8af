namespace Fernreach.Server.Modes.Pvp;

/// <summary>The searches and matches under way. None outlasts the server.</summary>
internal sealed class LiveMatches
{
    /// <summary>Oldest first.</summary>
    public List<Search> Searches { get; } = [];

    /// <summary>Each person's seat until it is settled. A simulated player can sit in any number of matches.</summary>
    public Dictionary<int, Seat> Seats { get; } = [];

    /// <summary>The seats that have not been logged in to yet, by the digest of their token.</summary>
    public Dictionary<string, Seat> Invitations { get; } = [];

    /// <summary>The players to whom this run of the server has sent the result of a match that they left.</summary>
    public HashSet<int> ResultsSent { get; } = [];

    /// <summary>0 while the fight server is not listening.</summary>
    public int Port { get; set; }
}
