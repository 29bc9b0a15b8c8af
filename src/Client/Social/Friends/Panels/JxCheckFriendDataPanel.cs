/*
 * Shows one friend and switches their alwaySee flag through the server. SetAlwaysSeen records the
 * wanted value and sends it; the buttons change only once OnFriendDataResp has accepted the reply.
 * Replies are heard only while the panel is enabled.
 */
namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>One friend: talk, challenge, and whether they are always shown in the world.</summary>
public sealed class JxCheckFriendDataPanel : Component
{
    private const int AlwaysSeen = 1,
        SeenAsUsual = 2;

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private Label m_nameLabel = null!,
        m_lvLabel = null!;

    [Bound]
    private SceneObject m_alwaysBtn = null!,
        m_noalwaysBtn = null!;

    /// <summary>
    /// Starts as an empty record, so the handlers have something to read before Show is called.
    /// </summary>
    private FriendData m_friendData = new();

    /// <summary>What was asked for last.</summary>
    private int m_alwaysStyle = AlwaysSeen;

    public void Show(FriendData data, JxFriendItem? item)
    {
        (m_friendData, JxFriendItem.curSelectItem) = (data, item);
        m_portrait.ShowPortrait(data.friendInfo);
        (m_nameLabel.Text, m_lvLabel.Text) = (data.friendInfo?.name, $"Lv.{data.friendInfo?.lv}");
        ShowAlwaysSeen(data.alwaySee);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnFriendDataResp);

    private void ShowAlwaysSeen(bool seen)
    {
        // The record and both buttons change together: each button offers the opposite of the
        // current state, so just one is visible.
        m_friendData.alwaySee = seen;
        m_alwaysBtn.SetActive(!seen);
        m_noalwaysBtn.SetActive(seen);
    }

    private void SetAlwaysSeen(bool seen)
    {
        // Recorded before sending, because the reply handler takes the value from here and not
        // from the message.
        m_alwaysStyle = seen ? AlwaysSeen : SeenAsUsual;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EGG_FRIEND_251027,
            new AlwaySeeFriendCS { id = m_friendData.friendId, alwaySee = seen }
        );
    }

    private void Talk() => JxChatPanel.TalkTo(m_friendData.friendInfo ?? new());

    private void Challenge() => JxInteractionDataMgr.SendFriendFightMessage(m_friendData.friendId);

    private void Close() => Object.SetActive(false);

    private void OnFriendDataResp(RspMsgCntx msg)
    {
        // A reply that is not accepted leaves the flag and the buttons as they were.
        if (msg.msgType == ProtocolId.E_EGG_FRIEND_251027 && msg.Accept())
            ShowAlwaysSeen(m_alwaysStyle == AlwaysSeen);
    }
}
