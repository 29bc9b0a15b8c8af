namespace Fernreach.Client.Social.Mail;

/// <summary>The mailbox.</summary>
public class JxMailboxWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
