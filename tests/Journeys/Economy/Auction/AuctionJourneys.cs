/*
 * Plays the auction house from both sides: browsing, bidding, buying out, listing, taking down and
 * settling, with simulated players or a second client as the other party. Tests read gold, items
 * and creatures before acting and compare them afterwards, often after a restart so that the saved
 * state is what counts. Shown gives the lots that are visible in the open panel, and Letters gives
 * the mail that the server has sent. Clients that are joined share one server, so what one does
 * appears to the other.
 */
namespace Fernreach.Journeys.Economy.Auction;

public sealed class AuctionJourneys
{
    /// <summary>
    /// Dividing an item id by 100000 gives its group, here 1002, which is the group that the Orbs
    /// filter must show.
    /// </summary>
    private const int StarOrb = 100200003;

    [Fact]
    public void Both_markets_are_paged_sorted_filtered_and_searched()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        // Turning back on the first page and forward on the last must change nothing. Settle comes
        // before the second wait, because the old text is still on screen and would satisfy it at
        // once.
        game.EnterAuction().WaitFor("1/2").Click("PageUp").Settle().WaitFor("1/2");
        game.Click("PageDown").WaitFor("2/2").Click("PageDown").Settle().WaitFor("2/2");
        game.Click("Egg groups").Click("All").Click("Confirm").Settle().WaitFor("/2");
        game.Click("Egg groups").Click("Meadow").Click("Confirm").Settle();
        Assert.All(Shown(game), lot =>
            Assert.Contains(1, game.Read(() => JxCharacterDataMgr.SharedInstance.GetEggGroupList(lot.cardId)))
        );
        int species = Shown(game)[0].cardId;
        // The name is typed in lower case, so the search has to ignore case to find the species.
        game.SearchFor(
            game.Read(() => JxCharacterDataMgr.SharedInstance.GetLocalCharacter(species)!.m_name.ToLowerInvariant())
        );
        Assert.Equal([species], Shown(game).Select(lot => lot.cardId).Distinct());

