namespace Fernreach.Client.Core.Events;

/// <summary>
/// Listeners that leave the bus together. A component takes them from <see cref="ComponentListeners"/>; anything else makes its own,
/// and clears them when it has heard enough.
/// </summary>
/// <param name="atEnd">Has <see cref="Clear"/> called when the owner ends. Without it, the owner calls that itself.</param>
/// <param name="view">Hears on being shown again which replies it has missed.</param>
public sealed class BusListeners(Action<Action>? atEnd = null, Component? view = null)
{
    private Action? _leave;

    public BusListeners Add(JxMacro id, Callback listener)
    {
        Messenger.AddListener(id, listener);
        return Until(() => Messenger.RemoveListener(id, listener));
    }

    public BusListeners Add<T>(JxMacro id, Callback<T> listener)
    {
        Messenger.AddListener(id, listener);
        return Until(() => Messenger.RemoveListener(id, listener));
    }

    public BusListeners Add<T, TSecond>(JxMacro id, Callback<T, TSecond> listener)
    {
        Messenger.AddListener(id, listener);
        return Until(() => Messenger.RemoveListener(id, listener));
    }

    public BusListeners Add<T, TSecond, TThird>(JxMacro id, Callback<T, TSecond, TThird> listener)
    {
        Messenger.AddListener(id, listener);
        return Until(() => Messenger.RemoveListener(id, listener));
    }

    public BusListeners Add<T, TSecond, TThird, TFourth>(JxMacro id, Callback<T, TSecond, TThird, TFourth> listener)
    {
        Messenger.AddListener(id, listener);
        return Until(() => Messenger.RemoveListener(id, listener));
    }

    public BusListeners AddReplies(Callback<RspMsgCntx> listener)
    {
        Add(JxMacro.CST_NETWORK_CMD, listener);
        if (view == null)
            return this;
        MissedNews.CatchUp(view, listener);
        return Until(() => MissedNews.Leave(view));
    }

    public void Clear()
    {
        _leave?.Invoke();
        _leave = null;
    }

    private BusListeners Until(Action leave)
    {
        _leave += leave;
        atEnd?.Invoke(Clear);
        return this;
    }
}
