/*
 * Stocks two separate servers with 100 and 10,000 lots and reports how many times longer a page
 * takes from the larger. Stock fills a market directly through the server's dispatcher and returns
 * a delegate that sends one request as a player and times it. Pages puts the same requests to both
 * delegates and yields the worst ratio.
 */
using System.Diagnostics;

namespace Fernreach.Harness.Benchmarks;

/// <summary>Times a page of the auction house in a large market against one in a small market.</summary>
public static class MarketBench
{
    private const int Rounds = 200;

    private static readonly AuctionInfoCS[] Requests =
    [
        new()
        {
            itemType = (int)AuctionType.Item,
            branch = (int)AuctionItemType.TAKEALONG,
            sort = (int)AuctionSort.Bid,
            page = 1,
        },
        new()
        {
            itemType = (int)AuctionType.Item,
            keyword = "e",
            sort = (int)AuctionSort.BuyOut + 1,
            page = 2,
        },
        new()
        {
            itemType = (int)AuctionType.Pet,
            eggGroups = { 1, 3 },
            sort = (int)AuctionSort.TimeLeft,
            page = 1,
        },
        new()
        {
            itemType = (int)AuctionType.Item,
            keyword = "Tonic",
            sort = (int)AuctionSort.Bid,
            page = 1,
        },
    ];

    public static IEnumerable<(string Name, double Value)> Pages()
    {
        using Sandbox small = new(),
            large = new();
        var (askSmall, askLarge) = (Stock(small.Server, 100), Stock(large.Server, 10_000));
        // The maximum is reported, so that one kind of request that grows badly with the market is
        // not hidden by the others.
        yield return ("market_ratio", Requests.Max(Ratio));

        double Ratio(AuctionInfoCS request)
        {
            // Small and large take turns, so a slow spell of the machine falls on both. ToList is
            // needed because the pairs are read twice below; without it, each median would send
            // the requests anew.
            var pairs = Enumerable
                .Range(0, Rounds)
                .Select(_ => (Small: askSmall(request), Large: askLarge(request)))
                .ToList();
            var (few, many) = (Median(pairs.Select(pair => pair.Small)), Median(pairs.Select(pair => pair.Large)));
            Console.Error.WriteLine($"A page took {few:0.00} ms from 100 lots and {many:0.00} ms from 10,000.");
            return many / few;
        }
    }

    /// <summary>
    /// Expects exactly Rounds values, and of 200 takes index 100, the upper of the two middle ones.
    /// </summary>
    private static double Median(IEnumerable<double> times) => times.Order().ElementAt(Rounds / 2);

    /// <returns>What asks for a page and tells the milliseconds that the server took to answer.</returns>
    private static Func<AuctionInfoCS, double> Stock(StandInServer server, int lots)
    {
        string session = new Crowd(server, 1, Vector3.Zero).Sessions[0];
        // A fixed seed repeats the same draws of goods, prices and durations in each run, which
        // keeps the figures comparable.
        Random random = new(1);
        server.Dispatcher.Run(call =>
        {
            var player = call.OnlinePlayers.Single();
            player.Get<AuctionAddress>().State.IsAdmitted = true;
            var traded = call.Tables.Items.m_itemList.FindAll(item => !item.m_isBinding);
            for (int i = 0; i < lots; i++)
            {
                var goods = traded[random.Next(traded.Count)];
                var creature =
                    goods.Kind == ItemType.E_CARD ? player.Get<Roster>().Roll(goods.m_characterId, 10) : null;
                // The price lies between the starting price and just under its double: a start of
                // 100 gives 100 to 199, and so a buy-out of 200 to 398.
                int price = goods.m_startingPrice + random.Next(goods.m_startingPrice);
                call.Get<Market>()
                    .Open(
                        new()
                        {
                            RealmId = player.RealmId,
                            SellerId = player.Id,
                            Type = creature == null ? AuctionType.Item : AuctionType.Pet,
                            GoodsId = goods.m_id,
                            Creature = creature,
                            Price = price,
                            BuyOut = 2 * price,
                            Ends = call.Now.AddHours(1 + 47 * random.NextDouble()),
                        }
                    );
            }
        });
        return request =>
        {
            long start = Stopwatch.GetTimestamp();
            // A refusal may come back faster than a page, so it ends the benchmark instead of
            // entering the median.
            if (WirePlayer.Send(server, session, ProtocolId.E_GET_AUCTION_INFO_LIST_5000010, request).Code != 0)
                throw new InvalidOperationException("The page was refused.");
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        };
    }
}
