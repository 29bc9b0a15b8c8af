namespace Fernreach.Client.App.Settings;

/// <summary>Takes a bug report and sends it to the game server.</summary>
public sealed class SystemBugReportPanel : ListeningPopup
{
    [Bound]
    private TextInput mBugMessage = null!;

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_SUBNIT_BUG_MSG_6201 && msg.Accept())
            AccountActions.OnBugReported(mBugMessage);
    }

    private void OnClickSubmit() => AccountActions.SendBugReport(mBugMessage.Text, "BUG_INPUT_DESCRIPTS");
}
