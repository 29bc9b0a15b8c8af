namespace Fernreach.Tables.Quests;

/// <summary>What a research quest asks a legendary creature to do.</summary>
public enum LegendDeed
{
    /// <summary>Follow its keeper to certain places, in their order.</summary>
    Travel = 1,

    /// <summary>Beat creatures of certain elements, and be standing at the end of the battle.</summary>
    BeatElement,

    /// <summary>Beat a trainer as the only creature of the team.</summary>
    WinAlone,

    /// <summary>Beat a trainer without losing anybody from the team.</summary>
    WinUnharmed,

    /// <summary>Be at its keeper's heels when a creature is caught.</summary>
    WatchCatch,

    /// <summary>Take its apex form in a battle.</summary>
    TakeApexForm,
}
