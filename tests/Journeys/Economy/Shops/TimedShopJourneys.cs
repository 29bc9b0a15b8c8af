/*
 * Follows the shops whose offers change with time: each offer sells once, and a renewal comes by
 * payment, by countdown or with a new day. Open leads to a tab, Offers reads its rows from the
 * screen, and Wallet counts a currency on the server's side, so a test can set what is shown
 * against what was taken. Time is moved with Skip, which jumps, and Pass, which lets the game run
 * on for some seconds. Other journeys here cover where Skyglitter comes from and the bundles.
 */
namespace Fernreach.Journeys.Economy.Shops;

public sealed class TimedShopJourneys
{
    private const int Crystal = (int)ItemId.E_CRYSTAL;
    private const int Notes = (int)ItemId.E_PVP_BOOK;
    private const int Medals = (int)ItemId.E_REAL_PVP_REWARD;
    private const int Skyglitter = (int)ItemId.E_STAR_CLASTIC;
    /// <summary>
    /// Enough points for the offers that need a VIP level. It also gives 18 renewals a day, as 17
    /// are left after the first.
    /// </summary>
    private const int TopVipPoints = 20_000;

    [Theory]
    [InlineData("MaterialTab", Crystal, 10)]
    [InlineData("WildTab", Crystal, 10)]
    [InlineData("HonourTab", Notes, 20)]
    [InlineData("MedalTab", Medals, 20)]
    [InlineData("VipTab", Crystal, 20)]
    public void An_offer_is_sold_once_and_a_paid_renewal_brings_new_ones(
        string tab,
        int renewalCurrency,
        int renewalPrice
    )
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<VipStanding>().State.Points = TopVipPoints
        );
        var offer = Offers(Open(game, tab))[0];
        // What an offer costs need not be what a renewal costs. The wild tab sells for Skyglitter
        // and renews for crystals. Where renewals cost crystals, an offer may still be priced in
        // gold, as its pType tells. Notes and medals pay for both.
        int currency =
            tab == "WildTab" ? Skyglitter
            : renewalCurrency == Crystal && offer.pType == (int)PriceType.Gold ? (int)ItemId.E_GOLD
            : renewalCurrency;
        // The first value is what should be held after the purchase, the second what is in the
        // purse before it.
        var (held, money) = (game.Held(offer.itemId) + offer.num, Wallet(game, currency));

        game.Click("Offers/Slot").Click("ShowAttrPanel/Buy").WaitFor("Sold out");

        // After a restart the offer is still marked as sold, and pressing SoldOut brings the
        // refusal. The comparison below shows that this took nothing more.
        Open(game.Restart(), tab)
            .WaitFor("Sold out")
            .Click("Offers/Slot")
            .Click("ShowAttrPanel/SoldOut")
            .WaitFor("That is sold out.");
        Assert.Equal((held, money - offer.discountPrice), (game.Held(offer.itemId), Wallet(game, currency)));
        // Read again, since the offer may have been paid in the same currency as the renewal.
        money = Wallet(game, renewalCurrency);
        game.Click("Cancel")
            .Click("Renew now")
            .WaitFor($"now for {renewalPrice} ")
            .Click("Confirm")
            .WaitFor("Renewals left today: 17");
        // Eight offers with something left mean that the one sold before is gone from the list
        // too.
        Assert.Equal(8, Offers(Open(game.Restart(), tab)).Count(fresh => fresh.num > 0));
        Assert.Equal(money - renewalPrice, Wallet(game, renewalCurrency));
    }

    [Fact]
    public void A_shop_behind_another_tab_at_midnight_has_the_new_days_renewals()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, "MaterialTab").Click("Renew now").Click("Confirm").WaitFor("Renewals left today: 5");

        // The day changes while the supply tab is in front, so the material tab has to catch up
        // when it is shown again.
        game.Click("SupplyTab").Skip(TimeSpan.FromDays(1)).Pass(15).Click("MaterialTab");
        game.WaitFor("Renewals left today: 6");
    }

    /// <summary>The lists are sent anew then, with the offers that they had.</summary>
    [Fact]
    public void What_is_on_the_buy_panel_at_midnight_is_still_for_sale()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<VipStanding>().State.Points = TopVipPoints
        );
        foreach (string tab in (string[])["WildTab", "HonourTab", "MedalTab", "VipTab"])
        {
            // Goes to 23:54 UTC. Each round ends shortly after midnight, so the next one has most
            // of a day to skip.
            game.Skip(TimeSpan.FromHours(23.9) - game.Sandbox.Time.GetUtcNow().TimeOfDay);
            var offer = Offers(Open(game, tab))[0];
            int held = game.Held(offer.itemId);
            game.Click("Offers/Slot").WaitFor("ShowAttrPanel/Buy").Skip(TimeSpan.FromMinutes(7)).Pass(12);
            game.Click("ShowAttrPanel/Buy").WaitFor("Sold out");
            // The tab stands on both sides to name the round in the message of a failure.
            Assert.Equal((tab, held + offer.num), (tab, game.Held(offer.itemId)));
            // Back on foot, the next round can start from the Shop button again.
            game.Click("BackButton").OnFoot();
        }
    }

    [Fact]
    public void A_wild_creature_leaves_skyglitter_whether_it_is_beaten_or_caught()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.WalkIntoGrass().CatchWithSureOrb().Click("Keep").Click("Continue").WaitFor("Skyglitter x1");
        game.OnFoot().WalkIntoGrass().FightItOut().LeaveBattle().WaitFor("Skyglitter x1");

        // One from the catch and one from the fight, so the save starts with none.
        Assert.Equal(2, Wallet(game, Skyglitter));
    }

    [Fact]
    public void The_vip_countdown_runs_out_for_free_whether_it_is_watched_or_not()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals(),
            first = Offers(Open(game, "VipTab"))[0].id;

        // Stops two seconds short of the four hours and lets three pass, so the countdown ends
        // while the tab is watched.
        game.Skip(TimeSpan.FromHours(4) - TimeSpan.FromSeconds(2)).Pass(3);
        int second = Offers(game)[0].id;
        game.Click("SupplyTab").Skip(TimeSpan.FromHours(5)).Click("VipTab").Settle().WaitFor("Renewals left today: 6");

        // A list has eight offers with ids in a row, so each renewal moves the first id by 8. Five
        // hours behind another tab make one renewal, not two.
        Assert.Equal([first + 8, first + 16], [second, Offers(game)[0].id]);
        Assert.Equal(crystals, game.Restart().Crystals());
    }

    [Theory]
    [InlineData("VipTab", 4)]
    [InlineData("SupplyTab", 24)]
    public void Nobody_pays_to_renew_offers_that_have_just_been_renewed(string tab, int hours)
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The question is left open while the shop's own time runs out, after 4 or 24 hours. It
        // must then give way to the message.
        Open(game, tab).Click("Renew now").WaitFor("Renew the offers now for");
        game.Skip(TimeSpan.FromHours(hours)).WaitFor("That is no longer possible.");
    }

    [Fact]
    public void A_list_that_never_has_time_left_is_asked_for_again_only_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = Open(game, "VipTab").Crystals();

        // Both lists arrive before the answer to the renewal that the first one brings about.
        game.Run(() =>
        {
            var panel = Scene.Find<JxVipShopWindow>()!;
            for (int list = 0; list < 2; list++)
            {
                // An empty list has no time left, so the refresh that follows asks for a renewal.
                // The second list must not make it ask again.
                Messenger.Broadcast(
                    JxMacro.CST_NETWORK_CMD,
                    new RspMsgCntx(ReplyFrame.Of(ProtocolId.E_VIP_SHOP_MSG_1231, new VipShopSC()))
                );
                panel.RefreshRemainTime();
            }
        });

        // The price serves as the counter: a renewal of this tab costs 20 crystals, so a loss of
        // 20 means one request.
        Assert.Equal(crystals - 20, game.Settle().Pass(1).Crystals());
    }

    [Fact]
    public void A_lack_of_money_level_or_renewals_is_told_and_changes_nothing()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<VipStanding>().State.Points = 60);
        var before = (game.Gold(), game.Crystals());
        Open(game, "MedalTab").Click("Offers/Slot").Click("ShowAttrPanel/Buy").WaitFor("Not enough Duel Medals.");

        // Finds the first offer above the player's VIP level, to be pressed by its place in the
        // grid.
        int finest = Offers(game.Click("VipTab").Settle()).FindIndex(offer => offer.vipLevelRequire > 1);
        game.Click("Offers/Slot", finest)
            .Click("ShowAttrPanel/Buy")
            .WaitFor("This offer needs VIP")
            .Click("QueryWindow_UI_Root/Cancel");
        // Uses up the renewals behind the client's back. It still offers one, and the refusal
        // comes after the press. After the restart it knows, and points to a higher VIP level
        // instead.
        game.Edit(player => player.Get<TimedShops>().State.Stocks[(int)TimedShop.Vip.Allowance].Renewals = 4);
        game.Click("Renew now").Click("Confirm").WaitFor("You have no renewals left today.");

        Open(game.Restart(), "VipTab")
            .Click("Renew now")
            .WaitFor("VIP 2 allows more")
            .Click("Confirm")
            .WaitFor("Crystal Shop");
        Assert.Equal(before, (game.Gold(), game.Crystals()));
    }

    [Fact]
    public void A_bundle_is_bought_once_and_raises_the_vip_points()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var (crystals, points) = (game.Crystals(), VipPoints(game));

        game.Click("GiftBagMall")
            .Click("JxGiftBagMall/Next")
            .Click("Buy for $20")
            .Click("Pay nothing")
            .WaitFor("Bought");

        game.Restart().Click("GiftBagMall").Click("JxGiftBagMall/Next").WaitFor("Bought");
        // Twenty dollars bring 1200 crystals and 60 points for each dollar.
        Assert.Equal((crystals + 1200, points + 20 * 60), (game.Crystals(), VipPoints(game)));
    }

    [Fact]
    public void The_bundles_show_from_their_level_and_count_down_while_covered()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        Assert.False(game.OnFoot().Sees("GiftBagMall"));
        game.Edit(player => player.Get<Profile>().State.Level = 22).Restart();
        Assert.False(game.OnFoot().Sees("GiftBagMall"));
        game.Edit(player => player.Get<Profile>().State.Level = 23).Restart().Click("GiftBagMall").WaitFor("Ends in");
        // The part before the "h" is the hours, which must have changed after an hour under
        // another window.
        string before = game.TextOf("Time/Label");

        game.Run(JxCrystalMallWindow.Create).Skip(TimeSpan.FromHours(1)).Click("BackButton").WaitFor("Ends in");

        Assert.NotEqual(before.Split('h')[0], game.Step().TextOf("Time/Label").Split('h')[0]);
    }

    private static Game Open(Game game, string tab) => game.Click("Shop").Click(tab).Settle();

    /// <summary>
    /// Uses Edit just to read, so the count does not depend on what the client has been told.
    /// </summary>
    private static int Wallet(Game game, int currency) =>
        game.Server.Edit(game.PlayerId, player => player.Get<Inventory>().Count(currency));

    private static int VipPoints(Game game) =>
        game.Server.Edit(game.PlayerId, player => player.Get<VipStanding>().State.Points);

    /// <summary>
    /// Keeps the order of the grid, so index 0 is the offer that a click on the first slot opens.
    /// The panel must be open.
    /// </summary>
    private static List<ShopItem> Offers(Game game) =>
        game.Read(() =>
            Scene.Find<TimedShopPanel>()!.m_grid.Items().ConvertAll(row => row.Require<StockedShopRow>().Offer)
        );
}
