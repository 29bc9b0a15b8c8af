namespace Fernreach.Dev.Gallery.Modes.Zones;

public static class ZonesGallery
{
    [Shown]
    public static void Treasure(Game game) => game.OpenMode("Treasure Grounds");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Practice(Game game)
    {
        game.Edit(player => player.JustReached(9));
        game.Restart().OpenMode("Practice Grounds");
    }

    [Shown]
    public static void Progress(Game game) =>
        game.OpenMode("Practice Grounds").Click("Normal").Click("Challenge").InBattle().UseMove();

    [Shown(Seconds = 4)]
    public static void Result(Game game) =>
        game.OpenMode("Treasure Grounds").Click("Easy").Click("Challenge").InBattle().FightItOut();
}
