using Microsoft.Data.Sqlite;

namespace Fernreach.Server.Handling;

// Whatever ends by time. It is settled before each request and tick, so no rule meets something that should be over.
public sealed partial class Dispatcher
{
    private static readonly TimeSpan BetweenSettlings = TimeSpan.FromSeconds(30);

    /// <summary>Deadlines whose listeners broke, and when. They stay stored, out of the others' way, until they are tried again.</summary>
    private readonly Dictionary<long, DateTimeOffset> _failedDeadlines = [];

    private bool _hasStarted;

    /// <summary>Catches up with the time for which the server was off.</summary>
    /// <exception cref="IOException">The saved games cannot be used.</exception>
    internal void Start()
    {
        try
        {
            lock (_turn)
            {
                Outboxes.Opened = options.Clock.GetLocalNow();
                Run(call => Outboxes.Restore(call.Shared<UnsentPushes>()));
                SettleDeadlines();
                Run(call => call.Raise(new ServerStarted()));
                _hasStarted = true;
            }
        }
        catch (Exception error) when (error is StorageException or SqliteException)
        {
            throw StorageException.AtStart(options.DataFolder, error);
        }
    }

    /// <summary>After a countdown there is nobody to keep them for: all have been taken to the login.</summary>
    private void KeepPushes()
    {
        if (Outboxes.IsClosing || options.ClosesWithItsPlayer)
            return;
        try
        {
            Run(call => Outboxes.Store(call.Shared<UnsentPushes>(), call.Now));
        }
        catch (StorageException)
        {
            // The log has it already.
        }
    }

    private void SettleDeadlines()
    {
        WatchClock();
        var now = options.Clock.GetUtcNow();
        List<long> failed =
        [
            .. _failedDeadlines
                .Where(entry => (now - entry.Value).Duration() < BetweenSettlings)
                .Select(entry => entry.Key),
        ];
        while (FirstDue(now, failed) is { } deadline)
        {
            try
            {
                Run(call => Settle(call, deadline), deadline.Due);
                _failedDeadlines.Remove(deadline.Id);
            }
            catch (Refusal refusal)
            {
                options.Log($"The deadline {deadline.Name} {deadline.Json} came to nothing: {refusal.Message}");
                Remove(deadline);
            }
            catch (Exception error) when (error is not StorageException)
            {
                // One line for each, however often it fails.
                if (!_failedDeadlines.ContainsKey(deadline.Id))
                    Report($"The deadline {deadline.Name} {deadline.Json}", error);
                _failedDeadlines[deadline.Id] = now;
                failed.Add(deadline.Id);
            }
        }
    }

    private StoredDeadline? FirstDue(DateTimeOffset now, List<long> failed) =>
        Database
            .Query(
                "SELECT id, due, owner, name, json FROM deadlines "
                    + $"WHERE due <= $1 AND id NOT IN ({string.Join(',', failed)}) ORDER BY due, id LIMIT 1",
                row => new StoredDeadline(
                    row.GetInt64(0),
                    Deadlines.LocalTime(row.GetInt64(1), options.Clock),
                    row.GetInt32(2),
                    row.GetString(3),
                    row.GetString(4)
                ),
                now.UtcTicks
            )
            .FirstOrDefault();

    private Deadline Settle(Call call, StoredDeadline stored)
    {
        Remove(stored);
        var deadline = (Deadline)SaveFormat.Read(SaveFormat.Deadlines[stored.Name], stored.Name, stored.Json);
        if (stored.Owner == StateStore.Nobody)
            call.Raise(deadline);
        else
            RaiseOn(call.GetPlayer(stored.Owner), deadline, call);
        return deadline;
    }

    private void RaiseOn(Player owner, Deadline deadline, Call call)
    {
        // A bot is about to act, as a player would who is online.
        if (owner.IsBot)
        {
            call.Random = options.BotRandom;
            owner.Raise(new TimePassed());
        }
        owner.Raise(deadline);
    }

    private void Remove(StoredDeadline deadline) =>
        Database.Execute("DELETE FROM deadlines WHERE id = $1", deadline.Id);

    private sealed record StoredDeadline(long Id, DateTimeOffset Due, int Owner, string Name, string Json);
}
