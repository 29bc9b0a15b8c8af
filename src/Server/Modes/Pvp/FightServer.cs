using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Fernreach.Server.Modes.Pvp;

/// <summary>
/// The TCP end of live battles. It hands each frame to the <see cref="MatchRunner"/>, and leaves a link open until the
/// client closes it, because a client takes a closed link for a failure.
/// </summary>
public sealed class FightServer(Dispatcher dispatcher)
{
    private const int MostConnections = 1000;
    private const int MaxRequestBytes = 16 * 1024;

    private static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan LongestIdle = TimeSpan.FromMinutes(10);

    /// <summary>Between two attempts to deal with a frame while the saved games cannot be used.</summary>
    private static readonly TimeSpan BetweenAttempts = TimeSpan.FromSeconds(0.5);

    private readonly ConcurrentDictionary<FightConnection, Task> _connections = [];
    private TcpListener? _listener;

    public int Port { get; private set; } = dispatcher.Options.FightPort;

    /// <summary>How many frames of the link from a client's port have been handled and sent; null if there is none.</summary>
    public (int Handled, int Sent)? TrafficOf(int clientPort) =>
        _connections.Keys.FirstOrDefault(link => link.ClientPort == clientPort) is { } found
            ? (found.FramesHandled, found.FramesSent)
            : null;

    /// <exception cref="IOException">The port is taken.</exception>
    internal void Listen()
    {
        var listener = new TcpListener(dispatcher.Options.Address, Port);
        try
        {
            listener.Start();
        }
        catch (SocketException) when (Port != dispatcher.Options.FightPort)
        {
            // It could be any port, and another program has taken this one since it was closed.
            listener.Dispose();
            Port = dispatcher.Options.FightPort;
            Listen();
            return;
        }
        catch (SocketException error)
        {
            listener.Dispose();
            throw new IOException($"The fight server cannot use port {Port}: {error.Message}", error);
        }
        (_listener, Port) = (listener, ((IPEndPoint)listener.LocalEndpoint).Port);
        dispatcher.Run(call => call.InMemory<LiveMatches>().Port = Port);
        _ = Task.Run(() => Accept(listener));
    }

    /// <summary>Closes every link. The matches that this cuts are void, not lost, unless a player has closed their own server.</summary>
    internal void Stop()
    {
        if (_listener is not { } listener)
            return;
        _listener = null;
        listener.Dispose();
        try
        {
            dispatcher.Run(EndMatches);
        }
        catch (Exception error)
        {
            // Once the server is gone they count for nobody anyway.
            dispatcher.Report("Ending the matches", error);
        }
        foreach (var link in _connections.Keys)
            link.Dispose();
    }

    private static void EndMatches(Call call)
    {
        foreach (var seat in call.InMemory<LiveMatches>().Seats.Values.ToList())
        {
            if (call.Options.ClosesWithItsPlayer && seat.Match.HasBegun)
            {
                call.Get<MatchRunner>().Leave(seat);
                continue;
            }
            call.Get<MatchRunner>().Annul(seat.Match, MatchRunner.ServerStopped);
            // Nothing that is pushed now is sure to arrive, so the client is told at its next request.
            call.GetPlayer(seat.PlayerId).Get<Matchmaking>().State.Awaited = seat.Match.Referee.ResultId;
        }
    }

    private async Task Accept(TcpListener listener)
    {
        while (_listener == listener)
        {
            try
            {
                var client = await listener.AcceptTcpClientAsync();
                client.NoDelay = true;
                if (_connections.Count >= MostConnections)
                    DropOldestStranger();
                _ = Serve(new(client, dispatcher.Options.Clock.GetTimestamp()));
            }
            catch (Exception error) when (error is SocketException or InvalidOperationException)
            {
                // The listener was stopped, or a client hung up as it connected.
            }
        }
    }

    /// <summary>Whoever is invited logs in at once, so connections that keep silent must not take up all the room.</summary>
    private void DropOldestStranger()
    {
        if (_connections.Keys.Where(link => link.Seat == null).MinBy(link => link.Opened) is not { } silent)
            return;
        _connections.TryRemove(silent, out _);
        silent.Dispose();
    }

    private async Task Serve(FightConnection link)
    {
        _connections[link] = link.WriteQueued();
        using var patience = new CancellationTokenSource(TimeToLogIn);
        try
        {
            await Task.Yield();
            while (true)
            {
                var (id, body) = await FightFrames.ReadRequestAsync(
                    link.Stream,
                    BodyScrambler.FightLink,
                    patience.Token,
                    MaxRequestBytes
                );
                await Run(link, id, runner => runner.Receive(link, id, body));
                link.FramesHandled++;
                if (link.Seat != null)
                    patience.CancelAfter(LongestIdle);
            }
        }
        catch (Exception error)
            when (error is IOException or InvalidDataException or OperationCanceledException or ObjectDisposedException)
        {
            link.Dispose();
            if (link.Seat is { } seat)
                await Run(link, ProtocolId.E_REAL_PVP_OFFLINE_10022, runner =>
                    runner.LoseLink(seat, isBroken: error is IOException { InnerException: SocketException })
                );
        }
        finally
        {
            _connections.TryRemove(link, out _);
        }
    }

    /// <summary>
    /// Nobody sends a frame of this link twice, so one that meets trouble with the saved games waits here until they can be used.
    /// </summary>
    private async Task Run(FightConnection link, ProtocolId id, Action<MatchRunner> work)
    {
        while (!TryRun(link, id, work))
            await Task.Delay(BetweenAttempts);
    }

    /// <returns>False if the frame has to be tried again.</returns>
    private bool TryRun(FightConnection link, ProtocolId id, Action<MatchRunner> work)
    {
        try
        {
            if (_listener != null)
                dispatcher.Run(call => work(call.Get<MatchRunner>()));
        }
        catch (Refusal refusal)
        {
            dispatcher.ReportRefusal(id, link.Seat?.PlayerId, refusal.Message);
            link.Send(ReplyFrame.Error(id, refusal.Message, refusal.Code));
        }
        catch (StorageException) when (_listener != null)
        {
            return false;
        }
        catch (InvalidDataException)
        {
            link.Send(ReplyFrame.Error(id, "The request could not be read."));
        }
        catch (Exception error) when (_listener != null)
        {
            dispatcher.Report($"Fight message {id}", error);
        }
        return true;
    }
}
