namespace Fernreach.Engine.Animation;

/// <summary>
/// Plays one clip at a time on its object and the descendants, on scaled time and with or without a window. A clip that
/// does not loop stops at its end and leaves its last pose.
/// </summary>
public sealed partial class ClipPlayer : Component
{
    [NotCopied]
    private readonly Dictionary<string, ClipState> _states = [];

    [NotCopied]
    private ClipState? _playing;

    [NotCopied]
    private int _playCount;

    public List<Clip> Clips { get; set; } = [];

    /// <summary>Plays by itself whenever the player is enabled with nothing playing.</summary>
    public string DefaultClip { get; set; } = "";

    /// <summary>Multiplies the speed of every clip.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether clips repeat, the one playing included; none leaves it to each clip.</summary>
    public bool? Loop { get; set; }

    /// <summary>The clip that is playing.</summary>
    public ClipState? Current => _playing;

    /// <summary>The state of a clip, or null when there is none of that name.</summary>
    public ClipState? this[string name]
    {
        get
        {
            if (_states.TryGetValue(name, out var state))
                return state;
            foreach (var clip in Clips)
                if (clip.Name == name)
                    return _states[name] = new ClipState(clip, Bind(clip));
            return null;
        }
    }

    public bool Has(string name) => this[name] is not null;

    public bool IsPlaying() => _playing is not null;

    public bool IsPlaying(string name) => _playing?.Name == name;

    /// <summary>Changes to a clip at once. One that is playing already goes on; an unknown one gives false.</summary>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Like <see cref="Play"/>, but blends from the present pose over some seconds.</summary>
    public bool CrossFade(string name, float seconds)
    {
        if (this[name] is not { } next)
            return false;
        if (next == _playing)
            return true;
        Stop();
        _playing = next;
        BeginFade(seconds);
        Show(next);
        return true;
    }

    /// <summary>Stops and rewinds, leaving the pose as it is.</summary>
    public void Stop()
    {
        _playing?.Time = 0;
        _playing = null;
        _playCount++;
    }

    protected override void OnCreate() => KeyedTrack.AddClipsTo(this);

    protected override void OnEnable()
    {
        if (_playing is null)
            Play(DefaultClip);
    }

    protected override void OnDisable()
    {
        if (!Object.IsActiveInHierarchy)
            Stop();
    }

    protected override void OnUpdate()
    {
        if (_playing is not { } state)
            return;

        // A loop that is told to end finishes the round that it is in.
        if (!Loops(state) && state.Time > state.Length && state.Length > 0)
            state.Time = Maths.Repeat(state.Time, state.Length);

        float from = state.Time,
            step = Clock.Delta * Speed * state.Speed;
        bool loops = Loops(state),
            ends = !loops && (step < 0 ? from + step <= 0 : from + step >= state.Length);
        state.Time = loops ? from + step : Math.Clamp(from + step, 0, state.Length);
        float to = state.Time;

        _fadeLeft = ends ? 0 : Math.Max(_fadeLeft - Clock.Delta, 0);
        Show(state);
        if (ends)
            Stop();
        SendEvents(state.Clip, from, to, ends);
    }

    private bool Loops(ClipState state) => state.Length > 0 && (state.Loop ?? Loop ?? state.Clip.Loops);

    private void SendEvents(Clip clip, float from, float to, bool hasEnded)
    {
        int playCount = _playCount;
        foreach (var (time, message) in clip.Events)
        {
            bool isDue = hasEnded
                ? from <= time && time <= to
                : Math.Ceiling((from - time) / clip.Length) < Math.Ceiling((to - time) / clip.Length) && to > time;

            // A receiver may start another clip, whose events are then the ones that count.
            if (isDue && playCount == _playCount)
                Object.Send(message);
        }
    }
}
