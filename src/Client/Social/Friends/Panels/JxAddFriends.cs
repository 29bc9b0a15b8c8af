/*
 * Switches between the received and the sent applications, of which ShowPanel keeps one panel
 * active at a time, and asks for new suggestions at a limited rate. The static instance is set
 * while the component is enabled.
 */
namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>A second layout for finding friends: suggestions beside the applications received and sent.</summary>
public sealed class JxAddFriends : Component
{
    private const float SecondsBetweenRefreshes = 2;

    private static JxAddFriends? m_self;

    [Bound]
    private SceneObject m_waitReceiveBtn = null!,
        m_waitReceivePanel = null!,
        m_waitRequestPanel = null!;

    /// <summary>
    /// Negative infinity lets the first Refresh through, since the time passed is then infinite.
    /// </summary>
    private float m_UpdateTime = float.NegativeInfinity;

    [Unused]
    public static JxAddFriends? GetInstance() => m_self.OrNull();

    protected override void OnEnable() => m_self = this;

    protected override void OnDisable() => m_self = null;

    protected override void OnStart()
    {
        if (JxFriendDataManager.GetInstance().IsFriendBtnRedPoint())
            JxSetRedPoint.GetInstance().InitOperationRedPoint(m_waitReceiveBtn, 78, 14, 0);
    }

    private void ShowReceived() => ShowPanel(sent: false);

    private void ShowSent()
    {
        // The request goes out only when the panel was hidden, so this check must come before
        // ShowPanel activates it.
        if (!m_waitRequestPanel.IsActive)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SEND_FRIEND_MSG_5205);
        ShowPanel(sent: true);
    }

    private void ShowPanel(bool sent)
    {
        m_waitRequestPanel.SetActive(sent);
        m_waitReceivePanel.SetActive(!sent);
    }

    private void Refresh()
    {
        // After a refresh at 10.0, a tap at 11.5 only shows the message. It leaves m_UpdateTime
        // alone, so a tap at 12.0 goes through.
        if (Clock.Time - m_UpdateTime < SecondsBetweenRefreshes)
        {
            JxPopupWindow.ShowText("NG_UpdateFriend");
            return;
        }
        m_UpdateTime = Clock.Time;
        FriendRequests.Find();
    }

    private void Close() => Object.Destroy();
}
