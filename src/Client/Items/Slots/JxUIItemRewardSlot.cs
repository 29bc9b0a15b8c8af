/*
 * Shows one reward with a name and an amount label of its own, and acts as a tick box where the
 * caller asks for one. The static Create makes the slot and hands over to Show, which can also
 * refill an existing slot. A click on a tick box flips it and broadcasts the slot together with
 * its new state.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>One reward of a list, which may be ticked or tagged as a first-clear reward.</summary>
public class JxUIItemRewardSlot : JxUIItemBaseSlot
{
    public Sprite? m_FirstTag;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label Num = null!;

    /// <summary>Says that the reward does not always come.</summary>
    [Bound]
    public SceneObject m_luckTag = null!;

    [Bound]
    public SceneObject m_checkBoxGo = null!;
    public bool m_isCheckBox;
    public bool m_isOnCheck;

    public static SceneObject Create(
        int id,
        int amount,
        SceneObject parent,
        bool isCheckBox = false,
        int index = 0,
        bool hideAmountTxt = false
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIItemRewardSlot>("UIItemRewardSlot", parent);
        slot.Show(id, amount, isCheckBox, index, hideAmountTxt);
        return slot.Object;
    }

    public void Show(int id, int amount, bool isCheckBox = false, int index = 0, bool hideAmountTxt = false)
    {
        Create(id);
        // The amount goes to Num instead of the base label, so the base one is hidden once Create
        // has filled the slot.
        HideAmountLabel(true);
        m_nameLabel.Text = JxItemDataMgr.GetItemNameByQuality(m_itemData?.m_localItem);
        (m_isCheckBox, m_slotIndex) = (isCheckBox, index);
        Num.Text = hideAmountTxt ? "" : $"{amount}";
    }

    /// <summary>
    /// Sets the flag and the graphic together; writing m_isOnCheck alone would leave the tick drawn
    /// as before.
    /// </summary>
    public void SetChecked(bool isChecked) => m_checkBoxGo.SetActive(m_isOnCheck = isChecked);

    [Unused]
    public void ResetCheckBox() => SetChecked(false);

    public void ShowFirstTag(bool isShown) => m_FirstTag?.Object.SetActive(isShown);

    protected override void Init()
    {
        base.Init();
        m_eSlotType = SlotType.E_TYPE_SHOW_ATTR;
    }

    protected override void ClickHandler()
    {
        // The base handler is not called, so a slot that is no tick box ignores clicks.
        if (!m_isCheckBox)
            return;
        SetChecked(!m_isOnCheck);
        Messenger.Broadcast(JxMacro.CST_BACKPACK_REWARD_ITEM_ON_CHECK, this, m_isOnCheck);
    }
}
