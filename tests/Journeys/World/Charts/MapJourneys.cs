/*
 * Plays through the world map, the area map and the mini map, and checks both the words on the
 * screen and the place where the player ends up. A test starts its own Game from a prepared save,
 * may change the player in the callback to Start, goes to an area and then clicks by object name
 * or shown text. Game.Run and Game.Read work on the client's scene, while Game.Edit changes the
 * player's record, which a Restart then brings to the client. Clicks rely on the window left by
 * the step before, so the waits between them matter.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Charts;

public sealed class MapJourneys
{
    /// <summary>
    /// These are const because InlineData below accepts compile-time values alone.
    /// </summary>
    private const int Lanternwood = 110700002,
        Hearthfell = 110600004;

    [Fact]
    public void The_world_map_takes_the_player_to_an_open_area_and_refuses_a_locked_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
                player.Get<MonthCards>().Extend(MonthCardType.PassImpeded, 1)
            )
            .InArea(Town);
        game.Click("MiniMap/Frame").Click("World");
        // The refusal leaves the map open, and the next Choose relies on that, since it looks up
        // the world panel without opening it.
        Choose(game, "Rimecrest").Click("Travel here").WaitFor("That part of the world is not open to you yet.");
        Choose(game, "Saltmere")
            .Click("Travel here")
            .WaitFor("The way to Saltmere")
            .WaitFor("Travel to Lanternwood now?");
        // After the cancelled offer the map is opened anew from the mini map, so that Choose finds
        // the world panel again.
        game.Click("Cancel").Click("MiniMap/Frame").Click("World");
        // The first click asks and the second confirms. InArea then checks the id of the area, and
        // the last wait its name on the screen.
        Choose(game, "Lanternwood").Click("Travel here").Click("Travel").InArea(Lanternwood).WaitFor("Lanternwood");
    }

    [Fact]
    public void The_area_map_leads_to_a_creatures_grass_where_the_side_panel_lists_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        game.Click("MiniMap/Frame").WaitFor("Gourdle").Click("Go").WaitForGone("WorldMapWindow");
        // The list entry is looked for once the map window has gone, so it cannot be one of the
        // map's own rows.
        game.WaitFor("insItem0");
    }

    [Fact]
    public void Who_sets_out_from_the_area_map_with_a_hurt_team_is_reminded_of_the_nurse_and_goes_at_the_next_click()
    {
        // One creature at 1 hp is enough to count as a hurt team. The formation supplies the id,
        // and the roster holds the creature that is edited.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
                player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1
            )
            .TravelTo(FirstRoute)
            .OnFoot();
        // The first click must leave the window open, as the second one needs the same button.
        game.Click("MiniMap/Frame").WaitFor("Gourdle").Click("Go").WaitFor("Your team is hurt.").Pass(0.5f);
        game.Click("Go").WaitForGone("WorldMapWindow");
    }

    /// <summary>
    /// Pip's row leaves the story where the save has it (task 0), while Mica's needs a player who
    /// has come further.
    /// </summary>
    [Theory]
    [InlineData("Pip", FirstRoute, 0)]
    [InlineData("Mica", 110700005, 130100253)]
    public void So_is_who_sets_out_from_it_for_a_trainer_still_to_be_beaten(string trainer, int area, int task)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                if (task > 0)
                {
                    player.JustReached(20);
                    player.Get<TaskLog>().SkipStoryTo(task);
                }
                player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
            })
            .TravelTo(area)
            .OnFoot();
        // Here the trainer's own name is clicked in place of a Go button, twice for the same
        // reason: the first click brings the reminder, the second sets off.
        game.Click("MiniMap/Frame").Click(trainer).WaitFor("Your team is hurt.").Pass(0.5f);
        game.Click(trainer).WaitForGone("WorldMapWindow");
    }

    [Fact]
    public void Whoever_sets_out_by_day_for_a_creature_of_the_night_is_told_so()
    {
        const int Inkit = 170100034;
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        // Inkit's row comes into view by scrolling down from Gourdle. Settle lets the list come to
        // rest, so that the later click does not miss a moving row.
        game.Click("MiniMap/Frame").WaitFor("Gourdle").Scroll("Gourdle", -1).WaitFor("Inkit").Settle();
        // Go buttons share their name from row to row, so the row is found by its creature's id
        // and renamed to give the click a path of its own. Single also fails the test if the
        // creature is listed twice.
        game.Run(() => Scene.FindAll<JxMapPetItem>().Single(row => row.PetId == Inkit).Object.Name = "InkitRow");
        game.Click("InkitRow/Go").WaitFor("Inkit comes out there only at night.");
    }

    [Fact]
    public void A_town_opens_on_its_buildings_and_offers_the_way_there_also_to_whoever_is_in_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Click("MiniMap/Frame").Click("World").WaitFor("No building here can be entered.").Click("Wild creatures");
        // The way to the entrance is offered although the player is in this very town. On the
        // branch map, by contrast, the same button is grey for whoever is there.
        game.WaitFor("You are here").Click("Transmit").WaitFor("Go to the entrance of Millbrook now?");
        game.Click("Confirm").WaitForGone("WorldMapWindow").OnFoot();
    }

    [Fact]
    public void The_legends_are_marked_on_the_world_map_once_the_elder_has_told_of_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        Assert.Equal(0, Marks());
        // Finishing the current main task must not bring the marks yet; the zero that follows
        // shows that not just any finished task does.
        game.Edit(player => player.Get<TaskLog>().Finish(player.Get<TaskLog>().MainTask!));
        Assert.Equal(0, Marks());
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            // Single expects the log to hold exactly one task of this name by now, after the main
            // task has been finished.
            log.Finish(log.State.Tasks.Single(task => log.RowOf(task).questName == "Walking on the Lights"));
        });
        Assert.Equal(2, Marks());
        // The last call of Marks has left the world map open. Dragging the view brings a mark
        // within reach, with a second on either side for the map to rest.
        game.Pass(1).Drag("WorldPanel/View", new Vector2(-400, -300)).Pass(1);
        game.Click("MapMythicalAnimalsItem").WaitFor("comes out there only at night.").WaitForGone("WorldMapWindow");

        // Counts the marks after a restart, so that the client starts from the edited player and
        // not from what it knew before. It ends with the World tab open, which the steps after the
        // last count build on.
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
        // Entry has to be bought first: the same window shows the time left afterwards, and Enter
        // is clicked after that.
        game.Click("Buy for").Click("Pay nothing").WaitFor("Your entry ends in");
        // While the scene changes there may be no scene manager or area yet. The null-conditional
        // steps then compare null with the name, which is false, and the wait goes on.
        game.Click("Enter")
            .WaitForGone("WorldMapWindow")
            .WaitFor(() => JxSceneMgr.Instance?.AreaInfo?.m_areaName == "Mirage Dunes")
            .OnFoot();
        game.Click("MiniMap/Frame").WaitFor("You are here");
        // The button is grey and yet answers a click, which the next line checks by its message.
        Assert.True(game.Read(() => Scene.Find<JxMapAreaInfoPanel>()!.Object.Find<Sprite>("Transmit")!.Grey));
        game.Click("Travel here").WaitFor("You are already here.");
    }

    [Fact]
    public void Whom_the_story_leads_to_the_dunes_stays_there_over_midnight()
    {
        const int Dunes = 110700006,
            SolTask = 130100223;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                player.Get<Levels>().RaiseTo(18);
                player.Get<TaskLog>().SkipStoryTo(SolTask);
                player.Get<BranchMaps>().GrantPass(Dunes);
                player.Get<Whereabouts>().MoveTo(Dunes);
            })
            .OnFoot();
        // The client's look at its clock falls between midnight and the news of it.
        game.Skip(TimeSpan.FromDays(1) - game.Sandbox.Time.GetUtcNow().TimeOfDay - TimeSpan.FromSeconds(20.75))
            .Pass(30);
        // The skip stops 20.75 seconds before midnight UTC and the 30 seconds after it cross over,
        // so this looks 9.25 seconds into the new day.
        Assert.Equal(Dunes, game.Read(() => JxSceneDataMgr.currentSceneId));
    }

    [Fact]
    public void The_mini_map_keeps_the_walking_player_in_view_and_marks_each_person_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        var (_, start) = PlayerMarker();

        game.Hold(Key.W, 1.5f).Pass(0.5f);

        var (fromMiddle, end) = PlayerMarker();
        // The marker's height on the map must grow by more than 5, which proves that the walk took
        // place before its distance from the middle is judged.
        Assert.True(end > start + 5, $"The marker went from {start} to {end}.");
        Assert.InRange(fromMiddle, 0, 52);
        // A jump to the area's home position moves the player without walking, and the map has to
        // follow that as well.
        game.Run(() => JxMainPlayerController.SharedInstance!.Object.Position = JxSceneMgr.Instance!.HomePos!.Position)
            .Pass(0.5f);
        Assert.InRange(PlayerMarker().FromMiddle, 0, 52);
        // Equal counts rule out both a person without a marker and one with two, as long as the
        // two faults do not cancel out.
        Assert.Equal(
            game.Read(() => JxSceneMgr.Instance!.GetAllNpcSceneInfo().Count),
            game.Read(() =>
                JxMiniMapMgr
                    .Instance!.GetAllInChildren<JxPlayerOnAreaMap>()
                    .Count(marker => marker.Require<Sprite>().SpriteName == "npc")
            )
        );

        (float FromMiddle, float North) PlayerMarker() =>
            game.Read(() =>
            {
                // The distance is measured in the frame's own space, so the frame's place on the
                // screen does not enter into it. North is the marker's position within its parent,
                // which changes as the player walks.
                var marker = JxMiniMapMgr.Instance!.GetInChildren<JxOnMapCenter>()!.Object;
                var frame = JxMiniMapMgr.Instance.Object.Child("Frame");
                return (frame.InverseTransformPoint(marker.Position).XY.Length(), marker.LocalPosition.Y);
            });
    }

    [Fact]
    public void The_flag_on_the_area_map_takes_the_player_back_to_where_the_area_starts()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        var start = game.PlayerPosition();
        game.Hold(Key.W, 2).Pass(0.5f);
        // The player must be well away from the start, or the return below would prove nothing.
        Assert.True((game.PlayerPosition() - start).Length() > 3);

        game.Click("MiniMap/Frame").Click("TransmitPoint_00").Click("Confirm").WaitForGone("WorldMapWindow").Pass(3);
        Assert.True((game.PlayerPosition() - start).Length() < 1);
        // A restart shows that the server too has the player at the start, and not merely the
        // client.
        Assert.True((game.Restart().OnFoot().PlayerPosition() - start).Length() < 1);
    }

    [Fact]
    public void The_mountain_opens_no_earlier_than_the_town_on_the_way_to_it()
    {
        const int Rimecrest = 110700004,
            GalenaTask = 130100260,
            TaskAfterGalena = 130100265;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                // Hearthfell asks for level 16, as the next test shows, so at 25 its level cannot
                // be what keeps it closed.
                player.Get<Levels>().RaiseTo(25);
                player.Get<TaskLog>().SkipStoryTo(GalenaTask);
            })
            .OnFoot();
        // The pair is Hearthfell, then Rimecrest. GetLockPoint returns true for an area that is
        // open, despite its name.
        Assert.Equal((false, false), Open());

        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(TaskAfterGalena)).Restart().OnFoot();
        Assert.Equal((true, true), Open());

        (bool, bool) Open() =>
            game.Read(() => (JxSceneDataMgr.GetLockPoint(Hearthfell), JxSceneDataMgr.GetLockPoint(Rimecrest)));
    }

    /// <summary>
    /// The first task lies before the story reaches Hearthfell. The second is the one at which the
    /// test above finds it open at level 25, so here the level alone is in the way.
    /// </summary>
    [Theory]
    [InlineData(130100060, false, "The way to Hearthfell is not open yet.", "Hearthfell is not open to you yet.")]
    [InlineData(130100265, true, "The way to Hearthfell opens at level 16.", "Hearthfell opens at level 16.")]
    public void A_closed_area_names_its_level_only_if_the_story_has_come_to_it(
        int task,
        bool isNamed,
        string answer,
        string refusal
    )
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<TaskLog>().SkipStoryTo(task));
        // In the level case the first message ends in the very words of the second. Five seconds
        // pass so that the old one cannot be taken for the refusal.
        game.OnFoot().Run(() => JxSceneDataMgr.ShowLockConditionForCheckPoint(Hearthfell)).WaitFor(answer).Pass(5);
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(Hearthfell)).WaitFor(refusal);
        game.Click("Adventure").ClickTile("Story Stages").WaitFor("Rimecrest").Pass(1);
        Assert.Equal(isNamed, game.Sees("Opens at level 19"));
    }

    [Theory]
    [InlineData(Town)]
    [InlineData(Lanternwood)]
    [InlineData(Hearthfell)]
    public void Names_on_the_area_map_keep_clear_of_each_other_and_of_the_edge(int areaId)
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(areaId).OnFoot().Click("MiniMap/Frame").Pass(1);

        Assert.Empty(game.TextProblems);
        // A name is cut off if its visible part is more than 1 smaller than its label in width or
        // height: of a label 80 wide, 79 may show but 78 may not. Names without a rectangle on the
        // screen are passed over. The texts are returned so that a failure tells which names are
        // cut.
        Assert.Empty(
            game.Read(() =>
                Scene
                    .FindAll<JxMapNpcPosItem>()
                    .Where(marker =>
                        ScreenQuery.RectOf(marker.Name.Object) is { } seen
                        && (seen.Width < marker.Name.Width - 1 || seen.Height < marker.Name.Height - 1)
                    )
                    .Select(marker => marker.Name.Text)
                    .ToArray()
            )
        );
    }

    [Fact]
    public void A_person_tapped_on_the_area_map_is_walked_to()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();

        // Markers are told apart by their label, so Pip's is renamed to give the click a name of
        // its own.
        game.Click("MiniMap/Frame")
            .Run(() =>
                Scene
                    .FindAll<JxMapNpcPosItem>()
                    .Single(marker => marker.GetInChildren<Label>()!.Text == "Pip")
                    .Object.Name = "PipMarker"
            );
        game.Click("PipMarker").WaitForGone("WorldMapWindow");

        // The map closes as soon as the walk begins, so arrival is awaited separately, as a
        // distance below 4 from where Pip stands.
        game.WaitFor(() =>
            JxMainPlayerController.SharedInstance!.CheckTargetDistance(
                JxSceneMgr
                    .Instance!.GetAllNpcSceneInfo()
                    .Single(npc => npc.localNpcInfo.m_name == "Pip")
                    .GetBasePosition()
            ) < 4
        );
    }

    [Fact]
    public void A_gate_on_the_area_map_says_where_it_leads_and_is_walked_to()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(Lanternwood).OnFoot().PlaceAt(new(21, 0, 40));
        game.Click("MiniMap/Frame").Click("Lantern Vault").WaitForGone("WorldMapWindow").WaitFor("for two", 60);
    }

    [Fact]
    public void A_tap_on_a_picture_that_takes_walk_orders_sends_the_player_to_that_spot()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Not where the flag of the area's start stands.
        var spot = game.PlayerPosition() + 5 * Vector3.UnitX;
        // The spot was fixed before this walk, which takes the player away from it, so that
        // reaching it later needs a walk order.
        game.Hold(Key.W, 1).Click("MiniMap/Frame").Pass(1);
        var (x, z) = (spot.X, spot.Z);
        // Makes the area picture one that takes walk orders, by its name, a hit box and a centre
        // marker, and then lays the player's marker on the spot to find out where that is on the
        // screen.
        game.Run(() =>
            {
                var marker = Scene.Find<JxMapSelfPosItem>()!.Object;
                var picture = marker.Parent!;
                picture.Name = "AreaBg";
                picture.GetOrAdd<HitBox>();
                marker.Add<JxOnMapCenter>();
                // Map positions are in the texture's size, while the picture may be drawn larger
                // or smaller: at half the texture's width, a point at 200 belongs at 100.
                float zoom = picture.Require<Widget>().Width / JxMiniMapMgr.Instance!.MapTex2D!.Width;
                marker.LocalPosition = MapProjection.ToMap(new(x, 0, z)) * zoom;
            })
            .Pass(1);

        // The marker now shows the spot, so its screen position is where to tap. Four seconds are
        // left for the walk.
        game.ClickAt(game.Read(() => JxUtils.GetScreenPos(Scene.Find<JxMapSelfPosItem>()!.Object).XY)).Pass(4);

        Assert.InRange(Vector3.Distance(spot, game.PlayerPosition()), 0, 0.5f);
    }

    [Fact]
    public void Creatures_nearby_are_ordered_by_band_of_distance_and_then_by_rarity()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        int[] order = game.Read(() =>
        {
            // Sorted by rising m_rare, so the first species is the lowest in rarity and the last
            // the highest.
            var species = JxSceneDataMgr
                .SharedInstance.GetAllAppearPetList()
                .Select(row => WildCreature.Of(row.m_id)!.Species)
                .OrderBy(row => row.m_rare)
                .ToList();
            var (common, rare) = (species[0].m_id, species[^1].m_id);
            // The outer limit of the first distance band. A creature at exactly this distance
            // already belongs to the next one.
            int edge = (int)JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList[0].m_mostNearDistance;
            // Listed in the reverse of the expected order, so an unsorted result fails. With an
            // edge of 10, pet 1 (rare, at 9) and pet 2 (common, at 0) share the first band, where
            // rarity beats nearness. Pet 3 is as rare as pet 1 but at 10, and comes last.
            IncensePet[] pets =
            [
                new()
                {
                    enemyId = 3,
                    petId = rare,
                    distance = edge,
                },
                new()
                {
                    enemyId = 2,
                    petId = common,
                    distance = 0,
                },
                new()
                {
                    enemyId = 1,
                    petId = rare,
                    distance = edge - 1,
                },
            ];
            return WildCreature.NearestFirst(pets).Select(pet => pet.enemyId).ToArray();
        });

        Assert.Equal([1, 2, 3], order);
    }

    /// <summary>
    /// Brings an area's marker into place on the world panel and clicks its name. The World tab
    /// must be open, and First throws if no marker bears the name.
    /// </summary>
    private static Game Choose(Game game, string area) =>
        game.Run(() =>
            {
                var world = JxUIWindowMgr.SharedInstance!.GetInChildren<JxWorldMapWorldPanel>()!;
                world.FixedPosition(
                    world.GetAllInChildren<JxMapAreaItem>().First(marker => marker.AreaInfo!.m_areaName == area).Object
                );
            })
            .Click(area);
}
