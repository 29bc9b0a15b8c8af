namespace Fernreach.Server.Handling;

// A simulated player has no client. It calls the handlers directly, and of all frames it reads only their answers.
public sealed partial class Player
{
    private (ProtocolId Id, object? Answer)? _question;

    public bool IsBot => SimulatedPlayers.IsNameOfOne(Name);

    /// <summary>Has a bot send a request, within this transaction. A <see cref="Refusal"/> comes back as it is thrown.</summary>
    /// <param name="request">Null is the empty record.</param>
    public TReply Ask<TReply>(ProtocolId id, object? request = null) => (TReply)Ask(id, request)!;

    /// <inheritdoc cref="Ask{TReply}"/>
    public object? Ask(ProtocolId id, object? request = null)
    {
        if (!IsBot)
            throw new InvalidOperationException($"{Name} is no bot, and sends their own requests.");
        var (method, outer) = (Registry.Handlers[id], _question);
        request ??= method.Parameter is { } type ? Activator.CreateInstance(type) : null;
        _question = (id, null);
        try
        {
            return _call.Within(id, () => method.Invoke(Get(method.Owner), request)) ?? _question.Value.Answer;
        }
        finally
        {
            _question = outer;
        }
    }

    private void Overhear(ProtocolId id, object? message)
    {
        if (_question?.Id == id)
            _question = (id, message);
    }
}
