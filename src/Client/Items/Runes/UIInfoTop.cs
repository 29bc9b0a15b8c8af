namespace Fernreach.Client.Items.Runes;

/// <summary>The head of a rune's card: its icon with the stars, and its name and level.</summary>
public class UIInfoTop : Component
{
    [Bound]
    public UIEndeavorItem m_Icon = null!;

    [Bound]
    public Label m_Name = null!;

    public void F_SetMode(EndeavorItemMode mode)
    {
        m_Name.Text = $"{mode.v_LocalItem?.m_name} ({mode.v_Level})";
        m_Icon.F_SetMode(mode, null);
        m_Icon.F_HideLevel(false);
    }
}
