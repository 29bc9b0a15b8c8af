/*
 * Uses the map windows behind the minimap to travel, to find a creature's grass, to look for
 * marked legends and to buy entry to a branch map. The path runs from the minimap to the area map
 * and from there to the world map, which must be open before Choose can pick an area. Results are
 * read from the screen, the current area or the markers in the scene.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.City;

public sealed class MapJourneys
{
    private const int Lanternwood = 110700002;

    [Fact]
    public void The_world_map_takes_the_player_to_an_open_area_and_refuses_a_locked_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
                player.Get<MonthCards>().Extend(MonthCardType.PassImpeded, 1)
            )
            .InArea(Town);
        game.Click("MiniMap/Frame").Click("World");
        // The refusal leaves the world map open, and the next Choose relies on that.
        Choose(game, "Rimecrest").Click("Travel here").WaitFor("That part of the world is not open to you yet.");
        Choose(game, "Lanternwood").Click("Travel here").Click("Travel").InArea(Lanternwood).WaitFor("Lanternwood");
    }

    [Fact]
    public void The_area_map_leads_to_a_creatures_grass_where_the_side_panel_lists_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        game.Click("MiniMap/Frame").WaitFor("Gourdle").Click("Go").WaitForGone("WorldMapWindow");
        game.WaitFor("insItem0");
    }

    [Fact]
    public void The_legends_are_marked_on_the_world_map_once_the_elder_has_told_of_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        Assert.Equal(0, Marks());
        // Finishing the main task is not enough by itself: the count must stay at 0 until the
        // quest named below is finished too.
        game.Edit(player => player.Get<TaskLog>().Finish(player.Get<TaskLog>().MainTask!));
        Assert.Equal(0, Marks());
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            log.Finish(log.State.Tasks.Single(task => log.RowOf(task).questName == "Walking on the Lights"));
        });
        Assert.Equal(2, Marks());

        // Restarts before counting, so the marks come from freshly loaded data and not from a map
        // drawn before the edit.
        int Marks() =>
            game.Restart()
                .OnFoot()
                .Click("MiniMap/Frame")
                .Click("World")
                .Read(() => Scene.FindAll<JxMapMythicalAnimalsItem>().Count());
    }

    [Fact]
    public void Entry_to_the_branch_map_is_bought_and_used_from_its_window()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        Choose(game.Click("MiniMap/Frame").Click("World"), "Mirage Dunes")
            .Click("Next")
            .WaitFor("Not open yet")
            .Click("Now");
        game.Click("Buy entry").Click("Pay nothing").WaitFor("Your entry ends in");
        game.Click("Enter")
            .WaitForGone("WorldMapWindow")
            .WaitFor(() => JxSceneMgr.Instance?.AreaInfo?.m_areaName == "Mirage Dunes");
    }

    private static Game Choose(Game game, string area) =>
        game.Run(() =>
            {
                var world = JxUIWindowMgr.SharedInstance!.GetInChildren<JxWorldMapWorldPanel>()!;
                // FixedPosition gets the marker before the click by name. First throws if no
                // marker belongs to the named area.
                world.FixedPosition(
                    world.GetAllInChildren<JxMapAreaItem>().First(marker => marker.AreaInfo!.m_areaName == area).Object
                );
            })
            .Click(area);
}
