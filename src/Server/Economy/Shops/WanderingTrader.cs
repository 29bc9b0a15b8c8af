namespace Fernreach.Server.Economy.Shops;

public sealed class WanderingTraderState() : SavedState("wandering-trader")
{
    /// <summary>The end of the last visit that the player has heard of.</summary>
    public DateTimeOffset KnownUntil { get; set; }
}

/// <summary>He trades by lantern light: from nightfall until dawn, by the world's own clock, and each night with other wares.</summary>
public sealed class WanderingTrader : Feature<WanderingTraderState>
{
    /// <summary>Before this level nobody has much to buy with.</summary>
    private const int FirstLevel = 10;

    private DateTimeOffset Leaves => Get<Skies>().NextDawn;

    private bool IsHere =>
        Get<Profile>().State.Level >= FirstLevel && Get<Skies>().IsNight && Leaves > Now + TimedShops.Grace;

    [Handles(ProtocolId.E_MYSTICAL_SHOP_ITEMS_MSG_1222)]
    private BlackShopSC List()
    {
        RequireHere();
        BlackShopSC list = new();
        list.itmes.AddRange(Get<TimedShops>().OffersUntil(Leaves, TimedShop.Trader));
        return list;
    }

    [Handles(ProtocolId.E_MYSTICAL_SHOP_BUY_MSG_1223)]
    private void Buy(BlackShopBuyItemCS request)
    {
        RequireHere();
        Get<TimedShops>().Buy(TimedShop.Trader, offer => offer.id == request.id);
        Push(ProtocolId.E_MYSTICAL_SHOP_ITEMS_MSG_1222, List());
    }

    [AtLogin(LoginPhase.Progress)]
    private void Remind()
    {
        if (IsHere)
            Announce();
    }

    [Listens]
    private void Arrive(TimePassed _)
    {
        if (!Player.IsBot && LookAtState().KnownUntil <= Now && IsHere)
            Announce();
    }

    private void RequireHere() => Require(IsHere, "The Wandering Trader has moved on.");

    private void Announce()
    {
        State.KnownUntil = Leaves;
        Push(
            ProtocolId.E_MYSTICAL_SHOP_OPEN_MSG_1221,
            new GetBlackMarketStateSC { remaining = (int)(Leaves - Now).TotalSeconds }
        );
    }
}
