namespace Fernreach.Client.Items.Runes;

/// <summary>What the worn runes add to one stat.</summary>
public class UIPropertyPanel : Component
{
    [Bound]
    public Label m_PropertyName = null!;

    [Bound]
    public Label m_PropertyValue = null!;

    [Bound]
    public Sprite m_icon = null!;

    /// <param name="totals">Points and percentages, on one line.</param>
    public void F_SetMode(int stat, IEnumerable<JxLocalRunesProperty> totals)
    {
        m_icon.SpriteName = StatLine.IconOf(stat);
        m_PropertyName.Text = EndeavorItemMode.F_GetAttributeTypeName(stat);
        m_PropertyValue.Text = string.Join(
            "  ",
            totals.OrderBy(total => total.m_percentageType).Select(EndeavorItemMode.F_GetPropertyNum)
        );
    }
}
