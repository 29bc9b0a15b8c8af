/*
 * Shows, for each stat with a label, the total percentage gained from unlocked badges or from the
 * player's mounts. SetData reads from the popup data which of the two is meant, and ShowSums fills
 * the labels. Mount bonuses are grouped by AttrType through SumOf, whereas badge bonuses are added
 * up per stat by BadgeSum.
 */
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

    /// <summary>The bonuses of mounts. Of each stat, the first is in percent and the second in points.</summary>
    public enum AttrType
    {
        /// <summary>
        /// KindOf computes these values, so the order must stay: stat n has 2n - 1 for percent and
        /// 2n for points.
        /// </summary>
        HP_1 = 1,
        HP_2,
        ATTACK_1,
        ATTACK_2,
        DEFENCE_1,
        DEFENCE_2,
        SPEATTACK_1,
        SPEATTACK_2,
        SPEDEFENCE_1,
        SPEDEFENCE_2,
        SPEED_1,
        SPEED_2,
        SKILLPOWER,
    }

    public static Dictionary<AttrType, float> GetAllMountAttr() =>
        SumOf(JxPersonalityDataMgr.SharedInstance.ServerMountData);

    [Unused]
    public static Dictionary<AttrType, float> GetOneMountAttr(Mount mount) => SumOf([mount]);

    public override void SetData(WindowPopupModeBase data)
    {
        bool isMount = ((WP_BadgeHeadTitlePropertyData)data).v_IsMountPanel;
        m_BigTitle.Text = Localization.Get(isMount ? "NG_HeadTitle_2" : "NG_HeadTitle_1");
        m_MinTitle.Text = Localization.Get("NG_AllPetAddition");
        this.DrawFromStores(() => ShowSums(isMount));
    }

    private void ShowSums(bool isMount)
    {
        var mounts = GetAllMountAttr();
        foreach (var (stat, label) in m_SumLabel)
        {
            // Only percentages are shown; a stat that no mount raises counts as 0.
            float sum = isMount ? mounts.GetValueOrDefault(KindOf((int)stat, isFixed: false)) : BadgeSum((int)stat);
            label.Text = FormattableString.Invariant($"+{sum}%");
        }
    }

    /// <summary>
    /// Counts a bonus only if its badge is unlocked and it is a percentage for every creature; a
    /// badge without a bonus adds 0.
    /// </summary>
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

    /// <summary>
    /// Stat 3 gives 5, DEFENCE_1, in percent and 6, DEFENCE_2, when fixed.
    /// </summary>
    private static AttrType KindOf(int stat, bool isFixed) => (AttrType)(2 * stat - (isFixed ? 0 : 1));

    /// <summary>
    /// Adds up the rows of the levels reached by these mounts. Kinds outside the enum are dropped:
    /// stat 7 in percent is 13, SKILLPOWER, but fixed it would be 14, which has no member.
    /// </summary>
    private static Dictionary<AttrType, float> SumOf(List<Mount> mounts) =>
        mounts
            .SelectMany(JxPersonalityDataMgr.SharedInstance.Data.LevelsReached)
            .Where(row => row.m_attributeValue != 0)
            .GroupBy(row => KindOf(row.m_attributeType, row.m_isFixation != 0))
            .Where(rows => Enum.IsDefined(rows.Key))
            .ToDictionary(rows => rows.Key, rows => rows.Sum(row => row.m_attributeValue));
}
