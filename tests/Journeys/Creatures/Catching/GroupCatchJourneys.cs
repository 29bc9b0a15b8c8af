/*
 * Checks the ways of dealing with many creatures at once. The lure burns incense to draw
 * creatures, which are then defeated, fought or caught from its list, and a patch on the map can
 * be caught whole for gold or stirred up with a whistle. BesideOpenPatch brings the player to a
 * patch before its buttons are used. Edit changes the server's player behind the client's back,
 * and FetchPushes follows where the client should learn of it at once.
 */
namespace Fernreach.Journeys.Creatures.Catching;

public sealed class GroupCatchJourneys
{
    private const int ReedOrb = 100200001,
        Whistle = 100500920;

    [Fact]
    public void Lured_creatures_are_defeated_fought_and_caught_and_wait_over_a_restart()
    {
        // Uses up as many Reed Orbs as are held, so that catching fails at first and the test has
        // to go through the shop.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Inventory>().Charge(ReedOrb, player.Get<Inventory>().Count(ReedOrb))
        );
        int creatures = game.BesideOpenPatch().CreatureCount();
        game.OpenLure().BurnIncense().Click("insPet0").Click("OneKillBtn").Click("Continue").WaitFor("insPet0/BeKill");
        game.Click("insPet1").Click("EnterBattle").AtCommand().FightItOut().Click("Continue").WaitFor("insPet1/BeKill");

