using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>The players who were suggested or found.</summary>
public sealed class JxFriendListWindow_AddFriend(Grid grid, SceneObject pattern) : FriendTab(grid, pattern)
{
    /// <summary>Who has been applied to and has yet to answer.</summary>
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
        m_hasApplyIdList.RemoveWhere(Store.IsFriend);
        foreach (var friend in GetItemList().FindAll(row => Store.IsFriend(row.PlayerId)))
            Remove(friend);
    }

    public void SetApplied(IEnumerable<int> playerIds)
    {
        m_hasApplyIdList.Clear();
        m_hasApplyIdList.UnionWith(playerIds);
        MarkApplied();
    }

    public void NoteApplied(int playerId)
    {
        m_hasApplyIdList.Add(playerId);
        MarkApplied();
    }

    private void MarkApplied()
    {
        foreach (var row in GetItemList())
            row.SetHasApply(m_hasApplyIdList.Contains(row.PlayerId));
    }
}
