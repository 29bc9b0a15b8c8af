/*
 * Handles the panel's held items and its breeding block. Choosing an item opens a window whose
 * callback fills the slot from m_wearItemId, which NoteWornItem has to set beforehand;
 * ShowHeldItems instead fills both slots from the card. SetPetHatchState decides what the breeding
 * block says and keeps the row of extra breedings that OfferExtraHatch passes on.
 */
namespace Fernreach.Client.Creatures.Details;

public partial class JxCharacterShowPanel
{
    private const float EquipDelay = 0.15f;

    [Bound]
    public JxEquipmentTakeSlot m_leftItemSlot = null!;

    [Bound]
    public JxEquipmentTakeSlot m_rightItemSlot = null!;

    // The block that counts breedings is optional.
    public Label? m_HatchState01;
    public SceneObject? m_HatchState02;
    public Label? m_hatchTimes;
    public SceneObject? m_AddHatchButton;

    private JxLocalHatchInfo? m_characterHatchInfo;
    /// <summary>
    /// The item last reported as worn by the creature on show.
    /// </summary>
    private int m_wearItemId;

    public void LeftTakeFinish() => m_leftItemSlot.Show(Card, m_wearItemId, JxEquipmentTakeSlot.Left);

    public void RightTakeFinish() => m_rightItemSlot.Show(Card, m_wearItemId, JxEquipmentTakeSlot.Right);

    /// <summary>
    /// Switches the label's parent, and with it whatever else stands under that parent.
    /// </summary>
    public void F_SetHatchState(bool isShow) => m_HatchState01?.Object.Parent?.SetActive(isShow);

    public void ChooseHeldItem(int side) =>
        JxChooseEquipmentWindow.Create(
            JxChooseEquipmentWindow.EquipmentType.E_Consume,
            side == JxEquipmentTakeSlot.Left ? LeftTakeFinish : RightTakeFinish,
            null,
            Card
        );

    private void NoteWornItem(int itemId, long serId)
    {
        // The message may concern another creature, whose item must not appear in these slots.
        if (serId == Card.id)
            m_wearItemId = itemId;
    }

    /// <summary>A single item is shown on the right, whatever its position.</summary>
    private void ShowHeldItems()
    {
        // Both slots are cleared first, as the loop below only ever shows them.
        m_leftItemSlot.Object.SetActive(false);
        m_rightItemSlot.Object.SetActive(false);
        // With more items than this both slots stay hidden.
        if (Card.equipments.Count > JxEquipmentTakeSlot.Right)
            return;
        // Two items go by position, left or right. One alone goes right even if its position is
        // left.
        foreach (var held in Card.equipments)
            if (Card.equipments.Count > 1 && held.pos == JxEquipmentTakeSlot.Left)
                m_leftItemSlot.Show(Card, held.itemId, JxEquipmentTakeSlot.Left);
            else
                m_rightItemSlot.Show(Card, held.itemId, JxEquipmentTakeSlot.Right);
    }

    private void AnnounceEquipped()
    {
        Messenger.Broadcast(JxMacro.CST_EQUIP_SUCC);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
    }

    private void AnnounceImproved()
    {
        // The power is read on both sides of the broadcast, so the window compares the values
        // before and after its listeners have run. Moving either read would make the two figures
        // equal.
        var before = JxCharacterDataMgr.GetCombatPowerValue(Card.id);
        Messenger.Broadcast(JxMacro.CST_UPDATE_EQUIPMENT_IMPROVE_LV);
        JxCombatPowerUpdateWindow.Create(before, JxCharacterDataMgr.GetCombatPowerValue(Card.id));
    }

    private void SetPetHatchState()
    {
        // The label stands for the whole block: without it nothing below is worked out.
        if (m_HatchState01 == null)
            return;
        var levels = JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.BreedingLevel)?.m_nums;
        // A missing table row gives level 0, which holds no creature back.
        var level = TableText.Numbers(levels ?? "").FirstOrDefault();
        var breeds = JxCharacterDataMgr.SharedInstance.IsCharacterHatch(Card.cardId);
        var canBreed = breeds && !Card.isHatch && Card.level >= level;
        m_HatchState01.Object.SetActive(!canBreed);
        m_HatchState02?.SetActive(canBreed);
        // The first reason that applies is given: a species that cannot breed, then isHatch, then
        // the level needed. The label is hidden when canBreed is true.
        m_HatchState01.Text =
            !breeds ? Localization.Get("ROSTER_NO_BREEDING")
            : Card.isHatch ? Localization.Get("NG_Pet_Hatch_Time_Tips04")
            : Localization.Format("NG_Pet_Hatch_Time_Tips07", level);
        // Should several rows share a quality, the last one counts.
        m_characterHatchInfo = JxItemDataMgr
            .SharedInstance.GetLocalHatchInfoList()
            .FindLast(row => row.m_quality == m_characterSlotData.GetRare());
        // Without a row the comparison with null is false, and the button stays hidden.
        m_AddHatchButton?.SetActive(breeds && Card.addHatchTimes < m_characterHatchInfo?.m_addHatchTimes);
        m_hatchTimes?.Text = $"{Card.hatchTimes}";
    }

    /// <summary>
    /// The callback reads Card when it runs, so the request names the creature on show at that
    /// moment.
    /// </summary>
    private void OfferExtraHatch() =>
        WindowPopupBase.F_Create<JxCommonTipsWindow>(
            new WP_CommonTipsData
            {
                hatchInfo = m_characterHatchInfo ?? new(),
                tips = Localization.Get("NG_Pet_Hatch_Time_Tips06"),
                callBack = () =>
                    HttpMgr.HttpCmdWaitingRequest(
                        ProtocolId.E_PET_HATCH_ADD_TIMES_1482,
                        new AddHatchCountCS { cardId = Card.id }
                    ),
            }
        );
}
