namespace Fernreach.Harness;

public sealed partial class Game
{
    /// <summary>The client's own port of its fight link, as last seen; 0 without one.</summary>
    private int _fightPort;

    /// <summary>Above 1, this client runs at a fraction of the sandbox's frame rate.</summary>
    public int StepsPerFrame { get; set; } = 1;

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
