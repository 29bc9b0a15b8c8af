/*
 * Fills one row with a badge's name, icon, texts and progress, and shows one of two marks
 * depending on whether it is unlocked.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>A row of the badge list.</summary>
public class JxBadgeInfoItem : Component
{
    [Bound]
    public Label m_BadgeName = null!;

    [Bound]
    public Sprite m_BadgeIcon = null!;

    [Bound]
    public Label m_GetDec = null!;

    [Bound]
    public Label m_ResultDec = null!;

    [Bound]
    public SceneObject m_YesGetObj = null!;

    [Bound]
    public SceneObject m_NoGetObj = null!;

    [Bound]
    public Slider m_Slider = null!;

    [Bound]
    public Label m_GatherLabel = null!;

    public void SetBadgeItemInfo(JxTaskBadgeItemInfo item)
    {
        (m_BadgeName.Text, m_BadgeIcon.SpriteName) = (
            item.m_BadgeInfo.m_badgeName,
            $"Badge_{item.m_BadgeInfo.m_badgeResource}"
        );
        m_GetDec.Text = Localization.Format("NG_HeadTitle_6", item.m_BadgeInfo.m_badgeDescribe);
        // A badge without a lasting bonus leaves the description blank.
        m_ResultDec.Text = Localization.Format("NG_HeadTitle_7", item.m_BadgePerpetualInfo?.m_additionDescribe ?? "");
        m_YesGetObj.SetActive(item.m_unlock);
        m_NoGetObj.SetActive(!item.m_unlock);
        // The cast avoids integer division, so 3 of 4 gives 0.75 rather than 0. A needed count of
        // 0 is treated as 1, which prevents division by zero.
        m_Slider.Value = (float)item.m_progress / Math.Max(item.m_needCount, 1);
        m_GatherLabel.Text = $"({item.m_progress}/{item.m_needCount})";
    }
}
