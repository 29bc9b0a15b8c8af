/*
 * Gallery entries for the adventure hub, the story stages with their chests, star board and
 * sweeps, and some loose pieces. Most of the story entries start from Played, which passes three
 * stages and opens the hub. Stage goes on from there to a single stage, and both sweep entries go
 * on from Stage.
 */
namespace Fernreach.Dev.Gallery.Modes.Stages;

public static class StagesGallery
{
    [Shown]
    public static void Hub(Game game) => game.Click("Adventure");

    /// <summary>Modes that have not opened yet, on a Saturday.</summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void LockedMode(Game game) => game.Skip(TimeSpan.FromDays(3)).Restart().Click("Adventure");

    [Shown]
    public static void HubByLink() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_SLC);

    [Shown(Seconds = 4, OwnDeeds = ["StageActivityWindow/Ranking/"])]
    public static void Festival(Game game)
    {
        // The wins are written before the window is created, because Claim is pressed as soon as
        // it is open.
        game.WithBots().Pass(5).Edit(player => player.Get<StageFestival>().State.Wins = 11);
        game.Run(() => StageActivityWin.CreateWindow()).Click("Claim").Click("Mark2");
    }

    [Shown]
    public static void Chapters(Game game) => Played(game).ClickTile("Story Stages");

    /// <summary>On a Saturday.</summary>
    [Shown]
    public static void Stage(Game game) =>
        Played(game.Skip(TimeSpan.FromDays(3)).Restart())
            .ClickTile("Story Stages")
            .Click("JxPVEPrepareAreaItem")
            .Click("Farmhand Bram");

    [Shown(Seconds = 3)]
    public static void Sweep(Game game)
    {
        Stage(game);
        // The target has to be set before SweepMore is pressed, so that the window opens with 99
        // of an item to collect. SweepRuns presses the same button without a target.
        game.Run(() => JxUIDataMgr.Instance.m_Target = new() { itemId = 100300001, itemCount = 99 }).Click("SweepMore");
    }

    [Shown]
    public static void SweepRuns(Game game)
    {
        Stage(game);
        game.Click("SweepMore").Click("RunByRun");
    }

    [Shown]
    public static void Chests(Game game) => Played(game).Click("Star Chests").Click("110700001");

    [Shown]
    public static void Chest(Game game) => Played(game).Click("Star Chests").Click("110700001").Click("Chest1/Box");

    /// <summary>
    /// The node is pressed again after Activate, so that the picture shows it chosen and already
    /// active.
    /// </summary>
    [Shown]
    public static void Board(Game game) =>
        Played(game).Click("Star Board").Click("NodeGrid/0").Click("Activate").Click("NodeGrid/0");

    [Shown]
    public static void Bonuses(Game game) =>
        Played(game).Click("Star Board").Click("NodeGrid/0").Click("Activate").Click("Bonuses");

    /// <summary>
    /// Does nothing, and raises no error, while there is no instance of the tips.
    /// </summary>
    [Shown(Seconds = 1.2f)]
    public static void Banner() => JxCheckPointTips.SharedInstance?.ShowTips(JxSceneDataMgr.currentCheckPointId);

    /// <summary>The chapter table ships empty, so the row is given a level to name.</summary>
    [Shown(IsInert = true)]
    public static void Shortcut()
    {
        const int MeadowWay = 110700001;
        var chapter = new JxLocalChapterInfo { m_id = MeadowWay, m_battleMap = $"area_{MeadowWay}" };
        chapter.m_levelInfoList.Add(
            new()
            {
                m_id = 1,
                m_chapterId = MeadowWay,
                m_name = "Meadow Way",
            }
        );
        // Show(1) at the end is given only the id of the level, so the chapter that holds level 1
        // must be in the list by then.
        JxInstanceDataMgr.SharedInstance.GetLocalChapterList().Add(chapter);
        var screen = ResourceMgr.CreateUiPrefab("Map/MarkerRoot")!;
        BlankScreen.Behind(screen);
        ResourceMgr.CreateUiPrefab<JxCompoundStageShortcutItem>("StageShortcutRow", screen).Show(1);
    }

    /// <summary>
    /// Ends on the hub, so callers can click a tile or button of it at once.
    /// </summary>
    private static Game Played(Game game) =>
        game.PassStages((110400101, 3), (110400102, 3), (110400103, 2)).Click("Adventure");
}
