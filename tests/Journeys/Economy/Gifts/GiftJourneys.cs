/*
 * Plays the daily sign-in, the play-time gifts, the daily packs with their rebate and the mystic
 * gifts, checking what the windows show and mostly also what the player holds. Each test starts
 * its own game from a prepared save and compares balances with those it read earlier. A state that
 * would take long to reach is written into the player, through Edit or at the start. After Skip
 * moves the clock, the client learns of it by Restart or by FetchPushes.
 */
namespace Fernreach.Journeys.Economy.Gifts;

public sealed class GiftJourneys
{
    private const string PlayTimeButton = "99999";

    [Fact]
    public void The_sign_in_opens_once_a_day_and_goes_on_after_a_gap()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int gold = game.Gold();

        // A default LastDay makes the sign-in due, and the restart lets it open at the first of 28
        // days.
        game.Edit(player => player.Get<DailySignIn>().State.LastDay = default)
            .Restart()
            .WaitFor("1/28")
            .TakeDailyGift();
        // The flag may be up only while a notices window is open; up without one, it fails the
        // test.
        Assert.False(
            game.Read(() =>
                JxActiveRechargeData.GetInstance().IsShowActivePanel && Scene.Find<JxNoticesWindow>() == null
            )
        );

        // Pass gives the window time to open, so that its absence means it will not come a second
        // time that day.
        Assert.False(game.Restart().Pass(2).Sees("SignInWindow"));
        Assert.Equal(gold + 500, game.Gold());
        // Ten days go by and the count moves from 1 to 2: a gap neither starts it over nor counts
        // the missed days.
        game.Skip(TimeSpan.FromDays(10)).Restart().WaitFor("2/28");
    }

    [Fact]
    public void A_midnight_that_is_told_with_the_claim_does_not_open_the_calendar_again()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Edit(player => player.Get<DailySignIn>().State.LastDay = default).Pass(3);
        // Both midnights are fetched while the gift is still unclaimed, so the claim is what tells
        // the client of the day; the Pass after it leaves time for a wrong second opening to show.
        for (int midnight = 0; midnight < 2; midnight++)
            game.Skip(TimeSpan.FromDays(1)).FetchPushes();
        game.TakeDailyGift().Pass(5);
        Assert.False(game.Sees("SignInWindow"));
    }

    [Fact]
    public void A_change_of_scene_under_a_notice_lets_tutorials_and_gifts_go_on()
    {
        const int MeadowWay = 110700001;
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The notice is opened by hand and raises the flag. Nobody closes it before the change of
        // scene, so the flag has to come down with the scene.
        game.Run(() =>
        {
            JxNoticeWindowData
                .GetInstance()
                .SetNoticeList([new() { url = "4101", desplayType = JxNoticesWindow.PlainNotice }]);
            JxNoticesWindow.Create();
        });
        Assert.True(game.Read(() => JxActiveRechargeData.GetInstance().IsShowActivePanel));

        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(MeadowWay))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay)
            .OnFoot();
        Assert.False(game.Read(() => JxActiveRechargeData.GetInstance().IsShowActivePanel));
    }

    [Fact]
    public void Play_time_counts_only_in_the_game_and_the_last_gift_closes_the_window()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int gold = game.Gold();
        // The skipped half hour was not played and must not count, so the gift is still to come.
        // It then has to be earned by letting the game run, hence the long limit of the next wait.
        game.Skip(TimeSpan.FromMinutes(30)).Restart().Click(PlayTimeButton).WaitFor("Soon");

        game.WaitUntil(() => game.CanClick("Claim"), "the first gift", seconds: 125).WaitFor("Ready now");
        game.Click("Receive").WaitFor("Ready in").WaitFor("Soon");
        Assert.Equal(gold + 100, game.Restart().Gold());

        // Four gifts claimed and 61 minutes played leave one gift to receive. Taking it closes the
        // window and removes the button, which the next day's push brings back.
        game.Edit(player =>
            (player.Get<OnlineGifts>().State.Claimed, player.Get<OnlineGifts>().State.Played) = (
                4,
                TimeSpan.FromMinutes(61)
            )
        );
        game.Restart().Click(PlayTimeButton).Click("Receive").WaitForGone("Play Gifts").WaitForGone(PlayTimeButton);
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().WaitFor(PlayTimeButton);
    }

    [Fact]
    public void Play_gifts_that_were_ready_at_midnight_come_by_mail()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // With 21 minutes played there are gifts ready that nobody claims before the day turns.
        game.Edit(player => player.Get<OnlineGifts>().State.Played = TimeSpan.FromMinutes(21));
        game.Skip(TimeSpan.FromDays(1)).Restart().ClosePopUps().Click("Mail").Click("Unclaimed play gifts");
        // The gold is read with the mail already open, so the 450 are what GetBtn collects and
        // nothing earlier.
        int gold = game.Gold();
        game.Click("GetBtn").WaitFor(() => !HttpMgr.IsBusy).Pass(1);
        Assert.Equal(gold + 450, game.Gold());
    }

    [Fact]
    public void Crystals_bought_from_the_daily_packs_earn_one_pack_and_a_rebate()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int gold = game.Gold();

        // A single $1 purchase has to serve twice: it makes the day's pack claimable and it earns
        // a spin.
        game.Click("Packs")
            .WaitFor("$1 to go")
            .Click("Get crystals")
            .Click("$1")
            .Click("Pay nothing")
            .Click("Got it")
            .Click("JxShop/BackButton");
        game.WaitFor("Tomorrow")
            .Click("Claim")
            .WaitFor("Claimed")
            .Click("BackButton")
            .Click("Rebate")
            .WaitFor("Spins: 1");

        game.Restart().Click("Packs").WaitFor("Paid today: $1").WaitFor("Tomorrow");
        Assert.Equal(gold + 2000, game.Gold());
    }

    [Fact]
    public void Daily_packs_start_over_at_once_with_the_day_that_was_paid_meanwhile()
    {
        // Eight paid days with packs 0 to 5 claimed leave one pack of the round. Claiming it pays
        // 5000 and uses up seven days, so the label shows 1, and that day's first pack pays
        // another 2000 at once.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            (player.Get<DailyPacks>().State.Days, player.Get<DailyPacks>().State.Claimed) = (8, [0, 1, 2, 3, 4, 5])
        );
        int gold = game.Gold();
        game.Click("Packs").Click("Claim").WaitFor("Day 1").Click("Claim").WaitFor("Claimed").Pass(1);
        Assert.Equal((gold + 5000 + 2000, "1"), (game.Gold(), game.TextOf("Days/Label")));
    }

    [Fact]
    public void Whatever_is_bought_first_on_a_day_lights_the_dot_of_its_pack()
    {
        const string Packs = "20004";
        using var game = Game.Start(PreparedSave.WellStocked);
        Assert.False(game.HasDot(Packs));
        // The purchase is made in the gift bag mall and not among the packs, to show that the
        // place of buying does not matter.
        game.Click("GiftBagMall").Click("JxGiftBagMall/Next").Click("Buy for $20").Click("Pay nothing");
        game.WaitFor("Bought").WaitUntil(() => game.HasDot(Packs), "the dot");
    }

    [Fact]
    public void The_dots_of_a_daily_pack_and_a_rebate_light_and_clear()
    {
        const string Packs = "20004",
            Rebates = "20006";
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals());
        game.WaitUntil(() => game.HasDot(Packs) && game.HasDot(Rebates), "both dots");

        // One payment earns one day, so Day2 is refused while Day1 can be claimed.
        game.Click("Packs").Click("Day2").WaitFor("You have not earned that pack yet.");
        game.Click("Day1").WaitFor("Claimed").Click("BackButton");
        // The only spin is used here, after which the window asks for another purchase. With the
        // pack claimed as well, neither dot has a reason to stay.
        game.Click("Rebate").Click("Spin").WaitFor("Buy a pack of crystals to earn a spin.").Click("BackButton");

        game.WaitFor("Offers").Pass(1);
        Assert.False(game.HasDot(Packs) || game.HasDot(Rebates));
    }

    [Fact]
    public void Mystic_gifts_are_bought_in_their_order()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();
        Assert.False(game.Click("Mystery").WaitFor("Buy for $1").Sees("Buy for $2"));

        // The order matters: each price comes on sale once the one before it is bought. The loop
        // stops short of $10, so that after the restart one gift is still for sale and the one
        // before it is marked as bought.
        foreach (int price in (int[])[1, 2, 5])
            game.Click($"Buy for ${price}").Click("Pay nothing");

        game.WaitFor("Buy for $10")
            .Restart()
            .Click("Mystery")
            .WaitFor("Buy for $10")
            .Click("Previous")
            .WaitFor("Bought");
        Assert.Equal(crystals + 480, game.Crystals());
    }
}
