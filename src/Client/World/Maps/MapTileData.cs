namespace Fernreach.Client.World.Maps;

/// <summary>Where one tile of scenery stands.</summary>
public sealed record MapTileData(string Name, Vector3 Position, Vector3 Scale, Vector3 EulerAngle)
{
    /// <summary>Whether a tile object stands there now.</summary>
    public bool IscCreate { get; set; }
}
