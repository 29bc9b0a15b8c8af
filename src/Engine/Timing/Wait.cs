namespace Fernreach.Engine.Timing;

/// <summary>Something that a routine can yield in order to wait until it is done.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>
/// What a routine yields to pause. It may also yield null (one frame), another iterator, a <see cref="Routine"/>,
/// a task or any <see cref="IWaitable"/>. A wait holds no state, so it can be kept and yielded again.
/// </summary>
public sealed class Wait
{
    private Wait() { }

    /// <summary>After the late updates of this frame.</summary>
    public static Wait EndOfFrame { get; } = new() { Phase = FramePhase.EndOfFrame };
    public static Wait FixedStep { get; } = new() { Phase = FramePhase.FixedStep };

    internal FramePhase Phase { get; private init; } = FramePhase.AfterUpdate;
    internal float Duration { get; private init; }
    internal bool Unscaled { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(float seconds) => new() { Duration = seconds };

    /// <summary>Ignores the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new() { Duration = seconds, Unscaled = true };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };

    public static Wait While(Func<bool> condition) => Until(() => !condition());
}
