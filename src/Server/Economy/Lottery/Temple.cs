/*
 * Prices the summoning pools, takes payment, draws prizes and grants them. SummonOnce and
 * SummonTenfold take the same path: PoolOf, RequireReady, payment, then Summon, which grants the
 * points and calls Give for each draw. LastFree is the only saved state; IsFree and SinglePrice
 * compare it with the start of today, so the free summons returns at midnight without any event.
 */
namespace Fernreach.Server.Economy.Lottery;

public sealed class TempleState() : SavedState("temple")
{
    /// <summary>When each pool last gave a free summons, by its mode.</summary>
    public Dictionary<int, DateTimeOffset> LastFree { get; set; } = [];
}

/// <summary>Summons. Each pool gives one for free every day; every summons earns points for the <see cref="ScoreShops"/>.</summary>
public sealed class Temple : Feature<TempleState>
{
    public const SystemType Function = SystemType.E_RB_CAPSULE_EGG;
    private const int FullPrice = 100;

    /// <summary>In every round one pool in turn gives its tenfold summons for this percentage.</summary>
    private const int SalePrice = 90;

    private EventCalendar Calendar => Get<EventCalendar>();

    private SummonPool OnSale => SummonPool.All[Calendar.Round.Turn(SummonPool.All.Count)];

    /// <summary>Adds the prices and prizes to the mall's catalogue, in which the client looks for them by position.</summary>
    public void Describe(MallInfoSC mall)
    {
        foreach (var pool in SummonPool.All)
        {
            var single = SinglePrice(pool);
            mall.expendList.Add(single);
            // Place 0 gets the ids 1 and 2, place 1 gets 3 and 4. This is the full tenfold price;
            // the round's percentage is sent by Settings and applied in SummonTenfold.
            mall.expendList.Add(new() { operationId = single.operationId + 1, expendCount = pool.TenfoldPrice });
            // The order is the list's length before the entry is added, and so its position in the
            // whole list, across pools.
            foreach (var prize in Tables.Prizes(pool.DropId))
                mall.showItemList.Add(
                    new()
                    {
                        lotteryType = pool.LotteryType,
                        order = mall.showItemList.Count,
                        itemId = prize.m_itemId,
                        itemCount = prize.m_amount,
                    }
                );
        }
    }

    private static SummonPool PoolOf(int mode) =>
        SummonPool.All.FirstOrDefault(pool => pool.Mode == mode) ?? throw new Refusal("The temple has no such egg.");

    private int TenfoldPercent(SummonPool pool) => pool == OnSale ? SalePrice : FullPrice;

    /// <summary>
    /// A pool missing from LastFree yields the default date, in the year 1, and so counts as not
    /// yet used today.
    /// </summary>
    private bool IsFree(SummonPool pool) =>
        Get<Levels>().IsOpen(Function)
        && State.LastFree.GetValueOrDefault(pool.Mode) < Calendar.StartOf(Calendar.Today);

    /// <summary>The wait for the next free summons is told as a cooldown that ends at midnight.</summary>
    private MallExpendModel SinglePrice(SummonPool pool)
    {
        // prevTime lies one day before the cooldown's end. That end is the coming midnight if
        // today's summons is spent, otherwise the midnight that began today, so the wait is
        // already over. cooldownTime is in seconds, prevTime in milliseconds.
        var today = Calendar.StartOf(Calendar.Today);
        bool isSpent = State.LastFree.GetValueOrDefault(pool.Mode) >= today;
        return new()
        {
            operationId = pool.Place * 2 + 1,
            expendCount = pool.Price,
            totalFreeTimes = 1,
            freeCount = IsFree(pool) ? 1 : 0,
            cooldownTime = (int)TimeSpan.SecondsPerDay,
            prevTime = Calendar.StartOf(Calendar.Today.AddDays(isSpent ? 1 : 0)).AddDays(-1).ToUnixTimeMilliseconds(),
        };
    }

    /// <summary>
    /// The money fields describe the Gold pool, and the gold fields the Crystal pool.
    /// </summary>
    [Handles(ProtocolId.E_EGG_MSG_251010)]
    [Renewed]
    private SummonActivityInfoSC Settings() =>
        new()
        {
            moneyOnceDiscount = FullPrice,
            moneyTenTimesDiscount = TenfoldPercent(SummonPool.Gold),
            goldOnceDiscount = FullPrice,
            goldTenTimesDiscount = TenfoldPercent(SummonPool.Crystal),
            moneyOnceScore = SummonPool.Gold.Points,
            moneyTenScore = SummonPool.Gold.Points * SummonPool.Tenfold,
            goldOnceScore = SummonPool.Crystal.Points,
            goldTenScore = SummonPool.Crystal.Points * SummonPool.Tenfold,
            moneyPicture = "lottery_bg2.png",
            goldPicture = "lottery_bg4.png",
            notice =
                "Each egg answers once a day for free, and every summons earns points for the two shops.\n\n"
                + "A tenfold summons brings an extra creature. "
                + $"This week it costs less at the {(OnSale == SummonPool.Gold ? "Amber" : "Star")} Egg.",
        };

