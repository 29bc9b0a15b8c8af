using Microsoft.Data.Sqlite;

namespace Fernreach.Server.Storage;

/// <summary>The SQLite file. Statements take their values as $1, $2 and so on. Used by one thread at a time.</summary>
public sealed class Database : IDisposable
{
    /// <summary>How long a statement waits, in seconds, while another program holds the file. All requests wait with it.</summary>
    private const int Patience = 2;
    private const int MostIdle = 500;

    private readonly SqliteConnection _connection;
    private readonly FileStream _claim;

    /// <summary>Compiled statements that are not in use. Compiling one takes longer than running it.</summary>
    private readonly Dictionary<string, SqliteCommand> _idle = [];
    private SqliteTransaction? _transaction;

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        _claim = Claim(folder);
        var path = Path.Combine(folder, "server.db");
        _connection = Connection(path);
        try
        {
            if (!File.Exists(path))
                Create(path);
            else if (new FileInfo(path).Length == 0)
                throw new IOException($"The file is empty. {StorageException.CureOfDamage}");
            _connection.Open();
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            Schema.Upgrade(this);
            _connection.DefaultTimeout = Patience;
        }
        catch (Exception error) when (error is SqliteException or IOException)
        {
            Dispose();
            throw StorageException.AtStart(path, error);
        }
    }

    internal StateCache States { get; } = new();

    /// <summary>Grows with every row that is added, changed or removed.</summary>
    public int Changes => SQLitePCL.raw.sqlite3_total_changes(_connection.Handle);

    public SqliteTransaction Begin() => _transaction = _connection.BeginTransaction();

    public void Execute(string sql, params object?[] values)
    {
        var command = Prepare(sql, values);
        try
        {
            command.ExecuteNonQuery();
        }
        finally
        {
            PutAway(command);
        }
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        var command = Prepare(sql, values);
        try
        {
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
                rows.Add(read(reader));
            return rows;
        }
        finally
        {
            PutAway(command);
        }
    }

    /// <summary>The first column of the first row, or null when there is no row.</summary>
    public int? Number(string sql, params object?[] values) =>
        Query(sql, row => (int?)row.GetInt32(0), values).FirstOrDefault();

    public void Dispose()
    {
        foreach (var command in _idle.Values)
            command.Dispose();
        _connection.Dispose();
        _claim.Dispose();
    }

    private static SqliteConnection Connection(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());

    /// <summary>The file never exists without its head, so that an empty one is known for a loss and not taken for a new game.</summary>
    private static void Create(string path)
    {
        var unfinished = path + ".new";
        File.Delete(unfinished);
        using (var connection = Connection(unfinished))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA journal_mode = WAL";
            command.ExecuteNonQuery();
        }
        File.Move(unfinished, path);
    }

    /// <summary>Two servers on one folder would each keep in memory what the other changes.</summary>
    private static FileStream Claim(string folder)
    {
        try
        {
            return new(Path.Combine(folder, "server.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException error)
        {
            throw new IOException($"The folder {folder} is in use by another server, or cannot be written to.", error);
        }
    }

    private SqliteCommand Prepare(string sql, object?[] values)
    {
        // Whoever changes states in the table itself goes past those that are kept decoded.
        if (sql.StartsWith("UPDATE states", StringComparison.Ordinal))
            States.Clear();
        if (_idle.Remove(sql, out var command))
            command.Transaction = _transaction is { Connection: not null } ? _transaction : null;
        else
        {
            command = _connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.Add(new() { ParameterName = $"${i + 1}" });
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }

    /// <summary>Keeps a statement for its next use. One without values is a rare one, or has them in its text.</summary>
    private void PutAway(SqliteCommand command)
    {
        if (command.Parameters.Count == 0 || _idle.Count >= MostIdle || !_idle.TryAdd(command.CommandText, command))
            command.Dispose();
    }
}
