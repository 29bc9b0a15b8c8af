namespace Fernreach.Client.Creatures.Growth;

/// <summary>Rolls a creature's talents again.</summary>
public partial class JxUICharacterResetPanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
