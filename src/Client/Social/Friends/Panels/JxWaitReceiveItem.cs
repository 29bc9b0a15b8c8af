/*
 * Keeps the application's message id to answer it by. Refusing needs only that id, while accepting
 * also sends the player id that Show stored in the base card.
 */
namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>An application that the player has received.</summary>
public sealed class JxWaitReceiveItem : FriendCard
{
    private long m_friendMsgId;

    public void SetFriendData(FriendMsg application)
    {
        m_friendMsgId = application.msgId;
        Show(application.friendId, application.friendInfo);
    }

    private void Accept() => FriendRequests.Confirm(m_friendMsgId, m_friendId);

    private void Refuse() => FriendRequests.Reject(m_friendMsgId);
}
