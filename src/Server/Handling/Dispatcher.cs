namespace Fernreach.Server.Handling;

/// <summary>
/// Runs each request as one transaction. SQLite has a single writer, so transactions take turns on one lock, which
/// also lets a request touch any number of players.
/// </summary>
public sealed partial class Dispatcher(ServerOptions options) : IDisposable
{
    public static readonly TimeSpan TickInterval = TimeSpan.FromSeconds(1);

    /// <summary>With more players than this, time passes in longer steps, or the ticks would leave no room for requests.</summary>
    private const int MostTicksPerInterval = 250;

    private readonly Lock _turn = new();
    private readonly RequestQueue _requests = new();

    /// <summary>One piece of slow work at a time: a flood of logins takes one core from the players, not all.</summary>
    private readonly RequestQueue _slowWork = new();
    private readonly Dictionary<Type, object> _inMemory = [];
    private TimeSpan _betweenTicks = TickInterval;
    private bool _disposed;

    public ServerOptions Options => options;

    public GameTables Tables => options.Tables;

    internal Database Database { get; } = new(options.DataFolder);
    internal Outboxes Outboxes { get; } = new();

    /// <summary>The frames that answer a request: waiting pushes first, as they are older, then its own.</summary>
    /// <exception cref="StorageException">Nothing has been done, and the request can be sent again.</exception>
    /// <param name="store">Stores the answer in the request's own transaction, if that has changed anything.</param>
    /// <param name="sender">Who takes turns with the others, however much they ask: see <see cref="RequestQueue"/>.</param>
    public Task<Reply> Answer(
        RequestFrame request,
        string baseUrl,
        Action<Call, List<ReplyFrame>>? store = null,
        object? sender = null
    ) => Answer(request, baseUrl, store, sender ?? this, []);

    private async Task<Reply> Answer(
        RequestFrame request,
        string baseUrl,
        Action<Call, List<ReplyFrame>>? store,
        object sender,
        Dictionary<string, Task<object?>> slowResults
    )
    {
        if (!Registry.Handlers.TryGetValue(request.Id, out var handler))
        {
            _faults.Write($"There is no handler for message {request.Id}.");
            return new([ReplyFrame.Error(request.Id, "The server does not offer that.")]);
        }

        var (reply, slow) = await _requests
            .Run(sender, () => AnswerLocked(request, handler, baseUrl, store, slowResults))
            .ConfigureAwait(false);
        if (slow == null)
            return reply;

        // What the work throws is met, like its result, when the request runs again.
        Task done = slowResults[slow.Name] = _slowWork.Run(sender, slow.Run);
        await done.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        var rest = await Answer(request, baseUrl, store, sender, slowResults);
        return rest with { Frames = [.. reply.Frames, .. rest.Frames] };
    }

    /// <summary>Lets time pass for everybody who is online, and for the bots. What fails is tried again at the next tick.</summary>
    public void Tick()
    {
        try
        {
            TickAll();
        }
        catch (Exception error)
        {
            Report("The tick", error);
        }
    }

    private void TickAll()
    {
        List<int> online;
        lock (_turn)
        {
            if (_disposed)
                return;
            UseStorage(() =>
            {
                SettleDeadlines();
                return true;
            });
            online = Outboxes.OnlineIds(options.Clock.GetLocalNow());
            _betweenTicks = TickInterval * Math.Max(1, online.Count / (double)MostTicksPerInterval);
        }
        // A turn for each, so that no request waits for all of them.
        foreach (var playerId in online)
        {
            lock (_turn)
            {
                if (!_disposed)
                    Tick(playerId);
            }
        }
        if (options.LuckSeed == null)
            RunBots(BotJobsPerTick);
    }

    private (Reply Reply, SlowWork? Slow) AnswerLocked(
        RequestFrame request,
        MarkedMethod handler,
        string baseUrl,
        Action<Call, List<ReplyFrame>>? store,
        Dictionary<string, Task<object?>> slowResults
    )
    {
        lock (_turn)
        {
            ObjectDisposedException.ThrowIf(_disposed, this);
            return UseStorage(() => AnswerInTurn(request, handler, baseUrl, store, slowResults));
        }
    }

