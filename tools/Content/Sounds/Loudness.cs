namespace Fernreach.Content.Sounds;

/// <summary>How loud a sound is to the ear, in LUFS: broadcasters' measure, in which 1 dB is one unit.</summary>
public static class Loudness
{
    private const double Offset = -0.691;
    private const double Silence = -70;

    // Of a tune, the quiet passages do not count.
    private const double RelativeGate = -10;

    private const double BlockSeconds = 0.4;
    private const double MomentSeconds = 0.1;

    /// <summary>A tune's is that of the whole, and a short sound's that of its loudest moment.</summary>
    public static double Of(IReadOnlyList<double> samples, bool isTune) =>
        isTune ? OfTune(samples) : ToUnits(Blocks(samples, MomentSeconds).Max());

    private static double OfTune(IReadOnlyList<double> samples)
    {
        var blocks = Blocks(samples, BlockSeconds).Where(power => ToUnits(power) > Silence).ToList();
        var gate = ToUnits(blocks.DefaultIfEmpty(0).Average()) + RelativeGate;
        return ToUnits(blocks.Where(power => ToUnits(power) > gate).DefaultIfEmpty(0).Average());
    }

    private static double ToUnits(double power) => Offset + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>The mean power of blocks that overlap by three quarters.</summary>
    private static IEnumerable<double> Blocks(IReadOnlyList<double> samples, double seconds)
    {
        var heard = Weigh(samples);
        var size = (int)(seconds * Synthesiser.SampleRate);
        for (var start = 0; start == 0 || start + size <= heard.Length; start += size / 4)
            yield return heard.Skip(start).Take(size).Sum(sample => sample * sample) / size;
    }

    /// <summary>The ear hears treble better and deep bass less. The numbers are the measure's own, for 44.1 kHz.</summary>
    private static double[] Weigh(IReadOnlyList<double> samples)
    {
        var treble = new Filter(1.530841, -2.650979, 1.169079, -1.663655, 0.712595);
        var bass = new Filter(1, -2, 1, -1.989170, 0.989199);
        return [.. samples.Select(sample => bass.Pass(treble.Pass(sample)))];
    }

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first;
        private double _second;

        public double Pass(double sample)
        {
            var result = b0 * sample + _first;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
