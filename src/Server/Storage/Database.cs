using Microsoft.Data.Sqlite;

namespace Fernreach.Server.Storage;

/// <summary>The SQLite file. Statements take their values as $1, $2 and so on. Used by one thread at a time.</summary>
public sealed class Database : IDisposable
{
    private readonly SqliteConnection _connection;

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, "server.db");
        _connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            _connection.Open();
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            Schema.Upgrade(this);
        }
        catch (Exception error) when (error is SqliteException or UnreadableSaveException)
        {
            _connection.Dispose();
            throw new IOException($"The saved games in {path} cannot be opened. {error.Message}", error);
        }
    }

    public SqliteTransaction Begin() => _connection.BeginTransaction();

    public void Execute(string sql, params object?[] values)
    {
        using var command = Prepare(sql, values);
        command.ExecuteNonQuery();
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        using var command = Prepare(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first column of the first row, or null when there is no row.</summary>
    public int? Number(string sql, params object?[] values) =>
        Query(sql, row => (int?)row.GetInt32(0), values).FirstOrDefault();

    public void Dispose() => _connection.Dispose();

    private SqliteCommand Prepare(string sql, object?[] values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
