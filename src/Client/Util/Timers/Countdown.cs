namespace Fernreach.Client.Util.Timers;

/// <summary>Writes the time that is left of something.</summary>
public static class Countdown
{
    /// <summary>Hours, minutes and seconds with two digits each; nothing below zero.</summary>
    public static string Format(int seconds) =>
        seconds <= 0 ? "00:00:00" : $"{seconds / 3600:D2}:{seconds / 60 % 60:D2}:{seconds % 60:D2}";
}
