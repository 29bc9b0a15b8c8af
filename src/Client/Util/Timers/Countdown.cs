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

    /// <summary>The largest unit alone, rounded up, for what stands on the screen all the time: "12 h", "2 min".</summary>
    public static string Roughly(int seconds)
    {
        int minutes = Math.Max((seconds + 59) / 60, 1);
        return minutes > 60
            ? Localization.Format("ROUGHLY_HOURS", (minutes + 59) / 60)
            : Localization.Format("ROUGHLY_MINUTES", minutes);
    }

    /// <summary>Puts the time that is left into a text; nothing below zero.</summary>
    public static string Within(string key, double seconds) => Localization.Format(key, Format((int)seconds));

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
