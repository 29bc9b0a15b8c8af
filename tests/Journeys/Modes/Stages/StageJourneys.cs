/*
 * Follows the story stages from the hub: challenging trainers from the list or on foot, sweeping
 * stages already won, and spending the stars they bring on chests and the star board. Most tests
 * prepare the player on the server with PassStages or Edit, then act through the client's windows
 * and compare gold, energy, experience or stars before and after. Where an edit is not pushed to
 * the client, a restart has to follow before the client can show it. InMeadow is the common way to
 * the first chapter. Some requests are sent past the buttons, to see that the server itself
 * refuses them.
 */
namespace Fernreach.Journeys.Modes.Stages;

public class StageJourneys
{
    /// <summary>
    /// Pip, Posy and Bram are the first trainers of Meadow Way, and each opens the next, which is
    /// why tests about Bram also pass the two before him.
    /// </summary>
    private const int Pip = 110400101,
        Posy = 110400102,
        Bram = 110400103,
        MeadowWay = 110700001;

    /// <summary>
    /// Starts from the main screen, where "Adventure" can be clicked, and ends at the list of the
    /// first chapter.
    /// </summary>
    private static Game InMeadow(Game game) =>
        game.Click("Adventure").ClickTile("Story Stages").Click("JxPVEPrepareAreaItem");

