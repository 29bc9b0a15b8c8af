namespace Fernreach.Engine.Audio;

/// <summary>Sums every channel into the one mono stream that the desktop sends to the sound device.</summary>
public static class SoundMixer
{
    public const int SampleRate = 44100;

    // The device lags behind the clock, so a voice is kept this long for it to play the tail.
    private const float TailSeconds = 0.5f;

    private static readonly Lock Gate = new();
    private static readonly List<Voice> Voices = [];

    static SoundMixer() => GameLoop.Add(FramePhase.EndOfFrame, Advance);

    /// <summary>Fills a buffer with the next samples, between -1 and 1. Any thread may call it.</summary>
    public static void Mix(Span<float> output)
    {
        output.Clear();
        lock (Gate)
            foreach (var voice in Voices)
                voice.MixInto(output);
        foreach (ref float sample in output)
            sample = Math.Clamp(sample, -1f, 1f);
    }

    internal static bool IsPlaying(SoundChannel channel)
    {
        foreach (var voice in Voices)
            if (!voice.IsOver && ReferenceEquals(voice.Channel, channel))
                return true;
        return false;
    }

    internal static void Add(Voice voice)
    {
        lock (Gate)
            Voices.Add(voice);
    }

    internal static void Remove(Voice voice)
    {
        voice.IsOver = true;
        lock (Gate)
            Voices.Remove(voice);
    }

    internal static void RemoveAll(SoundChannel channel)
    {
        foreach (var voice in Voices.FindAll(voice => ReferenceEquals(voice.Channel, channel)))
            Remove(voice);
    }

    private static void Advance()
    {
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.Advance(Clock.UnscaledDelta);
            Voices.RemoveAll(static voice => voice.IsOver && (voice.IsDrained || voice.Overrun > TailSeconds));
        }
    }
}
