namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>A row of a list of grades: what the grade asks for, and one of its rewards.</summary>
public sealed class GradingAwardItem(SceneObject row)
{
    public void SetItemInfo(LadderGrade grade, int dropId)
    {
        row.Child<Sprite>("RankIcon").SpriteName = PvpViews.BadgeOf(grade.Level);
        row.Child<Label>("RankLabel").Text = grade.Name;
        row.Child<Label>("Score").Text = $"{Localization.Get("ROYAL_TEAM_POINTS")} {grade.MinScore}+";
        row.Child<Label>("RankValue").Text =
            grade.RankNeeded < 1 ? "" : $"{Localization.Get("ROYAL_SERVICE_RANK")} {grade.RankNeeded}";
        row.Child<Grid>("Grid").ShowDrop(dropId);
    }
}
