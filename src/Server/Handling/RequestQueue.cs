using System.Collections.Concurrent;

namespace Fernreach.Server.Handling;

/// <summary>
/// Runs requests one after another on one thread, in the order in which they came. Were each to wait for the lock by itself, a crowd would
/// hold up every thread of the pool, and hundreds of replies would wait for new ones.
/// </summary>
internal sealed class RequestQueue
{
    private readonly ConcurrentQueue<Action> _waiting = [];
    private int _isServing;

    public Task<T> Run<T>(Func<T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        _waiting.Enqueue(() =>
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
        ServeIfIdle();
        return done.Task;
    }

    private void ServeIfIdle()
    {
        if (Interlocked.Exchange(ref _isServing, 1) == 0)
            Task.Run(Serve);
    }

    private void Serve()
    {
        while (_waiting.TryDequeue(out var next))
            next();
        Volatile.Write(ref _isServing, 0);
        // One may have come in between.
        if (!_waiting.IsEmpty)
            ServeIfIdle();
    }
}
