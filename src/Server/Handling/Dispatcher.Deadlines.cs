namespace Fernreach.Server.Handling;

// Whatever ends by time. It is settled before each request and tick, so no rule meets something that should be over.
public sealed partial class Dispatcher
{
    /// <summary>Deadlines whose listeners broke. They stay stored, out of the others' way, for the next start.</summary>
    private readonly List<long> _failedDeadlines = [];

    /// <summary>Catches up with the time for which the server was off.</summary>
    internal void Start()
    {
        lock (_turn)
        {
            SettleDeadlines();
            Run(call => call.Raise(new ServerStarted()));
        }
    }

    private void SettleDeadlines()
    {
        var now = options.Clock.GetUtcNow();
        while (FirstDue(now) is { } deadline)
        {
            try
            {
                Run(call => Settle(call, deadline), deadline.Due);
            }
            catch (Refusal refusal)
            {
                options.Log($"The deadline {deadline.Name} {deadline.Json} came to nothing: {refusal.Message}");
                Remove(deadline);
            }
            catch (Exception error)
            {
                options.LogError($"The deadline {deadline.Name} {deadline.Json} failed: {error}");
                _failedDeadlines.Add(deadline.Id);
            }
        }
    }

    private StoredDeadline? FirstDue(DateTimeOffset now) =>
        Database
            .Query(
                "SELECT id, due, owner, name, json FROM deadlines "
                    + $"WHERE due <= $1 AND id NOT IN ({string.Join(',', _failedDeadlines)}) ORDER BY due, id LIMIT 1",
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
