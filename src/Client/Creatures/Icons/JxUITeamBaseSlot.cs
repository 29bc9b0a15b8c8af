/*
 * Holds one item with the picture built from it, and turns pointer events into clicks, long
 * presses and drops for its subclasses. The Create overloads and Clear go through Show, which
 * stores the item and rebuilds the picture. A press starts a timer that ends in FireLongPress, and
 * a release or a drag before then cancels it. If LongPressed reports that it did something,
 * longPressMode swallows the click that follows. Drops end in one of the Replace overloads.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>The base of the places of a team, onto which creature icons can be dropped.</summary>
public abstract class JxUITeamBaseSlot : JxUIBaseSlot, IPressHandler, IDragHandler, IClickHandler, IDropHandler
{
    public enum SlotType
    {
        E_TYPE_NONE = 0,
        E_TYPE_STORAGE = 1,
        E_TYPE_TEAM = 2,
        E_TYPE_EATING = 3,
        E_TYPE_ENEMY = 4,
        E_T_TYPE_MAX = 5,
    }

    private const string LockMask = "lock";
    private static readonly Vector3 LockPlace = new(20, 20, 0);

    /// <summary>
    /// The three flags block different things. isInvisible stops presses and clicks, m_lock stops
    /// presses, drags and drops but not clicks, and mCannotReplace stops drops alone.
    /// </summary>
    public bool isInvisible;
    public bool m_lock;
    public bool mCannotReplace;
    public bool m_canLongPress = true;

    [Unused]
    public int m_slotIndex;
    public SlotType m_eSlotType;
    public JxUICharacterBaseItem? m_itemData;
    public JxUITeamIconSet? m_itemIconSetCS;

    /// <summary>
    /// True from a long press that did something until the next click or the next accepted press.
    /// </summary>
    private bool longPressMode;

    public void Create(Card card) => Show(JxUICharacterBaseItem.F_CreateBaseItem(card));

    public void Create(JxLocalEnemyInfo enemyInfo) => Show(new() { m_localEnemyInfo = enemyInfo });

    /// <summary>
    /// Looks the species up by id, so the item holds table data and is given no card here.
    /// </summary>
    public void Create(int id) =>
        Show(new() { m_localCharacter = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(id) });

    public SceneObject? CreateIconSet()
    {
        // The old picture goes first, even when there is no item, which is how Clear empties the
        // slot. Without this step each redraw would stack another picture on the slot.
        DestroyIconSet();
        if (m_itemData == null)
            return null;
        m_itemIconSetCS = ResourceMgr.CreateUiPrefab<JxUITeamIconSet>("UITeamItemIconSet", Object);
        m_itemIconSetCS.SetData(m_itemData);
        return m_itemIconSetCS.Object;
    }

    [Unused]
    public void UpdateIconSet() => CreateIconSet();

    public void DestroyIconSet()
    {
        // The reference is dropped together with the object, so the null checks in the other
        // methods see that there is no picture.
        m_itemIconSetCS?.Object.DestroyNow();
        m_itemIconSetCS = null;
    }

    public void Clear() => Show(null);

    [Unused]
    public void SwapSlotIconSet(JxUITeamBaseSlot srcSlot)
    {
        (m_itemIconSetCS, srcSlot.m_itemIconSetCS) = (srcSlot.m_itemIconSetCS, m_itemIconSetCS);
        m_itemIconSetCS?.Object.AttachTo(Object);
        srcSlot.m_itemIconSetCS?.Object.AttachTo(srcSlot.Object);
    }

    public void Lock() => m_lock = true;

    public void Unlock() => m_lock = false;

    [Unused]
    public bool isLock() => m_lock;

    [Unused]
    public JxUITeamIconSet? GetIconSetCS() => m_itemIconSetCS;

    [Unused]
    public Sprite? GetIconSprite() => m_itemIconSetCS?.m_iconSprite;

    [Unused]
    public Sprite? GetMaskSprite() => m_itemIconSetCS?.m_maskSprite;

    [Unused]
    public void SetIconSprite(Atlas? atlas, string spriteName)
    {
        if (GetIconSprite() is { } portrait)
            (portrait.Atlas, portrait.SpriteName) = (atlas, spriteName);
    }

    /// <summary>Lays a sprite over the portrait; a lock goes in the corner.</summary>
    [Unused]
    public void SetMaskSprite(Atlas? atlas, string spriteName)
    {
        if (GetMaskSprite() is not { } mask)
            return;
        (mask.Atlas, mask.SpriteName) = (atlas, spriteName);
        mask.SetNativeSize();
        // The sprite named "lock" is moved to (20, 20, 0), while other names are centred at zero.
        // The place is set each time because the same mask may have held a lock before.
        mask.Object.LocalPosition = spriteName == LockMask ? LockPlace : Vector3.Zero;
        HideMaskSprite(false);
    }

    [Unused]
    public void HideIsNewSprite(bool hide) => m_itemIconSetCS?.m_isNewSprite.SetActive(!hide);

    [Unused]
    public void HideMaskSprite(bool hide) => GetMaskSprite()?.SetActive(!hide);

    [Unused]
    public void HideIconSetBgSprite(bool hide) => m_itemIconSetCS?.m_bgSprite.SetActive(!hide);

    [Unused]
    public void HideAmountLabel(bool hide) => m_itemIconSetCS?.m_amountLabel.SetActive(!hide);

    [Unused]
    public void SetAmountLabelText(string text) => m_itemIconSetCS?.m_amountLabel.Text = text;

    [Unused]
    public void SetAmountLabelText(int amount) => SetAmountLabelText($"{amount}");

    [Unused]
    public void ActiveIconSet(bool active) => m_itemIconSetCS?.SetActive(active);

    [Unused]
    public int GetImproveLv() => m_itemData?.GetImproveLv() ?? 0;

    [Unused]
    public int GetImproveCurrExp() => m_itemData?.GetImproveCurrExp() ?? 0;

    public bool IsEmpty() => m_itemData == null;

    /// <summary>
    /// Gives -1 for an empty slot and also for an id of 0 or less, so callers need to test for one
    /// value only. An id of 57 comes back as 57, an id of 0 as -1.
    /// </summary>
    public long GetItemSerId() => m_itemData?.GetSerId() is > 0 and { } id ? id : -1;

    public virtual bool Replace(JxUICharacterBaseSlot slot) => true;

    public virtual bool Replace(JxUITeamBaseSlot slot) => true;

    void IPressHandler.OnPress(bool isDown)
    {
        if (isInvisible || m_lock)
            return;
        // Runs on press and on release. A release before longPressTime thus stops the long press,
        // and a new press never leaves two timers running.
        CancelCall(FireLongPress);
        if (!isDown)
        {
            // longPressMode is left set on release so that OnClick can still see it and ignore the
            // click.
            if (longPressMode)
                JxUICursor.Clear();
            return;
        }
        longPressMode = false;
        CallLater(FireLongPress, JxUICharacterBaseSlot.longPressTime);
    }

    void IDragHandler.OnDrag(Vector2 delta)
    {
        // Once a long press has taken effect, dragging is ignored. Before that, movement means
        // that the press is not a hold, so the timer is cancelled.
        if (m_lock || longPressMode)
            return;
        CancelCall(FireLongPress);
        JxUICursor.Clear();
    }

    void IClickHandler.OnClick()
    {
        if (!isInvisible && !longPressMode && !IsEmpty())
            ClickHandler();
        // Reset even when the click was swallowed, so that the next click counts again.
        longPressMode = false;
    }

    void IDropHandler.OnDrop(SceneObject dropped)
    {
        if (m_lock || mCannotReplace)
            return;
        // A creature icon is looked for before a team place, and the type found picks the
        // overload. The result of Replace is not used here.
        if (dropped.Get<JxUICharacterBaseSlot>() is { } icon)
            Replace(icon);
        else if (dropped.Get<JxUITeamBaseSlot>() is { } place)
            Replace(place);
    }

    protected virtual void ClickHandler() { }

    /// <returns>Whether holding the slot did something. If not, the press goes on as a slow click.</returns>
    protected virtual bool LongPressed(JxUITeamBaseSlot slot, bool isHilited) => false;

    protected virtual void Init() { }

    protected virtual void Deinit() { }

    protected override void OnCreate() => Init();

    protected override void OnDestroy() => Deinit();

    private void Show(JxUICharacterBaseItem? item)
    {
        // Stored first because CreateIconSet reads m_itemData.
        m_itemData = item;
        CreateIconSet();
    }

    private void FireLongPress()
    {
        // The order matters: LongPressed runs only if long presses are allowed and the slot is
        // filled. If it returns false, longPressMode stays false and the release can still count
        // as a click.
        longPressMode = m_canLongPress && !IsEmpty() && LongPressed(this, true);
        if (longPressMode)
            JxUICursor.Set(Object);
    }
}
