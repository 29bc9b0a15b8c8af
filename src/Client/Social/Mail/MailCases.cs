namespace Fernreach.Client.Social.Mail;

/// <summary>The messages about mail, heard whichever window is open.</summary>
public static class MailCases
{
    /// <summary>The letters as last listed, and those that have come since.</summary>
    public static List<MailboxDate> Letters { get; private set; } = [];

    [ForgetsPlayer]
    private static void ForgetPlayer() => Letters = [];

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_MAILBOX_MSG_5101 when msg.Accept(out GetMailSC list):
                Letters = list.mailList.ConvertAll(letter => new MailboxDate(letter));
                break;
            case ProtocolId.E_RECHARGE_MAILBOX_MSG_5106 when msg.Accept(out NewMailSC news) && news.mail != null:
                Letters.Add(new(news.mail));
                break;
        }
    }
}
