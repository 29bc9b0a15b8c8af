namespace Fernreach.Client.Items.Mounts;

/// <summary>The orders of the mount list.</summary>
public enum SortEnum
{
    SORT_QUALITY_L2H = 1,
    SORT_QUALITY_H2L,
    SORT_LEVEL_L2H,
    SORT_LEVEL_H2L,
}

/// <summary>The list of mounts, with those that are owned first.</summary>
public class MountRightPanel
{
    private readonly SceneObject m_root;
    private readonly Callback<MountMode> m_onShow;
    private readonly MountSortPanel m_SortPanel;
    private readonly List<MountItem> m_AllMountItem = [];
    private List<MountMode> m_AllMountMode = [];
    private int m_currentId;

    public MountRightPanel(SceneObject root, Callback<MountMode> onShow)
    {
        (m_root, m_onShow) = (root, onShow);
        m_SortPanel = new(root.Child("head/SortBtn"), () => F_SetMode(m_AllMountMode));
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

    /// <summary>Shows the list; the chosen mount stays chosen.</summary>
    public void F_SetMode(List<MountMode> list)
    {
        if (list.Count == 0)
        {
            Log.Error($"[{Clock.FrameCount}] The mount table has no open row.");
            return;
        }
        m_AllMountMode = [.. list.OrderBy(mode => mode.v_ServerMount == null).ThenBy(SortKey).ThenBy(mode => mode.Id)];
        var grid = m_root.Child<Grid>("MountList/Grid");
        foreach (var (index, mode) in m_AllMountMode.Index())
        {
            if (index == m_AllMountItem.Count)
                m_AllMountItem.Add(ResourceMgr.CreateUiPrefab<MountItem>("UIMountItem", grid.Object));
            m_AllMountItem[index].Object.Name = $"{index}";
            m_AllMountItem[index].F_SetMode(mode, Select);
        }
        grid.Arrange();
        Select(list.Find(mode => mode.Id == m_currentId) ?? m_AllMountMode[0]);
        m_root.Child<Label>("head/Title").Text = Localization.Format("Mount_0", GetUnlockCount(), list.Count);
    }

    public int GetUnlockCount() => m_AllMountMode.Count(mode => mode.v_ServerMount != null);

    private int? SortKey(MountMode mode) =>
        m_SortPanel.Sort switch
        {
            SortEnum.SORT_QUALITY_L2H => mode.v_LocalCardInfo?.m_rare,
            SortEnum.SORT_QUALITY_H2L => -mode.v_LocalCardInfo?.m_rare,
            SortEnum.SORT_LEVEL_L2H => mode.v_ServerMount?.level,
            _ => -mode.v_ServerMount?.level,
        };

    private void Select(MountMode mode)
    {
        m_currentId = mode.Id;
        m_AllMountItem.ForEach(item => item.F_SetSelectState(item.F_GetMode() == mode));
        m_onShow(mode);
    }
}
