/*
 * Checks what happens around the login scene: start-up, stored settings, scene loading, music,
 * leaving and timers. Most tests bring a fresh game to that scene, change client state inside Run,
 * let time go by with Pass or WaitFor, and look at the result through Read or on the screen.
 * Listeners and timers report by writing log lines, which the tests then filter and count or
 * compare in order. Waiting for something to appear before waiting for it to go is deliberate,
 * since its absence alone would also hold before it had begun.
 */
namespace Fernreach.Journeys.App;

public sealed class StartUpJourneys
{
    [Fact]
    public void The_first_scene_registers_the_device_and_its_managers_outlive_it()
    {
        using var game = Game.StartFresh().AtLoginScene();

        Assert.Single(game.Server.Dispatcher.Run(call => call.Rows<KnownDevice>().ToList()));
        Assert.True(
            game.Read(() =>
                ResourceMgr.SharedInstance != null
                && JxSoundMgr.SharedInstance != null
                && Scene.Find<TcpLcMgr>() != null
            )
        );
    }

    [Fact]
    public void Stored_settings_are_in_force_after_a_restart()
    {
        using var game = Game.StartFresh().AtLoginScene();
        // The values of a fresh install are checked first, and each differs from the one stored
        // below, so the second comparison cannot pass on defaults.
        Assert.Equal((30, 1f, 1), game.Read(Settings));

        game.Run(() =>
        {
            Preferences.SetInt(JxPerferKeys.FrameRate, 50);
            Preferences.SetFloat(JxPerferKeys.MusicVolume, 0.25f);
            Preferences.SetInt(JxPerferKeys.WeatherSwitch, 0);
        });

        // The test only writes preferences and never applies them, so the new values can come into
        // force only through the restart.
        Assert.Equal((50, 0.25f, 0), game.Restart().Read(Settings));

        static (int, float, int) Settings() =>
            (Engine.Devices.App.TargetFrameRate, JxAppManager.m_musicVolumeSize, JxAppManager.m_sceneWeatherSwitch);
    }

    [Fact]
    public void One_load_runs_at_a_time_and_announces_the_scene_before_the_switch()
    {
        using var game = Game.StartFresh().AtLoginScene();
        game.Run(() =>
        {
            Messenger.AddListener(JxMacro.CST_LOAD_SCENE_FINISH, () => Log.Info("heard load"));
            Messenger.AddListener(JxMacro.CST_SWITCH_SCENE_FINISH, () => Log.Info("heard switch"));
            AsyncLoadingScene.LoadingScene(JxAppManager.LoginSceneName, isLoadTileMap: true, isloginFlash: true);
        });
        Assert.True(game.Sees("5%"));
        // A null result is how a second load is refused while the first is still at 5%.
        Assert.True(game.Read(() => AsyncLoadingScene.LoadingScene("City") == null));

        game.WaitFor("100%").Pass(1f);
        // The load was asked to wait for a tile map, so a second after 100% the switch is still
        // outstanding; setting MapLoadOk below lets it go on.
        Assert.Equal(["load"], Heard());
        game.Run(() => RbMapDataMgr.MapLoadOk = true)
            .WaitFor("Curtain")
            .WaitForGone("LoadingSceneWindow")
            .WaitForGone("Curtain");
        Assert.Equal(["load", "switch"], Heard());

        // The last word of each matching line is taken, so a line ending in "heard load" yields
        // "load", in the order of logging.
        IEnumerable<string> Heard() =>
            game.LogLines.Where(line => line.Contains("heard ")).Select(line => line.Split(' ')[^1]);
    }

    [Fact]
    public void A_fault_in_a_new_scene_does_not_leave_the_loading_screen_up()
    {
        using var game = Game.StartFresh().AtLoginScene();
        game.ExpectFault("bad scene");
        game.Run(() =>
        {
            Messenger.AddListener(JxMacro.CST_LOAD_SCENE_FINISH, () =>
                throw new InvalidOperationException("bad scene")
            );
            JxAppManager.GobackToLoginWindow();
        });
        // The window must be seen first, or its absence before the load began would satisfy the
        // second wait.
        game.WaitFor("LoadingSceneWindow").WaitForGone("LoadingSceneWindow");
    }

