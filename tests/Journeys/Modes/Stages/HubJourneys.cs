/*
 * Turns the reel of mode tiles in the adventure hub by each means a player has, and checks which
 * tile ends up in the middle. Middle and HasAllInView measure the scene itself, so a test has to
 * let time pass after a move until the reel has come to rest. One test also opens modes from the
 * reel, and another lets a lesson find its tile.
 */
namespace Fernreach.Journeys.Modes.Stages;

public sealed class HubJourneys
{
    [Theory]
    [InlineData("ToPve")]
    [InlineData("ToPvp")]
    public void Every_tile_can_be_brought_to_the_middle_from_every_other(string page)
    {
        using var game = Game.Start(PreparedSave.WellStocked).Click("Adventure");
        if (page == "ToPvp")
            game.Click(page);
        // The names are read once and keep their order, while the tiles themselves move about.
        var tiles = game.Pass(1).Read(() => Scene.FindAll<JxEnterWinInfo>().Select(tile => tile.Object.Name).ToArray());
        // Each way round, and by every distance.
        foreach (var step in Enumerable.Range(1, tiles.Length - 1))
        foreach (var index in Enumerable.Range(0, tiles.Length))
        {
            // With 7 tiles and a step of 2 the order is 0, 2, 4, 6, 1, 3, 5; a step of 6 goes
            // round backwards one by one.
            var tile = tiles[index * step % tiles.Length];
            game.BringTile(tile).Pass(1.5f);
            Assert.True(Middle(game) == tile, $"{tile}: {Middle(game)} by {step} at {index}");
            Assert.True(page == "ToPvp" || HasAllInView(game), $"{tile} by {step} at {index}");
        }
    }

    [Fact]
    public void The_reel_turns_by_wheel_arrows_keys_and_drags_and_stays_at_the_mode_that_was_opened()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Click("Adventure").Pass(1.5f);
        Assert.Equal("XLJ", Middle(game));
        // The tiles follow one another as XLJ, JBFB, JYFB, SDTH, and each key, click or turn of
        // the wheel moves by one.
        Assert.Equal("JBFB", Middle(game.Press(Key.Right).Pass(1)));
        Assert.Equal("JYFB", Middle(game.Click("Modes/Next").Pass(1)));
        Assert.Equal("SDTH", Middle(game.Scroll("Reel/JYFB", -1).Pass(1)));
        Assert.Equal("JYFB", Middle(game.Press(Key.Left).Pass(1)));
        // A quick drag flings it further.
        Assert.Equal("XLJ", Middle(game.Drag("Reel/JYFB", new Vector2(200, 0)).Pass(1)));

        // The tower's tile is GJZL; on the way back the reel has to stand there and not at its
        // start.
        game.Click("Champion Tower").WaitFor("FloorTitle").Click("BackButton").WaitFor("Star Board");
        Assert.Equal("GJZL", Middle(game.Pass(1)));
        game.Press(Key.Enter).WaitFor("FloorTitle");
    }

    [Fact]
    public void A_lesson_finds_its_tile_wherever_the_reel_has_stood()
    {
        const int StageLesson = 800100060,
            YewTask = 130100130;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(YewTask);
            // With the lesson taken out of the player's tutorials it is due again.
            player.Get<Guidance>().State.Tutorials.Remove(StageLesson);
        });
        // The reel is put at another tile than the lesson's, XLJ, so that the lesson has to turn
        // it.
        game.Run(() => JxUIEnterWinPVE.F_PanelMoveTo(enEnterWinStyle.SDTH));
        for (game.WaitFor("The red flame"); !game.Sees("Open Adventure"); )
            game.Press(Key.Space).Pass(0.5f);
        game.Click("Highlight").WaitFor("Every stage and its stars are in here.");
        Assert.Equal("XLJ", Middle(game));
        game.Click("Highlight").WaitFor("JxPVEPrepareAreaItem");
    }

    /// <summary>
    /// A tile for which no rectangle is found counts as out of view.
    /// </summary>
    private static bool HasAllInView(Game game) =>
        game.Read(() =>
            Scene
                .FindAll<JxEnterWinInfo>()
                .All(tile => ScreenQuery.RectOf(tile.Object) is { } area && area.X >= 0 && area.XMax <= Screen.Width)
        );

    /// <summary>The tile that has its full size, and lies in the middle of the reel.</summary>
    private static string? Middle(Game game) =>
        game.Read(() =>
            Scene
                .FindAll<JxEnterWinInfo>()
                .FirstOrDefault(tile =>
                    tile.Object.LocalScale.X == 1
                    && tile.GetInParents<UIScrollAnimationList>() is { } reel
                    && Math.Abs(reel.Object.LocalPosition.X + tile.Object.LocalPosition.X) < 2
                )
                ?.Object.Name
        );
}
