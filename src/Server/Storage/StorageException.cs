using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Fernreach.Server.Storage;

/// <summary>
/// The saved games cannot be read or written at the moment. Whatever was under way is undone, and works again once the
/// reason is gone. The text is shown to the player.
/// </summary>
public sealed class StorageException : Exception
{
    internal const string CureOfDamage = "Put a copy of the file back, or move it away to begin anew.";
    private const string Damage = "the saved games are damaged";

    private StorageException(string reason, Exception? cause)
        : base($"The game cannot save just now: {reason}. Nothing was changed. Please try again.", cause) =>
        Reason = reason;

    public string Reason { get; }

    /// <summary>Null for an error that lies in the statement, such as a broken constraint.</summary>
    internal static StorageException? From(SqliteException error) =>
        error.SqliteErrorCode switch
        {
            SQLITE_BUSY or SQLITE_LOCKED => new("another program holds the saved games", error),
            SQLITE_FULL => new("the disk is full", error),
            SQLITE_READONLY or SQLITE_PERM => new("the saved games are write-protected", error),
            SQLITE_IOERR or SQLITE_CANTOPEN => new("the disk cannot be written to", error),
            SQLITE_CORRUPT or SQLITE_NOTADB => new(Damage, error),
            _ => null,
        };

    /// <summary>What to tell whoever starts a server that cannot use its saved games.</summary>
    /// <param name="place">Their file or folder.</param>
    internal static IOException AtStart(string place, Exception error)
    {
        var trouble = error as StorageException ?? (error is SqliteException failure ? From(failure) : null);
        var reason = trouble switch
        {
            { Reason: not Damage } => $": {trouble.Reason}.",
            // A statement of the server's own fails only on tables that are not as it has left them.
            _ when error is not IOException => $": {Damage} ({error.Message.TrimEnd('.')}). {CureOfDamage}",
            _ => $". {error.Message}",
        };
        return new($"The saved games in {place} cannot be used{reason}", error);
    }

    /// <summary>The same trouble, met by somebody else.</summary>
    internal StorageException Again() => new(Reason, this);
}
