namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>The occasions on which a creature is shown off.</summary>
public enum PetPanelType
{
    None = 0,
    EggPetShowPanel = 1,
    PetGetPanel = 2,
    PetShowPanel = 3,
}
