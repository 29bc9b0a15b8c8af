/*
 * Adds all notes of a score into a dry buffer, lays echoes over it in a second one, and scales
 * that to the score's loudness. The score needs at least one note. In a loop both notes and echoes
 * wrap around the buffer's end.
 */
namespace Fernreach.Content.Sounds;

/// <summary>Turns a score into 16-bit samples.</summary>
public static class Synthesiser
{
    public const int SampleRate = 44_100;

    /// <summary>Above this level a wave is rounded instead of cut.</summary>
    private const double Knee = 0.6;

    private const double EchoSeconds = 0.19;
    private const int EchoTaps = 3;

    public static short[] Render(Score score)
    {
        var ring = score.Notes.Max(note => note.Instrument.Release) + (score.Echo > 0 ? EchoSeconds * EchoTaps : 0);
        // What rings past the end of a loop is laid over its beginning, so that the seam cannot be heard.
        var dry = new double[(int)((score.Seconds + (score.Loops ? 0 : ring)) * SampleRate)];
        // The fixed seed makes a score give the same noise at each build.
        var noise = new Random(1);
        foreach (var note in score.Notes)
            Play(note, dry, noise);

        var wet = new double[dry.Length];
        for (var i = 0; i < dry.Length; i++)
        {
            // Echoes read only the dry sound, so they do not echo in turn; with an echo of 0.5 the
            // taps have gains 0.5, 0.25 and 0.125.
            var (value, gain) = (dry[i], score.Echo);
            for (var tap = 1; tap <= EchoTaps; tap++, gain *= score.Echo)
            {
                var earlier = i - (int)(tap * EchoSeconds * SampleRate);
                if (earlier >= 0 || score.Loops)
                    value += gain * dry[(earlier % dry.Length + dry.Length) % dry.Length];
            }
            wet[i] = value;
        }
        // Turns a difference in decibels into a factor: 6 dB too quiet gives about 2.
        var level = Math.Pow(10, (score.Loudness - Loudness.Of(wet, score.Loops)) / 20);
        return [.. wet.Select(value => (short)(Round(value * level) * short.MaxValue))];
    }

    private static double Round(double value)
    {
        // A value of 1 becomes about 0.9, and larger ones approach 1, which keeps the cast to
        // short in range.
        var excess = (Math.Abs(value) - Knee) / (1 - Knee);
        return excess <= 0 ? value : Math.Sign(value) * (Knee + (1 - Knee) * Math.Tanh(excess));
    }

    private static void Play(Note note, double[] into, Random random)
    {
        var instrument = note.Instrument;
        var first = (int)(note.Start * SampleRate);
        var count = (int)((note.Length + instrument.Release) * SampleRate);
        double phase = 0,
            noise = 0;
        for (var i = 0; i < count; i++)
        {
            var time = (double)i / SampleRate;
            var pitch = double.Lerp(note.Pitch, note.EndPitch, Math.Min(1, time / note.Length));
            pitch += instrument.Vibrato * Math.Sin(Math.Tau * instrument.VibratoRate * time);
            var step = 440 * Math.Pow(2, (pitch - 69) / 12) / SampleRate;
            phase += step;

            var openness = Math.Min(1, Math.Tau * step);
            // A low-pass filter that opens as the pitch rises; dividing by the root makes up for
            // the power that a narrow one removes.
            noise += openness * ((random.NextDouble() * 2 - 1) / Math.Sqrt(openness) - noise);

            // The last factor stays at 1 during the written length, then falls to 0 over the
            // release.
            var envelope =
                Math.Min(1, time / instrument.Attack)
                * Math.Exp(-instrument.Decay * time)
                * Math.Min(1, 1 - (time - note.Length) / instrument.Release);
            into[(first + i) % into.Length] += note.Volume * envelope * instrument.Wave(phase, time, noise);
        }
    }
}
