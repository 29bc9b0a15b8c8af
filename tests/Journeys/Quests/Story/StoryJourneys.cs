/*
 * Follows the story from sign-up to its end and probes the places where a player could get stuck
 * or get ahead of it. One test plays a new account right through with StoryCourse; the others put
 * a prepared save at a chosen point with SkipStoryTo or FinishStory and look at closed roads,
 * scenes, tutorials and what comes after the end. Newcomer plays by itself until a text or a
 * condition turns up, and reports what it is about to press through Tapping, which tests use to
 * record, to forbid or to interfere. Handlers therefore have to be attached before the stretch of
 * play that they are meant for.
 */
namespace Fernreach.Journeys.Quests.Story;

public sealed class StoryJourneys
{
    /// <summary>
    /// These three are where the story must have got to after a player has quit and come back, and
    /// are compared with the newcomer's main task for equality.
    /// </summary>
    private const int FirstCatchTask = 130100040;
    private const int FirstLevelTask = 130100050;
    private const int PosyTask = 130100060;
    /// <summary>
    /// Each closed battle needs two of these: a task at which the road is still shut and the one
    /// that opens it. CorinTask serves as both, opening the way to Corin while the Champion's is
    /// still closed.
    /// </summary>
    private const int BasaltTask = 130100258,
        GalenaTask = 130100260,
        WarmCoatTask = 130100303,
        CorinTask = 130100310,
        ChampionTask = 130100320;
    private const int Hearthfell = 110600004,
        Glimmerdeep = 110700005,
        Rimecrest = 110700004;
    private const int Galena = 110400503,
        Corin = 110400403,
        Champion = 110400404;
    private const int OldEdda = 110400405;

    /// <summary>A newcomer uses no tonic and trains nowhere, so a few lost battles are fair.</summary>
    private const int FairDefeats = 15;

    /// <summary>By how many levels its best creature may be ahead of a trainer's, for the battle to be in doubt.</summary>
    private const int FairLead = 2;

    [Fact]
    public void A_new_account_plays_the_whole_story_without_grinding()
    {
        using var game = Game.StartFresh().WithBots();
        var newcomer = Newcomer.SignUp(game);
        // An area is noted when the newcomer taps something in it, so the handler has to be in
        // place before Play begins. A set is enough, since areas are visited more than once.
        HashSet<int> areas = [];
        newcomer.Tapping += _ => areas.Add(game.Read(() => JxSceneDataMgr.currentSceneId));

        Assert.All(new StoryCourse(game, newcomer).Play(), battle =>
        {
            Assert.True(battle.Lead <= FairLead, $"{battle}");
            // Defeats belongs to the newcomer and not to the battle, so the limit holds for the
            // journey and not for a single fight.
            Assert.InRange(newcomer.Defeats, 0, FairDefeats);
        });

        // Both sides are sorted, so the order of the visits does not matter. An area of the world
        // map that the story leaves out fails this, and so does a visit to one that the map does
        // not display.
        var tables = GameTables.Load(Installation.PackagedFolder);
        Assert.Equal(
            tables.Scene.m_RBAreaInfoList.Where(row => row.m_displayWorldMap).Select(row => row.m_id).Order(),
            areas.Order()
        );
        // The state after the story has to come back from the save, so the game is restarted and
        // entered through the login screen before the next task is looked for.
        game.Restart()
            .Click("Log in")
            .Click("StartBtn")
            .WaitForEntry()
            .ClosePopUps()
            .OnFoot()
            .WaitFor("Walking on the Lights");
        // A weak one is only a hint, which nobody has to follow.
        const int Strong = 1;
        Assert.All(tables.Guide.m_infoList.Where(row => row.m_type == Strong).Select(row => row.m_id), id =>
            Assert.True(game.Read(() => JxTutorialDataMgr.SharedInstance.IsTutorialFinished(id)))
        );
    }

