namespace Fernreach.Client.Items.Runes;

/// <summary>One rune slot.</summary>
public class UIEquipmentBtn : Component
{
    public enEndeavorPosType m_Pos;

    [Bound]
    public UIEndeavorItem m_ItemControl = null!;

    [Bound]
    public SceneObject m_EffObj = null!;

    [Bound]
    public SceneObject m_SuitEff = null!;

    public EndeavorItemMode? m_Mode { get; private set; }

    public void F_SetMode(EndeavorItemMode? mode, Callback<EndeavorItemMode>? onClick)
    {
        m_Mode = mode;
        m_ItemControl.SetActive(mode != null);
        m_SuitEff.SetActive(mode is { v_IsSuitEff: true });
        // The flash starts over whenever it is shown.
        m_EffObj.SetActive(false);
        if (mode == null)
            return;
        m_EffObj.SetActive(mode.v_IsNeedEffect);
        m_ItemControl.F_SetMode(mode, onClick);
        m_ItemControl.F_SetWearState();
    }

    protected override void OnDisable() => m_EffObj.SetActive(false);
}
