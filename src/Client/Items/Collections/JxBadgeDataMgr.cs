namespace Fernreach.Client.Items.Collections;

/// <summary>The badges of the collection panel.</summary>
public partial class JxBadgeDataMgr
{
    private static JxBadgeDataMgr? m_self;

    public static JxBadgeDataMgr GetInstance() => m_self ??= new();

    public int GetFinishBadgeCount() => Pending.Feature(0);

    public void ClearData() => Pending.Feature();

    public void JumpCurrBadgeType(int badgeId) => Pending.Feature();

    public BadgeInfo? m_openBadgeInfo;
}