    [Fact]
    public void Music_fades_over_to_the_next_track()
    {
        using var game = Game.StartFresh().AtLoginScene();
        game.Run(() => JxSoundMgr.PlayBgMsc(BgMusicType.E_LOGIN)).Pass(1f);

        game.Run(() => JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_BATTLE)).Pass(0.2f);
        Assert.Contains("login_bg_2", game.Read(() => Music().Clip!.Name));
        // At 0.2 seconds the old track is still the clip but is no longer at full volume, which
        // tells a fade from an abrupt change. A second later the new track is back at 1.
        Assert.InRange(game.Read(() => Music().Volume), 0.1f, 0.9f);
        game.Pass(1f);
        Assert.Contains("battle_field_2", game.Read(() => Music().Clip!.Name));
        Assert.Equal(1f, game.Read(() => Music().Volume));

        // The music channel is recognised by its looping; Single throws if there is no such
        // channel or more than one.
        static SoundChannel Music() =>
            JxSoundMgr.SharedInstance!.Object.GetAll<SoundChannel>().Single(channel => channel.Loop);
    }

    [Fact]
    public void The_hum_of_an_evolution_ends_with_the_session()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
            {
                var card = JxTeamsData.SharedInstance.GetPveTeamCardList()[0];
                JxCharacterEvolutionWindow.Create([card.cardId], card, null);
            })
            .Pass(1);
        Assert.True(game.Read(Hums));
        // By then the sounds of the login window itself are over.
        game.Run(JxAppManager.GobackToLoginWindow).WaitFor("Quick start").Pass(3);
        Assert.False(game.Read(Hums));

        // The pattern also requires a clip, so a channel without one counts as silent instead of
        // causing a null reference.
        static bool Hums() =>
            JxSoundMgr
                .SharedInstance!.Object.GetAll<SoundChannel>()
                .Exists(channel =>
                    channel is { IsPlaying: true, Clip.Name: var clip } && clip.Contains("EveloutionProgress")
                );
    }

    [Fact]
    public void The_back_key_asks_before_leaving()
    {
        using var game = Game.StartFresh().AtLoginScene();

        // The first press opens the question and the second dismisses it, which must not count as
        // consent; quitting is requested only after "Leave" is clicked.
        game.Press(Key.Escape).WaitFor("Leave Fernreach").Press(Key.Escape).WaitForGone("Leave Fernreach");
        Assert.False(game.Read(() => Engine.Devices.App.QuitRequested));
        game.Press(Key.Escape).Click("Leave");
        Assert.True(game.Read(() => Engine.Devices.App.QuitRequested));
    }

    [Fact]
    public void A_launch_check_that_gets_no_answer_offers_a_retry_after_five_seconds()
    {
        // The game is built without the usual start helpers, so the test installs the widgets and
        // the configuration itself before it loads the first scene.
        using var game = new Game();
        game.Run(() =>
        {
            WidgetAssets.Install();
            JxPlatformDataMgr.SharedInstance.ParseConfig(
                "domain = http://127.0.0.1:1\nCheckServerSwitchOnLaunch = true"
            );
            Scene.Load(JxAppManager.FirstSceneName);
        });

        // No button after 4 seconds, then one within 2 more, brackets the five-second limit
        // between 4 and 6 seconds.
        game.WaitFor("Reaching the server").Pass(4f);
        Assert.False(game.Sees("RetryButton"));
        game.WaitFor("RetryButton", seconds: 2f);
    }

    [Fact]
    public void Real_time_timers_keep_their_pace_at_any_game_speed()
    {
        using var game = Game.StartFresh().AtLoginScene();
        game.Run(() => TimerMgr.StartTimer(() => Log.Info("tick"), 1f, repeat: true));

        // Three spans of 1.1 seconds make 3.3 real seconds and so 3 ticks. A timer that followed
        // game speed would count 0 + 1.1 + 3.3 = 4.4 seconds and tick 4 times.
        foreach (var speed in new[] { 0f, 1f, 3f })
            game.Run(() => Clock.TimeScale = speed).Pass(1.1f);

        Assert.Equal(3, game.LogLines.Count(line => line.EndsWith("] tick")));
    }
}
