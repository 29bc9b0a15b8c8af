/*
 * Plays through the event centre, the perks, the lounge and the seven-day goals as a player would,
 * by clicking named buttons and waiting for texts. A journey starts from a prepared save, adjusts
 * the player on the server where needed, and ends by comparing gold, crystals, items or dots with
 * what was read earlier. Many restart the game before that comparison, so that the result comes
 * from the saved state and not from what a window still shows. The order of clicks matters, since
 * each one needs the page that the one before it opened.
 */
namespace Fernreach.Journeys.Economy.Activities;

public sealed class ActivityJourneys
{
    private const int TaskAfterBram = 130100090;
    private const int LevelOfEvents = 13;
    private const int Tonic = 100300001;
    private const int StrongTonic = 100300002;

    [Fact]
    public void A_newcomer_sees_nothing_until_Bram_is_beaten_and_no_paid_offer_before_level_20()
    {
        // Starting at 12, one below LevelOfEvents, makes the rise to 13 happen during play. The
        // entries are then shown to be missing because of the story and not because of the level.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 12).OnFoot();
        game.Edit(player => player.Get<Levels>().RaiseTo(LevelOfEvents));
        game.FetchPushes().Pass(1);
        // Absence cannot be waited for, so the pushes are fetched and a second passes before the
        // look. Otherwise the check could succeed merely because nothing had arrived yet.
        Assert.DoesNotContain(["Events", "Perks", "Goals", "_PayBtn", "LoginReward", "Play Gift"], game.CanClick);

        game.Edit(player =>
        {
            player.Get<TaskLog>().SkipStoryTo(TaskAfterBram);
            player.Get<TaskLog>().SendAll();
        });
        // The two waits come first, so that the missing pay button is judged when the other
        // entries are already on screen.
        Assert.False(game.Pass(2).FetchPushes().WaitFor("Goals").WaitFor("Play Gift").Sees("_PayBtn"));
        game.OpenEvent("Swap Meet");
        Assert.DoesNotContain(["Top-Up Trail", "Collectors' Cup"], game.Sees);
        game.Click("BackButton").Click("LoginReward").WaitFor("Days counted: 1");
        Assert.DoesNotContain(["Acorn Fund", "VIP Gifts"], game.Sees);
    }

