/*
 * Shows what happens around the people of a town: name plates, dialogs, tasks, healing and the
 * choice of a first creature. Most entries bring the player to somebody, and some then open a
 * dialog through the client's own classes inside Run. Where the story or the tutorial has to
 * differ from the prepared save, it is edited first and the game restarted before the walk. Reward
 * and Starter go on from where Task and Starters end.
 */
namespace Fernreach.Dev.Gallery.World.Npcs;

public static class NpcsGallery
{
    [Shown(Save = PreparedSave.NewPlayer)]
    public static void Plates(Game game) =>
        game.Edit(TutorialSteps.Unguided).Restart().OnFoot().WalkToNpc(TalkingSteps.TownNurse);

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 0.7f)]
    public static void Emoticon(Game game) =>
        game.OnFoot()
            .Run(() =>
                JxMainPlayerController.SharedInstance!.Object.GetInChildren<JxShowNameController>()!.ShowEmoticon("2")
            );

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Task(Game game)
    {
        const int NurseTask = 130100020;
        // Brings the story to the nurse's task before the restart, so that the talk with her is
        // about it.
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(NurseTask));
        game.Restart().TalkTo(TalkingSteps.TownNurse).HearOut();
    }

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void TaskWithFiveRewards(Game game)
    {
        const int LightsOut = 130100260;
        // The dialog below names no task: it takes whatever is the main one, which this edit
        // decides.
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(LightsOut));
        game.Restart()
            .OnFoot()
            .WalkToNpc(TalkingSteps.TownNurse)
            .Run(() =>
                JxTopDialog.ShowDialog(
                    ["There is plenty to do."],
                    JxSceneMgr.Instance!.GetNpcController(TalkingSteps.TownNurse),
                    JxTaskController.GetInstance().GetMainTask(),
                    finishCallback: null,
                    isClose: false
                )
            )
            .HearOut();
    }

    /// <summary>
    /// Opens the list directly, with all the tasks that the client would show in the city, and
    /// leaves it open, as nothing hears it out.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void TaskList(Game game) =>
        game.OnFoot()
            .WalkToNpc(TalkingSteps.TownNurse)
            .Run(() =>
                JxTopDialog.ShowTaskListDialog(
                    ["There is plenty to do."],
                    JxSceneMgr.Instance!.GetNpcController(TalkingSteps.TownNurse),
                    JxTaskController.GetInstance().GetCityShowAllTask(),
                    false
                )
            );

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 2.5f)]
    public static void Reward(Game game)
    {
        // Leaves the dialog heard out, where the button to hand in the task is looked for.
        Task(game);
        game.Click("Hand in");
    }

    [Shown(Seconds = 6)]
    public static void Healing(Game game) =>
        game.OnFoot()
            .WalkToNpc(TalkingSteps.TownNurse)
            .Run(() => JxSceneMgr.Instance!.GetNpcController(TalkingSteps.TownNurse)!.ChangeCharacterCentreState());

    [Shown(Save = PreparedSave.NewPlayer)]
    public static void Starters(Game game) =>
        game.Edit(TutorialSteps.Unguided).Restart().TalkTo(TalkingSteps.Professor).HearOut().WaitFor("RedBall");

    [Shown(Save = PreparedSave.NewPlayer)]
    public static void Starter(Game game)
    {
        // Returns only once the ball is there to be clicked.
        Starters(game);
        game.Click("RedBall").WaitFor("Is this the one?");
    }

    /// <summary>
    /// Needs no player, only the prefab. Being inert, it is passed over by the button sweep.
    /// </summary>
    [Shown(IsInert = true)]
    public static void Viewer() => ResourceMgr.CreateUiPrefab("NpcCheck");
}