    /// <returns>The frames so far, and the work that must be done before there can be an answer.</returns>
    private (Reply Reply, SlowWork? Slow) AnswerInTurn(
        RequestFrame request,
        MarkedMethod handler,
        string baseUrl,
        Action<Call, List<ReplyFrame>>? store,
        Dictionary<string, Task<object?>> slowResults
    )
    {
        List<ReplyFrame> frames = [];
        Outbox? waitingIn = null;
        var hasChanged = false;
        SettleDeadlines();
        var session = Session.Find(Database, request.SessionId);
        if (handler.Owner.IsSubclassOf(typeof(Feature)))
        {
            if (session?.PlayerId is not { } playerId || Outboxes.Of(playerId) is not { HasOverflowed: false } outbox)
                return (new([ReplyFrame.Of(ProtocolId.E_SESSION_EXPIRED_101)]), null);
            outbox.LastHeard = options.Clock.GetLocalNow();
            outbox.BaseUrl = baseUrl;
            Tick(playerId);
            var waiting = outbox.Take();
            waitingIn = outbox;
            // The login data is the whole state; changes from before it would be counted twice.
            frames =
                request.Id == ProtocolId.E_READ_PLAYER_ALL_DATA_1005 ? waiting.FindAll(Outbox.OutlivesLogin) : waiting;
        }

        try
        {
            if (options.Refuses?.Invoke(request.Id) == true)
                throw new Refusal("Not now.");
            var call = Run(
                call =>
                {
                    call.SlowResults = slowResults;
                    if (!handler.CanRepeat)
                        call.BeforeCommit = () =>
                        {
                            hasChanged = true;
                            store?.Invoke(call, [.. frames, .. call.Frames]);
                        };
                    return Handle(call, handler, request, session, baseUrl);
                },
                at: null,
                keepsStates: true
            );
            frames.AddRange(call.Frames);
            waitingIn?.Keep(request);
        }
        catch (SlowWork work)
        {
            return (new(frames), work);
        }
        catch (Refusal refusal)
        {
            ReportRefusal(request.Id, session?.PlayerId, refusal.Message);
            frames.Add(ReplyFrame.Error(request.Id, refusal.Message, refusal.Code));
        }
        catch (UnreadableSaveException error)
        {
            Report(Describe(request.Id, session?.PlayerId), error);
            frames.Add(ReplyFrame.Error(request.Id, error.Message));
        }
        catch (StorageException)
        {
            waitingIn?.Post(frames);
            throw;
        }
        catch (Exception error)
        {
            Report(Describe(request.Id, session?.PlayerId), error);
            frames.Add(ReplyFrame.Error(request.Id, "Something went wrong on the server. Nothing was changed."));
        }
        return (new(frames, waitingIn == null ? 0 : ++waitingIn.Turns, hasChanged), null);
    }

    /// <summary>Runs work as one transaction. If it throws, nothing is stored or pushed.</summary>
    public T Run<T>(Func<Call, T> work) => Run(work, at: null);

    /// <param name="keepsStates">See <see cref="StateStore"/>.</param>
    private T Run<T>(Func<Call, T> work, DateTimeOffset? at, bool keepsStates = false)
    {
        lock (_turn)
        {
            var call = new Call(this, at ?? options.Clock.GetLocalNow(), keepsStates);
            var result = UseStorage(() =>
                call.Do(() =>
                {
                    using var transaction = Database.Begin();
                    var changes = Database.Changes;
                    var result = work(call);
                    call.Finish();
                    if (Database.Changes != changes)
                        call.BeforeCommit?.Invoke();
                    transaction.Commit();
                    return result;
                })
            );
            NoteStored();
            call.States.Release();
            call.WhenCommitted.ForEach(change => change());
            foreach (var player in call.Players)
                Outboxes.Post(player.Id, player.Pushes, call.Sender?.Id ?? 0);
            return result;
        }
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action<Call> work) =>
        Run(call =>
        {
            work(call);
            return call;
        });

    /// <summary>Reads what is stored, without a transaction, when it is the sender's turn.</summary>
    internal Task<T> Look<T>(object sender, Func<Database, T> read) => _requests.Run(sender, () =>
        {
            lock (_turn)
            {
                ObjectDisposedException.ThrowIf(_disposed, this);
                return UseStorage(() => read(Database));
            }
        });

    public void Dispose()
    {
        lock (_turn)
        {
            if (_hasStarted && !_disposed)
                KeepPushes();
            _disposed = true;
            Database.Dispose();
        }
    }

    internal T InMemory<T>()
        where T : class, new() => (T)(_inMemory.GetValueOrDefault(typeof(T)) ?? (_inMemory[typeof(T)] = new T()));

    private static Call Handle(Call call, MarkedMethod method, RequestFrame request, Session? session, string baseUrl)
    {
        (call.Id, call.Session, call.BaseUrl) = (request.Id, session, baseUrl);
        Handler handler;
        if (method.Owner.IsSubclassOf(typeof(Feature)))
        {
            call.Sender = call.GetPlayer(session!.PlayerId!.Value);
            handler = call.Sender.Get(method.Owner);
        }
        else
            handler = call.Get(method.Owner);

        var answer = method.Invoke(handler, method.Parameter is { } type ? Decode(type, request.Body) : null);
        if (!call.HasReplied)
            call.Frames.Insert(0, ReplyFrame.Of(request.Id, answer));
        return call;
    }

    internal static object? Decode(Type type, byte[] body)
    {
        try
        {
            return CmdSerializer.Merge(Activator.CreateInstance(type)!, body);
        }
        catch (InvalidDataException)
        {
            throw new Refusal("The request could not be read.");
        }
    }

    private void Tick(int playerId)
    {
        var (outbox, now) = (Outboxes.Of(playerId), options.Clock.GetLocalNow());
        if ((now - outbox.LastTick).Duration() < _betweenTicks)
            return;
        outbox.LastTick = now;
        try
        {
            Run(
                call =>
                {
                    call.GetPlayer(playerId).Raise(new TimePassed());
                    return true;
                },
                at: null,
                keepsStates: true
            );
        }
        catch (Exception error)
        {
            Report($"The tick of player {playerId}", error);
        }
    }
}
