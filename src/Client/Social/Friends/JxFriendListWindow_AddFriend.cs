using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>The players who were suggested or found.</summary>
public sealed class JxFriendListWindow_AddFriend(Grid grid, SceneObject pattern) : FriendTab(grid, pattern)
{
    /// <summary>Who has been applied to while the window is open.</summary>
    private readonly HashSet<int> m_hasApplyIdList = [];

    public void SearchFriendListen(FindFriendSC found)
    {
        Fill(found.friendList, (row, player) => row.Show(player, E_AddFriend));
        ScrollToTop();
        MarkApplied();
    }

    /// <summary>Whoever has become a friend meanwhile is nobody to add.</summary>
    public void DropFriends()
    {
        foreach (var friend in GetItemList().FindAll(row => Store.IsFriend(row.PlayerId)))
            Remove(friend);
    }

    public void NoteApplied(int playerId)
    {
        m_hasApplyIdList.Add(playerId);
        MarkApplied();
    }

    private void MarkApplied()
    {
        foreach (var row in GetItemList().Where(row => m_hasApplyIdList.Contains(row.GetFriendData()!.friendId)))
            row.SetHasApply();
    }
}
