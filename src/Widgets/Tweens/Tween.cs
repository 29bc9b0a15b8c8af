namespace Fernreach.Widgets.Tweens;

/// <summary>What a tween does when it reaches its end.</summary>
public enum TweenRepeat
{
    Once,
    Loop,
    PingPong,
}

/// <summary>Changes something over time. It runs while it is enabled, and disables itself at the end.</summary>
public abstract class Tween : Component
{
    private bool _isReversed;
    private bool _isRewound;
    private bool _isResting;
    private bool _isStarting;
    private float _waited;

    public float Duration { get; set; } = 1;
    public float Delay { get; set; }
    public Ease Ease { get; set; }
    public TweenRepeat Repeat { get; set; }

    /// <summary>Whether it ignores the speed of the game.</summary>
    public bool Unscaled { get; set; } = true;

    /// <summary>Starts over each time its object is shown.</summary>
    public bool PlayOnEnable { get; set; }

    /// <summary>Called at either end of a tween that does not repeat.</summary>
    public Action? Finished { get; set; }

    /// <summary>The share of the time that has passed, counted in the forward direction.</summary>
    public float Factor { get; private set; }
    public bool IsPlaying => Enabled && !_isResting;

    public void PlayForward() => Play(true);

    public void PlayReverse() => Play(false);

    /// <summary>Runs towards one end from where it stands.</summary>
    public void Play(bool forward)
    {
        if (!IsPlaying)
            _waited = 0;
        (_isReversed, _isResting) = (!forward, false);
        Sample(_isRewound ? (forward ? 0 : 1) : Factor);
        _isStarting = true;
        Enabled = true;
        _isStarting = false;
    }

    /// <summary>Returns to the beginning of the direction that it plays, or is next told to play.</summary>
    public void Rewind()
    {
        Sample(_isReversed ? 1 : 0);
        (_isRewound, _waited) = (true, 0);
    }

    public void Restart()
    {
        (_isRewound, _waited) = (true, 0);
        PlayForward();
    }

    /// <summary>Jumps to a share of the time, without playing.</summary>
    public void Sample(float factor)
    {
        (Factor, _isRewound) = (Math.Clamp(factor, 0, 1), false);
        Apply(Ease.Apply(Factor));
    }

    /// <param name="progress">0 at the start and 1 at the end; some eases go a little beyond.</param>
    protected abstract void Apply(float progress);

    protected override void OnEnable()
    {
        if (PlayOnEnable && !_isStarting)
            Restart();
    }

    // Not on being enabled: code that adds a tween sets its values afterwards.
    protected override void OnStart() => Apply(Ease.Apply(Factor));

    protected override void OnUpdate()
    {
        var seconds = Unscaled ? Clock.UnscaledDelta : Clock.Delta;
        if (_isResting || (_waited += seconds) < Delay)
            return;
        var step = Duration > 0 ? Math.Min(seconds, _waited - Delay) / Duration : 1;
        var covered = (_isReversed ? 1 - Factor : Factor) + step;
        var isAtEnd = covered >= 1 - Maths.Epsilon;
        if (isAtEnd)
        {
            covered = Repeat == TweenRepeat.Once ? 1 : Math.Max(covered - 1, 0) % 1;
            _isReversed ^= Repeat == TweenRepeat.PingPong;
        }
        Sample(_isReversed ? 1 - covered : covered);
        if (!isAtEnd || Repeat != TweenRepeat.Once)
            return;
        // One that plays on being shown stays enabled, or it would not hear of the next time.
        (_isResting, Enabled, _waited) = (PlayOnEnable, PlayOnEnable, 0);
        Finished?.Invoke();
    }
}

/// <summary>A tween between two values.</summary>
public abstract class Tween<T> : Tween
    where T : struct
{
    public T From { get; set; }
    public T To { get; set; }

    /// <summary>The value as it stands on the object.</summary>
    public abstract T Value { get; set; }

    protected abstract T Between(float progress);

    protected sealed override void Apply(float progress) => Value = progress == 1 ? To : Between(progress);
}
