namespace Fernreach.Client.Creatures.Details;

/// <summary>A named value, with a star if it is a main one.</summary>
public class JxUICharacterAbilityItem : Component
{
    [Bound]
    public Label m_attrNameLabel = null!;

    [Bound]
    public Label m_valueLabel = null!;

    [Bound]
    public Sprite m_attrIcon = null!;

    [Bound]
    public SceneObject m_starGo = null!;

    public void Show(string attrName, string value, bool isMainAttr)
    {
        (m_attrNameLabel.Text, m_valueLabel.Text) = (attrName, value);
        ActiveStar(isMainAttr);
    }

    public void ActiveStar(bool isActive) => m_starGo.SetActive(isActive);
}
