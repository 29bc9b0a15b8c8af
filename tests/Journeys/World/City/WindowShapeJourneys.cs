/*
 * Checks the layout of the main screen, its windows, the dungeon overlay and a talk, using the
 * shape faults or text positions that the harness reports.
 */
namespace Fernreach.Journeys.World.City;

public sealed class WindowShapeJourneys
{
    [Fact]
    public void In_a_window_of_any_shape_nothing_covers_anything_else()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Faults are gathered from all windows and asserted once at the end, so one run names each
        // faulty window.
        var faults = game.ShapeFaults().Select(fault => $"the main screen {fault}").ToList();
        foreach (var button in CityWindows.Buttons)
        {
            faults.AddRange(game.Click(button).Pass(1).ShapeFaults().Select(fault => $"{button} {fault}"));
            game.BackToTheCity();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void What_the_dungeon_lays_over_the_main_screen_keeps_its_place_there()
    {
        using var game = Game.Start(PreparedSave.WellStocked).EnterAlone().Pass(5);
        Assert.Empty(game.ShapeFaults());
    }

    [Fact]
    public void What_somebody_says_stands_between_the_bars_of_a_tall_window()
    {
        const int Height = 768,
            Bar = 96;
        using var game = Game.Start(PreparedSave.FirstRoute)
            .Resize(1024, Height)
            .TalkTo(TalkingSteps.Professor)
            .Pass(1);
        // With a text 40 high, Y may run from 96 to 768 - 96 - 40 = 632, both ends included.
        Assert.All(game.PlacedTexts, text => Assert.InRange(text.Y, Bar, Height - Bar - text.Height));
    }
}
