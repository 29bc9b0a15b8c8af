/*
 * Keeps timers in three shared collections. StartTimer lets Restart alter a live timer with an
 * equal callback, and otherwise queues a new one in addList; stopping disables a timer and queues
 * it in removeList. FixUpdate, which runs once Init has registered it, works both queues into
 * timerList and then advances the timers that are neither disabled nor paused.
 */
namespace Fernreach.Client.Util.Timers;

/// <summary>
/// Timers on real time, advanced in the fixed step and identified by their callback, which must be an instance method.
/// Started timers join, and stopped ones leave, at the beginning of the next step.
/// </summary>
public static partial class TimerMgr
{
    private const float ShortestDelay = 0.001f;

    private static readonly List<Timer> timerList = [];
    private static readonly List<Timer> addList = [];
    private static readonly HashSet<Timer> removeList = [];

    /// <summary>
    /// Includes queued timers, so starting a callback twice between two steps alters the queued
    /// timer instead of adding a second.
    /// </summary>
    private static IEnumerable<Timer> LiveTimers => timerList.Concat(addList).Where(timer => timer.Enable);

    public static void Init() => JxAppManager.v_Instance.AddFixedCallback(FixUpdate);

    /// <summary>Starts or restarts the callback's timer; with <paramref name="reset"/> a running one keeps its count.</summary>
    public static void StartTimer(TimerCallBack? callback, float delay, bool repeat = false, bool reset = false)
    {
        if (callback != null && !Restart(callback, delay, repeat, keepCount: reset))
            addList.Add(new Timer(callback, Positive(delay), repeat));
    }

    [Unused]
    public static void StartTimer(TimerCallBack1? callback, float delay, object? arg) =>
        StartTimer(callback, delay, false, arg);

    [Unused]
    public static void StartTimer(TimerCallBack1? callback, float delay, bool repeat, object? arg)
    {
        if (callback != null && !Restart(callback, delay, repeat, keepCount: false))
            addList.Add(new Timer(callback, Positive(delay), repeat, arg));
    }

    public static void FixUpdate(float time)
    {
        timerList.RemoveAll(static timer => removeList.Contains(timer));
        removeList.Clear();
        // A timer stopped while still queued is not in timerList yet, so its flag is what drops it
        // here.
        addList.RemoveAll(static timer => !timer.Enable);
        timerList.AddRange(addList);
        addList.Clear();

        // Code run by Update may start or stop timers, since that changes the two queues and not
        // the list being enumerated.
        foreach (var timer in timerList)
        {
            if (!timer.Enable)
                StopTimer(timer);
            else if (!timer.Pause)
                timer.Update(time);
        }
    }

    public static void StopTimer(Timer? timer)
    {
        if (timer == null)
            return;
        // The flag counts at once: a start later in the same step adds a new timer and does not
        // revive this one.
        timer.Enable = false;
        removeList.Add(timer);
    }

    public static void StopTimer(TimerCallBack callback) => StopAll(timer => timer.Handler.Equals(callback));

    public static void StopTimer(TimerCallBack1 callback) => StopAll(timer => timer.Handler.Equals(callback));

    private static void StopAll(Func<Timer, bool> matches)
    {
        foreach (var timer in LiveTimers.Where(matches))
            StopTimer(timer);
    }

    /// <summary>
    /// Delegates are equal when type, target and method match, so a fresh delegate for the same
    /// method of the same object finds its timer. False tells the caller to add one.
    /// </summary>
    private static bool Restart(Delegate callback, float delay, bool repeat, bool keepCount)
    {
        if (LiveTimers.FirstOrDefault(timer => timer.Handler.Equals(callback)) is not { } running)
            return false;
        running.Repeat = repeat;
        if (keepCount)
            running.ResetDelay(Positive(delay));
        else
            running.SetDelay(Positive(delay));
        return true;
    }

    /// <summary>
    /// Zero, negative and NaN delays become 0.001, while 0.5 stays 0.5.
    /// </summary>
    private static float Positive(float delay) => delay > 0 ? delay : ShortestDelay;
}
