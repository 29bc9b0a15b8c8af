/*
 * Passes the grass id and its own F_Close to the panel inside, so that closing the panel closes
 * the popup; SetData needs a WP_BrightData.
 */
namespace Fernreach.Client.Creatures.Catching;

public sealed class WP_BrightData : WindowPopupModeBase
{
    public int v_GrassId;

    public override string v_PrefabPath => "Inscense/JxIncenseNew_Bright";
}

/// <summary>The popup around a <see cref="JxInsceneWin_Rright"/>.</summary>
public sealed class JxInsceneWin_Popup : WindowPopupBase
{
    [Bound]
    public JxInsceneWin_Rright m_Control = null!;

    public override void SetData(WindowPopupModeBase data) =>
        m_Control.F_Init(F_Close, ((WP_BrightData)data).v_GrassId);
}
