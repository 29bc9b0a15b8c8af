namespace Fernreach.Client.Social.Friends;

/// <summary>The rewards for invited players.</summary>
public class InvitationCodeGetAwardWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
