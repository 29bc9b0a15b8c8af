/*
 * Orders the friends of a reply by offtime, shows the empty notice if there are none, and puts the
 * rest into rows.
 */
using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>The player's friends, those who are online first.</summary>
public sealed class JxFriendListWindow_MyFriend(Grid grid, SceneObject pattern) : FriendTab(grid, pattern)
{
    private const int NoFriends = 1;

    public void UpdateData(GetFriendListSC reply)
    {
        // The sort is ascending and stable, so friends with equal offtime keep the reply's order.
        List<FriendData> friends = [.. reply.friendList.OrderBy(friend => friend.offtime)];
        Store.SetNullState(friends.Count == 0, NoFriends, m_self);
        // Five rows and five friends go through Refill; five rows and six friends go through Fill.
        if (friends.Count == GetItemList().Count)
            Refill(friends, Show);
        else
            Fill(friends, Show);
    }

    private static void Show(JxFriendItem row, FriendData friend) => row.Show(friend, E_MyFriend);
}
