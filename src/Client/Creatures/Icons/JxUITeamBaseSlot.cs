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

    public bool isInvisible;
    public bool m_lock;
    public bool mCannotReplace;
    public bool m_canLongPress = true;
    public int m_slotIndex;
    public SlotType m_eSlotType;
    public JxUICharacterBaseItem? m_itemData;
    public JxUITeamIconSet? m_itemIconSetCS;

    private bool longPressMode;

    public void Create(Card card) => Show(JxUICharacterBaseItem.F_CreateBaseItem(card));

    public void Create(JxLocalEnemyInfo enemyInfo) => Show(new() { m_localEnemyInfo = enemyInfo });

    public void Create(int id) =>
        Show(new() { m_localCharacter = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(id) });

    public SceneObject? CreateIconSet()
    {
        DestroyIconSet();
        if (m_itemData == null)
            return null;
        m_itemIconSetCS = ResourceMgr.CreateUiPrefab<JxUITeamIconSet>("UITeamItemIconSet", Object);
        m_itemIconSetCS.SetData(m_itemData);
        return m_itemIconSetCS.Object;
    }

    public void DestroyIconSet()
    {
        m_itemIconSetCS?.Object.DestroyNow();
        m_itemIconSetCS = null;
    }

    public void Clear() => Show(null);

    public void SwapSlotIconSet(JxUITeamBaseSlot srcSlot)
    {
        (m_itemIconSetCS, srcSlot.m_itemIconSetCS) = (srcSlot.m_itemIconSetCS, m_itemIconSetCS);
        m_itemIconSetCS?.Object.AttachTo(Object);
        srcSlot.m_itemIconSetCS?.Object.AttachTo(srcSlot.Object);
    }

    public bool IsEmpty() => m_itemData == null;

    public long GetItemSerId() => m_itemData?.GetSerId() is > 0 and { } id ? id : -1;

    public virtual bool Replace(JxUICharacterBaseSlot slot) => true;

    public virtual bool Replace(JxUITeamBaseSlot slot) => true;

    void IPressHandler.OnPress(bool isDown)
    {
        if (isInvisible || m_lock)
            return;
        CancelCall(FireLongPress);
        if (!isDown)
            return;
        longPressMode = false;
        CallLater(FireLongPress, JxUICharacterBaseSlot.longPressTime);
    }

    void IDragHandler.OnDrag(Vector2 delta) => CancelCall(FireLongPress);

    void IClickHandler.OnClick()
    {
        if (!isInvisible && !longPressMode && !IsEmpty())
            ClickHandler();
        longPressMode = false;
    }

    void IDropHandler.OnDrop(SceneObject dropped)
    {
        if (m_lock || mCannotReplace)
            return;
        if (dropped.Get<JxUICharacterBaseSlot>() is { } icon)
            Replace(icon);
        else if (dropped.Get<JxUITeamBaseSlot>() is { } place)
            Replace(place);
    }

    protected virtual void ClickHandler() { }

    protected virtual void LongPressed(JxUITeamBaseSlot slot, bool isHilited) { }

    private void Show(JxUICharacterBaseItem? item)
    {
        m_itemData = item;
        CreateIconSet();
    }

    private void FireLongPress()
    {
        longPressMode = m_canLongPress;
        if (longPressMode && !IsEmpty())
            LongPressed(this, true);
    }
}
