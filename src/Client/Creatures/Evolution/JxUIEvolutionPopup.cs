namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Offers a creature's evolution. It steps aside while the show plays.</summary>
public class JxUIEvolutionPopup : WindowPopupBase
{
    [Bound]
    public JxUIEvolution m_EvolutionPanelMgr = null!;

    public override void SetData(WindowPopupModeBase data) =>
        m_EvolutionPanelMgr.F_Update(((WP_EvolutionData)data).v_ShowCard);

    public void HidePanel(bool isVisible) => Object.SetActive(isVisible);

    protected override void OnCreate() => this.WhileAlive.Add<bool>(JxMacro.HideEvolutionPopup, HidePanel);
}
