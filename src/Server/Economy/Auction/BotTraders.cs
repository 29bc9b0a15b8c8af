namespace Fernreach.Server.Economy.Auction;

/// <summary>The simulated players have another look at a lot.</summary>
[Stored("bots-view-lot")]
public sealed record BotsViewLot(long LotId) : Deadline;

/// <summary>
/// What the simulated players do in the auction house. They pay people no more than the fair price and open their own
/// lots at no less, so buying from one to sell to another gains nothing.
/// </summary>
public sealed class BotTraders : Handler
{
    private const int ItemLots = 30;
    private const int CreatureLots = 15;

    /// <summary>A stack is worth up to about this much at its lowest price, and nothing dearer is offered.</summary>
    private const int StackWorth = 1500;
    private const int LargestStack = 20;
    private const int RarestCreature = (int)PetRare.EPIC;
    private const int LowestLevel = 5;

    /// <summary>A few creatures are out of the visitor's reach for now.</summary>
    private const int LevelsAhead = 4;
    private const int PercentPerLevel = 2;

    /// <summary>The most that a keeping fee can come to with these goods.</summary>
    private const int FeeReserve = 1000;

    private static readonly TimeSpan Soon = TimeSpan.FromMinutes(10);

    private Market Market => Call.Get<Market>();

    /// <summary>A share of the lowest start price, which for a creature grows with its level.</summary>
    public static long Worth(JxLocalItemInfo goods, int count, int level, int percent) =>
        (long)goods.m_startingPrice * count * percent * (100 + PercentPerLevel * Math.Max(0, level - 1)) / (100 * 100);

    /// <summary>
    /// Brings a market up to strength. The server is off whenever the game is, so the new lots count as put up at some
    /// time since then; one always ends within minutes.
    /// </summary>
    public void Restock(Player visitor, AuctionType type)
    {
        var theirs = Market.Lots.Where(lot =>
            lot.IsByBot == true && lot.RealmId == visitor.RealmId && lot.Type == type
        );
        var soon = Now + Soon;
        if (!theirs.Where(lot => lot.Ends <= soon).Any())
            PutUp(visitor, type, _ => Soon * Between(0.5, 1));
        for (
            int missing = (type == AuctionType.Item ? ItemLots : CreatureLots) - theirs.Count();
            missing > 0;
            missing--
        )
            PutUp(visitor, type, whole => Soon + (whole - Soon) * Math.Pow(Random.NextDouble(), 2));
    }

    /// <summary>A rival answers a bid within a minute or two; a new lot takes longer to be noticed.</summary>
    public void Notice(Lot lot) => ViewIn(lot, lot.LeaderId == 0 ? Between(2, 10) : Between(0.5, 1.5));

    [Listens]
    private void View(BotsViewLot due)
    {
        if (Market.Lots.Find(due.LotId) is not { } lot || Tables.Item(lot.GoodsId) is not { } goods)
            return;
        long most = Worth(
            goods,
            lot.Count,
            lot.Creature?.level ?? 0,
            lot.IsByBot ? AuctionTerms.RivalryPercent : AuctionTerms.FairPercent
        );
        bool buysOut = !lot.IsByBot && lot.LeaderId != 0 && lot.BuyOut <= most;
        int price = buysOut ? lot.BuyOut : Market.Terms.LowestBid(lot.Price, lot.BuyOut);
        var bidder =
            price > most
                ? null
                : AnyTrader(lot.RealmId, price, bot =>
                    bot.Get<Trading>().Objection(lot) == null && (buysOut || bot.Id != lot.LeaderId)
                );
        if (bidder?.Get<Trading>().Bid(lot, price) == true && !lot.IsByBot && price < lot.BuyOut)
            ViewIn(lot, Between(10, 40));
    }

    private double Between(double least, double most) => double.Lerp(least, most, Random.NextDouble());

    private T AnyOf<T>(IReadOnlyList<T> choices) => choices[Random.Next(choices.Count)];

    private void ViewIn(Lot lot, double minutes) =>
        Call.Deadlines.Set(new BotsViewLot(lot.Id), Now.AddMinutes(minutes));

    private Player? AnyTrader(int realmId, int gold, Func<Player, bool> isFit) =>
        Call.Get<Population>()
            .In(realmId)
            .OrderBy(_ => Random.Next())
            .FirstOrDefault(bot =>
                bot.Get<AuctionAddress>().IsOfAge && isFit(bot) && bot.Get<Inventory>().Count(ItemId.E_GOLD) >= gold
            );

    /// <param name="timeLeft">Given the lot's whole duration.</param>
    private void PutUp(Player visitor, AuctionType type, Func<TimeSpan, TimeSpan> timeLeft)
    {
        if (AnyTrader(visitor.RealmId, FeeReserve, bot => bot.Get<Trading>().HasRoomFor(type)) is not { } seller)
            return;
        var creature = type == AuctionType.Pet ? Catch(seller, visitor) : null;
        var goods = creature == null ? FindItem() : seller.Get<Trading>().CardOf(creature.cardId);
        int count = creature == null ? Random.Next(Math.Min(StackWorth / goods.m_startingPrice, LargestStack)) + 1 : 1;
        int start = (int)(Worth(goods, count, creature?.level ?? 0, AuctionTerms.FairPercent) * Between(1, 1.04));
        AuctionSellCS offer = new()
        {
            itemId = goods.m_id,
            num = count,
            curPrice = start,
            oncePrice = (int)(Market.Terms.LowestBuyOut(start) * Between(1.1, 1.35)),
            time = AnyOf(Market.Terms.Durations),
        };
        if (Market.Terms.CouponId != 0)
            seller.Get<Inventory>().Grant(Market.Terms.CouponId, goods.m_auctionCouponCost);
        var whole = TimeSpan.FromHours(offer.time);
        seller.Get<Trading>().PutUp(offer, creature, age: whole - timeLeft(whole));
    }

    /// <summary>Every tab of the market is as likely as the others, however many items belong to it.</summary>
    private JxLocalItemInfo FindItem() =>
        AnyOf(
            AnyOf(
                Tables
                    .Items.m_itemList.Where(item =>
                        item
                            is {
                                TakesRoom: true,
                                m_isBinding: false,
                                m_startingPrice: <= StackWorth,
                                m_qulity: <= (int)ItemQuality.E_PURPLE
                            }
                    )
                    .GroupBy(AuctionTerms.TabOf, (_, items) => items.ToList())
                    .ToList()
            )
        );

    private Card Catch(Player bot, Player visitor)
    {
        var species = AnyOf(
            Tables.Pets.m_characterList.FindAll(row =>
                row is { m_isInHandBook: true, m_rare: <= RarestCreature }
                && Tables.Pets.FirstFormOf(row) == row
                && row.m_type != (int)AttrType.E_TYPE_IMPR_MAT
            )
        );
        int highest = Math.Min(bot.Get<Profile>().State.Level, visitor.Get<Profile>().State.Level + LevelsAhead);
        return bot.Get<Roster>().Roll(species.m_id, Random.Next(LowestLevel, highest + 1));
    }
}
