namespace Fernreach.Harness;

/// <summary>Steps for the temple, the wheels and the gifts.</summary>
public static class OfferSteps
{
    /// <summary>Pays for one of the mall's packs of crystals, counted from the cheapest, without the client.</summary>
    public static void PayForCrystals(this Player player, int pack = 0)
    {
        var order = player.Get<Orders>().Place(Mall.FirstPackId + pack);
        player.Get<Orders>().Settle(order.orderId, order.ext);
    }

    /// <summary>Gives the storage room for several tenfold summons.</summary>
    public static void MakeRoomToSummon(this Player player)
    {
        const int Room = 35;
        var capacities = player.Get<Capacities>();
        while (capacities.Of(UpperLimitType.Computer) - player.Get<Formations>().StoredCount < Room)
            capacities.Raise(UpperLimitType.Computer);
    }

    /// <summary>Waits for the day's sign-in window and closes it.</summary>
    public static Game TakeDailyGift(this Game game) =>
        game.WaitFor("SignInWindow").Settle().Click("SignInWindow/CloseButton");

    public static Game OpenTemple(this Game game) =>
        game.Run(() => JxUISystem.Instance.ShowUI("JxLightTemple")).WaitFor("Rules and odds").Settle();
}
