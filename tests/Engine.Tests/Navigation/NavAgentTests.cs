/*
 * Sends a NavAgent over a 20 by 20 grid with a wall and checks its path, its stopping place and
 * its status. The constructor makes the grid current before it adds the agent. SetDestination
 * yields a status, corners and a distance at once, while the agent itself moves only as the
 * GameLoop steps.
 */
namespace Fernreach.Engine.Tests.Navigation;

public class NavAgentTests : EngineTest
{
    private readonly NavGrid _grid = new(new(0, 0, 20, 20));
    private readonly NavAgent _agent;

    public NavAgentTests()
    {
        NavGrid.Current = _grid;
        // The wall leaves a passage only from z = 15 to 20.
        _grid.SetWalkable(Bounds.FromMinMax(new(9, 0, 0), new(11, 0, 15)), false);
        _agent = new SceneObject { Position = new(2, 1, 2) }.Add<NavAgent>();
    }

    [Fact]
    public void An_agent_takes_a_smoothed_way_round_a_wall_and_lands_exactly()
    {
        Assert.Equal((PathStatus.Complete, 0f), (_agent.Status, _agent.RemainingDistance));
        _agent.SetDestination(new(18.1f, 0, 2.3f));
        // Straight lines round the wall's two corners add up to about 14.8 + 2 + 14.5 = 31.3.
        Assert.InRange(_agent.RemainingDistance, 31f, 33.5f);
        Assert.InRange(_agent.Corners.Count, 3, 5);
        for (int frame = 0; frame < 300; frame++)
        {
            GameLoop.Step();
            Assert.True(_grid.IsWalkable(_agent.Object.Position));
        }
        // The agent keeps its own height of 1, although the destination has 0.
        Assert.Equal((new Vector3(18.1f, 1, 2.3f), 0f), (_agent.Object.Position, _agent.RemainingDistance));
    }

    [Fact]
    public void An_agent_halts_within_its_stopping_distance()
    {
        _agent.StoppingDistance = 1.5f;
        _agent.SetDestination(new(2, 0, 12));
        GameLoop.StepFor(5f);
        Assert.InRange(_agent.RemainingDistance, 1.49f, 1.4999f);
    }

    [Fact]
    public void A_covered_destination_counts_as_reached_and_a_cut_off_one_does_not()
    {
        // The wall now spans the whole depth and cuts the grid in two.
        _grid.SetWalkable(Bounds.FromMinMax(new(9, 0, 0), new(11, 0, 20)), false);
        _agent.SetDestination(new(10.5f, 0, 5));
        Assert.Equal(PathStatus.Complete, _agent.Status);
        _agent.SetDestination(new(18, 0, 5));
        // The path ends 0.25 before the wall's face at 9.
        Assert.Equal((PathStatus.Partial, 8.75f), (_agent.Status, _agent.Corners[^1].X));
        _agent.Enabled = false;
        Assert.Equal((PathStatus.Complete, false), (_agent.Status, _agent.HasPath));

        _agent.Enabled = true;
        _agent.SetDestination(new(18, 0, 5));
        GameLoop.StepFor(10);
        // Complete also follows once a partial path has been walked to its end, so it does not
        // prove that the agent is where it was sent.
        Assert.Equal(
            (PathStatus.Complete, 0, 8.75f),
            (_agent.Status, _agent.RemainingDistance, _agent.Object.Position.X)
        );
    }
}
