namespace Fernreach.Server.Handling;

/// <summary>
/// Runs work piece by piece on one thread. Were each request to wait for the lock by itself, a crowd would hold up every thread of the pool, and
/// hundreds of replies would wait for new ones. Those who send the work take turns, so whoever sends a lot waits longest.
/// </summary>
internal sealed class RequestQueue
{
    private readonly Lock _access = new();
    private readonly Dictionary<object, Queue<Action>> _waiting = [];

    /// <summary>Those for whom something waits, next first.</summary>
    private readonly Queue<object> _turns = [];
    private bool _isServing;

    /// <param name="sender">Equal for all that is to have one share of the time.</param>
    public Task<T> Run<T>(object sender, Func<T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (_access)
        {
            if (!_waiting.TryGetValue(sender, out var own))
            {
                _waiting[sender] = own = [];
                _turns.Enqueue(sender);
            }
            own.Enqueue(Finish);
            if (!_isServing)
                Task.Run(Serve);
            _isServing = true;
        }
        return done.Task;

        void Finish()
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        }
    }

    private void Serve()
    {
        while (Next() is { } work)
            work();
    }

    private Action? Next()
    {
        lock (_access)
        {
            if (!_turns.TryDequeue(out var sender))
            {
                _isServing = false;
                return null;
            }
            var own = _waiting[sender];
            var next = own.Dequeue();
            if (own.Count > 0)
                _turns.Enqueue(sender);
            else
                _waiting.Remove(sender);
            return next;
        }
    }
}
