/*
 * Exercises what can be done with tasks: daily ones, bounties, requests for creatures, feats,
 * favours, the tasks of an area and lost things. A test sets the TaskLog up through Edit or while
 * the save is being prepared, then works the windows and the tracker, and checks the texts, the
 * counts or the player's data. Restart comes between where the screen has to be built from edited
 * data or where a result must have been saved. Skip by a day brings on the reset, which several
 * tests let happen under an open window. Claim, Crystals and TakenBounty at the end serve more
 * than one step of these flows.
 */
namespace Fernreach.Journeys.Quests.Tasks;

public sealed class TaskJourneys
{
    [Fact]
    public void A_hurt_team_is_warned_before_it_sets_out_for_a_trainer_and_may_go_all_the_same()
    {
        const int FirstTrainerTask = 130100030;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(FirstTrainerTask);
            // One hit point is enough to make the team count as hurt, which brings the warning on.
            player.Get<Roster>().All[0].hp = 1;
        });
        // The second press of a double click must not pass for consent: the warning shows and the
        // player still stands. A press half a second later does count.
        game.OnFoot().DoubleClick("Tasks/Grid/CityTaskItem").WaitFor("Your team is hurt.").Pass(0.5f);
        Assert.False(game.Read(IsUnderWay));
        Assert.True(game.Click("Tasks/Grid/CityTaskItem").Pass(0.5f).Read(IsUnderWay));
        // Walking by hand breaks the guided walk off. The next click has to start it again without
        // another warning.
        game.Hold([Key.S], 0.5f);
        Assert.True(game.Click("Tasks/Grid/CityTaskItem").Pass(0.5f).Read(IsUnderWay));

        static bool IsUnderWay() => JxMainPlayerController.SharedInstance!.CheckState(CharacterState.PATHFINDING);
    }

    [Fact]
    public void The_task_window_warns_a_hurt_team_as_the_tracker_does()
    {
        const int Posy = 130100060;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(Posy);
            player.Get<Roster>().All[0].hp = 1;
        });
        game.OnFoot().Click("1_TaskButton").DoubleClick("Go").WaitFor("Your team is hurt.");
        // A warning just given lets the player go for a while, as the tracker's test shows.
        // Waiting 61 seconds gets past that, so the second screen has to warn for itself.
        game.Pass(61).Click("CatchTasks").Click("Toggle_6").DoubleClick("SellButton").WaitFor("Your team is hurt.");
        game.Pass(0.5f).Click("SellButton").WaitForGone("TaskWindow");
    }

    [Fact]
    public void So_does_the_talk_about_a_task()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Roster>().All[0].hp = 1);
        game.TalkTo(TalkingSteps.Professor).HearOut().Click("Btn_Get").WaitFor("Your team is hurt.");
        game.Pass(1).Click("Btn_Get").WaitForGone("TaskDescPanel");
    }

    [Fact]
    public void What_an_areas_tasks_earn_together_stands_under_them_and_is_claimed_there()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The tasks of one area stand at 0/2 here; after the claim the list moves on to the next
        // area, which begins at 0/2 as well.
        game.Click("Tasks").Click("CatchTasks").Click("Toggle_3").WaitFor("Finish the tasks of Meadow Way (0/2)");
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            // FindAll makes a list of its own, so Finish may alter the log's tasks while this loop
            // is running.
            foreach (var task in log.State.Tasks.FindAll(task => task.Kind == TaskKind.TASK_TYPE_AREA))
                log.Finish(task);
        });
        game.Restart().OnFoot().Click("Tasks").Click("CatchTasks").Click("Toggle_3");
        game.Click("WorldTask/Go").WaitFor("Task complete!").Pass(1).Click("Thank you");
        game.WaitFor("Finish the tasks of Lanternwood (0/2)");
    }

    [Fact]
    public void Two_daily_tasks_earn_a_gift_and_all_are_reset_the_next_day()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Edit(player =>
        {
            // One healing and two uses of an item complete two of the six daily tasks, which is
            // what the first gift costs.
            player.Get<TaskLog>().Advance(TaskConditions.HealTeam);
            player.Get<TaskLog>().Advance(TaskConditions.UseItem, amount: 2);
        });
        game.Restart();
        game.Click("Tasks").Click("Daily");
        // One press takes all that is ready.
        Claim(game, "Claim");
        // Counted after the tasks have been claimed, so the difference of 10 is what the gift
        // alone brings.
        int before = Crystals(game);
        game.WaitFor("2/2").Click("Daily/GetReward").WaitFor("0/2");
        Assert.Equal(before + 10, Crystals(game));
        Assert.False(game.CanClick("Daily/GetReward"));

        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            // Two of the six are complete already and are passed over. The other four give 4/2,
            // which pays for two gifts: the count falls to 2/2 and then to nothing, and the button
            // says Claimed.
            foreach (var task in log.OfKind(TaskKind.TASK_TYPE_DAY))
                if (task.State != TaskState.TASK_STATE_COMPLETE)
                    log.Finish(task);
        });
        game.WaitFor("4/2").Click("Daily/GetReward").WaitFor("2/2").Pass(1).Click("Daily/GetReward");
        game.Click("CatchTasks").WaitFor("TaskLedger").Press(Key.Escape).Click("Tasks").Click("Daily");
        game.WaitUntil(() => game.TextOf("Daily/GetReward") == "Claimed", "all gifts to be claimed");

        // The new day must set the progress of six daily tasks to zero in the running client,
        // without a restart.
        game.Skip(TimeSpan.FromDays(1))
            .WaitFor(() => JxTaskController.GetInstance().GetDayTaskList().Count(task => task.progress == 0) == 6, 90);
    }

    [Fact]
    public void No_banner_announces_yesterdays_task_once_the_player_is_free()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The open bag keeps the banner waiting, so it is still due when the day turns.
        game.Click("Bag")
            .Edit(player =>
            {
                var log = player.Get<TaskLog>();
                // Reaching the target through the log's Edit finishes the task without a claim,
                // which is what makes a banner due.
                var task = log.Edit(log.OfKind(TaskKind.TASK_TYPE_DAY).First());
                task.progress = task.target;
            })
            .WaitFor(() => JxTaskFinishTips.SharedInstance!.IsDue);

        game.Skip(TimeSpan.FromDays(1)).WaitFor(() => !JxTaskFinishTips.SharedInstance!.IsDue, 90);
    }

    [Fact]
    public void A_bounty_is_swapped_for_another_and_bought_off_and_the_days_last_leaves_none_to_accept()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Four bounties count as done, so the one bought off below is the fifth, and 5/5 leaves
        // none for that day.
        game.Edit(player => player.Get<TaskLog>().EditCounters().optionalCount = 4).Restart();
        game.Click("Tasks").Click("Bounties").Click("Accept").WaitFor("Give up");
        long first = TakenBounty(game);
        // A swap shows in the id of the accepted bounty; the name would not do, as it is not
        // compared here.
        game.Click("Accept").Click("Confirm").WaitUntil(() => TakenBounty(game) != first, "the swap");
        game.Click("New offers").Click("Confirm").WaitFor("2/3");
        int before = Crystals(game);
        game.Click("Finish now").Click("Confirm").WaitFor("5/5");
        Assert.True(Crystals(game) < before);
        game.Click("Accept").WaitFor("You have finished all of today's bounties.");
    }

    [Fact]
    public void Nobody_is_asked_to_swap_bounties_or_requests_that_have_just_come()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Tasks").Click("Bounties").Click("New offers").WaitFor("Ask for new bounties?");
        // The question was asked about yesterday's offers, so the change of day has to withdraw it
        // before it can be confirmed.
        game.Skip(TimeSpan.FromDays(1)).WaitFor("That is no longer possible.");
        game.Click("CatchTasks").Click("TaskCatchItem/Content/RefreshButton").WaitFor("Confirm");
        game.Skip(TimeSpan.FromDays(1)).WaitForGone("Confirm");
    }

    [Fact]
    public void What_a_finished_bounty_pays_and_what_a_request_has_taken_is_not_given_up_unawares()
    {
        const int TwoPipkite = 130900002,
            StrawThieves = 130400001;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            var log = player.Get<TaskLog>();
            // Clearing the kind first leaves exactly two bounties, one running and one on offer,
            // so the Accept below can only mean the second.
            log.Remove(task => task.Kind == TaskKind.TASK_TYPE_REWARD);
            log.Give(log.RowOf(new() { taskId = StrawThieves }));
            log.Give(log.RowOf(new() { taskId = StrawThieves + 1 }), TaskState.TASK_STATE_NOTRECEIVE);
            log.Remove(task => task.Kind == TaskKind.TASK_TYPE_CATCH);
            // The request wants two creatures and has one, the state in which giving it up would
            // lose something.
            log.Give(log.RowOf(new() { taskId = TwoPipkite })).progress = 1;
        });
        // What is done before the first day begins is paid by mail.
        game.Edit(player =>
        {
            var bounty = player.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_REWARD)[0];
            player.Get<TaskLog>().Edit(bounty).progress = bounty.target;
        });
        // Accepting another bounty would replace the finished one, so the player is sent to claim
        // first, and the finished one must still be the accepted one afterwards.
        game.Click("Tasks").Click("Bounties").Click("Accept").WaitFor("Claim its reward");
        Assert.Equal(1, game.Read(() => JxTaskController.GetInstance().IsAcceptRewardTask()!.IsReached ? 1 : 0));
        game.Click("CatchTasks").Click("Toggle_4").WaitFor("AttrPanel/Anchor-Bottom/Btns/SellButton").Pass(1);
        // A bounty that is ready to be claimed must not offer the button for giving it up.
        Assert.False(game.Sees("AttrPanel/Anchor-Bottom/Btns/GetUpButton"));
        game.Click("Toggle_12")
            .Click("TaskCatchItem/Content/RefreshButton")
            .WaitFor("You have already handed over 1 for it");
    }

    [Fact]
    public void The_way_to_a_task_that_asks_for_items_to_be_used_is_the_bag()
    {
        const int Rummage = 130200005;
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The task is made up on the spot and is not in the log: the way is chosen from the task's
        // id, state and target as passed in.
        game.Run(() =>
                TaskActions.GoTo(
                    new()
                    {
                        taskId = Rummage,
                        State = TaskState.TASK_STATE_RUN,
                        target = 2,
                    }
                )
            )
            .WaitFor("BackpackWindow");
    }

    [Fact]
    public void A_bounty_leads_into_the_grass_and_shows_what_it_pays()
    {
        const int StrawThieves = 130400001,
            TuftleGrass = 110810001;
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            // With the other bounties gone, the single one on offer is the one that gets accepted.
            log.Remove(task => task.Kind == TaskKind.TASK_TYPE_REWARD);
            log.Give(log.RowOf(new() { taskId = StrawThieves }), TaskState.TASK_STATE_NOTRECEIVE);
        });
        game.Restart().Click("Tasks").Click("Bounties").Click("Accept").Click("Go");
        // The walk goes to another place, so it gets a longer wait than usual. The scene's player
        // can be absent on the way, which counts as not there yet.
        game.WaitFor(() => JxMainPlayerController.SharedInstance?.CheckInGrass(TuftleGrass) == true, 120);

        // Two defeats of the bounty's own target are credited directly in place of battles. The
        // target is read from the log, so the test does not have to know the species.
        game.Edit(player =>
            player
                .Get<TaskLog>()
                .Advance(
                    TaskConditions.DefeatWild,
                    player.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_REWARD)[0].targetId,
                    2
                )
        );
        game.Restart().OnFoot().Click("The Straw Thieves").WaitFor("Reed Orb");
    }

    [Fact]
    public void A_claimed_achievement_offers_no_button_and_its_points_climb_the_ladder()
    {
        // Fifteen catches are enough for the first two feats, which one press claims together for
        // 1,500 gold.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<TaskLog>().Advance(TaskConditions.CatchWild, amount: 15)
        );
        game.Click("Tasks").Click("Feats");
        // The first feat pays 500 gold and the second 1,000.
        game.Click("AchTaskItem/Claim").WaitFor("Task complete!").WaitFor("1,500").Click("Thank you");
        // The points are not spent by the gift, unlike those of the daily tasks: 30/30 turns into
        // 30/80, the same points against the next step.
        game.WaitFor("30/30").Click("Achievements/GetReward").WaitFor("30/80");
        game.Scroll("Achievements/View", -200).WaitFor("Claimed");
        Assert.False(game.CanClick("AchTaskItem/Claim"));
    }

    [Fact]
    public void A_requested_creature_is_handed_over_and_paid_for()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            log.Remove(task => task.Kind == TaskKind.TASK_TYPE_CATCH);
            var task = log.Give(log.RowOf(new() { taskId = 130900001 }));
            // So many of the wanted species make the list longer than its view, without which
            // scrolling could not push the chosen cell out.
            for (var count = 0; count < 25; count++)
                player.Get<Roster>().Grant(task.targetId, 3, present: false);
            // A little experience makes every creature count as trained, whichever one is chosen,
            // and so brings up the question before it is given away.
            player.Get<Roster>().All.ToList().ForEach(card => card.exp = 5);
        });
        game.Restart();
        // Counted after the restart, so that the 25 are included and the hand-over must lower the
        // number by exactly one.
        int owned = game.CreatureCount();
        game.Click("Tasks").Click("CatchTasks").Click("Hand over").Click("JxCharacterTaskChooseCardItem");
        // The list makes its cells anew as it scrolls, and the choice must outlast them.
        game.Scroll("JxUITaskSelectWindow/EndlessScrollView", -20).WaitForGone("Tick");
        game.Scroll("JxUITaskSelectWindow/EndlessScrollView", 20).WaitFor("Tick").Click("JxUITaskSelectWindow/Confirm");
        game.WaitFor("Trained or named: Tuftle").Click("Confirm");
        game.Click("Claim").WaitFor("Task complete!").Pass(1).Click("Thank you").WaitFor("Requests left today: 4/5");
        Assert.Equal(owned - 1, game.CreatureCount());
        game.Click("BG/CloseButton").WaitFor(() => !Attention.HasWindow);
    }

    [Fact]
    public void A_request_for_a_heavy_creature_tells_what_the_players_own_weigh()
    {
        const int AboveSevenKilograms = 130900004;
        using var game = Game.Start(PreparedSave.WellStocked);
        // Both weigh less than the request asks for, so none can be handed over and the window
        // names the heavier, 6.50, as the nearest.
        Own(6.5f, 5.75f).WaitFor("The nearest is 6.50 kg.");
        Own(7.25f);
        Assert.Contains("7.25 kg", game.TextOf("JxCharacterTaskChooseCardItem"));

        // Replaces the request with a fresh one and grants one creature per weight, then opens the
        // choice for it. Creatures from an earlier call stay in the roster, so the second call
        // adds its 7.25 to the two that were too light.
        Game Own(params float[] weights)
        {
            game.Edit(player =>
            {
                var log = player.Get<TaskLog>();
                log.Remove(task => task.Kind == TaskKind.TASK_TYPE_CATCH);
                var task = log.Give(log.RowOf(new() { taskId = AboveSevenKilograms }));
                foreach (float weight in weights)
                    player.Get<Roster>().Grant(task.targetId, 3, present: false).weight = weight;
            });
            return game.Restart().Click("Tasks").Click("CatchTasks").Click("Hand over").WaitFor("JxUITaskSelectWindow");
        }
    }

    [Fact]
    public void The_creature_that_a_task_pays_is_presented_and_not_one_that_rises_with_its_keeper()
    {
        const int NoPudding = 130100250,
            Level = 20;
        long waiting = 0;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var (log, tables) = (player.Get<TaskLog>(), player.Get<Roster>().Call.Tables);
            log.SkipStoryTo(NoPudding);
            // The main task stands at its target, so it can be handed in as soon as the game is
            // running.
            log.MainTask!.progress = log.MainTask.target;
            // The keeper is then set to level 20, one point of experience short of the next. What
            // the task pays tips them over, and this is the moment at which the waiting creature
            // rises.
            player.Get<Levels>().RaiseTo(Level + 1);
            (player.Get<Profile>().State.Level, player.Get<Profile>().State.Exp) = (
                Level,
                tables.UserData.m_expInfoList[Level - 1].m_exp - 1
            );
            // This creature has the experience to leave level 20 but is held at its keeper's
            // level. Its id is kept to tell when it has risen.
            var card = player.Get<Roster>().Grant(170100007, Level);
            (waiting, card.exp) = (card.id, tables.Pets.ExpToLeave(Level));
        });
        // The rise is awaited first, so both events have happened by the time the presented
        // creature's name is read. It must be the one that the task pays.
        game.OnFoot()
            .Run(() => JxTaskController.GetInstance().CompleteTask(JxTaskController.GetInstance().GetMainTask()!))
            .WaitFor(() => JxCharacterDataMgr.SharedInstance.GetPbCard(waiting)!.level > Level)
            .WaitFor(() => Scene.Find<JxPetShow>() != null);
        Assert.Equal("Herbun", game.Read(() => Scene.Find<JxPetShow>()!.m_name.PlainText));
    }

    [Fact]
    public void A_new_day_closes_the_choice_for_a_request_that_it_replaces()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Tasks").Click("CatchTasks").Click("Hand over").WaitFor("JxUITaskSelectWindow");
        // The client is made to fetch what the server has sent, so the open choice learns of the
        // new day.
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().WaitFor("A new day has brought other requests.");
        Assert.False(game.Sees("JxUITaskSelectWindow"));
    }

    [Fact]
    public void Creatures_chosen_for_a_hand_in_leave_only_when_there_are_enough_of_them()
    {
        const int TwoPipkite = 130900002;
        using var game = Game.Start(PreparedSave.FirstRoute);
        var (species, taskId) = (0, 0L);
        // The species and the task's id are carried out of the edit, because the window below is
        // opened directly and has to be told both.
        game.Edit(player =>
        {
            var log = player.Get<TaskLog>();
            var task = log.Give(log.RowOf(new() { taskId = TwoPipkite }));
            (species, taskId) = (task.targetId, task.id);
            // The first few join the team, and are not offered.
            for (var count = 0; count < 8; count++)
                player.Get<Roster>().Grant(species, 3, present: false);
        });
        int owned = game.Restart().CreatureCount();

        // One creature for a request of two: the hand-in must be refused as a whole, and the
        // chosen one must not be lost.
        game.Run(() => JxTaskSubmitWindow.Create(species, 2, taskId))
            .Click("Pipkite")
            .Click("TaskSubmitWindow_UIRoot/Confirm");
        game.WaitFor("That task is not done yet.");
        Assert.Equal(owned, game.CreatureCount());

        // The window is opened anew for the second try, and index 1 picks a second cell of the
        // same name. Now exactly two may leave.
        game.Run(() => JxTaskSubmitWindow.Create(species, 2, taskId))
            .Click("Pipkite")
            .Click("Pipkite", 1)
            .Click("TaskSubmitWindow_UIRoot/Confirm")
            .Click("Thank you");
        Assert.Equal(owned - 2, game.CreatureCount());
        // The same count after a restart shows that the two are gone from the save as well as from
        // the running client.
        Assert.Equal(owned - 2, game.Restart().CreatureCount());
    }

    [Fact]
    public void A_favour_leads_to_the_one_who_asks_it_and_is_accepted_there()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<TaskLog>().SkipStoryTo(130100090));
        game.OnFoot().Click("Tasks").Click("New").Click("Accept").WaitFor("I think orbs").HearOut().Click("Accept");
        // Accepting in the list merely leads to the person; the favour counts as received after it
        // has been accepted again in the talk.
        game.WaitFor(() => JxTaskController.GetInstance().GetReceivedTask().Count == 1).OnFoot();
    }

    [Fact]
    public void Two_lost_things_of_one_area_can_both_be_picked_up()
    {
        const int Strand = 110700003,
            CrateLid = 130100203,
            Telescope = 130600021;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            var log = player.Get<TaskLog>();
            // This save has got further, so the finished ids from the crate lid on are forgotten
            // before the story is set back to it.
            log.State.Finished.RemoveWhere(id => id >= CrateLid);
            log.SkipStoryTo(CrateLid);
            // Removed and given anew, the telescope's task is running exactly once, whatever the
            // save held before.
            log.Remove(task => task.taskId == Telescope);
            log.Give(log.Call.Tables.Task(Telescope)!);
        });
        // The places of lost things are in the scene in either case; it is a child below one that
        // shows the thing lying there. Both must have one at the same time.
        game.TravelTo(Strand)
            .WaitFor(() =>
                new[] { 910000004, 910000007 }.All(thing => Scene.Find($"static/{thing}") is { ChildCount: > 0 })
            );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lost_thing_glints_where_it_lies_is_picked_up_and_taken_home(bool isClicked)
    {
        const int KnittingBag = 130600003,
            Bag = 910000001,
            MeadowWay = 110700001;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var log = player.Get<TaskLog>();
            log.Give(log.RowOf(new() { taskId = KnittingBag }));
            player.Get<Whereabouts>().MoveTo(MeadowWay);
        });
        // A child below the object is the glint, and it has to be there before the player comes
        // near.
        game.OnFoot().WaitFor(() => JxSceneMgr.Instance!.GetInteractiveObject(Bag)!.ChildCount > 0);
        // The player starts 2.5 to the left of the bag. A click on the bag covers that distance by
        // itself, while the other case steps closer with the D key and uses the button that
        // appears.
        game.PlaceAt(
            game.Read(() => JxSceneMgr.Instance!.GetInteractiveObject(Bag)!.Position) + new Vector3(-2.5f, 0, 0)
        );
        if (isClicked)
            game.ClickWorld(game.Read(() => JxSceneMgr.Instance!.GetInteractiveObject(Bag)!.Position));
        else
            game.Hold(Key.D, 0.4f).Click("Interactive/Texture");
        game.WaitFor("Collecting...").WaitFor("Got it!");
        // The comparison with true accepts both ends: the object may have been switched off or
        // have gone altogether.
        game.WaitFor(() => JxSceneMgr.Instance!.GetInteractiveObject(Bag)?.IsActive != true);

        // The way home is the next thing on the player's mind.
        game.InArea(WorldIds.FirstArea).WaitFor("six more rows", 60).HearOut();
        game.Click("Hand in").WaitFor("Task complete!");
    }

    [Fact]
    public void The_tabbed_screen_claims_a_gift_from_its_bar_and_gives_way_to_a_jump()
    {
        // Thirty points reach the first gift on the bar, which then has to move AchIndex to 1.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<TaskLog>().EditCounters().achCount = 30
        );
        game.Click("Tasks").Click("CatchTasks").Click("Toggle_5").Click("Progress_Ahc/Node_1/Sprite");
        game.Click("Btns/ConfirmButton").WaitFor(() => JxTaskController.GetInstance().AchIndex == 1);

        // The row is picked by its place in the scrolled list, and its button jumps to another
        // window. Going back from there must lead to the world and not to a tabbed screen left
        // open underneath.
        game.Click("Toggle_2")
            .Scroll("TaskList/Content", -20)
            .Click("Bg/Texture_BG", 5)
            .Click("SellButton")
            .WaitFor("Level up");
        game.Click("BackButton").OnFoot().Click("Tasks").WaitFor("Feats");
    }

    [Fact]
    public void A_list_of_tasks_folds_and_unfolds()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Click("Tasks").WaitFor("Feats");
        // The list is created directly inside the open task window, with the journal hidden so
        // that its texts cannot be mistaken for the list's. Two daily tasks are enough to see it
        // fold.
        game.Run(() =>
        {
            var tasks = JxTaskController.GetInstance();
            tasks.view!.Object.Find("Journal")!.SetActive(false);
            ResourceMgr
                .CreateUiPrefab<JxTaskListView>("TaskListView", tasks.view.Object)
                .ResetItemList(TaskKind.TASK_TYPE_DAY, tasks.GetDayTaskList()[..2]);
        });
        // The short wait lets the folding finish before the same heading is pressed again to
        // unfold it.
        game.WaitFor("Morning Rounds").Click("Daily tasks").WaitForGone("Morning Rounds").Pass(0.5f);
        game.Click("Daily tasks").WaitFor("Morning Rounds");
    }

    /// <summary>
    /// Presses the given button and sees the reward through to its end. The pause lets the reward
    /// window settle before it is dismissed; left open, it would cover what the caller clicks next.
    /// </summary>
    private static void Claim(Game game, string button) =>
        game.Click(button).WaitFor("Task complete!").Pass(1).Click("Thank you");

    /// <summary>
    /// Reads the count from the player's inventory and not from the screen, so an animated or
    /// outdated label cannot mislead the comparison.
    /// </summary>
    private static int Crystals(Game game)
    {
        var count = 0;
        game.Edit(player => count = player.Get<Inventory>().Count(ItemId.E_CRYSTAL));
        return count;
    }

    /// <summary>
    /// Gives the id of the accepted bounty, or 0 when none is accepted.
    /// </summary>
    private static long TakenBounty(Game game) =>
        game.Read(() => JxTaskController.GetInstance().IsAcceptRewardTask()?.id ?? 0);
}