    [Handles(ProtocolId.E_RECHARGE_HERO_ONE_MSG_7201)]
    private SummonHeroSC SummonOnce(SummonHeroCS request)
    {
        var pool = PoolOf(request.mode);
        // Comes before the free summons is marked or anything is charged, so a refusal here costs
        // nothing.
        RequireReady(prizes: 1);
        if (IsFree(pool))
            State.LastFree[pool.Mode] = Now;
        else
            Pay(pool, 1, pool.Price);
        // SinglePrice reads LastFree, so it must follow the marking above for the reply to show
        // the free summons as spent.
        var (prize, price) = (Summon(pool, 1)[0], SinglePrice(pool));
        return new()
        {
            lottery = prize,
            operationId = price.operationId,
            freeCount = price.freeCount,
            prevTime = price.prevTime,
        };
    }

    [Handles(ProtocolId.E_RECHARGE_HERO_TEN_MSG_7202)]
    private SummonHeroTenSC SummonTenfold(SummonHeroTenCS request)
    {
        var pool = PoolOf(request.mode);
        RequireReady(SummonPool.TenfoldPrizes);
        // Multiplies before dividing, since 90 / 100 is 0 in whole numbers. On sale, a price of
        // 995 becomes 895, with the fraction dropped.
        Pay(pool, SummonPool.Tenfold, pool.TenfoldPrice * TenfoldPercent(pool) / FullPrice);
        // The extra prize is drawn from creatures alone. Draw needs at least one choice, so each
        // pool's drop must hold an E_CARD item.
        var creatures = Tables
            .Prizes(pool.DropId)
            .FindAll(prize => Tables.Item(prize.m_itemId)!.Kind == ItemType.E_CARD);
        SummonHeroTenSC reply = new();
        reply.lotterys.AddRange([.. Summon(pool, SummonPool.Tenfold), Give(Random.Draw(creatures))]);
        return reply;
    }

    /// <summary>Room is asked for before the draw, so that a refusal never depends on luck.</summary>
    private void RequireReady(int prizes)
    {
        Get<Levels>().RequireOpen(Function);
        Require(
            Get<Formations>().StoredCount + prizes <= Get<Capacities>().Of(UpperLimitType.Computer),
            prizes == 1 ? "Your storage is full." : $"Your storage needs room for {prizes} creatures."
        );
    }

    private void Pay(SummonPool pool, int times, int price)
    {
        var inventory = Get<Inventory>();
        // One E_NIUDAN_QUAN pays for one Crystal summons and is used before the currency. The two
        // are not mixed: with one too few, the whole price is charged.
        if (pool == SummonPool.Crystal && inventory.Count(ItemId.E_NIUDAN_QUAN) >= times)
            inventory.Charge(ItemId.E_NIUDAN_QUAN, times);
        else
            inventory.Charge(pool.Currency, price);
    }

    private List<LotteryMsg> Summon(SummonPool pool, int times)
    {
        Get<Inventory>().IsSilent = true;
        Get<Inventory>().Grant(ItemId.E_INTEGRAL, pool.Points * times);
        Player.Raise(new Summoned(times));
        // The spread runs the query here, once, which matters because Give grants each prize as it
        // is drawn.
        return [.. Enumerable.Range(0, times).Select(_ => Give(Random.Draw(Tables.Prizes(pool.DropId))))];
    }

    private LotteryMsg Give(ItemMsg prize)
    {
        // A card becomes one creature in the roster, and its reply carries the new creature's id
        // instead of an item and count.
        if (Tables.Item(prize.itemId) is { Kind: ItemType.E_CARD } card)
            return new() { cardId = card.m_characterId, petId = Get<Roster>().Grant(card.m_characterId, level: 1).id };
        Get<Inventory>().Grant([prize]);
        return new() { itemId = prize.itemId, count = prize.itemCount };
    }

    /// <summary>The client asks for the prices only at login.</summary>
    [Renewed]
    private void SendPrices()
    {
        if (!Player.IsBot && Get<Levels>().IsOpen(Function))
            Push(ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100, Get<Mall>().ListGoods());
    }

    [Listens]
    private void Open(PlayerLevelled _)
    {
        // IsFree depends on the level, so prices sent before the temple opened show no free
        // summons. Once one has been used, they need no resending here.
        if (State.LastFree.Count == 0)
            SendPrices();
    }
}
