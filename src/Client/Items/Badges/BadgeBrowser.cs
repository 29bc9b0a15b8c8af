/*
 * Keeps a grid of badge rows in step with the badge store, for subclasses that decide which badges
 * are listed and how a row looks. SetBadgeItem removes, adds and orders rows, then updates the
 * count and the type filter. SortItem hides rows rather than removing them, so AllBadgeItem also
 * holds those filtered out.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>A grid of the player's badges with a count and a filter by type.</summary>
public abstract class BadgeBrowser : Component
{
    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_CloneObj = null!;

    [Bound]
    public Label m_GatherLabel = null!;

    [Bound]
    public DropDown m_SortBtn = null!;
    /// <summary>
    /// One row per listed badge, keyed by the badge's entry; a replaced entry that doesn't equal
    /// the old one gets a new row.
    /// </summary>
    protected readonly Dictionary<JxTaskBadgeItemInfo, SceneObject> AllBadgeItem = [];

    protected static JxBadgeHeadTitleDataMgr Badges => JxBadgeHeadTitleDataMgr.GetInstance();

    public void SortItem(int type)
    {
        foreach (var (badge, row) in AllBadgeItem)
            row.SetActive(type == JxBadgeHeadTitleDataMgr.AllTypes || badge.m_BadgeInfo.m_badgeType == type);
        m_Grid.Arrange();
        m_Grid.Object.GetInParents<ScrollView>()?.ResetPosition();
    }

    protected override void OnStart() => this.DrawFromStores(SetBadgeItem);

    /// <summary>Brings the grid, the count and the filter up to date.</summary>
    protected virtual void SetBadgeItem()
    {
        var all = Badges.GetBadgeDataMgr();
        var listed = all.FindAll(IsListed);
        // ToList takes a copy, since the loop removes from the dictionary it is reading.
        foreach (var gone in AllBadgeItem.Keys.Except(listed).ToList())
        {
            AllBadgeItem[gone].Destroy();
            AllBadgeItem.Remove(gone);
        }
        // Surviving rows are reused and moved to their place in the list, then filled afresh.
        foreach (var (place, badge) in listed.Index())
        {
            if (!AllBadgeItem.TryGetValue(badge, out var row))
                row = AllBadgeItem[badge] = m_Grid.AddRow(m_CloneObj, "");
            (row.Name, row.SiblingIndex) = ($"{badge.m_BadgeInfo.m_badgeId}", place);
            Fill(row, badge);
        }
        m_GatherLabel.Text = Localization.Format(
            "NG_HeadTitle_0",
            AllBadgeItem.Keys.Count(badge => badge.m_unlock),
            all.Count
        );

        // Positions here match those in the drop-down: badges of types 3, 1 and 3 give AllTypes,
        // 1, 3.
        List<int> types =
        [
            JxBadgeHeadTitleDataMgr.AllTypes,
            .. all.Select(badge => badge.m_BadgeInfo.m_badgeType).Distinct().Order(),
        ];
        // Which types there are is settled once the badges have come.
        if (m_SortBtn.Items.Count != types.Count)
        {
            m_SortBtn.Items = types.ConvertAll(TypeName);
            m_SortBtn.Index = 0;
            m_SortBtn.Changed = _ => SortItem(types[m_SortBtn.Index]);
        }
        // Applied again so that rows just added obey the chosen filter too.
        SortItem(types[m_SortBtn.Index]);
    }

    protected virtual bool IsListed(JxTaskBadgeItemInfo badge) => true;

    protected virtual string TypeName(int type) => Badges.GetBadgeTypeName(type);

    protected abstract void Fill(SceneObject row, JxTaskBadgeItemInfo badge);
}
