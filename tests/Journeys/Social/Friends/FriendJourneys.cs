/*
 * Plays friendships between two clients and with bots: finding, asking, accepting, declining,
 * removing, blocking, challenging and the marks that announce news. Most steps go through the
 * helpers Open and Find, which need a player who can reach the Friends button, and leave the
 * chosen tab showing. Restarts, sign-outs and skipped time decide whether a client knows something
 * from its own session or from the server. The last tests change accounts within one running
 * client, where static state could carry over.
 */
namespace Fernreach.Journeys.Social.Friends;

public sealed class FriendJourneys
{
    [Fact]
    public void Two_players_find_befriend_remove_block_and_unblock_each_other_across_restarts()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        // Odo is known to the server but signed out, so the request has to wait for him.
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").Restart(signIn: false);

        Find(tamsin, "Odo").Click("Add friend").WaitFor("Asked");
        // The request was made before the restart, so "Asked" now has to come from the server.
        Find(tamsin.Restart(), "Odo").WaitFor("Asked");
        Open(odo.SignIn(), "Requests").WaitFor("Tamsin").Click("Accept").WaitFor("Nobody is waiting");
        // Both questions, about removing and about blocking, are cancelled once before the removal
        // is confirmed. Had a cancelled one acted, the friend would no longer be there for the
        // next step.
        Open(tamsin.Restart(), "Mine").WaitFor("Online").Click("Odo").Click("Remove friend").Pass(1).Click("Cancel");
        tamsin
            .Click("Block")
            .Pass(1)
            .Click("Cancel")
            .Pass(1)
            .Click("Remove friend")
            .Click("Remove")
            .WaitFor("No friends yet");

        // The search takes the player's number as well as a name. Further down the first letters
        // "Tam" are enough.
        Find(odo.Restart(), $"{tamsin.PlayerId}").Click("Add friend").WaitFor("Asked");
        // Blocking from the list of requests also settles the request.
        tamsin.Click("FriendPanel/Requests").Click("Odo").Click("Block").WaitFor("Nobody is waiting");
        // The block is noticed by the blocked player when he asks, not when he searches.
        Find(odo.Restart(), "Tam").Click("Add friend").WaitFor("not taking your request");
        Open(tamsin.Restart(), "Blocked").WaitFor("Odo").Click("Unblock").WaitFor("You have blocked nobody.");

