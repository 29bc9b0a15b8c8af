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

    private void BuyCrystals()
    {
        var order = Get<Orders>().Place(Mall.FirstPackId + Random.Next(SmallPacks));
        Get<Orders>().Settle(order.orderId, order.ext);
    }

    private void AffordSpin()
    {
        if (Get<Inventory>().Count(ItemId.E_CRYSTAL) < LuckWheel.Price)
            BuyCrystals();
    }

    [Listens]
    private void Enter(BotReady _)
    {
        if ((Player.Id + Calendar.Round.Number) % Share != 0 || Wheel.SpinsLeft < LuckWheel.SpinsPerRound)
            return;
        BuyCrystals();
        for (int spins = Random.Next(MostOpeningSpins); spins >= 0; spins--)
        {
            AffordSpin();
            Wheel.Turn();
        }
    }

    [BotTurn(EverySeconds = 60)]
    private void Spin()
    {
        if (LuckWheel.SpinsPerRound - Wheel.SpinsLeft >= MostSpins)
            return;
        AffordSpin();
        Wheel.Spin();
    }
}
