/*
 * Compares windows that have lived through midnight with freshly opened ones, by way of
 * CalendarSweep. The gallery entries of a row go through one run together, and the differences of
 * its windows are joined into one list that has to be empty.
 */
using Fernreach.Dev.Gallery;
using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class OvernightJourneys
{
    /// <summary>Windows with something that a day or a week renews. <c>./dev overnight</c> goes through the whole gallery.</summary>
    [Theory]
    [InlineData(
        "Arena-Rivals",
        "League-Member",
        "Royal-Lobby",
        "Pairs-Room",
        "Ladders-Fair",
        "Bosses-Window",
        "Gyms-Hall",
        "Pvp-Hub"
    )]
    [InlineData(
        "Activities-GrandRewards",
        "Activities-LoginDays",
        "Activities-PassGift",
        "Cards-Panel",
        "Lottery-Tenfold",
        "Welfare-Passes",
        "Mail-Empty"
    )]
    public void A_window_left_open_over_midnight_shows_what_a_new_one_shows(params string[] names) =>
        Assert.Empty(CalendarSweep.Run(GalleryEntry.SignedIn(names)).SelectMany(window => window.Differences));

    /// <summary>
    /// Hidden windows get their own test, since they may miss the moment of renewal and have to
    /// catch up when they are shown again.
    /// </summary>
    [Theory]
    [InlineData("Shops-Vip", "Shops-Materials", "Research-MakeStones", "Shops-Bundles", "Stages-Festival")]
    public void A_window_that_was_hidden_at_midnight_shows_what_a_new_one_shows(params string[] names) =>
        Assert.Empty(
            CalendarSweep.Run(GalleryEntry.SignedIn(names), isHidden: true).SelectMany(window => window.Differences)
        );
}
