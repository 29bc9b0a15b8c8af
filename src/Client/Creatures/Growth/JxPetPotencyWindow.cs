namespace Fernreach.Client.Creatures.Growth;

/// <summary>The talents that strengthen all creatures.</summary>
public class JxPetPotencyWindow : Component
{
    public static void Create() => Pending.Feature();
}
