namespace Fernreach.Journeys.Battle;

/// <summary>A sample of what <c>./dev soak</c> plays.</summary>
public sealed class SoakJourneys
{
    private const int OneTrialIn = 25;

    [Fact]
    public void A_sample_of_moves_characteristics_and_items_is_played_without_fault() =>
        AssertSound(SoakRun.Plan().Everything().Where((_, index) => index % OneTrialIn == 0));

    [Fact]
    public void Random_battles_are_played_to_their_end() =>
        AssertSound(Enumerable.Range(1, 2).Select(SoakRun.Plan().RandomBattle));

    private static void AssertSound(IEnumerable<SoakTrial> trials)
    {
        if (SoakRun.Failures(trials).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }
}
