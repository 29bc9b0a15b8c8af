/*
 * Covers the daily bosses, reached through the mode menu, and the trial, entered by a route of its
 * own. Battles are either fought to the end or given up to get at their results.
 */
namespace Fernreach.Dev.Gallery.Modes.Bosses;

public static class BossesGallery
{
    [Shown]
    public static void Window(Game game) => game.OpenMode("Daily Boss").Click("Hard");

    [Shown(Seconds = 4)]
    public static void Result(Game game) =>
        game.BetweenLevels().OpenMode("Daily Boss").Click("Challenge").PlayChallenge();

    [Shown]
    public static void Defeat(Game game) =>
        game.BetweenLevels().OpenMode("Daily Boss").Click("Challenge").InBattle().GiveUp();

    [Shown]
    public static void Kings(Game game) => game.OpenMode("Daily Boss").Click("The Four Kings").Click("Hard");

    [Shown]
    public static void Trial(Game game) => game.Run(TrialRing.Enter).WaitFor("Floor 1");

    [Shown]
    public static void TrialFloor(Game game) => game.EnterTrial();

    [Shown(Seconds = 4)]
    public static void TrialResult(Game game) => game.EnterTrial().FightItOut();

    /// <summary>
    /// Lanternwood has to be visited first, since the keeper's position is looked up in the current
    /// scene.
    /// </summary>
    [Shown]
    public static void Custodian(Game game) =>
        PlacesGallery
            .Visit(game, "Lanternwood")
            .Run(() => JxMainPlayerController.SharedInstance!.SetPosition(StandingBeside(110410209), 0));

    /// <summary>
    /// Steps back 1.5 along the fixed forward axis, whichever way the character faces, so the
    /// player does not stand inside them.
    /// </summary>
    private static Vector3 StandingBeside(int npcId) =>
        JxSceneMgr.Instance!.GetSceneNpcInfo(npcId)!.GetNpcPosition().Position - Vector3.Forward * 1.5f;
}
