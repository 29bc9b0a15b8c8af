namespace Fernreach.Client.Creatures.Icons;

public partial class JxUICharacterBaseSlot : IPressHandler, IDragHandler, IClickHandler
{
    public delegate void OnClickCallback(JxUICharacterBaseSlot slot);

    public const float longPressTime = 0.15f;

    // There is one pointer, so all icons share the state of a press.
    private static JxUICharacterBaseSlot? mDraggedItem;
    private static bool startTimer;
    private static float currTime;

    /// <summary>A long press has fired and no click has followed it yet.</summary>
    private static bool longPressMode;

    /// <summary>Switches off presses and the click hook, but not the callbacks.</summary>
    public bool isInvisible;
    public bool m_isEmptyCanClick;
    public bool m_longPressable = true;

    /// <summary>Runs for an empty icon too.</summary>
    public OnClickCallback? m_OnClickCallback;
    public Callback<Card>? m_OnClickCallback2;
    public Callback<JxUICharacterBaseSlot>? mOnClickCallback;

    [Unused]
    public bool GetLongPressable() => m_longPressable;

    public void SetLongPressable(bool enable) => m_longPressable = enable;

    public void SetClickCallback(OnClickCallback? callback) => m_OnClickCallback = callback;

    public void SetOnClickCallback(Callback<Card>? callback) => m_OnClickCallback2 = callback;

    [Unused]
    public void SetClickCallbackSlot(Callback<JxUICharacterBaseSlot>? callback) => mOnClickCallback = callback;

    void IPressHandler.OnPress(bool isDown)
    {
        if (!m_longPressable || isInvisible)
            return;
        startTimer = isDown;
        if (isDown)
        {
            (currTime, mDraggedItem, longPressMode) = (Clock.Time, m_itemData == null ? null : this, false);
            return;
        }
        if (longPressMode)
            JxUICursor.Clear();
        Object.Get<DragRelay>()?.Enabled = true;
    }

    void IDragHandler.OnDrag(Vector2 delta)
    {
        if (longPressMode)
            return;
        startTimer = false;
        JxUICursor.Clear();
    }

    void IClickHandler.OnClick()
    {
        if (m_itemData != null && m_itemIconSetCS?.Object.IsActive == true)
            Messenger.Broadcast(JxMacro.E_CLICK_PET_ICON, m_itemData.GetSerId());
        m_OnClickCallback?.Invoke(this);
        if (m_itemData != null)
            m_OnClickCallback2?.Invoke(m_itemData.m_pbCharacter);
        if (m_itemData != null)
            mOnClickCallback?.Invoke(this);

        // A bond list veils the creatures that the player does not own.
        if (m_eSlotType == SlotType.E_TYPE_FETTER && Object.Find("black")?.IsActive == false)
            JxCharacterWindow.Create(GetItemSerId());
        if (!isInvisible && !longPressMode && (m_itemData != null || m_isEmptyCanClick))
            ClickHandler();
        longPressMode = false;
    }

    protected virtual void ClickHandler() { }

    /// <returns>Whether holding the icon did something. If not, the press goes on as a slow click or a drag.</returns>
    protected virtual bool LongPressed(JxUICharacterBaseSlot slot, bool isHilited) => false;

    protected override void OnUpdate()
    {
        if (!startTimer || mDraggedItem != this || isInvisible || Clock.Time <= currTime + longPressTime)
            return;
        startTimer = false;
        longPressMode = m_itemData != null && LongPressed(this, true);
        if (!longPressMode)
            return;

        JxUICursor.Set(Object);
        // The list stops scrolling under a held icon.
        Object.Get<DragRelay>()?.Enabled = false;
    }
}
