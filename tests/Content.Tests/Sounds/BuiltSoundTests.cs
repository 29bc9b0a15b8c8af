/*
 * Measures the packaged sounds against the scores they were made from. The test reads the scores
 * from the repository, Load fetches the clip of each from the installation, and FaultsOf yields a
 * line for each fault in loudness, peak or ending. Nothing is compiled here, so the content must
 * have been built beforehand.
 */
namespace Fernreach.Content.Tests.Sounds;

/// <summary>Listens to every sound that ships.</summary>
public sealed class BuiltSoundTests
{
    private const double FullScale = short.MaxValue;
    /// <summary>
    /// As a share of full scale: 0.98 * 32767 is 32111.66, so a sample of 32111 passes and one of
    /// 32112 is reported.
    /// </summary>
    private const double LoudestPeak = 0.98;

    // Rounding off the peaks takes a little away.
    private const double Tolerance = 1.5;

    private static readonly string Repository = Path.GetFullPath($"{Installation.Root}/../..");

    [Fact]
    public void Every_sound_has_its_loudness_and_none_clips_or_jumps_where_it_begins_again()
    {
        var faults = new SourceTree(Repository)
            .Files("content/sound", "*.sound")
            .SelectMany(ScoreReader.Read)
            .AsParallel()
            .SelectMany(score => FaultsOf(score, Load(score)));
        Assert.Empty(faults);
    }

    private static IEnumerable<string> FaultsOf(Score score, SoundClip clip)
    {
        double[] samples = [.. clip.Samples.ToArray().Select(sample => sample / FullScale)];
        var loudness = Loudness.Of(samples, score.Loops);
        // With a wanted loudness of -16, anything from -17.5 to -14.5 passes.
        if (Math.Abs(loudness - score.Loudness) > Tolerance)
            yield return $"{clip.Name} has {loudness:F1} LUFS in place of {score.Loudness}";
        if (samples.Max(Math.Abs) is var peak and > LoudestPeak)
            yield return $"{clip.Name} clips at {peak:F3}";

        // The largest step between neighbouring samples is the measure for the ending, since a
        // jump no larger than that does not stand out. A clip needs at least two samples, or Max
        // throws.
        var steepest = samples.Zip(samples.Skip(1), (one, next) => Math.Abs(next - one)).Max();
        // A loop jumps from its last sample to its first, any other sound from its last sample to
        // silence.
        var seam = score.Loops ? Math.Abs(samples[0] - samples[^1]) : Math.Abs(samples[^1]);
        if (seam > steepest)
            yield return $"{clip.Name} clicks at its end: {seam:F3}";
    }

    private static SoundClip Load(Score score)
    {
        var folder = $"{Installation.PackagedFolder}/AssetBundles";
        var name = score.Names[0];
        // Interface sounds have a package each, the others share one per group and are found in it
        // by name.
        return score.Group == "ui"
            ? AssetPackage.Open($"{folder}/Sounds/SoundEffect/UI/{name}.assetbundle")!.LoadMain<SoundClip>()!
            : AssetPackage.Open($"{folder}/AllABS/{score.Group}")!.Load<SoundClip>(name)!;
    }
}
