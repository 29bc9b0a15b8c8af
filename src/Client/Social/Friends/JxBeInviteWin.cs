namespace Fernreach.Client.Social.Friends;

/// <summary>The team invitations that the player has received.</summary>
public class JxBeInviteWin : Component
{
    public static void CreateWin() => Pending.Feature();
}
