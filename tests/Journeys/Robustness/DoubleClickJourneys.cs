/*
 * Plays double clicks in windows of the gallery and in a few prepared games, and checks what the
 * second click does. The two broad theories share one course: start the game from the gallery
 * entry's save, open its window, click through all but the last button of the way, then
 * double-click the last one while DoubleClick.Changes collects what has changed. The other tests
 * judge by what is on the screen, or count the changes of one particular button. The first broad
 * theory leaves the gap between the clicks at its default, the second sets it to half a second.
 */
using Fernreach.Dev.Gallery;
using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class DoubleClickJourneys
{
    /// <summary>
    /// What players lose who double-click everything, in windows of the gallery. Each button changes one thing on the server, or only leads to
    /// the next step. <c>./dev press</c> looks for more of the kind.
    /// </summary>
    [Theory]
    [InlineData("Lottery-Tenfold", 1, "Ten more", "Confirm")]
    [InlineData("Friends-Requests", 1, "Decline")]
    [InlineData("Hatching-Applications", 1, "Accept")]
    [InlineData("Creatures-Storage", 1, "TeamPanel/2/Sprite", "Store")]
    [InlineData("Mail-Plain", 1, "GetBtn")]
    [InlineData("Shops-BuyEnergy", 1, "Buy")]
    [InlineData("Shops-Supplies", 1, "Buy")]
    [InlineData("Items-Capacity", 1, "BuyWithGold")]
    [InlineData("Equipment-Resolve", 1, "ResolvePanel/Confirm")]
    [InlineData("Growth-Stars", 1, "Add a star")]
    [InlineData("Creatures-Team", 1, "Follow me")]
    [InlineData("Creatures-Replace", 0, "Back", "Learn")]
    [InlineData("Hud-Commands", 0, "BagToggle", "Orbs")]
    [InlineData("Dispatch-Mission", 0, "Choose team", "Done")]
    [InlineData("Research-Benches", 1, "Unlock", "Pay")]
    public void A_double_click_is_one_click(string window, int changes, params string[] way)
    {
        var entry = GalleryEntry.SignedIn([window])[0];
        using var game = Game.Start(entry.Settings.Save);
        entry.Play(game).Settle();
        // A way with one button skips this loop. For Lottery-Tenfold "Ten more" is clicked once
        // here, which leaves "Confirm" for the double click.
        foreach (string button in way[..^1])
            game.Click(button).Settle();
        // The steps before the last stay outside the measured action, so that what they change is
        // not counted. The extra second and the second settling let a late effect of the second
        // click still be caught.
        string[] done = DoubleClick.Changes(game, () => game.DoubleClick(way[^1]).Settle().Pass(1).Settle());
        // Rows with 0 expect the second click to leave the next step alone too. The changes and
        // the last six log lines go into the message, because a bare count would not tell which
        // button acted twice.
        Assert.True(done.Length == changes, string.Join("; ", [.. done, .. game.LogLines.TakeLast(6)]));
    }

    /// <summary>Nor does a slower second click act on what has taken the first one's place.</summary>
    [Theory]
    [InlineData("Creatures-Storage", 1, "TeamPanel/2/Sprite", "Store")]
    [InlineData("Creatures-Replace", 0, "Back", "Learn")]
    [InlineData("Friends-Requests", 1, "Decline")]
    [InlineData("Hatching-Applications", 1, "Accept")]
    [InlineData("Mail-Plain", 1, "GetBtn")]
    [InlineData("Dispatch-Mission", 0, "Choose team", "Done")]
    [InlineData("Shops-BuyEnergy", 1, "Buy")]
    [InlineData("Research-Benches", 1, "Unlock", "Pay")]
    [InlineData("Creatures-Reroll", 1, "AblityMode/SpecialDef", "ResetBtn")]
    [InlineData("Creatures-SpecialMove", 1, "UpBtn")]
    [InlineData("Growth-Stars", 1, "Add a star")]
    [InlineData("Growth-Quality", 1, "Raise")]
    [InlineData("Equipment-Intensify", 1, "Next/Confirm")]
    [InlineData("Equipment-Compound", 1, "CompoundPanel/Confirm")]
    [InlineData("Equipment-Resolve", 1, "ResolvePanel/Confirm")]
    [InlineData("Forging-Recipe", 1, "Forge")]
    public void A_button_rests_while_its_choice_moves_on(string window, int changes, params string[] way)
    {
        var entry = GalleryEntry.SignedIn([window])[0];
        using var game = Game.Start(entry.Settings.Save);
        entry.Play(game).Settle();
        foreach (string button in way[..^1])
            game.Click(button).Settle();
        // After half a second the next window or choice may already stand under the pointer, so a
        // guard against quick clicks alone would not pass here.
        string[] done = DoubleClick.Changes(game, () =>
            game.DoubleClick(way[^1], secondsBetween: 0.5f).Settle().Pass(1).Settle()
        );
        Assert.True(done.Length == changes, string.Join("; ", [.. done, .. game.LogLines.TakeLast(6)]));
    }

    /// <summary>
    /// These buttons open and close, or switch on and off, so a second click that counted would
    /// bring the part back.
    /// </summary>
    [Theory]
    [InlineData("Settings-Options", "MusicToggle/Checkmark", "MusicToggle")]
    [InlineData("City-MainScreen", "Z_SpriteButton", "FoldBtn")]
    [InlineData("City-MainScreen", "Play Gift", "UnfoldBtn")]
    public void What_a_double_click_puts_away_stays_away(string window, string part, string button)
    {
        var entry = GalleryEntry.SignedIn([window])[0];
        using var game = Game.Start(entry.Settings.Save);
        // The part has to be seen first. Otherwise its absence at the end would prove nothing.
        entry.Play(game).WaitFor(part).DoubleClick(button).Pass(1.5f);
        Assert.False(game.Sees(part));
    }

    /// <summary>
    /// A second click that counted would take the mark off again. The row without a way clicks its
    /// icon directly.
    /// </summary>
    [Theory]
    [InlineData("Growth-Awakening", "slot1", "Feed")]
    [InlineData("Growth-Morsels", "slot001")]
    public void What_a_double_click_marks_stays_marked(string window, string icon, params string[] way)
    {
        var entry = GalleryEntry.SignedIn([window])[0];
        using var game = Game.Start(entry.Settings.Save);
        entry.Play(game);
        foreach (string button in way)
            game.Click(button);
        game.DoubleClick(icon).Pass(1);
        Assert.True(game.Sees($"{icon}/Check"));
    }

    /// <summary>
    /// The pocket "Orbs" appears once the bag is toggled. If the second click fell through to what
    /// the pocket shows, an orb could be thrown and the item list would be gone.
    /// </summary>
    [Fact]
    public void A_slow_double_click_on_the_orbs_pocket_throws_none()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        GalleryEntry.SignedIn(["Hud-Commands"])[0].Play(game).Click("BagToggle");
        game.DoubleClick("Orbs", secondsBetween: 0.5f).Pass(3);
        Assert.True(game.Sees("BagPanel/ItemList"));
    }

    [Fact]
    public void A_slow_double_click_claims_one_gift_for_feats()
    {
        // Enough points for more than one gift, so that a second click has something to claim.
        const int PointsForSeveral = 500;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<TaskLog>().State.Counters.achCount = PointsForSeveral
        );
        game.Run(() => JxTaskController.GetInstance().Open(TaskWindowOpenType.ACHIEVEMENT)).Settle();
        // One change is expected although a further gift is waiting under the same button.
        Assert.Single(
            DoubleClick.Changes(game, () => game.DoubleClick("GetReward", secondsBetween: 0.5f).Settle().Pass(1))
        );
        // An ordinary click still claims the next gift. This shows that the double click was held
        // back and had not merely run out of gifts.
        Assert.Single(DoubleClick.Changes(game, () => game.Click("GetReward").Settle()));
    }

    /// <summary>
    /// The counterpart to the tests above: a counter is clicked fast on purpose, so here both
    /// clicks have to count.
    /// </summary>
    [Fact]
    public void Amounts_take_quick_clicks()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.OpenWorkshop().DoubleClick("Counter/Plus").Pass(1);
        Assert.Equal("Min 3/60 Max", game.TextOf("Counter"));
    }
}
