namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The egg incubator.</summary>
public partial class JxHatchComputerPanel : Component
{
    public static void Create() => Pending.Feature();
}
