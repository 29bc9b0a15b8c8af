namespace Fernreach.Client.Creatures.Details;

/// <summary>A species' base stats.</summary>
public partial class JxCharacterShowAbilityWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();

    public static int CanAllotNum { get; set; }
}
