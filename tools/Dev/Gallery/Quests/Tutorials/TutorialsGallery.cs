/*
 * Gallery entries for story talk, tutorials, hints and scripted scenes, all with the texts of the
 * game hidden. Newcomer plays a new save up to a given text, while the hints for battle and temple
 * prepare a save in which the hint is still due. The other entries start their talk, window or
 * scene directly.
 */
namespace Fernreach.Dev.Gallery.Quests.Tutorials;

public static class TutorialsGallery
{
    private const int HealingTalk = 500010031;
    private const int Glimmerdeep = 110700005;

    [Shown(Seconds = 3, HidesTexts = true)]
    public static void StoryTalk() => JxStoryWindow.AddTalkItem(HealingTalk, null);

    [Shown(Seconds = 3, HidesTexts = true, IsInert = true)]
    public static void Narration() => JxDramaWindow.CreateDramaWindow(null);

    [Shown(Save = PreparedSave.NewPlayer, HidesTexts = true)]
    public static void Step(Game game) => game.Pass(3).Click("Line/Tap").Pass(3).Click("Line/Tap");

    /// <summary>
    /// Named by the text it stops at, so a change to that sentence in the game must be made here
    /// too.
    /// </summary>
    [Shown(Save = PreparedSave.NewPlayer, HidesTexts = true)]
    public static void BattleStep(Game game) => new Newcomer(game).PlayUntil("Click a move to use it");

    [Shown(Save = PreparedSave.NewPlayer, HidesTexts = true, OwnDeeds = ["ExpWindow/Popup_Exp", "TaskPage/Tasks/"])]
    public static void WindowStep(Game game) => new Newcomer(game).PlayUntil("Pick the Drop of Insight");

    /// <summary>
    /// Starts whichever guide the check returns, so the picture depends on the tasks in the save.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute, Seconds = 2, HidesTexts = true)]
    public static void Hint() => JxWeakTutorialMgr.StartGuide(JxWeakTutorialMgr.CheckIfNeedTaskGuide());

    /// <summary>The hint, and the largest panel that can open beside it.</summary>
    [Shown(Save = PreparedSave.FirstRoute, HidesTexts = true)]
    public static void BattleHint(Game game)
    {
        const int Radishes = 130100070,
            AutoPlayHint = 800100090;
        // The story is moved to the task at which the hint is due, and the hint is taken out of
        // the save's tutorials so that it comes again. Both must be done before the restart.
        game.Edit(player =>
        {
            player.Get<TaskLog>().SkipStoryTo(Radishes);
            player.Get<Guidance>().State.Tutorials.Remove(AutoPlayHint);
        });
        game.Restart().FightWild().WaitFor("Press here, and your creatures fight").Click("Switch");
    }

    [Shown(Save = PreparedSave.FirstRoute, HidesTexts = true)]
    public static void TempleHint(Game game)
    {
        const int Bram = 130100080,
            Hint = 800100100;
        game.Edit(player =>
        {
            // This hint needs a level as well as a place in the story, so both are set.
            player.Get<Profile>().State.Level = 8;
            player.Get<TaskLog>().SkipStoryTo(Bram);
            player.Get<Guidance>().State.Tutorials.Remove(Hint);
        });
        game.Restart().WaitFor("Two summons a day");
    }

    [Shown(Save = PreparedSave.FirstRoute, HidesTexts = true)]
    public static void ScriptedScene(Game game) =>
        game.Run(() => DialogueMgr.Instance.StartDialogueByName("SendOff")).WaitFor("I had a speech", seconds: 30);

    /// <summary>
    /// Waits for the new scene's id before it goes on foot again, since the position (35, 0, 44) is
    /// meant for that scene. The line is awaited until it has come and gone, so the picture shows
    /// the scene 2.5 seconds after it.
    /// </summary>
    [Shown(Seconds = 2.5f, HidesTexts = true)]
    public static void Sleeper(Game game) =>
        game.OnFoot()
            .Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(Glimmerdeep))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == Glimmerdeep)
            .OnFoot()
            .PlaceAt(new(35, 0, 44))
            .Run(() => DialogueMgr.Instance.StartDialogueByName("Sleeper"))
            .WaitFor("Shh!")
            .WaitForGone("Shh!");
}
