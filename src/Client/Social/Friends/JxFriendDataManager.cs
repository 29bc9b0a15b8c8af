namespace Fernreach.Client.Social.Friends;

/// <summary>The friends, their applications and the blacklist, as the server last sent them.</summary>
public sealed partial class JxFriendDataManager
{
    private static JxFriendDataManager? m_self;

    /// <summary>Null until the first list has come.</summary>
    private HashSet<int>? _friendIds;

    public List<FriendMsg> m_waitReceiveFriendList = [];

    /// <summary>An application that has just arrived, until it is merged into the list.</summary>
    public FriendMsg? m_midwayReceiveFriend;

    /// <summary>Whom the player has last blocked or unblocked, which the reply does not say.</summary>
    public (string? Name, bool IsBlocked) m_lastBlock;

    // These two exist while the friends window does.
    public List<FriendData>? myFriendsDataList;
    public List<PlayerInfo>? m_blackDataList;
    public bool isSearch;

    /// <summary>Whether the server has told of something that the player has not looked at yet.</summary>
    public static bool HasNews => Preferences.GetInt(JxPerferKeys.SocalKeyRedPoint) != 0;

    public static JxFriendDataManager GetInstance() => m_self ??= new();

    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        Preferences.SetInt(JxPerferKeys.SocalKeyRedPoint, 0);
        // The next player's friends are no news beside these.
        GetInstance()._friendIds = null;
    }

    public static bool F_CheckHaveApply(List<FriendMsg> applications) => applications.Count > 0;

    /// <summary>Whether the last list that came named this player.</summary>
    public bool IsFriend(int playerId) => _friendIds?.Contains(playerId) == true;

    /// <summary>Tells the player of whoever is new on the list: either side may have had the last word.</summary>
    public void Remember(List<FriendData> friends)
    {
        if (_friendIds != null && friends.Find(friend => !IsFriend(friend.friendId)) is { } newest)
            Tidings.Tell("FRIEND_MADE", newest.friendInfo?.name);
        _friendIds = [.. friends.Select(friend => friend.friendId)];
    }

    public void Init() => (myFriendsDataList, m_blackDataList) = ([], []);

    public void ClearFriendData() => (isSearch, myFriendsDataList, m_blackDataList) = (false, null, null);

    public void RemoveWaitReceiveFriendList(int id) =>
        m_waitReceiveFriendList.RemoveAll(application => application.friendId == id);

    public bool IsFriendBtnRedPoint() => F_CheckHaveApply(m_waitReceiveFriendList);

    /// <summary>A second application of one player takes the place of the first.</summary>
    public void AddMidWayReceiveFriend()
    {
        if (m_midwayReceiveFriend is not { } application)
            return;
        m_midwayReceiveFriend = null;
        int place = m_waitReceiveFriendList.FindIndex(older => older.friendId == application.friendId);
        if (place < 0)
            m_waitReceiveFriendList.Add(application);
        else
            m_waitReceiveFriendList[place] = application;
    }

    /// <summary>Tells the player when the list is full.</summary>
    public bool F_CheckCanAddFriend()
    {
        bool hasRoom = (myFriendsDataList?.Count ?? 0) < JxUserDataMgr.SharedInstance.GetLocalFriendInfo()?.m_maxFriend;
        if (!hasRoom)
            JxPopupWindow.ShowText("FRIENDS_FULL");
        return hasRoom;
    }

    /// <summary>Has the main screen light its friend button while applications wait.</summary>
    public void AddFriendBtnRedPoint() => StoreChanges.Note();

    /// <param name="waits">False if the player did not ask: the waiting window would swallow whatever they tap meanwhile.</param>
    public void GetFriendsMsg(bool waits = true) =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_GET_FRIENDS_MSG_5201, new GetFriendListSC(), waits);

    /// <summary>Shows either a list of the friends window, <paramref name="obj"/>, or the tip that stands in for it.</summary>
    public void SetNullState(bool isNull, int type, SceneObject obj)
    {
        obj.SetActive(!isNull);
        JxFriendListWindow.GetInstance()?.ShowEmpty(isNull, $"FriendTips{type}");
    }

    public void RemoveSelectItemFromGrid(FriendWindowTabType type)
    {
        if (
            type is FriendWindowTabType.ApplyFriend or FriendWindowTabType.BlackList
            && JxFriendItem.curSelectItem is { } row
        )
            JxFriendListWindow.GetInstance()?.PartOf(type).Remove(row);
    }
}
