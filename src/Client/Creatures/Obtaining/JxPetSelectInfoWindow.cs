/*
 * Lets the player look through the forms in a starter's series and then reports the starter itself
 * as the choice. Init builds one slot for each form and shows the offered one; after that the
 * slots and the arrow buttons all go through ShowPet, which sets m_currentIndex and redraws the
 * window from it. The forms and the slots are parallel lists, so an index means the same form in
 * both. m_targetPetId is set in Init and does not follow the form on show.
 */
namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>Presents a starter and the forms that it will grow into.</summary>
public sealed class JxPetSelectInfoWindow : Component
{
    /// <summary>
    /// The stat value that fills a bar: 51 gives 51 / 255 = 0.2. Being a float, it also keeps the
    /// division in ShowPet from being done in whole numbers.
    /// </summary>
    private const float m_maxability = 255;

    [Bound]
    private SceneObject m_petTran = null!;

    [Bound]
    private Grid PetGrid = null!;

    [Bound]
    private SceneObject SelectGo = null!;

    [Bound]
    private List<Label> m_statLabels = [];

    [Bound]
    private List<Slider> m_statSliders = [];

    [Bound]
    private Label m_zhongzuzhiValueLabel = null!;

    [Bound]
    private Label m_mapOrderLabel = null!;

    [Bound]
    private Label m_specialityLabel = null!;

    [Bound]
    private Label m_petName = null!;

    [Bound]
    private Label m_choose = null!;

    [Bound]
    private Sprite m_rbAttr1Icon = null!;

    [Bound]
    private Sprite m_rbAttr2Icon = null!;

    [Bound]
    private SceneObject m_prevBtn = null!;

    [Bound]
    private SceneObject m_nextBtn = null!;

    private readonly List<JxUICharacterBaseSlot> _slots = [];
    private List<JxLocalCharacterInfo> m_characterDict = [];
    private int m_currentIndex;
    private int m_targetPetId;
    private Callback<int>? m_selectCallback;
    private SceneObject? m_curPetObj;

    private static JxCharacterDataMgr Creatures => JxCharacterDataMgr.SharedInstance;

    private JxLocalCharacterInfo Shown => m_characterDict[m_currentIndex];
    /// <summary>
    /// A new card at each read with only the species id set, so the windows opened with it describe
    /// the species and no particular creature.
    /// </summary>
    private Card ShownCard => new() { cardId = Shown.m_id };

    public static void Create(int petId, Callback<int> selectCallback) =>
        ResourceMgr.CreateUiPrefab<JxPetSelectInfoWindow>("JxPetSelectInfoWindow").Init(petId, selectCallback);

    /// <summary>
    /// Rows whose m_isFlash differs from that of the offered species are left out, so the two kinds
    /// are never mixed in one row of slots. The order by rank is also the order in which the arrow
    /// buttons step.
    /// </summary>
    private static List<JxLocalCharacterInfo> GetCharacterInfoDict(JxLocalCharacterInfo offered) =>
        [
            .. Creatures
                .GetLocalDatasBySerise(offered.m_serise)
                .Where(row => row.m_isFlash == offered.m_isFlash)
                .OrderBy(row => row.m_petRank),
        ];

    /// <summary>
    /// A negative element means that there is none; 0 is a real one and gives "element_0".
    /// </summary>
    private static void ShowElement(Sprite icon, int element)
    {
        icon.SetActive(element >= 0);
        icon.SpriteName = element >= 0 ? $"element_{element}" : "";
    }

    private void Init(int petId, Callback<int> selectCallback)
    {
        (m_targetPetId, m_selectCallback) = (petId, selectCallback);
        if (Creatures.GetLocalCharacter(petId) is not { } offered)
            return;
        m_characterDict = GetCharacterInfoDict(offered);
        m_choose.Text = Localization.Format("STARTER_CHOOSE", offered.m_name);

        // The slots must exist before ShowPet runs, because it attaches the selection mark to one
        // of them and counts them for the arrow buttons.
        m_characterDict.ForEach(CreateSlot);
        PetGrid.Arrange();
        ShowPet(m_characterDict.IndexOf(offered));
    }

    private void CreateSlot(JxLocalCharacterInfo species)
    {
        var slot = JxUICharacterBaseSlot.Create(new Card { cardId = species.m_id }, PetGrid.Object);
        // Read before the slot is added, so the first slot gets 0. OnClickPetHandle passes this
        // number to ShowPet as the index of the form.
        slot.m_slotIndex = _slots.Count;
        slot.SetClickCallback(OnClickPetHandle);
        slot.HideNameLabel(true);
        slot.HideLvLabel(true);
        _slots.Add(slot);
    }

