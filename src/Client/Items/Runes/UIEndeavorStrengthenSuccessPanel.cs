namespace Fernreach.Client.Items.Runes;

/// <summary>The rune that has gained a level.</summary>
public class WP_EndeavorStrengthSuccessData : WindowPopupModeBase
{
    public Rune? v_Rune;

    public override string v_PrefabPath => "EndeavorStrengthenSuccessPanel";
}

/// <summary>Compares a rune's new level with the one below it.</summary>
public class UIEndeavorStrengthenSuccessPanel : WindowPopupBase
{
    [Bound]
    public UIInfoTop m_head = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_PropertyObj = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        EndeavorItemMode rune = new(((WP_EndeavorStrengthSuccessData)data).v_Rune);
        m_head.F_SetMode(rune);
        UIPropertyItem.Compare(m_Grid, m_PropertyObj, rune.AtLevel(rune.v_Level - 1), rune.v_TrengtheningSys);
    }
}
