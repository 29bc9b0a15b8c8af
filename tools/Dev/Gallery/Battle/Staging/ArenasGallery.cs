namespace Fernreach.Dev.Gallery.Battle.Staging;

/// <summary>A battle in each kind of country.</summary>
public static class ArenasGallery
{
    [Shown]
    public static void Wood(Game game) => FightIn(game, "Lanternwood");

    [Shown]
    public static void Shore(Game game) => FightIn(game, "Saltmere");

    [Shown]
    public static void Cave(Game game) => FightIn(game, "Glimmerdeep");

    [Shown]
    public static void Snow(Game game) => FightIn(game, "Hearthfell");

    [Shown]
    public static void Dunes(Game game) => FightIn(game, "Mirage Dunes");

    [Shown]
    public static void Court(Game game) => game.Run(JxBattleManager.TESTCASE_NormalPvpBattle).PastIntro().AtCommand();

    private static void FightIn(Game game, string areaName) => PlacesGallery.Visit(game, areaName).FightWild();
}
