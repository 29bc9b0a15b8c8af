namespace Fernreach.Client.Creatures.Growth;

/// <summary>The awakening page.</summary>
public partial class JxCharacterAwakePanel : JxUICharacterWindowBase
{
    public override void F_Update(Card card) => Pending.Feature();
}
