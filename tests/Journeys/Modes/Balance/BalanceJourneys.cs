/*
 * Takes a run of the Draft Cup from the bought entry through the picks and duels to its reward.
 * The journeys drive the windows and reach into the saved run where playing on would take too long
 * or the screen does not show the number. They also restart the client or the server at different
 * stages, to check what a run keeps and what it loses.
 */
namespace Fernreach.Journeys.Modes.Balance;

public sealed class BalanceJourneys
{
    [Fact]
    public void An_entry_is_bought_drafted_fought_to_its_limit_and_paid()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        var crystals = game.Crystals();
        string offer = game.BuyDraftEntry().TextOf("Offer0/Name");
        game.Click("Offer0/Moves").WaitForGone("Offer1").Click("CloseButton");
        game.Click("Reroll").Click("Confirm").Settle();
        // The name must differ from the one read before the reroll. Entry and reroll together have
        // cost 60 crystals by now, and the label shows 20.
        Assert.NotEqual(offer, game.TextOf("Offer0/Name"));
        Assert.Equal(("20", crystals - 60), (game.TextOf("Price/Label"), game.Crystals()));

        game.PickDraft()
            .WaitFor("Click one to set its moves")
            .Click("Six/Slot3")
            .Click("Sheet/Moves")
            .Click("Place1")
            .DoubleClick("Others/Entry");
        Assert.False(game.Sees("It has that move already."));
        string move = game.TextOf("Place1/Name");
        game.Click("Editor/Save").Click("Confirm").WaitFor("Editor/Saved").Click("CloseEditor").Click("Sheet/Moves");
        Assert.Equal(move, game.TextOf("Place1/Name"));
        game.Click("JxJdlsWindow/BackButton").WaitFor("Slot2/Tip");
        Assert.False(game.Sees("Slot3/Tip"));

        game.Click("StartMatch").Click("CancelMatch").Click("StartMatch").AtCommand().Click("Give up").Click("Confirm");
        game.WaitFor("Defeat0", 40);
        // With 4 wins and 2 defeats the next match ends the run whichever way it goes, at the
        // fifth win or the third defeat. The rest of the journey therefore follows the result
        // instead of demanding a win.
        game.Edit(player =>
        {
            var run = player.Get<DraftCup>().State.Run!;
            (run.Wins, run.Defeats) = (4, 2);
        });
        bool hasWon = game.Click("StartMatch").AtVersus().PlayMatch().Sees("Won");
        Assert.Equal(hasWon, game.Sees("Wins in this cup"));
        game.LeaveBattle().WaitFor(hasWon ? "The Draft Cup is yours!" : "The run is over");
        game.Click("ClaimReward").WaitFor("JxComeShowReward").Pass(1).Press(Key.Escape);
        game.WaitFor("Entries left: 2");
        // From 1000 crystals, a win leaves 1060 and a defeat 1010.
        Assert.Equal(crystals - 60 + (hasWon ? 120 : 70), game.Crystals());
    }

    [Fact]
    public void A_run_outlasts_a_restart_is_found_at_the_steward_and_can_be_given_up()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Picking stops after the second pick, so the offer noted here belongs to the third and
        // must be the same when the run is found again.
        string offer = game.BuyDraftEntry().PickDraft(last: 2).TextOf("Offer1/Name");

        game.Restart().OpenContest("JDLS").WaitFor("I do the paperwork", 60);
        new Newcomer(game).PlayUntil(() => game.Sees("Pick 3 of 6"), "the picks");
        Assert.Equal(offer, game.TextOf("Offer1/Name"));

        var gold = game.Gold();
        game.PickDraft(first: 3).Click("GiveUp").Click("Confirm").WaitFor("The run is over");
        game.Click("JxJdlsWindow/BackButton").WaitFor("Claim your reward first.");
        game.Click("ClaimReward").WaitFor("JxComeShowReward");
        Assert.Equal(gold + 1000, game.Restart().Gold());
    }

    [Fact]
    public void A_restart_of_a_shared_server_costs_the_run_nothing_and_quitting_the_game_in_a_duel_loses_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.BuyDraftEntry().PickDraft(last: 2).Click("Reroll").Click("Confirm").Settle();
        // Crystals are counted after the entry and the reroll are paid, so the later comparison
        // covers the called-off match alone.
        var (offer, crystals) = (game.TextOf("Offer0/Name"), game.Crystals());
        game.Sandbox.RestartServer();
        game.PickDraft(first: 3).Click("Six/Slot2");
        game.WaitFor("Sheet/Moves").WaitFor(offer);

        game.Click("JxJdlsWindow/BackButton").Click("StartMatch").Settle().Sandbox.RestartServer();
        game.WaitFor(game.Wording("MATCH_FAILED"), 30).Click("Got it");

        game.Click("StartMatch").AtCommand().Sandbox.RestartServer();
        game.WaitFor("The match was called off. It does not count, and costs you nothing.", 40)
            .WaitFor("StartMatch", 30)
            .Pass(12);
        Assert.False(game.Sees("Defeat0"));
        Assert.Equal(crystals, game.Crystals());

        // The setting is followed by a restart before the duel begins. The restart during the duel
        // is the one that must cost a defeat.
        game.Sandbox.ClosesWithItsPlayer = true;
        game.Sandbox.RestartServer();
        game.Click("StartMatch").AtCommand().Sandbox.RestartServer();
        Assert.Equal(1, Defeats());

        // Reads the defeats from the saved run. It needs a run in progress, as State.Run is taken
        // to be present.
        int Defeats()
        {
            int count = 0;
            game.Edit(player => count = player.Get<DraftCup>().State.Run!.Defeats);
            return count;
        }
    }
}