        game.Restart().OnFoot().OpenLure().WaitFor("insPet7").WaitFor("insPet1/BeKill");
        game.Click("AllSelect").Click("OneCatchBtn").WaitFor("Not enough Reed Orb");
        Assert.Equal("Buy", game.Read(() => Scene.Find("BtnAdd")!.Require<HitBox>().Tip));
        game.Click("Item1/BtnAdd");
        // Buys one orb for each creature still to catch: slots 0 to 7 make eight, and two were
        // defeated. Settling after a click lets one purchase finish before the next.
        for (int orb = 0; orb < 6; orb++)
            game.Click("JxPetBallBuyPanel/Buy").Settle();
        game.Click("JxPetBallBuyPanel/CloseButton").Click("OneCatchBtn").WaitFor("None of the creatures is left");
        Assert.Equal(creatures + 6, game.Restart().CreatureCount());
    }

    [Fact]
    public void At_nightfall_the_open_lure_lists_who_comes_out_then_and_keeps_what_was_chosen()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        game.Edit(player => player.Get<Skies>().SetHour(12)).FetchPushes().OpenLure();
        string byDay = Nearby();
        game.BurnIncense().Click("insPet0").Settle();
        // The price depends on the choice, so reading it again after nightfall shows that the
        // choice was kept along with its tick.
        string price = game.TextOf("OneKillBtn");

        game.Edit(player => player.Get<Skies>().SetHour(20)).FetchPushes().Pass(2).Settle();
        string byNight = Nearby();
        Assert.NotEqual(byDay, byNight);
        Assert.Equal((true, price), (game.Sees("insPet0/check"), game.TextOf("OneKillBtn")));
        // The list that changed while the window was open must equal the one built when it is
        // opened afresh.
        game.Run(() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_INSCENSE_WIN)).Pass(1).OpenLure().Settle();
        Assert.Equal(Nearby(), byNight);

        // Joins the ids in the order of the rows, so a different order counts as a different list
        // too.
        string Nearby() =>
            game.Read(() =>
                string.Join(
                    ' ',
                    Scene
                        .Find<JxInscenseWin>()!
                        .Object.GetAllInChildren<JxInsMeetItem>()
                        .Select(row => row.GetCurData!.enemyId)
                )
            );
    }

    [Fact]
    public void Whoever_has_been_drawn_can_still_be_dealt_with_when_the_pass_has_ended()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        game.OpenLure().BurnIncense();
        // The pass ends only after the incense has drawn the creatures. SendPerks and FetchPushes
        // tell the client, which must still let them be dealt with.
        game.Edit(player =>
            {
                player.Get<MonthCards>().State.Ends.Clear();
                player.Get<MonthCards>().SendPerks();
            })
            .FetchPushes();
        game.Click("insPet0").Click("OneKillBtn").Click("Continue").WaitFor("insPet0/BeKill");
    }

    [Theory]
    [InlineData(130100258, false)]
    [InlineData(130100260, true)]
    public void Incense_draws_nobody_from_beyond_a_road_that_is_still_closed(int task, bool isOpen)
    {
        const int Glimmerdeep = 110700005,
            PatchBeyondRocks = 110810504;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Both cases stand at the same spot and differ only in how far the story has come, so
            // the patch is listed or left out for that reason alone.
            player.Get<TaskLog>().SkipStoryTo(task);
            player.Get<Whereabouts>().MoveTo(Glimmerdeep, 31, 44);
        });
        game.OnFoot().OpenLure().Settle();
        game.Edit(player =>
            Assert.Equal(isOpen, player.Get<Lure>().State.Nearby.Exists(patch => patch.grassId == PatchBeyondRocks))
        );
    }

    [Fact]
    public void A_refused_lure_battle_and_a_refused_whistle_say_why()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        game.Click("Catch_1").WaitFor("Shoo Whistle");
        // The whistles go while the question is already open, so the client still offers one and
        // the refusal comes on confirming.
        game.Edit(player => player.Get<Inventory>().Charge(Whistle, player.Get<Inventory>().Count(Whistle)));
        game.Click("Confirm").WaitFor("Not enough");

        game.OpenLure().BurnIncense().Click("insPet0").Settle();
        // Empties the drawn creatures on the server while the client still shows them. After the
        // refusal the list must still take clicks.
        game.Edit(player => player.Get<Lure>().State.Drawn.Clear());
        game.Click("EnterBattle").WaitFor("no longer here").Click("AllSelect");
    }

    [Fact]
    public void Whoever_leaves_a_rare_creature_in_its_patch_is_asked_again_ticked_or_not()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        game.Run(() =>
        {
            var creatures = JxCharacterDataMgr.SharedInstance;
            // Finds a rare species by its data instead of naming one. For ids without a character
            // the rarity is null, and comparing null with a number is false, so they are passed
            // over.
            int rare = Enumerable
                .Range(170100001, 400)
                .First(id => creatures.GetLocalCharacter(id)?.m_rare > (int)PetRare.EPIC);
            JxCharacterControllerMgr.GetCurrentGrasspetMode()!.grassCards.ForEach(card => card.cardId = rare);
        });
        // Tips is ticked before confirming, but the rare warning is then cancelled. The whistle
        // question must come again at the next click, as if nothing had been ticked.
        game.Click("Catch_1")
            .Click("Tips")
            .Click("Confirm")
            .WaitFor("A rare creature is in this patch")
            .Click("Cancel");
        game.Pass(1).Click("Catch_1").WaitFor("Shoo Whistle");
    }

    [Fact]
    public void A_double_click_uses_one_whistle_also_for_whoever_is_not_asked()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        // The first use ticks Tips, so that later clicks are not asked. The whistles are counted
        // after it, so that just the double click is measured.
        game.Click("Catch_1").Click("Tips").Click("Confirm").Settle().Pass(1);
        int whistles = game.Held(Whistle);
        game.DoubleClick("Catch_1", secondsBetween: 0.5f).Settle().Pass(1);
        Assert.Equal(whistles - 1, game.Held(Whistle));
    }

    [Fact]
    public void A_whole_patch_is_caught_for_the_gold_shown_and_counts_for_tasks_and_a_whistle_refills_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();
        var (creatures, gold, whistles) = (game.CreatureCount(), game.Gold(), game.Held(Whistle));
        game.Click("Catch_0").WaitFor("insPet2");
        // The price shown must be what is really paid: 1000 gold would become 760.
        Assert.Equal("240", game.TextOf("Cost/Label"));
        game.Click("QuickCatchBtn")
            .WaitFor("insPet2/BeCatch")
            .WaitFor("The patch is empty")
            .Click("QuickCatch_UI_Root/CloseButton");
        Assert.Equal((creatures + 3, gold - 240), (game.CreatureCount(), game.Gold()));
        // First throws if the task is not in the log, so the test needs a save in which it is
        // running.
        game.Edit(player =>
            Assert.True(player.Get<TaskLog>().State.Tasks.First(task => task.taskId == 130200002).IsReached)
        );

        game.Click("Catch_1").Click("Confirm").Settle().Restart().OnFoot();
        // Waits until the patch holds three again, the number caught before. The counts below then
        // show that one whistle was spent and no creature lost.
        game.WaitFor(() => GroupCatch.InPatch(BreedingSteps.OpenPatch, null).Count == 3);
        Assert.Equal((creatures + 3, whistles - 1), (game.CreatureCount(), game.Held(Whistle)));
    }

    [Fact]
    public void Creatures_that_come_out_as_the_quick_catch_opens_are_those_shown()
    {
        using var game = Game.Start(PreparedSave.WellStocked).BesideOpenPatch();

        // The skipped minutes let new creatures fall due just as the window opens, when an older
        // list could still be on show.
        game.Skip(TimeSpan.FromMinutes(3)).Click("Catch_0").WaitFor("insPet2").Pass(1);

        var shown = game.Read(() => Scene.FindAll<JxInsPetItem>().ConvertAll(slot => slot.MEnemy.id));
        // The ids are compared in order, so the slots must follow the server's sequence as well as
        // hold the same creatures.
        game.Edit(player =>
            Assert.Equal(
                player
                    .Get<GrassCreatures>()
                    .Here.Where(card => card.grassId == BreedingSteps.OpenPatch)
                    .Select(card => card.id),
                shown
            )
        );
    }
}
