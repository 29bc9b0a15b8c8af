/*
 * Plays a thinned-out part of the soak plan as ordinary tests. Each test picks its trials from
 * SoakRun.Plan and hands them to AssertSound, which fails with the first failure that
 * SoakRun.Failures reports.
 */
namespace Fernreach.Journeys.Battle;

/// <summary>A sample of what <c>./dev soak</c> plays.</summary>
public sealed class SoakJourneys
{
    private const int OneTrialIn = 25;
    private const int OneSweepIn = 90;

    /// <summary>
    /// Going by index picks the same trials for the same plan: 0, 25, 50 and so on.
    /// </summary>
    [Fact]
    public void A_sample_of_moves_characteristics_and_items_is_played_without_fault() =>
        AssertSound(SoakRun.Plan().Everything().Where((_, index) => index % OneTrialIn == 0));

    [Fact]
    public void Random_battles_are_played_to_their_end() =>
        AssertSound(Enumerable.Range(1, 2).Select(SoakRun.Plan().RandomBattle));

    [Fact]
    public void A_sample_of_species_fights_on_auto_play_against_every_pair_of_elements() =>
        AssertSound(SoakRun.Plan().Sweep().Where((_, index) => index % OneSweepIn == 0));

    private static void AssertSound(IEnumerable<SoakTrial> trials)
    {
        if (SoakRun.Failures(trials).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }
}
