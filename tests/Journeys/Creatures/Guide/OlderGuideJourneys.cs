/*
 * Opens the older move guide directly, picks a learner's home from it, and checks that the player
 * arrives in that scene.
 */
namespace Fernreach.Journeys.Creatures.Guide;

public sealed class OlderGuideJourneys
{
    private const int MeadowWay = 110700001;

    [Fact]
    public void A_creature_that_can_learn_a_move_is_sought_where_it_lives()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Run(() =>
            JxUIWindowMgr.CreateWindow(
                JxWindowID.E_WINDOW_ID_ROAD_LEARNMACHINE,
                ResourceMgr.CreateUiPrefab("JxLearningMachine")
            )
        );
        game.Click("ZyBtn").Click("Find a learner").Click("Meadow Way").Click("Confirm");
        game.WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay).WaitFor("Bag");
        // The guide must have closed itself on the way, leaving the player free to move.
        Assert.False(game.Sees("Find a learner"));
    }
}