        // After unblocking, the same search result can be used again without a restart.
        odo.Click("Add friend").WaitFor("Asked");
        tamsin.Click("FriendPanel/Requests").Click("Decline").WaitFor("Nobody is waiting");
    }

    [Fact]
    public void A_friend_is_clicked_in_the_world_and_challenged_from_the_list_once_they_are_online()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").OnFoot();
        var odoId = odo.PlayerId;
        // The other player must exist in this client's world before he can be clicked.
        tamsin.OnFoot().WaitFor(() => JxSceneMgr.Instance!.GetControllerById(odoId) != null);
        // Near enough for him to stand clear of the task tracker.
        tamsin.PlaceAt(odo.PlayerPosition() + 3 * Vector3.Right).Pass(1);
        // The position is at the feet; one unit up, the click meets the body.
        tamsin.ClickWorld(odo.PlayerPosition() + Vector3.Up).WaitFor("InteractionBtn2").Befriend(odo);

        Open(tamsin, "Mine").Click("FriendItem/Spar");
        odo.WaitFor("Challenges waiting: 1").OpenChallenges().Click("Decline").Restart(signIn: false);
        tamsin.WaitFor("Your challenge was declined.").Click("FriendPanel/BackButton").WaitForGone("InteractionBtn2");
        // Odo is offline now, but the list learns it with some delay. Three skips of 30 seconds
        // bring it past that.
        for (var minute = 0; minute < 3; minute++)
            tamsin.Skip(TimeSpan.FromSeconds(30)).Pass(1);
        Open(tamsin, "Mine").WaitFor("Away");
        odo.SignIn().OnFoot();
        // The open list still says Away. The first click is answered by that old state and leads
        // to a fresh one, so the second click gets through.
        tamsin.Click("FriendItem/Spar").WaitFor("Your friend is away.").WaitFor("Online").Click("FriendItem/Spar");
        odo.WaitFor("Challenges waiting: 1");
    }

    [Fact]
    public void A_friend_who_is_dropped_in_the_chat_is_gone_from_the_list_and_news_outlast_a_journey()
    {
        const int MeadowWay = 110700001;
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.OnFoot().Befriend(odo);
        Assert.True(tamsin.FetchPushes().HasDot("Friends"));
        // The dot has to outlast the change of scene, which builds the main screen anew.
        Assert.True(tamsin.TravelTo(MeadowWay).OnFoot().HasDot("Friends"));

        odo.WriteTo("Tamsin", "Hello");
        Open(tamsin, "Mine").Click("Talk").WaitFor("Hello").Click("PrivateChat/View/Lines/OtherRow/Portrait");
        Open(odo.CloseChat(), "Mine").WaitFor("Tamsin");
        tamsin.Click("Remove friend").Click("Remove").Settle().CloseChat().WaitFor("No friends yet");
        // Odo has his list open and does nothing. The removal has to reach him by itself.
        odo.WaitFor("No friends yet");
        // Friends no longer has a dot once the window has been opened, even though the news came
        // before it.
        Assert.False(tamsin.Click("BackButton").HasDot("Friends"));
    }

    [Fact]
    public void Whoever_has_declined_or_was_removed_can_be_asked_again_and_what_was_seen_in_the_window_is_no_news()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        Find(tamsin, "Odo").Click("Add friend").WaitFor("Asked");
        Open(odo, "Requests").Click("Decline").WaitFor("Nobody is waiting");
        // The refusal reaches the open window and frees the button, so the same player can be
        // asked again without a new search.
        tamsin.WaitFor("Odo has declined").Click("Add friend").WaitFor("Asked");
        // The second request appears in the window that Odo has left open.
        odo.Click("Accept").WaitFor("Nobody is waiting");

        tamsin.WaitFor("1/30").Click("FriendPanel/Mine").Click("Odo").Click("Remove friend").Click("Remove");
        tamsin.WaitFor("No friends yet").Click("FriendPanel/Find").Fill("FriendPanel/Search", "Odo");
        tamsin.Click("FriendPanel/SearchButton").Click("Add friend").WaitFor("Asked");
        // The acceptance was seen while the window was open, so leaving it must not bring up a
        // dot.
        Assert.False(tamsin.Click("FriendPanel/BackButton").OnFoot().HasDot("Friends"));
    }

    [Fact]
    public void An_application_waits_unannounced_for_whoever_has_no_button_for_friends_yet()
    {
        // This save has not come far enough to have the Friends button.
        using var tamsin = Game.Start(PreparedSave.FirstRoute).OnFoot();
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").OnFoot();
        int id = tamsin.PlayerId;
        odo.Run(() => FriendRequests.Apply(id)).Settle();
        // Waits until the request is in the client's data, and then two seconds more. Without that
        // the missing notice could simply be a request that had not arrived.
        tamsin.FetchPushes().WaitFor(() => JxFriendDataManager.GetInstance().m_waitReceiveFriendList.Count > 0).Pass(2);
        Assert.False(tamsin.Sees(tamsin.Wording("FRIEND_ASKS").Replace("{0}", "Odo")));
    }

    [Fact]
    public void A_friend_who_is_always_to_be_seen_stays_so_until_that_is_taken_back()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.OnFoot().Befriend(odo);
        Open(tamsin, "Mine")
            .Click("FriendItem/Details")
            .Click("Always show in the world")
            .WaitFor("Show only when near");

        // The restart proves that the choice was stored, as the button offers to take it back.
        Open(tamsin.Restart(), "Mine").Click("FriendItem/Details").Click("Show only when near");
        // Escape closes the details, so opening them again reads the changed state afresh.
        tamsin.WaitFor("Always show in the world").Press(Key.Escape).WaitForGone("Always show in the world");
        tamsin.Click("FriendItem/Details").WaitFor("Always show in the world").Click("CheckFriendDataPanel/Talk");
        tamsin.WaitFor("PrivateChat");
    }

    [Fact]
    public void An_application_that_arrives_swallows_no_tap()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        Open(game, "Mine").WaitFor("No friends yet").BotApplies(1).WaitFor("FriendPanel/Requests/Red");

        // The red mark sits on the tab itself and must not catch the tap meant for it.
        Assert.True(game.CanClick("FriendPanel/Requests"));
    }

    [Fact]
    public void A_double_click_searches_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, "Mine").Fill("FriendPanel/Search", "Odo").DoubleClick("FriendPanel/SearchButton");
        // Nobody named Odo was prepared here, so the search ends in this message, which has to
        // remain after the second click.
        game.Pass(0.1f).WaitFor("Nobody on this list matches. Capital letters matter.");
    }

    [Fact]
    public void A_second_account_on_the_client_sees_nothing_of_the_first()
    {
        using var game = Game.Start(PreparedSave.WellStocked)
            .WithBots()
            .BotApplies(1)
            .BotSays(1, "For Tamsin", ChatChannel.Private);
        game.Server.Prepare(PreparedSave.WellStocked, "Odo", Game.Password);
        // Set by hand, as a leftover that lives in a static field and would outlast the change of
        // account.
        game.Run(() => JxCityMainUICtrl.m_isHaveTeamInvite = true);
        // The dot shows that the private line has arrived. Leaving earlier would give the second
        // account nothing to inherit.
        game.WaitFor("Strip/RedDot").Run(JxAppManager.GobackToLoginWindowAndLogoutSDK);

        game.LogIn("Odo", Game.Password)
            .Click("StartBtn")
            .WaitForEntry()
            .OpenChat()
            .Click("Chat/Private")
            .WaitFor("0/20")
            .CloseChat();
        // The flag, like the conversation above and the request below, must be gone although the
        // process has not restarted.
        Assert.False(game.Read(() => JxCityMainUICtrl.m_isHaveTeamInvite));
        Open(game, "Requests").WaitFor("Nobody is waiting");
    }

    [Fact]
    public void An_old_friend_of_the_next_account_is_no_news()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        using var odo = game.Join(PreparedSave.WellStocked, "Odo");
        // Wren is needed just long enough to become a friend. Odo sees the news here, so it is old
        // by the time he signs in elsewhere.
        using (var wren = game.Join(PreparedSave.WellStocked, "Wren"))
            odo.Befriend(wren).FetchPushes().WaitFor("friends now");
        odo.Restart(signIn: false);

        // Odo's own client is signed out, and his account now enters on the client that the first
        // player used.
        game.Run(JxAppManager.GobackToLoginWindowAndLogoutSDK).LogIn("Odo", Game.Password).Click("StartBtn");
        game.WaitForEntry().OnFoot();
        // Looks once a second for six seconds, because a notice could come and go between two
        // distant looks.
        for (int second = 0; second < 6; second++)
            Assert.False(game.Pass(1).Sees("friends now"));
    }

    [Fact]
    public void A_bot_in_town_shows_its_profile_and_accepts_and_another_one_applies()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        game.WaitFor(() => Scene.Find<JxOtherPlayerController>() != null);
        // Puts the player right beside the bot, near enough for the interaction buttons to appear.
        game.PlaceAt(game.Read(() => Scene.Find<JxOtherPlayerController>()!.Object.Position) + Vector3.Right).Pass(1);

        Assert.True(game.CanClick("InteractionBtn3"));
        game.Click("InteractionBtn1").WaitFor("Player number").Click("Add friend").WaitFor("Friend request sent.");
        Open(game, "Mine").WaitFor("1/30", seconds: 60).Click("FriendPanel/Requests");
        // Another bot applies in its own time. A turn skips 20 seconds and plays 6, for at most 20
        // turns.
        for (var step = 0; step < 20 && !game.Sees("Accept"); step++)
            game.Skip(TimeSpan.FromSeconds(20)).Pass(6);
        // The bot that accepted and the one that applied make two friends.
        game.Click("Accept").WaitFor("2/30");
    }

    /// <summary>
    /// Starts from the world, so whatever hides the Friends button has to be closed by OnFoot or
    /// before the call.
    /// </summary>
    private static Game Open(Game game, string tab) => game.OnFoot().Click("Friends").Click($"FriendPanel/{tab}");

    private static Game Find(Game game, string wanted) =>
        Open(game, "Find").Fill("FriendPanel/Search", wanted).Click("FriendPanel/SearchButton");
}
