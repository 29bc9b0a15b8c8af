namespace Fernreach.Client.World.Maps;

/// <summary>Tells which placement a pooled tile is showing.</summary>
public sealed class TilePosition : Component
{
    public string TileName { get; private set; } = "";
    public Vector3 OriginPosition { get; private set; }

    /// <summary>Null while it waits in its pool.</summary>
    [field: NotCopied]
    public MapTileData? Mtd { get; private set; }

    public void SetTilePosition(string name, Vector3 position, MapTileData placement)
    {
        (TileName, OriginPosition, Mtd) = (name, position, placement);
        placement.IscCreate = true;
    }

    public void Clear()
    {
        Mtd?.IscCreate = false;
        Mtd = null;
    }
}
