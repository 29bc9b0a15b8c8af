namespace Fernreach.Client.Modes.Arena;

/// <summary>A grade in <see cref="VirtualRewardDig"/>, with the score and the place that it needs.</summary>
public sealed class GradeItemView : Component
{
    [Bound]
    private Sprite m_icon = null!;

    [Bound]
    private Label m_nameLabel = null!,
        m_scoreLabel = null!,
        m_rankLabel = null!;

    public void SetItemUiData(LadderGrade data, int myPvpLevel)
    {
        (m_icon.SpriteName, m_nameLabel.Text, m_scoreLabel.Text) = (
            PvpViews.BadgeOf(data.Level),
            data.Name,
            $"{data.MinScore}+"
        );
        m_rankLabel.Text = data.RankNeeded > 0 ? $"{Localization.Get("ROYAL_SERVICE_RANK")} {data.RankNeeded}" : "";
        Object.Require<Toggle>().Value = data.Level == myPvpLevel;
    }
}
