namespace Fernreach.Client.Creatures.Storage;

/// <summary>The storage page.</summary>
public partial class JxUICharacterMyComputerPanel : JxUICharacterWindowBase
{
    public override void F_Update(Card card) => Pending.Feature();

    public void RefreshSlotGoListAndClick(long serId) => Pending.Feature();
}
