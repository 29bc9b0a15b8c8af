/*
 * Asks for the player's code and reward tiers whenever the page is enabled, and rebuilds the rows
 * from the reply. A claimed tier then updates only its own row, while news of another invitee
 * makes the page ask for everything again. The last reply is kept, since the window of invitees is
 * opened with its list.
 */
namespace Fernreach.Client.Social.Invitations;

/// <summary>The page with the player's own invitation code, and the rewards for those who entered it.</summary>
public sealed class JxGetRewardForInvitingOthers : Component
{
    [Bound]
    private Label m_InvitationCode = null!;

    [Bound]
    private SceneObject m_AwardItemClone = null!;

    [Bound]
    private Picture m_MainTex = null!;

    [Bound]
    private Grid m_Grid = null!;

    private readonly List<JxInviteFriendItem> InviteRewardList = [];
    /// <summary>
    /// Null until the first reply arrives; until then the button for the invitees does nothing.
    /// </summary>
    private InvCodeSC? m_instance;

    protected override void OnCreate() =>
        m_MainTex.Texture = JxFileUtils.CreateTextureFromFile("activity_banner_101.png");

    protected override void OnEnable()
    {
        // Listening starts before the request is sent, so its reply finds a handler.
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INVITE_REWARD_252079);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_INVITE_REWARD_252079 when msg.Accept(out InvCodeSC reply):
                // Both the request on enabling and the later one after 252082 end here.
                this.KeepPlaces(() => SetPanelInfo(reply));
                break;
            case ProtocolId.E_INVITE_REWARD_252081
                when msg.Accept(out GetInvRewardSC claimed) && claimed.info is { } tier:
                UpdateRewardItem(tier);
                break;
            // Somebody has entered the code meanwhile.
            case ProtocolId.E_INVITE_REWARD_252082 when msg is { Ok: true, Cause: null }:
                // The answer comes back through the first case, which rebuilds the page with the
                // new invitee.
                HttpMgr.HttpCmdRequest(ProtocolId.E_INVITE_REWARD_252079);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401
                when msg.Cause != null && msg.Accept(out GetCardsSC creatures) && creatures.isAdd:
                creatures.cards.ForEach(card => JxGetCharacterWindow.Create(card, null, null, null));
                break;
        }
    }

    private void SetPanelInfo(InvCodeSC reply)
    {
        (m_instance, m_InvitationCode.Text) = (reply, reply.myId);
        // The copies and the list are emptied together, because UpdateRewardItem finds rows
        // through the list and must not meet one that was dropped.
        m_Grid.DropCopies(m_AwardItemClone);
        InviteRewardList.Clear();
        foreach (var tier in reply.info2)
        {
            InviteRewardList.Add(m_Grid.AddCopy<JxInviteFriendItem>(m_AwardItemClone));
            InviteRewardList[^1].SetItemMode(tier);
        }
        m_Grid.Arrange();
        // The scroll position is reset after the rows are arranged. The grid has to sit inside a
        // ScrollView, or this line fails.
        m_Grid.Object.GetInParents<ScrollView>()!.ResetPosition();
    }

    /// <summary>
    /// Rows without data are passed over, and a tier that no row shows changes nothing.
    /// </summary>
    private void UpdateRewardItem(InvReward tier) =>
        InviteRewardList.Find(row => row.GetData?.id == tier.id)?.SetItemMode(tier);

    private void OnClickMyInvitBtn()
    {
        if (m_instance != null)
            WindowPopupBase.F_Create<JxMyInviteWindowMgr>(new WP_MyInviteWindowData { invsList = m_instance.info1 });
    }

    private void OnClickInvitCopyBtn()
    {
        Engine.Devices.App.Clipboard = m_InvitationCode.Text;
        JxPopupWindow.ShowText("INVITE_REWARD_10");
    }
}
