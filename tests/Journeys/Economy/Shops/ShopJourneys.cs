/*
 * Buys supplies, orbs, crystals and gold as a player would, and checks that the purse and the bag
 * change by what was asked. It also follows energy that comes back with time, and functions that
 * open at a level. Each test starts a game from a prepared save, sometimes with an edit to the
 * player, notes what is held and compares it at the end. Many tests restart before the last
 * comparison, so that it rests on what was kept and not on what the screen still remembers.
 */
namespace Fernreach.Journeys.Economy.Shops;

public sealed class ShopJourneys
{
    private const int ReedOrb = 100200001;
    private const int Gold = (int)ItemId.E_GOLD;
    private const int Crystal = (int)ItemId.E_CRYSTAL;

    [Fact]
    public void Bought_orbs_cost_the_total_shown_and_outlast_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Both amounts are noted first, so the test does not depend on what the save holds.
        int gold = game.Held(Gold),
            orbs = game.Held(ReedOrb);
        // The count starts at 1, so two presses make 3 orbs, and the 300 on the screen means 100
        // gold each.
        game.Run(JxRiskerShopWindow.SetCreate).Click("Reed Orb").Click("Count/Plus").Click("Count/Plus");
        Assert.Equal("300", game.TextOf("Total/Label"));
        // The new amount of gold on the screen shows that the purchase has been answered. A
        // restart before that could cut it off.
        game.Click("Buy").WaitFor($"{gold - 300}").Restart();
        Assert.Equal((gold - 300, orbs + 3), (game.Held(Gold), game.Held(ReedOrb)));
    }

    [Fact]
    public void A_held_plus_counts_up_until_it_is_released()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(JxRiskerShopWindow.SetCreate).Click("Reed Orb").Hold("Count/Plus", 1.5f);
        int counted = game.Read(() => Scene.Find<CountStepper>()!.Count);

        // At least 5 shows that holding repeats the step, since a single press would add 1. The
        // upper bound catches a count that races.
        Assert.InRange(counted, 5, 20);
        // Two more seconds without the button must leave the count as it was.
        Assert.Equal(counted, game.Pass(2).Read(() => Scene.Find<CountStepper>()!.Count));
    }

    /// <summary>
    /// The first number is added to the id of the Reed Orb's row: 0 keeps the right row and 999
    /// points past it. The counts -1 and int.MaxValue lie outside 1 to 999. 99 lies inside, but at
    /// 100 gold each it comes to 9900, more than this save has.
    /// </summary>
    [Theory]
    [InlineData(0, -1, "You can buy 1 to 999 at a time.")]
    [InlineData(0, int.MaxValue, "You can buy 1 to 999 at a time.")]
    [InlineData(0, 99, "Not enough Gold.")]
    [InlineData(999, 1, "That is not for sale at this price any more.")]
    public void A_bad_purchase_is_refused_and_changes_nothing(int past, int count, string refusal)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var before = (game.Held(Gold), game.Held(ReedOrb));
        // The request below looks up the Reed Orb in the shop's data and needs it to be there, so
        // the list must have arrived.
        game.Run(JxRiskerShopWindow.SetCreate).WaitFor("Reed Orb");
        // Sends the purchase without the buy panel, so the bad count or id goes out as it stands.
        game.Run(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
                new BuyItemCS { id = JxRiskerShopDataMgr.SharedInstance.GetShopItem(ReedOrb)!.id + past, num = count }
            )
        );
        game.WaitFor(refusal).Restart();
        Assert.Equal(before, (game.Held(Gold), game.Held(ReedOrb)));
    }

    [Fact]
    public void A_bargain_never_claims_to_save_more_than_it_does()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(JxRiskerShopWindow.SetCreate).WaitFor("Reed Orb");
        // 28 down to 22 saves 6 of 28, about 21.4%. Rounded up to 22% the badge would promise more
        // than the price gives.
        Assert.Equal(["-20%", "-25%", "-21%"], [Badge(100, 80), Badge(8, 6), Badge(28, 22)]);

        string Badge(int price, int reduced) =>
            game.Read(() =>
            {
                // Borrows the badge of some row on the screen and lets a made-up offer write to
                // it, so any pair of prices can be tried.
                var badge = Scene.Find<JxRiskerItem>()!.m_ShopPrice;
                new ShopItem { price = price, discountPrice = reduced }.ShowDiscount(badge);
                return badge.Child<Label>("Label").Text ?? "";
            });
    }

    [Fact]
    public void A_paid_renewal_makes_other_supplies_cheaper_and_the_next_one_dearer()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();
        // Keeps the item ids of the bargains, which are compared with those after the renewal.
        int[] before = game.Click("Shop").WaitFor("Renewals left today: 6").Read(Bargains);

        game.Click("Renew now").WaitFor("now for 10 crystals").Click("Confirm").WaitFor("Renewals left today: 5");

        // The second renewal is asked about but not confirmed. That shows its price of 20 while
        // only the first 10 crystals are gone.
        game.Restart()
            .Click("Shop")
            .WaitFor("Renewals left today: 5")
            .Click("Renew now")
            .WaitFor("now for 20 crystals");
        Assert.Equal((crystals - 10, 0), (game.Crystals(), game.Read(Bargains).Intersect(before).Count()));

        static int[] Bargains() =>
            [
                .. from offer in JxRiskerShopDataMgr.SharedInstance.GetSErverData()!.itmes
                where offer.discountPrice < offer.price
                select offer.itemId,
            ];
    }

    /// <summary>The new day's list has the same goods under other numbers, and some at another price.</summary>
    [Fact]
    public void What_is_asked_about_at_midnight_is_bought_at_the_new_days_price()
    {
        const int RarePebble = 100500025;
        using var game = Game.Start(PreparedSave.WellStocked);
        // 23.9 hours are 23:54 UTC, so the skip of 7 minutes further down ends at 00:01 of the
        // next day, with the question still open.
        game.Skip(TimeSpan.FromHours(23.9) - game.Sandbox.Time.GetUtcNow().TimeOfDay)
            .Click("Shop")
            .WaitFor("Reed Orb")
            .Run(() => Scene.FindAll<JxRiskerItem>().First(row => row.ItemId == RarePebble).BeClick());
        var (held, crystals) = (game.Held(RarePebble), game.Crystals());

        game.Click("Detail/Buy").WaitFor("crystals?").Skip(TimeSpan.FromMinutes(7)).Pass(12);
        // Looks the pebble up by its item id, as the number of its row changes with the day. The
        // open question must take up this price before it is confirmed.
        int price = game.Read(() => JxRiskerShopDataMgr.SharedInstance.GetShopItem(RarePebble)!.discountPrice);
        game.WaitFor($"for {price} crystals?").Click("QueryWindow_UI_Root/Confirm");

        game.WaitUntil(() => game.Held(RarePebble) == held + 1, "the pebble");
        Assert.Equal(crystals - price, game.Crystals());
    }

    [Fact]
    public void The_orb_panel_of_a_battle_asks_for_the_price_that_is_charged()
    {
        const int CopperOrb = 100200002;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Inventory>().Grant(ItemId.E_GOLD, 9000)
        );
        int Price() => game.Read(() => JxRiskerShopDataMgr.SharedInstance.GetShopItem(CopperOrb)!.discountPrice);
        game.Run(() => JxPetBallBuyPanel.Create(JxRiskerShopDataMgr.SharedInstance.GetShopItem(CopperOrb)!));
        // The tuple is filled from left to right: the press makes the amount 2, then the gold is
        // read, then the first price.
        var (gold, first) = (game.Click("Amount/Plus").Gold(), Price());
        // Skips day by day until the price differs while the panel stays open. Five days are the
        // limit, and the check of price against first below fails if no change came by then.
        for (int days = 0; Price() == first && days < 5; days++)
            game.Skip(TimeSpan.FromDays(1)).Pass(6);
        Assert.Equal(
            (Amounts.Grouped(Price()), Amounts.Grouped(2 * Price())),
            (game.TextOf("Each/Label"), game.TextOf("Total/Label"))
        );
        int price = Price();
        game.Click("JxPetBallBuyPanel/Buy").Pass(1);
        Assert.Equal((true, gold - 2 * price), (price != first, game.Gold()));

        // After buying the most that can be paid for, less gold is left than one more orb costs.
        game.Click("JxPetBallBuyPanel/Most").Click("JxPetBallBuyPanel/Buy").Pass(1);
        Assert.InRange(game.Gold(), 0, price - 1);
    }

    [Fact]
    public void A_crystal_pack_is_doubled_once_and_raises_the_vip_level()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int crystals = game.Held(Crystal);
        game.Run(JxCrystalMallWindow.Create).Click("01_1001/BuyButton").WaitFor("$1.00").Click("Pay nothing");
        // Waits until the client has the doubled amount, 120, and restarts after that. The level
        // and the end of the doubling are then read from a fresh start.
        game.WaitFor(() => JxPlayer.sharedInstance.GetCrystal() == crystals + 120).Restart();
        Assert.Equal((crystals + 120, 1), (game.Held(Crystal), game.Read(() => JxPlayer.sharedInstance.GetVipLv())));
        Assert.False(game.Read(() => JxCrystalMallDataMgr.SharedInstance.GetMallItemInfo(1001)!.isdouble));
    }

    [Fact]
    public void Gold_gets_dearer_and_runs_out_for_the_day()
    {
        // The three purchases take 60 crystals in all, so at least 40 are left and the fourth is
        // refused for the day's limit, not for lack of crystals.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 100)
        );
        int gold = game.Held(Gold),
            crystals = game.Held(Crystal);
        game.Run(() => JxBuyGoldWindow._Create());
        // Waits for the count to fall after each press, so that the next one does not come before
        // the answer.
        foreach (int left in new[] { 2, 1, 0 })
            game.Click("Buy").WaitUntil(() => game.TextOf("Left") == $"{left}", "the new count");
        game.Click("Buy").WaitFor("A higher VIP level");
        Assert.Equal((gold + 12_000, crystals - 60), (game.Held(Gold), game.Held(Crystal)));
    }

    [Fact]
    public void Energy_and_vigour_come_back_with_time_and_stop_at_their_caps()
    {
        // Takes something off both, so that there is something to come back.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Charge(ItemId.E_ACTION_POWER, 10);
            player.Get<Inventory>().Charge(ItemId.E_TIRED, 2);
        });
        game.Skip(TimeSpan.FromMinutes(10));
        game.WaitFor(() => JxPlayer.sharedInstance is var player && player.GetAp() == 58 && player.GetTired() == 200);
        // Signing in again must neither add to the energy nor lose what time has given.
        game.Restart().WaitFor(() => JxPlayer.sharedInstance.GetAp() == 58);
    }

    [Fact]
    public void A_locked_function_names_its_level_and_opens_on_reaching_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The question itself answers no and also puts the level on the screen, which the next
        // line waits for.
        Assert.False(game.Read(() => JxFunctionOpen.GetInstance().IsCheckFunctionOpen(SystemType.E_KING, true)));
        game.WaitFor("level 10");
        game.Edit(player => player.Get<Levels>().RaiseTo(10));
        // The client has to learn of the new level while it runs. The restart after it checks that
        // the function stays open.
        game.WaitFor(() =>
            JxPlayer.sharedInstance.GetLv() == 10 && JxFunctionOpen.GetInstance().IsFunctionOpen(SystemType.E_KING)
        );
        Assert.True(game.Restart().Read(() => JxFunctionOpen.GetInstance().IsFunctionOpen(SystemType.E_KING)));
    }

    [Fact]
    public void A_locked_task_tab_shows_its_level_until_the_player_reaches_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 5);
        game.Click("Tasks").Click("Bounties").WaitFor("Opens at level 6");

        game.Edit(player => player.Get<Levels>().RaiseTo(6));

        // The task's name going away shows that the tab has changed. Without that wait, the
        // missing level text could come from looking too early.
        game.Restart().Click("Tasks").Click("Bounties").WaitForGone("The Boy on the Road");
        Assert.False(game.Sees("Opens at level 6"));
    }
}