    private void ShowPet(int index)
    {
        m_currentIndex = index;
        SelectGo.AttachTo(_slots[index].Object);
        SelectGo.SetActive(true);
        // Hiding the arrows at the ends keeps the index in range, since OnClickPrev and
        // OnClickNext do not check it. With three forms, index 0 hides the first arrow and index 2
        // the second.
        m_prevBtn.SetActive(index > 0);
        m_nextBtn.SetActive(index < _slots.Count - 1);

        // A species without stats gets a default object, so that the labels and bars are still
        // written and do not keep the values of the form shown before.
        var stats = Shown.m_abilityInfo ?? new();
        int[] values = stats.Six();
        // Values, labels and bars are paired by position, so both bound lists must follow the
        // order of Six(). Zip stops at the shortest of the three.
        foreach (var (value, label, bar) in values.Zip(m_statLabels, m_statSliders))
            (label.Text, bar.Value) = ($"{value}", value / m_maxability);
        ShowElement(m_rbAttr1Icon, Shown.m_elementType1);
        ShowElement(m_rbAttr2Icon, Shown.m_elementType2);

        // Each call makes a new model, so the last one has to go first or the two would stand in
        // the same place.
        m_curPetObj?.Destroy();
        m_curPetObj = JxAvatarMgr.SharedInstance.CreateUiAvatarWithAnimation(Shown.m_id);
        m_curPetObj?.AttachTo(m_petTran);
        m_curPetObj?.LocalScale = new(Creatures.F_GetScaleByCardIdAndUI(Shown.m_id, enScaleUI.scaleGashaponShop));

        JxCharacterDataMgr.SetNameByPetRank(ShownCard, m_petName);
        m_zhongzuzhiValueLabel.Text = $"{Creatures.GetLocalCharacterAbilityTotal(Shown)}";
        m_mapOrderLabel.Text = Localization.Format("TUJIAN_NO_1", Shown.m_petIndexId);
        m_specialityLabel.Text = CharacteristicNames() is { Length: > 0 } names
            ? names
            : Localization.Get("ELFPETINDEX_TYPE_0");
    }

    /// <summary>
    /// Joins the names of the abilities that the species may have. A weight whose ability is not in
    /// the table yields null and is dropped; if nothing remains the result is empty, and ShowPet
    /// writes a fixed text instead.
    /// </summary>
    private string CharacteristicNames()
    {
        var abilities = JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList;
        var rows = Creatures
            .GetLocalAdditionalweightlist(Shown.m_characteristic)
            .Select(weight => abilities.Find(row => row.m_rbAbilityId == weight.m_characteristicId));
        return string.Join(", ", rows.Select(row => row?.m_rbAbilityName).OfType<string>());
    }

    private void OnClickPetHandle(JxUICharacterBaseSlot slot) => ShowPet(slot.m_slotIndex);

    private void OnClickPrev() => ShowPet(m_currentIndex - 1);

    private void OnClickNext() => ShowPet(m_currentIndex + 1);

    private void OnClickDrag(Vector2 delta) => m_curPetObj.TurnBy(delta);

    private void OnOpenAttrWindow() => JxPropetyShowWindow.Create(1, ShownCard);

    private void OnOpenSpecialityWindow()
    {
        // An id of 0 means that there is no ability list to open, so the click does nothing.
        if (Shown.m_characteristic != 0)
            WindowPopupBase.F_Create<JxUICharacterActivation>(
                new WP_CharacteristicData
                {
                    v_Card = new() { cardId = Shown.m_id, characteristicId = Shown.m_characteristic },
                }
            );
    }

    private void OnLookStudySkill() => ShowMoves(isSelfSkill: false);

    private void OnLookSelfSkill() => ShowMoves(isSelfSkill: true);

    private void ShowMoves(bool isSelfSkill) =>
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = ShownCard,
                v_isSkill = true,
                v_isSelfSkill = isSelfSkill,
            }
        );

    /// <summary>The choice is the creature in the orb, whichever of its forms is on show.</summary>
    private void OnClickSelectPet()
    {
        m_selectCallback?.Invoke(m_targetPetId);
        OnCloseWindow();
    }

    private void OnCloseWindow() => Object.Destroy();
}
