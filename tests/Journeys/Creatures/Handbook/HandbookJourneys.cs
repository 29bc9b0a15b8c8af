/*
 * Works the handbook: counting species, leading to creatures in the wild or in one's own keeping,
 * and raising collections for better stats. Expected species are mostly picked from the game's
 * live data, so the tests follow what the save holds and what the day brings. Searches and slot
 * clicks open an entry, and the route from there is judged by the scene, window or message it ends
 * in.
 */
namespace Fernreach.Journeys.Creatures.Handbook;

public sealed class HandbookJourneys
{
    [Fact]
    public void The_handbook_counts_each_species_in_any_colour_and_leads_to_the_grass_of_another()
    {
        // A rare-coloured Guppuff, granted so that the count of 2 shows a species held only in
        // that colour is still collected.
        const int ShiningGuppuff = 170110047,
            TuftlesGrass = 110810001;
        const int PassesLevel = 12;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Roster>().Grant(ShiningGuppuff, 5);
            player.Get<Profile>().State.Level = PassesLevel;
        });
        game.OnFoot().Click("Handbook").WaitFor("Collected 2/");
        string collected = game.TextOf("Top/Label_Total");
        Assert.Equal(("G_RBBall1", "G_RBBall2"), (MarkOf("Kilnail"), MarkOf("Tuftle")));
        // An unrelated change to the player's goods must not disturb the count already on screen.
        game.Edit(player => player.Get<Inventory>().Grant(ItemId.E_GOLD, 1)).Pass(1);
        Assert.Equal(collected, game.TextOf("Top/Label_Total"));
        game.Click("GetFragment").Click("From an egg").WaitFor("Finish \"Ripe Enough\" first.").Click("In the wild");
        // The player has to get to the grass first, hence the longer wait. The controller may be
        // absent for a time, which counts as not there yet.
        game.WaitFor(() => JxMainPlayerController.SharedInstance?.CheckInGrass(TuftlesGrass) == true, 60);
        game.Pass(2).Click("PetMeet/Inscense").WaitFor(() => Scene.Find<JxMonthCardWindow>() != null);

        // Clears an earlier search when its button is showing, since the second call would
        // otherwise start from the first one's result. It returns the name of the sprite beside
        // the species.
        string MarkOf(string species)
        {
            if (game.Sees("breack"))
                game.Click("breack");
            game.Fill("Search/Input", species).Click("Sprite_button").Pass(0.2f);
            return game.Read(() =>
                Scene
                    .Find<JxRbHandBookPanel>()!
                    .Object.Child<Sprite>("Right/CharacterFrame/InfoPanel/Sprite")
                    .SpriteName
            );
        }
    }

    [Fact]
    public void A_species_in_the_grid_leads_to_ones_own_creature_of_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var last = game.Team()[^1];
        // A creature outside the team whose species the handbook lists, so that storage is tried
        // as well as the team. Without one in the save this fails at once.
        int stored = game.Read(() =>
            JxCharacterDataMgr
                .SharedInstance.GetPbCharacterList()
                .Find(card =>
                    !JxTeamsData.SharedInstance.IsInPveFormation(card.id)
                    && JxCharacterDataMgr.SharedInstance.GetLocalCharacter(card.cardId)!.m_isInHandBook
                )!
                .cardId
        );
        game.Click("Handbook").Click("AllSpecies");
        foreach (int species in new[] { last.cardId, stored })
        {
            Open(species);
            game.WaitFor(() => JxCharacterWindow.GetInstance()?.GetShowCard()?.cardId == species);
            game.Press(Key.Escape).WaitFor("CharacterHandbookGrid");
        }
        // The first listed species of which no card is owned; its entry must answer with a message
        // and not open a window.
        var missing = game.Read(() =>
            JxCharacterDataMgr
                .SharedInstance.GetLocalCharacterList()
                .Find(species =>
                    species.m_isInHandBook
                    && !JxCharacterDataMgr
                        .SharedInstance.GetPbCharacterList()
                        .Exists(card => card.cardId == species.m_id)
                )!
        );
        Open(missing.m_id);
        game.WaitFor($"You have no {missing.m_name} at present.");

        void Open(int species) =>
            game.Run(() =>
                Scene
                    .FindAll<JxUICharacterHandbookSlot>()
                    .First(slot => slot.GetLocalCharacter()!.m_id == species)
                    .Object.SendClick()
            );
    }

    [Fact]
    public void A_species_that_is_away_from_the_dunes_today_is_said_to_come_another_day()
    {
        // One of each of the groups that take turns there.
        int[] residents = [170100044, 170100045, 170100046];
        using var game = Game.Start(PreparedSave.WellStocked);
        // Picks whichever resident is away on the day the test runs. A null reason means the
        // species is present and is passed over.
        string absent = game.Read(() =>
            residents
                .Select(id => JxCharacterDataMgr.SharedInstance.GetLocalCharacter(id)!)
                .First(species => JxBranchMapDataMgr.Instance.WhyAbsent(species)?.Contains("comes to") == true)
                .m_name
        );
        game.Click("Handbook").Fill("Search/Input", absent).Click("Sprite_button").Pass(0.2f);
        game.Click("GetFragment").Click("In the wild").WaitFor($"{absent} comes to the Mirage Dunes tomorrow.");
    }

    [Fact]
    public void Who_sets_out_by_day_for_a_creature_of_the_night_is_told_so_and_a_hurt_team_of_the_nurse()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1
        );
        // The hurt team is mentioned first and stops the trip. Clicking again goes past that and
        // gets the answer about the night, so the order of the two messages matters.
        game.Click("Handbook").Fill("Search/Input", "Orrerowl").Click("Sprite_button").Pass(0.2f);
        game.Click("GetFragment").Click("In the wild").WaitFor("Your team is hurt.").Pass(0.5f);
        game.Click("In the wild").WaitFor("Orrerowl comes out there only at night.");
    }

    [Fact]
    public void A_raised_collection_raises_stats_until_it_needs_more_species()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The bonus before any raise, against which both later readings are measured.
        int health = game.Team()[0].hpAddValue;
        game.Click("Handbook").Click("AllSpecies").Click("Heroes").WaitFor("No hero has").Click("BackButton");
        game.Click("CollectAward").Click("Collection1").WaitFor("Needs 10%");
        // Two raises move the requirement from 10% to 20% and then to 30%, which this save cannot
        // meet. Together they add 4 health, and the gain must outlast a restart.
        foreach (var next in new[] { "Needs 20%", "Needs 30%" })
            game.Click("LevelUp")
                .WaitFor("HandBookGatherLevelUpWindow")
                .Press(Key.Escape)
                .WaitForGone("HandBookGatherLevelUpWindow")
                .WaitFor(next);
        game.Click("LevelUp").WaitFor("Find more");
        Assert.Equal(health + 4, game.Team()[0].hpAddValue);
        Assert.Equal(health + 4, game.Restart().Team()[0].hpAddValue);
    }
}
