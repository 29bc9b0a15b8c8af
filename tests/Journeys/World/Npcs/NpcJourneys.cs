/*
 * Plays through meetings with people on the map: task givers, nurses who heal, and trainers who
 * stop the player and fight. A test starts from a prepared save, often edited before the start,
 * drives the client by clicks, walks or direct calls, and then compares the client's state. Edits
 * made while the game runs reach the client later, so tests wait for the new value before going
 * on. The helpers at the end set up the recurring situations: a hurt creature, a player on the
 * strand, and a walk into the first trainer.
 */
using static Fernreach.Harness.TalkingSteps;

namespace Fernreach.Journeys.World.Npcs;

public sealed class NpcJourneys
{
    private const int Kilnail = 170100004;
    private const int Miller = 110410003;

    [Fact]
    public void A_new_account_chooses_a_starter_and_hands_in_its_first_task()
    {
        using var game = Game.Start(PreparedSave.NewPlayer, TutorialSteps.Unguided);
        // Remembered before the first talk, because the hand-in is proven by the main task's id
        // being greater afterwards.
        int first = MainTask(game);
        game.TalkTo(Professor).HearOut().Click("RedBall").Click("Next").Click("Travel with Kilnail");
        // The restart must not come before the client holds the chosen creature. Afterwards the
        // team is read from a fresh start, so the choice has to have been saved.
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList().Count == 1);

