namespace Fernreach.Client.Util.Timers;

/// <summary>Writes the time that is left of something.</summary>
public static class Countdown
{
    /// <summary>Hours, minutes and seconds with two digits each; nothing below zero.</summary>
    public static string Format(int seconds) => Helper.GetTextBySeconds(Math.Max(seconds, 0));
}
