/*
 * Plays tutorials and hints in a running game and checks when they appear, what they point at,
 * what they lock and whether they stay done. Tests of shipped lessons prepare a player in the
 * setup callback: the story is moved to a task and the lesson's id is taken out of
 * Guidance.State.Tutorials, which holds finished tutorials, so that it is due again. Tests of
 * single step kinds build their own steps and hand them to Teach, which registers them with server
 * and client and starts them. PlayScene, StartWalk and BeforeTheHint supply situations that
 * several tests share.
 */
namespace Fernreach.Journeys.Quests.Tutorials;

/// <summary>The kinds of step that the story's own tutorials do not use, played from tables made here.</summary>
public sealed class TutorialJourneys
{
    /// <summary>
    /// Lesson is the id given to the tutorial that Teach builds, while Strong and Weak are its
    /// m_type and decide which manager starts it. Lesson and Strong are both 1 but are not
    /// interchangeable. AutoPlayHint and NurseTask are ids from the game's own tables.
    /// </summary>
    private const int Lesson = 1,
        Strong = 1,
        Weak = 2,
        RecordKey = 77,
        ArrowX = -100,
        AutoPlayHint = 800100090,
        NurseTask = 130100020;
    /// <summary>
    /// These scene paths serve as a step's m_compenontPath, and Tracker is also looked up with
    /// Scene.Find, so a renamed object in the interface breaks the tests that use them.
    /// </summary>
    private const string Tracker = "Tasks/Grid/CityTaskItem(Clone)";
    private const string Creatures = "FuncPanel/FoldButtons/Z_SpriteButton";

    [Fact]
    public void A_hint_in_a_battle_locks_nothing_and_is_done_once_followed()
    {
        using var game = BeforeTheHint();

        game.FightWild().WaitFor("Press here, and your creatures fight");
        Assert.True(game.Sees("Cinder Flick"));
        // A move button that can still be clicked while the hint is up is the proof that nothing
        // is locked.
        game.WaitUntil(() => game.CanClick("skillBtn00"), "a move beside the hint");
        game.Click("Tutorial_UI_Root_Weak/Highlight").WaitForGone("Press here, and your creatures fight").Pass(1);

        // The lambda writes to this captured variable, so the value is read from the player's
        // stored state and not from what the client believes.
        bool isKnown = false;
        game.Edit(player => isKnown = player.Get<Guidance>().State.Tutorials.Contains(AutoPlayHint));
        Assert.True(isKnown);
    }

