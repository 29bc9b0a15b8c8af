/*
 * Plays through buying pass days and claiming the gifts those days earn, by clicking visible texts
 * and object paths in a started game. Both tests pay through Buy, which hands the game back once
 * the purchase window is gone, so that further waits can be chained on it. A restart comes before
 * the last checks, which then read what was kept and not what a window last showed.
 */
namespace Fernreach.Journeys.Economy.Cards;

public sealed class CardJourneys
{
    [Fact]
    public void A_locked_perk_leads_to_its_card_which_works_at_once_and_lapses()
    {
        // Emptying Ends leaves no card running, so the shop offers its buying wording in place of
        // the perk.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<MonthCards>().State.Ends.Clear());
        string buy = game.Wording("CONFIRM_BUY");

        Buy(game.Click("Shop").Click(buy), "$5")
            .WaitFor("Your pass is now active.")
            .WaitUntil(() => game.TextOf("DaysLeft/Value") == "30", "the new days");

        game.Click("MonthCard_UI_Root/CloseButton").Click("Shop").WaitFor("Reed Orb");
        // The 30 days skipped use up the 30 bought, so the next start finds the perk locked again.
        game.Restart().Click("Shop").WaitFor("Reed Orb").Skip(TimeSpan.FromDays(30));
        game.Restart().Click("Shop").WaitFor(game.Wording("UNLOCK_MONTH"));
    }

    [Fact]
    public void Bought_days_of_both_cards_earn_a_gift_once_and_the_welcome_days_do_not()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Levels>().RaiseTo(12));
        var (crystals, creatures) = (game.Crystals(), game.CreatureCount());
        game.Click("MonthCardGift").Click("Season gift");

        Buy(game.Click("See the passes").WaitFor("365"), "$13").Click("MonthCard_UI_Root/CloseButton");
        // One purchase fills only one card's count; the gift needs 90 of 90 on both.
        game.WaitFor("Wayfarer's Pass: 90/90 days").WaitFor("Patron's Pass: 0/90 days");
        Buy(game.Click("See the passes"), "$13")
            .Click("MonthCard_UI_Root/CloseButton")
            .WaitFor("Month/RedDot")
            .WaitFor("Season/RedDot")
            .Click("Claim")
            .WaitForGone("Season/RedDot")
            .WaitFor("Gourdle");

        game.Restart()
            .Click("MonthCardGift")
            .WaitFor("Claim")
            .Click("Season gift")
            .WaitFor("Claimed")
            .Click("Year gift")
            .WaitFor("See the passes");
        Assert.Equal((crystals + 900, creatures + 1), (game.Crystals(), game.CreatureCount()));
    }

    private static Game Buy(Game game, string price) =>
        game.Settle().Click("Buy days").Click(price).Click("Pay nothing").WaitForGone("MonthCardBuy_UI_Root");
}
