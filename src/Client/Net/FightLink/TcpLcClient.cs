using System.Net;
using System.Net.Sockets;

namespace Fernreach.Client.Net.FightLink;

/// <summary>
/// One connection to a fight server. Its workers meet the main thread only in the two queues and in
/// <see cref="networkState"/>. It never reconnects: the next battle gets a new client.
/// </summary>
public sealed class TcpLcClient
{
    private readonly TcpClient lcClient = new() { NoDelay = true };
    private readonly TcpLcQueue<byte[]> sendMsgQueue = new();
    private readonly TcpLcQueue<MsgNode> recvMsgQueue = new();
    private readonly CancellationTokenSource forceToClose = new();
    private volatile NetworkStatus state;
    private volatile int localPort;
    private volatile int framesReceived;
    private int framesSent;

    public enum NetworkStatus
    {
        E_LC_NETWORK_STATE_IDLE = 0,
        E_LC_NETWORK_STATE_CONNECTING = 1,
        E_LC_NETWORK_STATE_CONNECTED = 2,
        E_LC_NETWORK_STATE_ERROR = 3,
        E_LC_NETWORK_STATE_LOGIN_FAILED = 4,
    }

    /// <summary>Idle again after a forced close, so that the failures which closing causes are never seen.</summary>
    public NetworkStatus networkState =>
        forceToClose.IsCancellationRequested ? NetworkStatus.E_LC_NETWORK_STATE_IDLE : state;

    /// <summary>The link's own port and the frames that have passed, by which a stepped clock waits for the server.</summary>
    public (int Port, int Sent, int Received) Traffic =>
        networkState == NetworkStatus.E_LC_NETWORK_STATE_CONNECTED ? (localPort, framesSent, framesReceived) : default;

    /// <summary>Starts to connect. Messages written meanwhile go out once the connection is open.</summary>
    public void login(string host, int port)
    {
        state = NetworkStatus.E_LC_NETWORK_STATE_CONNECTING;
        BackgroundWork.Track(Task.Run(() => loginProc(host, port)));
    }

    /// <exception cref="InvalidOperationException">The queue is full or closed.</exception>
    public void writeSendMsgQueue(ProtocolId msgId, byte[] body)
    {
        sendMsgQueue.Enqueue(FightFrames.EncodeRequest(msgId, body, BodyScrambler.FightLink));
        framesSent++;
    }

    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public MsgNode readRecvMsgQueue() => recvMsgQueue.Dequeue();

    public int getRecvMsgQueueLen() => recvMsgQueue.Count;

    [Unused]
    public int getSendMsgQueueLen() => sendMsgQueue.Count;

    /// <summary>Ends the connection, or the attempt to make one, and drops whatever is queued.</summary>
    public void ForceToClose()
    {
        forceToClose.Cancel();
        lcClient.Dispose();
        sendMsgQueue.Close();
        recvMsgQueue.Close();
    }

    private async Task loginProc(string host, int port)
    {
        try
        {
            await lcClient.ConnectAsync(host, port, forceToClose.Token);
            var stream = lcClient.GetStream();
            localPort = ((IPEndPoint)lcClient.Client.LocalEndPoint!).Port;
            state = NetworkStatus.E_LC_NETWORK_STATE_CONNECTED;
            _ = Repeat(() => sendDataProc(stream));
            _ = Repeat(() => recvDataProc(stream));
        }
        catch (Exception error)
        {
            Fail(NetworkStatus.E_LC_NETWORK_STATE_LOGIN_FAILED, error);
        }
    }

    private async Task sendDataProc(Stream stream) =>
        await stream.WriteAsync(await sendMsgQueue.DequeueAsync(forceToClose.Token), forceToClose.Token);

    // Battles run in lock-step, so no message may be dropped: a full queue holds the reading up instead.
    private async Task recvDataProc(Stream stream)
    {
        var frame = await FightFrames.ReadReplyAsync(stream, BodyScrambler.FightLink, forceToClose.Token);
        await recvMsgQueue.EnqueueAsync(new(frame), forceToClose.Token);
        framesReceived++;
    }

    private async Task Repeat(Func<Task> step)
    {
        try
        {
            while (true)
                await step();
        }
        catch (EndOfStreamException)
        {
            // The server has said all it had to, and its last messages are still to be dispatched. If the battle is
            // not over, the next heartbeats fail and report the loss.
            localPort = 0;
        }
        catch (Exception error)
        {
            Fail(NetworkStatus.E_LC_NETWORK_STATE_ERROR, error);
        }
    }

    private void Fail(NetworkStatus failure, Exception error)
    {
        if (!forceToClose.IsCancellationRequested)
            Log.Warning($"The fight link failed: {error.Message}");
        state = failure;
        lcClient.Dispose();
    }
}
