namespace Fernreach.Client.Items.Runes;

/// <summary>What the worn runes add to one stat, in points or as a percentage.</summary>
public class UIPropertyPanel : Component
{
    /// <summary>The column of percentages, to the right of that of points.</summary>
    private const float PercentageWidth = 60;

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
        if (total.m_percentageType == JxLocalRunesProperty.Flat)
            m_PropertyValue.Object.LocalPosition -= Vector3.UnitX * PercentageWidth;
    }

    /// <summary>Shows only the value, in the line of another that names the stat.</summary>
    public void StandBeside(JxLocalRunesProperty total)
    {
        F_SetMode(total);
        m_icon.SetActive(false);
        m_PropertyName.SetActive(false);
    }
}
