namespace Fernreach.Engine.Timing;

/// <summary>
/// Counts what the game is waiting for on other threads: a request in flight, a file being unpacked. A stepped clock
/// is held still until the count is zero, which makes a run independent of the machine's speed.
/// </summary>
public static class BackgroundWork
{
    private static readonly object Gate = new();
    private static int _count;

    public static bool IsBusy => Volatile.Read(ref _count) > 0;

    /// <summary>Call on the main thread; dispose, from any thread, once the result has been handed over.</summary>
    public static IDisposable Begin() => new Job();

    /// <summary>Runs work on the thread pool and counts it. A routine can yield the task.</summary>
    public static Task Run(Action work) => Track(Task.Run(work));

    public static Task<T> Run<T>(Func<T> work) => Track(Task.Run(work));

    /// <summary>Counts a task until it completes.</summary>
    public static T Track<T>(T task)
        where T : Task
    {
        var job = Begin();
        task.ContinueWith(
            _ => job.Dispose(),
            CancellationToken.None,
            TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default
        );
        return task;
    }

    /// <summary>Blocks until nothing is left to wait for; false if that takes too long.</summary>
    public static bool WaitUntilIdle(TimeSpan timeout)
    {
        lock (Gate)
            return _count == 0 || Monitor.Wait(Gate, timeout);
    }

    private sealed class Job : IDisposable
    {
        private bool _done;

        public Job()
        {
            lock (Gate)
                _count++;
        }

        public void Dispose()
        {
            lock (Gate)
            {
                if (!_done && --_count == 0)
                    Monitor.PulseAll(Gate);
                _done = true;
            }
        }
    }
}
