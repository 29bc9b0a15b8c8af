namespace Fernreach.Client.Items.Collections;

/// <summary>The player's badges and head titles.</summary>
public partial class JxBadgeHeadTitleDataMgr
{
    private static JxBadgeHeadTitleDataMgr? m_self;

    public static JxBadgeHeadTitleDataMgr GetInstance() => m_self ??= new();

    public void GetBadgeDataInfo(BadgeInfoSyncS badges) => Pending.Feature();

    public void JumpCurrBadgeType(int badgeId) => Pending.Feature();
}
