namespace Fernreach.Client.Items.Slots;

// Clicks, and the long press that tells about the item. There is one press at a time for all slots.
public partial class JxUIItemBaseSlot : IClickHandler, IDoubleClickHandler, IPressHandler, IDragHandler
{
    private const float longPressTime = 0.25f;

    private static JxUIItemBaseSlot? mDraggedItem;
    private static bool startTimer;
    private static float currTime;
    private static bool longPressMode;

    /// <summary>Presents the creature that a card stands for.</summary>
    public static void ShowSpecies(int speciesId) =>
        JxPetShow.Create(
            new Card
            {
                cardId = speciesId,
                star = 1,
                level = 1,
            },
            PetPanelType.EggPetShowPanel,
            false,
            false
        );

    public void SetLongPressable(bool isAllowed) => m_longPressable = isAllowed;

    /// <summary>False for a slot that uses its item while it is held.</summary>
    protected virtual bool TellsWhenHeld => true;

    public void SetDragPanelEnable(bool isEnabled) => Get<DragRelay>()?.Enabled = isEnabled;

    public void OnPress(bool down)
    {
        if (!m_longPressable || isInvisible || m_lock)
            return;
        startTimer = down;
        if (down)
        {
            (currTime, longPressMode, mDraggedItem) = (Clock.Time, false, IsEmpty() ? null : this);
            OnPressDown();
            return;
        }
        if (longPressMode && !IsEmpty())
            LongPressed(this, false);
        SetDragPanelEnable(true);
        OnPressUp();
    }

    public void OnDrag(Vector2 delta)
    {
        if (m_lock || longPressMode)
            return;
        startTimer = false;
        JxUICursor.Clear();
    }

    /// <summary>Whether the click that is being handled let go of an icon that was held. Callbacks hear of such clicks too.</summary>
    // Another slot's long press may have ended without a click.
    public bool EndsLongPress => longPressMode && mDraggedItem == this;

    public void OnClick()
    {
        m_OnClickCallBack?.Invoke(this);
        var wasLong = EndsLongPress;
        if (!isInvisible && !wasLong && !(m_lock && IsEmpty()) && m_isCanBeClick)
            ClickHandler();
        longPressMode = false;
    }

    public void OnDoubleClick()
    {
        longPressMode = false;
        if (m_canDoubleClick && !isInvisible)
            DoubleClickHandler();
    }

    /// <param name="isHilited">True when the press becomes a long one, false on its release.</param>
    protected virtual void LongPressed(JxUIItemBaseSlot slot, bool isHilited)
    {
        var item = slot.m_itemData!.m_localItem;
        if (!isHilited)
            JxItemShortcutShowWindow.Close();
        else if (!ShowContents(item))
            JxItemShortcutShowWindow.Create(item.m_id, slot.Object);
    }

    /// <returns>False for an item that holds nothing else.</returns>
    protected static bool ShowContents(JxLocalItemInfo item)
    {
        if (item.Kind == ItemType.E_DYNAMIC_CHEST)
            JxBoxShow.Create(item.m_id);
        else if (item.Kind == ItemType.E_CARD)
            ShowSpecies(item.m_characterId);
        else
            return false;
        return true;
    }

    protected virtual void OnPressDown() { }

    protected virtual void OnPressUp() { }

    protected virtual void DoubleClickHandler() { }

    protected virtual void ClickHandler()
    {
        if (m_eSlotType == SlotType.E_TYPE_PETHATCH)
            F_SetSelectState(false);
    }

    protected override void OnUpdate()
    {
        if (!startTimer || mDraggedItem != this || isInvisible || Clock.Time <= currTime + longPressTime)
            return;
        (longPressMode, startTimer) = (true, false);
        if (!IsEmpty())
            LongPressed(this, true);
        SetDragPanelEnable(false);
    }
}
