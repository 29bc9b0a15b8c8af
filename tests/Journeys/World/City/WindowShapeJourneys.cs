namespace Fernreach.Journeys.World.City;

public sealed class WindowShapeJourneys
{
    [Fact]
    public void In_a_window_of_any_shape_nothing_covers_anything_else()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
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
}
