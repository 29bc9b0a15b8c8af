/*
 * Adds the VIP level and the offtime to what FriendCard shows, and applies to the player whose id
 * Show has stored.
 */
namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>A suggested player.</summary>
public sealed class JxRecommendItem : FriendCard
{
    [Bound]
    private Label m_timeLabel = null!,
        m_friendVIPNum = null!;

    public void SetFriendData(FriendData suggested)
    {
        Show(suggested.friendId, suggested.friendInfo);
        // A player without info counts as VIP level 0.
        m_friendVIPNum.ShowVip(suggested.friendInfo?.vipLv ?? 0);
        JxFriendListWindow.SetFriendTimeState(suggested.offtime, m_timeLabel);
    }

    private void Add()
    {
        // No application is sent if this check fails.
        if (JxFriendDataManager.GetInstance().F_CheckCanAddFriend())
            FriendRequests.Apply(m_friendId);
    }
}
