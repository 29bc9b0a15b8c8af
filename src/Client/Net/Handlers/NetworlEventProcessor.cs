namespace Fernreach.Client.Net.Handlers;

/// <summary>A table from message id to a typed handler. An error reply that its handler leaves alone is shown.</summary>
public sealed class NetworlEventProcessor
{
    private readonly Dictionary<ProtocolId, Predicate<RspMsgCntx>> actionMap = [];

    /// <summary>Returns true when it has dealt with the message. The record is null for an error reply.</summary>
    public delegate bool Func<T>(RspMsgCntx msgCtx, T? reply)
        where T : class;

    /// <exception cref="ArgumentException">The id has a handler already.</exception>
    public bool AddEvent<T>(ProtocolId msgType, Func<T> action)
        where T : class, new()
    {
        actionMap.Add(msgType, msgCtx => action(msgCtx, msgCtx.Ok ? msgCtx.Read<T>() : null));
        return true;
    }

    public void RemoveEvent(ProtocolId msgType) => actionMap.Remove(msgType);

    public bool Process(RspMsgCntx msgCtx)
    {
        if (!actionMap.TryGetValue(msgCtx.msgType, out var handler))
            return false;
        var handled = false;
        Log.Guard(() => handled = handler(msgCtx));
        if (!handled)
            msgCtx.Accept();
        return handled;
    }
}
