/*
 * Covers the way into the game and out of it again: quick accounts, names, registration, realms,
 * lost connections, expired sessions and shutdowns. A test either boots a client that stops at the
 * login panel or starts one already in the game, then acts through clicks and keys. Conditions on
 * the server, such as an ended session or a coming shutdown, are brought about through Server or
 * Edit, and the client is made to notice them by a request. Several tests run two clients, which
 * share a server when the second is given the sandbox of the first.
 */
namespace Fernreach.Journeys.Login;

public sealed class LoginJourneys
{
    [Fact]
    public void A_new_player_is_named_in_a_few_clicks_and_remembered_after_a_restart()
    {
        using var game = Game.StartFresh();
        game.QuickStart().WaitFor("Beyond the last milestone").WaitFor("waiting for somebody", seconds: 30);
        game.WaitFor("there you are").WaitFor("shall we set out").Click("Girl");
        // The ninth letter would be one too many, and is not taken.
        game.Fill("NameInput", "Marigold9").Click("Set out").WaitForEntry();
        // The player never typed this password, so it is taken from the client to be searched for
        // below.
        var password = game.Read(() => JxUserAccount.SharedInstance.GetPassword());

        // Quick start, another login and a registration could each replace the remembered account,
        // whose password the player does not know. All three must therefore warn first, and
        // cancelling must keep the account usable.
        game.Restart().Click("Quick start").WaitFor("already has the quick account").Click("Cancel");
        game.LogIn("wren", "one").WaitFor("already has the quick account").Click("Cancel");
        game.Click("Create an account").Fill("RegisterPanel/UserName", "wren").Click("Sign up");
        game.WaitFor("already has the quick account").Click("Cancel");
        game.Click("Log in").Click("StartBtn").WaitForEntry();

        Assert.Equal(
            ("Marigold", false),
            game.Read(() => (JxPlayer.sharedInstance.GetName(), JxAppManager.m_isCreateRole))
        );
        Assert.DoesNotContain(game.LogLines, line => line.Contains(password));
        // GetFiles does not look into subfolders, so the folder with the credentials is searched
        // separately.
        Assert.DoesNotContain(
            Directory.GetFiles(game.DataFolder).Concat(Directory.GetFiles(game.DataFolder + "/Credentials")),
            file => File.ReadAllText(file).Contains(password)
        );
    }

