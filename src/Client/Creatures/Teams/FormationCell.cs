namespace Fernreach.Client.Creatures.Teams;

/// <summary>A creature that may be placed in a team, with a mark once it has been.</summary>
public sealed class FormationCell : Component
{
    [Bound]
    public JxUICharacterBaseSlot m_pet = null!;

    [Bound]
    public Slider m_blood = null!;

    [Bound]
    public SceneObject m_select = null!;
}
