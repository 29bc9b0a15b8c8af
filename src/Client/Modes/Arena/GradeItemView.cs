namespace Fernreach.Client.Modes.Arena;

/// <summary>A grade in <see cref="VirtualRewardDig"/>, with the score and the place that it needs.</summary>
public sealed class GradeItemView : Component
{
    private GradeItemUI Widgets => field ??= Object.Require<GradeItemUI>();

    public void SetItemUiData(LadderGrade data, int myPvpLevel)
    {
        Widgets.m_icon.SpriteName = PvpViews.BadgeOf(data.Level);
        Widgets.m_nameLabel.Text = data.Name;
        Widgets.m_scoreLabel.Text = $"{data.MinScore}+";
        Widgets.m_rankLabel.Text =
            data.RankNeeded > 0 ? $"{Localization.Get("ROYAL_SERVICE_RANK")} {data.RankNeeded}" : "";
        Object.Require<Toggle>().Value = data.Level == myPvpLevel;
    }

    /// <summary>A cell is named by its row of the table.</summary>
    public void OnClickItem() =>
        VirtualRewardDig.GetSingleton()?.ViewDailyAndMothRewardUpdate(JxUtils.ParseInt(Object.Name));
}
