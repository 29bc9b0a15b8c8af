/*
 * Shows the new move above the creature's own and asks for the one to give up. F_Show rebuilds all
 * the cards, the new move's first, and then selects one by calling the click handler itself. A
 * click only moves the selection held in m_SelectItem; OnClickConfirm reads it and passes the pair
 * of moves to Request. Derived classes can change the first selection, the way back and the
 * request.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The study window's second step, in which a creature with four moves picks the one to forget.</summary>
public class JxUISkillReplaceControl : ISkillStudy
{
    private readonly SceneObject m_SelfObj,
        m_StudySkillTrans,
        m_noneChosen,
        m_confirmBtn;
    private readonly Grid m_Grid;
    private readonly Label m_selectSkillDesc;
    private readonly jxSkillInfoPanel m_skillInfoPanel;
    /// <summary>
    /// Index 0 holds the new move and the creature's own follow; OnClickSkillItem and ShowCardSkill
    /// rely on this.
    /// </summary>
    private readonly List<JxUISkillShowItem> m_AllSkillItem = [];
    private Card m_ShowCard = null!;
    private JxLocalActiveSkillInfo m_SelectShowStudySkill = null!;
    private JxUISkillShowItem? m_SelectItem;

    public JxUISkillReplaceControl(SceneObject root, jxSkillInfoPanel infoPanel)
    {
        (m_SelfObj, m_skillInfoPanel, m_StudySkillTrans) = (root, infoPanel, root.Child("Panel/StudySkill"));
        (m_Grid, m_selectSkillDesc) = (
            root.Child<Grid>("Panel/SelfSkill/Grid"),
            root.Child<Label>("Panel/ScrollView/DesLabel")
        );
        m_noneChosen = root.Child("NoneChosen");
        root.Child("Btns/CancelBtn").OnClick(OnClickCancel);
        m_confirmBtn = root.Child("Btns/ConfirmBtn");
        m_confirmBtn.OnClick(OnClickConfirm);
    }

    /// <summary>Whether the new move has the focus at first, so that one to forget must be picked.</summary>
    protected virtual bool StartsOnNewMove => false;

    /// <summary>
    /// Here showSkillInfo must not be null, since its id, uses and description are read at once.
    /// </summary>
    public void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment)
    {
        ClearItems();
        (m_ShowCard, m_SelectShowStudySkill) = (card, showSkillInfo!);
        // Has to run before ShowCardSkill, so that the new move's card takes index 0.
        ShowSelectStudySkill(m_SelectShowStudySkill);
        ShowCardSkill(card);
        // It stands where "Learn" was, and the move that it would forget is not the player's choice yet.
        m_confirmBtn.Require<HitBox>().Rest();
    }

    public void F_SetVisible(bool isVisible) => m_SelfObj.SetActive(isVisible);

    protected virtual void OnClickCancel() =>
        JxUISkillStudyWindow.TurnTo(JxUISkillStudyWindow.enPanelState.Study, m_ShowCard, null);

    /// <summary>
    /// Called only with a forgottenId that differs from skillId.
    /// </summary>
    protected virtual void Request(Card card, int skillId, int forgottenId) =>
        JxUISkillStudyWindow.RequestStudy(card, skillId, forgottenId);

    private void ClearItems()
    {
        m_AllSkillItem.ForEach(item => item.Object.DestroyNow());
        m_AllSkillItem.Clear();
        // Otherwise OnClickConfirm could read a card that has just been destroyed.
        m_SelectItem = null;
    }

    private void ShowSelectStudySkill(JxLocalActiveSkillInfo skillInfo)
    {
        // Shown with full uses and its hit box off, so the player cannot select it by a click.
        AddItem(new Skill { skillId = skillInfo.m_id, pp = skillInfo.m_ppVal }, m_StudySkillTrans)
            .F_SetBoxColider(false);
        m_selectSkillDesc.Text = Localization.Format(
            "MOVES_NEW_FACTS",
            jxSkillInfoPanel.ClassOf(skillInfo),
            jxSkillInfoPanel.PowerOf(skillInfo),
            jxSkillInfoPanel.Accuracy(skillInfo.m_hitRate),
            skillInfo.m_desc
        );
    }

    private void ShowCardSkill(Card card)
    {
        var known = JxCharacterDataMgr.SortSkill(card.skills).ConvertAll(skill => AddItem(skill, m_Grid.Object));
        m_Grid.Arrange();
        // A creature without moves gets no selection, and OnClickConfirm then does nothing.
        if (known is [var first, ..])
            OnClickSkillItem(StartsOnNewMove ? m_AllSkillItem[0] : first);
    }

    private JxUISkillShowItem AddItem(Skill skill, SceneObject parent)
    {
        var item = JxUISkillShowItem.Create(skill, 0, OnClickSkillItem, false);
        item.Object.AttachTo(parent);
        item.F_SetDescButton(false);
        m_AllSkillItem.Add(item);
        return item;
    }

    private void OnClickSkillItem(JxUISkillShowItem item)
    {
        // What the new move does stands below it already.
        bool isNewMove = item == m_AllSkillItem[0];
        m_noneChosen.SetActive(isNewMove);
        if (isNewMove)
            m_skillInfoPanel.Hide();
        else
            m_skillInfoPanel.ShowSkillInfo(item.F_GetLocalSkillInfo());
        // Exactly one card stays marked, as the new move's card is in the list as well.
        m_AllSkillItem.ForEach(other => other.F_SetState(other == item));
        m_SelectItem = item;
    }

    private void OnClickConfirm()
    {
        // With nothing selected the pattern fails on null and the click is ignored.
        if (m_SelectItem?.F_GetLocalSkillInfo().m_id is not { } forgottenId)
            return;
        // Compares ids, so the new move's own card is turned down with a hint: there must be a
        // different move to forget.
        if (forgottenId == m_SelectShowStudySkill.m_id)
            JxPopupWindow.ShowText("PLEASE_REPLACE_SKILL");
        else
            Request(m_ShowCard, m_SelectShowStudySkill.m_id, forgottenId);
    }
}
