/*
 * Checks the settings and the account's affairs: what is kept on the machine, what reaches the
 * server, and how one moves between versions, realms and logins. The tests work through the
 * dialogs and then read the client's values, often after a restart, since that is where an unsaved
 * choice shows. Where a closed realm or a moved character is needed, they change the options or
 * the database of the running server directly.
 */
namespace Fernreach.Journeys.App.Settings;

public sealed class SettingsJourneys
{
    [Fact]
    public void Settings_survive_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OpenSystemPopup().Click("Options").Click("MusicToggle").Click("SoundToggle").Click("Toggle3");
        // Sets the slider's value directly instead of dragging it; at 0 no other players are to be
        // shown.
        game.Run(() => Scene.Find("SameScreen/Slider")!.Require<Slider>().Value = 0)
            .Click("BtnScene")
            .Click("WeatherToggle");
        game.Click("SystemSettingPopupWindow/CloseButton").Pass(1).Restart();

        // The numbers do not share one meaning of off: after one click each, the sound switch
        // reads 1 and the weather switch 0.
        Assert.Equal(
            (0f, 1, 50, 0, 0),
            game.Read(() =>
                (
                    JxAppManager.m_musicVolumeSize,
                    JxAppManager.m_soundSwitch,
                    JxAppManager.m_frameRankNum,
                    JxSceneDataMgr.playerDisplayCount,
                    JxAppManager.m_sceneWeatherSwitch
                )
            )
        );

