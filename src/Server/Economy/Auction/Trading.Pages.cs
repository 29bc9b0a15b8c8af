/*
 * Answers requests for a market page, for the player's own lots and for the details of a creature
 * on offer. A page starts from the realm's lots or from those the player has bid on, turns the
 * filters into goods ids by way of the market's catalogue and tally, then sorts, cuts and
 * describes the rows. Reading also writes: listing own lots records the price shown, on which
 * taking a lot down depends, and listing bids drops ended lots from the player's state.
 */
namespace Fernreach.Server.Economy.Auction;

// What the player is shown of the markets.
public sealed partial class Trading
{
    public const int LotsPerPage = 10;

    /// <summary>
    /// Any number but that of items counts as creatures, so an unknown one is not refused.
    /// </summary>
    private static AuctionType TypeOf(int number) =>
        number == (int)AuctionType.Item ? AuctionType.Item : AuctionType.Pet;

    private static RowQuery<Lot> Sorted(RowQuery<Lot> lots, int sort)
    {
        // An even number above zero is the descending form of the odd one before it: 4 orders by
        // the same column as 3, from the top down.
        bool isDescending = sort > 0 && sort % 2 == 0;
        return (AuctionSort)(isDescending ? sort - 1 : sort) switch
        {
            AuctionSort.Bid => lots.OrderBy(lot => lot.Price, isDescending),
            AuctionSort.BuyOut => lots.OrderBy(lot => lot.BuyOut, isDescending),
            _ => lots.OrderBy(lot => lot.Ends, isDescending),
        };
    }

    /// <summary>Names the goods that are wanted, or those that are not: the database takes in the shorter list sooner.</summary>
    private static RowQuery<Lot> Among(RowQuery<Lot> lots, List<int> wanted, List<int> offered)
    {
        // Of 10 goods on offer, 3 wanted are named themselves, while for 8 wanted the other 2 are
        // ruled out. Ruling out works only if the offered list covers all goods that the lots can
        // hold; one missing there would slip through the filter.
        if (wanted.Count <= offered.Count / 2)
            return lots.Where(lot => wanted.Contains(lot.GoodsId));
        List<int> others = [.. offered.Except(wanted)];
        return lots.Where(lot => !others.Contains(lot.GoodsId));
    }

    private static IEnumerable<AuctionItem.Attribute> Talents(Card creature) =>
        creature.individualAbility.Select(talent => new AuctionItem.Attribute
        {
            type = talent.type,
            value = talent.value,
        });

    [Handles(ProtocolId.E_GET_AUCTION_INFO_LIST_5000010)]
    private AuctionInfoSC ListPage(AuctionInfoCS request)
    {
        Get<AuctionAddress>().RequireAdmitted();
        var type = TypeOf(request.itemType);
        // Comes before the lots and the tally are read, so that what the bots restock in answer
        // can still appear on this page.
        if (request is { isMy: false, page: <= 1 })
            Player.Raise(new MarketVisited(type));

        var lots = request.isMy ? LotsBidOn() : Market.Lots.Where(lot => lot.RealmId == Player.RealmId);
        lots = lots.Where(lot => lot.Type == type);

        // Every filter is a question about the goods, so it comes down to a set of their ids.
        var tally = Market.Tally(Player.RealmId);
        var offered = Market.Goods.Where(goods => goods.Type == type && tally.ContainsKey(goods.Id)).ToList();
        var wanted = offered.FindAll(goods => goods.Matches(request));
        // Two distinct branches are enough to know that there are several, and the pattern fits
        // exactly one. The offered goods shrink along with the lots, so if the whole branch is
        // wanted, no filter by id is needed.
        if (wanted.Select(goods => goods.Branch).Distinct().Take(2).ToList() is [var branch])
        {
            lots = lots.Where(lot => lot.Branch == branch);
            offered.RemoveAll(goods => goods.Branch != branch);
        }
        if (wanted.Count < offered.Count)
            lots = Among(lots, wanted.ConvertAll(goods => goods.Id), offered.ConvertAll(goods => goods.Id));
        // The tally covers the whole realm, so it cannot tell how many lots the player has bid on;
        // those rows are counted.
        int count = request.isMy ? lots.Count() : wanted.Sum(goods => tally[goods.Id]);

        // Rounds up: 23 lots make (23 + 9) / 10 = 3 pages. No lots still make 1, which keeps the
        // range of the clamp below valid; asking for page 7 of 3 gives page 3.
        AuctionPage page = new() { allpage = Math.Max(1, (count + LotsPerPage - 1) / LotsPerPage) };
        page.curpage = Math.Clamp(request.page, 1, page.allpage);
        page.aitem.AddRange(
            Sorted(lots, request.sort)
                .Skip((page.curpage - 1) * LotsPerPage)
                .Take(LotsPerPage)
                .ToList()
                .Select(Describe)
        );
        return new() { pageInfo = page };
    }

    [Handles(ProtocolId.E_CHECK_MY_SELL_5000011)]
    private AuctionMySellSC ListOwn(AuctionMySellCS request)
    {
        Get<AuctionAddress>().RequireAdmitted();
        var lots = OwnLots(TypeOf(request.type)).ToList();
        // TakeDown compares this with the current price, and refuses if a bid has changed it
        // since.
        lots.ForEach(lot => lot.PriceShown = lot.Price);
        AuctionMySellSC mine = new() { allCount = lots.Count };
        mine.items.AddRange(lots.Select(Describe));
        return mine;
    }

    [Handles(ProtocolId.E_AUCTION_CHECK_PET_INFO_5000015)]
    private AuctionPetInfoSC Inspect(AuctionPetInfoCS request)
    {
        var creature = Find(request.id)?.Creature;
        // A lot of items has no creature, so it is refused just like one that has ended.
        Require(creature != null, Gone);
        AuctionCard card = new()
        {
            cardId = creature.cardId,
            name = creature.name,
            lv = creature.level,
            exp = creature.exp,
            gender = creature.gender,
            personalityId = creature.personalityId,
            featureId = creature.characteristicId,
        };
        card.attr.AddRange(Talents(creature));
        card.skills.AddRange(
            creature.skills.Where(move => move.@using).OrderBy(move => move.order).Select(move => move.skillId)
        );
        return new() { card = card };
    }

    private RowQuery<Lot> LotsBidOn()
    {
        List<long> open = [.. State.BidOn.Where(id => Market.Lots.Find(id) != null)];
        State.BidOn = [.. open];
        return Market.Lots.Where(lot => open.Contains(lot.Id));
    }

    private AuctionItem Describe(Lot lot)
    {
        // The time left is rounded up, so a lot with 0.2 seconds to go shows 1 and not 0.
        AuctionItem shown = new()
        {
            id = lot.Id,
            type = (int)lot.Type,
            time = (int)Math.Ceiling((lot.Ends - Now).TotalSeconds),
            startingPrice = lot.StartPrice,
            curPrice = lot.Price,
            oncePrice = lot.BuyOut,
            isMaxPrice = lot.LeaderId == Player.Id,
            sellHour = lot.Hours,
        };
        if (lot.Creature is not { } creature)
        {
            (shown.itemId, shown.num) = (lot.GoodsId, lot.Count);
            return shown;
        }
        (shown.cardId, shown.lv, shown.gender) = (creature.cardId, creature.level, creature.gender);
        (shown.featureId, shown.personalityId) = (creature.characteristicId, creature.personalityId);
        shown.maxAttrNum = creature.individualAbility.Count(talent => talent.value >= Roster.MaxIndividualValue);
        shown.attr.AddRange(Talents(creature));
        return shown;
    }
}
