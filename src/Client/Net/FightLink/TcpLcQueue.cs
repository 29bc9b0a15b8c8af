using System.Threading.Channels;

namespace Fernreach.Client.Net.FightLink;

/// <summary>A bounded queue between the main thread, which never waits, and a worker, which does.</summary>
public sealed class TcpLcQueue<T>
{
    public const int MAX_QUEUE_LEN = 256;

    private readonly Channel<T> channel = Channel.CreateBounded<T>(MAX_QUEUE_LEN);

    public int Count => channel.Reader.Count;

    /// <exception cref="InvalidOperationException">The queue is full.</exception>
    public void Enqueue(T item)
    {
        if (!channel.Writer.TryWrite(item))
            throw new InvalidOperationException("队列已经满了");
    }

    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public T Dequeue() =>
        channel.Reader.TryRead(out var item) ? item : throw new InvalidOperationException("队列已经空了");

    public ValueTask EnqueueAsync(T item, CancellationToken cancel) => channel.Writer.WriteAsync(item, cancel);

    public ValueTask<T> DequeueAsync(CancellationToken cancel) => channel.Reader.ReadAsync(cancel);

    /// <summary>Empties the queue for good, so that a worker that is still running cannot add to it.</summary>
    public void Close()
    {
        channel.Writer.TryComplete();
        while (channel.Reader.TryRead(out _)) { }
    }
}
