namespace Fernreach.Client.Creatures.Growth;

/// <summary>The improvement page.</summary>
public partial class JxUICharacterImprovePanel : JxUICharacterWindowBase
{
    public override void F_Update(Card card) => Pending.Feature();
}
