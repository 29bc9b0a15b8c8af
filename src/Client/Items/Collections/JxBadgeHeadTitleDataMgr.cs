namespace Fernreach.Client.Items.Collections;

/// <summary>The player's badges, and the one that is worn as a head title. The server counts all progress.</summary>
public class JxBadgeHeadTitleDataMgr
{
    public const int AllTypes = -1;

    private static JxBadgeHeadTitleDataMgr? m_self;
    private readonly List<JxTaskBadgeItemInfo> m_BadgeItemInfoList = [];
    private JxTaskBadgeItemInfo? m_PresentBadgeItemInfo;

    public static JxBadgeHeadTitleDataMgr GetInstance() => m_self ??= new();

    /// <summary>Forgets the account that is leaving.</summary>
    [ForgetsPlayer]
    public static void Release() => m_self = null;

    /// <summary>Applies a push. Of another player's, only the worn badge is of interest.</summary>
    public void GetBadgeDataInfo(BadgeInfoSyncS instance)
    {
        if (instance.playerId == 0)
        {
            if (instance.badgeInfoSync == 0)
                Replace(instance.badgeInfo);
            else
                instance.badgeInfo.ForEach(change => GetBadgeInfo(change.badgeId)?.SetBadgeCmdInfo(change));
            m_PresentBadgeItemInfo = GetBadgeInfo(instance.useBadgeId) ?? m_PresentBadgeItemInfo;
            Messenger.Broadcast(JxMacro.Update_BadgeItem_Btn);
        }
        Messenger.Broadcast(JxMacro.Update_ScenePlayer_HeadTitle, instance.playerId, instance.useBadgeId);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
    }

    public List<JxTaskBadgeItemInfo> GetBadgeDataMgr() => m_BadgeItemInfoList;

    public JxTaskBadgeItemInfo? GetBadgeInfo(int badgeId) =>
        m_BadgeItemInfoList.Find(badge => badge.m_BadgeInfo.m_badgeId == badgeId);

    public JxTaskBadgeItemInfo? GetSelfBadgeInfo() => m_PresentBadgeItemInfo;

    /// <summary>Whether a badge with this predecessor is listed.</summary>
    public bool GetPrepositionBadge(int badgePreId) => GetBadgeInfo(badgePreId)?.m_unlock ?? true;

    public string GetBadgeTypeName(int type) =>
        type == AllTypes
            ? Localization.Get("NG_AllBadge")
            : m_BadgeItemInfoList.Find(badge => badge.m_BadgeInfo.m_badgeType == type)?.m_BadgeInfo.m_badgeTypeName
                ?? "";

    private void Replace(List<BadgeInfo> badges)
    {
        m_BadgeItemInfoList.Clear();
        foreach (var badge in badges)
        {
            JxTaskBadgeItemInfo entry = new();
            if (entry.SetBadgeItemInfo(badge))
                m_BadgeItemInfoList.Add(entry);
        }
    }
}
