namespace Fernreach.Server.Economy.Auction;

/// <summary>Tells the <see cref="BotTraders"/> what a person does in the auction house.</summary>
public sealed class BotTradersWatch : Feature
{
    private bool IsWatched => Call.Options.HasBots && !Player.IsBot;

    [Listens]
    private void Restock(MarketVisited visit)
    {
        if (IsWatched)
            Call.Get<BotTraders>().Restock(Player, visit.Type);
    }

    [Listens]
    private void Notice(LotPriced priced)
    {
        if (IsWatched)
            Call.Get<BotTraders>().Notice(priced.Lot);
    }
}
