namespace Fernreach.Client.Creatures.Details;

/// <summary>A creature's trait.</summary>
public partial class JxUICharacterActivation : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
