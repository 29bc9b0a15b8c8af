namespace Fernreach.Client.Net.Handlers;

/// <summary>Owns a window <typeparamref name="T"/> with the tabs <typeparamref name="U"/>, and handles its messages.</summary>
public abstract class JxController<T, B, U> : Singleton<B>
    where T : Component
    where B : Singleton<B>, new()
{
    protected T? _view;

    public T? view => _view.OrNull();

    public NetworlEventProcessor processor { get; } = new();

    public abstract bool Open(U openType);

    public abstract bool Close();

    public abstract bool ResetView();

    public virtual void NetworkProc(RspMsgCntx message) => processor.Process(message);
}
