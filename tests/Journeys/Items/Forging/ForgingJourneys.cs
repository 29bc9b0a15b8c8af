/*
 * Forges items from materials, one step at a time or with a single press that makes the missing
 * parts first. Each test gives the player exact amounts through Own, then opens an item's details,
 * the bag or the list of formulas and forges from there. Own sets a count outright, so a 0 removes
 * what the save held. The tests then compare what is left with what the formulas should have
 * taken.
 */
namespace Fernreach.Journeys.Items.Forging;

public sealed class ForgingJourneys
{
    private const int Ore = (int)ItemId.E_CITY_ORE;
    private const int CopperScrap = 100500740;
    private const int WaxedCord = 100500741;
    private const int GlassBead = 100500742;
    private const int BrightIngot = 100500743;
    private const int CutGem = 100500745;
    private const int MasterAlloy = 100500746;
    private const int FireEssence = 100500110;
    private const int HearthBand = 100600110;
    private const int WovenStrap = 100500744;
    private const int TicketScrap = 100210046;

    [Fact]
    public void Three_tickets_are_forged_from_the_scraps_in_the_bag()
    {
        // A ticket takes 10 scraps, so 47 allow four at most. Two presses of Plus make the number
        // 3, which leaves 17 scraps, enough for one more.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Own((TicketScrap, 47)));

        game.Click("Bag")
            .Click("Other")
            .Click("Details")
            .WaitFor("1/4")
            .Click("Amount/Plus")
            .Pass(0.5f)
            .Click("Amount/Plus");
        game.Click("Make").WaitFor("17/10").WaitFor("1/1");

        // The restart runs first, as a tuple is evaluated from left to right, so both counts are
        // taken after it.
        Assert.Equal((17, 3), (game.Restart().Held(TicketScrap), Count(game, (int)ItemId.E_NIUDAN_QUAN)));
    }

    [Fact]
    public void One_key_forges_the_missing_materials_and_then_the_item()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Own((BrightIngot, 0), (CutGem, 0), (MasterAlloy, 0), (CopperScrap, 6), (GlassBead, 3), (Ore, 11))
        );
        var gold = game.Gold();

        game.ShowItem(MasterAlloy).Click("Make parts first").WaitUntil(() => game.Held(MasterAlloy) == 1, "the alloy");

        game.Restart();
        Assert.Equal((1, gold - 600), (game.Held(MasterAlloy), game.Gold()));
        Assert.All([BrightIngot, CutGem, CopperScrap, GlassBead, Ore], itemId => Assert.Equal(0, Count(game, itemId)));
    }

    [Fact]
    public void One_key_is_not_offered_when_only_one_of_two_missing_parts_can_be_paid()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Own((BrightIngot, 0), (CutGem, 0), (CopperScrap, 3))
        );

        game.ShowItem(MasterAlloy).Click("Make").WaitFor("You are short of materials.");

        Assert.False(game.Sees("Make parts first"));
    }

    [Fact]
    public void One_key_stops_at_a_refusal_and_the_trail_leads_back()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Own((BrightIngot, 0), (CutGem, 0), (CopperScrap, 6))
        );

        // The scraps are cut to three right after the press, when the client has already counted
        // six. The server refuses, the scraps stay, and the gem that would have come next is not
        // made.
        game.ShowItem(MasterAlloy).Click("Make parts first").Edit(player => player.Own((CopperScrap, 3)));
        game.WaitFor("Not enough Copper Scrap.").Pass(3);

        Assert.Equal((0, 3), (game.Held(CutGem), Count(game, CopperScrap)));
        // Back returns one level, to the part that takes 3 scraps; Step0 returns to the alloy,
        // which wants 2 of that part.
        game.Click("UIMateralCompoundSlot").WaitFor("Where to find").Click("Back").WaitFor("3/3");
        game.Click("Step0").WaitFor("0/2");
    }

    [Fact]
    public void Forging_a_first_strap_unlocks_a_formula_which_is_then_made()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // With no formula known, the first strap is sure to teach one.
            player.Get<FormulaBook>().State.Known.Clear();
            player.Own((WovenStrap, 0), (WaxedCord, 6), (FireEssence, 2), (HearthBand, 0));
        });

        game.OpenFormulas().Click($"slot{HearthBand}").WaitFor("Your first Woven Strap teaches");
        game.ShowItem(WovenStrap).Click("Make").WaitFor("New formulas").Click("Got it");
        // The pause gives a second announcement time to appear, so that its absence means
        // something.
        game.Click("Make").WaitUntil(() => game.Held(WovenStrap) == 2, "the second strap").Pass(1);
        Assert.False(game.Sees("New formulas"));

        game.Restart().OpenFormulas().Fill("JxMaterialCompound/Search", "Hearth").WaitForGone("Brook Band");
        game.Click($"slot{HearthBand}").Click("researchButton").WaitFor("JxGainItemWindow");
        // Both straps went into the band.
        Assert.Equal((1, 0), (game.Restart().Held(HearthBand), game.Held(WovenStrap)));
    }

    /// <summary>
    /// Asks the server's player, using Edit only to read; the callback has filled count before it
    /// is returned.
    /// </summary>
    private static int Count(Game game, int itemId)
    {
        var count = 0;
        game.Edit(player => count = player.Get<Inventory>().Count(itemId));
        return count;
    }
}
