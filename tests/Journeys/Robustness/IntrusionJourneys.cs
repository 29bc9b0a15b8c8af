/*
 * Lets events break in on a player who is busy, and expects IntrusionSweep to report no faults. A
 * row names its situations parted by spaces and its events parted by a comma and a space, so
 * neither may contain its own separator. Faults are prefixed with their situation, which makes the
 * failure message readable.
 */
using Fernreach.Dev.Sweeps;

namespace Fernreach.Journeys.Robustness;

public sealed class IntrusionJourneys
{
    /// <summary>What went wrong most often. <c>./dev intrude</c> goes through every situation, with all that can happen in it.</summary>
    [Theory]
    [InlineData(
        "Hud-Commands Scene Mail-Welcome",
        "a letter, private line, an announcement, a late payment, the sign-in calendar, the party's end, the leader's journey, the server's closing"
    )]
    [InlineData("Hatching-Choice", "a hatched egg")]
    [InlineData("League-Lobby", "the week's end")]
    [InlineData("RingGuest PairMate", "an opponent who, sends the player away")]
    public void Whoever_is_busy_is_left_alone_and_hears_afterwards_what_has_happened(
        string situations,
        string events
    ) =>
        Assert.Empty(
            IntrusionSweep
                .Run(Situation.Find(situations.Split(' ')), events.Split(", "))
                .SelectMany(situation => situation.Faults.Select(fault => $"{situation.Situation}: {fault}"))
        );
}
