/*
 * Plays through the creature window as a player would, from naming, training and evolving to
 * storage, release, teams and comments. Each test starts a game from a prepared save, usually
 * through Open, and finds its controls by object path or by the text on them. Edit changes the
 * player's data directly, and Read and Shown ask the running client what it holds. Results that
 * must last are compared after Restart, which makes the client load everything again. Where a test
 * edits without restarting, the client goes on with old knowledge, and that is how refusals are
 * provoked.
 */
namespace Fernreach.Journeys.Creatures.Details;

public class RosterJourneys
{
    private const int Frondeer = 170100001;
    private const int Flask = 100800002;

    [Fact]
    public void A_creatures_number_leads_to_its_page_in_the_handbook()
    {
        const int shiningGuppuff = 170110047;
        using var game = Open();
        // A team of one leaves no other member whose page the button could open, so the name found
        // must belong to the granted number.
        game.Edit(player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().Grant(shiningGuppuff, 5).id])
        );
        game.Restart().Click("Creatures").Click("Sprite_5/Btn").WaitFor("Guppuff");
        Assert.Equal("Guppuff", game.TextOf("InfoPanel/NameLabel"));

        // The list leaves morsels out.
        const int dumplet = 170100301;
        game.Edit(player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().Grant(dumplet, 5).id])
        );
        game.Restart().Click("Creatures").Click("Sprite_5/Btn").WaitFor("InfoPanel/NameLabel");
        // The label exists before it is known to bear the right name, so waiting for it is not
        // enough and half a second passes before its text is read.
        Assert.Equal("Dumplet", game.Pass(0.5f).TextOf("InfoPanel/NameLabel"));
    }

    [Fact]
    public void A_refused_nickname_can_be_changed_and_a_species_is_found_in_its_rare_colour()
    {
        const int Thatchog = 170100011;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // With a name already set, the next one is no longer free. It costs 10 crystals, and
            // nine are one too few.
            player.Get<Roster>().All[0].name = "Moss";
            player.Own(((int)ItemId.E_CRYSTAL, 9));
            // The species is granted in its rare colour, whose number is the plain one plus
            // FlashIdOffset. The window is later asked for the plain number and has to find this
            // card.
            player.Get<Roster>().Grant(Thatchog + JxLocalCharacterInfo.FlashIdOffset, 5, present: false);
        });
        game.Run(() => JxCharacterWindow.Create()).Click("Rename").Fill("ModifyNameFrame/Name", "Ember");
        game.Click("ConfirmButton").Pass(1);
        // The refusal must leave the dialog open with the typed text in it. If it had closed, the
        // null-conditional read would give null and the comparison would fail.
        Assert.Equal("Ember", game.Read(() => JxUIPetNameFixed.Instance?.m_LabelInput.Text));

        game.Restart().Run(() => JxCharacterWindow.CreateForSpecies(Thatchog)).Pass(0.5f);
        Assert.Equal(
            Thatchog + JxLocalCharacterInfo.FlashIdOffset,
            game.Read(() => JxCharacterWindow.GetInstance()!.GetShowCard()!.cardId)
        );
    }

    [Fact]
    public void Comments_sharing_and_parties_have_no_button_before_their_level()
    {
        const int Tuftle = 170100010;
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 6);
        Assert.False(game.OnFoot().Sees("TeamTab"));
        // A missing button proves nothing while the panel is still being built, so the test waits
        // for a part that is there at level 6 before it looks for the other two.
        game.Click("Creatures").WaitFor("CharacterShowPanel/Runes");
        Assert.Equal((false, false), (game.Sees("CharacterShowPanel/Comments"), game.Sees("CharacterShowPanel/Share")));

        game.Edit(player =>
        {
            player.Get<Levels>().RaiseTo(12);
            player.Get<Roster>().Grant(Tuftle, 5);
        });
        game.Restart().OnFoot().WaitFor("TeamTab").Click("Creatures").WaitFor("CharacterShowPanel/Comments");
        Assert.True(game.Sees("CharacterShowPanel/Share"));
        // The level is the same as a moment ago and only the creature differs, so it is the second
        // member's rarity that takes the button away.
        game.Click("TreamIcon/2/UICharacterBaseSlot").Pass(0.5f);
        Assert.False(game.Sees("CharacterShowPanel/Share"), "It is too common.");
    }

    [Fact]
    public void With_team_and_storage_full_two_creatures_can_still_change_places()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Every grant takes up a place, and the loop ends once HasRoom finds none left. A save
            // with more free places only makes it run longer.
            while (player.Get<Formations>().HasRoom)
                player.Get<Roster>().Grant(Frondeer, 5);
        });
        var ids = game.TeamIds();
        game.Run(JxCharacterWindow.CreateForComputer).Click("TeamPanel/2/Sprite").Click("Store");
        game.WaitFor("Your storage is full.");
        long fetched = Shown(game.Click("List/0"));
        // The first Fetch finds no free place and asks for a member. With the second member
        // picked, the same button makes the exchange.
        game.Click("Fetch").WaitFor("Click the member who is to make room").Click("TeamPanel/2/Sprite").Click("Fetch");
        // The newcomer takes the very place of the one that leaves: a team a, b, c, d becomes a,
        // x, c, d.
        Assert.Equal([ids[0], fetched, .. ids[2..]], game.Pass(1).Restart().TeamIds());
        // Now the other way round: the stored creature is chosen first and the exchange is made
        // with Store, which was refused above when there was no partner for it.
        long stored = Shown(game.Run(JxCharacterWindow.CreateForComputer).Click("List/3"));
        game.Click("TeamPanel/3/Sprite").Click("Store").Pass(1);
        Assert.Equal([ids[0], fetched, stored, .. ids[3..]], game.Restart().TeamIds());

        // Both exchanges were one for one, so everything is still full and the wild fight has to
        // say so.
        game.FightWild().WaitFor("Until you make room you can catch nothing.");
    }

    [Fact]
    public void A_nickname_a_held_item_and_potions_outlast_a_restart()
    {
        using var game = Open();
        // A nickname keeps five characters, so this one is stored as "Ashes", which is what the
        // leader must be called after the restart.
        game.Click("Rename")
            .Fill("ModifyNameFrame/Name", "Ashes and more")
            .Click("ConfirmButton")
            .WaitForGone("ModifyNameFrame");
        game.Click("Take2").Click("Gear").Click("Give").WaitFor("Held2");
        Assert.False(game.CanClick("Take1"), "A second gift would take the first away.");

        var playerLevel = game.Read(() => JxPlayer.sharedInstance.GetLv());
        game.Click("Level up").Click($"slot{Flask}");
        // Each round waits for the level to rise, so a click without effect stops the test there
        // instead of looping for ever.
        while (game.Team()[0].level < playerLevel)
        {
            var level = game.Team()[0].level;
            game.Click("LevelUpButtonFive").WaitUntil(() => game.Team()[0].level > level, "new levels").Pass(1);
            // Five levels are promised, but the player's own level is the ceiling. From 27 with a
            // player at 30 the least allowed is Min(32, 30) = 30. More than five is accepted below
            // the ceiling.
            Assert.InRange(game.Team()[0].level, Math.Min(level + 5, playerLevel), playerLevel);
        }
        // Counted after the last successful feeding, so that the refused click which follows must
        // not cost a flask, not even after the restart.
        var flasks = game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(Flask));
        game.Click("+1 level").WaitFor("A creature cannot rise above your own level.");

        var leader = game.Restart().Team()[0];
        Assert.Equal(("Ashes", playerLevel), (leader.name, leader.level));
        Assert.Equal(flasks, game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(Flask)));
        var held = Assert.Single(leader.equipments).itemId;
        // Counted while the creature still holds the item. Taking it back must add exactly one, so
        // a held item is not part of the backpack's count.
        var stock = game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(held));
        game.Run(() => JxCharacterWindow.Create()).Click("Held2").Click("Take back").WaitForGone("Held2");
        Assert.Equal(stock + 1, game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(held)));
    }

    [Fact]
    public void A_creature_drinks_only_what_has_been_chosen_for_it()
    {
        using var game = Open();
        int Held() => game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(Flask));
        int flasks = Held();
        // With no potion chosen the button only answers with a hint. The same click works in the
        // next line, after a slot has been picked.
        game.Click("Level up").Click("+1 level").WaitFor("Choose what to give it first.");
        game.Pass(1).Click($"slot{Flask}").Click("+1 level").WaitUntil(() => Held() < flasks, "a flask to be given");
    }

    /// <summary>
    /// The buttons state what the stock can really do. One drop completes no level, so both say the
    /// same. Of five drops, two are enough for the first level, and all five reach only the second,
    /// so the larger button offers +2 and not +5.
    /// </summary>
    [Theory]
    [InlineData(1, "Part of a level (uses 1)", "Part of a level (uses 1)")]
    [InlineData(5, "+1 level (uses 2)", "+2 levels (uses 5)")]
    public void A_level_button_promises_what_the_potions_suffice_for(int drops, string one, string five)
    {
        const int Drop = 100800001;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // The promised numbers hold only from the very start of level 10, so earlier
            // experience is cleared as well.
            var card = player.Get<Roster>().All[0];
            (card.level, card.exp) = (10, 0);
            // Takes away all but the wanted number: with 40 in stock and drops = 5, 35 are
            // charged. The save has to hold at least as many as the case asks for.
            player.Get<Inventory>().Charge(Drop, player.Get<Inventory>().Count(Drop) - drops);
        });
        game.Click("Creatures").Click("Level up").Click($"slot{Drop}");
        Assert.Equal((one, five), (game.TextOf("LevelUpButton"), game.TextOf("LevelUpButtonFive")));
        game.Click("LevelUpButtonFive").WaitUntil(() => game.Held(Drop) == 0, "the drops to be used up");
    }

    [Fact]
    public void Draughts_are_given_one_by_one_with_taps_and_a_long_press_and_are_used_up_once()
    {
        const int Drop = 100800001;
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Roster>().All[0].level = 10);
        int held = game.Held(Drop);
        game.Click("Creatures").Click("Level up").Click($"slot{Drop}").Pass(1);
        game.Click($"slot{Drop}").Pass(1).Hold($"slot{Drop}", 0.5f).Pass(0.5f);
        // The count is kept by the slot that was fed, and Max picks it out from among all the
        // slots.
        int given = game.Read(() => Scene.FindAll<JxUIExpPotionSlot>().Max(slot => slot.m_eatingCount));
        // Two clicks and a press of half a second must make at least three. Staying below the
        // stock shows that feeding ended with the release of the button and not for want of
        // draughts.
        Assert.InRange(given, 3, held - 1);
        // While the window is open the draughts are only counted on the slot. The backpack gives
        // them up when the window is closed.
        Assert.Equal(held, game.Held(Drop));

        // The label runs ahead of the stored level. It is read before closing, so that it can be
        // compared with the level the creature really gets.
        var shown = game.TextOf("ExpWindow/Popup_Exp/Title_Exp/Label_Level");
        game.Click("ExpWindow/CloseButton")
            .WaitUntil(() => game.Held(Drop) == held - given, "the draughts to be used up");
        Assert.Equal(shown, $"Lv.{game.Team()[0].level}");
        Assert.Equal(held - given, game.Restart().Held(Drop));
    }

    [Fact]
    public void A_creature_at_the_highest_level_drinks_no_more()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // The player is raised too. A creature may not rise above its player, and with a lower
            // player that other rule could answer first.
            player.Get<Levels>().RaiseTo(JxLocalCharacterList.MaxLevel);
            player.Get<Roster>().All[0].level = JxLocalCharacterList.MaxLevel;
        });
        int held = game.Held(Flask);
        game.Click("Creatures").Click("Level up").Click($"slot{Flask}").Pass(1).Click($"slot{Flask}");
        // Potions are charged on closing, so the window has to be closed before an unchanged count
        // means anything.
        game.WaitFor("This creature is at the highest level.").Click("ExpWindow/CloseButton").Pass(1);
        Assert.Equal(held, game.Held(Flask));
    }

    [Fact]
    public void A_nickname_has_five_characters_of_any_script_and_replaces_the_name_as_it_is_typed()
    {
        using var game = Open();
        // End and Backspace change the text already in the field instead of replacing it, and what
        // is left is refused on confirming.
        game.Click("Rename")
            .WaitFor("The first nickname is free.")
            .Pass(0.5f)
            .Press(Key.End)
            .Press(Key.Backspace)
            .Click("ConfirmButton")
            .WaitFor("at most 5 characters");
        // The field is not cleared before typing, yet none of the old name remains. The heart and
        // its variation selector are two code points but count as one character, so six are typed
        // and the final x is dropped. The price shown afterwards proves that the free nickname has
        // been spent.
        game.Click("CancelButton")
            .Click("Rename")
            .Pass(0.5f)
            .Type("Ñå\u2764\uFE0Féüx")
            .Press(Key.Enter)
            .WaitFor("at most 5 characters")
            .Click("ConfirmButton")
            .WaitForGone("ModifyNameFrame")
            .Click("Rename")
            .WaitFor("Changing this nickname costs 10 crystals.");
        Assert.Equal("Ñå\u2764\uFE0Féü", game.Restart().Team()[0].name);
    }

    [Fact]
    public void A_slow_click_on_a_creature_counts()
    {
        using var game = Open().Hold("TreamIcon/2/UICharacterBaseSlot", 0.8f);
        // Had the long press not counted as a click, the window would still show another creature
        // than the second member.
        Assert.Equal(game.TeamIds()[1], Shown(game));

        // The one that was ticked in the storage stands first.
        game.Click("Storage").Click("List/7").Click("Release").Hold("JxOneDecomposePet", 0.8f);
        // The release list opens with that one creature ticked, and the slow press takes the tick
        // off again, so no mark may be left.
        Assert.Equal(0, game.Read(() => Scene.FindAll<JxOneDecomposePet>().Count(icon => icon.SelectMark.IsActive)));
    }

    [Fact]
    public void The_model_checker_finds_a_species_and_keeps_its_bar_with_the_list()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Run(JxNewCharacterChecker.Create);
        // The last row lies farthest from the start of the list, so the search has to bring it
        // into view. Its number and name are read from the table and need no change when species
        // are added.
        var (id, name) = game.Read(() =>
            JxCharacterDataMgr.SharedInstance.GetLocalCharacterList().Select(row => (row.m_id, row.m_name)).Last()
        );
        game.Fill("CharacterCheckerWindow/Search", "?!").Click("Find").WaitFor("Not found");
        game.Fill("CharacterCheckerWindow/Search", $"{id}").Click("Find").WaitFor(name).WaitFor("100%");
        // The bar belongs to its row, so it must leave the screen when the row is scrolled away.
        game.Scroll($"List/{id}", 5).WaitForGone("100%");
    }

    [Fact]
    public void A_dragged_team_keeps_its_order_and_fights_in_it()
    {
        using var game = Open();
        var ids = game.TeamIds();
        // Dragging inserts and does not exchange: a, b, c, d becomes c, a, b, d.
        game.Drag("TreamIcon/3/UICharacterBaseSlot", "TreamIcon/1/UICharacterBaseSlot").Pass(1);
        Assert.Equal([ids[2], ids[0], ids[1], .. ids[3..]], game.Restart().TeamIds());
        game.FightWild(Sparring.Frondeer, 1);
        // The name is taken from the client's first team card, so the fight must show the creature
        // that was dragged to the front.
        Assert.Contains(game.VisibleTexts, text =>
            text.Contains(
                game.Read(() => JxCharacterDataMgr.GetNameByCard(JxTeamsData.SharedInstance.GetPveTeamCardList()[0]))
            )
        );
    }

    [Fact]
    public void A_creature_is_stored_and_another_fetched_and_a_refused_team_is_put_back()
    {
        using var game = Open().Click("Storage");
        var ids = game.TeamIds();
        // Two quick clicks with no member picked must end in a refusal, not in a seventh member or
        // a doubled request.
        game.Click("List/0").DoubleClick("Fetch").Pass(0.1f).WaitFor("Your team is full.");
        game.Click("TeamPanel/2/Sprite").Click("Store").Pass(1).Click("List/0");
        var lost = Shown(game);
        // The nest is set after the creature has been chosen and without a restart, so the
        // obstacle only comes to light when Fetch is pressed.
        game.Edit(player => player.Get<Roster>().Owned(lost).inHatch = true);
        game.Click("Fetch").WaitFor("is in a nest.");
        // The team must be as it was before the refused fetch: without the second member, who was
        // stored, and without the one in the nest.
        Assert.Equal([ids[0], .. ids[2..]], game.TeamIds());

        var fetched = Shown(game.Click("List/7"));
        game.Click("Fetch").Pass(1).Restart();
        // The others have closed up after the second member left, so the newcomer stands last: a,
        // c, d, e, f, x.
        Assert.Equal([ids[0], .. ids[2..], fetched], game.TeamIds());
    }

    [Fact]
    public void Two_are_released_but_not_a_locked_one()
    {
        using var game = Open().Click("Storage");
        var count = game.CreatureCount();
        var locked = Shown(game.Click("List/0"));
        // Waiting for "Unlock" makes sure that the lock has taken effect before the release is
        // tried.
        game.Click("LockBtn").WaitFor("Unlock").Click("Release").WaitFor("is locked.");
        game.Click("List/0")
            .Click("List/14")
            .Click("List/15")
            .Click("Release")
            .Click("Let them go")
            .Click("QueryWindow_UI_Root/Confirm")
            .WaitFor("They have gone back to the wild.");
        // Three rows were clicked but only two creatures may be gone, for the locked one must not
        // be among them.
        Assert.Equal(count - 2, game.CreatureCount());

        // Calling Release directly passes over the buttons and their check. The count after the
        // restart shows that the lock holds there too.
        game.Restart()
            .Run(() => DecompoundPetInfo.Release([JxCharacterDataMgr.SharedInstance.GetPbCard(locked)!]))
            .Pass(1)
            .Restart();
        Assert.Equal(count - 2, game.CreatureCount());
    }

    [Fact]
    public void A_thousand_stored_creatures_build_only_the_rows_in_view()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // The levels run from 1 to 5 and begin again: i = 4 gives 5, i = 5 gives 1.
            for (var i = 0; i < 1005; i++)
                player.Get<Roster>().Grant(Frondeer, 1 + i % 5, present: false);
        });
        game.Run(JxCharacterWindow.CreateForComputer).WaitFor("List/0").Scroll("List/5", -30).Pass(2);
        // A cell's object is named after its row number, which is how the rows can be told apart.
        // A cell with any other name would make the parsing throw.
        var cells = game.Read(() =>
            Scene.FindAll<JxUIChooseCardItem>().Select(cell => int.Parse(cell.Object.Name)).ToList()
        );
        Assert.InRange(cells.Count, 16, 20);
        // After the scroll the rows from the top must be gone, so cells are not merely added as
        // the list moves.
        Assert.True(cells.Min() > 16);
    }

    [Fact]
    public void A_comment_is_posted_and_takes_one_vote_from_a_player()
    {
        using var game = Open();
        // A comment needs an item as well as words, and the first attempt without one is turned
        // back while the panel stays open.
        game.Click("Comments").Click("Write").Click("Post").WaitFor("Recommend a held item too.");
        game.Fill("CommentPanel/Text", "Sturdy")
            .Click("ChooseItem")
            .Click("Give")
            .Click("Post")
            .WaitForGone("CommentPanel");
        // The second click must neither add a vote nor take the first one back, so the count is
        // still 1 after the restart.
        game.Click("Like").WaitFor("You voted this comment up.").Click("Like").WaitFor("You have already voted it up.");
        game.Restart().Run(() => JxCharacterWindow.Create()).Click("Comments").WaitFor("Sturdy");
        Assert.Equal("1", game.TextOf("Like/Count"));
    }

    [Fact]
    public void The_formation_window_hands_back_a_dispatch_team_and_a_member_can_leave_its_teams()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var ids = game.TeamIds();
        game.Run(() =>
        {
            var hub = JxUIDataMgr.Instance;
            // A team is written as six numbers parted by commas, with 0 for an empty place. This
            // one has a gap between its two members.
            hub.SetFormationSend($"{ids[0]},0,{ids[1]},0,0,0");
            // The window hands its result back by this message, so without the listener the hub
            // would keep the old text.
            Messenger.AddListener<string>(JxMacro.CAST_GOGAME_SEND_TASK, hub.SetFormationSend);
            hub.OpenGoGameUI(
                GoGameStyle.GOGAME_DEFEND,
                GoGameOpenStyle.GOGAMEOPEN_YES,
                Formationtype.FORMATION_SEND_TASK
            );
        });
        // The gap is closed on opening, so the two stand in Pos1 and Pos2. The first leaves, the
        // second may not because it is the last, and the newcomer fills the empty first place.
        // That gives the fourth member, then the second.
        game.Click("Pos1/Pet")
            .Click("Pos2/Pet")
            .WaitFor("A team needs at least one")
            .Click($"{ids[3]}/Pet")
            .Click("JxEnterGameUI/BackButton");
        Assert.Equal($"{ids[3]},{ids[1]},0,0,0,0", game.Read(() => JxUIDataMgr.Instance.m_Send_Task.m_FormationInfo));

        game.Run(() => JxDownFormationWindow.Create(JxTeamsData.SharedInstance.GetPveTeamCardList()[1]))
            .Click("Take it off")
            .WaitFor("It has left its teams.");
        Assert.Equal([ids[0], .. ids[2..]], game.TeamIds());
    }

    [Fact]
    public void A_stored_creature_is_trained_from_any_page_and_stays_in_storage()
    {
        using var game = Open().Click("Storage");
        var id = Shown(game.Click("List/7"));
        var level = Level();
        game.Click("Train")
            .Click("StarToggle")
            .Click("CharacterShowPanel/AddExp")
            .Click($"slot{Flask}")
            .Click("+1 level");
        // The window is closed only after the level has risen, and its button must then be gone
        // before the way back is clicked.
        game.WaitUntil(() => Level() > level, "a new level")
            .Pass(1)
            .Click("ExpWindow/CloseButton")
            .WaitForGone("+1 level");
        game.Click("CharacterWindow/BackButton").WaitFor("Fetch");
        // Going back must lead to the storage with the same creature still chosen, not to the
        // team's leader.
        Assert.Equal(id, Shown(game));
        Assert.DoesNotContain(id, game.Restart().TeamIds());

        // Reads the client's own card, so the wait ends only when the new level has reached the
        // client.
        int Level() => game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCard(id)!.level);
    }

    [Fact]
    public void A_stored_creature_that_can_evolve_keeps_its_dot_while_it_is_trained()
    {
        using var game = Open().Click("Storage");
        // The name is awaited first, so a save with another creature in this row fails here and
        // not at the dot.
        game.Click("List/8").WaitFor("Frondeer").Click("Train").WaitFor("UITeamPet_Train/Red");
    }

    [Fact]
    public void A_busy_creature_does_not_block_a_release_and_a_refusal_keeps_the_choice()
    {
        long paired = 0,
            lost = 0;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            (paired, lost) = (player.Get<Roster>().All[^1].id, player.Get<Roster>().All[^2].id);
            // The creature is lifted to the lowest level for contests before it joins the contest
            // team that makes it busy.
            player.Get<Roster>().Owned(paired).level = Formations.LowestContestLevel;
            player.Get<Formations>().Set(TeamType.E_TYPE_TEAM_PVP, [paired]);
        });
        game.Run(JxCharacterWindow.CreateForComputer).Click("List/0").Click("Release");
        game.Click("Tick by rarity").Click("All").Click("JxOneDecomposePet").Click("Rarity").Click("Rarity/List/All");
        // Set after the ticks were made, so the choice looks good to the client and the refusal
        // comes on confirming.
        game.Edit(player => player.Get<Roster>().Owned(lost).inHatch = true);
        game.Click("Let them go").Click("Confirm").WaitFor("is in a nest.");
        Assert.True(game.Read(() => Scene.FindAll<JxOneDecomposePet>().Exists(icon => icon.SelectMark.IsActive)));

        game.Edit(player => player.Get<Roster>().Owned(lost).inHatch = false);
        game.Click("Let them go").Click("Confirm").WaitFor("They have gone back to the wild.");
        // With the nest cleared, the kept choice goes through as it is. Of the creatures in
        // ordinary colour only the team and the paired one remain, in this order. Rare colours are
        // left out of the comparison.
        Assert.Equal(
            [.. game.TeamIds(), paired],
            game.Restart()
                .Read(() =>
                    JxCharacterDataMgr
                        .SharedInstance.GetPbCharacterList()
                        .Where(card => !JxCharacterDataMgr.IsRareColour(card))
                        .Select(card => card.id)
                        .ToArray()
                )
        );
    }

    [Fact]
    public void The_players_own_creature_names_its_own_keeper_after_a_look_at_anothers()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
        {
            // This is the name that a look at another player's creature leaves behind. It must not
            // show up on the player's own.
            JxUIDataMgr.Instance.m_ShowName = "Bramble";
            JxPetShow.Create(
                JxTeamsData.SharedInstance.GetPveTeamCardList()[0],
                PetPanelType.PetShowPanel,
                false,
                true
            );
        });
        game.WaitFor("Tamsin");
        Assert.DoesNotContain(game.VisibleTexts, text => text.Contains("Bramble"));
    }

    [Fact]
    public void The_follower_is_changed_and_a_refused_lock_is_undone()
    {
        using var game = Open();
        game.Click("TreamIcon/2/UICharacterBaseSlot").Click("Follow me").Pass(1);
        Assert.Equal([game.TeamIds()[1]], game.Team().Where(card => card.following).Select(card => card.id));
        // Arguments are evaluated from left to right, so the restart comes before both readings.
        // Comparing whole lists also shows that just one creature follows.
        Assert.Equal([game.Restart().TeamIds()[1]], game.Team().Where(card => card.following).Select(card => card.id));

        var lost = Shown(game.Run(JxCharacterWindow.CreateForComputer).Click("List/7"));
        // The creature is taken away without the client's knowledge. It can still be clicked
        // there, and the lock has to be undone on the client's own card.
        game.Edit(player => player.Get<Roster>().Remove(player.Get<Roster>().Owned(lost)));
        game.Click("LockBtn").WaitFor("no longer with you");
        Assert.False(game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCard(lost)!.locked));
    }

    [Fact]
    public void A_held_potion_slot_feeds_until_it_is_used_up()
    {
        using var game = Open();
        game.Run(() =>
        {
            // The slot stands alone with three potions and a callback that accepts each one, so
            // only its own count can stop the feeding.
            var slot = JxUIExpPotionSlot.CreateByInfo(new ItemMsg { itemId = Flask, itemCount = 3 });
            slot.m_eatingCallBack = _ => true;
            slot.Object.AttachTo(JxCharacterWindow.GetInstance()!.Object).Name = "Potions";
        });
        int Fed() => game.Read(() => Scene.FindAll<JxUIExpPotionSlot>().Single().m_eatingCount);

        game.Click("CharacterWindow/Potions").Pass(1);
        Assert.Equal(1, Fed());
        game.Hold("CharacterWindow/Potions", 2);
        // One came from the click, so the press may add only two, however long it lasts.
        Assert.Equal(3, Fed());
    }

    [Fact]
    public void A_locked_mega_form_cannot_follow_and_healing_from_afar_plays_over_the_team()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Roster>().All[0].hp = 1);
        game.Click("Creatures").Click("MegaFollow").WaitFor(game.Wording("MegaFollowTips"));
        // The effect must fill every place of the team, so the children of its node are counted
        // against the number of places.
        game.Click("TreamIcon/RecoverBtn")
            .Click("Confirm")
            .WaitFor(() =>
                JxCharacterWindow.GetInstance()!.m_recoverEffectNode.Object.Children.Count == FormationText.Places
            );
        Assert.True(game.Pass(2).Team()[0].hp > 1);
    }

    [Fact]
    public void Healing_without_a_card_leaves_the_window_for_the_nurse()
    {
        // One hit point leaves something to heal, as in the test above, but this save leads to the
        // offer to go to the centre instead.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Roster>().All[0].hp = 1);
        game.Click("Creatures").Click("TreamIcon/RecoverBtn").Click(game.Wording("GO_CHARACTER_CENTRE"));
        game.WaitForGone("CharacterWindow");
    }

    [Theory]
    [InlineData((int)Formationtype.FORMATION_PVP, 6)]
    [InlineData((int)Formationtype.FORMATION_PVP_FIRE, 6)]
    [InlineData((int)Formationtype.FORMATION_PVP_ROYAL_SD, 3)]
    [InlineData((int)Formationtype.FORMATION_PVP_TEAM_PVE, 4)]
    [InlineData((int)Formationtype.FORMATION_FAIR_PVP, 6)]
    public void A_mode_opens_its_number_of_places_and_takes_a_creature(int mode, int places)
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var leader = game.TeamIds()[0];
        game.Run(() =>
            JxUIDataMgr.Instance.OpenGoGameUI(
                GoGameStyle.GOGAME_DEFEND,
                GoGameOpenStyle.GOGAMEOPEN_NO,
                (Formationtype)mode
            )
        );
        game.Click($"{leader}/Pet");
        // The text has six entries in every mode, even where only three or four places are open,
        // and the empty ones are 0.
        Assert.Equal(
            (places, $"{leader},0,0,0,0,0"),
            game.Read(() =>
                Scene
                    .FindAll<FormationBoard>()
                    .Select(board => (board.m_places.Count(place => place.IsActive), board.Text))
                    .Single()
            )
        );
        game.Click("JxEnterGameUI/BackButton").WaitForGone("JxEnterGameUI").Pass(1);
    }

    /// <summary>
    /// The common start: the well-stocked save with the window already open.
    /// </summary>
    private static Game Open() => Game.Start(PreparedSave.WellStocked).Run(() => JxCharacterWindow.Create());

    /// <summary>
    /// The number of the creature on display, comparable with TeamIds. The window must be open and
    /// show a card, or the read fails.
    /// </summary>
    private static long Shown(Game game) => game.Read(() => JxCharacterWindow.GetInstance()!.GetShowCard()!.id);
}
