/*
 * Asks for the gift when the popup is enabled and shows its items once the reply is accepted. The
 * button sends the typed code as a separate request, and an accepted answer to that one shows a
 * message and closes the popup.
 */
namespace Fernreach.Client.Social.Invitations;

/// <summary>Opens the popup in which a code is entered.</summary>
public sealed class WP_InvitationCodeGetAwardWindowData : WindowPopupModeBase
{
    public override string v_PrefabPath => "UIWindows/InvitationCodeGetAwardWindow";
}

/// <summary>Takes another player's invitation code, and shows the gift for it.</summary>
public sealed class JxInvitationCodeGetAwardWindowMgr : ListeningPopup
{
    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private TextInput m_Input = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INVITE_REWARD_252083);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_INVITE_REWARD_252083 when msg.Accept(out InputCodeRewardSC gift):
                SetAwardMode(gift.items);
                break;
            // A code that is not accepted leaves the popup open, so the player can change the text
            // and send it again.
            case ProtocolId.E_INVITE_REWARD_252080 when msg.Accept():
                JxPopupWindow.ShowText("INVITE_REWARD_11");
                F_Close();
                break;
        }
    }

    private void SetAwardMode(List<ItemMsg> items) => m_Grid.ShowRewards(items);

    /// <summary>
    /// The text goes out as typed; the reply decides whether the code counts.
    /// </summary>
    private void OnClickGetAwardBtn() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INVITE_REWARD_252080, new InCodeCS { code = m_Input.Text });
}
