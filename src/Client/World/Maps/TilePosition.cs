namespace Fernreach.Client.World.Maps;

/// <summary>Marks an object as a tile of the map.</summary>
public class TilePosition : Component;
