/*
 * Gallery entries for talks with the nurse, for her healing, and for the choice of a first
 * creature. Those with the nurse walk or talk to her in the scene, while the windows for the
 * choice are created directly.
 */
namespace Fernreach.Dev.Gallery.Npcs;

public static class NpcsGallery
{
    private const int Kilnail = 170100004;

    [Shown(Save = PreparedSave.NewPlayer)]
    public static void Plates(Game game) => game.OnFoot().WalkToNpc(TalkingSteps.Nurse);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Task(Game game) => game.TalkTo(TalkingSteps.Nurse).HearOut();

    /// <summary>
    /// The player must be on foot first, since the dialog is given the nurse's controller from the
    /// loaded scene.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void TaskList(Game game) =>
        game.OnFoot()
            .Run(() =>
                JxTopDialog.ShowTaskListDialog(
                    ["There is plenty to do."],
                    JxSceneMgr.Instance!.GetNpcController(TalkingSteps.Nurse),
                    JxTaskController.GetInstance().GetCityShowAllTask(),
                    false
                )
            );

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Reward(Game game) => game.TalkTo(TalkingSteps.Nurse).HearOut().Click("Hand in");

    /// <summary>
    /// The nurse's change of state is called directly, without a talk, and six seconds let it play
    /// on before the picture.
    /// </summary>
    [Shown(Seconds = 6)]
    public static void Healing(Game game) =>
        game.OnFoot()
            .WalkToNpc(TalkingSteps.Nurse)
            .Run(() => JxSceneMgr.Instance!.GetNpcController(TalkingSteps.Nurse)!.ChangeCharacterCentreState());

    [Shown]
    public static void Starters() => JxPetSelectWindow.Create();

    /// <summary>
    /// The callback does nothing, so a choice made in this window has no effect.
    /// </summary>
    [Shown]
    public static void Starter() => JxPetSelectInfoWindow.Create(Kilnail, _ => { });

    [Shown]
    public static void Viewer() => ResourceMgr.CreateUiPrefab("NpcCheck");
}
