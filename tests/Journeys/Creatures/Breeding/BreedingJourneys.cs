/*
 * Follows breeding from the choice of parents to the opened egg, with the refusals and
 * interruptions on the way. A test prepares a save with the parents or eggs it needs and clicks
 * through the nest and incubator windows. Edit and Skip change the server's player or the time
 * while the client is running. Restart then makes the client load the result again, which shows
 * what was really kept.
 */
using static Fernreach.Harness.BreedingSteps;

namespace Fernreach.Journeys.Creatures.Breeding;

public sealed class BreedingJourneys
{
    [Fact]
    public void An_egg_of_a_ribboned_father_and_the_wildcard_is_named_sexed_hurried_and_opened()
    {
        const int Thatchog = 170100011;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.EmptyStorage();
            // A level above the wildcard, so that the chooser lists him first.
            player.Parent(Thatchog, Male, talent: 30).level++;
            player.Parent(BreedingIds.Wildcard, 0, talent: 2);
        });
        // Counted before the egg is made. Afterwards two creatures must be gone, the parents, but
        // no ribbon, so wearing one does not use it up.
        var (creatures, ribbons) = (game.CreatureCount(), game.Held(BreedingIds.FirstCharm));
        // The forecast spans the talents of both parents, 2 and 30. With the ribbon on the father
        // it narrows to his 30 below.
        game.Click("Breeding").ChooseParents().WaitFor("Tuftle").WaitFor("2-30");
        game.Click("Father/AddItem")
            .Click($"slot{BreedingIds.FirstCharm}")
            .Click("EquipmentWindow_UI_Root/Confirm")
            .Settle()
            .Pass(0.2f);
        Assert.Equal("30", game.TextOf("Young/Talent1/Value"));
        game.Click("HatchBtn").WaitFor("uses up both parents").Click("Confirm").Click("GoHatch").WaitFor("Tuftle egg");
        Assert.Equal((creatures - 2, ribbons), (game.CreatureCount(), game.Held(BreedingIds.FirstCharm)));

        game.Click("OpenEgg").WaitFor("not ready yet");
        // Name and sex are settled while the egg is unopened, and the child is checked for both at
        // the end.
        game.Click("Modify").Fill("NameInput", "Pip").Click("NamePanel/Confirm").WaitForGone("Tuftle egg");
        game.Click("SelectSex").Click("Female").Click("SexPanel/Confirm").WaitForGone("SelectSex");
        game.Click("HatchComputerPanel/BackButton")
            .WaitFor(() => JxUIWindowMgr.m_staCurrWindowId == JxWindowID.E_WINDOW_ID_CHARACTER);
        int gold = game.Restart().Gold();
        game.OpenIncubator().WaitFor("Pip").Click("QuickHatch").Click("Confirm").WaitFor("Ready to open!");
        // Hurrying must cost exactly 9 * 20 = 180 gold, so 1000 would become 820.
        Assert.Equal(gold - 9 * 20, game.Gold());
        game.Click("OpenEgg").WaitFor(() => Scene.Find<JxPetShow>() != null);

        var child = game.Restart().Read(() => JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(Tuftle)!);
        Assert.Equal(
            ("Pip", Female, 30),
            (child.name, child.gender, StatModel.ValueOf(child.individualAbility, PBCardAblityType.E_HP))
        );
    }

    [Fact]
    public void A_clicked_parent_is_chosen_though_it_was_marked_beforehand_and_only_a_further_click_takes_it_back()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Breeding")
            .Click("Father/AddPet")
            .Click("Candidate0")
            .Click("Chooser/Confirm")
            .WaitFor("Father/Have");
        // Two clicks 0.45 seconds apart must count as one choice. If the second took the first
        // back, confirming would find nobody chosen.
        game.Click("Father/Swap").DoubleClick("Candidate0", secondsBetween: 0.45f).Click("Chooser/Confirm").Settle();
        Assert.True(game.Sees("Father/Have"));

        // With a pause of 1 between them, the second click counts by itself and takes the choice
        // back, so confirming asks about having chosen nobody.
        game.Click("Father/Swap").Click("Candidate0").Pass(1).Click("Candidate0").Click("Chooser/Confirm");
        game.WaitFor("You have chosen nobody").Click("QueryWindow_UI_Root/Confirm").WaitFor("Father/AddPet");
        game.Click("Father/AddPet").Click("Candidate0").Pass(1).Click("Candidate0");
        // A notice of changed data must not bring the withdrawn choice back, so confirming is
        // still refused and the chooser stays open.
        game.Run(() => StoreChanges.Note()).Pass(0.1f);
        game.Click("Chooser/Confirm").WaitFor("Choose a creature first");
        Assert.True(game.Sees("Chooser/Confirm"));
    }

    [Fact]
    public void A_newcomer_reads_when_the_first_egg_can_come()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OpenIncubator().WaitFor("which opens at level 11, after \"Ripe Enough\"");
    }

    [Fact]
    public void A_legend_has_no_pairings()
    {
        const int Aurelume = 170100013;
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Parent(Aurelume, 0));
        game.Run(() =>
            JxCharacterWindow.Create(
                enCharacterWindowsType.UpgradeStar,
                JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(Aurelume)!
            )
        );
        game.WaitFor("This species has no pairings");
    }

    [Fact]
    public void An_egg_that_is_opened_meanwhile_makes_room_for_another()
    {
        const int Room = 10;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.EmptyStorage();
            // Lays nine eggs, one below Room, so that the first pair's egg takes the last place.
            for (int egg = 1; egg < Room; egg++)
                player.LayEgg();
            // Two pairs are needed because an egg uses up both its parents. Parent is called for
            // its effect, so the results are discarded.
            for (int pair = 0; pair < 2; pair++)
                (_, _) = (player.Parent(Tuftle, Male), player.Parent(Tuftle, Female));
        });
        game.Click("Breeding").ChooseParents().Click("HatchBtn").Click("Confirm").Click("Finish/CloseButton").Pass(1);
        // Removed on the server while the client has just seen the incubator fill up. The second
        // egg must be accepted all the same: 9 + 1 - 1 + 1 gives Room again.
        game.Edit(player => player.Get<Incubator>().State.Eggs.RemoveAt(0));
        game.ChooseParents().Click("HatchBtn").Click("Confirm").WaitFor("GoHatch");
        game.Edit(player => Assert.Equal(Room, player.Get<Incubator>().State.Eggs.Count));
    }

    [Fact]
    public void A_player_from_before_breeding_reads_the_handbook_offers_an_old_creature_and_sees_an_egg_get_ready()
    {
        using var game = FirstSave.Open().WithBots().Boot().SignIn().TakeDailyGift().ClosePopUps().OnFoot();
        game.Click("Handbook").Click("CollectAward").Click("Collection1").WaitFor("Needs 10%");
        game.Server.Edit(FirstSave.PlayerId, player =>
        {
            player.Own(((int)ItemId.E_HATCH_QUAN, 4));
            player.LayEgg();
        });

        Resume()
            .OpenNests()
            .Click("AddHatchButton")
            .Pass(0.5f)
            .Click("Candidate0")
            .WaitFor("leave its teams")
            .Click("Confirm");
        game.Click("JxHatchPetSelectPanel/ConfirmButton").WaitFor("Waiting for a partner").AwaitApplicant();

        game.Skip(TimeSpan.FromMinutes(8));
        // The skipped time ends before the egg is due, so the countdown is seen first and the egg
        // then gets ready with the window open.
        Resume().OpenIncubator().WaitFor("Ready in").WaitFor("Ready to open!", 130);
        game.Click("OpenEgg").WaitFor(() => Scene.Find<JxPetShow>() != null);

        // Used after the server's player or the clock was changed, so that the client signs in
        // again and loads the new state.
        Game Resume() => game.Restart(signIn: false).SignIn().OnFoot().Pass(1).Settle();
    }

    [Fact]
    public void An_egg_left_overnight_lights_the_red_dot_for_its_keeper_only()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.LayEgg());
        Assert.False(HasDot());
        game.Skip(TimeSpan.FromHours(9)).Restart();
        Assert.True(HasDot());
        game.OpenIncubator().WaitFor("Ready to open!");
        // Nobody has opened the egg by now, yet after Replay the dot must be out.
        game.Replay();
        Assert.False(HasDot());

        bool HasDot() => game.Read(() => JxHatchRedPointMgr.GetInstance().IsShowRedPoint);
    }
}
