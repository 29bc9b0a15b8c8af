/*
 * Meets the trader at night, buys from him once, and checks that he leaves at dawn and comes back
 * with other wares. The hour is set through the player's Skies, and real time is skipped to bring
 * dawn or the next night. Offers reads his rows from the screen, while Ask sends a purchase
 * without them.
 */
namespace Fernreach.Journeys.Economy.Shops;

/// <summary>The Wandering Trader comes with the night.</summary>
public sealed class TraderJourneys
{
    private const string Button = "O_MysticalShopButton",
        Arrival = "is here until dawn";

    [Fact]
    public void He_sells_each_ware_once_a_night_and_brings_others_the_next()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        Assert.False(game.Sees(Button));
        game.AtNight().Click(Button).WaitFor("Wares/Slot");
        var offers = Offers(game);
        var bought = offers[0];
        int currency = (int)(bought.pType == (int)PriceType.Gold ? ItemId.E_GOLD : ItemId.E_CRYSTAL);
        // Both are the amounts expected after the purchase, worked out before it.
        var (held, money) = (game.Held(bought.itemId) + bought.num, game.Held(currency) - bought.discountPrice);

        game.Click("Wares/BuyButton").Click("ShowAttrPanel/Buy").Click("Confirm").WaitFor("Sold out");
        // The sold row no longer offers a purchase, so the request is sent directly to see it
        // refused.
        game.Run(() => Ask(bought.id)).WaitFor("That is sold out.");

        game.Restart().Click(Button).WaitFor("Sold out");
        Assert.Equal((held, money), (game.Held(bought.itemId), game.Held(currency)));

        // From hour 5, 22 minutes are enough to bring dawn while his window is open.
        game.Edit(player => player.Get<Skies>().SetHour(5))
            .Skip(TimeSpan.FromMinutes(22))
            .WaitFor("The trader has moved on")
            .WaitForGone("The trader leaves in");
        game.Run(() => Ask(offers[1].id)).WaitFor("The Wandering Trader has moved on.");
        game.Skip(TimeSpan.FromMinutes(6)).WaitFor("Wares/Slot", 90);
        // No id of the first night may come back on the second.
        Assert.Empty(Offers(game).Select(offer => offer.id).Intersect(offers.Select(offer => offer.id)));
    }

    [Fact]
    public void The_news_of_him_waits_for_the_end_of_a_battle_and_the_button_goes_at_dawn()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot().FightWild();
        // Night falls during the battle, and its news is fetched there but must stay unseen until
        // the battle is left.
        game.Edit(player => player.Get<Skies>().SetHour(20)).FetchPushes().Pass(5);
        Assert.False(game.Sees(Arrival));

        game.FightItOut().LeaveBattle().WaitFor(Arrival).WaitFor(Button);
        game.Skip(TimeSpan.FromMinutes(20)).WaitForGone(Button);
    }

    private static void Ask(int id) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MYSTICAL_SHOP_BUY_MSG_1223, new BlackShopBuyItemCS { id = id });

    private static List<ShopItem> Offers(Game game) =>
        game.Read(() => Scene.FindAll<JxMysticalItem>().Select(row => row.Offer).ToList());
}
