/*
 * Pops up a finished badge and remembers its type. Create replaces any announcement still open,
 * and Show looks up the badge and stores its type in the shared JxGetBadgeWindowData. Both buttons
 * end in Dismiss, which forgets the window but keeps the type, so that JxBadgePanel can still open
 * the matching page.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>The open announcement of a badge, and the type of the last one.</summary>
public class JxGetBadgeWindowData
{
    private static JxGetBadgeWindowData? m_self;

    public int m_badgeType;
    public SceneObject? m_getBadgeWindow;

    public static JxGetBadgeWindowData GetInstance() => m_self ??= new();

    public void ResetType() => m_badgeType = 0;
}

/// <summary>Announces a finished badge.</summary>
public class JxGetBadgeWindow : Component
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Sprite m_badgeIcon = null!;
    private int m_badgeId;

    private static JxGetBadgeWindowData Data => JxGetBadgeWindowData.GetInstance();

    public static void Create(BadgeInfo badge)
    {
        // At most one announcement is tracked, so the earlier one goes before its reference is
        // overwritten.
        Data.m_getBadgeWindow.OrNull()?.Destroy();
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        Data.m_getBadgeWindow = ResourceMgr.CreateUiPrefab("BadgeRewardWindow_UI_Root");
        Data.m_getBadgeWindow?.Require<JxGetBadgeWindow>().Show(badge);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_QUEST_COMPLETE);
    }

    public void Show(BadgeInfo badge)
    {
        m_badgeId = badge.badgeId;
        // An id unknown to the table leaves the prefab's texts and the previously stored type.
        if (JxPersonalityDataMgr.SharedInstance.GetBadgeInfoById(m_badgeId) is { } row)
            (m_nameLabel.Text, m_badgeIcon.SpriteName, Data.m_badgeType) = (
                row.m_badgeName,
                $"Badge_{row.m_badgeResource}",
                row.m_badgeType
            );
    }

    private void CheckListen()
    {
        // The page of badges in the settings has none of them.
        JxDrillPlayPanel.CreateWindow(DrillPlayType.BadgeType);
        Dismiss();
    }

    /// <summary>
    /// Closing also releases the badge id in the badge store, which CheckListen doesn't do.
    /// </summary>
    private void CloseListen()
    {
        JxBadgeDataMgr.GetInstance().ReleaseBadgeId();
        Dismiss();
    }

    private void Dismiss()
    {
        Data.m_getBadgeWindow = null;
        Object.Destroy();
    }
}
