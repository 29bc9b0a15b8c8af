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

    /// <summary>Until the first fill, whose rune was worn all along and does not flash.</summary>
    private bool isOneOpen = true;

    public EndeavorItemMode? m_Mode { get; private set; }

    public void F_SetMode(EndeavorItemMode? mode, Callback<EndeavorItemMode>? onClick)
    {
        m_Mode = mode;
        m_ItemControl.SetActive(mode != null);
        m_SuitEff.SetActive(mode is { v_IsSuitEff: true });
        // The flash starts over whenever it is shown.
        m_EffObj.SetActive(false);
        m_EffObj.SetActive(!isOneOpen && mode is { v_IsNeedEffect: true });
        isOneOpen = false;
        if (mode == null)
            return;
        m_ItemControl.F_SetMode(mode, onClick);
        m_ItemControl.F_SetWearState();
    }

    protected override void OnDisable() => m_EffObj.SetActive(false);
}
