namespace Fernreach.Client.World.Maps;

/// <summary>Reads map files and holds the current map's layout.</summary>
public static partial class RbMapDataMgr
{
    public static RbLocalMap? LocalMapInfo { get; set; }

    public static bool MapLoadOk { get; set; }

    public static RbLocalMap? ReadBpMapInfo(string mapName) => Pending.Feature<RbLocalMap?>(null);
}
