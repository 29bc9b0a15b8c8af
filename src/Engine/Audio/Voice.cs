namespace Fernreach.Engine.Audio;

/// <summary>One sounding clip. The game's clock and the sound device each keep their own place in it.</summary>
internal sealed class Voice(SoundChannel channel, SoundClip clip, float volume, float start, bool isMain)
{
    private double _cursor = (double)start * clip.SampleRate;
    private float _volume = volume;

    public SoundChannel Channel => channel;
    public string ClipName => clip.Name;
    public double Time { get; private set; } = start;
    public bool IsOver { get; set; }

    /// <summary>Nothing else goes round and round.</summary>
    public bool IsMusic => isMain && channel.Loop;

    /// <summary>Whether a twin is heard in its place.</summary>
    public bool IsSpokenFor { get; private set; }

    /// <summary>Whether the device has played it to its end.</summary>
    public bool IsDrained => !Loops && _cursor >= clip.Samples.Length;

    /// <summary>Seconds by which the clock has passed the end.</summary>
    public double Overrun => Time - clip.Length;

    private bool Loops => isMain && !IsOver && channel.Loop && clip.Samples.Length > 0;

    private (SoundClip Clip, bool IsMain) Kind => (clip, isMain);

    /// <summary>Speaks for a one-shot of the same clip that begins in the same frame, as loud as the louder of them.</summary>
    public void SpeakFor(Voice twin)
    {
        if (isMain || IsOver || twin.Kind != Kind || Time != twin.Time)
            return;
        _volume = MathF.Max(_volume, twin._volume);
        (twin._volume, twin.IsSpokenFor) = (0, true);
    }

    public void Advance(float seconds)
    {
        Time += seconds * channel.Pitch;
        if (Time < clip.Length)
            return;
        if (Loops)
            Time %= clip.Length;
        else
            IsOver = true;
    }

    public void MixInto(Span<float> output)
    {
        var samples = clip.Samples;
        double step = (double)clip.SampleRate * channel.Pitch / SoundMixer.SampleRate;
        float gain = channel.Mute ? 0f : _volume * channel.Volume / short.MaxValue;
        bool loops = Loops;
        for (int i = 0; i < output.Length; i++, _cursor += step)
        {
            if (_cursor >= samples.Length)
            {
                if (!loops)
                    return;
                _cursor %= samples.Length;
            }
            int index = (int)_cursor;
            output[i] +=
                gain * float.Lerp(samples[index], samples[(index + 1) % samples.Length], (float)(_cursor - index));
        }
    }
}
