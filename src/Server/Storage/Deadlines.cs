namespace Fernreach.Server.Storage;

/// <summary>The deadlines of one player, or of the server. Two that are equal are the same one.</summary>
public sealed class Deadlines
{
    private const string Match = "owner = $1 AND name = $2 AND json = $3";

    private readonly Call _call;
    private readonly int _owner;

    internal Deadlines(Call call, int owner) => (_call, _owner) = (call, owner);

    /// <summary>Sets a deadline, or moves it if it is set already.</summary>
    public void Set(Deadline deadline, DateTimeOffset due) =>
        _call.Database.Execute(
            "REPLACE INTO deadlines (owner, name, json, due) VALUES ($1, $2, $3, $4)",
            [.. KeyOf(deadline), due.UtcTicks]
        );

    public void Cancel(Deadline deadline) =>
        _call.Database.Execute($"DELETE FROM deadlines WHERE {Match}", KeyOf(deadline));

    /// <summary>Null if the deadline is not set.</summary>
    public DateTimeOffset? DueAt(Deadline deadline) =>
        _call
            .Database.Query(
                $"SELECT due FROM deadlines WHERE {Match}",
                row => (DateTimeOffset?)LocalTime(row.GetInt64(0), _call.Options.Clock),
                KeyOf(deadline)
            )
            .FirstOrDefault();

    internal static DateTimeOffset LocalTime(long utcTicks, TimeProvider clock) =>
        TimeZoneInfo.ConvertTime(new DateTimeOffset(utcTicks, TimeSpan.Zero), clock.LocalTimeZone);

    private object[] KeyOf(Deadline deadline) =>
        [_owner, SaveFormat.NameOf(deadline.GetType()), SaveFormat.Write(deadline)];
}
