using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Fernreach.Server.Hosting;

/// <summary>The login and game servers in one: takes request frames over HTTP and hands them to the <see cref="Dispatcher"/>.</summary>
public sealed class StandInServer : IDisposable
{
    /// <summary>The largest honest request names every creature of a full storage, at six bytes each.</summary>
    public const int MaxRequestBytes = 16 * 1024;

    /// <summary>How long a stop waits for the requests that have come in. More than any takes.</summary>
    private static readonly TimeSpan PatienceWithRequests = TimeSpan.FromSeconds(5);

    private readonly IEndpoint[] _endpoints =
    [
        .. typeof(IEndpoint)
            .Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IEndpoint)))
            .Select(type => (IEndpoint)Activator.CreateInstance(type)!),
    ];

    private readonly RecentAnswers _recent;
    private readonly ITimer? _ticker;
    private WebApplication? _listener;
    private int _port;

    private StandInServer(ServerOptions options)
    {
        Options = options;
        _port = options.Port;
        Dispatcher = new Dispatcher(options);
        Started = new Task(Dispatcher.Start);
        _recent = new(Dispatcher);
        Fights = new FightServer(Dispatcher);
        if (options.TicksByItself)
            _ticker = options.Clock.CreateTimer(
                _ =>
                {
                    if (Started.IsCompletedSuccessfully)
                        Dispatcher.Tick();
                },
                null,
                Dispatcher.TickInterval,
                Dispatcher.TickInterval
            );
    }

    public ServerOptions Options { get; }
    public Dispatcher Dispatcher { get; }
    public FightServer Fights { get; }

    /// <summary>Ends when the server has begun its run, which all requests and ticks wait for.</summary>
    public Task Started { get; }

    /// <summary>The address to give to a client on this machine, with no trailing slash.</summary>
    public string Url => $"http://127.0.0.1:{_port}";

    /// <exception cref="IOException">The port is taken or the data folder cannot be used.</exception>
    public static StandInServer Start(ServerOptions options)
    {
        var server = Open(options);
        try
        {
            server.Started.GetAwaiter().GetResult();
            return server;
        }
        catch
        {
            server.Dispose();
            throw;
        }
    }

    /// <summary>Opens the ports and leaves the rest of the start to another thread; see <see cref="Started"/>.</summary>
    /// <inheritdoc cref="Start"/>
    public static StandInServer Open(ServerOptions options)
    {
        var server = new StandInServer(options);
        try
        {
            server.Listen();
            server.Started.Start(TaskScheduler.Default);
            return server;
        }
        catch
        {
            server.Dispose();
            throw;
        }
    }

    /// <summary>Accepts connections; after <see cref="StopListening"/>, on the same port as before.</summary>
    public void Listen()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, OwnedLifetime>();
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Limits.MaxRequestBodySize = MaxRequestBytes;
                kestrel.Listen(Options.Address, _port);
            });
        _listener = builder.Build();
        _listener.Run(Serve);
        _listener.Start();
        _port = new Uri(_listener.Urls.First()).Port;
        Fights.Listen();
    }

    /// <summary>Cuts every connection off, as a broken line would.</summary>
    public void StopListening() => StopListening(TimeSpan.Zero);

    private void StopListening(TimeSpan patience)
    {
        Fights.Stop();
        using var end = new CancellationTokenSource(patience);
        _listener?.StopAsync(end.Token).GetAwaiter().GetResult();
        ((IDisposable?)_listener)?.Dispose();
        _listener = null;
    }

    /// <summary>
    /// Tells everybody who is online in how many seconds the server closes. Until then nobody comes in, no match begins, and none is lost by
    /// leaving it.
    /// </summary>
    /// <returns>Whether anybody has been told.</returns>
    public bool AnnounceClosing(int seconds)
    {
        Options.Realms.ForEach(realm => realm.Maintenance = "The server is about to close. Please come back later.");
        try
        {
            return Dispatcher.Run(call =>
            {
                Dispatcher.Outboxes.IsClosing = true;
                call.Raise(new ServerClosing());
                var online = call.OnlinePlayers.ToList();
                online.ForEach(player =>
                    player.Push(ProtocolId.E_SERVER_SHUT_DOWN_9201, new ServerStopSC { count_down = seconds })
                );
                return online.Count > 0;
            });
        }
        catch (StorageException)
        {
            // While the saved games cannot be used, no request is answered that could bring the news.
            return false;
        }
    }

    /// <summary>Reads or changes a player outside any request, in one transaction. Pushes go to the player's outbox.</summary>
    public T Edit<T>(int playerId, Func<Player, T> edit) => Dispatcher.Run(call => edit(call.GetPlayer(playerId)));

    /// <inheritdoc cref="Edit{T}"/>
    public void Edit(int playerId, Action<Player> edit) => Dispatcher.Run(call => edit(call.GetPlayer(playerId)));

    public void Dispose()
    {
        _ticker?.Dispose();
        StopListening(PatienceWithRequests);
        Dispatcher.Dispose();
    }

    private async Task Serve(HttpContext context)
    {
        await Started;
        var http = context.Request;
        if (_endpoints.FirstOrDefault(endpoint => http.Path.StartsWithSegments(endpoint.Path)) is { } endpoint)
        {
            await endpoint.Serve(context, this);
            return;
        }

        using var body = new MemoryStream();
        await http.Body.CopyToAsync(body, context.RequestAborted);
        if (!HttpMethods.IsPost(http.Method) || RequestFrame.Decode(body.ToArray()) is not { } request)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var baseUrl = $"{http.Scheme}://{http.Host}";
        var address = context.Connection.RemoteIpAddress ?? IPAddress.None;
        Reply answer;
        try
        {
            answer = await _recent.AnswerOnce(request, http.Headers[RequestFrame.KeyHeader], baseUrl, address);
        }
        catch (StorageException trouble)
        {
            // No answer, so that the client keeps the request and sends it again.
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            await context.Response.WriteAsync(trouble.Message);
            return;
        }
        catch (Exception error) when (error is not ObjectDisposedException)
        {
            Dispatcher.Report($"Message {request.Id}", error);
            throw;
        }
        var missed = await _recent.Missed(request, http.Headers[RequestFrame.MissedHeader], address);
        var reply = HttpReply.Encode([.. missed, .. answer.Frames], RequestFrame.ScramblerOf(request.SessionId));
        if (answer.Turn > 0)
            context.Response.Headers[HttpReply.TurnHeader] = answer.Turn.ToString(CultureInfo.InvariantCulture);
        if (answer.HasChanged)
            context.Response.Headers[HttpReply.ChangeHeader] = "1";
        context.Response.ContentLength = reply.Length;
        await context.Response.Body.WriteAsync(reply);
    }

    /// <summary>Whoever started the server stops it, so the host must not take over the process's signals.</summary>
    private sealed class OwnedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