    [Fact]
    public void The_login_gift_leads_to_its_page_before_the_level_of_events()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(TaskAfterBram);
            player.Get<Levels>().RaiseTo(LevelOfEvents - 1);
        });

        // At level 12 the tap on the activity list only brings up the number 13, and the login
        // page has to stay open behind it.
        game.OnFoot()
            .Click("LoginReward")
            .WaitFor("Days counted")
            .Click("ActivityList/Own")
            .WaitFor($"{LevelOfEvents}");
        Assert.True(game.Sees("Days counted"));
    }

    [Fact]
    public void Bought_crystals_earn_tiers_in_the_centre_and_the_lounge_which_are_claimed_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Read before the purchase, so the sum at the end covers the gold of all the claims
        // between.
        int gold = game.Gold();

        game.OpenEvent("Double Crystals")
            .Click("Take me there")
            .Click("$10")
            .Click("Pay nothing")
            .Click("Got it")
            .Click("BackButton");
        Assert.True(game.HasDot("_ActivityButton"));
        game.OpenEvent("Top-Up Trail").Click("0/GetButton").WaitFor("Claimed");
        game.Click("Baker's Dozen").WaitFor("2 of 3 left").Click("1/GetButton").WaitFor("2 of 3 left");
        game.Click("Mill Wheel").Click("RewardItem_00/GetButton").WaitFor("Claimed");
        game.Click("Token Stall").Click("1/GetButton").Click("Confirm").WaitFor("Your points: 5");
        // The second trade on the same row takes the points from 5 to 0. With two trades made out
        // of 3, the row must say 1 left after the restart.
        game.Click("1/GetButton").Click("Confirm").WaitFor("Your points: 0").Click("BackButton");

        game.Click("Lounge").Click("Velvet Trail").Click("Claim").WaitFor("Claimed");
        game.Click("Glass Cabinet").Click("Exchange").WaitFor("Your points: 0");

        game.Restart().OpenEvent("Top-Up Trail").WaitFor("Claimed").Click("Token Stall").WaitFor("1 of 3 left");
        Assert.Equal(gold + 5000 + 2000, game.Gold());
    }

    [Fact]
    public void Items_are_exchanged_until_the_price_runs_out()
    {
        // Charges all but 11 of the Tonic. The trades below use up 10 of them, which leaves the 1
        // that the last line expects.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Inventory>().Charge(Tonic, player.Get<Inventory>().Count(Tonic) - 11)
        );
        int strong = game.Held(StrongTonic);

        game.OpenEvent("Swap Meet").Click("node_left/JxItemIcon").WaitFor("Where to find").Press(Key.Escape);
        // A tick counts only together with the agreement.
        game.Pass(1).Click("0/GetButton").Click("Don't ask again").Press(Key.Escape);
        game.Pass(1).Click("0/GetButton").Click("Don't ask again").Click("Confirm").WaitFor("4 of 5 left");
        // No Confirm is clicked from here on, because the tick was given together with the
        // agreement. The first click brings the row from 4 to 3 left, and the next is refused for
        // want of the price, not because the row is sold out.
        game.Click("0/GetButton").WaitFor("3 of 5 left").Click("0/GetButton").WaitFor("You do not have");
        game.Click("3/GetButton").WaitFor("0 of 1 left").Click("3/GetButton").WaitFor("There are none of those left");
        game.Click("0/Pos/JxItemIcon").WaitFor("Where to find").Press(Key.Escape);

        Assert.Equal((1, strong + 4), (game.Restart().Held(Tonic), game.Held(StrongTonic)));
    }

    [Fact]
    public void Offers_above_the_VIP_level_name_it_and_VIP_gifts_lead_to_the_lounge()
    {
        // Without points the player is below VIP 2 and VIP 3, so both offers answer with the level
        // that they need.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<VipStanding>().State.Points = 0);
        game.OpenPerk("Oak Fund").Click("Buy for $30").WaitFor("That needs VIP 3").Click("BackButton");
        game.Click("_ActivityButton").Settle().Click("More").Click("On the House").Click("0/GetButton");
        game.WaitFor("That needs VIP 2").Click("VIP Gifts").Click("0/GetButton").WaitFor("Velvet Trail");
    }

    [Fact]
    public void A_VIP_gift_is_bought_at_its_level_and_claimed_and_a_refusal_is_shown()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();

        game.Click("Lounge").Click("Glass Cabinet").WaitFor("That needs a higher VIP level.");
        game.Click("Buy for $1").Pay().Click("Claim").WaitFor("Claimed");
        game.Click("Direction/Right").Click("Buy for $2").Pay().WaitFor("Claim");
        // Settles the second gift on the server while the window still offers it. The click that
        // follows is therefore a claim out of date, and the player must be told so.
        game.Edit(player => player.Get<ActivityBook>().Running.Single(run => run.Plan is VipGifts).Pay(1));
        game.Click("Claim").WaitFor("You have already claimed that.");

        game.Restart().Click("Lounge").WaitFor("Claimed");
        // The two gifts bring 80 and 160, so 240 in all. The refused claim must add nothing to
        // that.
        Assert.Equal(crystals + 80 + 160, game.Crystals());
    }

    [Fact]
    public void Real_deeds_finish_the_first_days_goals_which_earn_a_grand_reward()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Edit(player =>
        {
            // These deeds are only entered in the log, and they stop at two where a goal asks for
            // three, as the (2/3) shows. The wild fight below supplies the missing one by real
            // play.
            var log = player.Get<TaskLog>();
            log.Advance(TaskConditions.DefeatWild, amount: 2);
            log.Advance(TaskConditions.CatchWild, amount: 2);
            log.Advance(TaskConditions.HealTeam, amount: 2);
            log.Advance(TaskConditions.GainCreatureLevels, amount: 3);
        });
        game.Click("Goals").WaitFor("(2/3)").Click("Day 3").WaitFor("in 2 days").Click("CloseButton");
        game.FightWild(Sparring.Frondeer, 1).FightItOut().LeaveBattle();
        // Read after the battle, so that gold won in the fight is not mistaken for a reward.
        int gold = game.Gold();

        // One press takes all that is ready on the day, under its other label too.
        game.Click("Goals").Click("task0/Claim").WaitForGone("task2/Claim");
        game.Click("Growing up").WaitForGone("task0/Claim");
        // The second grand reward is tried first, to show that it is refused while the first one
        // is ready.
        game.Click("Grand Rewards").Click("reward1/GetButton").WaitFor("not earned");
        game.Click("reward0/GetButton").WaitFor("Claimed").Click("Moves").WaitFor("SkillStudyWindow");

        Assert.False(game.Restart().Settle().Sees("20001/RedPoint"));
        Assert.Equal(gold + 200 + 1000, game.Gold());
        // A day later the second day opens and the dot comes back, although it was gone after the
        // claims. Its goal already stands at 3 of 10, so progress made earlier counts.
        game.Skip(TimeSpan.FromDays(1)).Restart().WaitFor("20001/RedPoint").Click("Goals").Click("Day 2");
        game.WaitFor("(3/10)").Click("task1/Go").WaitForGone("Seven-Day Goals");
    }

    [Fact]
    public void A_hurt_team_is_reminded_of_the_nurse_before_it_sets_out_for_a_goal()
    {
        // One hit point on the first member of the team is enough to bring up the reminder. It
        // holds the player back once, and the second press on the same goal sets out.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1
        );
        game.OnFoot().Click("Goals").Click("task0/Go").WaitFor("Your team is hurt.");
        game.Pass(1).Click("task0/Go").WaitForGone("Seven-Day Goals");
    }

    [Fact]
    public void The_dot_of_the_goals_goes_with_the_last_reward_whichever_way_the_player_leaves()
    {
        const int KeeperLevel = 130926004,
            FirstOfDay3 = 130926011;
        // Marks 130926004 and the four ids from 130926011 to 130926014 as claimed. That leaves the
        // first grand reward as the last thing to carry a dot.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<SevenTargets>().State.Claimed.UnionWith([KeeperLevel, .. Enumerable.Range(FirstOfDay3, 4)])
        );
        Assert.True(game.OnFoot().HasDot("20001"));
        game.Click("Goals").Click("Grand Rewards").Click("reward0/GetButton").WaitFor("Claimed");
        // Leaves through a goal's own button instead of closing the window, then gives the dot two
        // seconds to go.
        game.Click("Day 1").Click("task0/Go").WaitForGone("Seven-Day Goals").Pass(2);
        Assert.False(game.HasDot("20001"));
    }

    [Fact]
    public void Each_kind_of_go_to_page_leads_to_its_place()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        foreach (
            int kind in (int[])
                [ActivityKind.GoToLair, ActivityKind.GoToStars, ActivityKind.GoToContest, ActivityKind.GoToVip]
        )
        {
            // Rewrites the kind in the client's own list, so one event can lead to four places in
            // turn. Single throws unless exactly one activity is a go-to page.
            game.Run(() =>
                JxUISystem
                    .Instance.m_JxActivityIngMgr.m_ActivityIngXml_1.Values.Single(activity =>
                        activity.XnlDate_19 == ActivityIngXml_1.GoToPage
                    )
                    .XnlDate_2 = kind
            );

            game.OpenEvent("Double Crystals")
                .Click("Take me there")
                .WaitFor(kind == ActivityKind.GoToVip ? "JxShop" : "JxEnterWinPVE");

            // Each round must end on the main screen, because the next one opens the event from
            // there.
            game.Settle().Click("BackButton").WaitFor("PortraitButton");
        }
    }

    [Fact]
    public void The_next_account_has_none_of_the_first_ones_activities()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals(1));

        // The account changes without a restart. A restart would clear the statics of the client
        // by itself and hide anything that logging out had left behind.
        game.OnFoot()
            .Run(AccountActions.LogOut)
            .QuickStartAnew()
            .SkipOpening()
            .Fill("NameInput", "Wren")
            .Click("Set out")
            .WaitForEntry();

        // Expects both activity lists to be empty, no dot for either entry, and the VIP gifts to
        // be closed for the new account.
        Assert.Equal(
            (0, 0, false, false),
            game.Read(() =>
                (
                    JxUISystem.Instance.m_JxActivityIngMgr.m_ActivityIngXml_3.Count,
                    JxLocalActivityDataMgr.Instance().GetActivityListData()!.activityList.Count,
                    JxUISystem.Instance.m_isRedActivity || JxUISystem.Instance.m_welfareRed,
                    JxCheckActivityPanelMgr.GetInstance().IsActivityOpen(ActivityKind.VipGifts)
                )
            )
        );
    }

    /// <summary>Two activities of one type have a tab each, and each shows and claims its own.</summary>
    [Fact]
    public void The_tabbed_window_tells_activities_of_one_type_apart()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals(2));
        // Read after the prepared payment, so only the claim below can change it.
        int crystals = game.Crystals();

        game.Run(() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ACTIVITYCENTER)).Settle();
        game.Click("Top-Up Trail").WaitFor("$5 topped up").Click("Velvet Trail").WaitFor("$40 topped up");
        // After the claim in one tab the other must not say Claimed, which it would if the two
        // were told apart by type alone. The 60 crystals are those of a single claim.
        game.Settle().Click("Claim").WaitFor("Claimed").Click("Top-Up Trail").Settle().WaitForGone("Claimed");

        Assert.Equal(crystals + 60, game.Crystals());
    }
}
