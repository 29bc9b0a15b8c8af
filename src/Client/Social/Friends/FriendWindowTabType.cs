namespace Fernreach.Client.Social.Friends;

public enum FriendWindowTabType
{
    MyFriend,
    AddFriend,
    ApplyFriend,
    BlackList,

    /// <summary>No tab.</summary>
    Max,
}

/// <summary>The role in which a row shows its player.</summary>
public enum FriendItemShowStates
{
    E_MyFriend,
    E_AddFriend,
    E_ApplyFriend,
    E_RemoveBlack,
    Max,
}
