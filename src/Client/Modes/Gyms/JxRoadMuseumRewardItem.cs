/*
 * Fills one row of the reward list from a local reward record; Create makes the row under the
 * given parent and hands it to Show, which sets the texts and the grid of weekly rewards.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>A band of places in a hall, with its title and weekly reward.</summary>
public sealed class JxRoadMuseumRewardItem : Component
{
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
        needRankLabel.Text = $"{reward.m_RankNeed}";
        rewardTitleLabel.Text = HallViews.TitleName(reward.m_TitleReward);
        // A band without a title, marked by 0, has its title text drawn in the colour of the rank
        // text beside it.
        if (reward.m_TitleReward == 0)
            rewardTitleLabel.Color = needRankLabel.Color;
        rewardGrid.ShowDrop(reward.m_WeekReward);
    }
}
