using static Fernreach.Client.Net.FightLink.TcpLcClient.NetworkStatus;

namespace Fernreach.Client.Net.FightLink;

/// <summary>
/// The main thread's side of the link to a fight server: it logs in, keeps a heartbeat going and broadcasts what
/// arrives. A failure is broadcast once, as the message <see cref="ProtocolId.E_TCL_LC_ERROR_444444"/>.
/// </summary>
public sealed class TcpLcMgr : Component
{
    private const float HeartBeatInterval = 3;
    private const int MaxMessagesPerFrame = 3;

    /// <summary>
    /// In seconds. The server gives somebody up after 30, and the last answer of the game server may lie 10 before a cut.
    /// </summary>
    private const float LongestSilence = 40;

    private static TcpLcMgr? m_self;
    private TcpLcClient? m_tcpLcClient;
    private float _lastHeard;

    /// <inheritdoc cref="TcpLcClient.Traffic"/>
    public static (int Port, int Sent, int Received) Traffic => m_self?.m_tcpLcClient?.Traffic ?? default;

    /// <summary>Connects to the server that a match result names, in place of any earlier link.</summary>
    public static void LuanchTcpLC(string host, int port, string token) => m_self?.Launch(host, port, token);

    /// <summary>Queues a record, a number or, without either, a bare 0. Despite the name, nothing waits.</summary>
    public static void SendCmdWaitingRequest(ProtocolId msgId, object? cmd = null)
    {
        try
        {
            m_self?.m_tcpLcClient?.writeSendMsgQueue(msgId, JxProtocol.PBSerialize(cmd ?? 0));
        }
        catch (InvalidOperationException)
        {
            Log.Warning($"{msgId} was not sent, as the link's queue is full or closed.");
        }
    }

    /// <summary>Ends the link quietly.</summary>
    public static void CloseNetwork() => m_self?.Close();

    public void SendHeartBeat() => SendCmdWaitingRequest(ProtocolId.E_HEART_BEAT_1000);

    protected override void OnCreate() => m_self = this;

    protected override void OnDestroy()
    {
        Close();
        if (m_self == this)
            m_self = null;
    }

    private void Launch(string host, int port, string token)
    {
        Close();
        Object.SetActive(true);
        _lastHeard = Clock.RealTime;
        m_tcpLcClient = new();
        m_tcpLcClient.login(host, port);
        SendCmdWaitingRequest(ProtocolId.E_REAL_PVP_LOGIN_SERVER_10001, new PVPLoginCS { token = token });
        CallRepeating(SendHeartBeat, HeartBeatInterval, HeartBeatInterval);
        StartRoutine(DoNetworkProc(m_tcpLcClient));
    }

    private void Close()
    {
        CancelCall(SendHeartBeat);
        StopRoutine(DoNetworkProc);
        m_tcpLcClient?.ForceToClose();
        m_tcpLcClient = null;
    }

    private IEnumerator DoNetworkProc(TcpLcClient client)
    {
        // The first pass waits for the next frame, so that no listener is called from inside the launch.
        yield return null;
        while (client.networkState is not (E_LC_NETWORK_STATE_ERROR or E_LC_NETWORK_STATE_LOGIN_FAILED) && !IsCut())
        {
            // The count is read anew each time, because a listener may close the link.
            for (var sent = 0; sent < MaxMessagesPerFrame && client.getRecvMsgQueueLen() > 0; sent++)
                Dispatch(client.readRecvMsgQueue());
            yield return null;
        }
        Close();
        Dispatch(new(ReplyFrame.Of(ProtocolId.E_TCL_LC_ERROR_444444)));
    }

    /// <summary>A line that carries nothing any more breaks no connection, perhaps for a quarter of an hour.</summary>
    private bool IsCut() => Math.Min(HttpMgr.Silence, Clock.RealTime - _lastHeard) > LongestSilence;

    private void Dispatch(MsgNode message)
    {
        _lastHeard = Clock.RealTime;
        message.LogRefusal();
        Log.Guard(() => Messenger.Broadcast(JxMacro.TCPLC_GLOBAL_NETWORK_CMD, message), this);
        Log.Guard(() => Messenger.Broadcast(JxMacro.TCPLC_NETWORK_CMD, message), this);
        StoreChanges.Note(message.msgType);
    }
}
