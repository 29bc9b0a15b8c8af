using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fernreach.Server.Storage;

/// <summary>
/// Moves stored times when the clock has been put back. What lies in the future by then would stand still until the
/// clock has caught up: energy, daily counts, shops, eggs. All of it goes on from where it was before the change.
/// </summary>
/// <param name="latest">The latest time that the save knows.</param>
internal sealed class StoredTimes(Database database, DateTimeOffset latest, DateTimeOffset now)
{
    private readonly TimeSpan _ahead = latest - now;
    private readonly DateOnly _latestDay = DateOnly.FromDateTime(latest.DateTime);
    private readonly DateOnly _today = DateOnly.FromDateTime(now.DateTime);

    private JsonSerializerOptions Moving =>
        field ??= new(SaveFormat.Json)
        {
            Converters =
            {
                new Mover<DateTimeOffset>(time => time > now ? time - _ahead : time),
                // A day after the latest one is no trace of the clock: it was reckoned ahead, like the end of a card.
                new Mover<DateOnly>(day =>
                    day > _today && day <= _latestDay ? day.AddDays(_today.DayNumber - _latestDay.DayNumber) : day
                ),
            },
        };

    public void PutBack()
    {
        foreach (var owner in database.Query("SELECT DISTINCT owner FROM states", row => row.GetInt32(0)))
            PutBack("states", "owner = $1", owner, StateStore.Blank);
        foreach (var blank in SaveFormat.Lists.Values)
            PutBack(Schema.TableOf(blank), "$1 = 0", 0, _ => blank);
        PutDeadlinesBack();
    }

    private void PutBack(string table, string condition, int owner, Func<string, Saved> blankOf)
    {
        var name = table == "states" ? "name" : "''";
        var stored = database.Query(
            $"SELECT rowid, {name}, version, json FROM {table} WHERE {condition}",
            row => (Id: row.GetInt64(0), Name: row.GetString(1), Version: row.GetInt32(2), Json: row.GetString(3)),
            owner
        );
        foreach (var (id, named, version, json) in stored)
        {
            if (Moved(blankOf, named, version, json) is { } moved)
                database.Execute(
                    $"UPDATE {table} SET version = $1, json = $2 WHERE rowid = $3",
                    moved.Version,
                    SaveFormat.Write(moved),
                    id
                );
        }
    }

    /// <summary>Null if there is nothing to move. What cannot be read is left alone, as it is everywhere.</summary>
    private Saved? Moved(Func<string, Saved> blankOf, string name, int version, string json)
    {
        try
        {
            var saved = SaveFormat.Read(blankOf(name), version, json);
            var plain = SaveFormat.Write(saved);
            var moved = (Saved)JsonSerializer.Deserialize(plain, saved.GetType(), Moving)!;
            foreach (var dated in saved.GetType().GetProperties().Where(IsByCalendar))
                dated.SetValue(moved, dated.GetValue(saved));
            return SaveFormat.Write(moved) == plain ? null : moved;
        }
        catch (UnreadableSaveException)
        {
            return null;
        }
    }

    private void PutDeadlinesBack()
    {
        var dated = SaveFormat.Deadlines.Where(kind => IsByCalendar(kind.Value)).Select(kind => $"'{kind.Key}'");
        database.Execute(
            $"UPDATE deadlines SET due = due - $1 WHERE due > $2 AND name NOT IN ({string.Join(", ", dated)})",
            _ahead.Ticks,
            now.UtcTicks
        );
    }

    private static bool IsByCalendar(MemberInfo member) => member.IsDefined(typeof(ByCalendarAttribute));

    private sealed class Mover<T>(Func<T, T> move) : JsonConverter<T>
        where T : notnull
    {
        private static readonly JsonConverter<T> Plain =
            (JsonConverter<T>)JsonSerializerOptions.Default.GetConverter(typeof(T));

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            move(Plain.Read(ref reader, type, options)!);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            Plain.Write(writer, value, options);
    }
}
