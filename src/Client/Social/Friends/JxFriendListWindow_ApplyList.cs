/*
 * Fills the tab with the applications held in the store, each row in its apply state. The store
 * must be updated before WaitReceiveFriend runs, as no reply is passed in.
 */
using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>The applications that wait for the player's answer.</summary>
public sealed class JxFriendListWindow_ApplyList(Grid grid, SceneObject pattern) : FriendTab(grid, pattern)
{
    private const int NoApplications = 2;

    public void WaitReceiveFriend()
    {
        ShowIfEmpty();
        Fill(Store.m_waitReceiveFriendList, (row, application) => row.Show(application, E_ApplyFriend));
    }

    /// <summary>
    /// The empty notice follows the store's red-point check, not a count of rows.
    /// </summary>
    public void ShowIfEmpty() => Store.SetNullState(!Store.IsFriendBtnRedPoint(), NoApplications, m_self);
}
