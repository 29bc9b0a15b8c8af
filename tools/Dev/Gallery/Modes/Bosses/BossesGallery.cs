namespace Fernreach.Dev.Gallery.Modes.Bosses;

public static class BossesGallery
{
    [Shown]
    public static void Window(Game game) => game.OpenMode("Daily Boss").Click("Hard");

    [Shown(Seconds = 4)]
    public static void Result(Game game) => game.OpenMode("Daily Boss").Click("Challenge").PlayChallenge();

    [Shown]
    public static void Defeat(Game game) => game.OpenMode("Daily Boss").Click("Challenge").InBattle().GiveUp();

    [Shown]
    public static void Kings(Game game) => game.OpenMode("Daily Boss").Click("The Four Kings").Click("Hard");
}
