namespace Fernreach.Client.Items.Runes;

/// <summary>The rune that has gained a level.</summary>
public class WP_EndeavorStrengthSuccessData : WindowPopupModeBase
{
    public Rune? v_Rune;

    /// <summary>Several levels can be gained at once.</summary>
    public int v_LevelBefore;

    public override string v_PrefabPath => "EndeavorStrengthenSuccessPanel";
}

/// <summary>Compares a rune's new level with the one that it had.</summary>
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
        var success = (WP_EndeavorStrengthSuccessData)data;
        EndeavorItemMode rune = new(success.v_Rune);
        m_head.F_SetMode(rune);
        UIPropertyItem.Compare(m_Grid, m_PropertyObj, rune.AtLevel(success.v_LevelBefore), rune.v_TrengtheningSys);
    }
}
