namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Offers a creature's evolution.</summary>
public partial class JxUIEvolutionPopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
