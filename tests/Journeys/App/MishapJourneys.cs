namespace Fernreach.Journeys.App;

/// <summary>Bad lines and bad files.</summary>
public sealed class MishapJourneys
{
    private const string GiftCode = "WELCOME";

    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    public void A_dropped_or_cut_reply_is_made_up_for_by_a_retry_that_runs_nothing_twice(int cutAfterBytes)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        using var proxy = new CuttingProxy(game.Server.Url, cutAfterBytes);
        var expected =
            game.Read(() => JxPlayer.sharedInstance.GetGold()) + game.Server.Options.GiftCodes[GiftCode].Gold;

        Redeem(game, proxy.Url).WaitFor("No connection").Click("QueryWindow_UI_Root/Ok");

        game.WaitFor(() => JxPlayer.sharedInstance.GetGold() == expected);
        Assert.Equal(expected, game.Restart().Read(() => JxPlayer.sharedInstance.GetGold()));
    }

    [Fact]
    public void The_screen_is_blocked_while_a_reply_is_late()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().WaitFor("Bag");
        var arrival = new TaskCompletionSource();
        using var proxy = new CuttingProxy(game.Server.Url, int.MaxValue) { Delay = arrival.Task };
        var gold = game.Read(() => JxPlayer.sharedInstance.GetGold());
        game.Sandbox.HoldsClock = false;

        Assert.False(Redeem(game, proxy.Url).Pass(0.5f).CanClick("Bag"));
        arrival.SetResult();

        game.WaitFor(() => JxPlayer.sharedInstance.GetGold() > gold).Click("Bag");
    }

    [Fact]
    public void A_lost_reply_to_the_creation_of_a_character_is_no_dead_end()
    {
        using var game = Game.StartFresh();
        using var proxy = new CuttingProxy(game.Server.Url, 0);
        var url = proxy.Url;
        game.Click("Quick start").Click("Got it").Click("StartBtn").Fill("NameInput", "Wren");

        game.Run(() => HttpMgr.m_staCmdUrl = url).Click("Set out").WaitFor("No connection").Click("Confirm");

        url = game.Server.Url;
        game.Run(() => HttpMgr.m_staCmdUrl = url).Click("Set out").WaitForEntry();
    }

    [Fact]
    public void A_server_that_cannot_be_reached_is_reported_and_can_be_tried_again()
    {
        using var game = Game.StartFresh().AtLoginScene();
        game.Server.StopListening();
        game.Click("Quick start").WaitFor("No connection").Click("Confirm").Server.Listen();
        game.Click("Quick start").WaitFor("Welcome to Fernreach");
    }

    [Fact]
    public void A_damaged_table_is_named_and_costs_no_save()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var table = new FileInfo(game.DataFolder + TableFiles.Pets.Path);
        table.Directory!.Create();
        File.WriteAllBytes(table.FullName, File.ReadAllBytes(Installation.PackagedFolder + TableFiles.Pets.Path)[..^3]);

        game.Restart(signIn: false).WaitFor("pets.pb is damaged");
        Assert.False(game.Sees("Log in"));

        table.Delete();
        game.Restart(signIn: true).OnFoot();
    }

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
