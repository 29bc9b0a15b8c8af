/*
 * Draws one badge by joining the server's progress with the local tables for its name, icon and
 * goal.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>A badge in the collection window.</summary>
public class JxBadgeItem : Component
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Sprite m_icon = null!;

    [Bound]
    public Label m_progressLabel = null!;

    [Bound]
    public SceneObject m_finishBtn = null!;

    public void Show(BadgeInfo badge)
    {
        var badges = JxBadgeDataMgr.GetInstance();
        // An id missing from the local table leaves the cell as the prefab has it.
        if (badges.GetLocalBadgeInfo(badge.badgeId) is not { } row)
            return;
        (m_nameLabel.Text, m_icon.SpriteName) = (row.m_badgeName, $"Badge_{row.m_badgeResource}");
        m_progressLabel.Text = $"{badge.progress}/{badges.GetLocalBadgeConditionInfo(badge.badgeId)?.m_unLockArges_1}";
        // Visible only while the badge is unfinished.
        m_finishBtn.SetActive(!badges.IsFinishBadge(badge.badgeId));
    }
}
