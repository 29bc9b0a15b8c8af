/*
 * Reads the recommended move ids of a creature's species and shows them as cards, with the details
 * of the selected one beside them. ShowCard hands the entries to the nested list control, which
 * reuses its hidden cards, selects the first and reports each selection back through OnClickItem.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Lists the moves that suit a creature's species.</summary>
public class JxUISkillCommendWindow : WindowPopupBase
{
    [Bound]
    public jxSkillInfoPanel m_skillInfoPanel = null!;

    private SkillScrollViewControl m_SkillViewControl = null!;

    public override void SetData(WindowPopupModeBase data) => ShowCard(((WP_SkillCommendData)data).v_Card);

    public void ShowCard(Card card) => m_SkillViewControl.F_SetMode([.. GetAllList(card)]);

    protected override void OnCreate() =>
        m_SkillViewControl = new(Object.Child("BG/StudyBG/SkillScrollView"), OnClickItem);

    /// <summary>
    /// Splits an id list such as "12;40" and looks each id up; ids without a move are dropped by
    /// OfType.
    /// </summary>
    private static IEnumerable<SkillItemData> GetAllList(Card card) =>
        (JxCharacterDataMgr.SpeciesOf(card)?.m_recommendSkill ?? "")
            .Split(';')
            .Select(id => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(JxUtils.ParseInt(id)))
            .OfType<JxLocalActiveSkillInfo>()
            .Select(move => new SkillItemData { v_info = move });

    private void OnClickItem(JxUISkillShowItem skillItem) =>
        m_skillInfoPanel.ShowSkillInfo(skillItem.F_GetLocalSkillInfo());

    /// <summary>A scrolling list of move cards, of which one is selected. Its cards are used again for the next list.</summary>
    public sealed class SkillScrollViewControl(SceneObject root, JxUISkillShowItem.OnClickCallBack m_CallBack)
    {
        private readonly List<JxUISkillShowItem> m_AllSkillItem = [];
        private readonly Grid m_SkillGrid = root.Child<Grid>("Grid");
        private readonly ScrollView m_ScrollView = root.Require<ScrollView>();

        public void F_SetMode(List<SkillItemData> data)
        {
            // Comes first because GetSkillItem takes a hidden card as free for use.
            ClearSkillItem();
            // With no entries nothing is selected and the callback is not called, so the details
            // panel is left as it was.
            if (data.ConvertAll(GetSkillItem) is [var first, ..])
                OnClickItem(first);
            m_SkillGrid.Arrange();
            m_ScrollView.ResetPosition();
        }

        private void ClearSkillItem() => m_AllSkillItem.ForEach(item => item.F_SetVisible(false));

        private JxUISkillShowItem GetSkillItem(SkillItemData skillInfo)
        {
            // Find returns the earliest hidden card, so cards fill up in the order they were made
            // and the grid keeps the order of the data.
            if (m_AllSkillItem.Find(item => !item.Object.IsActive) is { } spare)
            {
                spare.F_SetModel(skillInfo, 0, OnClickItem, skillInfo.v_type, JxUISkillShowItem.NoTab);
                spare.F_SetVisible(true);
                return spare;
            }
            var made = JxUISkillShowItem.Create(skillInfo, 0, OnClickItem, JxUISkillShowItem.NoTab);
            made.Object.AttachTo(m_SkillGrid.Object);
            m_AllSkillItem.Add(made);
            return made;
        }

        private void OnClickItem(JxUISkillShowItem showItem)
        {
            // Goes through hidden cards too, so that none comes back into use with an old mark.
            m_AllSkillItem.ForEach(item => item.F_SetState(item == showItem));
            m_CallBack(showItem);
        }
    }
}
