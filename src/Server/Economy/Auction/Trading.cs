namespace Fernreach.Server.Economy.Auction;

public sealed class TradingState() : SavedState("trading")
{
    /// <summary>The lots on which the player has bid. Those that have ended are dropped when the list is next shown.</summary>
    public HashSet<long> BidOn { get; set; } = [];
}

/// <summary>A player's selling and bidding. Simulated players go through the same rules.</summary>
public sealed partial class Trading : Feature<TradingState>
{
    private const string Gone = "That lot has ended.";

    private Market Market => Call.Get<Market>();

    private AuctionTerms Terms => Market.Terms;

    private Inventory Inventory => Get<Inventory>();

    public bool HasRoomFor(AuctionType type) =>
        OwnLots(type).Count() < Terms.Limit(type, Get<MonthCards>().Has(MonthCardPerk.AuctionUpCount));

    /// <summary>Why the player may not bid on a lot at any price; null if they may.</summary>
    public string? Objection(Lot lot) => lot.SellerId == Player.Id ? "You cannot bid on your own lot." : null;

    /// <summary>Checks and charges for a lot whose goods have been taken from their owner, and opens it.</summary>
    /// <param name="age">How long ago it counts as put up.</param>
    public Lot PutUp(AuctionSellCS offer, Card? creature, TimeSpan age = default)
    {
        var goods = creature == null ? Inventory.Row(offer.itemId) : CardOf(creature.cardId);
        var (type, count) = creature == null ? (AuctionType.Item, offer.num) : (AuctionType.Pet, 1);
        Require(!goods.m_isBinding && (creature != null || goods.TakesRoom), $"{goods.m_name} cannot be traded.");
        Require(count > 0, "Choose how many to sell.");
        Require(Terms.Durations.Contains(offer.time), "Choose how long the auction lasts.");
        long floor = (long)goods.m_startingPrice * count;
        Require(offer.curPrice >= floor, $"The start price must be at least {floor:N0}.");
        Require(
            offer.oncePrice >= Terms.LowestBuyOut(offer.curPrice),
            $"The buy-out price must be at least {Terms.LowestBuyOut(offer.curPrice):N0}."
        );
        Require(offer.oncePrice <= AuctionTerms.HighestPrice, $"No price may be above {AuctionTerms.HighestPrice:N0}.");
        Require(HasRoomFor(type), "You have as many lots of that kind as you may.");
        Inventory.Charge(ItemId.E_GOLD, Terms.KeepingFee(offer.curPrice, offer.time));
        if (Terms.CouponId != 0)
            Inventory.Charge(Terms.CouponId, goods.m_auctionCouponCost);

        var lot = Market.Open(
            new()
            {
                RealmId = Player.RealmId,
                SellerId = Player.Id,
                IsByBot = Player.IsBot,
                Type = type,
                GoodsId = goods.m_id,
                Count = count,
                Creature = creature,
                StartPrice = offer.curPrice,
                Price = offer.curPrice,
                BuyOut = offer.oncePrice,
                Hours = offer.time,
                Ends = Now + TimeSpan.FromHours(offer.time) - age,
            }
        );
        Player.Raise(new LotPriced(lot));
        return lot;
    }

    /// <summary>Takes the lead, or buys the lot if the price reaches its buy-out. False if the price is too low.</summary>
    public bool Bid(Lot lot, int price)
    {
        if (Objection(lot) is { } objection)
            throw new Refusal(objection);
        if (price < Terms.LowestBid(lot.Price, lot.BuyOut))
            return false;
        bool buysOut = price >= lot.BuyOut;
        Market.Refund(
            lot,
            lot.LeaderId == Player.Id
                ? null
                : ("You were outbid", buysOut ? "Someone paid the buy-out price." : "Someone has bid more.")
        );
        (lot.LeaderId, lot.Price) = (Player.Id, Math.Min(price, lot.BuyOut));
        Inventory.Charge(ItemId.E_GOLD, lot.Price);
        if (buysOut)
            Market.Sell(lot);
        else
            Player.Raise(new LotPriced(lot));
        return true;
    }

    /// <summary>The item that stands for a species.</summary>
    public JxLocalItemInfo CardOf(int speciesId) =>
        Tables.Items.m_itemList.Find(item => item.Kind == ItemType.E_CARD && item.m_characterId == speciesId)
        ?? throw new Refusal("There is no such creature.");

    [Handles(ProtocolId.E_AUCTION_SELL_5000012)]
    private void Sell(AuctionSellCS request)
    {
        Get<AuctionAddress>().RequireAdmitted();
        Card? creature = null;
        if (request.type == (int)AuctionType.Item)
            Inventory.Charge(request.itemId, request.num);
        else
        {
            creature = Get<Roster>().Consume(request.cId, CreatureUse.Auction);
            creature.following = false;
        }
        SendOwnLots(PutUp(request, creature).Type);
    }

    /// <summary>A bid that another has overtaken, or that comes too late, is no error: the client shows the page anew.</summary>
    [Handles(ProtocolId.E_AUCTION_BID_5000013)]
    private AuctionBidSC Bid(AuctionBidCS request)
    {
        if (Find(request.id) is not { } lot || !Bid(lot, request.pri))
            return new() { isSuccess = false };
        State.BidOn.Add(lot.Id);
        return new() { isSuccess = true, aitem = Describe(lot) };
    }

    [Handles(ProtocolId.E_AUCTION_CANCEL_SELL_5000014)]
    private void TakeDown(AuctionCancelCS request)
    {
        var lot = Find(request.id);
        Require(lot != null, Gone);
        Require(lot.SellerId == Player.Id, "That is not your lot.");
        Require(lot.Price == lot.PriceShown, "Someone has just bid on it, so the penalty has changed.");
        Inventory.Charge(ItemId.E_GOLD, Terms.Penalty(lot.StartPrice, lot.Price));
        Market.Refund(lot, ("A lot was taken down", "The seller has ended the auction."));
        Market.Close(lot, Player);
        SendOwnLots(lot.Type);
    }

    private Lot? Find(long id)
    {
        Get<AuctionAddress>().RequireAdmitted();
        return Market.Lots.Find(id) is { } lot && lot.RealmId == Player.RealmId ? lot : null;
    }

    private RowQuery<Lot> OwnLots(AuctionType type) =>
        Market.Lots.Where(lot => lot.SellerId == Player.Id && lot.Type == type);

    private void SendOwnLots(AuctionType type) =>
        Push(ProtocolId.E_CHECK_MY_SELL_5000011, ListOwn(new() { type = (int)type }));
}
