namespace Fernreach.Engine.Audio;

/// <summary>
/// Sums every channel into the one stereo stream that the desktop sends to the sound device: music wide, the rest in the
/// middle.
/// </summary>
public static class SoundMixer
{
    public const int SampleRate = 44100;
    public const int Channels = 2;

    // The device lags behind the clock, so a voice is kept this long for it to play the tail.
    private const float TailSeconds = 0.5f;

    private static readonly Lock Gate = new();
    private static readonly List<Voice> Voices = [];
    private static readonly SoundWidener Widener = new();
    private static readonly SoundLimiter Limiter = new();
    private static float[] _music = [];
    private static float[] _effects = [];

    static SoundMixer() => GameLoop.Add(FramePhase.EndOfFrame, Advance);

    /// <summary>Names each clip that begins, also when there is no sound device.</summary>
    public static event Action<string>? Began;

    /// <summary>Fills a buffer with the next samples, left and right in turn, between -1 and 1. Any thread may call it.</summary>
    public static void Mix(Span<float> output)
    {
        lock (Gate)
        {
            int count = output.Length / Channels;
            if (_music.Length < count)
                (_music, _effects) = (new float[count], new float[count]);
            var music = _music.AsSpan(0, count);
            var effects = _effects.AsSpan(0, count);
            music.Clear();
            effects.Clear();
            foreach (var voice in Voices)
                voice.MixInto(voice.IsMusic ? music : effects);
            for (int i = 0; i < count; i++)
            {
                var both = Limiter.Pass(Widener.Pass(music[i]) + new Vector2(effects[i]));
                (output[Channels * i], output[Channels * i + 1]) = (both.X, both.Y);
            }
        }
    }

    internal static bool IsPlaying(SoundChannel channel)
    {
        foreach (var voice in Voices)
            if (!voice.IsOver && ReferenceEquals(voice.Channel, channel))
                return true;
        return false;
    }

    /// <summary>Several copies of one sound that begin in the same frame are heard as one, as loud as the loudest.</summary>
    internal static void Add(Voice voice)
    {
        lock (Gate)
        {
            foreach (var other in Voices)
                other.SpeakFor(voice);
            Voices.Add(voice);
        }
        if (!voice.IsSpokenFor)
            Began?.Invoke(voice.ClipName);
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
