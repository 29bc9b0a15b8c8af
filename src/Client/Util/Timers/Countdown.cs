namespace Fernreach.Client.Util.Timers;

/// <summary>Writes the time that is left of something.</summary>
public static class Countdown
{
    /// <summary>Hours, minutes and seconds with two digits each, after any whole days; nothing below zero.</summary>
    public static string Format(int seconds)
    {
        var (days, rest) = Math.DivRem(Math.Max(seconds, 0), (int)TimeSpan.SecondsPerDay);
        return (days > 0 ? Localization.Format("DAYS_AND", days) + " " : "") + Helper.GetTextBySeconds(rest);
    }

    /// <summary>Puts the days, hours, minutes and seconds that are left into a text; nothing below zero.</summary>
    public static string InDays(string key, double seconds)
    {
        var left = TimeSpan.FromSeconds(Math.Max((long)seconds, 0));
        return Localization.Format(key, left.Days, left.Hours, left.Minutes, left.Seconds);
    }

    /// <summary>
    /// How many seconds a counter that runs once a second has to take off: more than one after a stall, or when the machine has slept.
    /// </summary>
    /// <param name="countedAt">The real time at which it last ran.</param>
    public static int Tick(ref float countedAt)
    {
        int seconds = Math.Max(1, (int)(Clock.RealTime - countedAt));
        countedAt = Clock.RealTime;
        return seconds;
    }

    /// <summary>A routine that shows the whole seconds left in every frame. The last, 0, is shown for two seconds.</summary>
    /// <param name="startedAt">A real time, so that a routine that is started anew gains none.</param>
    public static IEnumerator Run(float startedAt, float seconds, Action<int> show, Action? ranOut = null)
    {
        while ((int)(seconds - (Clock.RealTime - startedAt)) is >= 0 and var left)
        {
            show(left);
            yield return null;
        }
        ranOut?.Invoke();
    }
}
