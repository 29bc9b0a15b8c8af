namespace Fernreach.Engine.Timing;

/// <summary>Every clock of the game, in seconds, all read from one <see cref="Source"/>.</summary>
public static class Clock
{
    /// <summary>Scaled time between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>A stall counts as no more than this, so that nothing leaps after one.</summary>
    public const float MaxDelta = 1f / 3f;

    private static TimeProvider _source = new SteppedTime();
    private static long _origin = _source.GetTimestamp();
    private static long _frameStart = _origin;
    private static double _fixedTime;
    private static float _frameDelta;

    /// <summary>Stepped by default; the desktop sets the system's.</summary>
    public static TimeProvider Source
    {
        get => _source;
        set
        {
            _source = value;
            _origin = _frameStart = value.GetTimestamp();
        }
    }

    public static float TimeScale
    {
        get;
        set => field = MathF.Max(value, 0f);
    } = 1f;

    /// <summary>Scaled time at the start of this frame.</summary>
    public static float Time => (float)ExactTime;

    /// <summary>Scaled length of this frame; <see cref="FixedDelta"/> during a fixed step.</summary>
    public static float Delta { get; private set; }
    public static float UnscaledTime => (float)ExactUnscaledTime;
    public static float UnscaledDelta { get; private set; }

    /// <summary>Time since start-up, read at this very moment.</summary>
    public static float RealTime => (float)_source.GetElapsedTime(_origin).TotalSeconds;
    public static int FrameCount { get; private set; }

    /// <summary>The local calendar. Use it in place of <see cref="DateTime.Now"/>, which no test can step.</summary>
    public static DateTime Now => DateTime.SpecifyKind(_source.GetLocalNow().DateTime, DateTimeKind.Local);
    public static DateTime UtcNow => _source.GetUtcNow().UtcDateTime;
    public static long UnixSeconds => _source.GetUtcNow().ToUnixTimeSeconds();

    internal static double ExactTime { get; private set; }
    internal static double ExactUnscaledTime { get; private set; }

    /// <summary>Compares times with slack for rounding, so that ten frames of 0.1 s do make a second.</summary>
    internal static bool HasReached(double now, double due) => now >= due - 1e-5;

    internal static void BeginFrame()
    {
        long now = _source.GetTimestamp();
        double elapsed = _source.GetElapsedTime(_frameStart, now).TotalSeconds;
        _frameStart = now;
        double scaled = Math.Min(elapsed, MaxDelta) * TimeScale;
        UnscaledDelta = (float)Math.Min(elapsed, MaxDelta);
        Delta = _frameDelta = (float)scaled;
        ExactUnscaledTime += elapsed;
        ExactTime += scaled;
        FrameCount++;
    }

    internal static bool NextFixedStep()
    {
        bool due = HasReached(ExactTime, _fixedTime + FixedDelta);
        if (due)
            _fixedTime += FixedDelta;
        Delta = due ? FixedDelta : _frameDelta;
        return due;
    }

    internal static void Reset()
    {
        Source = new SteppedTime();
        ExactTime = ExactUnscaledTime = _fixedTime = Delta = UnscaledDelta = _frameDelta = FrameCount = 0;
        TimeScale = 1f;
    }
}
