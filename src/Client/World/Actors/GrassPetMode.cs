namespace Fernreach.Client.World.Actors;

/// <summary>Tells which of the server's grass creatures a wandering creature is.</summary>
public sealed class GrassPetMode : Component
{
    public GrassCard? v_GrassCard;
}
