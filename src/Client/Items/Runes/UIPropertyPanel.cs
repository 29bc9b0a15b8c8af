namespace Fernreach.Client.Items.Runes;

/// <summary>What the worn runes add to one stat, in points or as a percentage.</summary>
public class UIPropertyPanel : Component
{
    [Bound]
    public Label m_PropertyName = null!;

    [Bound]
    public Label m_PropertyValue = null!;

    [Bound]
    public Sprite m_icon = null!;

    public void F_SetMode(JxLocalRunesProperty total)
    {
        m_icon.SpriteName = StatLine.IconOf(total.m_attributeType);
        m_PropertyName.Text = EndeavorItemMode.F_GetAttributeTypeName(total.m_attributeType);
        m_PropertyValue.Text = EndeavorItemMode.F_GetPropertyNum(total);
    }
}
