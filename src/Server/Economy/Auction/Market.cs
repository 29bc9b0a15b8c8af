namespace Fernreach.Server.Economy.Auction;

/// <summary>How many lots there are of each goods, by realm, so that a page never counts rows.</summary>
public sealed class MarketTally() : SavedState("market-tally")
{
    public Dictionary<int, Dictionary<int, int>> Realms { get; set; } = [];
}

/// <summary>Holds the open lots, and hands goods and gold to whom they are due, present or not.</summary>
public sealed class Market : Handler
{
    public RowList<Lot> Lots => Call.Rows<Lot>();

    public AuctionTerms Terms => new(Tables.TypedValue);

    /// <summary>The number of a realm's lots by goods id.</summary>
    public IReadOnlyDictionary<int, int> Tally(int realmId) =>
        Call.LookAtShared<MarketTally>().Realms.GetValueOrDefault(realmId) ?? [];

    /// <summary>What the filters know of all goods.</summary>
    public IReadOnlyList<Goods> Goods => Call.InMemory<GoodsCatalogue>().Of(Tables);

    public Lot Open(Lot lot)
    {
        lot.Branch = BranchOf(lot);
        Lots.Add(lot);
        Count(lot, 1);
        Call.Deadlines.Set(new LotEnds(lot.Id), lot.Ends);
        return lot;
    }

    /// <summary>Gives the leading bid back, and says why unless the leader knows.</summary>
    public void Refund(Lot lot, (string Title, string Reason)? letter)
    {
        if (Call.FindPlayer(lot.LeaderId) is not { } leader)
            return;
        leader.Get<Inventory>().Grant(ItemId.E_GOLD, lot.Price);
        if (letter is var (title, reason))
            leader
                .Get<Mailbox>()
                .Send(title, $"{reason} Your bid of {lot.Price:N0} gold for {NameOf(lot)} is back in your purse.");
    }

    /// <summary>The leader gets the goods and the seller the bid.</summary>
    public void Sell(Lot lot)
    {
        var (seller, buyer) = (Call.GetPlayer(lot.SellerId), Call.GetPlayer(lot.LeaderId));
        Close(lot, buyer);
        seller.Get<Inventory>().Grant(ItemId.E_GOLD, lot.Price);
        seller
            .Get<Mailbox>()
            .Send(
                "Your lot has sold",
                $"{buyer.Name} bought {NameOf(lot)} for {lot.Price:N0} gold, which is now in your purse."
            );
    }

    /// <summary>Ends a lot. The goods arrive even where there is no room for them.</summary>
    public void Close(Lot lot, Player receiver)
    {
        Lots.Remove(lot);
        Count(lot, -1);
        Call.Deadlines.Cancel(new LotEnds(lot.Id));
        // A bot uses up what it gets here, or its bag and storage would fill for ever.
        if (receiver.IsBot)
            return;
        if (lot.Creature is { } creature)
        {
            receiver.Get<Roster>().Add(creature, present: false);
            // It goes back to the storage that it came from, and not into a team that may be small on purpose.
            if (receiver.Id == lot.SellerId && receiver.Get<Formations>().Members().Count > 1)
                receiver.Get<Formations>().TurnAway(creature.id);
        }
        else
            receiver.Get<Inventory>().Grant(lot.GoodsId, lot.Count);
    }

    /// <summary>Lots of earlier versions have no branch.</summary>
    [Listens]
    private void SortOldLots(ServerStarted _) =>
        Lots.Where(lot => lot.Branch == null).ToList().ForEach(lot => lot.Branch = BranchOf(lot));

    [Listens]
    private void End(LotEnds due)
    {
        if (Lots.Find(due.LotId) is not { } lot)
            return;
        if (Call.FindPlayer(lot.LeaderId) is { } winner)
        {
            Sell(lot);
            winner
                .Get<Mailbox>()
                .Send(
                    "You won an auction",
                    $"Your bid of {lot.Price:N0} gold was the highest. You have received {NameOf(lot)}."
                );
            return;
        }
        var seller = Call.GetPlayer(lot.SellerId);
        Close(lot, seller);
        seller
            .Get<Mailbox>()
            .Send("Your lot did not sell", $"Nobody bid on {NameOf(lot)}, so it has come back to you.");
    }

    private int BranchOf(Lot lot) => Goods.FirstOrDefault(goods => goods.Id == lot.GoodsId)?.Branch ?? 0;

    private string NameOf(Lot lot) =>
        Tables.Item(lot.GoodsId)?.m_name
        + (lot.Creature is { } creature ? $" (level {creature.level})" : $" x{lot.Count}");

    private void Count(Lot lot, int change)
    {
        var realms = Call.Shared<MarketTally>().Realms;
        if (!realms.TryGetValue(lot.RealmId, out var tally))
            realms[lot.RealmId] = tally = [];
        if ((tally[lot.GoodsId] = tally.GetValueOrDefault(lot.GoodsId) + change) == 0)
            tally.Remove(lot.GoodsId);
    }
}
