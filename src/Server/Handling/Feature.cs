namespace Fernreach.Server.Handling;

/// <summary>One feature's rules for one player. An instance lives for one request and is got from <see cref="Player.Get"/>.</summary>
public abstract class Feature : Handler
{
    public Player Player { get; internal set; } = null!;

    private protected override int LuckOf => Player.Id;

    /// <summary>
    /// Pushes the changes that the feature has gathered. Called when the request ends; a handler calls it sooner when
    /// the order of frames matters.
    /// </summary>
    public virtual void Flush() { }

    /// <summary>Another feature of the same player.</summary>
    protected T Get<T>()
        where T : Feature => Player.Get<T>();

    protected override void Reply(object? message = null)
    {
        if (Player.IsBot)
            Push(Call.Id, message);
        else
            base.Reply(message);
    }

    protected override void Push(ProtocolId id, object? message = null) => Player.Push(id, message);
}

/// <summary>A feature with saved state. Changes to <see cref="State"/> are stored when the request succeeds.</summary>
public abstract class Feature<TState> : Feature
    where TState : SavedState, new()
{
    public TState State => Call.States.Get<TState>(Player.Id);

    /// <summary>The same, but only to look at: changes to it are lost. While it stays as it is, that costs next to nothing.</summary>
    protected TState LookAtState() => Call.States.Look<TState>(Player.Id);
}
