namespace Fernreach.Engine.Timing;

/// <summary>Calls waiting for scaled time to pass. They ignore activity and end with their owner.</summary>
internal static class DelayedCalls
{
    private static readonly List<Call> Calls = [];

    private sealed class Call(Destroyable owner, Action method, double due, float interval)
    {
        public Action Method => method;
        public Destroyable Owner => owner;
        public float Interval => interval;
        public double Due { get; set; } = due;
        public bool IsOver
        {
            get => field || owner.IsDestroyed;
            set;
        }

        public bool Matches(Destroyable other, Action? wanted) =>
            !IsOver && ReferenceEquals(owner, other) && (wanted is null || wanted == method);
    }

    public static void Add(Destroyable owner, Action method, float delay, float interval = 0f) =>
        Calls.Add(new(owner, method, Clock.ExactTime + delay, interval));

    public static void Cancel(Destroyable owner, Action? method)
    {
        foreach (var call in Calls)
            if (call.Matches(owner, method))
                call.IsOver = true;
    }

    public static bool IsPending(Destroyable owner, Action? method)
    {
        foreach (var call in Calls)
            if (call.Matches(owner, method))
                return true;
        return false;
    }

    public static void RunDue()
    {
        for (int i = 0, count = Calls.Count; i < count; i++)
        {
            var call = Calls[i];
            if (call.IsOver || !Clock.HasReached(Clock.ExactTime, call.Due))
                continue;
            if (call.Interval > 0f)
                call.Due = Math.Max(call.Due + call.Interval, Clock.ExactTime);
            else
                call.IsOver = true;
            Log.Guard(call.Method, call.Owner as Component);
        }
        Calls.RemoveAll(static call => call.IsOver);
    }

    public static void Reset() => Calls.Clear();
}
