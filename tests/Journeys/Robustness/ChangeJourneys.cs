/*
 * Opens ten gallery windows signed in and lets ChangeSweep change what lies beneath them. Each
 * part that a window kept although a newly opened one shows something else becomes a line of
 * window entry and part. The journey passes only if no line is left, so a failure names the stale
 * parts.
 */
using Fernreach.Dev.Gallery;
using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class ChangeJourneys
{
    /// <summary>Windows that draw from many stores. <c>./dev stale</c> goes through the whole gallery.</summary>
    [Fact]
    public void A_window_under_which_everything_changes_shows_what_a_new_one_shows() =>
        Assert.Empty(
            ChangeSweep
                .Run(
                    GalleryEntry.SignedIn([
                        "Items-Bag",
                        "Creatures-Team",
                        "City-MainScreen",
                        "Collections-Mounts",
                        "Catching-UnlitLure",
                        "Creatures-Release",
                        "Equipment-Resolve",
                        "Forging-OneKey",
                        "Shops-Supplies",
                        "Stages-LockedMode",
                    ])
                )
                .SelectMany(window => window.Kept.Select(part => $"{window.Entry}: {part}"))
        );
}
