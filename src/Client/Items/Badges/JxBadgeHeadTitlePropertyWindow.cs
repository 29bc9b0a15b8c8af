namespace Fernreach.Client.Items.Badges;

/// <summary>Opens the <see cref="JxBadgeHeadTitlePropertyWindow"/>.</summary>
public class WP_BadgeHeadTitlePropertyData : WindowPopupModeBase
{
    public bool v_IsMountPanel;

    public override string v_PrefabPath => "Windows/BadgeHeadTitlePropertyWindow";
}

/// <summary>Sums the percentages by which badges, or mounts, strengthen every creature.</summary>
public class JxBadgeHeadTitlePropertyWindow : WindowPopupBase
{
    [Bound]
    public Label m_BigTitle = null!;

    [Bound]
    public Label m_MinTitle = null!;

    [Bound]
    public Dictionary<PBCardAblityType, Label> m_SumLabel = [];

    public override void SetData(WindowPopupModeBase data)
    {
        bool isMount = ((WP_BadgeHeadTitlePropertyData)data).v_IsMountPanel;
        m_BigTitle.Text = Localization.Get(isMount ? "NG_HeadTitle_2" : "NG_HeadTitle_1");
        m_MinTitle.Text = Localization.Get("NG_AllPetAddition");
        foreach (var (stat, label) in m_SumLabel)
            label.Text = FormattableString.Invariant($"+{(isMount ? MountSum((int)stat) : BadgeSum((int)stat))}%");
    }

    private static float BadgeSum(int stat) =>
        JxBadgeHeadTitleDataMgr
            .GetInstance()
            .GetBadgeDataMgr()
            .Where(badge => badge.m_unlock)
            .Select(badge => badge.m_BadgePerpetualInfo)
            .Sum(bonus =>
                bonus is { IsForEveryCreature: true, m_percentage: 1 } && bonus.m_additionType == stat
                    ? bonus.m_additionValue
                    : 0
            );

    private static float MountSum(int stat)
    {
        var store = JxPersonalityDataMgr.SharedInstance;
        return store
            .ServerMountData.SelectMany(store.Data.LevelsReached)
            .Where(row => row.m_attributeType == stat && row.m_isFixation == 0)
            .Sum(row => row.m_attributeValue);
    }
}
