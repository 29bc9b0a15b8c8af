namespace Fernreach.Server.Handling;

/// <summary>One transaction: a request, a tick or an edit. Either all that it changed and pushed takes effect, or none of it.</summary>
public sealed class Call
{
    private readonly Dispatcher _dispatcher;
    private readonly OrderedDictionary<int, Player> _players = [];
    private readonly Dictionary<Type, IRowList> _lists = [];

    /// <summary>How whatever this transaction has changed in memory was before.</summary>
    private readonly Dictionary<LiveState, LiveState> _remembered = [];

    internal Call(Dispatcher dispatcher, DateTimeOffset now, bool keepsStates)
    {
        _dispatcher = dispatcher;
        States = new StateStore(Database, keepsStates);
        (Now, Random) = (now, Options.Random);
    }

    public ServerOptions Options => _dispatcher.Options;
    public Database Database => _dispatcher.Database;
    public GameTables Tables => _dispatcher.Tables;

    /// <summary>The transaction that this thread is running.</summary>
    [field: ThreadStatic]
    internal static Call? Current { get; private set; }

    /// <summary>While a deadline is settled, the time at which it was due.</summary>
    public DateTimeOffset Now { get; }

    /// <summary>The deadlines that belong to no one player. They are <see cref="Raise">raised</see> on the server.</summary>
    public Deadlines Deadlines => new(this, StateStore.Nobody);

    /// <summary>The id of the request being answered.</summary>
    public ProtocolId Id { get; internal set; }

    /// <summary>This server's address as the client reached it, with no trailing slash.</summary>
    public string BaseUrl { get; internal set; } = "";

    /// <summary>The session that the request named, if it is a live one.</summary>
    public Session? Session { get; internal set; }

    /// <summary>The player who receives the reply.</summary>
    public Player? Sender { get; internal set; }

    /// <summary>The players whose clients have been heard from lately.</summary>
    public IEnumerable<Player> OnlinePlayers => OnlineIds.Select(GetPlayer);

    /// <summary>The ids of <see cref="OnlinePlayers"/>, which cost no reading.</summary>
    public List<int> OnlineIds => _dispatcher.Outboxes.OnlineIds(Now);

    /// <summary>
    /// Whether somebody for whom others wait has left. Unlike <see cref="OnlineIds"/> it gives everybody time to come back after
    /// a restart of the server, and nobody leaves one that is closing.
    /// </summary>
    public bool HasGone(int playerId) => _dispatcher.Outboxes.HasGone(playerId, Now);

    public DateTimeOffset ServerStartedAt => _dispatcher.Outboxes.Opened;

    /// <summary>How long a player's client has sent nothing, as far as this run of the server knows.</summary>
    public TimeSpan SilenceOf(int playerId) => _dispatcher.Outboxes.SilenceOf(playerId, Now);

    /// <summary>A moment up to which nobody's silence or delay counts, because the saved games could not be used.</summary>
    public DateTimeOffset LastTrouble => _dispatcher.LastTrouble;

    internal Random Random { get; set; }
    internal StateStore States { get; }
    internal List<ReplyFrame> Frames { get; } = [];
    internal List<Action> WhenCommitted { get; } = [];

    /// <summary>Runs last in the transaction, if that has changed anything.</summary>
    internal Action? BeforeCommit { get; set; }

    /// <summary>What the request's earlier runs had done outside the lock; null when this is no request.</summary>
    internal Dictionary<string, Task<object?>>? SlowResults { get; set; }
    internal bool HasReplied { get; private set; }
    internal IEnumerable<Player> Players => _players.Values;

    public Player GetPlayer(int id) => FindPlayer(id) ?? throw new Refusal("There is no such player.");

    public Player? FindPlayer(int id)
    {
        if (_players.TryGetValue(id, out var known))
            return known;
        var rows = Database.Query(
            "SELECT realm, name FROM players WHERE id = $1",
            row => new Player(this, id, row.GetInt32(0), row.GetString(1)),
            id
        );
        return rows is [var found] ? _players[id] = found : null;
    }

    /// <summary>The name or address under which a player's client last reached this server.</summary>
    public string HostOf(Player player) =>
        Uri.TryCreate(_dispatcher.Outboxes.Of(player.Id).BaseUrl, UriKind.Absolute, out var url) ? url.IdnHost : "";

