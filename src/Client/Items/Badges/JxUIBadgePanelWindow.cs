namespace Fernreach.Client.Items.Badges;

/// <summary>Lists the badges with their progress. Of a chain, only the next to be earned is revealed.</summary>
public class JxUIBadgePanelWindow : BadgeBrowser
{
    protected override bool IsListed(JxTaskBadgeItemInfo badge) =>
        Badges.GetPrepositionBadge(badge.m_BadgeInfo.m_badgePreId);

    protected override void Fill(SceneObject row, JxTaskBadgeItemInfo badge)
    {
        row.Name = (badge.m_unlock ? "B" : "A") + row.Name;
        row.Require<JxBadgeInfoItem>().SetBadgeItemInfo(badge);
    }

    private void OnClickPropertyPandect() =>
        WindowPopupBase.F_Create<JxBadgeHeadTitlePropertyWindow>(new WP_BadgeHeadTitlePropertyData());
}
