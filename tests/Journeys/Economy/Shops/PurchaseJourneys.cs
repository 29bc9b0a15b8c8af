/*
 * Makes purchases partly by clicks and partly by calling the client's windows and data managers,
 * then answers the questions that follow. Balances are read before a purchase and compared
 * afterwards, mostly after a restart, so that the stored state is what counts. HasGoldPerk and
 * Bargains read the client's own data, for use inside the game's reads and waits.
 */
namespace Fernreach.Journeys.Economy.Shops;

/// <summary>What is sold outside the shop's shelves, for crystals or for money.</summary>
public sealed class PurchaseJourneys
{
    private const int PatronCard = 2005;
    private const int MorselCard = 102000301;
    private const int Wispel = 170100055;
    private const int Calderax = 170100006;
    private const int Pip = 110400101;

    [Fact]
    public void Energy_gets_dearer_and_is_refused_without_the_crystals()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int energy = game.Read(() => JxPlayer.sharedInstance.GetAp());
        game.OnFoot().Run(() => JxCurrencyController.GetInstance().ShowBuyApWindow());

        // The first purchase raises the price to 40. It leaves 30 crystals, so the second is
        // refused, and after the restart just one portion of 60 has been added.
        game.Click("Buy").WaitFor("40").Click("Buy").WaitFor("Not enough Crystal").Restart();

        game.WaitFor(() => JxPlayer.sharedInstance.GetAp() == energy + 60);
        Assert.Equal(30, game.Crystals());
    }

    [Fact]
    public void Vigour_gets_dearer_and_is_refused_without_the_crystals()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int vigour = game.Read(() => JxPlayer.sharedInstance.GetTired());
        game.OnFoot().Run(() => JxCurrencyController.GetInstance().ShowBuySpWindow());

        // The same steps as for energy: 30 crystals are left against a price of 40, so only one
        // portion of 100 is added.
        game.Click("Buy").WaitFor("40").Click("Buy").WaitFor("Not enough Crystal").Restart();

        Assert.Equal(
            (vigour + 100, 30),
            game.Read(() => (JxPlayer.sharedInstance.GetTired(), JxPlayer.sharedInstance.GetCrystal()))
        );
    }

    [Fact]
    public void The_patrons_card_adds_to_a_trainers_prize_until_it_runs_out()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(player.Recruit(Calderax, 40, SkillId.Tackle))
        );
        game.OnFoot().Run(() => JxCrystalMallDataMgr.SharedInstance.Purchase(PatronCard)).Click("Pay nothing");
        // The perk has to be seen before the restart, or the gold could be read and the fight
        // begun without the card.
        game.WaitFor(() => HasGoldPerk).Restart();
        int gold = game.Gold();

        game.FightTrainer(Pip).FightItOut().WaitFor("Continue");

        int prize = int.Parse(game.TextOf("Stage/Gold/Label"));
        // The card adds a fifth, rounded down by whole-number division: a prize of 504 would show
        // +100 and bring 604 in all.
        Assert.Contains($"+{prize / 5}", game.VisibleTexts);
        Assert.Equal(gold + prize + prize / 5, game.Gold());
        // Skipping 31 days outlasts the card, and the restart makes the client read its state
        // anew.
        game.LeaveBattle().Skip(TimeSpan.FromDays(31));
        game.Restart().WaitFor(() => !HasGoldPerk);
    }

    [Fact]
    public void Pretend_money_buys_crystals_until_it_is_spent()
    {
        using var game = new Game().Prepare(PreparedSave.WellStocked);
        // Set before the sign-in, so that the player starts with $10. The first pack costs $1 and
        // leaves $9, one short of the $10 asked for the next pack tried.
        game.Server.Options.WeeklyAllowance = 10;
        int crystals = game.Boot().SignIn().Crystals();

        game.Run(() => JxCrystalMallDataMgr.SharedInstance.Purchase(Mall.FirstPackId))
            .WaitFor("You have $10 of pretend money left, and get more every Monday, up to $100.");
        game.Click("Buy it").WaitUntil(() => game.Crystals() > crystals, "the crystals");
        game.ClosePopUps().Run(() => JxCrystalMallDataMgr.SharedInstance.Purchase(Mall.FirstPackId + 2));
        game.WaitFor("That costs $10, and you have $9 of pretend money.");
    }

    [Fact]
    public void A_larger_bag_is_bought_for_money()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int gold = game.Gold();

        game.Click("Bag").Click("Enlarge").Click("BuyWithMoney").Click("Pay nothing");
        // Waiting for the new size makes sure that the purchase has arrived before the game is
        // restarted.
        game.WaitFor(() => JxAppManager.v_Instance.m_Computerdata!.bagContent == 160);

        game.Restart().Click("Bag").WaitFor("/160");
        // Unchanged gold shows that the money button did not charge gold as well.
        Assert.Equal(gold, game.Gold());
    }

    [Fact]
    public void A_mount_and_an_outfit_are_bought_for_money()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Roster>().Grant(Wispel, 5, present: false)
        );
        game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType));
        game.Click("Grid/4/Click").Click("Btn_UnLock").Click("Pay nothing").WaitFor("Owned 1/5").Click("Outfits");
        // Pages on until no arrow is left, so the outfit bought is one on the last page. The Pass
        // before each look gives the page time to change.
        while (game.Pass(1).Sees("RightArrow"))
            game.Click("RightArrow");
        game.Click("BtnBuy").Click("Pay nothing").Click("Wear").WaitFor("Worn").Restart();

        // Both purchases are checked after the restart: the outfit by the avatar's name, the mount
        // by the count in a newly opened window.
        Assert.Equal("rbg_hero_stargazer", game.Read(() => JxPlayer.sharedInstance.m_avatarName));
        game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType)).WaitFor("Owned 1/5");
    }

    [Fact]
    public void A_paid_refresh_changes_the_bargains()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Shop").WaitFor("Reed Orb");
        // Prices and crystals are taken in a single read, so that both belong to the moment before
        // the refresh.
        var (before, crystals) = game.Read(() => (Bargains, JxPlayer.sharedInstance.GetCrystal()));

        game.Run(JxRiskerShopWindow.ExpendCrystalRefresh).WaitFor(() => Bargains != before);

        // The crystals are waited for, since the new offers may be seen before the new balance.
        game.WaitFor(() => JxPlayer.sharedInstance.GetCrystal() < crystals);
    }

    [Fact]
    public void No_more_creatures_are_sold_than_the_storage_holds()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Shop").WaitFor("Reed Orb");
        int crystals = game.Crystals();

        // The request is sent directly and not through the shop window, so the refusal has to come
        // from the server and not from a limit on the amount that can be chosen.
        game.Run(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BUY_RISKER_ITEM_MSG_1122,
                new BuyItemCS { id = JxRiskerShopDataMgr.SharedInstance.GetShopItem(MorselCard)!.id, num = 99 }
            )
        );

        game.WaitFor("Your storage has no room").Restart();
        // The order is refused as a whole: no crystals are taken for the part that might have
        // fitted.
        Assert.Equal(crystals, game.Crystals());
    }

    private static bool HasGoldPerk =>
        JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(Tables.Economy.MonthCardFunction.GoldGetAddition);

    /// <summary>
    /// Joins the discount prices in their order, so that two states compare as text: 10, 20 and 30
    /// become "10 20 30". The shop's data must have been loaded, which is why the test waits for
    /// the shop to show its goods before the first read.
    /// </summary>
    private static string Bargains =>
        string.Join(
            ' ',
            JxRiskerShopDataMgr.SharedInstance.GetSErverData()!.itmes.Select(offer => offer.discountPrice)
        );
}
