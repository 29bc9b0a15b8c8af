namespace Fernreach.Client.Creatures.Centre;

/// <summary>The detail side of the hatching window.</summary>
public partial class JxPetHatchRightContent : Component
{
    public static void ShowCheckPet(PetHatchInfo info) => Pending.Feature();
}
