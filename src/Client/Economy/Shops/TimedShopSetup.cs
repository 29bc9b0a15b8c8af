namespace Fernreach.Client.Economy.Shops;

/// <summary>What sets one <see cref="TimedShopPanel"/> apart from the others.</summary>
/// <param name="PriceKey">The question before an early renewal, which takes its price.</param>
/// <param name="CurrencyEvent">Puts the shop's own currency on the bar.</param>
public sealed record TimedShopSetup(
    TimedShop Terms,
    CurShopType Kind,
    ProtocolId List,
    ProtocolId Renewal,
    ProtocolId Purchase,
    string PriceKey,
    string TitleSprite,
    JxMacro? CurrencyEvent = null
);
