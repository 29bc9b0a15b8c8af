/*
 * Draws the item in one of a creature's two holding positions and lets the player take it off or
 * pick another. Create passes the type, the card and both callbacks to Init, which keeps them for
 * the buttons. Unload sends the request itself, whereas Replace passes everything on to the
 * choosing window; both then destroy this one.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Shows what a creature holds, and offers to take it back or to change it.</summary>
public class JxReplaceWindow : Component
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_deslabel = null!;

    [Bound]
    public JxBelongItem PreIcon = null!;

    private JxChooseEquipmentWindow.EquipmentType m_type;
    private Card m_curCard = null!;
    private Callback? m_conformBack;
    private Callback? m_cancelBack;

    /// <summary>
    /// Both the lookup in Init and the request in Unload use this, so the item shown and the item
    /// taken off share one position. Types other than E_Consume count as the right.
    /// </summary>
    private int Position =>
        m_type == JxChooseEquipmentWindow.EquipmentType.E_Consume
            ? JxEquipmentTakeSlot.Left
            : JxEquipmentTakeSlot.Right;

    public static void Create(
        JxChooseEquipmentWindow.EquipmentType type,
        Callback? conformBack,
        Callback? cancelBack,
        Card card
    ) => ResourceMgr.CreateUiPrefab<JxReplaceWindow>("JxReplaceWindow").Init(type, card, conformBack, cancelBack);

    public void Init(JxChooseEquipmentWindow.EquipmentType type, Card card, Callback? conformBack, Callback? cancelBack)
    {
        (m_type, m_curCard, m_conformBack, m_cancelBack) = (type, card, conformBack, cancelBack);
        if (
            card.equipments.FindLast(held => held.pos == Position) is not { } worn
            || JxItemDataMgr.SharedInstance.GetLocalItemInfo(worn.itemId) is not { } item
        )
            return;
        (m_nameLabel.Text, m_deslabel.Text) = (item.m_name, item.m_desc);
        PreIcon.CreateForIntensify(item.m_id);
    }

    private void Unload()
    {
        // The cancel callback runs as soon as the request is sent, without waiting for the reply,
        // so it must not assume that the item is already off.
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_UNLOAD_1477,
            new TakedownEquipmentCS { petId = m_curCard.id, pos = Position }
        );
        m_cancelBack?.Invoke();
        Close();
    }

    private void Replace()
    {
        JxChooseEquipmentWindow.Create(m_type, m_conformBack, m_cancelBack, m_curCard, isRepalece: true);
        Close();
    }

    private void Close() => Object.Destroy();
}
