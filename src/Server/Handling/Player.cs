namespace Fernreach.Server.Handling;

/// <summary>A player as one request sees them: the sender, or anybody else whom the request touches.</summary>
public sealed partial class Player
{
    private readonly Call _call;
    private readonly OrderedDictionary<Type, Feature> _features = [];

    internal Player(Call call, int id, int realmId, string name) =>
        (_call, Id, RealmId, Name) = (call, id, realmId, name);

    public int Id { get; }
    public int RealmId { get; }
    public string Name { get; internal set; }

    /// <summary>Events that are raised on this player when their time comes, whether they are online or not.</summary>
    public Deadlines Deadlines => new(_call, Id);

    /// <summary>What goes to this player's outbox when the request succeeds.</summary>
    internal List<ReplyFrame> Pushes { get; } = [];

    public T Get<T>()
        where T : Feature => (T)Get(typeof(T));

    /// <summary>Sends a frame: in the reply if this player sent the request, else with their next reply if they are online.</summary>
    public void Push(ProtocolId id, object? message = null)
    {
        if (IsBot)
            Overhear(id, message);
        else
            (_call.Sender == this ? _call.Frames : Pushes).Add(ReplyFrame.Of(id, message));
    }

    /// <summary>Whether the player had not yet been sent a push when they made the request.</summary>
    public bool Awaits(ProtocolId id) => _call.HeldInOutbox(Id, id).Any();

    /// <summary>The pushes of a kind of which the player had not heard when they made the request.</summary>
    public IEnumerable<T> Unheard<T>(ProtocolId id)
        where T : new() => _call.HeldInOutbox(Id, id).Select(frame => CmdSerializer.Deserialize<T>(frame.Body));

    /// <summary>As <see cref="Push"/>, for a message that the client awaits and that has come to nothing.</summary>
    public void PushError(ProtocolId id, string text) =>
        (_call.Sender == this ? _call.Frames : Pushes).Add(ReplyFrame.Error(id, text));

    /// <summary>Tells every feature that <see cref="ListensAttribute">listens</see> for this kind of event.</summary>
    public void Raise(GameEvent happened)
    {
        foreach (var listener in Registry.Listeners.Where(listener => listener.Parameter!.IsInstanceOfType(happened)))
            listener.Invoke(Get(listener.Owner), happened);
    }

    /// <summary>Has every feature push the changes that it has gathered so far.</summary>
    public void Flush()
    {
        // By index, because a feature may call on further features as it flushes.
        for (var i = 0; i < _features.Count; i++)
            _features.GetAt(i).Value.Flush();
    }

    public Feature Get(Type type)
    {
        if (!_features.TryGetValue(type, out var feature))
        {
            _features[type] = feature = (Feature)Activator.CreateInstance(type)!;
            (feature.Call, feature.Player) = (_call, this);
        }
        return feature;
    }
}
