namespace Fernreach.Client.Creatures.Guide;

/// <summary>Every move, with its figures, its slate and those of the player's creatures that the slate can teach.</summary>
public class JxGuideSkillDescPanel : Component
{
    private const int SkillRows = 7,
        SkillWidth = 320,
        SkillHeight = 72;
    private const int PetColumns = 6,
        PetRows = 2,
        PetSize = 100;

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
    public SceneObject m_skillArea = null!;

    [Bound]
    public SceneObject m_petArea = null!;

    private CellGrid mSkillLoopMgr = null!;
    private CellGrid mPetLoopMgr = null!;
    private List<JxLocalActiveSkillInfo> mSkillInfoList = [];
    private List<Card> mCardList = [];
    private JxLocalActiveSkillInfo? mSkillInfo;

    private static List<JxLocalActiveSkillInfo> Moves =>
        JxSkillDataMgr.SharedInstance.GetAllActiveSkillInfo().FindAll(move => move.m_skillType == 0);

    public void Show()
    {
        SearchInput.Text = "";
        SetData(Moves);
    }

    public void SetData(List<JxLocalActiveSkillInfo> list)
    {
        mSkillInfoList = list;
        if (list is [var first, ..])
            Select(first);
        mSkillLoopMgr.Show(list.Count);
    }

    protected override void OnCreate()
    {
        mSkillLoopMgr = new(m_skillArea, 1, SkillRows, SkillWidth, SkillHeight, HandleUpdateSkill);
        mPetLoopMgr = new(m_petArea, PetColumns, PetRows, PetSize, PetSize, HandleUpdateItem);
    }

    private static void OnClickPetHandle(Card card) => JxPetShow.Create(card, PetPanelType.PetShowPanel, false, false);

    /// <summary>An emptied field brings all moves back.</summary>
    private void OnSearchChanged()
    {
        if (SearchInput.Text == "")
            SetData(Moves);
    }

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
        foreach (var cell in mSkillLoopMgr.Cells<JxSkillSearchItem>())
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

        var slate = move.m_studyMachine > 0 ? items.GetLocalItemInfo(move.m_studyMachine) : null;
        ItemIcon.ShowItemIcon(slate);
        ItemQuality.SpriteName = slate == null ? "NG_ItemNull" : JxItemDataMgr.GetQualitySpriteName(slate.m_qulity);

        mCardList = JxCharacterDataMgr.SharedInstance.GetCardListBySkillId(move.m_id) ?? [];
        NullTips.SetActive(mCardList.Count == 0);
        mPetLoopMgr.Show(mCardList.Count);
    }

    private SceneObject HandleUpdateSkill(SceneObject row, int index)
    {
        var cell = JxSkillSearchItem.Create(mSkillInfoList[index], row, OnClickSkillItem);
        cell.SetState(cell.GetSkillInfo() == mSkillInfo);
        return cell.Object;
    }

    private SceneObject HandleUpdateItem(SceneObject row, int index)
    {
        var cell = JxUICharacterReviewSlot.CreateByCardInfo(mCardList[index], hideName: true, row);
        cell.Require<JxUICharacterBaseSlot>().SetOnClickCallback(OnClickPetHandle);
        return cell;
    }
}
