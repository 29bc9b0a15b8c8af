namespace Fernreach.Client.Social.Mail;

/// <summary>The messages about mail, heard whichever window is open.</summary>
internal static class MailCases
{
    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_MAILBOX_MSG_5101 when msg.Accept(out GetMailSC mail):
                city.OnMailList(mail);
                break;
            case ProtocolId.E_RECHARGE_MAILBOX_MSG_5106
                when msg.Accept(out NewMailSC news) && news.mail?.mailType != MailboxDate.SilentKind:
                city.ShowMailRedPoint();
                break;
        }
    }
}
