/*
 * Fills the tab from a reply with the blocked players, each row in its remove state.
 */
using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>The players whom the player has blocked.</summary>
public sealed class JxFriendListWindow_BlackList(Grid grid, SceneObject pattern) : FriendTab(grid, pattern)
{
    private const int NobodyBlocked = 3;

    public void UpdateData(GetBlacklistListSC blocked)
    {
        ShowIfEmpty();
        Fill(blocked.list, (row, player) => row.Show(player, E_RemoveBlack));
    }

    /// <summary>
    /// This reads the store's list, not the reply, and treats null like an empty list.
    /// </summary>
    public void ShowIfEmpty() => Store.SetNullState(Store.m_blackDataList is null or [], NobodyBlocked, m_self);
}
