namespace Fernreach.Client.Util.Timers;

/// <summary>Writes the time that is left of something.</summary>
public static class Countdown
{
    /// <summary>Hours, minutes and seconds with two digits each; nothing below zero.</summary>
    public static string Format(int seconds) => Helper.GetTextBySeconds(Math.Max(seconds, 0));

    /// <summary>Fills a text with the days, hours, minutes and seconds; nothing below zero.</summary>
    public static string InDays(string key, double seconds)
    {
        var left = TimeSpan.FromSeconds(Math.Max((long)seconds, 0));
        return Localization.Format(key, left.Days, left.Hours, left.Minutes, left.Seconds);
    }
}
