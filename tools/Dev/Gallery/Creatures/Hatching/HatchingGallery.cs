namespace Fernreach.Dev.Gallery.Creatures.Hatching;

public static class HatchingGallery
{
    /// <summary>The creatures in a nest: the player offers the first one that is free.</summary>
    private const string Pair = "/Pair/";

    /// <summary>An event pays for the crystals that such a creature has cost.</summary>
    private const string EventPrize = "_ActivityButton/RedPoint";

    /// <summary>Simulated players offer more eggs each time that one of theirs has found company.</summary>
    private const string OthersEggs = "/JxPetHatchMatchContent/";

    [Shown(OwnDeeds = [Pair, "CurrencyBar/Hatch/"])]
    public static void Page(Game game) => game.WithBots().OpenNests().OfferCreature();

    [Shown]
    public static void Entry(Game game) => game.WithBots().OpenNests().Click("Entry0/CheckButton");

    [Shown]
    public static void Choice(Game game) =>
        game.OpenNests().Click("AddHatchButton").Click("Candidate7").Click("Stone0").Click("slot100500901");

    [Shown]
    public static void Rules(Game game) => game.OpenNests().Click("RuleButton");

    [Shown(OwnDeeds = [Pair])]
    public static void Rooms(Game game) =>
        game.OpenNests().OfferCreature().Click("HatchHomeButton").Click("ItemLock/Unlock").Click("Confirm");

    [Shown]
    public static void Unlock(Game game) => game.OpenNests().Click("HatchHomeButton").Click("ItemLock/Unlock");

    [Shown(OwnDeeds = ["/JxOnePetMatchApplication/", Pair])]
    public static void Applications(Game game) => game.WithBots().OpenNests().OfferCreature().AwaitApplicant();

    [Shown(OwnDeeds = [Pair, OthersEggs, "JxPetHatchImmediateWindow/"])]
    public static void FinishNow(Game game)
    {
        Applications(game);
        game.Click("AgreeButton").WaitForGone("has applied to your nest").Click("ImmediateButton");
    }

    [Shown(OwnDeeds = [OthersEggs, EventPrize])]
    public static void Egg(Game game)
    {
        FinishNow(game);
        game.Click("Confirm").WaitFor("Click the egg");
    }

    [Shown(Seconds = 3, OwnDeeds = ["JxPetHatchSuccessPanel/", OthersEggs, EventPrize])]
    public static void Hatchling(Game game)
    {
        Egg(game);
        game.Click("CoverBg");
    }
}
