/*
 * Shows the adventure hub and the stage, chest and star board windows behind it. Most scenes start
 * from Played, which passes three stages and opens the hub, and then click their way deeper. Click
 * targets are visible texts or object names, so renaming either breaks the path.
 */
namespace Fernreach.Dev.Gallery.Stages;

public static class StagesGallery
{
    [Shown]
    public static void Hub(Game game) => game.Click("Adventure");

    [Shown]
    public static void Chapters(Game game) => Played(game).Click("Story stages");

    [Shown]
    public static void Stage(Game game) =>
        Played(game).Click("Story stages").Click("JxPVEPrepareAreaItem").Click("Farmhand Bram");

    /// <summary>
    /// Builds on Stage, which leaves the prepared stage open. The target item has to be set before
    /// SweepMore is clicked, so that the sweep finds it.
    /// </summary>
    [Shown(Seconds = 3)]
    public static void Sweep(Game game)
    {
        Stage(game);
        game.Run(() => JxUIDataMgr.Instance.m_Target = new() { itemId = 100300001, itemCount = 99 }).Click("SweepMore");
    }

    [Shown]
    public static void Chests(Game game) => Played(game).Click("Star chests").Click("110700001");

    [Shown]
    public static void Chest(Game game) => Played(game).Click("Star chests").Click("110700001").Click("Chest1/Box");

    /// <summary>
    /// The node is clicked again after Activate to show it in its activated state.
    /// </summary>
    [Shown]
    public static void Board(Game game) =>
        Played(game).Click("Star board").Click("NodeGrid/0").Click("Activate").Click("NodeGrid/0");

    [Shown]
    public static void Bonuses(Game game) =>
        Played(game).Click("Star board").Click("NodeGrid/0").Click("Activate").Click("Bonuses");

    [Shown(Seconds = 1.2f)]
    public static void Banner() => JxCheckPointTips.SharedInstance?.ShowTips(110700002);

    private static Game Played(Game game) =>
        game.PassStages((110400101, 3), (110400102, 3), (110400103, 2)).Click("Adventure");
}
