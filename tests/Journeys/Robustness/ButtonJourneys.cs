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

    /// <summary>Moves, potions and priced names. <c>./dev press --held</c> goes through the whole gallery.</summary>
    [Theory]
    [InlineData("Hud-Commands", "Creatures-Potions", "Creatures-PlainRename", "Settings-Name")]
    public void What_is_held_is_only_read_about_and_keys_pay_for_nothing(params string[] names) =>
        Assert.Empty(
            ButtonSweep.Run(GalleryEntry.SignedIn(names), ButtonSweep.Trial.Hold).SelectMany(window => window.Idle)
        );
}
