namespace Fernreach.Client.Items.Runes;

/// <summary>A line that names a bonus of a rune or suit and gives its amount.</summary>
public class UIRuneAddsDescItem : Component
{
    [Bound]
    public Label m_addsName = null!;

    [Bound]
    public Label m_addsValue = null!;

    public void F_SetData(string name, string value) => (m_addsName.Text, m_addsValue.Text) = (name, value);

    /// <summary>Hides the line if there is no bonus, or one that is for no creature.</summary>
    public void Show(JxLocalRunesProperty? bonus)
    {
        Object.SetActive(bonus is { m_petType: not 0 });
        if (bonus != null)
            F_SetData(
                EndeavorItemMode.F_GetAttributeTypeName(bonus.m_attributeType),
                EndeavorItemMode.F_GetPropertyNum(bonus)
            );
    }
}
