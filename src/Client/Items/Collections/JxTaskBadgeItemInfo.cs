/*
 * Joins the progress from a BadgeInfo with the badge's rows in the personality table.
 * SetBadgeItemInfo takes the progress, then finds the badge row, whose ids lead to the two
 * additions and the unlock condition. SetBadgeCmdInfo renews the progress alone.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>One badge: its table rows and the player's progress.</summary>
public class JxTaskBadgeItemInfo
{
    public JxBadgeInfo m_BadgeInfo = new();
    public JxBadgeAdditionInfo? m_BadgePerpetualInfo;
    public JxBadgeAdditionInfo? m_BadgeWearAddInfo;
    public JxBadgeConditionInfo? m_BadgeConditionInfo;
    public int m_progress;
    /// <summary>
    /// Starts at 1, not 0, so that a new object with no progress counts as locked.
    /// </summary>
    public int m_needCount = 1;

    public bool m_unlock => m_progress >= m_needCount;

    /// <summary>False for a badge that the table lacks.</summary>
    public bool SetBadgeItemInfo(BadgeInfo item)
    {
        SetBadgeCmdInfo(item);
        var table = JxPersonalityDataMgr.SharedInstance;
        if (table.GetBadgeInfoById(item.badgeId) is not { } row)
        {
            Log.Error($"There is no badge {item.badgeId}.");
            return false;
        }
        m_BadgeInfo = row;
        m_BadgePerpetualInfo = table.GetBadgeAdditionInfo(row.m_foreverAdditionId);
        m_BadgeWearAddInfo = table.GetBadgeAdditionInfo(row.m_wearAdditionId);
        m_BadgeConditionInfo = table.GetBadgeConditionInfo(row.m_badgeUnlockId);
        return true;
    }

    public void SetBadgeCmdInfo(BadgeInfo item) => (m_progress, m_needCount) = (item.progress, item.needCount);
}
