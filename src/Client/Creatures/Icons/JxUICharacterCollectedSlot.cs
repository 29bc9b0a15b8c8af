/*
 * Rebuilds an owned creature's icon when an improvement event carries its serial id, and sends a
 * click on it to the window that is current.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>An icon of an owned creature, which is redrawn when the creature's improvement level rises.</summary>
public class JxUICharacterCollectedSlot : JxUICharacterBaseSlot
{
    public void Create(Card card, int slotIndex)
    {
        Create(card);
        m_slotIndex = slotIndex;
    }

    public void EvolveSucc(long serId)
    {
        if (serId == GetItemSerId())
            CreateIconSet();
    }

    protected override void Init()
    {
        SetLongPressable(false);
        this.WhileAlive.Add<long>(JxMacro.CST_CHARACTER_IMPROVE_LV_UP, EvolveSucc);
    }

    protected override void ClickHandler()
    {
        // An empty slot ignores clicks. Otherwise the current window decides: the smith gets the
        // item by broadcast, the heroes window is created, and under other windows nothing
        // happens.
        if (m_itemData == null)
            return;
        switch (JxUIWindowMgr.m_staCurrWindowId)
        {
            case JxWindowID.E_WINDOW_ID_SMITH:
                Messenger.Broadcast(JxMacro.CST_ENTER_EQ_IMPROVE_BY_CHARACTER, m_itemData);
                break;
            case JxWindowID.E_WINDOW_ID_HEROES:
                JxCharacterWindow.Create();
                break;
        }
    }
}
