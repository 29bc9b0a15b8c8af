/*
 * Clicks a task in the tracker and waits for the talk at its destination, which shows that the
 * character was led there, then hears it out to reach the starter choice or the next task.
 */
namespace Fernreach.Journeys.Tasks;

public sealed class TrackerJourneys
{
    [Fact]
    public void The_tracker_leads_a_new_player_to_the_starter()
    {
        using var game = Game.Start(PreparedSave.NewPlayer, TutorialSteps.Unguided);
        game.OnFoot().Click("A Partner for the Road").WaitFor("there you are").HearOut().WaitFor("RedBall");
    }

    [Fact]
    public void The_tracker_walks_to_the_hand_in_and_then_shows_the_next_task()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OnFoot().Click("Kettle's Always On").WaitFor("So you are").HearOut().Click("Hand in");
        game.WaitFor("Task complete!").Pass(1).Click("Thank you").WaitFor("The Boy on the Road");
    }
}
