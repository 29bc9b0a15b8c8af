/*
 * Gallery entries for the Champion Tower: its window, the climb on foot and the result of a
 * battle. Each opens the mode by name before it goes on.
 */
namespace Fernreach.Dev.Gallery.Modes.Tower;

public static class TowerGallery
{
    /// <summary>How far it sweeps depends on the VIP level.</summary>
    [Shown(OwnDeeds = ["JxTowerElementsWindow/Floor", "/Defender", "/Tide", "/Waiting", "/Nothing"])]
    public static void Window(Game game) => game.WithBots().OpenMode("Champion Tower").Click("Sweep").Click("Confirm");

    /// <summary>The tides are drawn as the climb begins.</summary>
    [Shown(Seconds = 4, OwnDeeds = ["TowerHud/Floor/Tide"])]
    public static void Terraces(Game game) => game.WithBots().OpenMode("Champion Tower").WalkTheTower();

    [Shown(Seconds = 4)]
    public static void Summit(Game game)
    {
        // The passed floors are set before the walk begins, so that the climb starts near its end.
        // The player is then put at the spot instead of walking there.
        game.OpenMode("Champion Tower").Edit(player => player.Get<TowerClimb>().State.Passed = 14);
        game.WalkTheTower().Run(() => JxMainPlayerController.SharedInstance!.Object.Position = new(4, 0, 27));
    }

    [Shown(Seconds = 4)]
    public static void Result(Game game) =>
        game.BetweenLevels().OpenMode("Champion Tower").Click("Challenge").InBattle().FightItOut();
}
