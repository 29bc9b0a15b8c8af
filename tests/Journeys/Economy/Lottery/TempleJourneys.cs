/*
 * Plays the temple's summons and its point shop, from the price on a button to what the player
 * holds afterwards. Every test starts its own game, and those that summon first make room for
 * creatures, most of them through HoldTickets, which also fixes the number of tickets. A summons
 * may bring a creature that opens a JxPetShow question over the result; AtResult and Keep answer
 * it so that the test can go on. Some tests cut a summons short by a restart, a silent server or a
 * full storage and check what is left.
 */
namespace Fernreach.Journeys.Economy.Lottery;

public sealed class TempleJourneys
{
    private const int Ticket = (int)ItemId.E_NIUDAN_QUAN;
    private const int Points = (int)ItemId.E_INTEGRAL;
    private const int CopperOrb = 100200002;

    [Fact]
    public void A_summons_is_free_then_takes_a_ticket_then_crystals_and_is_free_again_the_next_day()
    {
        // One ticket is enough to meet all three prices in a row: nothing, the ticket, then
        // crystals.
        using var game = Game.Start(PreparedSave.WellStocked, player => HoldTickets(player, 1));
        int crystals = game.Crystals();

        AtResult(game.Click("Temple").WaitFor("Free").Click("Right/OneBtn"), "Once more");
        // The label already shows the price of the next summons: 1 ticket here, as the free one
        // left the ticket alone, and 120 crystals once it is spent.
        Assert.Equal((1, crystals, "1"), (game.Held(Ticket), game.Crystals(), game.TextOf("AgainrButton/Num")));
        AtResult(game.Click("Once more"), "Once more");
        Assert.Equal((0, crystals, "120"), (game.Held(Ticket), game.Crystals(), game.TextOf("AgainrButton/Num")));
        game.Click("Once more").WaitFor("The next summons takes 120 crystals. Go on?");
        AtResult(game.Click("Confirm"), "Once more").Click("Back").WaitFor("Rules and odds");
        Assert.True(game.Pass(0.5f).Sees("CurrencyBar/Gacha"));

        game.Restart().OpenTemple();
        // Three summons at 10 points each make 30, and only the third took 120 crystals.
        Assert.Equal(
            (crystals - 120, 30, "120"),
            (game.Crystals(), game.Held(Points), game.TextOf("Right/OneBtn/Num"))
        );
        game.Skip(TimeSpan.FromDays(1))
            .FetchPushes()
            .WaitUntil(() => game.TextOf("Right/OneBtn/Num") == "Free", "the new day's summons");
    }

