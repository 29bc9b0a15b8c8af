/*
 * Shows one element's name on its background; the caller supplies both the finished text and the
 * sprite name.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The tag of one element.</summary>
public class JxCharacterPropertyItem : Component
{
    [Bound]
    public Label m_propertyLabel = null!;

    [Bound]
    public Sprite m_propertyBg = null!;

    public void Create(string propertyName, string propertybg) =>
        (m_propertyLabel.Text, m_propertyBg.SpriteName) = (propertyName, propertybg);
}
