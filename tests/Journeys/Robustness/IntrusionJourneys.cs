using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class IntrusionJourneys
{
    /// <summary>What went wrong most often. <c>./dev intrude</c> goes through every situation, with all that can happen in it.</summary>
    [Fact]
    public void Whoever_is_busy_is_left_alone_and_hears_afterwards_what_has_happened()
    {
        string[] events = ["a letter", "private line", "an announcement", "a late payment", "the leader's journey"];
        Assert.Empty(
            IntrusionSweep
                .Run(Situation.Find("Hud-Commands", "Scene", "Mail-Welcome"), events)
                .SelectMany(situation => situation.Faults.Select(fault => $"{situation.Situation}: {fault}"))
        );
    }
}