    [Fact]
    public void The_hub_and_its_links_say_when_a_mode_unlocks()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // A closed mode answers with the level it opens at and leaves the hub in place, so the
        // next tile can be tried at once.
        game.Click("Adventure").ClickTile("Treasure Grounds").WaitFor("The treasure grounds open at level 7.");
        game.ClickTile("Daily Boss").WaitFor("The daily boss appears at level 10.").Press(Key.Escape);
        game.Run(() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_SLC)).WaitFor("Star Board");
        game.ClickTile("Champion Tower").WaitFor("The Champion Tower opens at level 12.");
        // A link to a mode that is open takes the player there, and the hub has to go.
        game.Run(() => JxUISystem.Instance.m_JxActivityMgr.GoPveGame("", 3))
            .WaitFor("PVPRoadMuseumWindow")
            .WaitForGone("Star Board");
    }

    [Fact]
    public void Stage_wins_fill_the_festival_road_whose_rewards_are_paid_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3));
        // Two wins are set so that the single sweep below makes the three that the festival page
        // then shows.
        game.Edit(player => player.Get<StageFestival>().State.Wins = 2);
        game.Click("Festival").Click("Reward1/Claim").WaitFor(game.Wording("ACTIVITY_TITLE_15")).Press(Key.Escape);
        InMeadow(game).Click("Pip").Click("Sweep").WaitFor("+144");
        // Read after the sweep, so that its 144 gold is not part of the 500 that the reward pays.
        int gold = game.Restart().Gold();
        game.Click("Festival").WaitFor("Stages won: 3").Click("Reward1/Claim").WaitFor("Claimed");
        Assert.Equal(("Tamsin", "3"), (game.TextOf("Places/Place1/Name"), game.TextOf("Places/Place1/Wins")));
        // The button says "Claimed" by now, so the request is sent without it. A second payment
        // would make the difference 1000.
        game.Run(() =>
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_STAGE_ACTIVITY_251117, new GetStageRewardCS { type = 1 })
            )
            .WaitFor("You have claimed this reward already.");
        Assert.Equal(gold + 500, game.Restart().Gold());
    }

    /// <summary>She speaks before the result, while the server's count has arrived already.</summary>
    [Fact]
    public void A_win_against_the_Champion_is_one_of_her_three()
    {
        const int Astrid = 110400404,
            Umbrax = 170100150;
        // One creature of level 100 makes up the whole team, so that the Champion is beaten in one
        // go.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().Grant(Umbrax, 100).id])
        );
        game.FightTrainer(Astrid).FightItOut().LeaveBattle();
        // Read without a restart, so the client must have kept the count right through her speech
        // and the result.
        Assert.Equal(1, game.Read(() => JxInstanceDataMgr.SharedInstance.GetlevelChallengeNum(Astrid)));
    }

    [Fact]
    public void A_stage_pays_double_at_the_weekend()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3));
        // Three days on, the hub marks its stages as double. Pip's sweep then brings 288, twice
        // the 144 of an ordinary day.
        game.Skip(TimeSpan.FromDays(3)).Restart().Click("Adventure").WaitFor("Reel/Double");
        game.ClickTile("Story Stages")
            .Click("JxPVEPrepareAreaItem")
            .Click("Pip")
            .WaitFor("Double")
            .Click("Sweep")
            .WaitFor("+288");
        game.Restart().FightTrainer(Pip).FightItOut().WaitFor("BackToCity").WaitFor("240");
    }

    [Fact]
    public void The_page_arrows_go_on_from_a_page_that_was_reached_by_dragging()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The client is given all chapters of the story, as a reel with one page could not be
        // turned.
        game.Run(() => JxSceneDataMgr.SharedInstance.GetAllCheckPointInfo().AddRange(StoryChapters.InOrder()));
        game.Click("Adventure").ClickTile("Story Stages").Pass(1);

        game.Drag("JxPVEPreparePanel/ScrollView", new Vector2(-600, 0)).Pass(2);
        Assert.Equal("1", Page());
        // From page 1, which the drag reached, one step back is page 0. An arrow that still
        // reckoned from the page before the drag would not end there.
        game.Click("Previous").Pass(2);
        Assert.Equal("0", Page());

        string Page() =>
            game.Read(() => Scene.Find<JxPVEPreparePanel>()!.GetInChildren<CenterOnChild>()!.Current!.Name);
    }

    [Fact]
    public void A_won_stage_shows_its_stars_opens_the_next_and_is_swept_once_rested()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Posy comes after Pip, so she cannot be swept while Pip is unbeaten.
        InMeadow(game).Click("Posy").Click("Sweep").WaitFor("Beat whoever bars the way first.");
        // The mark for a first win is there before the battle and has to be gone afterwards.
        Assert.Contains("First", game.Click("Pip").VisibleTexts);
        game.Click("Challenge").PastIntro().FightItOut().Click("Continue").WaitFor("Sweeps left today");
        Assert.Equal(3, game.Read(() => JxInstanceDataMgr.SharedInstance.GetLevelStarNum(Pip)));
        Assert.True(game.Read(() => JxInstanceDataMgr.SharedInstance.IsNpcUnLock(Posy)));
        Assert.False(game.CanClick("Challenge") || game.CanClick("SweepMore"));
        // The button is disabled, so the press goes to the middle of its rectangle; the player is
        // still told why nothing happens.
        game.ClickAt(game.Read(() => ScreenQuery.RectOf(Scene.Find("Challenge")!)!.Value.Center));
        game.WaitFor("This trainer is resting.");
        Assert.DoesNotContain("First", game.VisibleTexts);

        // Taken after the one battle of the day, so that it holds just that battle's experience;
        // the sweep has to double it.
        int battleExp = ExpToday();
        // An hour is enough for the trainer to have rested.
        game.Skip(TimeSpan.FromHours(1)).WaitFor("Ready").Click("Sweep").WaitFor("+144").Click("Confirm");
        Assert.Equal(2 * battleExp, ExpToday());
        game.Click("BackButton").WaitFor("3/15");

        // Read from the server's record; the value is carried out of the edit in a local variable.
        int ExpToday()
        {
            int exp = 0;
            game.Edit(player => exp = player.Get<BattleReports>().State.ExpToday);
            return exp;
        }
    }

    [Fact]
    public void Sweeps_use_up_an_elite_stage_once_each_and_more_attempts_can_be_bought()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3), (Posy, 3), (Bram, 3));
        int gold = game.Gold();
        // One sweep of Bram pays 288, so the two that are left of his three attempts pay 576
        // together.
        InMeadow(game).Click("Farmhand Bram").Click("Sweep").WaitFor("+288").Pass(1).Click("Confirm");
        Assert.Equal(gold + 288, game.Gold());
        game.Run(() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_SWEEP_MSG_1212)).Pass(1);
        game.Click("Sweep x2")
            .WaitFor("+576")
            .Pass(1)
            .Click("RunByRun")
            .WaitFor("SweepRuns/Run2")
            .WaitFor("+270 experience")
            .Press(Key.Escape)
            .WaitForGone("SweepRuns")
            .Click("Confirm")
            .WaitFor("Tomorrow");
        // The day's attempts are used up, and buying brings three more, as the next line shows.
        game.Click("SweepMore").WaitFor("This cannot be swept any more today.");
        game.Click("Buy").Click("Confirm").WaitFor("Ready").WaitFor("Sweep x3");
        // Sweeping all takes each of the three stages once: 624 gold, of which 144 is Pip's and
        // 288 is Bram's.
        game.Click("SweepAll").WaitFor("+624").Pass(1).Click("Sweep again").Pass(1);
        // In order: the single sweep, the two at once, and three stages for each of the two rounds
        // through the chapter.
        game.Edit(player => Assert.Equal(1 + 2 + 3 + 3, player.Get<Sweeps>().State.UsedToday));
    }

    [Fact]
    public void Nobody_is_asked_to_buy_attempts_once_the_new_day_has_brought_some()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3), (Posy, 3), (Bram, 3));
        // Three attempts used are all that Bram has in a day, so the list offers to sell more; the
        // restart brings the change to the client.
        game.Edit(player => player.Get<StageProgress>().EditLevel(Bram).attackTimes = 3);
        InMeadow(game.Restart()).Click("Farmhand Bram").Click("Buy").WaitFor("for 20 crystals?");
        // Midnight passes while the question is still open. It must be withdrawn, since the new
        // day has brought three attempts for nothing.
        game.Skip(TimeSpan.FromDays(1)).WaitFor("That is no longer possible.").WaitFor("Sweep x3");
    }

    [Fact]
    public void A_trainer_offers_a_rematch_only_while_a_battle_is_left_today()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3), (Posy, 3), (Bram, 3));
        game.TravelTo(MeadowWay).OnFoot();
        Speak().WaitFor("yours is ripe");
        // With all three attempts spent, the same trainer must have something else to say and
        // offer no battle.
        game.Edit(player => player.Get<StageProgress>().EditLevel(Bram).attackTimes = 3);
        game.Restart().OnFoot();
        Speak().WaitFor("Ripe as a plum");

        Game Speak() => game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(Bram));
    }

    [Fact]
    public void A_rematch_names_its_energy_and_can_be_left_alone()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3), (Posy, 3), (Bram, 3));
        game.TravelTo(MeadowWay).OnFoot();
        int energy = game.Read(() => JxPlayer.sharedInstance.GetAp());
        // Asking the price and declining must cost nothing; the two seconds give a wrong charge
        // time to show.
        Speak().WaitFor("again for 10 energy").Click("Cancel").OnFoot().Pass(2);
        Assert.Equal(energy, game.Read(() => JxPlayer.sharedInstance.GetAp()));
        Speak()
            .Click("QueryWindow_UI_Root/Confirm")
            .PastIntro()
            .AtCommand()
            .FightItOut()
            .LeaveBattle()
            .HearOut()
            .OnFoot();
        // The battle was fought once, so the 10 energy that were named are taken once.
        Assert.Equal(energy - 10, game.Read(() => JxPlayer.sharedInstance.GetAp()));

        // Walks up to Bram and hears him out, which leads to the question about the rematch.
        Game Speak() => game.Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(Bram)).HearOut();
    }

    [Fact]
    public void A_sweep_goes_as_far_as_energy_and_the_days_sweeps_last()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3), (Posy, 3));
        game.Edit(player =>
        {
            var inventory = player.Get<Inventory>();
            // Takes away all energy but 12, whatever the save holds.
            inventory.Charge(ItemId.E_ACTION_POWER, inventory.Count(ItemId.E_ACTION_POWER) - 12);
        });
        // At 5 energy a sweep, 12 are enough for two and leave 2.
        InMeadow(game.Restart()).Click("Pip").Click("SweepMore").WaitFor("x2").Pass(1).Click("Confirm");

        // A chapter whose energy does not suffice for everybody is swept in part.
        game.Edit(player => player.Get<Inventory>().Grant(ItemId.E_ACTION_POWER, 5));
        // With 5 more there are 7, while both stages together cost 10, so one of them is swept and
        // the other left out.
        InMeadow(game.Restart()).WaitFor("Sweep all for 10 energy").Click("SweepAll").WaitFor("Swept!").Pass(1);

        game.Edit(player =>
        {
            player.Get<Inventory>().Grant(ItemId.E_ACTION_POWER, 50);
            var sweeps = player.Get<Sweeps>();
            Assert.Equal(2 + 1, sweeps.State.UsedToday);
            // Energy is plentiful now, and the day's allowance is the limit: two sweeps are left,
            // one for each stage, and then no further round can be started.
            sweeps.State.UsedToday = player.Get<VipStanding>().Privileges.m_wipeTimes - 2;
        });
        InMeadow(game.Restart()).Click("SweepAll").WaitFor("x2").Pass(1);
        Assert.False(game.CanClick("Sweep again"));
    }

    [Fact]
    public void A_stage_that_lay_behind_another_window_at_midnight_has_the_new_days_sweeps()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Pip, 3));
        // Far more than a day allows; the page has to show 0 and not a number below it.
        game.Edit(player => player.Get<Sweeps>().State.UsedToday = 1000);
        InMeadow(game).WaitUntil(() => game.TextOf("Sweeps/Value") == "0", "today's sweeps, all used");

        // Hiding the root stands for another window lying over the stage. The day changes while it
        // is hidden, so the count must be right when it is shown again.
        game.Run(() => JxUIWindowMgr.SharedInstance!.m_childRootTrans.SetActive(false));
        game.Skip(TimeSpan.FromDays(1)).Pass(15);
        game.Run(() => JxUIWindowMgr.SharedInstance!.m_childRootTrans.SetActive(true)).Pass(1);
        Assert.NotEqual("0", game.TextOf("Sweeps/Value"));
    }

    [Fact]
    public void Without_a_month_card_there_is_no_sweep_and_a_challenge_is_a_walk()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).PassStages((Pip, 3));
        // Without a running card sweeping is refused, and a challenge leads to the trainer on
        // foot.
        game.Edit(player => player.Get<MonthCards>().State.Ends.Clear());
        InMeadow(game.Restart()).Click("SweepMore").WaitFor("Sweeping needs a pass.");
        game.Click("Challenge").WaitFor("Adventure");
        // The windows have to close for the walk, which ends when the trainer starts to speak.
        Assert.True(game.Read(() => JxUIWindowMgr.SharedInstance!.IsEmpty()));
        game.WaitFor(() => !JxTopDialog.IsInIdle(), seconds: 60);
    }

    /// <summary>
    /// Each id is a trainer who is sought out in their own area, after the stages before them have
    /// been marked as passed.
    /// </summary>
    [Theory]
    [InlineData(110400104)]
    [InlineData(110400105)]
    [InlineData(110400205)]
    [InlineData(110400305)]
    [InlineData(110400405)]
    public void A_trainer_off_the_road_can_be_walked_to_and_beaten(int npcId)
    {
        // A bound for the loop, so that a trainer who cannot be reached or beaten fails the test
        // and does not keep it running for ever.
        const int MostBattles = 6;
        using var game = Game.Start(PreparedSave.WellStocked);
        int areaId = game.Read(() => JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId)!.m_areaId);
        game.Edit(player =>
        {
            var stages = player.Get<StageProgress>();
            // Within an area lower ids come first. Marking those as passed leaves this trainer as
            // the next one open.
            foreach (var earlier in stages.StagesOf(areaId).Where(npc => npc.m_id < npcId))
                stages.EditLevel(earlier.m_id).passed = true;
        });
        game.Restart().OnFoot().TravelTo(areaId).OnFoot();
        // The way may lead through grass, and past trainers who stop the walk.
        for (var battles = 0; battles < MostBattles && !IsBeaten(); battles++)
        {
            // The walk is begun anew each time round, because a battle on the way ends it.
            game.OnFoot().Run(() => JxMainPlayerController.SharedInstance!.SeekNpc(npcId));
            // Either somebody speaks or a battle has begun without a word; a speech has to be
            // heard out before there is anything to fight.
            game.WaitFor(() => !JxTopDialog.IsInIdle() || JxBattleManager.IsInBattleScene(), 90);
            if (!game.Read(JxBattleManager.IsInBattleScene))
                game.HearOut().PastIntro();
            game.FightItOut().LeaveBattle().Pass(1);
            if (!game.Read(JxTopDialog.IsInIdle))
                game.HearOut();
            // A team with nobody standing is healed, or the next round could not be fought.
            if (game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList().TrueForAll(card => card.hp == 0)))
                game.OnFoot().Click("RecoverButton").Click("Confirm").Pass(1);
        }
        Assert.True(IsBeaten());

        bool IsBeaten() => game.Read(() => JxInstanceDataMgr.SharedInstance.IsLevelPassed(npcId));
    }

    [Fact]
    public void Bram_beaten_from_the_stage_list_brings_what_he_brings_on_the_road()
    {
        const int TaskBram = 130100080;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            {
                // First the tasks from Bram's on are taken out of the finished ones, then the
                // story is brought up to his. The save is further on, and with the task finished
                // the battle could prove nothing.
                player.Get<TaskLog>().State.Finished.RemoveWhere(id => id >= TaskBram);
                player.Get<TaskLog>().SkipStoryTo(TaskBram);
            })
            .PassStages((Pip, 3), (Posy, 3));
        InMeadow(game).Click("Farmhand Bram").Click("Challenge").PastIntro().FightItOut().Click("Continue").Pass(2);
        // Each Escape closes one layer of windows, until the talk about Bram's task can be
        // reached.
        game.Press(Key.Escape).Pass(1).Press(Key.Escape).Pass(1).Press(Key.Escape).Pass(1);
        game.Click("Ripe Enough").Click("Thank you");
        game.Edit(player => Assert.Contains(TaskBram, player.Get<TaskLog>().State.Finished));
    }

    [Fact]
    public void A_hurt_team_is_reminded_of_the_nurse_before_it_challenges_a_trainer_from_the_list()
    {
        // One creature with a single point left is enough for the reminder.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
                player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1
            )
            .PassStages((Pip, 3));
        InMeadow(game).Click("Pip").Click("Challenge").WaitFor("Your team is hurt.");
        // It is a reminder and no ban: the second press starts the battle.
        game.Pass(1).Click("Challenge").PastIntro();
    }

    /// <summary>Her last creature is her weakest.</summary>
    [Fact]
    public void A_trainer_beaten_with_part_of_her_team_is_listed_with_the_strongest_of_all()
    {
        const int Tansy = 110400201;
        // Sets her up as a trainer the player has met before, so that the battle is against part
        // of her team.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<TrainerBattles>().State.LostTo[Tansy] = 2
        );
        game.FightTrainer(Tansy).FightItOut().LeaveBattle();
        game.Click("Adventure").ClickTile("Story Stages").Click("Lanternwood").Click("Tansy");
        // The list must name the strongest of her whole team, not of those who were fought last.
        Assert.Equal("Lv.9", game.TextOf("Strongest/Value"));
    }

    [Fact]
    public void No_trainer_can_be_beaten_from_the_list_before_the_story_has_come_to_them()
    {
        const int TaskBeforeBram = 130100075;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            {
                // The story is set back to the task before Bram's, so the list offers a walk in
                // place of a battle.
                player.Get<TaskLog>().State.Finished.RemoveWhere(id => id >= TaskBeforeBram);
                player.Get<TaskLog>().SkipStoryTo(TaskBeforeBram);
            })
            .PassStages((Pip, 3), (Posy, 3));
        InMeadow(game).Click("Farmhand Bram").Click("Challenge").WaitFor("Walk there now?").Press(Key.Escape);

        // The task is finished on the server and pushed while the page stays open. The same button
        // must now start the battle without the list being opened again.
        game.Edit(player => player.Get<TaskLog>().Finish(player.Get<TaskLog>().MainTask!)).FetchPushes();
        game.Click("Challenge").PastIntro();
    }

    [Fact]
    public void A_star_chest_opens_once()
    {
        const int ReedOrb = 100200001;
        using var game = Game.Start(PreparedSave.FirstRoute).PassStages((Pip, 3), (Posy, 3));
        int gold = game.Read(() => JxUIDataMgr.Instance.GetPbItemNum((int)ItemId.E_GOLD));
        int orbs = game.Read(() => JxUIDataMgr.Instance.GetPbItemNum(ReedOrb));
        // The dot announces a chest that can be opened, and has to be gone once that chest is
        // empty.
        Assert.True(game.HasDot("5_FightButton"));
        // Two stages with three stars make 6; the second chest lacks 4 and so opens at 10.
        game.Click("Adventure")
            .WaitFor("Chests/RedDot")
            .Click("Star Chests")
            .Click("Meadow Way")
            .Click("Chest2/Box")
            .Click("Not yet")
            .WaitFor("Stars still to earn: 4");
        game.Click("CloseButton")
            .Click("Chest1/Box")
            .Click("ClaimButton")
            .WaitFor("Claimed")
            .Click("CloseButton")
            .WaitForGone("ClaimButton");
        Assert.Contains(game.LogLines, line => line.Contains("Reed Orb +3"));
        // The claim is repeated without the button, and the gold and orbs below must have come
        // once.
        game.Run(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211,
                new ReceiveChapterRewardCS { chapterId = MeadowWay, step = 1 }
            )
        );
        game.WaitFor("You have opened this chest already.");
        Assert.Equal(gold + 300, game.Read(() => JxUIDataMgr.Instance.GetPbItemNum((int)ItemId.E_GOLD)));
        Assert.Equal(orbs + 3, game.Read(() => JxUIDataMgr.Instance.GetPbItemNum(ReedOrb)));
        Assert.False(game.Restart().OnFoot().HasDot("5_FightButton"));
    }

    [Fact]
    public void Stars_raise_a_node_strengthen_the_team_and_come_back_on_a_reset()
    {
        // Two stars allow two steps of one node, 1/3 and 2/3; the third is refused for want of
        // stars.
        using var game = Game.Start(PreparedSave.FirstRoute).PassStages((Pip, 2));
        // The reset makes sure that the board is empty, whatever has been lit before.
        game.Click("Adventure").Click("Star Board").Click("Reset").Click("Confirm").WaitFor("No node is lit yet.");
        game.Click("NodeGrid/0")
            .Click("CoverBg")
            .Click("Bonuses")
            .WaitFor("No node of this area is lit yet.")
            .Click("Got it");
        game.Click("NodeGrid/0").Click("Activate").WaitFor("1/3").Click("NodeGrid/0").Click("Upgrade").WaitFor("2/3");
        game.Click("NodeGrid/0").Click("Upgrade").WaitFor("too few stars");
        Assert.Equal(4, game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0].hpAddValue));

        game.Click("Reset").Click("Confirm").WaitForGone("2/3");
        // Both stars come back, so spending them at once below leads to the same 2/3 as the two
        // single clicks.
        Assert.Equal("2", game.TextOf("Star/Label"));

        game.Click("Spend all").WaitFor("2/3");
        Assert.Equal("0", game.TextOf("Star/Label"));
        game.Click("Spend all").WaitFor("too few stars");
    }

    [Fact]
    public void Stars_that_go_into_another_page_of_the_board_show_where_they_went()
    {
        (int, int)[] wins = [.. new[] { 101, 102, 103, 201, 202, 203 }.Select(stage => (110400000 + stage, 3))];
        // Six stages with three stars each bring 18 stars, more than the first page can take.
        using var game = Game.Start(PreparedSave.FirstRoute).PassStages(wins);
        game.Click("Adventure").Click("Star Board").Click("Spend all");
        // The stars are spent over some time, so the page is looked at when none is left.
        game.WaitUntil(() => game.TextOf("Star/Label") == "0", "all stars to be spent");
        Assert.True(game.Sees("0/3"), "The first page is full, and the last stars went into the second.");
    }

    [Fact]
    public void Stars_go_into_the_page_of_the_board_that_was_chosen()
    {
        string[] lit = ["1/3", "2/3", "3/3"];
        using var game = Game.Start(PreparedSave.FirstRoute).PassStages((Pip, 3));
        game.Click("Adventure").Click("Star Board").Click("Lanternwood").Click("Spend all");
        game.WaitUntil(() => game.TextOf("Star/Label") == "0", "all stars to be spent");
        // The three stars may lie in one node or in several, so any sign of a lit node will do
        // here.
        Assert.Contains(lit, game.Sees);
        // The first page, where spending would begin by itself, must have received none of them.
        Assert.DoesNotContain(lit, game.Click("Meadow Way").Pass(1).Sees);
    }
}
