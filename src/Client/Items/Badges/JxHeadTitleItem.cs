namespace Fernreach.Client.Items.Badges;

/// <summary>A head title in the grid; grey until its badge is earned.</summary>
public class JxHeadTitleItem : Component
{
    [Bound]
    public Sprite m_SpriteIcon = null!;

    [Bound]
    public Label m_nameLabel = null!;
    private int m_ItemInfo;

    public void SetHeadTitleItem(JxTaskBadgeItemInfo entry)
    {
        (m_ItemInfo, m_nameLabel.Text) = (entry.m_BadgeInfo.m_badgeId, entry.m_BadgeInfo.m_badgeName);
        (m_SpriteIcon.SpriteName, m_SpriteIcon.Grey) = ($"{entry.m_BadgeInfo.m_titleResource}", !entry.m_unlock);
    }

    public int GetItemInfo() => m_ItemInfo;
}
