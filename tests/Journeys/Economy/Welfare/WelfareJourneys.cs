/*
 * Plays the welfare screens of a running game against its server and checks that gifts, passes,
 * funds and kits pay out exactly once. Each test starts its own game from the same well-stocked
 * save and drives it by button path. WaitFor holds a chain until the expected text shows, so the
 * order of the clicks is part of the test. Restarts come before the closing checks to prove that
 * the result was kept and not merely drawn on the page.
 */
namespace Fernreach.Journeys.Economy.Welfare;

public sealed class WelfareJourneys
{
    [Fact]
    public void A_login_day_a_meal_and_the_passes_are_claimed_once_and_the_dot_waits_for_the_last()
    {
        // Level gifts are marked as claimed beforehand so that they cannot be what lights the dot
        // checked below.
        using var game = Game.Start(PreparedSave.WellStocked, TakeTheLevelGifts);
        var (gold, crystals) = (game.Gold(), game.Crystals());

        game.OpenPerk("Login Gift").Click("1/GetButton").WaitFor("not earned");
        game.Click("0/GetButton")
            .WaitFor("Claimed")
            .Click("Mealtimes")
            .Click("0/GetButton")
            .WaitFor("not on the table");
        game.Click("1/GetButton").WaitFor("Claimed").Click("BackButton");
        // Both pass gifts are still open here, so the dot must stay until Pass0, the last of them,
        // is taken.
        Assert.True(game.HasDot("_WearButton"));

        // The centre claims a pass's gift under another index than the welfare window does.
        game.OpenEvent("Others").Click("Patron's Perks").Click("Claim").WaitFor("Claimed").Click("BackButton");
        game.OpenPerk("Pass Perks").WaitFor("Pass1/Claimed");
        game.Click("Pass0/GetButton").Settle().Click("BackButton");
        Assert.False(game.HasDot("_WearButton"));

        Assert.False(game.Restart().HasDot("_WearButton"));
        // The login gift gives 500 of the gold; the meal and the two passes give the rest. The two
        // refused presses must add nothing, and supper is claimed only after this sum.
        Assert.Equal((gold + 500 + 300 + 1000, crystals + 5 + 30), (game.Gold(), game.Crystals()));

        // Supper is laid while the page is open.
        game.OpenPerk("Mealtimes").Skip(TimeSpan.FromHours(6)).FetchPushes().Click("2/GetButton").Settle();
        Assert.Equal("Claimed", game.TextOf("2/GetButton"));
    }

    [Fact]
    public void A_refused_claim_of_a_pass_does_not_mark_it_and_a_missing_pass_leads_to_the_shop()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenPerk("Pass Perks");
        // The pass is removed while its page is open, so the button still offers a claim and the
        // press gets as far as the refusal.
        game.Edit(player => player.Get<MonthCards>().State.Ends.Remove(MonthCardType.ToEnjoy));

        game.Click("Pass1/GetButton").WaitFor("for holders of the pass");
        game.Click("Login Gift").Click("0/GetButton").WaitFor("Claimed").Click("Pass Perks");
        Assert.Equal("Claim", game.TextOf("Pass1/GetButton"));

        // Only after the restart does the page offer Buy in place of Claim.
        game.Restart().OpenPerk("Pass Perks").Click("Pass1/Buy").WaitFor("Patron/Buy").BackToTheCity();
        game.OpenEvent("Others").Click("Patron's Perks").Click("Buy").WaitFor("Patron/Buy");
    }

    [Fact]
    public void A_fund_and_the_newcomers_kit_are_bought_and_then_claimed()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();

        game.OpenPerk("Acorn Fund").Click("0/GetButton").WaitFor("Buy the fund first");
        game.Click("Buy for $10").Pay().WaitFor("Heading/Bought").Click("0/GetButton").WaitFor("Claimed");
        game.Click("Newcomer's Kit").Click("Buy for $2").Pay().Click("Privilege/Claim").WaitFor("Privilege/Claimed");

        game.Restart()
            .OpenPerk("Acorn Fund")
            .WaitFor("Heading/Bought")
            .Click("Newcomer's Kit")
            .WaitFor("Privilege/Claimed");
        // One press has taken all that the fund owes by this level.
        Assert.Equal(crystals + 2100 + 300, game.Crystals());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kit_that_is_left_unclaimed_is_mailed_once_when_its_time_runs_out(bool isWatched)
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.OpenPerk("Newcomer's Kit").Click("Buy for $2").Pay().WaitFor("Privilege/Claim");

        if (isWatched)
        {
            // The page stays open past the expiry, and the countdown must stop at zero.
            game.Skip(TimeSpan.FromDays(7)).WaitFor("Sent by mail").Pass(3);
            Assert.True(game.Sees("00:00:00"));
            Assert.False(game.Restart().OpenPerk("Mealtimes").Sees("Newcomer's Kit"));
        }
        else
            game.Click("BackButton").Skip(TimeSpan.FromDays(7)).Restart();
        // Single fails on no match as well as on two, so a letter sent at expiry and again at the
        // restart would be caught.
        Assert.Single(game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All), letter =>
            letter.Title == "Newcomer's Kit"
        );
    }

    [Fact]
    public void A_claim_whose_reply_is_lost_pays_once_and_blocks_no_other()
    {
        // The page is loaded before the proxy takes over, so the claim is the first press to go
        // through it.
        using var game = Game.Start(PreparedSave.WellStocked).OpenPerk("Login Gift").Settle();
        using var proxy = new CuttingProxy(game.Server.Url, 0);
        var (url, gold) = (proxy.Url, game.Gold());

        game.Run(() => HttpMgr.m_staCmdUrl = url).Click("0/GetButton").WaitFor("No connection");
        game.Click("QueryWindow_UI_Root/Ok").WaitFor("Claimed");
        game.Click("Milestones").Click("0/GetButton").WaitFor("Claimed");

        // 500 is the login gift and 800 the milestone. Had the retry paid again, the gain would be
        // 1800 instead of 1300.
        Assert.Equal(gold + 500 + 800, game.Restart().Gold());
    }

    internal static void TakeTheLevelGifts(Player player)
    {
        var run = player.Get<ActivityBook>().Running.Single(run => run.Plan is LevelGifts);
        // Sets the claimed marks directly, with no claim made, so the balances read afterwards
        // hold no level gift from here.
        for (int tier = 0; tier < run.Plan.Tiers.Length; tier++)
            run.Progress.Claimed[tier] = 1;
    }
}
