namespace Fernreach.Client.Social.Friends;

/// <summary>The store of friends and their applications.</summary>
public partial class JxFriendDataManager
{
    private static JxFriendDataManager? m_self;

    public static JxFriendDataManager GetInstance() => m_self ??= new();

    public List<FriendMsg> m_waitReceiveFriendList = [];
    public FriendMsg? m_midwayReceiveFriend;

    public void AddMidWayReceiveFriend() => Pending.Feature();

    public void AddFriendBtnRedPoint() => Pending.Feature();
}
