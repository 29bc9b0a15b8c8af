namespace Fernreach.Client.Creatures.Machines;

/// <summary>Hears the class and the element by which slates are to be filtered.</summary>
public delegate void OnSelectCallBack(MachineSkillInfo.skillType type, int propertyType);

public class WP_SearchPanelData : WindowPopupModeBase
{
    public OnSelectCallBack? callBack;

    public override string v_PrefabPath => "LearningMachine/JxSearchPanel";
}

/// <summary>Chooses a class of move and an element. Only confirming applies them.</summary>
public class JxSearchPanel : WindowPopupBase
{
    private OnSelectCallBack? m_SelectBack;
    private MachineSkillInfo.skillType m_SkliiType;
    private JxRBElementType m_PropertyType = JxRBElementType.E_ALL;

    public override void SetData(WindowPopupModeBase data) => m_SelectBack = ((WP_SearchPanelData)data).callBack;

    private void SelectClass(int type) => m_SkliiType = (MachineSkillInfo.skillType)type;

    private void SelectElement(int element) => m_PropertyType = (JxRBElementType)element;

    private void OnClickConfirm()
    {
        m_SelectBack?.Invoke(m_SkliiType, (int)m_PropertyType);
        F_Close();
    }
}
