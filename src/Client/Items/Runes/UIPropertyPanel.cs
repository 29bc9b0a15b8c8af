namespace Fernreach.Client.Items.Runes;

/// <summary>What the worn runes add to one stat.</summary>
public class UIPropertyPanel : Component
{
    [Bound]
    public Label m_PropertyName = null!;

    [Bound]
    public Label m_PropertyValue = null!;

    public void F_SetMode(JxLocalRunesProperty total)
    {
        m_PropertyName.Text = EndeavorItemMode.F_GetAttributeTypeName(total.m_attributeType);
        m_PropertyValue.Text = EndeavorItemMode.F_GetPropertyNum(total);
    }
}
