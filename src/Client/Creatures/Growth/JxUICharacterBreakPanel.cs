namespace Fernreach.Client.Creatures.Growth;

/// <summary>The star page.</summary>
public partial class JxUICharacterBreakPanel : JxUICharacterWindowBase
{
    public override void F_Update(Card card) => Pending.Feature();
}
