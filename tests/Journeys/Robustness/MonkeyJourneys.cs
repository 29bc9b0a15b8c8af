/*
 * Lets a seeded monkey take 150 steps from two different saves; a step that throws fails the test.
 */
namespace Fernreach.Journeys.Robustness;

public sealed class MonkeyJourneys
{
    [Theory]
    [InlineData(PreparedSave.NewPlayer)]
    [InlineData(PreparedSave.WellStocked)]
    public void Tapping_at_random_breaks_nothing(PreparedSave save)
    {
        using var game = Game.Start(save);
        var monkey = new Monkey(game, seed: 1);
        for (var step = 0; step < 150; step++)
            monkey.Step();
    }
}
