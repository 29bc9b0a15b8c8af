namespace Fernreach.Dev.Gallery.Battle.Staging;

public static class ClosingLinesGallery
{
    [Shown(Seconds = 2)]
    public static void ClosingLines(Game game) =>
        game.OpenMode("Daily Boss").Click("The Four Kings").Click("Challenge").InBattle().FightItOut();
}
