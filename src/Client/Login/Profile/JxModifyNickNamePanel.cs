/*
 * Lets the player type or draw a new name after asking the server for its price. OnStart requests
 * the price, NetworkProc shows it or the free notice, and confirming checks the name, sends it
 * through AccountActions and closes.
 */
namespace Fernreach.Client.Login.Profile;

/// <summary>Shows the price of a new name and sends the name. The system popup takes the answer.</summary>
public sealed class JxModifyNickNamePanel : ListeningPopup
{
    [Bound]
    private TextInput m_nameInput = null!;

    [Bound]
    private Label m_consumeLb = null!;

    [Bound]
    private SceneObject m_price = null!,
        m_freeNotice = null!;

    public override void SetData(WindowPopupModeBase data) =>
        m_nameInput.Text = ((WP_ModifyNickNamePanelData)data).v_Name;

    protected override void OnCreate() => AccountActions.LimitName(m_nameInput);

    protected override void OnStart() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_MODIFYNAME_MSG_6006);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_GET_MODIFYNAME_MSG_6006 && msg.Accept(out GetResetNameConsumeSC price))
        {
            // A price of 50 shows the price and hides the free notice; 0 does the reverse.
            // OnSubmitted later reads the free notice to decide whether Enter may confirm.
            m_consumeLb.Text = $"{price.num}";
            (m_price.IsActive, m_freeNotice.IsActive) = (price.num > 0, price.num == 0);
        }
    }

    private void OnClickRandom() => AccountActions.FillWithRandomName(m_nameInput);

    /// <summary>Enter pays for nothing.</summary>
    private void OnSubmitted()
    {
        if (m_freeNotice.IsActive)
            OnClickConfirm();
    }

    private void OnClickConfirm()
    {
        if (m_nameInput.Text.Length == 0)
            JxPopupWindow.ShowText("PLEASE_INPUT_RENAME");
        else if (m_nameInput.Text == JxPlayer.sharedInstance.GetName())
            JxPopupWindow.ShowText("DontNeedModify");
        else
        {
            AccountActions.SendName(m_nameInput.Text);
            // Closes without waiting for the answer. A refused name can be offered again through
            // v_Name, which SetData puts into the field.
            F_Close();
        }
    }
}
