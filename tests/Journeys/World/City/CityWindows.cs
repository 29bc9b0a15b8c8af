namespace Fernreach.Journeys.World.City;

/// <summary>What the main screen opens, for journeys that go through all of it.</summary>
internal static class CityWindows
{
    /// <summary>The buttons that a well-stocked player has, each of which opens a window.</summary>
    public static readonly string[] Buttons =
    [
        "ShopButton",
        "_PayBtn",
        "_ActivityButton",
        "_WearButton",
        "FuncPanel/Ranking",
        "MonthCard",
        "MonthCardGift",
        "GiftBagMall",
        "Wheel",
        "Goals",
        "Patrons",
        "Realms",
        "Mystery",
        "Spenders",
        "Rebate",
        "Festival",
        "Packs",
        "Lounge",
        "Friends",
        "Mail",
        "Spar",
        "Guide",
        "Potency",
        "Handbook",
        "Auction",
        "Breeding",
        "Bonds",
        "Collection",
        "1_TaskButton",
        "Contests",
        "Adventure",
        "Research",
        "Temple",
        "Medals",
        "Bag",
        "Creatures",
    ];

    /// <summary>Waits for what the last click has opened, and closes all of it.</summary>
    public static Game BackToTheCity(this Game game)
    {
        game.Pass(1);
        for (var presses = 0; presses < 6 && !game.CanClick("F_BackpackButton"); presses++)
            game.Press(Key.Escape).Pass(0.7f);
        return game;
    }
}
