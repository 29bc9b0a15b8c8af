/*
 * Takes creatures through evolution, apex forms, quality, stars, awakening and improvement, and
 * checks costs, refusals and what is kept afterwards. A test usually opens a creature's window on
 * one tab through Open, works it by clicks, and reads the card back with Held. Game.Restart comes
 * before many of the final checks, so that they see what was stored and not what the window last
 * showed. Start and the setup lambdas put a creature at the stage a test needs instead of playing
 * up to it. A card's id stays the same when its species changes, which is why tests hold on to
 * ids.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Creatures.Growth;

public sealed class GrowthJourneys
{
    /// <summary>
    /// Kilnail, Furnasc and Calderax form one line. Gourdle reaches Gourdew by choosing a branch.
    /// </summary>
    private const int Kilnail = 170100004;
    private const int Furnasc = 170100005;
    private const int Calderax = 170100006;
    private const int Puddlit = 170100007;
    private const int Gourdle = 170100043;
    private const int Gourdew = 170100046;
    private const int Herbun = 170100302;
    private const int KilnailFragment = 102800004;
    private const int PolishingSand = 100500004;

    /// <summary>
    /// Looked up afresh at each use, so that no test holds an instance across a restart. It belongs
    /// to the running game and is therefore used inside game.Read or game.Run.
    /// </summary>
    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    [Fact]
    public void Creatures_evolve_in_a_line_and_along_a_chosen_branch()
    {
        using var game = Game.Start(PreparedSave.WellStocked);

        var starter = Open(game, Kilnail, "TransferToggle");
        game.Click("EvolutionShowItem/Moves", 1)
            .WaitFor("Cinder Flick")
            .Click("From slates")
            .WaitForGone("Cinder Flick");
        game.Press(Key.Escape).WaitForGone("SkillShowWindow");
        game.Click("Evolve now").WaitFor("Kilnail has grown into Furnasc!");
        // The button must stay away for a moment after the message, or the player could click past
        // the arrival of the new form.
        Assert.False(game.Pass(1).Sees("Continue"), "The new form has yet to land.");
        game.Click("Continue");
        game.WaitFor("Calderax keeps its Signature move, but only its apex form can use it.");
        game.Click("From level 34").WaitFor("Its level is too low.").Click("evolutionpupop/CloseButton");
        var gourd = Open(game, Gourdle, "TransferToggle");
        // The second selection button picks Gourdew, and the confirmation must name that same form
        // before anything is spent.
        game.Click("BranchBtn")
            .Click("SelectionBtn", 1)
            .Click("Evolve now")
            .WaitFor("Evolve into Gourdew?")
            .Click("Confirm");
        game.Click("Skip").WaitFor("final form");

        // Skipping the scene must leave the game clock at normal speed.
        Assert.Equal(1, game.Read(() => Clock.TimeScale));
        game.Restart();
        // The ids taken before evolving still find both cards, now with the species of their new
        // forms.
        Assert.Equal((Furnasc, Gourdew), (Held(game, starter).cardId, Held(game, gourd).cardId));
        const int FirstEvolutionFeat = 130300013;
        // Single throws unless the feat is listed exactly once, so a missing feat fails as surely
        // as one not reached.
        Assert.True(
            game.Read(() =>
                JxTaskController
                    .GetInstance()
                    .GetTaskDataByType(TaskKind.TASK_TYPE_ACH)
                    .Single(task => task.taskId == FirstEvolutionFeat)
                    .IsReached
            )
        );
    }

    [Fact]
    public void A_new_form_tells_of_a_move_of_its_own_for_which_it_has_no_place()
    {
        const int Tuftle = 170100010;
        long id = 0;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Four moves fill the creature's places, so the move that comes with the new form
            // cannot simply be learnt and has to be announced by the dot.
            var card = player.Recruit(Tuftle, 20, SkillId.Tackle, SkillId.Leer, SkillId.Rage, SkillId.Headbutt);
            player.Field(card);
            id = card.id;
        });
        game.Run(() => JxCharacterWindow.Create(enCharacterWindowsType.UpgradeStar, Store.GetPbCard(id)!));
        game.Click("TransferToggle");
        game.Click("Evolve now").WaitFor("has grown into Thatchog!").Click("Continue").Settle().Pass(1);
        Assert.True(game.Read(() => DotTable.IsLit(Dot.NewMove, Store.GetPbCard(id)!)));
    }

    [Fact]
    public void A_follower_keeps_its_apex_form_while_another_creature_evolves()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, Calderax, "MegaToggle");
        game.Click("Unlock").Settle().Click("MegaEvoPanel/CloseButton").Click("StarToggle").Click("As apex").Settle();
        int apex = Follower();
        // Shows that the apex form really is following. Without this, the comparison after Kilnail
        // evolves could hold for a follower that never changed.
        Assert.NotEqual(Calderax, apex);

        Open(game, Kilnail, "TransferToggle");
        game.Click("Evolve now").WaitFor("has grown into").Click("Continue").Settle();
        Assert.Equal(apex, Follower());

        // Reads the server's record, not the model on screen. The value leaves the edit through a
        // captured local.
        int Follower()
        {
            int species = 0;
            game.Edit(player => species = player.Get<Follower>().SpeciesId);
            return species;
        }
    }

    [Fact]
    public void A_mega_form_is_unlocked_and_fed()
    {
        using var game = Game.Start(PreparedSave.WellStocked);

        var id = Open(game, Calderax, "MegaToggle");
        // Confirming with nothing chosen must ask for an amount and must not feed. After that,
        // three single steps are chosen and confirmed.
        game.Click("Unlock").Click("Feed").Click("Feeding/Confirm").WaitFor("Choose how many");
        game.Click("Feeding/Add")
            .Click("Feeding/Add")
            .Click("Feeding/Add")
            .Click("Feeding/Confirm")
            .WaitFor("Next level: Base Focus");

        game.Restart();
        // Exactly one form may be recorded: the three portions leave it at level 1 with 20
        // experience.
        Assert.Equal([(1, 20)], Held(game, id).megaInfo.Select(form => (form.megaLevel, form.megaExp)));
    }

    [Fact]
    public void Holding_a_step_repeats_it_no_further_than_the_stock_or_the_last_level()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, Calderax, "MegaToggle");

        // Max sets the ceiling that holding AddMore must reach and not pass. It is read from the
        // screen because it depends on the stock and the levels left.
        var most = game.Click("Unlock").Click("Feed").Click("Max").TextOf("Feeding/Amount");
        game.Click("Feeding/SubMore").Click("Feeding/Least").Hold("Feeding/Add", 1);
        // A range, because how often a held button repeats within a second varies with frame
        // timing.
        Assert.InRange(int.Parse(game.TextOf("Feeding/Amount")), 6, 10);
        Assert.Equal(most, game.Hold("Feeding/AddMore", 2).TextOf("Feeding/Amount"));
        // Held well past the bottom, the amount must stop at 0 and not turn negative.
        Assert.Equal("0", game.Hold("Feeding/SubMore", 2).TextOf("Feeding/Amount"));
    }

    [Fact]
    public void Quality_stars_awakening_and_improvement_each_raise_power()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var id = Open(game, Kilnail, "QualityToggle");
        // Baselines for the whole test. The power is moved up by Rises after each step, while the
        // count stays as it was at the start.
        var (count, power) = (game.Read(() => Store.GetPbCharacterList().Count), Power());

        // What the window would promise for one more quality step, worked out before polishing and
        // compared with the real power after it.
        var promised = game.Read(() =>
            Store.GetPetPowerNum(GrowthViews.Preview(Store.GetPbCard(id)!, copy => copy.quality++))
        );
        Rises(() => game.Click("Polish").WaitFor("Fair +1").Click("CloseButton"));
        Assert.Equal(promised, power);
        var card = Held(game, id);
        var tables = game.Server.Dispatcher.Tables.Pets;
        var species = tables.m_characterList.Single(row => row.m_id == Kilnail);
        // The price of the next star is taken from the server's tables for the star the creature
        // has now, so it must be read before the step.
        var price = tables.StarStep(species, card.star)!.m_itemList;
        // Worked out at once by ConvertAll, while the stock is still untouched: what should remain
        // of each item once the price is paid.
        var left = price.ConvertAll(item => Stock(item.m_itemId) - item.m_amount);
        Rises(() => game.Click("StarToggle").Click("Add a star"));
        // With an empty price the comparison below would hold without anything being paid.
        Assert.NotEmpty(price);
        Assert.Equal(left, price.ConvertAll(item => Stock(item.m_itemId)));
        game.Click("AwakeToggle").Click("Awaken now").WaitFor("Fill the awakening bar first.");
        game.Click("Feed").Click("Select all").Click("Confirm");
        game.WaitFor("The bar is full until it awakens").WaitForGone("Select all");
        // Experience beyond what the first awakening needs. It must carry over, and the check
        // after the restart expects exactly this number.
        var surplus = Held(game.Pass(1), id).awakenExp - tables.AwakeningStep(species, 0)!.m_needExp;
        // Read from the window's own preview of the awakened creature, so that what the player is
        // shown is held against what comes about.
        promised = game.Read(() =>
            Store.GetPetPowerNum(Scene.Find<JxCharacterAwakePanel>()!.m_afterSlot.m_itemData!.m_pbCharacter)
        );
        Rises(() => game.Click("Awaken now").WaitFor("as awake as"));
        Assert.Equal(promised, power);
        Rises(() =>
            game.Click("ImproveToggle").Click("Tasty").Click("Improve now").Click("Confirm").WaitFor("ImproveSuccPanel")
        );
        game.WaitFor("(+").Press(Key.Escape).WaitForGone("ImproveSuccPanel");
        // Feeding and improving together eat six creatures, and no other step here may change the
        // number.
        Assert.Equal(count - 6, game.Read(() => Store.GetPbCharacterList().Count));

        game.Restart();
        card = Held(game, id);
        // Quality, star and improvement each stand at 2 and awakening at 1, with the surplus kept
        // and 300 improvement experience, all read after the restart.
        Assert.Equal(
            (2, 2, 1, surplus, 2, 300),
            (card.quality, card.star, card.awakenLevel, card.awakenExp, card.strengthenLevel, card.strengthenExp)
        );
        Assert.Equal((power, count - 6), (Power(), game.Read(() => Store.GetPbCharacterList().Count)));
        Assert.Equal(0, game.Read(() => Store.GetPbCharacterAmount(Herbun)));

        int Power() => game.Read(() => JxCharacterDataMgr.GetCombatPowerValue(id));

        int Stock(int itemId) => game.Server.Edit(game.PlayerId, player => player.Get<Inventory>().Count(itemId));

        // Runs a step, waits until the power passes the last known value, then makes the new power
        // the baseline. Comparisons with a promised value must therefore come after it, when power
        // already holds the result.
        void Rises(Action step)
        {
            step();
            game.WaitUntil(() => Power() > power, "more power");
            power = Power();
        }
    }

    [Theory]
    [InlineData((int)ItemId.E_GOLD, "Gold")]
    [InlineData(PolishingSand, "Polishing Sand")]
    public void A_step_that_cannot_be_paid_says_why_and_changes_nothing(int lacking, string name)
    {
        // Charges the whole amount held, leaving none of the one material while the other is still
        // in stock.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Inventory>().Charge(lacking, player.Get<Inventory>().Count(lacking))
        );
        var before = Stock();

        var id = Open(game, Puddlit, "QualityToggle");
        game.Click("Polish").WaitFor(name);

        game.Restart();
        // Both gold and sand are compared, so a refused step may not take the one that was there
        // either.
        Assert.Equal((1, before), (Held(game, id).quality, Stock()));

        (int, int) Stock() =>
            game.Read(() =>
                (
                    (int)JxPlayer.sharedInstance.GetGold(),
                    JxItemDataMgr.SharedInstance.GetBackpackItemAmount(PolishingSand)
                )
            );
    }

    [Fact]
    public void A_material_says_where_it_is_found_and_leads_there()
    {
        using var game = Game.Start(PreparedSave.WellStocked);

        Open(game, Puddlit, "QualityToggle");
        game.Click("UpgradePupop/slot1").WaitFor("Raises a creature's quality.").Click("Shop");

        // Being able to click the item by name shows that the link led to a shop that sells it.
        game.WaitForGone("Where to find").Click("Polishing Sand");
    }

    [Theory]
    [InlineData("Keep it", false)]
    [InlineData("Change back", true)]
    public void A_later_awakening_brings_a_new_nature_that_can_be_refused(string answer, bool keepsOld)
    {
        const int Unsuited = 1;
        // One awakening is already done and the bar is filled with 400 for the second, the one
        // that brings a new nature.
        using var game = Start(Calderax, card =>
            (card.awakenLevel, card.awakenExp, card.star, card.personalityId) = (1, 400, 2, Unsuited)
        );
        var id = Open(game, Calderax, "AwakeToggle");
        game.Click("Awaken now").WaitFor("A new nature for Calderax").Click(answer).Pass(1);
        Assert.False(game.Sees(answer));
        var card = Held(game.Restart(), id);
        // Awakening reaches level 2 whichever answer is given. Keeping the new nature must leave
        // an id other than 1, and changing back must restore 1.
        Assert.Equal((2, keepsOld), (card.awakenLevel, card.personalityId == Unsuited));
    }

    [Fact]
    public void Bought_fragments_make_a_spare_of_the_first_form()
    {
        // Starting from no fragments makes the later count depend on the purchase alone.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<Inventory>().Charge(KilnailFragment, player.Get<Inventory>().Count(KilnailFragment));
        });
        var before = game.Read(() => Store.GetPbCardList(Kilnail).Count);
        game.Run(JxRiskerShopWindow.SetCreate).WaitFor("Reed Orb");
        // Sends the purchase itself, looking up the shop entry by its item. Of the seven fragments
        // bought, one creature takes five, which leaves the 2/5 shown and too few for a second.
        game.Run(() =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
                    new BuyItemCS { id = JxRiskerShopDataMgr.SharedInstance.GetShopItem(KilnailFragment)!.id, num = 7 }
                )
            )
            .Pass(1)
            .Restart();
        Open(game, Calderax, "AwakeToggle");
        game.Click("Make kin")
            .Click("ConfirmBtn")
            .WaitFor("Kilnail Fragment: 2/5")
            .Click("Make kin")
            .WaitFor("enough fragments");
        Assert.Equal(before + 1, game.Restart().Read(() => Store.GetPbCardList(Kilnail).Count));
    }

    /// <summary>What is eaten beyond the bar counts for the next awakening, if there is one.</summary>
    [Theory]
    [InlineData(3, 800)]
    [InlineData(1, 400 + 600 + 800)]
    public void Select_all_takes_no_more_kin_than_the_awakenings_to_come_can_use(int awakening, int needed)
    {
        // With three awakenings done, 800 is still usable; with one done, 400 + 600 + 800 = 1800.
        // Twenty spares are granted so that the choice is limited by need and not by supply.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<Roster>().All.First(card => card.cardId == Calderax).awakenLevel = awakening;
            for (int spare = 0; spare < 20; spare++)
                player.Get<Roster>().Grant(Kilnail, 1, present: false);
        });
        Open(game, Calderax, "AwakeToggle");
        // The progress reads as eaten/needed with commas for thousands, so the part before the
        // slash is taken and stripped before parsing.
        int eaten = int.Parse(
            game.Click("Feed").Click("Select all").TextOf("AwakeMaterialPanel/Progress").Split('/')[0].Replace(",", "")
        );
        // Less than 100 over the need is allowed, since creatures are eaten whole.
        Assert.InRange(eaten, needed, needed + 99);
        // Adds one more creature by hand, outside the team and not yet chosen, to bring about the
        // warning that Select all avoids.
        game.Run(() =>
            Scene
                .FindAll<JxChooseSlot>()
                .First(slot => !slot.isOnFormat && !slot.m_SelectedObj.IsActive)
                .Object.SendClick()
        );
        game.Click("Confirm").WaitFor("Fewer of them would do").Click("Cancel");
    }

    [Fact]
    public void Whoever_chooses_more_morsels_than_the_last_level_takes_reads_so_before_they_are_eaten()
    {
        const int Dumplet = 170100301;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Level 4 with 1400 experience is so near the last level that two morsels together are
            // more than it takes.
            var eater = player.Get<Roster>().All.First(card => card.cardId == Calderax);
            (eater.strengthenLevel, eater.strengthenExp) = (4, 1400);
        });
        Open(game, Calderax, "ImproveToggle");
        Choose(Dumplet);
        Choose(Herbun);
        game.Click("Improve now").WaitFor("These will be eaten, though fewer would do").Click("Cancel");
        // A second click takes Dumplet off again, leaving Herbun alone to be eaten.
        Choose(Dumplet);
        game.Click("Improve now").WaitFor("These will be eaten").Click("Confirm").WaitFor("ImproveSuccPanel");

        void Choose(int species) =>
            game.Run(() =>
                    Scene
                        .FindAll<JxUICharacterEatingSlot>()
                        .First(slot => slot.GetCardInfo()!.cardId == species)
                        .Object.SendClick()
                )
                .Pass(0.5f);
    }

    [Fact]
    public void A_team_member_leaves_its_team_before_it_is_eaten()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Its id is noted beforehand, because the card can no longer be looked up through the team
        // once it has left.
        var leader = game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].id);
        Open(game, Calderax, "AwakeToggle");
        game.Click("Feed")
            .Click("AwakeMaterialPanel/slot0")
            .Click("Take it off")
            .WaitFor("100/200")
            .Click("Confirm")
            .Pass(2);
        Assert.True(game.Read(() => Store.GetPbCard(leader) == null));
        Assert.True(game.Restart().Read(() => Store.GetPbCard(leader) == null));
    }

    [Fact]
    public void A_creature_at_the_top_of_every_ladder_is_offered_no_further_step()
    {
        // The highest step of all four ladders, set directly.
        using var game = Start(Calderax, card =>
            (card.awakenLevel, card.star, card.quality, card.strengthenLevel) = (4, 8, 15, 5)
        );
        Open(game, Calderax, "StarToggle");
        game.WaitFor("It has all of its stars.");
        game.Click("AwakeToggle")
            .WaitFor("as awake as")
            .Click("ImproveToggle")
            .Click("Tasty")
            .Click("Improve now")
            .Pass(1);
        // The pause before this check gives a wrongly offered dialogue time to appear; its absence
        // straight after the click would prove little.
        Assert.False(game.Sees("These will be eaten"));
        Assert.False(game.Click("QualityToggle").Pass(1).Sees("Polish"));
    }

    /// <summary>
    /// Changes the first card of the species in the save before play begins. First throws if the
    /// save has none.
    /// </summary>
    private static Game Start(int species, Action<Card> change) =>
        Game.Start(PreparedSave.WellStocked, player =>
            change(player.Get<Roster>().All.First(card => card.cardId == species))
        );

    /// <summary>
    /// The client's view of the card. The id must still be owned, since a card that has been eaten
    /// comes back as null.
    /// </summary>
    private static Card Held(Game game, long id) => game.Read(() => Store.GetPbCard(id)!);

    /// <summary>
    /// Finds one card of the species and returns its id, which goes on naming the same creature
    /// after it evolves. The window is created directly, and the tab is then reached by a click.
    /// </summary>
    private static long Open(Game game, int species, string tab)
    {
        var id = game.Read(() => Store.GetPbCardByPetId(species)!.id);
        game.Run(() => JxCharacterWindow.Create(enCharacterWindowsType.UpgradeStar, Store.GetPbCard(id)!)).Click(tab);
        return id;
    }
}
