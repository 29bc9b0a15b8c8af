namespace Fernreach.Client.Economy.Activities;

/// <summary>An activity's entry in the list at the side of a window.</summary>
public sealed class ToggleBtnUI : Component
{
    [Bound]
    private Label m_name = null!;

    [Bound]
    private Sprite m_icon = null!,
        m_selectedIcon = null!;

    [Bound]
    private SceneObject m_selected = null!,
        m_redPoint = null!;

    /// <summary>Null on a tab that stands for no listed activity.</summary>
    public ActivityIngXml_1? Activity { get; set; }

    public bool IsSelected
    {
        set => (m_selected.IsActive, m_selectedIcon.Object.IsActive, m_icon.Object.IsActive) = (value, value, !value);
    }

    public bool HasReward
    {
        set
        {
            m_redPoint.SetActive(value);
            m_redPoint.LocalScale = ClaimButton.DotScale(Activity);
        }
    }

    public void Show(string name, string icon, string selectedIcon)
    {
        (m_name.Text, m_icon.SpriteName, m_selectedIcon.SpriteName) = (name, icon, selectedIcon);
        IsSelected = false;
    }
}
