namespace Fernreach.Client.World.Maps;

/// <summary>Reads the maps' layout files, holds the current map's, and answers where things are.</summary>
public static partial class RbMapDataMgr
{
    public const string CST_MAP_DATA_DIR = "/AssetBundles/RbMaps/";

    /// <summary>Below it: the packages of the tiles.</summary>
    public const string CST_BUNDLE_DIR = "Bundles/";

    public static RbLocalMap? LocalMapInfo { get; set; }

    /// <summary>Whether the world scene has finished building its map.</summary>
    public static bool MapLoadOk { get; set; }

    /// <summary>Reads the file anew. Only a copy in the data folder counts, and a damaged one counts as missing.</summary>
    public static RbLocalMap? ReadBpMapInfo(string? mapName)
    {
        if (string.IsNullOrEmpty(mapName) || !File.Exists(JxAppManager.GetDataPath() + TableFiles.Map(mapName).Path))
            return null;
        try
        {
            return JxFileUtils.ReadPbFile(TableFiles.Map(mapName));
        }
        catch (Exception error) when (JxFileUtils.IsReadFailure(error))
        {
            Log.Warning($"The layout of map {mapName} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Writes a layout file among the application's own files, for authoring.</summary>
    [Unused]
    public static bool SaveRbMapData(string? mapName, RbLocalMap? map)
    {
        if (map == null || string.IsNullOrEmpty(mapName))
            return false;
        var path = Installation.PackagedFolder + TableFiles.Map(mapName).Path;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, DataScrambler.PackTable(map));
        return true;
    }

    /// <summary>Where a player arrives who comes through to this portal.</summary>
    public static Vector3 GetPortalSubPoint(int sceneId, string portalName) =>
        JxUtils.ParseVector3(FindPortal(sceneId, portalName)?.m_subLocalPostion);

    public static bool GetPortalTpWater(int sceneId, string portalName) =>
        FindPortal(sceneId, portalName)?.m_IsTpWater ?? false;

    public static Vector3 GetBornPoint(string mapName) =>
        JxUtils.ParseVector3(ReadBpMapInfo(mapName)?.m_bornList.FirstOrDefault()?.m_localPosition);

    [Unused]
    public static Vector2 GetMapCenter(string mapName) =>
        ReadBpMapInfo(mapName) is { } map ? new(map.m_centerX, map.m_centerY) : Vector2.Zero;

    public static EditorNPCDir GetNpcStopDir(int npcId) =>
        (EditorNPCDir)(LocalMapInfo?.m_mapNpcList.Find(npc => npc.m_npcId == npcId)?.m_stopDir ?? 0);

    /// <summary>The spot just in front of an NPC.</summary>
    [Unused]
    public static Vector3 GetNpcQuickPos(int npcId) =>
        JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId) is { } npc
            ? GetNpcQuickPos(npcId, $"{npc.m_areaId}")
            : Vector3.Zero;

    [Unused]
    public static Vector3 GetNpcQuickPos(int npcId, string mapName)
    {
        if (ReadBpMapInfo(mapName)?.m_mapNpcList.Find(npc => npc.m_npcId == npcId) is not { } record)
            return Vector3.Zero;
        var place = Placement.Of(record);
        return place.Position + Quaternion.Euler(place.Angles) * (Vector3.Forward * place.Scale.Z);
    }

    /// <summary>The grass areas near a point, nearest first. Inside one the distance is negative.</summary>
    public static List<GrassInfo> GetGrassAreaListByDist(Vector3 playerPos, float distance)
    {
        List<GrassInfo> near = [];
        foreach (var area in LocalMapInfo?.m_grassAreaInfoList ?? [])
        {
            var width = JxUtils.ParseVector3(area.m_colliderSize).X;
            var gap = Vector3.GroundDistance(playerPos, JxUtils.ParseVector3(area.m_localPosition)) - width / 2;
            if (gap <= width + distance)
                near.Add(new() { grassId = area.m_id, distance = (int)gap });
        }
        return [.. near.OrderBy(grass => grass.distance)];
    }

    public static Vector3 PbVector3ToVector3(PbVector3? record) => JxUtils.PbVector3ToVector3(record);

    [Unused]
    public static PbVector3 Vector3ToPbVector3(Vector3 vector) => JxUtils.ParsePbVector3(vector);

    public static bool PbVector3IsEmpty(PbVector3? record) => PbVector3ToVector3(record) == Vector3.Zero;

    public static void UnloadBundles()
    {
        (MapParent, LocalMapInfo) = (null, null);
        JxAppManager.ReleaseUnusedMem();
        JxAvatarMgr.SharedInstance.ClearAvatarABList();
    }

    private static RbMapPortalInfo? FindPortal(int sceneId, string name) =>
        ReadBpMapInfo($"{sceneId}")?.m_portalList.Find(portal => portal.m_portalName == name);
}
