/*
 * Joins the progress in m_pbBadgeDataList with two local tables: a badge id leads to its row, the
 * row's unlock id to a condition, and the condition to the progress needed. UpdateBadgeInfo writes
 * new progress, parks a finished badge in m_openBadgeInfo and shows it once no battle is in the
 * scene. ReleaseBadgeId then empties that field.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>The pages of the collection window's badge panel.</summary>
public enum Badgetype
{
    /// <summary>
    /// IsBadgeType compares these numbers with m_badgeType in the badge rows, so inserting or
    /// reordering members would move badges to other pages.
    /// </summary>
    E_COLLECT = 1,
    E_BATTLE,
    E_CLUB,
    E_ACTIVITY,
}

/// <summary>The groups within a page of badges.</summary>
public enum BadgeClassType
{
    E_GYMS = 1,
    E_LEVEL_STAR,
    E_HANDBOOK_UNLOCK,
    E_DETECTOR,
    E_PVP_NUM,
    E_REAL_PVP,
    E_PVE_NUM,
    E_CATCH_SPRITE,
    E_GOLD_EGE,
    E_CRYSTAL_EGE,
}

/// <summary>The badges of the collection panel. No message feeds it: the game's badges are in <see cref="JxBadgeHeadTitleDataMgr"/>.</summary>
public class JxBadgeDataMgr
{
    private static JxBadgeDataMgr? m_self;

    public readonly List<JxBadgeInfo> m_localBadgeDataList = [];
    public readonly List<JxBadgeConditionInfo> m_localBadgeConditionList = [];
    public List<BadgeInfo> m_pbBadgeDataList = [];

    /// <summary>A finished badge that waits to be announced.</summary>
    public BadgeInfo? m_openBadgeInfo;
    public bool m_openBadgePanelType;

    [Unused]
    public int m_getBadgeId;

    public static JxBadgeDataMgr GetInstance() => m_self ??= new();

    /// <summary>Badge rows carry no class, so no page has any.</summary>
    public static List<BadgeClassType> CollectClassType(Badgetype type) => [];

    public static bool IsBadgeClassType(BadgeClassType type, int id) => false;

    public static string GetClassItemName(BadgeClassType badgeClass) =>
        badgeClass == BadgeClassType.E_GYMS ? Localization.Get("SYS_CON10") : "";

    /// <summary>An empty list stays empty.</summary>
    [Unused]
    public static void AddselectRepeatList(List<BadgeClassType> list, BadgeClassType add)
    {
        if (list.Count > 0 && !list.Contains(add))
            list.Add(add);
    }

    public void ClearData()
    {
        m_localBadgeDataList.Clear();
        m_localBadgeConditionList.Clear();
    }

    /// <summary>
    /// Builds new entries with only the id and the progress, so later updates of the list do not
    /// write into the push.
    /// </summary>
    [Unused]
    public void GetBadgeDataInfo(BadgeInfoSyncS push) =>
        m_pbBadgeDataList = push.badgeInfo.ConvertAll(badge => new BadgeInfo
        {
            badgeId = badge.badgeId,
            progress = badge.progress,
        });

    [Unused]
    public void UpdateBadgeInfo(BadgeInfoSyncS push)
    {
        // The progress is written first because IsFinishBadge reads it from the list. An id that
        // is not listed is passed over, and of several finished badges the last one is kept.
        foreach (var badge in push.badgeInfo)
        {
            GetPbBadgeInfo(badge.badgeId)?.progress = badge.progress;
            if (IsFinishBadge(badge.badgeId))
                m_openBadgeInfo = badge;
        }
        // During a battle the badge stays parked. The next call outside a battle announces it,
        // even if that push finishes nothing.
        if (m_openBadgeInfo == null || Scene.Find<JxBattleEntityManager>() != null)
            return;
        JxGetBadgeWindow.Create(m_openBadgeInfo);
        ReleaseBadgeId();
    }

    /// <summary>
    /// A comparison with null is false, so a badge without progress, row or condition counts as
    /// unfinished. Progress 5 against a needed 5 is finished.
    /// </summary>
    public bool IsFinishBadge(int id) =>
        GetPbBadgeInfo(id)?.progress >= GetLocalBadgeConditionInfo(id)?.m_unLockArges_1;

    public int GetFinishBadgeCount() => m_pbBadgeDataList.Count(badge => IsFinishBadge(badge.badgeId));

    public BadgeInfo? GetPbBadgeInfo(int id) => m_pbBadgeDataList.Find(badge => badge.badgeId == id);

    public JxBadgeInfo? GetLocalBadgeInfo(int id) => m_localBadgeDataList.Find(row => row.m_badgeId == id);

    /// <summary>
    /// For an unknown badge the unlock id is null, which equals no row's id, so the result is null
    /// too.
    /// </summary>
    public JxBadgeConditionInfo? GetLocalBadgeConditionInfo(int id) =>
        m_localBadgeConditionList.Find(row => row.m_unLockId == GetLocalBadgeInfo(id)?.m_badgeUnlockId);

    public bool IsBadgeType(Badgetype type, int id) => GetLocalBadgeInfo(id)?.m_badgeType == (int)type;

    [Unused]
    public void JumpCurrBadgeType(int badgeId) => (m_openBadgePanelType, m_getBadgeId) = (true, badgeId);

    public void ReleaseBadgeId() => m_openBadgeInfo = null;

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ClearData();
}
