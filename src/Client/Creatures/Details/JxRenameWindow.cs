/*
 * Asks for a nickname and stays open until it is settled. Create makes the window and Show stores
 * the creature, the old name and the callbacks. A changed name is sent to the server, and
 * NetworkProc calls Finish when the reply is accepted; an unchanged name or a cancel goes to
 * Finish directly.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>A plainer way to ask for a nickname, which takes the window that opened it along when it closes.</summary>
public class JxRenameWindow : Component
{
    [Bound]
    public TextInput m_nameInputCS = null!;

    [Bound]
    private Label m_price = null!;

    private Callback? m_confirmCallback;
    private Callback? m_cancelCallback;
    private long m_currCardId;
    private string m_oldName = "";
    private SceneObject? m_parentGo;

    public static SceneObject Create(
        long cardId,
        string oldName,
        Callback? confirmCB,
        Callback? cancelCB,
        SceneObject? parentGo
    )
    {
        var window = ResourceMgr.CreateUiPrefab<JxRenameWindow>("RenameWindowRoot");
        window.Show(cardId, oldName, confirmCB, cancelCB, parentGo);
        return window.Object;
    }

    public void Show(long cardId, string oldName, Callback? confirmCB, Callback? cancelCB, SceneObject? parentGo)
    {
        (m_currCardId, m_parentGo, m_confirmCallback, m_cancelCallback) = (cardId, parentGo, confirmCB, cancelCB);
        m_nameInputCS.Text = m_oldName = oldName;
        this.Follow(() => JxUIPetNameFixed.PriceText(cardId), price => m_price.Text = price);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    /// <summary>Enter pays for nothing.</summary>
    private void OnSubmitted()
    {
        if (JxUIPetNameFixed.IsFree(m_currCardId))
            ConfirmBtnEvent();
    }

    private void ConfirmBtnEvent()
    {
        // An empty name is refused with a text and the window stays. The old name counts as
        // confirmed without a request, so the callback runs although nothing was sent.
        if (m_nameInputCS.Text == "")
            JxPopupWindow.ShowText("INPUT_NAME_INVALID");
        else if (m_nameInputCS.Text == m_oldName)
            Finish(m_confirmCallback);
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CHARACTER_RENAME_1424,
                new CardChangeNameCS { cardId = m_currCardId, newName = m_nameInputCS.Text }
            );
    }

    private void CancelBtnEvent() => Finish(m_cancelCallback);

    /// <summary>
    /// A refused name leaves the window open with the text still in the input, ready for another
    /// try.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_CHARACTER_RENAME_1424 && msg.Accept())
            Finish(m_confirmCallback);
    }

    /// <summary>
    /// The callback runs first, while this window and its parent have not yet been destroyed here.
    /// The parent is optional and may be gone by then, hence OrNull.
    /// </summary>
    private void Finish(Callback? callback)
    {
        callback?.Invoke();
        m_parentGo.OrNull()?.Destroy();
        Object.Destroy();
    }
}
