namespace Fernreach.Client.Social.Friends;

/// <summary>The friends window.</summary>
public class JxFriendListWindow : JxUIWindow
{
    public static void Create() => Pending.Feature();
}
