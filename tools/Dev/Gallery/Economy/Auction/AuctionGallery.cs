/*
 * Walks through the auction house as a buyer and as a seller. Buying starts from Market, which has
 * the simulated players' lots; selling starts from Sales, which gives the player a lot of their
 * own. The house opens on creatures, so pictures of items switch with ToItems first.
 */
namespace Fernreach.Dev.Gallery.Economy.Auction;

/// <summary>The auction house, as the simulated players stock it.</summary>
public static class AuctionGallery
{
    /// <summary>
    /// The item that Sales puts up.
    /// </summary>
    private const int StarOrb = 100200003;

    [Shown]
    public static void Creatures(Game game) => game.WithBots().EnterAuction();

    [Shown]
    public static void Items(Game game) => Market(game).ToItems().Click("Bid").Click("Place bid").Pass(4);

    [Shown]
    public static void Sorting(Game game) => Market(game).ToItems().Click("Sort");

    [Shown]
    public static void Groups(Game game) => Market(game).Click("Egg groups").Click("Sky").Click("Wyrm");

    [Shown]
    public static void Bid(Game game) => Market(game).Click("Bid");

    [Shown]
    public static void BuyOut(Game game) => Market(game).ToItems().Click("Buy");

    [Shown(OwnDeeds = ["JxPetShow/"])]
    public static void Inspect(Game game) => Market(game).Click("Slot");

    [Shown]
    public static void NoBids(Game game) => Market(game).Click("My trade");

    [Shown]
    public static void ItemSales(Game game) => Sales(game);

    /// <summary>
    /// Confirms the sale of the first creature, where PutUpCreature stops with one selected.
    /// </summary>
    [Shown(OwnDeeds = ["CurrencyBar/Gold/"])]
    public static void CreatureSales(Game game) =>
        game.EnterAuction().ToSales(AuctionType.Pet).Click("Strip/slot000").Click("Put up for sale");

    /// <summary>
    /// Starts from Sales, so one lot is already listed while the next is prepared. The form is left
    /// unconfirmed.
    /// </summary>
    [Shown]
    public static void PutUpItems(Game game) =>
        Sales(game).Click("Strip/slot001").Click("Amount/Plus").Click("Start/Plus");

    [Shown]
    public static void PutUpCreature(Game game) => game.EnterAuction().ToSales(AuctionType.Pet).Click("Strip/slot002");

    [Shown]
    public static void OwnLot(Game game) => Sales(game).Click("Details");

    [Shown]
    public static void TakeDown(Game game) => Sales(game).Click("Details").Click("Take down");

    [Shown]
    public static void Rules(Game game) => game.EnterAuction().Click("Help");

    private static Game Market(Game game) => game.WithBots().EnterAuction();

    /// <summary>
    /// The lot is put up before the auction is entered, so it is there when the player's sales are
    /// listed; OwnLot and TakeDown need it for their Details button.
    /// </summary>
    private static Game Sales(Game game) =>
        game.Edit(player => player.PutUp(StarOrb, 5, 1800, 2600)).EnterAuction().ToSales(AuctionType.Item);
}
