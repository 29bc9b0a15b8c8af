namespace Fernreach.Client.Login.Profile;

/// <summary>Takes a gift code and sends it to the server, which grants the rewards.</summary>
public sealed class SystemRedeemCodePanel : ListeningPopup
{
    [Bound]
    private TextInput mReedomCode = null!;

    private GiftCodeReplies m_replies = null!;

    protected override void OnCreate() => m_replies = new(this, mReedomCode);

    protected override void NetworkProc(RspMsgCntx msg) => m_replies.NetworkProc(msg);

    private void OnClickChageCode() => AccountActions.SendGiftCode(mReedomCode.Text, "INPUT_VALID_REEDOMCODE");
}
