/*
 * Keeps the waiting calls in one list, which RunDue goes through once a frame, after the updates.
 * Cancelling only marks a call as over; dead entries are removed at the end of RunDue, so indices
 * hold while methods run.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Timing;

/// <summary>Calls waiting for scaled time to pass. They ignore activity and end with their owner.</summary>
internal static class DelayedCalls
{
    private static readonly List<Call> Calls = [];

    // A value, because a crowd of walkers schedules and cancels calls all the time.
    private record struct Call(Destroyable Owner, Action Method, double Due, float Interval, bool IsOver = false)
    {
        public readonly bool IsDead => IsOver || Owner.IsDestroyed;

        public readonly bool Matches(Destroyable owner, Action? method) =>
            ReferenceEquals(Owner, owner) && !IsDead && (method is null || method == Method);
    }

    public static void Add(Destroyable owner, Action method, float delay, float interval = 0f) =>
        Calls.Add(new(owner, method, Clock.ExactTime + delay, interval));

    public static void Cancel(Destroyable owner, Action? method)
    {
        foreach (ref var call in CollectionsMarshal.AsSpan(Calls))
            call.IsOver |= call.Matches(owner, method);
    }

    public static bool IsPending(Destroyable owner, Action? method)
    {
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(Calls))
            if (call.Matches(owner, method))
                return true;
        return false;
    }

    public static void RunDue()
    {
        // The count is taken first, so a call added by a running method waits for the next frame,
        // even with no delay.
        for (int i = 0, count = Calls.Count; i < count; i++)
        {
            // Fetched anew each round, since a method that adds calls can make the list move to a
            // larger array.
            ref var call = ref CollectionsMarshal.AsSpan(Calls)[i];
            if (call.IsDead || !Clock.HasReached(Clock.ExactTime, call.Due))
                continue;
            // Settled before the method runs, so that it can cancel its own repeat. With an
            // interval of 0.5, a call due at 1.0 and run at 1.2 is next due at 1.5; run at 3.0, it
            // is due at 3.0, not once for each interval missed.
            if (call.Interval > 0f)
                call.Due = Math.Max(call.Due + call.Interval, Clock.ExactTime);
            else
                call.IsOver = true;
            Log.Guard(call.Method, call.Owner as Component);
        }
        Calls.RemoveAll(static call => call.IsDead);
    }

    public static void Reset() => Calls.Clear();
}
