/*
 * Makes, strengthens, swaps and breaks down the items that creatures hold. OwnOfHeldItems first
 * clears the bag of all such items, so that the workshop lists only those a test names. The tests
 * then work in the workshop window, while Choose opens the character window at a held item's
 * place. Counts are read from the bag and the worn item from the team, since an item given to a
 * creature is no longer in the bag.
 */
namespace Fernreach.Journeys.Items.Equipment;

public sealed class WorkshopJourneys
{
    private const int IronBracer = 100600001;
    private const int MasterworkBracer = 100630001;
    private const int HornFragment = 100600741;
    private const int KeepsakeDust = 100500748;

    [Fact]
    public void A_held_item_is_made_worn_strengthened_to_the_top_taken_off_and_broken_down()
    {
        // Called without stacks, this leaves no held item at all, which the workshop's message
        // below depends on.
        using var game = Game.Start(PreparedSave.WellStocked, player => OwnOfHeldItems(player));

        game.OpenWorkshop()
            .WaitFor("There is no held item in your bag.")
            .Click("CompoundBtn")
            .Click("CompoundPanel/Confirm");
        game.WaitUntil(() => game.Held(IronBracer) == 1, "the bracer").Restart();
        Choose(game).Click("Gear").Click($"slot{IronBracer}").Click("Give").WaitForGone("Gear").Click("BackButton");

        game.OpenWorkshop().Click("IntensifyBtn");
        // Each press starts from the grade before it, so the names must come in this order.
        foreach (var grade in (string[])["Honed", "Tempered", "Masterwork"])
            game.Click("Next/Confirm").WaitFor($"{grade} Iron Bracer");
        game.WaitFor("This item is as strong as it can be.")
            .WaitFor("Raises the holder's Attack by 24% in battle.")
            .Restart();
        Assert.Equal((MasterworkBracer, 1), (game.Team()[0].equipments[0].itemId, game.Team()[0].equipments[0].pos));

        game.Run(() => JxCharacterWindow.Create())
            .Click("+3")
            .Click("Take back")
            .WaitUntil(() => game.Held(MasterworkBracer) == 1, "the bracer")
            .Restart();
        var dust = game.Held(KeepsakeDust);
        game.OpenWorkshop().Click("ResolvePanel/Confirm").WaitFor("There is no held item in your bag.").Restart();
        // The dust is compared with the amount before breaking down, as the save may already hold
        // some.
        Assert.Equal((0, dust + 16), (game.Held(MasterworkBracer), game.Held(KeepsakeDust)));
    }

    [Fact]
    public void Whoever_swaps_a_strengthened_item_for_a_plain_one_sees_first_what_it_could_become()
    {
        const int ClearPrism = 100600003;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            OwnOfHeldItems(player, (IronBracer, 1), (ClearPrism, 1));
            // The strengthened bracer is worn and not in the bag, so giving the plain prism means
            // a swap.
            player.HoldItem(MasterworkBracer);
        });
        Choose(game)
            .Click("Gear")
            .Click($"slot{ClearPrism}")
            .Click("Give")
            .WaitFor("Once strengthened like the one held now");
        // Cancelling must leave the prism in the bag. Only the confirmed swap moves it and brings
        // the bracer back.
        game.Click("JxReplaceView/Cancel").WaitForGone("JxReplaceView");
        Assert.Equal(1, game.Held(ClearPrism));

        game.Click("Give").Click("JxReplaceView/Confirm").WaitForGone("Gear");
        Assert.Equal((0, 1), (game.Held(ClearPrism), game.Held(MasterworkBracer)));
    }

    [Fact]
    public void Selecting_a_fragment_leaves_nothing_to_break_down()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            OwnOfHeldItems(player, (IronBracer, 5), (HornFragment, 1))
        );

        // One press of Plus makes the count 2, so 5 - 2 = 3 bracers stay and the counter starts
        // over at "1/3".
        game.OpenWorkshop()
            .Click($"slot{IronBracer}")
            .Click("Counter/Plus")
            .Click("ResolvePanel/Confirm")
            .WaitFor("1/3");
        game.Click($"slot{HornFragment}").WaitFor("Choose a whole held item");

        // A fragment is no whole item, so the button must not act on the bracer chosen before.
        Assert.False(game.CanClick("ResolvePanel/Confirm"));
    }

    [Fact]
    public void What_is_chosen_in_the_workshop_stays_so_while_another_window_covers_it()
    {
        const int ClearPrism = 100600003;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            OwnOfHeldItems(player, (IronBracer, 5), (ClearPrism, 5))
        );
        game.OpenWorkshop().Click($"slot{ClearPrism}").Click("Counter/Plus").WaitFor("2/5");
        // Opening the crystal shop hides the workshop; both the chosen prism and the count of 2
        // must return with it.
        game.Click("CurrencyBar/Crystal/AddBtn").WaitForGone("Counter/Plus").Press(Key.Escape).WaitFor("Counter/Plus");
        Assert.Equal((true, "Min 2/5 Max"), (game.Pass(0.5f).Sees("Clear Prism"), game.TextOf("Counter")));
    }

    [Fact]
    public void A_held_item_that_comes_to_an_empty_workshop_is_chosen()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => OwnOfHeldItems(player, (IronBracer, 1)));
        game.OpenWorkshop().Click("ResolvePanel/Confirm").WaitFor("There is no held item in your bag.");
        // The bracer is granted on the server while another tab is open, and reaches the client
        // only through the fetched pushes.
        game.Click("Slates").Edit(player => player.Get<Inventory>().Grant(IronBracer, 1));
        game.FetchPushes().Click("Workshop").WaitFor("ResolvePanel/Confirm");
        Assert.False(game.Sees("There is no held item in your bag."));
    }

    /// <summary>
    /// Opens the character window and lets it stand for half a second, because the panel has to
    /// exist before it can be found and told which place to choose.
    /// </summary>
    private static Game Choose(Game game) =>
        game.Run(() => JxCharacterWindow.Create())
            .Pass(0.5f)
            .Run(() => Scene.Find<JxCharacterShowPanel>()!.ChooseHeldItem(1));

    /// <summary>
    /// Sets every held item the player has to 0 and then the given stacks to their counts. The
    /// zeros come first, so an id found in both lists ends with the count that was asked for.
    /// </summary>
    private static void OwnOfHeldItems(Player player, params (int, int)[] stacks)
    {
        var inventory = player.Get<Inventory>();
        player.Own([
            .. inventory
                .State.Counts.Keys.Where(id => inventory.Row(id).Kind == ItemType.E_BATTLE_EQUIPMENT)
                .Select(id => (id, 0)),
            .. stacks,
        ]);
    }
}
