namespace Fernreach.Client.Login.Accounts;

/// <summary>The server's clock, kept as its lead over the device's. Time stamps are milliseconds since 1970 UTC.</summary>
public sealed class JxServerTime
{
    private static readonly JxServerTime m_self = new();

    /// <summary>As last reported.</summary>
    public long serverTime;
    public long offsetTime;

    /// <summary>How far the server's clock is ahead of UTC; null until it has told.</summary>
    public TimeSpan? Zone { get; set; }

    public static JxServerTime getInstance() => m_self;

    public static long GetLocalTime() => ToEpochTime(Clock.UtcNow);

    public static DateTime ToDateTime(long nowTime) => DateTime.UnixEpoch.AddMilliseconds(nowTime).ToLocalTime();

    public static long ToEpochTime(DateTime dateTime) =>
        (long)(dateTime.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds;

    /// <returns>The new offset, or 0 for a time stamp of 0, which is ignored.</returns>
    public long SetServerTime(long time)
    {
        if (time == 0)
            return 0;
        serverTime = time;
        return offsetTime = time - GetLocalTime();
    }

    public long GetServerTime() => GetLocalTime() + offsetTime;

    public DateTime GetServerDateTime() => ToDateTime(GetServerTime());
}
