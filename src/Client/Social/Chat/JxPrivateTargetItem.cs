namespace Fernreach.Client.Social.Chat;

/// <summary>A conversation partner in the private channel's column.</summary>
public sealed class JxPrivateTargetItem : Component
{
    private static readonly Color FriendColor = new(0.8f, 0.98f, 1, 1),
        FriendOutline = new(0, 0.17f, 0.36f, 1),
        StrangerColor = new(0.88f, 0.88f, 0.88f, 1),
        StrangerOutline = new(0.28f, 0.28f, 0.28f, 1);

    public PrivateMsgInfo m_privateMsgInfo = new();

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private Label m_namaLabel = null!,
        m_friendLabel = null!;

    [Bound]
    private SceneObject m_selected = null!,
        m_unread = null!;

    public bool IsSelected
    {
        get => m_selected.IsActive;
        set
        {
            m_selected.SetActive(value);
            ShowUnread();
        }
    }

    public void SetTargetItem(PrivateMsgInfo info)
    {
        m_privateMsgInfo = info;
        m_portrait.ShowPortrait(info.m_targetInfo);
        m_namaLabel.Text = info.m_targetInfo?.name;
        ShowUnread();
    }

    /// <summary>Marks a partner who has written, unless the player is reading that conversation.</summary>
    public void ShowUnread()
    {
        // The column is hidden while the player reads another channel.
        if (m_privateMsgInfo.IsUnread && IsSelected && Object.IsActiveInHierarchy)
        {
            m_privateMsgInfo.IsUnread = false;
            JxChattingDataMgr.SharedInstance.KeepUnread();
        }
        m_unread.SetActive(m_privateMsgInfo.IsUnread);
    }

    /// <summary>Runs again when the list of friends arrives, which is after the window has opened.</summary>
    public void DelayShowFriend(List<FriendData> friends)
    {
        bool isFriend = friends.Exists(friend => friend.friendId == m_privateMsgInfo.targetId);
        m_friendLabel.Key = isFriend ? "FRIENDS_LOGO" : "STRANGER";
        (m_friendLabel.Color, m_friendLabel.EffectColor) = isFriend
            ? (FriendColor, FriendOutline)
            : (StrangerColor, StrangerOutline);
    }
}
