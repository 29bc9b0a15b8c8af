namespace Fernreach.Widgets.Pointers;

/// <summary>When something happened that the second half of a double click may still belong to.</summary>
internal readonly record struct Moment
{
    private const float DoubleClickSeconds = 0.35f;

    /// <summary>A window that takes long to open holds up the clock's next frame, and the second half with it.</summary>
    private const int DoubleClickFrames = 2;

    /// <summary>Many click a second time more slowly than that, and nobody can have taken in a new button sooner.</summary>
    private const float SecondsToTakeIn = 0.6f;

    private readonly float _time;
    private readonly int _frame;

    private Moment(float time, int frame) => (_time, _frame) = (time, frame);

    public static Moment Now => new(Clock.UnscaledTime, Clock.FrameCount);
    public static Moment Never => new(float.NegativeInfinity, int.MinValue / 2);

    public bool IsWithinDoubleClick => Clock.UnscaledTime - _time < DoubleClickSeconds;
    public bool IsTooShortToTakeIn => IsRecent || Clock.UnscaledTime - _time < SecondsToTakeIn;
    public bool IsRecent => IsWithinDoubleClick || Clock.FrameCount - _frame <= DoubleClickFrames;
}
