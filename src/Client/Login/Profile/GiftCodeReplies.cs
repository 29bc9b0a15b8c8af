namespace Fernreach.Client.Login.Profile;

/// <summary>Follows the answer to a gift code for a window, and presents the creature if the code grants one.</summary>
public sealed class GiftCodeReplies(Component window, TextInput codeField)
{
    /// <summary>The creature's record follows the answer in the same reply, and has arrived by then.</summary>
    private const float ShowCardDelay = 0.1f;

    private SendCDKeySC? m_instance;
    private Card? m_cardInfo;

    public void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_EXCHANGE_CDKEY_MSG_6101 when msg.Accept(out SendCDKeySC reply):
                (codeField.Text, m_instance) = ("", reply);
                if (reply.cardId != 0)
                    window.CallLater(DelayShowCard, ShowCardDelay);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC change) && change.isAdd:
                m_cardInfo = change.cards.FirstOrDefault();
                break;
        }
    }

    private void DelayShowCard()
    {
        if (
            m_cardInfo != null
            && m_instance != null
            && JxCharacterDataMgr.SharedInstance.GetLocalCharacter(m_instance.cardId) is { } species
        )
            JxGetCharacterWindow.Create(m_cardInfo, species.m_name, ClearCardInfo, ClearCardInfo);
    }

    private void ClearCardInfo() => (m_instance, m_cardInfo) = (null, null);
}
