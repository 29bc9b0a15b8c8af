namespace Fernreach.Client.Social.Friends;

/// <summary>Opens the rewards for invited players.</summary>
public class WP_InvitationCodeGetAwardWindowData : WindowPopupModeBase
{
    public override string v_PrefabPath => Pending.Feature("");
}
