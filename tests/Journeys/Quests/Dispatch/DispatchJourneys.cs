/*
 * Plays the dispatch missions through the game's own screens and compares what the windows show
 * with what the player's data holds. A test starts a prepared save, clicks its way to the board,
 * lets time pass with Skip, and uses Restart where the outcome must come from saved state. Edit
 * reaches into the DispatchBoard for what clicking cannot bring about; slot 0 there is what the
 * screen names Mission0, and several tests rely on that pairing. The tests of limited missions
 * share OfferLimited, which puts such a mission into that slot while the board is closed.
 */
namespace Fernreach.Journeys.Quests.Dispatch;

public class DispatchJourneys
{
    [Fact]
    public void A_mission_is_sent_survives_a_restart_and_pays_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.PrepareMission().Click("Choose team").WaitFor("JxEnterGameUI").Click("BackButton").WaitFor("100%");
        game.Click("Send them").WaitFor("Back in").Restart().Click("Adventure").Click("Missions").WaitFor("Under way");
        int mission = 0;
        // The id is read while the slot still holds the mission, because the second claim below
        // has to name it after the first has been paid.
        game.Edit(player => mission = player.Get<DispatchBoard>().State.Slots[0].MissionId);

        game.Skip(TimeSpan.FromHours(2)).WaitFor("Success", 90).Restart().OnFoot().Pass(2);
        // The dot is looked for after a restart, so it has to follow from the saved outcome and
        // not from having watched the mission end.
        Assert.True(game.HasDot("5_FightButton"));
        game.Click("Adventure").Click("Missions").Click("Mission0/Reward").Click("Claim");
        game.Click("Got it").WaitFor("You have claimed this reward.");
        // The second claim goes out as a bare request, past the window, so that it is the answer
        // to the request which refuses it and not just a button that has gone.
        game.Run(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_SEND_TASK_251147,
                new getSendTaskRewardCS { sendTaskId = mission }
            )
        );
        game.WaitFor("There is nothing to claim.");
    }

    [Fact]
    public void A_team_is_picked_against_the_missions_demands_and_cannot_join_a_second_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        var starter = game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0]);
        // The expected power comes from the game's own calculation, so a change to the creature's
        // values does not break the test: the window must go from 0 to exactly this figure.
        int power = game.Read(() => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(starter));
        game.Click("Adventure").Click("Missions").Click("Mission0/Prepare").Click("Choose team").WaitFor("Mission/Now");
        Assert.Equal("0", game.TextOf("Mission/Now"));
        game.Click($"{starter.id}/Pet");
        Assert.Equal($"{power}", game.TextOf("Mission/Now"));

        game.Click("BackButton").Click("Send them").WaitFor("Back in").Click("BackButton");
        game.Click("Mission1/Prepare").Click("Choose team").WaitFor("Mission/Now");
        // The first team is still away, so its member must not even be listed for the second
        // mission.
        Assert.False(game.Sees($"{starter.id}/Pet"));
    }

    [Fact]
    public void A_level_gained_meanwhile_changes_neither_the_prospects_nor_the_reward_of_a_team_that_is_away()
    {
        // The level is 30 when the mission is sent and 40 while the team is away. Demands worked
        // out afresh from the player's level would then differ from the text kept in asked.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Profile>().State.Level = 30);
        string asked = game.PrepareMission().TextOf("DispatchDetails/Asked/Value");
        game.Click("Send them").WaitFor("Back in").Edit(player => player.Get<Profile>().State.Level = 40);

        game.Restart().Click("Adventure").Click("Missions").Click("Mission0/Look").WaitFor("Back in");
        Assert.Equal(asked, game.TextOf("DispatchDetails/Asked/Value"));

        string promised = game.TextOf("DispatchDetails/Rewards");
        int gold = game.Gold();
        // Payouts is pinned to 1 before the mission ends, so that the gold gained can be held
        // against the single amount that the details promised.
        game.Edit(player => player.Get<DispatchBoard>().State.Slots[0].Payouts = 1)
            .Skip(TimeSpan.FromHours(3))
            .Restart();
        game.Click("Adventure").Click("Missions").Click("Mission0/Reward").Click("Claim").Click("Got it");
        game.WaitFor("You have claimed this reward.");
        // The spaces around the number keep a part from matching the whole: a gain of 500 looks
        // for " 500 ", which "1,500" does not contain. N0 writes the thousands separator that the
        // window uses.
        Assert.Contains($" {game.Gold() - gold:N0} ", promised);
    }

    [Fact]
    public void A_mission_that_is_over_shows_its_team_as_it_set_out()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        string power = game.PrepareMission().TextOf("DispatchDetails/TeamPower/Value");
        game.Click("Send them").WaitFor("Back in").Skip(TimeSpan.FromHours(3));
        game.Edit(player =>
        {
            // Taking the first member out of the roster while the slot still lists it shows where
            // the power comes from: a sum over the roster would now lack that creature.
            var sent = player.Get<DispatchBoard>().State.Slots[0].Team[0];
            player.Get<Roster>().Remove(player.Get<Roster>().All.First(card => card.id == sent.id));
        });
        game.Restart().Click("Adventure").Click("Missions").Click("Mission0/Reward").WaitFor("Claim");
        Assert.Equal(power, game.TextOf("DispatchDetails/TeamPower/Value"));
    }

    [Fact]
    public void A_reward_claimed_on_the_next_day_makes_room_for_that_days_mission()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PrepareMission();
        game.Click("Send them").WaitFor("Back in").Skip(TimeSpan.FromDays(1)).Restart();
        game.Click("Adventure").Click("Missions").Click("Mission0/Reward").Click("Claim").WaitFor("Got it");
        // The notice must stay away both while the reward is on show and after the new mission has
        // taken its place, hence the same check twice.
        Assert.False(game.Sees("A new day has brought other missions."));
        game.Click("Got it").WaitFor("Mission0/Prepare");
        Assert.False(game.Sees("A new day has brought other missions."));
    }

    [Fact]
    public void A_failed_mission_pays_nothing_says_why_and_can_be_swapped()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FailMission();
        game.Click("Mission0/Look").WaitFor("empty-handed").Click("Dismiss").WaitForGone("FailureRule");
        Assert.False(game.Sees("DispatchDetails/Claim"));
        game.Click("BackButton").Click("Mission0/Swap").Click("Confirm").WaitFor("Mission0/Prepare");
    }

    [Fact]
    public void Whoever_has_not_looked_by_midnight_reads_in_a_letter_that_a_mission_failed()
    {
        using var game = Game.Start(PreparedSave.WellStocked).FailMission().Skip(TimeSpan.FromDays(1)).Restart();
        game.OnFoot().Click("Mail").WaitFor("A mission failed");
    }

    [Fact]
    public void A_new_day_ends_the_choice_of_a_team_for_a_mission_that_it_replaces()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The day changes under an open window, without a restart, so the running client itself
        // has to notice it and close the choice.
        game.PrepareMission().Click("Choose team").WaitFor("JxEnterGameUI").Skip(TimeSpan.FromDays(1));
        game.WaitFor("A new day has brought other missions.").WaitForGone("JxEnterGameUI").Click("Mission0/Prepare");
    }

    [Fact]
    public void A_question_about_swapping_a_mission_ends_with_the_mission()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Click("Adventure").Click("Missions");
        game.Click("Mission0/Swap").WaitFor("Confirm").Skip(TimeSpan.FromDays(1)).WaitForGone("Confirm");
        // Swapping once more shows that the question closed by midnight has left nothing behind
        // that would block the next one.
        game.Click("Mission0/Swap").Click("Confirm").WaitForGone("Confirm").WaitFor("Mission0/Prepare");
    }

    [Fact]
    public void A_limited_mission_that_lapsed_during_the_day_has_made_room_by_the_evening()
    {
        // Two steps back lead from the mission's details past the board, so the slot is changed
        // while no board is on show and is read afresh on the way in.
        using var game = Game.Start(PreparedSave.WellStocked).PrepareMission().Click("BackButton").Click("BackButton");
        OfferLimited(game, TimeSpan.FromMinutes(1));
        game.Skip(TimeSpan.FromHours(2)).Click("Missions").WaitFor("Mission0/Prepare");
        Assert.False(game.Sees("Expired"));
    }

    [Fact]
    public void An_open_board_counts_on_while_the_machine_sleeps_and_takes_down_what_has_lapsed()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PrepareMission().Click("BackButton").Click("BackButton");
        OfferLimited(game, TimeSpan.FromHours(6));
        string lapsing = game.Click("Missions").WaitFor("Mission0/Prepare").TextOf("Mission0/Title");
        // Six hours less five leave one hour, and the two that pass bring the countdown below it,
        // to something like 00:59:57, which is what the pattern expects.
        game.Skip(TimeSpan.FromHours(5)).Pass(2);
        Assert.Matches("00:5[0-9:]+ to accept", game.TextOf("Mission0"));

        // This hour uses up the rest while the details are open, so the lapse has to lead back to
        // the board and not just change a row in it.
        game.Click("Mission0/Prepare").WaitFor("Choose team").Skip(TimeSpan.FromHours(1));
        game.WaitFor("This mission is no longer on offer.").WaitFor("Mission0/Prepare");
        Assert.NotEqual(lapsing, game.TextOf("Mission0/Title"));
    }

    [Fact]
    public void A_limited_mission_stays_past_midnight_for_as_long_as_it_says()
    {
        using var game = Game.Start(PreparedSave.WellStocked).PrepareMission().Click("BackButton").Click("BackButton");
        // A full day is sure to cross midnight whatever the hour of the start, and 25.5 less 24
        // hours leaves about 01:29 on the countdown.
        OfferLimited(game, TimeSpan.FromHours(25.5));
        game.Skip(TimeSpan.FromHours(24)).Click("Missions").WaitFor("Mission0/Prepare");
        Assert.Matches("01:[0-9:]+ to accept", game.TextOf("Mission0"));
    }

    [Fact]
    public void A_mission_can_be_swapped_and_needs_a_team()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        string first = game.Click("Adventure").Click("Missions").WaitFor("Mission0/Title").TextOf("Mission0/Title");
        // The old title is awaited to vanish, so the mission that replaces it must bear another
        // title for this to go on.
        game.WaitFor("Mission0/Rewards/AmountLabel").Click("Mission0/Swap").Click("Confirm").WaitForGone(first);
        game.Click("Mission0/Prepare").Click("Send them").WaitFor("Choose a team first.");
        game.Click("BackButton").Click("BackButton").WaitFor("Story Stages");
    }

    /// <summary>
    /// Overwrites slot 0 with a limited mission that lapses after the given time. The deadline is
    /// counted from the sandbox's clock and not the machine's, so that it agrees with the time that
    /// the tests skip. Callers leave the board first and open it again afterwards.
    /// </summary>
    private static void OfferLimited(Game game, TimeSpan time)
    {
        const int Limited = 9;
        game.Edit(player =>
        {
            var slot = player.Get<DispatchBoard>().State.Slots[0];
            (slot.MissionId, slot.Until) = (Limited, game.Sandbox.Time.GetUtcNow() + time);
        });
    }
}