    /// <summary>Saved state that belongs to no one player.</summary>
    public T Shared<T>()
        where T : SavedState, new() => States.Get<T>(StateStore.Nobody);

    /// <summary>The same, but only to look at: changes to it are lost. While it stays as it is, that costs next to nothing.</summary>
    public T LookAtShared<T>()
        where T : SavedState, new() => States.Look<T>(StateStore.Nobody);

    /// <summary>A saved list with a row for each entry.</summary>
    public RowList<T> Rows<T>()
        where T : SavedRow, new() =>
        (RowList<T>)(_lists.GetValueOrDefault(typeof(T)) ?? (_lists[typeof(T)] = new RowList<T>(Database)));

    /// <summary>Tells of something that happened to no one player. Handlers that are not features hear it.</summary>
    public void Raise(GameEvent happened)
    {
        foreach (
            var listener in Registry.ServerListeners.Where(listener => listener.Parameter!.IsInstanceOfType(happened))
        )
            listener.Invoke(Get(listener.Owner), happened);
    }

    /// <summary>
    /// State that lasts only while the server runs, such as who stands where. A transaction that fails undoes its changes to it only if it is a
    /// <see cref="LiveState"/>.
    /// </summary>
    public T InMemory<T>()
        where T : class, new() => _dispatcher.InMemory<T>();

    /// <summary>Puts off what cannot be undone, such as a message on another link, until the transaction has succeeded.</summary>
    public void AfterCommit(Action change) => WhenCommitted.Add(change);

    /// <summary>
    /// The result of work that is too slow for the lock, such as a password hash. The request is undone, the work is done
    /// while others take their turns, and the request runs again and finds the result under <paramref name="name"/>.
    /// The work must touch neither the database nor any state.
    /// </summary>
    public T OutsideTheLock<T>(string name, Func<T> work) =>
        SlowResults == null ? work()
        : SlowResults.TryGetValue(name, out var result) ? (T)result.Result!
        : throw new SlowWork(name, () => work());

    /// <summary>Another handler's rules, within this transaction.</summary>
    public T Get<T>()
        where T : Handler, new() => new() { Call = this };

    /// <summary>The questions whose answers a player's client may still show.</summary>
    internal IReadOnlyCollection<(ProtocolId Id, byte[] Body)> AnswersKeptBy(int playerId) =>
        [.. _dispatcher.Outboxes.Of(playerId).Asked.Select(asked => (asked.Key, asked.Value))];

    internal IEnumerable<ReplyFrame> HeldInOutbox(int playerId, ProtocolId id) =>
        _dispatcher.Outboxes.Of(playerId).Held(id);

    /// <summary>Forgets the pushes that wait for a player, who no longer counts as online.</summary>
    internal void CloseOutbox(int playerId) => AfterCommit(() => _dispatcher.Outboxes.Close(playerId));

    internal void Remember(LiveState state) => _remembered.TryAdd(state, state.Copy());

    internal Handler Get(Type type)
    {
        var handler = (Handler)Activator.CreateInstance(type)!;
        handler.Call = this;
        return handler;
    }

    /// <summary>Runs a bot's request inside this one, whose own reply it does not affect.</summary>
    internal object? Within(ProtocolId id, Func<object?> handle)
    {
        var outer = (Id, HasReplied);
        Id = id;
        try
        {
            return handle();
        }
        finally
        {
            (Id, HasReplied) = outer;
        }
    }

    internal void Reply(object? message)
    {
        Frames.Add(ReplyFrame.Of(Id, message));
        HasReplied = true;
    }

    /// <summary>Answers with an error. Unlike a <see cref="Refusal"/> it undoes nothing, so pushes can follow it.</summary>
    internal void ReplyWithError(string text)
    {
        _dispatcher.ReportRefusal(Id, Sender?.Id, text);
        Frames.Add(ReplyFrame.Error(Id, text));
        HasReplied = true;
    }

    /// <summary>Does the work of this transaction. If that fails, what is held in memory is as it was before.</summary>
    internal T Do<T>(Func<T> work)
    {
        Current = this;
        try
        {
            return work();
        }
        catch
        {
            foreach (var (state, copy) in _remembered)
                state.PutBack(copy);
            throw;
        }
        finally
        {
            Current = null;
        }
    }

    internal void Finish()
    {
        for (var i = 0; i < _players.Count; i++)
            _players.GetAt(i).Value.Flush();
        States.Save();
        foreach (var list in _lists.Values)
            list.Save();
    }
}
