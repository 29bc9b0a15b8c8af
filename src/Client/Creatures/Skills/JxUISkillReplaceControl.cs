namespace Fernreach.Client.Creatures.Skills;

/// <summary>The study window's second step, in which a creature with four moves picks the one to forget.</summary>
public sealed class JxUISkillReplaceControl : ISkillStudy
{
    private readonly SceneObject m_SelfObj;
    private readonly jxSkillInfoPanel m_skillInfoPanel;
    private readonly List<JxUISkillShowItem> m_AllSkillItem = [];
    private Card m_ShowCard = null!;
    private JxLocalActiveSkillInfo m_SelectShowStudySkill = null!;
    private JxUISkillShowItem? m_SelectItem;

    public JxUISkillReplaceControl(SceneObject root, jxSkillInfoPanel infoPanel)
    {
        (m_SelfObj, m_skillInfoPanel) = (root, infoPanel);
        root.Child("Btns/CancelBtn")
            .OnClick(() => JxUISkillStudyWindow.TurnTo(JxUISkillStudyWindow.enPanelState.Study, m_ShowCard, null));
        root.Child("Btns/ConfirmBtn").OnClick(OnClickConfirm);
    }

    public void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment)
    {
        m_AllSkillItem.ForEach(item => item.Object.DestroyNow());
        m_AllSkillItem.Clear();
        var move = showSkillInfo!;
        (m_ShowCard, m_SelectShowStudySkill) = (card, move);
        AddItem(new Skill { skillId = move.m_id, pp = move.m_ppVal }, m_SelfObj.Child("Panel/StudySkill"))
            .F_SetBoxColider(false);
        m_SelfObj.Child<Label>("Panel/ScrollView/DesLabel").Text = move.m_desc;

        var grid = m_SelfObj.Child<Grid>("Panel/SelfSkill/Grid");
        var known = JxCharacterDataMgr.SortSkill(card.skills).ConvertAll(skill => AddItem(skill, grid.Object));
        grid.Arrange();
        OnClickSkillItem(known[0]);
    }

    public void F_SetVisible(bool isVisible) => m_SelfObj.SetActive(isVisible);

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
        m_skillInfoPanel.ShowSkillInfo(item.F_GetLocalSkillInfo());
        m_AllSkillItem.ForEach(other => other.F_SetState(other == item));
        m_SelectItem = item;
    }

    private void OnClickConfirm()
    {
        if (m_SelectItem?.F_GetLocalSkillInfo().m_id is not { } forgottenId)
            return;
        if (forgottenId == m_SelectShowStudySkill.m_id)
            JxPopupWindow.ShowText("PLEASE_REPLACE_SKILL");
        else
            JxUISkillStudyWindow.RequestStudy(m_ShowCard, m_SelectShowStudySkill.m_id, forgottenId);
    }
}
