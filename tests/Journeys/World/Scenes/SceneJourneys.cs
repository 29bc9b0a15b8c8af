/*
 * Drives map loading and what a loaded map holds: portals, weather, grass, barriers, shore walls,
 * tiles, the camera and touch input. A test usually starts from the first-route save, changes
 * client state inside Run, and uses InArea or TravelTo to wait until a map is built and the
 * loading screen is gone before it reads anything. Several tests restart the game to show that a
 * result was stored and not merely held in memory. Log lines written by callbacks serve to count
 * how often something happened.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Scenes;

public sealed class SceneJourneys
{
    [Fact]
    public void A_journey_is_confirmed_loads_the_map_and_outlasts_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() =>
        {
            JxSceneMgr.Instance!.SeekTransmit(FirstRoute);
        });
        game.Click("Don't ask again").Click("Travel").InArea(FirstRoute);
        Assert.True(game.Read(() => JxSceneMgr.FindPortal(JxSceneMgr.Instance!.GetTransmitName(Town)) != null));

        // The way back is requested without any click on the dialog, so it only succeeds if "Don't
        // ask again" was remembered across the restart.
        game.Restart()
            .InArea(FirstRoute)
            .Run(() =>
            {
                JxSceneMgr.Instance!.SeekTransmit(Town);
            })
            .InArea(Town);
    }

    [Fact]
    public void A_scene_that_arrives_during_a_load_is_loaded_after_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
        {
            AsyncLoadingScene.LoadingScene($"{Town}", isLoadTileMap: true);
            // ToLoadMap takes no argument, so both ids have to name the new destination before it
            // is called. The load of the town has been started just above in the same Run, which
            // makes the second request arrive while the first is under way; reaching the route at
            // the end proves it was not dropped.
            JxSceneDataMgr.currentSceneId = JxSceneDataMgr.currentCheckPointId = FirstRoute;
            JxSceneDataMgr.SharedInstance.ToLoadMap();
        });
        game.InArea(FirstRoute);
    }

    [Theory]
    [InlineData("Curtain")]
    [InlineData("LoadingSceneWindow")]
    public void A_session_that_ends_on_the_way_to_another_map_ends_at_the_login_screen(string stage)
    {
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(FirstRoute)).WaitFor(stage);
        // The extra three seconds give the abandoned journey time to finish. Had it still been
        // alive, it would replace the login scene and the name compared next would differ.
        game.Run(JxAppManager.GobackToLoginWindow).WaitFor("Quick start").Pass(3f);
        Assert.Equal(JxAppManager.LoginSceneName, game.Read(() => Scene.Name));
    }

    [Fact]
    public void A_damaged_layout_gives_an_empty_map_and_a_new_build_unpacks_it_again()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The layout is overwritten before this test travels to the route, so the damaged bytes
        // are what the map is built from. The journey must still complete, only with no tiles.
        File.WriteAllBytes(game.DataFolder + TableFiles.Map($"{FirstRoute}").Path, [1, 2, 3, 255, 255]);
        game.TravelTo(FirstRoute);
        Assert.Equal(0, game.Read(() => JxSceneMgr.Instance!.m_MtdList.Count));

        // Another build name in the stored preference makes the next start unpack the packaged
        // data again, which replaces the damaged file. The step in between lets a frame run before
        // the restart.
        game.Run(() => Preferences.SetString(PhonePlatform.PackagePreference, "an older build"))
            .Step()
            .Restart()
            .InArea(FirstRoute);
        Assert.NotEqual(0, game.Read(() => JxSceneMgr.Instance!.m_MtdList.Count));
    }

    [Fact]
    public void A_closed_branch_map_sends_the_player_home_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).TravelTo(FirstRoute);
        game.Run(() =>
        {
            // The listener is added after the arrival on the route, so that switch is not counted.
            // Only the journey home may log the line.
            Messenger.AddListener(JxMacro.CST_SWITCH_SCENE, () => Log.Info("switched"));
            JxBranchMapDataMgr.Instance.SetData([
                new()
                {
                    map = FirstRoute,
                    opening = true,
                    remainingTime = 4,
                },
            ]);
        });
        // With four seconds remaining the player must still be on the route after 2.5. The three
        // seconds spent in town later leave room for a wrongly repeated switch, which would add a
        // second log line.
        Assert.Equal(FirstRoute, game.Pass(2.5f).Read(() => JxSceneDataMgr.currentSceneId));
        game.InArea(Town).Pass(3);
        Assert.Single(game.LogLines, line => line.EndsWith("] switched"));
    }

    [Fact]
    public void Night_and_rain_arrive_with_the_poll_and_each_area_has_its_own_weather()
    {
        using var game = Game.Start(PreparedSave.FirstRoute)
            .Run(() =>
            {
                JxAppManager.m_sceneDayNightSwitch = 1;
            });
        game.Edit(player =>
        {
            player.Get<Skies>().SetHour(22);
            player.Get<Skies>().SetWeather(Town, Skies.Rain);
        });
        // The edit is made on the server's side, so the client shows it only after its next poll;
        // waiting on both conditions avoids reading too early.
        game.WaitFor(() =>
            UIWeatherMgr.GetCurrentHour() == 22 && UIWeatherMgr.GetInstance()!.F_GetWeatherRoot().ChildCount == 1
        );

        game.TravelTo(FirstRoute);
        // Rain was set for the town alone, so the route has no weather object, while the dim red
        // part of the main light shows that the night applies here too.
        Assert.Equal(0, game.Read(() => UIWeatherMgr.GetInstance()!.F_GetWeatherRoot().ChildCount));
        Assert.True(game.Read(() => Scene.Find("Main Light")!.Require<Light>().Color.R < 0.5f));
    }

    [Fact]
    public void Tufts_go_back_to_the_pool_of_their_own_kind()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).TravelTo(FirstRoute);
        Assert.True(
            game.Read(() =>
            {
                var (scene, group) = (JxSceneMgr.Instance!, RbMapDataMgr.LocalMapInfo!.m_mapAreaGrassList[0]);
                scene.EnterCheckPoint(group.m_areaId, false);
                // The tile's name decides which pool its tuft belongs to. The group is left first,
                // so that entering it again builds the tufts under the new name; leaving it once
                // more must then return as many to Grass3 as the group has grass tiles.
                scene.GetCheckPointGrassInfo(group.m_areaId)!.ForEach(tile => tile.m_name = "rbg_obj_xuedilvcao_001");
                scene.EnterCheckPoint(group.m_areaId, true);
                scene.EnterCheckPoint(group.m_areaId, false);
                return JxObjectPoolMgr.GetInstance().GetObjects(JxObjectPoolMgr.ObjectPoolType.Grass3, 10000).Count
                    == group.m_grassList.Count;
            })
        );
    }

    [Fact]
    public void An_opened_barrier_goes_and_frees_the_item_behind_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).TravelTo(FirstRoute);
        Assert.True(game.Read(() => Scene.Find("PickUpItem/LockPickItem") != null));
        game.Run(() => Messenger.Broadcast(JxMacro.ON_CLICK_TARGET, Scene.Find<UIInteractiveBarrier>()!.Object));
        game.WaitFor(() => Scene.Find("PickUpItem/UnLockPickItem") != null);
        // Looking again after a restart shows that the opened barrier was stored: the item is not
        // put back behind it.
        Assert.True(game.Restart().Read(() => Scene.Find("PickUpItem/LockPickItem") == null));
    }

    [Fact]
    public void The_shore_stops_a_walker_within_reach_of_the_water_and_a_surfer_within_reach_of_the_bank()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        Assert.True(
            game.Read(() =>
            {
                var walker = new SceneObject("Walker").Add<CharacterMover>();
                walker.Radius = 0.4f;
                // Returns true when the walker was held and the wanted surface lies just ahead. Of
                // the 3 units asked for, less than 1 may be covered; a walker stopped after 0.6
                // then has a ray cast down from 1.9 units beyond the start, one unit up, against
                // the given layer alone.
                bool Crosses(Vector3 from, Vector3 way, int layer)
                {
                    walker.Object.Position = from;
                    walker.Move(way * 3);
                    var ahead = walker.Object.Position + way * 1.3f + Vector3.Up;
                    return Vector3.Distance(from, walker.Object.Position) < 1
                        && Physics.Raycast(new Ray(ahead, Vector3.Down), out _, 5, 1 << layer);
                }

                var shore = RbMapDataMgr.LocalMapInfo!.m_AirWallList.Find(wall => wall.m_name == RbLocalMap.ShoreWall)!;
                var (middle, east) = (Placement.Of(shore).Position, Vector3.Right);
                // The same wall is tried from both sides: westward from the east side towards
                // water, then eastward from the west side towards ground.
                return Crosses(middle + east, -east, JxTagLayer.Layer_Water)
                    && Crosses(middle - east, east, JxTagLayer.Layer_Ground);
            })
        );
    }

    [Fact]
    public void The_direct_builder_places_every_tile_at_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute)
            .Run(() =>
            {
                RbMapDataMgr.LoadRbMapDataFromPb($"{FirstRoute}");
            })
            .Step(3);
        // Three steps are enough for the direct builder, so the number of tile objects must
        // already equal the map's data rows.
        Assert.True(game.Read(() => RbMapDataMgr.TileObjects.Count == RbMapDataMgr.LocalMapInfo!.m_mapDataList.Count));
    }

    [Fact]
    public void The_screen_flash_and_the_recovering_camera_release_the_input_when_they_call_back()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
        {
            var view = CameraMgr.SharedInstance;
            view.ChangeViewZoff(-600, clamp: true);
            view.Recover(() => Log.Info("recovered"), zoom: true);
        });
        // The camera's late update is called by hand once a frame, 45 times, which has to be
        // enough for the recovery to end and call back exactly once.
        for (int frame = 0; frame < 45; frame++)
            game.Run(() => CameraMgr.SharedInstance.LateUpdate_RY()).Step();
        Assert.Single(game.LogLines, line => line.Contains("recovered"));
        Assert.False(game.Read(() => JxLockScreenWindow.isLocked));

        game.Run(() =>
        {
            JxTriggerRbScreenFlash.Create(() => Log.Info("flashed"));
        });
        // The lock is sampled on both sides of the flash's end: still held after 2 seconds,
        // released by 2.5. Checking only the later moment would also pass if the input had never
        // been locked.
        Assert.True(game.Pass(2).Read(() => JxLockScreenWindow.isLocked));
        Assert.False(game.Pass(0.5f).Read(() => JxLockScreenWindow.isLocked));
        Assert.Single(game.LogLines, line => line.Contains("flashed"));
    }

    [Fact]
    public void The_touch_area_zooms_with_the_wheel_except_during_a_talk()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
        {
            Scene.Find<JxPlayerTouchScreen>()!.Object.Child("Taps/Ground").Add<RotateCameraBtn>();
            Messenger.Broadcast(JxMacro.DIALOG_START_OR_END, true);
        });
        Assert.Equal(0, ZoomAfterScrolling());
        // The talk has to be ended explicitly, since the flag stays as last broadcast. The first
        // scroll left the distance at 0, so the range below measures a single notch of the wheel.
        game.Run(() => Messenger.Broadcast(JxMacro.DIALOG_START_OR_END, false));
        Assert.InRange(ZoomAfterScrolling(), -13, -6);

        float ZoomAfterScrolling() => game.Scroll("Taps/Ground", 1).Read(() => CameraMgr.SharedInstance.CameraZDis);
    }
}
