/*
 * Shows badges in three steps: buttons for the types, a page with the groups of one type, and the
 * badges of one group. OpenPage swaps the buttons for the page and builds its group cells.
 * Choosing a cell calls back into ShowBadgeItem, which rebuilds the badge list. OnStart opens the
 * collecting page unless the badge store's flag says otherwise.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>The badge tab of the collection window.</summary>
public class JxBadgePanel : JxUIWindow
{
    /// <summary>
    /// Captions in the order of the type numbers, which start at 1: type 1 reads index 0.
    /// </summary>
    private static readonly string[] TypeKeys = ["COLLECT_TYPE", "BATTLE_TYPE", "CLUB_TYPE", "ACTIVITY_TYPE"];

    [Bound]
    public Label m_collectLabel = null!;

    [Bound]
    public SceneObject m_btnsNode = null!;

    [Bound]
    public SceneObject m_badgeClassNode = null!;

    [Bound]
    public Label m_classTypeLabel = null!;

    [Bound]
    public Grid m_classItemNode = null!;

    [Bound]
    public JxBadgeClassItem m_classItem = null!;

    [Bound]
    public Label m_badgeClassLabel = null!;

    [Bound]
    public Grid m_badgeItemNode = null!;

    private static JxBadgeDataMgr Badges => JxBadgeDataMgr.GetInstance();

    public static SceneObject Create(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab<JxBadgePanel>("BadagePanel", parent).Object;

    [Unused]
    public static JxBadgePanel? GetInstance() => Scene.Find<JxBadgePanel>();

    [Unused]
    public void CollectListen() => SetBadgeClassType(Badgetype.E_COLLECT);

    [Unused]
    public void BattleListen() => SetBadgeClassType(Badgetype.E_BATTLE);

    [Unused]
    public void ClubListen() => SetBadgeClassType(Badgetype.E_CLUB);

    [Unused]
    public void ActivityListen() => SetBadgeClassType(Badgetype.E_ACTIVITY);

    /// <summary>Opens a page on its first group.</summary>
    public void SetBadgeClassType(Badgetype type) => OpenPage(type).FirstOrDefault()?.Choose();

    /// <summary>
    /// Opens the page on a given group; if the type has no such group, the page opens with none
    /// chosen.
    /// </summary>
    [Unused]
    public void JumpCurrGetBadgeClassType(Badgetype type, BadgeClassType classType) =>
        OpenPage(type).Find(cell => cell.m_classType == classType)?.Choose();

    /// <summary>Opens the page of the badge that was announced last.</summary>
    [Unused]
    public void DelayShowPanel()
    {
        // A type of 0, as after ResetType, falls back to collecting.
        var type = (Badgetype)Math.Max(JxGetBadgeWindowData.GetInstance().m_badgeType, (int)Badgetype.E_COLLECT);
        if (type is Badgetype.E_COLLECT or Badgetype.E_BATTLE or Badgetype.E_ACTIVITY)
            SetBadgeClassType(type);
    }

    /// <summary>
    /// Called by a group's cell when it is chosen. A badge must match both the type and the group
    /// to be listed.
    /// </summary>
    public void ShowBadgeItem(Badgetype type, BadgeClassType classType, string name)
    {
        m_badgeClassLabel.Text = name;
        m_badgeItemNode.Object.DestroyChildren();
        var listed = Badges.m_pbBadgeDataList.Where(badge =>
            Badges.IsBadgeType(type, badge.badgeId) && JxBadgeDataMgr.IsBadgeClassType(classType, badge.badgeId)
        );
        // True sorts above false, so finished badges come first; within each half the store's
        // order is kept.
        foreach (var badge in listed.OrderByDescending(badge => Badges.IsFinishBadge(badge.badgeId)))
            ResourceMgr.CreateUiPrefab<JxBadgeItem>("BadgeItem", m_badgeItemNode.Object).Show(badge);
        m_badgeItemNode.Arrange();
        m_badgeItemNode.GetInParents<ScrollView>()?.ResetPosition();
    }

    protected override void OnStart()
    {
        m_collectLabel.Text = Localization.Format(
            "COLLECT_COUNT",
            Badges.GetFinishBadgeCount(),
            Badges.m_pbBadgeDataList.Count
        );
        // The count is hidden while there are no badges.
        m_collectLabel.Object.SetActive(Badges.m_pbBadgeDataList.Count > 0);
        Badges.ReleaseBadgeId();
        // The flag suppresses the default page once: it is cleared below, so the next start opens
        // collecting again.
        if (!Badges.m_openBadgePanelType)
            SetBadgeClassType(Badgetype.E_COLLECT);
        Badges.m_openBadgePanelType = false;
    }

    /// <summary>
    /// Returns the new cells without choosing one; callers pick the cell and call Choose to fill
    /// the badge list.
    /// </summary>
    private List<JxBadgeClassItem> OpenPage(Badgetype type)
    {
        m_btnsNode.SetActive(false);
        m_badgeClassNode.SetActive(true);
        SetClassLabel(type);
        return SetClassItem(type);
    }

    private void SetClassLabel(Badgetype type)
    {
        // A type outside the table keeps the previous caption.
        if (TypeKeys.ElementAtOrDefault((int)type - 1) is { } key)
            m_classTypeLabel.Text = Localization.Get(key);
    }

    /// <summary>
    /// Cells of the previous type are destroyed first. Each new cell is told its type and group,
    /// which it passes back when chosen.
    /// </summary>
    private List<JxBadgeClassItem> SetClassItem(Badgetype type)
    {
        m_classItemNode.Object.DestroyChildren();
        m_classItemNode.GetInParents<ScrollView>()?.ResetPosition();
        return JxBadgeDataMgr
            .CollectClassType(type)
            .ConvertAll(badgeClass =>
            {
                var cell = m_classItemNode.AddRow(m_classItem.Object, $"{badgeClass}").Require<JxBadgeClassItem>();
                cell.Show(type, badgeClass);
                return cell;
            });
    }

    /// <summary>
    /// Returns to the type buttons; the cells stay until another page is opened.
    /// </summary>
    private void BackListen()
    {
        m_btnsNode.SetActive(true);
        m_badgeClassNode.SetActive(false);
    }
}
