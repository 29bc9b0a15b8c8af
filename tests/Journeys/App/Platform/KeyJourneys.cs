/*
 * Checks what keys and the pointer do while windows, questions, locks or pending replies are in
 * the way. The tests open such a situation by clicks or by calling the client directly, press a
 * key, and look at which window or scene object is left. Pauses before a key let a window finish
 * opening; where a pause is missing, the haste is what is tested.
 */
namespace Fernreach.Journeys.App.Platform;

public sealed class KeyJourneys
{
    private const string Leaving = "Leave Fernreach";

    [Fact]
    public void Escape_backs_out_one_window_at_a_time_and_then_asks_to_leave()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Piles up three layers, the question last, so that Escape has several things it could
        // close.
        game.Click("Bag")
            .Click("Sell")
            .WaitFor("ShowSellItemPanel")
            .Run(() => JxQueryWindow.Ask("CONFIRM", "Sure?", null));
        string[] stack = ["Sure?", "ShowSellItemPanel", "BackpackWindow"];
        foreach (var top in stack)
        {
            // Checks that the layer is still there before its own key press, which would fail if
            // the previous Escape had closed two at once.
            Assert.True(game.Pass(1).Sees(top));
            Assert.False(game.Press(Key.Escape).WaitForGone(top).Sees(Leaving));
        }
        // With nothing left to close, Escape asks about leaving. Enter is pressed while that
        // question is open, and Escape afterwards still has to make it go.
        game.Pass(1).Press(Key.Escape).WaitFor(Leaving).Press(Key.Enter).Press(Key.Escape).WaitForGone(Leaving);
    }

    /// <summary>
    /// The values are the key, the second button's label, isNotice, coverCloses and the outcome.
    /// With no label of its own, the second button is what Escape presses. A label such as "Walk to
    /// shop" makes it a deed, so Escape then closes the question if coverCloses is set and
    /// otherwise leaves it open.
    /// </summary>
    [Theory]
    [InlineData(Key.Escape, null, false, false, "cancelled")]
    [InlineData(Key.Escape, "Walk to shop", false, true, "closed")]
    [InlineData(Key.Escape, "Walk to shop", false, false, "open")]
    [InlineData(Key.Enter, null, false, false, "open")]
    [InlineData(Key.Space, null, true, false, "confirmed")]
    public void A_key_answers_a_question_only_where_that_costs_nothing(
        Key key,
        string? second,
        bool isNotice,
        bool coverCloses,
        string outcome
    )
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // Each callback leaves a named object in the scene, which the test can find later even
        // though the window has gone.
        game.Run(() =>
            JxQueryWindow.ShowQueryWindow(
                null,
                "Sure?",
                "Continue",
                second,
                () => _ = new SceneObject("confirmed"),
                () => _ = new SceneObject("cancelled"),
                isNotice,
                coverCloses
            )
        );
        game.Pass(1).Press(key).Pass(1);
        // No object means that neither callback ran; whether the window is still active then tells
        // "open" from "closed".
        var answer = game.Read(() => (Scene.Find("confirmed") ?? Scene.Find("cancelled"))?.Name);
        Assert.Equal(
            outcome,
            answer ?? (game.Read(() => Scene.Find("QueryWindow_UI_Root(Clone)")?.IsActive == true) ? "open" : "closed")
        );
    }

    [Fact]
    public void No_key_reaches_under_a_lock()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The step after creating the lock lets it take effect before Escape is pressed.
        game.Click("Bag").Pass(1).Run(() => JxLockScreenWindow.Create(10)).Step().Press(Key.Escape).Pass(1);
        Assert.True(game.Sees("BackpackWindow"));
    }

    [Fact]
    public void A_key_pressed_while_the_server_answers_counts_afterwards()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Escape follows the click without a pause, so it falls into the wait for the server; it
        // must take effect later and not be lost.
        game.Click("Creatures").Pass(1).Click("Follow me").Press(Key.Escape).WaitForGone("CharacterWindow");
    }

    [Fact]
    public void A_right_click_shows_an_item_until_the_pointer_leaves_and_does_not_choose_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Takes the fourth tappable place that reacts to being held; ElementAt throws if the bag
        // shows fewer.
        var slot = game.Click("Bag")
            .Pass(1)
            .Read(() => ScreenQuery.Tappables().Where(found => found.Box.TellsWhenHeld).ElementAt(3).Point);
        var before = game.VisibleTexts;
        Assert.Equal((int)PointerShape.Hand, game.Read(() => (int)Pointer.ShapeAt(slot)));

        Assert.True(game.RightClickAt(slot).Pass(2).Sees("ItemCard"));
        game.PointAt(new(5, 5)).WaitForGone("ItemCard");
        // Equal texts before and after show that the right click has neither selected the item nor
        // left anything open.
        Assert.Equal(before, game.VisibleTexts);
    }
}
