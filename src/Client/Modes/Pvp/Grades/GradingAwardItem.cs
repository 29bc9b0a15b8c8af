/*
 * Finds the parts of a cloned row by their names and fills them from a LadderGrade. The caller
 * passes the drop separately, so the same grade can fill a daily row and a monthly one.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>A row of a list of grades: what the grade asks for, and one of its rewards.</summary>
public sealed class GradingAwardItem(SceneObject row)
{
    private readonly Sprite m_SpriteGrading = row.Child<Sprite>("RankIcon");
    private readonly Label m_LabelName = row.Child<Label>("RankLabel"),
        m_LabelIntegral = row.Child<Label>("Score"),
        m_LabelRank = row.Child<Label>("RankValue");
    private readonly Grid m_GridAward = row.Child<Grid>("Grid");

    public void SetItemInfo(LadderGrade grade, int dropId)
    {
        m_SpriteGrading.SpriteName = PvpViews.BadgeOf(grade.Level);
        m_LabelName.Text = grade.Name;
        m_LabelIntegral.Text = $"{Localization.Get("ROYAL_TEAM_POINTS")} {grade.MinScore}+";
        // A needed rank below 1 means that the grade asks for none, so the label is emptied
        // instead of showing 0.
        m_LabelRank.Text = grade.RankNeeded < 1 ? "" : $"{Localization.Get("ROYAL_SERVICE_RANK")} {grade.RankNeeded}";
        m_GridAward.ShowDrop(dropId);
    }
}
