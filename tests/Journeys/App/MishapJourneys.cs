/*
 * Checks how the game gets through lost, cut or late replies, a server that goes away, and damaged
 * data files. Tests of the line put a CuttingProxy before the server and direct one request, or
 * HttpMgr.m_staCmdUrl, to it. Outages are made with StopListening and ended with Listen on the
 * same server. For files, Damage writes a shortened copy into the data folder, and the game then
 * has to name it when it reads it.
 */
using System.Net;
using System.Net.Sockets;

namespace Fernreach.Journeys.App;

/// <summary>Bad lines and bad files.</summary>
public sealed class MishapJourneys
{
    private const string GiftCode = "WELCOME";

    /// <summary>Linux's IPPROTO_IP and IP_LOCAL_PORT_RANGE.</summary>
    private const int InternetProtocol = 0,
        LocalPortRange = 51;

    /// <summary>
    /// Zero stands for the dropped reply and -5 for the cut one; both must lead to the same
    /// question and the same single gift.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    public void A_dropped_or_cut_reply_is_made_up_for_by_a_retry_that_runs_nothing_twice(int cutAfterBytes)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        using var proxy = new CuttingProxy(game.Server.Url, cutAfterBytes);
        // Worked out before the code is redeemed. With 1000 gold and a gift of 500, the test waits
        // for exactly 1500, so a gift paid twice would fail it.
        var expected = game.Gold() + game.Server.Options.GiftCodes[GiftCode].Gold;

        Redeem(game, proxy.Url).WaitFor("No connection").Click("QueryWindow_UI_Root/Ok");

