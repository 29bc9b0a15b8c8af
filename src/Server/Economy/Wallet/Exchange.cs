/*
 * Keeps one count per kind of purchase for the day and derives from it both the next price and how
 * many purchases are left under the VIP privileges. Each purchase checks the limit, raises its
 * count, then swaps crystals for the goods through Trade and sends the client fresh figures. Gold
 * takes its prices from a table, while energy and vigour follow a fixed step. A new day sets the
 * counts back to zero.
 */
namespace Fernreach.Server.Economy.Wallet;

/// <summary>Today's purchases.</summary>
public sealed class ExchangeState() : SavedState("exchange")
{
    /// <summary>
    /// These count purchases, not the amounts received.
    /// </summary>
    public int Gold { get; set; }
    public int Energy { get; set; }
    public int Vigour { get; set; }
}

/// <summary>The client is about to be told what has been used up today. Each feature fills in its count.</summary>
public sealed record DailyCountsGathered(CardDataSC Counts) : GameEvent;

/// <summary>Sells gold, energy and vigour for crystals, a few times a day and dearer each time.</summary>
public sealed class Exchange : Feature<ExchangeState>
{
    private const int EnergyPerPurchase = 60;
    private const int VigourPerPurchase = 100;
    private const int PriceStep = 20;
    private const string NoneLeft = "You cannot buy any more of that today.";

    private JxLocalVipPrivilegeData Limits => Get<VipStanding>().Privileges;

    public void SendDailyCounts()
    {
        CardDataSC counts = new() { boughtGoldTimes = State.Gold };
        // Listeners write into this same object, so they must have finished before it is pushed.
        Player.Raise(new DailyCountsGathered(counts));
        Push(ProtocolId.E_CHARACTER_DATA_1400, counts);
    }

    /// <summary>Tells the client the prices and limits, which change with the day and the VIP level.</summary>
    [AtLogin(LoginPhase.AfterScene)]
    [Renewed]
    public void SendPrices()
    {
        SendDailyCounts();
        Push(ProtocolId.E_RECHARGE_GETTILI_MSG_7104, QuoteEnergy());
        Push(ProtocolId.E_GET_TIRED_INFO_9103, QuoteVigour());
    }

    [Handles(ProtocolId.E_BUY_GOLD_1224)]
    private void BuyGold()
    {
        // Rows are numbered from 1: after two purchases today, row 3 holds the price of the next.
        // Running out of rows ends the sale just as the VIP limit does.
        var row = Tables.Vip.m_goldToPriceList.Find(row => row.m_goldBuyTimes == State.Gold + 1);
        // Compares the count from before this purchase, so a limit of 3 still lets the third
        // through.
        Require(row != null && State.Gold++ < Limits.m_rbGoldBuyTimes, NoneLeft);
        Trade(row.m_costCount, ItemId.E_GOLD, row.m_goldGetCount);
        SendDailyCounts();
    }

    /// <summary>
    /// Serves as the answer to a request, as a pushed update and as the basis of a purchase, so the
    /// price shown and the price charged agree. The first purchase costs 20 crystals, the third 60.
    /// </summary>
    [Handles(ProtocolId.E_RECHARGE_GETTILI_MSG_7104)]
    private GetBugPowerInfoSC QuoteEnergy() =>
        new()
        {
            buyCount = Limits.m_apBuyTimes - State.Energy,
            needCrystal = PriceStep * (State.Energy + 1),
            addPower = EnergyPerPurchase,
        };

    [Handles(ProtocolId.E_RECHARGE_PHYSICAL_MSG_7103)]
    private BugPowerSC BuyEnergy()
    {
        // The quote must be taken before the count goes up, or the player would pay the price of
        // the following purchase.
        var (quote, inventory) = (QuoteEnergy(), Get<Inventory>());
        Require(quote.buyCount > 0, NoneLeft);
        State.Energy++;
        Trade(quote.needCrystal, ItemId.E_ACTION_POWER, quote.addPower);
        Push(ProtocolId.E_RECHARGE_GETTILI_MSG_7104, QuoteEnergy());
        return new()
        {
            power = quote.addPower,
            crystal = quote.needCrystal,
            nowPower = inventory.Count(ItemId.E_ACTION_POWER),
            nowCrystal = inventory.Count(ItemId.E_CRYSTAL),
            buyCount = quote.buyCount - 1,
        };
    }

    /// <summary>
    /// Vigour has its own count and price, but is held to the same privilege limit as energy.
    /// </summary>
    [Handles(ProtocolId.E_GET_TIRED_INFO_9103)]
    private GetBuyFatigueInfoSC QuoteVigour() =>
        new()
        {
            remainingBuyTimes = Limits.m_apBuyTimes - State.Vigour,
            needCrystal = PriceStep * (State.Vigour + 1),
            addFatigue = VigourPerPurchase,
        };

    /// <summary>The client takes the reply's price as that of the next purchase.</summary>
    [Handles(ProtocolId.E_BUY_TIRED_INFO_9104)]
    private BugFatigueSC BuyVigour()
    {
        var quote = QuoteVigour();
        Require(quote.remainingBuyTimes > 0, NoneLeft);
        State.Vigour++;
        Trade(quote.needCrystal, ItemId.E_TIRED, quote.addFatigue);
        return new()
        {
            addFatigue = quote.addFatigue,
            consumedCrystal = QuoteVigour().needCrystal,
            remainingBuyTimes = quote.remainingBuyTimes - 1,
        };
    }

    private void Trade(int crystals, ItemId item, int count)
    {
        // Charging comes first, so that a charge that throws leaves nothing granted.
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, crystals);
        Get<Inventory>().Grant(item, count);
    }

    [Listens]
    private void Reset(NewDay _) => State.Gold = State.Energy = State.Vigour = 0;
}
