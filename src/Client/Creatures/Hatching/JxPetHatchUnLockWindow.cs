/*
 * Shows the price of a room and, on confirmation, sends the unlock request and closes without
 * waiting for the reply.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>Offers to open another room.</summary>
public sealed class JxPetHatchUnLockWindow : WindowPopupBase
{
    [Bound]
    private Sprite m_icon = null!;

    [Bound]
    private Label m_count = null!,
        m_question = null!;

    private int m_RoomId;

    public override void SetData(WindowPopupModeBase data)
    {
        m_RoomId = ((WP_PetHatchUnLockData)data).roomId;
        // Draw looks the room up by m_RoomId, so the id has to be stored first.
        this.DrawFromStores(Draw);
    }

    private void Draw()
    {
        var items = JxItemDataMgr.SharedInstance;
        // If several rows name the room, the last one counts; if none does, the icon and labels
        // stay as they are.
        if (items.GetLocalHatchUnlockInfoList().FindLast(row => row.m_roomId == m_RoomId) is not { } room)
            return;
        HatchViews.ShowPrice(m_icon, m_count, room.m_unlockItem, room.m_unlockItemNum);
        m_question.Text = Localization.Format(
            "NEST_UNLOCK_QUESTION",
            items.GetItemName(room.m_unlockItem),
            items.GetBackpackItemAmount(room.m_unlockItem)
        );
    }

    private void OnClickConfirm()
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_UNLOCK_1480, new UnLockHatchCS { unLockId = m_RoomId });
        F_Close();
    }
}
