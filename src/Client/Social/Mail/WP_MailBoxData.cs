/*
 * Supplies the path of the prefab for the mailbox popup.
 */
namespace Fernreach.Client.Social.Mail;

/// <summary>Opens the mailbox.</summary>
public class WP_MailBoxData : WindowPopupModeBase
{
    public override string v_PrefabPath => "JxMailbox";
}
