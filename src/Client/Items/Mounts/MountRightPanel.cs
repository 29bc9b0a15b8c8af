/*
 * Sorts the mounts, shows them as items and keeps track of the chosen one. F_SetMode does the
 * whole redraw, and HandleSort runs it again with the same mounts and choice after a new order is
 * picked. Taps and redraws both end in Select, which marks the item and calls m_onShow, so the
 * owner is told even when the choice hasn't changed.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>The list of mounts, with those that are owned first.</summary>
public class MountRightPanel
{
    private readonly SceneObject m_root;
    private readonly Callback<MountMode> m_onShow;
    private readonly MountSortPanel m_SortPanel;
    /// <summary>
    /// The item at an index shows the mount at that index of the sorted list. Items are made on
    /// demand and reused by later redraws.
    /// </summary>
    private readonly List<MountItem> m_AllMountItem = [];
    private List<MountMode> m_AllMountMode = [];
    private MountMode? m_CurrnetMode;
    private SortEnum m_currentSortType = SortEnum.SORT_LEVEL_H2L;

    public MountRightPanel(SceneObject root, Callback<MountMode> onShow)
    {
        (m_root, m_onShow) = (root, onShow);
        m_SortPanel = new(root.Child("head/SortBtn"), HandleSort);
        root.Child("head/RuleBtn")
            .OnClick(() =>
                JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_28"), Localization.Get("Mount_4"))
            );
        root.Child("head/AttributeBtn")
            .OnClick(() =>
                WindowPopupBase.F_Create<JxBadgeHeadTitlePropertyWindow>(
                    new WP_BadgeHeadTitlePropertyData { v_IsMountPanel = true }
                )
            );
    }

    /// <param name="showMode">The mount to choose; without one, the first.</param>
    public void F_SetMode(List<MountMode> list, MountMode? showMode)
    {
        // The fallback to the first mount below needs at least one entry.
        if (list.Count == 0)
        {
            Log.Error($"The mount table has no open row.");
            return;
        }
        // False sorts before true, so owned mounts come first; the id settles ties. A new list is
        // built, so HandleSort can pass in m_AllMountMode itself.
        m_AllMountMode = [.. list.OrderBy(mode => mode.v_ServerMount == null).ThenBy(SortKey).ThenBy(mode => mode.Id)];
        var grid = m_root.Child<Grid>("MountList/Grid");
        foreach (var (index, mode) in m_AllMountMode.Index())
        {
            if (index < m_AllMountItem.Count)
                m_AllMountItem[index].F_SetMode(mode, Select);
            else
                m_AllMountItem.Add(MountItem.F_Create(grid.Object, mode, Select));
            m_AllMountItem[index].Object.Name = $"{index}";
        }
        grid.Arrange();
        m_SortPanel.F_SetMode(m_currentSortType);
        // Matched by id rather than by reference, so the choice survives when the caller passes
        // newly made modes.
        Select(list.Find(mode => mode.Id == showMode?.Id) ?? m_AllMountMode[0]);
        m_root.Child<Label>("head/Title").Text = Localization.Format("Mount_0", GetUnlockCount(), list.Count);
    }

    public void HandleSort(SortEnum sort)
    {
        m_currentSortType = sort;
        if (m_AllMountMode.Count > 0)
            F_SetMode(m_AllMountMode, m_CurrnetMode);
    }

    public int GetUnlockCount() => m_AllMountMode.Count(mode => mode.v_ServerMount != null);

    /// <summary>
    /// Negating turns the order round: levels 5 and 9 become -5 and -9, so 9 comes first. Mounts
    /// that aren't owned have no level, so under a level sort they tie and fall back to id order.
    /// </summary>
    private int? SortKey(MountMode mode) =>
        m_currentSortType switch
        {
            SortEnum.SORT_QUALITY_L2H => mode.v_LocalCardInfo?.m_rare,
            SortEnum.SORT_QUALITY_H2L => -mode.v_LocalCardInfo?.m_rare,
            SortEnum.SORT_LEVEL_L2H => mode.v_ServerMount?.level,
            _ => -mode.v_ServerMount?.level,
        };

    private void Select(MountMode mode)
    {
        m_CurrnetMode = mode;
        m_AllMountItem.ForEach(item => item.F_SetSelectState(item.F_GetMode() == mode));
        m_onShow(mode);
    }
}
