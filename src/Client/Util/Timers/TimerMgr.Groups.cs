namespace Fernreach.Client.Util.Timers;

// Running timers: another period, a pause, and an end for all of one object's.
[Unused]
public static partial class TimerMgr
{
    /// <summary>Changes a running timer's period without restarting it.</summary>
    public static void ResetTimer(TimerCallBack? callback, float delay, bool repeat = false)
    {
        if (callback != null && timerList.Exists(timer => timer.Enable && timer.Handler.Equals(callback)))
            Restart(callback, delay, repeat, keepCount: true);
    }

    public static void StopAllTimerByTarget(object target) => StopAll(timer => timer.Handler.Target == target);

    /// <summary>Pauses (<paramref name="state"/> true) or resumes the callback's timer.</summary>
    public static void StartOrPauseTimer(TimerCallBack callback, bool state)
    {
        foreach (var timer in LiveTimers.Where(timer => timer.Handler.Equals(callback)))
            timer.Pause = state;
    }
}