    /// <summary>
    /// A row holds the task at which the road is shut, the task that opens it, the trainer, the
    /// area, the spot before the barrier and the key that walks into it.
    /// </summary>
    [Theory]
    [InlineData(BasaltTask, GalenaTask, Galena, Glimmerdeep, 31, 44, Key.A)]
    [InlineData(WarmCoatTask, CorinTask, Corin, Rimecrest, 28, 54, Key.W)]
    [InlineData(CorinTask, ChampionTask, Champion, Rimecrest, 28, 64, Key.W)]
    public void The_great_battles_cannot_be_had_before_the_story_has_come_to_them(
        int task,
        int theirTask,
        int trainer,
        int area,
        float x,
        float z,
        Key ahead
    )
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                // Level 40 is far along, so that what holds the player back here is the story and
                // not a weak team.
                player.Get<Levels>().RaiseTo(40);
                player.Get<TaskLog>().SkipStoryTo(task);
            })
            .OnFoot()
            .TravelTo(area)
            .OnFoot();
        var below = new Vector3(x, 0, z);
        // Three ways past are tried from the same spot: walking against the barrier, interacting
        // with it and, below, a guided walk.
        game.PlaceAt(below).Hold([ahead], 3).Click("Interact").WaitFor("It will not budge");
        // A guided walk leads through barriers, and begins here at one.
        game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(trainer)).Pass(2);
        // The player may shift a little while pushing, so a distance under 3 counts as not having
        // got through.
        Assert.True(Vector3.Distance(game.PlayerPosition(), below) < 3);

        // Nothing but the task changes before the second attempt, which starts from the same spot.
        // Getting to the trainer and into a talk therefore shows that the task is what opens the
        // road.
        game.Edit(player => player.Get<TaskLog>().SkipStoryTo(theirTask)).Restart().OnFoot().PlaceAt(below);
        game.WalkTo(game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(trainer)!.GetBasePosition())).InTalk();
    }

    /// <summary>Hearthfell was once open to them, and Galena can be met from there.</summary>
    [Theory]
    [InlineData(Hearthfell)]
    [InlineData(Glimmerdeep)]
    public void Whoever_was_ahead_of_the_story_goes_on_from_the_village(int standsIn)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(20);
            player.Get<TaskLog>().SkipStoryTo(BasaltTask);
            // The two moves make Hearthfell the area that was visited before the present one. The
            // Glimmerdeep case needs this: the player stands in an open area but has come from one
            // that is closed.
            player.Get<Whereabouts>().MoveTo(Hearthfell);
            player.Get<Whereabouts>().MoveTo(standsIn, 17, 46);
        });
        game.OnFoot();
        Assert.Equal(WorldIds.FirstArea, game.Read(() => JxSceneDataMgr.currentSceneId));

        // Having set out for Glimmerdeep from the village, the player stays there even over a
        // restart, so it was not the area itself that sent them back.
        game.TravelTo(Glimmerdeep).OnFoot();
        int area = game.Restart().OnFoot().Read(() => JxSceneDataMgr.currentSceneId);
        Assert.Equal(Glimmerdeep, area);
    }

    /// <summary>There were no rocks when an older save was made, and a captain leads through them.</summary>
    [Fact]
    public void Whoever_stands_beyond_a_closed_road_is_led_back_to_where_the_area_begins()
    {
        const int PatchThere = 110810504;
        // The rocks lie between these two spots, with x falling from 31 in the east to 15 in the
        // west. Odo's story has not opened the western side, and the entrance is where he must end
        // up, to the exact position.
        Vector3 eastOfRocks = new(31, 0, 44),
            westOfRocks = new(15, 0, 42),
            entrance = new(18, 0, 7);
        using var tamsin = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Galena counts as beaten and her rest has no end, so that she does not get in the way
            // when Tamsin walks past her.
            player.Get<StageProgress>().EditLevel(Galena).passed = true;
            player.Get<StageProgress>().State.RestsUntil[Galena] = DateTimeOffset.MaxValue;
        });
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo", player =>
        {
            player.Get<TaskLog>().SkipStoryTo(BasaltTask);
            player.Get<Whereabouts>().MoveTo(Glimmerdeep, westOfRocks.X, westOfRocks.Z);
        });
        odo.WaitFor("still closed to you");
        Assert.Equal(entrance, odo.PlayerPosition());
        // The partner of a captain who talks to Galena stands in the rocks.
        odo.Edit(player => player.Get<Whereabouts>().MoveTo(Glimmerdeep, 26.5f, 45)).Restart();
        odo.WaitFor("still closed to you");
        Assert.Equal(entrance, odo.PlayerPosition());

        tamsin.TakeOn(odo).SetOutWith(odo).Click("DupHud/Leave").Click("Leave now").InTown();
        odo.InTown();
        // As Tamsin's partner Odo comes along to the area and through the rocks, which he may not
        // pass alone. Her guided walk is used because it leads through barriers.
        tamsin.TravelTo(Glimmerdeep).OnFoot().PlaceAt(eastOfRocks);
        odo.InArea(Glimmerdeep).InTown();
        var (x, z) = (westOfRocks.X, westOfRocks.Z);
        tamsin.Pass(6).Run(() => JxMainPlayerController.SharedInstance!.MoveToTarget(new Vector3(x, 0, z)));
        // Odo trails behind, so he counts as through once his x is below 18, three more than the
        // captain's goal of 15.
        odo.WaitFor(() => JxMainPlayerController.SharedInstance!.Object.Position.X < x + 3);
        // Incense draws nobody who lives there: they may be in a scene to come.
        odo.OpenLure().Settle();
        odo.Edit(player =>
            Assert.DoesNotContain(player.Get<Lure>().State.Nearby, patch => patch.grassId == PatchThere)
        );
        odo.Press(Key.Escape);
        // With the team gone nothing entitles him to stand here, and he must be led back at once,
        // without a restart.
        odo.Click("TeamPage/Leave").Click("Confirm").WaitFor("still closed to you");
        Assert.Equal(entrance, odo.PlayerPosition());
    }

    /// <summary>
    /// A row names the text at which the player quits, the text that must turn up after the restart
    /// and the task that the story must then reach. The two texts differ where play resumes at
    /// another point than the one it was left at.
    /// </summary>
    [Theory]
    [InlineData("Welcome to Millbrook", "Welcome to Millbrook", FirstCatchTask)]
    [InlineData("I had a speech", "The Boy on the Road", FirstCatchTask)]
    [InlineData("Click a move to use it", "Your first battle", FirstCatchTask)]
    [InlineData("Orbs have a pocket", "A wild one", FirstLevelTask)]
    [InlineData("Pick the Drop of Insight", "Shall we try", PosyTask)]
    public void Quitting_in_a_tutorial_a_scene_or_a_battle_strands_nobody(
        string quitAt,
        string resumesWith,
        int reaches
    )
    {
        using var game = Game.Start(PreparedSave.NewPlayer);
        var newcomer = new Newcomer(game).PlayUntil(quitAt);

        // The same newcomer plays on with the restarted game, so it has to find its way from what
        // is on the screen.
        game.Restart();
        newcomer.PlayUntil(resumesWith).PlayUntil(() => newcomer.MainTask == reaches, "the story to go on");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Millbrook_welcomes_its_Champion_who_may_be_standing_there_already(bool isThere)
    {
        const int Homecoming = 1004;
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The first spot is where the scene takes place, so it has to begin without a step being
        // taken. From the second the player is led there by the task.
        game.PlaceAt(isThere ? new(22, 0, 17) : new(24, 0, 11));
        // A scene that is on this list has been seen; taking it off lets the homecoming play once
        // more for a save that is past it.
        game.Edit(player => player.Get<Guidance>().State.Scenes.Remove(Homecoming));
        game.Restart();
        if (!isThere)
            game.OnFoot().Click("The Way Home");

        game.WaitFor("I saw them first", 30).Pass(15).OnFoot();
    }

    [Fact]
    public void The_storys_end_leads_on_to_the_legends_and_to_Edda()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Click("The Way Home")
            .HearOut()
            .Click("Hand in")
            .Click("DramaWindow_UI Root/Cover")
            .WaitFor("Champion of Fernreach")
            .Pass(2)
            .Click("Thank you");
        // The journey ends in a talk, so the wait is for the dialogue to stop being idle, with a
        // minute allowed for the way.
        game.Click("Walking on the Lights").Click("Travel").WaitFor(() => !JxTopDialog.IsInIdle(), seconds: 60);
        // Accepting it does it, and what the elder has to say is heard all the same.
        game.HearOut().Click("Accept").WaitFor("Aurelume above").HearOut();
        game.Pass(2).Click("Thank you").WaitFor("Not Everything She Knows").WaitFor("Out for a Walk");
        game.Click("MiniMap/Frame").Click("World");
        game.WaitFor(() => Scene.FindAll<JxMapMythicalAnimalsItem>().Count == 2);

        // Whoever has beaten Edda before they are asked to need not do it again.
        game.Click("WorldMapWindow/BackButton").PassStages((OldEdda, 3)).OnFoot();
        // The name is clicked twice for different things: first on the tracker, which leads into
        // the talk, then in the talk itself to choose the task.
        game.Click("Not Everything She Knows").InTalk().Pass(1).Click("Not Everything She Knows").HearOut();
        game.Click("Accept").WaitFor("You beat Edda?").HearOut().WaitFor("Task complete!");
    }

    [Fact]
    public void Long_after_the_story_old_friends_still_call_for_a_battle()
    {
        const int Saltmere = 110600003,
            Skerry = 110400931;
        const int WovenStrap = 100500744;
        using var game = Game.Start(PreparedSave.WellStocked, FinishStory);
        game.TravelTo(Saltmere).TalkTo(Skerry).HearOut().Click("Accept");
        game.TalkTo(Skerry).HearOut().PastIntro().AtCommand();

        // What the prize teaches is told when they have had their say.
        game.Edit(player =>
        {
            // The known formulas are cleared so that the strap has something new to teach. The
            // report is open only while the battle lasts, so the prize has to be slipped in before
            // the fight is over.
            player.Get<FormulaBook>().State.Known.Clear();
            player.Get<BattleReports>().State.Open!.Reward.Add(new() { itemId = WovenStrap, itemCount = 1 });
        });
        // Enemies with one hit point left make the battle short, as its course does not matter
        // here.
        game.Run(() => JxBattleDataMgr.SharedInstance.GetEnemyList().ForEach(unit => unit.SetCurrHp(1, false, false)))
            .FightItOut()
            .LeaveBattle()
            .InTalk()
            .Pass(2);
        // Two checks frame the order: the formulas are not announced while the friend still
        // speaks, and come only after the task is handed in and the reward acknowledged.
        Assert.False(game.Sees("New formulas"));
        game.HearOut().Click("Hand in").Click("Thank you").WaitFor("New formulas");
    }

    [Fact]
    public void After_the_story_the_newcomer_does_what_people_still_ask_for()
    {
        using var game = Game.Start(PreparedSave.WellStocked, FinishStory);
        new Newcomer(game).PlayUntil("Not Everything She Knows");
    }

    [Fact]
    public void The_newcomer_closes_what_comes_up_over_a_button_and_presses_it_then()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
                player.Get<Formations>().Members().ForEach(card => card.hp = 1)
            )
            .OnFoot();
        var newcomer = new Newcomer(game);
        bool hasCome = false;
        // The badge window is opened just as the newcomer goes for the heal button. The flag lets
        // this happen a single time; without it every new attempt would be covered again and the
        // play would not end.
        newcomer.Tapping += target =>
        {
            if (target == "RecoverButton" && !hasCome)
                game.Run(() => JxGetBadgeWindow.Create(new() { badgeId = 1 }));
            hasCome |= target == "RecoverButton";
        };
        // Both halves are needed: a healed team alone could mean that the window had not come up
        // at all.
        newcomer.PlayUntil(
            () => hasCome && game.Read(JxCharacterDataMgr.IsAllPbCharacterListStateMax),
            "the team to be healed"
        );
    }

    [Fact]
    public void A_hint_locks_nothing_and_hands_its_tap_on()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() => JxWeakTutorialMgr.StartGuide(JxWeakTutorialMgr.CheckIfNeedTaskGuide()))
            .WaitFor("bottomRightArrow");

        Assert.True(game.CanClick("Bag"));
        // One tap has to do two things: take the arrow away and reach the button underneath, which
        // leads into a talk.
        game.Click("Highlight").WaitForGone("bottomRightArrow").InTalk();
    }

    [Fact]
    public void Being_logged_out_during_a_scene_leaves_every_window_working()
    {
        using var game = Game.Start(PreparedSave.NewPlayer);
        new Newcomer(game).PlayUntil("I had a speech");

        // The logout cuts the scene off midway, so what it had taken hold of must be given back
        // before another window can be used.
        game.Run(AccountActions.LogOut).SignIn().OnFoot().Click("Creatures").WaitFor("Level up");
        Assert.False(game.Read(() => DialogueMgr.Instance.IsPlaying));
    }

    [Fact]
    public void Skipped_tutorials_stay_away()
    {
        using var game = Game.Start(PreparedSave.NewPlayer);
        var newcomer = new Newcomer(game).PlayUntil("Click your task to walk");
        game.Click("Skip all tutorials").OnFoot().Restart();

        // Attached only now, because the stretch before the skip does tap highlights. From here on
        // a single tap on one fails the test.
        newcomer.Tapping += target => Assert.DoesNotContain("Highlight", target);
        newcomer.PlayUntil(() => newcomer.MainTask == PosyTask, "the story to go on");
    }

    /// <summary>
    /// Finishes main tasks until the log has none left. This relies on Finish moving the log on to
    /// the next task; if it left the same one in place, the loop would not end.
    /// </summary>
    private static void FinishStory(Player player)
    {
        while (player.Get<TaskLog>().MainTask is { } task)
            player.Get<TaskLog>().Finish(task);
    }
}
