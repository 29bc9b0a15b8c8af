namespace Fernreach.Tables.Maps;

/// <summary>How the world map presents an area. Any other number in a file is refused.</summary>
public enum MapAreaType
{
    Other = 0,
    Town = 1,
    Field = 2,
    Special = 3,
}

/// <summary>A direction on the map.</summary>
public enum EditorNPCDir
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
