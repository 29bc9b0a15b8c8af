namespace Fernreach.Client.Items.Runes;

/// <summary>A stat of a rune at two levels.</summary>
public class UIPropertyItem : Component
{
    [Bound]
    public Label m_Name = null!;

    [Bound]
    public Label m_CurrentLabel = null!;

    [Bound]
    public Label m_NextLabel = null!;

    [Bound]
    private SceneObject m_rise = null!;

    [Bound]
    private SceneObject m_same = null!;

    /// <summary>Replaces a grid's rows by one for each stat. All levels list their stats in the same order.</summary>
    public static void Compare(
        Grid grid,
        SceneObject pattern,
        JxLocalRunesTrengtheningSys? from,
        JxLocalRunesTrengtheningSys? to
    )
    {
        grid.Object.DestroyChildren();
        foreach (var (current, next) in (from?.m_property ?? []).Zip(to?.m_property ?? []))
            grid.AddCopy<UIPropertyItem>(pattern).F_SetMode(current, next);
    }

    public void F_SetMode(JxLocalRunesProperty current, JxLocalRunesProperty next)
    {
        m_Name.Text = EndeavorItemMode.F_GetAttributeTypeName(current.m_attributeType);
        m_CurrentLabel.Text = EndeavorItemMode.F_GetPropertyNum(current);
        m_NextLabel.Text = EndeavorItemMode.F_GetPropertyNum(next);
        // Most levels raise only some of the stats, and only a rise looks like one.
        if (m_NextLabel.Text != m_CurrentLabel.Text)
            return;
        m_NextLabel.Color = m_CurrentLabel.Color;
        m_rise.SetActive(false);
        m_same.SetActive(true);
    }
}
