using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Engine.Objects;

public abstract partial class Component
{
    private static readonly ConcurrentDictionary<MethodInfo, Type?> Iterators = [];

    private List<Routine>? _routines;

    /// <summary>Runs the first step now and the rest on later frames. Does nothing on an inactive object.</summary>
    public Routine StartRoutine(IEnumerator steps) => Launch(steps, null);

    public Routine StartRoutine(Func<IEnumerator> method) => Launch(method(), method.Method);

    /// <summary>Stops every run of an iterator method on this component, whatever arguments it was given.</summary>
    public void StopRoutine(Delegate method)
    {
        while (FindRoutine(method) is { } routine)
            routine.Stop();
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public bool IsRoutineRunning(Delegate method) => FindRoutine(method) is not null;

    public void StopAllRoutines()
    {
        while (_routines is [.., var last])
            last.Stop();
    }

    /// <summary>Calls a method after some seconds of scaled time, also if the object is inactive by then.</summary>
    public void CallLater(Action method, float delay) => DelayedCalls.Add(this, method, delay);

    public void CallRepeating(Action method, float delay, float interval) =>
        DelayedCalls.Add(this, method, delay, interval);

    public void CancelCall(Action method) => DelayedCalls.Cancel(this, method);

    public void CancelAllCalls() => DelayedCalls.Cancel(this, null);

    public bool IsCallPending(Action? method = null) => DelayedCalls.IsPending(this, method);

    internal void Forget(Routine routine) => _routines?.Remove(routine);

    private Routine Launch(IEnumerator steps, MethodInfo? method)
    {
        var routine = new Routine(this, steps, method);
        if (Object.IsActiveInHierarchy && !IsDying)
        {
            (_routines ??= []).Add(routine);
            routine.Begin();
        }
        else
            routine.Stop();
        return routine;
    }

    private Routine? FindRoutine(Delegate method)
    {
        if (_routines is not { Count: > 0 })
            return null;
        var iterator = Iterators.GetOrAdd(method.Method, static key =>
            key.GetCustomAttribute<IteratorStateMachineAttribute>()?.StateMachineType
        );
        foreach (var routine in _routines)
            if (routine.Runs(method.Method, iterator))
                return routine;
        return null;
    }
}
