/*
 * Holds the card chosen as one parent and draws its talents, egg groups, model and held item.
 * ChangeState stores the card before drawing, because UpdateEquipment reads the field and takes no
 * argument. When the creature puts on or takes off an item, the slot is redrawn after a short
 * delay and JxHatchPanel reworks the preview. Parts that a template may lack are nullable and are
 * skipped when absent.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The father's or the mother's place in the breeding window.</summary>
public class JxHatchParentItem : Component
{
    /// <summary>The creature's new record follows the reply that changes what it holds.</summary>
    private const float ReviseDelay = 0.02f;

    /// <summary>
    /// Null while no parent is chosen. JxHatchPanel derives HasPair, the preview's species and the
    /// held items from it.
    /// </summary>
    public Card? m_currAddCardInfo;

    [Bound]
    protected TalentSheet m_sheet = null!;

    [Bound]
    protected SceneObject m_avatarNode = null!;

    // The preview of the young has none of these.
    private Label? m_eggGroups,
        m_expendTipsLabel,
        m_addTipsLabel;
    private SceneObject? m_noneState,
        m_haveState,
        m_addEquipmentBtn;
    private JxHatchEquipmentSlot? m_equipmentSlot;

    private JxHatchPanel.ParentType m_parentType;

    protected JxHatchPanel m_hatchPanel => GetInParents<JxHatchPanel>()!;

    public static string EggGroupsOf(int speciesId) =>
        speciesId == JxHatchPanel.WildcardId
            ? Localization.Get("BREEDING_ANY_GROUP")
            : string.Join(
                ", ",
                JxCharacterDataMgr
                    .SharedInstance.GetEggGroupList(speciesId)
                    .Select(group => Localization.Get($"EGG_GROUP_{group}"))
            );

    public void Show(JxHatchPanel.ParentType type)
    {
        m_parentType = type;
        // The enum's number completes the key: 1 for the father, 2 for the mother.
        m_expendTipsLabel?.Key = $"HATCH_EXPEND_TIPS{(int)type}";
        m_addTipsLabel?.Key = $"HATCH_ADD_TIPS{(int)type}";
        // This does not tell the window; JxHatchPanel.Show calls ActiveHatchItem itself once both
        // parents are cleared.
        ChangeState(null);
    }

    public void ChangeState(Card? card)
    {
        m_currAddCardInfo = card;
        m_noneState?.SetActive(card == null);
        m_haveState?.SetActive(card != null);
        SetState(card);
    }

    public List<JxHatchPropertyItem> GetPropertyItemList() => m_sheet.m_propertyItemList;

    /// <summary>
    /// The type serves both as index into the list and as the number of the talent's name, so it
    /// must lie within the list.
    /// </summary>
    public void SetRevisePropertyItem(int type, string text) => GetPropertyItemList()[type].SetProperty(type, text);

    /// <summary>Of two held items, the one that matters to breeding; 0 for none.</summary>
    public int GetEquipmentItemId() =>
        m_currAddCardInfo
            ?.equipments.Select(held => held.itemId)
            .OrderByDescending(id => JxItemDataMgr.SharedInstance.IsHatchItem(id))
            .FirstOrDefault()
        ?? 0;

    protected override void OnCreate() =>
        this
            .WhileAlive.Add<int, long>(JxMacro.CAST_WEAR_ITEM, WearItemIdListen)
            .Add<long>(JxMacro.CST_TAKE_DOWN_EQUIPMENT, TakeDownItemListen);

    private void SetState(Card? card)
    {
        m_sheet.Show(card);
        SetEggGroupList(card);
        // The old model goes before the null check, so a cleared place does not keep showing the
        // last creature.
        m_avatarNode.DestroyChildren();
        if (card == null)
            return;
        GrowthViews.ShowModel(m_avatarNode, card.cardId, enScaleUI.scalePetAttribute);
        UpdateEquipment();
    }

    private void SetEggGroupList(Card? card) =>
        m_eggGroups?.Text = card == null ? TalentSheet.Unknown : EggGroupsOf(card.cardId);

    private void UpdateEquipment()
    {
        // The sort puts items that IsHatchItem confirms first and keeps the order of equals: a
        // plain item 7 and a breeding item 9 give 9. No card or no held items give 0, which brings
        // up the add button.
        int itemId = GetEquipmentItemId();
        m_addEquipmentBtn?.SetActive(itemId == 0);
        m_equipmentSlot?.SetActive(itemId != 0);
        if (itemId != 0)
            m_equipmentSlot?.Create(itemId);
    }

    /// <summary>
    /// The item's id is not needed, because UpdateEquipment reads the held items anew; both events
    /// come down to whose equipment changed.
    /// </summary>
    private void WearItemIdListen(int itemId, long serial) => TakeDownItemListen(serial);

    private void TakeDownItemListen(long serial)
    {
        // With no card the right side is null and the comparison is false, so events about other
        // creatures and events for an empty place are both dropped.
        if (serial == m_currAddCardInfo?.id)
            CallLater(DelayReviseProperty, ReviseDelay);
    }

    private void DelayReviseProperty()
    {
        // The selection may have changed during the delay. Both calls read the current card, and
        // RevisePropertyItem does nothing without a pair.
        UpdateEquipment();
        m_hatchPanel.RevisePropertyItem();
    }

    private void AddPetBtnListen() => m_hatchPanel.m_addEggPetPanel.Show(m_parentType, m_currAddCardInfo);

    private void CharacterBtnListen()
    {
        if (m_currAddCardInfo != null)
            JxCharacterSetShowWindow.Create(1, m_currAddCardInfo, isHatch: false);
    }

    public void OpenEquipmentPanel() =>
        JxChooseEquipmentWindow.Create(
            JxChooseEquipmentWindow.EquipmentType.E_Hatch,
            null,
            null,
            m_currAddCardInfo,
            isFatherHatch: m_parentType == JxHatchPanel.ParentType.E_FatherType
        );
}
