namespace Fernreach.Client.Util.Helpers;

[Unused]
public static partial class JxUtils
{
    private static DateTime LocalEpoch =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, Clock.Source.LocalTimeZone);

    /// <summary>The seconds from the local time of the epoch to <paramref name="time"/>, whatever its kind.</summary>
    public static double ConvertDateTimeInt(DateTime time) => (time - LocalEpoch).TotalSeconds;

    /// <summary>The inverse of <see cref="ConvertDateTimeInt"/>, shifted by <paramref name="zoneVal"/> hours.</summary>
    public static DateTime ConvertIntDatetime(double utc, int zoneVal) => LocalEpoch.AddSeconds(utc).AddHours(zoneVal);

    public static string GetCurrTimeStr()
    {
        var now = Clock.Now;
        return $"{now.Hour:D2}:{now.Minute:D2}:{now.Second:D2}, mill={now.Millisecond}";
    }
}