    [Fact]
    public void A_tenfold_summons_costs_what_it_shows_and_pays_once_when_the_game_ends_during_the_reveal()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => HoldTickets(player, 10));
        var (crystals, creatures) = (game.Crystals(), game.CreatureCount());

        game.OpenTemple().Click("Right/TenBtn").WaitFor("Ten more").WaitFor("Extra");
        // The label can hold a thousands comma, which int.Parse does not accept by default.
        int price = int.Parse(game.TextOf("AgainrButton/Num").Replace(",", ""));
        game.Click("PosBoss/UICharacterReviewSlot");
        // The restart follows soon after the confirmation and breaks off the reveal, so the second
        // ten must have been granted without it.
        Keep(game).Click("Ten more").Click("Confirm").Pass(1).Restart().OpenTemple();

        // The first ten took the tickets and the second ten the price shown, once; twenty summons
        // at 10 points make 200.
        Assert.Equal((0, crystals - price, 200), (game.Held(Ticket), game.Crystals(), game.Held(Points)));
        // The draw is not fixed, so only a range can be checked; its upper end is the full prizes
        // of both tenfold summons.
        Assert.InRange(game.CreatureCount() - creatures, 2, 2 * SummonPool.TenfoldPrizes);
    }

    [Fact]
    public void A_result_can_be_left_when_something_has_taken_its_new_creatures_question_away()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => HoldTickets(player, 0));
        game.OpenTemple().Click("Right/OneBtn").WaitFor("Once more");
        // A cardId of 0 means that no question is open, so the loop ends only at a result that has
        // one.
        while (game.Read(() => JxUIDataMgr.Instance.m_LotteryMsgOne.cardId) == 0)
            game.Click("Once more").Pass(2).WaitFor("Once more");
        game.WaitFor(() => Scene.Find<JxPetShow>() != null)
            .Run(() => Scene.Find<JxPetShow>()!.Object.Destroy())
            .Click("Back")
            .WaitFor("Rules and odds");
    }

    [Fact]
    public void A_refused_repeat_leaves_the_temple_as_it_was()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.MakeRoomToSummon());
        game.OpenTemple().Click("Left/TenBtn").WaitFor("Ten more");
        game.Edit(player =>
        {
            // Storage is filled after the first ten are shown, so that the repeat is refused while
            // a result is still open. Copies of a creature the player owns are added until the
            // count reaches the capacity.
            while (player.Get<Formations>().StoredCount < player.Get<Capacities>().Of(UpperLimitType.Computer))
                player.Get<Roster>().Grant(player.Get<Roster>().All[0].cardId, 1, present: false);
        });
        string gold = Grouped(game.Gold());

        game.Click("Ten more").WaitFor("Your storage needs room for 11 creatures.").WaitFor(gold);

        Assert.False(game.Read(() => JxUISystem.Instance.WindowNamed("JxLotteryResultIcon1(Clone)") != null));
        game.Click("Point Shop").WaitFor("Always in stock");
    }

    [Fact]
    public void Whoever_stops_waiting_for_a_repeat_is_back_in_the_temple()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.MakeRoomToSummon());
        game.OpenTemple().Click("Left/TenBtn").WaitFor("Ten more");
        // The server falls silent only after the first result has arrived, so it is the repeat
        // that gets no answer.
        game.Server.StopListening();
        game.Click("Ten more").WaitFor("Try again");

        // Another message comes up while the offer to try again is open; the result window has to
        // be gone afterwards.
        game.Pass(5).Run(() => JxQueryWindow.Tell("GOT_IT", "Something else")).Pass(0.5f);

        Assert.False(game.Read(() => JxUISystem.Instance.WindowNamed("JxLotteryResultIcon1(Clone)") != null));
    }

    [Fact]
    public void The_temple_that_a_ticket_leads_back_to_still_counts_the_tickets()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => HoldTickets(player, 1));

        // The way out leads through the ticket's own details and back by their link, so the
        // currency bar must also be right when the temple is opened from there.
        game.OpenTemple().Click("CurrencyBar/Gacha").Click("UIMateralCompoundSlot").Click("Temple").Settle();

        Assert.True(game.Pass(0.5f).Sees("CurrencyBar/Gacha"));
        game.Click("Left/OneBtn").WaitFor("Once more");
    }

    [Fact]
    public void Points_buy_in_each_of_the_three_shops()
    {
        const int Saved = 2000;
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Inventory>().Grant(Points, Saved));
        var (orbs, creatures) = (game.Held(CopperOrb), game.CreatureCount());

        Buy(game.OpenTemple().Click("Point Shop").Click("Detail/Plus"));
        game.Click("Dots/2").Click("Keepsake Chest").Click("Offer1");
        int offer = int.Parse(game.TextOf("Offer1/ItemNum/Label"));
        // The offer can be bought twice. The third try is answered before any confirmation, hence
        // a plain click and not the helper.
        Buy(Buy(game)).Click("Buy").WaitFor("That offer is sold out.");
        Buy(game.Click("Creature Shop").Click("170100004").WaitFor("Kilnail")).WaitFor("The creature has joined you.");

        game.Restart().OpenTemple().Click("Point Shop").WaitFor("That is sold out.");
        // Plus raised the orbs to two, for 4 points together; the offer was paid twice at the
        // price read from its label, and the creature took 400.
        Assert.Equal(
            (orbs + 2, creatures + 1, Saved - 4 - 2 * offer - 400),
            (game.Held(CopperOrb), game.CreatureCount(), game.Held(Points))
        );
    }

    private static string Grouped(int gold) => FormattableString.Invariant($"{gold:N0}");

    /// <summary>
    /// Takes away whatever tickets the save holds before granting the count, so that the player has
    /// exactly that many, zero included.
    /// </summary>
    private static void HoldTickets(Player player, int count)
    {
        var inventory = player.Get<Inventory>();
        inventory.Charge(Ticket, inventory.Count(Ticket));
        inventory.Grant(Ticket, count);
        player.MakeRoomToSummon();
    }

    private static Game Buy(Game game) => game.Click("Buy").Click("Confirm").Settle();

    /// <summary>
    /// Call it only when a question is due, as it waits for one to open. It returns after the
    /// window is gone, so that the next click does not land on it.
    /// </summary>
    private static Game Keep(Game game) =>
        game.WaitFor(() => Scene.Find<JxPetShow>() != null)
            .Click("Keep")
            .WaitFor(() => Scene.Find<JxPetShow>() == null);

    /// <summary>
    /// Waits for the result's button before reading cardId, so that the value belongs to this
    /// summons. At 0 there is no question and the game is returned as it is; otherwise Keep answers
    /// it.
    /// </summary>
    private static Game AtResult(Game game, string again) =>
        game.WaitFor(again).Read(() => JxUIDataMgr.Instance.m_LotteryMsgOne.cardId) == 0 ? game : Keep(game);
}
