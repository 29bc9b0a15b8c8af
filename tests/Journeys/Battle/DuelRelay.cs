/*
 * Stands between two game clients on a loopback port and runs a duel in lockstep. The constructor
 * starts Serve in the background, which accepts two connections, reads a login from each and sorts
 * the links by token. After that each pass takes one request from each link through Next and sends
 * the same replies to both, with Combine building the one for a round of moves. Rounds and Results
 * are what a test reads while the loop runs; Dispose ends it.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Fernreach.Journeys.Battle;

/// <summary>The least of a fight server: it waits for a command from each of two clients and hands both to both.</summary>
internal sealed class DuelRelay : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Port reads back once the listener has
    /// started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _closing = new();

    public DuelRelay()
    {
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>The commands of each round, by battle index.</summary>
    public ConcurrentQueue<PVPActionCS[]> Rounds { get; } = [];

    /// <summary>What each client said the result was; null until both have.</summary>
    public int[]? Results { get; private set; }

    /// <summary>
    /// The cancelled token ends whichever accept, read or write Serve is waiting in.
    /// </summary>
    public void Dispose()
    {
        _closing.Cancel();
        _listener.Dispose();
    }

    private async Task Serve()
    {
        using var one = await _listener.AcceptTcpClientAsync(_closing.Token);
        using var other = await _listener.AcceptTcpClientAsync(_closing.Token);

        // A client's token is its battle index.
        Stream[] links = [one.GetStream(), other.GetStream()];
        var logins = await Task.WhenAll(links.Select(Next));
        // Clients may connect in either order. If token 2 came first, the links are swapped here,
        // so that position 0 belongs to battle index 1 from now on.
        links =
        [
            .. links
                .Zip(logins)
                .OrderBy(link => CmdSerializer.Deserialize<PVPLoginCS>(link.Second.Body).token)
                .Select(link => link.First),
        ];
        // Two links always give two requests, so the pattern only unpacks them, and the loop ends
        // by an exception such as cancellation. The id is taken from the first request alone: both
        // clients are expected to send the same kind of command in each pass.
        while (await Task.WhenAll(links.Select(Next)) is [var (id, _), _] requests)
        {
            if (id == ProtocolId.E_REAL_PVP_BATTLE_END_10021)
            {
                // Assigned in one go with both values in link order, so a reader finds either null
                // or the full pair. No reply is sent.
                Results =
                [
                    .. requests.Select(request => CmdSerializer.Deserialize<PVPBattleEndCS>(request.Body).result),
                ];
                continue;
            }
            // A round of moves becomes one combined reply and a pair of emotes becomes two, one
            // from each sender. Any other command is answered with its own id and no body.
            ReplyFrame[] replies = id switch
            {
                ProtocolId.E_REAL_PVP_ACTION_REQ_10013 =>
                [
                    Combine([.. requests.Select(request => CmdSerializer.Deserialize<PVPActionCS>(request.Body))]),
                ],
                ProtocolId.E_SEND_BATTLE_CHAT_TYPE_10023 =>
                [
                    .. requests.Select(request =>
                        ReplyFrame.Of(id, CmdSerializer.Deserialize<PVPChatSC>(request.Body))
                    ),
                ],
                _ => [ReplyFrame.Of(id)],
            };
            foreach (var link in links)
            foreach (var reply in replies)
                await link.WriteAsync(reply.Encode(BodyScrambler.FightLink), _closing.Token);
        }
    }

    private ReplyFrame Combine(PVPActionCS[] commands)
    {
        // Kept whole for the tests, as the reply below passes on only type, skill and card and
        // leaves out the hit points.
        Rounds.Enqueue(commands);
        var round = new PVPRoundActionsSC();
        // The sender is told by position: the command at 0 becomes battle index 1, the one at 1
        // becomes 2. This holds because Serve has sorted the links.
        round.actions.AddRange(
            commands.Select(
                (command, i) =>
                    new PVPAction
                    {
                        type = command.type,
                        actionBattleIndex = i + 1,
                        skillId = command.skillId,
                        cardId = command.cardId,
                    }
            )
        );
        return ReplyFrame.Of(ProtocolId.E_REAL_PVP_ACTION_LIST_10014, round);
    }

    /// <summary>
    /// Skips heartbeats, however many come in a row. One that counted as a command would be paired
    /// with the other client's move and put the two links out of step.
    /// </summary>
    private async Task<(ProtocolId Id, byte[] Body)> Next(Stream link)
    {
        var request = await FightFrames.ReadRequestAsync(link, BodyScrambler.FightLink, _closing.Token);
        return request.Id == ProtocolId.E_HEART_BEAT_1000 ? await Next(link) : request;
    }
}