        game.WaitFor(() => JxPlayer.sharedInstance.GetGold() == expected);
        // After a restart the gold is read afresh, which shows that the server's own count is
        // right and not just the client's display.
        Assert.Equal(expected, game.Restart().Gold());
    }

    [Fact]
    public void What_rode_on_a_lost_heartbeat_arrives_once_with_the_next_reply()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        using var proxy = new CuttingProxy(game.Server.Url, -5);
        var (url, gold) = (proxy.Url, game.Gold());

        // The client is sent to the proxy before the gold is granted, so that the news of it meets
        // the cut line.
        game.Run(() => HttpMgr.m_staCmdUrl = url).Edit(player => player.Get<Inventory>().Grant(ItemId.E_GOLD, 7));

        // Waits for three requests so that a second delivery of the same gold would have the
        // chance to show. The steps afterwards let the client deal with what has arrived.
        game.WaitUntil(() => proxy.Requests.Count == 3, "three heartbeats", seconds: 60).Step(2);
        Assert.Equal(gold + 7, game.Gold());
    }

    [Fact]
    public void The_screen_is_blocked_while_a_reply_is_late()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().WaitFor("Bag");
        var arrival = new TaskCompletionSource();
        // With int.MaxValue nothing is cut off; the reply is merely held back until arrival is
        // completed.
        using var proxy = new CuttingProxy(game.Server.Url, int.MaxValue) { Delay = arrival.Task };
        var gold = game.Gold();
        game.Sandbox.HoldsClock = false;

        // Bag was on the screen before the request, so its not being clickable now is due to the
        // reply that is outstanding.
        Assert.False(Redeem(game, proxy.Url).Pass(0.5f).CanClick("Bag"));
        arrival.SetResult();

        // The risen gold proves that the reply has come, and the click on Bag that the screen is
        // free again.
        game.WaitFor(() => JxPlayer.sharedInstance.GetGold() > gold).Click("Bag");
    }

    [Fact]
    public void A_lost_reply_to_the_creation_of_a_character_is_no_dead_end()
    {
        using var game = Game.StartFresh();
        using var proxy = new CuttingProxy(game.Server.Url, 0);
        var url = proxy.Url;
        game.QuickStart().SkipOpening().Fill("NameInput", "Wren");

        // The address changes just before the character is sent, so that the steps leading there
        // run undisturbed and this reply is the one that gets lost.
        game.Run(() => HttpMgr.m_staCmdUrl = url).Click("Set out").WaitFor("No connection").Click("Got it");

        url = game.Server.Url;
        // The second attempt goes straight to the server with the same name, and has to lead into
        // the game although the first attempt got no answer.
        game.Run(() => HttpMgr.m_staCmdUrl = url).Click("Set out").WaitForEntry();
    }

    [Fact]
    public void A_server_that_cannot_be_reached_is_reported_and_can_be_tried_again()
    {
        using var game = Game.StartFresh().AtLoginScene();
        // The server stops after the login scene has been reached, so that the sign-in is what
        // fails, not the start of the game.
        game.Server.StopListening();
        game.Click("Quick start").WaitFor("No connection").Click("Got it").Server.Listen();
        game.Click("Quick start").WaitFor("Welcome to Fernreach");
    }

    [Fact]
    public void Nobody_else_is_given_the_port_of_a_server_that_is_to_come_back()
    {
        using var game = new Game();
        int port = new Uri(game.Server.Url).Port;
        game.Server.StopListening();
        using var other = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        // The system may choose from this port alone.
        other.SetRawSocketOption(InternetProtocol, LocalPortRange, BitConverter.GetBytes(port | (port << 16)));
        // The option set above holds the lowest port in its lower 16 bits and the highest in its
        // upper 16; for port 5000 that is 5000 + 5000 * 65536, a range of one. Binding to port 0
        // lets the system choose, and it must fail because the stopped server still keeps that
        // port.
        Assert.Throws<SocketException>(() => other.Bind(new IPEndPoint(IPAddress.Loopback, 0)));
        game.Server.Listen();
    }

    [Fact]
    public void A_server_that_goes_while_the_player_walks_is_missed_within_seconds_and_then_finds_them_where_they_are()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Server.StopListening();
        game.Hold(Key.W, 0.8f).WaitFor("does not answer", seconds: 4);
        // Walks on while the server is away, so that the position it knew before is out of date.
        game.Hold(Key.D, 2).Pass(5);
        // Walking and waiting go on for seconds without an answer, yet the log may tell of the
        // failure just once.
        Assert.Single(game.LogLines, line => line.Contains("has failed"));

        game.Server.Listen();
        game.WaitFor("The server is back").Pass(1);
        var (here, known) = (game.PlayerPosition(), Vector3.Zero);
        // The height is taken from the client on both sides, so the distance compares X and Z
        // alone.
        game.Edit(player => known = new(player.Get<Whereabouts>().State.X, here.Y, player.Get<Whereabouts>().State.Z));
        Assert.InRange(Vector3.Distance(here, known), 0, 0.1f);
    }

    [Fact]
    public void Whoever_was_in_a_window_when_the_server_came_back_is_not_told_much_later()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().Click("Z_SpriteButton").Pass(1);
        game.Server.StopListening();
        game.WaitFor(() => HttpMgr.IsServerSilent).Pass(1).Server.Listen();
        // Stays in the window for 20 seconds after the server's return, and only then goes back to
        // where the message could be shown.
        game.WaitFor(() => !HttpMgr.IsServerSilent).Pass(20).Click("CharacterWindow/BackButton").OnFoot();
        // Looks six times at intervals of half a second, since a late message might appear after
        // the first look.
        for (int i = 0; i < 6; i++)
            Assert.False(game.Pass(0.5f).Sees("The server is back"));
    }

    [Theory]
    [InlineData("pets.pb")]
    [InlineData("unlockCondition.rc2")]
    public void A_damaged_table_is_named_and_costs_no_save(string name)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var table = Damage(game, TableFiles.Folder + name);

        // Starts without signing in, because the damage has to be reported before the login is
        // offered.
        game.Restart(signIn: false).WaitFor($"{name} is damaged");
        Assert.False(game.Sees("Log in"));

        // Once the damaged copy is gone, the same save must open as usual.
        table.Delete();
        game.Restart(signIn: true).OnFoot();
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("emptied")]
    [InlineData("deleted")]
    public void A_map_that_cannot_be_read_is_named_and_restored_by_the_next_start(string damage)
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // Read before the damage is done: the area number picks the map's file and is looked for
        // in the message, and the place is compared at the end.
        var (area, place) = (game.Read(() => JxSceneDataMgr.currentSceneId), game.PlayerPosition());
        // Damage already cuts the file short, so "cut" needs no case of its own below; the other
        // two start from that shortened file.
        var map = Damage(game, TableFiles.Map($"{area}").Path);
        if (damage == "deleted")
            map.Delete();
        else if (damage == "emptied")
            File.WriteAllBytes(map.FullName, []);

        game.Restart()
            .WaitFor("damaged")
            .Pass(3)
            .WaitFor($"{area}")
            .Click("Quit")
            .WaitFor(() => Engine.Devices.App.QuitRequested);

        // The test does not mend the file itself. That the player stands within half a unit of the
        // old place shows that this start has restored the map.
        Assert.InRange(Vector3.Distance(place, game.Restart().OnFoot().PlayerPosition()), 0, 0.5f);
    }

    [Fact]
    public void A_table_that_is_first_read_during_play_is_named_too()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var table = Damage(game, TableFiles.WorldMap.Path);

        // The game gets as far as walking with the damaged table in place; the message comes when
        // the map is opened.
        game.Restart().OnFoot().Click("MiniMap/Frame").WaitFor($"{table.Name} is damaged").Click("Quit");
    }

    /// <summary>Puts a copy of a table that is cut short into the data folder.</summary>
    private static FileInfo Damage(Game game, string path)
    {
        var table = new FileInfo(game.DataFolder + path);
        table.Directory!.Create();
        // Drops the last three bytes, so 1000 bytes become 997; the packaged file is only read.
        // The range would throw on a file shorter than three bytes.
        File.WriteAllBytes(table.FullName, File.ReadAllBytes(Installation.PackagedFolder + path)[..^3]);
        return table;
    }

    /// <summary>
    /// Passes the address along with the request, so that this one request takes the way through
    /// the proxy while HttpMgr.m_staCmdUrl stays as it was.
    /// </summary>
    private static Game Redeem(Game game, string url) =>
        game.Run(() =>
            HttpMgr.HttpCmdRequest(
                url,
                ProtocolId.E_EXCHANGE_CDKEY_MSG_6101,
                new SendCDKeyCS { cdkey = GiftCode },
                true
            )
        );
}
