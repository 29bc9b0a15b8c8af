/*
 * Shows one of two panels, with its button's highlight, and hides the other. Both buttons go
 * through Show, which sets all four objects together so that they cannot disagree. Enabling the
 * component returns to the badge list.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>Switches between the badge list and the head titles.</summary>
public class JxBadgeHeadTitleMgr : Component
{
    [Bound]
    public SceneObject m_BadgeBtnSelect = null!;

    [Bound]
    public SceneObject m_HeadTitleBtnSelect = null!;

    [Bound]
    public SceneObject m_BadgePanel = null!;

    [Bound]
    public SceneObject m_HeadTitlePanel = null!;

    public void OnClickBadgeBtn() => Show(isList: true);

    public void OnClickHeadTitleBtn() => Show(isList: false);

    protected override void OnEnable() => OnClickBadgeBtn();

    private void Show(bool isList)
    {
        m_BadgeBtnSelect.SetActive(isList);
        m_BadgePanel.SetActive(isList);
        m_HeadTitleBtnSelect.SetActive(!isList);
        m_HeadTitlePanel.SetActive(!isList);
    }
}
