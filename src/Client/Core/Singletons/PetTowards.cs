namespace Fernreach.Client.Core.Singletons;

/// <summary>Which way the player's creature faces in a view from the side.</summary>
public enum PetTowards
{
    PET_LEFT,
    PET_RIGHT,
}
