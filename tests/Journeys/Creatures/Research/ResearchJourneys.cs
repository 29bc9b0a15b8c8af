/*
 * Covers the research hall with its two halves: slates, which are studied once and then teach
 * moves, and stones, which are studied on timed benches, broken into shards and made anew. Most
 * journeys set level, stock or studied slates in the save, act through the windows, and compare
 * gold, crystals and items with counts taken beforehand. Time on the benches is moved with Skip,
 * and a restart separates what was kept from what was merely shown.
 */
namespace Fernreach.Journeys.Creatures.Research;

public sealed class ResearchJourneys
{
    private const int Chalk = 100500692,
        RoughStone = 100500021,
        Shard = 100500022,
        Gritstone = 100500023,
        Spongestone = 100500683,
        ProtectSlate = 100100001;

    [Fact]
    public void A_slate_studied_from_materials_teaches_two_creatures_for_nothing()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Grant(Chalk, 3);
            player.Field(
                player.Recruit(TeamArranging.Kilnail, 5, SkillId.Tackle),
                player.Recruit(TeamArranging.Puddlit, 6, SkillId.Tackle)
            );
        });
        // Read after the chalk has been granted, so the differences below are the price of the
        // study alone.
        var (gold, chalk) = (game.Gold(), game.Held(Chalk));
        game.OpenResearch().WaitFor("0%").WaitFor($"{ProtectSlate}/effect");
        // That something can be paid for is no news, and nothing on the way there says so.
        Assert.False(
            game.Read(() =>
                Scene.Find<JxResearch>()!.GetAllInChildren<Sprite>().Exists(sprite => sprite.SpriteName == "red_dot")
            )
        );
        // One slate counts for 4%, which is why five are needed for the 20% that opens the next
        // tier.
        game.Click($"{ProtectSlate}").Click("researchButton").WaitFor("4%");
        Assert.Equal((gold - 200, chalk - 3), (game.Gold(), game.Held(Chalk)));

        game.Restart().OpenResearch().WaitFor("4%").Click($"{ProtectSlate}").WaitFor("Teaching this move is free");
        // Picks the creature that the page has not chosen by itself: if it shows level 5, level 6
        // is clicked, and the other way round. Otherwise a click without effect would go
        // unnoticed.
        int chosen = game.Read(() => Scene.Find<JxShowCardPanel>()!.User!.level) == 5 ? 6 : 5;
        game.Click($"Lv.{chosen}").Click("Teach it").WaitFor("SkillStudyWindow").Click("Learn");
        game.WaitFor("Move learned!");
        Assert.True(Knows(game.Restart().Team().Single(card => card.level == chosen)));
        // One of the two creatures has the move by now, so this teaches the other, by way of its
        // own page instead of the hall.
        foreach (var card in game.Restart().Team().Where(card => !Knows(card)))
        {
            game.Restart().Click("Creatures").Click($"Lv.{card.level}");
            // What has been studied comes first, and is chosen.
            game.Click("Use a slate").Pass(0.5f).Click("Learn").WaitFor("Move learned!");
        }
        Assert.All(game.Restart().Team(), card => Assert.True(Knows(card)));
        // Still just the 200 for the study, so neither of the two lessons cost gold.
        Assert.Equal(gold - 200, game.Gold());

        static bool Knows(Card card) => card.skills.Exists(move => move.skillId == (int)SkillId.Protect);
    }

    [Fact]
    public void A_move_that_cannot_be_taught_yet_leads_to_its_slate()
    {
        // Belly Flop's slate belongs to a tier that is still closed. The way leads to its page,
        // which names the condition, and back to the list of moves.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 9);
        game.Click("Creatures").Click("Use a slate").Click("Belly Flop").Click("ResearchBtn");
        game.WaitFor("Study 20% of the Fair slates").Click("Content_1/CloseButton").Click("BackButton");
        game.WaitFor("Use a slate");
    }

    [Fact]
    public void The_hall_opened_anew_from_the_hall_shows_the_slate_that_is_wanted()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = 9;
            // A slate already studied offers "Teach it" at once. From there the player gets to the
            // hall a second time while the first visit is still beneath it.
            player.Get<MoveTutor>().State.Studied.Add(ProtectSlate);
        });
        game.OpenResearch().Click($"{ProtectSlate}").Click("Teach it").Click("Belly Flop").Click("ResearchBtn");
        game.WaitFor("Study 20% of the Fair slates");
    }

    [Fact]
    public void The_fifth_slate_opens_the_next_tier_and_colours_it_in_a_searched_list()
    {
        const int BlueSlate = 100100026;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // Four slates, 100100002 to 100100005, are studied beforehand and make 16%.
            // ProtectSlate is left out, so that studying it below is the fifth and reaches 20%.
            player.Get<MoveTutor>().State.Studied.AddRange(Enumerable.Range(ProtectSlate + 1, 4));
            player.Get<Inventory>().Grant(ProtectSlate, 1);
        });
        game.OpenResearch().Click("Fine").Click($"{BlueSlate}").WaitFor("Study 20% of the Fair slates");
        Assert.False(game.Sees("researchButton"));
        game.Click("Content_1/CloseButton").Fill("Search", "zzz").WaitFor("No slate matches.");
        Assert.False(game.Sees($"{BlueSlate}"));

        // Sets the type filter on the panel itself, so that the list shows one type across the
        // tiers, with ProtectSlate to click and slates of a closed tier to watch.
        game.Run(() =>
        {
            var panel = Scene.Find<JxLearningMachinePanel>()!;
            panel.RefreshBySelect(MachineSkillInfo.skillType.changeType, (int)JxRBElementType.E_NORMAL);
        });
        Assert.Contains(true, Greyed(game));
        // The list stays open during the study, so the grey has to go from cells that are already
        // drawn.
        game.Click($"{ProtectSlate}").Click("researchButton").Pass(1);
        Assert.DoesNotContain(true, Greyed(game));
        // Confirms the opened tier from loaded data: the slate that was refused above now has its
        // research button.
        game.Restart()
            .OpenResearch()
            .Click("Fine")
            .WaitFor("20% of the Fair slates reached")
            .Click($"{BlueSlate}")
            .WaitFor("researchButton");

        // Gives one value for each cell in the list, true where its background is grey.
        static List<bool> Greyed(Game game) =>
            game.Read(() =>
                Scene
                    .Find<JxLearningMachinePanel>()!
                    .Object.GetAllInChildren<JxOneMachineSkillItem>()
                    .Select(cell => cell.m_Bg.Grey)
                    .ToList()
            );
    }

    [Fact]
    public void A_study_goes_on_while_its_page_is_hidden_and_while_the_game_is_closed()
    {
        using var game = StartWithRoughStones();
        // Opens a bench with the stone and closes it again before starting, which must not use up
        // one of the day's five starts.
        game.OpenResearch("Stones").Click($"{RoughStone}/OverBtn").Click("Column1/CloseBtn");
        Assert.False(game.Sees("Column1/CloseBtn"));
        game.Click($"{RoughStone}/OverBtn").Click("Column1/StartBtn").WaitFor("Starts left today: 4/5");
        // A study takes an hour. After twenty minutes on the other page some seconds have passed
        // as well, so the text matches 00:39:50 to 00:39:59.
        game.Click("Slates").Skip(TimeSpan.FromMinutes(20)).Click("Stones").WaitFor("00:39:5");

        // With the twenty minutes from before this makes 59, still too early for news. The minute
        // after it completes the hour.
        game.Skip(TimeSpan.FromMinutes(39)).Restart();
        Assert.False(HasNews());
        game.Skip(TimeSpan.FromMinutes(1));
        Assert.True(HasNews());
        game.OpenResearch("Stones").WaitFor("00:00:00");
        game.Click("Claim").WaitFor("Its trait:");
        // The outcome is not fixed, so the id of the stone is read from the window that shows it.
        int stone = game.Read(() => JxUIDataMgr.Instance.m_GetWindItem.itemId);
        // Opens the page for breaking but breaks nothing, so the new stone must still be there
        // after the restart. Of the two rough stones one has been used.
        game.Click("jxGetItemWind/Break").WaitFor("Shards from each");
        Assert.Equal((1, 1), (game.Restart().Held(stone), game.Held(RoughStone)));
        Assert.False(HasNews());

        bool HasNews() => game.Read(() => DotTable.IsLit(Dot.Research));
    }

    [Fact]
    public void A_bench_is_unlocked_and_a_study_finished_at_once_for_the_prices_shown()
    {
        using var game = StartWithRoughStones();
        // Counted before anything is bought: 100 for the bench and 50 for finishing at once make
        // the 150 checked at the end.
        int crystals = game.Crystals();
        game.OpenResearch("Stones")
            .Click("Column2/LockBtn")
            .WaitFor("for 100 crystals")
            .Click("Confirm")
            .WaitFor("Column2/StartBtn");
        game.Click($"{RoughStone}/OverBtn")
            .Click("Column1/StartBtn")
            .WaitFor("Finish now")
            .Skip(TimeSpan.FromMinutes(10));
        game.Click("Finish now").WaitFor("Price in crystals: 50").Click("Confirm").WaitFor("Its trait:");

        // Both benches offer a start: the first because its study is over, the second because it
        // stays unlocked.
        game.Restart().OpenResearch("Stones").WaitFor("Column1/StartBtn").WaitFor("Column2/StartBtn");
        Assert.Equal(crystals - 150, game.Crystals());
    }

    [Fact]
    public void Stones_are_broken_to_make_another()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Grant(Gritstone, 3);
            player.Get<Inventory>().Grant(ItemId.E_GOLD, 1500);
        });
        // Read after the grant, so the 1500 just given is part of it and is expected to be spent
        // in full.
        int gold = game.Gold();
        game.OpenResearch("Stones")
            .Click("Make stones")
            .Click("SearchBtn")
            .Fill("NoGuild/Name", "Sponge")
            .Click("YesBtn");
        // Tried first without shards, which must be refused and cost nothing.
        game.Click("JxPropertyHe/HeBtn").WaitFor("Not enough shards");
        // UpBtn raises the number to break from one to two. Two stones give 16 shards, making one
        // takes 10, and so 6 shards and one Gritstone are left in the final check.
        game.Click("Break stones")
            .Click("BreakBtn")
            .Click("UpBtn")
            .WaitFor("You get 16 shards")
            .Click("Body/Button/HeBtn")
            .WaitFor("Shards owned: 16");
        game.Click("JxPropertyBreak/CloseButton")
            .WaitFor("16/10")
            .Click("JxPropertyHe/HeBtn")
            .Click("Confirm")
            .WaitFor("6/10");

        game.Restart();
        Assert.Equal(
            (1, 1, 6, gold - 1500),
            (game.Held(Gritstone), game.Held(Spongestone), game.Held(Shard), game.Gold())
        );
    }

    [Fact]
    public void The_source_of_a_stone_that_a_slate_needs_leads_to_the_benches()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(9));
        // Several needed items share one object name, so the index picks the one whose source is
        // the stone study.
        game.OpenResearch().Click("Radiant").Click("100100066").Click("JxOneCompoundNeedItem", 3).Click("Stone study");
        game.WaitFor("Column1/StartBtn").Click("BackButton").OpenResearch().WaitFor($"{ProtectSlate}");
    }

    /// <summary>
    /// Tops the rough stones up to two whatever the save holds: with one there already, 2 - 1 = 1
    /// is granted. The 200 crystals cover the 150 that the dearest journey spends.
    /// </summary>
    private static Game StartWithRoughStones() => Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Grant(RoughStone, 2 - player.Get<Inventory>().Count(RoughStone));
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 200);
        });
}
