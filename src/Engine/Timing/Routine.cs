/*
 * Runs iterators step by step across frames. Begin lists a routine and runs it at once up to its
 * first pause; after that GameLoop calls ResumeAll in three phases of each frame, and IsDue
 * decides whether Advance may go on. Stopped routines stay listed, but are skipped, until the end
 * of the frame, so indices hold during a pass.
 */
using System.Reflection;

namespace Fernreach.Engine.Timing;

/// <summary>One run of an iterator on a component. It ends with its component, or when the object is deactivated.</summary>
public sealed class Routine : IWaitable
{
    private static readonly List<Routine> Running = [];

    private readonly Component _owner;
    private readonly MethodInfo? _method;
    private readonly Type _iterator;
    private IEnumerator _steps;
    private Stack<IEnumerator>? _callers;
    private object? _awaited;
    private double _due;
    private int _yieldFrame;

    internal Routine(Component owner, IEnumerator steps, MethodInfo? method) =>
        (_owner, _method, _iterator, _steps) = (owner, method, steps.GetType(), steps);

    /// <summary>Whether it has ended, been stopped or never started.</summary>
    public bool IsDone { get; private set; }

    public void Stop()
    {
        IsDone = true;
        _owner.Forget(this);
    }

    internal static void ResumeAll(FramePhase phase)
    {
        // Routines begun during this pass are left out of it; Begin has already run their first
        // step.
        for (int i = 0, count = Running.Count; i < count; i++)
            Running[i].Resume(phase);
        if (phase == FramePhase.EndOfFrame)
            Running.RemoveAll(static routine => routine.IsDone);
    }

    internal bool Runs(MethodInfo method, Type? iterator) =>
        method.Equals(_method)
        || iterator == (_iterator.IsGenericType ? _iterator.GetGenericTypeDefinition() : _iterator);

    internal void Begin()
    {
        Running.Add(this);
        Resume(null);
    }

    private void Resume(FramePhase? phase)
    {
        // Covers the iterator and the conditions it waits on: a failure ends this routine alone
        // and the others still run.
        try
        {
            if (!IsDone && (phase is null || IsDue(phase.Value)))
                Advance();
        }
        catch (Exception exception)
        {
            Stop();
            Log.Exception(exception, _owner);
        }
    }

    private bool IsDue(FramePhase phase)
    {
        if (_awaited is Wait { Phase: not FramePhase.AfterUpdate } special)
            return special.Phase == phase;
        // The order of cases matters. Finished waitables and tasks may resume in the frame that
        // yielded them; the rest wait for a later one. A null yielded during the updates of frame
        // 7 is refused after them and resumes in frame 8.
        return phase == FramePhase.AfterUpdate
            && _awaited switch
            {
                IWaitable waitable => waitable.IsDone,
                Task task => task.IsCompleted,
                _ when _yieldFrame == Clock.FrameCount => false,
                Wait { Condition: { } condition } => condition(),
                Wait wait => Clock.HasReached(Now(wait), _due),
                _ => true,
            };
    }

    private void Advance()
    {
        // Entering a nested iterator, or returning from one to its caller, costs no frame: the
        // loop goes on until something else is yielded or the routine ends.
        while (!IsDone)
        {
            var steps = _steps;
            if (!steps.MoveNext())
            {
                if (_callers is { Count: > 0 })
                    _steps = _callers.Pop();
                else
                    Stop();
            }
            else if (steps.Current is IEnumerator nested)
            {
                (_callers ??= []).Push(steps);
                _steps = nested;
            }
            else
            {
                (_awaited, _yieldFrame) = (steps.Current, Clock.FrameCount);
                // The due time is kept here, not in the wait, which several routines may share.
                // Half a second yielded at 2.0 is due at 2.5.
                if (_awaited is Wait wait)
                    _due = Now(wait) + wait.Duration;
                return;
            }
        }
    }

    private static double Now(Wait wait) => wait.Unscaled ? Clock.ExactUnscaledTime : Clock.ExactTime;
}
