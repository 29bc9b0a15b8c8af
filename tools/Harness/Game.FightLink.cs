using System.Collections;
using System.Net.Sockets;
using System.Reflection;

namespace Fernreach.Harness;

public sealed partial class Game
{
    private const BindingFlags Hidden =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    /// <summary>The client's own port of its fight link, as last seen; 0 without one.</summary>
    private int _fightPort;

    /// <summary>Where the client's requests go while it is plugged in.</summary>
    private string?[] _servers = [];

    /// <summary>Above 1, this client runs at a fraction of the sandbox's frame rate.</summary>
    public int StepsPerFrame { get; set; } = 1;

    /// <summary>Takes this client off the network, while the others play on: its fight link breaks, and its requests fail.</summary>
    public Game Unplug()
    {
        _servers = Read(static () =>
        {
            string?[] urls = [HttpMgr.m_staCmdUrl, HttpMgr.m_allServeCmdUrl];
            HttpMgr.m_staCmdUrl = HttpMgr.m_allServeCmdUrl = "http://127.0.0.1:1/";
            return urls;
        });
        return Run(BreakFightLink);
    }

    /// <summary>Resets the fight link alone, as a fault of the line does. The game server goes on hearing of the client.</summary>
    public Game ResetFightLink() =>
        Run(static () =>
        {
            if (FightLink?.Client is not { } socket)
                return;
            socket.LingerState = new(enable: true, seconds: 0);
            socket.Close(0);
        });

    public Game PlugIn()
    {
        var (game, chat) = (_servers[0], _servers[1]);
        return Run(() =>
        {
            (HttpMgr.m_staCmdUrl, HttpMgr.m_allServeCmdUrl) = (game, chat);
            ReviveFailedRequests();
        });
    }

    /// <summary>What is sent again goes where it went the first time, which was nowhere.</summary>
    private static void ReviveFailedRequests()
    {
        var manager = typeof(HttpMgr).GetField("m_self", Hidden)!.GetValue(null);
        foreach (var request in (IEnumerable)typeof(HttpMgr).GetField("awaitingRetry", Hidden)!.GetValue(manager)!)
        {
            var http = request.GetType().GetProperty("m_http", Hidden)!.GetValue(request);
            typeof(Http).GetField("<m_myUrl>P", Hidden)!.SetValue(http, HttpMgr.m_staCmdUrl);
        }
    }

    /// <summary>As a broken line would, so the client is not told by itself.</summary>
    private static void BreakFightLink() => FightLink?.Dispose();

    private static TcpClient? FightLink
    {
        get
        {
            var manager = typeof(TcpLcMgr).GetField("m_self", Hidden)!.GetValue(null);
            return typeof(TcpLcMgr).GetField("m_tcpLcClient", Hidden)!.GetValue(manager) is { } link
                ? (TcpClient)typeof(TcpLcClient).GetField("lcClient", Hidden)!.GetValue(link)!
                : null;
        }
    }

    /// <summary>Holds the clock until the fight server and this client have heard all that the other has said.</summary>
    internal void AwaitFightLink()
    {
        if (!SpinWait.SpinUntil(IsFightLinkIdle, RequestTimeout))
            throw Failure($"The fight link did not come to rest within {RequestTimeout.TotalSeconds} s.");
    }

    private bool IsFightLinkIdle()
    {
        var (port, sent, received) = _context is null ? default : Read(static () => TcpLcMgr.Traffic);
        if (port != _fightPort && _fightPort != 0 && Server.Fights.TrafficOf(_fightPort) != null)
            return false;
        _fightPort = port;
        return port == 0 || Server.Fights.TrafficOf(port) == (sent, received);
    }
}