    [Fact]
    public void A_hint_on_the_way_into_the_wood_opens_the_temple_once()
    {
        const int TempleHint = 800100100,
            Bram = 130100080,
            LevelByThen = 8;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = LevelByThen;
            player.Get<TaskLog>().SkipStoryTo(Bram);
            // With the id gone from the finished tutorials the hint is due again; without this
            // line it could count as already seen.
            player.Get<Guidance>().State.Tutorials.Remove(TempleHint);
        });

        // Nothing points at the main screen while a battle hides it.
        game.WaitFor("Two summons a day").FightWild().AtCommand();
        Assert.False(game.Sees("Two summons a day"));
        // The hint returns once the battle is over, and folding the buttons away hides it without
        // finishing it.
        game.FightItOut()
            .Click("Continue")
            .WaitFor("Two summons a day")
            .Click("FoldBtn")
            .WaitForGone("Two summons a day");
        // Unfolding and a visit to the bag bring the same hint back, which shows that it was only
        // hidden. Clicking the highlight is what opens the temple and completes it.
        game.Click("FoldBtn")
            .Click("Bag")
            .Click("BackButton")
            .WaitFor("Two summons a day")
            .Click("Highlight")
            .WaitFor("JxLightTemple")
            .Press(Key.Escape);
        game.WaitForGone("JxLightTemple").OnFoot().Pass(1);
        Assert.False(game.Sees("Two summons a day"));
        // The restart makes the client start from stored state, so a hint remembered only in
        // memory would show up again here.
        Assert.False(game.Restart().OnFoot().Pass(3).Sees("Two summons a day"));
    }

    [Fact]
    public void A_duel_teaches_nothing_about_wild_creatures()
    {
        using var game = BeforeTheHint();

        // The player is the one for whom a wild battle does bring up the hint, so its absence
        // below can only come from the kind of battle.
        game.Run(JxBattleManager.TESTCASE_NormalPvpBattle).PastIntro();
        // Waiting for the moves and then a little longer keeps the check from passing merely
        // because the hint had no time to appear.
        game.WaitUntil(() => game.CanClick("skillBtn00"), "the moves").Pass(2);
        Assert.False(game.Sees("Press here, and your creatures fight"));
    }

    [Fact]
    public void The_first_orb_to_throw_is_one_that_the_player_has()
    {
        using var game = Game.Start(PreparedSave.NewPlayer);
        new Newcomer(game).PlayUntil("Throw an orb!");

        // The highlighted orb must really be thrown: "Keep" comes only after the throw has played
        // out, hence the longer patience of a battle turn.
        game.Click("Highlight").WaitFor("Keep", BattleSteps.TurnPatience);
    }

    [Theory]
    [InlineData(17)]
    [InlineData(15)]
    public void The_lesson_on_evolving_opens_on_the_creature_that_is_ready_first(int keeperLevel)
    {
        const int EvolvingLesson = 800100080,
            BrineTask = 130100210;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = keeperLevel;
            // The expected creature stands last, behind one of equal level and one of level 2, so
            // a lesson that simply opened on the first card would fail. Both keeper levels must
            // give the same answer.
            player.Field(
                player.Recruit(TeamArranging.Calderax, keeperLevel, SkillId.Tackle),
                player.Recruit(TeamArranging.Puddlit, 2, SkillId.Tackle),
                player.Recruit(TeamArranging.Kilnail, keeperLevel, SkillId.Tackle)
            );
            player.Get<TaskLog>().SkipStoryTo(BrineTask);
            player.Get<Guidance>().State.Tutorials.Remove(EvolvingLesson);
        });

        game.WaitFor("Many creatures take a new form").Pass(6).Click("Line/Tap");
        game.WaitFor("Evolve page names the level").Pass(6).Click("Line/Tap");
        game.WaitFor("Open Creatures").Click("Highlight").WaitFor("New forms are shown here").Click("Highlight");
        // The wait is the assertion: if another card is shown, the condition stays false and the
        // test fails.
        game.WaitFor(() => JxCharacterWindow.GetInstance()!.GetShowCard()!.cardId == TeamArranging.Kilnail);
    }

    [Theory]
    [InlineData(130100040, 800100040, "a little ruffled")]
    [InlineData(130100050, 800100050, "Shall we try")]
    public void A_lesson_waits_until_what_it_says_is_so(int task, int lesson, string words)
    {
        const int DropOfInsight = 100800001;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Field(player.Recruit(TeamArranging.Kilnail, 1, SkillId.Tackle));
            // Charging exactly the counted amount leaves none, so the single drop granted later is
            // what gives the second lesson its reason.
            player.Get<Inventory>().Charge(DropOfInsight, player.Get<Inventory>().Count(DropOfInsight));
            // A move that has been used hurts nobody.
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).skills[0].pp--;
            player.Get<TaskLog>().SkipStoryTo(task);
            player.Get<Guidance>().State.Tutorials.Remove(lesson);
        });
        // At this point the creature has full health and the bag has no drop, so neither lesson's
        // words may appear even though its task is reached.
        Assert.False(game.OnFoot().Pass(3).Sees(words));

        // One edit serves both rows: the lost health is the reason for the first lesson, the drop
        // for the second.
        game.Edit(player =>
        {
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
            player.Get<Inventory>().Grant(DropOfInsight, 1);
        });
        game.TravelTo(WorldSteps.FirstRoute).WaitFor(words);
    }

    [Fact]
    public void A_lesson_breaks_into_no_talk()
    {
        const int FirstCatch = 130100040;
        const int HealingLesson = 800100040;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Field(player.Recruit(TeamArranging.Kilnail, 5, SkillId.Tackle));
            player.Get<TaskLog>().SkipStoryTo(FirstCatch);
            player.Get<Guidance>().State.Tutorials.Remove(HealingLesson);
        });
        game.OnFoot()
            .Edit(player =>
            {
                // The injury makes the healing lesson due, and filling the main task's progress to
                // its target lets the click on the tracker lead to a hand-in talk. Both are needed
                // for lesson and talk to compete.
                player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
                var task = player.Get<TaskLog>().Edit(player.Get<TaskLog>().MainTask!);
                task.progress = task.target;
            });

        // The map on the way is loaded, and whoever stands there speaks before the player has stopped.
        game.Pass(1).Click(Tracker).InTalk();
        // The talk is left open during this wait, so a lesson that ignored it would have time to
        // break in.
        Assert.False(game.Pass(3).Sees("a little ruffled"));
    }

    /// <summary>On the way to the professor there is no time for it any more, and by then it would be too late.</summary>
    [Fact]
    public void A_lesson_comes_right_after_the_battle_that_gives_a_reason_for_it()
    {
        const int FirstCatch = 130100040,
            HealingLesson = 800100040;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(FirstCatch);
            player.Get<Guidance>().State.Tutorials.Remove(HealingLesson);
        });
        // The injury is set before the battle, and fleeing ends it without depending on how the
        // fight goes. No travel follows, so the lesson has to come from the return to the main
        // screen.
        game.OnFoot()
            .Pass(1)
            .Edit(player => player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1)
            .FightWild()
            .Click("Flee")
            .WaitFor("a little ruffled");
    }

    [Fact]
    public void The_lesson_on_evolving_waits_while_nobody_has_a_form_to_come()
    {
        const int EvolvingLesson = 800100080,
            BrineTask = 130100210;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // Fielding Calderax alone leaves nobody with a further form, which is the only thing
            // that holds the lesson back.
            player.Field(player.Recruit(TeamArranging.Calderax, 1, SkillId.Tackle));
            player.Get<TaskLog>().SkipStoryTo(BrineTask);
            player.Get<Guidance>().State.Tutorials.Remove(EvolvingLesson);
        });
        Assert.False(game.OnFoot().Pass(3).Sees("Many creatures take a new form"));

        // Puddlit is still at level 1 here, so having a form to come is enough; it need not be
        // ready for it.
        game.Edit(player => player.Field(player.Recruit(TeamArranging.Puddlit, 1, SkillId.Tackle)));
        game.TravelTo(WorldSteps.FirstRoute).WaitFor("Many creatures take a new form");
    }

    [Fact]
    public void The_lesson_on_new_moves_waits_for_one_and_opens_on_the_creature_that_has_it()
    {
        const int MovesLesson = 800100070,
            IslaTask = 130100160,
            LevelOfNews = 3;
        // Puddlit starts with just these two moves, so a level that brings another one gives the
        // lesson something to show.
        SkillId[] firstMoves = [SkillId.Pound, SkillId.TailWhip];
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Field(
                player.Recruit(TeamArranging.Kilnail, 1, SkillId.Tackle, SkillId.Harden),
                player.Recruit(TeamArranging.Puddlit, 1, firstMoves)
            );
            player.Get<TaskLog>().SkipStoryTo(IslaTask);
            player.Get<Guidance>().State.Tutorials.Remove(MovesLesson);
        });
        Assert.False(game.OnFoot().Pass(3).Sees("only four moves"));

        // Index 1 is Puddlit, the second creature passed to Field. Kilnail stays at level 1, so
        // the lesson must pick the second card and not the first.
        game.Edit(player => player.Get<Roster>().Edit(player.Get<Formations>().Members()[1].id).level = LevelOfNews);
        game.TravelTo(WorldSteps.FirstRoute).WaitFor("only four moves").Pass(6).Click("Line/Tap");
        game.WaitFor("Open Creatures").Click("Highlight").WaitFor("Swap an old move").Click("Highlight");
        game.WaitFor(() => JxCharacterWindow.GetInstance()!.GetShowCard()!.cardId == TeamArranging.Puddlit);
    }

    [Fact]
    public void The_lesson_on_levels_waits_while_nobody_may_outgrow_their_keeper()
    {
        const int SipLesson = 800100050,
            SipTask = 130100050,
            DropOfInsight = 100800001,
            KeeperLevel = 6;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = KeeperLevel;
            // The creature is as high as its keeper, 6 and 6, so the drop in the bag cannot be
            // used yet.
            player.Field(player.Recruit(TeamArranging.Kilnail, KeeperLevel, SkillId.Tackle));
            player.Get<Inventory>().Grant(DropOfInsight, 1);
            player.Get<TaskLog>().SkipStoryTo(SipTask);
            player.Get<Guidance>().State.Tutorials.Remove(SipLesson);
        });
        Assert.False(game.OnFoot().Pass(3).Sees("Shall we try"));

        // Raising the keeper to 7 leaves the creature one level of room, and that alone makes the
        // lesson appear.
        game.Edit(player => player.Get<Levels>().RaiseTo(KeeperLevel + 1));
        game.TravelTo(WorldSteps.FirstRoute).WaitFor("Shall we try");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_sip_goes_to_a_creature_that_can_take_it(bool hasNews)
    {
        const int SipLesson = 800100050,
            SipTask = 130100050,
            DropOfInsight = 100800001,
            KeeperLevel = 6;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = KeeperLevel;
            // Kilnail is at the keeper's level 6 and has no room, while Puddlit at 5 can rise by
            // one. The lesson must therefore pass over the first card.
            player.Field(
                player.Recruit(TeamArranging.Kilnail, KeeperLevel, SkillId.Tackle),
                player.Recruit(TeamArranging.Puddlit, KeeperLevel - 1, SkillId.Tackle)
            );
            player.Get<Inventory>().Grant(DropOfInsight, 1);
            player.Get<TaskLog>().SkipStoryTo(SipTask);
            player.Get<Guidance>().State.Tutorials.Remove(SipLesson);
        });

        game.WaitFor("Shall we try").Pass(3).Click("Line/Tap");
        // The texts are the lesson's steps in order, and a click on the highlight completes the
        // one shown. When hasNews is set, gold is granted before each click, so the highlight must
        // survive the redrawing.
        foreach (var step in new[] { "Open Creatures", "Click Level up", "Pick the Drop", "Give it a sip" })
        {
            game.WaitFor(step);
            // The list that is pointed at draws itself anew.
            if (hasNews)
                game.Edit(player => player.Get<Inventory>().Grant(ItemId.E_GOLD, 1)).Pass(3);
            game.Click("Highlight");
        }
        game.WaitFor(() => JxTutorialDataMgr.SharedInstance.IsTutorialFinished(SipLesson));
        // Both cards must be at 6 after a restart: Puddlit has gone from 5 to 6 and Kilnail has
        // stayed. Reading the team afresh shows that the level was stored.
        Assert.All(game.Restart().Team(), card => Assert.Equal(KeeperLevel, card.level));
    }

    [Theory]
    [InlineData(Strong)]
    [InlineData(Weak)]
    public void A_press_completes_one_step_and_its_release_reaches_the_same_target(int type)
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The tracker reports press and release in the log, which lets the test count what reaches
        // the real button beneath the highlight.
        game.Run(() => Scene.Find(Tracker)!.OnPress((_, down) => Log.Info($"tracker held: {down}")));
        var press = (int)OperationType.E_ON_PRESS;
        Teach(
            game,
            type,
            new()
            {
                m_compenontPath = Tracker,
                m_desc = "First",
                m_operationMode = press,
            },
            new()
            {
                m_compenontPath = Creatures,
                m_desc = "Second",
                m_operationMode = press,
            }
        );

        // A marquee created during the lesson has to wait, whichever type of tutorial is running.
        game.WaitFor("First").Run(() => JxMarqueeWindow.Create("News", 1)).Pass(2);
        Assert.False(game.Sees("News"));
        // The press already moves the tutorial on to "Second", so the release happens while
        // another target is highlighted. Exactly one True and one False line show that the tracker
        // still received both, and that the one press did not complete two steps.
        game.Hold("Highlight", 0.5f).Pass(1);
        Assert.True(game.Sees("Second"));
        Assert.Single(game.LogLines, line => line.Contains("tracker held: True"));
        Assert.Single(game.LogLines, line => line.Contains("tracker held: False"));
        game.Hold("Highlight", 0.5f).WaitFor(() => JxTutorialDataMgr.SharedInstance.IsTutorialFinished(Lesson));
    }

    [Theory]
    [InlineData(Strong)]
    [InlineData(Weak)]
    public void What_points_at_something_moves_with_it_when_the_window_gets_wider(int type)
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        Teach(game, type, new JxTutorialStep { m_compenontPath = Tracker, m_desc = "Here" }).WaitFor("Here");
        // The gap between target and highlight is measured before the resize, because the test
        // compares that gap and not absolute positions.
        var before = Distance();
        // On a slow machine a frame may take longer than any short wait.
        game.Sandbox.FrameLength = TimeSpan.FromSeconds(0.2);
        game.Resize(1600, 720).Pass(0.5f);
        // Half a unit of tolerance allows for rounding. Only the horizontal gap is compared, as
        // the width is what changes.
        Assert.Equal(before, Distance(), 0.5f);
        game.Click("Highlight").WaitForGone("Here");

        float Distance() =>
            game.Read(() =>
                JxUtils.GetScreenPos(Scene.Find(Tracker)!).X - JxUtils.GetScreenPos(Scene.Find("Highlight")!).X
            );
    }

    [Fact]
    public void The_news_of_an_opening_makes_room_for_a_lesson_and_is_told_after_it()
    {
        const string News = "Spin for rewards";
        const int Wheel = 672;
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().Pass(3);
        // The announcement is added straight to the main screen's queue, so no story progress is
        // needed to bring it about.
        game.Run(() =>
            {
                var screen = JxCityMainUICtrl.GetInstance()!;
                screen.m_news.Add(screen.Object.FindDeep("ShopButton")!, Wheel);
            })
            .WaitFor(News);
        // The announcement is already on screen when the lesson starts, so it must step aside and
        // not merely be delayed.
        Teach(game, Strong, new JxTutorialStep { m_compenontPath = Creatures, m_desc = "Here" }).WaitFor("Here");
        Assert.False(game.Sees(News));
        // The click finishes the one-step lesson and opens the creatures window; the announcement
        // returns only after Escape has closed that.
        game.Click("Highlight").WaitFor("Level up").Press(Key.Escape).WaitFor(News);
    }

    [Theory]
    [InlineData(Strong, false)]
    [InlineData(Strong, true)]
    [InlineData(Weak, false)]
    public void A_recorded_step_is_passed_over_after_a_restart(int type, bool isWalk)
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // Only the first step is recorded, under RecordKey. The second has no record, so it is
        // where the tutorial must resume.
        JxTutorialStep[] steps =
        [
            new()
            {
                m_compenontPath = isWalk ? Tracker : "MiniMap/Frame",
                m_desc = "First",
                m_recordStepId = RecordKey,
                m_needRecord = true,
                m_isPathFinding = isWalk,
            },
            new() { m_compenontPath = Creatures, m_desc = "Second" },
        ];
        Teach(game, type, steps).WaitFor("First").Click("Highlight").Pass(1);

        // It also fetches what the player has folded away.
        game.Restart().OnFoot().Click("FoldBtn").WaitForGone("Creatures");
        // The lesson is taught again after the restart with the same steps, yet "Second" must come
        // up at once: the stored record skips "First".
        Teach(game, type, steps).WaitFor("Second").Click("Highlight").Click("Level up");
        // This reads the server's copy of the player, so finishing has to have been reported and
        // not just noted by the client.
        Assert.Contains(Lesson, game.Server.Edit(game.PlayerId, player => player.Get<Guidance>().State.Tutorials));
    }

    [Fact]
    public void A_guided_walk_locks_the_screen_until_it_arrives_and_a_later_scene_does_not_bring_it_back()
    {
        using var game = StartWalk().Pass(0.5f);
        // The walk is still under way, so a button away from the route must not react.
        Assert.False(game.CanClick("Creatures"));
        game.WaitFor("So you are").HearOut().Click("Hand in").Click("Thank you").OnFoot();

        // Waiting for the cinema to be gone matters, since a walk wrongly resumed would be pointed
        // out only after the scene.
        PlayScene(game).WaitFor(() => UICinema.GetUICinema == null).Pass(1);
        Assert.False(game.Sees("Walk there"));
    }

    [Fact]
    public void A_guided_walk_that_a_scene_cuts_short_is_pointed_out_again()
    {
        // The pause is short so that the scene starts before the player has reached the nurse.
        using var game = StartWalk().Pass(0.3f);
        PlayScene(game).WaitFor("Walk there").Click("Highlight").WaitFor("So you are").HearOut();
    }

    /// <summary>
    /// The dialogue script is passed as text, which is why isFileName is false. It opens the
    /// cinema, plays one mark and closes it again, enough to interrupt whatever the player is
    /// doing.
    /// </summary>
    private static Game PlayScene(Game game) =>
        game.Run(() =>
            DialogueMgr.Instance.F_Start(
                "UICinema(true)\nExclamationMarkPlay(Self,1)\nUICinema(false)",
                isFileName: false
            )
        );

    /// <summary>
    /// Returns with the walk just begun, since the last click is on the highlight. The story stands
    /// at NurseTask, so the tracker leads to the nurse whose words the callers wait for. The caller
    /// disposes of the game.
    /// </summary>
    private static Game StartWalk() =>
        Teach(
                Game.Start(PreparedSave.FirstRoute, player => player.Get<TaskLog>().SkipStoryTo(NurseTask)).OnFoot(),
                Strong,
                new JxTutorialStep
                {
                    m_compenontPath = Tracker,
                    m_desc = "Walk there",
                    m_isPathFinding = true,
                }
            )
            .WaitFor("Walk there")
            .Click("Highlight");

    /// <summary>Chains the steps into a tutorial, makes it known on both ends and starts it. A step asks for a tap unless it says otherwise.</summary>
    private static Game Teach(Game game, int type, params JxTutorialStep[] steps)
    {
        // Ids count from 1 and the last step's next id is 0, which ends the chain. Two steps get
        // ids 1 and 2 with next ids 2 and 0. The caller's own step objects are filled in here, so
        // values set for id, next id or arrow position are overwritten.
        var table = new JxTutoriaContext();
        foreach (var (index, step) in steps.Index())
        {
            (step.m_id, step.m_nextStepId) = (index + 1, index + 1 < steps.Length ? index + 2 : 0);
            // An unset mode is raised to a click, while a press keeps its value because Math.Max
            // takes the larger number. A mode numbered below E_ON_CLICK could not be tested this
            // way.
            step.m_operationMode = Math.Max(step.m_operationMode, (int)OperationType.E_ON_CLICK);
            step.m_arrowPosX = ArrowX;
            table.m_stepList.Add(step);
        }
        // Start and end must match the ids given above, so the end equals the number of steps and
        // at least one step is expected.
        table.m_infoList.Add(
            new()
            {
                m_id = Lesson,
                m_type = type,
                m_startStepId = 1,
                m_endStepId = steps.Length,
            }
        );
        // The server's tables get the same entries before the client starts, so that both ends
        // know the lesson's id when progress on it is reported.
        var known = game.Server.Dispatcher.Tables.Guide;
        known.m_stepList.AddRange(steps);
        known.m_infoList.AddRange(table.m_infoList);
        // Load has to come before StartGuide, and both run inside the game. The type picks the
        // manager: JxTutorialMgr for Strong, JxWeakTutorialMgr for anything else.
        return game.Run(() =>
        {
            JxTutorialDataMgr.SharedInstance.Load(table);
            if (type == Strong)
                JxTutorialMgr.StartGuide(table.m_infoList[0]);
            else
                JxWeakTutorialMgr.StartGuide(table.m_infoList[0]);
        });
    }

    /// <summary>A player whose next wild creature brings up the hint at auto-play.</summary>
    private static Game BeforeTheHint()
    {
        // The story stands at this task and the hint is marked as not yet done; the caller starts
        // the battle and disposes of the game.
        const int Radishes = 130100070;
        return Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(Radishes);
            player.Get<Guidance>().State.Tutorials.Remove(AutoPlayHint);
        });
    }
}
