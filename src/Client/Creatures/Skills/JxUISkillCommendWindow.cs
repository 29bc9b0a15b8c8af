namespace Fernreach.Client.Creatures.Skills;

/// <summary>Lists the moves that suit a creature's species.</summary>
public class JxUISkillCommendWindow : WindowPopupBase
{
    [Bound]
    public jxSkillInfoPanel m_skillInfoPanel = null!;

    [Bound]
    public Grid m_SkillGrid = null!;
    private List<JxUISkillShowItem> m_AllSkillItem = [];

    public override void SetData(WindowPopupModeBase data) => ShowCard(((WP_SkillCommendData)data).v_Card);

    public void ShowCard(Card card)
    {
        m_SkillGrid.Object.DestroyChildren();
        m_AllSkillItem =
        [
            .. GetAllList(card)
                .Select(entry => JxUISkillShowItem.Create(entry, 0, OnClickItem, JxUISkillShowItem.NoTab)),
        ];
        m_AllSkillItem.ForEach(item => item.Object.AttachTo(m_SkillGrid.Object));
        m_SkillGrid.Arrange();
        if (m_AllSkillItem is [var first, ..])
            OnClickItem(first);
    }

    private static IEnumerable<SkillItemData> GetAllList(Card card) =>
        (JxCharacterDataMgr.SpeciesOf(card)?.m_recommendSkill ?? "")
            .Split(';')
            .Select(id => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(JxUtils.ParseInt(id)))
            .OfType<JxLocalActiveSkillInfo>()
            .Select(move => new SkillItemData { v_info = move });

    private void OnClickItem(JxUISkillShowItem skillItem)
    {
        m_AllSkillItem.ForEach(item => item.F_SetState(item == skillItem));
        m_skillInfoPanel.ShowSkillInfo(skillItem.F_GetLocalSkillInfo());
    }
}