        game.Restart()
            .TalkTo(Professor)
            .HearOut()
            .Click("Hand in")
            .WaitFor("Task complete!")
            .Pass(1)
            .Click("Thank you")
            .HearOut()
            .OnFoot();
        Assert.Equal(Kilnail, game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].cardId));
        Assert.True(MainTask(game) > first);
    }

    [Fact]
    public void The_nurse_heals_after_her_talk_and_in_her_ceremony()
    {
        using var game = Game.Start(PreparedSave.WellStocked, Hurt);
        game.TalkTo(TownNurse)
            .HearOut()
            .WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp > 1)
            .OnFoot();

        // The creature is hurt again for the second way of healing. Without waiting for hp 1, the
        // last assertion could pass on the health left over from the first healing.
        game.Edit(Hurt);
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp == 1);
        game.Run(() => JxMainPlayerController.SharedInstance!.HandleCharacterCentre()).HearOut();
        game.WaitFor("All better! Take good care of each other out there.").HearOut().OnFoot();
        Assert.True(game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp > 1));
    }

    [Fact]
    public void The_nurse_sends_whoever_has_no_creature_to_the_professor()
    {
        const string Words = "Professor Alder has one for you";
        using var game = Game.Start(PreparedSave.NewPlayer, TutorialSteps.Unguided);
        game.TalkTo(TownNurse).WaitFor(Words).HearOut().OnFoot().Pass(1);
        // A player without a creature must hear only the referral, not the words that follow a
        // healing.
        Assert.False(game.Sees("They are all healed."));
        game.Run(() => JxMainPlayerController.SharedInstance!.HandleCharacterCentre())
            .WaitFor(Words)
            .HearOut()
            .OnFoot();
        // Opening and closing the bag shows that the screen takes clicks again after the ceremony
        // was refused.
        game.Click("Bag").Click("BackButton");
    }

    [Fact]
    public void A_nurse_who_waits_for_news_of_a_battle_heals_whoever_has_lost_it()
    {
        const int GalenaTask = 130100260,
            Glimmerdeep = 110700005,
            Opal = 110410501;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // The level and the story are set before the start, so the client loads with the
            // nurse's task already current.
            player.Get<Levels>().RaiseTo(30);
            player.Get<TaskLog>().SkipStoryTo(GalenaTask);
        });
        game.OnFoot().TravelTo(Glimmerdeep).OnFoot();
        game.Edit(Hurt);
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp == 1);
        game.TalkTo(Opal).HearOut().WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp > 1).OnFoot();
    }

    [Fact]
    public void A_nurse_to_whom_a_task_is_handed_in_heals_as_well()
    {
        const int NurseTask = 130100020;
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<TaskLog>().SkipStoryTo(NurseTask));
        game.OnFoot().Edit(Hurt);
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp == 1);
        // Here the talk ends in a hand-in, which takes its own clicks; the healing is awaited only
        // after the thanks.
        game.TalkTo(TownNurse).HearOut().Click("Hand in").WaitFor("Task complete!").Pass(1).Click("Thank you");
        game.WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp > 1).OnFoot();
    }

    [Fact]
    public void Escape_neither_goes_on_with_a_talk_nor_offers_to_leave_the_game()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        MeetTrainer(game);
        // Eight presses, one second apart, give a talk that wrongly advances on Escape time to
        // reach its end or the battle.
        for (int presses = 0; presses < 8; presses++)
            game.Press(Key.Escape).Pass(1);
        // Neither idle nor in battle means that the talk is still open. It is then heard out
        // normally, down to the first command of the fight.
        Assert.False(game.Read(() => JxTopDialog.IsInIdle() || JxBattleManager.IsInBattleScene()));
        Assert.False(game.Sees(game.Wording("PLATFORM_EXIT_TITLE")));
        game.HearOut().PastIntro().AtCommand();
    }

    [Fact]
    public void A_talk_about_several_tasks_can_be_left_without_choosing_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The choice of tasks is opened directly, so the test does not depend on the nurse having
        // several tasks to offer.
        game.Run(() =>
                JxTopDialog.ShowTaskListDialog(
                    ["There is plenty to do."],
                    JxSceneMgr.Instance!.GetNpcController(TownNurse),
                    JxTaskController.GetInstance().GetCityShowAllTask(),
                    false
                )
            )
            .WaitFor("What shall we talk about?")
            .Pass(1)
            .Press(Key.Escape)
            .OnFoot();
        // A later ordinary talk must not show the abandoned choice again.
        game.TalkTo(TownNurse).HearOut();
        Assert.False(game.Sees("What shall we talk about?"));
    }

    [Fact]
    public void Whoever_clicks_once_too_often_hears_a_talk_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The first click falls 0.3 seconds after the talk has ended and must start nothing, even
        // a second later. The next click comes after that pause and must open the talk, so the
        // block is only brief.
        game.TalkTo(Miller).HearOut().Pass(0.3f);
        Assert.True(game.ClickWorld(Speaker()).Pass(1).Read(JxTopDialog.IsInIdle));
        game.ClickWorld(Speaker()).InTalk();

        Vector3 Speaker() =>
            game.Read(() => JxSceneMgr.Instance!.GetNpcController(Miller)!.NpcGo.Position) + Vector3.Up;
    }

    [Fact]
    public void A_talk_at_the_end_of_a_walk_waits_until_the_letters_are_read()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(Miller)).Click("Mail").WaitFor("Letters");
        // Opening the letters must not stop the walk; otherwise the wait for its end would prove
        // nothing about arriving.
        Assert.True(game.Read(() => JxMainPlayerController.SharedInstance!.isMove));
        Assert.True(
            game.WaitFor(() => !JxMainPlayerController.SharedInstance!.isMove).Pass(2).Read(JxTopDialog.IsInIdle)
        );
        // Escape closes the letters, and only then may the talk that was held back begin.
        game.Press(Key.Escape).InTalk();
    }

    [Fact]
    public void A_double_click_on_a_person_walks_over_and_starts_the_talk()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var start = game.PlayerPosition();
        // The second half of a double click meets the ground, as the view has moved on with the player.
        var miller = game.Read(() => JxSceneMgr.Instance!.GetNpcController(Miller)!.NpcGo.Position);
        game.DoubleClickWorld(miller + Vector3.Up)
            .WaitFor("Forty years I have ground flour by this pond.")
            .HearOut()
            .OnFoot();
        // The distance shows that the player walked over, rather than talking from where they
        // stood.
        Assert.True(Vector3.Distance(start, game.PlayerPosition()) > 1);
    }

    [Fact]
    public void A_trainer_stops_the_player_until_beaten()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var post = MeetTrainer(game);
        game.HearOut()
            .WaitFor("takes 5 energy when it ends. Click to begin")
            .PastIntro()
            .AtCommand()
            .FightItOut()
            .WaitFor(() => JxInstanceDataMgr.SharedInstance.IsPassLevel(FirstTrainer));
        game.Run(() => JxBattleUICtrl.BackToCity()).HearOut().OnFoot();

        // The same lane that was blocked before the fight is walked again. Its goal is 4 beyond
        // the post, and passing 3 is enough to count as through.
        game.WalkTo(post + new Vector3(-2, 0, 4));
        Assert.True(game.PlayerPosition().Z > post.Z + 3);
    }

    [Fact]
    public void Trainers_on_the_map_follow_what_is_done_in_the_stage_window()
    {
        const int Posy = FirstTrainer + 1;
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot().TravelTo(WorldSteps.FirstRoute).OnFoot();
        Assert.Equal((true, true), (Blocks(FirstTrainer), Blocks(Posy)));
        // Only the first trainer's stage is marked as passed, so Posy's barrier has to stay up.
        game.PassStages((FirstTrainer, 3)).Pass(0.5f);
        Assert.Equal((false, true), (Blocks(FirstTrainer), Blocks(Posy)));

        game.Click("Adventure").ClickTile("Story Stages").Click("JxPVEPrepareAreaItem").Click("Posy");
        game.Click("SweepAll").WaitFor("+144");
        // The rewards of a sweep must not open the way past Posy either.
        Assert.Equal((false, true), (Blocks(FirstTrainer), Blocks(Posy)));

        // A trainer blocks as long as the collider on the npcsub object is enabled.
        bool Blocks(int npcId) =>
            game.Read(() =>
                JxSceneMgr.Instance!.GetNpcController(npcId)!.Object.Find("npcsub")!.Require<BoxCollider>().Enabled
            );
    }

    [Fact]
    public void A_trainer_stops_also_whoever_the_story_has_not_sent()
    {
        const int Lanternwood = 110700002,
            Tansy = 110400201;
        // Only the level is raised and the story is left where the save has it, so no task leads
        // to this trainer.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Levels>().RaiseTo(30)).OnFoot();
        game.TravelTo(Lanternwood).OnFoot();
        var post = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(Tansy)!.GetBasePosition());
        // The path runs from 4 before the post straight through to 4 behind it.
        game.PlaceAt(post + new Vector3(0, 0, -4)).WalkTo(post + new Vector3(0, 0, 4));
        game.InTalk().HearOut().PastIntro().AtCommand();
    }

    [Fact]
    public void The_Champion_waits_in_her_ring_until_the_player_steps_up_to_her()
    {
        const int ChampionTask = 130100320,
            Rimecrest = 110700004,
            Astrid = 110400404;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(35);
            player.Get<TaskLog>().SkipStoryTo(ChampionTask);
            // The whole team is raised to level 100 because the rest of the test needs the
            // Champion to be beaten.
            player.Get<Formations>().Members().ForEach(card => player.Get<Roster>().Edit(card.id).level = 100);
        });
        game.OnFoot().TravelTo(Rimecrest).OnFoot();
        var post = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(Astrid)!.GetBasePosition());
        // The first walk passes 4 to the side of her post and ends behind it. She must stay silent
        // there, unlike the trainers who stop a passer-by.
        game.PlaceAt(post + new Vector3(-4, 0, -3)).WalkTo(post + new Vector3(-4, 0, 2)).Pass(2);
        Assert.True(game.PlayerPosition().Z > post.Z + 1 && game.Read(JxTopDialog.IsInIdle));

        game.WalkTo(post).InTalk().HearOut().PastIntro().AtCommand().FightItOut();
        game.WaitFor(() => JxInstanceDataMgr.SharedInstance.IsPassLevel(Astrid));
        game.Run(() => JxBattleUICtrl.BackToCity()).WaitFor("Thirty winters").HearOut().OnFoot();
        // This is where she stands now, while post is her base position. Both distances ignore
        // height: she must be within 0.5 of her post and more than 0.9 from the player.
        var champion = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(Astrid)!.GetNpcPosition().Position);
        Assert.True(Vector3.GroundDistance(champion, post) < 0.5f, "She stands in the ring again.");
        Assert.True(Vector3.GroundDistance(champion, game.PlayerPosition()) > 0.9f, "The player stands inside her.");
    }

    [Fact]
    public void A_trainer_sends_back_a_player_with_nobody_to_fight()
    {
        const int PosyTask = 130100060;
        using var game = Game.Start(PreparedSave.NewPlayer, player =>
        {
            // This test passes its own setup, so the unguided start has to be applied inside it
            // along with the story skip.
            TutorialSteps.Unguided(player);
            player.Get<TaskLog>().SkipStoryTo(PosyTask);
        });
        var post = MeetTrainer(game);
        game.WaitFor("Professor Alder has one for you").HearOut().OnFoot();
        // The player came from 4 before the post and must end up on that same side, not beyond the
        // trainer.
        Assert.True(game.PlayerPosition().Z < post.Z - 1);
    }

    [Fact]
    public void A_trainer_who_wins_gloats_and_the_way_to_the_nurse_is_open()
    {
        const int Shelly = 110400301;
        using var game = OnStrand();
        game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(Shelly));
        game.HearOut().PastIntro().AtCommand().FightItOut().LeaveBattle().HearOut().OnFoot();
        // An unusable formation confirms that the fight was lost, which the walk to the nurse
        // depends on.
        Assert.False(game.Read(JxTeamsData.IsPveFormationUsable));

        // The nearest nurse is in the town behind the portal.
        game.Click("RecoverButton").Click("Walk to nurse").WaitFor(() => !JxTopDialog.IsInIdle(), 90).HearOut();
        game.WaitFor(JxTeamsData.IsPveFormationUsable).OnFoot();
    }

    [Fact]
    public void A_trainer_who_has_won_does_not_challenge_whoever_is_sent_back_past_them()
    {
        const int Thrift = 110400305;
        using var game = OnStrand();
        var post = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(Thrift)!.GetBasePosition());
        // The player starts beyond the trainer, so the way back after the defeat leads past them.
        game.PlaceAt(post + new Vector3(-3, 0, 3)).Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(Thrift));
        // Three more seconds on foot leave time for a second challenge, which must not come.
        game.HearOut().PastIntro().AtCommand().FightItOut().LeaveBattle().HearOut().OnFoot().Pass(3);
        Assert.True(game.Read(JxTopDialog.IsInIdle));
    }

    private static Game OnStrand()
    {
        const int Strand = 110700003;
        return Game.Start(PreparedSave.FirstRoute, player =>
            {
                // Level and place are set before the start, so the game opens on the strand
                // without any travelling.
                player.Get<Levels>().RaiseTo(20);
                player.Get<Whereabouts>().MoveTo(Strand);
            })
            .OnFoot();
    }

    private static int MainTask(Game game) => game.Read(() => JxTaskController.GetInstance().GetMainTask()!.taskId);

    private static Vector3 MeetTrainer(Game game)
    {
        game.OnFoot().TravelTo(WorldSteps.FirstRoute).OnFoot();
        // The post can be read only after the arrival, as it comes from the scene that is loaded.
        var post = game.Read(() => JxSceneMgr.Instance!.GetSceneNpcInfo(FirstTrainer)!.GetBasePosition());
        // The walk passes 2 to the side of the post and aims 4 beyond it, so the trainer has to
        // step in. The method returns without waiting for the talk; callers do that and use the
        // post to judge on which side the player ends up.
        game.PlaceAt(post + new Vector3(-2, 0, -4)).WalkTo(post + new Vector3(-2, 0, 4));
        return post;
    }

    private static void Hurt(Player player) =>
        player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
}
