/*
 * Shows a sent application and withdraws it by its message id, once the player has been asked.
 */
namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>An application that the player has sent.</summary>
public sealed class JxWaitRequestItem : FriendCard
{
    private long m_friendMsgId;

    public void SetFriendData(FriendMsg application)
    {
        m_friendMsgId = application.msgId;
        Show(application.friendId, application.friendInfo);
    }

    /// <summary>
    /// Nothing is sent here: Reject runs only from the callback handed to the query window.
    /// </summary>
    private void Cancel() =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("CANCEL_REQUEST"),
            Localization.Get("ASK_CANCEL_REQUEST"),
            Localization.Get("FRIENDS_WITHDRAW"),
            null,
            () => FriendRequests.Reject(m_friendMsgId),
            null
        );
}
