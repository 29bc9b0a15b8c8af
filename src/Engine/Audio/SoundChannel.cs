namespace Fernreach.Engine.Audio;

/// <summary>
/// Plays one clip, looped or not, and any number of one-shots over it. Its state follows the unscaled clock, so it is
/// the same with no sound device. Disabling the channel or its object silences it.
/// </summary>
public sealed class SoundChannel : Component
{
    [NotCopied]
    private Voice? _main;

    public SoundClip? Clip { get; set; }
    public bool Loop { get; set; }
    public bool Mute { get; set; }
    public bool PlayOnEnable { get; set; }
    public float Volume
    {
        get;
        set => field = Maths.Clamp01(value);
    } = 1f;

    /// <summary>The speed of playback; 2 is an octave up.</summary>
    public float Pitch
    {
        get;
        set => field = MathF.Max(value, 0f);
    } = 1f;

    public bool IsPlaying => SoundMixer.IsPlaying(this);

    /// <summary>Seconds into the clip. Set while stopped, it is where <see cref="Play"/> begins.</summary>
    public float Time
    {
        get => _main is { IsOver: false } voice ? (float)voice.Time : field;
        set
        {
            field = MathF.Max(value, 0f);
            if (_main is { IsOver: false })
                Play();
        }
    }

    /// <summary>Starts or restarts <see cref="Clip"/>.</summary>
    public void Play()
    {
        if (_main is not null)
            SoundMixer.Remove(_main);
        float start = Time;
        _main = null;
        Time = 0f;
        if (Clip is not null && IsActiveAndEnabled)
            SoundMixer.Add(_main = new(this, Clip, 1f, start, isMain: true));
    }

    public void PlayOneShot(SoundClip? clip, float volume = 1f)
    {
        if (clip is not null && IsActiveAndEnabled)
            SoundMixer.Add(new(this, clip, volume, 0f, isMain: false));
    }

    /// <summary>Stops the clip and the one-shots.</summary>
    public void Stop() => SoundMixer.RemoveAll(this);

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();
}
