/*
 * Shows a list of moves beside the details of the selected one. Show and the search both hand
 * their moves to SetData, which selects the first and fills the rows. Select writes the details
 * and refills the list of creatures that the move's slate can teach. Both lists reuse their rows:
 * the two loop managers call the HandleUpdate methods, which read mSkillInfoList and mCardList, so
 * these must be replaced before the rows are filled.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>Every move, with its figures, its slate and those of the player's creatures that the slate can teach.</summary>
public class JxGuideSkillDescPanel : Component
{
    [Bound]
    public Sprite ItemQuality = null!;

    [Bound]
    public Sprite ItemIcon = null!;

    [Bound]
    public Label ItemNameLabel = null!;

    [Bound]
    public Label ItemHaveCountLabel = null!;

    [Bound]
    public Label SkillDescLabel = null!;

    [Bound]
    public Label SkillPowerLabel = null!;

    [Bound]
    public Label SkillTypeLabel = null!;

    [Bound]
    public Label SkillPPLabel = null!;

    [Bound]
    public Label SkillPropertyLabel = null!;

    [Bound]
    public TextInput SearchInput = null!;

    [Bound]
    public SceneObject NullTips = null!;

    [Bound]
    public RecyclingContent SkillWrapCont = null!;

    [Bound]
    public RecyclingContent PetWrapCont = null!;

    private CommonLoopMgr mSkillLoopMgr = null!;
    private CommonLoopMgr mPetLoopMgr = null!;
    private LoopDataListBase<JxLocalActiveSkillInfo> mSkillInfoList = new();
    private LoopDataListBase<Card> mCardList = new();
    private JxLocalActiveSkillInfo? mSkillInfo;

    /// <summary>
    /// Filtered afresh at each read into a new list, so callers can search it or pass it on without
    /// changing the store's own.
    /// </summary>
    private static List<JxLocalActiveSkillInfo> Moves =>
        JxSkillDataMgr.SharedInstance.GetAllActiveSkillInfo().FindAll(move => move.m_skillType == 0);

    public void Show()
    {
        SearchInput.Text = "";
        SetData(Moves);
    }

    public void SetData(List<JxLocalActiveSkillInfo> list)
    {
        mSkillInfoList = new(list, 1);
        // The selection comes before the rows, because ShowSkill marks the cell whose move equals
        // mSkillInfo. An empty list selects nothing and leaves the former details standing.
        if (list is [var first, ..])
            Select(first);
        mSkillLoopMgr.FillRows<JxSkillSearchItem, JxLocalActiveSkillInfo>(mSkillInfoList, isMin: true, ShowSkill);
    }

    /// <summary>
    /// SetData and Select both use these managers, so they have to exist before Show is called.
    /// </summary>
    protected override void OnCreate()
    {
        mSkillLoopMgr = new("skillsearchitem", SkillWrapCont, HandleUpdateSkill, 7, 1, 85);
        mPetLoopMgr = new("UICharacterReviewSlot", PetWrapCont, HandleUpdateItem, 8, 1, 100);
    }

    private static void OnClickPetHandle(Card card) => JxPetShow.Create(card, PetPanelType.PetShowPanel, false, false);

    /// <summary>An emptied field brings all moves back.</summary>
    private void OnSearchChanged()
    {
        if (SearchInput.Text == "")
            SetData(Moves);
    }

    /// <summary>
    /// An empty field and a search without a match only show a message; the present list and
    /// selection stay. The match is on any part of the name and heeds upper and lower case.
    /// </summary>
    private void OnSearchSkill()
    {
        if (SearchInput.Text == "")
            JxPopupWindow.ShowText("SKILL_SEARCH_TIPS_1");
        else if (Moves.FindAll(move => move.m_name.Contains(SearchInput.Text)) is [_, ..] matches)
            SetData(matches);
        else
            JxPopupWindow.ShowText("SKILL_SEARCH_TIPS_2");
    }

    private void OnClickSkillItem(JxSkillSearchItem entry)
    {
        Select(entry.GetSkillInfo());
        // Only cells in existing rows are reached here. A row that is reused later gets its mark
        // from ShowSkill.
        foreach (var cell in mSkillLoopMgr.LoopItemList.SelectMany(row => row.GetChild<JxSkillSearchItem>()))
            cell.SetState(cell == entry);
    }

    private void Select(JxLocalActiveSkillInfo move)
    {
        var items = JxItemDataMgr.SharedInstance;
        (mSkillInfo, ItemNameLabel.Text, SkillDescLabel.Text) = (move, move.m_name, move.m_desc);
        SkillPowerLabel.Text = Localization.Format("SKILL_POWER", jxSkillInfoPanel.PowerOf(move));
        SkillPPLabel.Text = Localization.Format("SKILL_PP", move.m_ppVal);
        SkillPropertyLabel.Text = Localization.Format(
            "SKILL_PROPERTY",
            Localization.Get($"ELEMENT_TYPE_{move.m_elementType}")
        );
        SkillTypeLabel.Text = Localization.Format(
            "SKILL_TYPE",
            Localization.Get($"RB_MOVE_SKILL_MODE{move.m_classType}")
        );
        ItemHaveCountLabel.Text = Localization.Format(
            "SKILL_HAVE_COUNT",
            items.GetBackpackItemAmount(move.m_studyMachine)
        );

        // A move without a slate has no positive id here. The null that results leads to the empty
        // frame below and is passed to the icon too.
        var slate = move.m_studyMachine > 0 ? items.GetLocalItemInfo(move.m_studyMachine) : null;
        ItemIcon.ShowItemIcon(slate);
        ItemQuality.SpriteName = slate == null ? "NG_ItemNull" : JxItemDataMgr.GetQualitySpriteName(slate.m_qulity);

        // The store may answer null when no creature fits. The empty list in its place clears the
        // rows of the former move and brings up NullTips.
        mCardList = new(JxCharacterDataMgr.SharedInstance.GetCardListBySkillId(move.m_id) ?? [], 1);
        NullTips.SetActive(mCardList.Count == 0);
        mPetLoopMgr.FillRows<JxUICharacterReviewSlot, Card>(mCardList, isMin: false, ShowPet);
    }

    /// <summary>
    /// The index is negated here, so -3 reads data row 3, whereas HandleUpdateItem takes it
    /// unchanged. The two FillRows calls differ likewise in isMin.
    /// </summary>
    private void HandleUpdateSkill(SceneObject row, int wrapIndex, int realIndex) =>
        row.Require<LoopItem>()
            .Fill<JxSkillSearchItem, JxLocalActiveSkillInfo>(mSkillInfoList.GetPetDataList(-realIndex), ShowSkill);

    private void HandleUpdateItem(SceneObject row, int wrapIndex, int realIndex) =>
        row.Require<LoopItem>().Fill<JxUICharacterReviewSlot, Card>(mCardList.GetPetDataList(realIndex), ShowPet);

    /// <summary>
    /// Serves the first filling and every reuse of a row. The mark is set each time, or a reused
    /// cell would keep the one of the move it showed before.
    /// </summary>
    private void ShowSkill(JxSkillSearchItem cell, JxLocalActiveSkillInfo move)
    {
        cell.Init(move, OnClickSkillItem);
        cell.SetState(move == mSkillInfo);
    }

    /// <summary>
    /// A reused cell is given its card, hidden name and click handler again, as it may have shown
    /// another creature.
    /// </summary>
    private static void ShowPet(JxUICharacterReviewSlot cell, Card card)
    {
        cell.Create(card);
        cell.HideNameLabel(true);
        cell.SetOnClickCallback(OnClickPetHandle);
    }
}
