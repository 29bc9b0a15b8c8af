namespace Fernreach.Client.Ui.Windows;

/// <summary>A popup that hears the server's messages while it is shown. Unless overridden, it takes no inputs.</summary>
public abstract class ListeningPopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }

    protected abstract void NetworkProc(RspMsgCntx msg);

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);
}
