using System.Reflection;

namespace Fernreach.Server.Storage;

/// <summary>Brings a database of any earlier version up to date, or leaves it untouched and says why it cannot.</summary>
internal static class Schema
{
    private const string ListPrefix = "list_";

    /// <summary>Step N turns schema N into schema N + 1. Add steps at the end, and never change one.</summary>
    private static readonly string[] Steps =
    [
        // The first saves have these tables, but no number.
        """
            CREATE TABLE IF NOT EXISTS accounts (
                id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, password_hash TEXT NOT NULL,
                ticket_digest TEXT UNIQUE, last_realm INTEGER NOT NULL DEFAULT 0);
            CREATE TABLE IF NOT EXISTS players (
                id INTEGER PRIMARY KEY, account INTEGER NOT NULL, realm INTEGER NOT NULL, name TEXT NOT NULL COLLATE NOCASE,
                UNIQUE (account, realm), UNIQUE (realm, name));
            CREATE TABLE IF NOT EXISTS sessions (account INTEGER PRIMARY KEY, realm INTEGER NOT NULL, digest TEXT NOT NULL UNIQUE);
            CREATE TABLE IF NOT EXISTS states (
                owner INTEGER NOT NULL, name TEXT NOT NULL, version INTEGER NOT NULL, json TEXT NOT NULL, PRIMARY KEY (owner, name));
            """,
        // States get names of their own in place of their classes', and the devices a row each.
        """
            CREATE TABLE list_devices (id INTEGER PRIMARY KEY AUTOINCREMENT, version INTEGER NOT NULL, json TEXT NOT NULL);
            INSERT INTO list_devices (version, json)
                SELECT 1, json_object('Digest', seen.key, 'FirstSeen', seen.value)
                FROM states, json_each(states.json, '$.FirstSeen') AS seen WHERE states.name = 'KnownDevices';
            DELETE FROM states WHERE name = 'KnownDevices';
            UPDATE states SET name = lower(replace(name, 'State', ''));
            CREATE TABLE deadlines (
                id INTEGER PRIMARY KEY AUTOINCREMENT, due INTEGER NOT NULL,
                owner INTEGER NOT NULL, name TEXT NOT NULL, json TEXT NOT NULL, UNIQUE (owner, name, json));
            CREATE INDEX deadlines_by_due ON deadlines (due);
            """,
        // The latest answers, so that a request which is sent again after a restart is not run twice.
        """
            CREATE TABLE answers (
                account INTEGER NOT NULL, message INTEGER NOT NULL, slot INTEGER NOT NULL,
                key TEXT NOT NULL, request BLOB NOT NULL, frames BLOB NOT NULL, UNIQUE (account, message, slot));
            """,
    ];

    public static string TableOf(SavedRow row) => $"\"{ListPrefix}{row.SavedName}\"";

    /// <exception cref="UnreadableSaveException"/>
    public static void Upgrade(Database database)
    {
        using var transaction = database.Begin();
        var version = database.Number("PRAGMA user_version")!.Value;
        if (version > Steps.Length)
            throw new UnreadableSaveException("it was written by a newer version");
        foreach (var step in Steps[version..])
            database.Execute(step);
        if (version < Steps.Length)
            database.Execute($"PRAGMA user_version = {Steps.Length}");

        RequireKnown(database, "SELECT DISTINCT name FROM states", SaveFormat.States.Keys);
        RequireKnown(database, "SELECT DISTINCT name FROM deadlines", SaveFormat.Deadlines.Keys);
        RequireKnown(
            database,
            $"SELECT substr(name, {ListPrefix.Length + 1}) FROM sqlite_schema WHERE type = 'table' AND name GLOB '{ListPrefix}*'",
            SaveFormat.Lists.Keys
        );
        StateStore.Verify(database, StateStore.Nobody);
        foreach (var blank in SaveFormat.Lists.Values)
            UpgradeList(database, blank);
        transaction.Commit();
    }

    private static void RequireKnown(Database database, string query, IEnumerable<string> known)
    {
        if (database.Query(query, row => row.GetString(0)).Except(known).FirstOrDefault() is { } name)
            throw new UnreadableSaveException($"\"{name}\" is unknown");
    }

    /// <summary>Rows are upgraded all at once, because queries look into rows that nobody has read.</summary>
    private static void UpgradeList(Database database, SavedRow blank)
    {
        var table = TableOf(blank);
        database.Execute(
            $"CREATE TABLE IF NOT EXISTS {table} (id INTEGER PRIMARY KEY AUTOINCREMENT, version INTEGER NOT NULL, json TEXT NOT NULL)"
        );
        var outdated = database.Query(
            $"SELECT id, version, json FROM {table} WHERE version <> $1",
            row => (row.GetInt64(0), SaveFormat.Read(blank, row.GetInt32(1), row.GetString(2))),
            blank.Version
        );
        foreach (var (id, row) in outdated)
            database.Execute($"REPLACE INTO {table} VALUES ($1, $2, $3)", id, row.Version, SaveFormat.Write(row));

        foreach (var index in blank.GetType().GetCustomAttributes<IndexedByAttribute>())
        {
            var name = $"{blank.SavedName} by {string.Join(", ", index.Properties)}";
            var columns = index.Properties.Select(path => RowSql.Column(blank.GetType(), path));
            database.Execute($"CREATE INDEX IF NOT EXISTS \"{name}\" ON {table} ({string.Join(", ", columns)})");
        }
    }
}
