/*
 * Shows one equipment position of a creature, with an icon, one of four flags and a strengthening
 * level. Show works out the state from the creature's data and keeps its arguments, so that
 * UpdateEquipmentState can call it again after a message. The listeners are set in Init and last
 * as long as the slot lives. Show itself yields only E_NO_DATA, E_EQUIPED or E_NONE; other states
 * come from CompoundEqupmentSuccProc or from whoever sets m_state.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>The equipment that a creature needs at one position, or wears there.</summary>
public class JxCharacterEquipmentSlot : JxUIItemBaseSlot
{
    public enum State
    {
        E_NONE,
        E_CAN_EQUIP,
        E_EQUIPED,
        E_CAN_SYNTHESIS,
        E_MAGIC_FIND,
        E_NO_DATA,
        E_MAX,
    }

    public enum Flag
    {
        E_FLAG_NONE,
        E_FLAG_CAN_EQUIP_NOW,
        E_FLAG_CANT_EQUIP,
        E_FLAG_CAN_SYNTHESIS,
        E_FLAG_NO_EQUIPMENT,
    }

    [Bound]
    public SceneObject m_noEquipmentFlag = null!;

    [Bound]
    public SceneObject m_canEquipFlag = null!;

    [Bound]
    public SceneObject m_cantEquipFlag = null!;

    [Bound]
    public SceneObject m_canSynthesisFlag = null!;
    public Label? m_improveLvLabel;
    public State m_state;

    private JxLocalCharacterUpgradeCond.Equipment? m_upgradeCondEquip;
    private Protocol.Creatures.Equipment? m_equipmentInfo;
    private JxUICharacterBaseItem? m_characterSlotData;
    private bool m_isShowNextLv;

    public void Show(JxLocalCharacterUpgradeCond.Equipment? equipment, JxUICharacterBaseItem? slotData, int index)
    {
        (m_upgradeCondEquip, m_characterSlotData, m_slotIndex) = (equipment, slotData, index);
        // Item and position both have to match, so the same item worn at another position does not
        // count here.
        m_equipmentInfo = slotData?.m_pbCharacter.equipments.Find(worn =>
            worn.itemId == equipment?.m_id && worn.pos == index
        );
        m_state = m_equipmentInfo != null ? State.E_EQUIPED : State.E_NONE;
        if (equipment == null || slotData == null)
            m_state = State.E_NO_DATA;
        else
            Create(equipment.m_id);
        if (m_state == State.E_EQUIPED)
            SetIconToBW(false);
        ShowFlag(m_state == State.E_NO_DATA ? Flag.E_FLAG_NO_EQUIPMENT : Flag.E_FLAG_NONE);
        UpdateImproveLvLabel();
    }

    /// <summary>
    /// At most one flag is on at a time; E_FLAG_NONE matches none of them and turns all four off.
    /// </summary>
    public void ShowFlag(Flag flag)
    {
        m_noEquipmentFlag.SetActive(flag == Flag.E_FLAG_NO_EQUIPMENT);
        m_canEquipFlag.SetActive(flag == Flag.E_FLAG_CAN_EQUIP_NOW);
        m_cantEquipFlag.SetActive(flag == Flag.E_FLAG_CANT_EQUIP);
        m_canSynthesisFlag.SetActive(flag == Flag.E_FLAG_CAN_SYNTHESIS);
    }

    [Unused]
    public void SetShowNextLvFlag(bool yes) => m_isShowNextLv = yes;

    public override void Clear()
    {
        base.Clear();
        m_improveLvLabel?.Text = "";
    }

    protected override void Init()
    {
        base.Init();
        (m_longPressable, m_hideAmountLabel) = (false, true);
        this.WhileAlive.Add(JxMacro.CST_UPDATE_EQUIPMENT_IMPROVE_LV, UpdateImproveLvLabel);
        this.WhileAlive.Add(JxMacro.CST_EQUIP_SUCC, UpdateEquipmentState);
        this.WhileAlive.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, UpdateEquipmentState);
        this.WhileAlive.Add<int>(JxMacro.CST_COMPOUND_SUCC, CompoundEqupmentSuccProc);
    }

    protected override void ClickHandler()
    {
        if (IsEmpty())
            JxPopupWindow.ShowPopupWindow("This equpment data is empty!!!!!!");
    }

    private void UpdateImproveLvLabel()
    {
        // The level is null when nothing is worn; both comparisons are then false and the label
        // stays empty. With the next level asked for, 3 is shown as +4, but the highest level is
        // not raised.
        var level = m_equipmentInfo?.strengthenLevel;
        if (m_isShowNextLv && level < JxItemDataMgr.SharedInstance.GetEquipmentMaxImproveLv())
            level++;
        m_improveLvLabel?.Text = level > 0 ? $"+{level}" : "";
    }

    private void UpdateEquipmentState()
    {
        if (m_state is not (State.E_NONE or State.E_EQUIPED))
            Show(m_upgradeCondEquip, m_characterSlotData, m_slotIndex);
    }

    private void CompoundEqupmentSuccProc(int itemId)
    {
        var items = JxItemDataMgr.SharedInstance;
        // Only a slot waiting for this very item reacts, and only once the item is in the
        // backpack.
        if (m_state != State.E_CAN_SYNTHESIS || itemId != GetItemSerId() || !items.IsBackpackItemExist(itemId))
            return;
        m_state = State.E_CAN_EQUIP;
        // Level 12 against a required 15 gives E_FLAG_CANT_EQUIP. If either number is missing the
        // comparison is false, which leads to E_FLAG_CAN_EQUIP_NOW.
        ShowFlag(
            m_characterSlotData?.GetLv() < items.GetLocalItemInfo(itemId)?.m_requireLv
                ? Flag.E_FLAG_CANT_EQUIP
                : Flag.E_FLAG_CAN_EQUIP_NOW
        );
    }
}

/// <summary>The small form, for a row of six.</summary>
public class JxCharacterSmallEquipmentItem : JxCharacterEquipmentSlot;
