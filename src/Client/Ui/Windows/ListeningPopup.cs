namespace Fernreach.Client.Ui.Windows;

/// <summary>A popup that hears the server's messages while it is shown. Unless overridden, it takes no inputs.</summary>
public abstract class ListeningPopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }

    protected abstract void NetworkProc(RspMsgCntx msg);

    protected override void OnEnable() => Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);

    protected override void OnDisable() => Messenger.RemoveListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
}
