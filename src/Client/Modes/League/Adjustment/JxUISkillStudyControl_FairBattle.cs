/*
 * Lists the moves that a league creature can still take, on two tabs, and passes the chosen one
 * on. F_Show and the tab buttons all go through ShowPanel, which rebuilds the list and selects its
 * first entry; the confirm button then acts on that selection. If the creature has room for
 * another move the request is sent directly, otherwise the window turns to the page that picks a
 * move to forget.
 */
using enBtnType = Fernreach.Client.Creatures.Skills.JxUISkillStudyControl.enBtnType;

namespace Fernreach.Client.Modes.League.Adjustment;

/// <summary>The moves that a league creature can take: those that come with levels, and those that slates teach.</summary>
public sealed class JxUISkillStudyControl_FairBattle : ISkillStudy
{
    private readonly SceneObject m_SelfObj,
        m_NullTipsLab,
        confirm;
    private readonly Grid m_SkillGrid;
    private readonly ScrollView m_ScrollView;
    private readonly jxSkillInfoPanel m_skillInfoPanel;
    private readonly Dictionary<enBtnType, Sprite> m_Btns;
    private List<JxUISkillShowItem> m_AllSkillItem = [];
    private Card m_ShowCard = null!;
    private SkillItemData? m_CurrentSelectItem;
    private enBtnType m_CurrentType = enBtnType.Growup;

    public JxUISkillStudyControl_FairBattle(SceneObject root, jxSkillInfoPanel infoPanel)
    {
        (m_SelfObj, m_skillInfoPanel, m_NullTipsLab, confirm) = (
            root,
            infoPanel,
            root.Child("NullTipsLab"),
            root.Child("ConfirmBtn")
        );
        (m_ScrollView, m_SkillGrid) = (
            root.Child<ScrollView>("SkillScrollView"),
            root.Child<Grid>("SkillScrollView/Grid")
        );
        m_Btns = new()
        {
            [enBtnType.Growup] = root.Child<Sprite>("Btn/BtnGrow/Sprite"),
            [enBtnType.Study] = root.Child<Sprite>("Btn/BtnStudy/Sprite"),
        };
        m_Btns[enBtnType.Growup].OnClick(OnClickSelfBtn);
        m_Btns[enBtnType.Study].OnClick(OnClickStudyBtn);
        confirm.OnClick(OnClickStudy);
    }

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// Shows the tab that was open last, which is Growup until the player taps another.
    /// </summary>
    public void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment) =>
        ShowPanel(card, m_CurrentType);

    public void F_SetVisible(bool isVisible) => m_SelfObj.SetActive(isVisible);

    /// <summary>
    /// Takes the confirm button away, so that the list can be read but no move can be taken from
    /// it.
    /// </summary>
    public void F_Setkill() => confirm.SetActive(false);

    /// <summary>
    /// Offer gives one entry or none for each row, so SelectMany drops the moves that can't be
    /// offered. A move that the card knows but does not use is still listed. The lowest level comes
    /// first.
    /// </summary>
    private static IEnumerable<SkillItemData> GetGrowSkillList(Card card) =>
        Store
            .GetGrowSkillList(JxCharacterDataMgr.SpeciesOf(card)?.m_growSkillReference ?? 0)
            .SelectMany(row => Offer(card, row.m_skillId, row.m_demandLevel))
            .OrderBy(entry => entry.v_Studylevel);

    /// <summary>
    /// Keeps the order of the store's rows and drops each move whose m_studyMachine is zero or
    /// less.
    /// </summary>
    private static IEnumerable<SkillItemData> GetStudySkillList(Card card) =>
        Store
            .GetStudySkillList(JxCharacterDataMgr.SpeciesOf(card)?.m_studySkillReference ?? 0)
            .SelectMany(row => Offer(card, row.m_skillId, row.m_demandLevel))
            .Where(entry => entry.v_info.m_studyMachine > 0);

    /// <summary>Nothing for a move that is in use or unknown.</summary>
    private static SkillItemData[] Offer(Card card, int skillId, int level) =>
        !card.skills.Exists(known => known.skillId == skillId && known.@using)
        && JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId) is { } move
            ? [new() { v_info = move, v_Studylevel = level }]
            : [];

    private void ShowPanel(Card card, enBtnType type)
    {
        (m_ShowCard, m_CurrentType) = (card, type);
        // Clearing comes first, so that a tab without moves ends up with no selection and a hidden
        // info panel, not with those of the tab before.
        ClearSkillItem();
        m_AllSkillItem =
        [
            .. (type == enBtnType.Growup ? GetGrowSkillList(card) : GetStudySkillList(card)).Select(GetSkillItem),
        ];
        m_NullTipsLab.SetActive(m_AllSkillItem.Count == 0);
        if (m_AllSkillItem is [var first, ..])
            SetSkillItemSelect(first);
        // The entries are all attached by now, so one layout is enough, and the scroll position is
        // reset after it.
        m_SkillGrid.Arrange();
        m_ScrollView.ResetPosition();
        SetBtn(type);
    }

    private void ClearSkillItem()
    {
        m_SkillGrid.Object.DestroyChildren();
        m_CurrentSelectItem = null;
        m_skillInfoPanel.Hide();
    }

    private JxUISkillShowItem GetSkillItem(SkillItemData entry)
    {
        var item = JxUISkillShowItem.Create(entry, 0, SetSkillItemSelect, JxUISkillShowItem.NoTab);
        item.Object.AttachTo(m_SkillGrid.Object);
        return item;
    }

    private void SetBtn(enBtnType type)
    {
        foreach (var (tab, button) in m_Btns)
            button.SpriteName = tab == type ? "NG_Select_0" : "NG_DontSelect_0";
    }

    /// <summary>
    /// Serves both a tapped entry and the first selection in ShowPanel. m_AllSkillItem must already
    /// hold the new entries, since the loop marks the chosen one and unmarks the others.
    /// </summary>
    private void SetSkillItemSelect(JxUISkillShowItem entry)
    {
        m_AllSkillItem.ForEach(other => other.F_SetState(other == entry));
        m_CurrentSelectItem = entry.F_GetItemData();
        m_skillInfoPanel.ShowSkillInfo(entry.F_GetLocalSkillInfo());
    }

    private void OnClickSelfBtn() => ShowPanel(m_ShowCard, enBtnType.Growup);

    private void OnClickStudyBtn() => ShowPanel(m_ShowCard, enBtnType.Study);

    private void OnClickStudy()
    {
        // With an empty tab there is no selection, and the button does nothing.
        if (m_CurrentSelectItem != null)
            StudySkill(m_CurrentSelectItem.v_info);
    }

    private void StudySkill(JxLocalActiveSkillInfo move)
    {
        // One move short of MaxMoves there is still a free place, so the request goes out with 0
        // as the move to forget. At MaxMoves the replace page has to name one first.
        if (JxCharacterDataMgr.SortSkill(m_ShowCard.skills).Count < JxLocalCharacterList.MaxMoves)
            JxUISkillStudyWindow_FairBattle.RequestChange(m_ShowCard, move.m_id, 0);
        else
            JxUISkillStudyWindow.TurnTo(JxUISkillStudyWindow.enPanelState.Replace, m_ShowCard, move);
    }
}