        game.ToItems().WaitFor("1/3");
        Assert.InRange(Shown(game)[0].time, 1, 600);
        for (int click = 0; click < 2; click++)
        {
            // Choosing the same key twice turns the order round: ascending on the first click,
            // descending on the second. Only prices are compared, so lots of equal price may stand
            // in any order.
            var prices = Shown(game.Pass(0.5f).Click("Sort").Click("Keys/Name", 2).Settle())
                .ConvertAll(lot => lot.oncePrice);
            Assert.Equal(click == 0 ? prices.Order() : prices.OrderDescending(), prices);
        }
        Assert.All(Shown(game.Click("Orbs").Settle()), lot => Assert.Equal(1002, lot.itemId / 100000));
        game.SearchFor("no such thing").WaitFor("No such items are for sale.");
    }

    [Fact]
    public void A_creature_is_looked_at_and_bought_out()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        // The tuple is filled from left to right, so gold and creatures are read before the house
        // is entered. The buttons below act on the first row, which is the lot that is kept here.
        var (gold, creatures, lot) = (game.Gold(), game.CreatureCount(), Shown(game.EnterAuction())[0]);

        game.Click("Slot").WaitFor("JxPetShow").Click("JxPetShow/BackButton");
        game.Click("Buy").Click("Buy now").WaitFor("The lot is yours.").WaitForGone($"Lot{lot.id}");

        Assert.Equal((gold - lot.oncePrice, creatures + 1), (game.Gold(), game.CreatureCount()));
        // The same sums are checked again after a restart, which shows that the purchase was saved
        // and not only displayed.
        Assert.Equal((gold - lot.oncePrice, creatures + 1), (game.Restart().Gold(), game.CreatureCount()));
    }

    [Fact]
    public void A_bid_is_beaten_by_a_simulated_player_and_the_next_one_wins()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        var lot = Shown(game.EnterAuction().ToItems())[0];
        var (gold, held) = (game.Gold(), game.Held(lot.itemId));

        game.Click("Bid").Click("Place bid").WaitFor("You lead");
        // The gold of a bid is taken as soon as it is placed. When a simulated player bids higher,
        // all of it comes back, as the check after two minutes shows.
        Assert.True(game.Gold() < gold);
        game.Skip(TimeSpan.FromMinutes(2)).WaitForGone("You lead");
        Assert.Equal(gold, game.Gold());
        game.Click("My trade").ToItems().Click("Bid").Click("Place bid").WaitFor("You lead");
        // Under the player's own trades there is just the one lot, and its current price is the
        // bid that will be paid if it wins.
        int paid = Shown(game).Single().curPrice;

        game.Skip(TimeSpan.FromMinutes(10)).Restart();
        Assert.Equal((gold - paid, held + lot.num), (game.Gold(), game.Held(lot.itemId)));
        // The mailbox lists the newest letter first, so the win stands before the earlier defeat.
        Assert.Equal(["You won an auction", "You were outbid"], Letters(game).Take(2));
    }

    [Fact]
    public void The_leader_buys_a_lot_out_with_the_gold_of_their_own_bid()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        using var odo = game.Join(PreparedSave.WellStocked, "Odo");
        odo.Edit(player => player.PutUp(StarOrb, 2, 900, 1500));
        game.Edit(player =>
        {
            var inventory = player.Get<Inventory>();
            // Leaves 1800 gold. A bid of 900 or more leaves too little for the price of 1500, so
            // the purchase works only if the gold of the bid counts towards it. What remains is
            // 1800 - 1500 = 300.
            inventory.Charge(ItemId.E_GOLD, inventory.Count(ItemId.E_GOLD) - 1800);
        });

        game.FetchPushes().EnterAuction().ToItems().Click("Bid").Click("Place bid").WaitFor("You lead");
        game.Click("Buy").Click("Buy now").WaitFor("The lot is yours.");

        Assert.Equal(300, game.Restart().Gold());
    }

    [Fact]
    public void Lots_are_settled_while_the_game_is_closed()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        var (gold, orbs, creatures) = (game.Gold(), game.Held(StarOrb), game.CreatureCount());
        game.EnterAuction().ToSales(AuctionType.Item).SearchFor("Star Orb").Click("Strip/slot000");
        string least = game.TextOf("BuyOut/Input");
        // Going to the largest amount and back must give the old price again, since the suggested
        // price follows the amount.
        Assert.Equal(least, game.Click("Amount/Most").Click("Amount/Least").TextOf("BuyOut/Input"));
        game.Click("Amount/Plus").Click("24 hours");
        Assert.Equal("12", game.TextOf("Fee/Value"));
        game.Click("Put up for sale").WaitFor("Item lots: 1/10").WaitFor($"{orbs - 2}");
        game.ToSales(AuctionType.Pet).SearchFor("Pipkite").Click("Strip/slot000").Fill("Start/Input", "90000");
        game.Click("Put up for sale")
            .Click("Confirm")
            .WaitFor("Creature lots: 1/6")
            .WaitFor("You have none that can be sold.");
        // The fees are 12 for the two orbs and 900 for the creature, and both are taken when the
        // lots are put up.
        Assert.Equal((gold - 12 - 900, creatures - 1), (game.Gold(), game.CreatureCount()));

        // The clock moves while nobody is signed in, so the server must settle both lots without a
        // client.
        game.Restart(signIn: false).Skip(TimeSpan.FromDays(2)).SignIn();

        // The orbs were sold and brought 720. The creature found no buyer and came back, but its
        // fee of 900 is not returned.
        Assert.Equal(
            (gold - 12 - 900 + 720, orbs - 2, creatures),
            (game.Gold(), game.Held(StarOrb), game.CreatureCount())
        );
        Assert.Equal(
            ["Your lot did not sell", "Your lot has sold"],
            Letters(game).Where(title => title.StartsWith("Your lot", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void Taking_down_a_lot_with_a_bid_costs_the_penalty_that_is_shown()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PutUp(StarOrb, 2, 600, 2000)).WithBots();
        // The id is kept so that the bid below can find this very lot on the server. The orbs are
        // counted when two are already in the lot, hence orbs + 2 at the end.
        long id = Shown(game.EnterAuction().ToSales(AuctionType.Item))[0].id;
        var (gold, orbs) = (game.Gold(), game.Held(StarOrb));
        game.Click("Details").Click("Take down").WaitFor("Penalty");
        // The bid arrives while the penalty window is open, so the amount shown there is out of
        // date when Confirm is pressed.
        game.Server.Dispatcher.Run(call =>
            call.Get<Population>().In(1)[^1].Get<Trading>().Bid(call.Get<Market>().Lots.Find(id)!, 800)
        );

        game.Click("Confirm").WaitFor("the penalty has changed").Settle();
        // The first Confirm takes no gold but shows the new penalty of 80, a tenth of the bid of
        // 800. Only a second Confirm agrees to it.
        Assert.Equal(("80", gold), (game.TextOf("Penalty/Value"), game.Gold()));
        game.Click("Confirm").WaitFor("Item lots: 0/10").Restart();

        Assert.Equal((gold - 80, orbs + 2), (game.Gold(), game.Held(StarOrb)));
    }

    [Fact]
    public void Selling_the_only_stack_of_the_last_page_steps_back_and_the_limit_holds()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = 15;
            int[] more = [100300002, 100300003, StarOrb];
            Array.ForEach(more, item => player.Get<Inventory>().Grant(item, 1));
            // Four lots are up before the journey starts, so the one sold below is the fifth and
            // reaches the limit of 5.
            for (int lot = 0; lot < 4; lot++)
                player.PutUp(StarOrb, 1, 300, 400);
        });
        game.EnterAuction().ToSales(AuctionType.Item).Click("Prev").WaitFor("This is the first page.").Click("Next");

        // The sale empties the last page, so the strip must go back to a full one, where slot005
        // can be seen.
        game.Click("Strip/slot000").Click("Put up for sale").WaitFor("Item lots: 5/5").WaitFor("Strip/slot005");
        Assert.False(game.Sees("This is the last page."));
        int gold = game.Gold();
        game.Click("Strip/slot000").Click("Put up for sale").WaitFor("as many lots of that kind as you may");

        game.Click("CloseButton")
            .Click("Market")
            .ToItems()
            .Click("Bid")
            .Click("Place bid")
            .WaitFor("You cannot bid on your own lot.");
        // 310 is above the 300 at which the prepared lots were put up, yet below the least bid of
        // 315, which is 300 and a twentieth more.
        game.Fill("Offer/Input", "310").Click("Place bid").WaitFor("cannot be lower than 315");
        Assert.Equal(gold, game.Restart().Gold());
    }

    [Fact]
    public void Selling_a_rare_creature_without_a_coupon_is_refused()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(15));
        game.EnterAuction().ToSales(AuctionType.Pet).Click("Strip/slot000").Click("Put up for sale");
        // One coupon is wanted and none is held, which the window shows as 1/0.
        game.WaitFor("Broker's Coupon").WaitFor("1/0");
    }

    [Fact]
    public void The_house_opens_at_level_15_and_a_bid_needs_the_gold()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).WithBots();
        // Sends the request directly, so the refusal does not depend on whether the entry can be
        // clicked at a lower level.
        game.Run(() => HttpMgr.LoginAuctionServer()).WaitFor("level 15");

        game.Edit(player =>
        {
            player.Get<Profile>().State.Level = 15;
            // Charges exactly the gold that the player has, leaving 0, so that buying out fails
            // for want of gold alone.
            player.Get<Inventory>().Charge(ItemId.E_GOLD, player.Get<Inventory>().Count(ItemId.E_GOLD));
        });

        game.Restart().EnterAuction().ToItems().Click("Buy").Click("Buy now").WaitFor(game.Wording("GOLD_NOT_ENOUGH"));
    }

    [Fact]
    public void One_player_lists_and_another_wins()
    {
        using var seller = Game.Start(PreparedSave.WellStocked);
        using var buyer = seller.Join(PreparedSave.WellStocked, "Rowan");
        var (gold, orbs) = (seller.Gold(), seller.Held(StarOrb));
        seller
            .EnterAuction()
            .ToSales(AuctionType.Item)
            .SearchFor("Star Orb")
            .Click("Strip/slot000")
            .Click("Put up for sale")
            .WaitFor("1/10");

        // The clock is common to both clients, so the buyer's skip of 12 hours ends the seller's
        // lot as well.
        buyer
            .EnterAuction()
            .ToItems()
            .Click("Bid")
            .Click("Offer/Plus")
            .Click("Place bid")
            .WaitFor("You lead")
            .Skip(TimeSpan.FromHours(12));
        seller.WaitFor("Item lots: 0/10");

        // The seller pays a fee of 3 and receives the full 331 that the buyer gives.
        Assert.Equal((gold - 3 + 331, orbs - 1), (seller.Restart().Gold(), seller.Held(StarOrb)));
        Assert.Equal((gold - 331, orbs + 1), (buyer.Restart().Gold(), buyer.Held(StarOrb)));
    }

    [Fact]
    public void Of_two_who_buy_out_at_once_one_gets_the_goods_and_the_other_keeps_the_gold()
    {
        using var first = Game.Start(PreparedSave.WellStocked);
        using var second = first.Join(PreparedSave.WellStocked, "Rowan");
        first.Server.Edit(first.Server.Prepare(PreparedSave.WellStocked, "Odo", Game.Password), seller =>
            seller.PutUp(StarOrb, 3, 900, 1500)
        );
        var (gold, orbs) = (first.Gold(), first.Held(StarOrb));
        Game[] buyers = [first, second];
        // Both open the purchase before either confirms it. The second then acts on a lot that is
        // already gone, and must lose neither gold nor gain orbs.
        Array.ForEach(buyers, buyer => buyer.EnterAuction().ToItems().Click("Buy"));

        first.Click("Buy now");
        second.Click("Buy now").WaitFor("You could not buy this").WaitFor("No such items are for sale.");

        Assert.Equal(
            [(gold - 1500, orbs + 3), (gold, orbs)],
            buyers.Select(buyer => (buyer.Restart().Gold(), buyer.Held(StarOrb)))
        );
    }

    [Theory]
    [InlineData(ProtocolId.E_GET_AUCTION_SERVER_5271, false)]
    [InlineData(ProtocolId.E_AUCTION_OFF_LINE_5101000, true)]
    public void The_room_and_its_popups_close_when_the_auction_server_goes(ProtocolId notice, bool keepsAddress)
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PutUp(StarOrb, 2, 600, 2000));
        game.EnterAuction().ToSales(AuctionType.Item).Click("Details").Click("Take down").WaitFor("Penalty");

        game.Server.Edit(game.PlayerId, player =>
            player.Push(notice, new AuctionServerAddressSC { url = game.Server.Url })
        );

        game.WaitFor(game.Wording("AUCTION_TIPS_16"), 30).WaitForGone("Auction House").WaitForGone("Take down");
        game.Click("Auction").WaitFor(keepsAddress ? "Auction House" : game.Wording("SERVER_DATA_IS_NOTREADY"));
    }

    /// <summary>
    /// Reads the rows of the open panel in their order on screen and leaves out the inactive ones.
    /// It needs an auction panel to be open, so call it after EnterAuction.
    /// </summary>
    private static List<AuctionItem> Shown(Game game) =>
        game.Read(() =>
            Scene
                .Find<JxAuctionPanelBase>()!
                .ItemGrid.Object.Children.Where(row => row.IsActive)
                .Select(row => row.Require<LotRow>().mBidInfo)
                .ToList()
        );

    /// <summary>
    /// Reads the titles from the server and not from the mail window, in the order of the mailbox.
    /// </summary>
    private static List<string> Letters(Game game) =>
        game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All.ConvertAll(letter => letter.Title));
}
