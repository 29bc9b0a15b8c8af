namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The father's or the mother's place in the breeding window.</summary>
public sealed class JxHatchParentItem : Component
{
    /// <summary>The creature's new record follows the reply that changes what it holds.</summary>
    private const float ReviseDelay = 0.02f;

    public Card? m_currAddCardInfo;

    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private Label m_eggGroups = null!,
        m_expendTipsLabel = null!,
        m_addTipsLabel = null!;

    [Bound]
    private SceneObject m_avatarNode = null!,
        m_noneState = null!,
        m_haveState = null!,
        m_addEquipmentBtn = null!;

    [Bound]
    private JxUIItemBaseSlot m_equipmentSlot = null!;

    private JxHatchPanel.ParentType m_parentType;

    private JxHatchPanel Window => GetInParents<JxHatchPanel>()!;

    public void Show(JxHatchPanel.ParentType type)
    {
        m_parentType = type;
        (m_expendTipsLabel.Key, m_addTipsLabel.Key) = ($"HATCH_EXPEND_TIPS{(int)type}", $"HATCH_ADD_TIPS{(int)type}");
        ChangeState(null);
    }

    public void ChangeState(Card? card)
    {
        m_currAddCardInfo = card;
        (m_noneState.IsActive, m_haveState.IsActive) = (card == null, card != null);
        m_sheet.Show(card);
        m_avatarNode.DestroyChildren();
        m_eggGroups.Text = card == null ? "??" : EggGroupsOf(card.cardId);
        if (card == null)
            return;
        GrowthViews.ShowModel(m_avatarNode, card.cardId, enScaleUI.scalePetAttribute);
        UpdateEquipment();
    }

    /// <summary>Of two held items, the one that matters to breeding; 0 for none.</summary>
    public int GetEquipmentItemId() =>
        m_currAddCardInfo
            ?.equipments.Select(held => held.itemId)
            .OrderByDescending(id => JxItemDataMgr.SharedInstance.IsHatchItem(id))
            .FirstOrDefault()
        ?? 0;

    protected override void OnCreate()
    {
        m_equipmentSlot.m_OnClickCallBack = _ => OpenEquipmentPanel();
        this.WhileAlive.Add<int, long>(JxMacro.CAST_WEAR_ITEM, (_, serial) => NoteHeldItem(serial))
            .Add<long>(JxMacro.CST_TAKE_DOWN_EQUIPMENT, NoteHeldItem);
    }

    private static string EggGroupsOf(int speciesId) =>
        speciesId == JxHatchPanel.WildcardId
            ? Localization.Get("BREEDING_ANY_GROUP")
            : string.Join(
                ", ",
                JxCharacterDataMgr
                    .SharedInstance.GetEggGroupList(speciesId)
                    .Select(group => Localization.Get($"EGG_GROUP_{group}"))
            );

    private void UpdateEquipment()
    {
        int itemId = GetEquipmentItemId();
        m_addEquipmentBtn.SetActive(itemId == 0);
        m_equipmentSlot.SetActive(itemId != 0);
        if (itemId != 0)
            m_equipmentSlot.Create(itemId);
    }

    private void NoteHeldItem(long serial)
    {
        if (serial == m_currAddCardInfo?.id)
            CallLater(DelayReviseProperty, ReviseDelay);
    }

    private void DelayReviseProperty()
    {
        UpdateEquipment();
        Window.ActiveHatchItem();
    }

    private void AddPetBtnListen() => Window.m_addEggPetPanel.Show(m_parentType, m_currAddCardInfo);

    private void CharacterBtnListen()
    {
        if (m_currAddCardInfo != null)
            JxCharacterSetShowWindow.Create(1, m_currAddCardInfo, isHatch: false);
    }

    private void OpenEquipmentPanel() =>
        JxChooseEquipmentWindow.Create(
            JxChooseEquipmentWindow.EquipmentType.E_Hatch,
            null,
            null,
            m_currAddCardInfo,
            isFatherHatch: m_parentType == JxHatchPanel.ParentType.E_FatherType
        );
}
