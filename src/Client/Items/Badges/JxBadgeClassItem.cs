namespace Fernreach.Client.Items.Badges;

/// <summary>A group of badges on a page of the badge panel; a click lists them.</summary>
public class JxBadgeClassItem : Component
{
    [Bound]
    public Label m_classLabel = null!;

    private Badgetype m_type;
    private string m_classBadgeName = "";

    public BadgeClassType m_classType { get; private set; }

    public void Show(Badgetype type, BadgeClassType classType)
    {
        (m_type, m_classType) = (type, classType);
        m_classLabel.Text = m_classBadgeName = JxBadgeDataMgr.GetClassItemName(classType);
    }

    public void Choose()
    {
        Require<Toggle>().Value = true;
        GetInParents<JxBadgePanel>()!.ShowBadgeItem(m_type, m_classType, m_classBadgeName);
    }
}