    [Fact]
    public void A_first_name_may_be_longer_than_others_and_can_be_taken_again()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Profile>().Rename("Marigold"));
        // The cast is needed because a collection expression has no type of its own to loop over.
        // The first name is given up for another and then asked for again.
        foreach (var name in (string[])["Rosehip", "Marigold"])
            game.OpenSystemPopup()
                .Click("Change name")
                .Fill("JxModifyNickNamePanel/Content", name)
                .Click("ConfirmBtn")
                .WaitUntil(() => game.Read(() => JxPlayer.sharedInstance.GetName()) == name, "the new name")
                .BackToTheCity();
    }

    [Fact]
    public void Whoever_is_refused_a_name_can_change_what_they_have_typed()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // A second account takes the name first, so that the change below is refused.
        game.Server.Prepare(PreparedSave.WellStocked, "Odo", Game.Password);
        game.OpenSystemPopup().Click("Change name").Fill("JxModifyNickNamePanel/Content", "Odo").Click("ConfirmBtn");

        // Only one letter is added at the end. The result Odon shows that the refused text was
        // still in the field.
        game.WaitFor("That name is taken.").Click("JxModifyNickNamePanel/Content").Press(Key.End).Type("n");
        game.Click("ConfirmBtn").WaitFor(() => JxPlayer.sharedInstance.GetName() == "Odon");
        game.WaitForGone("JxModifyNickNamePanel");
    }

    [Fact]
    public void An_account_on_a_friends_server_leaves_that_of_the_game_alone_in_its_place()
    {
        using var game = Game.StartFresh();
        game.Run(() => Remember("", "solo", "one"));
        // Nothing is stored for this server yet, so the game's own account is offered, marked as
        // coming from elsewhere.
        Assert.Equal(("solo", "one", true), game.Read(() => Known("friend:7420")));
        game.Run(() => Remember("friend:7420", "shared", "two"));

        // With an account of its own the server no longer borrows, and storing it has not
        // overwritten the one of the game.
        Assert.Equal(("shared", "two", false), game.Read(() => Known("friend:7420")));
        Assert.Equal(("solo", "one", false), game.Read(() => Known("")));

        static void Remember(string server, string name, string password)
        {
            // The server has to be set first, because name and password are stored for whichever
            // server is current.
            JxUserAccount.SharedInstance.Server = server;
            JxUserAccount.SharedInstance.SetAccountId(name);
            JxUserAccount.SharedInstance.SetPassword(password);
        }

        static (string, string, bool) Known(string server)
        {
            // Asking also changes the current server and leaves it so, which is why Remember sets
            // its own each time.
            JxUserAccount.SharedInstance.Server = server;
            var account = JxUserAccount.SharedInstance;
            return (account.GetAccountId(), account.GetPassword(), account.IsFromElsewhere);
        }
    }

    [Fact]
    public void The_choice_of_a_hero_can_be_left_for_another_realm_and_come_back_to()
    {
        using var game = Game.StartFresh();
        // The account has been made but has no hero yet, so logging in again leads to the opening
        // and the choice a second time.
        game.QuickStart().SkipOpening().Click("BackButton").Click("Log in").Click("Got it").Click("StartBtn");
        game.SkipOpening().Fill("NameInput", "Wren").Click("Set out").WaitForEntry();
    }

    [Fact]
    public void The_keyboard_alone_leads_into_the_game()
    {
        using var game = new Game().Prepare(PreparedSave.FirstRoute).Boot();
        // Nothing is clicked in this test, so the name field must have the focus by itself, and
        // the start button must answer to Enter afterwards.
        game.WaitFor("Welcome, traveller").Pass(0.5f).Type(game.Name).Press(Key.Tab).Type(Game.Password);
        game.Press(Key.Enter).WaitFor("StartBtn").Pass(0.5f).Press(Key.Enter).WaitForEntry();
    }

    [Fact]
    public void Registration_refuses_passwords_that_differ_or_are_too_long()
    {
        // This is 16 characters as a reader counts them: 14 digits and two symbols. In UTF-16 it
        // takes 18 units, as the first symbol needs two and the second is followed by a variation
        // selector, so a limit that counted units would refuse it.
        const string Longest = "12345678901234\U0001F343\u2764\uFE0F";
        using var game = Game.StartFresh();
        game.Click("Create an account").Fill("RegisterPanel/UserName", "wren").Fill("RegisterPanel/Password", Longest);
        game.Fill("Confirmation", "two").Click("Sign up").WaitFor("not the same");
        // This confirmation is too long and also differs from the password, and the text about the
        // length must win.
        game.Fill("Confirmation", Longest + "s").Click("Sign up").WaitFor("A password has at most 16 characters.");
        game.Fill("Confirmation", Longest).Click("Sign up").WaitFor("Welcome to Fernreach");
    }

    [Fact]
    public void A_wrong_password_maintenance_and_a_missing_server_show_their_texts()
    {
        using var game = new Game().Prepare(PreparedSave.NewPlayer).Boot();
        game.Server.Options.Realms[0].Maintenance = "Back at noon.";
        // Without a realm of the second version, choosing the deluxe edition leaves nothing to
        // start in, which leads to the last text of this test.
        game.Server.Options.Realms.RemoveAll(realm => realm.IsSecondVersion);

        game.LogIn(game.Name, "guess").WaitFor("password is wrong").Click("Got it");
        game.LogIn(game.Name, Game.Password).Click("StartBtn").WaitFor("Back at noon.").Click("Got it");
        game.Click("SwitchVerBtn").Click("deluxeBtn").Click("StartBtn").WaitFor("Choose a realm first.");
    }

    [Fact]
    public void A_look_at_the_editions_keeps_the_chosen_realm()
    {
        using var game = new Game().Prepare(PreparedSave.NewPlayer).Boot();
        var coast = game.Server.Options.Realms[1].Name;
        game.LogIn(game.Name, Game.Password).Click("BtnChange").Click(coast).Click("Choose").WaitFor(coast);

        // Each switch waits until the choice has closed, so that the next click does not land on
        // the old one.
        foreach (string edition in (string[])["freeBtn", "deluxeBtn", "freeBtn"])
            game.Click("SwitchVerBtn").Click(edition).WaitForGone(edition);

        Assert.Contains(coast, game.Dump(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_request_that_fails_while_the_server_is_away_is_completed_by_retrying()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The server goes away only once the window is open, so the request that fails is the
        // change of portrait itself.
        game.OpenSystemPopup().Click("Change portrait").Server.StopListening();

        game.Click("ConfirmBtn").WaitFor("No connection");
        game.Server.Listen();

        // The portrait is not confirmed a second time; agreeing to retry has to send the failed
        // request again.
        game.Click("QueryWindow_UI_Root/Ok").WaitFor("portrait has been changed");
    }

    [Fact]
    public void An_expired_session_leads_back_to_login_and_the_next_account_inherits_nothing()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Rowan lives on the same server but in a client of her own, which serves to make the
        // account and read its gold.
        using var other = new Game(game.Sandbox, "Rowan").Prepare(PreparedSave.NewPlayer);
        var gold = 0;
        other.Edit(player => gold = player.Get<Inventory>().Count(ItemId.E_GOLD));

        // Ending the session on the server does not tell the client, so the next line sends a
        // message that will be refused.
        game.Edit(player => player.Get<Profile>().Call.Get<Gate>().EndSession(player.Id));
        game.Run(JxAppManager.Send1005Msg).WaitFor("Your session has ended").Click("Got it");
        game.LogIn("Rowan", Game.Password).Click("StartBtn").WaitForEntry();

        // Level 1 and Rowan's own gold show that nothing of the richer first player is still in
        // the client.
        Assert.Equal(
            ("Rowan", 1, gold),
            game.Read(() =>
                (JxPlayer.sharedInstance.GetName(), JxPlayer.sharedInstance.GetLv(), JxPlayer.sharedInstance.GetGold())
            )
        );
    }

    [Fact]
    public void The_professor_greets_a_new_player_in_the_set_where_a_hero_is_then_chosen()
    {
        using var game = new Game().Boot();
        game.QuickStart().Pass(22).WaitFor("Ah, there you are!");
        // The scenery belongs to the opening at first and is later found under the rules of hero
        // creation, by when the opening itself must be gone.
        Assert.True(game.Read(() => Scene.Find<LoginOpening>()!.GetInChildren<StaticScenery>() != null));

        game.WaitFor("Who is setting out?");
        Assert.True(game.Read(() => CreationRuleMgr.GetInstance()!.GetInChildren<StaticScenery>() != null));
        Assert.True(game.Read(() => Scene.Find<LoginOpening>() == null));
    }

    [Fact]
    public void A_login_elsewhere_leads_back_to_the_login_panel()
    {
        using var game = new Game().Prepare(PreparedSave.NewPlayer).Boot();
        using var elsewhere = new Game(game.Sandbox, "Elsewhere").Boot();
        game.LogIn(game.Name, Game.Password).WaitFor("StartBtn");
        // The second login makes the first one invalid, but the first client finds out only when
        // it tries to start.
        elsewhere.LogIn(game.Name, Game.Password).WaitFor("StartBtn");

        game.Click("StartBtn").WaitFor("Your login has expired").Click("Got it");
        // The login is confirmed without typing anything, so the panel must still hold the name
        // and password.
        game.Click("LoginPanel/ConfirmBtn").Click("StartBtn").WaitForEntry();
    }

    [Fact]
    public void After_logging_out_a_new_player_starts_with_nothing_and_the_first_can_return()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // A separate new player provides the values to expect, so the test does not depend on what
        // a beginner is given.
        using var fresh = Game.Start(PreparedSave.NewPlayer);
        var (rich, poor) = (Belongings(game), Belongings(fresh));

        game.OnFoot().Click("PortraitButton").Click("Log out");
        // Quick start must not silently drop the remembered account, so it is refused once before
        // a new one is made on purpose.
        game.Click("Quick start")
            .WaitFor($"remembers the account {game.Name}")
            .Click("Cancel")
            .QuickStartAnew()
            .SkipOpening();
        game.Fill("NameInput", "Wren").Click("Set out").WaitForEntry();
        Assert.Equal(poor, Belongings(game));

        // What the last player was asked does not wait in front of the login panel.
        game.Run(() => JxQueryWindow.Ask("CONFIRM", "Let it go?", () => { }));
        // The new quick account is now the remembered one, so logging in with the first has to ask
        // before replacing it.
        game.Run(AccountActions.LogOut).LogIn(game.Name, Game.Password).Click("Replace it");
        game.Click("StartBtn").WaitForEntry().OnFoot();
        Assert.Equal(rich, Belongings(game));

        static (int, int, int, int, int) Belongings(Game game) =>
            game.Read(() =>
                (
                    JxPlayer.sharedInstance.GetLv(),
                    JxPlayer.sharedInstance.GetGold(),
                    JxPlayer.sharedInstance.GetCrystal(),
                    JxPlayer.sharedInstance.GetVipLv(),
                    JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Count
                )
            );
    }

    /// <summary>
    /// Zero is the edge case in which there is no countdown to show and the server closes at once.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_shutdown_ends_at_the_login_screen(int seconds)
    {
        using var game = Game.Start(PreparedSave.NewPlayer);
        game.Edit(player => player.Push(ProtocolId.E_SERVER_SHUT_DOWN_9201, new ServerStopSC { count_down = seconds }));
        // The heartbeat is sent by hand so that the client hears of the pushed shutdown now and
        // not at its next regular request.
        game.Run(() => HttpMgr.HttpCmdRequest(ProtocolId.E_HEART_BEAT_1000)).WaitFor("The server has closed.");
        game.Click("Got it").WaitFor("Quick start");
    }

    [Fact]
    public void A_fast_battle_against_a_trainer_neither_hurries_a_shutdown_nor_ends_by_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FightTrainer().Run(() => Clock.TimeScale = 3);
        game.Edit(player => player.Push(ProtocolId.E_SERVER_SHUT_DOWN_9201, new ServerStopSC { count_down = 6 }));
        game.Run(() => HttpMgr.HttpCmdRequest(ProtocolId.E_HEART_BEAT_1000)).WaitFor("The server closes in").Pass(4);
        Assert.False(game.Read(() => JxAppManager.m_staHadLogined));

        // The server comes back while the battle is still being fought, so the battle can be
        // finished and the player carries on in the world.
        game.Pass(3).Sandbox.RestartServer();
        game.FightItOut().LeaveBattle();
        Assert.True(game.OnFoot().Read(() => JxAppManager.m_staHadLogined));
    }

    [Fact]
    public void A_player_who_leaves_before_a_shutdown_is_not_thrown_out_of_the_next_session()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The countdown is long enough to log out and in again before it runs out.
        game.Edit(player => player.Push(ProtocolId.E_SERVER_SHUT_DOWN_9201, new ServerStopSC { count_down = 30 }));
        game.Run(() => HttpMgr.HttpCmdRequest(ProtocolId.E_HEART_BEAT_1000)).WaitFor("The server closes in");

        // Waiting the full 30 seconds after the new login takes the test past the end of the old
        // countdown, which has to have been dropped with the old session.
        game.Run(AccountActions.LogOut).LogIn(game.Name, Game.Password).Click("StartBtn").WaitForEntry().Pass(30f);
        Assert.True(game.Read(() => JxAppManager.m_staHadLogined && Scene.Name != JxAppManager.LoginSceneName));
    }

    [Fact]
    public void A_channel_that_asks_for_consent_shows_both_documents_once()
    {
        using var game = new Game { PlatformSettings = "showPrivacy = true" }.Boot();
        // The same button agrees to both documents, so the text of the second is awaited before it
        // is clicked again.
        game.Click("I agree").WaitFor("The server keeps").Click("I agree").WaitForGone("I agree");
        // Quick start is awaited first, so that the check is made on a login panel that has
        // appeared and not on a screen still loading.
        Assert.False(game.Restart().WaitFor("Quick start").Sees("I agree"));
    }
}
