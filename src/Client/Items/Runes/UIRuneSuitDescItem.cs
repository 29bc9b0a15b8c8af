namespace Fernreach.Client.Items.Runes;

/// <summary>A line of the catalogue that names a bonus and gives its amount.</summary>
public class UIRuneSuitDescItem : Component
{
    [Bound]
    public Label m_addsName = null!;

    [Bound]
    public Label m_addsValue = null!;

    public void F_SetData(string name, string value) => (m_addsName.Text, m_addsValue.Text) = (name, value);

    /// <summary>Leaves the line blank if there is no bonus, or one that is for no creature.</summary>
    public virtual void Show(JxLocalRunesProperty? bonus)
    {
        if (bonus is { m_petType: not 0 })
            F_SetData(
                EndeavorItemMode.F_GetAttributeTypeName(bonus.m_attributeType),
                EndeavorItemMode.F_GetPropertyNum(bonus)
            );
        else
            F_SetData("", "");
    }
}
