namespace Fernreach.Client.Items.Forging;

/// <summary>Who hears the filter: an ability type (0 for any) and an element.</summary>
public class WP_CompoundMaterialData : WindowPopupModeBase
{
    public Callback<int, int>? callback;

    public override string v_PrefabPath => "MaterialCompound/JxMaterialsSearchPanel";
}

/// <summary>Chooses an ability type and an element to filter formulas by. Leaving applies the choice.</summary>
public class JxMaterialsSearchPanel : WindowPopupBase
{
    private Callback<int, int>? OnClickBack;
    private int m_Type;
    private int m_ElementType = (int)JxRBElementType.E_ALL;

    public override void SetData(WindowPopupModeBase data) => OnClickBack = ((WP_CompoundMaterialData)data).callback;

    public void SelectType(int type) => m_Type = type;

    public void SelectElement(int element) => m_ElementType = element;

    public void Exit()
    {
        OnClickBack?.Invoke(m_Type, m_ElementType);
        F_Close();
    }
}
