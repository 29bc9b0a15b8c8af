namespace Fernreach.Client.World.Actors;

/// <summary>The player's own figure in the world.</summary>
public partial class JxMainPlayerController : Component
{
    public static JxMainPlayerController? SharedInstance => Pending.Feature<JxMainPlayerController?>(null);

    /// <summary>Starts the walk to a grass area, and says whether there is a way.</summary>
    public bool PathFindingToGrassArea(int grassId) => Pending.Feature(false);
}
