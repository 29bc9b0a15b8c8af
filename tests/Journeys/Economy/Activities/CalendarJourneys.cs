/*
 * Follows the activities over days and weeks by moving the clock between visits. The long journey
 * walks through Visits, spends and claims in the early rounds, and then counts the letters that
 * the server has sent for unclaimed prizes. The shorter ones keep a window open across midnight or
 * bring back an old save. ClaimThePerks and ClaimTheRound both rely on ClaimAll, which finds its
 * buttons through Dotted and insists that there is at least one to claim.
 */
namespace Fernreach.Journeys.Economy.Activities;

public sealed class CalendarJourneys
{
    private const int HundredCoinPack = 7;

    /// <summary>Counted from a Sunday, the last day of a round. Nobody plays for ten days after the eighth.</summary>
    private static readonly int[] Visits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 19, 20, 22, 27, 29, 35];

    /// <summary>
    /// The first name opens the centre and the whole list is then used as its tabs, so all of them
    /// must have something to claim after Spend.
    /// </summary>
    private static readonly string[] Counting =
    [
        "Temple Bells",
        "Market Week",
        "Top-Up Trail",
        "Baker's Dozen",
        "Mill Wheel",
    ];

    [Fact]
    public void Five_weeks_bring_each_round_its_notice_its_prizes_and_its_mail()
    {
        using var game = new Game();
        // Four days lead to the Sunday that Visits counts from. One more would already be in the
        // next round, as the midnight tests use it.
        game.Skip(TimeSpan.FromDays(4))
            .Prepare(PreparedSave.WellStocked, player =>
            {
                var news = player.Get<RoundNews>().State;
                news.Told = news.Offered = 0;
                WelfareJourneys.TakeTheLevelGifts(player);
            })
            .Boot()
            .SignIn()
            .Run(() => ActivityClaims.CheckNoLongerDisplay(true));
        int last = 0;

        foreach (int day in Visits)
        {
            if (day > 0)
                game.Skip(TimeSpan.FromDays(day - last)).Restart();
            // A round opens with its notice, and the next visit with its offer.
            int visit = Visits.Count(other => other <= day && (other + 6) / 7 == (day + 6) / 7);
            // Dividing day + 6 by 7 numbers the rounds: day 0 gives 0, days 1 to 7 give 1, day 8
            // gives 2 and day 19 gives 3. Days 0, 1, 8, 19, 22 and 29 are thus first visits, and
            // days 2, 20, 27 and 35 are second ones.
            if (visit == 1)
                game.Click("Got it").WaitForGone("Got it");
            if (visit == 2)
            {
                Assert.False(game.Pass(2).Settle().CanClick("PortraitButton"));
                game.Press(Key.Escape);
            }
            Assert.True(game.OnFoot().Pass(2).CanClick("PortraitButton"));
            last = day;

            // The login gift goes by days played: day 29 is the fourteenth visit, so day 35 is the
            // first without it. The goals go by the calendar and are gone from day 14.
            ClaimThePerks(game, isFortnightOver: day == Visits[^1]);
            Assert.Equal(day < 14, game.Sees("Goals"));
            // These are the first visits of the first three rounds. The third is spent in but not
            // claimed, which leaves its prizes to the mail.
            if (day is 0 or 1 or 8)
                Spend(game);
            if (day is 0 or 1)
                ClaimTheRound(game);
        }

        var letters = game
            .Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All)
            .CountBy(letter => letter.Title)
            .ToDictionary();
        // Only the third round's tiers were left unclaimed, and of five ranking letters the first has run out.
        Assert.All(
            [
                "Temple Bells",
                "Market Week",
                "Top-Up Trail",
                "Baker's Dozen",
                "Mill Wheel",
                "Velvet Trail",
                "On the House",
                "Carousel",
                "Seven-Day Goals",
            ],
            title => Assert.Equal(1, letters[title])
        );
        Assert.Equal(4, letters["Collectors' Cup"]);
        Assert.False(game.CanClick("LoginReward"));
    }

    [Fact]
    public void An_open_centre_moves_on_to_the_new_round_at_midnight()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals(1));
        game.OpenEvent("Top-Up Trail").WaitFor("this week: $5");

        // The window stays open and the game is not restarted, so the fall from $5 to $0 must come
        // from the pushes.
        game.Skip(TimeSpan.FromDays(5)).FetchPushes().Settle().Click("Top-Up Trail").WaitFor("this week: $0");

        Assert.True(game.Sees("Until Sunday 22 March"));
    }

    [Fact]
    public void An_open_lounge_moves_on_to_the_new_round_at_midnight()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.PayForCrystals(1));
        game.Click("Lounge").Click("Velvet Trail").WaitFor("this week: $5");

        game.Skip(TimeSpan.FromDays(5)).FetchPushes().Settle().Click("Velvet Trail").WaitFor("this week: $0");
    }

    [Fact]
    public void An_old_save_starts_its_once_only_activities_on_the_day_that_it_comes_back()
    {
        using var game = FirstSave.Open().Boot().SignIn();

        game.ClosePopUps().OpenPerk("Login Gift").WaitFor("Days counted: 1").Click("BackButton");
        game.Click("Goals").WaitFor("Ends in 13d");
        // 10921 seconds are 3 hours, 2 minutes and 1 second. Below one day the text changes from
        // days to a clock.
        Assert.Equal("Ends in 03:02:01", game.Read(() => Countdown.InDays("SEVEN_LEAVE_TIME_TIP", 10921)));
    }

    private static void ClaimThePerks(Game game, bool isFortnightOver)
    {
        Assert.True(game.HasDot("_WearButton"));
        game.OpenPerk("Mealtimes");
        Assert.Equal(!isFortnightOver, game.Sees("Login Gift"));
        foreach (
            string tab in (string[])["Mealtimes", "Pass Perks", .. isFortnightOver ? [] : (string[])["Login Gift"]]
        )
            ClaimAll(game.Click(tab));
        Assert.False(game.Click("BackButton").HasDot("_WearButton"));
    }

    /// <summary>
    /// Creates progress for the round on the server through a purchase, spent crystals and ten
    /// summons that are only reported. ClaimTheRound needs this first, or its tabs would have no
    /// dot.
    /// </summary>
    private static void Spend(Game game)
    {
        game.Edit(player =>
        {
            player.PayForCrystals(HundredCoinPack);
            player.Get<Inventory>().Charge(ItemId.E_CRYSTAL, 500);
            player.Raise(new Summoned(10));
        });
        Assert.True(game.FetchPushes().Click("Got it").HasDot("_ActivityButton"));
        Assert.True(game.HasDot("20009"));
    }

    private static void ClaimTheRound(Game game)
    {
        game.OpenEvent(Counting[0]);
        Array.ForEach(Counting, name => ClaimAll(game.Click(name)));
        game.Click("BackButton").Click("Lounge");
        Array.ForEach(["Velvet Trail", "On the House", "Carousel", "Glass Cabinet"], name =>
            ClaimAll(game.Click(name))
        );
        Assert.False(game.Click("CloseButton").HasDot("20009"));
    }

    /// <summary>Taps the buttons that carry a dot, of which there must be one, until none is left.</summary>
    private static void ClaimAll(Game game)
    {
        Assert.NotNull(Dotted(game));
        while (Dotted(game) is { } pixel)
        {
            // The screen is searched again after each tap, because a claim can change the buttons.
            // A creature among the prizes opens its own page, which has to be closed before the
            // search goes on.
            game.ClickAt(pixel).Settle();
            if (game.Sees("JxPetShow"))
                game.Click("Keep");
        }
    }

    /// <summary>
    /// Returns the point of the first button with a visible dot. With none, the query yields null,
    /// which does not match the list pattern, and so the result is null and ends the loop in
    /// ClaimAll.
    /// </summary>
    private static Vector2? Dotted(Game game) =>
        game.Settle()
            .Read(() =>
                ScreenQuery
                    .Tappables()
                    .Where(tap =>
                        tap.Box.Object is { Name: "GetButton" or "Btn" } button
                        && button.Find("RedPoint") is { IsActive: true }
                    )
                    .Select(tap => new[] { tap.Point.X, tap.Point.Y })
                    .FirstOrDefault()
            )
            is [var x, var y]
            ? new(x, y)
            : null;
}
