/*
 * Plays the luck wheel, the weekly offers, the crystal rebates and the patrons' ranking through
 * the windows a player would use. A test starts a Game on a prepared save, clicks its way to a
 * result and compares what the screen shows with what the player then holds. Clock changes decide
 * which round is running, so the first two tests move the time before the player signs in. Most
 * checks follow a restart or the change of a round, so that a result has to outlast the window
 * that showed it.
 */
namespace Fernreach.Journeys.Economy.Wheels;

public sealed class WheelJourneys
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Each_weeks_wheel_stops_on_the_prize_that_reaches_the_bag(int weeks)
    {
        using var game = new Game();
        game.Sandbox.Time.Advance(TimeSpan.FromDays(weeks * Round.Days));
        game.Prepare(PreparedSave.WellStocked).Boot().SignIn().Click("Wheel").WaitFor("30 left");
        var prizes = game.Read(() => JxUIDataMgr.Instance.m_TurntableInfoSC.itemAwardList);
        // Counted in the order of the prizes, so that one index serves both lists.
        var before = prizes.ConvertAll(prize => game.Held(prize.itemId));
        int creatures = game.CreatureCount();

        game.Click("GoBtn")
            .WaitFor("and you have")
            .Click("Confirm")
            .WaitFor("29 left")
            .Click("CloseButton")
            .WaitFor("Wait for the wheel to stop.");
        Assert.DoesNotContain(game.VisibleTexts, text => text.Contains(" won "));
        game.Pass(6);

        // The wheel's result is read from its picture: the slot whose Pos1 stands highest is the
        // one at the top, and its place among its siblings is its index in the prize list.
        int top = game.Read(() =>
            JxUISystem
                .Instance.WindowNamed("JxluckWheel")!
                .Child("Between/Bg")
                .Children.Last(layout => layout.IsActive)
                .Children.Index()
                .MaxBy(slot => slot.Item.Child("Pos1").Position.Y)
                .Index
        );
        var won = prizes[top];
        // A prize of crystals lands in the same count that the price left, so the price is added
        // back. A creature raises the creature count instead of a held count, which is why both
        // differences are summed.
        int paid = won.itemId == (int)ItemId.E_CRYSTAL ? LuckWheel.Price : 0;
        game.Restart().Click("Wheel").WaitFor("29 left").WaitFor("Your place: 1");
        Assert.Equal(won.itemCount, game.Held(won.itemId) - before[top] + paid + game.CreatureCount() - creatures);
    }

    [Fact]
    public void Over_five_weeks_the_wheel_and_the_offers_start_over_and_each_round_is_rewarded_once()
    {
        using var game = new Game();
        game.Skip(TimeSpan.FromDays(4)).Prepare(PreparedSave.WellStocked).Boot().SignIn();
        // Counted in the server's mailbox, so a round rewarded twice would push the count above
        // the number of rounds passed.
        int Letters(string title) =>
            game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All.Count(letter => letter.Title == title));

        // From a Sunday, so that every visit falls in another round.
        foreach (var (rounds, daysAway) in ((int[])[1, 7, 11, 7, 3]).Index())
        {
            // The visits fall on days 4, 5, 12, 23 and 30, and each expects one more letter of
            // both kinds than the last, from 0 to 4.
            Assert.Equal((rounds, rounds), (Letters("The luck wheel"), Letters("Top patrons")));
            game.ClosePopUps().Click("Mystery").Click("Buy for $1").Click("Pay nothing").WaitFor("Buy for $2");
            game.Click("BackButton").Click("Wheel").WaitFor("30 left").Click("GoBtn");
            // The price is asked about once.
            if (rounds == 0)
                game.Click("Confirm");
            game.WaitFor("29 left");
            game.Skip(TimeSpan.FromDays(daysAway)).Restart();
        }
    }

    [Fact]
    public void Packs_of_crystals_earn_rebates_that_pay_what_the_light_stops_on()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            Array.ForEach([0, 0, 2], pack => player.PayForCrystals(pack))
        );
        // What the player has chosen to spin for outlasts the day.
        game.Click("Rebate").Click("660").Skip(TimeSpan.FromDays(1)).FetchPushes().Pass(2);

        // The chosen 660 goes first, then the two packs of 60.
        foreach (int pack in (int[])[660, 60, 60])
        {
            int crystals = game.Crystals();
            game.Click("Spin").Pass(1).Press(Key.Escape).WaitUntil(() => game.Crystals() > crystals, "the rebate");
            string share = game.Read(() =>
                Scene.Find<JxRechargeShopRun>()!.m_Obj.Single(light => light.IsActive).Parent!.Child<Label>("Rate").Text
            );
            // Whole-number division drops the fraction: "+33%" of 60 would pay 19.
            Assert.Equal(crystals + pack * int.Parse(share.Trim('+', '%')) / 100, game.Crystals());
        }

        game.Restart().Click("Rebate").WaitFor("Buy a pack of crystals to earn a spin.");
    }

    [Fact]
    public void Two_players_see_each_other_in_a_ranking()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals(1));
        var rival = game.Join(PreparedSave.WellStocked, "Rival");
        game.Click("Patrons").WaitFor("Realm: Fernreach Vale");
        Assert.Equal(("1", "Tier Three"), (game.TextOf("Own/Tip1"), game.TextOf("Own/Tip4")));

        rival.Edit(player => player.PayForCrystals(4)).Restart().Click("Patrons").WaitFor(game.Name);

        // The ranking was left open, so the rival has to appear without another click.
        game.WaitFor("Rival");
        Assert.Equal(("2", "Tier One"), (game.TextOf("Own/Tip1"), rival.TextOf("Own/Tip4")));
    }
}
