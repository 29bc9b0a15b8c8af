/*
 * Kills the game at four moments in one trial, whose seed is fixed. Conclude comes last, after the
 * kills, and the two asserted results show that the kill met the intended work.
 */
namespace Fernreach.Journeys.Robustness;

public sealed class KillJourneys
{
    [Fact]
    public void Killing_the_process_costs_nothing_that_it_has_shown()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The virtual screen runs on Linux only.");
        var trial = new KillTrial(seed: 1, longestPlay: 10);

        Assert.Contains("AssetBundles", trial.KillAt(KillMoment.Unpacking));
        Assert.Contains("preferences", trial.KillAt(KillMoment.WritingPreferences));
        trial.KillAt(KillMoment.Playing);
        trial.KillAt(KillMoment.WritingDatabase);
        trial.Conclude();
    }
}
