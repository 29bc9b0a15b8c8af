/*
 * Plays the task tracker through a running game: where a click on a row leads, in what order rows
 * stand, and when messages about finished tasks appear. A test starts a Game from a prepared save,
 * mostly moving the story on in the setup callback, then chains clicks with waits for text on
 * screen. Order and ids are read from the client's JxTaskController through Read, and the one edit
 * made during play is followed by FetchPushes so that the client hears of it.
 */
namespace Fernreach.Journeys.Quests.Tracker;

public sealed class TrackerJourneys
{
    [Fact]
    public void The_tracker_leads_a_new_player_to_the_starter()
    {
        using var game = Game.Start(PreparedSave.NewPlayer, TutorialSteps.Unguided);
        game.OnFoot().Click("A Partner for the Road").WaitFor("there you are").HearOut().WaitFor("RedBall");
    }

    [Fact]
    public void The_tracker_walks_to_the_hand_in_and_then_shows_the_next_task()
    {
        const int NurseTask = 130100020;
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<TaskLog>().SkipStoryTo(NurseTask));
        // The click waits until the minimap holds a JxTaskMapItem, so the walk starts only once
        // the task is marked there.
        game.OnFoot()
            .WaitFor(() => JxMiniMapMgr.Instance!.GetInChildren<JxTaskMapItem>() != null)
            .Click("Kettle's Always On")
            .WaitFor("So you are")
            .HearOut()
            .Click("Hand in");
        game.WaitFor("Task complete!").Pass(1).Click("Thank you").WaitFor("The Boy on the Road");
    }

    [Fact]
    public void Who_sets_out_for_a_trainer_with_a_hurt_team_is_reminded_of_the_nurse()
    {
        const int Posy = 130100060;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(Posy);
            // One hit point on the first member of the formation is enough for the reminder; the
            // rest of the team stays as the save has it.
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
        });
        game.OnFoot().Click("The Toll Bridge").WaitFor("Your team is hurt.");
    }

    [Fact]
    public void What_has_been_accepted_stands_before_offers_and_what_is_done_is_told_when_the_player_is_free()
    {
        const int LateInTheStory = 130100260,
            MeadowWay = 110700001,
            Burrbit = 170100051;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<TaskLog>().SkipStoryTo(LateInTheStory)
        );
        var offers = Sides().FindAll(task => task.State == TaskState.TASK_STATE_NOTRECEIVE);
        // A lone offer could stand first without any sorting, so the check after accepting needs
        // at least two to mean something.
        Assert.True(offers.Count > 1);
        int oldest = offers.MinBy(task => task.taskId)!.taskId;
        game.Run(() => JxTaskController.GetInstance().SendAcquireTaskMessage(oldest, null, true)).Pass(1);
        Assert.Equal(oldest, Sides()[0].taskId);

        game.OnFoot()
            .TravelTo(MeadowWay)
            .OnFoot()
            .Run(() => JxTaskController.GetInstance().Open(TaskWindowOpenType.CURRENT));
        // The task window is still open here, so the notice has to wait although its count is
        // reached. Pass(3) leaves it time to appear too early.
        game.Edit(player => player.Get<TaskLog>().Advance(TaskConditions.DefeatWild, Burrbit, 2)).FetchPushes().Pass(3);
        Assert.False(game.Sees("Area task done"));
        // The marquee is created while the notice is showing and must queue behind it: absent
        // after 0.5, and once it does show, the notice is gone.
        game.Press(Key.Escape)
            .WaitFor("Area task done")
            .Run(() => JxMarqueeWindow.Create("The market opens", 1))
            .Pass(0.5f);
        Assert.False(game.Sees("The market opens"));
        game.WaitFor("The market opens").Pass(1);
        Assert.False(game.Sees("Area task done"));

        List<TaskData> Sides() =>
            game.Read(() =>
                JxTaskController
                    .GetInstance()
                    .GetCityShowAllTask()
                    .FindAll(task => task.Kind == TaskKind.TASK_TYPE_SIDE)
            );
    }

    [Fact]
    public void An_areas_tasks_are_handed_in_from_the_tracker_and_finish_its_world_task()
    {
        const int AfterBram = 130100090,
            MeadowWay = 110700001,
            Burrbit = 170100051,
            Zaplet = 170100020;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var log = player.Get<TaskLog>();
            log.SkipStoryTo(AfterBram);
            // Both counts are filled before the game opens, so the area's two tasks can be handed
            // in on arrival without a battle.
            log.Advance(TaskConditions.DefeatWild, Burrbit, 2);
            log.Advance(TaskConditions.CatchWild, Zaplet);
        });
        // The tracker has three rows, and a bounty and a favour would fill them.
        long bounty = game.Read(() =>
            JxTaskController.GetInstance().GetTaskDataByType(TaskKind.TASK_TYPE_REWARD)[0].id
        );
        ChooseBounty(bounty);
        game.OnFoot().TravelTo(MeadowWay);
        // The area's other task is handed in with the first.
        foreach (var task in (string[])["Clear the Verge", "Warden of the Meadow"])
            game.Click(task).WaitFor("Task complete!").Pass(1).Click("Thank you");
        ChooseBounty(0);
        game.Click("Warden of the Wood").WaitFor("Your level is too low");

        void ChooseBounty(long id) =>
            game.Run(() =>
                HttpMgr.HttpCmdRequest(ProtocolId.E_RENOUNCE_REWARD_TASK_8006, new AcquireOptionalTaskCS { index = id })
            );
    }
}
