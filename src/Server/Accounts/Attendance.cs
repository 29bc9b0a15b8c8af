namespace Fernreach.Server.Accounts;

public sealed class AttendanceState() : SavedState("attendance")
{
    public DateOnly LastDay { get; set; }
}

/// <summary>A player's time on the server: the login data, the heartbeat and the turn of the day.</summary>
public sealed class Attendance : Feature<AttendanceState>
{
    private bool _hasDayTurned;

    /// <summary>The day whose counts are in force. Whatever takes one of them when it ends notes this day when it begins.</summary>
    public DateOnly Day => State.LastDay;

    /// <summary>Whether what was begun on that day takes one of the present counts. Yesterday's deeds take nothing of today's.</summary>
    public bool IsOfToday(DateOnly begunOn) => begunOn == Day;

    /// <summary>Only now have all features heard of the new day.</summary>
    public override void Flush()
    {
        if (!_hasDayTurned)
            return;
        _hasDayTurned = false;
        Player.Renew();
    }

    [Handles(ProtocolId.E_READ_PLAYER_ALL_DATA_1005, CanRepeat = true)]
    private void SendEverything()
    {
        foreach (var step in Registry.LoginSteps)
            step.Invoke(Player.Get(step.Owner));
    }

    [Handles(ProtocolId.E_HEART_BEAT_1000, CanRepeat = true)]
    [AtLogin(LoginPhase.Clock)]
    private void SendTime() =>
        Push(
            ProtocolId.E_SYNC_SERVER_TIME_1007,
            new SyncServerTimeSC
            {
                serverSyncTimestamp = Now.ToUnixTimeMilliseconds(),
                zoneMinutes = Now.TotalOffsetMinutes,
            }
        );

    [Listens]
    private void TurnTheDay(TimePassed _)
    {
        var today = DateOnly.FromDateTime(Now.DateTime);
        if (today <= State.LastDay)
            return;
        NewDay turn = new(State.LastDay);
        State.LastDay = today;
        Player.Raise(turn);
        _hasDayTurned = true;
    }
}
