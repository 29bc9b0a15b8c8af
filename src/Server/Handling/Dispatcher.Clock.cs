namespace Fernreach.Server.Handling;

public sealed class ServerClockState() : SavedState("server-clock")
{
    /// <summary>The latest time at which the server is known to have run, to the minute.</summary>
    public DateTimeOffset Latest { get; set; }
}

// The machine's clock may have been ahead, by mistake or to get tomorrow's gifts.
public sealed partial class Dispatcher
{
    private static readonly TimeSpan NotedEvery = TimeSpan.FromMinutes(1);

    private DateTimeOffset _notedTime;

    /// <summary>Notes the time now and then. When it has gone back, what was stored until then is moved along.</summary>
    private void WatchClock()
    {
        var now = options.Clock.GetLocalNow();
        if ((now - _notedTime).Duration() < NotedEvery)
            return;
        _notedTime = now;
        Run(call =>
        {
            var clock = call.Shared<ServerClockState>();
            var latest = clock.Latest == default ? LastSeenOfAll() : clock.Latest;
            if (latest - now >= NotedEvery)
            {
                options.Log($"The clock was {latest - now:d\\.hh\\:mm} ahead. What waits for a time goes on from now.");
                new StoredTimes(Database, latest, now).PutBack();
                Schedule = null;
            }
            clock.Latest = now;
        });
    }

    /// <summary>What a save tells that is older than the server's clock.</summary>
    private DateTimeOffset LastSeenOfAll()
    {
        var blank = new PublicProfileState();
        return Database
            .Query(
                "SELECT version, json FROM states WHERE name = $1",
                row => LastSeen(row.GetInt32(0), row.GetString(1)),
                blank.SavedName
            )
            .DefaultIfEmpty()
            .Max();

        DateTimeOffset LastSeen(int version, string json)
        {
            try
            {
                return SaveFormat.Read(blank, version, json).LastSeen;
            }
            catch (UnreadableSaveException)
            {
                return default;
            }
        }
    }
}
