namespace Fernreach.Tables.Creatures;

/// <summary>How an entry of hatching with others stands, for the player who looks at it.</summary>
public enum HatchState
{
    /// <summary>One's own, waiting for a partner.</summary>
    WaitForMatch = -1,

    /// <summary>Another's, open to applications.</summary>
    Application = 1,
    Hatching = 2,
    Applied = 3,
    HatchFinsh = 4,

    // The client's placeholders for a free room and a locked one.
    UnLock = 5,
    Lock = 6,
}
