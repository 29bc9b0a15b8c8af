namespace Fernreach.Server.Handling;

// What the calendar changes reaches the windows that are open from here, so that no feature has to think of them.
public sealed partial class Player
{
    /// <summary>
    /// Tells this player, if they are online, everything that is <see cref="RenewedAttribute">renewed</see>.
    /// </summary>
    internal void Renew()
    {
        if (IsBot || !_call.OnlineIds.Contains(Id))
            return;
        foreach (var step in Registry.RenewedPushes)
            step.Invoke(Get(step.Owner));
        foreach (var (id, body) in _call.AnswersKeptBy(Id))
            AnswerAgain(id, body);
    }

    private void AnswerAgain(ProtocolId id, byte[] body)
    {
        var method = Registry.Handlers[id];
        try
        {
            var request = method.Parameter is { } type ? Dispatcher.Decode(type, body) : null;
            if (_call.Within(id, () => method.Invoke(Get(method.Owner), request)) is { } answer)
                Push(id, answer);
        }
        catch (Refusal)
        {
            // What the window shows has closed. It is told so when it next asks.
        }
    }
}
