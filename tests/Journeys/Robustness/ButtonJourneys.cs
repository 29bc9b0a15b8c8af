using Fernreach.Dev.Gallery;
using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class ButtonJourneys
{
    /// <summary>Windows with many kinds of button. <c>./dev press</c> goes through the whole gallery.</summary>
    [Theory]
    [InlineData("Friends-Nobody", "Profiles-Rival", "Mail-Creature")]
    [InlineData("Shops-Mall", "Welfare-Days", "Collections-Titles")]
    public void Every_button_changes_something_or_says_why_not(params string[] names) =>
        Assert.Empty(ButtonSweep.Run(GalleryEntry.SignedIn(names)).SelectMany(window => window.Idle));
}
