namespace Fernreach.Client.Items.Badges;

/// <summary>The badge tab of the collection window.</summary>
public class JxBadgePanel : JxUIWindow
{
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
    public SceneObject m_classItem = null!;

    [Bound]
    public Label m_badgeClassLabel = null!;

    [Bound]
    public Grid m_badgeItemNode = null!;

    private static JxBadgeDataMgr Badges => JxBadgeDataMgr.GetInstance();

    public static SceneObject Create(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab<JxBadgePanel>("BadagePanel", parent).Object;

    public void SetBadgeClassType(Badgetype type)
    {
        m_btnsNode.SetActive(false);
        m_badgeClassNode.SetActive(true);
        m_classTypeLabel.Text = Localization.Get(TypeKeys[(int)type - 1]);
        m_classItemNode.Object.DestroyChildren();
        foreach (var (index, badgeClass) in JxBadgeDataMgr.CollectClassType(type).Index())
        {
            var cell = m_classItemNode.AddRow(m_classItem, $"{badgeClass}");
            string name = cell.Child<Label>("Label").Text = JxBadgeDataMgr.GetClassItemName(badgeClass);
            cell.OnClick(() => ShowBadgeItem(type, badgeClass, name));
            if (index == 0)
                cell.SendClick();
        }
    }

    public void ShowBadgeItem(Badgetype type, BadgeClassType classType, string name)
    {
        m_badgeClassLabel.Text = name;
        m_badgeItemNode.Object.DestroyChildren();
        var listed = Badges.m_pbBadgeDataList.Where(badge =>
            Badges.IsBadgeType(type, badge.badgeId) && JxBadgeDataMgr.IsBadgeClassType(classType, badge.badgeId)
        );
        foreach (var badge in listed.OrderByDescending(badge => Badges.IsFinishBadge(badge.badgeId)))
            ResourceMgr.CreateUiPrefab<JxBadgeItem>("BadgeItem", m_badgeItemNode.Object).Show(badge);
        m_badgeItemNode.Arrange();
    }

    protected override void OnStart()
    {
        m_collectLabel.Text = Localization.Format(
            "COLLECT_COUNT",
            Badges.GetFinishBadgeCount(),
            Badges.m_pbBadgeDataList.Count
        );
        Badges.ReleaseBadgeId();
        if (!Badges.m_openBadgePanelType)
            SetBadgeClassType(Badgetype.E_COLLECT);
        Badges.m_openBadgePanelType = false;
    }

    private void BackListen()
    {
        m_btnsNode.SetActive(true);
        m_badgeClassNode.SetActive(false);
    }
}
