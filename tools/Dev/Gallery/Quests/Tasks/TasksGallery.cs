/*
 * Entries open a window through Store or create it directly with sample rewards. Where the save
 * must differ, Edit changes it first and Restart lets the client sign in with the change, so that
 * order must stay. Most of the request entries run Current and click on from there. RewardPanels
 * and WorldPanels instead lay loose pieces over a task window that EmptyScreen has cleared.
 */
namespace Fernreach.Dev.Gallery.Quests.Tasks;

/// <summary>The tracker, the task windows and their dialogs.</summary>
public static class TasksGallery
{
    /// <summary>
    /// Reveal, Completed, Gift and RewardPanels all take their rewards from this drop, so another
    /// id changes four pictures.
    /// </summary>
    private const int Drop = 300340003;
    private const int StoryWithFavour = 130100090;
    private const int StoryWithFiveRewards = 130100260;
    private const int Tuftle = 170100010;

    /// <summary>
    /// Lives in the client, so entries that take a Game may use it only inside Run.
    /// </summary>
    private static JxTaskController Store => JxTaskController.GetInstance();

    // Whoever was there on Sunday too is a day nearer to the next gift.
    [Shown(IsInert = true, Save = PreparedSave.FirstRoute, OwnDeeds = ["Rechargebtns/LoginReward/"])]
    public static void Tracker(Game game)
    {
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(StoryWithFiveRewards));
        game.Restart().Run(() => JxCityTaskWindow.Create(Store.GetMainTask()));
    }

    /// <summary>
    /// Takes the first daily task and fails if the list is empty, so the save must have one.
    /// </summary>
    [Shown]
    public static void JustDone() =>
        JxTaskFinishTips.SharedInstance!.ShowTips(JxTaskModel.Of(Store.GetDayTaskList()[0])!);

    [Shown]
    public static void Current() => Store.Open(TaskWindowOpenType.CURRENT);

    /// <summary>
    /// Skips the story to a task with five rewards, to show how the window copes with a long row of
    /// them.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void ManyRewards(Game game)
    {
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(StoryWithFiveRewards));
        game.Restart().Run(Current);
    }

    [Shown]
    public static void Daily() => Store.Open(TaskWindowOpenType.DAILT);

    [Shown(OwnDeeds = ["Journal/Bounties/View/"])]
    public static void Bounties(Game game) => game.Run(() => Store.Open(TaskWindowOpenType.REWARD)).Click("Accept");

    [Shown]
    public static void Achievements() => Store.Open(TaskWindowOpenType.ACHIEVEMENT);

    [Shown]
    public static void Requests(Game game) => game.Run(Current).Click("CatchTasks");

    [Shown(NotOvernight = "a new day brings other requests, and closes it")]
    public static void HandOver(Game game)
    {
        const int AboveSevenKilograms = 130900004;
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            // The requests that the save already has are removed, so that the one given next is
            // the only one to click.
            log.Remove(task => task.Kind == TaskKind.TASK_TYPE_CATCH);
            var task = log.Give(log.RowOf(new() { taskId = AboveSevenKilograms }));
            // Grants thirteen creatures of the kind asked for, weighing 7.1, 7.15 and so on up to
            // 7.7, since the last count is 12 and 12 / 20f is 0.6. All are above the seven
            // kilograms of the request, and no two weigh the same.
            for (var count = 0; count < 13; count++)
                player.Get<Roster>().Grant(task.targetId, 5, present: false).weight = 7.1f + count / 20f;
        });
        game.Restart().Run(Current).Click("CatchTasks").Click("Hand over").Click("JxCharacterTaskChooseCardItem");
    }

    [Shown(OwnDeeds = ["TaskWindow/TaskLedger/"])]
    public static void TabbedBounties(Game game) =>
        game.Run(Current).Click("CatchTasks").Click("Toggle_4").Click("Accept");

    [Shown]
    public static void RewardPreview(Game game) =>
        game.Run(Current).Click("CatchTasks").Click("Toggle_5").Click("Progress_Ahc/Node_1/Sprite");

    [Shown(Seconds = 1.5f)]
    public static void Reveal() =>
        JxTaskRewardWindow.Create(JxItemDataMgr.SharedInstance.GetDropInfo(Drop)!.m_dropInfoList, null);

    /// <summary>
    /// The drop's entries go through TaskDisplay.Stacks first, while Reveal hands the same list
    /// over as it is.
    /// </summary>
    [Shown(Seconds = 2)]
    public static void Completed() =>
        WindowPopupBase.F_Create<JxUITaskRewardShow>(
            new WP_TaskRewardShowData
            {
                v_DropItemList = TaskDisplay.Stacks(JxItemDataMgr.SharedInstance.GetDropInfo(Drop)!.m_dropInfoList),
            }
        );

    [Shown]
    public static void Rules() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("TASK_TAB_CATCH"), Localization.Get("TASK_CATCH_RULE"));

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Favours(Game game)
    {
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(StoryWithFavour));
        game.Restart().Run(() => Store.Open(TaskWindowOpenType.NOT_ACCEPTED));
    }

    [Shown]
    public static void TabbedArea(Game game) => game.Run(Current).Click("CatchTasks").Click("Toggle_3");

    [Shown]
    public static void Gift() =>
        JxCommonRewardWindow.Create(
            Drop,
            "A parcel",
            "With thanks from the mill.",
            JxCommonRewardWindow.RewardState.CanReceive,
            null,
            true
        );

    /// <summary>
    /// The creature is granted before the window opens, because the click on its name needs one in
    /// the list.
    /// </summary>
    [Shown(IsInert = true)]
    public static void Submission(Game game)
    {
        game.Edit(player => player.Get<Roster>().Grant(Tuftle, 5, present: false));
        game.Restart().Run(() => JxTaskSubmitWindow.Create(Tuftle, 2, 0)).Click("Tuftle");
    }

    [Shown]
    public static void FirstSubmission(Game game)
    {
        Submission(game);
        game.Click("TaskSubmitWindow_UIRoot/Cancel")
            .Run(() =>
            {
                // Changes the task that the running client holds, not the save. It must come
                // before Create, so that the window opens as it does for the first submission.
                Store.GetCurrentMainTask()!.taskId = JxTaskSubmitWindow.FirstSubmissionTask;
                JxTaskSubmitWindow.Create(Tuftle, 2, 0);
            });
    }

    [Shown(Seconds = 3.5f)]
    public static void StorysEnd(Game game) =>
        game.Click("The Way Home").HearOut().Click("Hand in").Click("DramaWindow_UI Root/Cover");

    [Shown(Seconds = 5.4f)]
    public static void Homecoming() => DialogueMgr.Instance.StartDialogueByName("Homecoming");

    /// <summary>
    /// The pieces hang under objects named Place within the task window, which is why OwnDeeds
    /// names that path.
    /// </summary>
    [Shown(IsInert = true, OwnDeeds = ["TaskWindow/Place/"])]
    public static void RewardPanels()
    {
        var screen = EmptyScreen();
        JxAchShowPanel.Create(Place(screen, -290, -30));
        ResourceMgr.CreateUiPrefab<JxTaskPanel>("TaskPanel", Place(screen, 340, 170)).InitView(2, 0);
        ResourceMgr.CreateUiPrefab<JxAchPanel>("AchRewardPanel", Place(screen, 340, 0)).InitView(Store.AchCount, 0);
        JxTaskItem.Create("DayTaskItem", Store.GetDayTaskList()[0], Place(screen, 340, -140));
        JxCommon.CreateAwardView(Drop, 120, type: 1).AttachTo(Place(screen, 100, -250));
    }

    [Shown(IsInert = true)]
    public static void WorldPanels()
    {
        var screen = EmptyScreen();
        ResourceMgr
            .CreateUiPrefab<JxWorldTaskPanel>("WorldTaskPanel", Place(screen, -260, 0))
            .UpdateInfo(Store.GetWorldTask());
        ResourceMgr
            .CreateUiPrefab<JxTaskListView>("TaskListView", Place(screen, 300, 130))
            .ResetItemList(TaskKind.TASK_TYPE_AREA, Store.GetTaskDataByType(TaskKind.TASK_TYPE_AREA));
    }

    /// <summary>
    /// Opens the task window and hides parts of its journal, so that loose pieces can be laid over
    /// the rest. Hidden are the children named Current, CatchTasks or LedgerHint and those with a
    /// page tab controller; other children stay as they are. Returns the window itself, to which
    /// Place attaches.
    /// </summary>
    private static SceneObject EmptyScreen()
    {
        // Must come first: Store.view is read right after it and has to exist by then.
        Current();
        var window = Store.view!.Object;
        foreach (
            var child in window
                .Find("Journal")!
                .Children.Where(child =>
                    child.Name is "Current" or "CatchTasks" or "LedgerHint" || child.Get<JxPageTabController>() != null
                )
        )
            child.SetActive(false);
        return window;
    }

    /// <summary>
    /// Makes an empty object at x and y, measured from the screen's own origin, for a piece to be
    /// attached to. Place(screen, -290, -30) and Place(screen, 340, 170) thus keep two panels
    /// apart.
    /// </summary>
    private static SceneObject Place(SceneObject screen, float x, float y)
    {
        var place = new SceneObject("Place").AttachTo(screen);
        place.LocalPosition = new Vector3(x, y, 0);
        return place;
    }

    /// <summary>The way back begins at once.</summary>
    [Shown(Save = PreparedSave.FirstRoute, Seconds = 1f, OwnDeeds = ["Encounters/PetMeet/"])]
    public static void LostThing(Game game)
    {
        const int KnittingBag = 130600003,
            Bag = 910000001,
            MeadowWay = 110700001;
        game.Edit(player =>
            {
                // The task and the player's whereabouts are both written before the restart, so
                // that the client starts in Meadow Way with the bag to be found there.
                var log = player.Get<TaskLog>();
                log.Give(log.RowOf(new() { taskId = KnittingBag }));
                player.Get<Whereabouts>().MoveTo(MeadowWay);
            })
            .Restart()
            .OnFoot();
        // The bag's position is read from the loaded scene, so the player still lands 2.5 units
        // beside it if the bag is moved. The last steps are walked with the key, and then the
        // button for the bag is clicked.
        game.PlaceAt(
            game.Read(() => JxSceneMgr.Instance!.GetInteractiveObject(Bag)!.Position) + new Vector3(-2.5f, 0, 0)
        );
        game.Hold(Key.D, 0.3f).Click("Interactive/Texture");
    }
}
