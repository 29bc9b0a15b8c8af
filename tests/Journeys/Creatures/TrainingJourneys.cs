/*
 * Covers what a player does to strengthen creatures: teaching and ordering moves, rerolling
 * individual values, spending effort, and raising talents and special moves. Saves are prepared on
 * the server's first roster entry, which the journeys expect to meet again in the client as
 * Leader. OpenCreatures brings up the window, and Moves, Values and Power read the client's state
 * before and after. Where an outcome has to last, it is read once more after a restart.
 */
namespace Fernreach.Journeys.Creatures;

public sealed class TrainingJourneys
{
    private const int Book = 100500013,
        SpringWater = 100500009;

    /// <summary>
    /// Looked up anew at each use, so it follows the card that a restart loads. It reads client
    /// data, which is why its uses stand inside Read, Run or WaitFor.
    /// </summary>
    private static Card Leader => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Fact]
    public void A_fifth_move_takes_the_place_of_another_and_moves_change_places()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var before = Moves(game);
        OpenCreatures(game)
            .Click("Use a slate")
            .Click("Learn")
            .Click("SelfSkill/Sprite", 1)
            .Click("Replace")
            .WaitFor("Move learned!")
            .Pass(1);
        var taught = Moves(game);
        Assert.DoesNotContain(taught[1], before);
        // The click on the second move marks it as the one to go. The new move takes exactly that
        // place, and the other three stay where they were.
        Assert.Equal([before[0], taught[1], before[2], before[3]], taught);

        // Two clicks swap the first and third moves, and the drag swaps the second and fourth.
        // From [a, b, c, d] this gives [c, b, a, d] and then [c, d, a, b].
        game.Click("SkillInfo/Grid/0/Sprite").Click("SkillInfo/Grid/2/Sprite");
        game.Drag("SkillInfo/Grid/1/Sprite", "SkillInfo/Grid/3/Sprite").Pass(1);
        Assert.Equal([taught[2], taught[3], taught[0], taught[1]], Moves(game.Restart()));
    }

    [Fact]
    public void Moves_go_back_to_their_places_if_the_server_refuses_the_new_order()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        string first = OpenCreatures(game).TextOf("SkillInfo/Grid/0/Label_Skill");
        // Refuses just the request that stores the order, so opening the window and the rest go on
        // as usual.
        game.Server.Options.Refuses = id => id == ProtocolId.E_SORT_SKILL_1425;

        // The client may show the swap before the answer comes, so the label is read after the
        // refusal and a moment's pause.
        game.Click("SkillInfo/Grid/0/Sprite").Click("SkillInfo/Grid/2/Sprite").WaitFor("Not now.").Pass(1);
        Assert.Equal(first, game.TextOf("SkillInfo/Grid/0/Label_Skill"));
    }

    [Fact]
    public void New_moves_open_with_the_one_that_has_just_come()
    {
        const int Kilnail = 170100004;
        // A creature of level 20 with a single move has several places free and moves to catch up
        // on. The one offered first goes to the second place without replacing anything.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 20, SkillId.Ember))
        );
        OpenCreatures(game).Click("New moves").Click("Learn").WaitFor("Move learned!").Pass(1);
        Assert.Equal([(int)SkillId.Ember, (int)SkillId.Yawn], Moves(game));
    }

    [Fact]
    public void A_move_that_the_level_has_brought_needs_no_slate()
    {
        const int Kilnail = 170100004;
        // No slate is granted here: at level 30 the move is open by level alone, although it is
        // reached through the slate list.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Kilnail, 30, SkillId.Ember))
        );
        OpenCreatures(game).Click("Use a slate").Click("Singe").Click("Learn").WaitFor("Move learned!").Pass(1);
        Assert.Equal([(int)SkillId.Ember, (int)SkillId.WillOWisp], Moves(game));
    }

    [Fact]
    public void Values_are_rerolled_around_a_lock_and_restored()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => SetValues(player, 11));
        OpenCreatures(game)
            .Click("Reroll")
            .Click("Save or restore")
            .Click("Save copy")
            .Click("Confirm")
            .WaitFor("Saved copy");
        // The click on Speed sets the lock and must come before the reroll, or Speed would be
        // drawn as well.
        game.Click("CopyMode/CloseBtn").Click("AblityMode/Speed").Click("Reroll").Pass(1);
        var drawn = Values(game);
        // Speed is the first of the values and was locked, so it keeps its 11. The others are
        // drawn anew between 10 and 17, and at least one has to differ.
        Assert.Equal(11, drawn[0]);
        Assert.Contains(drawn, value => value != 11);
        Assert.All(drawn, value => Assert.InRange(value, 10, 17));

        // The restart comes before the restoring, so the copy has to be one that the server has
        // kept.
        OpenCreatures(game.Restart())
            .Click("Reroll")
            .Click("Save or restore")
            .Click("Restore")
            .Click("Confirm")
            .Pass(1);
        Assert.All(Values(game.Restart()), value => Assert.Equal(11, value));
    }

    /// <summary>
    /// Neither case has any Spring Water. At 31 the answer is nonetheless that the values are
    /// perfect, so that reason goes before the missing water; at 11 the water is what stops it.
    /// </summary>
    [Theory]
    [InlineData(31, "already perfect")]
    [InlineData(11, "Not enough Spring Water")]
    public void A_refused_reroll_changes_nothing(int value, string reason)
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            SetValues(player, value);
            // Charges exactly the amount held, which leaves none whatever the save contains.
            player.Get<Inventory>().Charge(SpringWater, player.Get<Inventory>().Count(SpringWater));
        });
        OpenCreatures(game).Click("Reroll").Click("Reroll").WaitFor(reason);
        Assert.All(Values(game), held => Assert.Equal(value, held));
    }

    [Fact]
    public void A_value_above_the_range_takes_no_lock_that_would_cost_something()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            SetValues(player, 11);
            // With the others at 11 the reroll reaches up to 17, so 31 lies above it and a lock
            // would be paid for nothing.
            player
                .Get<Roster>()
                .All[0]
                .individualAbility.Find(entry => entry.type == (int)PBCardAblityType.E_SPEED)!
                .value = 31;
        });
        OpenCreatures(game).Click("Reroll").Click("AblityMode/Speed").WaitFor("safe without a lock");
    }

    [Fact]
    public void A_lock_opens_once_a_restored_copy_leaves_its_value_above_the_range()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            SetValues(player, 11);
            var leader = player.Get<Roster>().All[0];
            leader.individualAbility.Find(entry => entry.type == (int)PBCardAblityType.E_SPEED)!.value = 20;
            // The copy gets new Ability objects. Sharing the entries of the leader would let the
            // SetValues below change the copy too.
            Abilities copy = new();
            copy.ability.AddRange(
                leader.individualAbility.Select(entry => new Ability { type = entry.type, value = entry.value })
            );
            leader.individualAbilitiesHistory.Add(copy);
            // Now each value is 20, while the copy holds 20 for Speed and 11 for the rest. Speed
            // can be locked in the first state, but after restoring it stands out above the range
            // of the others.
            SetValues(player, 20);
        });
        OpenCreatures(game).Click("Reroll").Click("AblityMode/Speed").WaitFor(() => SpeedLock() == "locked");
        // Nobody clicks the lock again: restoring the copy has to open it.
        game.Click("Save or restore").Click("Restore").Click("Confirm").WaitFor(() => SpeedLock() == "unlock");

        // Reads the lock from its picture, whose name is "locked" when closed and "unlock" when
        // open.
        static string SpeedLock() =>
            JxUICharacterResetPanel
                .GetResetWindow()!
                .m_captions[PBCardAblityType.E_SPEED]
                .Child<Sprite>("LockSprite")
                .SpriteName;
    }

    [Fact]
    public void A_value_at_the_top_of_its_range_is_asked_about_unless_it_is_locked()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            SetValues(player, 11);
            // 17 is the highest that a reroll gives with the others at 11, so Speed could only
            // stay or get worse.
            player
                .Get<Roster>()
                .All[0]
                .individualAbility.Find(entry => entry.type == (int)PBCardAblityType.E_SPEED)!
                .value = 17;
        });
        // The first click opens the page and the second asks for the reroll. Cancelling the
        // question must leave the count of rerolls at 0.
        OpenCreatures(game).Click("Reroll").Click("Reroll").Click("Cancel").Pass(1);
        Assert.Equal(0, game.Read(() => Leader.individualAbilityResetTimes));

        // With Speed locked there is nothing to lose, so the same button rerolls without asking.
        game.Click("AblityMode/Speed").Click("Reroll").WaitFor(() => Leader.individualAbilityResetTimes == 1);
        Assert.Equal(17, Values(game)[0]);
    }

    [Fact]
    public void A_held_button_stops_at_the_total_of_effort()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // 255 and 250 make 505 of the 510 allowed. The held button therefore gets 5 points in,
            // far below the 255 that a single stat may take.
            var efforts = player.Get<Roster>().All[0].hardAbility;
            (efforts[0].value, efforts[2].value) = (255, 250);
        });
        OpenCreatures(game).Click("Effort").Hold("Effort2/Add", 2).WaitFor("Effort 510 / 510");
        Assert.Equal(5, game.Restart().Read(() => Leader.hardAbility[1].value));
    }

    [Fact]
    public void A_slate_studied_while_the_list_is_open_is_marked_there()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Sorts by power so that the strongest moves, among which the slate studied below is
        // picked, come first.
        OpenCreatures(game).Click("Use a slate").Click("Usual order").Click("Order/List/POWER_CHARA").Pass(1);
        Assert.False(game.Sees("Studied"));

        game.Run(() =>
        {
            // Picks the slate to study: of the moves open to the species, those the leader lacks
            // and whose slate is in the bag, the strongest. MaxBy gives null if none is left, and
            // the request would then fail.
            var top = JxCharacterDataMgr
                .SharedInstance.GetStudySkillList(JxCharacterDataMgr.SpeciesOf(Leader)!.m_studySkillReference)
                .Select(row => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(row.m_skillId)!)
                .Where(move => !Leader.skills.Exists(known => known.skillId == move.m_id))
                .Where(move => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(move.m_studyMachine) > 0)
                .MaxBy(move => move.m_power)!;
            // Sent past the windows, so the open list has to learn of the study from the answer
            // and not from a click of its own.
            HttpMgr.HttpCmdRequest(
                ProtocolId.E_MACHINESTUDY_USE_ITEM_1435,
                new TechnicalMachineUseItemCS { itemId = top.m_studyMachine }
            );
        });
        game.WaitFor("HasResearch");
    }

    [Fact]
    public void Each_page_of_talents_promotes_its_own_selection()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Potency").Click("Mastery").Click("GodPanel/2/Icon").Pass(1);
        // Remembers which talent is selected on this page, to see whether an upgrade on the other
        // page moves the selection.
        var bond = game.TextOf("Description/Name");
        game.Click("Elements").Click("Upgrade").WaitFor("Lv.1 ");
        Assert.Equal(bond, game.Click("Mastery").Pass(1).TextOf("Description/Name"));

        // The name carries the level, so the same talent must now read Lv.1 in place of Lv.0.
        // Together with the one from the other page that makes two talents.
        game.Click("Upgrade").WaitFor(bond.Replace("Lv.0", "Lv.1"));
        Assert.Equal(2, game.Read(() => JxPetPotencyPropertyMgr.GetInstance().GetSelfTalentList().Count));

        // The first talent of the elements' page is that of Plain moves, and the battle finds it after a restart.
        var powers = game.Restart()
            .Pass(1)
            .Read(() =>
            {
                // Asks the battle's own formula for a move of power 100, once for each of two
                // elements. The talent at level 1 adds 1% to its own element, hence 101, and
                // leaves the other at 100; rounding removes float noise.
                var talents = JxPetPotencyPropertyMgr.GetInstance();
                return new[] { 0, 1 }
                    .Select(element =>
                        talents.GetAddPotencySkillPower(
                            new JxAttackCntx
                            {
                                m_attackerEntity = null!,
                                m_targetEntity = null!,
                                m_skillPower = 100,
                                m_attackSkillInfo = new() { m_elementType = element },
                            },
                            talents.GetSelfTalentList()
                        )
                    )
                    .Select(power => MathF.Round(power))
                    .ToList();
            });
        Assert.Equal([101f, 100f], powers);
    }

    [Fact]
    public void A_stack_of_training_is_taken_one_by_one_until_its_slot_is_gone()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        OpenCreatures(game)
            .Run(() =>
            {
                // Builds a slot with seven books directly on the open window. One click leaves 6,
                // and holding uses these up until the slot removes itself.
                JxUIEffortValueSlot.CreateByInfo(
                    new() { itemId = Book, itemCount = 7 },
                    0,
                    JxCharacterWindow.GetInstance()!.Object,
                    null
                );
            });
        Assert.Equal("6", game.Click("UIEffortValueSlot").TextOf("UIEffortValueSlot/AmountLabel"));
        game.Hold("UIEffortValueSlot", 2).WaitForGone("UIEffortValueSlot");
    }

    [Fact]
    public void Effort_is_spent_by_clicking_and_holding_and_can_be_reset()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var power = Power(game);
        // One click gives the first point, and holding goes on until the stock is empty. The 50
        // shown after the restart is the click and the hold together.
        OpenCreatures(game).Click("Effort").Click("Effort2/Add").WaitFor("1 / 255").Hold("Effort2/Add", 5).Pass(1);
        Assert.Equal("0", game.TextOf("Stock2/Count"));
        game.Click("Effort2/Add").WaitFor("Not enough");
        // Measured after the restart, so the gain in power comes from effort that was stored.
        Assert.True(Power(game.Restart()) > power);

        OpenCreatures(game)
            .Click("Effort")
            .WaitFor("Effort 50 / 510")
            .Click("Reset")
            .Click("Confirm")
            .WaitFor("Effort 0 / 510")
            .Pass(1)
            .Click("Reset")
            .WaitFor("It has no effort to reset.");
        // With the effort back at 0, the power must be just what it was before the first click.
        Assert.Equal(power, Power(game));
    }

    [Fact]
    public void A_won_battle_earns_training()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.FightWild(Sparring.Frondeer).FightItOut();
        // The restart lets the stock come from the server, so a gain shown merely after the battle
        // would not count.
        OpenCreatures(game.Restart()).Click("Effort").Pass(1);
        Assert.Equal("201", game.TextOf("Stock1/Count"));
    }

    [Fact]
    public void A_spare_creature_pays_for_a_talent_that_strengthens_the_team()
    {
        // Takes away the books, whatever their number, so the first upgrade fails and the later
        // one has to be paid with what the spare creature brings.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Inventory>().Charge(Book, player.Get<Inventory>().Count(Book))
        );
        game.Click("Potency").Click("Upgrade").WaitFor("Not enough Book of Potential");
        game.Click("Exchange")
            .Click("Spare0")
            .Click("Hand in")
            .Pass(1)
            .Click("Stats")
            .Click("Upgrade")
            .WaitFor("Lv.1 Heartiness");
        // Heartiness stands at level 1 here, so the talent that needs it at level 3 is still
        // refused.
        game.Click("Tree/1002").WaitFor("Upgrade Heartiness to level 3 first.");

        game.Restart().Run(JxPetPotencyWindow.Create).WaitFor("Lv.1 Heartiness");
        // The talent works as a factor on the health of the team's members, and 1 would mean no
        // gain.
        Assert.True(game.Read(() => Leader.hpMaxAdd) > 1);
    }

    [Fact]
    public void A_special_move_gains_grades_and_changes_its_perk()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Run(() => ZSkillWin.CreatWindow(Leader));
        for (var grade = 1; grade <= 3; grade++)
            game.Click("Upgrade").Pass(1);
        var first = game.Read(() => Leader.zSkillBuffIds.Single());
        // The first exchange is tried with the perk the move already has and is refused. The perk
        // at index 2 is then chosen, and as the ids run on from the first one, first + 2 is
        // expected.
        game.Click("Grade3")
            .Click("Exchange")
            .WaitFor("It already has that perk.")
            .Click("Perks/Perk", 2)
            .Click("Exchange")
            .Pass(1)
            .Restart();
        Assert.Equal((3, first + 2), game.Read(() => (Leader.zSkillGrade, Leader.zSkillBuffIds.Single())));
    }

    /// <summary>
    /// Opens the window directly, so it works right after a start or a restart without going
    /// through the menu.
    /// </summary>
    private static Game OpenCreatures(Game game) =>
        game.Run(() =>
        {
            JxCharacterWindow.Create();
        });

    /// <summary>
    /// Puts the moves in the order in which they are shown, so that the positions in the lists
    /// match the places on the page.
    /// </summary>
    private static List<int> Moves(Game game) =>
        game.Read(() => JxCharacterDataMgr.SortSkill(Leader.skills).ConvertAll(move => move.skillId));

    /// <summary>
    /// Speed comes first in this list, which the journeys with a lock rely on when they look at
    /// index 0.
    /// </summary>
    private static List<int> Values(Game game) => game.Read(() => JxLocalCharacterResetInfo.ValuesOf(Leader));

    private static int Power(Game game) => game.Read(() => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(Leader));

    /// <summary>
    /// Works on the server's player and sets each individual value of the first creature. A journey
    /// that wants Speed to differ has to change it after this call.
    /// </summary>
    private static void SetValues(Player player, int value) =>
        player.Get<Roster>().All[0].individualAbility.ForEach(entry => entry.value = value);
}
