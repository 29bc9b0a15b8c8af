/*
 * Adds selection to the base slot and reports clicks in two ways: by broadcast to whichever panel
 * listens, and by the callback given to Create. The slot type decides whether a click selects, and
 * isChestSlot decides which broadcast is sent.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>A held stack that can be selected.</summary>
public class JxUIBackpackSlot : JxUIItemBaseSlot
{
    public const string Template = "UIBackpackSlot";

    /// <summary>It is a row of the chest panel, and its clicks go there.</summary>
    public bool isChestSlot;
    public Callback<ItemMsg, JxLocalItemInfo>? OnClickCallback;

    public static JxUIBackpackSlot Create(
        ItemMsg? itemInfo,
        int index,
        SceneObject parent,
        Callback<ItemMsg, JxLocalItemInfo>? callback = null,
        bool isNeedSelect = true
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIBackpackSlot>(Template, parent);
        (slot.Object.Name, slot.m_slotIndex, slot.OnClickCallback) = (SlotName(index), index, callback);
        // Without selection the type is E_TYPE_NONE, so ClickHandler skips the frame and the
        // broadcasts and goes straight to the callback.
        slot.m_eSlotType = isNeedSelect ? SlotType.E_TYPE_BACKPACK : SlotType.E_TYPE_NONE;
        slot.Create(itemInfo);
        return slot;
    }

    public void SetSelectSprite(bool isShown) => F_SetSelectState(isShown);

    [Unused]
    public void BackCreate(ItemMsg item) => CreateSlotData(item);

    public void UpdateAount()
    {
        if (!IsEmpty())
            UpdateAmountText();
    }

    protected override void OnEnableProc()
    {
        // Text such as "3/5" survives the slot being enabled again; only a plain count is
        // rewritten from the bound stack.
        if (!HasOwnText)
            UpdateAount();
    }

    protected override void ClickHandler()
    {
        if (m_eSlotType == SlotType.E_TYPE_BACKPACK)
        {
            SetSelectSprite(true);
            if (isChestSlot)
            {
                // A chest row stops after this message: OnClickCallback is not invoked and the
                // frames of other slots are not told to hide.
                Messenger.Broadcast(JxMacro.CST_BACKPACK_CHEST_PANEL_SLOT_CLICK, this);
                return;
            }
            // Base slots listen to this and drop their frames, except the one passed along, so the
            // frame set above stays.
            Messenger.Broadcast<JxUIItemBaseSlot>(JxMacro.CST_BACKPACK_HIDE_SELECTED_FRAME, this);
            Messenger.Broadcast<JxUIItemBaseSlot>(JxMacro.CST_BACKPACK_SHOW_ITEM, this);
        }
        if (m_itemData != null)
            OnClickCallback?.Invoke(m_itemData.m_pbItem, m_itemData.m_localItem);
    }
}
