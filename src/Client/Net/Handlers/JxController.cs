namespace Fernreach.Client.Net.Handlers;

/// <summary>The base of a feature's controller: one window, and a table of handlers for the feature's messages.</summary>
public abstract class JxController<TView, TSelf, TOpenType> : Singleton<TSelf>
    where TView : class
    where TSelf : JxController<TView, TSelf, TOpenType>, new()
{
    /// <summary>The open window, if any.</summary>
    public TView? view { get; protected set; }
    public NetworlEventProcessor processor { get; } = new();

    public abstract void Open(TOpenType openType);

    public abstract void Close();

    public abstract void ResetView();

    public virtual void NetworkProc(RspMsgCntx msgCtx) => processor.Process(msgCtx);
}
