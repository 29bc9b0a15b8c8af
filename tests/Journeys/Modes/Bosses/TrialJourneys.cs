/*
 * Climbs the floors of the trial, entering at its ring of stones and fighting one battle a floor.
 * One journey follows the daily limit across midnight, the other checks that the opening level is
 * strong enough.
 */
namespace Fernreach.Journeys.Modes.Bosses;

public sealed class TrialJourneys
{
    private const int StarShard = 100500006;

    [Fact]
    public void A_floor_of_the_trial_is_climbed_once_a_day_and_a_battle_over_midnight_counts_for_the_day_before()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var (shards, team) = (game.Held(StarShard), game.Team());
        game.EnterTrial().Click("Bag").WaitFor("Nothing in your bag works in this trial.").FightItOut();
        Assert.True(game.HasWon());
        game.LeaveBattle().OnFoot();
        Assert.Equal(shards + 1, game.Held(StarShard));
        Assert.Equal(team, game.Team());
        game.Run(TrialRing.Enter).WaitFor("The stones are asleep");

        game.Skip(TimeSpan.FromDays(1)).Restart().Run(TrialRing.Enter).WaitFor("Floor 2").Click("Confirm");
        // The day changes in mid-battle. As the win counts for the day before, floor 3 is open at
        // once instead of the stones being asleep.
        game.AtCommand().Skip(TimeSpan.FromDays(1)).FightItOut().LeaveBattle();
        game.Run(TrialRing.Enter).WaitFor("Floor 3");
    }

    [Fact]
    public void The_first_floor_can_be_climbed_at_the_opening_level()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(19));
        // It is an even match, and a defeat costs nothing.
        for (int attempt = 1; !game.EnterTrial().PlayMatch().HasWon(); attempt++)
        {
            // Reached after a defeat: the first four lead to another try, and the fifth fails the
            // test.
            Assert.True(attempt < 5, "Five defeats on the first floor.");
            game.LeaveBattle().OnFoot();
        }
    }
}
