namespace Fernreach.Client.Creatures.Growth;

/// <summary>Raises a creature's quality.</summary>
public partial class JxUICharacterUpgradePanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
