using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Friends;

/// <summary>The requests about friends, which rows, popups and panels share. The open windows read the replies.</summary>
public static class FriendRequests
{
    /// <summary>Whether the player has the level to make friends.</summary>
    public static bool AreOpen => JxUIDataMgr.Instance.GetActivityOpenLv((int)GameSystem.Friends);

    /// <summary>What keeps the player from making friends; empty if nothing does.</summary>
    public static string WhyNot =>
        AreOpen
            ? ""
            : Localization.Format(
                "ACTIVITY_TITLE_586",
                JxUIDataMgr.Instance.GetActivityOpenLvNum((int)GameSystem.Friends)
            );

    /// <param name="nameOrId">Empty asks for suggestions.</param>
    public static void Find(string nameOrId = "") =>
        HttpMgr.HttpCmdWaitingRequest(E_SEARCH_FRIENDS_MSG_5202, new FindFriendCS { findStr = nameOrId });

    public static void Apply(int playerId) =>
        HttpMgr.HttpCmdWaitingRequest(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = playerId });

    public static void Confirm(long msgId, int playerId) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_CONFIRM_FRIEND_MSG_5207,
            new ConfirmFriendMsgCS { msgId = msgId, friendId = playerId }
        );

    /// <summary>Refuses an application, or withdraws one's own.</summary>
    public static void Reject(long msgId) =>
        HttpMgr.HttpCmdWaitingRequest(E_REFUSE_FRIEND_MSG_5206, new RejectFriendMsgCS { msgId = msgId });

    /// <summary>Asks first: a friend comes back only if they want to.</summary>
    /// <param name="agreed">Called just before the request.</param>
    public static void Remove(int playerId, string name, Callback agreed) =>
        JxQueryWindow.Ask("FRIEND_REMOVE", Localization.Format("FRIEND_REMOVE_ASK", name), () =>
        {
            agreed();
            HttpMgr.HttpCmdWaitingRequest(E_DELETE_FRIEND_MSG_5208, new RemoveFriendCS { friendId = playerId });
        });

    /// <summary>Asks before it blocks a friend, whom unblocking does not bring back.</summary>
    /// <param name="agreed">Called just before the request.</param>
    public static void SetBlocked(int playerId, string? name, bool blocked, Callback? agreed = null)
    {
        if (blocked && JxFriendDataManager.GetInstance().IsFriend(playerId))
            JxQueryWindow.Ask("BLACK_LIST", Localization.Format("FRIEND_BLOCK_ASK", name), Send);
        else
            Send();

        void Send()
        {
            agreed?.Invoke();
            SendBlock(playerId, name, blocked);
        }
    }

    private static void SendBlock(int playerId, string? name, bool blocked)
    {
        JxFriendDataManager.GetInstance().m_lastBlock = (name, blocked);
        HttpMgr.HttpCmdWaitingRequest(
            E_SEND_BLACKLIST_MSG_5003,
            new SetBlacklistCS { playerId = playerId, enable = blocked ? 1 : 0 }
        );
    }
}
