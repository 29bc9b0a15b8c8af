namespace Fernreach.Server.Accounts;

/// <summary>Slows guessing down: after a few wrong passwords in a row, each further one doubles the account's wait.</summary>
internal sealed class FailedLogins
{
    private const int FreeAttempts = 5;

    /// <summary>Short, because the account's owner has to wait as well.</summary>
    private const int LongestWaitSeconds = 60;

    private readonly Dictionary<int, (int Count, DateTimeOffset Last)> _failures = [];

    public bool MustWait(int accountId, DateTimeOffset now) =>
        _failures.GetValueOrDefault(accountId) is { Count: >= FreeAttempts } failed
        && (now - failed.Last).Duration().TotalSeconds
            < Math.Min(Math.Pow(2, failed.Count - FreeAttempts + 1), LongestWaitSeconds);

    public void Add(int accountId, DateTimeOffset now) =>
        _failures[accountId] = (_failures.GetValueOrDefault(accountId).Count + 1, now);

    public void Forget(int accountId) => _failures.Remove(accountId);
}
