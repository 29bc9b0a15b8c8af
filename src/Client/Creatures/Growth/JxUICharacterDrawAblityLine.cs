namespace Fernreach.Client.Creatures.Growth;

/// <summary>The radar of a creature's talents.</summary>
public partial class JxUICharacterDrawAblityLine : Component
{
    public void SetAbilityPoint(List<int> values) => Pending.Feature();
}
