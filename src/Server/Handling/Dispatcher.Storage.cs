using Microsoft.Data.Sqlite;

namespace Fernreach.Server.Handling;

// The saved games may be locked by another program, or their disk be full. Everything is then refused and tried again.
public sealed partial class Dispatcher
{
    /// <summary>Between two attempts all is refused at once, or each request in the queue would wait for the lock in turn.</summary>
    private static readonly TimeSpan BetweenAttempts = TimeSpan.FromSeconds(1);

    /// <summary>Why the last attempt to use the saved games failed; null while they work.</summary>
    private StorageException? _trouble;
    private long _troubleMetAt;

    /// <summary>When the saved games could last not be used. Whoever has been silent since then may have been heard by nobody.</summary>
    internal DateTimeOffset LastTrouble { get; private set; }

    private readonly FaultLog _faults = new(options.LogError, options.Clock);
    private readonly FaultLog _refusals = new(options.Log, options.Clock);

    /// <summary>Logs what has failed. Trouble with the saved games has its one line already.</summary>
    internal void Report(string what, Exception error)
    {
        if (error is not StorageException)
            _faults.Write($"{what} failed: {(error is UnreadableSaveException ? error.Message : error)}");
    }

    /// <summary>Logs what has been refused to a player, or to somebody who has none yet.</summary>
    internal void ReportRefusal(ProtocolId id, int? playerId, string reason) =>
        _refusals.Write($"{Describe(id, playerId)} is refused: {reason}");

    private static string Describe(ProtocolId id, int? playerId) =>
        playerId == null ? $"{id}" : $"{id} of player {playerId}";

    /// <summary>Does work that uses the saved games, under the lock.</summary>
    /// <exception cref="StorageException">They cannot be used now.</exception>
    private T UseStorage<T>(Func<T> work)
    {
        if (_trouble != null && options.Clock.GetElapsedTime(_troubleMetAt) < BetweenAttempts)
            throw _trouble.Again();
        try
        {
            return work();
        }
        catch (SqliteException error) when (StorageException.From(error) is { } trouble)
        {
            if (_hasStarted && _trouble?.Reason != trouble.Reason)
                options.LogError(
                    $"The saved games cannot be used: {trouble.Reason}. Requests are refused until they can."
                );
            var now = options.Clock.GetLocalNow();
            if (_trouble != null)
                Outboxes.Excuse(LastTrouble, now);
            (_trouble, _troubleMetAt, LastTrouble) = (trouble, options.Clock.GetTimestamp(), now);
            throw trouble;
        }
    }

    /// <summary>Called when something has been stored.</summary>
    private void NoteStored()
    {
        if (_trouble == null)
            return;
        _trouble = null;
        options.Log("The saved games can be used again.");
    }
}
