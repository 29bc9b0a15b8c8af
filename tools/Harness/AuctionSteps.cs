namespace Fernreach.Harness;

/// <summary>Steps in the auction house.</summary>
public static class AuctionSteps
{
    /// <summary>From the main screen to the first page of the creature market.</summary>
    public static Game EnterAuction(this Game game) => game.Click("Auction").WaitFor("Auction House").Settle();

    public static Game ToItems(this Game game) => game.Click("Switch/Other").Settle();

    /// <summary>The player's own lots of a market, and the goods that could be put up.</summary>
    public static Game ToSales(this Game game, AuctionType type)
    {
        game.Click("My trade");
        return (type == AuctionType.Item ? game.ToItems() : game).Click("Sell").Settle();
    }

    public static Game SearchFor(this Game game, string keyword) =>
        game.Fill("Keyword", keyword).Click("Search").Settle();

    /// <summary>Waits until every request has been answered.</summary>
    public static Game Settle(this Game game) => game.Step(2).WaitFor(() => !HttpMgr.IsBusy).Step();

    /// <summary>Has a player put up items that come from nowhere, for the shortest time.</summary>
    public static long PutUp(this Player seller, int itemId, int count, int start, int buyOut) =>
        seller
            .Get<Trading>()
            .PutUp(
                new()
                {
                    itemId = itemId,
                    num = count,
                    curPrice = start,
                    oncePrice = buyOut,
                    time = 12,
                },
                null
            )
            .Id;
}
