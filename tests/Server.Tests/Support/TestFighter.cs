using System.Net;
using System.Net.Sockets;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Support;

/// <summary>Talks to the fight server in frames, and makes up the snapshots that a client would compute.</summary>
public sealed class TestFighter(PVPMatchResultSC invitation) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly TcpClient _link = new(invitation.host, invitation.port) { NoDelay = true };

    /// <summary>Known after <see cref="Join"/>.</summary>
    public List<PVPPlayer> Sides { get; private set; } = [];
    public PVPPlayer Own { get; private set; } = new();

    public int Port => ((IPEndPoint)_link.Client.LocalEndPoint!).Port;

    public ReplyFrame LogIn() =>
        Send(E_REAL_PVP_LOGIN_SERVER_10001, new PVPLoginCS { token = invitation.token }).Next();

    /// <summary>Logs in, learns the teams and says that it is ready.</summary>
    public TestFighter Join(int playerId)
    {
        Assert.Equal(0, LogIn().Code);
        var battle = Send(E_REAL_PVP_TEAMS_INFO_10011).Next<PVPGetBattleSC>(E_REAL_PVP_TEAMS_INFO_10011);
        Sides = [.. battle.teams.SelectMany(team => team.players)];
        Own = Sides.Single(side => side.playerId == playerId);
        return Send(E_REAL_PVP_READY_TO_PLAY_10012, 1);
    }

    /// <summary>Sends a command. Each side's first creature is on the field while it stands; all have 10 HP unless told.</summary>
    public TestFighter Command(PVPActionCS command, Func<Card, int>? hp = null)
    {
        hp ??= _ => 10;
        foreach (var side in Sides)
        {
            (side == Own ? command.selfState : command.targetState).AddRange(
                side.defCards.Select(card => new PVPRoundState
                {
                    cardId = card.id,
                    hp = hp(card),
                    isOnField = card == side.defCards[0] && hp(card) > 0,
                })
            );
        }
        return Send(E_REAL_PVP_ACTION_REQ_10013, command);
    }

    public TestFighter Send(ProtocolId id, object? message = null) =>
        SendRaw(FightFrames.EncodeRequest(id, CmdSerializer.Serialize(message ?? 0), BodyScrambler.FightLink));

    public TestFighter SendRaw(byte[] bytes)
    {
        _link.GetStream().Write(bytes);
        return this;
    }

    public ReplyFrame Next()
    {
        using var patience = new CancellationTokenSource(Patience);
        return FightFrames.ReadReplyAsync(_link.GetStream(), BodyScrambler.FightLink, patience.Token).Result;
    }

    public T Next<T>(ProtocolId id)
        where T : new()
    {
        var frame = Next();
        Assert.Equal((id, 0), (frame.Id, (int)frame.Code));
        return CmdSerializer.Deserialize<T>(frame.Body);
    }

    /// <summary>Like <see cref="Sync"/>, but drops whatever has arrived.</summary>
    public void Drain()
    {
        Send(E_REAL_PVP_TEAMS_INFO_10011);
        while (Next().Id != E_REAL_PVP_TEAMS_INFO_10011) { }
    }

    /// <summary>Returns once the server has dealt with all that was sent. Nothing else may be waiting to be read.</summary>
    public void Sync() => Send(E_REAL_PVP_TEAMS_INFO_10011).Next<PVPGetBattleSC>(E_REAL_PVP_TEAMS_INFO_10011);

    /// <summary>Ends the link as a fault of the line does.</summary>
    public void Reset()
    {
        _link.LingerState = new(enable: true, seconds: 0);
        _link.Client.Close(0);
    }

    public void Dispose() => _link.Dispose();
}
