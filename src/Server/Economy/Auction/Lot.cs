namespace Fernreach.Server.Economy.Auction;

/// <summary>Goods that the auction house holds, together with the gold of the leading bid.</summary>
/// <remarks>Each order of a market has an index that also holds the goods, so a filtered page reads only the rows that it shows.</remarks>
[IndexedBy(nameof(RealmId), nameof(Type), nameof(Ends), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(RealmId), nameof(Type), nameof(Price), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(RealmId), nameof(Type), nameof(BuyOut), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(RealmId), nameof(Type), nameof(Branch), nameof(Ends), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(RealmId), nameof(Type), nameof(Branch), nameof(Price), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(RealmId), nameof(Type), nameof(Branch), nameof(BuyOut), nameof(Id), nameof(GoodsId))]
[IndexedBy(nameof(SellerId))]
[IndexedBy(nameof(IsByBot), nameof(RealmId), nameof(Type), nameof(Ends))]
public sealed class Lot() : SavedRow("lots")
{
    public int RealmId { get; set; }
    public int SellerId { get; set; }
    public bool IsByBot { get; set; }
    public AuctionType Type { get; set; }

    /// <summary>The item; for a creature, the card of its species.</summary>
    public int GoodsId { get; set; }

    /// <summary>The branch of the goods. Lots of one branch cost alike, so looking for them among all by price takes long.</summary>
    public int? Branch { get; set; }
    public int Count { get; set; } = 1;
    public int StartPrice { get; set; }

    /// <summary>The leading bid, or the start price while there is none.</summary>
    public int Price { get; set; }
    public int BuyOut { get; set; }

    /// <summary>0 while nobody has bid.</summary>
    public int LeaderId { get; set; }

    /// <summary>The price as the seller was last shown it, from which the client works out the penalty.</summary>
    public int PriceShown { get; set; }
    public int Hours { get; set; }
    public DateTimeOffset Ends { get; set; }
    public Card? Creature { get; set; }
}

/// <summary>A lot's time is up.</summary>
[Stored("lot-ends")]
public sealed record LotEnds(long LotId) : Deadline;

/// <summary>The player has put a lot up, or has taken the lead on one that stays open.</summary>
public sealed record LotPriced(Lot Lot) : GameEvent;

/// <summary>The player is about to be shown the first page of a market.</summary>
public sealed record MarketVisited(AuctionType Type) : GameEvent;
