namespace Fernreach.Client.Modes.Gyms;

/// <summary>A band of places in a hall, with its title and weekly reward.</summary>
public sealed class JxRoadMuseumRewardItem : Component
{
    /// <summary>A band that reaches this far takes everybody who has fought.</summary>
    private const int AnyPlace = 999;

    [Bound]
    private Label nameLabel = null!,
        needRankLabel = null!,
        rewardTitleLabel = null!;

    [Bound]
    private Grid rewardGrid = null!;

    public static JxRoadMuseumRewardItem Create(JxLocalRoadMuseumReward reward, SceneObject parent)
    {
        var row = ResourceMgr.CreateUiPrefab<JxRoadMuseumRewardItem>("RoadMuseumRewardItem", parent);
        row.Show(reward);
        return row;
    }

    public void Show(JxLocalRoadMuseumReward reward)
    {
        nameLabel.Text = reward.m_LvName;
        needRankLabel.Text =
            reward.m_RankNeed >= AnyPlace ? Localization.Get("HALLS_ANY_PLACE")
            : reward.m_RankNeed > 1 ? Localization.Format("HALLS_TOP_PLACE", reward.m_RankNeed)
            : "1";
        rewardTitleLabel.Text = reward.m_TitleReward == 0 ? "–" : HallViews.TitleName(reward.m_TitleReward);
        rewardGrid.ShowDrop(reward.m_WeekReward);
    }
}
