namespace Fernreach.Server.Economy.Wheels;

/// <summary>Simulated players buy crystals and spin the wheel, which fills the rankings and the ticker. They leave the top within reach.</summary>
public sealed class BotPatrons : Feature
{
    /// <summary>One in so many takes part in a round.</summary>
    private const int Share = 3;
    private const int MostSpins = LuckWheel.SpinsPerRound / 2;
    private const int MostOpeningSpins = 6;
    private const int SmallPacks = 3;

    private EventCalendar Calendar => Get<EventCalendar>();

    private LuckWheel Wheel => Get<LuckWheel>();

    /// <summary>Buys one of the small packs, as far as the bot's pretend money goes.</summary>
    private void BuyCrystals()
    {
        int goods = Mall.FirstPackId + Random.Next(SmallPacks);
        while (Get<Purse>().Money < Get<Mall>().PriceOf(goods))
            if (goods-- == Mall.FirstPackId)
                return;
        var order = Get<Orders>().Place(goods);
        Get<Orders>().Settle(order.orderId, order.ext);
    }

    private bool CanSpin()
    {
        if (Get<Inventory>().Count(ItemId.E_CRYSTAL) < LuckWheel.Price)
            BuyCrystals();
        return Get<Inventory>().Count(ItemId.E_CRYSTAL) >= LuckWheel.Price;
    }

    [Listens]
    private void Enter(BotReady _)
    {
        if ((Player.Id + Calendar.Round.Number) % Share != 0 || Wheel.SpinsLeft < LuckWheel.SpinsPerRound)
            return;
        BuyCrystals();
        for (int spins = Random.Next(MostOpeningSpins); spins >= 0 && CanSpin(); spins--)
            Wheel.Turn();
    }

    [BotTurn(EverySeconds = 60)]
    private void Spin()
    {
        if (LuckWheel.SpinsPerRound - Wheel.SpinsLeft < MostSpins && CanSpin())
            Wheel.Spin();
    }
}
