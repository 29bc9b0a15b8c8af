/*
 * Tests the auction from both sides, with real players, simulated ones and a clock that the tests
 * move. Enter joins a player and logs into the auction, Sell lists a lot and finds its id, and Of
 * and Held read or change the server's player without a request. Most tests follow single lots
 * from listing to sale or return. One trades at random with repeated requests and restarts and
 * compares the sums before and after, and another works out from the tables whether anything sold
 * for Gold could bring a profit.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Economy;

public sealed class AuctionTests : IDisposable
{
    private const int StarOrb = 100200003;
    private const int Coupon = 100500860;
    private const int Gold = (int)ItemId.E_GOLD;
    private const int Pipkite = 170100014;
    private const int Gourdle = 170100043;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Each row breaks one rule. Two orbs need a start price of 600, so 300 apiece. The buy-out
    /// must be a fifth above the start, rounded up: 601 gives 721.2, so 721 is too low and 722
    /// would do. A start of int.MaxValue must not overflow in that sum. The start of 400,000,000
    /// fails on the seller's Gold, because listing costs a share of it.
    /// </summary>
    [Theory]
    [InlineData(StarOrb, 2, 599, 900, 12, "start price must be at least 600")]
    [InlineData(StarOrb, 2, 601, 721, 12, "buy-out price must be at least 722")]
    [InlineData(StarOrb, 2, int.MaxValue, int.MaxValue, 12, "buy-out price must be at least")]
    [InlineData(StarOrb, 2, 600, int.MaxValue, 12, "No price may be above")]
    [InlineData(StarOrb, 2, 400_000_000, 500_000_000, 48, "Not enough Gold")]
    [InlineData(StarOrb, 2, 600, 900, 13, "how long")]
    [InlineData(StarOrb, 0, 600, 900, 12, "how many")]
    [InlineData(StarOrb, 999, 600_000, 900_000, 12, "Not enough Star Orb")]
    [InlineData(Gold, 1, 600, 900, 12, "cannot be traded")]
    [InlineData(Coupon, 1, 600, 900, 12, "cannot be traded")]
    public void A_bad_listing_is_refused(int itemId, int count, int start, int buyOut, int hours, string reason)
    {
        var seller = Enter("Tamsin");
        // Type 1 offers an item by its id and count. A creature is offered with type left at 0 and
        // its own id in cId.
        AuctionSellCS offer = new()
        {
            type = 1,
            itemId = itemId,
            num = count,
            curPrice = start,
            oncePrice = buyOut,
            time = hours,
        };

        Assert.Contains(reason, seller.Refused(E_AUCTION_SELL_5000012, offer));
    }

    [Fact]
    public void Only_the_right_token_admits()
    {
        var player = _host.Join(PreparedSave.WellStocked);

        player.Refused(E_LOGIN_AUCTION_SERVER_5000000, new AuctionLoginCS { token = "guess" });
        // A refused login must leave the player outside, so even looking at the list is refused.
        player.Refused(E_GET_AUCTION_INFO_LIST_5000010, new AuctionInfoCS());
    }

    [Fact]
    public void A_creature_must_be_free_to_be_listed_and_reaches_a_buyer_of_its_level_whole()
    {
        var (seller, buyer) = (Enter("Tamsin"), Enter("Rowan"));
        var card = Of(seller, player => player.Get<Roster>().All.First(owned => owned.cardId == Gourdle));
        AuctionSellCS offer = new()
        {
            cId = card.id,
            curPrice = 3000,
            oncePrice = 4000,
            time = 12,
        };
        // Locked first to see the listing refused, then unlocked below, so that the lock is the
        // only difference between the two attempts.
        Of(seller, player => player.Get<Roster>().Edit(card.id).locked = true);
        Assert.Contains("locked", seller.Refused(E_AUCTION_SELL_5000012, offer));
        // Unlocks the creature and sets one ability to 44 as a mark, which must still be there
        // when the buyer has it.
        Of(seller, player =>
            (player.Get<Roster>().Edit(card.id).locked, player.Get<Roster>().Edit(card.id).hardAbility[0].value) = (
                false,
                44
            )
        );
        // Counted before the listing, because a listing uses up one coupon.
        int coupons = Held(seller, Coupon);
        long id = Sell(seller, offer);

        Assert.Contains("not your lot", buyer.Refused(E_AUCTION_CANCEL_SELL_5000014, new AuctionCancelCS { id = id }));
        int gold = Held(buyer, Gold);
        // The bid is 149 above the start price of 3000 and still too low. That is an ordinary
        // reply with isSuccess false and not a refusal.
        Assert.False(
            buyer.Ask<AuctionBidSC>(E_AUCTION_BID_5000013, new AuctionBidCS { id = id, pri = 3149 }).isSuccess
        );
        // A bid above the buy-out price wins at once and costs the buy-out price of 4000, not the
        // 9999 that was offered.
        Assert.True(buyer.Ask<AuctionBidSC>(E_AUCTION_BID_5000013, new AuctionBidCS { id = id, pri = 9999 }).isSuccess);

        var bought = Of(buyer, player => player.Get<Roster>().Owned(card.id));
        Assert.Equal(
            (gold - 4000, coupons - 1, 44),
            (Held(buyer, Gold), Held(seller, Coupon), bought.hardAbility[0].value)
        );
        Assert.Equal(card.skills.Select(move => move.skillId), bought.skills.Select(move => move.skillId));
    }

    [Fact]
    public void Random_trading_with_lost_replies_and_restarts_loses_and_doubles_nothing()
    {
        TestClient[] traders = [Enter("Tamsin"), Enter("Rowan"), Enter("Odo")];
        // The fixed seed gives the same sequence of draws on each run, so a failure can be
        // repeated.
        Random random = new(5);
        var before = Totals(traders);
        long fees = 0;
        int sales = 0;
        for (int step = 0; step < 400; step++)
        {
            var trader = traders[random.Next(traders.Length)];
            // Shuffles the open lots and takes the first, or null if there are none. The lot may
            // be the trader's own.
            var lot = _host
                .Server.Dispatcher.Run(call => call.Rows<Lot>().ToList())
                .OrderBy(_ => random.Next())
                .FirstOrDefault();
            int start = random.Next(3000, 5000);
            // Any creature may be drawn, even one that cannot be sold. A refused listing then
            // simply adds no fee.
            var spare = Of(trader, player => player.Get<Roster>().All[random.Next(player.Get<Roster>().All.Count)].id);
            // Of the eight draws, three sell, three bid, one cancels and one lets time pass.
            // Without an open lot the bids and the cancellation fall through to the default as
            // well.
            switch (random.Next(8))
            {
                case < 3:
                    // Both an item and a creature are filled in, and the random type decides which
                    // of them is offered. A start of at least 3000 is enough for four orbs, and
                    // twice the start clears the minimum for a buy-out.
                    AuctionSellCS offer = new()
                    {
                        type = random.Next(2),
                        itemId = StarOrb,
                        num = random.Next(1, 5),
                        cId = spare,
                        curPrice = start,
                        oncePrice = 2 * start,
                        time = 24,
                    };
                    // A 24-hour listing costs 2 percent of its start price in whole Gold, so 3333
                    // costs 66. It is counted once although the request was sent twice.
                    fees += Twice(trader, E_AUCTION_SELL_5000012, offer, step) ? start * 2 / 100 : 0;
                    break;
                case < 6 when lot != null:
                    sales += Twice(
                        trader,
                        E_AUCTION_BID_5000013,
                        new AuctionBidCS { id = lot.Id, pri = lot.Price + random.Next(lot.StartPrice) },
                        step
                    )
                        ? 1
                        : 0;
                    break;
                case 6 when lot != null:
                    trader.Send(E_CHECK_MY_SELL_5000011, new AuctionMySellCS { type = (int)lot.Type });
                    bool isDown = Twice(
                        trader,
                        E_AUCTION_CANCEL_SELL_5000014,
                        new AuctionCancelCS { id = lot.Id },
                        step
                    );
                    // Taking down a lot that somebody has bid on costs a tenth of its price, so
                    // 425 at a price of 4250. Without a bidder it is free.
                    fees += isDown && lot.LeaderId != 0 ? lot.Price / 10 : 0;
                    break;
                default:
                    // Between 0 and 3 hours pass, and about one time in five the server restarts
                    // with lots still open.
                    _host.Now += TimeSpan.FromHours(random.Next(4));
                    if (random.Next(5) == 0)
                        _host.Restart();
                    trader.Send(E_HEART_BEAT_1000);
                    break;
            }
        }
        // Longer than the 24 hours of any lot here, so that goods and bids are back with the
        // traders before they are counted.
        _host.Now += TimeSpan.FromDays(2);
        _host.Restart();

        // Guards against a run in which nearly everything was refused, which would leave the sums
        // right without testing much.
        Assert.True(sales > 30);
        // Orbs and creatures must be the same as at the start, and Gold may be lower by exactly
        // the fees added up above.
        Assert.Equal(before with { Gold = before.Gold - fees }, Totals(traders));
        Assert.Empty(_host.Server.Dispatcher.Run(call => call.Get<Market>().Tally(1)));
    }

    [Fact]
    public void Simulated_players_buy_a_fair_lot_within_the_hour_and_leave_a_dear_one()
    {
        _host.WithBots();
        var seller = Enter("Tamsin");
        long pipkite = Of(seller, player => player.Get<Roster>().All.First(owned => owned.cardId == Pipkite).id);
        Sell(
            seller,
            new()
            {
                cId = pipkite,
                curPrice = 400,
                oncePrice = 700,
                time = 48,
            }
        );
        Sell(
            seller,
            new()
            {
                type = 1,
                itemId = StarOrb,
                num = 1,
                curPrice = 300,
                oncePrice = 450,
                time = 48,
            }
        );
        // The start price of 450 is half as high again as the 300 of the lot before, for the same
        // single orb. The buy-out of 540 is the lowest that such a start allows.
        long dear = Sell(
            seller,
            new()
            {
                type = 1,
                itemId = StarOrb,
                num = 1,
                curPrice = 450,
                oncePrice = 540,
                time = 48,
            }
        );
        // Read after the three listings, so that their fees are not part of the difference.
        int gold = Held(seller, Gold);

        _host.Now += TimeSpan.FromHours(1);

        var left = Assert.Single(
            seller.Ask<AuctionMySellSC>(E_CHECK_MY_SELL_5000011, new AuctionMySellCS { type = 1 }).items
        );
        // The two fair lots sold at their buy-out prices, 700 and 450, which makes 1150. The dear
        // one still stands at its start price, so nobody has bid on it. The list covers item lots,
        // so it is the Gold that proves the creature's sale.
        Assert.Equal((dear, 450, gold + 1150), (left.id, left.curPrice, Held(seller, Gold)));
    }

    [Fact]
    public void A_creature_that_nobody_buys_comes_back_to_the_storage_and_leaves_a_small_team_as_it_is()
    {
        var seller = Enter("Tamsin");
        long pipkite = Of(seller, player =>
        {
            var teams = player.Get<Formations>();
            // Cuts the team to one member, so that there is room which the returning creature
            // could wrongly fill. It must come before the search below, which skips members of the
            // team.
            teams.Set(TeamType.E_TYPE_PVE, [teams.Members()[0].id]);
            return player.Get<Roster>().All.First(own => own.cardId == Pipkite && !teams.Members().Contains(own)).id;
        });
        Sell(
            seller,
            new()
            {
                cId = pipkite,
                curPrice = 400,
                oncePrice = 700,
                time = 12,
            }
        );

        // One hour past the end of the 12-hour lot.
        _host.Now += TimeSpan.FromHours(13);

        Assert.Empty(seller.Ask<AuctionMySellSC>(E_CHECK_MY_SELL_5000011, new AuctionMySellCS()).items);
        Assert.Equal(
            (true, 1),
            Of(seller, player => (player.Get<Roster>().Find(pipkite) != null, player.Get<Formations>().Members().Count))
        );
    }

    [Fact]
    public void A_lot_of_an_earlier_version_is_found_by_the_filters()
    {
        _host.WithBots();
        var player = Enter("Tamsin");
        AuctionInfoCS filter = new() { itemType = 1, branch = (int)AuctionItemType.PETBALL };
        // Counted before the branches are cleared, as the number that the filter has to find
        // again.
        int count = Page().Count;
        // Puts the stored lots into the state of rows without a branch. The restart has to fill it
        // in again for the filter to match.
        _host.Server.Dispatcher.Run(call => call.Rows<Lot>().ToList().ForEach(lot => lot.Branch = null));

        _host.Restart();

        // Without this, a filter that found nothing both times would pass.
        Assert.NotEqual(0, count);
        Assert.Equal(count, Page().Count);

        List<AuctionItem> Page() => player.Ask<AuctionInfoSC>(E_GET_AUCTION_INFO_LIST_5000010, filter).pageInfo!.aitem;
    }

    [Fact]
    public void Nothing_that_a_shop_or_a_simulated_player_sells_for_gold_can_be_resold_at_a_profit()
    {
        _host.WithBots();
        var player = Enter("Tamsin");
        var tables = _host.Server.Dispatcher.Tables;
        player.Send(E_GET_AUCTION_INFO_LIST_5000010, new AuctionInfoCS { itemType = 1 });
        var lots = _host.Server.Dispatcher.Run(call => call.Rows<Lot>().ToList());
        // On this shelf m_amount is the price of a single piece, taken here at the bargain rate.
        // On the timed shelves below the same field is the number of pieces.
        var shelved =
            from ware in tables.Drop(ShopShelf.All[0].DropId)!.m_dropInfoList
            select (Item: ware.m_itemId, Count: 1, Price: ware.m_amount * ShopShelf.BargainPercent / 100);
        // Only shelves that take Gold are compared, with their price lowered to 70 percent.
        var timed =
            from shelf in TimedShop.All.SelectMany(shop => shop.Shelves)
            where shelf.Currency == ItemId.E_GOLD
            from ware in tables.Drop(shelf.DropId)!.m_dropInfoList
            select (
                ware.m_itemId,
                ware.m_amount,
                TimedShop.PriceOf(tables.Item(ware.m_itemId)!, ware.m_amount, shelf.Currency) * 70 / 100
            );

        // Makes sure that the simulated players' lots are there to be checked, since Assert.All
        // passes on an empty list.
        Assert.Equal(30, lots.Count);
        // What an offer costs must be at least the most Gold that its goods can bring.
        Assert.All(shelved.Concat(timed).Concat(lots.Select(lot => (lot.GoodsId, lot.Count, lot.Price))), offer =>
        {
            var item = tables.Item(offer.Item1)!;
            Assert.True(offer.Item3 >= MostGoldFor(item, offer.Item2), item.m_name);
        });

        // A ware is sold as it is, or turned into others first.
        double MostGoldFor(JxLocalItemInfo item, double count) =>
            count
            * Changes(item)
                .Append(item.m_sellPrice)
                .Append(item.m_isBinding ? 0 : BotTraders.Worth(item, 1, 0, AuctionTerms.FairPercent))
                .Max();

        // Gold counts as itself and ends the recursion; other goods go back through MostGoldFor,
        // so a chest inside a chest is followed too. The tables must hold no item that leads back
        // to itself, or this would not end.
        double Yield(int itemId, double count) => itemId == Gold ? count : MostGoldFor(tables.Item(itemId)!, count);

        // Yields what one piece brings for each way of turning it into something else, and nothing
        // for kinds that cannot be turned. The sell price appended by the caller keeps Max from
        // meeting an empty sequence.
        IEnumerable<double> Changes(JxLocalItemInfo item)
        {
            var contents = tables.Drop(item.m_packageReference)?.m_dropInfoList ?? [];
            switch (item.Kind)
            {
                case ItemType.E_CARD:
                    // A creature can be exchanged or taken apart. Both tables must have a row for
                    // its species, or the lookup fails here.
                    int species = item.m_characterId;
                    yield return tables
                        .ElfCenter.m_localPetExchangeDataList.Find(row => row.m_exchangePetId == species)!
                        .m_petExchangeItemList.Sum(part => Yield(part.m_itemId, part.m_itemNum));
                    // The amount is a text of possible numbers, and their average is used, so
                    // "2,3,4" counts as 3.
                    yield return tables
                        .Items.m_DisintegrateList.Find(row => row.m_petID == species)!
                        .m_materials.Sum(part =>
                            Yield(part.m_materialId, part.m_materialNum.Split(',').Average(int.Parse))
                        );
                    break;
                case ItemType.E_CHEST or ItemType.E_CONSUMABLE_ITEM:
                    // A rate between 0 and 1 is a chance, so 10 Gold at 0.25 is worth 2.5. With
                    // any other rate the part counts in full.
                    yield return contents.Sum(part =>
                        Yield(part.m_itemId, part.m_amount) * (part.m_dropRate is > 0 and < 1 ? part.m_dropRate : 1)
                    );
                    break;
                // The player chooses here, so the best parts are added up, as many as may be
                // picked. This case must stand before the general one for the same kind.
                case ItemType.E_DYNAMIC_CHEST when item.ChestKind.IsChoice:
                    yield return contents
                        .Select(part => Yield(part.m_itemId, part.m_amount))
                        .OrderDescending()
                        .Take(item.ChestPicks)
                        .Sum();
                    break;
                case ItemType.E_DYNAMIC_CHEST:
                    double Weight(JxLocalItemDrop.DropInfo part) => part.m_dropRate > 0 ? part.m_dropRate : 1;
                    // The average of the parts by weight, times the number of picks. Yields of 10
                    // and 20 with weights 1 and 3 average 17.5, so two picks are worth 35.
                    yield return item.ChestPicks
                        * contents.Sum(part => Weight(part) * Yield(part.m_itemId, part.m_amount))
                        / contents.Sum(Weight);
                    break;
            }
        }
    }

    /// <summary>Sends a request, and again as after a lost reply. True if it was not refused.</summary>
    private static bool Twice(TestClient client, ProtocolId id, object request, int number)
    {
        // Both sends carry the same key, which marks the second as a repeat of the first. The
        // number must therefore be a new one for each action.
        client.Send(id, request, key: $"{number}");
        // Judges the answer to the repeat, so an action that succeeded the first time has to be
        // answered as a success again.
        return client.Send(id, request, key: $"{number}").Last(frame => frame.Id == id).Code == 0;
    }

    private static long Sell(TestClient seller, AuctionSellCS offer)
    {
        seller.Send(E_AUCTION_SELL_5000012, offer);
        // Takes the highest id in the seller's list as the new lot, which relies on ids rising
        // with each listing.
        return seller.Received<AuctionMySellSC>(E_CHECK_MY_SELL_5000011).items.Max(lot => lot.id);
    }

    private TestClient Enter(string name) => _host.Join(PreparedSave.WellStocked, name).EnterAuction();

    private T Of<T>(TestClient client, Func<Player, T> read) => _host.Server.Edit(client.PlayerId, read);

    private int Held(TestClient client, int itemId) => Of(client, player => player.Get<Inventory>().Count(itemId));

    /// <summary>
    /// Counts what the traders hold themselves. Goods on offer and Gold in open bids are missing
    /// from it, so it can be compared only at times when no lot is open. Creature ids are sorted
    /// over all traders, so a change of owner makes no difference but a lost or doubled one does.
    /// </summary>
    private (long Gold, int Orbs, string Creatures) Totals(TestClient[] traders) =>
        (
            traders.Sum(trader => Held(trader, Gold)),
            traders.Sum(trader => Held(trader, StarOrb)),
            string.Join(
                ' ',
                traders
                    .SelectMany(trader =>
                        Of(trader, player => player.Get<Roster>().All.Select(card => card.id).ToList())
                    )
                    .Order()
            )
        );
}