        // The choice of soundtrack is in another dialog than the options above, so it gets a
        // restart of its own.
        game.Run(JxSystemSettingWindow.CreateSettingPanel)
            .Click("Classic")
            .Click("SystemSetting_Root/CloseButton")
            .WaitForGone("Soundtrack");
        Assert.False(game.Restart().Read(JxSystemSettingWindow.IsNewMusic));
    }

    [Fact]
    public void The_number_of_players_shown_holds_for_the_next_account_on_this_machine()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The second account must exist before the login below. It is prepared on the server and
        // has never set anything itself.
        game.Server.Prepare(PreparedSave.FirstRoute, "Odo", Game.Password);
        using var passerBy = game.Join(PreparedSave.FirstRoute, "Wren").OnFoot();
        // Another player has to be visible first, or seeing none at the end would prove nothing.
        game.WaitFor(() => Scene.Find<JxOtherPlayerController>() != null);

        game.OpenSystemPopup().Click("Options");
        game.Run(() => Scene.Find("SameScreen/Slider")!.Require<Slider>().Value = 0);
        game.Click("SystemSettingPopupWindow/CloseButton").Pass(1).Run(AccountActions.LogOut);

        // Waits three seconds after the entry, so that other players would have had time to
        // appear.
        game.LogIn("Odo", Game.Password).Click("StartBtn").WaitForEntry().OnFoot().Pass(3);
        Assert.False(game.Read(() => Scene.Find<JxOtherPlayerController>() != null));
    }

    [Fact]
    public void The_switches_silence_the_game_at_once_and_both_dialogs_agree()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(JxSystemSettingWindow.CreateSettingPanel).Click("MusicBtn").Click("SoundBtn");
        Assert.Equal(0, game.Read(AudibleChannels));
        // The restart shows that the silence is saved and not merely applied to the channels now
        // playing.
        Assert.Equal(0, game.Restart().Read(AudibleChannels));

        // These toggles flip what they find. They bring the sound back only if this dialog has
        // taken over the silence set in the other one.
        game.OpenSystemPopup().Click("Options").Click("MusicToggle").Click("SoundToggle");
        Assert.Equal(3, game.Read(AudibleChannels));

        // Counts the channels that are not muted, whether or not something is playing on them.
        static int AudibleChannels() =>
            JxSoundMgr.SharedInstance!.Object.GetAll<SoundChannel>().Count(channel => !channel.Mute);
    }

    [Fact]
    public void Name_portrait_gift_codes_and_reports_reach_the_server()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var crystals = game.Crystals();

        // Typed in small letters here and in capitals on the next line: the first must be accepted
        // and the second refused as used, so case makes no difference.
        game.OpenSystemPopup().Click("Gift code").Fill("Code", "welcome").Click("Redeem").WaitForGone("welcome");
        game.Fill("Code", "WELCOME").Click("Redeem").WaitFor("already used").Click("ui_RedeemCodeDig/CloseButton");
        // The expected price goes with each name: the first change is free and the second costs
        // 100. Waiting for the new name on the screen keeps the second change from starting before
        // the first is done.
        foreach (var (name, price) in new[] { ("Wren", "This change is free."), ("Robin", "100") })
            game.Click("BtnNickName")
                .WaitFor(price)
                .Fill("Content", name)
                .Click("ConfirmBtn")
                .WaitUntil(() => game.TextOf("Top/Name/Value") == name, "the new name");
        // The seventh place in the grid, counted from 0, is the portrait "7" that is checked
        // below.
        game.Click("Change portrait").Click("Grid/6").Click("ConfirmBtn").WaitFor("portrait has been changed");
        // Closes the report without sending it; the text must still be there when it is opened
        // again.
        game.Click("Report a bug").Fill("Report", "The ferns are too tall.").Click("ui_BugReportDig/CloseButton");
        game.Click("Report a bug").WaitFor("The ferns are too tall.").Click("Send").WaitFor("has been sent");

        // The gift paid for the second name; the first was free.
        Assert.Equal(
            (crystals, "7"),
            game.Read(() => (JxPlayer.sharedInstance.GetCrystal(), JxPlayer.sharedInstance.GetPortrait()))
        );
        // Read after a restart, so name and portrait must come back from what the server has
        // saved.
        Assert.Equal(
            ("Robin", "7"),
            game.Restart()
                .OnFoot()
                .Read(() => (JxPlayer.sharedInstance.GetName(), JxPlayer.sharedInstance.GetPortrait()))
        );
    }

    [Fact]
    public void A_gift_code_presents_its_creature_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // After the creature is kept, three seconds pass in which a second presentation would
        // show.
        game.OpenSystemPopup().Click("Gift code").Fill("Code", "tuftle").Click("Redeem").Click("Keep").Pass(3);
        Assert.False(game.Sees("Keep"));
        Assert.True(game.CanClick("Redeem"));
    }

    [Fact]
    public void Switching_the_version_in_the_game_leads_to_its_own_character_and_back()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OnFoot().OpenSystemPopup().Click("Edition").Click("deluxeBtn").SkipOpening();
        // Restarted before a character was made in the other version, so the login has to offer
        // the realm with the existing character.
        game.Restart(signIn: false).LogIn(game.Name, Game.Password).WaitFor("Fernreach Vale");
        game.Click("StartBtn").WaitForEntry().OnFoot().OpenSystemPopup().Click("Edition").Click("deluxeBtn");
        game.SkipOpening().Fill("NameInput", "Dusk").Click("Set out").WaitForEntry().WaitFor("Welcome to Millbrook");
        Assert.Equal("Dusk", game.Read(() => JxPlayer.sharedInstance.GetName()));

        // Now that a character exists in the other version and was played last, the same login
        // must offer that one's realm.
        game.Run(AccountActions.LogOut).LogIn(game.Name, Game.Password).WaitFor("Duskwater");
        game.Click("SwitchVerBtn").Click("freeBtn").Click("StartBtn").WaitForEntry().OnFoot();
        Assert.Equal(game.Name, game.Read(() => JxPlayer.sharedInstance.GetName()));
    }

    [Fact]
    public void Another_version_opens_on_the_server_where_one_has_a_character()
    {
        using var game = new Game().Prepare(PreparedSave.FirstRoute).Boot();
        // Moves the character to the second realm after the boot and before the login, so the
        // first realm in the list is the wrong one for this account.
        game.Server.Dispatcher.Run(call => call.Database.Execute("UPDATE players SET realm = 2 WHERE realm = 1"));
        game.LogIn(game.Name, Game.Password).Click("SwitchVerBtn").Click("deluxeBtn").WaitFor("Duskwater");

        // Back in the free version, the realm with the character must be chosen without the player
        // picking it.
        game.Click("SwitchVerBtn").Click("freeBtn").WaitFor("Amber Coast").Click("StartBtn").WaitForEntry().OnFoot();
        Assert.Equal(game.Name, game.Read(() => JxPlayer.sharedInstance.GetName()));
    }

    [Fact]
    public void A_switch_to_a_version_whose_server_is_closed_leaves_every_way_on_open()
    {
        using var game = new Game().Prepare(PreparedSave.FirstRoute).Boot();
        // Setting a maintenance text closes the realm; this happens before the switch, so the
        // switch meets the refusal.
        game.Server.Options.Realms.Find(realm => realm.IsSecondVersion)!.Maintenance = "Back at noon.";
        game.SignIn().OnFoot().OpenSystemPopup().Click("Edition").Click("deluxeBtn");

        // Opens the list of servers and closes it without a choice, one of the ways on that must
        // not end in a dead end.
        game.WaitFor("Back at noon.").Click("Got it").Click("BtnChange").Click("ServerSelectPanel/CloseButton");
        Assert.Equal("free_ver_btn", game.Read(() => Scene.Find("SwitchVerBtn")!.Require<Button>().NormalSprite));
        game.Click("SwitchVerBtn").Click("freeBtn").Click("StartBtn").WaitForEntry().OnFoot();
    }

    [Fact]
    public void Blocked_players_are_let_go_in_the_settings()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Prepare returns the id of the new player, which the request to block needs along with
        // the name.
        var odo = game.Server.Prepare(PreparedSave.NewPlayer, "Odo", Game.Password);
        game.Run(() => FriendRequests.SetBlocked(odo, "Odo", true))
            .WaitFor("Odo is blocked")
            .Run(JxSystemSettingWindow.Create);

        // The name must be in the list first; afterwards both the message for an empty list and
        // the missing name confirm that the block is gone.
        game.Click("BlackListBtn")
            .WaitFor("Odo")
            .Click("Unblock")
            .WaitFor("You have blocked nobody.")
            .WaitForGone("Odo");
    }

    [Fact]
    public void Nobody_logs_out_of_a_battle_and_one_that_is_left_waits()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.FightWild(Sparring.Bracklope, 1).Click("Buttons/Settings").Click("AccountTab").Pass(1);
        // During a battle neither the way out of the account nor the gift codes may be offered.
        Assert.False(game.Sees("Log out") || game.Sees("Gift code"));

        // The restart leaves the battle unfinished. "Flee" on the screen shows that the game is
        // really back in it before fighting on.
        game.Restart().WaitFor("Go back to it?").Click("Confirm").WaitFor("Flee").FightItOut();
    }

    [Fact]
    public void A_refused_change_of_server_keeps_the_selection_and_an_accepted_one_leads_there()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // This object belongs to the running server's options, so changing its maintenance text
        // below opens and closes the realm during play.
        var coast = game.Server.Options.Realms[1];
        game.Pass(2).OpenSystemPopup().Click("Center/BtnChange");

        coast.Maintenance = "Back at noon.";
        game.Click(coast.Name).Click("ConfirmBtn").WaitFor("Back at noon.");
        // The refusal must leave the former realm selected, or the next start would lead to the
        // closed one.
        Assert.Equal(1, game.Read(() => JxLoginWindow.m_currSelectedServerInfo!.srvId));

        coast.Maintenance = null;
        game.Click("Center/BtnChange")
            .Click(coast.Name)
            .Click("ConfirmBtn")
            .WaitFor("Please log in again to enter the other realm.")
            .Click("Got it");
        game.LogIn(game.Name, Game.Password).WaitFor(coast.Name).Click("StartBtn").SkipOpening();
        // No character was made in the other realm, so a fresh login must offer the one where the
        // character is.
        game.Restart(signIn: false).LogIn(game.Name, Game.Password).WaitFor("Fernreach Vale");
    }
}
