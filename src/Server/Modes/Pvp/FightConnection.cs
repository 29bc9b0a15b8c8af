using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Fernreach.Server.Modes.Pvp;

/// <summary>One client's link to the fight server. Sending only queues, so a slow client holds nobody up.</summary>
internal sealed class FightConnection(TcpClient client, long opened) : IDisposable
{
    private const int MostQueued = 256;

    private readonly Channel<ReplyFrame> _outgoing = Channel.CreateBounded<ReplyFrame>(MostQueued);
    private int _framesSent;

    /// <summary>Null until the client has logged in.</summary>
    public Seat? Seat { get; set; }

    /// <summary>A time stamp of the server's clock.</summary>
    public long Opened { get; } = opened;
    public Stream Stream { get; } = client.GetStream();
    public int ClientPort { get; } = ((IPEndPoint)client.Client.RemoteEndPoint!).Port;
    public int FramesHandled { get; set; }
    public int FramesSent => _framesSent;

    public void Send(ReplyFrame frame)
    {
        if (_outgoing.Writer.TryWrite(frame))
            Interlocked.Increment(ref _framesSent);
        else
            Dispose();
    }

    public async Task WriteQueued()
    {
        try
        {
            await foreach (var frame in _outgoing.Reader.ReadAllAsync())
                await Stream.WriteAsync(frame.Encode(BodyScrambler.FightLink));
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            Dispose();
        }
    }

    public void Dispose()
    {
        _outgoing.Writer.TryComplete();
        client.Dispose();
    }
}
