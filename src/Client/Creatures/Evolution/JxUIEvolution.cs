namespace Fernreach.Client.Creatures.Evolution;

/// <summary>A creature's line and the price of its next step.</summary>
public partial class JxUIEvolution : JxUICharacterWindowBase
{
    public override void F_Update(Card card) => Pending.Feature();
}
