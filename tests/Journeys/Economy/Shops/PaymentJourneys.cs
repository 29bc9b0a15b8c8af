/*
 * Follows payments from an order to its delivery, also when they are cancelled, refused or lose
 * their session or confirmation. Two tests place an order on the server and pass it to the client
 * with Offer, without going through a shop; the others begin with Purchase in the client. Whether
 * an order counts as paid is asked of the server through IsPaid.
 */
namespace Fernreach.Journeys.Economy.Shops;

public sealed class PaymentJourneys
{
    [Fact]
    public void An_order_is_settled_only_when_the_player_agrees_and_its_token_stays_out_of_the_log()
    {
        using var game = new Game();
        game.Prepare(PreparedSave.NewPlayer).Boot().AtLoginScene();
        var order = game.Server.Edit(game.PlayerId, player => player.Get<Orders>().Place(goodsId: 1));

        // The steps after Cancel give a payment sent by mistake time to arrive before the order is
        // checked.
        Offer(game, order).WaitFor("No money moves").Click("Cancel").Step(3);
        Assert.False(IsPaid(game));
        Offer(game, order).Click("Pay nothing").WaitUntil(() => IsPaid(game), "the payment");
        Assert.DoesNotContain(game.LogLines, line => line.Contains(order.ext));
    }

    [Fact]
    public void Where_the_game_verifies_payments_one_that_missed_its_session_is_delivered_at_the_next()
    {
        using var game = new Game { PlatformSettings = "id = 1002" }
            .Prepare(PreparedSave.FirstRoute)
            .Boot()
            .SignIn();
        game.OnFoot().Run(BuyCrystals).Click("Pay nothing").WaitUntil(() => IsPaid(game), "the verification");
        game.Click("Got it").Run(BuyCrystals).WaitFor("Pay nothing");
        int crystals = game.Crystals();

        // The session ends while the second purchase waits for its answer, so the payment reaches
        // a server that no longer knows the session.
        game.Edit(player => player.Get<Profile>().Call.Get<Gate>().EndSession(player.Id));
        game.Click("Pay nothing").WaitFor("Your session has ended").Click("Got it").SignIn();
        // The crystals must arrive after the new sign-in alone, without paying again.
        game.WaitFor(() => JxPlayer.sharedInstance.GetCrystal() > crystals, seconds: 35);
        Assert.Equal("", game.Read(() => JxAndroidSdkMgr.currentActivity!.Call("GetRecordOrderInfo") as string));

        static void BuyCrystals() => JxCrystalMallDataMgr.SharedInstance.Purchase(1001);
    }

    [Fact]
    public void A_payment_that_the_server_keeps_refusing_holds_up_no_later_one()
    {
        using var game = new Game { PlatformSettings = "id = 1002" }
            .Prepare(PreparedSave.FirstRoute)
            .Boot()
            .SignIn();
        var unknown = new CreateOrderSC { orderId = 1, ext = "" };
        var order = game.OnFoot().Server.Edit(game.PlayerId, player => player.Get<Orders>().Place(goodsId: 1));

        // The order that will be refused goes first, so that the good one has to get past it.
        Offer(game, unknown).Click("Pay nothing").Pass(1);
        Offer(game, order).Click("Pay nothing").WaitUntil(() => IsPaid(game), "the second payment", seconds: 60);
    }

    /// <summary>Whoever reads that it has failed pays again.</summary>
    [Fact]
    public void A_purchase_whose_confirmation_is_lost_is_told_to_the_server_again()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        using var proxy = new CuttingProxy(game.Server.Url, 0);
        var (url, crystals) = (proxy.Url, game.Crystals());
        game.Run(() => JxAndroidSdkMgr.currentActivity = new PhonePlatform(url, ""));

        game.Run(() => JxCrystalMallDataMgr.SharedInstance.Purchase(1001)).Click("Pay nothing").Click("Got it");

        // One pack is 120 crystals, so telling the server again must not deliver twice.
        Assert.Equal(crystals + 120, game.Crystals());
        Assert.DoesNotContain(game.LogLines, line => line.Contains("did not accept"));
    }

    private static Game Offer(Game game, CreateOrderSC order) =>
        game.Run(() => JxAndroidSdkMgr.SdkAsyncRecharge("1", $"{order.orderId}", "499", order.ext, false));

    /// <summary>
    /// Looks at the player's first order only: one must exist, and a later one is not seen.
    /// </summary>
    private static bool IsPaid(Game game) =>
        game.Server.Edit(game.PlayerId, player => player.Get<Orders>().State.Orders[0].IsPaid);
}
