using System.Collections.Immutable;

namespace Fernreach.Server.Modes.Pvp;

/// <summary>The searches and matches under way. None outlasts the server.</summary>
internal sealed class LiveMatches : LiveState
{
    /// <summary>Oldest first.</summary>
    public ImmutableList<Search> Searches
    {
        get;
        set => field = Changed(value);
    } = [];

    /// <summary>Each person's seat until it is settled. A simulated player can sit in any number of matches.</summary>
    public ImmutableDictionary<int, Seat> Seats
    {
        get;
        set => field = Changed(value);
    } = ImmutableDictionary<int, Seat>.Empty;

    /// <summary>The seats that have not been logged in to yet, by the digest of their token.</summary>
    public ImmutableDictionary<string, Seat> Invitations
    {
        get;
        set => field = Changed(value);
    } = ImmutableDictionary<string, Seat>.Empty;

    /// <summary>The players to whom this run of the server has sent the result of a match.</summary>
    public ImmutableHashSet<int> ResultsSent
    {
        get;
        set => field = Changed(value);
    } = [];

    /// <summary>The server is about to close, and takes the matches under way with it.</summary>
    public bool IsClosing
    {
        get;
        set => field = Changed(value);
    }

    /// <summary>0 while the fight server is not listening.</summary>
    public int Port
    {
        get;
        set => field = Changed(value);
    }
}
