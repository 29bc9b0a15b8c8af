namespace Fernreach.Client.App.Settings;

/// <summary>Takes a bug report and sends it to the game server. What has not been sent is there again the next time.</summary>
public sealed class SystemBugReportPanel : ListeningPopup
{
    private static string m_unsent = "";

    [Bound]
    private TextInput mBugMessage = null!;

    protected override void OnStart() => mBugMessage.Text = m_unsent;

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_SUBNIT_BUG_MSG_6201 || !msg.Accept())
            return;
        AccountActions.OnBugReported(mBugMessage);
        m_unsent = "";
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => m_unsent = "";

    private void OnTyped() => m_unsent = mBugMessage.Text;

    private void OnClickSubmit() => AccountActions.SendBugReport(mBugMessage.Text, "BUG_INPUT_DESCRIPTS");
}
